/*
 * Paints the inside of a room onto an Easel: the two far walls, what is fixed to them, and a rug.
 * Walls calls Wall once for each side and then adds the top and the ends, while the fittings take
 * a Facade, so that the same code serves either wall. Lengths along a wall share the scale of the
 * floor, but heights have a much finer one: a door is 7 wide and 290 high. Nothing is kept between
 * calls except the constant frame tint. What is drawn later covers what is there, so a wall has to
 * come before its fittings.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>The two far walls of a room, and what hangs on them.</summary>
internal static class Interior
{
    /// <summary>
    /// Shared by the rails of a wall, the windows and the doors, so a change here recolours them
    /// all together.
    /// </summary>
    private static readonly Tint frame = "FFF6E4";

    /// <summary>The left wall stands along x0 from y0 to y1, the right one along y0 from x0 to x1.</summary>
    public static void Walls(this Easel g, double x0, double y0, double x1, double y1, double high, Tint paint, Tint panel)
    {
        Wall(g, Facade.AlongY(x0), y0, y1, high, paint, panel);
        // The right wall takes the same two tints, shaded by 0.16, which sets the two sides apart
        // at the corner.
        Wall(g, Facade.AlongX(y0), x0, x1, high, paint.Shade(0.16), panel.Shade(0.16));
        Tint cap = "FFF8E8";
        const double Thick = 0.9;
        // The top is one L-shaped band that grows outwards from x0 and y0 by Thick, so the floor
        // inside keeps its full size. It follows both walls so that its outline lies over theirs
        // along the upper edge.
        g.Draw(
            Shape.Polygon(
                Iso.At(x0, y0, high), Iso.At(x0, y1, high), Iso.At(x0 - Thick, y1, high), Iso.At(x0 - Thick, y0 - Thick, high), Iso.At(x1, y0 - Thick, high), Iso.At(x1, y0, high)),
            cap, "8A5A34", 2.6);
        // This strip and the next close the ends of the walls at y1 and x1, joining the band above
        // to the floor.
        g.Draw(Shape.Polygon(Iso.At(x0 - Thick, y1), Iso.At(x0, y1), Iso.At(x0, y1, high), Iso.At(x0 - Thick, y1, high)), paint.Top, "8A5A34", 2.4);
        g.Draw(Shape.Polygon(Iso.At(x1, y0 - Thick), Iso.At(x1, y0), Iso.At(x1, y0, high), Iso.At(x1, y0 - Thick, high)), paint.Right, "8A5A34", 2.4);
    }

    public static void Wall(this Easel g, Facade face, double from, double to, double high, Tint paint, Tint panel)
    {
        Shape all = face.Panel(from, 0, to, high);
        g.Fill(all, paint);
        // The loops below step by 6 whatever the length of the wall, so their last stripe or field
        // may run past its end. The clip cuts it off there.
        using (g.Clip(all))
        {
            // Stripes are 3 wide with gaps of 3. On a wall from 0 to 20 they start at 0, 6, 12 and
            // 18, and the last is cut at 20. They start at height 100, where the panelling ends.
            for (double a = from; a < to; a += 6)
            {
                g.Fill(face.Panel(a, 100, a + 3, high), paint.Light(0.35), 0.55);
            }

            g.Fill(face.Panel(from, 0, to, 100), panel);
            // Each field is 4.6 wide, with 1.4 between two of them: from 0, the first goes from 1
            // to 5.6 and the next from 7 to 11.6.
            for (double a = from + 0.6; a < to; a += 6)
            {
                Shape field = face.Panel(a + 0.4, 30, a + 5, 86, 4);
                g.Fill(field, panel.Light(0.3), 0.7);
                g.Stroke(field, panel.Ink, 1.5, 0.4);
            }

            // The rail reaches from 96 to 106 and so hides the joint at 100 between stripes and
            // panelling. It has to come after both.
            g.Fill(face.Panel(from, 96, to, 106), frame);
            g.Stroke(face.Line(from, 96, to, 96), panel.Ink, 1.8, 0.5);
            g.Fill(face.Panel(from, 0, to, 18), frame.Shade(0.2));
            g.Stroke(face.Line(from, 18, to, 18), panel.Ink, 1.8, 0.5);
            g.Fill(face.Panel(from, high - 15, to, high), frame.Shade(0.1));
            g.Stroke(face.Line(from, high - 15, to, high - 15), paint.Ink, 1.6, 0.4);
        }

        // Drawn once the clip is gone, as the outer half of the line would be lost inside it.
        g.Stroke(all, "8A5A34", 2.4);
    }

    /// <summary>A window with the sky in it, and curtains if wanted.</summary>
    public static void Skylight(this Easel g, Facade face, double middle, double width, double low, double high, Tint? curtain = null)
    {
        Shape pane = face.Panel(middle - width / 2, low, middle + width / 2, high, 8);
        Spot from = face.At(middle, 0, high);
        Spot to = face.At(middle, 0, low);
        // Both strokes run along the edge of the pane, and the sky then covers their inner halves.
        // Outside remain 5 of frame and 2 of ink.
        g.Stroke(pane, frame.Ink, 14);
        g.Stroke(pane, frame, 10);
        g.Fill(pane, Fade.Along(from.X, from.Y, to.X, to.Y, (0, "A9DDF2", 1), (0.7, "DDF3FB", 1), (1, "CFE8BC", 1)));
        using (g.Clip(pane))
        {
            // The hills reach below the pane and are cut by the clip. Lay puts a shape given in
            // wall measures, along and up, onto the slanted face.
            g.Fill(face.Lay(Shape.Oval(middle - width * 0.2, low + 6, width * 0.42, 28)), "9CCB86");
            g.Fill(face.Lay(Shape.Oval(middle + width * 0.36, low + 2, width * 0.34, 34)), "86BF7C");
            g.Fill(face.Lay(Shape.Oval(middle - width * 0.1, high - 34, width * 0.24, 10)), "FFFFFF", 0.85);
            g.Fill(face.Lay(Shape.Oval(middle + width * 0.04, high - 28, width * 0.16, 10)), "FFFFFF", 0.85);
        }

        g.Stroke(face.Line(middle, low, middle, high), frame, 6);
        g.Stroke(face.Line(middle - width / 2, low + (high - low) * 0.6, middle + width / 2, low + (high - low) * 0.6), frame, 5);
        g.Draw(face.Panel(middle - width / 2 - 0.6, low - 14, middle + width / 2 + 0.6, low - 4, 2), frame, frame.Ink, 1.8);
        // Without a cloth the window ends here, and the curtain rod is left out too.
        if (curtain is not { } cloth)
        {
            return;
        }

        // The sign mirrors one curtain into two. With middle 20 and width 10, the left one hangs
        // from 14.1 to 17.8 and the right one from 22.2 to 25.9, and both narrow towards the
        // outside further down.
        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            double outer = middle + side * (width / 2 + 0.9);
            double inner = middle + side * width * 0.22;
            Shape drape = face.Lay(new Shape().From(outer, high + 12).To(inner, high + 12).Bend(inner + side * 0.4, high - 40, outer - side * 0.8, low + 30, outer - side * 0.7, low - 6).To(outer, low - 6).Close());
            g.Draw(drape, cloth, cloth.Ink, 2);
            g.Stroke(face.Lay(new Shape().From((outer + inner) / 2, high + 8).Bend((outer + inner) / 2, high - 40, outer - side * 0.5, low + 40, outer - side * 0.4, low)), cloth.Ink, 1.6, 0.45);
        }

        // The rod comes last so that it covers the upper edges of the curtains, and it reaches 0.3
        // beyond them at each end.
        g.Stroke(face.Line(middle - width / 2 - 1.2, high + 13, middle + width / 2 + 1.2, high + 13), "A9774A", 7);
    }

    /// <summary>A framed picture: hills, a sea, or a bunch of flowers.</summary>
    public static void Framed(this Easel g, Facade face, double middle, double width, double low, double high, int kind)
    {
        // The kind chooses colours only; hills and sun keep their places. Kinds repeat after
        // three, so 4 looks like 1. A negative kind that is no multiple of three has a negative
        // remainder and takes the last background.
        Shape inside = face.Panel(middle - width / 2, low, middle + width / 2, high, 3);
        Tint wood = Palette.Honey;
        g.Stroke(inside, wood.Ink, 13);
        g.Stroke(inside, wood, 9);
        g.Fill(inside, kind % 3 == 0 ? "BFE4F0" : kind % 3 == 1 ? "FBE3C0" : "E9D8F0");
        using (g.Clip(inside))
        {
            Tint hill = kind % 3 == 1 ? Palette.Coral : "86BF7C";
            g.Fill(face.Lay(Shape.Oval(middle - width * 0.2, low, width * 0.5, (high - low) * 0.4)), hill);
            g.Fill(face.Lay(Shape.Oval(middle + width * 0.3, low - 4, width * 0.45, (high - low) * 0.55)), hill.Light(0.4));
            g.Fill(face.Lay(Shape.Oval(middle + width * 0.18, high - (high - low) * 0.28, 0.45, 9)), Palette.Butter);
        }
    }

    /// <summary>A board with things on it, fixed to a wall.</summary>
    public static void Shelf(this Easel g, Facade face, double from, double to, double up, string seed)
    {
        // Each thing takes its colour, height, form and then the step to the next from this one
        // sequence. A draw added or moved changes everything after it on the shelf.
        var scatter = new Pick(seed);
        Tint wood = Palette.Wood;
        g.Draw(Shape.Polygon(face.At(from, 0, up), face.At(to, 0, up), face.At(to, 1.5, up), face.At(from, 1.5, up)), wood.Top, wood.Ink, 2);
        // A shelf 10 long holds six to nine things, and one of 1.2 or less stays empty.
        for (double a = from + 0.7; a < to - 0.5; a += scatter.Between(1.0, 1.7))
        {
            Tint colour = scatter.Of<Tint>(Palette.Coral, Palette.Butter, "7CC3DE", Palette.Mint, Palette.Lilac, Palette.Rose, "FFF1DA");
            double high = scatter.Between(18, 46);
            Spot p = face.At(a, 0.7, up);
            if (scatter.Next(2) == 0)
            {
                g.Draw(Shape.Box(p.X - 9, p.Y - high, 18, high, 5), Fade.Across(p.X - 9, p.X + 9, (0, colour.Top, 1), (1, colour.Right, 1)), colour.Ink, 1.8);
                // The lid starts 5 above the jar and is 6 high, so it overlaps the jar by 1 and
                // leaves no gap.
                g.Fill(Shape.Box(p.X - 6, p.Y - high - 5, 12, 6, 2), Palette.Brown);
            }
            else
            {
                g.Draw(new Shape().From(p.X - 6, p.Y - high).Bend(p.X - 16, p.Y - high * 0.6, p.X - 12, p.Y, p.X - 7, p.Y).To(p.X + 7, p.Y).Bend(p.X + 12, p.Y, p.X + 16, p.Y - high * 0.6, p.X + 6, p.Y - high).Close(), colour, colour.Ink, 1.8);
            }
        }

        g.Draw(Shape.Polygon(face.At(from, 1.5, up), face.At(to, 1.5, up), face.At(to, 1.5, up - 9), face.At(from, 1.5, up - 9)), wood, wood.Ink, 2);
    }

    /// <summary>A door in a wall, with panes in its upper half.</summary>
    public static void Entry(this Easel g, Facade face, double middle, Tint door, double wide = 7)
    {
        Shape leaf = face.Panel(middle - wide / 2, 0, middle + wide / 2, 290, 6);
        g.Stroke(leaf, frame.Ink, 18);
        g.Stroke(leaf, frame, 13);
        g.Draw(leaf, face.Tone(door), door.Ink, 2.4);
        // At the usual width of 7 the two columns of panels run from 0.49 to 3.01 on either side
        // of the middle. That leaves a bar between them, where the knob sits at 0.42, at a height
        // between the lower and the upper panels.
        foreach (double side in (ReadOnlySpan<double>)[-0.25, 0.25])
        {
            g.Draw(face.Panel(middle + wide * side - wide * 0.18, 136, middle + wide * side + wide * 0.18, 266, 6), "CDEBF5", door.Ink, 2.2);
            g.Draw(face.Panel(middle + wide * side - wide * 0.18, 26, middle + wide * side + wide * 0.18, 112, 6), face.Tone(door.Light(0.3)), door.Ink, 1.8);
        }

        g.Ball(face.At(middle + wide * 0.06, 0.1, 124), 6, Palette.Butter, 1.6);
    }

    /// <summary>A flat rug that people walk over.</summary>
    public static void Carpet(this Easel g, double x0, double y0, double x1, double y1, Tint cloth, Tint border)
    {
        Shape all = Grounds.Area(x0, y0, x1, y1, 0.5);
        g.Fill(all, border);
        g.Stroke(all, border.Ink, 2.4);
        g.Fill(Grounds.Area(x0 + 1.4, y0 + 1.4, x1 - 1.4, y1 - 1.4, 0.4), cloth);
        g.Stroke(Grounds.Area(x0 + 2.2, y0 + 2.2, x1 - 2.2, y1 - 2.2, 0.4), border, 4, 0.8);
        // Dots keep 6 from the first edges and more than 3 from the far ones: a rug 20 long has
        // them at 6 and 12, but not at 18.
        for (double x = x0 + 6; x < x1 - 3; x += 6)
        {
            for (double y = y0 + 6; y < y1 - 3; y += 6)
            {
                g.Fill(Grounds.Area(x - 0.6, y - 0.6, x + 0.6, y + 0.6, 0.2), cloth.Light(0.7), 0.9);
            }
        }
    }
}
