/*
 * Lays the furniture of each home design out on a grid of cells, where a cell holds the piece that
 * covers it or null. Things for tables come last, so that they can look up what is already below
 * them. Walk then floods the filled grid from the place of arrival, and doors and sofas are
 * checked against the cells it reached.
 */
using Pelmora.Artwork.Rooms;
using Xunit;

namespace Pelmora.Artwork.Tests;

/// <summary>Homes that are furnished before anybody moves in must be fit to live in.</summary>
public sealed class FurnishedHomeTests
{
    private const int Columns = 94;
    private const int Rows = 84;

    public static TheoryData<string> Names => [.. HomeDesigns.All.Select(home => home.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Nothing_hangs_over_its_table_and_every_way_is_free(string name)
    {
        HomeDesign home = HomeDesigns.All.Single(h => h.Name == name);
        var taken = new HomePiece?[Columns, Rows];
        var faults = new List<string>();
        foreach (HomePiece piece in home.Furniture.OrderBy(piece => Find(piece).Standing == Standing.Table))
        {
            FurnitureItem item = Find(piece);
            (int wide, int deep) = piece.Orientation > 0 ? (item.Width, item.Length) : (item.Length, item.Width);
            HomePiece? below = taken[piece.X, piece.Y];
            // A thing for tables that finds none of these four below its first cell takes up floor
            // like other furniture.
            bool onTable = item.Standing == Standing.Table && below?.Category is "Half_Table" or "Full_Table" or "Nightstand" or "Bollard";
            // A thing of 2 by 2 cells at (10, 10) needs its table at (12, 12) too, one cell past
            // its own far corner.
            if (onTable)
            {
                // The game raises it only where the table reaches one cell further.
                if (taken[piece.X + wide, piece.Y + deep] != below)
                {
                    faults.Add($"{piece} hangs over {below}");
                }

                continue;
            }

            for (int x = piece.X; x < piece.X + wide; x++)
            {
                for (int y = piece.Y; y < piece.Y + deep; y++)
                {
                    taken[x, y] = piece;
                }
            }
        }

        Assert.Empty(faults);

        (int arrivalX, int arrivalY) = HomeDesigns.Arrival;

        // From where people come in there is a way through each door into the yard.
        for (int x = arrivalX - 3; x <= arrivalX + 3; x++)
        {
            for (int y = arrivalY - 3; y <= arrivalY + 3; y++)
            {
                Assert.True(taken[x, y] is null, $"{taken[x, y]} stands where people come in");
            }
        }

        bool[,] reached = Walk(taken, arrivalX, arrivalY);
        foreach (HomePiece door in home.Furniture.Where(piece => piece.Category == "Door"))
        {
            // A door with a negative orientation is in the wall along row 72, so rows 73 and 71 on
            // its two sides must both be reached; the others are in column 71, between columns 72
            // and 70.
            Assert.True(
                door.Orientation < 0
                    ? reached[door.X + 3, 73] && reached[door.X + 3, 71]
                    : reached[72, door.Y + 3] && reached[70, door.Y + 3],
                $"{door} is blocked");
        }

        // Whoever sits on a sofa can be talked to: somebody else finds room on one side or the other.
        foreach (HomePiece sofa in home.Furniture.Where(piece => piece.Category == "Sofa"))
        {
            foreach (int along in (int[])[3, 7])
            {
                int away = Find(sofa).Width;
                (int x, int y) = sofa.Orientation > 0 ? (sofa.X + away, sofa.Y + along) : (sofa.X + along, sofa.Y + away);
                // A sofa at (20, 30) with a positive orientation and a width of 6 gives (26, 33)
                // for 3 cells along, so (30, 30) or (23, 37) must be reached.
                Assert.True(reached[x + 4, y - 3] || reached[x - 3, y + 4], $"nobody gets to who sits on {sofa}, {along} cells along");
            }
        }
    }

    private static FurnitureItem Find(HomePiece piece) => FurnitureList.Find(piece.Category, piece.Name);

    private static bool[,] Walk(HomePiece?[,] taken, int x, int y)
    {
        var reached = new bool[Columns, Rows];
        var next = new Queue<(int X, int Y)>([(x, y)]);
        while (next.TryDequeue(out var at))
        {
            // The two walls meet at (71, 72) and shut off the corner towards (0, 0); only the
            // cells of a door lead through.
            bool inWall = (at.Y == 72 && at.X <= 71) || (at.X == 71 && at.Y <= 72);
            // The bounds are tested first because the lookups after them would throw outside the
            // grid. Neighbours can therefore be queued unchecked, and skipping reached cells lets
            // the search end.
            if (at.X is < 2 or >= Columns || at.Y is < 3 or >= Rows || reached[at.X, at.Y]
                || (taken[at.X, at.Y] is { } piece ? piece.Category != "Door" : inWall))
            {
                continue;
            }

            reached[at.X, at.Y] = true;
            next.Enqueue((at.X + 1, at.Y));
            next.Enqueue((at.X - 1, at.Y));
            next.Enqueue((at.X, at.Y + 1));
            next.Enqueue((at.X, at.Y - 1));
        }

        return reached;
    }
}
