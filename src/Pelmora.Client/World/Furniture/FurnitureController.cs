using System.Globalization;
using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>
/// One piece of furniture: its picture in parts that can be switched (an open door, a made bed), effects, a sleeper, the shape that
/// taps hit, and the icons of the skill that it trains.
/// </summary>
public sealed partial class FurnitureController : Component
{
    private const double SecondsBetweenSyncs = 0.24;

    private readonly Dictionary<string, int> ranks = new(StringComparer.Ordinal);
    private SpriteRenderer sr = null!;
    private int lastRank;
    private int m_sortingOrder;
    private string m_sortingLayerName = "Objects";
    private double sinceSync;

    public string isoName = "";
    public string isoTag = "";
    public string isoID = "";
    public int orientation = 1;

    /// <summary>Can be tapped.</summary>
    public bool useCollider = true;

    public XElement? xml;

    /// <summary>Carries the parts, shifted so that the pictures' common frame lies on the anchor.</summary>
    public SceneObject furnAlign { get; private set; } = null!;

    /// <summary>Everything drawn of the piece by name: "Sofa.png", "Door_part0.png", effects, the sleeper.</summary>
    public Dictionary<string, Drawable> spriteRendererDict { get; } = new(StringComparer.Ordinal);

    public BoxCollider? boxCollider2D { get; private set; }

    /// <summary>The sprites of the piece. Setting them builds the parts.</summary>
    public Atlas? atlas
    {
        get;
        set
        {
            field = value;
            if (value is not null && xml is not null && isoTag.Length > 0)
            {
                BuildParts(value, xml);
            }
        }
    }

    public int sortingOrder
    {
        get => m_sortingOrder;
        set
        {
            m_sortingOrder = value;
            foreach ((string name, Drawable part) in spriteRendererDict)
            {
                int order = value + ranks.GetValueOrDefault(name);
                part.Order = order;
                part.Object.Position = part.Object.Position with { Z = order * IsoEngine.OrderDepth };
            }
        }
    }

    public string sortingLayerName
    {
        get => m_sortingLayerName;
        set
        {
            m_sortingLayerName = value;
            foreach (Drawable part in spriteRendererDict.Values)
            {
                part.SortingLayer = value;
            }
        }
    }

    public Color color
    {
        get;
        set
        {
            field = value;
            foreach (Drawable part in spriteRendererDict.Values)
            {
                if (part is SpriteRenderer picture)
                {
                    picture.Color = value;
                }
            }
        }
    } = Color.White;

    private string mainPart => isoTag + ".png";

    /// <summary>Takes over what the place's ordering, or whoever tints the piece, wrote to its empty own picture.</summary>
    public void render()
    {
        if (sr.Order != m_sortingOrder)
        {
            sortingOrder = sr.Order;
        }

        if (sr.SortingLayer != m_sortingLayerName)
        {
            sortingLayerName = sr.SortingLayer;
        }

        if (sr.Color != color)
        {
            color = sr.Color;
        }
    }

    /// <summary>Adds a part above those that are there.</summary>
    public void addContainers(string spriteName, Sprite? sprite)
    {
        var part = new SceneObject(spriteName, furnAlign) { Tag = PartTag() };
        SpriteRenderer picture = part.Add<SpriteRenderer>();
        picture.Sprite = sprite;
        AddToOrder(spriteName, picture);
    }

    /// <summary>Shows or hides a part, when the piece has it.</summary>
    public void ShowPart(string spriteName, bool show)
    {
        if (spriteRendererDict.TryGetValue(spriteName, out Drawable? part))
        {
            part.Enabled = show;
        }
    }

    /// <summary>Shows the open or used state (part 0) instead of the main picture, or the other way round.</summary>
    public void ShowInUse(bool inUse)
    {
        if (spriteRendererDict.ContainsKey(PartName(0)))
        {
            ShowPart(PartName(0), inUse);
            ShowPart(mainPart, !inUse);
        }
    }

    /// <summary>What each kind brings along besides its picture. Run once, before the piece is put into its place.</summary>
    public IEnumerator init()
    {
        FurnitureKind kind = FurnitureKind.Of(isoTag);
        if (kind.HasUsedLook)
        {
            ShowPart(PartName(0), false);
        }

        if (kind.Shows is { } effect)
        {
            yield return AddEffect(effect);
        }

        if (kind.IsBed)
        {
            PrepareBed();
        }

        if (useCollider)
        {
            AddCollider();
        }

        if (Whereabouts.Type != "location")
        {
            showHideSkillIcon();
        }

        sortingOrder = m_sortingOrder;
        sortingLayerName = m_sortingLayerName;
    }

    protected override void Created()
    {
        furnAlign = new SceneObject("furnAlign", Object) { LocalPosition = Alignment };
        sr = Object.Get<SpriteRenderer>() ?? Object.Add<SpriteRenderer>();
        render();
    }

    protected override void LateUpdate()
    {
        sinceSync += Frame.Delta;
        if (sinceSync >= SecondsBetweenSyncs)
        {
            sinceSync = 0;
            render();
        }
    }

    protected override void Destroyed()
    {
        foreach (Drawable part in spriteRendererDict.Values)
        {
            if (part is SpriteRenderer picture)
            {
                Juggler.instance?.purge(picture);
            }
        }
    }

    /// <summary>From the anchor of a thing to the lower left corner of its pictures' frame.</summary>
    internal static readonly Vector3 Alignment = new(-5.57f, -7.4f, 0);

    private string PartName(int number) => string.Create(CultureInfo.InvariantCulture, $"{isoTag}_part{number}.png");

    private string PartTag() => isoTag switch
    {
        "Mailbox" or "MailboxFull" => "Mailbox",
        "Booth" => "Booth",
        _ => "Furniture",
    };

    private void AddToOrder(string name, Drawable part)
    {
        spriteRendererDict[name] = part;
        ranks[name] = ++lastRank;
        part.SortingLayer = m_sortingLayerName;
    }

    private void BuildParts(Atlas sprites, XElement list)
    {
        furnAlign.Tag = PartTag() == "Mailbox" ? "Mailbox" : "Furniture";
        addContainers(mainPart, sprites[mainPart]);
        for (int number = sprites.Count - 1; number >= 0; number--)
        {
            if (sprites.TryGet(PartName(number), out Sprite? sprite))
            {
                addContainers(PartName(number), sprite);
            }
        }

        foreach (XElement entry in list.Elements())
        {
            string name = entry.Attribute("name")?.Value ?? "";
            if (int.TryParse(entry.Attribute("framerate")?.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out int framerate)
                && spriteRendererDict.GetValueOrDefault(name) is SpriteRenderer part)
            {
                // A row of these lanterns flickers each at its own pace.
                framerate = isoName == "Lantern3" ? Chance.Looks.Next(framerate - 3, framerate + 3) : framerate;
                Juggler.instance?.add(new JugglerData(part, sprites, name, framerate, ""));
                break;
            }
        }

        sortingOrder = m_sortingOrder;
    }

    private void AddCollider()
    {
        if (spriteRendererDict.GetValueOrDefault(mainPart) is not SpriteRenderer { Sprite: { } sprite } main)
        {
            return;
        }

        if (isoTag == "Sofa")
        {
            main.Object.Add<PolygonCollider>().TakeOutline(sprite, 0.15f);
            return;
        }

        boxCollider2D = main.Object.Add<BoxCollider>();
        boxCollider2D.Offset = (new Vector2(0.5f) - sprite.Pivot) * sprite.Units;

        // The corners of a picture are mostly air, but not those of a microphone: its head is what one clicks.
        bool isSlim = sprite.Units.X * 3 < sprite.Units.Y;
        boxCollider2D.Size = sprite.Units * (isSlim ? 1 : 0.8f);
    }
}
