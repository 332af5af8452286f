using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Hears what a player is told, in place of a line.</summary>
internal sealed class Ear(Action<JsonObject> hear) : IListener
{
    public void Hear(JsonObject message) => hear(message);

    public void Close()
    {
    }
}
