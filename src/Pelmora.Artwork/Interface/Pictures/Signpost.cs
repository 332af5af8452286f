/*
 * Draws the post first, then the boards over it from one shared shape, moved, tilted and coloured
 * for each row, and last the grass that covers the foot.
 */
using Pelmora.Artwork.Kit;
using SkiaSharp;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>A post with a board for each row of postcards, standing in a tuft of grass.</summary>
internal static class Signpost
{
    private static readonly (string Hue, string Icon)[] boards =
        [("sky", "snowflake"), ("butter", "shell"), ("lilac", "star"), ("coral", "lantern"), ("mint", "swim-ring")];

    public static void Paint(SKCanvas canvas, SKRect at)
    {
        float middle = at.MidX - 3;
        Felt.Shape(canvas, Felt.Rect(middle - 6, at.Top + 8, 12, at.Height - 14, 5), Hue.Of("brown"), 2, 2);
        Felt.Shape(canvas, Felt.Oval(middle, at.Top + 8, 9, 8), Hue.Of("honey"), 2, 2);
        using SKPath board = Felt.Softened(Felt.Parse("M-22 -18H14L29 0L14 18H-22Z"), 4);
        foreach ((int row, (string hue, string icon)) in boards.Index())
        {
            canvas.Save();
            // The height is shared equally among the boards: at 200, five boards have 40 each,
            // with centres at 20, 60 and so on. A new entry in the table makes the shares smaller.
            canvas.Translate(middle, at.Top + (at.Height / boards.Length * (row + 0.5f)));
            canvas.RotateDegrees(row % 2 == 0 ? -6 : 5);
            Felt.Shape(canvas, board, Hue.Of(hue), 3, 2);
            IconBook.Draw(canvas, icon, -1, -1, 27);
            canvas.Restore();
        }

        // The middle tuft comes last so that it overlaps the two beside it.
        foreach (float aside in (float[])[-12, 12, 0])
        {
            Felt.Shape(canvas, Felt.Oval(middle + aside, at.Bottom - (aside == 0 ? 6 : 4), 11, 8), Hue.Of("leaf"), 2, 2);
        }
    }
}
