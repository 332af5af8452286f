/*
 * Builds the table that leads from a piece's name, such as Cupboard/CupboardBuss2, to the Design
 * that draws it. Make fills it once, when the class is first used: entries written out, then
 * numbered plants and signs, then the pairs listed in Things. A Design takes its titles, its sizes
 * and a lambda; the lambda runs later, whenever the piece is drawn, and paints from the piece's
 * own corner. Thing, Desk and Stand return a whole Design, while the other helpers just paint.
 * Within them later strokes cover earlier ones, so shadows come first and details last.
 */
using Pelmora.Artwork.Kit;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>What stands in workrooms: signs with numbers, counters, and the things that one works with.</summary>
internal static class WorkFixtures
{
    private static readonly Tint cream = "FFF6E4";

    /// <summary>
    /// Filled in the static initialiser, so an exception in Make, for instance from a malformed
    /// entry in Things, surfaces as a TypeInitializationException and leaves the class unusable.
    /// The dictionary is shared by its users, and a change to it is seen by them all.
    /// </summary>
    public static readonly Dictionary<string, Design> All = Make();

    private static Dictionary<string, Design> Make()
    {
        // Entries are set by index, here and in the loops below, so a key given twice keeps the
        // later Design without an error.
        var all = new Dictionary<string, Design>
        {
            ["ThingJob/ThingJob3"] = StreetFixtures.Counter("F4E3C8", "E0B07C"),
            ["ThingJob/ThingJob2"] = new("Stove", "Плита", 5, 5, 110, (g, p) => Stove(g)),
            ["ThingJob/ThingJob15"] = StreetFixtures.Counter("C9A0C0", "E0B07C"),
            ["ThingJob/ThingJob1"] = Thing("soup", 2.5),
            ["ThingJob/ThingJob4"] = Thing("salad", 2.5),
            ["ThingJob/ThingJob5"] = new("Cafe bench", "Скамья", 7, 5, 50, (g, p) => Bench(g, p)),
            ["ThingJob/ThingJob6"] = new("Cafe bench", "Скамья", 7, 5, 50, (g, p) => Bench(g, p)),
            ["ThingJob/ThingJob7"] = new("Cafe table", "Столик", 7, 7, 66, (g, p) => Table(g)),
            ["ThingJob/ThingJob9"] = new("Potted tree", "Деревце в кадке", 5, 5, 230, (g, p) => Potted(g)),
            ["ThingJob/ThingJob10"] = new("Potted tree", "Деревце в кадке", 5, 5, 230, (g, p) => Potted(g)),
            ["ThingJob/ThingJob21"] = Stand(10, "guitar", "violin"),
            ["ThingJob/ThingJob22"] = Stand(15, "synthesizer", "drum", "tambourine"),
            ["ThingJob/ThingJob23"] = Stand(15, "drum-kit", "guitar", "maracas"),
            ["ThingJob/ThingJob24"] = Stand(10, "violin", "piano"),
            ["ThingJob/ThingJob25"] = new("Loudspeakers", "Колонки", 5, 5, 190, (g, p) => Boxes(g)),
            ["WallJob/WallJob1"] = new("Kitchen wall", "Стена кухни", 17, 2, 180, (g, p) =>
            {
                g.Box(0, 0, 0, 17, 1.4, 172, "F2B98C", 0.05, 4, 0, 2.4, 0.1);
                // The wall's face is at 1.4. The shelf hangs 0.02 before it, on the side that one
                // sees.
                g.Shelf(Facade.AlongX(1.42), 2, 15, 110, "wall job");
            }),
            ["Full_Table/Full_TableBuss1"] = Desk(5, 10, "DDA872"),
            ["Full_Table/Full_TableBuss2"] = Desk(4, 9, "DDA872"),
            ["Nightstand/NightstandBuss1"] = Desk(5, 5, "DDA872"),
            ["Full_Table/Full_TableSci1"] = Desk(5, 10, "D8EDEC"),
            ["Half_Table/Half_TableSci1"] = Desk(5, 5, "D8EDEC"),
            ["Cupboard/CupboardBuss8"] = new("Potted tree", "Деревце в кадке", 5, 5, 230, (g, p) => Potted(g)),
            ["BigCupboard/BigCupboard1035"] = new("Flower stand", "Цветочная стойка", 5, 7, 210, (g, p) => Steps(g, p, 3)),
            ["Cupboard/Cupboard1053"] = new("Flower rack", "Полка с цветами", 5, 10, 150, (g, p) => Steps(g, p, 2)),
            ["Cupboard/Cupboard1054"] = new("Flower rack", "Полка с цветами", 5, 10, 150, (g, p) => Steps(g, p, 2)),
            ["Nightstand/Nightstand1008"] = Desk(5, 5, "C9E3B8"),
            ["Bollard/Bollard1009"] = StreetFixtures.Counter("A9CDA0", "E0B07C"),
            ["Cupboard/CupboardBuss2"] = new("Water cooler", "Кулер", 5, 5, 190, (g, p) => Cooler(g)),
        };
        for (int i = 0; i < 7; i++)
        {
            // The lambda runs after the loop has ended, and a for loop has one i for all its
            // rounds. Without this copy the plants would all be drawn as kind 7.
            int kind = i;
            all["Vase/Vase" + (1050 + i)] = new("Plant in a pot", "Растение в горшке", 4, 4, 150, (g, p) => Plant(g, kind));
        }

        // Endings of the names for the signs on tables. The other two rows can be counted: sign 1
        // is ThingJob8, ThingJob16 and CupboardBuss3, and sign 5 is ThingJob14, ThingJob20 and
        // CupboardBuss7.
        string[] tables = ["8", "11", "12", "13", "14"];
        for (int i = 0; i < 5; i++)
        {
            // Declared inside the loop, so that each lambda keeps its own number.
            int number = i + 1;
            all["ThingJob/ThingJob" + tables[i]] = new("Table sign", "Номер столика", 3, 3, 60, (g, p) => Sign(g, number, 0));
            all["ThingJob/ThingJob" + (16 + i)] = new("Number on a post", "Табличка с номером", 3, 3, 130, (g, p) => Sign(g, number, 62));
            all["Cupboard/CupboardBuss" + (3 + i)] = new("Number on a post", "Табличка с номером", 3, 3, 130, (g, p) => Sign(g, number, 62));
        }

        // Each line of Things is a category, one space, and then pairs of name and icon. Trimming
        // also removes a carriage return, should the source have such line ends.
        foreach (string line in Things.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // A line without a space would give an index of -1 and throw here.
            string category = line[..line.IndexOf(' ')];
            foreach (string entry in line[(category.Length + 1)..].Split(' '))
            {
                // Pairs are parted by exactly one space: two in a row would yield an empty entry,
                // and pair[1] below would throw. So Cabbage=cabbage under IngredientsJob becomes
                // the key IngredientsJob/Cabbage with the icon cabbage.
                string[] pair = entry.Split('=');
                all[$"{category}/{pair[0]}"] = Thing(pair[1], 1.5);
            }
        }

        return all;
    }

    /// <summary>Names of pieces and the icons that they stand there as.</summary>
    private const string Things = """
        IngredientsJob Cabbage=cabbage Tomatoes=tomato Coffee=coffee-beans Water=water Meat=meat Bun=bun Milk=milk Eggs=eggs Neck=guitar-neck WoodenCase=guitar-body KeysCraft=piano-keys PlasticCase=plastic-case Membrane=drumhead Sticks=drumsticks Bow=violin-bow Cymbals=cymbal Beanbag=maraca Peltry=fur
        Vase VaseBuss2=coffee VaseBuss5=paper VaseBuss4=puncher VaseBuss3=printer VaseBuss6=stamp VaseBuss1=folder VaseBuss9=usb VaseBuss8=pen VaseBuss7=phone Vase1058=rose Vase1066=wrapping Vase1059=tulip Vase1067=bow Vase1062=lily Vase1065=basket Vase1064=vase Vase1057=daisy Vase1061=rose-white Vase1063=sunflower Vase1060=leaves VaseSci12=glass-pane VaseSci6=tube-red VaseSci7=tube-blue VaseSci3=dna VaseSci5=petri VaseSci4=microscope VaseSci8=chip VaseSci11=wire VaseSci10=coal VaseSci9=tape VaseSci1=antidote VaseSci2=sample
        Computer ComputerBuss2=computer
        """;

    /// <summary>A thing that stands upright on a small tray.</summary>
    private static Design Thing(string icon, double middle) => new("Work piece", "Рабочий предмет", 3, 3, 100, (g, p) =>
    {
        // The same number serves for x and y. With 1.5 the foot is in the middle of the 3 by 3
        // footprint; soup and salad pass 2.5 and stand further forward.
        Spot foot = Iso.At(middle, middle);
        g.Fill(Shape.Oval(foot.X, foot.Y + 2, 40, 19), "5A2E2A", 0.26);
        g.Draw(Shape.Oval(foot.X, foot.Y - 3, 37, 17), cream, cream.Ink, 2);
        // The icon is placed 38 above the foot, after the tray, so its lower end overlaps the tray
        // and seems to stand on it.
        IconBook.Draw(g.Canvas, icon, (float)foot.X, (float)foot.Y - 38, 78);
    });

    private static void Sign(Easel g, int number, double post)
    {
        // Zero means a sign for a table top, on a small wooden block. Any other height makes a
        // turned post that stands on the ground and has a shadow.
        if (post > 0)
        {
            g.Shadow(3, 3, 0.24);
            // The profile is a list of radius and height pairs from the ground up: a wide foot
            // narrows to 5 at a height of 10 and stays so up to the post's end.
            g.Turned(1.5, 1.5, Palette.Wood, [(20, 0), (18, 6), (5, 10), (5, post)], 2.2, false);
        }
        else
        {
            g.Box(0.9, 0.9, 0, 2.1, 2.1, 7, Palette.Wood, 0.3, 2, 0, 1.8);
        }

        // The disc's centre is 28 above the post's height, so at 28 on a table and at 90 on a post
        // of 62.
        Spot p = Iso.At(1.5, 1.5, post + 28);
        g.Draw(Shape.Oval(p.X, p.Y, 27, 27), Palette.Butter, Palette.Honey.Ink, 2.6);
        g.Fill(Shape.Oval(p.X, p.Y, 21, 21), "FFFBF2");
        // Digits are strokes around the point 0, 0 and get moved onto the disc below. Make passes
        // 1 to 5; 5 has no case of its own, and any other number would look like a 5 too.
        Shape digit = number switch
        {
            1 => Shape.Line(-5, -7, 1, -12, 1, 12),
            2 => new Shape().From(-7, -6).Bend(-6, -15, 8, -14, 7, -4).Bend(6, 2, -4, 6, -7, 12).To(8, 12),
            3 => new Shape().From(-6, -9).Bend(0, -15, 8, -12, 6, -5).Bend(5, -1, 1, 0, -1, 0).Bend(9, 0, 9, 9, 3, 11).Bend(-1, 13, -5, 12, -7, 8),
            4 => Shape.Line(4, 12, 4, -12, -8, 4, 9, 4),
            _ => new Shape().From(7, -12).To(-5, -12).To(-6, -1).Bend(2, -5, 8, -1, 7, 5).Bend(6, 12, -3, 14, -7, 9),
        };
        g.Stroke(digit.Shift(p.X, p.Y), Palette.Brown, 5.6);
    }

    /// <summary>A table with a drawer, as high as all others.</summary>
    private static Design Desk(int width, int length, Tint wood) => new("Desk", "Рабочий стол", width, length, 64, (g, p) =>
    {
        g.Shadow(width, length);
        // Two pedestals 1.8 deep, each 0.3 from its end. A desk 5 long has them at 0.3 to 2.1 and
        // at 2.9 to 4.7; below a length of 4.2 they would run into each other.
        foreach (double y in (ReadOnlySpan<double>)[0.3, length - 2.1])
        {
            g.Box(0.3, y, 0, width - 0.3, y + 1.8, 54, wood.Shade(0.2), 0.1, 2, 0, 2);
            // The pedestal's face is at width - 0.3, so the door lies 0.02 before it and the knob
            // 0.04.
            g.Door(width - 0.28, y + 0.2, 8, y + 1.6, 48, wood, 3, false);
            g.Knob(width - 0.26, y + 0.9, 30, 3.6, Palette.Butter);
        }

        // The top comes last and starts at 52, a little below the pedestals' upper end at 54, so
        // no gap shows between them.
        g.Box(0, 0, 52, width, length, 60, wood.Light(0.2), 0.2, 3, 0, 2.4);
    });

    /// <summary>Steps full of flower pots.</summary>
    private static void Steps(Easel g, Piece p, int steps)
    {
        Tint wood = "DDA872";
        double l = p.L;
        g.Shadow(5, l);
        // Goes from the highest step at the back to the lowest in front, so that nearer steps and
        // pots cover those behind. With three steps the heights are 112, 68 and 24, at x 0, 1.67
        // and 3.33.
        for (int i = steps - 1; i >= 0; i--)
        {
            double x = 5 - (i + 1) * 5.0 / steps;
            double high = 24 + i * 44;
            g.Box(x, 0, 0, x + 5.0 / steps, l, high, wood, 0.1, 3, 0, 2.2);
            // Pots stand 1.6 apart from 0.9 on. A length of 7 holds four and a length of 10 holds
            // six.
            for (double y = 0.9; y < l - 0.4; y += 1.6)
            {
                // The kind grows with the place and with the step, so a pot and the one behind it
                // differ by one in the list of petals.
                Blossoms(g, x + 2.5 / steps, y, high, (int)(y * 2) + i);
            }
        }
    }

    private static void Blossoms(Easel g, double x, double y, double high, int kind)
    {
        Tint[] petals = [Palette.Rose, Palette.Butter, Palette.Coral, Palette.Lilac, "FFFBF2"];
        Spot p = Iso.At(x, y, high);
        g.Draw(Shape.Line(p.X - 11, p.Y - 18, p.X + 11, p.Y - 18, p.X + 8, p.Y + 1, p.X - 8, p.Y + 1).Close(), "D98B6A", "8A5A48", 1.7);
        g.Draw(Shape.Oval(p.X, p.Y - 26, 17, 12), "7FBF6E", "4C7A4A", 1.7);
        // The remainder lets any kind from zero up find a tint; a negative one would fall outside
        // the array.
        Tint colour = petals[kind % petals.Length];
        foreach (var (dx, dy) in (ReadOnlySpan<(double, double)>)[(-9, -30), (8, -32), (0, -38), (-2, -26)])
        {
            g.Draw(Shape.Oval(p.X + dx, p.Y + dy, 6.6, 6), colour, colour.Ink, 1.3);
        }
    }

    private static void Plant(Easel g, int kind)
    {
        g.Shadow(4, 4, 0.22);
        // The remainder chooses the form: stalks for 0, 3 and 6, a little tree for 1 and 4, a bush
        // for 2 and 5. Inside a form the kind just changes tints and the key text.
        if (kind % 3 == 0)
        {
            g.Turned(2, 2, "D98B6A", [(20, 0), (27, 34), (30, 36), (30, 42)], 2.2, false, "8A5A48");
            Spot p = Iso.At(2, 2, 40);
            for (int i = 0; i < 11; i++)
            {
                // Eleven stalks spread like a fan. The middle one is 92 high and upright; the
                // outermost have a side of 42.5 and a height of 52.
                double side = (i - 5) * 8.5;
                double high = 92 - Math.Abs(i - 5) * 8;
                g.Stroke(new Shape().From(p.X + side * 0.3, p.Y).Bend(p.X + side * 0.6, p.Y - high * 0.5, p.X + side, p.Y - high * 0.8, p.X + side * 1.4, p.Y - high), "6DB07A", 4);
                g.Draw(Shape.Oval(p.X + side * 1.4, p.Y - high, 6, 13), kind == 0 ? Palette.Lilac : Palette.Rose, Palette.Lilac.Ink, 1.5);
            }

            return;
        }

        g.Turned(2, 2, kind == 2 ? "8FC0D8" : "D98B6A", [(20, 0), (27, 34), (30, 36), (30, 42)], 2.2, false, "8A5A48");
        // Tree and Bush get no height of their own, so the whole drawing is moved up by 38 to grow
        // out of the pot, whose rim ends at 42.
        using (g.Shift(new Spot(0, -38)))
        {
            if (kind % 3 == 1)
            {
                g.Tree(2, 2, 46, 42, kind == 1 ? "97CB78" : "F3B3B8", "plant" + kind);
            }
            else
            {
                g.Bush(2, 2, 44, "7FBF6E", kind == 2 ? Palette.Coral : Palette.Butter, "plant" + kind);
            }
        }
    }

    private static void Stove(Easel g)
    {
        StreetFixtures.Counter("D9D5D8", "8A8796").Draw(g, null!);
        // Four plates around the middle of the 5 by 5 top, at a height of 84. They follow the
        // counter, which would otherwise cover them.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(1.5, 1.5), (3.5, 1.5), (1.5, 3.5), (3.5, 3.5)])
        {
            g.Draw(Iso.Top(84, Shape.Oval(x, y, 0.75, 0.75)), "5B5A6B", "3A3948", 2);
            g.Stroke(Iso.Top(84, Shape.Oval(x, y, 0.4, 0.4)), Palette.Coral, 2.4);
        }
    }

    private static void Bench(Easel g, Piece p)
    {
        g.Shadow(7, 5);
        g.Box(0.3, 0.3, 0, 6.7, 4.7, 32, Palette.Wood, 0.2, 3, 0, 2.2);
        // The seat starts at 31, one below the top of the base, and takes its tint from the piece,
        // so two benches can differ.
        g.Box(0.1, 0.1, 31, 6.9, 4.9, 42, p.Colour.Mix(Palette.Cream, 0.2), 0.6, 7, 4, 2.4, 0.1, 3);
    }

    private static void Table(Easel g)
    {
        g.Shadow(7, 7, 0.2);
        // From the ground up: foot and leg to 52, then a coloured cloth from 48 to 52 that hides
        // the leg's end, then the top from 52 to 60.
        g.Turned(3.5, 3.5, "8A6A58", [(44, 0), (40, 6), (9, 12), (9, 52)], 2.4, false);
        g.Turned(3.5, 3.5, Palette.Coral.Mix(Palette.Cream, 0.3), [(94, 48), (94, 52)], 2.2, false);
        g.Turned(3.5, 3.5, cream, [(92, 52), (92, 60)], 2.4, false);
    }

    private static void Potted(Easel g)
    {
        g.Shadow(5, 5);
        g.Turned(2.5, 2.5, "D98B6A", [(28, 0), (36, 46), (40, 48), (40, 58)], 2.4, false, "8A5A48");
        g.Tree(2.5, 2.5, 110, 66, "7FBF6E", "potted");
        // Paints the pot's body again between 4 and 44, without an outline, to hide what the tree
        // has put over it. The rim above stays as it was.
        g.Turned(2.5, 2.5, "D98B6A", [(30, 4), (36, 44)], 0, false);
    }

    private static Design Stand(int length, params string[] icons) => new("Instrument stand", "Стойка с инструментами", 5, length, 170, (g, p) =>
    {
        double l = p.L;
        g.Shadow(5, l);
        g.Box(0, 0, 0, 5, l, 30, "B58ABF", 0.2, 4, 0, 2.4);
        g.Box(0.3, 0.3, 30, 4.7, l - 0.3, 38, "F0D6A8", 0.2, 3, 0, 2);
        for (int i = 0; i < icons.Length; i++)
        {
            // Each icon gets an equal share of the length and stands in its middle: three on 15
            // are at 2.5, 7.5 and 12.5. With no icons the loop doesn't run, so nothing is divided
            // by zero.
            Spot spot = Iso.At(2.5, (i + 0.5) * l / icons.Length, 38);
            g.Fill(Shape.Oval(spot.X, spot.Y, 38, 16), "5A2E2A", 0.24);
            IconBook.Draw(g.Canvas, icons[i], (float)spot.X, (float)spot.Y - 48, 104);
        }
    });

    private static void Boxes(Easel g)
    {
        g.Shadow(5, 5);
        g.Box(0, 0, 0, 5, 5, 104, "6C668E", 0.2, 5, 0, 2.6);
        g.Box(0.6, 0.6, 104, 4.4, 4.4, 176, "7A74A0", 0.2, 5, 0, 2.4);
        // The discs lie just before the faces they belong to: 5.02 and 5.03 for the lower box,
        // which ends at 5, and 4.42 and 4.43 for the upper one, which ends at 4.4. The smaller
        // disc is further out, on top of the larger.
        g.Draw(Iso.Front(5.02, Shape.Oval(2.5, 52, 1.9, 38)), "45425E", "2A283C", 2.4);
        g.Draw(Iso.Front(5.03, Shape.Oval(2.5, 52, 0.8, 16)), "9C98C0", "2A283C", 2);
        g.Draw(Iso.Front(4.42, Shape.Oval(2.5, 140, 1.3, 26)), "45425E", "2A283C", 2.4);
        g.Draw(Iso.Front(4.43, Shape.Oval(2.5, 140, 0.5, 10)), "9C98C0", "2A283C", 2);
    }

    private static void Cooler(Easel g)
    {
        g.Shadow(5, 5);
        g.Box(0.6, 0.6, 0, 4.4, 4.4, 112, "F3F6F8", 0.4, 6, 0, 2.4);
        g.Draw(Iso.Front(4.42, Iso.Panel(1.4, 60, 3.6, 92, 5)), "C9D6DE", "7C8E9A", 2);
        g.Ball(Iso.At(4.5, 2, 82), 5, Palette.Coral, 1.5);
        g.Ball(Iso.At(4.5, 3, 82), 5, "62AACF", 1.5);
        // The bottle begins at 112, the top of the body, widens to 35 and draws in again to 26.
        g.Turned(2.5, 2.5, "9FD6EC", [(15, 112), (34, 124), (35, 168), (26, 182)], 2.4);
    }
}
