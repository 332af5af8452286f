/*
 * Paints the still background of the chalet scene: the snowy yard, the house with its floors and
 * walls, and the two corners furnished in place. Draw is the entry point and fixes the order, from
 * the sky and ground up to the low walls nearest the viewer. Most parts go straight to the easel,
 * while the fences and the firs in the yard are handed to the scenery as callbacks with a place of
 * their own. Colours come from ChaletFurniture, and cell coordinates are shared by all the
 * methods, so a wall, a rug or a doorway that moves must be moved in each of them.
 */
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>A log house in a snowy wood at dusk: kitchen, dining room, fireside, a veranda and a yard.</summary>
internal static class ChaletPicture
{
    /// <summary>
    /// The plots join up: the narrow last one, x 105 to 109, links the veranda, which ends at 105,
    /// with the yard, which starts at 108. The fireside corner and the bedroom are left out.
    /// </summary>
    public static readonly Plot Walk =
        Plot.Of((0, 0, 40, 74), (40, 25, 76, 102), (67, 0, 76, 25), (76, 0, 105, 102), (108, 22, 158, 89), (105, 44, 109, 55));

    /// <summary>
    /// Covers the heated rooms only. The veranda lies outside it, from x 77 to 105.5, which is why
    /// Draw makes a wider hall for the plinth.
    /// </summary>
    private static readonly Hall house = new(0, 0, 77, 102, 400);
    private static readonly Tint log = ChaletFurniture.Log;
    private static readonly Tint red = ChaletFurniture.Red;
    private static readonly Tint green = ChaletFurniture.Green;
    private static readonly Tint snow = ChaletFurniture.Snow;
    private static readonly Tint cream = "FFF1DA";
    private static readonly Tint warm = "FFD98A";

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        // The yard fills the whole view, so it has to come before everything else.
        Yard(s);
        new Hall(0, 0, 105.5, 102).Plinth(g, "B4ACC0", deep: 26);
        Floors(g);
        house.Walls(g, snow, (face, from, to) => g.Logs(face, from, to, house.High, log));
        Windows(g);
        // These walls stand behind the fireside and the bedroom and are painted before them. The
        // second set stands in front and follows afterwards, to cover the feet of the furniture.
        // The gaps between pieces in one line are the doorways, such as y 25 to 30 and 51 to 55 at
        // x 40.
        LowWalls(g, (0, 33, 40, 35), (40, 0, 42, 25), (40, 30, 42, 51), (0, 74, 40, 76));
        Fireside(g);
        Bedroom(g);
        LowWalls(g,
            (42, 23, 69, 25), (69, 0, 71, 25), (75, 0, 77, 44), (40, 55, 42, 102), (42, 60, 53, 62), (57, 60, 76, 62), (76, 55, 78, 102));
    }

    private static void Yard(Scenery s)
    {
        Easel g = s.G;
        g.Fill(s.View.Whole, Fade.Along(0, s.View.Top, 0, s.View.Bottom, (0, "B9C8EC", 1), (1, "D5E2F6", 1)));
        var scatter = new Pick("drifts");
        for (int i = 0; i < 150; i++)
        {
            var (x, y, wide) =
                (scatter.Between(s.View.Left, s.View.Right), scatter.Between(s.View.Top, s.View.Bottom), scatter.Between(60, 170));
            // A bluish patch 14 lower, then a white one over it: what still shows below the white
            // reads as the shaded side of the drift.
            g.Glow(new Spot(x, y + 14), wide, wide / 4, "93A8DC", 0.4);
            g.Glow(new Spot(x, y), wide, wide / 4, "FFFFFF", 0.8);
        }

        Shape path = Iso.Top(0, Shape.Curve(104, 49, 122, 51, 140, 56, 200, 60));
        // The wider stroke leaves a rim of 15 on each side of the path, as trodden snow pushed
        // aside.
        g.Stroke(path, snow, 170);
        g.Stroke(path, "BCCAE8", 140);
        for (int i = 0; i < 26; i++)
        {
            // Footprints: each step goes 2.2 along and 0.5 across, and odd ones lie 1.6 further
            // over for the other foot. The first two are at (110, 48.6) and (112.2, 50.7).
            g.Fill(Iso.Top(0, Shape.Oval(110 + (i * 2.2), 48.6 + (i * 0.5) + (i % 2 * 1.6), 0.6, 0.3)), "8FA0CC");
        }

        Shape pond = Iso.Top(0, Shape.Blob(114, 68, 128, 63, 146, 68, 150, 80, 134, 87, 116, 83));
        // Half of each stroke falls inside the pond and is covered when the ice is drawn, so these
        // two must come first. What remains is a snowy bank of 25 with its shadow 6 lower.
        g.Stroke(pond.Shift(0, 6), "93A8DC", 56, 0.4);
        g.Stroke(pond, snow, 50);
        g.Draw(pond,
            Fade.Across(Iso.At(114, 84).X, Iso.At(148, 66).X, (0, "8CC4EC", 1), (0.5, "CDEEFA", 1), (1, "8CC4EC", 1)), "7FB0DC", 3);
        g.Stroke(Iso.Top(0, Shape.Curve(119, 72, 130, 68, 138, 74, 128, 80, 124, 74, 136, 71, 145, 78, 136, 83)), "FFFFFF", 3, 0.8);
        g.Glow(Iso.At(110, 50), 600, 300, "FFF0D0", 0.6);
        g.Glow(Iso.At(60, 108), 800, 400, "FFF0D0", 0.5);
        s.Bare.And(Plot.Of((-6, -6, 164, 112)));
        for (double x = 110; x < 158; x += 16)
        {
            // The callbacks need a copy of their own. A for loop has one x for all its rounds, so
            // a callback that ran after the loop would find 158 instead of 110, 126 or 142.
            double from = x;
            s.Build(x, 20, x + 16, 21, 90, () => g.Fence(from, 20, from + 16, 20.4, log, 80));
            s.Build(x, 93, x + 16, 94, 90, () => g.Fence(from, 93, from + 16, 93.4, log, 70));
        }

        foreach (var (x, y, high) in (ReadOnlySpan<(double, double, double)>)
            [(118, 12, 520), (138, 10, 420), (92, -10, 560), (70, 128, 380)])
        {
            s.Stand(x, y, high * 1.3, high * 0.6, () => g.DressedFir(x, y, high));
        }

        // The two pieces leave y 44 to 68 open, where the path leaves the yard.
        s.Build(161, 22, 162, 44, 90, () => g.Fence(161, 20, 161.4, 44, log, 70));
        s.Build(161, 68, 162, 93, 90, () => g.Fence(161, 68, 161.4, 93, log, 70));
        Outskirts.Forest(s, snow: true);
        // The step down from the veranda. It reaches to -26, as deep as the plinth, which Draw
        // paints next and which covers the half cell where they overlap.
        g.Box(105, 43, -26, 108.5, 56, -10, log, 0.1, 2);
    }

    private static void Floors(Easel g)
    {
        // Every room has a floor of its own, and a plain rug in a tone of it.
        g.Boards(house.Floor, "E2B98C", true, 2.6);
        // The rooms are laid over the boards that have just covered the whole house, so a strip
        // that no room claims still has a floor.
        g.Boards(Plot.Of((42, 25, 76, 61)), "EBC898", false, 2.6);
        g.Boards(Plot.Of((42, 61, 77, 102)), "D9BCA0", true, 2.6);
        g.Boards(Plot.Of((0, 75, 41, 102)), "E0B49C", false, 2.6);
        g.Majolica(Plot.Of((0, 0, 40, 33)), 3.7, cream, "B4D4B4", "84B08C", Fir);
        g.Rug(10, 45, 36, 73, "B8CCA0", "5C9C78", cream, Woven.Plain);
        g.Rug(47, 35, 73, 58, "CC4E54", "A83C48", "FFF8F0", Woven.Snowflake);
        g.Rug(49, 64, 72, 101, "B4C2D2", "6484B4", cream, Woven.Plain);
        Plot veranda = Plot.Of((77, 0, 105.5, 102));
        g.Boards(veranda, "B98C74", false, 2.2);
        g.Rug(78, 43, 104, 56, "C8847C", "9C4C54", cream, Woven.Plain);
        using (g.Clip(veranda.ToShape()))
        {
            // Snow has blown in under the railing.
            for (int i = 0; i < 44; i++)
            {
                // The first 34 patches follow the outer edge at x 105, with y from 0 to 99; the
                // other ten follow the edge at y 102, with x from 78 to 105. They are centred on
                // the edge, and the clip cuts off the half that lies outside.
                Spot at = i < 34 ? Iso.At(105, i * 3) : Iso.At(78 + ((i - 34) * 3), 102);
                double wide = 50 + (Flooring.Vary(i, 2, 6) * 12);
                // Patches 13 to 20, at y 39 to 60, get no opacity, which keeps the way to the step
                // clear of snow.
                g.Fill(Shape.Oval(at.X, at.Y, wide, wide / 2), "E9F0FC", i is > 12 and < 21 ? 0 : 1);
            }
        }

        g.Strew(veranda, 160, 4, snow);

        // Light falls on the hearth and on what one can mend: the tree, the daybed, the net, the table, the train and the garland.
        foreach (var (x, y, wide) in (ReadOnlySpan<(double, double, double)>)
            [(56, 14, 340), (9, 44, 260), (39, 38, 230), (43, 47, 200), (22, 63, 440), (58, 78, 560), (99, 23, 380)])
        {
            // Half as high as wide, so that the light seems to lie flat on the floor.
            g.Glow(Iso.At(x, y), wide, wide / 2, "FFF0B8", 0.85);
        }
    }

    /// <summary>
    /// Builds the fir for the kitchen tiles around the origin; Majolica gets the method itself and
    /// supplies half. The tip lies 0.8 out and is scaled by 0.86, so it reaches 0.688 of half and
    /// leaves a margin inside the tile.
    /// </summary>
    private static Shape Fir(double half) => Shape.Line(0, -0.8, 0.34, -0.26, 0.18, -0.26, 0.48, 0.18, 0.26, 0.18, 0.62, 0.66,
        -0.62, 0.66, -0.26, 0.18, -0.48, 0.18, -0.18, -0.26, -0.34, -0.26).Close().Map(p => p * (half * 0.86));

    private static void Windows(Easel g)
    {
        foreach (var (face, along) in (ReadOnlySpan<(Facade, double)>)
            [(house.Left, 16), (house.Left, 58), (house.Left, 88), (house.Right, 15)])
        {
            g.Casement(face, along, 140, 180, 170, cream, curtain: red, view: () =>
            {
                // The view is drawn from the middle of the sill, with negative Y upwards: sky
                // first, then stars, then two snowy mounds along the lower edge.
                g.Fill(Shape.Box(-100, -180, 200, 180), Fade.Along(0, -170, 0, 0, (0, "39488C", 1), (1, "8FA4DC", 1)));
                for (int i = 0; i < 24; i++)
                {
                    g.Dot(new Spot(Flooring.Vary(i, 1, 170) - 85, -Flooring.Vary(i, 9, 170)), 2.6, "FFFFFF");
                }

                g.Fill(Shape.Oval(-40, 6, 80, 30).Add(Shape.Oval(60, 6, 70, 22)), snow);
            });
        }

        // Seven swags along the left wall, from 1 to 101.1, just short of its 102 cells. Each
        // starts where the last one ended.
        for (double a = 1; a < 100; a += 14.3)
        {
            g.Boughs(house.Left.At(a, 0.5, 376), house.Left.At(a + 14.3, 0.5, 376), sag: 24);
            // The right wall is 77 cells long, so it gets the first five, which end at 72.5.
            if (a < 70)
            {
                g.Boughs(house.Right.At(a, 0.5, 376), house.Right.At(a + 14.3, 0.5, 376), sag: 24);
            }
        }

        RestaurantFurniture.Pans(g, house.Left, 24, 33, 230);
        g.Ledge(house.Left, 24, 33, 270, log, 1.8, (at, i) => g.Jar(at, ChaletFurniture.Baubles[i % 5]));
        Wreath(g, house.Left, 71, 230);
        Wreath(g, house.Right, 37, 220);
        g.Clock(house.Right, 72, 260, red, hour: 11.9);
    }

    private static void Wreath(Easel g, Facade face, double along, double up)
    {
        using Easel.Held flat = g.OnWall(face, along, up);
        for (int i = 0; i < 6; i++)
        {
            // Six short garlands form the ring, each beginning at the point where the one before
            // it ended. Coordinates count from the middle of the wreath, because the easel is set
            // on the wall.
            g.Boughs(Touches.Round(i / 6.0, 38), Touches.Round((i + 1) / 6.0, 38), sag: 0);
        }

        g.Icon("bow", new Spot(0, 40), 48);
    }

    /// <summary>The corner that nobody enters: a hearth, two armchairs, presents.</summary>
    private static void Fireside(Easel g)
    {
        Tint stone = "C4B8BC";
        g.Doily(55, 14, 9, cream, "FFFFFF");
        // The chimney, 3 cells deep, comes before the fireplace, which is 4.4 deep and hides its
        // lower part. Bricks are a pattern laid on the front of each box, so each pair must keep
        // the same depth.
        g.Box(50, 0, 0, 61, 3, 396, stone, 0.1, 0);
        g.Bricks(Facade.AlongX(3), 50.1, 60.9, 0, 394, stone, "9C8C98", variety: 0.4);
        g.Box(47.5, 0, 0, 63.5, 4.4, 176, stone, 0.1, 0);
        var front = Facade.AlongX(4.4);
        g.Bricks(front, 47.6, 63.4, 0, 174, stone, "9C8C98", variety: 0.4);
        g.Box(47, 4.4, 0, 64, 7, 12, stone.Top, 0.3, 3);
        // The middle of the fireplace, between 47.5 and 63.5, at height 12, where the slab in
        // front ends. The mouth and the flames are drawn from that point.
        using (g.OnWall(front, 55.5, 12))
        {
            Shape mouth = new Shape().From(-84, 0).To(-84, -70).Bend(-70, -146, 70, -146, 84, -70).To(84, 0).Close();
            g.Draw(mouth, "4A2428", stone.Ink, 5);
            g.Glow(new Spot(0, -30), 190, 160, "FFA040", 0.75);
            g.Flames(new Spot(0, -6), 1.15);
        }

        g.Box(46.8, 0, 176, 64.2, 5.2, 192, Palette.DarkWood, 0.1, 3);
        Wreath(g, Facade.AlongX(3), 55.5, 290);
        for (int i = 0; i < 4; i++)
        {
            // Two candles on each side, at x 48, 50, 61 and 63, leave the middle of the shelf
            // free. Each has a stocking below it at depth 5.3, just clear of the shelf's front
            // edge at 5.2.
            double x = i < 2 ? 48 + (i * 2) : 57 + (i * 2);
            g.Candle(Iso.At(x, 4, 192), 24 + (i % 2 * 14));
            g.Icon("socks", Iso.At(x + 0.2, 5.3, 144), 58);
        }

        g.Boughs(Iso.At(47.4, 5.3, 182), Iso.At(63.6, 5.3, 182), sag: 0);
        for (int i = 0; i < 6; i++)
        {
            // A woodpile of three rows of two. Rows are 20 apart, as thick as one log, and the
            // middle row is shifted by 0.4, so that it lies in the hollows.
            double x = 65 + (i % 2 * 1.2) + (i / 2 % 2 * 0.4);
            g.Rod(Iso.At(x, 1, 12 + (i / 2 * 20)), Iso.At(x, 5, 12 + (i / 2 * 20)), Palette.DarkWood, 20);
            g.Ball(Iso.At(x, 5, 12 + (i / 2 * 20)), 10, Palette.PaleWood);
        }

        g.Put(Seats.Chairs.Called("Wing chair").Dyed(red, cream, green, Palette.DarkWood), 44, 9);
        g.Put(Seats.Stools.Called("Knitted pouffe").Dyed(green, cream, red, log), 52, 15);
        g.Gift(63, 12, 0, 3.2, green, Palette.Butter);
        // Stands on the gift before it: the same middle, since 63 + 1.6 and 63.6 + 1 both give
        // 64.6, and raised to 54.
        g.Gift(63.6, 12.6, 54, 2, cream, red);
        g.Gift(62.4, 16.4, 0, 2.4, "6FB8F0", Palette.White);
        g.Gift(43.6, 18.4, 0, 2.6, Palette.Butter, red);
    }

    private static void Bedroom(Easel g)
    {
        g.Doily(25, 90, 9, "4F74B0", cream);
        g.Put(Beds.Double.Called("Double bed").Dyed(red, cream, green, log), 1, 83, mirrored: true);
        // Box takes two corners and Pattern takes a range for each axis, so the same six numbers
        // appear in a different order. Change both together, or the checks no longer fit the
        // quilt.
        g.Pattern(g.Box(5.5, 82.9, 30, 14.8, 91.1, 60, red, 0.6, 9), 5.5, 14.8, 82.9, 91.1, 30, 60, Weave.Checks, cream);
        using (g.On(1, 92.5))
        {
            // Within this block the corner of the bedside cabinet is the origin, and the lantern
            // stands on its top.
            g.Cabinet(4, 4, FurnitureBodies.TableTop, green, log, 1);
            g.Glow(Iso.At(2, 2, 84), 110, 110, warm, 0.7);
            g.Lantern(Iso.At(2, 2, FurnitureBodies.TableTop));
        }

        g.Put(Seats.Chairs.Called("Armchair").Dyed(green, cream, red, Palette.DarkWood), 22, 83, mirrored: true);
        g.Gift(31, 92, 0, 3, red, cream);
        g.Gift(28, 96, 0, 2.2, Palette.Butter, green);
    }

    /// <summary>The inner walls, cut down to a sill, exactly where nobody can walk.</summary>
    private static void LowWalls(Easel g, params ReadOnlySpan<(double X0, double Y0, double X1, double Y1)> walls)
    {
        foreach (var (x0, y0, x1, y1) in walls)
        {
            // Shadow, wall and cap in that order. The shadow goes 0.8 past the far corner, and the
            // cap juts out 0.2 beyond the wall all round. Pieces are painted as listed, so nearer
            // ones belong later in the call.
            g.Fill(Iso.Area(x0, y0, x1 + 0.8, y1 + 0.8, 0.5), "4A2C40", 0.24);
            g.Box(x0 + 0.3, y0 + 0.3, 0, x1 - 0.3, y1 - 0.3, 30, "9C6444", 0.1, 0);
            g.Box(x0 + 0.1, y0 + 0.1, 30, x1 - 0.1, y1 - 0.1, 38, "B87C54", 0.2, 3);
        }
    }
}
