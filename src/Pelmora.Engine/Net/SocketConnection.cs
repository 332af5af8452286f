/*
 * Runs one WebSocket in a background task, so that the frame can poll it without waiting. Connect
 * starts Live, which checks the address, connects, and then runs SendAll beside ReceiveAll. Send
 * and TryTake touch just the two queues, while the volatile state tells both sides how far the
 * connection is. An instance serves a single connection.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Pelmora.Engine;

/// <summary>
/// A WebSocket that sends and receives on threads of its own. Received messages are queued; the frame takes them in order.
/// </summary>
public sealed class SocketConnection : ISocket
{
    private const int LargestMessage = 32 * 1024 * 1024;

    private readonly ConcurrentQueue<byte[]> received = new();
    private readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new UnboundedChannelOptions { SingleReader = true });
    private readonly CancellationTokenSource end = new();
    private volatile SocketState state = SocketState.Connecting;
    private volatile string error = "";

    private SocketConnection(Uri address) => _ = Task.Run(() => Live(address));

    public SocketState State => state;

    /// <summary>Why the connection couldn't be opened or was lost; empty while all is well.</summary>
    public string Error => error;

    public bool IsUntrusted { get; private set; }

    public static SocketConnection Connect(Uri address) => new(address);

    /// <summary>Queues one binary message. Returns false, and drops it, while the connection isn't open.</summary>
    public bool Send(byte[] message) => state == SocketState.Open && outgoing.Writer.TryWrite(message);

    public bool TryTake(out byte[] message) => received.TryDequeue(out message!);

    public void Close()
    {
        if (state is SocketState.Connecting or SocketState.Open)
        {
            // Set before the writer completes, so that Live takes later errors as part of the
            // closing. SendAll still sends what is queued, then the close frame; after two seconds
            // the token cancels whatever hangs.
            state = SocketState.Closing;
            outgoing.Writer.TryComplete();
            end.CancelAfter(TimeSpan.FromSeconds(2));
        }
    }

    private async Task Live(Uri address)
    {
        using var socket = new ClientWebSocket();
        try
        {
            if (!Addresses.IsSafe(address))
            {
                throw new InvalidOperationException("the address isn't safe");
            }

            socket.Options.Proxy = MachineProxy.Instance;
            socket.Options.KeepAliveInterval = TimeSpan.FromSeconds(20);

            // Without it, a hanging server or a pulled cable would go unnoticed.
            socket.Options.KeepAliveTimeout = TimeSpan.FromSeconds(30);
            await socket.ConnectAsync(address, end.Token).WaitAsync(TimeSpan.FromSeconds(20));
            // Close may have come during the connecting. The exchange then finds Closing, leaves
            // it, and nothing is sent.
            if (Interlocked.CompareExchange(ref state, SocketState.Open, SocketState.Connecting) == SocketState.Connecting)
            {
                Task sending = SendAll(socket);
                await ReceiveAll(socket);
                // The server has closed. Completing the queue ends SendAll's loop, which would
                // otherwise wait on, and the socket must outlive its last send.
                outgoing.Writer.TryComplete();
                await sending;
            }
        }
        catch (Exception problem)
        {
            if (state != SocketState.Closing)
            {
                // Both are written before Closed is, so a frame that sees Closed finds them set.
                IsUntrusted = NetFailure.IsUntrusted(problem);
                error = NetFailure.Describe(problem);
            }
        }

        // After an error in ReceiveAll, this lets SendAll's loop end, which isn't awaited then.
        outgoing.Writer.TryComplete();
        state = SocketState.Closed;
    }

    private async Task SendAll(ClientWebSocket socket)
    {
        try
        {
            await foreach (byte[] message in outgoing.Reader.ReadAllAsync(end.Token))
            {
                await socket.SendAsync(message, WebSocketMessageType.Binary, true, end.Token);
            }

            // CloseReceived means that the server closed first; the frame sent here is the answer.
            if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, end.Token);
            }
        }
        catch (Exception problem)
            when (problem is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException)
        {
            // ReceiveAll fails as well, and its error is reported.
        }
    }

    private async Task ReceiveAll(ClientWebSocket socket)
    {
        byte[] buffer = new byte[64 * 1024];
        var message = new MemoryStream();
        while (true)
        {
            ValueWebSocketReceiveResult part = await socket.ReceiveAsync(buffer.AsMemory(), end.Token);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                return;
            }

            message.Write(buffer, 0, part.Count);
            // Counts all parts so far: a message of exactly 32 MiB passes, one byte more ends the
            // connection with an error.
            if (message.Length > LargestMessage)
            {
                throw new IOException("a message is too large");
            }

            if (part.EndOfMessage)
            {
                received.Enqueue(message.ToArray());
                // Empties the stream but keeps its memory for the next message; the queued array
                // is a copy.
                message.SetLength(0);
            }
        }
    }
}
