/*
 * Paints beds as layers that are laid over one another. Bed turns a table row into a Design whose
 * delegate calls Draw, and Draw chooses the layer by the piece's Part. The main picture comes from
 * Frame, with Headboard and the far Posts; the other parts are built from Quilt, Body for a
 * sleeper, Fold and the near Posts. The layers fit because they take their sizes from the same
 * piece and share the height of the quilt, and within a layer the order of calls decides what
 * covers what.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>
/// Beds lie with the head at y = 0. The main picture has no quilt; part 2 is the quilt of a made bed, part 0 the same quilt over
/// somebody asleep.
/// </summary>
internal static class Beds
{
    /// <summary>
    /// Height of the mattress top. The pillows start at 50, sunk 2 into it.
    /// </summary>
    private const double Mattress = 52;
    /// <summary>
    /// Fold and Body measure from this height too, so they move with it; the pillows, which reach
    /// 64, do not.
    /// </summary>
    private const double QuiltTop = 58;
    /// <summary>
    /// Draw tests for this number alone, so a part that is neither this nor Main comes out as a
    /// made bed.
    /// </summary>
    private const int SleptIn = 0;
    private const int Made = 2;

    /// <summary>
    /// A width of 6 stays below the W &gt; 7 tests in Frame and Body, which gives one pillow and a
    /// centred sleeper; the 8 of the double beds passes them.
    /// </summary>
    public static readonly Design[] Single =
    [
        Bed("Wooden bed", 6, 116, Head.Board, Pattern.Quilted),
        Bed("Padded bed", 6, 122, Head.Padded, Pattern.Stripes),
        Bed("Iron bed", 6, 120, Head.Bars, Pattern.Checks),
        Bed("Cloud bed", 6, 118, Head.Cloud, Pattern.Stars),
        Bed("Little house bed", 6, 210, Head.House, Pattern.Dots),
        Bed("Heart bed", 6, 124, Head.Heart, Pattern.Quilted),
    ];

    public static readonly Design[] Double =
    [
        Bed("Double bed", 8, 116, Head.Board, Pattern.Quilted),
        Bed("Padded double bed", 8, 124, Head.Padded, Pattern.Dots),
        Bed("Iron double bed", 8, 124, Head.Bars, Pattern.Checks),
        Bed("Heart double bed", 8, 126, Head.Heart, Pattern.Stripes),
        Bed("Canopy bed", 8, 236, Head.Canopy, Pattern.Quilted),
        Bed("Cloud double bed", 8, 120, Head.Cloud, Pattern.Stars),
    ];

    private enum Head
    {
        Board,
        Padded,
        Bars,
        Cloud,
        House,
        Heart,
        Canopy,
    }

    private enum Pattern
    {
        Quilted,
        Stripes,
        Checks,
        Dots,
        Stars,
    }

    /// <summary>
    /// The length is 14 for all beds, and the cast drops any fraction of the height. The delegate
    /// captures head and pattern, so one Draw serves both tables.
    /// </summary>
    private static Design Bed(string label, int width, double height, Head head, Pattern pattern) =>
        new(label, width, 14, (int)height, (g, p) => Draw(g, p, head, pattern)) { Parts = [SleptIn, Made] };

    private static void Draw(Easel g, Piece p, Head head, Pattern pattern)
    {
        if (p.Part == Piece.Main)
        {
            Frame(g, p, head);
            return;
        }

        Quilt(g, p, pattern);
        if (p.Part == SleptIn)
        {
            Body(g, p);
        }

        // Has to follow Body: the ridge reaches up to y = 4.9, and the fold, from 4.5 to 6.1,
        // covers that end of it.
        Fold(g, p);
        // Posts treats any head but House as a canopy when near is true, so the other heads must
        // be kept out here.
        if (head is Head.House or Head.Canopy)
        {
            Posts(g, p, head, near: true);
        }
    }

    private static void Frame(Easel g, Piece p, Head head)
    {
        double w = p.W;
        double l = p.L;
        // Legs, frame and most headboards share this tint; the padded headboard takes the piece's
        // colour instead.
        Tint wood = head is Head.Bars ? p.Colour.Shade(0.55) : head is Head.Padded or Head.Cloud ? p.Paint : p.Wood;
        g.Shadow(w, l);
        if (head is Head.House or Head.Canopy)
        {
            Posts(g, p, head, near: false);
        }

        // Painted from back to front: the frame and mattress that follow cover the foot of the
        // headboard and the tops of the legs.
        Headboard(g, p, head, wood);
        g.Leg(w - 0.7, l - 0.7, 12, 7, wood);
        g.Leg(0.7, l - 0.7, 12, 7, wood);
        g.Leg(w - 0.7, 1.6, 12, 7, wood);
        g.Box(0.05, 0.9, 8, w, l, 30, wood, 0.5, 5, 3);
        g.Box(0.4, 1, 24, w - 0.3, l - 0.35, Mattress, "FFF6E6", 0.7, 12, 4, 2.2, 0.1);
        int pillows = w > 7 ? 2 : 1;
        // The margins of 0.65 at both sides come off first, then 0.2 from each pillow as a gap. A
        // width of 8 gives 3.35 apiece, so the pillows run from 0.65 to 3.8 and from 4 to 7.15.
        double wide = (w - 1.3) / pillows;
        for (int i = 0; i < pillows; i++)
        {
            double x = 0.65 + (wide * i);
            g.Box(x, 1.2, 50, x + wide - 0.2, 4.1, 64, "FFFDF8", 0.9, 10, 8, 2.2, 0.08, 6);
        }
    }

    private static void Headboard(Easel g, Piece p, Head head, Tint wood)
    {
        double w = p.W;
        // For the house and canopy beds the height includes the roof, so the headboard is capped:
        // 210 and 236 both become 126, while lower beds keep their own height.
        double h = Math.Min(p.H, 126);
        switch (head)
        {
            case Head.Padded:
                g.Box(0, 0, 0, w, 1.1, h, p.Colour, 0.4, 13, 4);
                for (double x = 1; x < w; x += 1.5)
                {
                    for (int row = 0; row < 2; row++)
                    {
                        // The second row sits 20 lower and half a unit along. The creases are
                        // drawn before the button, which hides the point where they meet.
                        Spot button = Iso.At(x + (row * 0.5), 1.1, h - 22 - (row * 20));
                        g.Stroke(Shape.Line(button.X - 9, button.Y - 12, button.X, button.Y, button.X + 9, button.Y - 4),
                            p.Colour.Ink, 1.4, 0.35);
                        g.Ball(button, 2.8, p.Colour.Shade(0.2), 1.1);
                    }
                }

                break;
            case Head.Bars:
                Bar(0.3, h - 6);
                Bar(w - 0.3, h - 6);
                for (double x = 1.2; x < w - 0.6; x += 0.95)
                {
                    // Tops drop by 5 for each unit from the middle, following the hump of the
                    // rail. With a width of 6, the bar at 1.2 is 1.8 off centre and ends 9 lower
                    // than a central one would.
                    Bar(x, h - 14 - (Math.Abs(x - (w / 2)) * 5));
                }

                // The same curve is stroked twice, 8 wide in ink and 4.4 wide in the light tint,
                // which leaves a rim of 1.8 on both sides. Change both curves together.
                g.Stroke(Iso.Side(0.4, Shape.Curve(0.3, h - 14, w * 0.25, h - 10, w / 2, h - 2, w * 0.75, h - 10, w - 0.3, h - 14)),
                    wood.Ink, 8);
                g.Stroke(Iso.Side(0.4, Shape.Curve(0.3, h - 14, w * 0.25, h - 10, w / 2, h - 2, w * 0.75, h - 10, w - 0.3, h - 14)),
                    wood.Top, 4.4);
                g.Ball(Iso.At(0.3, 0.4, h), 6, Palette.Butter, 1.6);
                g.Ball(Iso.At(w - 0.3, 0.4, h), 6, Palette.Butter, 1.6);
                break;
            case Head.Cloud:
                var cloud = new Shape();
                for (int i = 0; i < 5; i++)
                {
                    // Gives puffs at 10, 30, 50, 70 and 90 percent of the width, with heights h -
                    // 36, h - 22, h - 28, h - 22 and h - 36.
                    Spot puff = Iso.At(w * (0.1 + (i * 0.2)), 0.5, h - 36 + (i % 2 == 0 ? 0 : 14) + (i == 2 ? 8 : 0));
                    cloud.Add(Shape.Oval(puff.X, puff.Y, 28, 25));
                }

                // Outline, board, fill: the fill comes last to hide the lines between puffs and
                // the top edge of the board, leaving the outer rim.
                g.Stroke(cloud, wood.Ink, 5);
                g.Box(0.1, 0.1, 0, w - 0.1, 0.9, h - 34, wood, 0.3, 4);
                g.Fill(cloud, wood.Top);
                break;
            case Head.Heart:
                g.Box(0, 0, 0, w, 1, h - 22, wood, 0.35, 10);
                Shape heart = Iso.Side(1, Shape.Heart(w / 2, h - 48, 0.95, 17));
                g.Draw(heart, p.Colour, p.Colour.Ink, 2.2);
                break;
            // Board, House and Canopy all arrive here. The sunken field runs from 66 up to h - 14,
            // so the height must be well above 80.
            default:
                g.Box(0, 0, 0, w, 1, h, wood, 0.35, 17);
                Shape field = Iso.Side(1, Shape.Box(0.7, 66, w - 1.4, h - 80, 0.35, 7));
                g.Fill(field, wood.Right, 0.35);
                g.Stroke(field, wood.Ink, 1.4, 0.5);
                g.Stroke(Iso.Side(1, Shape.Line(1, 65, w - 1, 65)), wood.Glint, 1.6, 0.7);
                break;
        }

        void Bar(double x, double top) => g.Box(x - 0.16, 0.25, 0, x + 0.16, 0.57, top, wood, 0.1, 0, line: 1.6);
    }

    /// <summary>Posts with a roof's edge or a cloth sky. The far ones belong to the bed, the near ones lie over the quilt.</summary>
    private static void Posts(Easel g, Piece p, Head head, bool near)
    {
        double w = p.W;
        double l = p.L;
        double h = p.H;
        Tint wood = head == Head.House ? p.Paint : p.Wood;
        // Where the posts end. A house keeps 58 for its roof, so 210 gives eaves at 152 and a
        // ridge at 206; a canopy of 236 has its posts end at 226.
        double eaves = head == Head.House ? h - 58 : h - 10;
        if (!near)
        {
            Post(0, 0);
            Post(w - 0.5, 0);
            Post(0, l - 0.5);
            if (head == Head.Canopy)
            {
                // The back curtain. Frame draws the headboard after it, so its lower part
                // disappears behind the board.
                g.Draw(
                    Iso.Side(0.3, Shape.Line(0.2, 40, w - 0.2, 40, w - 0.2, eaves, 0.2, eaves).Close()),
                    p.Colour.Mix(Palette.Cream, 0.55), p.Colour.Ink, 1.6);
                for (double x = 1; x < w; x += 1.2)
                {
                    g.Stroke(Iso.Side(0.3, Shape.Line(x, 44, x, eaves - 4)), p.Colour, 2, 0.35);
                }
            }

            return;
        }

        // The corner nearest the viewer, which completes the three posts drawn with the bed.
        Post(w - 0.5, l - 0.5);
        if (head == Head.House)
        {
            Rafters(0.25, 0.7);
            Rafters(l - 0.25, 1);
            Beam(w / 2, h - 4);
            Beam(0.25, eaves);
            Beam(w - 0.25, eaves);
            return;
        }

        g.Box(-0.05, -0.05, eaves - 4, w + 0.05, l + 0.05, eaves + 8, p.Colour.Mix(Palette.Cream, 0.4), 0.3, 5, 2);
        // Scallops hang along the two edges that face the viewer, centred on the lower rim of the
        // cloth drawn before them. Starting at half a step puts ten along a length of 14, from 0.7
        // to 13.3.
        for (double y = 0.7; y < l; y += 1.4)
        {
            Spot at = Iso.At(w + 0.05, y, eaves - 4);
            g.Draw(Shape.Oval(at.X, at.Y, 10, 9), p.Colour, p.Colour.Ink, 1.6);
        }

        for (double x = 0.7; x < w; x += 1.4)
        {
            Spot at = Iso.At(x, l + 0.05, eaves - 4);
            g.Draw(Shape.Oval(at.X, at.Y, 10, 9), p.Colour.Top, p.Colour.Ink, 1.6);
        }

        void Post(double x, double y) => g.Box(x, y, 0, x + 0.5, y + 0.5, eaves, wood, 0.12, 1, line: 2);

        void Beam(double x, double z)
        {
            g.Stroke(Shape.Polygon(Iso.At(x, 0.2, z), Iso.At(x, l - 0.2, z)), wood.Ink, 11);
            g.Stroke(Shape.Polygon(Iso.At(x, 0.2, z), Iso.At(x, l - 0.2, z)), wood.Top, 7);
        }

        // The light value works as a switch: below 1, as for the far gable, the plain tint is
        // used, otherwise the brighter top tint. Its size has no other effect.
        void Rafters(double y, double light)
        {
            Shape roof = Iso.Side(y, Shape.Line(0.1, eaves, w / 2, h - 4, w - 0.1, eaves));
            g.Stroke(roof, wood.Ink, 11);
            g.Stroke(roof, light < 1 ? wood : wood.Top, 7);
        }
    }

    private static void Quilt(Easel g, Piece p, Pattern pattern)
    {
        double w = p.W;
        double l = p.L;
        Tint c = p.Colour;
        // Slightly larger than the bed, so that it hangs outside the frame. The returned outline
        // serves as the clip for the pattern and is inked again afterwards, because the pattern
        // paints over its inner edge.
        Shape quilt = g.Box(0.1, 5, 13, w + 0.06, l + 0.06, QuiltTop, c, 0.7, 11, 3, 2.4, 0.14);
        using (g.Clip(quilt))
        {
            switch (pattern)
            {
                case Pattern.Stripes:
                    for (double y = 6.2; y < l; y += 1.6)
                    {
                        // A stripe is two strokes that meet at the edge of the bed: across the top
                        // at y, then down the front at the same y.
                        g.Stroke(Iso.Top(QuiltTop, Shape.Line(0, y, w, y)), c.Light(0.62), 9, 0.7);
                        g.Stroke(Iso.Front(w + 0.06, Shape.Line(y, QuiltTop, y, 12)), c.Light(0.5), 9, 0.55);
                    }

                    break;
                case Pattern.Checks:
                    g.Pattern(quilt, 0, w, 5, l, 13, QuiltTop, Weave.Checks, c.Light(0.7));
                    break;
                case Pattern.Dots or Pattern.Stars:
                    for (double x = 0.9; x < w; x += 1.5)
                    {
                        for (double y = 6.6; y < l; y += 1.5)
                        {
                            // The sideways shift depends on the whole part of y, so it comes in
                            // pairs: none at 6.6 and 8.1, then 0.4 at 9.6 and 11.1.
                            Mark(Iso.At(x + ((int)y % 2 * 0.4), y, QuiltTop), pattern == Pattern.Stars);
                        }
                    }

                    break;
                default:
                    // Two sets of crossing diagonals make the diamonds. They run far beyond the
                    // quilt on purpose to fill its corners, and the clip cuts them off.
                    for (double k = -14; k < 26; k += 1.5)
                    {
                        g.Stroke(Iso.Top(QuiltTop, Shape.Line(k, 4, k + 12, 16)), c.Right, 1.4, 0.55);
                        g.Stroke(Iso.Top(QuiltTop, Shape.Line(k, 16, k + 12, 4)), c.Right, 1.4, 0.55);
                    }

                    break;
            }
        }

        g.Stroke(quilt, c.Ink, 2.4);
        g.Stroke(Iso.Front(w + 0.06, Shape.Line(5.6, 20, l - 0.5, 20)), "FFF3E0", 2.8, 0.85);
        g.Stroke(Iso.Side(l + 0.06, Shape.Line(0.7, 20, w - 0.5, 20)), "FFF3E0", 2.8, 0.9);

        void Mark(Spot at, bool star)
        {
            if (!star)
            {
                g.Fill(Shape.Oval(at.X, at.Y, 6, 3.4), Palette.Cream, 0.9);
                return;
            }

            // Built around 0, 0 so that squeezing its height to 0.55 flattens it about its own
            // centre, as if lying on the quilt; only then is it moved into place.
            Shape spark = Shape.Star(0, 0, 9, inner: 4 / 9.0, turn: Math.PI / 2);
            g.Fill(spark.Map(tip => at + new Spot(tip.X, tip.Y * 0.55)), Palette.Butter.Mix(Palette.Cream, 0.3));
        }
    }

    private static void Fold(Easel g, Piece p)
    {
        // Sticks out 0.02 further than the quilt and begins 0.5 before it, so the quilt's upper
        // edge is wrapped on the top and front.
        g.Box(0.1, 4.5, 32, p.W + 0.08, 6.1, QuiltTop + 4, p.Colour.Light(0.62), 0.6, 9, 5, 2.2, 0.08, 2);
        g.Stroke(Iso.Top(QuiltTop + 4, Shape.Line(0.7, 5.75, p.W - 0.5, 5.75)), p.Colour, 2.4, 0.9);
    }

    /// <summary>The sleeper lifts the quilt: a long soft ridge, on the far side of a double bed, in the middle of a single one.</summary>
    private static void Body(Easel g, Piece p)
    {
        Tint c = p.Colour;
        // The ridge spans x from about 0.85 to 4.5. The extra 0.5 brings its middle to roughly 3.2
        // in a bed 6 wide; without it, the sleeper lies by the first pillow of a double.
        double aside = p.W > 7 ? 0 : 0.5;
        // Takes y before x, the reverse of Iso.At, and measures height from the top of the quilt.
        Spot At(double y, double x, double up = 0) => Iso.At(x + aside, y, QuiltTop + up);
        // The points go round in order: from the feet up the far side, across the shoulders and
        // back down the near side. The far side is raised by up to 9 and the near side rests on
        // the quilt, which makes the swell.
        Shape ridge = Shape.Smooth(
            [
                At(13, 2.5), At(12.3, 1.4, 6), At(9, 1, 9), At(5.2, 0.85, 9), At(4.9, 2.5), At(5.2, 4.5), At(9, 4.2), At(12.3, 3.7),
            ], true, 0.9);
        // These two repeat points of the outline at y = 9, so the fade runs from the raised edge
        // to the low one. Move them along with the outline.
        Spot lit = At(9, 1, 9);
        Spot dark = At(9, 4.2);
        g.Fill(ridge.Shift(3, 5), c.Deep, 0.22);
        g.Fill(ridge, Fade.Along(lit.X, lit.Y, dark.X, dark.Y, (0, c.Glint, 1), (0.4, c.Top, 1), (0.75, c, 1), (1, c.Right, 1)), 0.95);
        using (g.Clip(ridge))
        {
            for (int i = 0; i < 8; i++)
            {
                double y = 5.6 + (i * 1.05);
                g.Stroke(Shape.Smooth([At(y, 0.7, 9), At(y + 0.55, 2.3, 9), At(y + 0.1, 4.6)], false), c.Right, 1.4, 0.5);
            }
        }
    }
}
