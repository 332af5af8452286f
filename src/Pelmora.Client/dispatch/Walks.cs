namespace Pelmora.Client;

/// <summary>What the others in the place do: walking, acting, talking.</summary>
internal static class Walks
{
    private static readonly string[] pumpkins = ["PumpkinCat", "PumpkinAngry", "PumpkinScared"];

    private static Json? Present => Presence.Data;

    public static void Enter(CommandTable multiplayer)
    {
        multiplayer.Later("moving", message =>
        {
            string id = message["id"].Text;
            if (Present is { } present)
            {
                PlayerState.Section(present, "position")[id] = message["positionData"].Clone();
            }

            Json path = Json.Parse(message["path"].Text);
            ActionsManager.instance?.cancelAction(id, true);
            Moving.instance?.moveByPath(id, path);
        });
        multiplayer.Later("movingPet", message => Moving.instance?.moveByPath(message["petID"].Text, Json.Parse(message["path"].Text)));
        multiplayer.Later("actionOnFurniture", message =>
        {
            string id = message["id"].Text;
            if (Present?.Find("action") is { } actions)
            {
                actions[id] = new Json
                {
                    { "actionType", "actionOnFurniture" },
                    { "actionID", message["actionID"].Text },
                    { "x", message["x"].Text },
                    { "y", message["y"].Text },
                };
                Place(id, message);
            }

            ActionsManager.instance?.setActionOnFurniture(id, message["actionID"].Text, message["x"].Int, message["y"].Int);
        });
        multiplayer.Later("actionOnOtherPlayer", message =>
        {
            string id = message["id"].Text;
            Place(id, message);
            ActionsManager.instance?.setActionOnOtherPlayer(id, message["actionID"].Text, message["animation"].Text,
                (new GridPoint(message["x"].Int, message["y"].Int), message["orientation"].Int < 0 ? -1 : 1));
        });
        multiplayer.Later("actionOnPlayer", message =>
            ActionsManager.instance?.setActionOnPlayer(message["id"].Text, message["animation"].Text));
        multiplayer.Later("actionOnPet", message => ActionsManager.instance?.setActionOnPet(
            message["id"].Text, message["actionID"].Text, message["petIndex"].Text, message["action"].Text));
        multiplayer.Now("cancelAction", message =>
        {
            string id = message["playerID"].Text;
            Present?.Find("action")?.Remove(id);
            ActionsManager.instance?.EndAction(id);
        });
        multiplayer.Now("incomingText", message => Hear(message, avatar =>
            avatar.showText(ChatLine.Sanitize(message["text"].Text, ChatMessages.LongestText))));
        multiplayer.Now("incomingSticker", message => Hear(message, avatar =>
            avatar.ShowSticker(message["sticker"].Text, message.TextOf("stickersName", "RedPanda"))));
        multiplayer.Later("successEffectOnUser", message =>
        {
            string effect = message["effect"].Text;
            if (pumpkins.Contains(effect))
            {
                QuestEvents.Report("turnIntoPumpkin");
            }

            People.Avatar(message["userID"].Text)?.applyEffect(effect, message["effectTime"].Int);
        });
        multiplayer.Now("successDeleteUserEffect", message =>
        {
            string user = message["userID"].Text;
            string effect = message["effect"].Text;
            if (user == GameManager.user_id)
            {
                GUIManager.instance?.DeleteEffects();
                GameManager.initializationData.Find("effects")?.Remove(effect);
            }

            DoOnMainThread.ExecuteOnMainThread.Enqueue(() => People.Avatar(user)?.deleteEffect(effect));
        });
    }

    private static void Place(string id, Json message)
    {
        if (Present?.Find("position") is { } positions)
        {
            positions[id] = new Json { { "x", message["x"].Text }, { "y", message["y"].Text }, { "orientation", message["orientation"].Text } };
        }
    }

    /// <summary>Whom the player has muted isn't heard.</summary>
    private static void Hear(Json message, Action<Player> say)
    {
        string id = message["id"].Text;
        if (!ChatMessages.IsMuted(id) && People.Avatar(id) is { } avatar)
        {
            say(avatar);
        }
    }
}
