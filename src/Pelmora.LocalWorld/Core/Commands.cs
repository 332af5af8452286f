namespace Pelmora.LocalWorld;

/// <summary>
/// The commands of one subsystem. A command is one method that takes the player who sent it and the message, marked with the
/// connection that it comes over.
/// </summary>
internal abstract class Commands(World world)
{
    protected World World { get; } = world;

    protected long Now => World.Now;

    /// <summary>Answers over the data connection with what the state has under some names.</summary>
    protected static void Reply(Player to, string command, params ReadOnlySpan<string> members) =>
        to.TellData(to.Account.CopyInto(new JsonObject { ["command"] = command }, members));

    /// <summary>Notes why a command isn't carried out. Whoever waits for it and hears nothing else is told that.</summary>
    protected void Refuse(JsonObject message, string why) => World.Log($"refused {World.Shorten(message.Text("command"))}: {why}");
}
