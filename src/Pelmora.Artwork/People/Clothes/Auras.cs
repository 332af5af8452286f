/*
 * Builds the racks of effects that surround a figure: at the head, at the feet and behind the
 * back, with the circle rack taken from Carpets. The table motes feeds three of the racks, so a
 * new entry there yields one cut round the head, one round the feet and one that rises. Orbit and
 * Rise decide place, size and timing. The drawers in the table paint a single thing around (0, 0)
 * at radius r, and may leave the canvas turned because both callers restore it after each thing.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Light and small things that float round somebody. What is behind the figure and what is before it are drawn apart.</summary>
internal static class Auras
{
    /// <summary>
    /// Orbit and Rise hand this count to Animate and also divide the frame by it, so the two uses
    /// must agree or the loop won't close. Glow keeps its own count of 8.
    /// </summary>
    private const int Frames = 16;
    private const int Framerate = 12;

    /// <summary>
    /// Must stay above the racks: static fields are filled in the order they are written, and the
    /// racks read this table while they are built. The int is the thing's index in Rise but 0 in
    /// Orbit, so stars, flowers and leaves alternate between cloth and accent only when they rise.
    /// </summary>
    private static readonly (string Label, Action<SKCanvas, Item, float, int> Draw)[] motes =
    [
        ("Stars", (c, item, r, i) => Star(c, i % 2 == 0 ? item.Cloth : item.Accent, r)),
        ("Hearts", (c, item, r, _) => c.Rounded(Curve.Heart(0, 0, r), item.Cloth, null, -1.4f, -1.4f, 2)),
        ("Flowers", (c, item, r, i) => Flower(c, i % 2 == 0 ? item.Cloth : item.Accent, r)),
        ("Snowflakes", Flake),
        ("Butterflies", (c, item, r, _) => Butterfly(c, item, r)),
        ("Bubbles", (c, item, r, _) => Bubble(c, item, r)),
        ("Leaves", (c, item, r, i) => Leaf(c, i % 2 == 0 ? item.Cloth : item.Accent, r, i)),
        ("Notes", (c, item, r, _) => Note(c, item.Cloth, r)),
    ];

    public static readonly Rack Hat = new(Dyes.Bright,
    [
        new Cut("Halo", Halo, "", false),
        new Cut("Rain cloud", SceneAuras.Cloud, "", false),
        new Cut("Sunbeams", SceneAuras.Sunbeams),
        new Cut("Bright idea", SceneAuras.Idea, "", false),
        .. motes.Select(mote =>
            new Cut(mote.Label + " round the head", item => Orbit(item, "HeadBack", "Head", 339, 188, 70, 17, 7, 10, mote.Draw))),
    ]);

    public static readonly Rack Bottom = new(Dyes.Bright,
        [
            new Cut("Meadow", SceneAuras.Meadow), new Cut("Flames", SceneAuras.Flames),
            new Cut("Clouds to walk on", SceneAuras.Clouds, "", false), new Cut("Puddle", SceneAuras.Puddle, "", false),
            .. motes.Select(
                mote => new Cut(mote.Label + " round the feet",
                    item => Orbit(item, "RootBack", "RootFront", 336, 532, 96, 26, 9, 13, mote.Draw))),
        ]);

    public static readonly Rack Circle = Carpets.Rack;

    /// <summary>
    /// The first letter is lowered to fit into the label, as in "Rising snowflakes", so a label in
    /// motes needs at least one character.
    /// </summary>
    public static readonly Rack Back = new(Dyes.Bright,
        [
            new Cut("Glow", Glow), new Cut("Rainbow", SceneAuras.Rainbow, "", false), new Cut("Sunburst", SceneAuras.Sunburst),
            new Cut("Full moon", SceneAuras.Moon, "", false),
            .. motes.Select(mote =>
                new Cut("Rising " + char.ToLowerInvariant(mote.Label[0]) + mote.Label[1..], item => Rise(item, mote.Draw))),
        ]);

    private static void Star(SKCanvas c, Ramp ramp, float r)
    {
        // The outline is a larger star beneath, not a stroke; the light one is moved to the upper
        // left to suggest where the light comes from.
        c.Fill(Curve.Star(0, 0, r + 2.4f, (r * 0.5f) + 2), ramp.Line);
        c.Fill(Curve.Star(0, 0, r, r * 0.5f), ramp.Base);
        c.Fill(Curve.Star(-r * 0.1f, -r * 0.1f, r * 0.5f, r * 0.25f), ramp.Light);
    }

    private static void Flower(SKCanvas c, Ramp ramp, float r) => c.Flower(0, 0, ramp, r * 0.55f, r * 0.46f, r * 0.3f);

    private static void Flake(SKCanvas c, Item item, float r, int turn)
    {
        (SKColor edge, SKColor ice) = item.Again ? (item.Cloth.Line, item.Cloth.Light) : (Ramp.Rgb(0x5FA8D0), SKColors.White);
        // Three lines through the middle, 60 degrees apart, give six arms. The edges get a loop of
        // their own, because in a shared loop the dark edge of a later line would cut across the
        // ice of an earlier one at the centre.
        for (int i = 0; i < 3; i++)
        {
            float a = (i * MathF.PI / 3) + (turn * 0.2f);
            Pt end = (r * MathF.Cos(a), r * MathF.Sin(a));
            c.Stroke(Curve.Open(end * -1, end), edge, 4.4f);
        }

        for (int i = 0; i < 3; i++)
        {
            float a = (i * MathF.PI / 3) + (turn * 0.2f);
            Pt end = (r * MathF.Cos(a), r * MathF.Sin(a));
            c.Stroke(Curve.Open(end * -1, end), ice, 2);
        }
    }

    private static void Butterfly(SKCanvas c, Item item, float r)
    {
        c.RotateDegrees(14);
        // The lower wing comes first so that the upper one overlaps it; the body is stroked last
        // and hides the seam at x = 0.
        foreach (int side in (int[])[-1, 1])
        {
            c.Rounded(
                Curve.Closed(new(0, 1, true), (side * r * 0.4f, r * 0.1f), (side * r * 0.85f, r * 0.5f), (side * r * 0.4f, r * 0.9f)),
                item.Accent, null, -1, -1, 1.8f);
            c.Rounded(
                Curve.Closed(
                    new(0, 2, true), (side * r * 0.4f, -r * 0.7f), (side * r * 1.15f, -r * 0.9f),
                    (side * r * 1.1f, -r * 0.1f), (side * r * 0.5f, r * 0.25f)),
                item.Cloth, null, -1, -1, 1.8f);
        }

        c.Stroke(Curve.Open((0, -r * 0.5f), (0, r * 0.6f)), item.Cloth.Line, 2.8f);
    }

    private static void Bubble(SKCanvas c, Item item, float r)
    {
        c.Fill(Curve.Circle(0, 0, r), item.Cloth.Light.WithAlpha(70));
        c.Stroke(Curve.Circle(0, 0, r), item.Cloth.Base, 2.2f);
        c.Stroke(Curve.Open((-r * 0.6f, -r * 0.1f), (-r * 0.45f, -r * 0.5f), (-r * 0.1f, -r * 0.62f)), SKColors.White, 2.4f);
    }

    private static void Leaf(SKCanvas c, Ramp ramp, float r, int turn)
    {
        c.RotateDegrees(30 + (turn * 47));
        c.Rounded(
            Curve.Closed(new(0, r * 1.1f, true), (-r * 0.62f, 0), new(0, -r * 1.1f, true), (r * 0.62f, 0)), ramp,
            () => c.Stroke(Curve.Open((0, r), (0, -r * 0.6f)), ramp.Line, 1.6f), -1, -1, 2);
    }

    private static void Note(SKCanvas c, Ramp ramp, float r)
    {
        // The dark pass lies beneath the coloured one. A stroke grows by half of its extra width
        // on either side, so the head's radii grow by more / 2 to get the same rim of 1.3.
        foreach ((SKColor colour, float more) in ((SKColor, float)[])[(ramp.Line, 2.6f), (ramp.Base, 0)])
        {
            c.Stroke(Curve.Open(new(r * 0.15f, r * 0.6f, true), new(r * 0.15f, -r, true), (r * 0.6f, -r * 0.75f), (r * 0.75f, -r * 0.2f)),
                colour, 2.6f + more);
            c.Fill(Curve.Oval(-r * 0.25f, r * 0.65f, (r * 0.45f) + (more / 2), (r * 0.34f) + (more / 2)), colour);
        }
    }

    /// <summary>
    /// Both layers work out the same positions, and the sign of the sine gives each thing to just
    /// one of them. With y pointing down, a sine of 0 or more is the near half of the oval, which
    /// goes to the container named by before.
    /// </summary>
    private static void Orbit(
        Item item, string behind, string before, float x, float y, float rx, float ry,
        int count, float size, Action<SKCanvas, Item, float, int> draw)
    {
        foreach (bool front in (bool[])[false, true])
        {
            item.Animate(front ? before : behind, Framerate, Frames, (c, frame) =>
            {
                for (int i = 0; i < count; i++)
                {
                    // After all pictures each thing stands where its neighbour stood, so the round never jumps.
                    float a = (i + (frame / (float)Frames)) / count * MathF.Tau;
                    if ((MathF.Sin(a) >= 0) == front)
                    {
                        using SKAutoCanvasRestore place = c.At(x + (rx * MathF.Cos(a)), y + (ry * MathF.Sin(a)));
                        // The sine also sets the size: a thing of size 10 is 10.4 at the nearest
                        // point and 6.4 at the farthest. The index stays 0 because things trade
                        // places when the loop restarts; colours or angles that differ by index
                        // would jump there.
                        draw(c, item, size * (0.84f + (0.2f * MathF.Sin(a))), 0);
                    }
                }
            });
        }
    }

    private static void Halo(Item item)
    {
        Ramp gold = Ramp.Of(0xF7CF5A);
        using SKPath ring = Curve.Oval(338, 156, 42, 11);
        // The same ring is drawn twice and cut at y = 156, its middle: the upper half goes behind
        // the head, the lower half before it.
        foreach ((string container, float from) in ((string, float)[])[("HeadBack", 120), ("Head", 156)])
        {
            SKPath drawn = Curve.Oval(338, 156, 42, 11);
            item.Put(container, c =>
            {
                c.Save();
                c.ClipRect(new SKRect(280, from, 400, from + 36));
                c.Cord(drawn, gold, 12, 7);
                c.Stroke(drawn, gold.Light, 2.4f);
                c.Restore();
            });
        }
    }

    private static void Glow(Item item) => item.Animate("RootBack", 8, 8, (c, frame) =>
    {
        float breath = MathF.Sin(frame / 8f * MathF.Tau);
        // Overlapping ovals of low alpha add up, so the glow is strongest in the middle. The
        // breath is multiplied by i, so the outermost oval swings most, from 139 to 153 across.
        for (int i = 7; i > 0; i--)
        {
            c.Fill(Curve.Oval(336, 366, 62 + (i * (12 + breath)), 142 + (i * (11 + breath))), item.Cloth.Light.WithAlpha(34));
        }
    });

    private static void Rise(Item item, Action<SKCanvas, Item, float, int> draw) =>
        item.Animate("RootBack", Framerate, Frames, (c, frame) =>
    {
        for (int i = 0; i < 13; i++)
        {
            // Runs from 0 at the feet to 1 at the top, offset by index so that the things are
            // spread over the height. A cycle adds exactly 1, so each returns to its own start and
            // may keep its index, unlike in Orbit.
            float t = ((i / 13f) + (frame / (float)Frames)) % 1;
            using SKAutoCanvasRestore place = c.At(336 + (104 * MathF.Sin((i * 2.4f) + (t * 1.4f))), 536 - (t * 340));
            // Full size is reached at t = 1/6 and lost again from t = 3/4, which softens the leap
            // from the top back to the feet. Halfway up the size is 12.6, at t = 0 only 0.6.
            draw(c, item, (12 * MathF.Min(1, MathF.Min(t * 6, (1 - t) * 4))) + 0.6f, i);
        }
    });
}
