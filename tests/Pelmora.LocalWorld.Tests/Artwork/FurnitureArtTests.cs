using System.Security.Cryptography;
using Pelmora.Artwork;
using Pelmora.Artwork.Rooms;
using Xunit;

namespace Pelmora.LocalWorld.Tests.Artwork;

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

    [Fact]
    public void No_two_designs_of_a_shelf_are_drawn_alike() => Assert.Empty(
        from item in FurnitureList.All.AsParallel()
        let picture = Convert.ToHexString(SHA256.HashData(Studio.Make($"Furniture/{item.Category}/{item.Name}.crn")!))
        group item.Label.Split(',')[0] by (item.Category, picture) into alike
        where alike.Distinct().Count() > 1
        select string.Join(" and ", alike));
}
