using System.Text;

namespace Pelmora.Client;

/// <summary>
/// One attempt at a connection, seen from the frame: messages are handed on one a frame and in their order, and opening and closing
/// become events.
/// </summary>
public sealed class WebSocket
{
    private readonly Uri mUrl;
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
                if (socket.TryTake(out byte[] message))
                {
                    onMessage.Raise(Encoding.UTF8.GetString(message));
                }
                else if (isOver)
                {
                    break;
                }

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
}
