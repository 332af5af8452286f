namespace Pelmora.Artwork.Places.Indoors;

/// <summary>An office at the top of a tower, with the city far below.</summary>
internal static class OfficePicture
{
    public static readonly Plot Walk = Plot.Of((0, 0, 87, 113));

    private static readonly Hall hall = new(-3, -3, 92, 116);
    private static readonly Tint shell = OfficeFurniture.Shell;
    private static readonly Tint navy = OfficeFurniture.Navy;

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Outskirts.Downtown(s, hall);
        g.Boards(hall.Floor, "EBCB9E", false, 2.4);
        Carpet(g, Plot.Of((10, -3, 36.5, 60)), "8FB6D9");
        Carpet(g, Plot.Of((53, -3, 69, 71)), "8FB6D9");
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(23, 9), (23, 29), (23, 49), (61, 20), (61, 50)])
        {
            Rings(g, x, y, 7.6, y is 29 or 20 ? "F4C05C" : "7FD0B8");
        }

        g.Rug(72, 6, 87, 34, "F4C05C", navy.Top, shell, Woven.Arches);
        PuttingGreen(g);

        Plot service = Plot.Of((-3, 65, 50, 116));
        g.Checks(service, "F6F2E8", "C9D8EA", 4.25);
        g.Border(service, navy.Top, shell, 0.7);
        Rings(g, 22, 97, 8, "7FD0B8");
        g.Rug(55, 78, 83, 106, "F4E8D0", "E88C68", "8FB6D9", Woven.Arches);
        using (g.OnGround(31, 78))
        {
            // The firm's sign: a rising curve over three bars.
            g.Dot(default, 168, navy);
            g.Dot(default, 150, shell);
            g.Stroke(Shape.Oval(0, 0, 112, 112), navy.Top, 7);
            g.Canvas.RotateDegrees(-45);
            for (int i = 0; i < 3; i++)
            {
                g.Inked(Shape.Box((i * 44) - 62, 52 - (i * 26) - 34, 34, (i * 26) + 34, 4), ((Tint[])["8CC9BE", "8FB6D9", "F4B84A"])[i]);
            }

            g.Rod(Shape.Line(-62, -10, -22, -34, 14, -30, 58, -74).Add(Shape.Line(34, -74, 58, -74, 58, -50)), "E88C68", 8);
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(29, 19), (26, 41), (68, 30), (70, 58), (44, 68)])
        {
            g.Papers(x, y, 0);
        }

        hall.Plinth(g, shell, deep: 30);
        hall.Walls(g, shell, (face, from, to) =>
        {
            g.Fill(face.Panel(from, 0, to, hall.High), "E4ECF4");
            g.Moulding(face, from, to, 0, 20, navy);
            g.Moulding(face, from, to, hall.High - 26, hall.High, navy);
        });
        Walls(g);
        s.Daylight(0.6);
    }

    private static void Carpet(Easel g, Plot plot, Tint wool)
    {
        g.Tiled(plot, 5.3, wool.Shade(0.2), (i, j, half) =>
        {
            g.Fill(Flooring.Square(half), Flooring.Vary(i, j, 3) == 0 ? wool.Light(0.22) : wool);
            g.Canvas.RotateDegrees((i + j) % 2 * 90);
            for (double a = 10 - half; a < half; a += 14)
            {
                g.Stroke(Shape.Line(a, 4 - half, a, half - 4), wool.Glint, 2, 0.3);
            }
        });
        g.Border(plot, wool.Shade(0.4), wool.Glint, 0.5);
    }

    /// <summary>A round felt mat.</summary>
    private static void Rings(Easel g, double x, double y, double radius, Tint felt)
    {
        using Easel.Held level = g.OnGround(x, y);
        g.Dot(new Spot(4, 4), radius * 20, "34507A", 0.2);
        g.Inked(Shape.Oval(0, 0, radius * 20, radius * 20), felt, 1.6);
        for (int ring = 1; ring < 5; ring++)
        {
            g.Dot(default, radius * (20 - (ring * 3.4)), ring % 2 == 0 ? felt : felt.Light(0.5));
        }
    }

    /// <summary>For the lunch break.</summary>
    private static void PuttingGreen(Easel g)
    {
        Shape green = Iso.Top(0, Shape.Blob(73, 44, 80, 40, 85, 48, 83, 58, 85, 69, 77, 73, 72, 66, 74, 55));
        g.Blur(green.Shift(6, 12), "34507A", 8, 0.3);
        g.Stroke(green.Shift(0, 7), OfficeFurniture.Oak.Ink, 52);
        g.Stroke(green.Shift(0, 5), OfficeFurniture.Oak.Right, 48);
        g.Stroke(green, OfficeFurniture.Oak.Ink, 52);
        g.Stroke(green, OfficeFurniture.Oak.Top, 48);
        g.Stroke(green, "3F8C58", 28);
        g.Stroke(green, "5CB474", 23);
        g.Fill(green, "8FD488");
        using (g.Clip(green))
        {
            for (double y = 38; y < 76; y += 6)
            {
                g.Fill(Iso.Area(70, y, 88, y + 3), "A4E098");
            }

            g.Stroke(green, "6CBC74", 16, 0.7);
        }

        g.Fill(Iso.Top(0, Shape.Blob(79, 55, 82, 53, 82.5, 59, 80, 61)), "F6E6B8");
        g.Disc(Iso.At(78, 46), 15, "2F5040");
        g.Ball(Iso.At(77, 54, 6), 7, "FFFFFF");
        g.Ball(Iso.At(79, 67, 6), 7, "FFFFFF");
        g.Rod(Iso.Top(3, Shape.Line(75, 61, 76.5, 68, 77.6, 68)), "C5CBDA", 4);
    }

    private static void Walls(Easel g)
    {
        void Glazing(Facade wall, double along)
        {
            g.Casement(wall, along, 96, 270, 280, shell, () => g.Skyline((int)along, 200, "A9C4E4", "C4BCE4", "8FB4D4", "E4CFC4"));
            g.Sunlight(wall, along, 13, reach: 18, alpha: 0.22);
            g.Ledge(wall, along - 6.5, along + 6.5, 84, shell, 4.2, (at, i) => g.Foliage(at, Props.Sweets[i % 6], 0.3 + (i % 2 * 0.1)));
        }

        Facade left = hall.Left;
        Facade right = hall.Right;
        foreach (var (onLeft, onRight) in (ReadOnlySpan<(double, double)>)[(12, 16), (27, 31), (42, 74)])
        {
            Glazing(left, onLeft);
            Glazing(right, onRight);
        }

        g.Stripes(left, 51, 84, 20, hall.High - 26, OfficeFurniture.Oak.Shade(0.4), OfficeFurniture.Oak.Top, 0.9);
        g.Chart(left, 58, 290, 200);
        for (int i = 0; i < 3; i++)
        {
            g.Clock(left, 68 + (i * 5.5), 344, navy, 10 + (i * 3));
        }

        g.Notes(left, 69, 240, 110);
        using (g.On(-3, 50))
        {
            // The coffee corner.
            g.Cabinet(3, 15, FurnitureBodies.CounterTop, navy, shell, 6, shell);
            g.Put(CafeFurniture.All["Vase/VaseMaiden3"], 0, 2, FurnitureBodies.CounterTop);
            for (int i = 0; i < 4; i++)
            {
                g.Mug(Iso.At(1.8, 8.4 + (i * 1.6), FurnitureBodies.CounterTop), Props.Sweets[i]);
            }
        }

        g.Put(OfficeFurniture.Binders, -3, 72);
        g.Doorway(left, 92, "B9C6DA", navy, "DDF0F8");
        g.Picture(left, 106, 290, "star", "BFD8F0");
        g.Chart(right, 46, 316, 130);
        g.Put(OfficeFurniture.Binders, 40, -3, mirrored: true);
        g.Notes(right, 60, 250, 150);
        g.Clock(right, 87, 290, navy);
    }
}
