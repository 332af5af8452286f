using System.Text;
using Pelmora.Engine;

namespace Pelmora.Play.Tests;

/// <summary>One of a game's two lines to the world. Whatever is said takes its time on it: the game's own, however fast that goes.</summary>
internal sealed class Line(Way way) : ISocket
{
    /// <summary>After so many seconds of silence the game's own sockets take a line for lost.</summary>
    private const double LongestSilence = 50;

    private static readonly List<Line> all = [];

    private readonly Queue<(double Due, byte[] Message)> toWorld = new();
    private readonly Queue<(double Due, byte[] Message)> toGame = new();
    private readonly double openedAt = Frame.Time;
    private Doorstep? world;
    private bool isLeft;
    private double movedAt = Frame.Time;

    /// <summary>The world has more to say than the games have heard.</summary>
    public static bool IsWorldSpeaking => all.Exists(static line => line.world is { IsSpeaking: true });

    public SocketState State { get; private set; }

    public string Error => "";

    /// <summary>The address's port is the number of the way.</summary>
    public static ISocket Open(Uri address)
    {
        var line = new Line(Way.All[address.Port - 1]);
        all.Add(line);
        return line;
    }

    /// <summary>Carries on what is due by now.</summary>
    public static void CarryAll()
    {
        all.ForEach(static line => line.Carry());
        all.RemoveAll(static line => line.State == SocketState.Closed);
    }

    public static void BreakAll(Way way) => all.FindAll(line => line.Way == way).ForEach(static line => line.Break());

    public bool Send(byte[] message)
    {
        bool isOpen = State == SocketState.Open;
        Book.Enter();
        if (isOpen)
        {
            toWorld.Enqueue((Frame.Time + way.Delay, message));
        }

        return isOpen;
    }

    public bool TryTake(out byte[] message)
    {
        bool isDue = Mood == "works" && toGame.TryPeek(out (double Due, byte[]) next) && next.Due <= Frame.Time;
        message = isDue ? toGame.Dequeue().Message : [];
        return isDue;
    }

    /// <summary>What the game has said last still goes its way.</summary>
    public void Close() => isLeft = true;

    private Way Way => way;

    private string Mood => way.Mood != "stalls" ? way.Mood : openedAt < way.Since ? "is-dead" : "works";

    private static void Note(string fate, byte[] message) =>
        Log.Info($"{fate} {Json.Parse(Encoding.UTF8.GetString(message))["data"].Text}");

    private void Break()
    {
        State = SocketState.Closed;
        toWorld.Clear();
        toGame.Clear();
        world?.HangUp(isLeft ? null : new System.Net.WebSockets.WebSocketException());
    }

    private void Carry()
    {
        switch (Mood)
        {
            case "is-shut":
            case not "works" when Frame.Time - movedAt >= LongestSilence:
                Break();
                break;
            case "is-dead":
                Lose();
                break;
            case "works":
                Move();
                break;
        }
    }

    private void Lose()
    {
        while (toWorld.TryDequeue(out (double, byte[] Message) letter))
        {
            Note("lost", letter.Message);
        }

        toGame.Clear();
        while (world?.TryTake(out _) == true)
        {
        }
    }

    private void Move()
    {
        movedAt = Frame.Time;
        if (world is null)
        {
            world = way.Enter();
            State = SocketState.Open;
        }

        while (world.IsListening && toWorld.TryPeek(out (double Due, byte[] Message) letter) && letter.Due <= Frame.Time)
        {
            Note("sent", letter.Message);
            Book.Hear(letter.Message, () => world.Post(toWorld.Dequeue().Message));
        }

        bool isOver = world.State == System.Net.WebSockets.WebSocketState.Closed;
        while (world.TryTake(out byte[] answer))
        {
            toGame.Enqueue((Frame.Time + way.Delay, answer));
        }

        if ((isOver && toGame.Count == 0) || (isLeft && toWorld.Count == 0))
        {
            Break();
        }
    }
}
