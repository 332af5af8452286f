/*
 * Draws footwear for both feet from a table of Cut entries. Shoes lays down the common shape with
 * its shading and sole, and EachFoot then adds what is special to a style, so it has to be called
 * after Shoes to lie on top. Both place points from the knee's x and the ankle's height, with the
 * toes towards larger x, and put the result on the part named after the side.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Shoes and boots on one last.</summary>
public static class Footwear
{
    public static readonly Cut[] More =
    [
        new("Sandals", item => EachFoot(item, (c, x, a) =>
        {
            // The sole comes first, so that the coloured straps lie over it.
            Strap(c, Ramp.Of(0xC89A62), 3.4f, (x - 11, a + 18), (x + 8, a + 19), (x + 28, a + 18));
            Strap(c, item.Cloth, 4, (x + 17, a + 6), (x + 12, a + 16));
            Strap(c, item.Cloth, 3.4f, (x - 9, a + 1), (x, a + 3), (x + 9, a));
            Strap(c, item.Cloth, 3.4f, (x - 2, a + 4), (x - 4, a + 16));
        })),
        new("Fur boots", item =>
        {
            Shoes(item, 15, 5, false);
            // The boot ends at a - 15, and this fur spans a - 23 to a - 6, so it hides the upper
            // edge.
            EachFoot(
                item,
                (c, x, a) => c.Rounded(
                    Curve.Closed(
                        (x - 16, a - 13), (x - 11, a - 22), (x, a - 20), (x + 11, a - 23), (x + 16, a - 14),
                        (x + 10, a - 7), (x, a - 8), (x - 10, a - 6)),
                    Ramp.White, null, -2, -3, 2.4f));
        }) { Colours = Dyes.Leather },
        new("Bunny slippers", item =>
        {
            Shoes(item, -3, 3, true);
            EachFoot(item, (c, x, a) =>
            {
                c.Rounded(Curve.Oval(x + 12, a - 5, 3.8f, 9), item.Accent, null, -1, -1, 2);
                c.Rounded(Curve.Oval(x + 21, a - 4, 3.8f, 9), item.Accent, null, -1, -1, 2);
                c.Rounded(Curve.Oval(x + 19, a + 9, 12.5f, 9.6f), item.Accent, null, -2, -2, 2.4f);
                c.Fill(Curve.Circle(x + 17, a + 8, 1.7f), item.Cloth.Line);
                c.Fill(Curve.Circle(x + 26, a + 8, 1.7f), item.Cloth.Line);
                c.Fill(Curve.Circle(x + 22, a + 12, 2), Ramp.Rgb(0xE8708A));
            });
        }),
        new("Riding boots", item =>
        {
            Shoes(item, 26, 4, false, (c, x, a) => c.Stroke(Curve.Open((x - 14, a + 4), (x, a + 6), (x + 14, a + 1)), item.Cloth.Line, 4));
            EachFoot(item, (c, x, a) =>
            {
                c.Rounded(
                    Curve.Closed(
                        new(x - 15, a - 29, true), (x, a - 27), new(x + 15, a - 29, true),
                        new(x + 13, a - 17, true), (x, a - 15), new(x - 13, a - 17, true)),
                    item.Accent, null, -3, -2, 2.4f);
                // The buckle sits on the strap that the detail passed to Shoes draws through (x, a
                // + 6).
                c.Rounded(Curve.Circle(x - 2, a + 6, 3.4f), Ramp.Gold, null, -1, -1, 1.6f);
            });
        }) { Colours = Dyes.Leather },
        new("Shoes with bows", item =>
        {
            Rack.Trace(item, "Shoes_Flats");
            EachFoot(item, (c, x, a) =>
            {
                Strap(c, item.Cloth, 2.4f, (x - 9, a - 1), (x, a + 1), (x + 9, a - 2));
                // The knot (x + 17, a + 7) is listed twice as a corner, which pinches one outline
                // into two loops.
                c.Rounded(
                    Curve.Closed(
                        new(x + 17, a + 7, true), (x + 9, a + 1), (x + 9, a + 11),
                        new(x + 17, a + 7, true), (x + 25, a + 1), (x + 25, a + 11)),
                    item.Accent, null, -1, -1, 2);
            });
        }, "GenF"),
    ];

    /// <param name="shaft">Pixels above the ankle: 3 a low shoe, 9 a high one, 17 a boot.</param>
    public static void Shoes(Item item, float shaft, float sole, bool paleSole, Action<SKCanvas, float, float>? detail = null)
    {
        foreach (Side side in Figure.Sides)
        {
            float x = side.Knee.X;
            float a = side.Ankle;
            // Anything above 8 counts as a high shoe. A shaft of 26 thus opens 9.6 + 2.2 = 11.8
            // behind the leg's middle.
            float wide = shaft > 8 ? 2.2f : 1.2f;
            SKPath shape = Curve.Closed(
                new(x + 9.4f + wide, a - shaft, true), (x + 9.6f + wide, a - 2), (x + 17, a + 4), (x + 26, a + 8),
                (x + 29 + wide, a + 14), new(x + 27 + wide, a + 19, true),
                (x + 8, a + 20), new(x - 11 - wide, a + 19, true), (x - 12 - wide, a + 10),
                (x - 9.4f - wide, a), new(x - 9.6f - wide, a - shaft, true));
            SKPath shadow = Figure.RightOf((x + 5, a - 60), (x + 5, a), (x + 14, a + 8), (x + 40, a + 12));
            item.Put("Foot" + side.Name, c => c.Shaded(shape, item.Cloth, shadow, () =>
            {
                // The sole's height is measured up from the shoe's bottom line, so 5 starts it at
                // a + 14 at the heel. Its other points reach past the shoe, so it fills the full
                // width.
                SKPath edge = Curve.Closed(
                    (x - 20, a + 19 - sole), (x + 6, a + 20 - sole), (x + 36, a + 19 - sole), (x + 36, a + 30), (x - 20, a + 30));
                // Runs before the sole is filled, so the sole covers any detail that hangs too
                // low.
                detail?.Invoke(c, x, a);
                c.Fill(edge, paleSole ? item.Accent.Base : item.Cloth.Line);
                c.Stroke(edge, item.Cloth.Line, 2);
            }));
        }
    }

    /// <param name="draw">Gets the leg's middle and the ankle's height.</param>
    public static void EachFoot(Item item, Action<SKCanvas, float, float> draw)
    {
        foreach (Side side in Figure.Sides)
        {
            // side is a fresh variable in each round of the loop, so a callback that runs later
            // still sees its own foot.
            item.Put("Foot" + side.Name, c => draw(c, side.Knee.X, side.Ankle));
        }
    }

    /// <summary>
    /// Cord takes the outer width and then the inner one, so the outline is 1.8 on each side at any
    /// width.
    /// </summary>
    private static void Strap(SKCanvas c, Ramp ramp, float width, params Pt[] points) =>
        c.Cord(Curve.Open(points), ramp, width + 3.6f, width);

    public static void Laces(SKCanvas c, Item item, float x, float ankle)
    {
        c.Stroke(Curve.Open((x + 7, ankle + 3), (x + 12.5f, ankle - 1)), item.Accent.Light, 2.4f);
        c.Stroke(Curve.Open((x + 12, ankle + 7.6f), (x + 17.6f, ankle + 3.4f)), item.Accent.Light, 2.4f);
    }
}
