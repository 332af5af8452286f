namespace Pelmora.Client;

/// <summary>Web pages. Where no browser opens one, the player is told its address.</summary>
internal static class Links
{
    public static void Open(string address, Action? opened = null) =>
        Routines.StartTask(Follow(Desktop.OpenLink(address), address, opened));

    private static IEnumerator Follow(Task<bool> opening, string address, Action? opened)
    {
        yield return Wait.Until(() => opening.IsCompleted);
        if (opening is { IsCompletedSuccessfully: true, Result: true })
        {
            opened?.Invoke();
            yield break;
        }

        ErrorNotification notice = World.Find("ImportantNotifications")!.Add<ErrorNotification>();
        notice.comment = $"{Shared.Text("PageFailed")}\n{address}";
        notice.ButtonText = Shared.Text("BackToGame");
        notice.TryAgain = static () => { };
    }
}
