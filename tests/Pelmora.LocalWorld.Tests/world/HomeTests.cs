/*
 * Checks the homes that NewPlayers.Blank furnishes, first for pieces that overlap or stand out of
 * bounds, then for pieces that nobody could get at. Both tests turn the furniture's JSON into
 * footprints through Of, which joins a piece's place and turn with the measures in FurnitureList.
 * The second test then looks for anything solid on the cell that StandingPlace gives.
 */
using System.Text.Json.Nodes;
using Pelmora.Artwork.Rooms;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class HomeTests
{
    private static readonly string[] Tables = ["Bollard", "Full_Table", "Half_Table", "Nightstand"];

    private static readonly string[] Small = ["Vase", "Computer", "TV", "Lamp", "Recorder"];

    private sealed record Footprint(string Category, string Name, int X0, int Y0, int X1, int Y1)
    {
        /// <summary>
        /// The edges X1 and Y1 lie just outside the piece, so neighbours may touch: 2 to 5 and 5 to
        /// 8 don't meet, because 5 &lt; 5 is false.
        /// </summary>
        public bool Meets(Footprint other) => X0 < other.X1 && other.X0 < X1 && Y0 < other.Y1 && other.Y0 < Y1;
    }

    public static TheoryData<int> Styles => [0, .. Rules.Read("Residents").Select(resident => (int)(resident.Value as JsonObject).Number("home"))];

    /// <summary>The furniture's measures come from the artists, who may change them.</summary>
    [Theory]
    [MemberData(nameof(Styles))]
    public void Nothing_stands_in_anything_else_in_the_homes_that_come_furnished(int style)
    {
        JsonObject room = NewPlayers.Blank(style).Object("interiorUnity").Object("0")!;
        List<Footprint> pieces = [.. room.Object("Furniture")!.Select(piece => Of((JsonObject)piece.Value!))];
        Assert.All(pieces, piece => Assert.True(piece.Category == "Door" || piece is { X0: >= 2, Y0: >= 3, X1: <= 71, Y1: <= 72 }, piece.Name));
        for (int i = 0; i < pieces.Count; i++)
        {
            for (int j = 0; j < i; j++)
            {
                // One of the two must be a table and the other small: a Vase may share cells with
                // a Nightstand, but not with another Vase, nor may a Chair with a Full_Table.
                bool onTable = Tables.Contains(pieces[i].Category) != Tables.Contains(pieces[j].Category)
                    && (Small.Contains(pieces[i].Category) || Small.Contains(pieces[j].Category));
                Assert.False(pieces[i].Meets(pieces[j]) && !onTable, pieces[i].Name + " stands in " + pieces[j].Name);
            }
        }
    }

    /// <summary>Nobody can use what has no room in front of it.</summary>
    [Theory]
    [MemberData(nameof(Styles))]
    public void Everything_in_the_furnished_homes_can_be_used(int style)
    {
        JsonObject room = NewPlayers.Blank(style).Object("interiorUnity").Object("0")!;
        List<(Footprint Piece, bool IsTurned)> pieces =
            [.. room.Object("Furniture")!.Select(piece => (Of((JsonObject)piece.Value!), (piece.Value as JsonObject).Number("orientation") < 0))];
        List<Footprint> solid = [.. pieces.Select(p => p.Piece).Where(p => p.Category != "Door")];
        // A piece without a standing place gives null, which doesn't match the pattern, and so
        // passes. The upper limits are one less than for footprints, since a cell at 70 ends at
        // 71.
        IEnumerable<string> stuck = pieces.Where(p => StandingPlace(p.Piece, p.IsTurned) is var (x, y)
            && (x is < 2 or > 70 || y is < 3 or > 71 || solid.Exists(s => s.X0 <= x && x < s.X1 && s.Y0 <= y && y < s.Y1)))
            .Select(p => $"{p.Piece.Name} at {p.Piece.X0} {p.Piece.Y0}");
        Assert.Equal("", string.Join(", ", stuck));
    }

    /// <summary>
    /// Counts outward from the front edge and along the side, and gives null for a category that
    /// needs no place. A Sofa with X1 = 10 and Y0 = 20 gives 10, 23; a turned one with Y1 = 10 and
    /// X0 = 20 gives 23, 10.
    /// </summary>
    private static (int X, int Y)? StandingPlace(Footprint piece, bool isTurned)
    {
        // Turned pieces look along the other wall.
        (int front, int side, int length) = isTurned ? (piece.Y1, piece.X0, piece.X1 - piece.X0) : (piece.X1, piece.Y0, piece.Y1 - piece.Y0);
        (int Out, int Along)? place = piece.Category switch
        {
            "Chair" or "Stool" or "Toilet" => (front, side + (length / 2)),
            "Sofa" => (front, side + 3),
            "Bookcase" or "Bollard" or "Stove" or "Shower" or "KitchenSink" => (front, side + 1),
            "Sink" => (front, side),
            "Fridge" => (front + 4, side + 2),
            "Dumbbells" or "Guitar" => (front + 1, side + 1),
            "Bed" or "Double_Bed" => (front, side + 5),
            "Moto" => (front, side + 2),
            _ => null,
        };
        return place is var (away, along) ? isTurned ? (along, away) : (away, along) : null;
    }

    /// <summary>
    /// A positive orientation puts the width along x, any other the length: a piece 4 wide and 6
    /// long at 10, 20 ends at 14, 26, or else at 16, 24.
    /// </summary>
    private static Footprint Of(JsonObject piece)
    {
        FurnitureItem item = FurnitureList.Find(piece.Text("isoTag"), piece.Text("isoName"));
        (int width, int length) = piece.Number("orientation") > 0 ? (item.Width, item.Length) : (item.Length, item.Width);
        int x = (int)piece.Number("isoPointX");
        int y = (int)piece.Number("isoPointY");
        return new Footprint(item.Category, item.Name, x, y, x + width, y + length);
    }
}
