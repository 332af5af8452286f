namespace Pelmora.LocalWorld;

/// <summary>What people do: with furniture, with each other, with pets, and by themselves.</summary>
internal sealed class ActionCommands(World world) : Commands(world)
{
    /// <summary>Everybody shrugs who has no treat for a pet, whether the emote was bought or not.</summary>
    private const string Shrug = "iDontHave";

    [OnMultiplayer("actionOnFurniture")]
    private void OnFurniture(Player from, JsonObject message)
    {
        if (from.Place is not { IsShared: true } place || !ArePlain(message, "actionID")
            || Grounds.Of(place).Read(message.Member("x"), message.Member("y")) is not var (x, y)
            || !WalkCommands.Stand(from, message, "destX", "destY"))
        {
            return;
        }

        var action = new JsonObject
        {
            ["actionType"] = "actionOnFurniture", ["actionID"] = message.Text("actionID"), ["x"] = x, ["y"] = y,
        };
        from.Action = message.Text("remember") == "y" ? (JsonObject)action.DeepClone() : null;
        action["command"] = "actionOnFurniture";
        action["id"] = from.Id;
        action["destX"] = from.X;
        action["destY"] = from.Y;
        action["orientation"] = from.Orientation;
        action["remember"] = from.Action is null ? "n" : "y";
        place.TellOthers(from, action);
    }

    [OnMultiplayer("actionOnOtherPlayer")]
    private void OnOtherPlayer(Player from, JsonObject message)
    {
        string target = message.Text("actionID");
        if (from.Place is not { IsShared: true } place || !ArePlain(message, "actionID", "animation"))
        {
            return;
        }

        // Who has just left is still approached: the player has set out.
        if (from.Beside(target) is { } other && other.Account.State.Text("denyToInteractive") == "1" && other.Account.IsVip(Now))
        {
            from.Tell(new JsonObject { ["command"] = "denyToInteractionUser" });
            return;
        }

        if (!WalkCommands.Stand(from, message, "destX", "destY"))
        {
            return;
        }

        from.Action = null;
        place.TellOthers(from, new JsonObject
        {
            ["command"] = "actionOnOtherPlayer",
            ["id"] = from.Id,
            ["actionID"] = target,
            ["animation"] = message.Text("animation"),
            ["x"] = from.X,
            ["y"] = from.Y,
            ["orientation"] = from.Orientation,
        });
    }

    [OnMultiplayer("actionOnPlayer")]
    private void Emote(Player from, JsonObject message)
    {
        string animation = message.Text("animation");
        if (animation != Shrug && !from.Account.State.Section("buyedAnimations").ContainsKey(animation))
        {
            Refuse(message, "not one of the player's emotes");
            return;
        }

        from.Action = new JsonObject { ["actionType"] = "actionOnPlayer", ["animation"] = animation };
        from.Place?.TellOthers(from, new JsonObject
        {
            ["command"] = "actionOnPlayer", ["id"] = from.Id, ["animation"] = animation,
            ["x"] = from.X, ["y"] = from.Y, ["orientation"] = from.Orientation,
        });
    }

    [OnMultiplayer("actionOnPet")]
    private void OnPet(Player from, JsonObject message)
    {
        if (from.Place is not { } place || !ArePlain(message, "actionID", "petIndex", "action"))
        {
            return;
        }

        from.Action = null;
        place.TellOthers(from, new JsonObject
        {
            ["command"] = "actionOnPet",
            ["id"] = from.Id,
            ["actionID"] = message.Text("actionID"),
            ["petIndex"] = message.Text("petIndex"),
            ["action"] = message.Text("action"),
            ["x"] = from.X,
            ["y"] = from.Y,
            ["orientation"] = from.Orientation,
        });
    }

    [OnMultiplayer("cancelAction")]
    private void Cancel(Player from, JsonObject message)
    {
        from.Action = null;
        from.Place?.TellOthers(from, new JsonObject { ["command"] = "cancelAction", ["playerID"] = from.Id });
    }

    private bool ArePlain(JsonObject message, params string[] members)
    {
        bool arePlain = members.All(member => Names.IsPlain(message.Text(member)));
        if (!arePlain)
        {
            Refuse(message, "not a plain name");
        }

        return arePlain;
    }
}
