/*
 * Adds drawing methods to Easel for things that hang on a wall or stand against it. Most move the
 * origin to a point on the face with OnWall and draw from there, with y growing downwards, until
 * the held state is given back at the end of the method. Board and Casement also clip what their
 * callback paints and lay the frame on afterwards; Picture and Menu are built on Board, and
 * Skyline is meant as the view inside a Casement. Ledge, Sconce and Bulbs work with points on the
 * face or the canvas and leave the origin alone.
 */
namespace Pelmora.Artwork.Places.Indoors;

/// <summary>What hangs on walls. Sizes are in pixels; what a frame holds is painted in plain pixels around its middle.</summary>
internal static class Decor
{
    private static readonly Tint brass = "E5B65C";

    /// <summary>Anything in a frame: a picture, a board, a poster.</summary>
    public static void Board(
        this Easel g, Facade face, double along, double up, double wide, double high, Tint frame, Tint ground, Action paint)
    {
        using Easel.Held flat = g.OnWall(face, along, up);
        Shape inside = Shape.Box(-wide / 2, -high / 2, wide, high, 4);
        // The shadow goes under the ground, which then hides the part of it that falls inside the
        // frame.
        g.Stroke(inside.Shift(3, 6), "3A2440", 13, 0.18);
        g.Fill(inside, ground);
        // The callback may paint past the edges. The clip must end before the frame is drawn, or
        // the outer half of the frame would be cut away too.
        using (g.Clip(inside))
        {
            paint();
        }

        g.Rod(inside, frame, 8);
    }

    /// <summary>
    /// The frame is a fifth higher than it is wide: 84 gives 84 by 100.8.
    /// </summary>
    public static void Picture(this Easel g, Facade face, double along, double up, string icon, Tint ground, double size = 84) =>
        g.Board(face, along, up, size, size * 1.2, brass, ground, () =>
        {
            g.Dot(default, size * 0.42, ground.Light(0.6));
            g.Icon(icon, default, size * 0.72);
        });

    /// <summary>A slate with one dish and its price in each line.</summary>
    public static void Menu(this Easel g, Facade face, double along, double up, params string[] dishes) =>
        g.Board(face, along, up, 150, (dishes.Length * 40) + 16, Palette.Wood, "3F5A58", () =>
        {
            for (int i = 0; i < dishes.Length; i++)
            {
                // Centres the lines on the slate. Three dishes lie at -40, 0 and 40 on a slate 136
                // high; a single dish lies at 0.
                double y = (i - ((dishes.Length - 1) / 2.0)) * 40;
                g.Icon(dishes[i], new Spot(-48, y), 38);
                g.Writing(-22, y - 5, 62, 2, "F4F1E6", 11);
                g.Dot(new Spot(55, y), 7, Palette.Butter);
            }
        });

    /// <summary>A window whose sill lies at <paramref name="low"/>; the view is painted upwards from the middle of the sill.</summary>
    public static void Casement(
        this Easel g, Facade face, double along, double low, double wide, double high,
        Tint frame, Action view, bool arch = false, Tint? curtain = null)
    {
        using Easel.Held flat = g.OnWall(face, along, low);
        double w = wide / 2;
        // Height at which the arch begins, negative because up is negative. With wide 100 and high
        // 160 it is -110. The curve's handles lie 1.33 times the half width above that, which
        // brings its top to almost exactly -160. An arch therefore needs a height of at least half
        // its width.
        double spring = arch ? w - high : -high;
        Shape pane = arch
            ? new Shape().From(-w, 0).To(-w, spring).Bend(-w, spring - (w * 1.33), w, spring - (w * 1.33), w, spring).To(w, 0).Close()
            : Shape.Box(-w, -high, wide, high);
        g.Fill(pane, Fade.Along(0, -high, 0, 0, (0, "8FCFF0", 1), (1, "E9F7FB", 1)));
        using (g.Clip(pane))
        {
            // The view goes first, so that the gleam, the inner shadow and the bars lie over it as
            // they would on glass.
            view();
            g.Stroke(Shape.Line(-w, -high * 0.3, w, -high * 0.85), "FFFFFF", 24, 0.2);
            g.Stroke(pane.Shift(5, 7), "34507A", 10, 0.2);
            g.Rod(Shape.Line(0, 0, 0, -high), frame, 5);
            g.Rod(Shape.Line(-w, arch ? spring : -high * 0.66, w, arch ? spring : -high * 0.66), frame, 5);
        }

        g.Rod(pane, frame, 11);
        g.Tile(-w - 14, 0, wide + 28, 14, frame);
        // Everything below is for curtains. Without a cloth the window is finished here, and no
        // brass rod is drawn.
        if (curtain is not { } cloth)
        {
            return;
        }

        double top = -high - 16;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The edge away from the window, 24 past the pane. Multiplying by side mirrors the
            // left curtain into the right one.
            double outer = side * (w + 24);
            // One hanging line of the cloth, gathered at the tie and falling to 26 below the sill.
            // A part of 1 gives the inner edge, and smaller parts give lines nearer the outer
            // edge, so the creases at 0.35 and 0.68 follow the same sweep.
            Shape Fold(double part) => new Shape().From(outer - (side * w * 0.75 * part), top)
                .Bend(outer - (side * w * 0.7 * part), -high * 0.6, outer - (side * 40 * part),
                    -high * 0.42, outer - (side * 20 * part), -high * 0.3)
                .To(outer - (side * 36 * part), 26);
            g.Draw(Fold(1).To(outer, 26).To(outer, top).Close(),
                Fade.Across(outer, outer - (side * w * 0.7), (0, cloth.Right, 1), (1, cloth.Top, 1)), cloth.Ink, 2);
            g.Stroke(Fold(0.35).Add(Fold(0.68)), cloth.Ink, 1.8, 0.4);
            g.Rod(Shape.Line(outer, -high * 0.32, outer - (side * 20), -high * 0.29), brass, 6);
        }

        // Drawn last to cover the upper edge of both curtains, and 10 longer than they reach on
        // each side.
        g.Rod(Shape.Line(-w - 34, top, w + 34, top), brass, 6);
    }

    /// <summary>For a window: a cloud over a row of roofs.</summary>
    public static void Skyline(this Easel g, int seed, double tall, params Tint[] walls)
    {
        // The picks come in a fixed order: first the cloud, then a height and a wall colour for
        // each house. One more pick in between would change all the houses after it.
        var scatter = new Pick("skyline" + seed);
        double cloud = scatter.Between(-50, 50);
        g.Fill(Shape.Box(cloud - 44, -tall - 34, 88, 18, 9).Add(Shape.Oval(cloud - 6, -tall - 34, 24, 15)), "FFFFFF", 0.9);
        // Eight houses from -170 to 195, whatever the width of the window. The window's clip has
        // to cut off what is too much.
        for (double x = -170; x < 170; x += 46)
        {
            double high = tall * scatter.Between(0.4, 1);
            Tint wall = scatter.Of(walls);
            g.Fill(Shape.Box(x, -high, 43, high), wall);
            g.Fill(Shape.Box(x - 2, -high - 5, 47, 7), wall.Shade(0.5));
            // Rows of windows from 10 under the roof down to just above the ground. A house 60
            // high gets three, at -50, -31 and -12.
            for (double y = 10 - high; y < -8; y += 19)
            {
                g.Fill(Shape.Box(x + 8, y, 10, 10).Add(Shape.Box(x + 25, y, 10, 10)), wall.Light(0.7));
            }
        }
    }

    /// <summary>A shelf; <paramref name="stock"/> stands one thing on each place, given its number.</summary>
    public static void Ledge(this Easel g, Facade face, double from, double to, double up, Tint wood, double step, Action<Spot, int> stock)
    {
        g.Fill(face.Panel(from, up - 30, to, up), "3A2440", 0.14);
        g.Inked(Shape.Polygon(face.At(from, 0, up), face.At(to, 0, up), face.At(to, 1.8, up), face.At(from, 1.8, up)), wood.Top);
        g.Inked(Shape.Polygon(face.At(from, 1.8, up), face.At(to, 1.8, up), face.At(to, 1.8, up - 8), face.At(from, 1.8, up - 8)), wood);
        // Numbering starts from the shelf's own position, so shelves at different heights do not
        // all begin with the same thing. The stock callback must expect any number from zero up
        // and bring it into range itself.
        int number = (int)Math.Abs(from + up);
        // From 0 to 10 with a step of 2 this gives 1.2, 3.2, 5.2, 7.2 and 9.2. Things stand at
        // 0.9, half the depth of the board.
        for (double a = from + (step * 0.6); a < to - (step * 0.3); a += step)
        {
            stock(face.At(a, 0.9, up), number++);
        }
    }

    public static void Sconce(this Easel g, Facade face, double along, double up, Tint light)
    {
        Spot at = face.At(along, 0.8, up);
        g.Glow(at, 110, 130, light, 0.6);
        // The bracket curves back to the wall. Only X is taken from the point on the wall, as
        // height does not change X; Y is counted from the lamp.
        g.Rod(Shape.Curve(at.X, at.Y, at.X, at.Y + 26, face.At(along, 0, 0).X, at.Y + 22), brass, 5);
        g.Draw(Shape.Line(at.X - 12, at.Y - 24, at.X + 12, at.Y - 24, at.X + 21, at.Y + 8, at.X - 21, at.Y + 8).Close(),
            light.Light(0.5), brass.Ink, 2);
    }

    public static void Clock(this Easel g, Facade face, double along, double up, Tint rim, double hour = 10)
    {
        using Easel.Held flat = g.OnWall(face, along, up);
        g.Dot(default, 32, Palette.White);
        g.Rod(Shape.Oval(0, 0, 33, 33), rim, 7);
        for (int i = 0; i < 12; i++)
        {
            g.Dot(Touches.Round(i / 12.0, 23), 1.8, Palette.Graphite);
        }

        // Turns are counted from the right-hand side, so a quarter is taken off to put 12 at the
        // top: hour 3 gives 0 and points right. The long hand stays upright, so a broken hour
        // moves only the short one.
        Spot hand = Touches.Round((hour / 12) - 0.25, 14);
        g.Stroke(Shape.Line(hand.X, hand.Y, 0, 0, 0, -21), Palette.Graphite, 3.6);
    }

    /// <summary>A double door, higher than a person, with a window in each leaf.</summary>
    public static void Doorway(this Easel g, Facade face, double along, Tint leaf, Tint frame, Tint glass)
    {
        using Easel.Held flat = g.OnWall(face, along, 0);
        // The frame shows 14 at both sides and above, since the two leaves together are 196 wide
        // and 312 high. The leaves meet at x = 0, with a handle 9 to either side.
        g.Tile(-112, -326, 224, 326, frame);
        foreach (double x in (ReadOnlySpan<double>)[-98, 0])
        {
            g.Tile(x, -312, 98, 312, leaf);
            g.Tile(x + 16, -292, 66, 150, glass, 12);
            g.Stroke(Shape.Line(x + 26, -200, x + 70, -266), "FFFFFF", 9, 0.4);
            g.Tile(x + 16, -112, 66, 88, leaf.Top);
            g.Rod(Shape.Line(x < 0 ? -9 : 9, -160, x < 0 ? -9 : 9, -116), brass, 4);
        }
    }

    /// <summary>A string of warm bulbs.</summary>
    public static void Bulbs(this Easel g, Spot from, Spot to, double sag, params Tint[] lights)
    {
        // Number of stretches of wire, never under 2, so even the shortest string has a bulb. A
        // length of 220 gives 7 stretches and 6 bulbs, as both ends stay bare.
        int count = (int)((to - from).Length / 44) + 2;
        Spot[] wire = [.. Enumerable.Range(0, count + 1).Select(i => Spot.Slack(from, to, sag, (double)i / count))];
        g.Stroke(Shape.Smooth(wire, false), "4A4658", 2.4);
        for (int i = 1; i < count; i++)
        {
            Spot at = wire[i] + new Spot(0, 8);
            // At least one light must be given, since a remainder by zero throws. Counting starts
            // at 1, so with several lights the first bulb takes the second colour.
            Tint light = lights[i % lights.Length];
            g.Glow(at, 30, 30, light, 0.7);
            g.Draw(Shape.Oval(at.X, at.Y, 6, 7.5), light.Light(0.45), light.Deep, 1.5);
        }
    }
}
