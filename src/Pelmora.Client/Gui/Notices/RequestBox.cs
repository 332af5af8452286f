namespace Pelmora.Client;

/// <summary>
/// A box that somebody else has put on the screen. Whoever clicks in its first moment means something else: what lies behind it, or the
/// box that was there before. So it answers no click until it could be seen.
/// </summary>
internal sealed class RequestBox : Component
{
    public const double FirstMoment = 0.8;

    private double appearedAt;
    private bool isNew;
    private int counted;
    private Label? others;

    /// <summary>Its size where it has room.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The command that brought the offer; null for mere news.</summary>
    public string? Offer { get; set; }

    /// <summary>Who has made the offer.</summary>
    public string UserID { get; set; } = "";

    /// <summary>What a yes leads to.</summary>
    public string? Outcome { get; set; }

    /// <summary>It is heard when it appears.</summary>
    public bool IsLoud { get; set; } = true;

    /// <summary>What puts each of its texts into the language of now.</summary>
    public List<Action> Translations { get; } = [];

    public void Translate() => Translations.ForEach(static translate => translate());

    public void Hide() => Object.ActiveSelf = false;

    /// <param name="sizeAside">Its size where it lacks room.</param>
    /// <param name="waiting">How many others come after it.</param>
    /// <param name="isNext">It takes the place of another, and the clicks that were meant for that one.</param>
    public void Show(float? sizeAside, int waiting, bool isNext)
    {
        float scale = sizeAside ?? Scale;
        if (!Object.ActiveSelf)
        {
            Object.ActiveSelf = true;
            SlideIn(from: isNext ? 20 : 100);
            Renew(letsThrough: !isNext);
        }
        else if (scale != Object.LocalScale.X)
        {
            Renew(letsThrough: true);
        }
        else if (isNew && Frame.RealTime - appearedAt >= FirstMoment)
        {
            isNew = false;
            Hear(takesTaps: true, answers: true);
        }

        Object.LocalScale = new Vector2(scale);
        Count(waiting);
    }

    /// <summary>One that comes next stays under the pointer meanwhile.</summary>
    private void SlideIn(float from)
    {
        if (IsLoud)
        {
            Sounds.Play("notificationBig");
        }

        Tweens.Start(Object.Name + "_moving", new Vector2(0, from), Vector2.Zero, 0.15, Ease.CubicOut,
            place => Object.Rect!.AnchoredPosition = place, owner: this);
    }

    private void Renew(bool letsThrough)
    {
        (isNew, appearedAt) = (true, Frame.RealTime);
        Hear(takesTaps: !letsThrough, answers: letsThrough);
    }

    private void Hear(bool takesTaps, bool answers)
    {
        foreach (SceneObject part in Object.Tree())
        {
            part.Get<Button>()?.Interactable = answers;
            part.Get<Image>()?.TakesTaps = takesTaps;
        }
    }

    /// <summary>Somebody may wait for an answer behind this box.</summary>
    private void Count(int waiting)
    {
        if (waiting == counted)
        {
            return;
        }

        counted = waiting;
        if (!others.Exists())
        {
            Image plate = Object.Plate(Toasts.Box, default, (44, 30), Corner.TopLeft, "others");
            plate.TakesTaps = false;
            others = plate.Object.Text("", default, (44, 30), Toasts.Letters with { Fits = true });
        }

        others.Text = $"+{waiting}";
        others.Object.Parent!.ActiveSelf = waiting > 0;
    }
}
