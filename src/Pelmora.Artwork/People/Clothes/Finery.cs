/*
 * Draws wings on the back of the body, and horns and masks on the head, from tables of Cut entries
 * whose delegates run later with an Item. The helpers Winged, Pair and Eyes handle placing,
 * mirroring and cutting out, so that the functions passed to them hold just the shape. Wings and
 * paired horns are drawn around an origin at their root, while masks and the unicorn horn use
 * absolute head coordinates. Colours come from the item's Cloth and Accent or from fixed ramps,
 * and nothing is kept between drawings.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>What makes somebody stand out: wings, horns, masks.</summary>
internal static class Finery
{
    private static readonly Ramp bone = Ramp.Of(0xE8D2A8);

    public static readonly Cut[] Wings =
    [
        Winged("Angel wings", (c, _) => Feathers(c, Ramp.White)) with { Dyed = false },
        Winged("Butterfly wings", Butterfly),
        Winged("Bat wings", (c, item) => Bat(c, item.Cloth)),
        Winged("Fairy wings", Fairy),
        Winged("Bird wings", (c, item) => Feathers(c, item.Cloth)) with
        {
            // White ones are the angels'.
            Colours = [.. Dyes.Bright.Select(dye => dye.Name == "White" ? new Dye("Sky", 0x8FD0F0) : dye)],
        },
    ];

    public static readonly Cut[] Horns =
    [
        new Cut("Little horns", item => Pair(item, (c, side) =>
            c.Rounded(
                Curve.Closed(new(0, 8, true), (side * 2, -10), new(side * 20, -32, true), (side * 23, -10), new(side * 18, 6, true)),
                item.Cloth, null, -3, -3))),
        new Cut("Antlers", item => Pair(item, Antler), Dyed: false),
        new Cut("Ram's horns", item => Pair(item, Ram), Dyed: false),
        new Cut("Unicorn horn", item => item.Put("Head", c =>
            c.Rounded(Curve.Closed(new(332, 190, true), new(352, 112, true), new(358, 188, true), (346, 196)), bone, () =>
            {
                // The stripes climb 15 at a time and are longer than the horn is wide, so that
                // each crosses it from edge to edge.
                for (int i = 0; i < 5; i++)
                {
                    c.Stroke(Curve.Open((326, 186 - (i * 15)), (364, 172 - (i * 15))), item.Cloth.Base, 4);
                }
            }, -4, -3))),
        new Cut("Feelers", item => Pair(item, (c, side) =>
        {
            SKPath wire = Curve.Open((0, 4), (side * 4, -24), (side * 16, -46));
            c.Stroke(wire, item.Cloth.Line, 5);
            // The ball has to follow the wire: the wire ends about 6 from the ball's centre,
            // inside its radius of 10, and is covered there.
            c.Rounded(Curve.Circle(side * 17, -52, 10), item.Cloth, null, -3, -3);
        })),
    ];

    public static readonly Cut[] Masks =
    [
        new Cut("Ball mask", item => Eyes(item, Curve.Closed(
            (288, 246), (306, 238), (340, 248), (374, 237), (391, 244), (386, 266),
            (366, 276), (341, 264), (314, 277), (292, 268)), (c, ramp) =>
        {
            c.Rounded(Curve.Closed((370, 236), (380, 196), (402, 180), (404, 206), (388, 238)), item.Accent, null, -3, -4);
            c.Rounded(Curve.Circle(374, 240, 5), Ramp.Gold, null, -1, -1, 2);
            c.Stroke(Curve.Open((292, 248), (310, 243), (340, 252), (372, 242), (388, 248)), ramp.Light, 2.4f);
        })),
        new Cut("Hero's band",
            item => Eyes(item, Curve.Closed((286, 246), (340, 248), (391, 244), (392, 270), (341, 274), (287, 272)), (_, _) => { })),
        new Cut("Face mask", item => item.Put("Head", c =>
        {
            // The straps go first so that the mask covers their lower ends.
            c.Stroke(Curve.Open((291, 262), (306, 276)), Ramp.White.Line, 2.4f);
            c.Stroke(Curve.Open((390, 262), (382, 274)), Ramp.White.Line, 2.4f);
            c.Rounded(Curve.Closed(
                new(303, 276, true), (343, 270), new(385, 272, true), (382, 296), (358, 319), (334, 320), (310, 300)), item.Accent, () =>
            {
                c.Stroke(Curve.Open((300, 288), (343, 285), (388, 285)), item.Accent.Shadow, 2.2f);
                c.Stroke(Curve.Open((304, 300), (343, 299), (384, 298)), item.Accent.Shadow, 2.2f);
            }, -4, -4);
        })),
        new Cut("Cat mask", item => Eyes(item, Curve.Closed(
            new(290, 222, true), (312, 236), (341, 240), (370, 235), new(392, 220, true), (392, 262),
            (366, 282), (343, 290), (318, 283), (291, 264)), (c, ramp) =>
        {
            c.Fill(Curve.Closed((337, 272), (349, 272), (343, 280)), ramp.Line);
            foreach (int side in (int[])[-1, 1])
            {
                c.Stroke(Curve.Open((343 + (side * 14), 277), (343 + (side * 34), 272)), ramp.Line, 1.8f);
                c.Stroke(Curve.Open((343 + (side * 14), 281), (343 + (side * 33), 281)), ramp.Line, 1.8f);
            }
        })),
    ];

    /// <summary>Both wings from one drawing around the shoulder; the far one looks smaller.</summary>
    public static Cut Winged(string label, Action<SKCanvas, Item> draw, bool dyed = true) => new(label, item => item.Put("BodyBack", c =>
    {
        // The far wing comes first so that the near one can lie over it. Its negative x scale
        // mirrors the drawing, so a drawing must spread towards negative x: a point at -100 lands
        // at 352 + 82 = 434 on the far side and at 216 on the near one.
        foreach ((float x, float y, float sx, float sy) in ((float, float, float, float)[])[(352, 346, -0.82f, 0.94f), (316, 350, 1, 1)])
        {
            using SKAutoCanvasRestore place = c.At(x, y);
            c.Scale(sx, sy);
            draw(c, item);
        }
    }), "", dyed);

    private static void Feathers(SKCanvas c, Ramp ramp)
    {
        // The rows go from longest to shortest, so that the shorter feathers overlie the roots of
        // the longer ones.
        foreach ((int count, float length, float wide) in ((int, float, float)[])[(8, 128, 17), (6, 92, 16), (5, 56, 15)])
        {
            for (int i = 0; i < count; i++)
            {
                // Needs a count of at least 2, since a count of 1 would divide zero by zero.
                float t = i / (count - 1f);
                // The fan opens from 138 to 216 degrees. Canvas angles turn clockwise from the
                // right, so the first feather points down and to the left and the last one up and
                // to the left.
                float a = (138 + (t * 78)) * MathF.PI / 180;
                // The middle of the fan is longest. For length 128 the feathers measure about 105
                // at t = 0, 128 near t = 0.49 and 103 at t = 1.
                float far = length * (0.66f + (0.34f * MathF.Sin((t * 2.2f) + 0.5f)));
                c.Save();
                c.RotateDegrees(a * 180 / MathF.PI);
                SKPath feather = Curve.Closed(
                    new(0, 0, true), (far * 0.5f, -wide * 0.5f), (far * 0.92f, -wide * 0.42f), (far, 0),
                    (far * 0.9f, wide * 0.45f), (far * 0.45f, wide * 0.4f));
                c.Rounded(feather, ramp, () => c.Stroke(Curve.Open((far * 0.3f, 0), (far * 0.9f, 0)), ramp.Shadow, 1.8f), 3, 4, 2.6f);
                c.Restore();
            }
        }
    }

    private static void Butterfly(SKCanvas c, Item item)
    {
        SKPath low = Curve.Closed(new(0, 0, true), (-44, 12), (-76, 44), (-62, 84), (-30, 74));
        SKPath high = Curve.Closed(new(0, 6, true), (-40, -56), (-96, -88), (-126, -58), (-104, -10), (-50, 12));
        // The lower wing is drawn first, so the upper one overlaps it near the body.
        foreach ((SKPath wing, Ramp ramp, float x, float y) in ((SKPath, Ramp, float, float)[])
            [(low, item.Accent, -54, 54), (high, item.Cloth, -92, -50)])
        {
            c.Rounded(wing, ramp, () =>
            {
                c.Stroke(wing, ramp.Line.WithAlpha(190), 12);
                c.Fill(Curve.Circle(x, y, 12), ramp.Light);
                c.Fill(Curve.Circle(x + 1, y + 1, 5.4f), ramp.Line);
            }, 4, 4);
        }
    }

    private static void Bat(SKCanvas c, Ramp ramp)
    {
        SKPath skin = Curve.Closed(
            new(0, -6, true), (-40, -40), new(-88, -76, true), (-112, -40), new(-130, 12, true), (-108, 2),
            new(-92, 32, true), (-72, 18), new(-54, 46, true), (-32, 24), new(0, 34, true));
        c.Rounded(skin, ramp, () =>
        {
            // These tips repeat three corner points of the skin and must change with them.
            // Shifting the midpoint by 6 bends the bone: towards (-130, 12) it passes (-103, -32).
            foreach (Pt tip in (Pt[])[(-130, 12), (-92, 32), (-54, 46)])
            {
                c.Stroke(Curve.Open((-88, -76), Pt.Lerp((-88, -76), tip, 0.5f) + new Pt(6, 0), tip), ramp.Line, 2.6f);
            }
        }, 4, 5);
    }

    private static void Fairy(SKCanvas c, Item item)
    {
        foreach ((float turn, float length) in ((float, float)[])[(152, 74), (200, 122), (232, 96)])
        {
            // Save and Restore keep the turns apart; without them the second wing would stand at
            // 152 + 200 degrees.
            c.Save();
            c.RotateDegrees(turn);
            SKPath wing = Curve.Closed(new(0, 0, true), (length * 0.5f, -19), (length, -8), (length * 0.96f, 10), (length * 0.5f, 15));
            c.Fill(wing, item.Accent.Light.WithAlpha(165));
            c.Within(wing, () => c.Stroke(Curve.Open((8, 0), (length * 0.6f, -5), (length, 0)), SKColors.White.WithAlpha(210), 2.4f));
            c.Stroke(wing, item.Cloth.Base, 2.6f);
            c.Restore();
        }
    }

    /// <summary>A pair of horns in their own colours.</summary>
    public static Cut Horned(string label, Action<SKCanvas, int> draw) => new(label, item => Pair(item, draw), "", false);

    /// <summary>Two horns on the crown, over any hair.</summary>
    private static void Pair(Item item, Action<SKCanvas, int> draw) => item.Put("Head", c =>
    {
        // The origin is the horn's root, and side is -1 or 1. Nothing is mirrored here, so each
        // drawing multiplies its own x offsets by side.
        foreach (int side in (int[])[-1, 1])
        {
            using SKAutoCanvasRestore place = c.At(side < 0 ? 312 : 366, 190);
            draw(c, side);
        }
    });

    private static void Antler(SKCanvas c, int side)
    {
        Ramp horn = Ramp.Of(0xB98A5A);
        SKPath[] twigs =
        [
            Curve.Open((0, 6), (side * 8, -26), (side * 4, -62)),
            Curve.Open((side * 7, -18), (side * 26, -32), (side * 30, -52)), Curve.Open((side * 8, -38), (side * -8, -50)),
        ];
        // All twigs are stroked dark before any is stroked light. That leaves an outline of (13 -
        // 7.4) / 2 = 2.8 around the whole antler and none across the forks, which drawing twig by
        // twig would bring back.
        foreach ((float width, SKColor colour) in ((float, SKColor)[])[(13, horn.Line), (7.4f, horn.Base)])
        {
            foreach (SKPath twig in twigs)
            {
                c.Stroke(twig, colour, width);
            }
        }
    }

    private static void Ram(SKCanvas c, int side)
    {
        SKPath curl = Curve.Open((side * 2, 2), (side * 18, -18), (side * 40, -4), (side * 40, 24), (side * 22, 30), (side * 18, 14));
        c.Cord(curl, bone, 21, 15);
        // Five short marks, 0.75 radians apart, reach from 13 to 24 away from the curl's middle
        // and so cross the horn's thickness.
        for (int i = 0; i < 5; i++)
        {
            float a = (-2.5f + (i * 0.75f)) * side;
            Pt middle = (side * 26, 8);
            Pt way = (MathF.Sin(a) * side * -1, -MathF.Cos(a));
            c.Stroke(Curve.Open(middle + (way * 13), middle + (way * 24)), bone.Shadow, 2.4f);
        }
    }

    private static void Eyes(Item item, SKPath shape, Action<SKCanvas, Ramp> detail) => item.Put("Head", c =>
    {
        using SKPath left = Curve.Oval(321, 260, 13, 10.5f);
        using SKPath right = Curve.Oval(359, 260, 11.5f, 10.5f);
        // Both eye holes are clipped out before the mask and its detail are drawn, so what lies
        // beneath shows through and no detail can cover it. The holes have to stay over the eyes
        // that Features draws around x 320 and 359.5.
        c.Save();
        c.ClipPath(left, SKClipOperation.Difference, antialias: true);
        c.ClipPath(right, SKClipOperation.Difference, antialias: true);
        c.Rounded(shape, item.Cloth, null, -4, -4);
        detail(c, item.Cloth);
        c.Restore();
        // The rims wait until Restore has lifted the clip, which would otherwise cut away the half
        // of each line that lies inside the hole.
        c.Stroke(left, item.Cloth.Line, 2);
        c.Stroke(right, item.Cloth.Line, 2);
    });
}
