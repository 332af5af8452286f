namespace Pelmora.LocalWorld;

/// <summary>Rearranging a home and walking from room to room.</summary>
internal sealed class RoomCommands(World world) : Commands(world)
{
    private const int MostPieces = 3000;

    /// <summary>A piece is known by its place, in numbers.</summary>
    private const int LongestId = 24;

    /// <summary>Walls and floors go a little beyond the ground.</summary>
    private static readonly Area reach = new(-10, -10, 200, 200);

    /// <summary>In an account: wallpapers and floors that are paid and not laid yet, each with its room.</summary>
    private const string Unlaid = "unlaidCoverings";

    private const int MostUnlaid = 20;

    /// <summary>
    /// The room as its owner has left it. Furniture must be owned. Whose room is refused was told that it is saved, and gets it back as it is.
    /// </summary>
    [OnData("saveRoom")]
    private void Save(Player from, JsonObject message)
    {
        JsonObject home = from.Account.Rooms;
        string room = message.Text("roomNumber");
        if (home.Object(room) is not { } before || message.Object("interior") is not { } interior)
        {
            World.Log("refused a room: no such room");
            return;
        }

        JsonObject? clean = Clean(interior);
        bool isFull = clean is not null && Json.WriteBytes(clean).Length - Json.WriteBytes(before).Length is > 0 and var more
            && !from.Account.HasRoomFor(more);
        string? problem = clean is null ? "it isn't furnished properly"
            : isFull ? "the account is full"
            : (TooMuch(from.Account, home, room, clean.Object("Furniture")!) ?? Unpaid(from.Account, before, clean)) is { } piece
                ? $"{piece} isn't the player's"
                : from.Account.TryRenew("room" + room, message, Now) ? null : "a newer one has come";
        if (problem is not null)
        {
            World.Log("refused a room: " + problem);
            from.TellData(new JsonObject { ["command"] = "roomRefused", ["roomNumber"] = room, ["interior"] = before.Copy() });
            if (isFull)
            {
                from.TellFull();
            }

            return;
        }

        TellGuests(from, room, before, clean!);
        home[room] = clean;
        Forget(from.Account, room, clean!);
    }

    /// <summary>Who is rearranging a home and loses the line can have visitors before the room is saved.</summary>
    private void TellGuests(Player host, string room, JsonNode before, JsonObject after)
    {
        if (World.Places.Find(host.Id) is { } home && home.People.Any(guest => guest != host) && !JsonNode.DeepEquals(before, after))
        {
            home.TellOthers(host, new JsonObject
            {
                ["command"] = "newRoom", ["locationID"] = home.Id, ["roomIndex"] = room, ["interior"] = after.DeepClone(),
            });
        }
    }

    /// <summary>Notes where a covering is to be laid that has just been paid, as its buyer tells.</summary>
    public static void NoteUnlaid(Order order)
    {
        string room = order.Extra.Text("roomNumber");
        if (Clean(order.Extra.Object("interior") ?? []) is { } pieces && order.Buyer.Rooms.ContainsKey(room)
            && pieces.Sum(section => ((JsonObject)section.Value!).Count) == order.Count)
        {
            JsonArray notes = order.Buyer.Own.List(Unlaid);
            notes.Add(new JsonObject { ["roomNumber"] = room, ["interior"] = pieces });
            if (notes.Count > MostUnlaid)
            {
                notes.RemoveAt(0);
            }
        }
    }

    /// <summary>What is paid and not laid, for the state with which a client starts; null when there is none.</summary>
    public static JsonNode? UnlaidOf(Account owner) => owner.OwnReader.Copy(Unlaid);

    /// <summary>Visitors who come later see the furniture from the saved room; this message only says that it changed.</summary>
    [OnMultiplayer("updateRoomFurniture")]
    [OnMultiplayer("updateRoomFloor")]
    private void Update(Player from, JsonObject message)
    {
        // The room itself arrives with "saveRoom", which is checked and shown to whoever is there.
    }

    [OnMultiplayer("inEditModeRoom")]
    private void Edit(Player from, JsonObject message)
    {
        if (from.Place is { IsHome: true } home && home.Owner == from.Account)
        {
            // A guest who came in just before is there first; the owner's client closes the editor when it hears of them.
            home.IsEdited = message.Text("mode") == "true" && home.People.Count == 1;
        }
    }

    [OnMultiplayer("changeRoom")]
    private void Change(Player from, JsonObject message)
    {
        if (from.Place is { IsHome: true } home
            && message.Whole("newRoom", 0, home.Owner!.Rooms.Count - 1) is { } room)
        {
            from.LocalRoom = room;
            from.Action = null;
            home.TellOthers(from, new JsonObject
            {
                ["command"] = "userChangedLocalRoom",
                ["locationID"] = home.Id,
                ["id"] = from.Id,
                ["newRoom"] = room,
            });
        }
    }

    /// <summary>What has come to lie in its room is noted no longer.</summary>
    private static void Forget(Account owner, string room, JsonObject saved)
    {
        if (!owner.OwnReader.Has(Unlaid))
        {
            return;
        }

        JsonArray notes = owner.Own.List(Unlaid);
        foreach (JsonObject note in notes.OfType<JsonObject>().Where(note => note.Text("roomNumber") == room).ToList())
        {
            if (note.Object("interior")!.Any(section => (section.Value as JsonObject ?? []).Any(piece =>
                (piece.Value as JsonObject).Text("isoName") == saved.Object(section.Key).Object(piece.Key).Text("isoName"))))
            {
                notes.Remove(note);
            }
        }

        if (notes.Count == 0)
        {
            owner.Own.Remove(Unlaid);
        }
    }

    /// <summary>A room with nothing in it but what belongs there, or null.</summary>
    private static JsonObject? Clean(JsonObject interior)
    {
        var clean = new JsonObject();
        foreach (string section in new[] { "Furniture", "Walls", "Floor" })
        {
            if (Clean(interior.Object(section) ?? [], section) is not { } pieces)
            {
                return null;
            }

            clean[section] = pieces;
        }

        return clean;
    }

    private static JsonObject? Clean(JsonObject pieces, string section)
    {
        if (pieces.Count > MostPieces)
        {
            return null;
        }

        var clean = new JsonObject();
        foreach ((string key, JsonNode? value) in pieces)
        {
            string tag = section switch { "Walls" => "Wall", "Floor" => "Floor", _ => (value as JsonObject).Text("isoTag") };
            if (value is not JsonObject piece || !Names.IsPlain(key) || !Names.IsPlain(piece.Text("isoName")) || !Names.IsPlain(tag)
                || reach.Read(piece.Member("isoPointX"), piece.Member("isoPointY")) is not var (x, y))
            {
                return null;
            }

            // What was being carried has no place yet, and nothing stands outside the home's ground.
            if (key == "placedIsoObject" || (section == "Furniture" && !Grounds.Furnishable.Holds(x, y)))
            {
                continue;
            }

            string id = key.Length <= LongestId ? key : $"piece{clean.Count}";
            var entry = new JsonObject
            {
                ["isoName"] = piece.Text("isoName"),
                ["isoTag"] = tag,
                ["isoID"] = id,
                ["isoPointX"] = x,
                ["isoPointY"] = y,
            };
            if (piece.ContainsKey("orientation"))
            {
                entry["orientation"] = piece.Number("orientation") < 0 ? -1 : 1;
            }

            if (piece.ContainsKey("sort"))
            {
                entry["sort"] = piece.Whole("sort", -100_000, 100_000) ?? 0;
            }

            clean[id] = entry;
        }

        return clean;
    }

    /// <summary>A piece of which the home would hold more than its owner has, or null.</summary>
    private static string? TooMuch(Account owner, JsonObject home, string changedRoom, JsonObject furniture)
    {
        JsonObject owned = owner.State.Section("buyedFurnitureUnity");
        var after = new Dictionary<(string, string), long>();
        foreach ((string room, JsonNode? interior) in home)
        {
            foreach ((_, JsonNode? value) in room == changedRoom ? furniture : (interior as JsonObject).Object("Furniture") ?? [])
            {
                var piece = (JsonObject)value!;
                (string, string) key = (piece.Text("isoTag"), piece.Text("isoName"));
                after[key] = after.GetValueOrDefault(key) + 1;
            }
        }

        foreach (((string tag, string name), long count) in after)
        {
            if (count > owned.Object(tag).Object(name).Number("quantity"))
            {
                return name;
            }
        }

        return null;
    }

    /// <summary>A wallpaper or floor of which more was laid than has been paid, or null. What was torn off is gone.</summary>
    private static string? Unpaid(Account owner, JsonObject before, JsonObject after)
    {
        JsonObject paid = owner.Own.Object("coverings") ?? [];
        var laid = new Dictionary<string, long>();
        foreach (string section in new[] { "Walls", "Floor" })
        {
            Dictionary<string, int> old = Count(before.Object(section));
            foreach ((string name, int count) in Count(after.Object(section)))
            {
                if (count - old.GetValueOrDefault(name) > paid.Number(name))
                {
                    return name;
                }

                if (count > old.GetValueOrDefault(name))
                {
                    laid[name] = count - old.GetValueOrDefault(name);
                }
            }
        }

        // What was bought for another room, or isn't laid yet, stays paid.
        foreach ((string name, long count) in laid)
        {
            paid[name] = paid.Number(name) - count;
            if (paid.Number(name) == 0)
            {
                paid.Remove(name);
            }
        }

        return null;
    }

    private static Dictionary<string, int> Count(JsonObject? pieces) =>
        (pieces ?? []).CountBy(p => (p.Value as JsonObject).Text("isoName")).ToDictionary();
}
