/*
 * Text is drawn as brush strokes, not with a font. Write takes each character's stroke string from
 * the table, has Letter turn it into a Shape on the 4 by 6 grid, then scales and moves it into one
 * joint line around the middle. That line is stroked once for the optional edge and once for the
 * colour. Nothing is kept between calls.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The round letters of the town's sign painter: capitals, digits, and the few small ones that the laboratory needs.</summary>
internal static class Lettering
{
    /// <summary>
    /// Each letter on a grid 4 wide and 6 high, from the top: a pair of digits is a point, a space lifts the brush, and a
    /// point after '~' is a corner that the brush rounds.
    /// </summary>
    private static readonly Dictionary<char, string> letters = new()
    {
        ['A'] = "062046 1434", ['B'] = "060020~4042~4323~4344~462606 0323", ['C'] = "41~4020~000204~0626~4645",
        ['D'] = "060010~4043~461606", ['E'] = "40000646 0333", ['F'] = "400006 0333", ['G'] = "41~4020~000204~0626~46444323",
        ['H'] = "0006 4046 0343", ['I'] = "2026 1030 1636", ['J'] = "4044~4626~0605", ['K'] = "0006 400346", ['L'] = "000646",
        ['M'] = "0600244046", ['N'] = "06004640", ['O'] = "20~000204~0626~464442~4020", ['P'] = "060020~4042~442404",
        ['Q'] = "20~000204~0626~464442~4020 2446", ['R'] = "060020~4042~432303 2346", ['S'] = "41~4020~0001~0323~4345~4626~0605",
        ['T'] = "0040 2026", ['U'] = "0004~0626~464440", ['V'] = "002640", ['W'] = "0016223640", ['X'] = "0046 4006",
        ['Y'] = "002340 2326", ['Z'] = "00400646", ['0'] = "20~000204~0626~464442~4020", ['1'] = "112026",
        ['2'] = "01~0020~4042~43240646", ['3'] = "01~0020~4041~4323~4345~4626~0605", ['4'] = "36300444",
        ['5'] = "40000323~4344~4626~0605", ['6'] = "30~000304~0626~4644~432303", ['7'] = "004016",
        ['8'] = "23~0301~0020~4041~4323~0305~0626~4645~4323", ['9'] = "16~464342~4020~0002~032343", ['a'] = "22~0204~0626~4644~4222 4246",
        ['c'] = "43~4222~0204~0626~4645", ['e'] = "0444~4222~0204~062636", ['g'] = "22~0204~0626~4644~4222 4246~4828~0807",
        ['i'] = "2226 2020", ['l'] = "2026", ['r'] = "0206 04~0232",
    };

    /// <summary>Writes around a middle, no wider than there is room.</summary>
    public static void Write(
        this Easel g, string text, Spot middle, double high, Tint colour, double room = double.MaxValue, Tint? edge = null)
    {
        // A letter is 4 units wide, so 2.1 units stay free between neighbours. The last one needs
        // no gap: two characters take 2 * 6.1 - 2.1 = 10.1 units.
        const double Step = 6.1;
        double units = (text.Length * Step) - (Step - 4);
        double down = high / 6;
        // Too little room squeezes the width alone; the height stays. With high 44 and room 44,
        // "12" gets 44 / 10.1 = 4.36 across but 7.33 down.
        double across = Math.Min(down, room / units);
        var line = new Shape();
        for (int i = 0; i < text.Length; i++)
        {
            double left = (i * Step) - (units / 2);
            // A character without an entry, such as a space, adds no strokes yet keeps its step.
            // Taking 3 from Y centres the 6 high grid on the middle.
            line.Add(Letter(letters.GetValueOrDefault(text[i], "")).Map(p => middle + new Spot((left + p.X) * across, (p.Y - 3) * down)));
        }

        double brush = Math.Min(down, across * 1.1) * 1.15;
        if (edge is { } outline)
        {
            // The edge goes first, 4 wider and slightly shifted, so the letters cover all but its
            // rim.
            g.Stroke(line.Shift(0.8, 1.4), outline, brush + 4);
        }

        g.Stroke(line, colour, brush);
    }

    private static Shape Letter(string strokes)
    {
        var shape = new Shape();
        foreach (string stroke in strokes.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            Spot Point(int at) => new(stroke[at] - '0', stroke[at + 1] - '0');
            Spot last = Point(0);
            shape.From(last.X, last.Y);
            for (int i = 2; i < stroke.Length; i += 2)
            {
                // A plain point takes two characters, a rounded corner five: '~', the corner, and
                // the end point that must follow it. In "20~0002" the brush bends from (2,0) to
                // (0,2), pulled 0.6 of the way towards (0,0).
                if (stroke[i] != '~')
                {
                    last = Point(i);
                    shape.To(last.X, last.Y);
                    continue;
                }

                Spot corner = Point(i + 1);
                Spot next = Point(i += 3);
                Spot a = last + ((corner - last) * 0.6);
                Spot b = next + ((corner - next) * 0.6);
                shape.Bend(a.X, a.Y, b.X, b.Y, next.X, next.Y);
                last = next;
            }
        }

        return shape;
    }
}
