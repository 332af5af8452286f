using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>
/// The room of the clothes shops and the wardrobe: a rail, a mirror between curtains, a cupboard for the tabs. Clothes lie folded or hang
/// in covers, lest somebody tries to put them on.
/// </summary>
public static class FittingRoom
{
    private const float Width = 814;
    private const float Height = 383;
    private const float Skirting = 318;

    /// <summary>Where the avatar stands.</summary>
    private const float Middle = 412;

    private static readonly Hue wood = Hue.Of("brown");
    private static readonly Hue brass = Hue.Of("honey");

    public static void Paint(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.Left, at.Top);
        canvas.Scale(at.Width / Width, at.Height / Height);
        canvas.ClipPath(Felt.Parse("M0 383V12Q0 0 12 0H802Q814 0 814 12V383Z"), SKClipOperation.Intersect, true);
        WallAndFloor(canvas);
        Rail(canvas);
        Mirror(canvas);
        Cupboard(canvas);
    }

    /// <summary>The track of a slider, in the colours that lie along it.</summary>
    public static void Scale(SKCanvas canvas, SKRect at, string[] hues)
    {
        using SKPath track = Felt.Rect(at.Left + 1, at.MidY - 5, at.Width - 2, 10, 5);
        SKColor[] colours = [.. hues.Select(name => Hue.Of(name).Base)];
        using SKShader run = SKShader.CreateLinearGradient(new(at.Left, 0), new(at.Right, 0), colours, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = run, IsAntialias = true };
        canvas.DrawPath(track, paint);
        Felt.Line(canvas, track, wood.Shadow, 1.5f);
    }

    /// <summary>A hanger on a rail, with clothes in their cover.</summary>
    public static void Cover(SKCanvas canvas, float x, float rail, int length, string hue)
    {
        using SKAutoCanvasRestore place = canvas.At(x, rail);
        Felt.Line(canvas, Felt.Parse("M-4 -3Q0 -10 4 -3Q4 2 0 4V10M-19 20L0 10L19 20"), wood.Line, 2.5f);
        using SKPath cover = Felt.Parse(FormattableString.Invariant($"M-8 12L-25 21L-27 {length}H27L25 21L8 12Q0 18 -8 12Z"));
        Felt.Shape(canvas, Felt.Softened(cover, 5), Hue.Of(hue), 3, 2.5f);
        Felt.Seam(canvas, Felt.Parse(FormattableString.Invariant($"M0 18V{length - 3}")), Hue.Of(hue).Line, 1.8f, 4, 3);
    }

    public static void HatBox(SKCanvas canvas, SKRect at, string hue)
    {
        Felt.Shape(canvas, Felt.Rect(at.Left, at.Top + 3, at.Width, at.Height - 3, 3), Hue.Of(hue), 2, 2);
        Felt.Fill(canvas, Felt.Rect(at.MidX - 3, at.Top + 4, 6, at.Height - 5, 0), Hue.Of(hue).Light);
        Felt.Shape(canvas, Felt.Rect(at.Left - 2, at.Top, at.Width + 4, 8, 3), Hue.Of("cream"), 1, 2);
    }

    private static void WallAndFloor(SKCanvas canvas)
    {
        Felt.FillDown(canvas, Felt.Rect(0, 0, Width, Skirting, 0), new SKColor(0xFF3F8F94), new SKColor(0xFF6DB8AE));
        for (int x = 4; x < Width; x += 44)
        {
            Felt.Fill(canvas, Felt.Rect(x, 0, 20, Skirting, 0), new SKColor(0x16FFFFFF));
            for (int y = 22 + (x / 44 % 2 * 26); y < 240; y += 52)
            {
                Felt.Fill(canvas, Felt.Star(x + 32, y, 4.5f, 4, 0.45f), new SKColor(0x50FFF3BF));
            }
        }

        Hue paint = Hue.Of("cream");
        Felt.Fill(canvas, Felt.Rect(0, 246, Width, Skirting - 246, 0), paint.Shadow);
        for (int x = 8; x < Width; x += 62)
        {
            Felt.Fill(canvas, Felt.Rect(x, 260, 50, 44, 5), paint.Base);
        }

        Felt.Shape(canvas, Felt.Rect(-6, 242, Width + 12, 9, 0), paint, 2, 2);
        Felt.FillDown(canvas, Felt.Rect(0, Skirting, Width, Height - Skirting, 0), wood.Light, new SKColor(0xFFE9BE8C));
        for (int row = 0; row < 3; row++)
        {
            float y = Skirting + (row * 21);
            Felt.Fill(canvas, Felt.Rect(0, y, Width, 1.5f, 0), wood.Base.WithAlpha(90));
            for (int x = 30 + (row * 47); x < Width; x += 140)
            {
                Felt.Fill(canvas, Felt.Rect(x, y, 1.5f, 21, 0), wood.Base.WithAlpha(90));
            }
        }

        Felt.Shape(canvas, Felt.Rect(-6, Skirting - 8, Width + 12, 9, 0), wood, 2, 2);
        Felt.Shape(canvas, Felt.Rect(-6, Height - 7, Width + 12, 6, 0), brass, 1, 2);
    }

    /// <summary>It stands where a VIP has the colours.</summary>
    private static void Rail(SKCanvas canvas)
    {
        Felt.Fill(canvas, Felt.Oval(135, 341, 116, 8), wood.Line.WithAlpha(40));
        Felt.Shape(canvas, Felt.Thick(Felt.Parse("M32 338V176Q32 160 48 160H222Q238 160 238 176V338M20 339H44M226 339H250"), 6),
            brass, 1.5f, 2);
        Felt.Shape(canvas, Felt.Rect(32, 322, 206, 7, 2), wood, 2, 2);

        Cover(canvas, 202, 162, 88, "#CFE6F1");
        Cover(canvas, 158, 162, 118, "cream");
        Cover(canvas, 114, 162, 88, "#F5D3DB");
        Cover(canvas, 70, 162, 118, "cream");
        HatBox(canvas, SKRect.Create(48, 298, 52, 24), "lilac");
        HatBox(canvas, SKRect.Create(114, 290, 44, 32), "sky");
        HatBox(canvas, SKRect.Create(178, 292, 46, 30), "rose");
        HatBox(canvas, SKRect.Create(185, 270, 32, 22), "mint");
    }

    /// <summary>What lies in the cupboard is no wider than a button, and in its shade.</summary>
    private static void Stow(SKCanvas canvas, float x, float bottom, int kind, int number)
    {
        string[] hues = ["rose", "sky", "butter", "mint", "lilac", "coral"];
        using SKColorFilter shade = SKColorFilter.CreateBlendMode(new SKColor(0x385E3716), SKBlendMode.SrcATop);
        using var inside = new SKPaint { ColorFilter = shade };
        canvas.SaveLayer(inside);
        if (kind == 1)
        {
            HatBox(canvas, SKRect.Create(x - 25, bottom - 34, 50, 34), hues[number % 6]);
            HatBox(canvas, SKRect.Create(x - 18, bottom - 58, 36, 24), hues[(number + 2) % 6]);
        }
        else
        {
            for (int fold = 0; fold < 3 + (kind / 2); fold++)
            {
                Hue cloth = Hue.Of(hues[(number + fold) % 6]);
                float y = bottom - 14 - (fold * 13);
                Felt.Shape(canvas, Felt.Rect(x - 27 + (fold % 2), y, 54 - (2 * fold), 14, 6), cloth, 2, 2);
                Felt.Seam(canvas, Felt.Parse(FormattableString.Invariant($"M{x - 20} {y + 7}h{34 - fold}")), cloth.Light, 1.6f, 4, 3);
            }
        }

        canvas.Restore();
    }

    private static void Mirror(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(Middle, 0);
        using SKPath glass = Felt.Parse("M-72 318V126C-72 30 72 30 72 126V318Z");
        Felt.Shape(canvas, Felt.Parse("M-84 324V126C-84 14 84 14 84 126V324Z"), brass, 3, 3);
        Felt.FillDown(canvas, glass, new SKColor(0xFFF6FCFF), new SKColor(0xFFC4E6F6));
        canvas.Save();
        canvas.ClipPath(glass, SKClipOperation.Intersect, true);
        Felt.Fill(canvas, Felt.Parse("M-80 190L80 60V96L-80 226ZM-80 240L80 110V120L-80 250Z"), new SKColor(0x80FFFFFF));
        canvas.Restore();
        Felt.Line(canvas, glass, brass.Line, 2);
        Felt.Shape(canvas, Felt.Heart(0, 42, 24), Hue.Of("coral"), 2, 2);

        Hue rug = Hue.Of("rose");
        Felt.Shape(canvas, Felt.Oval(0, 352, 88, 21), rug, 2, 2.5f);
        Felt.Seam(canvas, Felt.Oval(0, 351, 77, 15), rug.Light);

        Hue cloth = Hue.Of("coral");
        foreach (int side in (int[])[-1, 1])
        {
            canvas.Save();
            canvas.Scale(side * 0.84f, 1);
            Felt.Shape(canvas, Felt.Parse("M44 8H112V328Q96 334 80 328Q82 260 94 214Q52 130 44 8Z"), cloth, 3, 2.5f);
            Felt.Line(canvas, Felt.Parse("M66 20Q72 130 99 204M90 20Q92 120 105 200M100 228Q94 280 94 322"), cloth.Shadow, 2.5f);
            Felt.Shape(canvas, Felt.Rect(89, 208, 26, 11, 5), Hue.Of("butter"), 1.5f, 2);
            canvas.Restore();
        }

        for (int scallop = -2; scallop <= 2; scallop++)
        {
            Felt.Shape(canvas, Felt.Oval(scallop * 37, 4, 20.5f, 20), cloth, 3, 2.5f);
            Felt.Seam(canvas, Felt.Oval(scallop * 37, 3, 14, 14), cloth.Light, 1.6f, 4, 4);
        }

        canvas.Restore();
    }

    /// <summary>Three shelves, on each of which three buttons stand; where there are fewer, the clothes behind them are seen.</summary>
    private static void Cupboard(SKCanvas canvas)
    {
        Felt.Fill(canvas, Felt.Oval(651, 358, 130, 8), wood.Line.WithAlpha(40));
        Felt.Shape(canvas, Felt.Rect(540, 338, 18, 21, 4), wood, 2, 2.5f);
        Felt.Shape(canvas, Felt.Rect(744, 338, 18, 21, 4), wood, 2, 2.5f);
        Felt.Shape(canvas, Felt.Rect(526, 52, 250, 294, 8), wood, 3, 3);
        for (int row = 0; row < 3; row++)
        {
            float y = 57 + (row * 95);
            Felt.FillDown(canvas, Felt.Rect(534, y, 234, 84, 5), new SKColor(0xFF6B4120), new SKColor(0xFF94623A));
            Felt.Fill(canvas, Felt.Rect(534, y + 84, 234, 3, 0), wood.Light);
            for (int place = 0; place < 3; place++)
            {
                Stow(canvas, 575 + (76 * place), y + 82, (row + place) % 3, (3 * row) + place);
            }
        }

        Felt.Shape(canvas, Felt.Rect(521, 44, 260, 12, 5), wood, 2, 2.5f);
        HatBox(canvas, SKRect.Create(548, 18, 50, 26), "lilac");
        HatBox(canvas, SKRect.Create(604, 26, 36, 18), "butter");
        HatBox(canvas, SKRect.Create(654, 14, 44, 30), "rose");
        IconBook.Draw(canvas, "tulip", 795, 296, 40);
        Felt.Shape(canvas, Felt.Parse("M783 312H807L803 342H787Z"), Hue.Of("sky"), 2, 2);
    }
}
