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
    private Sprite? sprite;
    private Color color = Color.White;
    private ColorShift shift = ColorShift.Neutral;
    private DrawMode mode;
    private Vector2? size;

    // Most sprites of a place stand still: their corners are kept from the last drawing.
    private QuadCopy kept;
    private bool isKept;

    /// <summary>What is shown; none shows nothing, while layer and order keep their meaning for others to read.</summary>
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite != value)
            {
                sprite = value;
                Moved();
            }
        }
    }

    public Color Color
    {
        get => color;
        set
        {
            color = value;
            isKept = false;
        }
    }

    public ColorShift Shift
    {
        get => shift;
        set
        {
            shift = value;
            isKept = false;
        }
    }

    public DrawMode Mode
    {
        get => mode;
        set
        {
            mode = value;
            Moved();
        }
    }

    /// <summary>The size in units for sliced and tiled drawing; none means the sprite's own.</summary>
    public Vector2? Size
    {
        get => size;
        set
        {
            size = value;
            Moved();
        }
    }

    public override (Vector2 From, Vector2 To) LocalBounds
    {
        get
        {
            if (sprite is null)
            {
                return default;
            }

            Vector2 shown = mode == DrawMode.Simple ? sprite.Units : size ?? sprite.Units;
            Vector2 from = -sprite.Pivot * shown;
            return (from, from + shown);
        }
    }

    public override void AddTextures(ISet<Texture> shown)
    {
        if (sprite is not null)
        {
            shown.Add(sprite.Texture);
        }
    }

    public override void Draw(Painter painter)
    {
        if (sprite is null || color.A <= 0)
        {
            return;
        }

        if (mode != DrawMode.Simple && size is not null)
        {
            (Vector2 from, Vector2 to) = LocalBounds;
            if (mode == DrawMode.Tiled)
            {
                painter.Tiled(sprite, from, to - from, color);
            }
            else
            {
                painter.Sliced(sprite, from, to - from, color, 1 / Pelmora.Engine.Sprite.PixelsPerUnit);
            }
        }
        else if (Object.Canvas is not null)
        {
            painter.Sprite(sprite, Matrix3x2.Identity, color, shift);
        }
        else
        {
            if (!isKept)
            {
                Keep(painter);
            }

            painter.Again(sprite.Texture, kept);
        }
    }

    internal override void Moved()
    {
        isKept = false;
        base.Moved();
    }

    private void Keep(Painter painter)
    {
        sprite!.Texture.Upload();
        fixed (QuadCopy* at = &kept)
        {
            Painter.Write((Vertex*)at, sprite, painter.Matrix, color.ToBytes(), new PackedShift(shift));
        }

        isKept = true;
    }
}
