namespace Pelmora.Client;

/// <summary>What a shift has paid, and the way back to where the player came from.</summary>
public sealed class EndJob : GameWindow
{
    private static readonly Lettering white = new(40) { Shadow = Color.Black.WithAlpha(0.8f), Fits = true };

    private (int Pay, int Bonus)? earned;

    public void setEarned(int pay, int bonus) => earned = (pay, bonus);

    protected override IEnumerator Build()
    {
        yield return Await(() => earned is not null);
        yield return Panel("EndJobWindow");
        Label(T("JobDone"), at: (55, 377), size: (350, 60), white with { Size = 30 }, name: "jobDone");
        ShowAmount("earnedText", earned!.Value.Pay, y: 260);
        Label(T("VIPBonus") + ":", at: (55, 189), size: (350, 60), white with { Color = new Color(1, 0.916f, 0) }, name: "VIPBonus");
        ShowAmount("bonusText", earned.Value.Bonus, y: 118);
        Button take = Button("YellowButtonTwo.png", at: (126, 27), T("Close"), Places.GoBack,
            new Lettering(25, Ink.Brown), name: "take");
        TapGuard.LayUnasked(take.Object);
    }

    private void ShowAmount(string name, int amount, float y)
    {
        Label($"+{amount}", at: (68, y), size: (200, 60), white with { Align = Alignment.MiddleRight }, name: name);
        Picture("BigGoldCoin.png", at: (279, y)).Object.LocalScale = new Vector2(0.55f);
    }
}
