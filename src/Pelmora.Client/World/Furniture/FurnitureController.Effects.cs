namespace Pelmora.Client;

/// <summary>What moves on a piece while somebody uses it, and doors.</summary>
public sealed partial class FurnitureController
{
    private const double SecondsUntilClosed = 1.5;
    private const int EffectFramerate = 48;

    private Routine? automateCloseDoor;

    /// <summary>Opens a door; it closes by itself a little after the last call.</summary>
    public void openDoor()
    {
        if (isoTag == "Door")
        {
            ShowInUse(true);
            automateCloseDoor?.Stop();
            automateCloseDoor = StartRoutine(closeDoor());
        }
    }

    public IEnumerator closeDoor()
    {
        if (isoTag == "Door")
        {
            yield return Wait.Seconds(SecondsUntilClosed);
            ShowInUse(false);
        }
    }

    private IEnumerator AddEffect(FurnitureEffect effect)
    {
        yield return AssetsManager.instance.LoadSheet(effect.Name, "//Furniture//Other//" + effect.File);
        string name = effect.Name + ".png";
        if (Shared.Sheet(effect.Name) is not { } sprites || !sprites.TryGet(name, out Sprite? sprite))
        {
            yield break;
        }

        var thing =
            new SceneObject(effect.Name, Object) { LocalPosition = new Vector3(effect.Place, 0), LocalScale = new Vector2(effect.Scale) };
        if (effect.IsAlways && orientation < 0)
        {
            // Mirrored once more, about its own middle: the coin bears a letter.
            float toOtherEdge = (1 - (2 * sprite.Pivot.X)) * sprite.Units.X * effect.Scale;
            thing.LocalPosition += new Vector3(toOtherEdge, 0, 0);
            thing.LocalScale = new Vector2(-effect.Scale, effect.Scale);
        }

        SpriteRenderer picture = thing.Add<SpriteRenderer>();
        picture.Sprite = sprite;
        picture.Enabled = effect.IsAlways;
        AddToOrder(effect.Name, picture);
        Juggler.instance.add(new JugglerData(picture, sprites, name, EffectFramerate, ""));
    }
}
