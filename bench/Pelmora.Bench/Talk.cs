/*
 * Measures the chat log, the friends list and the mailbox in the running game. Run fills the log
 * to two lengths and times frames with one new line each, then puts made-up people into the game's
 * data and lets Open time both windows.
 */
using System.Diagnostics;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>What a new line costs in a short and in a long log, and how soon very long lists stand.</summary>
internal static class Talk
{
    public static void Run(GameLoop loop, Visitor visitor)
    {
        Console.WriteLine("Talk, friends and mail");
        Chat chat = World.Find("Chat")!.Get<Chat>()!;
        chat.showHide(true);
        void Say() => chat.addText("Mira", "1", $"Line {chat.Log!.Lines.Count}, long enough to need a second row", "", "");
        foreach (int lines in (int[])[20, 2000])
        {
            // The second round goes on from the lines the first one left. The log must keep 2000
            // lines, or this would never end.
            while (chat.Log!.Lines.Count < lines)
            {
                Say();
            }

            // Say runs as preparation, so the main thread's time shows the frame that follows a
            // new line, not the adding itself.
            Meter.Frames($"  a new line in each frame, from {lines} on", loop.WaitForFrame + (Action)Say, loop.RunFrame, null);
        }

        chat.showHide(false);
        Json state = GameManager.initializationData;
        state["friendsList"] = People(300);
        state["mailbox"] = People(100);
        Open<FriendsList>("  300 friends", loop, visitor);
        Open<Mailbox>("  100 letters", loop, visitor);
    }

    private static Json People(int count)
    {
        var people = Json.Object();
        for (int i = 0; i < count; i++)
        {
            people[$"{i}"] = new Json
            {
                { "id", $"{i}" }, { "nickname", $"Friend {i}" }, { "look", GameManager.initializationData["look"].Write() },
            };
        }

        return people;
    }

    private static void Open<T>(string what, GameLoop loop, Visitor visitor)
        where T : GameWindow, new()
    {
        long begun = Stopwatch.GetTimestamp();
        T window = GUIManager.addWindow<T>();
        // Frames must run for the window to get built. One that closes early ends the wait too.
        while (window is { IsAlive: true, IsBuilt: false })
        {
            loop.WaitForFrame();
            loop.RunFrame();
        }

        Console.WriteLine($"{what + " stand after",-46} {Stopwatch.GetElapsedTime(begun).TotalMilliseconds,7:0} ms");
        window.close();
        visitor.Play(0.5);
    }
}
