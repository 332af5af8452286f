namespace Pelmora.Client;

/// <summary>Subscribes a component to one kind of message for as long as it lives. See <see cref="Replies"/>.</summary>
public static class Listening
{
    public static Replies OnData(this Component owner, string command, Action<Json> answer) =>
        new(owner, SocketDataCommunication.instance.onMessage, command, answer);

    public static Replies OnMultiplayer(this Component owner, string command, Action<Json> answer) =>
        new(owner, SocketMultiplayer.instance.onMessage, command, answer);
}
