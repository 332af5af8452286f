using System.Text.Json.Nodes;
using Pelmora.Artwork.Rooms;
using Pelmora.Client;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>
/// The game's table says what furniture does. The world furnishes homes, and knows from where its neighbours use some kinds.
/// </summary>
public class FurnitureTests
{
    private static readonly string[] outdoors = ["Bench", "BenchSummerFest", "FishingPlace"];

    public static TheoryData<int> Styles =>
        [0, .. Rules.Read("Residents").Select(resident => (int)(resident.Value as JsonObject).Number("home"))];

    [Fact]
    public void Neighbours_use_furniture_from_where_players_do()
    {
        foreach ((string kind, string name) in FurnitureList.All.Select(item => (item.Category, item.Name))
            .Concat(outdoors.Select(kind => (kind, kind + "1"))))
        {
            foreach (bool turned in (bool[])[false, true])
            {
                Footprint piece = Footprint.Of("", kind, name, 20, 30, turned);
                if (piece.Spot() is { } spot)
                {
                    Assert.Equal(
                        (name, turned, $"{Standing(piece, (_, _) => true)}", FurnitureKind.Of(kind).Lasts),
                        (name, turned, $"{(new GridPoint(spot.FromX, spot.FromY), int.Parse(spot.Orientation))}", spot.IsSeat));
                }
            }
        }
    }

    /// <summary>A kind that only one of the two knows would be for sale nowhere.</summary>
    [Fact]
    public void The_shop_has_a_shelf_for_every_kind_that_the_world_sells() => Assert.Equal(
        Catalogue.Read("Shops/FurnitureShop.json").Select(shelf => shelf.Key).Order(), FurnitureRules.ShopCategories.Order());

    /// <summary>Its pieces are shown on the shop's pages of nine as they will lie on the floor.</summary>
    [Fact]
    public void A_rug_is_never_torn_over_two_pages_of_the_shop()
    {
        const string Mat = "j";
        Engine.Json shop = Engine.Json.Parse(Catalogue.Read("Shops/FurnitureShop.json").ToJsonString());
        var rugs = FurnitureRules.ItemsOf(shop, "Floor").Index()
            .Where(floor => floor.Item.StartsWith("Rug", StringComparison.Ordinal) && !floor.Item.EndsWith(Mat, StringComparison.Ordinal))
            .GroupBy(piece => piece.Item[..^1], piece => piece.Index / 9).ToList();
        Assert.NotEmpty(rugs);
        Assert.All(rugs, rug => Assert.Single(rug.Distinct()));
    }

    /// <summary>The furniture's measures come from the artists, who may change them.</summary>
    [Theory]
    [MemberData(nameof(Styles))]
    public void Nothing_stands_in_anything_else_in_the_homes_that_come_furnished(int style)
    {
        List<Footprint> pieces = Home(style);
        Assert.All(pieces,
            piece => Assert.True(piece.Tag == "Door" || piece.Area is { X0: >= 2, Y0: >= 3, X1: < 71, Y1: < 72 }, Name(piece)));
        for (int i = 0; i < pieces.Count; i++)
        {
            for (int j = 0; j < i; j++)
            {
                (FurnitureKind one, FurnitureKind other) = (FurnitureKind.Of(pieces[i].Tag), FurnitureKind.Of(pieces[j].Tag));
                bool onTable = one.IsTable != other.IsTable && (one.IsSmall || other.IsSmall);
                Assert.False(!onTable && pieces[i].Area.Cells.Any(cell => pieces[j].Area.Holds(cell.X, cell.Y)),
                    $"{Name(pieces[i])} stands in {Name(pieces[j])}");
            }
        }
    }

    /// <summary>Nobody can use what has no room in front of it.</summary>
    [Theory]
    [MemberData(nameof(Styles))]
    public void Everything_in_the_furnished_homes_can_be_used(int style)
    {
        List<Footprint> pieces = Home(style);
        IEnumerable<string> stuck = pieces.Where(piece => Standing(piece, IsFree) is var (cell, _) && !IsFree(cell.X, cell.Y)).Select(Name);
        Assert.Equal("", string.Join(", ", stuck));

        bool IsFree(int x, int y) =>
            x is >= 2 and <= 70 && y is >= 3 and <= 71 && !pieces.Exists(piece => piece.Tag != "Door" && piece.Area.Holds(x, y));
    }

    private static string Name(Footprint piece) => $"{piece.Tag} at {piece.X} {piece.Y}";

    private static (GridPoint Cell, int Facing)? Standing(Footprint piece, Func<int, int, bool> isFree) => FurnitureSpots.Find(
        piece.Tag, new GridPoint(piece.X, piece.Y), piece.Width, piece.Length, piece.Mirrored ? -1 : 1, 0, 0, isFree);

    private static List<Footprint> Home(int style) => [.. Grounds.Furniture(new Account("", NewPlayers.Blank(style), []), 0)];
}
