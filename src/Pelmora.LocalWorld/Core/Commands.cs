using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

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
