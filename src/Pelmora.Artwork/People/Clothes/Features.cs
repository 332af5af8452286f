/*
 * Draws eyes, brows and cheek stickers from tables of Cut entries, each a label with a delegate.
 * Building a table draws nothing; a delegate runs later with an Item, which supplies colours and,
 * through Put, the canvas of a named part. Most eyes and brows hand their numbers to Eyes or
 * Brows, which draw both sides from mirrored offsets, while stickers are drawn around an origin
 * that Sticker places. Eyes, brows and lids use absolute head coordinates with y growing
 * downwards, so their positions have to be moved together.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Eyes, brows and what sticks to a cheek.</summary>
internal static class Features
{
    private enum Pupil
    {
        Plain,
        Star,
        Heart,
    }

    private static readonly SKColor lid = Ramp.Rgb(0x35201C);

    /// <summary>
    /// The numbers run top, bottom, slant, lashes, iris, line width. Sleepy eyes show how they
    /// interact: top 5.4 sets the upper lid near 260 - 5.4 = 254.6, while an iris of 8.2 begins at
    /// 259.5 - 8.2 = 251.3, so the lid cuts off its upper part.
    /// </summary>
    public static readonly Cut[] MoreEyes =
    [
        new("Round eyes", item => Eyes(item, 9.4f, 8.2f, 0.6f, 0, 8.3f), "GenM"),
        new("Big eyes", item => Eyes(item, 10.8f, 8.8f, 0, 2, 8.7f)),
        new("Sleepy eyes", item => Eyes(item, 5.4f, 7.4f, -1, 1, 8.2f, 4.6f)),
        new("Almond eyes", item => Eyes(item, 8, 6.4f, 3.6f, 1, 7.8f)),
        new("Eyes with long lashes", item => Eyes(item, 10, 8, 1, 4, 8.8f), "GenF"),
        new("Narrow eyes", item => Eyes(item, 6, 5, 1.4f, 0, 7)),
        new("Smoky eyes", item =>
        {
            // The shade is put before the eyes so that they lie over it.
            item.Put("Head", c =>
            {
                foreach ((float x, int outer) in ((float, int)[])[(320, -1), (359.5f, 1)])
                {
                    c.Fill(
                        Curve.Closed(
                            new(x - (outer * 12), 258, true), (x - (outer * 5), 248), (x + (outer * 8), 245),
                            new(x + (outer * 20), 250, true), (x + (outer * 13), 262)),
                        Ramp.Rgb(0x8A5A9A).WithAlpha(150));
                }
            });
            Eyes(item, 8.6f, 7, 2.6f, 3, 8.2f, 4);
        }, "GenF"),
        new("Laughing eyes", item => item.Put("Head", c =>
        {
            foreach ((float x, float half) in ((float, float)[])[(320, 12), (359.5f, 11)])
            {
                c.Stroke(Curve.Open((x - half, 265), (x, 254), (x + half, 265)), lid, 4.6f);
            }
        }), "", false),
        new("Button eyes", item => item.Put("Head", c =>
        {
            foreach (float x in (float[])[321, 359.5f])
            {
                c.Fill(Curve.Oval(x, 260, 7, 9.4f), lid);
                c.Fill(Curve.Circle(x - 2.4f, 256, 2.8f), SKColors.White);
                c.Fill(Curve.Circle(x + 2.4f, 264, 1.4f), SKColors.White.WithAlpha(190));
            }
        }), "", false),
        new("Bright eyes", item => Eyes(item, 9.6f, 8.4f, -2, 0, 7.6f, 2.8f)),
        new("Starry eyes", item => Eyes(item, 10.6f, 8.8f, 0, 2, 8.7f, 3.4f, Pupil.Star)),
        new("Eyes of two colours", item => Eyes(item, 9.4f, 8, 1.4f, 1, 8.2f, 3.4f, Pupil.Plain, true)),
        new("Wink", item => Eyes(item, 9.6f, 8.2f, 0.8f, 2, 8.4f, 3.4f, Pupil.Plain, false, true)),
        new("Eyes full of love", item => Eyes(item, 11, 9.4f, 0, 0, 8.6f, 3.4f, Pupil.Heart), "", false),
    ];

    public static readonly Cut[] MoreBrows =
    [
        new("Bushy brows", item => Brows(item, 8, 3, 0)),
        new("Thin brows", item => Brows(item, 2.4f, 4, 0)),
        new("Raised brow", item => Brows(item, 4.8f, 2.4f, -1, 1, 7)),
        new("Stern brows", item => Brows(item, 5, 1, -5)),
        new("Round brows", item => Brows(item, 3.8f, 6.4f, -1)),
        new("Short brows", item => Brows(item, 6, 1, 0, 0.55f)),
        new("Worried brows", item => Brows(item, 4.4f, 2, 5)),
        new("Joined brows", item => item.Put("Head", c =>
        {
            Brows(c, item, 6, 2, 0, 1, 0);
            // This oval reaches from 326.5 to 352.5 and so overlaps the inner ends at 330 and 349,
            // in the same dye.
            c.Fill(Curve.Oval(339.5f, 242, 13, 3.4f), Ramp.Dye(Ramp.Rgb(0x6E6A74), item.Colour));
        })),
        new("Brows with a gap", item => item.Put("Head", c =>
        {
            using SKPath gap = Curve.Closed(new(353, 230, true), new(357, 230, true), new(363, 256, true), new(359, 256, true));
            // A slanting strip across the far brow, which runs from 349 to 368. Clipping it out
            // leaves the skin showing, so no skin colour is needed here.
            c.Save();
            c.ClipPath(gap, SKClipOperation.Difference, antialias: true);
            Brows(c, item, 5.6f, 3, -1, 1, 0);
            c.Restore();
        })),
        new("Tousled brows", item => item.Put("Head", c =>
        {
            SKColor colour = Ramp.Dye(Ramp.Rgb(0x6E6A74), item.Colour);
            foreach ((float inner, float outer) in ((float, float)[])[(331, 306), (348, 369)])
            {
                for (int i = 0; i < 6; i++)
                {
                    float t = i / 5f;
                    float x = inner + ((outer - inner) * t);
                    float y = 244 - (4 * MathF.Sin(t * MathF.PI));
                    // The sign of outer - inner leans the hairs away from the nose on both sides.
                    // They flatten outwards: a hair rises 6.4 at t = 0 and 2.4 at t = 1.
                    c.Stroke(Curve.Open((x, y + 2.4f), (x + ((outer - inner) * 0.17f), y - 4 + (t * 4))), colour, 3.2f);
                }
            }
        })),
    ];

    public static readonly Cut[] MoreStickers =
    [
        Sticker("Flower sticker", c => c.Flower(0, 0, Ramp.Of(0xF386A8), 5.4f, 4.2f, 3.2f)),
        Sticker("Plaster", c =>
        {
            c.RotateDegrees(-28);
            c.Rounded(Curve.Closed((-13, -5), (0, -5.6f), (13, -5), (13, 5), (0, 5.6f), (-13, 5)), Ramp.Of(0xE8B98A), null, -1, -1, 2);
            foreach (float x in (float[])[-3, 3])
            {
                c.Fill(Curve.Circle(x, -1.6f, 1), Ramp.Rgb(0x9A6A44));
                c.Fill(Curve.Circle(x, 2.2f, 1), Ramp.Rgb(0x9A6A44));
            }
        }),
        Sticker("Paw sticker", c =>
        {
            c.Fill(Curve.Oval(0, 3, 5.6f, 4.6f), Ramp.Rgb(0x5C5F84));
            foreach ((float x, float y) in ((float, float)[])[(-6.4f, -2), (-2.4f, -5.8f), (2.6f, -5.8f), (6.6f, -2)])
            {
                c.Fill(Curve.Oval(x, y, 2.2f, 2.8f), Ramp.Rgb(0x5C5F84));
            }
        }),
        Sticker("Rainbow", c =>
        {
            uint[] colours = [0xE4604E, 0xF7C84E, 0x57B26A, 0x4A90D9, 0x9470CF];
            for (int i = 0; i < colours.Length; i++)
            {
                // The radii fall from 12 to 3.2 in steps of 2.2. Strokes 2.4 wide therefore
                // overlap by 0.2 and leave no gaps.
                float r = 12 - (i * 2.2f);
                c.Stroke(Curve.Open((-r, 5), (0, 5 - r), (r, 5)), Ramp.Rgb(colours[i]), 2.4f);
            }
        }),
    ];

    /// <param name="slant">How much higher the outer corners stand.</param>
    /// <param name="iris">Its radius.</param>
    private static void Eyes(
        Item item, float top, float bottom, float slant, int lashes, float iris, float line = 3.4f,
        Pupil pupil = Pupil.Plain, bool odd = false, bool wink = false) => item.Put("Head", c =>
    {
        foreach ((float x, float half, int outer) in ((float, float, int)[])[(320, 12, -1), (359.5f, 11, 1)])
        {
            // A positive outer means the far eye. It becomes a closed lid and skips the rest, so
            // pupil, odd and lashes do not affect it.
            if (wink && outer > 0)
            {
                c.Stroke(Curve.Open((x - half, 261), (x, 267), (x + half, 259)), lid, 4);
                c.Stroke(Curve.Open((x + half - 1, 260), (x + half + 5, 258)), lid, 2.4f);
                continue;
            }

            // With odd set, the far eye gets a contrast: the bluish tone when the item's red
            // exceeds its blue, otherwise the brownish one, also when both are equal.
            SKColor colour = odd && outer > 0 ? Ramp.Rgb(item.Colour.Red > item.Colour.Blue ? 0x4E8FC0u : 0xB98434u) : item.Colour;
            SKColor Dyed(uint grey) => Ramp.Deep(Ramp.Rgb(grey), colour);
            // A positive slant raises the outer corner and lowers the inner one by 0.4 of it. At
            // 3.6 the corners lie at 256.4 and 261.44.
            Pt corner = new(x + (outer * half), 260 - slant, true);
            Pt inner = new(x - (outer * half), 260 + (slant * 0.4f), true);
            // Kept apart from the closed outline because the lid line follows it and the lashes
            // start between its first two points.
            Pt[] upper = [corner, (x + (outer * half * 0.42f), 260 - top), (x - (outer * half * 0.5f), 260 - (top * 0.9f)), inner];
            SKPath eye = Curve.Closed(
                [.. upper, (x - (outer * half * 0.3f), 260 + bottom), (x + (outer * half * 0.5f), 260 + (bottom * 0.9f))]);
            c.Fill(eye, SKColors.White);
            float middle = x + 1;
            // The clip keeps shade and iris inside the white, so an iris may be larger than the
            // opening. Later fills cover earlier ones, which fixes their order.
            c.Within(eye, () =>
            {
                c.Fill(
                    Curve.Closed(
                        (x - 16, 240), (x + 16, 240), (x + 14, 260 - (top * 0.6f)), (x, 260 - (top * 0.66f)), (x - 14, 260 - (top * 0.6f))),
                    Ramp.Rgb(0xD9D3E4));
                c.Fill(Curve.Circle(middle, 259.5f, iris), Dyed(0x544D5A));
                // This disc is 1.4 smaller and 0.9 lower than the dark one, which leaves a rim 2.3
                // thick at the top and 0.5 at the bottom.
                c.Fill(Curve.Circle(middle, 260.4f, iris - 1.4f), Dyed(0x8E8C90));
                c.Fill(Curve.Oval(middle, 264, iris * 0.6f, iris * 0.36f), Dyed(0xCECCCA));
                c.Fill(Curve.Circle(middle, 259.4f, iris * 0.54f), Ramp.Rgb(0x2A1F28));
                switch (pupil)
                {
                    case Pupil.Star:
                        c.Fill(Curve.Star(middle - 2.4f, 256, 5.4f, 2.2f), SKColors.White);
                        break;
                    case Pupil.Heart:
                        c.Fill(Curve.Circle(middle, 260, iris), SKColors.White);
                        c.Fill(Curve.Heart(middle, 260.6f, 8), Ramp.Rgb(0xE4506A));
                        c.Fill(Curve.Circle(middle - 3, 257.6f, 1.8f), SKColors.White);
                        // Leaves the clipped drawing, not the method: the second highlight is
                        // skipped, but the lid lines and lashes below are still drawn.
                        return;
                    default:
                        c.Fill(Curve.Circle(middle - (iris * 0.36f), 256.4f, iris * 0.28f), SKColors.White);
                        break;
                }

                c.Fill(Curve.Circle(middle + (iris * 0.4f), 263, iris * 0.14f), SKColors.White);
            });
            c.Stroke(Curve.Open(upper), lid, line);
            c.Stroke(Curve.Open((x + (outer * half * 0.7f), 260 + (bottom * 0.7f)), (x, 260 + bottom)), lid.WithAlpha(150), 1.6f);
            for (int i = 0; item.ForWomen && i < lashes; i++)
            {
                // Lashes begin at the outer corner and step inwards, the fourth at 0.9 of the way
                // to the second point. From first to fourth the outward reach shrinks from 5.4 to
                // 3 and the rise grows from 2.4 to 6.3, so they turn more upright.
                Pt at = Pt.Lerp(upper[0], upper[1], i * 0.3f);
                c.Stroke(Curve.Open(at, at + new Pt(outer * (5.4f - (i * 0.8f)), -2.4f - (i * 1.3f))), lid, 2);
            }
        }
    });

    private static void Brows(Item item, float thick, float arch, float slant, float length = 1, float lift = 0) =>
        item.Put("Head", c => Brows(c, item, thick, arch, slant, length, lift));

    /// <param name="slant">How much higher the inner ends stand.</param>
    /// <param name="lift">How much higher the far brow stands.</param>
    private static void Brows(SKCanvas c, Item item, float thick, float arch, float slant, float length, float lift)
    {
        SKColor colour = Ramp.Dye(Ramp.Rgb(0x6E6A74), item.Colour);
        foreach ((float inner, float outer) in ((float, float)[])[(330, 307), (349, 368)])
        {
            // A length below 1 shortens the outer end: at 0.55 the near brow stops at 317.35
            // instead of 307.
            float end = inner + ((outer - inner) * length);
            float middle = (inner + end) / 2;
            // The far brow is the one whose outer end has the larger x, so lift raises that one
            // alone.
            float y = 243 - (arch * 0.5f) - (outer > inner ? lift : 0);
            // With slant -5 the inner ends drop 5 below y and the outer ones stand 3.5 - 1 = 2.5
            // above it, which makes a frown; a positive slant does the reverse. The outer end is a
            // single corner, so the brow tapers to a point.
            c.Fill(Curve.Closed(
                (inner, y - slant - (thick * 0.5f)), (middle, y - arch - (thick * 0.55f)), new(end, y + (slant * 0.7f) + 1, true),
                (middle, y - arch + (thick * 0.45f)), (inner, y - slant + (thick * 0.5f))),
                colour);
        }
    }

    /// <summary>What is seen in the place of the eyes while they are closed.</summary>
    public static void Lids(Item item) => item.Put("Lids", c =>
    {
        // These positions and half widths repeat those in Eyes, so that the closed lids land where
        // the open eyes were.
        foreach ((float x, float half, int outer) in ((float, float, int)[])[(320, 12, -1), (359.5f, 11, 1)])
        {
            c.Stroke(Curve.Open((x - half, 261), (x, 266), (x + half, 261)), lid, 3.8f);
            if (!item.ForMen)
            {
                c.Stroke(Curve.Open((x + (outer * (half - 3)), 263.5f), (x + (outer * (half + 2)), 267)), lid, 2.2f);
            }
        }
    });

    /// <summary>
    /// Makes (308, 279) the origin for the drawing. Disposing of place undoes that shift and any
    /// turn the drawing made, such as the plaster's.
    /// </summary>
    public static Cut Sticker(string label, Action<SKCanvas> draw) => new(label, item => item.Put("Head", c =>
    {
        using SKAutoCanvasRestore place = c.At(308, 279);
        draw(c);
    }));
}
