namespace Pelmora.Client;

/// <summary>
/// Round icons that spring out around somebody who was tapped. The ring goes with them, but never out of the window; its icons are
/// tapped like everything in the world, by their tag and name.
/// </summary>
internal sealed class RingMenu : Component
{
    public const string NextIcon = "iconNext";

    private const float UsualRadius = 0.8f;

    /// <summary>A ring of many icons grows, so that no caption runs into the next icon.</summary>
    private const float RadiusPerSlot = 0.135f;
    private const float HeightOfPerson = 1.2f;
    private const double SecondsOfFlight = 2.1;
    private const string Layer = "UserMenu";

    /// <summary>How far up the display reaches in the corners, with the chat's icon and the wheel.</summary>
    private const float CoveredInCorners = 0.37f;

    /// <summary>How far icons and captions reach beyond the ring when they have come to rest.</summary>
    private static readonly Vector2 reachDown = new(0.3f, 0.2f);
    private static readonly Vector2 reachUp = new(0.8f, 0.5f);

    /// <summary>What the display and the chat's line cover at the sides and at the lower edge, as parts of the view.</summary>
    private static readonly Vector2 coveredBelow = new(0.11f, 0.3f);

    /// <summary>From an icon's corner to its edges, left and right, on which a tap must reach it.</summary>
    private static readonly Vector2[] edges = [new(0, 0.2f), new(0.4f, 0.2f)];

    private static readonly Color shadow = new(0, 0.064532f, 0.2352941f);

    /// <summary>Where a caption's dark copies lie: its shadow, and a rim that sets it off from pale floors.</summary>
    private static readonly Vector2[] rim = [new(0.012f, -0.012f), new(-0.008f, -0.008f), new(-0.008f, 0.008f), new(0.008f, 0.008f)];

    private SceneObject around = null!;
    private Style style = null!;
    private Atlas? sheet;
    private int slots;

    /// <summary>Where the icons come to rest, and the box around these places.</summary>
    private Vector2[] rests = [];
    private Vector2 lowest;
    private Vector2 highest;

    /// <summary>The place on the screen that was last looked at, and whether the display lies over it.</summary>
    private Vector2? judged;
    private bool givesWay;

    public bool IsOwnerInView
    {
        get
        {
            (Vector2 from, Vector2 to) = GameManager.instance.mainCamera.View;
            return around.IsAlive && around.Position.AsVector2() is var feet
                && feet.X > from.X && feet.X < to.X && feet.Y > from.Y - HeightOfPerson && feet.Y < to.Y;
        }
    }

    private float Radius => Math.Max(UsualRadius, RadiusPerSlot * slots);

    /// <summary>Whose ring it is decides on the icons and on what taps on them mean.</summary>
    /// <param name="Tag">"UserMenu", "GuestMenu", "PetMenu".</param>
    /// <param name="Sheet">The icons' sheet.</param>
    /// <param name="Scale">How large its icons are shown.</param>
    /// <param name="Place">From the tapped one to the ring.</param>
    public sealed record Style(string Tag, string Sheet, float Scale, Vector2 Place)
    {
        private static readonly Vector2 besideAvatar = new(-0.298f, 0.5f);

        public static Style Own { get; } = new("UserMenu", "AnimationIcons", 1, besideAvatar);

        public static Style Guest { get; } = Own with { Tag = "GuestMenu" };

        public static Style Pet { get; } = new("PetMenu", "AnimationPetIcons", 0.5f, new Vector2(-0.298f, 0.2f));
    }

    /// <summary>Opens a ring for so many icons, which are then added one by one.</summary>
    public static RingMenu Open(SceneObject on, SceneObject around, Style style, int slots)
    {
        RingMenu menu = new SceneObject("menu", on) { LocalPosition = new Vector3(0, 0, -81.75f) }.Add<RingMenu>();
        menu.around = around;
        menu.style = style;
        menu.slots = slots;
        menu.rests = [.. Enumerable.Range(1, slots).Select(slot => ActionsManager.getCoordByAngle(360 / slots * slot, menu.Radius))];
        menu.lowest = menu.rests.Aggregate(Vector2.Zero, Vector2.Min);
        menu.highest = menu.rests.Aggregate(Vector2.Zero, Vector2.Max);
        menu.sheet = Shared.Sheet(style.Sheet);
        menu.Follow();

        // It bobs in front of everything.
        Marker.Arrow.Show(around, false);
        return menu;
    }

    /// <summary>Adds the icon of an entry in its slot, counted from 1. While it rests it can't be tapped and says how long.</summary>
    /// <param name="note">Follows the entry's name.</param>
    public void Add(string entry, int slot, string rest = "", string note = "")
    {
        SpriteRenderer icon = Icon(entry, entry + ".png", slot);
        Write(icon.Object, Shared.Text(entry) + note, -0.103f, slot);
        if (rest.Length > 0)
        {
            icon.Color = Color.White.WithAlpha(0.5f);
            icon.Object.Get<CircleCollider>()?.Enabled = false;
            Write(icon.Object, rest, (icon.Sprite?.Units.Y + 0.09f) ?? 0, slot);
        }
    }

    /// <summary>Adds the icon that turns the page, in the last slot.</summary>
    public void AddNext() => Icon(NextIcon, "next.png", slots);

    protected override void LateUpdate() => Follow();

    protected override void Destroyed()
    {
        if (around.IsAlive)
        {
            Marker.Arrow.Show(around, true);
        }
    }

    private void Follow()
    {
        if (!around.IsAlive)
        {
            return;
        }

        Vector2 place = around.Position.AsVector2() + style.Place;
        (Vector2 from, Vector2 to) = GameManager.instance.mainCamera.View;
        Vector2 size = to - from;
        Vector2 least = from + reachDown - lowest;
        Vector2 most = to - reachUp - highest;
        Vector2 clear = Vector2.Max(Vector2.Min(place, most - (Display.CoveredAbove * size)), least + (coveredBelow * size));

        // The display stands at the sides only here and there, and the ring gives way to what it would lie under.
        var near = new Vector2(Math.Max(Math.Min(place.X, most.X), least.X), Math.Max(clear.Y, least.Y + (CoveredInCorners * size.Y)));
        Vector2 onScreen = GameManager.instance.mainCamera.ToScreen(near);
        if (onScreen != judged)
        {
            // A window that opens later covers everything, and is no reason to move.
            judged = onScreen;
            givesWay = near.X == clear.X || IsCovered(near);
        }

        Object.Position = new Vector3(givesWay ? clear : near, Object.Position.Z);
    }

    private bool IsCovered(Vector2 place) => rests.Any(
        rest => edges.Any(edge => Interface.Covers(GameManager.instance.mainCamera.ToScreen(place + rest + edge))));

    private SpriteRenderer Icon(string name, string sprite, int slot)
    {
        var icon = new SceneObject(name, Object) { Tag = style.Tag, LocalScale = new Vector2(style.Scale) };
        SpriteRenderer picture = icon.Add<SpriteRenderer>();
        picture.Sprite = sheet?[sprite];
        picture.SortingLayer = Layer;
        if (picture.Sprite is { } shown)
        {
            CircleCollider.Around(shown, icon);
        }

        Tweens.Start("menu " + name, Vector2.Zero, rests[slot - 1], SecondsOfFlight, Ease.ElasticOut,
            place => icon.LocalPosition = new Vector3(place, 0), null, this);
        return picture;
    }

    /// <summary>A caption with its shadow, in the middle of the icon's width.</summary>
    private void Write(SceneObject icon, string text, float height, int slot)
    {
        Sprite? sprite = icon.Get<SpriteRenderer>()!.Sprite;
        float middle = sprite is null ? 0 : (0.5f - sprite.Pivot.X) * sprite.Units.X;
        Letters(new Vector2(middle, height), Color.White, slot + 1);
        foreach (Vector2 aside in rim)
        {
            Letters(new Vector2(middle, height) + (aside / style.Scale), shadow, slot);
        }

        void Letters(Vector2 at, Color color, int order)
        {
            WorldText letters = new SceneObject(icon.Name + " text", icon) { LocalPosition = new Vector3(at, 0) }.Add<WorldText>();
            letters.Text = text;
            letters.CharacterSize = 0.06f / style.Scale;
            letters.LineSpacing = 0.8f;
            letters.Color = color;
            letters.SortingLayer = Layer;
            letters.Order = order;
        }
    }
}
