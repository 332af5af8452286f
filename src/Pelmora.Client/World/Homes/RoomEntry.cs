namespace Pelmora.Client;

/// <summary>One piece in a room's document. Furniture has no order of its own, and floor tiles no side.</summary>
internal sealed record RoomEntry(string Name, string Kind, string ID, float X, float Y, int Side = 1, int Sort = 0)
{
    public const string Furniture = "Furniture";
    public const string Walls = "Walls";
    public const string Floor = "Floor";

    /// <summary>What stands on a home's grid without belonging to the room: people, pets, and the things in the yard.</summary>
    public static bool IsNotFurnishing(string kind) => kind is "Player" or "Pet" or "Mailbox" or "MailboxFull" or "Booth";

    public static RoomEntry Of(IsoParameters p) =>
        new(p.isoName, p.isoTag, p.isoID, p.isoPointX, p.isoPointY, p.orientation, p.sortingOrder);

    /// <summary>Rooms come from other players too: null, with a log line, for an entry that is broken or isn't what it should be.</summary>
    public static RoomEntry? Read(string section, Json entry)
    {
        try
        {
            var piece = new RoomEntry(
                entry["isoName"].Text, entry["isoTag"].Text, entry["isoID"].Text, entry["isoPointX"].Float, entry["isoPointY"].Float,
                section != Floor && entry["orientation"].Int < 0 ? -1 : 1, section == Furniture ? 0 : entry["sort"].Int);
            if (piece.FaultIn(section) is not { } fault)
            {
                return piece;
            }

            Log.Warn($"a piece of the room is left out: {fault}");
        }
        catch (Exception error) when (error is KeyNotFoundException or FormatException or OverflowException or InvalidOperationException)
        {
            Log.Warn($"a piece of the room can't be read and is left out: {error.GetType().Name}");
        }

        return null;
    }

    /// <summary>Puts the piece into its section of a document.</summary>
    public void AddTo(Json room)
    {
        string section = Kind switch { "Wall" => Walls, "Floor" => Floor, _ => Furniture };
        var entry = new Json
        {
            { "isoName", Name }, { "isoTag", Kind }, { "isoID", ID },
            { "isoPointX", Rounding.Whole(X) }, { "isoPointY", Rounding.Whole(Y) },
        };
        if (section != Floor)
        {
            entry["orientation"] = Side;
        }

        if (section != Furniture)
        {
            entry["sort"] = Sort;
        }

        room[section][ID] = entry;
    }

    /// <summary>A document with all its sections and nothing in them.</summary>
    public static Json EmptyRoom() => new() { { Furniture, Json.Object() }, { Walls, Json.Object() }, { Floor, Json.Object() } };

    /// <summary>The id of what stands at a place: its numbers, joined.</summary>
    public static string IdOf(params int[] numbers) => string.Join('_', numbers);

    private string? FaultIn(string section)
    {
        if (!ContentNames.IsPlain(Name) || !ContentNames.IsPlain(Kind) || !ContentNames.IsPlain(ID))
        {
            return "its names aren't plain";
        }

        if (section switch { Walls => Kind != "Wall", Floor => Kind != "Floor", _ => Kind is "Wall" or "Floor" || IsNotFurnishing(Kind) })
        {
            return $"a {Kind} doesn't belong under {section}";
        }

        // Furniture shares its ids with people, pets and the piece in the owner's hand, and would take their place.
        if (section == Furniture
            && (ID is IsoEngine.placedIsoObject or "Lumko" || ID == GameManager.user_id || ID.All(char.IsAsciiDigit)
                || ID.StartsWith("Pet_", StringComparison.Ordinal)))
        {
            return $"{Name} has somebody else's id";
        }

        // A floor tile may reach under the back walls.
        int under = section == Floor ? Stretch.Piece : 0;
        return X >= HomeGrid.FirstX - under && Y >= HomeGrid.FirstY - under && X < HomeGrid.Columns && Y < HomeGrid.Rows
            ? null
            : $"{Name} stands outside the home";
    }
}
