namespace Pelmora.Client;

/// <summary>An open sheet of ice. Only those who wear skates get anywhere on it.</summary>
public sealed class IceRink : LocationScene
{
    private bool isTold;

    protected override LocationPlan Plan => new()
    {
        Background = Decoration.SixPieces("IceRink"),
        BackgroundProgress = 0.9,
        View = new(13.44346f, 4),
        Origin = new(13.61f, 6.991f),
        Grid = (108, 108),
        Ground = [CellRange.Open(0, 0, 108, 108)],
    };

    protected override void Opened() => StartRoutine(skates());

    private IEnumerator skates()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            foreach (IsoParameters at in isoEngine.getIsoParemetersList().ToArray())
            {
                if (at.isoTag != "Player" || at.Object.Get<Player>() is not { } player)
                {
                    continue;
                }

                bool hasSkates = player.m_clothes.ContainsKey("Skates");
                player.walkAnimation = hasSkates ? "skates" : "walk";
                if (hasSkates)
                {
                    continue;
                }

                if (at.isoID == GameManager.user_id)
                {
                    TellOnce();
                    ActionsManager.instance?.Halt();
                }

                // How far others have come is told by their own clients.
                if (!Tweens.IsRunning(at.isoID))
                {
                    player.play("sitTwo", true);
                }
            }
        }
    }

    /// <summary>Says why the player can't get up, when the travel screen has gone.</summary>
    private void TellOnce()
    {
        if (!isTold && !GameManager.sceneIsLoading)
        {
            isTold = true;
            Notices.Show("NeedSkates");
        }
    }
}
