/*
 * Draws the scenery of a journey, from single figures to whole scenes. House, Tree and Lamp stand
 * on the middle of their rectangle's lower edge and take their size from fixed numbers, so Lane
 * can plant them with rectangles that have no width or height. Lane builds a street of them in its
 * own scaled coordinates, and Town sets that street under a sky with clouds. Sky paints from far
 * to near: stars, moon, haze, balloons. Methods that shift, clip or open a layer undo it before
 * they return.
 */
using System.Text;
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>What is seen while one travels: a felt globe, the houses, trees and lamps that stand on it, the sky around.</summary>
public static class Travel
{
    /// <summary>
    /// Wall is a hex colour, Roof and Door are names, and Hue.Of is given both kinds. Width and
    /// Height measure the wall alone: a gable rises 62 above it, a hip 42. The order matters,
    /// because a house's number picks its row.
    /// </summary>
    private static readonly (string Wall, string Roof, string Door, float Width, float Height, string Top)[] houses =
    [
        ("#FBE3B8", "coral", "blue", 104, 84, "gable"),
        ("#CFE6F4", "night", "honey", 92, 112, "hip"),
        ("#F7C9B4", "leaf", "brown", 116, 76, "gable"),
        ("#E4D8F5", "rose", "leaf", 86, 104, "gable"),
        ("#FFF4DC", "blue", "coral", 112, 92, "hip"),
        ("#CDEBD2", "honey", "lilac", 96, 90, "gable"),
    ];

    public static void Globe(SKCanvas canvas, SKRect at)
    {
        float r = (at.Width / 2) - 3;
        Hue grass = Hue.Of("leaf");
        Hue meadow = Hue.Of("mint");
        canvas.Save();
        canvas.Translate(at.MidX, at.MidY);
        using SKPath edge = Felt.Oval(0, 0, r, r);
        Felt.Fill(canvas, edge, meadow.Base);
        canvas.Save();
        canvas.ClipPath(edge, SKClipOperation.Intersect, true);
        // Nine steps of 40 degrees make the full turn. After the turn and the shift the origin
        // lies on the globe's edge and y grows towards its centre, so the same shapes serve at
        // each angle. Steps 1, 4 and 7 get the blue patch, the others a darker meadow with
        // flowers.
        for (int i = 0; i < 9; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 40);
            canvas.Translate(0, -r);

            // What is worth seeing stays near the edge, above the bar that tells the progress.
            if (i % 3 == 1)
            {
                Felt.Shape(canvas, Felt.Parse("M-84 60Q-66 42 -8 45T70 50Q98 60 62 72Q20 83 -32 78Q-96 74 -84 60Z"), Hue.Of("sky"), 4, 4);
                Felt.Line(canvas, Felt.Parse("M-50 60Q-40 53 -30 60T-10 60M8 67Q18 60 28 67T48 67"), Hue.Of("sky").Light, 4);
            }
            else
            {
                Felt.Fill(canvas, Felt.Parse("M-96 128Q-84 62 -20 70Q62 50 96 104Q112 178 30 186Q-88 196 -96 128Z"),
                    Hue.Of("mint").Shadow.WithAlpha(120));
                IconBook.Draw(canvas, i % 3 == 0 ? "flower" : "daisy", -24, 52, 30);
                IconBook.Draw(canvas, "flower", 44, 58, 24);
            }

            canvas.Restore();
        }

        // Ends the clip but keeps the shift to the centre. Under the clip the edge line would lose
        // its outer half.
        canvas.Restore();
        Felt.Line(canvas, Felt.Oval(0, 0, r - 17, r - 17), grass.Base, 30);
        Felt.Line(canvas, Felt.Oval(0, 0, r - 33, r - 33), grass.Shadow, 5);
        Felt.Seam(canvas, Felt.Oval(0, 0, r - 16, r - 16), grass.Light, 4, 16, 13);
        Felt.Line(canvas, edge, grass.Line, 5);
        canvas.Restore();
    }

    /// <summary>
    /// The number counts from 1 and wraps round, so 7 looks like 1; 0 would give the index -1 and
    /// throw. The roof is drawn after chimney and wall, to cover the foot of the one and the top of
    /// the other.
    /// </summary>
    public static void House(SKCanvas canvas, SKRect at, int number)
    {
        (string wall, string roof, string door, float w, float h, string top) = houses[(number - 1) % houses.Length];
        Hue walls = Hue.Of(wall);
        Hue wood = Hue.Of(door);
        canvas.Save();
        canvas.Translate(at.MidX, at.Bottom);
        Felt.Shape(canvas, Felt.Rect(w * 0.2f, -h - 58, 16, 44, 4), Hue.Of("brown"), 3);
        Felt.Shape(canvas, Felt.Rect(-w / 2, -h, w, h + 8, 6), walls, 6);
        string tiles = top == "gable"
            ? FormattableString.Invariant(
                $"M{-(w / 2) - 14} {-h + 8}L0 {-h - 62}L{(w / 2) + 14} {-h + 8}L{(w / 2) + 2} {-h + 16}H{-(w / 2) - 2}Z")
            : FormattableString.Invariant($"M{-(w / 2) - 14} {-h + 12}L{-w * 0.28f} {-h - 42}H{w * 0.28f}L{(w / 2) + 14} {-h + 12}Z");
        Felt.Shape(canvas, Felt.Softened(Felt.Parse(tiles), 8), Hue.Of(roof), 6);
        Felt.Shape(canvas, Felt.Rect(-13, -42, 26, 50, 12), wood, 3);
        Felt.Fill(canvas, Felt.Oval(6, -18, 2.4f, 2.4f), Hue.Of("butter").Light);
        foreach (float side in new[] { -1f, 1f })
        {
            // The limit keeps a window's top below the eaves. A wall of 84 gets one row, at -34; a
            // wall of 112 gets two, at -34 and -70.
            for (float y = -34; y > -h + 26; y -= 36)
            {
                Window(canvas, side * w * 0.31f, y);
            }
        }

        // The middle window has to clear the door, whose top is at -42. In a wall of 90 it reaches
        // from -70 down to -50; a lower wall would bring it close to the door.
        if (h > 88)
        {
            Window(canvas, 0, -h + 30);
        }

        // Bushes hide where the straight wall meets the round ground.
        foreach (float side in new[] { -1f, 1f })
        {
            Felt.Shape(canvas, Felt.Oval(side * ((w / 2) - 4), -2, 15, 13), Hue.Of("leaf"), 3, 2.6f);
            Felt.Shape(canvas, Felt.Oval(side * ((w / 2) - 20), 3, 11, 10), Hue.Of("leaf"), 3, 2.6f);
        }

        canvas.Restore();

        static void Window(SKCanvas canvas, float x, float y)
        {
            Felt.Shape(canvas, Felt.Rect(x - 9, y - 10, 18, 20, 6), Hue.Of("butter"), 2, 2.4f);
            Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{x} {y - 9}V{y + 9}M{x - 8} {y}H{x + 8}")),
                Hue.Of("butter").Line, 1.8f);
        }
    }

    /// <summary>
    /// Number 1 gives the round tree with coral dots, and any other number the pointed one.
    /// </summary>
    public static void Tree(SKCanvas canvas, SKRect at, int number)
    {
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.Bottom);
        Felt.Shape(canvas, Felt.Rect(-8, -64, 16, 70, 5), Hue.Of("brown"), 4);
        Hue crown = Hue.Of("leaf");
        if (number == 1)
        {
            Felt.Shape(
                canvas,
                Felt.Parse(
                    "M-34 -52C-54 -58 -54 -88 -36 -94C-38 -124 -8 -140 12 -126"
                    + "C34 -130 50 -106 40 -90C56 -76 44 -50 24 -52C10 -42 -18 -42 -34 -52Z"),
                crown, 7);
            foreach ((float x, float y) in new[] { (-22f, -76f), (10f, -98f), (24f, -68f), (-8f, -112f) })
            {
                Felt.Shape(canvas, Felt.Oval(x, y, 6, 6), Hue.Of("coral"), 1.6f, 2);
            }
        }
        else
        {
            // The tiers go from the bottom up, so that a higher one covers the tip below it: the
            // lowest tip is at -78, and the sides of the second tier end at -62.
            foreach ((float y, float w) in new[] { (-34f, 46f), (-68f, 37f), (-100f, 27f) })
            {
                Felt.Shape(canvas, Felt.Softened(
                    Felt.Parse(FormattableString.Invariant($"M0 {y - 44}L{w} {y + 6}Q0 {y + 16} {-w} {y + 6}Z")), 7), crown, 5);
            }
        }
    }

    public static void Lamp(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.Bottom);
        Hue iron = Hue.Of("night");
        // The glow goes first, so that it stays behind the lantern and the post.
        Marks.Glow(canvas, SKRect.Create(-25, -136, 50, 50), Hue.Of("butter"));
        Felt.Shape(canvas, Felt.Rect(-4, -92, 8, 98, 3), iron, 2, 2.4f);
        Felt.Shape(canvas, Felt.Rect(-9, -10, 18, 16, 5), iron, 2, 2.4f);
        Felt.Shape(canvas, Felt.Softened(Felt.Parse("M-13 -122H13L8 -92H-8Z"), 3), Hue.Of("butter"), 3);
        Felt.Shape(canvas, Felt.Softened(Felt.Parse("M-17 -120L0 -136L17 -120Z"), 3), iron, 2, 2.6f);
    }

    /// <summary>Low hills, and on their first <paramref name="built"/> pixels a row of the globe's houses, trees and lamps.</summary>
    public static void Lane(SKCanvas canvas, SKRect at, float scale, float built, bool night)
    {
        SKColor hills = night ? new SKColor(0xFF636CA6) : Hue.Of("mint").Light;
        using SKColorFilter evening = SKColorFilter.CreateBlendMode(new SKColor(0x48452FB8), SKBlendMode.SrcATop);
        // The filter works on the finished layer when it is restored, so House, Tree and Lamp need
        // no night colours of their own. SrcATop tints what has been drawn and leaves the empty
        // parts clear.
        using var light = new SKPaint { ColorFilter = night ? evening : null };
        canvas.SaveLayer(at, light);
        canvas.Translate(at.Left, at.Bottom);
        canvas.Scale(scale);
        // From here on lengths are in scaled units, with the origin at the lower left and negative
        // y upwards. The scale must be above zero, or the loops below find no end.
        float width = at.Width / scale;
        // Hills 660 wide stand 420 apart and so overlap. The extra 420 closes the gap at the right
        // edge: a width of 1000 gives four hills, the last centred at 1260.
        for (int hill = 0; hill * 420 < width + 420; hill++)
        {
            Felt.Fill(canvas, Felt.Oval(hill * 420, 0, 330, 130 + (hill % 3 * 26)), hills);
        }

        float x = 110;
        // The built length comes in pixels and is turned into units here. With built 300 and scale
        // 0.5 the limit is 660, so 215, 430 and 645 pass and three plots are drawn; with built 0
        // there are none.
        for (int plot = 0; (plot + 1) * 215 < (built / scale) + 60; plot++, x += 215)
        {
            House(canvas, SKRect.Create(x, -44, 0, 0), plot + 1);
            if (plot % 3 == 1)
            {
                Lamp(canvas, SKRect.Create(x + 108, -40, 0, 0));
            }
            else
            {
                Tree(canvas, SKRect.Create(x + 108, -38, 0, 0), 1 + (plot % 2));
            }
        }

        // Behind the last house the trees grow smaller towards the hills.
        for (float size = 0.9f; size > 0.35f && x < width; size *= 0.8f)
        {
            canvas.Save();
            // The sizes are 0.9, 0.72, 0.58, 0.46 and 0.37, so at most five trees follow, and
            // fewer if the width ends first. A smaller tree also stands higher, from about -46 to
            // -58, which makes it look farther off.
            canvas.Translate(x - 34, -66 + (22 * size));
            canvas.Scale(size);
            Tree(canvas, default, 1 + ((int)x % 2));
            canvas.Restore();
            x += 130 * size;
        }

        Hue grass = Hue.Of("leaf");
        // The grass comes last to hide the feet of the houses: placed at -44, their walls go down
        // to -36, below the grass's edge at -40. It runs 20 past both sides to keep its side
        // outlines out of the picture.
        Felt.Shape(canvas, Felt.Rect(-20, -40, width + 40, 80, 0), grass, shadow: 0, line: 4);
        Felt.Seam(canvas, Felt.Parse(FormattableString.Invariant($"M0 -26H{width}")), grass.Light, width: 3, stitch: 14, gap: 12);
        canvas.Restore();
    }

    /// <summary>A way as maps show it: stitches that wind down from a ring to a cross.</summary>
    public static void Trail(SKCanvas canvas, SKRect at)
    {
        const int Bends = 4;
        // The 44 is 16 above the way, where the ring sits, and 28 below it for the cross.
        float bend = (at.Height - 44) / Bends;
        float aside = (at.Width / 2) - 6;
        var way = new StringBuilder(FormattableString.Invariant($"M{at.MidX} {at.Top + 16}"));
        for (int i = 0; i < Bends; i++)
        {
            float side = i % 2 == 0 ? aside : -aside;
            // Both control points lie 1.34 times the offset from the middle line, and such a curve
            // reaches three quarters of that, so it swings out by 1.005 times the offset.
            way.Append(FormattableString.Invariant($"c{side * 1.34f} {bend * 0.3f} {side * 1.34f} {bend * 0.7f} 0 {bend}"));
        }

        using SKPath path = Felt.Parse(way.ToString());
        Felt.Line(canvas, path, Hue.Of("cream").Base, 11);
        Felt.Seam(canvas, path, Hue.Of("brown").Light, 4, 10, 9);
        Felt.Line(canvas, Felt.Oval(at.MidX, at.Top + 9, 7, 7), Hue.Of("brown").Light, 4);
        Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{at.MidX - 8} {at.Bottom - 20}l16 16m0 -16l-16 16")),
            Hue.Of("brown").Light, 5);
    }

    /// <summary>The lane's houses under a bright sky, from edge to edge of a panel's head.</summary>
    public static void Town(SKCanvas canvas, SKRect at)
    {
        canvas.Save();
        // This shape is 12 taller than the rectangle, so its lower round corners fall outside, and
        // the second clip cuts it off straight. Only the upper corners end up round.
        canvas.ClipPath(Felt.Rect(at.Left, at.Top, at.Width, at.Height + 12, 10), SKClipOperation.Intersect, true);
        canvas.ClipRect(at);
        Felt.FillDown(canvas, Felt.Rect(at.Left, at.Top, at.Width, at.Height, 0), Hue.Of("sky").Base, Hue.Of("sky").Light);
        Cloud(canvas, SKRect.Create(at.Left + 24, at.Top + 12, 56, 28));
        Cloud(canvas, SKRect.Create(at.Right - 136, at.Top + 30, 46, 23));
        // The extra 40 pixels carry the houses past the right edge, so Lane has no room left for
        // its dwindling trees.
        Lane(canvas, at, 0.42f, at.Width + 40, night: false);
        canvas.Restore();
        // The line comes after the restore, because the clip would cut off its lower half.
        Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{at.Left} {at.Bottom}H{at.Right}")), Felt.Warm, 2.2f);
    }

    public static void Cloud(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.MidX, at.MidY);
        // The outline is drawn for a box of about 200 by 100 round the origin and stretched
        // separately in x and y. The rectangle must be more than 8 wide and high, since 4 a side
        // are kept for line and shadow.
        canvas.Scale((at.Width - 8) / 200, (at.Height - 8) / 100);
        using SKPath cloud = Felt.Parse("M-78 48A30 30 0 0 1 -76 -8A36 36 0 0 1 -22 -30A42 42 0 0 1 50 -16A33 33 0 0 1 76 48Z");
        Felt.Body(canvas, cloud, SKColors.White, new SKColor(0xFFD3E8F4), 6, 11);
        Felt.Line(canvas, cloud, new SKColor(0xFF8DBBD6), 4);
    }

    public static void Sky(SKCanvas canvas, SKRect at, bool day)
    {
        Felt.FillDown(
            canvas, Felt.Rect(at.Left, at.Top, at.Width, at.Height, 0),
            new SKColor(day ? 0xFF7CC4EC : 0xFF2A2F62), new SKColor(day ? 0xFFE9F6EC : 0xFF8378BE));
        if (!day)
        {
            for (int i = 0; i < 60; i++)
            {
                // A star's place and size come from a seed made from its number. Dividing by 1009
                // keeps y from simply following x, and 2 + seed % 4 gives sizes 2 to 5. The
                // rectangle must be at least one pixel each way, since a remainder by zero throws.
                uint seed = Seed.Stirred("sky" + i.ToString(System.Globalization.CultureInfo.InvariantCulture));
                Felt.Fill(
                    canvas, Felt.Star(seed % (uint)at.Width, seed / 1009 % (uint)at.Height, 2 + (seed % 4), 4, 0.4f),
                    new SKColor(0xB0FFF6DC));
            }

            Moon(canvas, at.Right - 150, at.Top + 118);
        }

        foreach ((float x, float y, float size, byte strength) in new (float, float, float, byte)[]
            {
                (560, 236, 0.6f, 70), (60, 330, 1, 80), (900, 400, 1.2f, 90), (330, 420, 0.8f, 90),
                (40, 560, 2.2f, 120), (930, 590, 2.4f, 120),
            })
        {
            // By night the haze has half its strength, so 70 becomes 35.
            Haze(canvas, x, y, size, (day ? SKColors.White : new SKColor(0xFFB0A4E0)).WithAlpha(day ? strength : (byte)(strength / 2)));
        }

        Balloon(canvas, 236, 178, 1, day, "coral", "butter");
        Balloon(canvas, 620, 132, 0.52f, day, "lilac", "rose");
        Balloon(canvas, 452, 262, 0.36f, day, "leaf", "butter");
    }

    /// <summary>A far cloud without a line.</summary>
    private static void Haze(SKCanvas canvas, float x, float y, float size, SKColor colour)
    {
        using SKPath cloud = Felt.Parse("M-118 30A30 30 0 0 1 -96 -18A42 42 0 0 1 -28 -44A54 54 0 0 1 58 -30A36 36 0 0 1 116 30Z");
        using SKAutoCanvasRestore place = canvas.At(x, y);
        canvas.Scale(size);
        Felt.Fill(canvas, cloud, colour);
    }

    /// <summary>
    /// Glow takes a whole Hue, so the colour goes in as the first of its four and the rest are
    /// white. The top byte of the number is the alpha: 0x60 is 96 of 255.
    /// </summary>
    private static void Shine(SKCanvas canvas, SKRect at, uint light) =>
        Marks.Glow(canvas, at, new Hue(new SKColor(light), SKColors.White, SKColors.White, SKColors.White));

    private static void Moon(SKCanvas canvas, float x, float y)
    {
        Shine(canvas, SKRect.Create(x - 120, y - 120, 240, 240), 0x60FFE9A8);
        Felt.Shape(canvas, Felt.Oval(x, y, 46, 46), Hue.Of("cream"), 6, 3);
        foreach ((float dx, float dy, float r) in new[] { (-16f, -12f, 9f), (14f, 10f, 12f), (-12f, 20f, 6f), (18f, -20f, 5f) })
        {
            Felt.Fill(canvas, Felt.Oval(x + dx, y + dy, r, r), Hue.Of("cream").Shadow);
        }
    }

    /// <summary>A balloon with a basket, paled by the air before it; by night its flame shines through the cloth.</summary>
    private static void Balloon(SKCanvas canvas, float x, float y, float size, bool day, string cloth, string stripes)
    {
        using SKColorFilter air = SKColorFilter.CreateBlendMode(new SKColor(day ? 0x48BFE2F4u : 0x704A4486u), SKBlendMode.SrcATop);
        using var distant = new SKPaint { ColorFilter = air };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        // The layer gathers ropes, basket and cloth, so that the air tints them once as a whole.
        // Its bounds must enclose the drawing, which reaches from -88 to 96 before lines and
        // shadows.
        canvas.SaveLayer(SKRect.Create(-80, -100, 160, 210), distant);
        Felt.Line(canvas, Felt.Parse("M-22 46L-12 76M22 46L12 76"), Hue.Of("brown").Line, 2.4f);
        Felt.Shape(canvas, Felt.Rect(-14, 74, 28, 22, 6), Hue.Of("honey"), 3, 2.6f);
        using SKPath envelope = Felt.Parse(
            "M0 -88C46 -88 66 -54 62 -20C58 12 36 30 26 50H-26C-36 30 -58 12 -62 -20C-66 -54 -46 -88 0 -88Z");
        Felt.Shape(canvas, envelope, Hue.Of(cloth), 6, 3);
        canvas.Save();
        canvas.ClipPath(envelope, SKClipOperation.Intersect, true);
        foreach (string gore in new[]
        {
            "M0 -88C-20 -60 -18 10 -9 50H9C18 10 20 -60 0 -88Z", "M-2 -88C-70 -70 -58 10 -26 50H-20C-46 10 -50 -60 -2 -88Z",
            "M2 -88C70 -70 58 10 26 50H20C46 10 50 -60 2 -88Z",
        })
        {
            Felt.Fill(canvas, Felt.Parse(gore), Hue.Of(stripes).Base);
        }

        canvas.Restore();
        // The stripes have covered the inner half of the outline, so it is drawn again once their
        // clip is gone.
        Felt.Line(canvas, envelope, Hue.Of(cloth).Line, 3);
        canvas.Restore();
        if (!day)
        {
            // The tinted layer has been closed by now, so the flame's light keeps its own colour,
            // while the balloon's shift and scale still hold.
            Shine(canvas, SKRect.Create(-54, -14, 108, 108), 0x90FFD45E);
        }

        canvas.Restore();
    }

    /// <summary>
    /// The drawing is 725 by 244 units, and 733 and 250 leave 4 and 3 units free on each side. Its
    /// middle lies at 322.5, -70, which the shift brings to the middle of the rectangle. Taking the
    /// smaller scale keeps it whole and in proportion.
    /// </summary>
    public static void WordMark(SKCanvas canvas, SKRect at)
    {
        // The drawing reaches from -40 to 685 and, with its hearts, from -192 to 52.
        float scale = Math.Min(at.Width / 733, at.Height / 250);
        using SKAutoCanvasRestore place = canvas.At(at.MidX - (322.5f * scale), at.MidY + (70 * scale));
        canvas.Scale(scale);
        canvas.DrawPicture(SvgDrawings.Logo["wordmark"]);
    }
}
