namespace Pelmora.Client;

/// <summary>The colours that the festivals' windows are written in.</summary>
internal static class EventInk
{
    public static readonly Color Purple = new(0.4452087f, 0, 0.764151f);
    public static readonly Color Blue = new(0.2156863f, 0.227451f, 0.6117647f);
    public static readonly Color Brown = new(0.4f, 0.1333333f, 0.1019608f);
    public static readonly Color Olive = new(0.3887475f, 0.4339623f, 0.04298683f);
    public static readonly Color Violet = new(0.1803922f, 0.05882353f, 0.3215686f);
    public static readonly Color Orange = new(1, 0.604f, 0);
    public static readonly Color Rose = new(0.6981132f, 0.246974f, 0.4051657f);
    public static readonly Color Teal = new(0.04672481f, 0.5008969f, 0.6603774f);

    /// <summary>Letters of a colour on a shadow of another.</summary>
    public static Lettering Letters(float size, Color color, Color? shadow = null) => new(size, color) { Shadow = shadow, Fits = true };

    /// <summary>What was chosen for a festival's own pictures can hardly be read on a plain panel and the cards lent to it.</summary>
    public static Lettering On(this Lettering look, bool plainPanel) =>
        plainPanel ? look with { Color = Color.White, Shadow = Brown } : look;
}
