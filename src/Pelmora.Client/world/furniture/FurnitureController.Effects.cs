namespace Pelmora.Client;

/// <summary>What moves on a piece while somebody uses it, and doors.</summary>
public sealed partial class FurnitureController
{
    private const double SecondsUntilClosed = 1.5;
    private const int EffectFramerate = 48;

    private static readonly Effect steamShower = new("SteamShower", "SteamShower1", 2, new Vector2(-1.14f, 2.78f), false);
    private static readonly Effect pan = new("Pan", "Pan1", 2, new Vector2(-0.45f, -0.075f), false);
    private static readonly Effect bollardCleanup = new("Cleanup", "CleanupAtlas", 1, new Vector2(-0.71f, -0.09f), false);
    private static readonly Effect goldCoin = new("JumpingGoldCoin", "JumpingGoldCoinAtlas", 1, new Vector2(-0.45f, 0.98f), true);
    private static readonly Effect diamond = new("JumpingDiamond", "JumpingDiamondAtlas", 1, new Vector2(-0.45f, 0.98f), true);

    private Routine? automateCloseDoor;

    private sealed record Effect(string Name, string File, float Scale, Vector2 Place, bool IsShown);

    /// <summary>Opens a door; it closes by itself a little after the last call.</summary>
    public void openDoor()
    {
        if (isoTag == "Door")
        {
            showInUse(true);
            automateCloseDoor?.Stop();
            automateCloseDoor = StartRoutine(closeDoor());
        }
    }

    public IEnumerator closeDoor()
    {
        if (isoTag == "Door")
        {
            yield return Wait.Seconds(SecondsUntilClosed);
            showInUse(false);
        }
    }

    public void showPan(bool show) => showPart(pan.Name, show);

    public void showSteamShower(bool show) => showPart(steamShower.Name, show);

    public void showBollardCleanup(bool show) => showPart(bollardCleanup.Name, show);

    private IEnumerator AddEffect(Effect effect)
    {
        yield return AssetsManager.instance.LoadSheet(effect.Name, "//Furniture//Other//" + effect.File);
        string sprite = effect.Name + ".png";
        if (Shared.Sheet(effect.Name) is not { } sprites || !sprites.Has(sprite))
        {
            yield break;
        }

        var thing =
            new SceneObject(effect.Name, Object) { LocalPosition = new Vector3(effect.Place, 0), LocalScale = new Vector2(effect.Scale) };
        SpriteRenderer picture = thing.Add<SpriteRenderer>();
        picture.Sprite = sprites[sprite];
        picture.Enabled = effect.IsShown;
        AddToOrder(effect.Name, picture);
        Juggler.instance.add(new JugglerData(picture, sprites, sprite, EffectFramerate, ""));
    }
}
