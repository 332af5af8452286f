namespace Pelmora.Artwork.Places.Holidays;

/// <summary>Lanterns of paper, on strings and on the water. They keep their colours at any hour.</summary>
internal static class PaperLanterns
{
    public static readonly Tint[] Papers = ["F8684C", "FFC84C", "F888B0", "70C8E8", "FF9C48"];

    /// <summary>A round lantern that hangs from a point.</summary>
    public static void PaperLantern(this Easel g, Spot hook, double radius, Tint paper)
    {
        using Easel.Lit own = g.In(null);
        using Easel.Held here = g.Standing(hook + new Spot(0, radius * 1.1), radius / 20);
        g.Halo(0, 0, 64, paper.Mix(Strokes.Lamplight, 0.6), 0.55);
        g.Draw(Shape.Oval(0, 0, 20, 19),
            Fade.Around(0, 2, 24, 23, (0, "FFFBD8", 1), (0.5, paper.Light(0.3), 1), (1, paper, 1)), paper.Ink, 40 / radius);
        g.Stroke(Shape.Oval(0, 0, 7, 19).Add(Shape.Oval(0, 0, 14.5, 19)), paper.Deep, 24 / radius, 0.55);
        g.Fill(Shape.Box(-8, -22, 16, 5, 1.5).Add(Shape.Box(-8, 17, 16, 5, 1.5)), "6A3C44");
        g.Fill(Shape.Line(0, 21, 3.4, 36, -3.4, 36).Close(), Papers[0]);
    }

    public static void LanternString(this Easel g, Spot from, Spot to, double sag = 44)
    {
        g.Cord(from, to, sag);
        int count = Math.Max(3, (int)((to - from).Length / 84));
        for (int i = 1; i < count; i++)
        {
            g.PaperLantern(Spot.Slack(from, to, sag, (double)i / count), 20, Papers[(i + count) % Papers.Length]);
        }
    }

    /// <summary>A paper lotus with a candle, and its light on the water.</summary>
    public static void Lotus(this Easel g, Spot at, double size, Tint paper)
    {
        using Easel.Lit own = g.In(null);
        using Easel.Held here = g.Standing(at, size);
        for (int i = 0; i < 4; i++)
        {
            g.Stroke(Shape.Line(-30 + (i * 7), 20 + (i * 12), 30 - (i * 5), 20 + (i * 12)), Strokes.Lamplight, 5, 0.6 - (i * 0.13));
        }

        g.Inked(Shape.Oval(0, 2, 42, 14), "5C9C78", 1.6);
        g.Halo(0, -18, 96, Strokes.Lamplight, 0.65);
        foreach (float angle in (ReadOnlySpan<float>)[0, -32, 32, -68, 68])
        {
            using Easel.Held petal = g.Shift(default);
            g.Canvas.RotateDegrees(angle);
            g.Draw(new Shape().From(0, 2).Bend(-20, -10, -12, -34, 0, -46).Bend(12, -34, 20, -10, 0, 2).Close(),
                Fade.Along(0, 0, 0, -46, (0, "FFFBD8", 1), (1, paper, 1)), paper.Ink, 1.5);
        }
    }
}
