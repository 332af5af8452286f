/*
 * Paints the club's room from the ground up: Draw lays the night town, the floors and the pool,
 * then raises the walls, and last sets signs, stage and desk before them. Each step paints over
 * the one before, so moving a call changes what hides what. Truss and Pendants are not part of
 * Draw, and a caller that wants them in front of other things must call them itself. The halls,
 * the tints and the five lights are shared by the steps. Positions on the floor are in cells; On
 * and OnWall move the origin for as long as what they return is held.
 */
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>The club at night: three lounges, a bar, a floor of light to dance on, a stage, and a lit pool.</summary>
internal static class ClubPicture
{
    /// <summary>
    /// Each strip gives the low x and y, then the high x and y. The strips link up by touching: the
    /// first meets the third at y = 56, the fourth joins the floor by the bar at x = 87 to the east
    /// side, and the last crosses the stage steps to the strip on the stage. Narrowing one of these
    /// can cut an area off.
    /// </summary>
    public static readonly Plot Walk = Plot.Of(
        (23, 0, 96, 56), (28, 64, 87, 206), (88, 56, 139, 95), (87, 104, 113, 113),
        (97, 100, 113, 104), (113, 95, 147, 155), (88, 117, 113, 155),
        (0, 110, 13, 189), (11, 134, 28, 164));

    private const double TrussHeight = 500;

    /// <summary>People stand equally high everywhere, so the stage rises by its front going down, over cells where nobody walks.</summary>
    private const double StageFront = 44;

    /// <summary>
    /// The two halls meet at x = 20. Both have walls 440 high, which the brickwork reads from the
    /// hall, while the neon line has its own fixed height of 414.
    /// </summary>
    private static readonly Hall lounge = new(20, -44, 150, 108, 440);
    private static readonly Hall stage = new(-8, 108, 20, 194, 440);
    private static readonly Tint pink = ClubFurniture.Pink;
    private static readonly Tint cyan = ClubFurniture.Cyan;
    private static readonly Tint violet = ClubFurniture.Violet;
    private static readonly Tint gold = ClubFurniture.Gold;
    private static readonly Tint dark = ClubFurniture.Case;
    /// <summary>
    /// Must stay below the four tints it copies, since static fields are set in order. It must also
    /// keep at least five entries, because the painters below count up to index 4.
    /// </summary>
    private static readonly Tint[] lights = [pink, violet, cyan, "6FF0B8", gold];

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Outskirts.NightTown(s);
        Floor(g);
        DanceFloor(g);
        Pool(g);
        foreach (Hall hall in (ReadOnlySpan<Hall>)[lounge, stage])
        {
            hall.Walls(g, "5A4F96", (face, from, to) =>
            {
                g.Bricks(face, from, to, 0, hall.High, "463A7C", "352C62", variety: 0.16);
                g.Moulding(face, from, to, 0, 22, dark);
                g.Neon(face.Line(from, 414, to, 414), pink, 5);
            });
        }

        Signs(g);
        Stage(g);
        Desk(g);
    }

    /// <summary>A bridge of steel with lamps over the stage, and their beams.</summary>
    public static void Truss(Easel g)
    {
        var face = Facade.AlongY(-1);
        void Lattice(Spot from, Spot to, Spot across)
        {
            // A brace for every full 36 of length, so a run of 500 gets 13 braces, each covering
            // about 38.5 of it. A run under 36 gets only the two rails, and the division by steps
            // is never reached.
            int steps = (int)((to - from).Length / 36);
            for (int i = 0; i < steps; i++)
            {
                // Even braces run from the first rail to the second and odd ones back again, so
                // each starts where the last one ended and they form one zigzag.
                g.Rod(from + ((to - from) * ((double)i / steps)) + (across * (i % 2)),
                    from + ((to - from) * ((i + 1.0) / steps)) + (across * (1 - (i % 2))), "A9AED6", 2.6);
            }

            g.Rod(from, to, "C5CBE6", 5);
            g.Rod(from + across, to + across, "C5CBE6", 5);
        }

        // The posts have their second rail beside the first, the bridge has it 34 below. The
        // bridge comes last and covers the tops of the posts.
        Lattice(face.At(110, 0, 0), face.At(110, 0, TrussHeight), new Spot(-32, 16));
        Lattice(face.At(188, 0, 0), face.At(188, 0, TrussHeight), new Spot(-32, 16));
        Lattice(face.At(110, 0, TrussHeight), face.At(189.6, 0, TrussHeight), new Spot(0, 34));
        for (int i = 0; i < 8; i++)
        {
            // Eight lamps stand 9.3 cells apart, from 117 to 182.1, but their beams land only 7.4
            // apart, from 124 to 175.8, so the light draws together. The last three lamps repeat
            // the first three colours.
            Spot lamp = face.At(117 + (i * 9.3), 0, TrussHeight - 56);
            g.Beam(lamp, Iso.At(9, 124 + (i * 7.4), -40), 100, lights[i % 5], 0.55);
            g.Rod(lamp.Up(20), lamp, dark, 24);
            g.Glow(lamp.Up(-8), 46, 46, lights[i % 5], 0.9);
            g.Disc(lamp.Up(-8), 13, lights[i % 5].Glint);
        }
    }

    /// <summary>A ball of mirrors before the wall of the bar.</summary>
    public static void Pendants(Easel g)
    {
        foreach (var (y, up, radius) in (ReadOnlySpan<(double, double, double)>)[(65, 350, 46), (44.5, 350, 36), (23.5, 350, 44)])
        {
            Spot ball = Iso.At(24, y, up);
            // The arm bends at height 430 however high the ball hangs. With up at 350 it rises 80,
            // then goes 80 to the left and 40 up, which on this slant is straight back to the wall
            // at x = 20.
            g.Rod(Shape.Line(ball.X, ball.Y, ball.X, ball.Y + up - 430, ball.X - 80, ball.Y + up - 470), "A9AED6", 2.6);
            g.Glow(ball, radius * 3, radius * 3, "CFE4FF", 0.45);
            g.Ball(ball, radius, "9FAEDC", 2.4);
            using Easel.Held clip = g.Clip(Shape.Oval(ball.X, ball.Y, radius - 1, radius - 1));
            // Eleven rows of eleven mirrors, 10 apart, cover 54 each way from the middle. That is
            // more than the largest radius, 46, and the clip cuts off the rest. The clip ends with
            // each ball, so the next one is not cut by it.
            for (int i = 0; i < 121; i++)
            {
                Tint glass = Flooring.Vary(i, 3, 7) switch { 0 or 1 => "FFFFFF", 2 => pink.Top, 3 => cyan.Top, _ => "CBD6F2" };
                g.Fill(Shape.Box(ball.X + (i % 11 * 10) - 54, ball.Y + (i / 11 * 10) - 54, 8, 8), glass, 0.8);
            }
        }
    }

    private static void Floor(Easel g)
    {
        new Hall(-8, -44, 150, 208).Plinth(g, dark);
        g.Tiled(Plot.Of((20, -44, 150, 208), (-8, 108, 20, 208)), 7, "2A2550", (i, j, half) =>
        {
            g.Fill(Flooring.Square(half), (i + j) % 2 == 0 ? "3F3874" : "383168");
            // Centred on a corner of the tile, not on its middle, so the stars mark where tiles
            // meet.
            g.Fill(Shape.Star(half, half, 16, 4, 0.4), "8F7CC8");
        });
        g.Rug(25, 3, 93, 53, "4B3A8C", "7A3C86", "D9A86A", Woven.Fans);
        g.Rug(90, 59, 137, 92, "2F5590", "3A3C80", "7CC8E4", Woven.Fans);
        g.Rug(90, 119, 144, 152, "35549C", "5A3490", "C9A0E0", Woven.Fans);
        Plot bar = Plot.Of((26, 67, 82, 127));
        g.Herringbone(bar, "8A5670");
        g.Neon(bar.ToShape(), gold, 3.4);
        g.Checks(Plot.Of((33, 78, 68, 113)), "C9BCE0", "5A4F96", 3.5);
        g.Fill(Iso.Area(84, 104, 150, 112), "B83C6C");
        g.Stroke(Iso.Area(84.7, 104.7, 150, 111.3), gold, 3);
        // Eight steps, a = 0 to 42, serve three rows at once: pink light along two sides of the
        // bar, and gold stars 7.8 cells apart down the middle of the red carpet.
        for (double a = 0; a < 44; a += 6)
        {
            g.Glow(Iso.At(30 + a, 119), 130, 65, pink, 0.35);
            g.Glow(Iso.At(74, 75 + a), 130, 65, pink, 0.35);
            g.Fill(Iso.Top(0, Shape.Star(90 + (a * 1.3), 108, 1.8)), gold, 0.9);
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)
            [(31, 13), (30, 27), (90, 68), (90, 82), (100, 120), (91, 131), (46, 92), (122, 138), (120, 76), (70, 26)])
        {
            g.Glow(Iso.At(x, y), 340, 170, gold, 0.3);
        }

        // Light spilled beside two edges of the dance floor. The second row takes the colours in
        // reverse.
        for (int i = 0; i < 5; i++)
        {
            g.Glow(Iso.At(34 + (i * 12), 131), 170, 85, lights[i], 0.5);
            g.Glow(Iso.At(86, 160 + (i * 10)), 170, 85, lights[4 - i], 0.45);
        }

        // What the balls of mirrors throw.
        var scatter = new Pick("sparks");
        for (int i = 0; i < 260; i++)
        {
            // Takes x and then y from the same row of picks, so adding or dropping a pick moves
            // every later spark.
            Spot at = Iso.At(scatter.Between(24, 148), scatter.Between(0, 206));
            g.Glow(at, 20, 10, lights[i % 5].Top, 0.7);
        }
    }

    private static void DanceFloor(Easel g)
    {
        Plot floor = Plot.Of((37, 137, 82, 197));
        // The glow has to come before the tiles, or it would wash over them instead of spreading
        // out from under them.
        g.Glow(Iso.At(59, 167), 1400, 700, violet, 0.55);
        g.Tiled(floor, 5, "221E44", (i, j, half) =>
        {
            // Counts diamond rings outwards from the middle of 9 by 12 tiles. The middle lies
            // between j = 5 and j = 6, so the sum ends in a half and the cast drops it: tile (4,
            // 5) gives 0 and the corner (0, 0) gives 9.
            int ring = (int)(Math.Abs(i - 4) + Math.Abs(j - 5.5));
            Tint light = lights[ring / 2 % 5];
            // Rings share a colour in pairs, 0 and 1 pink, 2 and 3 violet. The even ring of each
            // pair is lit; in the odd ring a tile is lit only where Vary gives 0, and otherwise
            // sinks towards dark violet.
            bool lit = ring % 2 == 0 || Flooring.Vary(i, j, 5) == 0;
            Tint glass = lit ? light : light.Mix("4A2CB0", 0.68);
            g.Fill(Flooring.Square(half - 2, 7),
                Fade.Around(0, 0, half * 1.4, half * 1.4, (0, glass.Light(lit ? 0.75 : 0.2), 1), (1, glass, 1)));
            g.Stroke(Flooring.Square(half - 9, 5), "FFFFFF", 2, lit ? 0.5 : 0.14);
        });
        g.Neon(floor.ToShape(), cyan, 6);
    }

    private static void Pool(Easel g)
    {
        // The rim is filled as a solid block, and the water is then laid on its top at 16.
        // Everything in the pool must use that height to lie on the surface.
        g.Box(93, 165, 0, 140, 202, 16, "6D58B8", 4, 4);
        Shape water = Iso.Ring(95, 167, 138, 200, 3, 16);
        Spot middle = Iso.At(112, 180);
        g.Fill(water, Fade.Around(middle.X, middle.Y, 700, 350, (0, "7CEBF2", 1), (1, "2F74C0", 1)));
        g.Neon(water, cyan, 4);
        var scatter = new Pick("pool");
        for (int i = 0; i < 44; i++)
        {
            // The picks stay 4 cells inside the water on each side, so that the ripples, 30 pixels
            // to either side, do not run over the rim.
            Spot at = Iso.At(scatter.Between(99, 134), scatter.Between(171, 196), 16);
            g.Stroke(Shape.Curve(at.X - 30, at.Y, at.X - 10, at.Y - 5, at.X + 10, at.Y + 3, at.X + 30, at.Y - 2), "E4FDFF", 2.6, 0.5);
            // Every fifth ripple also carries a floating light: nine in all, going through the
            // colours in turn.
            if (i % 5 == 0)
            {
                g.Glow(at, 70, 40, lights[i / 5 % 5], 0.7);
                g.Ball(at.Up(12), 17, lights[i / 5 % 5].Top);
            }
        }

        for (int i = 0; i < 5; i++)
        {
            // Jets that are lit from below.
            Spot jet = Iso.At(102 + (Math.Max(0, i - 2) * 9), 174 + (Math.Max(0, 2 - i) * 9), 16);
            g.Glow(jet, 120, 60, lights[i], 0.9);
            g.Stroke(Shape.Oval(jet.X, jet.Y, 62, 28), "FFFFFF", 2.6, 0.6);
            foreach (double side in (ReadOnlySpan<double>)[-1, -0.45, 0.45, 1])
            {
                // Each arc rises and falls back to the height it started from, 62 to the side when
                // side is 1. That is the half width of the pale ring, so the outer arcs land on
                // it.
                g.Neon(new Shape().From(jet.X, jet.Y)
                    .Bend(jet.X + (side * 10), jet.Y - 130, jet.X + (side * 50), jet.Y - 130, jet.X + (side * 62), jet.Y),
                    lights[i].Top, 3.4);
            }
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(94.5, 182), (118, 165), (139, 166), (96, 200)])
        {
            g.Foliage(Iso.At(x, y, 14), gold, 1);
        }
    }

    private static void Signs(Easel g)
    {
        Facade wall = lounge.Left;
        using (g.On(20, 66))
        {
            // Inside this block the origin is the floor at (20, 66), the foot of the lounge's left
            // wall. The lit shelves start at 80, on top of the cabinet.
            g.Glow(Iso.At(2, 19, 200), 520, 330, gold, 0.3);
            g.Cabinet(5, 38, 80, dark, "2F2B52", 10);
            g.Shelving(2.4, 38, 80, 3, 70, dark, "FFDF9A", 1.3,
                (at, i) => g.Bottle(at, Props.Drinks[Flooring.Vary(i, 1, 6)], 40 + (i % 3 * 7)));
        }

        // 85 is the middle of the cabinet, which starts at 66 and is 38 long, so the name hangs
        // centred over it.
        using (g.OnWall(wall, 85, 362))
        {
            g.Neon(Shape.Curve(-350, 0, -280, -22, -200, 14, -130, 0).Add(Shape.Curve(130, 0, 200, -22, 280, 14, 350, 0)), cyan);
            g.Glow(default, 170, 80, pink, 0.7);
            g.Write("BAR", default, 62, pink.Glint, edge: pink);
        }

        for (int i = 0; i < 4; i++)
        {
            using Easel.Held flat = g.OnWall(wall, 51 - (i * 21), 230);
            g.Glow(default, 220, 200, lights[i], 0.3);
            // Taking the frame's colour two places further on keeps it different from the colour
            // of the sign inside.
            g.Neon(Shape.Box(-130, -130, 260, 300, 110), lights[(i + 2) % 5], 5);
            // The first and last signs are notes, with the heart and the star between them.
            g.Neon(i % 3 == 0 ? Note() : i == 1 ? Shape.Heart(0, 0, 60, -66) : Shape.Star(0, 0, 76), lights[i], 9);
        }

        using (g.OnWall(stage.Right, 7, 250))
        {
            g.Glow(default, 220, 200, cyan, 0.3);
            g.Neon(Note(), cyan, 9);
        }
    }

    private static Shape Note() =>
        Shape.Line(-24, 40, -24, -50, 44, -66, 44, 26).Add(Shape.Oval(-42, 42, 18, 14)).Add(Shape.Oval(26, 28, 18, 14));

    private static void Stage(Easel g)
    {
        g.Board(stage.Left, 150, 236, 1360, 300, dark, "191634", () =>
        {
            for (int column = 0; column < 34; column++)
            {
                // The sine lifts the middle of the screen. The end columns light 4 to 7 bars and
                // the middle ones 8 to 11, so none fills all 13.
                int bars = 4 + Flooring.Vary(column, 5, 4) + (int)(5 * Math.Sin(column * Math.PI / 33));
                for (int bar = 0; bar < 13; bar++)
                {
                    // Bar 0 is the lowest, and y shrinks as the bars go up. Colours change every
                    // three bars, from gold at the bottom to pink at the top. Unlit bars stay
                    // faintly visible, so the grid shows.
                    g.Fill(Shape.Box((column * 40) - 676, 124 - (bar * 22), 33, 17, 3),
                        lights[Math.Min(4, (12 - bar) / 3)], bar < bars ? 1 : 0.12);
                }
            }
        });
        // Cells on the floor, not pixels, though they are held as spots. The order matters: it
        // runs from the back corner by the wall round the front to the other end.
        Spot[] edge =
            [new(-8, 108), new(13.5, 108), new(13.5, 131), new(18, 136), new(18, 164), new(13.5, 169), new(13.5, 191), new(-8, 191)];
        // Starts at 1 to leave out the side along y = 108, which faces away, and never closes the
        // shape along the wall. Only the six sides that can be seen get a front.
        for (int i = 1; i < edge.Length - 1; i++)
        {
            Spot from = Iso.At(edge[i].X, edge[i].Y);
            Spot to = Iso.At(edge[i + 1].X, edge[i + 1].Y);
            g.Inked(Shape.Polygon(from, to, to.Up(-StageFront), from.Up(-StageFront)), "7A2F6C");
            g.Bulbs(from.Up(-12), to.Up(-12), 0, gold);
        }

        Plot boards = new Plot().And([.. edge.SelectMany(corner => new[] { corner.X, corner.Y })]);
        g.Boards(boards, "B87C6C", false, 2);
        // Skips the first corner for the same reason, so that the light follows only the open
        // edge.
        g.Neon(Iso.Top(0, Shape.Line([.. edge.Skip(1).SelectMany(corner => new[] { corner.X, corner.Y })])), gold, 4);
        // Lowest step first, so that each higher one covers its back. Step 2 rises from -44 to
        // about -29.3 and reaches x = 25; step 0 ends level with the boards at 0 and reaches x =
        // 21.
        for (int step = 2; step >= 0; step--)
        {
            double z = -step * StageFront / 3;
            g.Box(17.6, 143, z - (StageFront / 3), 21 + (step * 2), 162, z, "C8467C", 0.3, 2);
            g.Neon(Iso.Top(z, Shape.Line(21 + (step * 2), 143.3, 21 + (step * 2), 161.7)), gold, 3);
        }

        g.Glow(Iso.At(9, 144), 240, 120, "FFF3C4", 0.6);
        g.Glow(Iso.At(9, 157), 240, 120, "FFF3C4", 0.6);
        // Two pairs, one at each end of the stage. Each speaker is 4 deep, which leaves 0.2
        // between the two of a pair.
        foreach (double y in (ReadOnlySpan<double>)[112, 116.2, 179, 183.2])
        {
            g.Put(ClubFurniture.Speaker, -6, y);
        }

        g.Put(Hobbies.Keys.Called("Keyboard").Dyed(pink, gold, cyan, dark), -5.5, 128);
        g.Put(Hobbies.Drums.Called("Drum kit").Dyed(cyan, gold, pink, dark), -8, 160);
    }

    /// <summary>Two turntables and a mixer, between the stage and the bar.</summary>
    private static void Desk(Easel g)
    {
        using Easel.Held held = g.On(20.5, 119);
        g.Glow(Iso.At(6, 9), 330, 165, cyan, 0.5);
        g.Box(0, 0, 0, 6.5, 18, 96, dark, 0.4, 4);
        var front = Facade.AlongY(6.5);
        g.Fill(front.Panel(0.8, 12, 17.2, 82, 6), "191634");
        for (int i = 0; i < 15; i++)
        {
            // Half the length of a bar, from 8 to 28. Around the middle at 47 the longest runs
            // from 19 to 75 and stays inside the dark panel. Every three bars share a colour.
            double high = 8 + (Flooring.Vary(i, 2, 5) * 5);
            g.Neon(front.Line(2 + i, 47 - high, 2 + i, 47 + high), lights[i / 3], 7);
        }

        // One deck at each end, leaving 5.9 to 12.1 free for the mixer, which is placed after
        // them.
        foreach (double y in (ReadOnlySpan<double>)[0.7, 12.1])
        {
            g.Box(0.7, y, 96, 5.8, y + 5.2, 106, "C5CBE6", 0.3, 2, 0, 1.8);
            Spot deck = Iso.At(3.2, y + 2.6, 108);
            g.Disc(deck, 58, "26233F");
            g.Stroke(Shape.Oval(deck.X, deck.Y, 40, 20), dark.Top, 2);
            g.Disc(deck, 18, y < 5 ? pink : gold);
            g.Rod(deck.Up(8, 70), deck.Up(-10, 30), Props.China, 3);
        }

        g.Box(1, 6.6, 96, 5.6, 11.4, 108, "2F2B52", 0.2, 2, 0, 1.8);
        for (int i = 0; i < 16; i++)
        {
            // Four rows of four knobs: i / 4 drops the remainder and gives the row, i % 4 the
            // place in it.
            g.Disc(Iso.At(1.8 + (i / 4), 7.4 + (i % 4 * 1.05), 110), 6, lights[i % 5], 1);
        }
    }
}
