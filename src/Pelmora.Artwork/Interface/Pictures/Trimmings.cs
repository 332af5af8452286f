/*
 * Draws the ornaments that dress a panel: cords with things on them, a head strip, a speech plate,
 * a hint card and spotted cloth. Flags leaves its cord to Hang, which works out the hanging points
 * and hands them back through a callback; Strand and Garland draw cords of their own. The one
 * thing they share is a fixed list of bright hues, taken in turn by index, so the colours depend
 * only on position. Nothing is remembered between calls.
 */
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>What makes a panel a certain window's: a coloured head, spotted cloth, a garland.</summary>
public static class Trimmings
{
    /// <summary>
    /// Flags also uses these as its default row, so a name that Hue doesn't know would be looked up
    /// there as an icon.
    /// </summary>
    private static readonly string[] bright = ["coral", "butter", "leaf", "sky", "lilac"];

    /// <summary>A cord that hangs down, with the things named on it and beads between them.</summary>
    public static void Strand(SKCanvas canvas, SKRect at, string[] things)
    {
        // The height is shared equally, so at least one thing is needed. With three things on 300
        // the centres lie at 50, 150 and 250, the beads at 0, 100 and 200, and the cord ends at
        // 250, behind the last thing.
        float step = at.Height / things.Length;
        float size = Math.Min(at.Width, step) * 0.86f;
        Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{at.MidX} {at.Top}V{at.Bottom - (step / 2)}")),
            Hue.Of("honey").Light, 2.4f);
        foreach ((int i, string thing) in things.Index())
        {
            float y = at.Top + ((i + 0.5f) * step);
            Felt.Shape(canvas, Felt.Oval(at.MidX, y - (step / 2), 3.6f, 3.6f), Hue.Of(bright[i % bright.Length]), 1, 1.4f);
            IconBook.Draw(canvas, thing, at.MidX, y, size, i % 2 == 0 ? -6 : 6);
        }
    }

    /// <summary>Small flags on a sagging cord, in the colours named, with the icons named between them.</summary>
    public static void Flags(SKCanvas canvas, SKRect at, params string[] row)
    {
        string[] things = row.Length > 0 ? row : bright;
        // The 24 is the 2 above the cord and a flag's 20, with 2 to spare, so that the lowest flag
        // stays inside the rectangle.
        Hang(canvas, new(at.Left, at.Top + 2), at.Width, arcs: 1, each: 8, sag: at.Height - 24, (x, y, i) =>
        {
            string thing = things[i % things.Length];
            // A name that is known as a hue becomes a flag even if an icon has the same name.
            if (Hue.Exists(thing))
            {
                Pennant(canvas, x, y, thing);
            }
            else
            {
                IconBook.Draw(canvas, thing, x, y + 11, 24);
            }
        });
    }

    /// <summary>Draws a cord that sags in arcs, and calls for each of the points where something hangs on it.</summary>
    public static void Hang(SKCanvas canvas, SKPoint from, float width, int arcs, int each, float sag, Action<float, float, int> draw)
    {
        float span = width / arcs;
        for (int arc = 0; arc < arcs; arc++)
        {
            // A quadratic curve dips half as far as its control point, so the control lies at
            // twice the sag.
            string cord = FormattableString.Invariant($"M{from.X + (arc * span)} {from.Y}q{span / 2} {2 * sag} {span} 0");
            Felt.Line(canvas, Felt.Parse(cord), Felt.Warm, 1.8f);
            for (int i = 0; i < each; i++)
            {
                float t = (i + 0.5f) / each;
                // This is the cord's own equation, so things hang exactly on it: at t = 0.5 the
                // drop is the full sag. The half step in t keeps them off the ends, and the index
                // runs on over the arcs, so with 8 each the second arc starts at 8.
                draw(from.X + ((arc + t) * span), from.Y + (4 * sag * t * (1 - t)), (arc * each) + i);
            }
        }
    }

    public static void Pennant(SKCanvas canvas, float x, float y, string hue) =>
        Felt.Shape(canvas, Felt.Parse(FormattableString.Invariant($"M{x - 9} {y}H{x + 9}L{x} {y + 20}Z")), Hue.Of(hue), 2, 1.5f);

    /// <summary>A strip of felt along a panel's upper edge, under a white title.</summary>
    public static void Head(SKCanvas canvas, SKRect at, Hue hue)
    {
        (float left, float right, float top) = (at.Left + 13, at.Right - 13, at.Top + 13);
        using SKPath head = Felt.Parse(FormattableString.Invariant(
            $"M{left} {at.Bottom}V{top + 13}Q{left} {top} {left + 13} {top}H{right - 13}Q{right} {top} {right} {top + 13}V{at.Bottom}Z"));
        Felt.Fill(canvas, head, hue.Base);
        // The strip covers the last 4 pixels of the head and comes before the outline, which must
        // stay on top of it.
        Felt.Fill(canvas, Felt.Rect(at.Left + 13, at.Bottom - 4, at.Width - 26, 4, 0), hue.Shadow);
        Felt.Line(canvas, head, hue.Line, 2.2f);
        foreach (float y in (float[])[top + 5, at.Bottom - 9])
        {
            Felt.Seam(canvas, Felt.Parse(FormattableString.Invariant($"M{left + 9} {y}H{right - 9}")),
                hue.Light.WithAlpha(190), 1.8f, 6, 5);
        }
    }

    /// <summary>A sewn speech plate under white words. Its tail points up at the speaker, who stands at the left.</summary>
    public static void Speech(SKCanvas canvas, SKRect at)
    {
        const float Tail = 13;
        Hue blue = Hue.Of("blue");
        var cloth = new Hue(blue.Base, blue.Shadow, new SKColor(0xFF23638F), blue.Line);
        using SKPath plate = Felt.Rect(at.Left, at.Top + Tail, at.Width, at.Height - Tail, 24);
        using SKPath tail = Felt.Parse(FormattableString.Invariant($"M{at.Left + 130} {at.Top + Tail + 4}q2 -12 -8 -22q30 2 44 22z"));
        using SKPath whole = plate.Op(tail, SKPathOp.Union);
        Felt.Fill(canvas, Felt.Moved(plate, 2, 5), blue.Line.WithAlpha(50));
        // Plate and tail are joined into one path so that no line runs between them. The tail's
        // foot lies 4 inside the plate for that, and its tip rises 5 above the rectangle.
        Felt.Shape(canvas, whole, cloth);
        Felt.Seam(canvas, Felt.Rect(at.Left + 8, at.Top + Tail + 8, at.Width - 16, at.Height - Tail - 16, 17), blue.Light.WithAlpha(170));
    }

    /// <summary>A card that shows what to tap, or what one gets in the end.</summary>
    public static void Hint(SKCanvas canvas, SKRect at, string icon, bool reached)
    {
        Joinery.Frame(canvas, at, 20, 8);
        float size = at.Width * 0.62f;
        // The picture sits 12 above the middle to make room for the small tick or tap at its lower
        // right.
        SKRect place = SKRect.Create(at.MidX - (size / 2), at.MidY - (size / 2) - 12, size, size);
        if (reached)
        {
            Marks.Rays(canvas, SKRect.Create(at.Left + 14, place.MidY - (at.Width / 2) + 14, at.Width - 28, at.Width - 28),
                Hue.Of("butter"));
            IconBook.Draw(canvas, icon, place.MidX, place.MidY, size * 0.84f);
            IconBook.Draw(canvas, "tick", place.Right - 6, place.Bottom + 12, size * 0.46f);
            return;
        }

        Joinery.Token(canvas, place);
        IconBook.Draw(canvas, icon, place.MidX, place.MidY, size * 0.62f);
        IconBook.Draw(canvas, "tap", place.Right - 10, place.Bottom + 6, size * 0.54f, -18);
    }

    public static void Spots(SKCanvas canvas, SKRect at, Hue hue)
    {
        // Odd rows are shifted by 31, half a column. On 200 by 100 there are two rows of three: at
        // 24, 86 and 148, then at 55, 117 and 179.
        for (int row = 0; row * 46 < at.Height - 20; row++)
        {
            for (int column = 0; column * 62 < at.Width - 40; column++)
            {
                Felt.Fill(canvas, Felt.Oval(at.Left + 24 + (column * 62) + (row % 2 * 31), at.Top + 20 + (row * 46), 7, 7),
                    hue.Light.WithAlpha(120));
            }
        }
    }

    /// <summary>A string of little lamps.</summary>
    public static void Garland(SKCanvas canvas, SKRect at)
    {
        // An arc is at least 160 wide, except that there are never fewer than two: 500 gives
        // three, 300 gives two.
        int arcs = Math.Max(2, (int)(at.Width / 160));
        float width = at.Width / arcs;
        for (int i = 0; i < arcs; i++)
        {
            float x = at.Left + (i * width);
            Felt.Line(
                canvas,
                Felt.Parse(FormattableString.Invariant($"M{x} {at.Top + 4}Q{x + (width / 2)} {at.Bottom - 6} {x + width} {at.Top + 4}")),
                Hue.Of("leaf").Line, 3);
            for (int j = 1; j < 5; j++)
            {
                float t = j / 5f;
                // This follows the curve above, whose control point lies Height - 10 below its
                // ends. At height 50 and t = 0.4 the drop is 19.2. The lamp's centre is 8 lower,
                // its own half height, so its top touches the cord.
                float y = at.Top + 4 + (2 * t * (1 - t) * (at.Height - 10));
                Felt.Shape(canvas, Felt.Oval(x + (t * width), y + 8, 6, 8), Hue.Of(bright[(i + j) % bright.Length]), 2, 2);
            }
        }
    }
}
