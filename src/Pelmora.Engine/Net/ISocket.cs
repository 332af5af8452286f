namespace Pelmora.Engine;

/// <summary>A connection that a frame can look at: <see cref="SocketConnection"/>, or a test's own.</summary>
public interface ISocket
{
    SocketState State { get; }

    /// <summary>Why the connection couldn't be opened or was lost; empty while all is well.</summary>
    string Error { get; }

    /// <summary>The server's certificate was rejected.</summary>
    bool IsUntrusted => false;

    /// <summary>Sends one binary message. Returns false, and drops it, while the connection isn't open.</summary>
    bool Send(byte[] message);

    /// <summary>Takes the oldest received message, if there is one.</summary>
    bool TryTake(out byte[] message);

    void Close();
}
