namespace Pelmora.Client;

/// <summary>
/// Tells the others in the place where the player and the own pets walk, and what the player is going to do there. Their messages of
/// the same kinds are read by <see cref="Walks"/>.
/// </summary>
internal static class WalkMessages
{
    /// <summary>The player walks somewhere, just like that.</summary>
    public static void Walk(GridPoint goal, List<GridPoint> route, int facing)
    {
        Json message = Whereabouts.Stamp(
            new Json { { "command", "moving" }, { "x", goal.X }, { "y", goal.Y }, { "path", PathText(route) } });
        message["orientation"] = facing;
        SocketMultiplayer.SendJson(message);
        Remember(goal, facing);
    }

    /// <summary>The player goes to use a piece of furniture.</summary>
    /// <param name="isRemembered">Players who come later find them at it.</param>
    public static void ToFurniture(string furnitureID, GridPoint tapped, GridPoint cell, int facing, bool isRemembered)
    {
        Json message = Whereabouts.Stamp(new Json
        {
            { "command", "actionOnFurniture" }, { "actionType", "actionOnFurniture" }, { "actionID", furnitureID },
            { "x", tapped.X }, { "y", tapped.Y }, { "destX", cell.X }, { "destY", cell.Y }, { "orientation", SideText(facing) },
        });
        message["remember"] = isRemembered ? "y" : "n";
        SocketMultiplayer.SendJson(message);
        Remember(cell, facing);
    }

    /// <summary>The player goes to do something with another one.</summary>
    public static void ToPlayer(string guestID, GridPoint cell, int facing, string animation)
    {
        SocketMultiplayer.SendHere("actionOnOtherPlayer", ("actionType", "actionOnOtherPlayer"), ("actionID", guestID),
            ("destX", cell.X), ("destY", cell.Y), ("orientation", SideText(facing)), ("animation", animation));
        Remember(cell, facing);
    }

    /// <summary>The player goes to do something with a pet.</summary>
    public static void ToPet(string petID, string petIndex, GridPoint cell, int facing, string action)
    {
        StandAt(cell, facing);
        SocketMultiplayer.SendHere("actionOnPet",
            ("actionType", "actionOnPet"), ("actionID", petID), ("petIndex", petIndex), ("action", action));
    }

    /// <summary>The player makes a gesture where the avatar stands, perhaps half-way through a walk.</summary>
    public static void Emote(GridPoint cell, int facing, string animation)
    {
        StandAt(cell, facing);
        SocketMultiplayer.SendHere("actionOnPlayer",
            ("actionType", "actionOnPlayer"), ("actionID", GameManager.user_id), ("animation", animation));
    }

    /// <summary>
    /// Tells where the player stands or will in a moment, and the way they look, when their last walk has led elsewhere: whoever comes
    /// later, or from another room, sees them there.
    /// </summary>
    public static void StandAt(GridPoint cell, int facing)
    {
        if (Whereabouts.Type == "job" || Presence.Find("position", GameManager.user_id) is not { } told
            || (told.IntOf("x"), told.IntOf("y"), told.IntOf("orientation", 1)) == (cell.X, cell.Y, facing))
        {
            return;
        }

        SocketMultiplayer.SendHere("setPosition", ("x", cell.X), ("y", cell.Y), ("orientation", facing));
        Remember(cell, facing);
    }

    /// <summary>The player gives up what they were doing or going to do.</summary>
    public static void Cancel()
    {
        // At the end of the game the connection goes together with the place.
        if (SocketMultiplayer.IsThere)
        {
            SocketMultiplayer.SendHere("cancelAction");
        }
    }

    /// <summary>An own pet that is at home walks about in it, or any of them stands somewhere.</summary>
    public static void Stroll(string petID, string petIndex, GridPoint goal, List<GridPoint> route, int facing)
    {
        var message = new Json { { "x", goal.X }, { "y", goal.Y } };
        if (Presence.HasOthers)
        {
            message["path"] = PathText(route);
        }

        message["command"] = "movingPet";
        message["petID"] = petID;
        message["petIndex"] = petIndex;
        message["orientation"] = facing;
        SocketMultiplayer.SendJson(Whereabouts.Stamp(message));
    }

    /// <summary>An own pet goes along with the player.</summary>
    public static void Follow(string petID, List<GridPoint> route, int facing)
    {
        if (Presence.HasOthers)
        {
            SocketMultiplayer.SendHere("movingPet", ("path", PathText(route)), ("petID", petID), ("orientation", facing));
        }
    }

    private static string SideText(int facing) => facing < 0 ? "-1" : "1";

    /// <summary>Keeps the own position in the state, as the server does.</summary>
    private static void Remember(GridPoint cell, int facing)
    {
        Presence.Find("position")?[GameManager.user_id] = new Json { { "x", cell.X }, { "y", cell.Y }, { "orientation", facing } };
    }

    /// <summary>The cells by their number: {"0":[12,30],"1":[13,30]}.</summary>
    private static string PathText(List<GridPoint> route)
    {
        Json path = Json.Object();
        for (int i = 0; i < route.Count; i++)
        {
            path[$"{i}"] = Json.Array([route[i].X, route[i].Y]);
        }

        return path.Write();
    }
}
