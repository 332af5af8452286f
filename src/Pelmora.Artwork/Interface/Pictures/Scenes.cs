/*
 * Paints backgrounds from felt shapes and icons, with the canvas as the only state that passes
 * between the methods. Sweets uses fixed page coordinates, while DressingRoom and Backdrop clip to
 * a rounded frame and then stretch a drawing of fixed size to fill it. Water builds its waves from
 * the given area and period instead. The private helpers draw in whatever coordinates their caller
 * has set, so the clip, the move and the scale must come before them. Within a scene, what is
 * drawn later lies in front.
 */
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>Larger pictures: backgrounds behind avatars, water.</summary>
public static class Scenes
{
    /// <summary>Behind a duel of sweets: hills of cream and sugar under a rose sky.</summary>
    public static void Sweets(SKCanvas canvas, SKRect at)
    {
        // Only the sky follows the given area. Clouds, hills and sweets keep fixed places for a
        // page about 1280 wide that starts at zero.
        Felt.FillDown(canvas, Felt.Rect(at.Left, at.Top, at.Width, at.Height, 0), new SKColor(0xFF8FB8EE), new SKColor(0xFFFFD9E4));
        Cloud(canvas, 190, 130, 2.4f);
        Cloud(canvas, 1080, 96, 2);
        (string Data, string Hue, string Cream)[] hills =
        [
            ("M-30 470H0Q160 340 330 430Q470 310 640 410Q830 300 960 420Q1120 330 1280 440h30V830H-30Z", "lilac", "white"),
            ("M-30 600H0Q200 480 420 570Q640 470 860 580Q1080 490 1280 590h30V830H-30Z", "rose", "white"),
            ("M-30 700H0Q260 620 520 690Q800 610 1040 700Q1160 660 1280 690h30V830H-30Z", "mint", "cream"),
        ];
        // The hills go from back to front, each covering the foot of the one before. Their data
        // runs 30 past both sides of a page 1280 wide, which keeps the upright edges of the thick
        // outline out of sight.
        foreach ((string data, string hue, string cream) in hills)
        {
            using SKPath hill = Felt.Parse(data);
            Felt.Fill(canvas, hill, Hue.Of(hue).Light);
            Felt.Line(canvas, hill, Hue.Of(cream).Light, 16);
            Felt.Line(canvas, Felt.Moved(hill, 0, 13), Hue.Of(hue).Base.WithAlpha(90), 5);
        }

        (string Icon, float X, float Y, float Size, float Turn)[] things =
        [
            // The players stand at both edges, and the board covers the middle.
            ("lollipop", 268, 480, 150, -6), ("lollipop-blue", 1012, 480, 150, 7),
            ("cake", 1010, 654, 100, 0), ("cookie", 262, 632, 80, 12),
            ("candy", 263, 716, 64, -14),
        ];
        foreach ((string icon, float x, float y, float size, float turn) in things)
        {
            // The shadow stops growing at 32 by 7: a size of 150 would give 60 by 13.5 and is held
            // back, while 64 gives 25.6 by 5.8.
            Felt.Fill(canvas, Felt.Oval(x, y + (size * 0.46f), Math.Min(size * 0.4f, 32), Math.Min(size * 0.09f, 7)),
                Hue.Of("plum").Line.WithAlpha(50));
            // Sizes under 70 are set 7 lower; of these things that is the candy alone.
            IconBook.Draw(canvas, icon, x, y + (size < 70 ? 7 : 0), size, turn);
        }
    }

    /// <summary>Where a newcomer gets dressed: a rail of clothes under the window, and a rug to stand on before a lit arch.</summary>
    public static void DressingRoom(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore inside = canvas.Inside(Felt.Rect(at.Left, at.Top, at.Width, at.Height, 14));
        // The frame was clipped in the caller's coordinates, and from here on everything is in a
        // drawing of 388 by 452. Width and height scale apart, so an area of other proportions
        // stretches the picture.
        canvas.Translate(at.Left, at.Top);
        canvas.Scale(at.Width / 388, at.Height / 452);
        Hue wood = Hue.Of("brown");
        Felt.FillDown(canvas, Felt.Rect(0, 0, 388, 350, 0), new SKColor(0xFFC9EBD8), new SKColor(0xFFA9D8C0));
        for (int x = 6; x < 388; x += 32)
        {
            Felt.Fill(canvas, Felt.Rect(x, 0, 14, 350, 0), new SKColor(0x38FFFFFF));
        }

        using SKPath arch = Felt.Parse("M142 350V118C142 -10 338 -10 338 118V350Z");
        Felt.FillDown(canvas, arch, new SKColor(0xFFFFFCEE), new SKColor(0xFFFFE9BC));
        Felt.Line(canvas, arch, Hue.Of("honey").Line, 11);
        Felt.Line(canvas, arch, Hue.Of("honey").Light, 7);
        Felt.FillDown(canvas, Felt.Rect(0, 346, 388, 106, 0), wood.Light, new SKColor(0xFFE4B684));
        Felt.Line(canvas, Felt.Parse("M0 372H388M0 402H388M0 436H388M70 348V372M330 348V372M40 402V436M110 372V402M366 372V402"),
            wood.Base.WithAlpha(70), 2);
        // The skirting comes after wall, arch and floor because it hides the joint between them.
        Felt.Fill(canvas, Felt.Rect(0, 340, 388, 10, 0), wood.Base);
        Felt.Shape(canvas, Felt.Oval(240, 406, 108, 30), Hue.Of("rose"), 2, 3);
        Felt.Seam(canvas, Felt.Oval(240, 405, 95, 22), Hue.Of("rose").Light);

        Felt.Shape(canvas, Felt.Rect(24, 30, 90, 104, 12), Hue.Of("sky"), 3, 4);
        Cloud(canvas, 62, 64, 0.55f);
        Felt.Line(canvas, Felt.Parse("M69 33V131M27 86H111"), Hue.Of("cream").Base, 5);
        Felt.Shape(canvas, Felt.Rect(16, 130, 106, 12, 5), Hue.Of("cream"), 2, 2.4f);

        using SKPath rail = Felt.Parse("M20 372V196H118V372M8 374H32M106 374H130");
        Felt.Line(canvas, rail, wood.Line, 9);
        Felt.Line(canvas, rail, wood.Light, 5);
        // The clothes and the box come after the rail, so they hang in front of it.
        FittingRoom.Cover(canvas, 88, 197, 90, "#CFE6F1");
        FittingRoom.Cover(canvas, 51, 197, 122, "cream");
        FittingRoom.HatBox(canvas, SKRect.Create(42, 344, 52, 30), "coral");
        IconBook.Draw(canvas, "vase-plant", 356, 338, 70);
    }

    /// <summary>
    /// A kind that is not listed gets the night sky with a moon, both in the colours and in the
    /// shapes. A new kind therefore needs a branch in both switches. The drawing measures 268 by
    /// 405 before it is stretched to the area.
    /// </summary>
    public static void Backdrop(SKCanvas canvas, SKRect at, string kind, float corner)
    {
        using SKAutoCanvasRestore inside = canvas.Inside(Felt.Rect(at.Left, at.Top, at.Width, at.Height, corner));
        canvas.Translate(at.Left, at.Top);
        canvas.Scale(at.Width / 268, at.Height / 405);
        (uint top, uint bottom) = kind switch
        {
            "meadow" => (0xFFA8DCF5, 0xFFEAF7E4),
            "evening" => (0xFF6E86C8, 0xFFFFD2AC),
            "room" => (0xFFFBE9C8, 0xFFF3D6A4),
            "sea" => (0xFF9EDCF2, 0xFFD8F4F5),
            "hearts" => (0xFFFBD3DC, 0xFFFFEDE6),
            _ => (0xFF3F4A86, 0xFF8E86C4),
        };
        Felt.FillDown(canvas, Felt.Rect(0, 0, 268, 405, 0), new SKColor(top), new SKColor(bottom));
        switch (kind)
        {
            case "meadow":
                Cloud(canvas, 60, 70, 1);
                Cloud(canvas, 205, 120, 0.8f);
                // The hills reach from -10 to 290 and down to 420, past the frame, so only their
                // upper outline is seen.
                Hill(canvas, "M-10 300Q70 240 160 290T290 270V420H-10Z", "mint");
                Hill(canvas, "M-10 345Q90 300 180 335T290 320V420H-10Z", "leaf");
                for (int i = 0; i < 7; i++)
                {
                    IconBook.Draw(canvas, "flower", 22 + (i * 38), 372 + (i % 2 * 14), 24);
                }

                break;
            case "evening":
                Stars(canvas, 14, 200);
                // The disc reaches from 180 to 292, and the hill drawn next hides it below about
                // 244, which makes the sun look half set.
                Felt.Fill(canvas, Felt.Oval(134, 236, 56, 56), new SKColor(0xFFFFEFC0));
                Hill(canvas, "M-10 262Q60 214 134 244T290 232V420H-10Z", "lilac");
                EveningWalk(canvas);
                break;
            case "room":
                for (int i = 0; i < 9; i++)
                {
                    Felt.Fill(canvas, Felt.Rect((i * 32) + 2, 0, 14, 290, 0), new SKColor(0x40FFFFFF));
                }

                Felt.Shape(canvas, Felt.Rect(86, 50, 96, 110, 10), Hue.Of("sky"), 3, 4);
                Felt.Line(canvas, Felt.Parse("M134 52V158M88 105H180"), Hue.Of("cream").Base, 5);
                Felt.Fill(canvas, Felt.Rect(-2, 288, 272, 120, 0), Hue.Of("brown").Light);
                Felt.Fill(canvas, Felt.Rect(-2, 282, 272, 9, 0), Hue.Of("brown").Base);
                Felt.Shape(canvas, Felt.Oval(134, 340, 112, 28), Hue.Of("rose"), 2, 3);
                IconBook.Draw(canvas, "vase-plant", 38, 262, 76);
                break;
            case "sea":
                Felt.Fill(canvas, Felt.Oval(206, 66, 30, 30), new SKColor(0xFFFFE79A));
                Cloud(canvas, 70, 90, 1);
                Hill(canvas, "M-10 250H290V420H-10Z", "sky");
                Hill(canvas, "M-10 286Q40 276 90 286T190 286T290 286V420H-10Z", "blue");
                Hill(canvas, "M-10 344Q90 318 180 340T290 334V420H-10Z", "cream");
                IconBook.Draw(canvas, "shell", 48, 378, 30);
                IconBook.Draw(canvas, "starfish", 220, 380, 32);
                break;
            case "hearts":
                for (int i = 0; i < 18; i++)
                {
                    // Four hearts to a row, with odd rows moved 34 to the right. Heart 5 is in row
                    // 1, column 1, so it stands at 20 + 76 + 34 = 130 across and 118 down, and its
                    // size is 30 + 16 = 46.
                    float x = 20 + (i % 4 * 76) + (i / 4 % 2 * 34);
                    float y = 34 + (i / 4 * 84);
                    Felt.Fill(canvas, Felt.Heart(x, y, 30 + (i % 3 * 8)), new SKColor(i % 2 == 0 ? 0x70F49AB0 : 0x80FFFFFF));
                }

                Felt.Shape(canvas, Felt.Oval(134, 350, 108, 28), Hue.Of("rose"), 3, 3);
                Felt.Seam(canvas, Felt.Oval(134, 349, 96, 20), Hue.Of("rose").Light);
                break;
            default:
                Stars(canvas, 40, 400);
                // Taking the smaller oval, set up and to the left, out of the larger one leaves a
                // crescent.
                Felt.Fill(canvas, Felt.Less(Felt.Oval(200, 78, 34, 34), Felt.Oval(186, 70, 30, 30)), new SKColor(0xFFFFF0B0));
                Travel.Cloud(canvas, SKRect.Create(14, 318, 240, 104));
                break;
        }
    }

    /// <summary>Lit houses and lamps on both sides of a path that leads down from them.</summary>
    private static void EveningWalk(SKCanvas canvas)
    {
        using SKColorFilter evening = SKColorFilter.CreateBlendMode(new SKColor(0x48452F88), SKBlendMode.SrcATop);
        using var dusk = new SKPaint { ColorFilter = evening };
        // Everything up to the matching Restore is gathered in a layer and tinted as one when it
        // is laid down. SrcATop keeps the layer's own transparency, so the sky behind its empty
        // parts is not tinted.
        canvas.SaveLayer(dusk);
        // Small, far houses come first and large, near ones after; the lawn then covers the feet
        // of them all.
        Stand(Travel.House, 92, 296, 0.4f, 3);
        Stand(Travel.House, 176, 296, 0.4f, 1);
        Stand(Travel.Tree, 134, 292, 0.3f, 2);
        Stand(Travel.House, 30, 314, 0.72f, 2);
        Stand(Travel.House, 238, 314, 0.72f, 5);
        Hue grass = Hue.Of("leaf");
        using SKPath lawn = Felt.Parse("M-10 312Q134 282 278 312V415H-10Z");
        Felt.FillDown(canvas, lawn, grass.Base, grass.Shadow);
        Felt.Line(canvas, lawn, grass.Line, 2.4f);
        using SKPath path = Felt.Parse("M122 298H146Q166 340 222 415H46Q102 340 122 298Z");
        // The path narrows from 176 at the bottom to 24 at the top, which gives the view its
        // depth.
        Felt.FillDown(canvas, path, Hue.Of("honey").Light, Hue.Of("straw").Base);
        Felt.Line(canvas, path, Hue.Of("straw").Line.WithAlpha(150), 2);
        canvas.Restore();
        // The lamps wait until the layer is closed, so the dusk does not dull them.
        foreach (float x in (float[])[74, 194])
        {
            Stand((c, at, _) => Travel.Lamp(c, at), x, 344, 0.8f, 0);
        }

        // Sets the canvas origin at the foot and scales around it. The painter gets an empty
        // rectangle, so place and size come from the canvas alone.
        void Stand(Action<SKCanvas, SKRect, int> draw, float x, float y, float scale, int number)
        {
            using SKAutoCanvasRestore place = canvas.At(x, y);
            canvas.Scale(scale);
            draw(canvas, default, number);
        }
    }

    /// <summary>A strip of waves that repeats after the given number of pixels.</summary>
    public static void Water(SKCanvas canvas, SKRect at, Hue hue, float period)
    {
        // Four waves fill one period. The period must be above zero, or the loop below would never
        // move on.
        float wave = period / 4;
        // Each band starts lower than the one before and is less transparent: 10, 22 and 38 below
        // the top.
        foreach ((float lift, SKColor colour) in new[]
        {
            (10f, hue.Light.WithAlpha(170)), (22f, hue.Base.WithAlpha(200)), (38f, hue.Shadow.WithAlpha(215)),
        })
        {
            var text = new System.Text.StringBuilder(FormattableString.Invariant($"M{at.Left - period} {at.Top + lift}"));
            for (float x = at.Left - period; x < at.Right + period; x += wave)
            {
                // One crest and, by the mirrored control point of "t", one trough. A period of 160
                // gives "q10 -9 20 0t20 0", 40 across. Invariant formatting keeps a decimal comma
                // out of the path data.
                text.Append(FormattableString.Invariant($"q{wave / 4} -9 {wave / 2} 0t{wave / 2} 0"));
            }

            text.Append(FormattableString.Invariant($"V{at.Bottom}H{at.Left - period}Z"));
            canvas.Save();
            // The waves start one period before the left edge and end beyond the right one; the
            // clip cuts off both overhangs.
            canvas.ClipRect(at);
            Felt.Fill(canvas, Felt.Parse(text.ToString()), colour);
            canvas.Restore();
        }
    }

    /// <summary>
    /// The cloud is scaled around its own origin and then moved, so x and y are not scaled. Its
    /// flat base lies 14 times the scale below y.
    /// </summary>
    private static void Cloud(SKCanvas canvas, float x, float y, float scale)
    {
        using SKPath cloud = Felt.Changed(
            Felt.Parse("M-36 14A14 14 0 0 1 -32 -12A20 20 0 0 1 4 -20A17 17 0 0 1 32 -6A11 11 0 0 1 34 14Z"),
            SKMatrix.CreateScaleTranslation(scale, scale, x, y));
        Felt.Fill(canvas, cloud, SKColors.White.WithAlpha(210));
    }

    private static void Hill(SKCanvas canvas, string data, string hue)
    {
        using SKPath hill = Felt.Parse(data);
        Felt.Fill(canvas, hill, Hue.Of(hue).Base);
        Felt.Line(canvas, hill, Hue.Of(hue).Light.WithAlpha(120), 3);
    }

    /// <summary>
    /// One number gives the place and the size: the remainder by 268, the width of a backdrop, is
    /// x, and the quotient wrapped at the depth is y. For 100001 and a depth of 200 that is x 37, y
    /// 173 and size 3. The depth must not be zero.
    /// </summary>
    private static void Stars(SKCanvas canvas, int count, int depth)
    {
        for (int i = 0; i < count; i++)
        {
            uint seed = Seed.Stirred("star" + i.ToString(System.Globalization.CultureInfo.InvariantCulture));
            Felt.Fill(canvas, Felt.Star(seed % 268, seed / 268 % depth, 2 + (seed % 4), 4, 0.4f), new SKColor(0xE0FFF6DC));
        }
    }
}
