namespace Pelmora.Client;

/// <summary>What the others in the place do: walking and acting.</summary>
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
    }

    private static void Place(string id, Json message)
    {
        if (Present?.Find("position") is { } positions)
        {
            positions[id] =
                new Json { { "x", message["x"].Text }, { "y", message["y"].Text }, { "orientation", message["orientation"].Text } };
        }
    }
}
