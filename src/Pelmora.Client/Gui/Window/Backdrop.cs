namespace Pelmora.Client;

/// <summary>A picture that covers its whole layer, whatever the screen's shape.</summary>
internal sealed class Backdrop : Component
{
    /// <summary>The outermost pixels fade into what lies around the picture on its sheet: they stay beyond the layer.</summary>
    private const int Rim = 2;

    private Image picture = null!;

    /// <summary>How much the picture is enlarged.</summary>
    public float Scale { get; private set; }

    public static Backdrop Lay(SceneObject on, Sprite? sprite)
    {
        Backdrop backdrop = on.Picture(sprite, corner: Corner.Center, name: "bkg").Object.Add<Backdrop>();
        backdrop.Cover();
        return backdrop;
    }

    public void Cover()
    {
        Vector2 room = Object.Parent!.Rect!.Size / (picture.Rect.Size - new Vector2(2 * Rim));
        Scale = MathF.Max(room.X, room.Y);
        Object.LocalScale = new Vector2(Scale);
    }

    protected override void Created()
    {
        picture = Object.Get<Image>()!;
        Screen.Resized.Add(this, Cover);
    }
}
