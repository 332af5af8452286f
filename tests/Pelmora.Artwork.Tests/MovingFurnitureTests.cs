/*
 * Checks that animated furniture loops smoothly, by comparing the jump from its last frame back to
 * the first with the jumps in between. The test puts the numbered frames in order, Picture paints
 * each onto a canvas of the same size, and Difference measures how far two of them lie apart.
 */
using System.Globalization;
using SkiaSharp;
using Xunit;

namespace Pelmora.Artwork.Tests;

public class MovingFurnitureTests
{
    /// <summary>The pictures are shown again and again: a step that is missing at their end is seen as a jerk.</summary>
    [Theory]
    [InlineData("TV/TV5")]
    [InlineData("Fountain/Fountain2")]
    [InlineData("Vase/G_Vase36")]
    [InlineData("Other/SteamShower1")]
    public void What_moves_goes_round_without_a_jerk(string piece)
    {
        using var atlas = new DrawnAtlas("Furniture/" + piece);
        // Frames are the sprites with an underscore in their name. They are sorted by number,
        // because as text "_10" would come before "_2".
        byte[][] pictures = [.. atlas.Entries.Keys.Where(name => name.Contains('_')).OrderBy(Number).Select(name => Picture(atlas, name))];
        // Pairs each picture with the next and the last with the first: a, b, c gives ab, bc, ca.
        // The closing step is thus the last element.
        long[] steps = [.. pictures.Zip([.. pictures[1..], pictures[0]], Difference)];
        // The closing step may exceed the largest other by 15 %. With a single step there would be
        // nothing to compare it with.
        Assert.True(steps.Length > 1 && steps[^1] <= 1.15 * steps[..^1].Max(), $"from one to the next: {string.Join(' ', steps)}");
    }

    /// <summary>
    /// Splitting "Fountain_12.png" at '_' and '.' leaves "12" second from the end, however many
    /// underscores come before it.
    /// </summary>
    private static int Number(string name) => int.Parse(name.Split('_', '.')[^2], CultureInfo.InvariantCulture);

    private static byte[] Picture(DrawnAtlas atlas, string name)
    {
        using var picture = new SKBitmap(1200, 1400);
        using (var canvas = new SKCanvas(picture))
        {
            // An opaque ground makes a change in transparency show up in the colours.
            canvas.Clear(SKColors.Black);
            atlas.Show(canvas, name, 0, 1200);
        }

        return picture.Bytes;
    }

    /// <summary>
    /// Sum of the absolute differences of all bytes. Both arrays must be of one length, which
    /// Picture ensures with its fixed size.
    /// </summary>
    private static long Difference(byte[] one, byte[] other)
    {
        long sum = 0;
        for (int i = 0; i < one.Length; i++)
        {
            sum += Math.Abs(one[i] - other[i]);
        }

        return sum;
    }
}
