/*
 * Finds command handlers by reflection. The constructor binds the marked methods of each concrete
 * Commands subclass in this assembly as Answer delegates, with one table for each connection; Find
 * only looks them up and gives null for an unknown command.
 */
using System.Reflection;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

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
            // One instance serves all commands of its type, so its fields are shared between
            // players. The type needs a public constructor that takes the World.
            object commands = Activator.CreateInstance(type, world)!;
            foreach (MethodInfo method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            {
                foreach (OnDataAttribute mark in method.GetCustomAttributes<OnDataAttribute>())
                {
                    // Add throws on a second handler for the same command.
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
