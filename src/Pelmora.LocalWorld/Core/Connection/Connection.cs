using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Pelmora.LocalWorld;

/// <summary>One client's data or multiplayer connection.</summary>
internal sealed class Connection(World world, Envelope envelope, WebSocket socket, string network, bool isMultiplayer) : IListener
{
    private const int LargestMessage = 4 << 20;

    /// <summary>In bytes. Whoever hasn't said yet who they are is heard out no longer.</summary>
    private const int LargestOfStranger = 16 << 10;

    /// <summary>In letters, for all but the furniture of a whole room.</summary>
    private const int LongestText = 256 << 10;

    /// <summary>A client that was told to hang up has so many milliseconds for it.</summary>
    private const int LongestFarewell = 5000;

    /// <summary>In bytes. A client that doesn't read loses its connection instead of filling the memory.</summary>
    private const int MostWaiting = 16 << 20;

    private static readonly string[] rooms = ["saveRoom", "updateRoomFurniture", "updateRoomFloor"];

    private readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>();
    private readonly CancellationTokenSource ended = new();
    private Player? player;
    private bool isSigningIn;
    private long waiting;

    /// <summary>The client hasn't been told everything yet.</summary>
    internal bool IsSpeaking => Interlocked.Read(ref waiting) > 0;

    public void Hear(JsonObject message)
    {
        if (player is { Account.IsTouched: true })
        {
            // The client hears of its account over two lines, and one may be slow: by this it knows what is older.
            message["moment"] = world.Accounts.BytesWritten;
        }

        byte[] text = Json.WriteBytes(message);
        message.Remove("moment");
        world.AfterSaving(() =>
        {
            if (Interlocked.Add(ref waiting, text.Length) > MostWaiting + text.Length)
            {
                End();
            }
            else
            {
                outgoing.Writer.TryWrite(text);
            }
        });
    }

    public void Close() => world.AfterSaving(() => outgoing.Writer.TryComplete());

    /// <summary>Breaks the line off. Aside: whoever waits for this end must not go on under somebody's lock.</summary>
    public void End() => _ = ended.CancelAsync();

    /// <summary>Serves the connection until it ends.</summary>
    public async Task Run(CancellationToken stop)
    {
        using CancellationTokenSource either = CancellationTokenSource.CreateLinkedTokenSource(stop, ended.Token);
        Task sending = Send(either.Token);
        world.Callers.Enter(this);
        try
        {
            await Receive(either.Token);
        }
        catch (Exception end) when (end is WebSocketException or OperationCanceledException or IOException)
        {
            // The other side is gone, or the world stops.
        }
        finally
        {
            world.Callers.Leave(this, player?.Id);
            if (player is not null)
            {
                world.Run(() => world.HangUp(player, this));
            }

            outgoing.Writer.TryComplete();
            await ended.CancelAsync();
            await sending;
        }
    }

    private async Task Send(CancellationToken stop)
    {
        try
        {
            await foreach (byte[] message in outgoing.Reader.ReadAllAsync(stop))
            {
                await socket.SendAsync(message, WebSocketMessageType.Text, true, stop);
                Interlocked.Add(ref waiting, -message.Length);
            }

            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop);
            ended.CancelAfter(LongestFarewell);
        }
        catch (Exception end) when (end is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException)
        {
            await ended.CancelAsync();
        }
    }

    private async Task Receive(CancellationToken stop)
    {
        byte[] buffer = new byte[LargestOfStranger];
        int length = 0;
        int dropped = 0;
        while (true)
        {
            ValueWebSocketReceiveResult part = await socket.ReceiveAsync(buffer.AsMemory(length), stop);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                if (player?.Multiplayer == this)
                {
                    world.Run(() =>
                    {
                        player.HasHeard();
                        world.Trades.Leave(player);
                    });
                }

                return;
            }

            length += part.Count;
            if (part.EndOfMessage)
            {
                long written = 0;
                if (dropped == 0)
                {
                    written = Take(Encoding.UTF8.GetString(buffer, 0, length));
                }
                else
                {
                    world.Log("refused a message: too long for somebody who hasn't signed in");
                }

                int pause = player?.Account.Allowance.Spend(length, written) ?? 0;
                (length, dropped) = (0, 0);
                if (buffer.Length > LargestOfStranger)
                {
                    // Whole rooms come once in a while.
                    buffer = new byte[LargestOfStranger];
                }

                await Task.Delay(pause, stop);
            }
            else if (length == buffer.Length)
            {
                if (dropped + length >= LargestMessage)
                {
                    world.Log($"a message of more than {LargestMessage} bytes ends its connection");
                    return;
                }

                if (player is null)
                {
                    (length, dropped) = (0, dropped + length);
                }
                else
                {
                    Array.Resize(ref buffer, length * 2);
                }
            }
        }
    }

    /// <summary>Answers a message, and tells how many bytes the world has written for it.</summary>
    private long Take(string text)
    {
        if (envelope.Open(text, out string refusal) is not { } letter)
        {
            world.Log("refused a message: " + refusal);
            return 0;
        }

        if (text.Length > LongestText && !rooms.Contains(letter.Message.Text("command")))
        {
            world.Log($"refused {World.Shorten(letter.Message.Text("command"))}: {text.Length} letters");
            return 0;
        }

        long written = 0;
        world.Run(() =>
        {
            long before = world.Accounts.BytesWritten;
            world.AfterSaving(() => written = world.Accounts.BytesWritten - before);
            if (letter.UserId.Length == 0)
            {
                SignIn(letter);
            }
            else if (Attach(letter.UserId))
            {
                world.Answer(player!, isMultiplayer, letter.Message);
            }
        });
        return written;
    }

    /// <summary>The one thing that somebody without a signature may ask for is a signature.</summary>
    private void SignIn(Envelope.Letter letter)
    {
        if (isMultiplayer || letter.Message.Text("command") != "get_signature")
        {
            world.Log("refused a message: not signed");
            return;
        }

        if (isSigningIn)
        {
            world.Log("refused a message: the sign-in before it isn't done");
            return;
        }

        isSigningIn = true;
        world.SignIn(network, letter.Token, Welcome);
    }

    private bool Welcome(Account? account)
    {
        if (ended.IsCancellationRequested)
        {
            return false;
        }

        if (account is not null)
        {
            isSigningIn = false;
            Perks.Note(account, network);
            Hear(new JsonObject
            {
                ["command"] = "successfully_get_signature",
                ["logged_user_id"] = account.Id,
                ["sig_server_generated"] = envelope.SignatureFor(account.Id),
            });
        }

        return true;
    }

    /// <summary>
    /// Ties the connection to its player with the first signed message. It never changes hands. When somebody plays twice at a time,
    /// the newer game takes the avatar over, and answers about the account go to whichever game asked last.
    /// </summary>
    private bool Attach(string userId)
    {
        if (player is not null && (player.Id != userId || (isMultiplayer && player.Multiplayer != this)))
        {
            world.Log("refused a message: the connection belongs to another player or was replaced");
            return false;
        }

        if (world.Accounts.Find(userId) is not { } account)
        {
            world.Log("refused a message: no such player");
            return false;
        }

        if (player is null)
        {
            world.Callers.Recognise(this, userId);
            Perks.Grant(account, world.Settings);
        }

        player = world.PlayerOf(account);
        if (!isMultiplayer)
        {
            player.Data = this;
        }
        else if (player.Multiplayer == this)
        {
            player.HasHeard();
        }
        else
        {
            player.Return(world, this);
        }

        return true;
    }
}
