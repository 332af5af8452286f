/*
 * Shows the chat in its wide and its mobile form, with stickers, a player's menu, the choice of
 * colour and the room editor. Most samples go through Talked, which plays three incoming messages
 * and then taps its way to the wanted state; Wide puts the unfolding tap in front of those.
 * Subscribed wraps the samples of colour, and holds a subscription while they are set up.
 */
namespace Pelmora.Stage;

/// <summary>The chat and its stickers.</summary>
internal sealed class ChatSamples : Samples
{
    /// <summary>
    /// The senders' nicknames serve as targets too: the menu samples tap Clara and Mira, so a name
    /// changed here must be changed there.
    /// </summary>
    private static readonly string[] talk =
    [
        $$"""{"command":"incomingText","id":"{{Mira}}","nickname":"Mira","text":"Tea is ready! Who is coming to the park afterwards?"}""",
        $$"""{"command":"incomingSticker","id":"{{Tobias}}","nickname":"Tobias","sticker":"3","stickersName":"Lamb"}""",
        """{"command":"incomingText","id":"100000109","nickname":"Clara","text":"Уже иду, только шляпу выберу","color":"B0247A"}""",
    ];

    protected override Sample[] Windows =>
    [
        new("Chat", stage => Wide(stage)),
        new("Chat.stickers", stage => Wide(stage, "Stickers.crn")),
        new("Chat.menu", stage => Wide(stage, "Clara")),
        new("Chat.colour", stage => Subscribed(() => Wide(stage, "Theme.crn"))),
        new("Chat.editing", stage =>
        {
            Wide(stage);
            RoomManager.instance!.setEditMode(true);
            stage.Pass(seconds: 1);
        }),
        new("MobileChat", stage => Talked(stage, "ChatIcon")),
        new("MobileChat.quiet", stage => stage.Tap("ChatIcon")),
        new("MobileChat.stickers", stage => Talked(stage, "ChatIcon", "stickersButton")),
        new("MobileChat.menu", stage => Talked(stage, "ChatIcon", "Mira")),
        new("MobileChat.colour", stage => Subscribed(() => Talked(stage, "ChatIcon", "colorButton"))),
    ];

    private static void Wide(StagedGame stage, params string[] taps)
    {
        // Unfolding goes first, since the other taps aim at what the unfolded chat shows.
        Talked(stage, ["ExpandCollapse.crn", .. taps]);

        // The next chat is folded again, and leaves the room to other windows.
        GameManager.initializationData["expandChat"] = "0";
    }

    private static void Talked(StagedGame stage, params string[] taps)
    {
        // The messages come before the taps, because a tap may aim at one of them.
        foreach (string line in talk)
        {
            stage.Hear(line, multiplayer: true);
        }

        foreach (string tap in taps)
        {
            stage.Tap(tap);
        }
    }

    private static void Subscribed(Action show)
    {
        // The key is removed afterwards only if it wasn't there before, so a player who came with
        // a subscription keeps one.
        bool isAlready = GameManager.initializationData.Has("active_simple_sub");
        GameManager.initializationData["active_simple_sub"] = 1;
        show();
        if (!isAlready)
        {
            GameManager.initializationData.Remove("active_simple_sub");
        }
    }
}
