namespace Pelmora.Client;

/// <summary>One side of a duel: the avatar in its corner, with its name and its strip of candies.</summary>
public sealed class Duellist
{
    private const float BarLength = 120;

    private static readonly Lettering letters = new(27) { Outline = Ink.Plum, Fits = true };

    private readonly SceneObject feet;
    private readonly int candiesMax;
    private readonly Player avatar;
    private readonly Image bar;
    private readonly Label figure;
    private int candies;

    /// <param name="isOwn">The player stands on the left; the opponent on the right, mirrored.</param>
    public Duellist(SceneObject on, Atlas art, bool isOwn, (string Name, Look Look, string Gender) who, int candiesMax)
    {
        this.candiesMax = candiesMax;
        float facing = isOwn ? 1 : -1;
        feet = on.Holder(isOwn ? "player1" : "player2", (103 * facing, 123), isOwn ? Corner.BottomLeft : Corner.BottomRight);
        feet.Picture(art["Stand.png"], (0, -14), Corner.Center);
        avatar = feet.Avatar(who.Look, default, 55);
        avatar.gender = who.Gender;
        avatar.Object.LocalScale *= new Vector2(facing, 1);
        feet.Picture(art["BkgName.png"], (0, -68), Corner.Center).Object
            .Text(who.Name, default, (164, 34), new Lettering(22) { Fits = true }, Corner.Center, "nickname");

        SceneObject plate = feet.Picture(art["BkgHealthWhite.png"], (24 * facing, 290), Corner.Center).Object;
        SceneObject groove = plate.Picture(art["BkgHealth.png"], corner: Corner.Center).Object;
        groove.LocalScale = new Vector2(facing, 1);
        bar = groove.Picture(art["BarHealth.png"], corner: Corner.Center).AsMask().Picture(art["BarHealth.png"]);
        Candy = plate.Picture(art[$"{BoardRules.Candy}.png"], (-84 * facing, 0), Corner.Center, "candie.png").Object;
        Candy.LocalScale = new Vector2(0.75f);
        figure = plate.Text("", (0, 44), (200, 50), letters, Corner.Center, isOwn ? "HP1" : "HP2");
        Show();
    }

    /// <summary>Where this side's candies land.</summary>
    public SceneObject Candy { get; }

    public bool HasWon => candies >= candiesMax;

    /// <summary>Steps aside for the mascot, who stands in the same corner while he explains.</summary>
    public void MakeRoom(bool talking) => feet.ActiveSelf = !talking;

    public void Throw() => avatar.Emote("shot");

    public void AddCandy()
    {
        candies++;
        Show();
    }

    private void Show()
    {
        figure.Text = $"{candies}/{candiesMax}";
        bar.Rect.AnchoredPosition = new Vector2((Math.Min(1, candies / (float)candiesMax) - 1) * BarLength, 0);
    }
}
