/*
 * Offers the props from which the scenes of Festivals and NewsPictures are built, each drawn at
 * once on a shared canvas. Set is the way in: it clips and scales the canvas, passes a new Tableau
 * to the scene and restores the canvas afterwards, so a Tableau is of use only during that call.
 * The far edge of the floor lies 30 above Ground, and trees, tents and houses have their feet near
 * that edge, while actors and standing icons are placed on Ground itself. Nothing here is random,
 * so a scene of the same size comes out the same each time.
 */
using Pelmora.Artwork.Interface.Pictures;
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Festive;

/// <summary>A little scene seen from the front, with the props to set it. y points down; things stand on <see cref="Ground"/>.</summary>
internal sealed class Tableau(SKCanvas canvas, float width, float height, float ground)
{
    private static readonly string[] bright = ["coral", "butter", "mint", "sky", "rose", "lilac"];

    public SKCanvas Canvas => canvas;

    public float Width => width;

    public float Ground => ground;

    /// <summary>
    /// Sets a scene in a box with round corners. <paramref name="front"/> is how much ground lies before the actors' feet.
    /// </summary>
    public static void Set(SKCanvas canvas, SKRect at, float scale, float front, Action<Tableau> scene)
    {
        using SKAutoCanvasRestore inside = canvas.Inside(Felt.Rect(at.Left, at.Top, at.Width, at.Height, 14));
        // The move comes before the scaling, so that the corner of the box is taken in pixels and
        // not in scene units.
        canvas.Translate(at.Left, at.Top);
        canvas.Scale(scale);
        // The canvas multiplies by the scale, so the sizes are divided by it first, and it must be
        // above zero. As front is in pixels too, the strip of ground for the text keeps its height
        // at any scale.
        scene(new Tableau(canvas, at.Width / scale, at.Height / scale, (at.Height - front) / scale));
    }

    public void Sky(uint top, uint low)
    {
        // Fills the whole clip, also below the gradient, which stops at the far edge of the floor.
        // It covers whatever was drawn before, so Sky has to come first in a scene.
        canvas.DrawColor(new SKColor(low));
        Felt.FillDown(canvas, Felt.Rect(0, 0, width, ground - 30, 0), new SKColor(top), new SKColor(low));
    }

    /// <summary>Hills behind the ground, up to a height above it.</summary>
    public void Hills(uint colour, float high, float shift)
    {
        // Each piece is 150 wide, and "t" mirrors the curve before it, so crests and dips take
        // turns. A control point 44 up lifts the curve by only 22, which is why 22 is added below
        // to bring the crest to the height asked for. The four spare pieces make up for the start
        // at -shift: a width of 660 gives 8 pieces, 1200 units, enough for shifts up to 540.
        string line = string.Concat(Enumerable.Range(0, (int)(width / 150) + 4).Select(i => i == 0 ? "q75 -44 150 0" : "t150 0"));
        Felt.Fill(canvas, Path($"M{-shift} {ground - high + 22}{line}V{height}H{-shift}Z"), new SKColor(colour));
    }

    /// <summary>The ground, which darkens to the front, where words may be written on it.</summary>
    public void Floor(uint far, uint near, float bulge = 14) => Felt.FillDown(
        canvas, Path($"M0 {ground - 30}Q{width / 2} {ground - 30 - bulge} {width} {ground - 30}V{height}H0Z"),
        new SKColor(far), new SKColor(near));

    /// <summary>A room with striped paper and boards.</summary>
    public void Room(uint top, uint low)
    {
        Sky(top, low);
        for (float x = 8; x < width; x += 44)
        {
            Felt.Fill(canvas, Felt.Rect(x, 0, 20, ground, 0), SKColors.White.WithAlpha(34));
        }

        Floor(0xFFD9A56C, 0xFF7A4A2A, bulge: 0);
        Felt.Fill(canvas, Felt.Rect(0, ground - 38, width, 9, 0), Hue.Of("cream").Base);
        for (float x = -width; x < 2 * width; x += 70)
        {
            // The boards spread from the middle towards the viewer: in a width of 660, one that
            // starts at 430 ends 60 further right, and one at 230 ends 60 further left.
            Felt.Line(canvas, Path($"M{x} {ground - 29}L{x + ((x - (width / 2)) * 0.6f)} {height}"), Felt.Warm.WithAlpha(50), 2);
        }
    }

    public void Icon(string name, float x, float y, float size, float turn = 0) => IconBook.Draw(canvas, name, x, y, size, turn);

    /// <summary>An icon on the ground, or so far before it.</summary>
    public void Stand(string name, float x, float size, float before = 0) => Prop(canvas, name, x, ground + before, size);

    /// <summary>An icon that stands on the ground.</summary>
    public static void Prop(SKCanvas canvas, string name, float x, float foot, float size)
    {
        Felt.Fill(canvas, Felt.Oval(x, foot - 2, size * 0.4f, size * 0.08f), SKColors.Black.WithAlpha(40));
        // The icon's middle is lifted by 0.46 of its size, not by half, so it sinks slightly into
        // its shadow.
        IconBook.Draw(canvas, name, x, foot - (size * 0.46f), size);
    }

    /// <summary>Icons from edge to edge along the ground.</summary>
    public void Row(float step, float size, float before, params string[] names)
    {
        // The step must be above zero for the loop to end, and at least one name is needed, or the
        // remainder divides by zero. Every second icon sits 7 lower, and the tilt goes through -9,
        // 0 and 9. A width of 660 with a step of 47 gives 15 icons, the last centred just past the
        // edge and cut by the clip.
        for (int i = 0; (i * step) < width; i++)
        {
            Icon(names[i % names.Length], (i + 0.4f) * step, ground + before - (size / 2) + (i % 2 * 7), size, (i % 3 * 9) - 9);
        }
    }

    public void Put(Actor actor, float x, float tall, Gesture gesture, string? holds = null) =>
        actor.Draw(canvas, x, ground, tall, gesture, holds);

    /// <summary>It looks to the left if its height is negative.</summary>
    public void Pet(string fur, float x, float tall) => PetActor.Draw(canvas, x, ground, tall, fur);

    /// <summary>Calls for places that are strewn evenly over the sky.</summary>
    public void Strew(float roomEach, Action<float, float, int> draw)
    {
        // One call for each square of side roomEach: 660 by 280 with 70 gives 37.
        for (int i = 1; i <= width * ground / (roomEach * roomEach); i++)
        {
            // The remainder by 1 keeps the fraction of each product, and these two factors spread
            // the points evenly without clumps or visible rows. With a width of 660 and a ground
            // of 280, i = 1 falls at about 498, 148 and i = 2 at 336, 36. The places stop 20 above
            // the ground line.
            draw(i * 0.7548777f % 1 * width, i * 0.5698403f % 1 * (ground - 20), i);
        }
    }

    public void Stars() =>
        Strew(52, (x, y, i) => Felt.Fill(canvas, Felt.Star(x, y, 2.5f + (i % 3 * 1.4f), 4, 0.4f), new SKColor(0xD0FFF6DC)));

    public void Snow() =>
        Strew(34, (x, y, i) => Felt.Fill(canvas, Felt.Oval(x, y, 1.4f + (i % 3), 1.4f + (i % 3)), SKColors.White.WithAlpha(200)));

    public void Confetti() =>
        Strew(46, (x, y, i) => Felt.Line(canvas, Path($"M{x} {y}l{(i % 3 * 5) - 5} 5"), Hue.Of(bright[i % bright.Length]).Base, 4));

    public void Cloud(float x, float y, float scale) => Felt.Fill(
        canvas, Placed("M-36 14A14 14 0 0 1 -32 -12A20 20 0 0 1 4 -20A17 17 0 0 1 32 -6A11 11 0 0 1 34 14Z", x, y, scale),
        SKColors.White.WithAlpha(215));

    public void Glow(float x, float y, float radius) =>
        Marks.Glow(canvas, SKRect.Create(x - radius, y - radius, 2 * radius, 2 * radius), Hue.Of("butter"));

    public void Rays(float x, float y, float radius) =>
        Marks.Rays(canvas, SKRect.Create(x - radius, y - radius, 2 * radius, 2 * radius), Hue.Of("butter"));

    public void Moon(float x, float y, float radius)
    {
        Glow(x, y, radius * 2);
        Felt.Body(canvas, Felt.Oval(x, y, radius, radius), new SKColor(0xFFFFF3C4), new SKColor(0xFFF3DC9C), 3, 3);
        Felt.Fill(canvas, Felt.Oval(x - (radius * 0.3f), y - (radius * 0.25f), radius * 0.2f, radius * 0.2f), new SKColor(0xFFF3DC9C));
        Felt.Fill(canvas, Felt.Oval(x + (radius * 0.3f), y + (radius * 0.3f), radius * 0.13f, radius * 0.13f), new SKColor(0xFFF3DC9C));
    }

    public void Shape(string hue, FormattableString data) => Felt.Shape(canvas, Path(data), Hue.Of(hue), 3, 2.4f);

    public void Box(string hue, float x, float y, float w, float h, float radius = 5) =>
        Felt.Shape(canvas, Felt.Rect(x, y, w, h, radius), Hue.Of(hue), 3, 2.4f);

    public void Tree(float x, float tall, string leaves, string? blossom = null)
    {
        float scale = tall / 100;
        float foot = ground - 24;
        Felt.Shape(canvas, Placed("M-8 0Q-3 -20 -5 -52H5Q3 -20 8 0Z", x, foot, scale), Hue.Of("brown"), 2, 2.2f);
        const string Crown =
            "M-28 -42A17 17 0 0 1 -34 -72A20 20 0 0 1 -6 -93A19 19 0 0 1 27 -82A17 17 0 0 1 35 -54A15 15 0 0 1 12 -40A26 20 0 0 1 -28 -42Z";
        Felt.Shape(canvas, Placed(Crown, x, foot, scale), Hue.Of(leaves), 6, 2.4f);
        // Eleven specks fall inside the crown, between 28 left and right of the trunk and 47 to 85
        // above its foot, before scaling. Without a blossom they take the light shade of the
        // leaves.
        for (int i = 1; i < 12; i++)
        {
            (float dx, float dy) = ((i * 0.7548f % 1 * 56) - 28, -47 - (i * 0.5698f % 1 * 38));
            Felt.Fill(canvas, Felt.Oval(x + (dx * scale), foot + (dy * scale), 2.6f * scale, 2.1f * scale),
                Hue.Of(blossom ?? leaves).Light);
        }
    }

    /// <summary>A fir whose boughs bear snow.</summary>
    public void Fir(float x, float tall, bool trimmed = false)
    {
        const string Boughs = "M0 -54Q12 -24 37 -3L28 -1L25 7L16 3L9 10L0 5L-9 10L-16 3L-25 7L-28 -1L-37 -3Q-12 -24 0 -54Z";
        const string Twigs = "M-19 -10l-5 6M-10 -19l-5 7M-7 -5l-3 6M-1 -30l-3 7M2 -14l-1 7M8 -24l3 6M10 -8l2 6M18 -12l4 5";
        const string Drifts =
            "M-33 -5Q-23 -14 -15 -22Q-8 -21 -10 -14Q-13 -9 -17 -12Q-18 -4 -23 -7Q-27 -2 -33 -5ZM5 -39Q14 -25 19 -18Q16 -12 12 -18Q8 -17 8 -24Q2 -28 5 -39Z";
        float scale = tall / 100;
        float foot = ground - 20;
        Felt.Shape(canvas, Placed("M-5 0V-14H5V0Z", x, foot, scale), Hue.Of("brown"), 2, 2);
        // The tiers go from the bottom up, so each lies over the one below. They start 10, 37 and
        // 64 above the foot at sizes 1, 0.78 and 0.56, which puts the tip near 94, just under the
        // star at 96.
        for (int tier = 0; tier < 3; tier++)
        {
            (float y, float size) = (foot - ((10 + (tier * 27)) * scale), scale * (1 - (tier * 0.22f)));
            Felt.Shape(canvas, Placed(Boughs, x, y, size), Hue.Of("fir"), 4, 2.2f);
            Felt.Line(canvas, Placed(Twigs, x, y, size), Hue.Of("fir").Light, 1.8f * size);
            Felt.Fill(canvas, Placed(Drifts, x, y, size), SKColors.White);
            for (int ball = -1; trimmed && ball <= 1; ball++)
            {
                SKPath bauble = Felt.Oval(x + (ball * 17 * size), y - ((ball == 0 ? 11 : 7) * size), 3.4f * scale, 3.4f * scale);
                // The 4 that is added keeps the index from going below zero, as it would for the
                // left ball of the lowest tier: (0 - 1 + 4) % 4 = 3, which is "sky". Each tier
                // moves on by one, within the first four hues.
                Felt.Shape(canvas, bauble, Hue.Of(bright[(tier + ball + 4) % 4]), 1, 1.4f);
            }
        }

        if (trimmed)
        {
            Icon("star", x, foot - (96 * scale), 20 * scale);
        }
    }

    public void Fence(string hue)
    {
        Box(hue, -6, ground - 54, width + 12, 7, 2);
        for (float x = 4; x < width; x += 22)
        {
            Felt.Shape(canvas, Placed("M0 0V-32L6 -40L12 -32V0Z", x, ground - 28, 1), Hue.Of(hue), 2, 1.6f);
        }
    }

    /// <summary>A striped tent with a pennant.</summary>
    public void Tent(float x, float tall, string hue)
    {
        (float scale, float foot) = (tall / 100, ground - 28);
        // The pole goes first because its foot, at 84, lies below the peak of the roof, at 86,
        // which then covers it.
        Felt.Shape(canvas, Placed("M0 -84V-100L17 -94L0 -89Z", x, foot, scale), Hue.Of("butter"), 1, 1.8f);
        Felt.Shape(canvas, Placed("M-44 0L-38 -48H38L44 0Z", x, foot, scale), Hue.Of("cream"), 3, 2.2f);
        Felt.Shape(canvas, Placed("M-16 0Q-4 -16 0 -44Q4 -16 16 0Z", x, foot, scale), Hue.Of("night"), 1, 2);
        const string Roof = "M-48 -46Q-16 -60 0 -86Q16 -60 48 -46q-12 12 -24 0q-12 12 -24 0q-12 12 -24 0q-12 12 -24 0Z";
        Felt.Shape(canvas, Placed(Roof, x, foot, scale), Hue.Of(hue), 3, 2.2f);
        Felt.Fill(canvas, Placed("M0 -82Q-8 -58 -22 -47Q-12 -38 -2 -47Z", x, foot, scale), Hue.Of("cream").Base);
    }

    /// <summary>Small houses whose windows are lit.</summary>
    public void House(float x, float tall, string walls, string roof)
    {
        (float scale, float foot) = (tall / 100, ground - 30);
        Felt.Shape(canvas, Placed("M-36 0V-60H36V0Z", x, foot, scale), Hue.Of(walls), 3, 2.2f);
        Felt.Shape(canvas, Placed("M-46 -56Q-16 -72 0 -100Q16 -72 46 -56Z", x, foot, scale), Hue.Of(roof), 3, 2.2f);
        Felt.Shape(canvas, Placed("M-26 -22V-38Q-17 -50 -8 -38V-22ZM8 -22V-38Q17 -50 26 -38V-22Z", x, foot, scale),
            Hue.Of("butter"), 1, 1.6f);
    }

    public void Bat(float x, float y, float scale) => Felt.Fill(
        canvas,
        Placed("M0 -2L3 -7L4 -2Q12 -10 22 -4Q16 -3 16 3Q10 0 7 5Q3 3 0 8Q-3 3 -7 5Q-10 0 -16 3Q-16 -3 -22 -4Q-12 -10 -4 -2L-3 -7Z",
            x, y, scale),
        new SKColor(0xFF241A44));

    public void Bunting(float y, params string[] hues) => Hang(y, step: 26, (x, below, i) =>
    {
        string[] colours = hues.Length > 0 ? hues : bright;
        Trimmings.Pennant(canvas, x, below, colours[i % colours.Length]);
    });

    public void Lanterns(float y, float size) => Hang(y, size * 1.7f, (x, below, _) =>
    {
        Glow(x, below + (size / 2), size * 0.9f);
        Icon("lantern", x, below + (size * 0.47f), size);
    });

    public void Lights(float y) => Hang(y, step: 24, (x, below, i) =>
    {
        Glow(x, below + 6, 13);
        Felt.Shape(canvas, Felt.Oval(x, below + 6, 4.4f, 6), Hue.Of(bright[i % bright.Length]), 1, 1.4f);
    });

    /// <summary>
    /// The numbers are written with a decimal point under any culture; a decimal comma would be
    /// read as a separator and split one coordinate into two.
    /// </summary>
    private static SKPath Path(FormattableString data) => Felt.Parse(FormattableString.Invariant(data));

    /// <summary>
    /// The outlines are drawn around their own origin, which for standing props is the middle of
    /// the foot with y negative upwards. Scaling comes before the move, so the foot stays on x, y
    /// at any size.
    /// </summary>
    private static SKPath Placed(string data, float x, float y, float scale) =>
        Felt.Changed(Felt.Parse(data), SKMatrix.CreateScaleTranslation(scale, scale, x, y));

    /// <summary>Hangs things on a cord that sags from edge to edge, held up in between where the scene is wide.</summary>
    private void Hang(float y, float step, Action<float, float, int> draw)
    {
        // The arcs are about 260 wide, and at least one. A width of 660 gives 3 arcs of 220, each
        // with 8 pennants at a step of 26 or 9 lights at 24; the count is cut to a whole number,
        // so things never hang closer than the step asks unless the minimum of 2 applies.
        int arcs = Math.Max(1, (int)MathF.Round(width / 260));
        Trimmings.Hang(canvas, new(0, y), width, arcs, each: Math.Max(2, (int)(width / arcs / step)), sag: 18, draw);
    }
}
