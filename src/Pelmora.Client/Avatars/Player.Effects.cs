namespace Pelmora.Client;

/// <summary>The one passing effect that an avatar can have: it is bigger, smaller, or a pumpkin.</summary>
public sealed partial class Player
{
    /// <summary>
    /// The server lets nobody have a second effect, but its clock may be this many seconds ahead: what is as good as over gives way.
    /// </summary>
    internal const int LastSeconds = 2;

    internal static readonly Vector2 PumpkinMiddle = new(0, 0.73f);

    private SpriteRenderer? pumpkin;
    private Vector2 oldScale;
    private long effectEnd;

    /// <summary>The name of the present effect, or "".</summary>
    public string effect { get; private set; } = "";

    /// <summary>The seconds that it has left by the server's clock, which goes on while the machine sleeps.</summary>
    public int timeEffect => effect.Length > 0 ? (int)Math.Clamp(effectEnd - GameManager.instance.m_time, 0, int.MaxValue) : 0;

    /// <summary>Starts an effect; while one works, others do nothing.</summary>
    public void applyEffect(string effectThing, int time)
    {
        float factor = FactorOf(effectThing);
        if (time < 1 || timeEffect > LastSeconds || (factor == 1 && !IsPumpkin(effectThing)))
        {
            return;
        }

        // One that ran out while the avatar wasn't shown is still on it.
        deleteEffect();
        if (factor != 1)
        {
            oldScale = Vector2.Abs(Object.LocalScale);
            Object.LocalScale *= factor;
        }

        (effect, effectEnd) = (effectThing, GameManager.instance.m_time + time);
        if (IsPumpkin(effectThing))
        {
            TurnToPumpkin(true, effectThing);
        }
    }

    public void deleteEffect() => deleteEffect(effect);

    public void deleteEffect(string effectThing)
    {
        bool resizes = FactorOf(effectThing) != 1;
        if (effect.Length == 0 || !(resizes || IsPumpkin(effectThing)))
        {
            return;
        }

        // What is undone depends on the present effect, not on the given name.
        bool wasPumpkin = IsPumpkin(effect);
        effect = "";
        if (wasPumpkin)
        {
            TurnToPumpkin(false, "");
        }
        else
        {
            Object.LocalScale = new Vector2(Object.LocalScale.X < 0 ? -oldScale.X : oldScale.X, oldScale.Y);
        }
    }

    public void TurnToPumpkin(bool show, string pumpkinName)
    {
        pumpkin.Alive()?.Object.Destroy();
        pumpkin = null;
        if (!show)
        {
            Body.Picture.IsHidden = false;
        }
        else if (Shared.Sheet("Pumpkins")?[pumpkinName + ".png"] is { } picture)
        {
            pumpkin = Signs.Picture("Pumpkin", Object, sortingLayerName, SortingOrder + 3);
            Signs.Center(pumpkin, picture, Vector2.One, PumpkinMiddle);
            play("stay", true);
            Body.Picture.IsHidden = true;
        }
    }

    private static float FactorOf(string name) => name switch { "C_Increase" => 1.2f, "C_Decrease" => 0.8f, _ => 1 };

    internal static bool IsPumpkin(string name) => name is "PumpkinCat" or "PumpkinAngry" or "PumpkinScared";

    private void SortPumpkin()
    {
        if (pumpkin.Exists())
        {
            pumpkin.SortingLayer = sortingLayerName;
            pumpkin.Order = SortingOrder + 3;
        }
    }

    /// <summary>The time goes on while the avatar isn't shown, as when its player sleeps in a bed.</summary>
    private void EndEffectInTime()
    {
        if (effect.Length > 0 && timeEffect == 0)
        {
            deleteEffect();
        }
    }
}
