using System.Globalization;
using Pelmora.Artwork.Kit;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Rooms;

/// <summary>
/// The homes that are furnished before anybody moves in: the first one is everybody's first home, the others belong to neighbours.
/// Their plans name a kind, the number of its design and the colours: "Sofa3/Coral 3 43".
/// </summary>
public static class HomeDesigns
{
    /// <summary>Coverings are laid in pieces of this many cells.</summary>
    private const int Piece = 5;

    private const int FirstX = 2;
    private const int FirstY = 3;
    private const int LastX = 70;
    private const int LastY = 71;
    private const int PiecesAlong = 14;

    /// <summary>Where people come in: in the middle of the first view. Every plan keeps the cells around it free.</summary>
    public static (int X, int Y) Arrival => (34, 40);

    public static IReadOnlyList<HomeDesign> All { get; } = [.. Embedded.Names("homes/").Select(Read)];

    private static HomeDesign Read(string resource)
    {
        using StreamReader reader = Embedded.Open(resource);
        var furniture = new List<HomePiece>();
        var left = new string[PiecesAlong];
        var right = new string[PiecesAlong];
        var floor = new string[PiecesAlong, PiecesAlong];
        while (reader.ReadLine() is { } line)
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is [] or ["#", ..])
            {
                continue;
            }

            int Number(int word) => Embedded.Whole(words[word]);
            switch (words[0])
            {
                case "left" or "right":
                    Array.Fill(words[0] == "left" ? left : right, NameOf(words[1]).Name, Number(2), Number(3) - Number(2) + 1);
                    break;
                case "floor" or "rug":
                    for (int column = Number(2); column <= Number(4); column++)
                    {
                        for (int row = Number(3); row <= Number(5); row++)
                        {
                            floor[column, row] = words[0] == "floor"
                                ? NameOf(words[1]).Name
                                : Rug(words[1], Place(column, Number(2), Number(4)), Place(row, Number(3), Number(5)));
                        }
                    }

                    break;
                case "front":
                    furniture.AddRange(Front(words[1], words[2], words[3], Number(4)));
                    break;
                default:
                    furniture.Add(Put(words[0], Number(1), Number(2), words.Length > 3 ? -1 : 1));
                    break;
            }
        }

        IEnumerable<int> along = Enumerable.Range(0, PiecesAlong);
        return new HomeDesign(
            Path.GetFileNameWithoutExtension(resource)[3..],
            [.. furniture.OrderBy(piece => piece.X + piece.Y)],
            [
                .. along.Select(i => new HomePiece("Wall", left[i], FirstX, FirstY + (i * Piece), 1)),
                .. along.Select(i => new HomePiece("Wall", right[i], FirstX + (i * Piece), FirstY, -1)),
            ],
            [.. along.SelectMany(row =>
                along.Select(column => new HomePiece("Floor", floor[column, row], FirstX + (column * Piece), FirstY + (row * Piece), 1)))]);
    }

    /// <summary>
    /// Low walls along both front edges, which leave the corner free for a plant. In the left one a door takes the place of one piece,
    /// between two tall ones.
    /// </summary>
    private static IEnumerable<HomePiece> Front(string low, string tall, string door, int doorAt)
    {
        for (int i = 0; i < PiecesAlong - 1; i++)
        {
            yield return Put(low, LastX, FirstY + (i * Piece), 1);
            yield return i == doorAt
                ? Put(door, FirstX + (i * Piece) - 1, LastY + 1, -1)
                : Put(Math.Abs(i - doorAt) == 1 ? tall : low, FirstX + (i * Piece), LastY, -1);
        }
    }

    private static HomePiece Put(string word, int x, int y, int orientation)
    {
        var (category, name) = NameOf(word);
        return new HomePiece(category, name, x, y, orientation);
    }

    /// <summary>"Sofa3/Coral": the third sofa in coral.</summary>
    private static (string Category, string Name) NameOf(string word)
    {
        string[] parts = word.Split('/');
        string category = parts[0].TrimEnd([.. "0123456789"]);
        return (category, Workshop.NameOf(category, int.Parse(parts[0].AsSpan(category.Length), CultureInfo.InvariantCulture), parts[1]));
    }

    private static string Rug(string word, int column, int row)
    {
        string[] parts = word.Split('/');
        return Rugs.Name(Embedded.Whole(parts[0]), parts[1], column, row);
    }

    /// <summary>First, middle or last.</summary>
    private static int Place(int at, int first, int last) => at == first ? 0 : at == last ? 2 : 1;
}
