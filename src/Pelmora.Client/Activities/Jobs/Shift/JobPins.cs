namespace Pelmora.Client;

/// <summary>
/// A pin over each thing that is still to be fetched, and a bubble with the wish over the waiting client. A workplace is wider than
/// the view, so what lies outside is pointed at from the edge, and the view goes along when the player walks out of it.
/// </summary>
internal sealed class JobPins : Component
{
    /// <summary>In units of the world, from a client's feet to the bubble's point.</summary>
    private const float OverClient = 1.25f;

    /// <summary>How near to the view's lower left and upper right the player gets; the card hangs at the right.</summary>
    private static readonly (Vector2 Low, Vector2 High) leash = (new(1.9f, 1.4f), new(3.6f, 2.4f));

    /// <summary>How a pin may lean, in radians, the best first: upright it can hide the thing that lies behind its own.</summary>
    private static readonly float[] leanings = [0, 0.8f, -0.8f, 1.6f, -1.6f];

    private readonly List<Pin> pins = [];
    private Atlas sheet = null!;
    private IsoEngine engine = null!;
    private Action<string> goTo = null!;
    private Vector2 card;
    private Vector2? walkerWas;

    /// <param name="card">What the order's card covers of the upper right corner.</param>
    public static JobPins Lay(SceneObject on, Atlas sheet, IsoEngine engine, Vector2 card, Action<string> goTo)
    {
        JobPins pins = on.Cover("pins").Add<JobPins>();
        (pins.sheet, pins.engine, pins.card, pins.goTo) = (sheet, engine, card, goTo);
        return pins;
    }

    public void Show(WorkOrder? order)
    {
        Object.DestroyChildren();
        pins.Clear();
        if (order is null)
        {
            return;
        }

        SceneObject wish = Add(order.ClientID, order.IsComplete ? "WishReady.png" : "Wish.png", order.Result);
        wish.Picture(sheet[$"Mood{order.Feeling}.png"], (8, 8), Corner.TopRight).Rect.Size *= 0.72f;
        wish.Picture(sheet["Number.png"], (-7, 7), Corner.TopLeft).Object.Text($"{order.Client}", (0, 1), (24, 24), new Lettering(16));
        foreach (string ingredient in order.Ingredients.Where(ingredient => !order.Has(ingredient)))
        {
            Add(ingredient, "Pin.png", ingredient);
        }

        PlacePins();
    }

    protected override void LateUpdate()
    {
        FollowWalker();
        PlacePins();
    }

    private SceneObject Add(string isoID, string face, string picture)
    {
        SceneObject point = Object.Holder("pin" + isoID);
        Image tail = point.Picture(sheet["PinTail.png"], corner: Corner.Center);
        tail.TakesTaps = false;
        Image head = point.Picture(sheet[face], corner: Corner.Center);
        head.Object.ShowPicture(sheet[picture + ".png"], margin: head.Rect.Width / 7);
        head.OnTap(() => goTo(isoID));
        pins.Add(new Pin(point, tail.Object, Above(isoID), Middle(isoID), Reach: head.Rect.Width * 0.76f));
        tail.Rect.Size = new Vector2(2 * pins[^1].Reach);
        return head.Object;
    }

    /// <summary>The point of the world just over a thing's picture or a person's head.</summary>
    private Vector2 Above(string isoID)
    {
        if (engine.getFurnitureController(isoID)?.boxCollider2D is { } area)
        {
            return area.Object.ToWorld(area.Offset + new Vector2(0, area.Size.Y / 2));
        }

        return (engine.getIsoObject(isoID)?.Position.AsVector2() ?? default) + new Vector2(0, OverClient);
    }

    private Vector2 Middle(string isoID) =>
        engine.getFurnitureController(isoID)?.boxCollider2D is { } area ? area.Object.ToWorld(area.Offset) : Above(isoID);

    private void FollowWalker()
    {
        Vector2? walker = engine.getIsoObject(GameManager.user_id).Alive()?.Position.AsVector2();
        if (walker is { } now && walkerWas is { } before && now != before)
        {
            GameManager.instance.MoveCamera?.KeepInSight(now, leash.Low, leash.High);
        }

        walkerWas = walker;
    }

    private void PlacePins()
    {
        for (int i = 0; i < pins.Count; i++)
        {
            Pin pin = pins[i];
            Vector2 aim = OnScreen(pin.Aim);
            Vector2 at = FindPlace(i, aim);
            pin.Point.Rect!.AnchoredPosition = at;
            pin.Tail.Rotation = float.RadiansToDegrees(MathF.Atan2(aim.X - at.X, at.Y - aim.Y));
        }
    }

    private Vector2 OnScreen(Vector2 place) => GameManager.instance.mainCamera.ToScreen(place) / Object.Canvas!.ScaleFactor;

    private Vector2 FindPlace(int pin, Vector2 aim)
    {
        float reach = pins[pin].Reach;
        Vector2 at;
        foreach (float leaning in leanings)
        {
            at = InSight(aim + (reach * new Vector2(MathF.Sin(leaning), MathF.Cos(leaning))), reach);
            if (!IsTaken(at, reach, earlierPins: pin) && !HidesThing(at, reach, pin))
            {
                return at;
            }
        }

        // Pins that are pushed to the same spot of the edge would hide each other.
        at = InSight(aim + new Vector2(0, reach), reach);
        float aside = (at.Y < Object.Rect!.Height / 2 ? 0.5f : -0.5f) * reach;
        while (IsTaken(at, reach, earlierPins: pin))
        {
            at.Y += aside;
        }

        return at;
    }

    /// <summary>Whether a pin's head would lie on what another pin asks for.</summary>
    private bool HidesThing(Vector2 at, float reach, int pin)
    {
        for (int i = 0; i < pins.Count; i++)
        {
            if (i != pin && Vector2.Distance(at, OnScreen(pins[i].Middle)) < 1.25f * reach)
            {
                return true;
            }
        }

        return false;
    }

    private bool IsTaken(Vector2 at, float reach, int earlierPins)
    {
        for (int i = 0; i < earlierPins; i++)
        {
            if (Vector2.Distance(at, pins[i].Point.Rect!.AnchoredPosition) < reach)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The nearest place that is on the screen and not under the card.</summary>
    private Vector2 InSight(Vector2 at, float reach)
    {
        Vector2 screen = Object.Rect!.Size;
        at = Vector2.Clamp(at, new Vector2(reach), screen - new Vector2(reach));
        Vector2 under = at - (screen - card - new Vector2(reach));
        return under.X <= 0 || under.Y <= 0 ? at : at - (under.X < under.Y ? new Vector2(under.X, 0) : new Vector2(0, under.Y));
    }

    /// <param name="Reach">From the middle of the head to the tip of the tail.</param>
    private sealed record Pin(SceneObject Point, SceneObject Tail, Vector2 Aim, Vector2 Middle, float Reach);
}
