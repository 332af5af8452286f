using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.Rooms;
using Pelmora.LocalWorld.Catalogues;
using SkiaSharp;
using Xunit;

namespace Pelmora.Artwork.Tests;

/// <summary>All furniture of the shop. A cell is a diamond of 40 x 20 pixels, and the game puts the anchor at its uppermost corner.</summary>
public sealed class FurnitureArtTests
{
    private const int AnchorLeft = 557;
    private const int AnchorBottom = 740;

    [Fact]
    public void Furniture_stands_on_its_own_cells_and_hangs_on_the_wall() => Assert.All(FurnitureList.All.AsParallel(), item =>
    {
        using var piece = new DrawnAtlas($"Furniture/{item.Category}/{item.Name}");
        string sprite = item.Category + ".png";
        float left = -piece.Number(sprite, "frameX") - AnchorLeft;
        float right = left + piece.Place(sprite).Width;
        float foot = piece.Number(sprite, "frameHeight") + piece.Number(sprite, "frameY") - piece.Place(sprite).Height - AnchorBottom
            + (10 * (item.Width + item.Length));
        if (item.Standing == Standing.Floor)
        {
            // Doors and shadows reach out a little, and what is round leaves the corners free.
            (float besideLeft, float besideRight) = (left + (20 * item.Length), (20 * item.Width) - right);
            Assert.InRange(besideLeft, -13, 55);
            Assert.InRange(besideLeft - besideRight, -25, 25);
            Assert.InRange(foot, -13, 25);
        }
        else if (item.Standing == Standing.Wall)
        {
            Assert.InRange(foot, 130, 240);
        }
    });

    /// <summary>They are compared as small as a shop shows them, where another knob or grain doesn't make another picture.</summary>
    [Fact]
    public void No_two_goods_of_a_shelf_look_alike()
    {
        const int Visible = 5;
        var furniture =
            from shelf in FurnitureFiles.Shop().AsParallel()
            from good in shelf.Value.AsObject()
            select (Shelf: shelf.Key, Name: good.Key, Tile: Tile(shelf.Key, good.Key));
        var clothes =
            from shelf in ClothesFiles.Shop().AsParallel()
            from good in shelf.Value!.AsObject()
            from gender in (string[])[Wardrobe.Women, Wardrobe.Men]
            where good.Key.Contains(gender, StringComparison.Ordinal)
            select (Shelf: shelf.Key + gender, Name: good.Key, Tile: Garment(shelf.Key, good.Key));

        Assert.Empty(
            from shelf in furniture.AsEnumerable().Concat(clothes).GroupBy(good => good.Shelf)
            from one in shelf
            from other in shelf
            where string.CompareOrdinal(one.Name, other.Name) < 0 && Difference(one.Tile, other.Tile) < Visible
            select $"{one.Name} and {other.Name}");
    }

    private static SKColor[] Tile(string category, string name)
    {
        using SKBitmap sheet = SKBitmap.Decode(Drawings.Of($"Furniture/{category}/{name}").Png);
        using SKBitmap tile = sheet.Resize(new SKSizeI(32, 32), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return tile.Pixels;
    }

    /// <summary>As it is worn: a sheet would hold each picture of what moves.</summary>
    private static SKColor[] Garment(string category, string name)
    {
        using var tile = new SKBitmap(Pen.CanvasWidth / 4, Pen.CanvasHeight / 4);
        using var canvas = new SKCanvas(tile);
        canvas.Scale(0.25f);
        foreach ((string container, Action<SKCanvas> draw) in Racks.Make(category, name).Item.Parts)
        {
            if (!char.IsAsciiDigit(container[^1]))
            {
                draw(canvas);
            }
        }

        return tile.Pixels;
    }

    /// <summary>How far two pictures are apart on the average, summed over the four parts of a colour.</summary>
    private static double Difference(SKColor[] one, SKColor[] other)
    {
        double apart = 0;
        double seen = 0;
        foreach ((SKColor a, SKColor b) in one.Zip(other))
        {
            int alpha = Math.Max(a.Alpha, b.Alpha);
            seen += alpha;
            apart += alpha
                * (Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) + Math.Abs(a.Alpha - b.Alpha));
        }

        return apart / seen;
    }
}
