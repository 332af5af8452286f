namespace Pelmora.LocalWorld;

internal delegate void Answer(Player from, JsonObject message);

/// <summary>Finds the method for a command.</summary>
internal sealed class CommandTable
{
    private readonly Dictionary<string, Answer> data;
    private readonly Dictionary<string, Answer> multiplayer;

    public CommandTable(World world)
    {
        object[] commands = MarkAttribute.CreateAll<Commands>(world);
        data = MarkAttribute.Collect<OnDataAttribute, Answer>(commands);
        multiplayer = MarkAttribute.Collect<OnMultiplayerAttribute, Answer>(commands);
    }

    public Answer? Find(bool overMultiplayer, string command) => (overMultiplayer ? multiplayer : data).GetValueOrDefault(command);
}
