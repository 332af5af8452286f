namespace Pelmora.Engine;

/// <summary>A picture that fills its rectangle, whatever its sprite's pivot; without a sprite a plain colour.</summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite { get; set; }

    public DrawMode Mode { get; set; }

    /// <summary>Gives the rectangle the size of the sprite in pixels.</summary>
    public void SetNativeSize()
    {
        if (Sprite is not null)
        {
            Rect.Size = Sprite.Size;
        }
    }

    public override void AddTextures(ISet<Texture> shown)
    {
        if (Sprite is not null)
        {
            shown.Add(Sprite.Texture);
        }
    }

    public override void Draw(Painter painter)
    {
        if (Sprite is null)
        {
            painter.Fill(Rect.LowerLeft, Rect.Size, ShownColor);
        }
        else if (Mode == DrawMode.Sliced)
        {
            painter.Sliced(Sprite, Rect.LowerLeft, Rect.Size, ShownColor);
        }
        else
        {
            painter.Stretched(Sprite, Rect.LowerLeft, Rect.Size, ShownColor);
        }
    }
}
