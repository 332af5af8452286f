using System.Numerics;

namespace Pelmora.Engine;

/// <summary>What drawables draw with. Everything lands in one batch where it can.</summary>
public sealed class Painter
{
    /// <summary>From the drawable's own space to the screen's pixels. A drawable may set it for its parts; it is put back afterwards.</summary>
    public Matrix3x2 Matrix { get; set; } = Matrix3x2.Identity;

    /// <summary>Multiplied into every colour.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>A sprite at its own size in units, with its pivot on the matrix's origin.</summary>
    public void Sprite(Sprite sprite, in Matrix3x2 place, Color color) => Sprite(sprite, place, color, ColorShift.Neutral);

    public void Sprite(Sprite sprite, in Matrix3x2 place, Color color, in ColorShift shift)
    {
    }

    /// <summary>A sprite stretched over a rectangle of the own space, whatever its pivot.</summary>
    public void Stretched(Sprite sprite, Vector2 from, Vector2 size, Color color)
    {
    }

    /// <summary>A sprite whose borders keep their size (times the scale) while its middle is stretched.</summary>
    public void Sliced(Sprite sprite, Vector2 from, Vector2 size, Color color, float borderScale = 1)
    {
    }

    public void Fill(Vector2 from, Vector2 size, Color color)
    {
    }

    public void Line(Vector2 from, Vector2 to, float width, Color color)
    {
    }

    /// <summary>A laid-out text whose upper left corner lies at the given place.</summary>
    public void Text(TextLayout text, Vector2 upperLeft, Color color)
    {
    }
}
