namespace Pelmora.Engine;

/// <summary>A connection that a frame can look at: <see cref="SocketConnection"/>, or a test's own.</summary>
public interface ISocket
{
    SocketState State { get; }

    /// <summary>Why the connection couldn't be opened or was lost; empty while all is well.</summary>
    string Error { get; }

    /// <summary>The other side answered, but couldn't prove who it is.</summary>
    bool IsUntrusted => false;

    /// <summary>Sends one binary message. Without an open connection it is dropped, and false says so.</summary>
    bool Send(byte[] message);

    /// <summary>The oldest message that wasn't taken yet.</summary>
    bool TryTake(out byte[] message);

    void Close();
}
