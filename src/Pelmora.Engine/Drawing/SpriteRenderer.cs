namespace Pelmora.Engine;

public enum DrawMode
{
    Simple,
    Sliced,
    Tiled,
}

/// <summary>Shows a sprite in the world at 100 pixels a unit.</summary>
public sealed unsafe class SpriteRenderer : Drawable
{
    // Most sprites of a place stand still: their corners are kept from the last drawing.
    private QuadCopy kept;
    private bool isKept;

    /// <summary>What is shown; none shows nothing, while layer and order keep their meaning for others to read.</summary>
    public Sprite? Sprite { get; set => Reshape(ref field, value); }

    public Color Color { get; set => Repaint(ref field, value); } = Color.White;

    public ColorShift Shift { get; set => Repaint(ref field, value); } = ColorShift.Neutral;

    public DrawMode Mode { get; set => Reshape(ref field, value); }

    /// <summary>The size in units for sliced and tiled drawing; none means the sprite's own.</summary>
    public Vector2? Size { get; set => Reshape(ref field, value); }

    public override (Vector2 From, Vector2 To) LocalBounds
    {
        get
        {
            if (Sprite is null)
            {
                return default;
            }

            Vector2 shown = Mode == DrawMode.Simple ? Sprite.Units : Size ?? Sprite.Units;
            Vector2 from = -Sprite.Pivot * shown;
            return (from, from + shown);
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
        if (Sprite is null || Color.A <= 0)
        {
            return;
        }

        if (Mode != DrawMode.Simple && Size is not null)
        {
            (Vector2 from, Vector2 to) = LocalBounds;
            if (Mode == DrawMode.Tiled)
            {
                painter.Tiled(Sprite, from, to - from, Color);
            }
            else
            {
                painter.Sliced(Sprite, from, to - from, Color, 1 / Pelmora.Engine.Sprite.PixelsPerUnit);
            }
        }
        else if (Object.Canvas is not null)
        {
            painter.Sprite(Sprite, Matrix3x2.Identity, Color, Shift);
        }
        else
        {
            if (!isKept)
            {
                Keep(painter);
            }

            painter.Again(Sprite.Texture, kept);
        }
    }

    internal override void Moved()
    {
        isKept = false;
        base.Moved();
    }

    private void Reshape<T>(ref T kept, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(kept, value))
        {
            kept = value;
            Moved();
        }
    }

    private void Repaint<T>(ref T kept, T value)
    {
        kept = value;
        isKept = false;
    }

    private void Keep(Painter painter)
    {
        Sprite!.Texture.Upload();
        fixed (QuadCopy* at = &kept)
        {
            Painter.Write((Vertex*)at, Sprite, painter.Matrix, Color.ToBytes(), new PackedShift(Shift));
        }

        isKept = true;
    }
}
