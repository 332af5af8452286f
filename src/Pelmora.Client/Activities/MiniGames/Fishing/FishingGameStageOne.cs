namespace Pelmora.Client;

/// <summary>The cast: the float swings along a strip, and must be stopped over the bright spot.</summary>
public sealed class FishingGameStageOne : FishingStage
{
    private const float Left = -15;
    private const float Right = 450;

    private RectTransform bobber = null!;

    protected override float Height => 1 / 3f;

    protected override void Created()
    {
        QuestEvents.Report("gameFishingAction");
        base.Created();
    }

    protected override IEnumerator Build()
    {
        yield return PutStage("BlueStrip.png", "FishingStageOne");
        bobber = Picture("Bobber.png", (Left, 12), name: "bobber").Rect;
        Swing(Left, Right);
    }

    protected override void Tapped()
    {
        if (bobber.AnchoredPosition.X is >= 185 and <= 253)
        {
            GUIManager.Open<FishingGameStageTwo>(bite => (bite.rod, bite.bait) = (rod, bait));
        }
        else
        {
            Notices.Show("FishingCastMissed");
        }
    }

    private void Swing(float from, float to) => Tweens.Start(TweenKey("TweenBobber"), from, to, 1.5, Ease.Linear,
        x => bobber.AnchoredPosition = bobber.AnchoredPosition with { X = x }, () => Swing(to, from), owner: this);
}
