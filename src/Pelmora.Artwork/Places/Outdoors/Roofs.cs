/*
 * Draws hipped roofs and striped awnings as flat polygons already projected onto the picture.
 * HippedRoof works out the ends of the ridge and passes the slopes to Slope, the far ones first so
 * that the near ones cover them. Slope fills one side and then either lays snow with drifts and
 * icicles and returns, or covers it with rows of tiles inside a clip. Awning is independent of
 * both and takes its positions from the Facade that it hangs on.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>Roofs of round tiles, bare or under snow, and awnings.</summary>
internal static class Roofs
{
    public static readonly Tint Snow = "F6FBFF";

    /// <summary>A roof that slopes to all four sides; over a square it comes to a point.</summary>
    public static void HippedRoof(
        this Easel g, (double X0, double Y0, double X1, double Y1) over, double eaves, double rise, Tint tiles, bool snow = false)
    {
        var (x0, y0, x1, y1) = over;
        // Half of the shorter side is the inset at all four corners, so the ridge is as long as
        // the two sides differ. Over 9 by 11 cells the inset is 4.5 and the ridge 2 long; over a
        // square the four points below fall together.
        double inset = Math.Min(x1 - x0, y1 - y0) / 2;
        double top = eaves + rise;
        g.Box(x0 + 0.2, y0 + 0.2, eaves - 12, x1 - 0.2, y1 - 0.2, eaves, Strokes.Cream, edge: 0.05, top: 0, depth: 0);
        Spot back = Iso.At(x0 + inset, y0 + inset, top);
        Spot left = Iso.At(x0 + inset, y1 - inset, top);
        Spot right = Iso.At(x1 - inset, y0 + inset, top);
        Spot front = Iso.At(x1 - inset, y1 - inset, top);
        // A step of one cell along both x and y moves a point 20 units down the picture. Once the
        // roof rises by inset * 20 or more, the ridge appears at or above the far corner and hides
        // the far slopes. With an inset of 4.5 the limit is 90, so a rise of 110 skips them.
        if (rise < inset * 20)
        {
            Slope(g, (Iso.At(x0, y0, eaves), Iso.At(x0, y1, eaves)), (back, left), tiles.Top, snow);
            Slope(g, (Iso.At(x0, y0, eaves), Iso.At(x1, y0, eaves)), (back, right), tiles.Shade(0.15), snow);
        }

        Slope(g, (Iso.At(x1, y1, eaves), Iso.At(x1, y0, eaves)), (front, right), tiles.Right, snow);
        Slope(g, (Iso.At(x0, y1, eaves), Iso.At(x1, y1, eaves)), (left, front), tiles, snow);
        if (!snow)
        {
            Spot corner = Iso.At(x1, y1, eaves);
            // One line follows the ridge and then the hip that faces the viewer. Snow would bury
            // it, so only bare roofs get it.
            g.Rod(Shape.Line(back.X, back.Y, front.X, front.Y, corner.X, corner.Y), tiles.Top, 8);
        }
    }

    /// <summary>A striped awning that leans out of a wall.</summary>
    public static void Awning(this Easel g, Facade face, double from, double to, double high, Tint colour, double ahead)
    {
        double low = high - 30;
        // Setting the lowest bit makes the count odd, so both outer stripes have the awning's own
        // colour. A width of 9 cells gives 10 and then 11 stripes, and a very narrow awning still
        // gets 3.
        int stripes = Math.Max(3, (int)Math.Round((to - from) / 0.9) | 1);
        Shape all = Shape.Polygon(
            face.At(from, 0, high), face.At(to, 0, high), face.At(to, ahead, low), face.At(to, ahead, low - 12),
            face.At(from, ahead, low - 12), face.At(from, ahead, low));
        g.Blur(
            Shape.Polygon(face.At(from, 0, high - 34), face.At(to, 0, high - 34), face.At(to, 0, high - 62), face.At(from, 0, high - 62)),
            "4A3A3A", 5, 0.22);
        for (int i = 0; i < stripes; i++)
        {
            double a = from + ((to - from) * i / stripes);
            double b = from + ((to - from) * (i + 1) / stripes);
            Tint cloth = i % 2 == 0 ? colour : Strokes.Cream;
            g.Fill(Shape.Polygon(face.At(a, 0, high), face.At(b, 0, high), face.At(b, ahead, low), face.At(a, ahead, low)),
                cloth.Top.Mix(cloth, 0.5));
            Spot left = face.At(a, ahead, low);
            Spot right = face.At(b, ahead, low);
            g.Draw(
                new Shape()
                    .From(left.X, left.Y).To(right.X, right.Y).Bend(right.X, right.Y + 19, left.X, left.Y + 19, left.X, left.Y).Close(),
                cloth, colour.Ink, 1.5);
        }

        g.Stroke(all, colour.Ink, 2.2, 0.85);
    }

    private static void Slope(Easel g, (Spot From, Spot To) eaves, (Spot From, Spot To) ridge, Tint tiles, bool snow)
    {
        Shape slope = Shape.Polygon(eaves.From, eaves.To, ridge.To, ridge.From);
        Spot along = eaves.To - eaves.From;
        g.Fill(slope, tiles);
        if (snow)
        {
            // Only the near right slope is passed with eaves that run up the picture, so it alone
            // takes the stronger mix and looks shaded.
            Tint white = Snow.Mix(tiles.Mix("7FA8E0", 0.7), along.Y > 0 ? 0.04 : 0.22);
            g.Draw(slope, white, "A4BED8", 2.4);
            int lumps = Math.Max(2, (int)(along.Length / 48));
            Shape edge = new Shape().From(eaves.From.X, eaves.From.Y - 3);
            for (int i = 0; i < lumps; i++)
            {
                Spot a = eaves.From + (along * ((double)i / lumps));
                Spot b = eaves.From + (along * ((i + 1.0) / lumps));
                // The control point hangs 14, 20 or 26 units down in turn, which makes the lumps
                // uneven without chance. The last lump ends 3 above the eaves, level with the
                // start, so the shape closes along the slope.
                edge.Bend(a.X, a.Y + 14 + (i * 7 % 3 * 6), b.X, b.Y + 18, b.X, b.Y + (i + 1 == lumps ? -3 : 3));
            }

            for (int i = 1; i < lumps; i++)
            {
                Spot at = eaves.From + (along * ((double)i / lumps));
                // The factor puts drifts between 0.2 and 0.72 of the way up to the ridge: 0.59 for
                // i = 1, 0.33 for i = 2.
                Spot drift = at + ((ridge.From + ((ridge.To - ridge.From) * ((double)i / lumps)) - at) * (0.2 + (i * 3 % 5 * 0.13)));
                g.Stroke(Shape.Curve(-26, 0, 0, 8, 26, 0).Map(p => drift + new Spot(p.X, p.Y + (p.X * along.Y / along.X))),
                    "B4CCE8", 3, 0.8);
                if (i % 5 is 1 or 4)
                {
                    g.Draw(Shape.Line(-5, 0, 0, 34, 5, 0).Shift(at.X, at.Y), "E4F6FF", "A4BED8", 1.4);
                }
            }

            // The snow's edge comes after the icicles and covers their roots.
            g.Draw(edge, white, "A4BED8", 2.2);
            return;
        }

        using (g.Clip(slope))
        {
            Spot up = (ridge.From + ridge.To - eaves.From - eaves.To) * 0.5;
            int rows = Math.Max(3, (int)(up.Length / 30));
            int columns = Math.Max(3, (int)(along.Length / 40));
            Spot step = along * (1.0 / columns);
            Spot rise = up * (1.0 / rows);
            // Rows go from the eaves upwards because the round end of each tile has to lie over
            // the top of the row below.
            for (int row = 0; row < rows && !g.IsThumbnail(); row++)
            {
                // Odd rows are shifted by half a tile, and the extra column at -1 fills the gap
                // that this leaves at their start. What sticks out is cut by the clip.
                for (int i = -1; i < columns; i++)
                {
                    Spot a = eaves.From + (rise * (row + 0.5)) + (step * (i + (row % 2 * 0.5)));
                    Spot b = a + step;
                    Shape tile = new Shape().From(a.X + rise.X, a.Y + rise.Y).To(a.X, a.Y)
                        .Bend(a.X - (rise.X * 0.7), a.Y - (rise.Y * 0.7), b.X - (rise.X * 0.7), b.Y - (rise.Y * 0.7), b.X, b.Y)
                        .To(b.X + rise.X, b.Y + rise.Y);
                    // A fixed pattern scatters lighter and darker tiles, so a roof looks the same
                    // each time. Adding 20 keeps the sum positive for column -1, where the
                    // smallest value is 13.
                    int kind = ((i * 7) + (row * 13) + (i * row) + 20) % 6;
                    g.Draw(tile, kind == 0 ? tiles.Light(0.22) : kind == 3 ? tiles.Shade(0.12) : tiles, tiles.Ink.Mix(tiles, 0.55), 1.7);
                }
            }
        }

        g.Stroke(slope, tiles.Ink, 2.6);
    }
}
