/*
 * Paints one shop front onto a wall. Draw works out where the door and the windows go, paints them
 * in the plane of the wall through Entrance and Window, then hangs the awnings and lastly puts up
 * the board through Sign. Later paint covers earlier, so the order counts. Coordinates on the wall
 * start at the middle of the shop, with 20 to one unit of the ground plan and y negative upwards.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The front of a shop: its name on a board, windows with goods under awnings, and a door that people fit through.</summary>
internal sealed record Shop(string Name, Tint Paint, Tint Cloth, Ware Ware)
{
    /// <summary>
    /// ShopHouse also builds on this height: it sets its eaves, ledges and upper windows by it.
    /// </summary>
    public const double High = 376;

    public void Draw(Easel g, Facade face, double from, double to)
    {
        double middle = (from + to) / 2;
        double half = (to - from) * 10;
        Spot foot = face.At(middle, 0, 0);
        if (!g.Sees(foot.X - half - 100, foot.Y - (half / 2) - High - 100, foot.X + half + 100, foot.Y + (half / 2) + 40))
        {
            return;
        }

        Tint paint = face.Tone(Paint);
        const double Door = 62;
        // A wide front has its door in the middle and a window on each side; a narrow one has the
        // door at the right and a single window. With half = 200 the door stands at 122 and the
        // window runs from -176 to 54.
        bool two = half > 210;
        double door = two ? 0 : half - Door - 16;
        (double Left, double Right)[] windows = two ? [(24 - half, -Door - 8), (Door + 8, half - 24)] : [(24 - half, door - Door - 6)];
        using (g.OnWall(face, middle))
        {
            g.Inked(Shape.Box(-half + 4, -High + 10, (half * 2) - 8, High - 10), paint);
            Entrance(g, door, paint);
            foreach (var (left, right) in windows)
            {
                g.Draw(Shape.Box(left, -44, right - left, 32, 4), paint.Shade(0.3), paint.Deep, 2);
                Window(g, left, right);
            }
        }

        // Turns wall units back into units of the plan, as awnings are placed by the latter. On a
        // face whose x on the screen falls along its axis the sign is negative, so left and right
        // swap and the Min and Max below put them in order.
        double way = Math.Sign(face.At(1, 0, 0).X - face.At(0, 0, 0).X) / 20.0;
        foreach (var (left, right) in windows)
        {
            double a = middle + ((left - 8) * way);
            double b = middle + ((right + 8) * way);
            g.Awning(face, Math.Min(a, b), Math.Max(a, b), 292, Cloth, ahead: 1.8);
        }

        using (g.OnWall(face, middle, up: 334, ahead: 0.3))
        {
            // The board grows with the name but stays 14 inside each end of the front: MODA gives
            // 4 * 22 + 64 = 152.
            Sign(g, Math.Min(half - 14, (Name.Length * 22) + 64));
        }
    }

    /// <summary>The board with the name, around the origin.</summary>
    public void Sign(Easel g, double half)
    {
        bool dark = g.AfterDark;
        Shape board = Shape.Box(-half, -35, half * 2, 70, 20);
        g.Fill(board.Shift(3, 7), Strokes.Shadow, 0.25);
        using Easel.Lit own = g.In(null);
        if (dark)
        {
            g.Blur(board, Cloth.Light(0.2), 22, 0.95);
        }

        g.Draw(board, dark ? Paint.Mix("241C48", 0.75) : Strokes.Cream, Paint.Ink, 2.6);
        g.Stroke(Shape.Box(-half + 7, -28, (half * 2) - 14, 56, 14), dark ? Cloth.Light(0.4) : Cloth, 3);
        g.Write(Name, default, 32, dark ? "FFFBEA" : Paint.Shade(0.9), room: (half * 2) - 50, edge: dark ? Cloth : (Tint?)null);
    }

    private void Window(Easel g, double left, double right)
    {
        Shape pane = Shape.Box(left, -270, right - left, 212, 6);
        bool dark = g.AfterDark;
        using (g.In(null))
        {
            if (dark)
            {
                g.Blur(pane, Strokes.Lamplight, 20, 0.8);
            }

            g.Fill(pane, Fade.Along(0, -270, 0, -58, (0, dark ? "FFC870" : "B4DDEC", 1), (1, dark ? "FFF0B8" : "FFF3D2", 1)));
            if (Ware == Ware.Clothes)
            {
                // One stand for each full 80 of width, and at least one. A pane from -236 to -70
                // gets two, at -194.5 and -111.5.
                int count = Math.Max(1, (int)((right - left) / 80));
                for (int i = 0; i < count; i++)
                {
                    double x = left + ((right - left) * (i + 0.5) / count);
                    g.Rod(Shape.Line(x, -62, x, -206), Strokes.Timber, 5);
                    g.Sample(Ware, new Spot(x, -76), i + (left < 0 ? 0 : 2), size: 2.2);
                }
            }
            else
            {
                g.Inked(Shape.Box(left, -138, right - left, 7), Strokes.Timber, 1.6);
                g.Display(Ware, left + 4, right - 4, -138, first: left < 0 ? 0 : 3);
                g.Display(Ware, left + 4, right - 4, -64, first: left < 0 ? 4 : 1);
            }

            g.Fill(Shape.Line(left + 50, -270, left + 76, -270, left + 26, -58, left, -58).Close(), "FFFFFF", 0.22);
        }

        // The frame comes last, so that it covers the edges of the glass and the goods.
        g.Rod(pane, Strokes.Cream, 6);
    }

    private void Entrance(Easel g, double x, Tint paint)
    {
        Shape leaf = Strokes.Arch(x, 0, 100, 290);
        g.Rod(leaf, Strokes.Cream, 9);
        g.Inked(leaf, paint.Shade(0.45));
        g.Draw(Shape.Box(x - 34, -84, 68, 66, 5), paint.Shade(0.15), paint.Ink, 1.8);
        Shape glass = Strokes.Arch(x, -112, 68, 160);
        using (g.In(null))
        {
            g.Fill(glass, Fade.Along(0, -270, 0, -112, (0, "FFE29A", 1), (1, "FFF6D2", 1)));
        }

        g.Rod(glass.Add(Shape.Line(x, -112, x, -270)).Add(Shape.Line(x - 34, -216, x + 34, -216)), Strokes.Cream, 3);
        g.Ball(new Spot(x + 38, -100), 7, Palette.Butter);
    }
}
