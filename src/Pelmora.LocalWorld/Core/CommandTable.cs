using System.Reflection;

namespace Pelmora.LocalWorld;

internal delegate void Answer(Player from, JsonObject message);

/// <summary>Finds the method for a command, and how it is marked.</summary>
internal sealed class CommandTable(object[] commands)
{
    private readonly Dictionary<string, Command> data = Read<OnDataAttribute>(commands);
    private readonly Dictionary<string, Command> multiplayer = Read<OnMultiplayerAttribute>(commands);

    public Command? Find(bool overMultiplayer, string command) => (overMultiplayer ? multiplayer : data).GetValueOrDefault(command);

    private static Dictionary<string, Command> Read<TMark>(object[] commands)
        where TMark : MarkAttribute =>
        MarkAttribute.Collect<TMark, Answer>(commands).ToDictionary(found => found.Key, found => new Command(
            found.Value, found.Value.Method.IsDefined(typeof(OnceAttribute)), found.Value.Method.IsDefined(typeof(AwaitedAttribute))));

    internal sealed record Command(Answer Answer, bool CountsOnce, bool IsAwaited);
}
