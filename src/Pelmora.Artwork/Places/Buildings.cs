/*
 * Paints whole buildings onto an Easel from floor corners, heights and colours, as extension
 * methods that keep no state between calls. Each works back to front, because later paint covers
 * earlier: a blurred shadow, the body, its details, then the roof. Only the sides at y1 and x1 are
 * detailed, and a Facade turns a place along such a wall and a height into page positions, so the
 * same code serves both. TownHouse calls Front for each side, and Front fills its columns with
 * windows, doors and awnings.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>Houses of the town, shops, stalls and huts.</summary>
internal static class Buildings
{
    /// <summary>
    /// Shop and Storey are heights: the shop floor takes the first 156 and each floor of flats 112
    /// more, so a house with two storeys has walls of 156 + 2 * 112 = 380.
    /// </summary>
    public const double Shop = 156;
    public const double Storey = 112;

    private static readonly Tint frame = "FFF6E4";

    /// <summary>A town house with shops below and flats above.</summary>
    public static void TownHouse(this Easel g, double x0, double y0, double x1, double y1, int storeys, Tint wall, Tint roof, Tint awning)
    {
        double high = Shop + storeys * Storey;
        g.Blur(Shape.Polygon(Iso.At(x0, y1), Iso.At(x1, y1 + 1), Iso.At(x1 + 5, y1 - 1), Iso.At(x1 + 6, y0), Iso.At(x1, y0)), "4A4A3A", 8, 0.22);
        g.Box(x0, y0, 0, x1, y1, high, wall, 0.05, 0, 0, 2.6, 0.12);
        Front(g, Facade.AlongX(y1), x0, x1, storeys, wall, awning);
        Front(g, Facade.AlongY(x1), y0, y1, storeys, wall, awning);
        g.Box(x0 - 0.6, y0 - 0.6, high - 10, x1 + 0.6, y1 + 0.6, high + 12, frame, 0.05, 3, 0, 2.4, 0);

        // the roof leans in on all sides and is flat on top
        const double In = 3.4;
        const double Up = 84;
        double top = high + 12 + Up;
        double low = high + 12;
        // Only the slopes at y1 and x1 are drawn, since the other two face away.
        g.Draw(Shape.Polygon(Iso.At(x0, y1, low), Iso.At(x1, y1, low), Iso.At(x1 - In, y1 - In, top), Iso.At(x0 + In, y1 - In, top)), roof, roof.Ink, 2.6);
        g.Draw(Shape.Polygon(Iso.At(x1, y1, low), Iso.At(x1, y0, low), Iso.At(x1 - In, y0 + In, top), Iso.At(x1 - In, y1 - In, top)), roof.Right, roof.Ink, 2.6);
        for (int row = 1; row < 5; row++)
        {
            // At t 0.2 a row of tiles lies 0.68 in and 16.8 up. Both slopes use the same t, so
            // their lines meet at the corner.
            double t = row / 5.0;
            g.Stroke(Rail(x0 + In * t, y1 - In * t, x1 - In * t, y1 - In * t, low + Up * t), roof.Ink, 1.8, 0.35);
            g.Stroke(Rail(x1 - In * t, y1 - In * t, x1 - In * t, y0 + In * t, low + Up * t), roof.Ink, 1.8, 0.35);
        }

        Shape lid = Iso.Top(top, Shape.Box(x0 + In, y0 + In, x1 - x0 - 2 * In, y1 - y0 - 2 * In));
        g.Draw(lid, roof.Top, roof.Ink, 2.4);
        // The limits keep each box, 5 wide, at least 1 inside the edge of the lid. A roof gets
        // none when the house measures 20.8 or less along x, or 21.8 or less along y.
        for (double x = x0 + In + 8; x < x1 - In - 6; x += 16)
        {
            for (double y = y0 + In + 9; y < y1 - In - 6; y += 16)
            {
                g.Box(x, y, top, x + 5, y + 5, top + 14, frame, 0.2, 3, 0, 2.2, 0);
                g.Draw(Iso.Top(top + 14, Shape.Box(x + 0.7, y + 0.7, 3.6, 3.6)), "CDEBF5", frame.Ink, 1.8);
            }
        }

        double chimney = (x0 + x1) / 2;
        g.Box(chimney, y0 + In + 2, top, chimney + 3, y0 + In + 5, top + 46, "D98B6A", 0.1, 2, 0, 2.4);
        g.Box(chimney - 0.3, y0 + In + 1.7, top + 40, chimney + 3.3, y0 + In + 5.3, top + 52, "F3DDB8", 0.1, 2, 0, 2.2);
    }

    /// <summary>Windows above, shop windows with awnings and a door below.</summary>
    public static void Front(this Easel g, Facade face, double from, double to, int storeys, Tint wall, Tint awning)
    {
        g.Fill(face.Panel(from, 0, to, 20), face.Tone(wall.Shade(0.7)));
        g.Stroke(face.Line(from, Shop, to, Shop), face.Tone(frame), 9);
        g.Stroke(face.Line(from, Shop - 6, to, Shop - 6), wall.Ink, 1.8, 0.5);
        // One column for about each 7.5 of wall, after 2 for the ends, and never fewer than one. A
        // wall of 20 gives 18 / 7.5 = 2.4, cut to 2; step then stretches the columns to 10 so that
        // they fill the wall.
        int count = Math.Max(1, (int)((to - from - 2) / 7.5));
        double step = (to - from) / count;
        for (int column = 0; column < count; column++)
        {
            double middle = from + (column + 0.5) * step;
            for (int storey = 0; storey < storeys; storey++)
            {
                g.Window(face.Lay, middle, Shop + 26 + storey * Storey, 3.4, 66);
            }

            // Doors go in columns 1, 4, 7 and so on, so a front with a single column has a shop
            // window and no door.
            if (column % 3 == 1)
            {
                ShopDoor(g, face, middle, awning);
            }
            else
            {
                ShopWindow(g, face, middle, step - 1.6);
            }

            // Drawn after the window or door, because it hangs over their upper part; the 0.4 at
            // each end leaves 0.8 between neighbours.
            Awning(g, face, middle - step / 2 + 0.4, middle + step / 2 - 0.4, 140, column % 2 == 0 ? awning : awning.Mix(frame, 0.35));
        }
    }

    public static void ShopWindow(this Easel g, Facade face, double middle, double width)
    {
        Shape pane = face.Panel(middle - width / 2, 26, middle + width / 2, 112, 5);
        // Two strokes and a fill make the frame: the fill covers their inner halves, so 3.25 of
        // the frame colour shows outside the pane, with a dark line of 1.75 around it.
        g.Stroke(pane, frame.Ink, 10);
        g.Stroke(pane, frame, 6.5);
        g.Fill(pane, "CDEBF5");
        using (g.Clip(pane))
        {
            Tint[] goods = [Palette.Coral, Palette.Butter, Palette.Mint, Palette.Lilac, Palette.Rose];
            for (int i = 0; i < 4; i++)
            {
                double a = middle - width / 2 + width * (i + 0.6) / 4.3;
                // The first colour follows from the place on the wall, so windows can differ: at
                // middle 12 it is 36 % 5 = 1, Butter. Math.Abs is needed because a negative place
                // could give a negative index.
                Tint colour = goods[(int)(Math.Abs(middle) * 3 + i) % goods.Length];
                g.Draw(face.Panel(a - 0.45, 26, a + 0.45, 46 + i % 2 * 14, 4), colour, colour.Ink, 1.6);
            }

            g.Fill(face.Lay(Shape.Line(middle - width * 0.4, 112, middle - width * 0.2, 112, middle - width * 0.02, 26, middle - width * 0.22, 26).Close()), "FFFFFF", 0.4);
        }
    }

    public static void ShopDoor(this Easel g, Facade face, double middle, Tint door)
    {
        Shape leaf = face.Panel(middle - 1.8, 0, middle + 1.8, 116, 6);
        g.Stroke(leaf, frame.Ink, 10);
        g.Stroke(leaf, frame, 6.5);
        g.Draw(leaf, door, door.Ink, 2);
        g.Draw(face.Panel(middle - 1.1, 44, middle + 1.1, 104, 6), "FFE9A8", door.Ink, 2);
        g.Ball(face.At(middle + 1.3, 0.1, 40), 4.4, Palette.Butter, 1.4);
    }

    /// <summary>A striped awning that leans out of a wall.</summary>
    public static void Awning(this Easel g, Facade face, double from, double to, double high, Tint colour, double ahead = 2.4)
    {
        double low = high - 30;
        // The | 1 makes the number odd, so both outer stripes have the awning's own colour. A
        // length of 7.2 gives 8, then 9; a short awning still gets 3.
        int stripes = Math.Max(3, (int)Math.Round((to - from) / 0.9) | 1);
        Shape all = Shape.Polygon(face.At(from, 0, high), face.At(to, 0, high), face.At(to, ahead, low), face.At(to, ahead, low - 12), face.At(from, ahead, low - 12), face.At(from, ahead, low));
        g.Blur(Shape.Polygon(face.At(from, 0, high - 34), face.At(to, 0, high - 34), face.At(to, 0, high - 62), face.At(from, 0, high - 62)), "4A3A3A", 5, 0.22);
        for (int i = 0; i < stripes; i++)
        {
            double a = from + (to - from) * i / stripes;
            double b = from + (to - from) * (i + 1) / stripes;
            Tint cloth = i % 2 == 0 ? colour : frame;
            g.Fill(Shape.Polygon(face.At(a, 0, high), face.At(b, 0, high), face.At(b, ahead, low), face.At(a, ahead, low)), cloth.Top.Mix(cloth, 0.5));
            Spot left = face.At(a, ahead, low);
            Spot right = face.At(b, ahead, low);
            g.Draw(new Shape().From(left.X, left.Y).To(right.X, right.Y).Bend(right.X, right.Y + 19, left.X, left.Y + 19, left.X, left.Y).Close(), cloth, colour.Ink, 1.5);
        }

        g.Stroke(all, colour.Ink, 2.2, 0.85);
    }

    /// <summary>A small hut with a gable to the lower right, of upright boards.</summary>
    public static void Hut(this Easel g, double x0, double y0, double x1, double y1, Tint boards, Tint tiles)
    {
        const double High = 150;
        const double Ridge = 236;
        double middle = (y0 + y1) / 2;
        g.Blur(Iso.Ring(x0, y0, x1 + 3, y1 + 0.6, 0.5, 0), "4A4A3A", 6, 0.26);
        g.Box(x0, y0, 0, x1, y1, High, boards, 0.05, 0, 0, 2.4, 0.12);
        var face = Facade.AlongY(x1);
        Shape gable = face.Lay(Shape.Line(y0, High - 2, y1, High - 2, middle, Ridge).Close());
        g.Draw(gable, boards.Right, boards.Ink, 2.2);
        for (double y = y0 + 1.2; y < y1; y += 1.2)
        {
            // The boards end at the slope of the gable. With y from 0 to 12, the one at 1.2
            // reaches 150 + 86 * (1 - 4.8 / 6) = 167.2.
            double up = High + (Ridge - High) * (1 - Math.Abs(y - middle) / (middle - y0));
            g.Stroke(face.Line(y, 4, y, up), boards.Ink, 1.5, 0.4);
        }

        for (double x = x0 + 1.2; x < x1; x += 1.2)
        {
            g.Stroke(Facade.AlongX(y1).Line(x, 4, x, High), boards.Ink, 1.5, 0.4);
        }

        Shape door = face.Panel(middle - 1.7, 0, middle + 1.7, 118, 8);
        g.Stroke(door, frame.Ink, 9);
        g.Stroke(door, frame, 6);
        g.Draw(door, tiles, tiles.Ink, 2);
        g.Draw(face.Lay(Shape.Oval(middle, 84, 0.8, 16)), "CDEBF5", tiles.Ink, 2);
        const double Eaves = 1.2;
        // The eaves reach 1.2 past the wall, and low carries the slope on downwards at the same
        // angle: for a hut 12 deep, 150 - 86 * 1.2 / 6 = 132.8. y1 must be greater than y0, as
        // half the depth is the divisor.
        double low = High - (Ridge - High) * Eaves / (middle - y0);
        g.Roof(
            tiles, Iso.At(x0 - 0.6, y1 + Eaves, low), Iso.At(x1 + 1.2, y1 + Eaves, low), Iso.At(x1 + 1.2, middle, Ridge), Iso.At(x0 - 0.6, middle, Ridge),
            Iso.At(x1 + 1.2, y0 - Eaves, low), Iso.At(x0 - 0.6, y0 - Eaves, low), 5, (int)(x1 - x0), 9);
    }

    /// <summary>An open stall: a counter under a striped roof on four posts. It sells to the lower right.</summary>
    public static void Stall(this Easel g, double x0, double y0, double x1, double y1, Tint cloth, Tint counter)
    {
        g.Blur(Iso.Ring(x0, y0, x1 + 1.4, y1 + 0.6, 0.5, 0), "4A4A3A", 5, 0.28);
        void Post(double x, double y) => g.Box(x, y, 0, x + 0.5, y + 0.5, 206, "E8C79A", 0.1, 0, 0, 2, 0);
        // Three posts come before the counter and the goods, and the nearest one, at x1 and y1,
        // only after them, so that it stands in front. The canopy comes last to cover the tops of
        // the posts: they reach 206, and its lower edge hangs at 196.
        Post(x0, y0);
        Post(x0, y1 - 0.5);
        Post(x1 - 0.5, y0);
        g.Box(x1 - 2.6, y0 + 0.3, 0, x1, y1 - 0.3, 78, counter, 0.2, 4, 0, 2.4);
        var face = Facade.AlongY(x1);
        for (double y = y0 + 1.4; y < y1 - 0.6; y += 1.4)
        {
            g.Stroke(face.Line(y, 6, y, 70), counter.Ink, 1.5, 0.4);
        }

        Tint[] goods = [Palette.Coral, Palette.Butter, Palette.Mint, Palette.Rose, Palette.Honey];
        int place = 0;
        for (double y = y0 + 1.2; y < y1 - 1; y += 1.5)
        {
            Tint colour = goods[place++ % goods.Length];
            g.Box(x1 - 2, y - 0.4, 78, x1 - 0.9, y + 0.6, 92, "D99A5B", 0.1, 1, 0, 1.6);
            Spot p = Iso.At(x1 - 1.45, y + 0.1, 98);
            g.Ball(new Spot(p.X - 7, p.Y), 7, colour, 1.4);
            g.Ball(new Spot(p.X + 7, p.Y + 2), 7, colour, 1.4);
            g.Ball(new Spot(p.X, p.Y - 6), 7, colour, 1.4);
        }

        Post(x1 - 0.5, y1 - 0.5);
        double middle = (x0 + x1) / 2;
        Canopy(y1 + 0.8, y0 - 0.8);

        void Canopy(double near, double far)
        {
            // the far slope, then the near one in stripes, then the gable's edge
            g.Draw(Shape.Polygon(Iso.At(x0 - 1, near, 196), Iso.At(middle, near, 250), Iso.At(middle, far, 250), Iso.At(x0 - 1, far, 196)), cloth.Top, cloth.Ink, 2.2);
            // Odd, so both end stripes are cloth: a stall 14 long gives 15.6 / 1.3 = 12, then 13.
            // The | 1 also rules out zero stripes.
            int stripes = (int)Math.Round((near - far) / 1.3) | 1;
            for (int i = 0; i < stripes; i++)
            {
                double a = far + (near - far) * i / stripes;
                double b = far + (near - far) * (i + 1) / stripes;
                Tint colour = i % 2 == 0 ? cloth : frame;
                g.Fill(Shape.Polygon(Iso.At(middle, a, 250), Iso.At(middle, b, 250), Iso.At(x1 + 1, b, 196), Iso.At(x1 + 1, a, 196)), colour);
                // The end with the larger y lies further left on the page, hence b for left and a
                // for right.
                Spot left = Iso.At(x1 + 1, b, 196);
                Spot right = Iso.At(x1 + 1, a, 196);
                g.Draw(new Shape().From(left.X, left.Y).To(right.X, right.Y).Bend(right.X, right.Y + 22, left.X, left.Y + 22, left.X, left.Y).Close(), colour.Right, cloth.Ink, 1.5);
            }

            g.Stroke(Shape.Polygon(Iso.At(middle, far, 250), Iso.At(middle, near, 250), Iso.At(x1 + 1, near, 196), Iso.At(x1 + 1, far, 196)), cloth.Ink, 2.2);
            g.Draw(Shape.Polygon(Iso.At(x0 - 1, near, 196), Iso.At(middle, near, 250), Iso.At(x1 + 1, near, 196)), cloth.Mix(frame, 0.3), cloth.Ink, 2.2);
        }
    }

    private static Shape Rail(double x0, double y0, double x1, double y1, double z)
    {
        Spot from = Iso.At(x0, y0, z);
        Spot to = Iso.At(x1, y1, z);
        return Shape.Line(from.X, from.Y, to.X, to.Y);
    }
}
