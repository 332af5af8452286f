/*
 * Draws four decorative pictures straight onto a canvas, built from Felt's paths and brushes, with
 * small icons from IconBook. Mishap and Doorstep move the origin to the corner of their rectangle
 * and then use fixed coordinates, while Cords and Lace work out their places from the rectangle's
 * own edges. No state is kept between calls. Within a picture the order of the calls is the order
 * of the layers, so moving a line can hide a part or uncover one.
 */
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>Small pictures for the windows that have few words to say: an error, a valentine.</summary>
public static class Vignettes
{
    /// <summary>A sorry little cloud between a plug and the socket that it has slipped out of. Drawn 400 wide and 140 high.</summary>
    public static void Mishap(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.Left, at.Top);
        // Only the width sets the scale and the height of the rectangle is not looked at: 200 wide
        // gives 0.5, so the picture takes up 70 downwards.
        canvas.Scale(at.Width / 400);
        Hue night = Hue.Of("night");
        Felt.Shape(canvas, Felt.Parse("M160 102C124 102 122 56 154 52C154 10 208 -4 226 30C250 20 266 40 262 56C284 66 276 102 248 102Z"),
            Hue.Of("white"), 7);
        // The face is mirrored about x = 202: eyes at 181 and 223, cheeks at 166 and 238, and the
        // mouth from 193 to 211. Move one side and the other must follow.
        Felt.Fill(canvas, Felt.Oval(181, 66, 5, 7), night.Line);
        Felt.Fill(canvas, Felt.Oval(223, 66, 5, 7), night.Line);
        Felt.Fill(canvas, Felt.Oval(166, 79, 9, 5), Hue.Of("rose").Base);
        Felt.Fill(canvas, Felt.Oval(238, 79, 9, 5), Hue.Of("rose").Base);
        // Two brows and a mouth in one path. As y points down, the control point at -10 lifts the
        // middle of the mouth, which turns its corners down.
        Felt.Line(canvas, Felt.Parse("M172 54l13 -5M232 54l-13 -5M193 85q9 -10 18 0"), night.Line, 3.4f);
        foreach ((int x, int y) in ((int, int)[])[(170, 109), (202, 114), (234, 109)])
        {
            Felt.Shape(canvas, Felt.Parse($"M{x} {y}c11 14 7 21 0 21c-7 0 -11 -7 0 -21Z"), Hue.Of("sky"), 2, 2);
        }

        IconBook.Draw(canvas, "sparkle", 108, 46, 34);
        IconBook.Draw(canvas, "sparkle", 300, 44, 26);
    }

    /// <summary>The front of a small house with its door and a mat. Drawn 338 wide and 78 high.</summary>
    public static void Doorstep(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.Left, at.Top);
        Felt.Shape(canvas, Felt.Rect(14, 12, 310, 66, 4), Hue.Of("sky"), 3, 2.6f);
        // Boards at 26, 37, 48, 59 and 70, running from 17 to 321 to stay within the wall's
        // outline at 14 and 324.
        for (int y = 26; y < 74; y += 11)
        {
            Felt.Line(canvas, Felt.Parse($"M17 {y}H321"), Hue.Of("sky").Shadow.WithAlpha(90), 1.6f);
        }

        foreach (int x in (int[])[36, 88, 206, 258])
        {
            Felt.Shape(canvas, Felt.Rect(x, 27, 44, 30, 4), Hue.Of("butter"), 2, 2.4f);
            Felt.Line(canvas, Felt.Parse($"M{x + 22} 28V56M{x + 1} 42H{x + 43}"), Hue.Of("cream").Base, 2.6f);
            Felt.Shape(canvas, Felt.Rect(x - 1, 58, 46, 9, 3), Hue.Of("brown"), 2, 2);
            for (int flower = 0; flower < 3; flower++)
            {
                // The flowers stand at x + 7, x + 22 and x + 37, evenly about the window's middle
                // at x + 22, and come after the box so that they lie over its rim.
                IconBook.Draw(canvas, "flower", x + 7 + (flower * 15), 55, 15);
            }
        }

        Felt.Shape(canvas, Felt.Parse("M4 17L20 2H318L334 17Z"), Hue.Of("coral"), 3, 2.6f);
        Felt.Shape(canvas, Felt.Parse("M145 76V38Q145 20 169 20Q193 20 193 38V76Z"), Hue.Of("leaf"), 4, 2.6f);
        Felt.Shape(canvas, Felt.Parse("M154 48V40Q154 29 169 29Q184 29 184 40V48Z"), Hue.Of("butter"), 1, 2);
        Felt.Shape(canvas, Felt.Oval(185, 59, 3, 3), Hue.Of("butter"), 1, 1.6f);
        // Drawn last, as the mat from 69 to 78 has to cover the foot of the door at 76.
        Felt.Shape(canvas, Felt.Rect(126, 69, 86, 9, 4), Hue.Of("wine"), 2, 2);
    }

    /// <summary>The two twisted cords that a sign hangs on.</summary>
    public static void Cords(SKCanvas canvas, SKRect at)
    {
        Hue straw = Hue.Of("straw");
        foreach (float x in (float[])[at.Left, at.Right])
        {
            // A strand is 17 high but the step is 11, so neighbours overlap by 6 and look twisted.
            // The cord begins 10 above the rectangle and may end up to 17 below it: with a top of
            // 0 and a bottom of 40 the last strand starts at 34 and ends at 51.
            for (float y = at.Top - 10; y < at.Bottom; y += 11)
            {
                Felt.Shape(
                    canvas,
                    Felt.Parse(FormattableString.Invariant($"M{x - 5} {y + 6}l10 -6q3 6 0 11l-10 6q-3 -6 0 -11z")),
                    straw, shadow: 2, line: 1.8f);
            }

            // A ring between the radii 10.5 and 17.5, laid over the cord's end. Half of it lies
            // outside the rectangle, since x is the edge itself.
            Felt.Shape(canvas, Felt.Thick(Felt.Oval(x, at.Bottom - 16, 14, 14), 7), Hue.Of("butter"), shadow: 2, line: 2.4f);
        }
    }

    /// <summary>A doily with pierced scallops all round. The panel that is laid on it leaves only these to be seen.</summary>
    public static void Lace(SKCanvas canvas, SKRect at)
    {
        const float Radius = 13;
        // Drawn in by 14, the radius and 1 more, so that the scallops with half their 1.8 line
        // reach 13.9 and stay within the rectangle.
        SKRect edge = SKRect.Inflate(at, -Radius - 1, -Radius - 1);
        using SKPath round = Felt.Rect(edge.Left, edge.Top, edge.Width, edge.Height, 24);
        using var along = new SKPathMeasure(round);
        // Rounding down keeps the centres at least 22.1 apart, less than the diameter of 26, so
        // the scallops overlap. An outline of 1000 gets 45 of them, about 22.2 apart.
        int count = (int)(along.Length / (1.7f * Radius));
        for (int i = 0; i < count; i++)
        {
            along.GetPositionAndTangent(along.Length * i / count, out SKPoint point, out _);
            Felt.Fill(canvas, Felt.Oval(point.X, point.Y, Radius, Radius), SKColors.White);
            Felt.Line(canvas, Felt.Oval(point.X, point.Y, Radius, Radius), Hue.Of("rose").Shadow, 1.8f);
            // Stitches of 0.5 with the pen's round ends come out as dots. Round this circle of
            // radius 8, about 50.3 long, 9 of them fit.
            Felt.Seam(canvas, Felt.Oval(point.X, point.Y, Radius - 5, Radius - 5), Hue.Of("rose").Base, width: 2.4f, stitch: 0.5f, gap: 5);
        }
    }
}
