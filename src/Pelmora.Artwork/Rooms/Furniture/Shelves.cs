/*
 * Paints bookcases, shelves and cabinets on an Easel, working from the back of the piece to the
 * front. Most pieces draw a solid body first and then open niches in its front; whatever is
 * painted inside a niche's using block belongs to that compartment, and trim that must overlap it
 * comes after the block ends. The plain bookcases and the house share one routine that divides a
 * front into a grid and chooses the contents of each compartment from its position. The ladder has
 * no body and stacks boards between two rails instead. Colours and books come from the Pick of the
 * piece, so the order of the loops is also the order of the draws.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Bookcases and open shelves.</summary>
internal static class Shelves
{
    /// <summary>
    /// The last two numbers passed to Books are rows and columns, so the tall case has 4 by 2
    /// compartments.
    /// </summary>
    public static readonly Design[] Bookcases =
    [
        new("Tall bookcase", 3, 10, 220, (g, p) => Books(g, p, 4, 2)),
        new("Low bookcase", 3, 10, 122, (g, p) => Books(g, p, 2, 2)),
        new("Narrow bookcase", 3, 6, 228, (g, p) => Books(g, p, 4, 1)),
        new("Cube shelf", 3, 11, 172, (g, p) => Books(g, p, 3, 3)),
        new("Ladder shelf", 3, 7, 214, Ladder),
        new("Little house shelf", 3, 8, 236, House),
    ];

    /// <summary>A case with glass doors and china behind them.</summary>
    public static void Glazed(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        double h = p.H;
        Tint body = p.Paint;
        g.Feet(p, 16);
        g.Box(0.1, 0.1, 12, w - 0.05, l - 0.1, h - 10, body, 0.3, 0);
        double front = w - 0.05;
        for (int door = 0; door < 2; door++)
        {
            // Two equal doors with a gap of 0.2 between them. At length 10 the first spans 0.45 to
            // 4.9 and the second 5.1 to 9.55.
            double y0 = 0.35 + ((l - 0.7) / 2 * door) + 0.1;
            double y1 = y0 + ((l - 0.7) / 2) - 0.2;
            using (g.Niche(front, 0.6, y0, 20, y1, h - 18, body, 6))
            {
                // Shelves stand 42 apart, and none starts within 40 of the top. A height of 150
                // gives 20, 62 and 104.
                for (double z = 20; z < h - 40; z += 42)
                {
                    g.Fill(Shape.Polygon(Iso.At(0.6, y0, z), Iso.At(front, y0, z), Iso.At(front, y1, z), Iso.At(0.6, y1, z)), body.Top);
                    g.Turned(front - 0.8, y0 + 0.9, p.Pick.Of<Tint>(p.Colour, p.Accent, p.Second),
                        [(6, z), (11, z + 10), (7, z + 22), (8, z + 27)], 1.4);
                    g.Turned(front - 0.8, y1 - 0.8, Palette.White, [(6, z), (11, z + 8), (12, z + 15)], 1.4, inside: p.Accent);
                }

                // The glass goes on after the china and at low opacity, so the china shows
                // through; the slanted white band on top is the gleam.
                Shape pane = Iso.Front(front, Iso.Panel(y0, 20, y1, h - 18, 6));
                g.Fill(pane, "D8F1F8", 0.28);
                g.Fill(Iso.Front(front, Shape.Line(y1, h - 50, y1, h - 80, y0, h - 40, y0, h - 10).Close()), "FFFFFF", 0.4);
            }

            // Both knobs sit at the middle gap, on the right edge of the first door and the left
            // edge of the second. They are drawn after the niche has ended because they lie just
            // outside its opening.
            g.Knob(front + 0.05, door == 0 ? y1 + 0.02 : y0 - 0.02, h * 0.45, 3.6, Palette.Honey);
        }

        g.Box(-0.05, -0.05, h - 12, w + 0.08, l + 0.05, h, p.Wood, 0.4, 5, 3);
    }

    /// <summary>Open boxes full of toys.</summary>
    public static void Toys(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        double h = p.H;
        Tint body = p.Paint;
        g.Shadow(w, l);
        g.Box(0, 0, 0, w, l, h, body, 0.25, 5);
        Pick pick = p.Pick;
        for (int row = 1; row >= 0; row--)
        {
            for (int column = 0; column < 3; column++)
            {
                double y0 = 0.35 + ((l - 0.5) / 3 * column);
                double y1 = y0 + ((l - 0.5) / 3) - 0.2;
                // Each row takes half of h - 12, and the opening is 6 less, which leaves a board
                // between rows. At height 100 the rows start at 8 and 52 and each is 38 high.
                double z = 8 + (row * (h - 12) / 2);
                double room = ((h - 12) / 2) - 6;
                // Drawn for each box before its contents are chosen, though the blocks and the
                // books do not use it.
                Tint toy = pick.Of(Palette.Many);
                using (g.Niche(w, 0.4, y0, z, y1, z + room, body, 5))
                {
                    double middle = (y0 + y1) / 2;
                    // The upper row comes first and gives 3, 4, 0: books, crate, ball. The lower
                    // row gives 0, 1, 2: ball, blocks, bear.
                    switch (((row * 3) + column) % 5)
                    {
                        case 0:
                            g.Ball(Iso.At(1.9, middle, z + 13), 14, toy);
                            break;
                        case 1:
                            // The blocks reach y0 + 2.2, so the piece must be at least 7.7 long
                            // for the pair to fit its compartment.
                            g.Box(1.1, y0 + 0.3, z, 2.7, y0 + 1.2, z + 16, Palette.Coral, 0.1, 2, 0, 1.4);
                            g.Box(1.1, y0 + 1.3, z, 2.7, y0 + 2.2, z + 16, Palette.Blue, 0.1, 2, 0, 1.4);
                            g.Box(1.1, y0 + 0.8, z + 16, 2.7, y0 + 1.7, z + 31, Palette.Butter, 0.1, 2, 0, 1.4);
                            break;
                        case 2:
                            Bear(g, Iso.At(2, middle, z), toy.Mix(Palette.PaleWood, 0.5));
                            break;
                        case 3:
                            g.Books(2.8, y0 + 0.15, y1 - 0.6, z, room, pick);
                            break;
                        default:
                            g.Box(0.9, y0 + 0.2, z, 2.8, y1 - 0.2, z + 24, toy, 0.2, 2, 0, 1.5);
                            g.Stroke(Iso.Front(2.8, Shape.Line(middle - 0.4, z + 13, middle + 0.4, z + 13)), toy.Ink, 3);
                            break;
                    }
                }
            }
        }
    }

    /// <summary>
    /// foot is the screen point the bear sits on, and its ears are centred 34 above that. Ears and
    /// body come before the head, which overlaps them. The face is centred one pixel to the right,
    /// so the bear looks slightly aside.
    /// </summary>
    private static void Bear(Easel g, Spot foot, Tint fur)
    {
        g.Ball(new Spot(foot.X - 8, foot.Y - 34), 4.5, fur, 1.4);
        g.Ball(new Spot(foot.X + 8, foot.Y - 34), 4.5, fur, 1.4);
        g.Draw(Shape.Oval(foot.X, foot.Y - 11, 11, 11), fur, fur.Ink, 1.6);
        g.Ball(new Spot(foot.X, foot.Y - 27), 10, fur, 1.6);
        g.Fill(Shape.Oval(foot.X + 1, foot.Y - 24, 4.5, 3.6), Palette.Cream);
        g.Fill(Shape.Oval(foot.X - 3, foot.Y - 29, 1.4, 1.6), Palette.DeepBrown);
        g.Fill(Shape.Oval(foot.X + 5, foot.Y - 29, 1.4, 1.6), Palette.DeepBrown);
        g.Fill(Shape.Oval(foot.X + 1, foot.Y - 25, 1.6, 1.2), Palette.DeepBrown);
    }

    private static void Books(Easel g, Piece p, int rows, int columns)
    {
        double w = p.W;
        double l = p.L;
        double h = p.H;
        g.Shadow(w, l);
        g.Box(0, 0, 0, w, l, h, p.Wood, 0.22, 5);
        // The margins leave the frame visible: 0.4 at the sides, 14 below and 10 above. The tall
        // case fills 14 to 210, so each of its four rows is 49 high.
        Fill(g, p, rows, columns, 0.4, l - 0.4, 14, h - 10);
    }

    private static void Fill(Easel g, Piece p, int rows, int columns, double from, double to, double low, double high)
    {
        Pick pick = p.Pick;
        double step = (high - low) / rows;
        double wide = (to - from) / columns;
        for (int row = rows - 1; row >= 0; row--)
        {
            for (int column = 0; column < columns; column++)
            {
                double y0 = from + (wide * column) + 0.08;
                double y1 = from + (wide * (column + 1)) - 0.08;
                double z = low + (step * row);
                using (g.Niche(p.W, 0.4, y0, z, y1, z + step - 5, p.Wood))
                {
                    // Adding rows shifts the sequence between cases of different height. With 4 by
                    // 2, from the top row down, it gives 0 1, 3 4, 1 2, 4 0, so plants stand at
                    // the upper left and lower right, and one compartment gets the stacked boxes.
                    switch (((row * columns) + column + rows) % 5)
                    {
                        case 0:
                            g.SmallPlant(2, y0 + 1.1, z, p.Accent);
                            g.Books(2.8, y0 + 2.2, y1 - 0.1, z, step - 8, pick);
                            break;
                        case 3:
                            // Books stop at y1 - 1.5 to leave room for the three boxes, which
                            // start at y1 - 1.3 and pile up to 18.
                            g.Books(2.8, y0 + 0.15, y1 - 1.5, z, step - 8, pick);
                            for (int i = 0; i < 3; i++)
                            {
                                g.Box(1.2, y1 - 1.3, z + (i * 6), 2.7, y1 - 0.2, z + (i * 6) + 6,
                                    pick.Of(Palette.Many), 0.08, 1.2, 0, 1.3, 0.1);
                            }

                            break;
                        default:
                            g.Books(2.8, y0 + 0.15, y1 - 0.1, z, step - 8, pick);
                            break;
                    }
                }
            }
        }
    }

    private static void Ladder(Easel g, Piece p)
    {
        double l = p.L;
        double h = p.H;
        Tint frame = p.Colour.Shade(0.2);
        g.Shadow(3, l, 0.24);
        Rail(0.2);
        for (int i = 0; i < 4; i++)
        {
            double z = 16 + (i * 50);
            // Boards get shorter towards the top, 3, 2.5, 2 and 1.5, to follow the front rail,
            // which leans back as it rises. Things stand at z + 7, the upper face of the board.
            double depth = 3 - (i * 0.5);
            g.Box(0.1, 0.3, z, depth, l - 0.3, z + 7, p.Wood, 0.12, 2, 1, 2);
            switch (i)
            {
                case 0:
                    g.Box(0.6, 1, z + 7, 2.5, 3.6, z + 27, p.Accent, 0.2, 3, 0, 1.8);
                    g.Box(0.6, 4, z + 7, 2.4, 6.2, z + 22, p.Second, 0.2, 3, 0, 1.8);
                    break;
                case 1:
                    g.Books(2.3, 1, 5.9, z + 7, 38, p.Pick);
                    break;
                case 2:
                    g.SmallPlant(1, 1.9, z + 7, p.Accent);
                    g.SmallPlant(1, 4.9, z + 7, p.Second);
                    break;
                default:
                    g.Turned(0.8, 3.5, p.Colour, [(7, z + 7), (13, z + 16), (6, z + 27), (8, z + 31)], 1.6);
                    break;
            }
        }

        // The near rail is drawn last so that it passes in front of the boards and their contents,
        // as the far one lies behind them.
        Rail(l - 0.55);

        void Rail(double y) => g.Draw(
            Iso.Side(y + 0.35,
                Shape.Line(0.05, 0, 0.4, 0, 0.4, h, 0.05, h).Close().Add(Shape.Line(2.7, 0, 3.1, 0, 0.7, h, 0.3, h).Close())),
            frame, frame.Ink, 2);
    }

    private static void House(Easel g, Piece p)
    {
        double l = p.L;
        // The upper 52 of the height belongs to the roof, so a house of 236 has walls of 184. The
        // depth is written as 3 here while the shared filling uses p.W, so the two must agree.
        double wall = p.H - 52;
        Tint body = p.Paint;
        Tint roof = p.Colour;
        g.Shadow(3, l);
        g.Box(0, 0, 0, 3, l, wall, body, 0.1, 0);
        Fill(g, p, 3, 2, 0.35, l - 0.35, 10, wall - 6);
        Shape gable = Iso.Front(3, Shape.Line(0, wall, l, wall, l / 2, p.H - 6).Close());
        g.Draw(gable, body.Right, body.Ink, 2.2);
        Spot eye = Iso.At(3, l / 2, wall + 18);
        g.Draw(Shape.Oval(eye.X, eye.Y, 9, 10), "BFE4F0", body.Ink, 2);
        // Far slope, near slope and front edge go on in this order, each over the one before. All
        // start 6 below the wall top and 0.3 beyond the sides, which makes the eaves.
        g.Draw(
            Shape.Polygon(Iso.At(-0.2, -0.3, wall - 6), Iso.At(3.2, -0.3, wall - 6), Iso.At(3.2, l / 2, p.H), Iso.At(-0.2, l / 2, p.H)),
            roof.Shade(0.2), roof.Ink, 2.4);
        g.Draw(
            Shape.Polygon(Iso.At(-0.2, l + 0.3, wall - 6), Iso.At(3.2, l + 0.3, wall - 6),
                Iso.At(3.2, l / 2, p.H), Iso.At(-0.2, l / 2, p.H)),
            roof, roof.Ink, 2.4);
        g.Draw(
            Iso.Front(3.2,
                Shape.Line(l + 0.3, wall - 6, l / 2, p.H, -0.3, wall - 6, -0.3, wall - 14, l / 2, p.H - 9, l + 0.3, wall - 14).Close()),
            roof.Right, roof.Ink, 2);
    }
}
