/*
 * Holds the designs that stand in front of a home and the code that paints them. Both mailboxes go
 * through the same painter, where a flag decides between letters with a raised marker and an empty
 * box with a lowered one. The pets' house takes its footprint from the piece it is given, but its
 * wall and ridge heights are fixed. Nothing sorts the shapes by depth: later calls cover earlier
 * ones, so the order of the calls is part of the picture.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>What stands in front of every home: the mailbox and the pets' house.</summary>
internal static class Yard
{
    public static readonly Design[] Mailbox = [new("Mailbox", 2, 2, 128, (g, _) => Box(g, false))];
    public static readonly Design[] MailboxFull = [new("Mailbox with letters", 2, 2, 128, (g, _) => Box(g, true))];
    public static readonly Design[] Booth = [new("Pets' house", 6, 6, 130, PetsHouse)];

    private static void Box(Easel g, bool full)
    {
        Tint red = "F08A72";
        g.Shadow(2, 2, 0.25, 0.7);
        g.Box(0.8, 0.8, 0, 1.2, 1.2, 72, Palette.Wood, 0.08, 0, 0, 2.2);
        g.Box(0.1, -0.3, 66, 1.9, 2.3, 112, red, 0.5, 16, 4, 2.6, 0.12, 3);
        if (full)
        {
            // Each entry gives the left edge, the top and the colour of a letter. All start at 88,
            // so the heights are 18, 24 and 16. They are 0.75 wide but only 0.3 apart, so each one
            // covers part of the one before.
            foreach (var (y, z, c) in (ReadOnlySpan<(double, double, Tint)>)
                [(0.45, 106, "BFE4F0"), (0.75, 112, Palette.White), (1.05, 104, Palette.Butter)])
            {
                g.Draw(Iso.Front(2, Shape.Box(y, 88, 0.75, z - 88)), c, Palette.DeepBrown, 1.3);
            }
        }

        // Painted after the letters: in a full box the flap reaches from 84 to 92 and hides their
        // lower ends at 88.
        g.Draw(Iso.Front(1.92, Iso.Panel(0.25, full ? 84 : 90, 1.75, full ? 92 : 96, 2)), "7A3A2C", "55290F", 1.5);
        g.Draw(Iso.Front(1.94, Iso.Panel(0.45, 74, 1.55, 83, 2)), "FFF6E4", Palette.Coral.Ink, 1.3);
        Spot hinge = Iso.At(1.5, 2.3, 96);
        // Screen y grows downwards. With letters the tip stands 34 straight above the hinge;
        // without them it lies 20 to the left and 4 below it.
        double up = full ? 34 : 0;
        double aside = full ? 0 : 20;
        g.Stroke(Shape.Line(hinge.X, hinge.Y, hinge.X - aside, hinge.Y - up + (aside * 0.2)), Palette.Honey.Ink, 4.4);
        Spot tip = new(hinge.X - aside, hinge.Y - up + (aside * 0.2));
        g.Draw(
            full
                ? Shape.Line(tip.X, tip.Y, tip.X + 17, tip.Y + 6, tip.X, tip.Y + 14).Close()
                : Shape.Line(tip.X, tip.Y, tip.X + 3, tip.Y + 14, tip.X + 13, tip.Y + 1).Close(),
            Palette.Butter, Palette.Honey.Ink, 1.8);
    }

    private static void PetsHouse(Easel g, Piece p)
    {
        const double Wall = 70;
        const double Ridge = 122;
        double w = p.W;
        double l = p.L;
        Tint wood = "F2C98E";
        Tint roof = "EF8468";
        g.Shadow(w, l, 0.32);
        g.Box(0.1, 0.1, 0, w - 0.1, l - 0.1, 8, Palette.Wood, 0.1, 2);
        Shape body = g.Box(0.5, 0.5, 8, w - 0.5, l - 0.5, Wall, wood, 0.05, 0);
        // The board lines run over the whole footprint, from 0 to l and 0 to w, and only the clip
        // trims them to the inset body. It must end before the gable, which rises above the body.
        using (g.Clip(body))
        {
            for (double z = 20; z < Wall; z += 12)
            {
                g.Stroke(Iso.Front(w - 0.5, Shape.Line(0, z, l, z)), wood.Ink, 1.5, 0.4);
                g.Stroke(Iso.Side(l - 0.5, Shape.Line(0, z, w, z)), wood.Ink, 1.5, 0.4);
            }
        }

        double middle = l / 2;
        Shape gable = Iso.Front(w - 0.5, Shape.Line(0.5, Wall, l - 0.5, Wall, middle, Ridge - 6).Close());
        g.Draw(gable, wood.Right, wood.Ink, 2.2);
        // The plane lies 0.02 in front of the wall. The curve's control points are at 70, so the
        // arch itself peaks at 62.5.
        Shape door = Iso.Front(
            w - 0.48,
            new Shape().From(middle - 1.15, 8).To(middle - 1.15, 40)
                .Bend(middle - 1.15, 70, middle + 1.15, 70, middle + 1.15, 40).To(middle + 1.15, 8).Close());
        g.Draw(door, "7A4A2C", wood.Ink, 4);
        // A stroke of 3 over the outline of 4 leaves a thin dark edge on both sides of the cream
        // frame.
        g.Stroke(door, Palette.Cream, 3);
        Spot paw = Iso.At(w - 0.48, middle, 84);
        g.Fill(Shape.Oval(paw.X, paw.Y + 2, 6.5, 5.5), Palette.Cream);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-7, -4), (-2.5, -8), (3, -8), (7.5, -4)])
        {
            g.Fill(Shape.Oval(paw.X + x, paw.Y + y, 2.4, 2.8), Palette.Cream);
        }

        // The far slope comes first, then the near one, and last the front trim, which covers the
        // cut edges of both.
        Slope(-0.2, 0.25);
        Slope(l + 0.2, 0);
        g.Draw(
            Iso.Front(
                w + 0.05,
                Shape.Line(l + 0.2, Wall - 12, middle, Ridge, -0.2, Wall - 12, -0.2, Wall - 21, middle, Ridge - 11, l + 0.2, Wall - 21)
                    .Close()),
            roof.Right, roof.Ink, 2.2);

        void Slope(double foot, double shade)
        {
            Tint tiles = roof.Shade(shade);
            Shape slope = Shape.Polygon(
                Iso.At(-0.05, foot, Wall - 12), Iso.At(w + 0.05, foot, Wall - 12),
                Iso.At(w + 0.05, middle, Ridge), Iso.At(-0.05, middle, Ridge));
            g.Draw(slope, tiles, roof.Ink, 2.4);
            using (g.Clip(slope))
            {
                for (int row = 1; row < 6; row++)
                {
                    // Rows climb evenly from eaves to ridge: row 3 has t = 0.5 and lies at height
                    // 58 + 64 * 0.5 = 90.
                    double t = row / 6.0;
                    double y = foot + ((middle - foot) * t);
                    double z = Wall - 12 + ((Ridge - Wall + 12) * t);
                    // Odd rows start at 0 and even ones at -0.5, which staggers the tiles by half
                    // a width. The clip cuts off what sticks out at the ends.
                    for (double x = (row % 2 * 0.5) - 0.5; x < w + 0.5; x++)
                    {
                        Spot a = Iso.At(x, y, z);
                        Spot b = Iso.At(x + 1, y, z);
                        Spot m = Iso.At(x + 0.5, y + ((foot - middle) * 0.05), z - 5);
                        g.Stroke(Shape.Curve(a.X, a.Y, m.X, m.Y, b.X, b.Y), roof.Ink, 1.8, 0.5);
                    }
                }
            }
        }
    }
}
