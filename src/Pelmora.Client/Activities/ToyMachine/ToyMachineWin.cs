namespace Pelmora.Client;

/// <summary>The toy machine's prize.</summary>
public sealed class ToyMachineWin : PrizeWindow
{
    private const double Seconds = 5;

    public string rewardName = "";
    public string rewardCategory = "";
    public string rewardType = "";

    protected override IEnumerator Build()
    {
        yield return Wait.Until(() => rewardName + rewardCategory + rewardType != "", Seconds);
        if (rewardName == "" || rewardCategory == "" || rewardType == "")
        {
            close();
            yield break;
        }

        Sheet("ToyMachine");
        Sheet("ToyMachineCollectionWinWindow");
        PutSquare();
        Picture("Shine.png", default);
        Ray("Ray1.png", from: 0, by: 180, Seconds);
        Ray("Ray2.png", from: -90, by: -180, Seconds);
        Ray("Ray3.png", from: 90, by: 180, Seconds);
        Ray("Ray4.png", from: 120, by: 180, Seconds);
        Ray("Ray5.png", from: 20, by: 150, Seconds);
        SceneObject card = Picture("ToyMachineCollectionWinWindow.png", default, Corner.Center, name: "card").Object;
        new ToyPrize(rewardType == "clothes", rewardCategory, rewardName).ShowIn(Clip((14, 78), (158, 184), on: card));
        PopUp(card);
        StartRoutine(CloseAfter(Seconds));
    }
}
