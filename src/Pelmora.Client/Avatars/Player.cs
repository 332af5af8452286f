namespace Pelmora.Client;

/// <summary>
/// An avatar: the player's own, other people's, those who work in shops and places, and the dressed previews in windows. It is made
/// from the template "Player/Player" (in windows: <see cref="Previews.Avatar"/>), then dressed and moved.
/// </summary>
public sealed partial class Player : Character
{
    private NamePlate? plate;
    private SpeechBubble? bubble;
    private int m_sortingOrder;
    private string m_sortingLayerName = "";

    /// <summary>Written by the place's depth sorting; what belongs to the avatar follows in the same frame.</summary>
    public int SortingOrder => Body.Picture.Order;

    public string sortingLayerName => Body.Picture.SortingLayer;

    public string walkAnimation { get; set; } = "walk";

    public string stayAnimation { get; set; } = "stay";

    /// <summary>Nobody can start anything with this avatar while it is true.</summary>
    public bool denyMenuClick { get; set; }

    /// <summary>"GenF" or "GenM".</summary>
    public string gender
    {
        get;
        set
        {
            field = value;
            plate?.Refresh();
        }
    } = "";

    /// <summary>The end of the VIP time in server seconds.</summary>
    public long vip
    {
        get;
        set
        {
            field = value;
            plate?.Refresh();
        }
    }

    public Json subscription
    {
        get;
        set
        {
            field = value;
            plate?.Refresh();
        }
    } = new();

    public void setTagRecursively(string newTag) => Object.SetTagOfTree(newTag);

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
        Embody(BodyPlan.Person, ApplyColors);
        props = new AnimationProps(this);
    }

    protected override void Activated() => bubble?.Hide();

    protected override void LateUpdate()
    {
        TakeOrder();
        base.LateUpdate();
        bubble?.Follow();
        plate?.Follow();
        EndEffectInTime();
    }

    protected override void Destroyed()
    {
        props.HideAll();
        base.Destroyed();
    }

    private protected override void Turned()
    {
        plate?.Turn();
        bubble?.Turn();
    }

    private void TakeOrder()
    {
        if (SortingOrder != m_sortingOrder || sortingLayerName != m_sortingLayerName)
        {
            m_sortingOrder = SortingOrder;
            m_sortingLayerName = sortingLayerName;
            props.TakeOrder();
            bubble?.TakeOrder();
            SortPumpkin();
        }
    }
}
