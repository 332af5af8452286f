namespace Pelmora.Client;

/// <summary>
/// Shows how the others in the place walk and act. <see cref="WalkMessages"/> sends the own player's messages of these kinds.
/// </summary>
internal static class Walks
{
    private static Json? Present => Presence.Data;

    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Later("moving", message =>
        {
            string id = message["id"].Text;
            if (Present is { } present)
            {
                PlayerState.Section(present, "position")[id] = message["positionData"].Clone();
            }

            Note(id, null);
            Json path = Json.Parse(message["path"].Text);
            ActionsManager.instance?.cancelAction(id);
            Moving.instance?.moveByPath(id, path);
        });
        multiplayer.Later("movingPet", MovePet);
        multiplayer.Later("actionOnFurniture", message =>
        {
            string id = message["id"].Text;
            Note(id, message.TextOf("remember") == "n" ? null : new Json
            {
                { "actionType", "actionOnFurniture" },
                { "actionID", message["actionID"].Text },
                { "x", message["x"].Text },
                { "y", message["y"].Text },
            });
            Place(id, message);
            ActionsManager.instance?.setActionOnFurniture(id, message["actionID"].Text, message["x"].Int, message["y"].Int);
        });
        multiplayer.Later("actionOnOtherPlayer", message =>
        {
            string id = message["id"].Text;
            string guest = message["actionID"].Text;
            Place(id, message);
            Note(id, null);
            ActionsManager.instance?.setActionOnOtherPlayer(id, guest, message["animation"].Text, SpotIn(message));
        });
        multiplayer.Later("actionOnPlayer", message =>
        {
            string id = message["id"].Text;
            string animation = message["animation"].Text;
            Note(id, new Json { { "actionType", "actionOnPlayer" }, { "animation", animation } });
            Place(id, message);
            ActionsManager.instance?.setActionOnPlayer(id, animation, SpotIn(message));
        });
        multiplayer.Later("actionOnPet", message =>
        {
            string id = message["id"].Text;
            Note(id, null);
            Place(id, message);
            ActionsManager.instance?.setActionOnPet(id, message["actionID"].Text, message["petIndex"].Text, message["action"].Text,
                SpotIn(message));
        });
        multiplayer.Now("cancelAction", message =>
        {
            string id = message["playerID"].Text;
            if (Presence.Find("action", id)?.TextOf("animation") is { Length: > 0 } emote && People.Avatar(id) is { } avatar
                && avatar.animState == emote)
            {
                avatar.play(avatar.stayAnimation, true);
            }

            Note(id, null);
            ActionsManager.instance?.EndAction(id);
        });
        multiplayer.Later("setPosition", message =>
        {
            Place(message["id"].Text, message);
            ActionsManager.instance?.FaceAsTold(message["id"].Text);
        });
    }

    private static void MovePet(Json message)
    {
        string petID = message["petID"].Text;
        Json path = Json.Parse(message["path"].Text);
        if (path.Count == 0)
        {
            return;
        }

        var goal = new GridPoint(path[path.Count - 1][0].Int, path[path.Count - 1][1].Int);
        PetPlaces.Note(petID, goal, message.Find("orientation"));
        if (GameManager.instance.isoEngine?.getIsoParameters(petID) is { } pet && !Tweens.IsRunning(petID)
            && (path.Count == 1 || goal == new GridPoint(pet.isoPointX, pet.isoPointY)))
        {
            // That is no walk: it is there already on its owner's screen, and may be busy with something.
            GameManager.instance.isoEngine.setPositionPoint(petID, goal.X, goal.Y, 0);
            ActionsManager.instance?.FaceAsTold(petID);
        }
        else
        {
            Moving.instance?.moveByPath(petID, path);
        }
    }

    /// <summary>Where somebody's own client has sent them, and the way they look there.</summary>
    private static (GridPoint Cell, int Facing)? SpotIn(Json message) => message.Has("x")
        ? (new GridPoint(message["x"].Int, message["y"].Int), message.IntOf("orientation", 1) < 0 ? -1 : 1)
        : null;

    /// <summary>
    /// Keeps in the state what somebody is doing; null removes it. Their avatar resumes it when it is created again, such as after a
    /// change of rooms.
    /// </summary>
    private static void Note(string id, Json? action)
    {
        if (Present is not { } present)
        {
            return;
        }

        if (action is null)
        {
            present.Find("action")?.Remove(id);
        }
        else
        {
            PlayerState.Section(present, "action")[id] = action;
        }
    }

    /// <summary>
    /// Keeps in the state where somebody stands. At furniture that is "destX" and "destY"; "x" and "y" are the tapped cell.
    /// </summary>
    private static void Place(string id, Json message)
    {
        if (message.Has("x") && Present?.Find("position") is { } positions)
        {
            (string x, string y) = message.Has("destX") ? ("destX", "destY") : ("x", "y");
            positions[id] = new Json { { "x", message[x].Text }, { "y", message[y].Text }, { "orientation", message["orientation"].Text } };
        }
    }
}
