using System.Numerics;

namespace Pelmora.Engine;

public enum DrawMode
{
    Simple,
    Sliced,
    Tiled,
}

/// <summary>Shows a sprite in the world at 100 pixels a unit.</summary>
public sealed class SpriteRenderer : Drawable
{
    private Sprite? sprite;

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

    public Color Color { get; set; } = Color.White;

    public ColorShift Shift { get; set; } = ColorShift.Neutral;

    public DrawMode Mode { get; set; }

    /// <summary>The size in units for sliced and tiled drawing; none means the sprite's own.</summary>
    public Vector2? Size { get; set; }

    public override (Vector2 From, Vector2 To) LocalBounds
    {
        get
        {
            if (sprite is null)
            {
                return default;
            }

            Vector2 size = Size ?? sprite.Units;
            Vector2 from = -sprite.Pivot * size;
            return (from, from + size);
        }
    }

    public override void Draw(Painter painter)
    {
        if (sprite is null)
        {
            return;
        }

        painter.Sprite(sprite, Matrix3x2.Identity, Color, Shift);
    }
}
