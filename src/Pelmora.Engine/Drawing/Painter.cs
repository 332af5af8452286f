namespace Pelmora.Engine;

/// <summary>What drawables draw with. Everything lands in one batch where it can.</summary>
public sealed unsafe class Painter
{
    private const uint LeastAlpha = 1u << 24;

    private Recording recording = null!;

    /// <summary>Pixels per unit of the space that <see cref="Matrix"/> leads to, and the pixel where that space begins.</summary>
    private float pixelScale = 1;
    private Vector2 pixelStart;

    internal Painter()
    {
    }

    /// <summary>From the drawable's own space to the world's (or the screen's pixels). A drawable may set it for its parts.</summary>
    public Matrix3x2 Matrix { get; set; } = Matrix3x2.Identity;

    /// <summary>A sprite at its own size in units, with its pivot on the matrix's origin.</summary>
    public void Sprite(Sprite sprite, in Matrix3x2 place, Color color, in ColorShift shift) =>
        Sprite(sprite, place * Matrix, color.ToBytes(), new PackedShift(shift));

    /// <summary>A sprite stretched over a rectangle of the own space, whatever its pivot.</summary>
    public void Stretched(Sprite sprite, Vector2 from, Vector2 size, Color color) =>
        Part(sprite.Texture, from, size, sprite.TextureFrom, sprite.TextureTo, color.ToBytes());

    /// <summary>A sprite whose borders keep their size (times the scale) while its middle is stretched.</summary>
    public void Sliced(Sprite sprite, Vector2 from, Vector2 size, Color color, float borderScale = 1)
    {
        // Borders that don't fit shrink together.
        Vector4 border = sprite.Border * borderScale;
        float wide = border.X + border.Z;
        float high = border.Y + border.W;
        float fit = MathF.Min(1, MathF.Min(wide > size.X ? size.X / wide : 1, high > size.Y ? size.Y / high : 1));
        border *= fit;
        Vector2 step = (sprite.TextureTo - sprite.TextureFrom) / sprite.Size;
        uint bytes = color.ToBytes();
        Span<float> x = [0, border.X, size.X - border.Z, size.X];
        Span<float> y = [0, border.Y, size.Y - border.W, size.Y];
        Span<float> u = [0, sprite.Border.X, sprite.Size.X - sprite.Border.Z, sprite.Size.X];
        Span<float> v = [0, sprite.Border.Y, sprite.Size.Y - sprite.Border.W, sprite.Size.Y];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var low = new Vector2(x[column], y[row]);
                var part = new Vector2(x[column + 1], y[row + 1]) - low;
                if (part.X > 0 && part.Y > 0)
                {
                    Part(
                        sprite.Texture,
                        from + low,
                        part,
                        sprite.TextureFrom + (new Vector2(u[column], v[row]) * step),
                        sprite.TextureFrom + (new Vector2(u[column + 1], v[row + 1]) * step),
                        bytes);
                }
            }
        }
    }

    /// <summary>A sprite repeated at its own size in units from the lower left corner on; the last ones are cut.</summary>
    public void Tiled(Sprite sprite, Vector2 from, Vector2 size, Color color)
    {
        Vector2 tile = sprite.Units;
        if (tile.X <= 0 || tile.Y <= 0)
        {
            return;
        }

        uint bytes = color.ToBytes();
        for (float y = 0; y < size.Y - 1e-4f; y += tile.Y)
        {
            for (float x = 0; x < size.X - 1e-4f; x += tile.X)
            {
                var at = new Vector2(x, y);
                Vector2 part = Vector2.Min(tile, size - at);
                Vector2 end = sprite.TextureFrom + ((sprite.TextureTo - sprite.TextureFrom) * part / tile);
                Part(sprite.Texture, from + at, part, sprite.TextureFrom, end, bytes);
            }
        }
    }

    public void Fill(Vector2 from, Vector2 size, Color color) =>
        Part(Texture.White, from, size, new Vector2(0.5f), new Vector2(0.5f), color.ToBytes());

    public void Line(Vector2 from, Vector2 to, float width, Color color)
    {
        Vector2 along = to - from;
        float length = along.Length();
        if (length > 0)
        {
            Vector2 side = new Vector2(-along.Y, along.X) * (width / length);
            Matrix3x2 m = Matrix;
            Quad(
                Texture.White,
                Vector2.Transform(from - (side / 2), m),
                Vector2.TransformNormal(along, m),
                Vector2.TransformNormal(side, m),
                new Vector2(0.5f),
                new Vector2(0.5f),
                color.ToBytes(),
                PackedShift.None);
        }
    }

    /// <summary>A laid-out text whose upper left corner lies at the given place.</summary>
    public void Text(TextLayout text, Vector2 upperLeft, Color color)
    {
        if (text.GlyphCount == 0 || color.A <= 0)
        {
            return;
        }

        Matrix3x2 m = Matrix;
        var pixels = new Matrix3x2(m.M11 * pixelScale, m.M12 * pixelScale, m.M21 * pixelScale, m.M22 * pixelScale, 0, 0);
        float scale = MathF.Sqrt(MathF.Abs(pixels.GetDeterminant()));
        bool upright = pixels is { M12: 0, M21: 0, M11: > 0 } && MathF.Abs(pixels.M11 - pixels.M22) < scale * 1e-3f;
        GlyphRun run = text.Run(scale, upright);
        if (run.Count == 0)
        {
            return;
        }

        // Letters at their own size stand on whole pixels, else they would blur.
        Vector2 start = Vector2.Transform(upperLeft, m);
        if (run.IsCrisp)
        {
            Vector2 pixel = (start * pixelScale) + pixelStart;
            start = (new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixelStart) / pixelScale;
        }

        Vector2 across = run.IsCrisp ? new Vector2(1 / pixelScale, 0) : new Vector2(m.M11, m.M12) / run.Scale;
        Vector2 up = run.IsCrisp ? new Vector2(0, 1 / pixelScale) : new Vector2(m.M21, m.M22) / run.Scale;
        uint bytes = color.ToBytes();
        uint plain = Color.White.WithAlpha(color.A).ToBytes();
        for (int i = 0; i < run.Count; i++)
        {
            ref readonly PlacedGlyph placed = ref run.Glyphs[i];
            Glyph glyph = placed.Glyph;
            Quad(
                glyph.Picture!,
                start + (across * placed.Position.X) + (up * placed.Position.Y),
                across * glyph.Size.X,
                up * glyph.Size.Y,
                Vector2.UnitY,
                Vector2.UnitX,
                glyph.IsColored ? plain : bytes,
                PackedShift.None);
        }
    }

    /// <summary>Draws into a recording from now on, in its present space.</summary>
    internal void Begin(Recording into)
    {
        recording = into;
        pixelScale = into.Space.Scale;
        pixelStart = into.Space.Start;
        Matrix = Matrix3x2.Identity;
    }

    /// <summary>Draws a sprite with its colour and shift computed before: for drawables of many parts.</summary>
    internal void Sprite(Sprite sprite, in Matrix3x2 place, uint color, in PackedShift shift)
    {
        Vertex* at = recording.Quad(sprite.Texture);
        if (at != null)
        {
            Write(at, sprite, place, color, shift);
        }
    }

    /// <summary>Writes the corners of a sprite whose texture is on the graphics card already.</summary>
    internal static void Write(Vertex* at, Sprite sprite, in Matrix3x2 place, uint color, in PackedShift shift)
    {
        var across = new Vector2(place.M11, place.M12);
        var up = new Vector2(place.M21, place.M22);
        Vector2 corner = new Vector2(place.M31, place.M32) + (across * sprite.Corner.X) + (up * sprite.Corner.Y);
        (Vector2 from, Vector2 to) = sprite.OnCard;
        Write(at, corner, across * sprite.Units.X, up * sprite.Units.Y, from, to, color, shift, sprite.Texture);
    }

    /// <summary>Draws a kept quad again, unchanged.</summary>
    internal void Again(Texture texture, in QuadCopy quad)
    {
        Vertex* at = recording.Quad(texture);
        if (at != null)
        {
            *(QuadCopy*)at = quad;
        }
    }

    private static void Write(
        Vertex* at, Vector2 corner, Vector2 across, Vector2 up, Vector2 cardFrom, Vector2 cardTo,
        uint color, in PackedShift shift, Texture texture)
    {
        if (texture.CardKept is var (least, most) && cardTo - cardFrom is { X: not 0, Y: not 0 } stretch)
        {
            (Vector2 first, Vector2 last) = (Vector2.Clamp(cardFrom, least, most), Vector2.Clamp(cardTo, least, most));
            (Vector2 skipped, Vector2 rest) = ((first - cardFrom) / stretch, (last - first) / stretch);
            corner += (across * skipped.X) + (up * skipped.Y);
            (across, up, cardFrom, cardTo) = (across * rest.X, up * rest.Y, first, last);
        }

        var vertex = new Vertex
        {
            Position = corner,
            Place = cardFrom,
            Color = color,
            Tint = shift.Tint,
            Shift = shift.Parts,
            Kind = shift.Kind | (texture.Handle << PackedShift.TextureBits),
        };
        at[0] = vertex;
        vertex.Position = corner + across;
        vertex.Place.X = cardTo.X;
        at[1] = vertex;
        vertex.Position += up;
        vertex.Place.Y = cardTo.Y;
        at[2] = vertex;
        vertex.Position = corner + up;
        vertex.Place.X = cardFrom.X;
        at[3] = vertex;
    }

    private void Part(Texture texture, Vector2 from, Vector2 size, Vector2 textureFrom, Vector2 textureTo, uint color)
    {
        Matrix3x2 m = Matrix;
        Quad(
            texture,
            Vector2.Transform(from, m),
            new Vector2(m.M11, m.M12) * size.X,
            new Vector2(m.M21, m.M22) * size.Y,
            textureFrom,
            textureTo,
            color,
            PackedShift.None);
    }

    private void Quad(
        Texture texture, Vector2 corner, Vector2 across, Vector2 up, Vector2 textureFrom, Vector2 textureTo,
        uint color, in PackedShift shift)
    {
        // Many elements only take taps and show nothing.
        Vertex* at = color < LeastAlpha ? null : recording.Quad(texture);
        if (at != null)
        {
            Vector2 from = texture.CardFrom;
            Vector2 size = texture.CardSize;
            Write(at, corner, across, up, from + (textureFrom * size), from + (textureTo * size), color, shift, texture);
        }
    }
}
