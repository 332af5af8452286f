/*
 * Builds a town house from a box of walls, two visible sides and a hipped roof. AddTo paints the
 * shadow and hands Draw to the scenery as a callback; Draw calls Side once for each visible wall,
 * and Side adds bricks, ledges and casements before it lets each Shop paint itself. Heights add up
 * from Shop.High, so a change there moves the whole upper part of the house.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>A house of the town at the scale of people: shops below, flats with shutters above, a tiled roof.</summary>
internal sealed record ShopHouse(double X0, double Y0, double X1, double Y1, Tint Wall, Tint Tiles)
{
    private const double Storey = 250;

    /// <summary>Floors above the shops.</summary>
    public int Storeys { get; init; }

    /// <summary>The shops that look to the lower left; a side without any has windows.</summary>
    public Shop[] Left { get; init; } = [];

    /// <summary>The shops that look to the lower right.</summary>
    public Shop[] Right { get; init; } = [];

    /// <summary>
    /// Height of the roof above the eaves. From 120 upwards the house also gets a chimney.
    /// </summary>
    public double Ridge { get; init; } = 150;

    /// <summary>
    /// With High = 376 a house without upper floors has its eaves at 400, and one with a single
    /// floor at 650.
    /// </summary>
    public double Eaves => Shop.High + 24 + (Storeys * Storey);

    public void AddTo(Scenery s, double order = double.NaN)
    {
        s.G.Blur(Iso.Area(X0, Y0, X1 + 5, Y1 + 1.4), Strokes.Shadow, 7, 0.24);
        s.Build(X0, Y0, X1, Y1, Eaves + Ridge + 90, () => Draw(s.G, s.Season.Snow), order);
    }

    public void Draw(Easel g, bool snow = false)
    {
        g.Box(X0, Y0, 0, X1, Y1, Eaves, Wall, edge: 0.05, top: 0, line: 2.6, depth: 0.1);
        Side(g, Facade.AlongX(Y1), X0, X1, Left, snow);
        Side(g, Facade.AlongY(X1), Y0, Y1, Right, snow);
        g.HippedRoof((X0 - 0.9, Y0 - 0.9, X1 + 0.9, Y1 + 0.9), Eaves, Ridge, Tiles, snow);
        if (Ridge >= 120)
        {
            double x = X1 - 9;
            double y = Y1 - 7;
            // The chimney's foot climbs with the roof: a ridge of 250 over a shorter side of 23
            // lifts it about 98 above the eaves. The Min keeps it from rising above the ridge on a
            // house narrower than 9.
            double foot = Eaves + (Ridge * Math.Min(1, 9 / Math.Min(X1 - X0, Y1 - Y0)));
            g.Box(x, y, foot, x + 3, y + 2.4, foot + 96, "D98B6A", edge: 0.1, top: 0);
            g.Box(x - 0.3, y - 0.3, foot + 90, x + 3.3, y + 2.7, foot + 106, snow ? Roofs.Snow : Strokes.Stone, edge: 0.1, top: 2);
            g.Fill(Iso.Top(foot + 106, Shape.Box(x + 0.6, y + 0.6, 1.8, 1.2)), "7A5648");
        }
    }

    /// <summary>A window with shutters and a box of flowers, standing on the origin.</summary>
    public static void Casement(Easel g, Tint shutters, int number, bool snow)
    {
        if (!g.Sees(-130, -200, 130, 60))
        {
            return;
        }

        foreach (double x in (ReadOnlySpan<double>)[-68, 42])
        {
            g.Inked(Shape.Box(x, -132, 26, 130, 3), shutters, 2);
            for (double y = -118; y < -10; y += 15)
            {
                g.Stroke(Shape.Line(x + 6, y, x + 20, y), shutters.Ink, 1.6, 0.45);
            }
        }

        Shape pane = Strokes.Arch(0, 0, 76, 150);
        bool dark = g.AfterDark;
        // After dark one number in four stays unlit: 1, 5, 9 and so on.
        bool lit = dark && number % 4 != 1;
        if (lit)
        {
            g.Halo(0, -70, 130, Strokes.Lamplight, 0.55);
        }

        using (g.In(null))
        {
            Tint glass = lit ? "FFDC88" : dark ? "5A64A8" : "A8D8EC";
            g.Fill(pane, Fade.Along(0, -150, 0, 0, (0, glass, 1), (1, glass.Light(0.5), 1)));
        }

        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            g.Fill(new Shape().From(side * 6, -112).Bend(side * 10, -70, side * 28, -50, side * 30, 0).To(side * 38, 0).To(side * 38, -112),
                "FFFBF2", 0.8);
        }

        g.Rod(pane.Add(Shape.Line(0, 0, 0, -148)).Add(Shape.Line(-38, -108, 38, -108)), Strokes.Cream, 5);
        for (int i = -1; i <= 1 && !snow; i++)
        {
            // The index runs from 1 to 3, so Planting.Warm needs at least four entries. The number
            // must not be negative, as -2 would give index -1.
            g.Posy(new Spot(i * 30, -6), 20, Planting.Warm[1 + (number % 3)]);
        }

        g.Inked(Shape.Box(-50, 2, 100, 20, 4), snow ? Roofs.Snow : Strokes.Timber, 2);
    }

    private void Side(Easel g, Facade face, double from, double to, Shop[] shops, bool snow)
    {
        double half = (to - from) * 10;
        Tint wall = face.Tone(Wall);
        using (g.OnWall(face, (from + to) / 2))
        {
            // The key depends on the start of the wall alone, rounded to a whole number, so two
            // walls that start at the same value share it.
            var scatter = new Pick($"bricks{from:0}");
            // The number of brick pairs follows the area of the wall: 260 by 650 gives 41. A pair
            // reaches 53 to the right of x, which is why x stops 70 short of the end.
            for (int i = 0; i < half * Eaves / 4200; i++)
            {
                double x = scatter.Between(-half + 10, half - 70);
                double y = -scatter.Between(60, Eaves - 30);
                g.Fill(Shape.Box(x, y, 34, 13, 3).Add(Shape.Box(x + 19, y + 16, 34, 13, 3)), wall.Shade(0.3), 0.6);
            }

            g.Inked(Shape.Box(-half, -40, half * 2, 40), wall.Shade(0.55), 2);
            for (int storey = 0; storey < Storeys; storey++)
            {
                g.Inked(Shape.Box(-half, -Shop.High - 10 - (storey * Storey), half * 2, 14), face.Tone(Strokes.Cream), 1.8);
            }

            int count = Math.Max(1, (int)(half / 88));
            // Row -1 is the ground floor, which has windows only if there are no shops. With shops
            // and no upper floors the loop does not run at all.
            for (int storey = shops.Length > 0 ? 0 : -1; storey < Storeys; storey++)
            {
                for (int i = 0; i < count; i++)
                {
                    using Easel.Held sill = g.Shift(
                        new Spot(half * ((((2.0 * i) + 1) / count) - 1), storey < 0 ? -130 : -Shop.High - 56 - (storey * Storey)));
                    // Centres lie evenly: two windows on a half of 260 stand at -130 and 130. The
                    // number grows by one per storey, which shifts the unlit windows sideways from
                    // floor to floor.
                    Casement(g, face.Tone(Tiles), i + storey + 2, snow);
                }
            }

            g.Fill(Shape.Box(-half, -Eaves, half * 2, 34), Strokes.Shadow, 0.16);
        }

        // Shops share the wall equally: two on a wall from -36 to 17 get 26.5 each. They are drawn
        // after the wall's plane is closed, because Shop.Draw opens its own.
        double each = (to - from) / Math.Max(1, shops.Length);
        for (int i = 0; i < shops.Length; i++)
        {
            shops[i].Draw(g, face, from + (i * each), from + ((i + 1) * each));
        }
    }
}
