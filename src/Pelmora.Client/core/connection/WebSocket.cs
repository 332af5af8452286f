using System.Text;

namespace Pelmora.Client;

/// <summary>
/// One attempt at a connection, seen from the frame: messages are handed on in their order, one a frame unless they pile up, and
/// opening and closing become events.
/// </summary>
public sealed class WebSocket
{
    /// <summary>
    /// For each so many that wait, a frame takes one message more: whatever comes in, the oldest has never waited much longer than
    /// half a second.
    /// </summary>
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

    /// <summary>Makes the connections. Tests put their own in its place.</summary>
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
                // What came before the end is still heard.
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

    /// <summary>Can it take a message at this moment? The events follow with the frames.</summary>
    internal bool IsOpen => m_Socket is { State: SocketState.Open };

    internal bool IsUntrusted => m_Socket is { IsUntrusted: true };

    /// <summary>Without an open connection the message is lost.</summary>
    public void SendString(string str) => m_Socket?.Send(Encoding.UTF8.GetBytes(str));

    public void Close() => m_Socket?.Close();

    private void HandOn()
    {
        for (int more = m_Messages.Count / Pile; more >= 0 && m_Messages.TryDequeue(out byte[]? message); more--)
        {
            onMessage.Raise(Encoding.UTF8.GetString(message));
            if (more > 0)
            {
                // What one message has put off comes before the next one, as it does when each has a frame of its own.
                Guard.Run("work that was put off", DoOnMainThread.Drain);
            }
        }
    }
}
