/*
 * Paints the complete laboratory in one pass, from back to front, with Draw as the way in. The
 * landscape comes first, then the floor, the plinth and the bare walls, then what hangs on or
 * stands against the walls, and last the apparatus. The hall field is shared by these steps and
 * sets the floor and both wall faces, but most places are fixed cell numbers, so a change to the
 * hall's size means moving them too. Furniture, glassware and colours come from LabFurniture.
 */
using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>A laboratory in the mountains, built around one great apparatus.</summary>
internal static class LabPicture
{
    /// <summary>
    /// Lies inside the hall, which spans -10 to 90 and -2 to 116. The strip left free below x 0
    /// holds the counter, which ends at -4, and the apparatus's plinth, which ends at 0.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((0, 0, 87, 113));

    private static readonly Hall hall = new(-10, -2, 90, 116, 440);
    private static readonly Tint enamel = LabFurniture.Enamel;
    private static readonly Tint teal = LabFurniture.Teal;
    private static readonly Tint slate = LabFurniture.Slate;
    private static readonly Tint copper = "E09A68";

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Outskirts.Highland(s, hall);
        // Has to come before hall.Walls, which lays the walls' shade over the finished floor.
        Floor(g);
        hall.Plinth(g, "C5CFDE");
        // Hall calls this once for each wall with drawing clipped to it. The moulding starts at
        // 164, over the top of the tiles that end at 168, and so hides their cut edge.
        hall.Walls(g, enamel, (face, from, to) =>
        {
            g.Fill(face.Panel(from, 0, to, hall.High), "DDEEF2");
            g.Bricks(face, from, to, 0, 168, "9CD4D4", "E9F8F8", variety: 0.12);
            g.Moulding(face, from, to, 164, 178, slate);
            g.Rod(face.Line(from, 412, to, 412), copper, 13);
            g.Rod(face.Line(from, 390, to, 390), "8FB4DC", 8);
        });
        Walls(g);
        Apparatus(g);
    }

    private static void Floor(Easel g)
    {
        g.Flagged(hall.Floor, 6, "E4EEF4", "B4C8DC");
        // Each layer lies on the one before: flagstones, gratings, inlays, bays, and at the end
        // the lit lines that cross them.
        foreach (Plot gangway in (ReadOnlySpan<Plot>)[Plot.Of((39, -2, 48, 74)), Plot.Of((3, -2, 12, 64))])
        {
            Grating(g, gangway);
        }

        Planets(g);
        Elements(g);
        foreach (Plot bay in (ReadOnlySpan<Plot>)[Plot.Of((16, 13, 36, 60)), Plot.Of((51, 13, 72, 76)), Plot.Of((64, 86, 81, 116))])
        {
            g.Checks(bay, "9CDCD0", "84CCC4", 2.5);
            g.Border(bay, teal, enamel, 0.6);
        }

        Plot clean = Plot.Of((11, 77, 54, 116));
        g.Flagged(clean, 3.3, "A9B4E8", "DDE2F8");
        Hazard(g, clean);
        Hazard(g, Plot.Of((-10, 67, 5, 92)));
        using (g.OnGround(41, 66))
        {
            g.Draw(Shape.Oval(0, 0, 160, 160), slate, teal, 12);
            for (int i = 0; i < 3; i++)
            {
                // The turns add up to 60, 120 and 180 degrees, which spreads three equal ovals
                // evenly. The dot at (132, 0) turns with them and lands on the tip of its own
                // oval.
                g.Canvas.RotateDegrees(60);
                g.Stroke(Shape.Oval(0, 0, 132, 50), "BFF4F4", 7);
                g.Dot(new Spot(132, 0), 13, LabFurniture.Potions[i]);
            }

            g.Dot(default, 24, LabFurniture.Warning);
        }

        // Lit channels carry the apparatus's power to the benches.
        g.Neon(Iso.Top(0, Shape.Line(5, 72, 26, 72, 32.6, 66)), "28B8DC", 6);
        // Both lines begin about 8.4 cells from the circle's middle at (41, 66), by its rim, run
        // up the grating between x 39 and 48, and turn off at y 10, just before the bays that
        // start at 13.
        g.Neon(Iso.Top(0, Shape.Line(42, 57.6, 42, 10, 31, 10).Add(Shape.Line(45, 58.6, 45, 10, 54, 10))), "58E0F0", 6);
        g.Papers(9, 52, 0);
    }

    /// <summary>Steel plates with slots, lit from below.</summary>
    private static void Grating(Easel g, Plot gangway)
    {
        g.Tiled(gangway, 4.5, slate.Deep, (i, j, half) =>
        {
            g.Fill(Flooring.Square(half, 6), slate.Light(0.25 + (Flooring.Vary(i, j, 3) * 0.05)));
            for (double a = -24; a <= 24; a += 16)
            {
                // Four slots to a plate, at -24, -8, 8 and 24. Vary takes the plate's own indices,
                // so the slots of one plate are lit or dark together.
                g.Stroke(Shape.Line(-26, a, 26, a), Flooring.Vary(i, j, 4) == 0 ? "80F0E0" : slate, 6);
            }
        });
        g.Border(gangway, copper, enamel, 0.6);
    }

    /// <summary>The sun and its planets, inlaid in a night sky before the entrance.</summary>
    private static void Planets(Easel g)
    {
        const double Radius = 310;
        using Easel.Held level = g.OnGround(0.5, 105.5);
        // Sizes below are in units before this scale: the disc's 310 becomes about 161 on the
        // ground.
        g.Canvas.Scale(0.52f);
        g.Draw(Shape.Oval(0, 0, Radius, Radius), Fade.Around(0, 0, Radius, Radius, (0, "8C70C8", 1), (1, "384484", 1)), copper, 16);
        for (int i = 0; i < 70; i++)
        {
            // A spiral: each star is 0.382 of a turn further round and 3.2 further out, which
            // scatters them without visible rows. The last is at 70 + 69 * 3.2 = 290.8, and with
            // its largest size of 12 still falls inside the disc.
            g.Fill(Shape.Star(0, 0, 6 + (i % 3 * 3), points: 4).Map(p => p + Touches.Round(i * 0.382, 70 + (i * 3.2))), "FFF6D8");
        }

        for (int i = 0; i < 5; i++)
        {
            double orbit = 96 + (i * 44);
            Spot planet = Touches.Round(0.55 + (i * 0.23), orbit);
            g.Stroke(Shape.Oval(0, 0, orbit, orbit), "C8D4F8", 3, 0.7);
            // The size term runs 0, 15, 10, 5, 0, giving radii of 17, 32, 27, 22 and 17. The
            // outermost planet reaches 272 + 17 = 289, within the rim at 310.
            g.Ball(planet, 17 + (i * 7 % 4 * 5), LabFurniture.Potions[i]);
        }

        g.Inked(Shape.Star(0, 0, 68, points: 14, inner: 0.74), Palette.Honey);
        g.Dot(default, 44, Palette.Butter);
    }

    /// <summary>A walk of tiles with the signs of the elements.</summary>
    private static void Elements(Easel g)
    {
        string[] signs = "H He Li Be B C N O F Ne Na Mg Al Si P S Cl Ar K Ca Sc Ti V Cr".Split(' ');
        // The 24 signs fill two columns and twelve rows, going towards lower y: sign 0 is at
        // (78.5, 73), sign 1 at (84.5, 73) and sign 23 at (84.5, 7).
        foreach (var (i, sign) in signs.Index())
        {
            using Easel.Held level = g.OnGround(78.5 + (i % 2 * 6), 73 - (i / 2 * 6));
            g.Canvas.RotateDegrees(-90);
            // The colour moves on by 1 across a pair and by 3 from row to row, modulo 5, so
            // touching tiles differ, corners included.
            Tint glaze = LabFurniture.Potions[(i + (i / 2)) % 5].Light(0.4);
            g.Inked(Flooring.Square(56, 10), glaze, 3);
            g.Write(sign, default, 46, glaze.Ink, room: 80);
        }
    }

    /// <summary>
    /// Dark bars of 0.9 on a step of 2 over a plain border. The loops stop 1 before the far edge so
    /// that no bar sticks out, and the side bars start 1 further in to keep clear of the corner
    /// bar.
    /// </summary>
    private static void Hazard(Easel g, Plot plot)
    {
        g.Border(plot, LabFurniture.Warning, LabFurniture.Warning, 1);
        for (double x = plot.Left; x < plot.Right - 1; x += 2)
        {
            g.Fill(Iso.Area(x, plot.Top - 0.5, x + 0.9, plot.Top + 0.5).Add(Iso.Area(x, plot.Bottom - 0.5, x + 0.9, plot.Bottom + 0.5)),
                slate);
        }

        for (double y = plot.Top + 1; y < plot.Bottom - 1; y += 2)
        {
            g.Fill(Iso.Area(plot.Left - 0.5, y, plot.Left + 0.5, y + 0.9).Add(Iso.Area(plot.Right - 0.5, y, plot.Right + 0.5, y + 0.9)),
                slate);
        }
    }

    private static void Walls(Easel g)
    {
        Facade left = hall.Left;
        Facade right = hall.Right;
        g.Board(left, 27, 286, 400, 170, slate, "FFFFFF", () =>
        {
            // The table of the elements.
            for (int i = 0; i < 18 * 6; i++)
            {
                // Rows 3 to 5 are full. Row 0 has only columns 0 and 17, and rows 1 and 2 have
                // columns 0, 1 and 12 to 17, which leaves the table's familiar gap at the top.
                var (column, row) = (i % 18, i / 18);
                if (row > 2 || column is 0 or 17 || (row > 0 && column is 1 or > 11))
                {
                    g.Fill(Shape.Box((column * 21) - 188, (row * 25) - 74, 18, 22, 2),
                        LabFurniture.Potions[column < 2 ? 1 : column < 12 ? 2 : column < 17 ? 3 : 0]);
                }
            }
        });
        g.Board(left, 48, 280, 260, 160, slate, "27345C", () =>
        {
            g.Neon(Shape.Curve(-120, 30, -80, 30, -60, -40, -40, 56, -20, 10, 10, 30), "6FE89C", 4);
            g.Molecule(new Spot(66, -6), 32, enamel);
        });
        g.Clock(left, 8, 300, teal);
        g.Doorway(left, 106, "C5CFDE", LabFurniture.Warning, "BFF0F0");
        // Places inside are counted from (-9.5, 0) until this is released. The twentieth flask is
        // at 2.4 + 19 * 3.1 = 61.3, still on the counter of 64.
        using (g.On(-9.5, 0))
        {
            g.Cabinet(5.5, 64, FurnitureBodies.CounterTop, enamel, slate, 22, teal);
            for (int i = 0; i < 20; i++)
            {
                g.Flask(Iso.At(2 + (i % 2 * 1.6), 2.4 + (i * 3.1), FurnitureBodies.CounterTop),
                    LabFurniture.Potions[i * 2 % 5], 0.8 + (i % 3 * 0.25));
            }
        }

        foreach (double along in (ReadOnlySpan<double>)[10, 46, 79])
        {
            // The peaks are drawn in the window's own units. Each snowcap shares its summit with
            // the mountain, so the two must move together.
            g.Casement(right, along, 190, 260, 170, enamel, () =>
            {
                g.Fill(Shape.Line(-150, 0, -70, -120, -10, -40, 50, -140, 150, 0).Close(), "A9B8DC");
                g.Fill(Shape.Line(-70, -120, -46, -88, -70, -96, -90, -88)
                    .Close().Add(Shape.Line(50, -140, 78, -100, 52, -110, 28, -102).Close()), "FFFFFF");
            });
            g.Sunlight(right, along, 12, alpha: 0.34);
        }
    }

    /// <summary>A column of light between two coils.</summary>
    private static void Apparatus(Easel g)
    {
        Spot foot = Iso.At(-5, 76, 30);
        void Coil(double y)
        {
            Spot at = Iso.At(-4.4, y, 30);
            g.Lathe(at, slate, [(40, 0), (34, 50)]);
            for (int turn = 0; turn < 12; turn++)
            {
                // Separate rings, 9 tall on a step of 14. The twelfth ends at 215, and the ball of
                // radius 34 at 250 reaches down to 216, so it rests on the coil.
                g.Lathe(at, copper, [(24, 52 + (turn * 14)), (24, 61 + (turn * 14))]);
            }

            Spot ball = at.Up(250);
            g.Ball(ball, 34, "D3DCEC");
            Spot way = foot.Up(430) - ball;
            // The spark goes to the ball above the column in eight steps. Odd points are pushed
            // aside by (14, -26) and even ones stay on the straight line, so the eighth ends
            // exactly on target.
            g.Neon(Shape.Line([.. Enumerable.Range(1, 8)
                .Select(i => ball + (way * (i / 8.0)) + new Spot(i % 2 * 14, i % 2 * -26)).SelectMany(p => new[] { p.X,
                p.Y })]), "8FD8FF", 4);
        }

        g.Glow(Iso.At(3, 78), 440, 220, "6FE8D0", 0.55);
        g.Box(-10, 66.5, 0, 0, 87, 30, slate, 0.8, 4);
        // The far coil is drawn before the column and the near one, at y 84, after it. Swapping
        // them would put the wrong coil in front of the glass.
        Coil(69);
        g.Rod(foot.Up(380), hall.Left.At(76, 0, 412), copper, 18);
        g.Lathe(foot, slate, [(104, 0), (98, 44)]);
        // Standing 44 up on its base, the tank's cap ends at 44 + 330 + 40 = 414, where the ball
        // centred at 430 overlaps it.
        g.Tank(foot.Up(44), 88, 330, "5CE8C0", "dna");
        g.Ball(foot.Up(430), 24, "BFF0FF");
        Coil(84);
        g.Panel(Facade.AlongY(0), 77, 15, 300);
        g.Cylinder(Iso.At(-7, 89.5), teal);
        g.Cylinder(Iso.At(-4, 90), LabFurniture.Warning);
        g.Put(LabFurniture.Specimens, -9.6, 93);
    }
}
