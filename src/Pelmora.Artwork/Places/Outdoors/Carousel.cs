/*
 * Draws a merry-go-round around the easel's current origin, where y grows downwards and heights
 * are therefore subtracted. MerryGoRound sets the order that makes it look round: platform, far
 * horses, middle column, near horses, roof. Circles on the floor are drawn as ovals half as high
 * as they are wide, so the factor of one half returns wherever something is placed around the
 * middle. The constants tie the parts together: poles and column run up to Eaves, and the roof's
 * rim starts there.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The park's merry-go-round, around a cell that lies in its middle; 530 pixels high.</summary>
internal static class Carousel
{
    /// <summary>
    /// Height of the platform, where its profile ends and where the horses' shadows and poles
    /// begin.
    /// </summary>
    private const double Floor = 44;
    private const double Eaves = 322;
    private const double Reach = 262;
    /// <summary>
    /// Must be even, since Ride draws one half at a time and the whole-number division would drop
    /// an odd horse.
    /// </summary>
    private const int Horses = 8;

    private static readonly Tint brass = "F2C050";
    private static readonly Tint rose = "F08CA4";
    private static readonly Tint[] saddles = [Palette.Coral, "6FBCE0", Palette.Lilac, "6FC49C"];

    public static void MerryGoRound(this Easel g)
    {
        g.Footing(0, 0, 282);
        g.Turned(0, 0, Strokes.Cream, [(264, 0), (264, 10), (252, 14), (252, 32), (262, 36), (262, Floor)], 2.6, smooth: false);
        for (int i = 1; i < 16; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 16);
            // Medallions on the near half of the rim. They narrow towards the sides as a turned
            // surface does, from a half-width of 17 in the middle to about 5 at the outermost, and
            // sit at height 23, midway up the band from 14 to 32.
            g.Draw(Shape.Oval(cos * 254, (sin * 127) - 23, (15 * sin) + 2, 8), i % 2 == 0 ? rose : "7CC8D8", brass.Ink, 1.5);
        }

        // Discs from large to small, each leaving a ring of the one before. The horses' circle of
        // 186 lies in the pale ring between 206 and 128.
        foreach (var (radius, colour) in (ReadOnlySpan<(double, Tint)>)[(248, "E8BC84"), (206, "F4D4A0"), (128, "E8BC84"), (96, "F4D4A0")])
        {
            g.Draw(Shape.Oval(0, -Floor, radius, radius / 2), colour, colour.Shade(0.8), 2);
        }

        // The column has to come between the two halves, so that it hides the far horses and is
        // hidden by the near ones.
        Ride(g, behind: true);
        Column(g);
        Ride(g, behind: false);
        Roof(g);
    }

    private static void Column(Easel g)
    {
        g.Turned(0, 0, Strokes.Cream, [(74, Floor), (74, 62), (62, 68), (62, Eaves)], 2.4, smooth: false);
        for (int i = 1; i < 5; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 5);
            double x = -cos * 62;
            // Four mirrors at steps of 36 degrees around the column: the outer two are about 18
            // wide, the inner two about 29, and the inner ones sit lower, as they are nearer to
            // the viewer.
            Shape glass = Shape.Box(x - (14 * sin) - 1, (sin * 31) - 214, (28 * sin) + 2, 122, 10);
            g.Draw(glass, Fade.Along(x, -220, x, -90, (0, "E4F8FC", 1), (1, "94D0E8", 1)), brass.Ink, 4.6);
            g.Stroke(glass, brass, 2.6);
        }
    }

    /// <summary>The horses on one side of the middle, each on its pole: those behind run to the left, the others to the right.</summary>
    private static void Ride(Easel g, bool behind)
    {
        for (int i = 0; i < Horses / 2; i++)
        {
            // The half step keeps horses off the line between the halves: angles of 22.5, 67.5,
            // 112.5 and 157.5 degrees give x of about -172, -71, 71 and 172. Neighbours differ by
            // 26 in height, as if caught at different points of the ride.
            double turn = (i + 0.5) * Math.PI / (Horses / 2);
            double x = -Math.Cos(turn) * 186;
            double y = (behind ? -1 : 1) * Math.Sin(turn) * 93;
            double up = Floor + 66 + (i % 2 * 26);
            g.Fill(Shape.Oval(x, y - Floor, 46, 14), Strokes.Shadow, 0.22);
            g.Rod(Shape.Line(x, y - Floor, x, y - Eaves), brass, 6);
            using Easel.Held here = g.Standing(new Spot(x, y - up), size: 0.92, mirrored: behind);
            // The far side starts two colours later, so horses at the same x on both sides differ.
            // The pole is already drawn and vanishes behind the horse.
            Horse(g, saddles[(i + (behind ? 2 : 0)) % saddles.Length]);
        }
    }

    /// <summary>
    /// Drawn facing right around the origin that Ride has set. Tail and legs precede the body,
    /// which hides where they join, and mane, bridle and saddle lie on top. The mane takes its tone
    /// from the saddlecloth.
    /// </summary>
    private static void Horse(Easel g, Tint cloth)
    {
        Tint coat = "FFFAF0";
        Tint mane = cloth.Mix("FFF0D8", 0.35);
        g.Rod(Shape.Curve(-42, -16, -62, -22, -72, -4, -64, 18), mane, 11);
        foreach (double[] leg in (double[][])
            [[24, 6, 46, 14, 42, 36], [-30, 6, -52, 16, -62, 36], [36, 2, 62, 4, 66, 24], [-22, 8, -30, 28, -46, 42]])
        {
            g.Rod(Shape.Line(leg), coat, 9);
        }

        g.Inked(Shape.Blob(-48, -8, -38, -28, 0, -30, 36, -34, 50, -12, 40, 10, 0, 12, -36, 14), coat, 2.2);
        Shape head = new Shape().From(18, -26).Bend(26, -58, 36, -84, 54, -88).Bend(70, -88, 82, -70, 88, -58)
            .Bend(90, -46, 78, -44, 72, -50).Bend(64, -56, 60, -54, 58, -44).Bend(56, -28, 56, -14, 44, 0);
        g.Draw(head, coat, coat.Ink, 2.2);
        g.Inked(Shape.Line(46, -86, 50, -104, 58, -88), coat, 1.8);
        g.Rod(Shape.Curve(48, -92, 32, -80, 22, -56, 14, -32), mane, 10);
        g.Dot(new Spot(66, -70), 3.4, Palette.DeepBrown);
        g.Stroke(Shape.Curve(76, -52, 60, -40, 30, -34, 8, -34), cloth, 3.4);
        g.Inked(Shape.Blob(-20, -36, 0, -32, 20, -38, 16, -10, 0, 2, -18, -8), cloth, 2);
        g.Stroke(Shape.Curve(-16, -8, 0, -2, 14, -10), brass, 3);
    }

    /// <summary>Only the near half of the striped roof is seen, with its scalloped edge.</summary>
    private static void Roof(Easel g)
    {
        const int Panels = 14;
        const double Top = Eaves + 152;
        // A point on the near rim: part 0 is the left end, 0.5 the nearest point at (0, -183), and
        // 1 the right end. Panels and edging both use it, so their corners meet.
        Spot Rim(double part) =>
            new(-Math.Cos(part * Math.PI) * (Reach + 16), (Math.Sin(part * Math.PI) * (Reach + 16) * 0.5) - Eaves);
        for (int i = 0; i < Panels; i++)
        {
            Spot left = Rim((double)i / Panels);
            Spot right = Rim((i + 1.0) / Panels);
            Tint cloth = i % 2 == 0 ? rose : Strokes.Cream;
            Shape panel = new Shape().From(0, -Top)
                .Bend(left.X * 0.3, -Top + 34, left.X * 0.72, left.Y - 62, left.X, left.Y).To(right.X, right.Y)
                .Bend(right.X * 0.72, right.Y - 62, right.X * 0.3, -Top + 34, 0, -Top).Close();
            // The seven panels on the left are lightened and the seven on the right darkened, as
            // if lit from the left.
            g.Draw(panel, i < Panels / 2 ? cloth.Light(0.15) : cloth.Shade(0.25), rose.Ink, 2);
        }

        // The edging needs a second pass, or later panels could cover it. Its cream falls under
        // the rose panels, so the stripes alternate.
        for (int i = 0; i < Panels; i++)
        {
            Spot left = Rim((double)i / Panels);
            Spot right = Rim((i + 1.0) / Panels);
            Tint cloth = i % 2 == 0 ? Strokes.Cream : "7CC8D8";
            g.Inked(new Shape().From(left.X, left.Y).To(right.X, right.Y).To(right.X, right.Y + 20)
                .Bend(right.X, right.Y + 44, left.X, left.Y + 44, left.X, left.Y + 20).Close(), cloth, 2);
            g.Ball(left, 6, "FFE9A0", 1.4);
        }

        // The loop sets a ball at each panel's left corner only; this one closes the right end.
        g.Ball(Rim(1), 6, "FFE9A0", 1.4);
        g.Rod(Shape.Line(0, -Top, 0, -Top - 46), brass, 6);
        g.Inked(Shape.Curve(3, -Top - 44, 24, -Top - 50, 44, -Top - 38, 64, -Top - 42).To(60, -Top - 20)
            .Bend(44, -Top - 14, 24, -Top - 26, 3, -Top - 18).Close(), "7CC8D8", 2);
        // Comes last to hide the tip where panels and pole meet.
        g.Ball(new Spot(0, -Top), 15, brass);
    }
}
