namespace Pelmora.Client;

/// <summary>
/// A box that somebody else has put on the screen. Whoever clicks in its first moment means what lies behind it, so it lets all clicks
/// through until it could be seen.
/// </summary>
internal sealed class RequestBox : Component
{
    public const double FirstMoment = 0.8;

    private double appearedAt;
    private bool isNew;

    /// <summary>Its size where it has room.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The command that brought the offer; null for mere news.</summary>
    public string? Offer { get; set; }

    /// <summary>Who has made the offer.</summary>
    public string UserID { get; set; } = "";

    /// <summary>It is heard when it appears.</summary>
    public bool IsLoud { get; set; } = true;

    public void Put(bool isPlaying, float? sizeAside)
    {
        float scale = sizeAside ?? Scale;
        if (!isPlaying && !Object.ActiveSelf && IsLoud)
        {
            Sounds.Play("notificationBig");
        }

        if (isPlaying == Object.ActiveSelf || scale != Object.LocalScale.X)
        {
            Object.ActiveSelf = !isPlaying;
            Object.LocalScale = new Vector2(scale);
            appearedAt = Frame.RealTime;
            TakeTaps(false);
        }
        else if (isNew && Frame.RealTime - appearedAt >= FirstMoment)
        {
            TakeTaps(true);
        }
    }

    private void TakeTaps(bool takes)
    {
        isNew = !takes;
        foreach (SceneObject part in Object.Tree())
        {
            if (part.Get<Image>() is { } image)
            {
                image.TakesTaps = takes;
            }
        }
    }
}
