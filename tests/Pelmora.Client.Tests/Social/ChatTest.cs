/*
 * Starts a display with both chats and drives them as a player and a server would. The constructor
 * sets the chats' static fields and the state before Gui.Init reads them. Tests then pick a chat
 * with Shown, feed it through Enter, Tap and Say, and compare what Said draws and what Sent holds.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;

namespace Pelmora.Client.Tests.Social;

/// <summary>A display with both chats, in a park.</summary>
public abstract class ChatTest : WindowTest
{
    protected ChatTest()
    {
        (Chat.m_size, Chat.colorText, MobileChat.colorText) = (1, null, null);
        (State["expandChat"], State["stickersName"], State["locationID"], State["locationName"], State["locationType"]) =
            ("1", "", "Park1", "Park", "location");
        GameManager.language = "en";
        Preload();
        Gui.Init("inLocation");
        Frame.StepMany(2);
        // Drops what the start itself sent, so that tests count only their own messages.
        Sent.Clear();
    }

    protected static ChatWindow Wide => Find("Chat").Get<Chat>()!;

    /// <summary>The wide chat, or the full panel, opened.</summary>
    protected static ChatWindow Shown(bool full)
    {
        if (!full)
        {
            return Wide;
        }

        Tap("ChatIcon");
        Frame.StepMany(2);
        return Gui.mobileChat!;
    }

    /// <summary>
    /// Where lines share a part's name, this gives the last in tree order.
    /// </summary>
    protected static SceneObject Part(Component chat, string name) => chat.Object.Tree().Last(part => part.Name == name);

    protected static void Tap(Component chat, string name)
    {
        Mouse.Tap(Part(chat, name));
        Pass(0.6);
    }

    /// <summary>The lines that are drawn, from the top, without their times.</summary>
    protected static string[] Said(Component chat) =>
    [
        .. chat.Object.Tree().Where(part => part.Name == "coloredTextGO").OrderByDescending(part => part.Parent!.Rect!.AnchoredPosition.Y)
            .Select(part => part.Get<Label>()!.Text["[00:00:00] ".Length..]),
    ];

    protected static void Say(string text, string id = "8", string nickname = "Kim") => AnswerMultiplayer(
        new Json { { "command", "incomingText" }, { "id", id }, { "nickname", nickname }, { "text", text }, { "serverTime", 55 } }.Write());

    /// <summary>Types, and presses Return.</summary>
    protected static void Enter(string text)
    {
        Input.Feed(new InputFrame { Typed = text, Strokes = { Key.Return } });
        Frame.Step(0.01);
        // The empty frame clears the keys, so that the next Return is a stroke of its own.
        Input.Feed(new InputFrame());
        Frame.Step(0.01);
    }
}
