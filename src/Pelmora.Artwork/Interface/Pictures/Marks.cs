/*
 * Paints the small signs, plates and frames of the interface into a rectangle given by the caller.
 * Signs such as arrow, cross and glyph move the origin to the rectangle's middle and scale a
 * drawing made for a fixed size, while plates and ribbons build their paths from its edges.
 * Several insets leave room for the outline, since a pen spreads to both sides of its path. Rays
 * ends by calling Glow, and the two country flags hand their stripes to Roundel, which clips and
 * rims them. Nothing is remembered between calls.
 */
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>Small drawn things that fit any size: arrows, crosses, flags, ribbons, seals, speech plates, light.</summary>
public static class Marks
{
    public static void Arrow(SKCanvas canvas, SKRect at, string way, Hue hue)
    {
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.MidY);
        // The path points right and is turned from there. The canvas's y axis runs downwards, so
        // 90 degrees points down. Any word other than the three named, not just "up", gives an
        // arrow pointing up.
        canvas.RotateDegrees(way switch { "right" => 0, "down" => 90, "left" => 180, _ => -90 });
        // The arrow is drawn for a square of 36, so a place of 72 by 100 doubles it.
        float s = Math.Min(at.Width, at.Height) / 36;
        canvas.Scale(s);
        using SKPath arrow = Felt.Softened(Felt.Parse("M-6 -10L9 0L-6 10Z"), 3);
        Felt.Fill(canvas, arrow, hue.Line);
    }

    public static void Cross(SKCanvas canvas, SKRect at)
    {
        float k = Math.Min(at.Width, at.Height) / 36;
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.MidY);
        // The pen is scaled along with the path: its 4 units become 8 in a place of 72.
        canvas.Scale(k);
        Felt.Line(canvas, Felt.Parse("M-5.5 -5.5L5.5 5.5M5.5 -5.5L-5.5 5.5"), new SKColor(0xFFFFFDF7), 4);
    }

    /// <summary>Rays of light all round.</summary>
    public static void Rays(SKCanvas canvas, SKRect at, Hue hue)
    {
        // Half the shorter side, so the rays stay within the place even when it is not square.
        float r = Math.Min(at.Width, at.Height) / 2;
        using SKPaint paint = Felt.Pen(SKColors.White, 0);
        using SKShader light = SKShader.CreateRadialGradient(
            new SKPoint(at.MidX, at.MidY), r,
            [hue.Light.WithAlpha(235), hue.Base.WithAlpha(150), hue.Base.WithAlpha(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        // With a shader set, the pen's white no longer shows and only its opacity counts. The
        // colour fades to nothing at the radius, which hides the straight outer ends of the rays.
        paint.Shader = light;
        for (int i = 0; i < 12; i++)
        {
            // Twelve steps of 30 degrees. The 0.13 radians to either side make a ray about 15
            // degrees wide, so light and gap are nearly equal.
            float from = MathF.PI * i / 6;
            (float s1, float c1) = MathF.SinCos(from - 0.13f);
            (float s2, float c2) = MathF.SinCos(from + 0.13f);
            using SKPath ray = Felt.Parse(FormattableString.Invariant(
                $"M{at.MidX} {at.MidY}L{at.MidX + (r * c1)} {at.MidY + (r * s1)}L{at.MidX + (r * c2)} {at.MidY + (r * s2)}Z"));
            canvas.DrawPath(ray, paint);
        }

        // The glow, 0.6 of the radius, covers the middle where the points of the rays meet.
        Glow(canvas, SKRect.Create(at.MidX - (0.6f * r), at.MidY - (0.6f * r), 1.2f * r, 1.2f * r), hue);
    }

    /// <summary>One ray out of the lower left corner.</summary>
    public static void Ray(SKCanvas canvas, SKRect at, Hue hue)
    {
        using SKPaint paint = Felt.Pen(SKColors.White, 0);
        using SKShader light = SKShader.CreateRadialGradient(
            new SKPoint(at.Left, at.Bottom), at.Width, [hue.Light.WithAlpha(230), hue.Base.WithAlpha(0)], null, SKShaderTileMode.Clamp);
        // The ray opens between 0.6 and 0.95 radians, about 34 and 54 degrees above the lower
        // edge; the sines are subtracted because y runs downwards. Its reach follows the width
        // alone, and its upper tip rises 0.81 of that width, whatever the height.
        paint.Shader = light;
        (float sin, float cos) = MathF.SinCos(0.6f);
        (float sin2, float cos2) = MathF.SinCos(0.95f);
        (float x, float y, float reach) = (at.Left, at.Bottom, at.Width);
        using SKPath ray = Felt.Parse(FormattableString.Invariant(
            $"M{x} {y}L{x + (reach * cos)} {y - (reach * sin)}L{x + (reach * cos2)} {y - (reach * sin2)}Z"));
        canvas.DrawPath(ray, paint);
    }

    /// <summary>
    /// A round light, even in an oblong place. The last colour has no opacity, so the disc shows no
    /// edge.
    /// </summary>
    public static void Glow(SKCanvas canvas, SKRect at, Hue hue)
    {
        float r = Math.Min(at.Width, at.Height) / 2;
        using SKPaint paint = Felt.Pen(SKColors.White, 0);
        using SKShader light = SKShader.CreateRadialGradient(
            new SKPoint(at.MidX, at.MidY), r,
            [Fainter(hue.Light, 0.94f), Fainter(hue.Light, 0.47f), hue.Base.WithAlpha(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        paint.Shader = light;
        canvas.DrawOval(at.MidX, at.MidY, r, r, paint);
    }

    /// <summary>
    /// Lowers the opacity the colour already has instead of setting a new one, so a half clear hue
    /// stays fainter than a full one. The cast drops the fraction: 255 by 0.94 gives 239. The
    /// factor has to lie between 0 and 1 to fit the byte.
    /// </summary>
    private static SKColor Fainter(SKColor colour, float by) => colour.WithAlpha((byte)(colour.Alpha * by));

    /// <summary>A hanging flag with two tails.</summary>
    public static void Flag(SKCanvas canvas, SKRect at, Hue hue)
    {
        // The 3 taken off here are the 1.5 left free on every side for the outline.
        float w = at.Width - 3;
        float h = at.Height - 3;
        // The lower edge climbs by this much to its middle and falls again, which makes the two
        // tails. A flag 103 high has h = 100 and a notch of 16.
        float notch = h * 0.16f;
        using SKPath flag = Felt.Softened(
            Felt.Parse(FormattableString.Invariant($"M{at.Left + 1.5f} {at.Top + 1.5f}h{w}v{h}l{-w / 2} {-notch}l{-w / 2} {notch}z")), 3);
        Felt.Shape(canvas, flag, hue, 3, 2.6f);
        using SKAutoCanvasRestore inside = canvas.Inside(flag);
        // The seam is drawn over the full width of the place and relies on being held inside the
        // flag.
        Felt.Seam(canvas, Felt.Parse(FormattableString.Invariant($"M{at.Left} {at.Top + 7}h{at.Width}")), hue.Light, 1.8f, 6, 5);
    }

    /// <summary>A band with folded ends.</summary>
    public static void Ribbon(SKCanvas canvas, SKRect at, Hue hue)
    {
        // The height limits the ends of long ribbons: at 400 by 40 the width would allow 64, the
        // height only 28, and 28 is taken.
        float end = Math.Min(at.Width * 0.16f, at.Height * 0.7f);
        float top = at.Height * 0.14f;
        // The side is -1 for left and 1 for right. Subtracting side times a length leads inwards
        // from either edge, so one set of formulas serves both tails.
        foreach (int side in new[] { -1, 1 })
        {
            float x = side < 0 ? at.Left + 1.5f : at.Right - 1.5f;
            string fold = FormattableString.Invariant($"M{x} {at.Top + top + 1.5f}H{x - (side * end * 1.5f)}V{at.Bottom - 1.5f}H{x}");
            // The cut points inwards, halfway up the tail. The tail begins lower than the place by
            // top, hence the added half of it.
            string notch = FormattableString.Invariant($"L{x - (side * end * 0.45f)} {at.MidY + (top / 2)}Z");
            using SKPath tail = Felt.Softened(Felt.Parse(fold + notch), 2);
            // Base and light are both set to the shadow colour, so the tail looks flat and lies
            // back behind the band.
            Felt.Shape(canvas, tail, hue with { Base = hue.Shadow, Light = hue.Shadow }, 0, 2.4f);
        }

        using SKPath band = Felt.Rect(at.Left + end, at.Top + 1.5f, at.Width - (2 * end), at.Height - top - 3, 5);
        // Drawn last to cover the inner parts of the tails, which reach 1.5 ends inwards while the
        // band starts after one.
        Felt.Shape(canvas, band, hue, 3, 2.6f);
    }

    public static void Seal(SKCanvas canvas, SKRect at, Hue hue)
    {
        // The 2 keep the outline inside the place. The shorter side must be more than 4, or no
        // radius is left.
        float r = (Math.Min(at.Width, at.Height) / 2) - 2;
        using SKPath edge = Felt.Softened(Felt.Star(at.MidX, at.MidY, r, 14, 0.9f), r / 9);
        // Thickness follows the size within limits: a radius of 30 gives 3, while 10 is held at
        // 1.5 and 60 at 4.
        Felt.Shape(canvas, edge, hue, Math.Clamp(r / 10, 1.5f, 4), 3);
        Felt.Seam(canvas, Felt.Oval(at.MidX, at.MidY, r * 0.78f, r * 0.78f), hue.Light, Math.Clamp(r / 20, 1, 2), 6, 5);
    }

    /// <summary>A speech plate with its tail at the lower left.</summary>
    public static void Bubble(SKCanvas canvas, SKRect at, Hue? hue)
    {
        // Without a hue the bubble is plain white paper with a warm outline.
        Hue paper = hue ?? new Hue(SKColors.White, new SKColor(0xFFFFFDF6), new SKColor(0xFFF3DDB2), Felt.Warm);
        float tail = at.Height * 0.14f;
        // Low bubbles get rounder corners than 18 would allow them: at a height of 40 the tail
        // takes 5.6, and the remaining 34.4 gives a radius of 14.3.
        float r = Math.Min(18, (at.Height - tail) / 2.4f);
        using SKPath plate = Felt.Rect(at.Left + 1.5f, at.Top + 1.5f, at.Width - 3, at.Height - tail - 3, r);
        using SKPath tip = Felt.Parse(
            FormattableString.Invariant($"M{at.Left + r + 2} {at.Bottom - tail - 8}L{at.Left + (r * 0.9f)} {at.Bottom - 1.5f}")
            + FormattableString.Invariant($"L{at.Left + r + (tail * 1.6f)} {at.Bottom - tail - 4}Z"));
        using SKPath whole = plate.Op(Felt.Softened(tip, 2), SKPathOp.Union) ?? plate;
        // Plate and tail were joined first, so the outline runs round both with no line between
        // them. If the union fails and yields null, the plate is drawn without its tail.
        Felt.Shape(canvas, whole, paper, 3, 2.6f);
    }

    /// <summary>The plate behind notices and tooltips.</summary>
    public static void Toast(SKCanvas canvas, SKRect at)
    {
        using SKPath plate = Felt.Rect(at.Left + 1.25f, at.Top + 1.25f, at.Width - 2.5f, at.Height - 2.5f, 12);
        // The path lies 1.25 inside the place, half the width of the outline, so the line's outer
        // edge meets the place's edge exactly.
        Felt.Fill(canvas, plate, new SKColor(0xFFFFFDF6));
        Felt.Line(canvas, plate, new SKColor(0xFF5AA6D3), 2.5f);
    }

    /// <summary>The frame around a chosen cell.</summary>
    public static void Ring(SKCanvas canvas, SKRect at, Hue hue)
    {
        // The radii shrink as the insets grow, each pair adding up to 18.5, which keeps the three
        // lines parallel round the corners. The broad band goes first, so that the two thin lines
        // cover its edges.
        Felt.Line(canvas, Felt.Rect(at.Left + 4.5f, at.Top + 4.5f, at.Width - 9, at.Height - 9, 14), hue.Base, 5);
        Felt.Line(canvas, Felt.Rect(at.Left + 1.5f, at.Top + 1.5f, at.Width - 3, at.Height - 3, 17), hue.Line, 2.6f);
        Felt.Line(canvas, Felt.Rect(at.Left + 7.5f, at.Top + 7.5f, at.Width - 15, at.Height - 15, 11), hue.Line, 1.8f);
    }

    /// <summary>A heap of one thing: the more, the higher.</summary>
    public static void Pile(SKCanvas canvas, SKRect at, string icon, int count)
    {
        // The length of the lowest row. Each row above is one shorter, so 7 things lie as 4 and 3,
        // and 12 as 5, 4 and 3. Five rows hold 15, and a larger count looks like 15. At zero
        // nothing is drawn.
        int row = count <= 2 ? count : count <= 5 ? 3 : count <= 9 ? 4 : 5;
        // The tighter of two limits wins. Seven things in 100 by 100 could be 56 by height, but a
        // row of four allows only about 35 by width.
        float size = Math.Min(at.Height * (count == 1 ? 0.95f : count <= 3 ? 0.72f : 0.56f), at.Width / (1 + (0.62f * (row - 1))));
        float y = at.Bottom - (size / 2);
        var places = new List<(float X, float Y)>();
        for (int left = count; left > 0 && row > 0; row--)
        {
            int here = Math.Min(row, left);
            for (int i = 0; i < here; i++)
            {
                // Centres the row: three things sit at -1, 0 and 1 steps, two at -0.5 and 0.5. The
                // 2f matters, as whole-number division would push even rows off the middle.
                places.Add((at.MidX + ((i - ((here - 1) / 2f)) * size * 0.66f), y));
            }

            left -= here;
            y -= size * 0.42f;
        }

        // Backwards, from the top of the heap down, so that lower rows lie in front of those above
        // them.
        for (int i = places.Count - 1; i >= 0; i--)
        {
            IconBook.Draw(canvas, icon, places[i].X, places[i].Y, size);
        }
    }

    /// <summary>A cell for a thing: blue, so that white counts and warm things stand out, with a light disc behind the thing.</summary>
    public static void Cell(SKCanvas canvas, SKRect at)
    {
        Joinery.Field(canvas, at, new SKColor(0xFF9BCBE4), new SKColor(0xFF6FA8C8), new SKColor(0xFF5D90AE));
        float r = Math.Min(at.Width, at.Height) * 0.39f;
        Felt.Fill(canvas, Felt.Oval(at.MidX, at.MidY, r, r), new SKColor(0xFFC4E2F0));
    }

    public static void CheckBox(SKCanvas canvas, SKRect at)
    {
        float s = Math.Min(at.Width, at.Height);
        var box = new Hue(SKColors.White, new SKColor(0xFFFFF8E6), new SKColor(0xFFF3DDB2), Felt.Warm);
        // The box is a square in the lower left corner of the place. In a wide or high place the
        // spare room stays to the right or above.
        Felt.Shape(canvas, Felt.Rect(at.Left + 4, at.Bottom - s + 5, s - 9, s - 9, 8), box, 3);
    }

    /// <summary>A white sign on a button: plus, minus, two lines, a tick, a question mark.</summary>
    public static void Glyph(SKCanvas canvas, SKRect at, string sign)
    {
        float k = Math.Min(at.Width, at.Height) / 36;
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.MidY);
        canvas.Scale(k);
        // An unknown sign throws instead of leaving a button blank. The canvas is still put back,
        // because place is disposed on the way out.
        string line = sign switch
        {
            "+" => "M-7 0H7M0 -7V7",
            "-" => "M-7 0H7",
            "ok" => "M-8 0L-2.5 6L8 -6",
            "=" => "M-9 -4.5H9M-9 4.5H9",
            "lines" => "M-7 -5H7M-7 0H7M-7 5H7",
            "?" => "M-5 -5Q-4.6 -10 0 -10Q5.4 -10 5.4 -5.4Q5.4 -2 1.6 -.6Q0 .2 0 3M0 8.6V8.7",
            _ => throw new FormatException($"no sign '{sign}'"),
        };
        // The three lines stand only 5 apart. A pen of 4.4 would leave gaps of 0.6, while 2.6
        // leaves 2.4.
        Felt.Line(canvas, Felt.Parse(line), new SKColor(0xFFFFFDF7), sign == "lines" ? 2.6f : 4.4f);
    }

    /// <summary>A band that is laid side by side with itself.</summary>
    public static void Band(SKCanvas canvas, SKRect at, Hue hue)
    {
        Felt.Fill(canvas, Felt.Rect(at.Left, at.Top, at.Width, at.Height, 0), hue.Base);
        Felt.Fill(canvas, Felt.Rect(at.Left, at.Top, at.Width, 3, 0), hue.Line);
        Felt.Fill(canvas, Felt.Rect(at.Left, at.Top + 3, at.Width, at.Height * 0.3f, 0), hue.Light.WithAlpha(110));
        Felt.Fill(canvas, Felt.Rect(at.Left, at.Bottom - 4, at.Width, 4, 0), hue.Shadow);
        // Stitches of 7 with gaps of 5 repeat every 12. For the pattern to run on across a joint,
        // the width must be a multiple of 12: at 120 the last stitch ends at 118, and 2 plus the
        // next band's 3 make the gap. For the same reason no line closes the sides.
        for (float x = at.Left + 3; x < at.Right; x += 12)
        {
            Felt.Fill(canvas, Felt.Rect(x, at.Top + 6, 7, 2, 1), hue.Light);
        }
    }

    /// <summary>A ribbon across a tile's corner, rising to the right.</summary>
    public static void Slant(SKCanvas canvas, SKRect at, Hue hue)
    {
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.MidY);
        canvas.RotateDegrees(-16);
        // Only the length follows the place. The ribbon is 22 high before the turn, whatever the
        // height, and both ends are notched by 5.
        float half = (at.Width / 2) - 2.5f;
        Felt.Shape(canvas, Felt.Softened(
            Felt.Parse(FormattableString.Invariant($"M{-half} -11H{half}L{half - 5} 0L{half} 11H{-half}L{5 - half} 0Z")), 2), hue, 3, 2.4f);
    }

    public static void DaySheet(SKCanvas canvas, SKRect at)
    {
        Joinery.Field(
            canvas, SKRect.Create(at.Left + 3, at.Top + 3, at.Width - 6, at.Height - 6),
            new SKColor(0xFFFFFDF6), new SKColor(0xFFF3DDB2), new SKColor(0xFFCE9A54), 14);
        // The coloured head keeps its height of 23 on a sheet of any size.
        Felt.Fill(canvas, Felt.Rect(at.Left + 6, at.Top + 6, at.Width - 12, 23, 9), Hue.Of("coral").Base);
    }

    /// <summary>The arrow that bobs above what is to be tapped.</summary>
    public static void Pointer(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.Top);
        // One factor for both directions keeps the arrow's shape. It hangs from the upper edge, so
        // a place that is too high leaves its spare room below.
        canvas.Scale(Math.Min(at.Width / 44, at.Height / 48));
        Felt.Shape(canvas, Felt.Softened(Felt.Parse("M-8 2H8V20H20L0 45L-20 20H-8Z"), 4), Hue.Of("leaf"), 3);
    }

    /// <summary>A name plate that is stretched: its corners stay as they are.</summary>
    public static void NamePlate(SKCanvas canvas, SKRect at)
    {
        Joinery.Frame(canvas, at, 40, 16);
    }

    /// <summary>A frame with nothing inside.</summary>
    public static void HollowFrame(SKCanvas canvas, SKRect at, Hue hue, float rim)
    {
        using SKPath outer = Felt.Rect(at.Left + 1.5f, at.Top + 1.5f, at.Width - 3, at.Height - 3, 24);
        using SKPath inner = Felt.Rect(at.Left + rim, at.Top + rim, at.Width - (2 * rim), at.Height - (2 * rim), 12);
        // The inner shape is cut out, not painted over, so whatever was drawn before shows
        // through. Twice the rim must be less than either side to leave an opening.
        Felt.Shape(canvas, Felt.Less(outer, inner), hue, 3);
        Felt.Seam(canvas, Felt.Rect(at.Left + (rim / 2), at.Top + (rim / 2), at.Width - rim, at.Height - rim, 18), hue.Light);
    }

    /// <summary>The edge of a field alone, to lie above what the field shows.</summary>
    public static void Outline(SKCanvas canvas, SKRect at, Hue hue, float width) =>
        Felt.Line(canvas, Felt.Rect(at.Left + (width / 2), at.Top + (width / 2), at.Width - width, at.Height - width, 18 - (width / 2)),
            hue.Shadow, width);

    /// <summary>A plate with a clock whose free part grows. The figures on it have a shadow of bright blue, as the plate has.</summary>
    public static void Timer(SKCanvas canvas, SKRect at, float past)
    {
        Joinery.Field(
            canvas, SKRect.Create(at.Left + 6, at.MidY - 24, at.Width - 12, 48), new SKColor(0xFF1F7CA8),
            new SKColor(0xFF17648A), new SKColor(0xFF134A69), 22);
        // The strip has 12 free at either end. A plate 224 wide with past at 0.5 gets a strip of
        // 100. The value is not limited here, so anything above 1 runs beyond that.
        float width = (at.Width - 24) * past;
        // Very short strips are left out. On a plate 224 wide that holds up to a past of 0.06.
        if (width > 12)
        {
            Joinery.Strip(canvas, SKRect.Create(at.Left + 12, at.MidY - 18, width, 36), Hue.Of(past < 1 ? "blue" : "leaf"));
        }

        // Comes last, so the clock lies over the start of the strip.
        IconBook.Draw(canvas, "clock", at.Left + 20, at.MidY, 40);
    }

    /// <summary>Two crossed chains with a lock.</summary>
    public static void Chain(SKCanvas canvas, SKRect at, bool broken)
    {
        Hue steel = Hue.Of("stone");
        foreach (int side in new[] { -1, 1 })
        {
            for (int i = -3; i <= 3; i++)
            {
                // Leaves out the three middle links of either chain, so two remain at each end.
                if (broken && Math.Abs(i) < 2)
                {
                    continue;
                }

                using SKAutoCanvasRestore place = canvas.At(at.MidX + (i * 14), at.MidY + (side * i * 10));
                // Links follow one another by 14 across and 10 down or up, a slope of about 36
                // degrees, so a changed step needs a changed angle. The steps are fixed and do not
                // grow with the place.
                canvas.RotateDegrees(side * 36);
                using SKPath link = Felt.Less(Felt.Rect(-10, -6, 20, 12, 6), Felt.Rect(-5.5f, -2, 11, 4, 2));
                Felt.Shape(canvas, link, steel, 1.4f, 2);
            }
        }

        if (!broken)
        {
            IconBook.Draw(canvas, "lock", at.MidX, at.MidY, 46);
        }
    }

    public static void CardBack(SKCanvas canvas, SKRect at)
    {
        Joinery.Frame(canvas, at, 20, 10, Hue.Of("blue"), Hue.Of("sky"));
        canvas.Save();
        canvas.ClipPath(Felt.Rect(at.Left + 14, at.Top + 14, at.Width - 28, at.Height - 28, 10), SKClipOperation.Intersect, true);
        for (int i = 0; i < 4; i++)
        {
            for (int j = 0; j < 4; j++)
            {
                // Dots stand 34 apart from 24 on. On a back 150 wide the last centre is at 126, as
                // far from the right edge as the first is from the left. The clip cuts what would
                // reach onto the frame.
                Felt.Fill(canvas, Felt.Oval(at.Left + 24 + (i * 34), at.Top + 24 + (j * 34), 7, 7), new SKColor(0x50FFFFFF));
            }
        }

        canvas.Restore();
        IconBook.Draw(canvas, "star", at.MidX, at.MidY, at.Width * 0.5f);
    }

    public static void EnglishFlag(SKCanvas canvas, SKRect at) => Roundel(canvas, at, () =>
    {
        // Fills everything the clip leaves open, so this must run inside Roundel.
        canvas.DrawColor(new SKColor(0xFF2F4E9C));
        Felt.Line(canvas, Felt.Parse("M0 0L64 64M64 0L0 64"), SKColors.White, 13);
        Felt.Line(canvas, Felt.Parse("M0 0L64 64M64 0L0 64"), new SKColor(0xFFD8433B), 5);
        Felt.Line(canvas, Felt.Parse("M32 0V64M0 32H64"), SKColors.White, 20);
        // Each red cross is narrower than the white one painted before it, which leaves white
        // borders of 4 on the diagonals and 4.5 here.
        Felt.Line(canvas, Felt.Parse("M32 0V64M0 32H64"), new SKColor(0xFFD8433B), 11);
    });

    public static void RussianFlag(SKCanvas canvas, SKRect at) => Roundel(canvas, at, () =>
    {
        canvas.DrawColor(new SKColor(0xFF3A62B5));
        // White above and red below leave the blue ground showing from 22 to 42 as the middle
        // stripe.
        Felt.Fill(canvas, Felt.Rect(0, 0, 64, 22, 0), SKColors.White);
        Felt.Fill(canvas, Felt.Rect(0, 42, 64, 22, 0), new SKColor(0xFFD8433B));
    });

    private static void Roundel(SKCanvas canvas, SKRect at, Action paint)
    {
        canvas.Save();
        canvas.Translate(at.Left, at.Top);
        canvas.Scale(Math.Min(at.Width, at.Height) / 64);
        // A second Save for the clip alone. It is undone before the rim is drawn, or the outer
        // half of that line would be cut away, while the scaling stays in force until the last
        // Restore.
        canvas.Save();
        canvas.ClipPath(Felt.Oval(32, 32, 29, 29), SKClipOperation.Intersect, true);
        paint();
        canvas.Restore();
        Felt.Line(canvas, Felt.Oval(32, 32, 29, 29), Felt.Warm, 3);
        canvas.Restore();
    }
}
