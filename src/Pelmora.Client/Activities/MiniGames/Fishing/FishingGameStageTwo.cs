namespace Pelmora.Client;

/// <summary>The bite: the float dips now and then, and that is the moment to pull. What is on the hook the server decides.</summary>
public sealed class FishingGameStageTwo : FishingStage
{
    private const float Afloat = 64;
    private const float Under = 20;

    private RectTransform bobber = null!;
    private RectTransform water = null!;
    private SceneObject alarm = null!;

    public bool isBite => alarm.ActiveSelf;

    protected override float Height => 0.5f;

    protected override IEnumerator Build()
    {
        QuestEvents.Report("fishingAction");
        yield return PutStage("BlueWindow.png", "FishingStageTwo");
        SceneObject view = Clip((15.6f, 15.6f), (228, 228), name: "blueWindowMasked");
        bobber = Picture("Bobber.png", (92, Afloat), on: view, name: "bobber").Rect;
        water = Picture("Water.png", default, on: view, name: "water").Rect;
        alarm = Picture("Bite.png", (84, 136), on: view).Object;
        alarm.ActiveSelf = false;
        tweenWater();
        StartRoutine(bite());
    }

    protected override void Tapped()
    {
        string status = isBite ? "catched" : "missed";
        if (SocketDataCommunication.Ask("tryCatchFishing", ("rod", rod), ("bait", bait), ("status", status)) is not null && !isBite)
        {
            Notices.Show("FishingNoBite");
        }
    }

    private void tweenWater() =>
        Tweens.Start(TweenKey("TweenWater"), 0, -456, 2.5, Ease.Linear,
            x => water.AnchoredPosition = new Vector2(x, 0), tweenWater, owner: this);

    private IEnumerator bite()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Dice.Next(2, 5));
            alarm.ActiveSelf = true;
            Bob(Under, 1, Ease.ElasticIn, then: () => Bob(Afloat, 1.5, Ease.CubicOut, then: () => alarm.ActiveSelf = false));
            yield return Wait.Until(() => !isBite);
        }
    }

    private void Bob(float to, double seconds, Ease ease, Action then) => Tweens.Start(
        TweenKey("TweenBobberBite"), bobber.AnchoredPosition.Y, to,
        seconds, ease, y => bobber.AnchoredPosition = bobber.AnchoredPosition with { Y = y }, then, owner: this);
}
