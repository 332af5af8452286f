/*
 * Paints cut flowers and pot plants onto an Easel in screen pixels, where Y grows downwards, so
 * rising means subtracting. Pail and HangingBasket paint a vessel and hand its opening to Bunch,
 * which works out where the blossoms go and has Head paint them one by one; Vine scatters leaves
 * along a line and calls Head for its blossoms, while Foliage needs neither. Nothing is kept
 * between calls: the only shared data are the greens and the Stock, which callers address by
 * position. Depth comes from painting order alone, so what is nearer has to be painted later.
 */
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>Cut flowers and house plants.</summary>
internal static class Flora
{
    /// <summary>
    /// Entry 2 is the colour of stems, and Bunch and Foliage count round the list with % 4, so a
    /// fifth green could only turn up in Vine.
    /// </summary>
    private static readonly Tint[] greens = ["4FA66A", "6BBF7C", "3F9468", "86C97A"];

    /// <summary>What a florist has in stock.</summary>
    public static readonly (Bloom Kind, Tint Colour)[] Stock =
    [
        (Bloom.Rose, "EE5D6C"), (Bloom.Daisy, "FFFDF4"), (Bloom.Spike, "A583E0"), (Bloom.Tulip, "FFCF4E"),
        (Bloom.Globe, "8DBBF2"), (Bloom.Rose, "F9A8C0"), (Bloom.Sun, "FFC93E"), (Bloom.Tulip, "F07AA8"), (Bloom.Daisy, "FF9A62"),
        (Bloom.Globe, "F4A6D0"), (Bloom.Spike, "6F9CEB"),
    ];

    /// <summary>
    /// Daisy and Sun have no case of their own in Head and share its default, where a newly added
    /// kind would land as well.
    /// </summary>
    public enum Bloom
    {
        Rose,
        Daisy,
        Sun,
        Tulip,
        Spike,
        Globe,
        Lily,
    }

    /// <summary>A round bunch that rises from one spot, leaves first.</summary>
    public static void Bunch(this Easel g, Spot foot, double spread, double high, (Bloom Kind, Tint Colour) flower)
    {
        // Heads stay within 0.92 of the spread sideways plus their own size, so a box of twice the
        // spread leaves room to spare, and a bunch outside the view costs nothing more.
        if (!g.Sees(foot.X - (spread * 2), foot.Y - (high * 2), foot.X + (spread * 2), foot.Y + 30))
        {
            return;
        }

        // Seven leaves fan out: the middle one reaches 0.95 of the height, the outermost 0.35. The
        // + 4 keeps the index from going negative, as C# gives -3 % 4 = -3; here -3 becomes 1.
        for (int i = -3; i <= 3; i++)
        {
            g.Leaf(foot.X + (i * 2), foot.Y, foot.X + (i * spread * 0.42),
                foot.Y - (high * (0.95 - (Math.Abs(i) * 0.2))), 4 + (spread * 0.14), greens[(i + 4) % 4], -i * 1.5);
        }

        // Heads grow with the spread up to 14 pixels, before the larger kinds get their 1.3. The
        // count follows the ratio of the areas: a spread of 36 gives size 13.64 and 1296 / 186 *
        // 1.25 = 8.7, so 8 heads. The clamp keeps a tiny bunch at 3 and a wide one at 22.
        double size = Math.Min(14, 5 + (spread * 0.24)) * (flower.Kind is Bloom.Sun or Bloom.Globe or Bloom.Lily ? 1.3 : 1);
        var heads = new List<Spot>();
        int count = Math.Clamp((int)(spread * spread / (size * size) * 1.25), 3, 22);
        for (int i = 0; i < count; i++)
        {
            // Steps of 0.382 of a turn, the golden angle, keep neighbours from lining up, and the
            // square root spreads the heads evenly over the disc instead of crowding its middle.
            Spot place = Touches.Round(i * 0.382, spread * 0.92 * Math.Sqrt((i + 0.3) / count));
            // The disc is pressed to 0.6 of its height and sinks towards the sides, which makes a
            // dome. The stem is painted at once, so that the heads, which come in a second pass,
            // cover the stem ends.
            heads.Add(foot.Up((high * 0.84) - (place.Y * 0.6) - (Math.Abs(place.X) * 0.2), place.X));
            g.Stem(foot.X, foot.Y, heads[i].X, heads[i].Y, greens[2], 2.4);
        }

        // From the top of the screen down, so that lower heads, which seem nearer, overlap those
        // behind them.
        foreach (Spot head in heads.OrderBy(head => head.Y))
        {
            g.Head(head, size, flower.Kind, head.X < foot.X ? flower.Colour.Light(0.14) : flower.Colour);
        }
    }

    public static void Head(this Easel g, Spot at, double r, Bloom kind, Tint colour)
    {
        var (x, y) = at;
        switch (kind)
        {
            case Bloom.Rose:
                g.Ball(at, r, colour, 1.4);
                g.Stroke(Shape.Curve(x, y - (r * 0.15), x + (r * 0.35), y - (r * 0.3), x - (r * 0.1), y - (r * 0.6),
                    x - (r * 0.55), y - (r * 0.1), x, y + (r * 0.42), x + (r * 0.66), y), colour.Ink, 1.3, 0.7);
                break;
            case Bloom.Tulip:
                g.Inked(new Shape().From(x - (r * 0.75), y - r)
                    .To(x - (r * 0.3), y - (r * 0.5)).To(x, y - (r * 1.15)).To(x + (r * 0.3), y - (r * 0.5)).To(x + (r * 0.75), y - r)
                    .Bend(x + (r * 1.2), y + (r * 1.3), x - (r * 1.2), y + (r * 1.3), x - (r * 0.75), y - r).Close(), colour, 1.4);
                g.Stroke(Shape.Line(x - (r * 0.4), y - (r * 0.3), x - (r * 0.3), y + (r * 0.3)), colour.Glint, 2);
                break;
            case Bloom.Spike:
                for (int i = 0; i < 5; i++)
                {
                    // The offset comes to -1 or +1 pixel in turn, while the florets rise by 0.55 r
                    // and shrink from 0.62 r to 0.3 r towards the tip.
                    g.Inked(Shape.Oval(x + (((i % 2) - 0.5) * 2), y + (r * (0.5 - (i * 0.55))), r * (0.62 - (i * 0.08)), r * 0.42),
                        colour.Light(i * 0.1), 1.1);
                }

                break;
            case Bloom.Globe:
                g.Ball(at, r, colour, 1.4);
                for (int i = 0; i < 7; i++)
                {
                    // Florets 0 to 5 stand a sixth of a turn apart; the seventh gets radius 0 and
                    // fills the middle.
                    Spot floret = at + Touches.Round(i / 6.0, i == 6 ? 0 : r * 0.6);
                    g.Fill(Shape.Star(floret.X, floret.Y, r * 0.3, 4, 0.6), colour.Glint);
                }

                break;
            case Bloom.Lily:
                g.Inked(Shape.Star(x, y, r * 1.2, 6, 0.5), colour, 1.3);
                g.Fill(Shape.Star(x, y, r * 0.6, 6, 0.35), Palette.Coral);
                break;
            default:
                // Daisy gets 9 rays and a small middle, Sun 12 rays and a broad one.
                g.Draw(Shape.Star(x, y, r * 1.15, kind == Bloom.Sun ? 12 : 9, 0.66), colour, colour.Ink.Mix(colour, 0.3), 1.3);
                g.Ball(at, r * (kind == Bloom.Sun ? 0.52 : 0.34), kind == Bloom.Sun ? Palette.Brown : Palette.Butter, 1);
                break;
        }
    }

    /// <summary>Flowers in a pail or pot; at size 1 they reach a person's hip.</summary>
    public static void Pail(this Easel g, Spot foot, Tint pail, (Bloom, Tint) flower, double size)
    {
        g.Fill(Shape.Oval(foot.X + 2, foot.Y + 3, 22 * size, 11 * size), "4A2C40", 0.22);
        g.Lathe(foot, pail, [(16 * size, 0), (22 * size, 36 * size), (24 * size, 37 * size), (24 * size, 41 * size)], pail.Ink);
        // The bunch starts 3 * size below the rim, which is at 41 * size, so the stems seem to
        // come from inside the pail.
        g.Bunch(foot.Up(38 * size), 36 * size, 54 * size, flower);
    }

    /// <summary>A plant with broad leaves in a pot; at size 1 it reaches a person's shoulder.</summary>
    public static void Foliage(this Easel g, Spot foot, Tint pot, double size = 1)
    {
        g.Glow(foot.Up(-4), 52 * size, 26 * size, "4A2C40", 0.5);
        g.Lathe(foot, pot, [(24 * size, 0), (33 * size, 48 * size), (35 * size, 50 * size), (35 * size, 56 * size)], "6B4A38");
        Spot root = foot.Up(54 * size);
        int number = 0;
        // Offsets of the leaf tips from the root, sideways and up. The list is painted in order:
        // six leaves from 158 down to 56, then five shorter ones, from 112 down, in front of them.
        foreach (var (dx, dy) in (ReadOnlySpan<(double, double)>)
            [(-12, 158), (34, 146), (-52, 128), (66, 108), (-78, 78), (84, 56), (8, 112), (-34, 84), (38, 72), (-62, 30), (6, 52)])
        {
            // The bare stalk covers 0.45 of the climb but only 0.25 of the way sideways, and the
            // leaf does the rest. For (66, 108) at size 1 the stalk ends 16.5 across and 48.6 up.
            Spot stalk = root.Up(dy * size * 0.45, dx * size * 0.25);
            g.Stem(root.X, root.Y, stalk.X, stalk.Y, greens[2], 3.6 * size);
            g.Leaf(stalk.X, stalk.Y, root.X + (dx * size), root.Y - (dy * size), 17 * size, greens[number++ % 4], -dx * size * 0.1);
        }
    }

    /// <summary>A band of leaves between two spots, with blossoms if any are given.</summary>
    public static void Vine(this Easel g, Spot from, Spot to, double thick, params (Bloom Kind, Tint Colour)[] flowers)
    {
        // The seed is made from the end points, so moving a vine also changes how its leaves are
        // scattered.
        var scatter = new Pick("vine" + (int)(from.X + to.Y));
        // Leaves grow with length times thickness: 180 pixels at 22 thick give 44 + 2. The 2 keeps
        // a very short vine from being bare.
        int count = (int)((to - from).Length * thick / 90) + 2;
        Spot Place(double part) => from + ((to - from) * part) + Touches.Round(scatter.Part(), scatter.Part() * thick * 0.7);
        for (int i = 0; i < count; i++)
        {
            Spot stem = Place((double)i / count);
            Spot tip = stem + Touches.Round(scatter.Part(), 22);
            Tint green = scatter.Of(greens);
            // The random draws for a leaf are made before this test, so a leaf out of view uses up
            // as many as a visible one, and the leaves and blossoms after it keep their places.
            if (g.Sees(stem.X - 30, stem.Y - 30, stem.X + 30, stem.Y + 30))
            {
                g.Leaf(stem.X, stem.Y, tip.X, tip.Y, 7.5, green);
            }
        }

        // Every fourth place gets a blossom, and i / 12 moves on to the next flower after three of
        // them: i = 0, 4, 8 take the first, 12, 16, 20 the second. The length test also keeps the
        // remainder from dividing by zero.
        for (int i = 0; flowers.Length > 0 && i < count; i += 4)
        {
            var (kind, colour) = flowers[i / 12 % flowers.Length];
            g.Head(Place((double)i / count).Up(4), 9.5, kind, colour);
        }
    }

    /// <summary>A basket on three cords below its hook.</summary>
    public static void HangingBasket(this Easel g, Spot hook, (Bloom, Tint) flower)
    {
        Spot rim = hook.Up(-74);
        g.Stroke(Shape.Line(rim.X - 28, rim.Y, hook.X, hook.Y, rim.X + 28, rim.Y), Palette.Brown, 2.4);
        // The basket is 26 high and starts 26 below the rim, so its top meets the cords. Vines and
        // bunch come afterwards and hang over its edge.
        g.Lathe(rim.Up(-26), "C99558", [(12, 0), (26, 10), (31, 26)], "6B4A38", smooth: true);
        g.Vine(rim.Up(-4, -28), rim.Up(-66, -32), 9);
        g.Vine(rim.Up(-4, 26), rim.Up(-48, 32), 9);
        g.Bunch(rim.Up(-6), 34, 30, flower);
    }
}
