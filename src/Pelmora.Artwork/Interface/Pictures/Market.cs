/*
 * Paints trade scenes straight onto a canvas, inside a rectangle given by the caller. Scales,
 * cauldron and opened present are written in fixed drawing units and handed as a delegate to
 * Fitted, which moves and stretches the canvas before running it. Counter and confetti reckon in
 * the canvas's own units from the rectangle's edges. Depth comes only from the order of the calls,
 * as later shapes cover earlier ones, so moving a line changes what lies in front.
 */
using Pelmora.Artwork.Kit;
using static System.FormattableString;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>Where things change hands: a counter with its scales, the witch's cauldron, a present that has just been opened.</summary>
public static class Market
{
    private static readonly Hue wood = Hue.Of("brown");
    private static readonly Hue brass = Hue.Of("butter");
    private static readonly Hue honey = Hue.Of("honey");
    private static readonly string[] colours = ["butter", "coral", "mint", "rose", "white", "lilac"];

    /// <summary>A front of upright planks under a thick top.</summary>
    public static void Counter(SKCanvas canvas, SKRect at)
    {
        const float Top = 16;
        canvas.Save();
        // The clip begins 20 above the counter but ends at its lower edge, so its rounded corners
        // show only at the foot. It also cuts off the fill below, which starts 4 lower at full
        // height and would stick out.
        canvas.ClipPath(Felt.Rect(at.Left, at.Top - 20, at.Width, at.Height + 20, 13), SKClipOperation.Intersect, true);
        Felt.FillDown(canvas, Felt.Rect(at.Left, at.Top + 4, at.Width, at.Height, 0), wood.Light, wood.Base);
        // Seams stand 42 apart, the first 40 in. A counter 200 wide gets them at 40, 82, 124 and
        // 166, which makes five planks.
        for (float x = at.Left + 40; x < at.Right; x += 42)
        {
            // Path text needs a point in its decimals. Without Invariant a culture with decimal
            // commas would spoil the numbers.
            Felt.Line(canvas, Felt.Parse(Invariant($"M{x} {at.Top + Top}V{at.Bottom}")), wood.Shadow.WithAlpha(130), 2);
        }

        Felt.Fill(canvas, Felt.Rect(at.Left, at.Top + Top, at.Width, 7, 0), wood.Line.WithAlpha(70));
        canvas.Restore();
        // The top comes after Restore because it juts out 6 on either side, where the clip would
        // cut it.
        Felt.Shape(canvas, Felt.Rect(at.Left - 6, at.Top, at.Width + 12, Top, 6), honey, 4, 2.4f);
    }

    /// <summary>Scales in balance, with the two things named in their pans.</summary>
    public static void Scales(SKCanvas canvas, SKRect at, string[] things) => Fitted(canvas, at, new SKSize(150, 140), () =>
    {
        Felt.Shape(canvas, Felt.Rect(70, 18, 10, 108, 4), brass, 2, 2.2f);
        Felt.Shape(canvas, Felt.Parse("M46 137q0-18 29-18t29 18Z"), brass, 3, 2.4f);
        foreach ((int i, string thing) in things.Index())
        {
            // Two things land at 31 and 119, under the ends of the beam. A third would hang at
            // 207, outside the 150 units of the drawing.
            float x = 31 + (88 * i);
            Felt.Line(canvas, Felt.Parse(Invariant($"M{x - 26} 88L{x} 28L{x + 26} 88")), brass.Line, 2);
            IconBook.Draw(canvas, thing, x, 72, 42);
            // Painted after the thing, so that the pan's front hides its lowest edge and the thing
            // sits in the pan.
            Felt.Shape(canvas, Felt.Parse(Invariant($"M{x - 29} 88h58q-4 17-29 17t-29-17Z")), brass, 3, 2.2f);
        }

        Felt.Shape(canvas, Felt.Thick(Felt.Parse("M29 27Q75 11 121 27"), 8), brass, 2, 2.2f);
        Felt.Shape(canvas, Felt.Oval(75, 17, 10, 10), Hue.Of("coral"), 2, 2.2f);
    });

    /// <summary>A pot that boils over.</summary>
    public static void Cauldron(SKCanvas canvas, SKRect at) => Fitted(canvas, at, new SKSize(150, 130), () =>
    {
        Hue iron = Hue.Of("night");
        Hue brew = Hue.Of("mint");
        Felt.Shape(canvas, Felt.Thick(Felt.Parse("M92 50L119 8"), 8), wood, 2, 2.2f);
        foreach (float x in (float[])[20, 130])
        {
            Felt.Shape(canvas, Felt.Thick(Felt.Oval(x, 72, 10, 11), 5), brass, 1, 2);
        }

        Felt.Shape(canvas, Felt.Parse("M36 54C8 84 30 119 75 119S142 84 114 54Z"), iron, 8, 3);
        Felt.Shape(canvas, Felt.Rect(24, 46, 102, 15, 7), iron, 3, 2.6f);
        Felt.Shape(
            canvas,
            Felt.Parse(
                "M32 48q2-14 17-11q9-13 23-5q14-9 24 3q19-3 22 13q0 7-12 6v12a6 6 0 0 1-12 0v-10H60v19a7 7 0 0 1-14 0V54q-14 1-14-6Z"),
            brew, 3, 2.4f);
        foreach ((float x, float y, float radius) in ((float, float, float)[])[(52, 21, 7), (76, 12, 9), (95, 19, 4), (37, 10, 4)])
        {
            Felt.Shape(canvas, Felt.Oval(x, y, radius, radius), brew, 1.5f, 2);
        }

        Felt.Shape(canvas, Felt.Star(80, 85, 12), brass, 1.5f, 1.8f);
        foreach ((float x, float size) in ((float, float)[])[(50, 28), (100, 28), (75, 32)])
        {
            // Subtracting half the size puts the feet of all flames at 129: size 28 is centred at
            // 115, size 32 at 113. The large one comes last and stands in front.
            IconBook.Draw(canvas, "flame", x, 129 - (size / 2), size);
        }
    });

    /// <summary>An open box with its lid beside it. The prize stands on the tissue paper, at the upper edge.</summary>
    public static void Unwrapping(SKCanvas canvas, SKRect at) => Fitted(canvas, at, new SKSize(320, 130), () =>
    {
        Hue card = Hue.Of("lilac");
        Felt.Fill(canvas, Felt.Oval(160, 122, 140, 8), Hue.Of("night").Line.WithAlpha(70));
        Felt.Shape(canvas, Felt.Parse("M84 40L100 14H236L252 40Z"), Hue.Of("violet"), 2, 2.6f);
        Felt.Shape(canvas, Felt.Parse("M90 42L70 12l28 7l6-19l22 14l42-5l42 5l22-14l6 19l28-7l-20 30Z"), Hue.Of("cream"), 4, 2.2f);
        Felt.Shape(canvas, Felt.Parse("M84 38H252L246 122H90Z"), card, 7, 3);
        Felt.Seam(canvas, Felt.Parse("M94 47H242L238 113H98Z"), card.Light);
        Felt.Shape(canvas, Felt.Rect(155, 38, 26, 84, 0), brass, 2, 2.2f);
        Felt.Shape(canvas, Felt.Thick(Felt.Parse("M246 108c22 16 50 8 44-10s-28-2-12 14q14 12 32 4"), 8), brass, 2, 2);
        // From here on the lid is drawn as if it lay level, and the canvas tips it about its
        // middle. The turn is undone only when Fitted ends, so anything added below would be
        // tipped too.
        canvas.RotateDegrees(-66, 56, 72);
        IconBook.Draw(canvas, "bow", 56, 46, 50);
        Felt.Shape(canvas, Felt.Rect(4, 60, 104, 25, 5), card, 4, 2.8f);
        Felt.Shape(canvas, Felt.Rect(45, 60, 22, 25, 0), brass, 2, 2.2f);
    });

    /// <summary>Scraps of paper and stars, thrown about an area.</summary>
    public static void Confetti(SKCanvas canvas, SKRect at, int count)
    {
        // The seed comes from place and count, so the same area with the same count gets the same
        // scraps on every repaint.
        var chance = new Random((int)(at.Left + at.Top) + count);
        for (int i = 0; i < count; i++)
        {
            // Steps of the golden ratio leave neither clumps nor holes.
            float x = at.Left + (at.Width * ((0.3f + (i * 0.618f)) % 1));
            // Each scrap has a level of its own: 4 scraps in a height of 100 lie at 12.5, 37.5,
            // 62.5 and 87.5. With a count of zero the loop does not run, so nothing is divided by
            // zero.
            float y = at.Top + (at.Height * (i + 0.5f) / count);
            canvas.Save();
            canvas.RotateDegrees(chance.Next(180), x, y);
            using SKPath scrap =
                i % 3 == 0 ? Felt.Star(x, y, 8) : i % 3 == 1 ? Felt.Rect(x - 6, y - 3, 12, 6, 2) : Felt.Oval(x, y, 3.5f, 3.5f);
            Felt.Fill(canvas, scrap, Hue.Of(colours[chance.Next(colours.Length)]).Base);
            canvas.Restore();
        }
    }

    private static void Fitted(SKCanvas canvas, SKRect at, SKSize drawn, Action draw)
    {
        using SKAutoCanvasRestore place = canvas.At(at.Left, at.Top);
        // Width and height are stretched separately, pen widths included. Scales drawn in 150 by
        // 140 and put into 300 by 140 become twice as wide but no higher, so callers keep the
        // proportions if nothing is to look squashed.
        canvas.Scale(at.Width / drawn.Width, at.Height / drawn.Height);
        draw();
    }
}
