namespace Pelmora.Stage;

/// <summary>Gets out of whatever is open and goes home as a player would: by crosses, "No", "Cancel" and the home button.</summary>
internal sealed class WayHome(Hands hands, Random dice)
{
    /// <summary>Long enough for a place to be drawn for the first time on a busy machine.</summary>
    private const double TimeoutSeconds = 150;
    private const string HomeButton = "ToHome";

    private static readonly string[] exits = ["close", "cancel", "deny", HomeButton];

    public static bool IsTravelling =>
        World.Find("LoadingScreen") is not { Children.Count: 0 } || Main.instance.loadSceneRoutine is not { IsDone: true };

    /// <summary>A window, a dialog, the chat or the room's editor is open.</summary>
    private static bool IsBusy =>
        RoomManager.instance is { inEditor: true } || GUIManager.instance?.mobileChat.Alive() is { Object.IsActive: true }
        || StagedGame.WindowLayers.Any(layer => World.Find(layer)!.Children.Count > 0);

    private static bool IsHome => GameManager.instance.sceneScript is Home;

    public static bool IsExit(Target target) =>
        target.Part is Button { ShowsPress: true } && exits.Any(exit => target.Name.Contains(exit, StringComparison.OrdinalIgnoreCase));

    public void CloseWindows() => Leave(() => !IsBusy, "the screen stays locked");

    public void Go() => Leave(() => !IsBusy && IsHome, "there is no way home");

    private void Leave(Func<bool> isDone, string failure)
    {
        for (double end = Frame.RealTime + TimeoutSeconds; IsTravelling || !isDone(); hands.Rest(0.3))
        {
            if (Frame.RealTime > end)
            {
                throw new StageException(failure);
            }

            if (PlayDuel())
            {
                end = Frame.RealTime + TimeoutSeconds;
            }

            // What has no cross has a button that leads on.
            List<Target> buttons = Target.All().FindAll(target => target.Part is Button);
            List<Target> waysOut = buttons.FindAll(target => IsExit(target) && !(IsBusy && target.Name == HomeButton));
            List<Target> ways = waysOut.Count > 0 && dice.Next(8) > 0 ? waysOut : buttons;
            if (ways.Count > 0)
            {
                hands.Click(ways[dice.Next(ways.Count)].At);
            }
        }
    }

    /// <summary>The only way out of a duel is to play it to its end. Tells whether there was a move to make.</summary>
    private bool PlayDuel()
    {
        if (StagedGame.Shown<MatchThree>().FirstOrDefault() is not { IsPlayersMove: true } duel)
        {
            return false;
        }

        (BoardCell from, BoardCell to) = MoveFinder.GetHintMoves(duel.grid, "easy")[0];
        foreach (string cell in ((BoardCell[])[from, to]).Select(cell => $"Bkg_{cell.Row} {cell.Col}"))
        {
            if (Target.All().Find(target => target.Name == cell) is { } target)
            {
                hands.Click(target.At);
            }
        }

        return !duel.IsPlayersMove;
    }
}
