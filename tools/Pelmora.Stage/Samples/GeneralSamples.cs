/*
 * Shows the dialogs of the start of the game, error notices, friend requests and a talk with a
 * character. Many of these are opened by the game's own calls rather than by stage.Open, and so
 * their lambdas ignore the stage.
 */
namespace Pelmora.Stage;

/// <summary>The start of the game, its dialogs and its help.</summary>
internal sealed class GeneralSamples : Samples
{
    protected override Sample[] Windows =>
    [
        new("AcceptanceOfConditions", _ => AcceptanceOfConditions.Open()),
        Window<HelpingWindow>(window => window.questIndex = "3"),
        new("ErrorNotification", _ => World.Find("ImportantNotifications")!.Add<ErrorNotification>().comment = Shared.Text("NoInternet")),
        new("ErrorNotification.again", _ =>
        {
            // Unlike the sample above, this one has a second line of text and a handler for trying
            // again.
            ErrorNotification window = World.Find("ImportantNotifications")!.Add<ErrorNotification>();
            window.comment = $"{Shared.Text("PageFailed")}\nhttp://localhost:8080/documents/terms-of-use-and-privacy.html";
            // The handler does nothing, so a tap on it leaves the picture as it is.
            window.TryAgain = static () => { };
        }),
        new("RequestBox", _ => Notices.Box(static () => $"Oskar {Shared.Text("wants to add you as a friend")}", "addFriend")),
        new("RequestBox.news", _ => Notices.Box(static () => $"Oskar {Shared.Text("refused to add you to the notebook")}", "denyFriend")),
        new("NPCDialogManager", _ => NPCDialogManager.instance!.showDialog(0, "Lumko")),
    ];

    protected override void Provide(Account player, LocalWorld.World world) =>
        Set(player, """{"acceptanceOfConditions": 1}""");
}
