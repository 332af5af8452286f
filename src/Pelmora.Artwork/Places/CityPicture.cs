/*
 * Paints a town corner on a Scenery by day or by night, and offers two overlays to lay over
 * figures. Both versions share one private Draw: it lays the ground, hands houses and lamps to the
 * scenery, calls Finish, and then either applies daylight and stops or dims the picture and paints
 * light on top. The tables of houses and lamps are shared, so a changed entry moves walls, lit
 * windows, clips and glows together. The store overlay repeats the whole Draw inside a clip, so
 * its night setting has to match the picture beneath.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>The middle of the town: a cafe's terrace, a street and a boulevard, by day and by night.</summary>
internal static class CityPicture
{
    /// <summary>
    /// The rectangles are given by two opposite corners. The calls to And add slanted pieces as x,
    /// y pairs: a strip from y = 59 down to y = 119, and a triangle.
    /// </summary>
    public static readonly Plot Walk = Plot.Of(
        (48, 49, 88, 89), (88, 50, 98, 60), (90, 8, 98, 50), (0, 119, 260, 260), (130, 0, 155, 120), (118, 0, 131, 70))
        .And(88, 59, 98, 59, 130, 119, 117, 119).And(155, 93, 181, 119, 155, 119);

    /// <summary>The corner of the department store, whose upper floors hide the street behind it.</summary>
    private const double StoreX = 194;
    private const double StoreY = 117.4;
    private const int StoreStoreys = 6;

    private static readonly Tint evening = "8795DC";

    /// <summary>
    /// The store has to stay last, because Store picks it with houses[^1].
    /// </summary>
    private static readonly (double X0, double Y0, double X1, double Y1, int Storeys, Tint Wall, Tint Roof, Tint Awning)[] houses =
    [
        (-4, 14, 44, 48, 2, "F9E1BC", "E8866A", "62AACF"),
        (-4, 52, 44, 84, 1, "F4CFC4", "8F7FB0", Palette.Coral),
        (10, 88, 44, 115, 1, "DCEAF3", "7FA9D2", Palette.Honey),
        (-40, 88, 6, 115, 2, "FBE8C8", "D9826A", "86C9A2"),
        (-86, 88, -44, 115, 1, "E6DCF0", "9A86BE", "F2A9BA"),
        (50, -10, 87, 45, 1, "FBE3C0", "E09060", "62AACF"),
        (StoreX, 40, 300, StoreY, StoreStoreys, "F6DCC0", "6F9FC0", Palette.Coral),
    ];

    public static void Draw(Scenery s) => Draw(s, false);

    public static void Night(Scenery s) => Draw(s, true);

    /// <summary>The upper floors of the store, from above the heads of those who pass before it.</summary>
    public static void Store(Scenery s, bool night)
    {
        var house = houses[^1];
        // The band from height 340 to 2400 and the silhouette of the store are nested clips, so
        // the full Draw inside them repaints just the upper part of the store. The band starts 6
        // units left of the wall, clear of the outline, which begins at X0 - 0.5.
        using (s.G.Clip(Shape.Polygon(Iso.At(house.X0 - 6, house.Y1, 340), Iso.At(house.X1, house.Y1, 340), Iso.At(house.X1, house.Y1, 2400), Iso.At(house.X0 - 6, house.Y1, 2400))))
        using (s.G.Clip(Outline(house)))
        {
            Draw(s, night);
        }
    }

    /// <summary>Warm light around the lamps of the boulevard, over whoever stands there.</summary>
    public static void Glow(Easel g)
    {
        foreach (Spot lamp in lamps)
        {
            Spot p = Iso.At(lamp.X, lamp.Y, 290);
            g.Fill(Shape.Oval(p.X, p.Y, 150, 150), Fade.Around(p.X, p.Y, 150, 150, (0, "FFE9A0", 0.42), (0.4, "FFD98A", 0.16), (1, "FFD98A", 0)));
        }
    }

    private static readonly Spot[] lamps = [new(49, 47), new(89, 47.4), new(116.5, 51), new(46, 117.4), new(4, 117.4), new(187, 115), new(176, 74)];

    private static void Draw(Scenery s, bool night)
    {
        Easel g = s.G;
        s.Meadow();
        g.Pave(Plot.Of((-160, -80, 320, 320)), "EFE0C8", 6);
        // The result of And is dropped, so this call counts through what it does to s.Bare itself.
        s.Bare.And(Plot.Of((-160, -80, 320, 320)));
        Boulevard(g);
        Garden(s);
        foreach (var house in houses)
        {
            // The height passed on leaves 120 above the storeys, more than the 12 + 84 = 96 that
            // Outline gives to eaves and roof. The loop variable is new in each pass, so each
            // callback keeps its own house.
            s.Build(house.X0, house.Y0, house.X1, house.Y1, Buildings.Shop + house.Storeys * Buildings.Storey + 120, () => g.TownHouse(house.X0, house.Y0, house.X1, house.Y1, house.Storeys, house.Wall, house.Roof, house.Awning));
        }

        foreach (Spot lamp in lamps)
        {
            s.Lamp(lamp.X, lamp.Y);
        }

        s.Finish();
        if (!night)
        {
            s.Daylight();
            return;
        }

        // Dimming has to come after Finish and before the lights, or the windows and lamps would
        // be darkened too.
        g.Dim(s.View.Whole, evening);
        // The house with the larger sum of floor coordinates counts as being in front. The first
        // house has -4 + 14 + 44 + 48 = 102 and the second 176, so the second is cut out while the
        // first gets its windows. The strict comparison keeps a house from cutting out itself, and
        // the store, with 651.4, has nothing cut out.
        foreach (var house in houses)
        {
            // a house in front of it hides its windows
            using (g.Without(houses.Where(other => other.X0 + other.X1 + other.Y0 + other.Y1 > house.X0 + house.X1 + house.Y0 + house.Y1).Select(Outline)))
            {
                Windows(g, house);
            }
        }

        // The middle of the boarded deck that Boulevard lays from 77, 161 to 180, 214.
        Spot deck = Iso.At(128, 187);
        g.Fill(Shape.Oval(deck.X, deck.Y, 1500, 760), Fade.Around(deck.X, deck.Y, 1500, 760, (0, "FFD98A", 0.34), (0.6, "FFC98A", 0.14), (1, "FFC98A", 0)));
        foreach (Spot lamp in lamps)
        {
            Spot foot = Iso.At(lamp.X, lamp.Y);
            Spot head = Iso.At(lamp.X, lamp.Y, 286);
            g.Fill(Shape.Oval(foot.X, foot.Y, 320, 160), Fade.Around(foot.X, foot.Y, 320, 160, (0, "FFD98A", 0.42), (1, "FFD98A", 0)));
            g.Fill(Shape.Oval(head.X, head.Y, 90, 90), Fade.Around(head.X, head.Y, 90, 90, (0, "FFF3C4", 0.9), (0.3, "FFE08A", 0.5), (1, "FFD98A", 0)));
        }
    }

    /// <summary>
    /// Goes round the silhouette of a house: along the foot, up the far right corner, over a roof
    /// drawn in by 3.3 and 84 above the eaves, and down the front left corner. The store's clip and
    /// the hiding of night windows both rest on it, so it has to follow a change in the shape of
    /// the houses.
    /// </summary>
    private static Shape Outline((double X0, double Y0, double X1, double Y1, int Storeys, Tint Wall, Tint Roof, Tint Awning) house)
    {
        double high = Buildings.Shop + house.Storeys * Buildings.Storey + 12;
        const double In = 3.3;
        return Shape.Polygon(
            Iso.At(house.X0 - 0.5, house.Y1 + 0.5), Iso.At(house.X1, house.Y1), Iso.At(house.X1, house.Y0), Iso.At(house.X1, house.Y0, high), Iso.At(house.X1 - In, house.Y0 + In, high + 84),
            Iso.At(house.X0 + In, house.Y0 + In, high + 84), Iso.At(house.X0 + In, house.Y1 - In, high + 84), Iso.At(house.X0 - 0.5, house.Y1 + 0.5, high));
    }

    private static void Boulevard(Easel g)
    {
        // the street has its own stones, and the boulevard lanes of them
        g.Checks(Plot.Of((131, -40, 154, 118)), "DCCBD0", "E5D6D6", 4);
        foreach (double y in (ReadOnlySpan<double>)[123, 154, 218])
        {
            g.Fill(Grounds.Area(-120, y, 300, y + 2.6), "DDB98E", 0.85);
        }

        FestivePictures.Star(g, 196, 140, 13);
        g.Boards(Plot.Of((77, 161, 180, 214)), "E3BC88", true, 2.8, 8);
        Shape ring = Iso.Top(0, Shape.Oval(34, 186, 20, 20));
        g.Fill(ring, "E6C3A4");
        g.Stroke(ring, "DDB98E", 26);
        g.Stroke(Iso.Top(0, Shape.Oval(34, 186, 11, 11)), "F7ECD6", 14);
        // Sixteen steps of 22.5 degrees close the circle, with spokes running from the inner ring
        // at 11 out to 19.
        for (int i = 0; i < 16; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 8);
            g.Trace("F7ECD6", 8, 0.9, 34 + cos * 11, 186 + sin * 11, 34 + cos * 19, 186 + sin * 19);
        }

        g.Checks(Plot.Of((49.5, 50.5, 86.5, 87.5)), "F9E6DC", "F0C9BE", 5);
        g.Stroke(Grounds.Area(49.5, 50.5, 86.5, 87.5), "C98A7A", 4);
    }

    /// <summary>Lawns with flowers and low bushes, where nobody walks.</summary>
    private static void Garden(Scenery s)
    {
        Plot[] lawns =
        [
            new Plot().And(51, 93, 92, 93, 92, 74, 113, 116, 51, 116), new Plot().And(102, 53, 115.5, 53, 115.5, 72.5, 127.5, 72.5, 127.5, 112),
            new Plot().And(159, 40, 190, 40, 190, 114, 184, 114, 159, 89), Plot.Of((101, -40, 115, 49)),
        ];
        // The number becomes part of the name of each lawn's scatter, so a lawn inserted in the
        // middle renames those after it.
        int number = 0;
        foreach (Plot lawn in lawns)
        {
            Lawn(s, lawn, number++);
        }
    }

    private static void Lawn(Scenery s, Plot lawn, int number)
    {
        Easel g = s.G;
        Shape all = lawn.ToShape();
        // The edge strokes go under the grass, which then covers their inner halves and leaves the
        // kerb outside the lawn.
        g.Stroke(all, Grounds.Slab.Ink, 19, 0.6);
        g.Stroke(all, Grounds.Kerb, 15);
        g.Fill(all, s.Season.Grass);
        var scatter = new Pick("city garden" + number);
        for (double x = lawn.Left + 3; x < lawn.Right - 2; x += 5.5)
        {
            for (double y = lawn.Top + 3; y < lawn.Bottom - 2; y += 5.5)
            {
                // All three values are drawn before the test for the edge, so a skipped spot uses
                // up as many as a planted one and the later plants don't shift when the outline
                // changes.
                double px = x + scatter.Between(-1.2, 1.2);
                double py = y + scatter.Between(-1.2, 1.2);
                int kind = scatter.Next(20);
                if (!lawn.Holds(px - 2.4, py) || !lawn.Holds(px + 2.4, py) || !lawn.Holds(px, py - 2.4) || !lawn.Holds(px, py + 2.4))
                {
                    continue;
                }

                // A kind of 10 gives a bush of size 44. Where s.Hides answers yes, the spot falls
                // through to the low flowers instead.
                if (kind % 5 == 0 && !s.Hides(px, py, 60, 40))
                {
                    s.Bush(px, py, 34 + kind, kind);
                    continue;
                }

                // Cells of 11 by 11 share a colour. The sum must not be negative, or the index
                // would be too: the lawn that starts at 101, -40 begins with 9 - 3 = 6.
                Tint petals = s.Season.Petals[((int)(x / 11) + (int)(y / 11)) % s.Season.Petals.Length];
                for (int i = 0; i < 9; i++)
                {
                    // Nine flowers in three rows of three, 1.2 apart; i = 5 lands in the right
                    // column of the middle row.
                    Spot p = Iso.At(px + (i % 3 - 1) * 1.2, py + (i / 3 - 1) * 1.2, 5);
                    g.Fill(Shape.Oval(p.X, p.Y + 6, 12, 7), s.Season.Hedge);
                    g.Draw(Shape.Oval(p.X, p.Y, 6.6, 5.6), petals, petals.Ink, 1.3);
                }
            }
        }
    }

    /// <summary>Lights the windows of a house again after dark.</summary>
    private static void Windows(Easel g, (double X0, double Y0, double X1, double Y1, int Storeys, Tint Wall, Tint Roof, Tint Awning) house)
    {
        Lit(Facade.AlongX(house.Y1), house.X0, house.X1);
        Lit(Facade.AlongY(house.X1), house.Y0, house.Y1);

        void Lit(Facade face, double from, double to)
        {
            // A front from -4 to 44 gives 46 / 7.5, cut to 6 columns of width 8. At least one
            // column is kept on a narrow wall.
            int count = Math.Max(1, (int)((to - from - 2) / 7.5));
            double step = (to - from) / count;
            for (int column = 0; column < count; column++)
            {
                double middle = from + (column + 0.5) * step;
                for (int storey = 0; storey < house.Storeys; storey++)
                {
                    // Leaves a window dark where column minus storey is a multiple of 4, which
                    // makes slanting dark lines: column 1 on storey 1 gives 8 % 4 = 0.
                    if ((column * 5 + storey * 3) % 4 != 0)
                    {
                        double low = Buildings.Shop + 26 + storey * Buildings.Storey;
                        g.Fill(face.Panel(middle - 1.5, low + 3, middle + 1.5, low + 62, 5), "FFDF8C", 0.8);
                    }
                }

                // The shop window and its pool of light are outside the loop over storeys, so each
                // column gets them once.
                Spot ground = face.At(middle, 3, 0);
                g.Fill(Shape.Oval(ground.X, ground.Y, 120, 60), Fade.Around(ground.X, ground.Y, 120, 60, (0, "FFD98A", 0.30), (1, "FFD98A", 0)));
                g.Fill(face.Panel(middle - step * 0.36, 30, middle + step * 0.36, 92, 4), "FFE3A0", 0.5);
            }
        }
    }
}
