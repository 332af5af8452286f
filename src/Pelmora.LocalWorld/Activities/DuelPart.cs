namespace Pelmora.LocalWorld;

/// <summary>A board or a move that one side of a duel hands to the other: whole numbers under known names, and nothing else.</summary>
internal static class DuelPart
{
    /// <summary>More than the longest move tells.</summary>
    private const int MostFigures = 10_000;

    private static readonly string[] names =
        ["col", "row", "type", "swapped", "p1", "p2", "badSwap", "deletedPieces", "newPieces", "c", "r", "t"];

    /// <summary>The part as it was read, or null.</summary>
    public static JsonNode? Read(JsonNode? part)
    {
        int room = MostFigures;
        return Read(part, ref room);
    }

    private static JsonNode? Read(JsonNode? part, ref int room)
    {
        switch (part)
        {
            case JsonObject members:
                var read = new JsonObject();
                foreach ((string name, JsonNode? value) in members)
                {
                    if (!names.Contains(name) || (read[name] = Read(value, ref room)) is null)
                    {
                        return null;
                    }
                }

                return read;
            case JsonArray entries:
                var list = new JsonArray();
                foreach (JsonNode? entry in entries)
                {
                    if (Read(entry, ref room) is not { } known)
                    {
                        return null;
                    }

                    list.Add(known);
                }

                return list;
            default:
                return --room >= 0 && part.Number() is { } figure ? figure : null;
        }
    }
}
