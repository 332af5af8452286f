namespace Pelmora.Client;

/// <summary>
/// An avatar: the player's own, other people's, those who work in shops and places, and the dressed previews in windows. It is made
/// from the template "Player/Player" (in windows: <see cref="Previews.Avatar"/>), then dressed and moved.
/// </summary>
public sealed partial class Player : Component
{
    private const float PoseInterval = 0.02f;

    private Mannequin body = null!;
    private Dresser dresser = null!;
    private NamePlate? plate;
    private SpeechBubble? bubble;
    private string m_gender = "";
    private int m_vip;
    private Json m_subscription = new();
    private float elapsedTime;
    private int sortingOrder;
    private string sortingLayerName = "";

    /// <summary>The movement that was asked for last.</summary>
    public string animState = "";

    /// <summary>1, or -1 for a mirrored avatar.</summary>
    public int orientationState = 1;

    /// <summary>The id in the place's registry: the player's id, or a fixed name.</summary>
    public string isoID = "";

    public string nickname = "";

    /// <summary>The worn look itself: what changes here shows at the next colouring or wear.</summary>
    public Look m_clothes => dresser.Worn;

    /// <summary>The worn look as a copy of one's own.</summary>
    public Look clothes
    {
        get => dresser.Worn.Copy();
        set => dresser.Worn = value.Copy();
    }

    /// <summary>"Image" in windows, where avatars move although no camera sees them.</summary>
    public string renderMode { get; set; } = "SpriteRenderer";

    public string walkAnimation { get; set; } = "walk";

    public string stayAnimation { get; set; } = "stay";

    /// <summary>Nobody can start anything with this avatar while it is true.</summary>
    public bool denyMenuClick { get; set; }

    /// <summary>"GenF" or "GenM".</summary>
    public string gender
    {
        get => m_gender;
        set
        {
            m_gender = value;
            plate?.Refresh();
        }
    }

    /// <summary>The end of the VIP time in server seconds.</summary>
    public int vip
    {
        get => m_vip;
        set
        {
            m_vip = value;
            plate?.Refresh();
        }
    }

    public Json subscription
    {
        get => m_subscription;
        set
        {
            m_subscription = value;
            plate?.Refresh();
        }
    }

    internal Mannequin Body => body;

    public void setLayerRecursively(string layer) => Object.SetRenderLayerOfTree(layer);

    public void setTagRecursively(string tag) => Object.SetTagOfTree(tag);

    /// <summary>Shows or hides the plate with name, gender and badge.</summary>
    public void showPlayerName(bool show)
    {
        if (show)
        {
            plate ??= new NamePlate(this);
        }

        plate?.Show(show);
    }

    /// <summary>Lets the avatar say something for 5 seconds.</summary>
    public void showText(string text)
    {
        if (Object.IsActive)
        {
            (bubble ??= new SpeechBubble(this)).Say(text);
        }
    }

    public void ShowSticker(string stickerIndex, string stickersName)
    {
        if (Object.IsActive)
        {
            (bubble ??= new SpeechBubble(this)).ShowSticker(stickerIndex, stickersName);
        }
    }

    protected override void Created()
    {
        body = new Mannequin(Object, BodyPlan.Person);
        dresser = new Dresser(body, "Clothes", "player", ApplyColours);
        props = new AnimationProps(this);
        body.Skeleton.Event.Add(animEvent);
    }

    protected override void Started()
    {
        // Windows have their own way of taking taps.
        if (Object.Canvas is null)
        {
            Object.Add<MannequinCollider>().Body = body;
        }
    }

    protected override void Activated() => bubble?.Hide();

    protected override void LateUpdate()
    {
        TakeOrder();
        elapsedTime += (float)Frame.Delta;
        if (elapsedTime >= PoseInterval)
        {
            float passed = elapsedTime;
            elapsedTime = 0;
            body.Advance(passed, renderMode == "Image" || body.Picture.WasVisible);
        }

        int facing = Object.WorldScale.X < 0 ? -1 : 1;
        if (facing != orientationState)
        {
            orientationState = facing;
            plate?.Turn();
            bubble?.Turn();
        }

        CountEffect((float)Frame.Delta);
    }

    protected override void Destroyed()
    {
        body.Destroy();
        props.HideAll();
        if (AssetsManager.IsThere)
        {
            AssetsManager.instance.purgeUnusedTextures();
        }

        Object.Destroy();
    }

    /// <summary>The place's depth sorting moves the body; what belongs to it follows.</summary>
    private void TakeOrder()
    {
        Puppet picture = body.Picture;
        if (picture.Order != sortingOrder || picture.SortingLayer != sortingLayerName)
        {
            sortingOrder = picture.Order;
            sortingLayerName = picture.SortingLayer;
            props.TakeOrder();
            if (pumpkin.Exists())
            {
                pumpkin.Order = sortingOrder + 3;
                pumpkin.SortingLayer = sortingLayerName;
            }
        }
    }
}
