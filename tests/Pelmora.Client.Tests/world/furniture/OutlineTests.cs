/*
 * Checks that the traced outline closes on itself, takes in a lone pixel and recolours that pixel
 * in the given array.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class OutlineTests
{
    [Fact]
    public void A_single_solid_pixel_is_found_from_below_and_from_the_left()
    {
        var pixels = new uint[7 * 8];
        // Traces a clone, because tracing writes into its array. Taking these points away leaves
        // what the pixel added.
        Vector2[] empty = QRTTexture2DColliderMaker.GenerateColliderFromTexture((uint[])pixels.Clone(), 7, 8);
        pixels[3 + (4 * 7)] = 0xFF00FF00;
        Vector2[] outline = QRTTexture2DColliderMaker.GenerateColliderFromTexture(pixels, 7, 8);
        Assert.Equal([new(3, 4), new(3, 5), new(4, 4)], outline.Except(empty).OrderBy(p => p.X).ThenBy(p => p.Y));
        Assert.Equal(outline[0], outline[^1]);
        Assert.Equal(0xFFFFFFFF, pixels[3 + (4 * 7)]);

        // An empty picture still has its lower and upper edge.
        Assert.Equal(3 * 7, empty.Distinct().Count());
    }
}
