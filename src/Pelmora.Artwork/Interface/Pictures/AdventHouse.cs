/*
 * Paints the advent calendar in pieces: Paint draws the whole scene, while Door, Niche and Doorway
 * each draw one piece for a single day into a rectangle of their own. These three share Arch, so
 * their outlines match when they are laid over each other at the same size. Most measures are
 * fixed numbers, so the scene does not scale with its rectangle.
 */
using Pelmora.Artwork.Interface.Festive;
using Pelmora.Artwork.Kit;
using static System.FormattableString;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>The advent calendar: a gingerbread house on a winter night, with a door for each day.</summary>
public static class AdventHouse
{
    private static readonly Hue snow = new(SKColors.White, SKColors.White, new SKColor(0xFFCFE3F5), new SKColor(0xFF7C9CC4));

    /// <summary>Three storeys of six doors, and three more in the attic.</summary>
    public static void Paint(SKCanvas canvas, SKRect at)
    {
        using SKPath night = Felt.Rect(at.Left, at.Top, at.Width, at.Height, 12);
        using SKAutoCanvasRestore inside = canvas.Inside(night);
        Felt.FillDown(canvas, night, Hue.Of("night").Line, Hue.Of("night").Light);
        // The fixed seed puts the flakes in the same places on each run. Size, x and y are drawn
        // in turn, so one more call in the loop would move the flakes after it.
        var flakes = new Random(21);
        for (int i = 0; i < 130; i++)
        {
            float size = 1 + (flakes.NextSingle() * 1.8f);
            (float x, float y) = (at.Left + (flakes.NextSingle() * at.Width), at.Top + (flakes.NextSingle() * at.Height));
            Felt.Fill(canvas, Felt.Oval(x, y, size, size), SKColors.White.WithAlpha(110));
        }

        // Everything is measured from the bottom: at a height of 600 the eaves lie 202 below the
        // top.
        float eaves = at.Bottom - 398;
        var roof = new Tableau(canvas, at.Width, at.Height, eaves + 20);
        roof.Fir(at.Left + 62, 96, trimmed: true);
        roof.Fir(at.Left + 140, 136, trimmed: true);
        // The attic reaches 12 below the eaves, so the main wall, painted next, covers its foot.
        // The main wall in turn runs 22 past the bottom, where the clip cuts it off.
        Wall(canvas, SKRect.Create(at.Left + 230, eaves - 128, 409, 140));
        Wall(canvas, SKRect.Create(at.Left + 28, eaves, 812, 420));
        IconBook.Draw(canvas, "gift", at.Left + 198, eaves - 26, 46);
        Icing(canvas, at.Left + 218, eaves - 146, 433);
        Icing(canvas, at.Left + 14, eaves - 9, 840);
        Felt.Shape(canvas, Felt.Rect(at.Left - 10, at.Bottom - 12, at.Width + 20, 40, 10), snow, 0, 2);
    }

    /// <summary>A closed door in a frame of its colour. Its middle is left pale for the number.</summary>
    public static void Door(SKCanvas canvas, SKRect at, Hue hue)
    {
        Felt.Shape(canvas, Arch(at, 2), hue, 4, 2.6f);
        Felt.Shape(canvas, Arch(at, 10), Hue.Of("cream"), 3, 2);
        Felt.Seam(canvas, Arch(at, 6), hue.Light, 1.6f, 4, 5);
        foreach (float y in (float[])[at.Top + 44, at.Bottom - 34])
        {
            Felt.Shape(canvas, Felt.Rect(at.Left + 5, y, 11, 9, 3), Hue.Of("butter"), 1, 1.6f);
        }

        Felt.Shape(canvas, Felt.Oval(at.Right - 14, at.MidY + 30, 5, 5), Hue.Of("butter"), 1, 1.6f);
        Felt.Shape(canvas, Felt.Oval(at.MidX - 11, at.Top + 12, 11, 5), Hue.Of("leaf"), 2, 1.6f);
        Felt.Shape(canvas, Felt.Oval(at.MidX + 11, at.Top + 12, 11, 5), Hue.Of("leaf"), 2, 1.6f);
        Felt.Shape(canvas, Felt.Oval(at.MidX, at.Top + 13, 5.5f, 5.5f), Hue.Of("coral"), 1, 1.6f);
    }

    /// <summary>The lit room behind a door that is open.</summary>
    public static void Niche(SKCanvas canvas, SKRect at)
    {
        Hue light = Hue.Of("butter");
        Felt.Shape(canvas, Arch(at, 2), Hue.Of("brown"), 0, 2.6f);
        Felt.FillDown(canvas, Arch(at, 7), light.Base, light.Light);
        Felt.Fill(canvas, Felt.Oval(at.MidX, at.MidY, 42, 42), SKColors.White.WithAlpha(130));
        // The open door seen edge on: a strip 11 wide whose inner edge is at Left + 14, the same x
        // at which Doorway begins.
        Felt.Shape(canvas, Felt.Parse(Invariant($"M{at.Left + 3} {at.Top + 34}l11 -12V{at.Bottom - 12}l-11 8Z")), Hue.Of("cream"), 2, 1.8f);
    }

    /// <summary>How far one sees into a niche, between its frame and the open door.</summary>
    public static void Doorway(SKCanvas canvas, SKRect at)
    {
        canvas.ClipRect(new SKRect(at.Left + 14, at.Top, at.Right, at.Bottom));
        Felt.Fill(canvas, Arch(at, 7), SKColors.White);
    }

    /// <summary>
    /// The corner radius shrinks with the inset, so nested arches keep an even border: inset 2
    /// gives 38, inset 10 gives 30. The rectangle must be at least 80 wide, or the two curves
    /// overlap. Inflate changes only this method's copy of it.
    /// </summary>
    private static SKPath Arch(SKRect at, float inset)
    {
        at.Inflate(-inset, -inset);
        float round = 40 - inset;
        return Felt.Parse(
            Invariant($"M{at.Left} {at.Bottom}V{at.Top + round}q0 {-round} {round} {-round}")
            + Invariant($"H{at.Right - round}q{round} 0 {round} {round}V{at.Bottom}Z"));
    }

    private static void Wall(SKCanvas canvas, SKRect at)
    {
        Hue dough = Hue.Of("#B9713A");
        Felt.Shape(canvas, Felt.Rect(at.Left, at.Top, at.Width, at.Height, 6), dough, 5, 3);
        for (float y = at.Top + 24; y < at.Bottom; y += 26)
        {
            Felt.Seam(canvas, Felt.Parse(Invariant($"M{at.Left + 8} {y}H{at.Right - 8}")), dough.Light.WithAlpha(130), 2, 22, 9);
        }
    }

    private static void Icing(SKCanvas canvas, float left, float top, float width)
    {
        // The division rounds down and the step is then stretched to fill the width: 433 gives 14
        // drips of about 30.9 each.
        int drips = (int)(width / 30);
        float step = width / drips;
        // Runs from right to left, back to the starting point. The control points lie 12, 19 and
        // 26 deep in turn, and a curve reaches half of that.
        string edge = string.Concat(Enumerable.Range(0, drips).Select(i => Invariant($"q{-step / 2} {12 + (i * 7 % 3 * 7)} {-step} 0")));
        Felt.Shape(canvas, Felt.Parse(Invariant($"M{left} {top + 12}q0 -12 14 -12H{left + width - 14}q14 0 14 12{edge}Z")), snow, 3, 2);
    }
}
