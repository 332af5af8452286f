using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Threading.Channels;
using Pelmora.LocalWorld;

namespace Pelmora.Play.Tests;

/// <summary>
/// The world's end of a line, without a net between: by the time that <see cref="Post"/> returns, the world has done what it was told.
/// </summary>
internal sealed class Doorstep : System.Net.WebSockets.WebSocket
{
    private readonly Channel<byte[]> letters =
        Channel.CreateUnbounded<byte[]>(new UnboundedChannelOptions { AllowSynchronousContinuations = true });

    private readonly ConcurrentQueue<byte[]> answers = new();
    private readonly Connection connection;
    private ReadOnlyMemory<byte> rest;
    private volatile WebSocketState state = WebSocketState.Open;

    public Doorstep(WorldServer world, bool isMultiplayer)
    {
        connection = new Connection(world.World, world.Envelope, this, "vk", isMultiplayer);
        _ = Aside(() => connection.Run(CancellationToken.None));
    }

    /// <summary>It has dealt with the last letter. Whoever makes much work for the world is heard later.</summary>
    public bool IsListening { get; private set; }

    /// <summary>An answer is on its way.</summary>
    public bool IsSpeaking => connection.IsSpeaking;

    public override WebSocketCloseStatus? CloseStatus => null;

    public override string? CloseStatusDescription => null;

    public override WebSocketState State => state;

    public override string? SubProtocol => null;

    public void Post(byte[] letter) => Aside(() => letters.Writer.TryWrite(letter));

    public bool TryTake(out byte[] answer) => answers.TryDequeue(out answer!);

    /// <param name="loss">Null if the game ends the line in order.</param>
    public void HangUp(Exception? loss = null) => Aside(() => letters.Writer.TryComplete(loss));

    public override async Task<WebSocketReceiveResult> ReceiveAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken)
    {
        if (rest.IsEmpty)
        {
            IsListening = true;
            bool isOver = !await letters.Reader.WaitToReadAsync(cancellationToken);
            IsListening = false;
            if (isOver)
            {
                return new WebSocketReceiveResult(0, WebSocketMessageType.Close, true);
            }

            letters.Reader.TryRead(out byte[]? letter);
            rest = letter;
        }

        int count = Math.Min(rest.Length, buffer.Count);
        rest[..count].CopyTo(buffer);
        rest = rest[count..];
        return new WebSocketReceiveResult(count, WebSocketMessageType.Text, rest.IsEmpty);
    }

    public override Task SendAsync(
        ArraySegment<byte> buffer, WebSocketMessageType messageType, bool endOfMessage, CancellationToken cancellationToken)
    {
        answers.Enqueue(buffer.ToArray());
        return Task.CompletedTask;
    }

    public override Task CloseOutputAsync(WebSocketCloseStatus closeStatus, string? statusDescription, CancellationToken cancellationToken)
    {
        state = WebSocketState.Closed;
        letters.Writer.TryComplete();
        return Task.CompletedTask;
    }

    public override Task CloseAsync(WebSocketCloseStatus closeStatus, string? statusDescription, CancellationToken cancellationToken) =>
        throw new NotSupportedException();

    public override void Abort() => HangUp();

    public override void Dispose() => HangUp();

    /// <summary>Does something as on a thread of the world's own, where what waits goes on at once.</summary>
    private static T Aside<T>(Func<T> act)
    {
        SynchronizationContext? own = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        try
        {
            return act();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(own);
        }
    }
}
