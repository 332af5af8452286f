/*
 * Extension methods for gardens and countryside, in two kinds. Those on Scenery set something into
 * a picture: ground such as lawn, beds and ponds is painted at once, while trees, shrubs and the
 * summer house go to Stand as callbacks, and several choose a winter form by Season.Snow. Those on
 * Easel paint one plant or rock at a place and know nothing of the scene. Woods ties them
 * together, planting through Plant and Shrub where Bare and Hides allow it, so whatever must stay
 * free has to be entered in Bare before Woods runs.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>Lawns, and what a painter sets on them with one line.</summary>
internal static class Landscape
{
    /// <summary>Mown grass with tufts and daisies, or snow.</summary>
    public static void Lawn(this Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        // In snow the meadow alone is enough; stripes, tufts and daisies are for the green
        // seasons.
        if (s.Season.Snow)
        {
            return;
        }

        g.Fill(s.View.Whole, "8CD060", 0.25);
        for (double x = -200; x < 400; x += 16)
        {
            // Stripes 8 cells wide with gaps of 8 look like the tracks of a mower.
            g.Fill(Iso.Area(x, -200, x + 8, 400), "F0FFB0", 0.13);
        }

        var scatter = new Pick("lawn");
        // Thumbnails skip the tufts and daisies altogether.
        for (int i = 0; i < 1300 && !g.IsThumbnail(); i++)
        {
            double x = scatter.Between(s.View.Left, s.View.Right);
            double y = scatter.Between(s.View.Top, s.View.Bottom);
            g.Fill(Shape.Line(x - 6, y, x - 12, y - 13, x - 3, y - 6, x, y - 18, x + 4, y - 6, x + 12, y - 12, x + 7, y).Close(),
                i % 3 == 0 ? "D4EEA0" : "7CB860", 0.75);
            // One tuft in six has a pair of daisies, and in every third pair the first one is
            // yellow.
            if (i % 6 == 0)
            {
                g.Bloom(x + 18, y, 7, i % 18 == 0 ? Palette.Butter : Palette.White);
                g.Bloom(x + 32, y + 9, 6, Palette.White);
            }
        }
    }

    /// <summary>A tall tree with its shade; in winter a fir.</summary>
    public static void Plant(this Scenery s, double x, double y, double high, Tint leaves)
    {
        // Reserves 6 cells on each side of the trunk, so Woods, which calls this method for its
        // own trees too, doesn't crowd them.
        s.Bare.And(Plot.Of((x - 6, y - 6, x + 6, y + 6)));
        if (!s.Season.Snow)
        {
            // The shade goes on the ground at once, before the tree itself is painted by its
            // callback. It is left out on snow.
            s.G.Dapple(x, y, high * 0.34);
        }

        // The space claimed is a little higher than the tree, with a width of 0.4 of its height.
        // Woods asks Hides with the same width, so keep the two in step.
        s.Stand(x, y, high * 1.1, high * 0.4, s.Season.Snow
            ? () => s.G.Spruce(x, y, high * 0.9, leaves == Foliage.Dark ? "4E9484" : "62A488")
            : () => s.G.ShadeTree(x, y, high, leaves));
    }

    /// <summary>A shrub in flower; in winter a young spruce.</summary>
    public static void Shrub(this Scenery s, double x, double y, double radius, Tint blossom) =>
        s.Stand(x, y, radius * 1.6, radius * 1.3, s.Season.Snow
            ? () => s.G.Spruce(x, y, radius * 2.2, "62A488")
            : () => s.G.Shrub(x, y, radius, (int)(x + y) % 2 == 0 ? Foliage.Green : Foliage.Dark, blossom));

    /// <summary>A kerbed bed on which nothing else grows; in winter it is full of snow.</summary>
    public static void Bed(this Scenery s, Spot[] outline, Tint[] colours)
    {
        // Flattens the corners into x, y, x, y, the form in which And takes an outline. It is done
        // before the winter branch, so the bed stays free in both seasons.
        s.Bare.And([.. outline.SelectMany(p => new[] { p.X, p.Y })]);
        if (s.Season.Snow)
        {
            s.G.Kerbed(outline, Roofs.Snow);
            return;
        }

        s.G.RaisedBed(outline, colours);
    }

    /// <summary>Lets tall trees grow wherever the ground is free, and shrubs where a tree would hide somebody.</summary>
    public static void Woods(this Scenery s, string seed)
    {
        var scatter = new Pick(seed);
        // Walks over the picture in screen steps, not cells: 34 is 340 pixels down and 22 is 440
        // across. It goes on 500 pixels below the lower edge, because a tree with its foot down
        // there still reaches into view.
        for (double down = (s.View.Top / 10) + 6; down < (s.View.Bottom / 10) + 50; down += 34)
        {
            for (double across = (s.View.Left / 20) - 4; across < (s.View.Right / 20) + 8; across += 22)
            {
                // All random values are drawn before any place is refused. Each place thus uses up
                // the same draws, and blocking one leaves the size and colour of the others as
                // they were.
                double u = across + scatter.Between(-6, 6);
                double v = down + scatter.Between(-10, 10);
                double high = scatter.Between(540, 700);
                Tint leaves = scatter.Of(Foliage.Green, Foliage.Dark, Foliage.Lime, Foliage.Green, Foliage.Cherry);
                Tint blossom = scatter.Of(Palette.Rose, Palette.White, Palette.Butter, Palette.Lilac);
                // Turns screen steps back into cells, where u is x - y and v is x + y. For u 10
                // and v 30 the cell is (20, 10).
                double x = (v + u) / 2;
                double y = (v - u) / 2;
                // Also looks 3 cells behind and in front along the line of sight, so a trunk
                // doesn't touch the edge of a reserved plot.
                if (s.Bare.Holds(x, y) || s.Bare.Holds(x - 3, y - 3) || s.Bare.Holds(x + 3, y + 3))
                {
                    continue;
                }

                // A tall tree if it hides nothing, else a shrub if that hides nothing, else the
                // place stays empty.
                if (!s.Hides(x, y, high * 1.15, high * 0.4))
                {
                    s.Plant(x, y, high, leaves);
                }
                else if (!s.Hides(x, y, 130, 90))
                {
                    s.Shrub(x, y, high / 8, blossom);
                }
            }
        }
    }

    /// <summary>A pond: shallow at its banks, with clouds in it and pebbles around it.</summary>
    public static void Pond(this Scenery s, params ReadOnlySpan<double> bank)
    {
        Easel g = s.G;
        // The bank is a list of x, y pairs in cells. The count must be even, as a last number
        // without a partner would fail at pair[1].
        Spot[] cells = [.. bank.ToArray().Chunk(2).Select(pair => Iso.At(pair[0], pair[1]))];
        Shape water = Shape.Smooth(cells, closed: true);
        // The strokes lie half inside and half outside the bank. The fill then covers the inner
        // halves, leaving 20 pixels of sand and 15 of darker grass beyond it.
        g.Stroke(water, "7CB860", 70, 0.6);
        g.Stroke(water, "E8D8B0", 40);
        g.Fill(water, "62BCE0");
        using (g.Clip(water))
        {
            // Inside the clip only the inner halves remain: a band 95 pixels wide and a paler one
            // of 40, so the water seems shallower towards the bank.
            g.Stroke(water, "84D2E4", 190, 0.7);
            g.Stroke(water, "ACE6E4", 80, 0.8);
            g.Stroke(water.Shift(0, 8), "3E8FB8", 16, 0.3);
            g.Ripples(s.View, "pond");
        }

        var scatter = new Pick("pebbles");
        // Painted after the clip has ended, so the pebbles can lie across the water's edge.
        foreach (var (at, _) in Paving.Along(water, step: 34))
        {
            double size = scatter.Between(13, 24);
            Tint pebble = scatter.Of<Tint>("D8D0CC", "C4BCC4", "EEE2CC");
            g.Draw(Shape.Oval(at.X, at.Y - 3, size, size * 0.62), pebble, pebble.Deep, 1.8);
            g.Fill(Shape.Oval(at.X - (size * 0.2), at.Y - 3 - (size * 0.2), size * 0.55, size * 0.26), pebble.Glint);
        }
    }

    /// <summary>A spruce with snow on every tier.</summary>
    public static void Spruce(this Easel g, double x, double y, double high, Tint needles)
    {
        using Easel.Held here = g.Standing(x, y, size: high / 600);
        // Drawn for a height of 600, since the topmost tip works out at -600; the scale above
        // brings it to the wanted height.
        g.Fill(Shape.Oval(24, 0, 190, 58), "6C84C0", 0.2);
        g.Rounded(Shape.Box(-20, -80, 40, 82, 8), -20, 20, "8A5A38");
        // Outline of one tier: down the right slope, back along the hem in as many scallops as
        // points, and up the left slope. It serves both the needles and the snow on them.
        Shape Skirt(double tip, double low, double half, int points)
        {
            Shape skirt = new Shape().From(0, tip).Bend(half * 0.3, tip + ((low - tip) * 0.5), half * 0.6, low - 26, half, low - 8);
            for (int i = 1; i <= points; i++)
            {
                double to = half * (1 - (2.0 * i / points));
                // The hem hangs lowest in the middle, like the front of a cone. With 4 points the
                // second scallop ends at 0 and low + 18, the last at -half and low - 8, where the
                // left slope begins.
                double sag = low - 8 + (26 * (1 - (to * to / half / half)));
                skirt.Bend(to + (half * 1.8 / points), sag + 22, to + (half * 0.4 / points), sag + 22, to, sag);
            }

            return skirt.Bend(-half * 0.6, low - 26, -half * 0.3, tip + ((low - tip) * 0.5), 0, tip).Close();
        }

        // From the bottom up, so each tier overlaps the one below. Half widths shrink from 196 to
        // 64 and the scallops from 7 to 3.
        for (int tier = 0; tier < 5; tier++)
        {
            double low = -76 - (tier * 102);
            double half = 196 - (tier * 33);
            double tip = low - 200 + (tier * 21);
            g.Rounded(Skirt(tip, low, half, 7 - tier), -half, half, needles, 2.8);
            // The snow shares the tip but covers only 0.8 of the height and 0.7 of the width, so
            // green shows around it.
            Shape cap = Skirt(tip, tip + ((low - tip) * 0.8), half * 0.7, 5 - (tier / 2));
            g.Draw(cap, Fade.Across(-half * 0.7, half * 0.7, (0, "FFFFFF", 1), (0.5, Roofs.Snow, 1), (1, "C8DCF4", 1)), "8CACCC", 2.2);
        }
    }

    /// <summary>A summer house that people could stand in, with roses around its eaves.</summary>
    public static void SummerHouse(this Scenery s, double x, double y, Tint roof) => s.Stand(x, y, 560, 300, () =>
    {
        using Easel.Held large = s.G.Shrink(Iso.At(x, y), 1.4);
        s.G.Gazebo(x, y, roof);
        for (int i = 0; i <= 16; i++)
        {
            // Half a circle along the front, flattened to half its width to match the view.
            var (sin, cos) = Math.SinCos(i * Math.PI / 16);
            s.G.Posy(Iso.At(x, y, 212) + new Spot(cos * 164, sin * 82), 19, Palette.Rose);
            // Leaves out the five middle places at ground level, so the front stays open to walk
            // in.
            if (i is < 6 or > 10)
            {
                s.G.Posy(Iso.At(x, y, 8) + new Spot(cos * 172, sin * 86), 26, i % 2 == 0 ? Palette.Rose : Palette.Butter);
            }
        }
    });

    /// <summary>Round stones, the largest in the middle.</summary>
    public static void Rocks(this Easel g, double x, double y, double size, bool wet = false)
    {
        using Easel.Held here = g.Standing(x, y, size: size / 100);
        Tint rock = "B4AEB8";
        g.Fill(Shape.Oval(4, 10, 136, 40), wet ? "FFFFFF" : Strokes.Shadow, wet ? 0.7 : 0.16);
        foreach (var (dx, dy, r) in (ReadOnlySpan<(double, double, double)>)[(0, 0, 1), (74, 18, 0.55), (-68, 22, 0.42)])
        {
            using Easel.Held one = g.Standing(new Spot(dx, dy), r);
            // The line width is divided by the stone's own scale, so all three get an outline of
            // the same weight: 2.4 / 0.55 is about 4.4, and scaled by 0.55 it is 2.4 again.
            g.Rounded(
                Shape.Smooth([new(-72, 0), new(-60, -56), new(-18, -92), new(40, -76), new(72, -22), new(58, 12), new(-10, 20)], true, 0.5),
                -70, 70, rock, 2.4 / r);
            g.Fill(Shape.Line(-54, -54, -17, -85, 36, -71, 8, -44).Close(), rock.Light(0.5));
            g.Stroke(Shape.Line(8, -44, 16, -14, 6, 14), rock.Deep, 2.4, 0.6);
        }
    }

    /// <summary>A palm with feathered fronds and coconuts.</summary>
    public static void CocoPalm(this Easel g, double x, double y, double high, double lean)
    {
        using Easel.Held here = g.Standing(x, y, size: high / 600);
        Tint bark = "C8965E";
        for (int i = 0; i < 12; i++)
        {
            // The lean grows with the square of the height, so the trunk leaves the ground
            // upright: halfway up it has moved a quarter of lean, at the twelfth ring all of it.
            // The crown's place at (lean, -516) follows from this, as 12 rings of 43 make 516.
            double a = lean * i * i / 144;
            double b = lean * (i + 1) * (i + 1) / 144;
            double half = 22 - (i * 0.7);
            // Each ring is 48 high but the next starts after 43, so they overlap and leave no
            // gaps.
            Shape ring = new Shape().From(a - half + 3, -i * 43).Bend(a - 8, 10 - (i * 43), a + 8, 10 - (i * 43), a + half - 3, -i * 43)
                .To(b + half, (-i * 43) - 48).To(b - half, (-i * 43) - 48);
            g.Rounded(ring.Close(), a - half, a + half, bark);
        }

        var top = new Spot(lean, -516);
        // The fronds that point up are dark and come first; the sideways and hanging ones are
        // lighter and fall in front of them.
        foreach (double angle in (ReadOnlySpan<double>)[-108, -68, -146, -32, 182, 0, 146, 38])
        {
            g.Frond(top, angle, 220, angle is < -20 ? Foliage.Dark : Foliage.Green);
        }

        foreach (var (dx, dy) in (ReadOnlySpan<(double, double)>)[(-15, 14), (15, 16), (0, 30)])
        {
            g.Ball(top + new Spot(dx, dy), 15, "A06C40");
        }
    }

    /// <summary>A long leaf with a notched edge that droops towards its tip; the angle is in degrees, 0 to the right.</summary>
    public static void Frond(this Easel g, Spot root, double angle, double length, Tint green)
    {
        var (sin, cos) = Math.SinCos(angle * Math.PI / 180);
        // The first term follows the angle, the second lifts the leaf and the third bends it down.
        // At angle 0 it rises until t 0.3, is level with the root again at 0.6 and ends 0.2 of its
        // length lower.
        Spot Rib(double t) => root + (new Spot(cos * t, (sin * t * 0.8) - (0.3 * t) + (0.5 * t * t)) * length);
        List<Spot> Side(double sign)
        {
            var edge = new List<Spot>();
            for (int i = 0; i < 7; i++)
            {
                double t = (i + 0.6) / 7.4;
                Spot way = Rib(t + 0.05) - Rib(t);
                // Stands at right angles to the rib. Dividing by the length of way leaves only its
                // direction, and the sine makes the leaf widest near the middle and narrow at both
                // ends.
                Spot across = new Spot(-way.Y, way.X) * (sign * length * 0.17 * Math.Sin((t * 2.7) + 0.25) / way.Length);
                // A point at 0.6 of the width followed by one at full width further out gives the
                // notches, two points for each of the seven teeth.
                edge.Add(Rib(t) + (across * 0.6));
                edge.Add(Rib(t + 0.11) + across);
            }

            return edge;
        }

        Shape rib = Shape.Smooth([root, Rib(0.25), Rib(0.5), Rib(0.75), Rib(1)], false);
        // Picks the side that faces up. A leaf that points left has its sides swapped, so the sign
        // changes with the cosine.
        double upper = cos < 0 ? 1 : -1;
        // Out along one side, around the tip just past the rib's end, and back along the other
        // side in reverse; without the reversal the outline would cross itself.
        Shape whole = Shape.Polygon([root, .. Side(1), Rib(1.08), .. Enumerable.Reverse(Side(-1))]);
        g.Fill(whole, green);
        // The lighter half returns from the tip along points of the rib, so the edge of the light
        // follows the middle of the leaf.
        g.Fill(Shape.Polygon([root, .. Side(upper), Rib(1.08), Rib(0.75), Rib(0.5), Rib(0.25)]), green.Mix("F0F8A8", 0.32));
        g.Stroke(whole, green.Ink, 2.2);
        g.Stroke(rib, green.Ink, 1.8, 0.5);
    }

    /// <summary>A rosette of fronds around a red flower.</summary>
    public static void Fern(this Easel g, double x, double y, double size, Tint flower, double up = 0)
    {
        Spot root = Iso.At(x, y, up + 8);
        foreach (double angle in (ReadOnlySpan<double>)[-100, -66, -134, -28, -166])
        {
            // The whole part of x picks the green, so ferns on neighbouring cells differ while all
            // fronds of one fern match.
            g.Frond(root, angle, size, (int)x % 2 == 0 ? Foliage.Lime : Foliage.Dark);
        }

        // The flowers come after the fronds, so they sit in front of the rosette.
        g.Bloom(root.X - 12, root.Y - 12, 19, flower);
        g.Bloom(root.X + 20, root.Y - 26, 15, flower);
    }
}
