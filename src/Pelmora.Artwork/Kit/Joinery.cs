/*
 * Paints the parts of windows onto the caller's canvas, within the rectangle given, from Felt's
 * paths and fills and the tones of a Hue. Layers go from back to front, so the order of calls
 * decides what stays visible: fills first, then gloss or seams, with outlines over their edges.
 * Panel and SewnRim build on Frame, while Frame and Field share Sunken for their hollow look.
 * Nothing is kept between calls but a few fixed colours, and wherever a clip or a turn is set, the
 * canvas is restored afterwards.
 */
namespace Pelmora.Artwork.Kit;

/// <summary>What windows are built of: framed panels, title plates, push buttons, sunken fields, at any size.</summary>
public static class Joinery
{
    /// <summary>
    /// Used for the seam only when Frame gets no wood; a given wood is sewn in its own light tone.
    /// </summary>
    private static readonly SKColor stitch = new(0xFFFFF0BE);
    /// <summary>
    /// The field of a Frame without a cloth runs from this colour down to creamBelow. They are not
    /// tones of the "cream" ramp, so passing that ramp as the field gives slightly different
    /// colours.
    /// </summary>
    private static readonly SKColor cream = new(0xFFFFF9EA);
    private static readonly SKColor creamBelow = new(0xFFFDEBC6);

    /// <summary>A field in a sewn rim.</summary>
    public static void Frame(SKCanvas canvas, SKRect at, float radius = 24, float rim = 13, Hue? wood = null, Hue? field = null)
    {
        // No wood is not the same as passing honey: both have the honey body, but only the default
        // gets the Felt.Warm outline, the pale stitches and the fixed brown inner line.
        Hue rimHue = wood ?? Hue.Of("honey");
        SKColor line = wood == null ? Felt.Warm : rimHue.Line;
        using SKPath outer = Felt.Rect(at.Left + 1.5f, at.Top + 1.5f, at.Width - 3, at.Height - 3, radius);
        using SKPath inner = Felt.Rect(at.Left + rim, at.Top + rim, at.Width - (2 * rim), at.Height - (2 * rim),
            Math.Max(3, radius - rim + 3));
        Felt.Body(canvas, outer, rimHue.Base, rimHue.Shadow, 2, 4);
        Highlight(canvas, outer, 2.6f, rimHue.Light, 1.8f);
        // A rim thinner than 10 has no seam. For the default rim of 13 the seam lies 7.3 inside
        // the rectangle, with a corner radius of 24 - 6.5 + 1 = 18.5.
        if (rim >= 10)
        {
            float middle = (rim / 2) + 0.8f;
            using SKPath seam = Felt.Rect(at.Left + middle, at.Top + middle,
                at.Width - (2 * middle), at.Height - (2 * middle), radius - (rim / 2) + 1);
            Felt.Seam(canvas, seam, wood == null ? stitch : rimHue.Light);
        }

        Felt.Line(canvas, outer, line, 3);
        if (field == null)
        {
            Sunken(canvas, inner, cream, creamBelow, new SKColor(0xFFE9CF98));
        }
        else
        {
            // The gradient starts halfway between light and base, which keeps the top of the field
            // closer to the cloth's own colour than the full light tone would.
            Sunken(canvas, inner, Between(field.Light, field.Base), field.Base, field.Shadow);
        }

        Felt.Line(canvas, inner, wood == null ? new SKColor(0xFFA8682A) : rimHue.Line, 2.2f);
    }

    /// <summary>The panel of a window. A ground of coloured cloth is quilted, faintly enough for texts to lie on it.</summary>
    public static void Panel(SKCanvas canvas, SKRect at, Hue? wood, Hue? cloth)
    {
        const float Patch = 64;
        Frame(canvas, at, wood: wood, field: cloth);
        // Hue is a record, so this compares the four tones and not the reference. Cream cloth
        // keeps the plain field that Frame has just drawn.
        if (cloth is null || cloth == Hue.Of("cream"))
        {
            return;
        }

        // Tied to Frame's defaults: its rim of 13 and inner radius of 14 put the quilt 2 further
        // in, with a radius of 12. Change them together, or the quilt runs over the rim or leaves
        // a wider gap.
        SKRect ground = SKRect.Inflate(at, -15, -15);
        using SKPath inside = Felt.Rect(ground.Left, ground.Top, ground.Width, ground.Height, 12);
        canvas.Save();
        canvas.ClipPath(inside, antialias: true);
        canvas.Translate(at.MidX, at.MidY);
        canvas.RotateDegrees(45);
        // Seen along the turned axes, the rectangle reaches (width + height) / 2.83 from its
        // middle. Dividing by 2.8 and adding 1 makes sure that the grid covers the corners: 640 x
        // 480 gives 6.25, so 7 patches each way, or 448 where 396 is needed.
        int reach = (int)((at.Width + at.Height) / (2.8f * Patch)) + 1;
        for (int row = -reach; row < reach; row++)
        {
            for (int column = -reach; column < reach; column++)
            {
                using SKPath patch = Felt.Rect((column * Patch) + 1.5f, (row * Patch) + 1.5f, Patch - 3, Patch - 3, 9);
                // A checkerboard of stronger and fainter patches. Left of or above the middle an
                // odd sum leaves -1, which also counts as not 0, so the pattern runs on unbroken.
                Felt.Fill(canvas, patch, cloth.Shadow.WithAlpha((byte)((row + column) % 2 == 0 ? 84 : 40)));
            }

            using SKPath seams = Felt.Parse(FormattableString.Invariant(
                $"M{-reach * Patch} {row * Patch}H{reach * Patch}M{row * Patch} {-reach * Patch}V{reach * Patch}"));
            Felt.Seam(canvas, seams, cloth.Light.WithAlpha(80), width: 1.6f, stitch: 4, gap: 4);
        }

        canvas.Restore();
    }

    /// <summary>Only the rim: a wooden frame around a picture.</summary>
    public static void Rim(SKCanvas canvas, SKRect at, float radius, float rim)
    {
        Hue honey = Hue.Of("honey");
        using SKPath outer = Felt.Rect(at.Left + 1.5f, at.Top + 1.5f, at.Width - 3, at.Height - 3, radius);
        using SKPath inner = Felt.Rect(at.Left + rim, at.Top + rim, at.Width - (2 * rim), at.Height - (2 * rim),
            Math.Max(3, radius - rim + 3));
        using SKPath wood = Felt.Less(outer, inner);
        // Only the ring between the two paths is filled, so a picture drawn beforehand stays
        // visible within it.
        Felt.Fill(canvas, wood, honey.Base);
        Highlight(canvas, outer, 2.6f, honey.Light, 1.8f);
        Felt.Line(canvas, outer, Felt.Warm, 3);
        Felt.Line(canvas, inner, new SKColor(0xFFA8682A), 2.2f);
    }

    /// <summary>A panel's rim without its field, around a picture that was drawn first.</summary>
    public static void SewnRim(SKCanvas canvas, SKRect at)
    {
        using SKPath picture = Felt.Rect(at.Left + 14, at.Top + 14, at.Width - 28, at.Height - 28, 13);
        // Frame also paints a field, so the picture's area is clipped away first. The opening
        // begins at 14 and not at the rim's 13, which leaves room for nearly all of the inner
        // line, 2.2 wide and centred on 13.
        canvas.Save();
        canvas.ClipPath(picture, SKClipOperation.Difference, antialias: true);
        Frame(canvas, at);
        canvas.Restore();
    }

    /// <summary>Dark green felt in a thin wooden rim, under the display's bright green captions: tone on tone, they don't glare.</summary>
    public static void Tag(SKCanvas canvas, SKRect at)
    {
        Hue honey = Hue.Of("honey");
        using SKPath outer = Felt.Rect(at.Left + 0.8f, at.Top + 0.8f, at.Width - 1.6f, at.Height - 1.6f, 10);
        using SKPath inner = Felt.Rect(at.Left + 3.6f, at.Top + 3.6f, at.Width - 7.2f, at.Height - 7.2f, 7.2f);
        // The whole plate is filled with wood and the green laid over it; what remains uncovered
        // is the rim. Its radii, 10 and 7.2, differ by the same 2.8 as the insets, so the corners
        // run parallel.
        Felt.FillDown(canvas, outer, Hue.Of("butter").Base, honey.Shadow);
        Felt.Line(canvas, outer, Felt.Warm, 1.6f);
        Felt.FillDown(canvas, inner, new SKColor(0xFF1B4A32), new SKColor(0xFF276240));
        Felt.Line(canvas, inner, honey.Line, 0.9f);
    }

    /// <summary>The plate behind a window's title, held by two buttons.</summary>
    public static void Title(SKCanvas canvas, SKRect at, Hue? hue = null, bool buttons = true)
    {
        Hue felt = hue ?? Hue.Of("butter");
        float h = at.Height;
        using SKPath outer = Felt.Rect(at.Left + 1.5f, at.Top + 1.5f, at.Width - 3, h - 3, 0.42f * h);
        using SKPath seam = Felt.Rect(at.Left + 6.5f, at.Top + 6.5f, at.Width - 13, h - 13, (0.42f * h) - 5);
        Felt.Body(canvas, outer, felt.Base, felt.Shadow, 2, 4);
        Highlight(canvas, outer, 2.6f, felt.Light, 2);
        Felt.Seam(canvas, seam, new SKColor(0xFFFFFBE6), 1.8f, 6, 5);
        Felt.Line(canvas, outer, hue == null ? Felt.Warm : felt.Line, 3);
        // Plates narrower than 90 go without buttons even when they are asked for.
        if (!buttons || at.Width < 90)
        {
            return;
        }

        Hue coral = Hue.Of("coral");
        // Each button sits half the height from its end: on a plate 40 high, 20 in from the left
        // and right edges.
        foreach (float x in new[] { at.Left + (h / 2), at.Right - (h / 2) })
        {
            float y = at.Top + (h / 2);
            using SKPath knob = Felt.Oval(x, y, 6.4f, 6.4f);
            Felt.Shape(canvas, knob, coral, 1.6f, 2);
            Felt.Fill(canvas, Felt.Oval(x - 1.5f, y, 0.9f, 0.9f), coral.Line);
            Felt.Fill(canvas, Felt.Oval(x + 1.5f, y, 0.9f, 0.9f), coral.Line);
        }
    }

    /// <summary>A push button, like a sweet with a lower lip and a gloss.</summary>
    public static void Button(SKCanvas canvas, SKRect at, Hue hue, float radius)
    {
        float h = at.Height;
        // A radius of 0 or less means choosing one by height: 16.8 for a height of 40, and 20 from
        // about 48 up.
        float r = radius > 0 ? radius : Math.Min(0.42f * h, 20);
        float lip = Math.Max(3, 0.1f * h);
        float line = h < 36 ? 2.4f : 3;
        using SKPath outer = Felt.Rect(at.Left + (line / 2), at.Top + (line / 2), at.Width - line, h - line, r);
        using SKPath face = Felt.Rect(at.Left + (line / 2), at.Top + (line / 2), at.Width - line, h - line - lip, r);
        using SKPath gloss = Felt.Rect(at.Left + line + 2.5f, at.Top + line + 1.8f, at.Width - (2 * line) - 5, 0.4f * (h - lip), r - 4);
        // The face is shorter than the shadow below it by the lip, so the shadow shows only along
        // the bottom. A button 40 high has a lip of 4 and a gloss 14.4 high.
        Felt.Fill(canvas, outer, hue.Shadow);
        Felt.Fill(canvas, face, hue.Base);
        Felt.Fill(canvas, gloss, hue.Light.WithAlpha(128));
        Felt.Line(canvas, outer, hue.Line, line);
    }

    /// <summary>A round button.</summary>
    public static void Knob(SKCanvas canvas, SKRect at, Hue hue)
    {
        // The shorter side counts, so the button stays a circle, centred in a rectangle that isn't
        // square.
        float side = Math.Min(at.Width, at.Height);
        float line = side < 36 ? 2.4f : 3;
        using SKPath round = Felt.Oval(at.MidX, at.MidY, (side - line) / 2, (side - line) / 2);
        Felt.Shape(canvas, round, hue, Math.Clamp(side / 14, 2, 4), line);
    }

    /// <summary>The cream coin under an icon of the display.</summary>
    public static void Token(SKCanvas canvas, SKRect at)
    {
        float r = Math.Min(at.Width, at.Height) / 2;
        // The measures are written for a coin 44 across and scaled by k; at 66 across, k is 1.5.
        // The outline covers 0.1 to 2.5 k from the edge and the golden ring 2.5 to 4.7 k, so they
        // just meet.
        float k = r / 22;
        using SKPath round = Felt.Oval(at.MidX, at.MidY, r - (1.3f * k), r - (1.3f * k));
        Felt.Body(canvas, round, new SKColor(0xFFFFF9EA), new SKColor(0xFFF3DDB2), 1.6f * k, 2.4f * k);
        Felt.Line(canvas, Felt.Oval(at.MidX, at.MidY, r - (3.6f * k), r - (3.6f * k)), new SKColor(0xFFF2A93B), 2.2f * k);
        Felt.Line(canvas, round, Felt.Warm, 2.4f * k);
    }

    /// <summary>A sunken plate: slots, rows, price plates, inputs.</summary>
    public static void Field(SKCanvas canvas, SKRect at, SKColor fill, SKColor dark, SKColor line, float radius = 17)
    {
        // Half this width is the plate's inset, so the outline stays inside the rectangle. The
        // corner radius is held to 0.45 of the height: a field 30 high gets 13.5 instead of 17.
        float width = at.Height < 26 ? 1.6f : 2.4f;
        using SKPath plate = Felt.Rect(at.Left + (width / 2), at.Top + (width / 2), at.Width - width, at.Height - width,
            Math.Min(radius, 0.45f * at.Height));
        Sunken(canvas, plate, fill, fill, dark);
        // A fully transparent line colour means no outline; the plate keeps its inset all the
        // same.
        if (line.Alpha > 0)
        {
            Felt.Line(canvas, plate, line, width);
        }
    }

    /// <summary>The filled part of a bar.</summary>
    public static void Strip(SKCanvas canvas, SKRect at, Hue hue)
    {
        float h = at.Height;
        // The base covers the upper 82 percent, so the shadow shows as a lower edge. In a bar 20
        // high the base is 16.4 high, with a gloss of 4.8 that starts 3.2 down.
        Felt.Fill(canvas, Felt.Rect(at.Left, at.Top, at.Width, h, h / 2), hue.Shadow);
        Felt.Fill(canvas, Felt.Rect(at.Left, at.Top, at.Width, 0.82f * h, h / 2), hue.Base);
        Felt.Fill(canvas, Felt.Rect(at.Left + (0.35f * h), at.Top + (0.16f * h), at.Width - (0.7f * h), 0.24f * h, h / 4),
            hue.Light.WithAlpha(190));
    }

    /// <summary>
    /// The mean of each channel, rounded down: 255 and 94 give 174. The sums are ints, so they
    /// can't overflow a byte, and the result is opaque.
    /// </summary>
    private static SKColor Between(SKColor a, SKColor b) =>
        new((byte)((a.Red + b.Red) / 2), (byte)((a.Green + b.Green) / 2), (byte)((a.Blue + b.Blue) / 2));

    private static void Sunken(SKCanvas canvas, SKPath path, SKColor top, SKColor bottom, SKColor dark)
    {
        // The dark colour fills the whole shape, then the lit copy is laid over it, shifted right
        // and down, which leaves a shadow along the top and left. Without the clip the copy would
        // spill over the opposite edges.
        Felt.Fill(canvas, path, dark);
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        // Shapes lower than 40 get a smaller shift: at a height of 20 it is 1.25 across and 2
        // down.
        float k = Math.Min(1, path.Bounds.Height / 40);
        using SKPath lit = Felt.Moved(path, 2.5f * k, 4 * k);
        if (top == bottom)
        {
            Felt.Fill(canvas, lit, top);
        }
        else
        {
            Felt.FillDown(canvas, lit, top, bottom);
        }

        canvas.Restore();
    }

    private static void Highlight(SKCanvas canvas, SKPath path, float depth, SKColor colour, float width)
    {
        using SKPath edge = Felt.Inner(path, depth);
        using SKPath light = Felt.Less(edge, Felt.Moved(edge, width * 0.8f, width));
        // Cutting a copy shifted right and down out of the edge path leaves a thin sliver along
        // the top and left, as if lit from there. A width of 1.8 shifts it by 1.44 and 1.8.
        Felt.Fill(canvas, light, colour);
    }
}
