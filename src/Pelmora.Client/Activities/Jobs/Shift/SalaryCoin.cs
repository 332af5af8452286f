namespace Pelmora.Client;

/// <summary>The coin that rises from the player with what a client has paid.</summary>
internal sealed class SalaryCoin : Component
{
    private const double SecondsShown = 3;

    public static void Toss(SceneObject scene, Vector2 at, int pay)
    {
        var coin = new SceneObject("salary", scene) { LocalPosition = new Vector3(at, 0) };
        SpriteRenderer picture = coin.Add<SpriteRenderer>();
        picture.Sprite = Shared.Art("GoldCoin.png");
        picture.SortingLayer = "Pieces";

        // Yellow alone is lost on a pale floor.
        foreach (Vector2 way in (Vector2[])[new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)])
        {
            Write(coin, "salary edge", pay, way * 0.016f, Ink.Cocoa).Order = 0;
        }

        Write(coin, "salary text", pay, default, new Color(1, 1, 0)).Order = 1;
        SalaryCoin owner = coin.Add<SalaryCoin>();
        Tweens.Start("ShowSalary", at, at + Vector2.UnitY, 0.5, Ease.CubicOut,
            place => coin.LocalPosition = new Vector3(place, 0), owner: owner);
        owner.StartRoutine(owner.deleteSalaryPiece());
    }

    private static WorldText Write(SceneObject coin, string name, int pay, Vector2 shift, Color color)
    {
        WorldText text =
            new SceneObject(name, coin) { LocalPosition = new Vector3(new Vector2(-0.033f, 0.21f) + shift, 0) }.Add<WorldText>();
        text.Text = $"+{pay}";
        text.CharacterSize = 0.08f;
        text.Color = color;
        text.Anchor = Alignment.MiddleRight;
        text.SortingLayer = "Pieces";
        return text;
    }

    private IEnumerator deleteSalaryPiece()
    {
        yield return Wait.Seconds(SecondsShown);
        Object.Destroy();
    }
}
