namespace Pelmora.Client;

/// <summary>A check box. A tap turns it round and then tells the window, which refuses by setting <see cref="IsOn"/> back.</summary>
public sealed class TickBox : Component
{
    private Sprite? on;
    private Sprite? off;

    /// <summary>Setting it changes the picture and tells nobody.</summary>
    public bool IsOn
    {
        get;
        set
        {
            field = value;
            Object.Get<Image>()!.Sprite = value ? on : off;
        }
    }

    /// <summary>Makes a picture a check box.</summary>
    public static TickBox Lay(Image face, Sprite? on, Sprite? off, bool isOn, Action<TickBox> tapped)
    {
        TickBox box = face.Object.Add<TickBox>();
        (box.on, box.off) = (on, off);
        box.IsOn = isOn;
        face.OnTap(() =>
        {
            box.IsOn = !box.IsOn;
            tapped(box);
        });
        return box;
    }
}
