using System.Reflection;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Marks the method that answers a command of the data connection.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class OnDataAttribute(string command) : Attribute
{
    public string Command { get; } = command;
}

/// <summary>Marks the method that answers a command of the multiplayer connection.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class OnMultiplayerAttribute(string command) : Attribute
{
    public string Command { get; } = command;
}

/// <summary>
/// The commands of one subsystem. A command is one method that takes the player who sent it and the message, marked with the
/// connection that it comes over.
/// </summary>
internal abstract class Commands(World world)
{
    protected World World { get; } = world;

    protected long Now => World.Now;

    /// <summary>Most refusals have no answer on the wire: they are only noted.</summary>
    protected void Refuse(JsonObject message, string why) => World.Log($"refused {World.Shorten(message.Text("command"))}: {why}");
}

internal delegate void Answer(Player from, JsonObject message);

/// <summary>Finds the method for a command.</summary>
internal sealed class CommandTable
{
    private readonly Dictionary<string, Answer> data = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Answer> multiplayer = new(StringComparer.Ordinal);

    public CommandTable(World world)
    {
        foreach (Type type in typeof(CommandTable).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Commands)) && !t.IsAbstract))
        {
            object commands = Activator.CreateInstance(type, world)!;
            foreach (MethodInfo method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            {
                foreach (OnDataAttribute mark in method.GetCustomAttributes<OnDataAttribute>())
                {
                    data.Add(mark.Command, method.CreateDelegate<Answer>(commands));
                }

                foreach (OnMultiplayerAttribute mark in method.GetCustomAttributes<OnMultiplayerAttribute>())
                {
                    multiplayer.Add(mark.Command, method.CreateDelegate<Answer>(commands));
                }
            }
        }
    }

    public Answer? Find(bool overMultiplayer, string command) => (overMultiplayer ? multiplayer : data).GetValueOrDefault(command);
}
