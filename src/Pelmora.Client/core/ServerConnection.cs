namespace Pelmora.Client;

/// <summary>What the two connections to the game's servers have in common.</summary>
public abstract class ServerConnection<T> : LastingComponent<T>
    where T : ServerConnection<T>
{
    /// <summary>Every received message, at most one a frame.</summary>
    public Signal<string> onMessage { get; } = new();

    public Signal onOpen { get; } = new();

    public Signal onClose { get; } = new();

    public bool isConnected { get; private set; }

    /// <summary>Signs a message and sends it.</summary>
    public static void SendJson(Json msg)
    {
    }
}

/// <summary>Account, purchases, quests, settings. Comes back by itself after a loss.</summary>
public sealed class SocketDataCommunication : ServerConnection<SocketDataCommunication>
{
}

/// <summary>Everything that the other players see.</summary>
public sealed class SocketMultiplayer : ServerConnection<SocketMultiplayer>
{
}
