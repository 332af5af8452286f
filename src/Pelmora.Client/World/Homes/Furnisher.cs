namespace Pelmora.Client;

/// <summary>
/// Furnishes a room that the game brings along with what the server has. For a piece that is missing there, or too large, another one of
/// its kind from the server's shop takes its place. Small things stand on a table or not at all.
/// </summary>
/// <param name="places">Tables before what stands on them.</param>
internal sealed class Furnisher(FurniturePlace[] places)
{
    /// <summary>How many pieces of a shelf are looked at: the oldest ones, so that new goods don't refurnish the room.</summary>
    private const int MostOfShelf = 6;

    private readonly List<(FurniturePlace Place, RoomEntry Piece, (int Width, int Length) Size)> standing = [];

    /// <summary>What was chosen.</summary>
    public IEnumerable<RoomEntry> Pieces => standing.Select(static it => it.Piece);

    public IEnumerator Choose(RoomManager home)
    {
        (string Kind, string Name)[] own = [.. places.Select(static place => (place.Kind, place.Name))];
        yield return FurnitureFiles.LoadLists(own);
        Furnish([]);

        // A server in trouble hasn't said yet what it lacks.
        if (standing.Count == places.Length && !Array.Exists(own, static piece => FurnitureFiles.MayComeLater(piece.Name)))
        {
            yield break;
        }

        yield return Wait.Until(() => home.Catalogue.IsDone, RoomManager.LongestWaitForFiles);
        Dictionary<string, string[]> shelves = places.Select(static place => place.Kind).Distinct()
            .ToDictionary(static kind => kind, kind => FurnitureRules.OldestOf(home.shop ?? Json.Object(), kind, MostOfShelf));
        yield return FurnitureFiles.LoadLists((from shelf in shelves from name in shelf.Value select (shelf.Key, name)).Except(own));
        Furnish(shelves);
    }

    private void Furnish(Dictionary<string, string[]> shelves)
    {
        standing.Clear();
        var chosen = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (FurniturePlace place in places)
        {
            // What fills its place is best, and on a table what leaves room there. Chairs of a set stay alike.
            IEnumerable<string> others = shelves.GetValueOrDefault(place.Kind, [])
                .OrderBy(chosen.ContainsValue)
                .ThenBy(name => SizeOf(place, name) is var (width, length) ? width * length * (place.IsSmall ? 1 : -1) : 0);
            foreach (string name in others.Prepend(chosen.GetValueOrDefault(place.Name, place.Name)).Prepend(place.Name)
                .OrderBy(static name => FurnitureFiles.SizeOf(name) is null))
            {
                if (SizeOf(place, name) is { } size && Spot(place, name, size) is var (x, y))
                {
                    string id = place.ID ?? RoomEntry.IdOf(place.X, place.Y, 0);
                    standing.Add((place, new RoomEntry(name, place.Kind, id, x, y, place.Side), size));
                    chosen[place.Name] = name;
                    break;
                }
            }
        }
    }

    /// <summary>
    /// The cells that a piece takes up there; null if the server doesn't have it. What was meant for the place and may still come fits,
    /// if nothing else is there.
    /// </summary>
    private static (int Width, int Length)? SizeOf(FurniturePlace place, string name) =>
        FurnitureFiles.SizeOf(name) is var (width, length) ? place.Side == 1 ? (width, length) : (length, width)
        : name == place.Name && FurnitureFiles.MayComeLater(name) ? place.Free
        : null;

    private (int X, int Y)? Spot(FurniturePlace place, string name, (int Width, int Length) size)
    {
        if (!place.IsSmall)
        {
            return size.Width <= place.Free.Width && size.Length <= place.Free.Length ? (place.X, place.Y) : null;
        }

        if (!Array.Exists(places, other => other.IsTable && other.Covers(place)))
        {
            // A plant that reaches up from the floor, where another vase would be lost.
            return name == place.Name ? (place.X, place.Y) : null;
        }

        (FurniturePlace? on, _, (int Width, int Length) top) = standing.Find(it => it.Place.IsTable && it.Place.Covers(place));
        if (on is null || size.Width >= top.Width || size.Length >= top.Length)
        {
            return null;
        }

        int x = Math.Min(place.X, on.X + top.Width - size.Width - 1);
        int y = Math.Min(place.Y, on.Y + top.Length - size.Length - 1);
        return standing.Exists(it => it.Place.IsSmall && x < it.Piece.X + it.Size.Width && it.Piece.X < x + size.Width
            && y < it.Piece.Y + it.Size.Length && it.Piece.Y < y + size.Length) ? null : (x, y);
    }
}
