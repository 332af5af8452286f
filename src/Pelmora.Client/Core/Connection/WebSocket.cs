using System.Text;

namespace Pelmora.Client;

/// <summary>
/// One connection attempt, polled once a frame: raises events for opening, closing and received messages. It hands on one message a
/// frame, more when they pile up.
/// </summary>
public sealed class WebSocket
{
    /// <summary>For every so many waiting messages, a frame handles one more. So none waits much longer than half a second.</summary>
    private const int Pile = 15;

    private readonly Uri mUrl;
    private readonly Queue<byte[]> m_Messages = new();
    private ISocket? m_Socket;

    public WebSocket(Uri url)
    {
        if (url.Scheme is not ("ws" or "wss"))
        {
            throw new ArgumentException("Unsupported protocol: " + url.Scheme);
        }

        mUrl = url;
    }

    public Signal onOpen { get; } = new();

    public Signal<string> onMessage { get; } = new();

    /// <summary>Raised once, when the connection couldn't be opened or was lost.</summary>
    public Signal onClose { get; } = new();

    /// <summary>Opens the connections. Tests replace it.</summary>
    internal static Func<Uri, ISocket> Opener { get; set; } = SocketConnection.Connect;

    public IEnumerator Connect()
    {
        Log.Info("Connecting " + mUrl);
        ISocket socket = m_Socket = Opener(mUrl);
        while (socket.State is not (SocketState.Open or SocketState.Closed))
        {
            yield return null;
        }

        if (socket.State == SocketState.Open)
        {
            onOpen.Raise();
            while (true)
            {
                // Messages received before the close are still handed on.
                bool isOver = socket.State == SocketState.Closed;
                while (socket.TryTake(out byte[] message))
                {
                    m_Messages.Enqueue(message);
                }

                if (isOver && m_Messages.Count == 0)
                {
                    break;
                }

                HandOn();
                yield return null;
            }
        }

        if (socket.Error.Length > 0)
        {
            Log.Warn($"{mUrl}: {socket.Error}");
        }

        onClose.Raise();
    }

    /// <summary>Is the socket open now? The events follow with the next frame.</summary>
    internal bool IsOpen => m_Socket is { State: SocketState.Open };

    internal bool IsUntrusted => m_Socket is { IsUntrusted: true };

    /// <summary>Drops the message if the connection isn't open.</summary>
    public void SendString(string str) => m_Socket?.Send(Encoding.UTF8.GetBytes(str));

    public void Close() => m_Socket?.Close();

    private void HandOn()
    {
        for (int more = m_Messages.Count / Pile; more >= 0 && m_Messages.TryDequeue(out byte[]? message); more--)
        {
            onMessage.Raise(Encoding.UTF8.GetString(message));
            if (more > 0)
            {
                // Actions that this message has queued run before the next message, as if each had its own frame.
                Guard.Run("work that was put off", DoOnMainThread.Drain);
            }
        }
    }
}
