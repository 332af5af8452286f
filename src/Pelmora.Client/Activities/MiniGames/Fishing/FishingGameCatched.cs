namespace Pelmora.Client;

/// <summary>Prize window of fishing and of the find-two game.</summary>
public sealed class FishingGameCatched : PrizeWindow
{
    /// <summary>What comes up when nothing was caught.</summary>
    private const string Junk = "Boot";

    public string rewardName = "";

    protected override IEnumerator Build()
    {
        yield return Await(() => rewardName != "", seconds: 10);
        Sheet("Fishing");
        PutSquare();
        Ray("Ray1.png", from: 0, by: 180, seconds: 5);
        Ray("Ray2.png", from: -90, by: -180, seconds: 5);
        Ray("Ray3.png", from: 90, by: 180, seconds: 8);
        Ray("CatchBkg.png", from: 0, by: -180, seconds: 10, Corner.Center);
        if (rewardName != Junk)
        {
            QuestEvents.Report("catchFishAction");
        }

        if (Showcase.ThingPicture(rewardName) is { } picture)
        {
            Image plate = Picture("CatchPlate.png", default, Corner.Center);
            Picture(picture, default, Corner.Center, plate, "reward");
            PopUp(plate.Object);
            Image band = Picture("CatchName.png", (0, -122), Corner.Center);
            Label(T(rewardName), default, (280, 48),
                new Lettering(33) { Shadow = Ink.Shadow, Fits = true }, Corner.Center, band, "descText");
        }

        StartRoutine(Stay());
    }

    private IEnumerator Stay()
    {
        // The tap that pulled the fish out mustn't close the window as well.
        yield return Wait.Seconds(0.5);
        imagePanel!.OnTap(close).ShowsPress = false;
        yield return CloseAfter(4);
    }
}
