using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>A music studio in an old brick works: guitars on the wall, a control room behind glass.</summary>
internal static class StudioPicture
{
    public static readonly Plot Walk = Plot.Of((0, 0, 88, 113));

    private static readonly Hall hall = new(-4, -2, 90, 115, 440);
    private static readonly Tint black = StudioFurniture.Black;
    private static readonly Tint teal = StudioFurniture.Teal;
    private static readonly Tint orange = StudioFurniture.Orange;
    private static readonly Tint cream = "FBEFD8";

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Outskirts.BrickYard(s, hall);
        Floor(g);
        hall.Plinth(g, "B8ACB8");
        hall.Walls(g, cream, (face, from, to) =>
        {
            g.Bricks(face, from, to, 0, hall.High, "CF8468", "E9C8AC");
            g.Moulding(face, from, to, 0, 22, black);
            g.Moulding(face, from, to, hall.High - 22, hall.High, black);
        });
        LeftWall(g, hall.Left);
        RightWall(g, hall.Right);
        s.Daylight(0.8);
    }

    private static void Floor(Easel g)
    {
        g.Boards(hall.Floor, "D9A470", false, 2.2);
        g.Rug(18, 5, 41, 31, "4F7C9C", "38507C", cream);
        g.Rug(18, 35, 41, 56, "B8485C", "7C3048", "F4D08C");
        g.Rug(54, 12, 76, 70, "7C5CA8", "50407C", "F4D08C");
        g.Rug(54, 84, 88, 113, "4FA09C", "2F6C78", cream);

        // A keyboard to walk along, and a record to stand on.
        for (int key = 0; key < 22; key++)
        {
            g.Draw(Iso.Area(44, 3 + (key * 2.6), 51.5, 5.6 + (key * 2.6), 0.2), "FFFAF0", "8C7C80", 2);
            if (key % 7 is not (0 or 3))
            {
                g.Fill(Iso.Area(44, 2.25 + (key * 2.6), 48.6, 3.75 + (key * 2.6), 0.2), black);
            }
        }

        Plot shop = Plot.Of((14, 63, 49, 113));
        g.Checks(shop, cream, "A9D0C8", 3.5);
        g.Border(shop, teal, cream, 0.6);
        using (g.OnGround(31.5, 86))
        {
            Record(g, 205, orange);
        }

        foreach (Shape cable in (ReadOnlySpan<Shape>)
            [Shape.Curve(26, 40, 16, 44, 14, 54, 8, 50, 6, 58, -1, 62), Shape.Curve(63, 20, 72, 14, 66, 7, 56, 10, 50, 3),
             Shape.Curve(60, 99, 55, 90, 60, 78, 70, 80, 79, 72, 82, 60, 79, 50)])
        {
            g.Rod(Iso.Top(0, cable), black, 3.4);
        }

        g.Papers(12, 36, 0);
        g.Papers(66, 76, 0);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(30, 18), (30, 44), (62, 21), (62, 38), (62, 57), (70, 98)])
        {
            g.Glow(Iso.At(x, y), 300, 150, "FFF0B8", 0.4);
        }
    }

    private static void Record(Easel g, double radius, Tint label)
    {
        g.Inked(Shape.Oval(0, 0, radius, radius), black);
        for (double part = 0.48; part < 0.98; part += 0.09)
        {
            g.Stroke(Shape.Oval(0, 0, radius * part, radius * part), black.Top, radius / 90, 0.7);
        }

        g.Fill(
            Shape.Polygon(Touches.Round(0.1, radius), Touches.Round(0.16, radius), Touches.Round(0.66, radius), Touches.Round(0.6, radius)),
            "FFFFFF", 0.16);
        g.Dot(default, radius * 0.36, label);
        g.Fill(Shape.Star(0, 0, radius * 0.26), cream);
        g.Dot(default, radius * 0.04, black);
    }

    /// <summary>Squares of ribbed foam, each turned against its neighbours.</summary>
    private static void Foam(Easel g, Facade wall, double from, int columns, double low, int rows)
    {
        for (int i = 0; i < columns * rows; i++)
        {
            using Easel.Held flat = g.OnWall(wall, from + 1.9 + (i / rows * 3.8), low + 38 + (i % rows * 76));
            Tint foam = Flooring.Vary(i, columns, 5) switch { 0 => orange, 1 or 2 => teal, _ => black.Light(0.1) };
            g.Canvas.RotateDegrees(((i / rows) + (i % rows)) % 2 * 90);
            g.Inked(Flooring.Square(36, 3), foam);
            for (double a = -27; a < 36; a += 14)
            {
                g.Fill(Shape.Box(a - 6, -33, 6, 66), foam.Top, 0.7);
            }
        }
    }

    private static void LeftWall(Easel g, Facade wall)
    {
        Foam(g, wall, 1, 5, 90, 4);
        g.Board(wall, 34, 230, 480, 210, cream, "39406C", () =>
        {
            g.Glow(default, 300, 160, "6FA8E8", 0.6);
            g.Tile(-70, -70, 140, 84, "22284C");
            for (int i = 0; i < 21; i++)
            {
                double high = 5 + (Flooring.Vary(i, 7, 6) * 5);
                g.Stroke(Shape.Line((i * 6) - 60, -28 - high, (i * 6) - 60, high - 28), "6FF0B8", 3);
                g.Tile((i * 22) - 230, 36, 20, 70, "8C90B4", 1);
                g.Tile((i * 22) - 227, 42 + high, 14, 9, Props.Drinks[i / 4], 2);
            }

            g.Stroke(Shape.Line(-200, 100, -90, -110).Add(Shape.Line(110, 100, 220, -110)), "FFFFFF", 34, 0.12);
        });
        g.Glow(wall.At(34, 0, 376), 130, 80, "FF6060", 0.6);
        g.Board(wall, 34, 378, 150, 44, black, "F2505A", () => g.Write("ON AIR", default, 24, "FFFFFF", room: 130));
        Foam(g, wall, 48, 3, 90, 4);
        g.Board(wall, 75, 268, 560, 250, Palette.DarkWood, "F3DFC0", () =>
        {
            Tint[] paints = ["E8505F", "EDAE5C", "4FB0E0", "F6D05C", "C87848", "56C596"];
            for (int i = 0; i < 6; i++)
            {
                g.Glow(new Spot((i * 90) - 225, -30), 70, 130, "FFFFFF", 0.7);
                g.Guitar(new Spot((i * 90) - 225, 104), paints[i], i % 3 != 1, 1.12);
            }
        });
        Foam(g, wall, 92, 6, 90, 4);
        foreach (var (y, length, high) in (ReadOnlySpan<(double, double, double)>)
            [(22, 5, 96), (50, 6, 120), (56.4, 4, 84), (66, 5, 100), (71.4, 6, 110), (82, 4, 80)])
        {
            g.Amplifier(-3.8, y, 0, length, high, length == 5 ? orange : length == 6 ? black : teal);
        }

        g.Foliage(Iso.At(-2, 63.4), cream, 0.8);
    }

    private static void RightWall(Easel g, Facade wall)
    {
        Foam(g, wall, 0, 4, 90, 4);
        Foam(g, wall, 42, 3, 90, 4);
        for (int i = 0; i < 3; i++)
        {
            g.Board(wall, 21 + (i * 7.6), 230, 110, 140, black, cream, () => Record(g, 46, Props.Drinks[i]));
        }

        for (int i = 0; i < 2; i++)
        {
            g.Casement(wall, 63 + (i * 17), 110, 220, 280, black, () => g.Skyline(i, 150, "D9987C", "B88C9C", "E4B48C"), arch: true);
            g.Sunlight(wall, 63 + (i * 17), 11);
        }

        g.Bulbs(wall.At(15, 0.3, 400), wall.At(42, 0.3, 400), 40, "FFE08A");
    }
}
