namespace Pelmora.Engine;

/// <summary>A letter's picture and the place of its lower left corner, counted in pixels from the text's upper left corner, y up.</summary>
internal readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Position);

/// <summary>The pictures of a text's letters at the size in which it was drawn last.</summary>
internal sealed class GlyphRun(TextLayout text)
{
    private int atlas = -1;
    private bool upright;
    private float lastScale;
    private float size;

    public PlacedGlyph[] Glyphs { get; } = new PlacedGlyph[text.GlyphCount];

    public int Count { get; private set; }

    /// <summary>The letters are drawn pixel for pixel.</summary>
    public bool IsCrisp { get; private set; }

    /// <summary>Pixels of the letters' pictures per unit of the text.</summary>
    public float Scale { get; private set; }

    public void Prepare(float scale, bool isUpright)
    {
        // While a text grows or shrinks it borrows the letters of a size nearby; at rest it gets its own.
        bool steady = isUpright && (lastScale == 0 || lastScale == scale);
        float wanted = text.Style.Size * scale;
        lastScale = scale;
        float exact = steady ? GlyphAtlas.ExactSize(wanted) : GlyphAtlas.SizeNear(wanted);
        if (exact == size && steady == IsCrisp && isUpright == upright && atlas == GlyphAtlas.Generation)
        {
            return;
        }

        IsCrisp = steady;
        upright = isUpright;
        size = exact;
        Scale = steady ? scale : exact / text.Style.Size;
        Fill();
    }

    private void Fill()
    {
        Count = 0;
        if (size < 1)
        {
            return;
        }

        foreach (PlacedLetter letter in text.Letters)
        {
            float x = letter.X * Scale;
            float y = (letter.Rise - text.Baseline(letter.Line)) * Scale;
            int phase = 0;
            if (IsCrisp)
            {
                // Quarters of a pixel keep the distances even at small sizes.
                float quarters = MathF.Round(x * GlyphAtlas.Phases);
                x = MathF.Floor(quarters / GlyphAtlas.Phases);
                phase = (int)(quarters - (x * GlyphAtlas.Phases));
                y = MathF.Round(y);
            }

            Glyph glyph = GlyphAtlas.Find(letter, size, phase, text.Style.Bold);
            if (glyph.Picture is not null)
            {
                Glyphs[Count++] = new PlacedGlyph(glyph, new Vector2(x, y) + glyph.Corner);
            }
        }

        atlas = GlyphAtlas.Generation;
    }
}
