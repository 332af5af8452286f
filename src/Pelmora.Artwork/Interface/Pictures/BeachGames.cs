/*
 * Paints the backgrounds of the beach games, each method a scene or strip of its own within the
 * given rectangle. They work from back to front and rely on later shapes, or on a rounded clip, to
 * hide what sticks out. Waves and grains follow fixed rules or a fixed seed, so the same rectangle
 * gives the same picture.
 */
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>Sky, water, planks and sand for the games of the beach.</summary>
public static class BeachGames
{
    private const float Corner = 12;

    private static readonly Hue sea = Hue.Of("felt");

    /// <summary>Open water under a morning sky; the horizon lies so far below the top.</summary>
    public static void Bay(SKCanvas canvas, SKRect at, float horizon)
    {
        using SKPath view = Felt.Rect(at.Left, at.Top, at.Width, at.Height, Corner);
        using SKAutoCanvasRestore inside = canvas.Inside(view);
        float line = at.Top + horizon;
        Felt.FillDown(canvas, Felt.Rect(at.Left, at.Top, at.Width, horizon, 0), new SKColor(0xFF8FD0F0), new SKColor(0xFFFFF0CE));
        // Both hills are whole ovals centred on the horizon; the water painted after them hides
        // their lower halves.
        Felt.Fill(canvas, Felt.Oval(at.Left + (at.Width * 0.2f), line, at.Width * 0.3f, horizon * 0.24f), Hue.Of("mint").Base);
        Felt.Fill(canvas, Felt.Oval(at.Left + (at.Width * 0.02f), line, at.Width * 0.2f, horizon * 0.36f), Hue.Of("mint").Shadow);
        Felt.FillDown(canvas, Felt.Rect(at.Left, line, at.Width, at.Bottom - line, 0), sea.Light, sea.Shadow);
        int row = 0;
        for (float y = line + 14; y < at.Bottom; y += 30)
        {
            // Shifts each row so that the waves do not line up: the first three start at 7, 54 and
            // -9 from the left edge.
            for (float x = at.Left + (++row * 47 % 110) - 40; x < at.Right; x += 110)
            {
                Felt.Line(canvas, Felt.Moved(Felt.Parse("M0 0q9 -7 18 0t18 0"), x, y), SKColors.White.WithAlpha(90), 2.5f);
            }
        }
    }

    /// <summary>Pale water at the foot of a card.</summary>
    public static void Ripples(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore inside = canvas.Inside(Felt.Rect(at.Left, at.Top - 40, at.Width, at.Height + 40, Corner));
        // Each layer starts lower, further left and a little stronger than the one before. Six
        // arcs of 34 make 204, so the last layer, moved left by 46, reaches 158 across. The clip
        // begins 40 higher, which leaves only the lower corners rounded.
        foreach ((float lift, byte strength) in ((float, byte)[])[(8, 70), (26, 80), (46, 90)])
        {
            using SKPath water = Felt.Parse(FormattableString.Invariant(
                $"M{at.Left - lift} {at.Top + lift}q17 -9 34 0t34 0t34 0t34 0t34 0t34 0V{at.Bottom}H{at.Left - lift}Z"));
            Felt.Fill(canvas, water, Hue.Of("sky").Base.WithAlpha(strength));
        }
    }

    /// <summary>A deck of planks on posts, which stand in the water below it.</summary>
    public static void Pier(SKCanvas canvas, SKRect at)
    {
        const float PostLength = 16;
        Hue[] woods = [Hue.Of("#C8935A"), Hue.Of("#D6A46A")];
        // Four posts, 22 in from both ends: at a width of 366 they start at 22, 122, 222 and 322.
        // The width must be above 66 for the step to be positive.
        for (float x = at.Left + 22; x < at.Right; x += (at.Width - 66) / 3)
        {
            Felt.Shape(canvas, Felt.Rect(x, at.Top - 14, 22, at.Height + 12, 7), Hue.Of("brown"), 3, 2.4f);
        }

        // Planks are about 50 wide and stretched to fill the deck: 366 gives 7 of about 52.3.
        int planks = (int)MathF.Round(at.Width / 50);
        float wide = at.Width / planks;
        for (int plank = 0; plank < planks; plank++)
        {
            float x = at.Left + (plank * wide);
            // Painted over the posts, and ends 16 above the bottom so that their feet show.
            Felt.Shape(canvas, Felt.Rect(x, at.Top, wide, at.Height - PostLength, 5), woods[plank % 2], 3, 2.2f);
            foreach (float y in (float[])[at.Top + 10, at.Bottom - PostLength - 11])
            {
                Felt.Fill(canvas, Felt.Oval(x + (wide / 2), y, 2.4f, 2.4f), Hue.Of("brown").Line);
            }
        }
    }

    /// <summary>Sand that the sea runs up on, so far down from the top.</summary>
    public static void Sand(SKCanvas canvas, SKRect at, float shore)
    {
        using SKPath view = Felt.Rect(at.Left, at.Top, at.Width, at.Height, Corner);
        using SKAutoCanvasRestore inside = canvas.Inside(view);
        Felt.FillDown(canvas, view, new SKColor(0xFFF6DFA8), new SKColor(0xFFEFCB86));
        var dice = new Random(7);
        for (int grain = 0; grain < 260; grain++)
        {
            float size = 1 + (1.4f * dice.NextSingle());
            using SKPath speck = Felt.Oval(at.Left + (dice.NextSingle() * at.Width),
                at.Top + (dice.NextSingle() * at.Height), size, size * 0.8f);
            Felt.Fill(canvas, speck, new SKColor(grain % 3 == 0 ? 0xB0FFF6DC : 0x70C8964E));
        }

        using SKPath tide = Felt.Moved(Felt.Parse("M-40 0q40 14 80 0" + string.Concat(Enumerable.Repeat("t80 0", 10)) + "v-200H-40Z"),
            at.Left, at.Top + shore);
        // The shadow goes first, moved right and down, so that only a rim shows below the water.
        // The tide reaches 840 across and 200 up from the shore, which limits the view it can
        // cover.
        Felt.Fill(canvas, Felt.Moved(tide, 10, 12), new SKColor(0x50C8964E));
        Felt.FillDown(canvas, tide, sea.Line, sea.Light);
        // The line follows the whole outline; its top and sides stay out of sight only while they
        // lie outside the clip.
        Felt.Line(canvas, tide, SKColors.White, 6);
    }
}
