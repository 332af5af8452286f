/*
 * Checks the cell and the facing that FurnitureSpots.Find gives for things put on the grid. One
 * theory packs a whole case into a string, sets its numbers on a thing made by Put and compares
 * the answer as text; the other blocks cells beside a Recorder before it asks.
 */
using Xunit;

namespace Pelmora.Client.Tests.Acting;

public sealed class SpotTests : GridTest
{
    /// <summary>Everything stands at 20, 30. Kind, side, width and length, tapped cell; then the cell to stand on and the facing.</summary>
    [Theory]
    [InlineData("Bookcase 1 3x10 20,30", "23,31 -1")]
    [InlineData("Bookcase -1 10x3 20,30", "21,33 1")]
    [InlineData("Sink 1 4x4 20,30", "24,30 -1")]
    [InlineData("Fridge 1 5.5x6 20,30", "29,32 -1")]
    [InlineData("Fridge -1 6x5.5 20,30", "22,39 1")]
    [InlineData("Guitar 1 2.9x4 20,30", "23,31 -1")]
    [InlineData("Double_Bed 1 8x14 20,30", "28,35 -1")]
    [InlineData("Chair 1 4x5 20,30", "24,32 1")]
    [InlineData("Chair -1 5x4 20,30", "22,34 -1")]
    [InlineData("Sofa 1 6x14 22,33", "26,33 1")]
    [InlineData("Sofa 1 6x14 22,34", "26,37 1")]
    [InlineData("Sofa -1 14x6 23,34", "23,36 -1")]
    [InlineData("Sofa -1 14x6 24,30", "27,36 -1")]
    [InlineData("Moto 1 5x12 20,30", "25,32 1")]
    [InlineData("Drums 1 8x10 20,30", "18,35 1")]
    [InlineData("Microphone -1 3x2 20,30", "21,26 -1")]
    [InlineData("Recorder 1 3x4 20,30", "24,31 -1")]
    [InlineData("ResultJob -1 3x4 20,30", "23,36 1")]
    [InlineData("FishingPlace -1 3x4 20,30", "23,33 1")]
    [InlineData("Player -1 1x1 20,30", "21,30 1")]
    [InlineData("Vase 1 1x1 20,30", "")]
    [InlineData("Chair 0 4x4 20,30", "")]
    public void Each_kind_has_its_place_to_stand(string thing, string expected)
    {
        // The split at 'x' would also cut a kind with an x in its name and shift the numbers.
        // "Fridge 1 5.5x6 20,30" gives 1, 5.5, 6, 20 and 30.
        float[] numbers =
            [.. thing.Split(' ', 'x', ',').Skip(1).Select(n => float.Parse(n, System.Globalization.CultureInfo.InvariantCulture))];
        IsoParameters p = Put("thing", thing.Split(' ')[0], 20, 30, 1, 1);
        p.orientation = (int)numbers[0];
        (p.isoWidth, p.isoLength) = (numbers[1] * Engine.cellSize, numbers[2] * Engine.cellSize);
        // The pattern does not match null, so an empty expected text means that no place was
        // found, as for Vase.
        Assert.Equal(expected,
            FurnitureSpots.Find(Engine, p, numbers[3], numbers[4]) is var (cell, facing) ? $"{cell.X},{cell.Y} {facing}" : "");
    }

    [Theory]
    [InlineData(0, "24,31")]
    [InlineData(3, "27,31")]
    [InlineData(9, "29,31")]
    public void Dancers_look_for_room_along_the_wall(int blocked, string expected)
    {
        IsoParameters p = Put("recorder", "Recorder", 20, 30, 3, 4);
        // With 3 the cells 24 to 26 are closed and 27 is the first free one. With 0 the range ends
        // before it starts and the flag is true, so nothing is closed. With 9 even the expected 29
        // is closed: the search stops there without having found room.
        Engine.setWalkableRange(24, 31, 23 + blocked, 31, blocked == 0);
        (GridPoint cell, _) = FurnitureSpots.Find(Engine, p, 0, 0)!.Value;
        Assert.Equal(expected, $"{cell.X},{cell.Y}");
    }
}
