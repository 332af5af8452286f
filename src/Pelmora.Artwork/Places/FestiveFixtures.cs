/*
 * Builds the catalogue of holiday furnishings: a dictionary from a location key to a Design with
 * names, sizes and a drawing callback. Make fills it once, when the class is initialised, with the
 * help of two methods that add to the same dictionary; nothing is painted until a callback is
 * invoked. All callbacks but the one for the large stage ignore the Piece they get and use fixed
 * numbers, so a size in the table and its painter have to be changed together. Entries are set by
 * key, so a repeated key silently replaces the earlier one.
 */
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>What is put up for holidays: decorated trees, snowmen, little houses, pumpkins, stalls.</summary>
internal static class FestiveFixtures
{
    private static readonly Tint cream = "FFF6E4";
    private static readonly Tint snow = "F7FBFD";

    /// <summary>
    /// Filled by a static initialiser, so an exception in Make would surface as a
    /// TypeInitializationException at the first use of the class.
    /// </summary>
    public static readonly Dictionary<string, Design> All = Make();

    private static Dictionary<string, Design> Make()
    {
        var all = new Dictionary<string, Design>
        {
            // spring
            ["BigCupboard/BigCupboard1021"] = new("Rabbit of stone", "Каменный кролик", 8, 8, 330, (g, p) => Rabbit(g)),
            ["BigCupboard/BigCupboard1022"] = new("Cherry tree", "Вишня", 4, 4, 340, (g, p) => StreetFixtures.Tree(g, 2, 2, "F6BBC6", "cherry")),
            ["BigCupboard/BigCupboard1023"] = new("Birch", "Берёза", 4, 4, 340, (g, p) => StreetFixtures.Tree(g, 2, 2, "A5D684", "birch")),
            ["Cupboard/Cupboard1021"] = new("Bush", "Куст", 4, 4, 110, (g, p) => g.Bush(2, 3, 58, "97CB78", Palette.Rose, "easter")),
            ["Cupboard/Cupboard1022"] = new("Rock", "Камень", 6, 6, 110, (g, p) => Rock(g)),
            ["Cupboard/Cupboard1023"] = new("Stump", "Пень", 4, 4, 60, (g, p) => Stump(g)),

            // the fair, and New Year's square
            ["Cupboard/Cupboard1014"] = new("Market stall", "Ярмарочный прилавок", 19, 14, 270, (g, p) => g.Stall(8, 0.6, 18.4, 13.4, Palette.Coral, "E3BC88")),
            ["BigCupboard/BigCupboard1019"] = new("Stage", "Сцена", 14, 40, 330, (g, p) => Stage(g, p)),
            ["Cupboard/Cupboard1052"] = new("Lamp with a wreath", "Фонарь с венком", 2, 2, 350, (g, p) =>
            {
                // The wreath goes on after the lantern, over the middle of its 2 by 2 base and 190
                // up.
                StreetFixtures.Lantern(g);
                Wreath(g, Iso.At(1, 1, 190), 30);
            }),
            ["BigCupboard/BigCupboard1033"] = new("New Year tree", "Новогодняя ёлка", 10, 10, 640, (g, p) => NewYearTree(g, 5, 5, 560, false)),
            ["BigCupboard/BigCupboard1034"] = new("Ice slide", "Ледяная горка", 8, 16, 200, (g, p) => IceSlide(g)),
            ["BigCupboard/BigCupboard1030"] = new("Sleigh with presents", "Сани с подарками", 8, 12, 170, (g, p) => Sleigh(g)),
        };
        Tint[] walls = ["FBE3C0", "F4CFC4", "DCEAF3", "DCE9D2", "EFD9EA", "FFF1C8"];
        Tint[] roofs = ["E8866A", "8F7FB0", "62AACF", "D9826A", "86C9A2", "F2A9BA"];
        // Takes the keys from Cupboard1015 to Cupboard1020, and would overwrite an entry put under
        // one of them above.
        for (int i = 0; i < 6; i++)
        {
            // The copy is needed because callbacks made in a for loop share its variable. With i
            // itself they would later read 6 and run past the end of walls.
            int kind = i;
            // The brackets make the sum come first; without them the key would end in 10150
            // instead of 1015.
            all["Cupboard/Cupboard" + (1015 + i)] = new("Little house", "Домик", 14, 12, 260, (g, p) => g.Hut(0.6, 1.2, 12.6, 10.8, walls[kind], roofs[kind]));
        }

        Pumpkins(all);
        Evening(all);
        return all;
    }

    private static void Pumpkins(Dictionary<string, Design> all)
    {
        all["SpecialActionLocation/SpecialActionLocationHalloween"] = new("The great pumpkin", "Великая тыква", 7, 7, 200, (g, p) => FestivePictures.Pumpkin(g, 3.5, 4.4, 84, true));
        all["Cupboard/CupboardHalloween1007"] = new("Pumpkin on a post", "Тыква на столбе", 2, 2, 170, (g, p) =>
        {
            g.Shadow(2, 2);
            g.Box(0.7, 0.7, 0, 1.3, 1.3, 92, "8A5A48", 0.1, 2, 0, 2.2);
            // The pumpkin is drawn as if on the ground and shifted up by 86, a little less than
            // the post's 92, so that it sits down over the top.
            using (g.Shift(new Spot(0, -86)))
            {
                FestivePictures.Pumpkin(g, 1, 1, 36, true);
            }
        });
        all["Cupboard/CupboardHalloween1008"] = new("Hay with pumpkins", "Сено с тыквами", 8, 6, 120, (g, p) =>
        {
            g.Shadow(8, 6);
            g.Box(0.2, 0.2, 0, 7.8, 5.8, 52, "EBC66A", 0.3, 6, 0, 2.4);
            for (double a = 0.6; a < 7.6; a += 0.7)
            {
                // The straws lie at 5.82, just in front of the bale's face at 5.8.
                g.Stroke(Facade.AlongX(5.82).Line(a, 6, a + 0.3, 46), "B98A3E", 2, 0.6);
            }

            // Lifts the pumpkins by 52, the height of the bale, and the two numbers have to stay
            // equal.
            using (g.Shift(new Spot(0, -52)))
            {
                FestivePictures.Pumpkin(g, 2.4, 3, 26, false);
                FestivePictures.Pumpkin(g, 5.4, 3.4, 30, true);
            }
        });
        all["Cupboard/CupboardHalloween1009"] = new("Cauldron", "Котёл", 6, 6, 150, (g, p) =>
        {
            g.Shadow(6, 6);
            g.Turned(3, 3, "5B5A6B", [(34, 6), (58, 34), (56, 72), (62, 82)], 2.6, true, "9CD47C");
            // The bubbles are placed on the picture around the middle of the rim, in the colour of
            // the brew, and go on after the pot.
            Spot top = Iso.At(3, 3, 84);
            foreach (var (x, y, r) in (ReadOnlySpan<(double, double, double)>)[(-22, -4, 12), (8, -14, 16), (26, 2, 10), (-4, 6, 9)])
            {
                g.Ball(new Spot(top.X + x, top.Y + y), r, "9CD47C", 1.8);
            }
        });
        // Pairs of key number and count of pumpkins. Both are new variables in each pass, so the
        // callbacks can use them directly.
        foreach (var (number, count) in (ReadOnlySpan<(int, int)>)[(1010, 3), (1011, 1), (1012, 2), (1013, 4), (1014, 3)])
        {
            all["Cupboard/CupboardHalloween" + number] = new("Pumpkins", "Тыквы", 6, 6, 130, (g, p) =>
            {
                g.Shadow(6, 6, 0.2);
                for (int i = 0; i < count; i++)
                {
                    // Places two in a row, the second a little nearer, and the next pair 2.2
                    // further on: i = 3 stands at 4.4, 4.8. The size starts from the key number
                    // and shrinks by 2 each time, so 1013 gives 42, 40, 38 and 36. The last one
                    // gets the flag set.
                    FestivePictures.Pumpkin(g, 1.8 + i % 2 * 2.6, 1.8 + i / 2 * 2.2 + i % 2 * 0.8, 32 + number % 3 * 5 - i * 2, i == count - 1);
                }
            });
        }
    }

    private static void Evening(Dictionary<string, Design> all)
    {
        all["BigCupboard/BigCupboard1036"] = new("Gate with lanterns", "Ворота с фонариками", 4, 16, 330, (g, p) =>
        {
            foreach (double y in (ReadOnlySpan<double>)[0.6, 14.4])
            {
                g.Box(1.4, y, 0, 2.4, y + 1, 290, Palette.Coral, 0.1, 0, 0, 2.4);
            }

            // The top beam starts at 286, below the ends of the posts at 290, so no gap shows. The
            // garland below is fastened at 240, under the second beam.
            g.Box(0.8, -0.6, 286, 3, 16.6, 304, Palette.Coral, 0.1, 4, 0, 2.4, 0);
            g.Box(1.3, 0.4, 244, 2.5, 15.6, 256, Palette.Coral, 0.1, 2, 0, 2.2, 0);
            g.Garland(Iso.At(2.6, 1.4, 240), Iso.At(2.6, 14.6, 240), 26, 11);
        });
        all["BigCupboard/BigCupboard1037"] = new("Long stall", "Длинный прилавок", 26, 8, 260, (g, p) =>
        {
            g.Shadow(26, 8, 0.24);
            // The posts stand behind the counter and are painted first, and the awning comes last,
            // over their tops.
            foreach (double x in (ReadOnlySpan<double>)[0.3, 12.8, 25.2])
            {
                g.Box(x, 0.6, 0, x + 0.5, 1.1, 196, "E8C79A", 0.1, 0, 0, 2);
            }

            g.Box(0, 4.4, 0, 26, 7.4, 74, "D9A878", 0.2, 4, 0, 2.4);
            g.Awning(Facade.AlongX(1), 0, 26, 226, Palette.Coral, 7);
        });
        all["BigCupboard/BigCupboard1038"] = new("Hedge with lanterns", "Изгородь с фонариками", 2, 21, 110, (g, p) =>
        {
            g.Hedge(0, 0, 2, 21, 50, "7DBB74");
            for (double y = 2; y < 20; y += 4)
            {
                // At 66 up and with a radius of 15, the lantern rests just above the hedge, which
                // is 50 high.
                Spot spot = Iso.At(1, y, 66);
                g.Fill(Shape.Oval(spot.X, spot.Y, 44, 40), Fade.Around(spot.X, spot.Y, 44, 40, (0, "FFD98A", 0.6), (1, "FFD98A", 0)));
                // The lanterns stand at 2, 6, 10, 14 and 18, and the remainder by 8 is 2 or 6 in
                // turn, so the colours alternate. Another step in the loop would break this.
                g.Ball(spot, 15, (int)y % 8 == 2 ? Palette.Coral : Palette.Butter, 2);
            }
        });
    }

    private static void Rabbit(Easel g)
    {
        Tint stone = "EFE6DC";
        Spot p = Iso.At(4, 4);
        g.Shadow(8, 8);
        g.Box(0.4, 0.4, 0, 7.6, 7.6, 34, stone, 0.4, 4, 0, 2.6);
        g.Box(1.2, 1.2, 34, 6.8, 6.8, 66, stone, 0.4, 4, 0, 2.4);
        // Side mirrors the numbers around the middle. The ears come before the head, whose ball
        // then covers their roots.
        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            Shape ear = new Shape().From(p.X + side * 8, p.Y - 224).Bend(p.X + side * 6, p.Y - 280, p.X + side * 18, p.Y - 326, p.X + side * 30, p.Y - 312).Bend(p.X + side * 40, p.Y - 290, p.X + side * 34, p.Y - 240, p.X + side * 26, p.Y - 216).Close();
            g.Draw(ear, stone.Top, stone.Ink, 2.6);
            g.Stroke(Shape.Curve(p.X + side * 20, p.Y - 232, p.X + side * 22, p.Y - 270, p.X + side * 27, p.Y - 298), Palette.Rose, 8, 0.8);
        }

        // The body's lower edge is 54 above the ground point, below the upper plinth's 66, so the
        // rabbit sits on the stone without a gap.
        g.Ball(new Spot(p.X, p.Y - 112), 58, stone, 2.8);
        g.Ball(new Spot(p.X, p.Y - 196), 42, stone, 2.8);
        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            g.Draw(Shape.Oval(p.X + side * 26, p.Y - 66, 22, 13), stone.Top, stone.Ink, 2.4);
            g.Fill(Shape.Oval(p.X + side * 15, p.Y - 200, 4.4, 6), "6E5A4E");
        }

        g.Fill(Shape.Oval(p.X, p.Y - 188, 5, 4), Palette.Rose.Right);
        for (int i = 0; i < 9; i++)
        {
            Tint petals = i % 2 == 0 ? Palette.Rose : Palette.Butter;
            double t = i / 8.0;
            // Nine flowers form an arch over the brow: 36 to each side, and 14 higher in the
            // middle, where the sine is 1.
            g.Draw(Shape.Oval(p.X - 36 + 72 * t, p.Y - 222 - 14 * Math.Sin(t * Math.PI), 8, 7), petals, petals.Ink, 1.5);
        }
    }

    private static void Rock(Easel g)
    {
        Spot p = Iso.At(3, 3);
        Tint grey = "C9C2BC";
        g.Shadow(6, 6, 0.24);
        Shape rock = Shape.Blob(p.X - 66, p.Y, p.X - 54, p.Y - 50, p.X - 10, p.Y - 82, p.X + 36, p.Y - 66, p.X + 68, p.Y - 14, p.X + 44, p.Y + 20, p.X - 20, p.Y + 26);
        g.Draw(rock, Fade.Along(p.X - 50, p.Y - 80, p.X + 50, p.Y + 20, (0, grey.Top, 1), (0.5, grey, 1), (1, grey.Right, 1)), grey.Ink, 2.8);
        g.Stroke(Shape.Line(p.X - 10, p.Y - 60, p.X + 6, p.Y - 34, p.X - 4, p.Y - 12), grey.Ink, 2.2, 0.5);
        g.Draw(Shape.Blob(p.X - 60, p.Y + 4, p.X - 40, p.Y - 10, p.X - 16, p.Y + 4, p.X - 24, p.Y + 22, p.X - 46, p.Y + 20), "97CB78", "4C7A4A", 1.8);
    }

    private static void Stump(Easel g)
    {
        g.Shadow(4, 4);
        // The pairs are half-width and height, widest at the foot. The last height of 42 is also
        // where the rings are drawn below.
        g.Turned(2, 2, "A9774A", [(46, 0), (37, 12), (35, 42)], 2.6, false, "EBC795");
        Spot p = Iso.At(2, 2, 42);
        g.Stroke(Shape.Oval(p.X, p.Y, 22, 11), "B98A5C", 2);
        g.Stroke(Shape.Oval(p.X, p.Y, 11, 5.5), "B98A5C", 2);
    }

    private static void Stage(Easel g, Piece p)
    {
        // The platform, back wall, stars and garland follow the length of the piece, though
        // heights stay fixed.
        double l = p.L;
        g.Shadow(p.W, l, 0.26);
        g.Box(0, 0, 0, p.W, l, 34, "D9A878", 0.2, 3, 0, 2.6);
        Shape back = Iso.Front(0.6, Iso.Panel(0.6, 34, l - 0.6, 300));
        g.Draw(back, "7FB9D4", "4C6A7E", 2.6);
        for (int i = 0; i < 5; i++)
        {
            // Spreads five stars between 5 from one end and 5 from the other; a length of 40 puts
            // them at 5, 12.5, 20, 27.5 and 35. Every second one hangs 34 higher.
            Spot star = Iso.At(0.6, 5 + i * (l - 10) / 4, 220 + i % 2 * 34);
            var shape = new Shape();
            for (int k = 0; k < 10; k++)
            {
                // The first point is at -90 degrees, because y grows downwards on the picture and
                // the tip has to point up.
                var (sin, cos) = Math.SinCos(k * Math.PI / 5 - Math.PI / 2);
                double far = k % 2 == 0 ? 27 : 12;
                _ = k == 0 ? shape.From(star.X + cos * far, star.Y + sin * far) : shape.To(star.X + cos * far, star.Y + sin * far);
            }

            g.Draw(shape.Close(), Palette.Butter, Palette.Honey.Ink, 2.2);
        }

        g.Garland(Iso.At(0.8, 0.6, 300), Iso.At(0.8, l - 0.6, 300), 40, 9);
    }

    private static void Wreath(Easel g, Spot p, double radius)
    {
        // The wider dark stroke stays visible for 2.5 on each side of the lighter one and gives
        // the ring its outline.
        g.Stroke(Shape.Oval(p.X, p.Y, radius, radius), "3E7F62", 19);
        g.Stroke(Shape.Oval(p.X, p.Y, radius, radius), "6FAE82", 14);
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 4);
            g.Ball(new Spot(p.X + cos * radius, p.Y + sin * radius), 5, i % 2 == 0 ? Palette.Coral : Palette.Butter, 1.4);
        }
    }

    /// <summary>
    /// The size of the tree and its decorations comes from high, and a bare tree gets a duller
    /// green and nothing else. At 560 the star's middle is at 588 and its tip near 622, within the
    /// 640 given in the table, so a taller tree needs a larger entry.
    /// </summary>
    private static void NewYearTree(Easel g, double x, double y, double high, bool bare)
    {
        Spot p = Iso.At(x, y);
        g.Blur(Shape.Oval(p.X, p.Y + 6, high * 0.27, high * 0.12), "4A4A3A", 8, 0.28);
        g.Fir(x, y, high, bare ? "8FA894" : "5FA582", false);
        if (bare)
        {
            return;
        }

        Tint[] balls = [Palette.Coral, Palette.Butter, "8FD0F0", Palette.Rose];
        // Four rows from the bottom up, each narrower and with one ball less: 7, 6, 5 and 4.
        for (int tier = 0; tier < 4; tier++)
        {
            double low = p.Y - high * (0.115 + 0.2 * tier);
            double half = high * (0.27 - 0.055 * tier);
            int count = 7 - tier;
            for (int i = 0; i < count; i++)
            {
                // Puts each ball in the middle of its share of the row, between -1 and 1. With
                // seven balls the first is at about -0.86 and the fourth at 0.
                double t = (i + 0.5) / count * 2 - 1;
                // The balls away from the middle are raised slightly, so the row curves like the
                // edge of a branch. Adding the tier shifts the colours from row to row.
                g.Ball(new Spot(p.X + t * half, low - high * 0.02 - Math.Abs(t) * high * 0.012), high * 0.021, balls[(i + tier) % 4], 1.8);
            }
        }

        var star = new Shape();
        for (int k = 0; k < 10; k++)
        {
            var (sin, cos) = Math.SinCos(k * Math.PI / 5 - Math.PI / 2);
            double far = (k % 2 == 0 ? 0.06 : 0.027) * high;
            _ = k == 0 ? star.From(p.X + cos * far, p.Y - high * 1.05 + sin * far) : star.To(p.X + cos * far, p.Y - high * 1.05 + sin * far);
        }

        g.Draw(star.Close(), Palette.Butter, Palette.Honey.Ink, 2.4);
    }

    private static void IceSlide(Easel g)
    {
        Tint ice = "BFE4F2";
        g.Shadow(8, 16, 0.2);
        g.Box(0.4, 0.4, 0, 7.6, 4.6, 150, ice, 0.3, 6, 0, 2.6);
        Shape side = Iso.Front(7.6, new Shape().From(4.6, 150).Bend(8, 120, 10, 20, 15.6, 12).To(15.6, 0).To(4.6, 0).Close());
        // The slide's surface follows the curve of its side in straight pieces. Both start at 4.6,
        // 150 and end at 15.6, 12, so they have to be changed together. The side is painted after
        // it and covers the near edge.
        Shape way = Shape.Polygon(Iso.At(0.4, 4.6, 150), Iso.At(7.6, 4.6, 150), Iso.At(7.6, 8, 84), Iso.At(7.6, 11, 32), Iso.At(7.6, 15.6, 12), Iso.At(0.4, 15.6, 12), Iso.At(0.4, 11, 32), Iso.At(0.4, 8, 84));
        g.Draw(way, ice.Glint, ice.Ink, 2.4);
        g.Draw(side, ice.Right, ice.Ink, 2.4);
        g.Flags(Iso.At(7.6, 0.4, 190), Iso.At(7.6, 4.6, 190), 12);
    }

    private static void Sleigh(Easel g)
    {
        g.Shadow(8, 12, 0.24);
        Tint red = Palette.Coral;
        // The same runner is stroked twice, so the wider dark line outlines the yellow one; the
        // two curves must stay alike.
        g.Stroke(Iso.Front(7.4, new Shape().From(0.4, 8).To(10.4, 8).Bend(12.4, 8, 12.2, 52, 10.8, 52)), Palette.Honey.Ink, 9);
        g.Stroke(Iso.Front(7.4, new Shape().From(0.4, 8).To(10.4, 8).Bend(12.4, 8, 12.2, 52, 10.8, 52)), Palette.Butter, 5.4);
        g.Box(0.8, 0.8, 22, 7.2, 10, 74, red, 0.5, 6, 0, 2.6);
        Tint[] papers = ["8FD0F0", Palette.Butter, Palette.Mint, Palette.Rose, Palette.Lilac];
        int number = 0;
        // The presents are listed from back to front, with x + y rising from 2.8 to 10, so that
        // nearer ones cover those behind.
        foreach (var (x, y, size) in (ReadOnlySpan<(double, double, double)>)[(1.4, 1.4, 3), (4.4, 1.6, 2.4), (1.6, 4.8, 2.6), (4.2, 4.4, 2.6), (3, 7, 2.4)])
        {
            // Each present uses the next paper, so there must be at least as many papers as
            // presents, or the index runs out.
            Tint paper = papers[number++];
            // The presents start at 70, 4 below the top of the sleigh, and look tucked in. Their
            // height is 17 times the size, so 3 gives 51.
            g.Box(x, y, 70, x + size, y + size, 70 + size * 17, paper, 0.15, 3, 0, 2.2);
            // The ribbon lies 0.02 in front of the box and meets the one on top at the edge, since
            // both use the same middle.
            g.Stroke(Iso.Front(x + size + 0.02, Shape.Line(y + size / 2, 70, y + size / 2, 70 + size * 17)), cream, 6);
            g.Stroke(Iso.Top(70 + size * 17, Shape.Line(x, y + size / 2, x + size, y + size / 2)), cream, 6);
        }
    }
}
