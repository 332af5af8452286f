/*
 * Tests that named pieces of furniture have designs of their own, that flowers differ in outline,
 * and that repaired pieces gain colour without changing their size. Designs and sizes come from
 * the entries of FurnitureList, while outlines and colours are measured on the pixels of the
 * finished pictures. Design and Colourfulness reduce a piece to one value that the tests can
 * compare.
 */
using Pelmora.Artwork.Rooms;
using SkiaSharp;
using Xunit;

namespace Pelmora.Artwork.Tests;

/// <summary>The pieces that the cafe, the club, the workplaces and the chalet put up by name.</summary>
public class InteriorsArtTests
{
    /// <summary>A name that nobody has drawn gets whatever its digits stand for: a wardrobe in the laboratory.</summary>
    [Theory]
    [InlineData("Cupboard", "CupboardMaiden", 1, 8)]
    [InlineData("Vase", "VaseMaiden", 1, 9)]
    [InlineData("Cupboard", "CupboardClub", 1, 4)]
    [InlineData("Cupboard", "CupboardBuss", 1, 8)]
    [InlineData("Vase", "VaseBuss", 1, 10)]
    [InlineData("Vase", "Vase", 1050, 1067)]
    [InlineData("Vase", "VaseSci", 1, 12)]
    [InlineData("BigCupboard", "BigCupboardSci", 1, 2)]
    [InlineData("Full_Table", "Full_Table", 1012, 1013)]
    [InlineData("NYInteractive", "NYItem", 2, 6)]
    public void Pieces_of_interiors_have_designs_of_their_own(string category, string name, int first, int last) =>
        Assert.All(Enumerable.Range(first, last - first + 1), number =>
            Assert.NotEqual(Design(category, $"Unknown{number}"), Design(category, name + number)));

    /// <summary>Customers ask for them by name: daisies, roses, tulips, lilies and sunflowers. Another colour is no other flower.</summary>
    [Fact]
    public void The_florists_flowers_differ_in_their_shapes()
    {
        // Turns a picture into a string with one mark for each pixel, solid or not. Colour is
        // dropped, so two vases are equal only if their outlines match pixel for pixel.
        string Shape(int vase)
        {
            using SKBitmap picture = SKBitmap.Decode(Studio.Make($"Furniture/Vase/Vase{vase}.crn"));
            return string.Concat(picture.Pixels.Select(pixel => pixel.Alpha > 128 ? '#' : ' '));
        }

        Assert.Equal(Shape(1058), Shape(1061)); // Red roses and white ones.
        // White roses (1061) are missing here because they share the shape of the red ones (1058).
        Assert.Distinct(((int[])[1057, 1058, 1059, 1062, 1063]).Select(Shape));
    }

    [Theory]
    [InlineData("Lounger")]
    [InlineData("Train")]
    [InlineData("BigTable")]
    [InlineData("Deer")]
    [InlineData("Web")]
    [InlineData("Garland")]
    [InlineData("Tree")]
    public void A_repair_brings_colour_and_takes_no_more_room(string name)
    {
        // The broken piece goes by the same name with "Repair" added, and both must take up the
        // same floor.
        FurnitureItem whole = FurnitureList.Find("NYInteractive", name);
        FurnitureItem broken = FurnitureList.Find("NYInteractive", name + "Repair");
        Assert.Equal((broken.Width, broken.Length), (whole.Width, whole.Length));
        // Both are measured in the same way, so the ratio holds whatever the size of the piece:
        // the whole one must be more than twice as colourful.
        Assert.True(Colourfulness(name) > 2 * Colourfulness(name + "Repair"));
    }

    /// <summary>
    /// The label up to its first comma, or all of it if it has none. The test above compares it
    /// with that of an "Unknown" name with the same number, which shows what the digits alone would
    /// give.
    /// </summary>
    private static string Design(string category, string name) => FurnitureList.Find(category, name).Label.Split(',')[0];

    private static double Colourfulness(string name)
    {
        const string Sprite = "NYInteractive.png";
        using var piece = new DrawnAtlas("Furniture/NYInteractive/" + name);
        using var picture = new SKBitmap(1400, 1400);
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear();
            // Moves the origin to the lower left corner of the picture, where the piece is then
            // placed at 0, 0.
            canvas.Translate(0, picture.Height);
            piece.Show(canvas, Sprite, 0, 0);
        }

        // Averages the spread between the strongest and weakest channel: grey gives 0, and (200,
        // 150, 100) gives 100. Only opaque pixels count, since the empty surroundings and soft
        // edges would pull the average down. Average throws if no pixel is opaque, so a blank
        // picture fails the test.
        return picture.Pixels.Where(pixel => pixel.Alpha == 255)
            .Average(
                pixel => Math.Max(pixel.Red, Math.Max(pixel.Green, pixel.Blue)) - Math.Min(pixel.Red, Math.Min(pixel.Green, pixel.Blue)));
    }
}
