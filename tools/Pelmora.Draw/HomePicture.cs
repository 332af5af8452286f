/*
 * Puts one home from HomeDesigns together: the street, two walls, the pieces of floor and walls,
 * and last the furniture, each painted over what came before. Ordered sorts the furniture from
 * back to front, using Box for the cells that each piece covers. The Put for a HomePiece sets
 * position and mirroring and hands over to the other Put, which finds the sprite in its sheet and
 * draws it.
 */
using System.Globalization;
using System.Xml.Linq;
using Pelmora.Artwork;
using Pelmora.Artwork.Rooms;
using SkiaSharp;

namespace Pelmora.Draw;

/// <summary>A furnished home at a third of its size, put together from the same pictures as in the game.</summary>
internal static class HomePicture
{
    private const float Scale = 0.36f;
    private const int Width = 5040;
    private const int Height = 2822;

    /// <summary>
    /// Filled by Put at the first use of an address, so a piece that stands in the home twice has
    /// its sheet made once. It has no lock: Put has to stay on one thread.
    /// </summary>
    private static readonly Dictionary<string, (SKImage Sheet, XElement List)> sheets = [];

    public static void Write(string file, string number)
    {
        // A number outside the list, even a negative one, finds no home and gets the same message
        // as a word.
        if (!int.TryParse(number, out int index) || HomeDesigns.All.ElementAtOrDefault(index) is not { } home)
        {
            throw new ArgumentException($"the homes have the numbers 0 to {HomeDesigns.All.Count - 1}");
        }

        // All positions below are in full size and the canvas shrinks them; the file itself gets
        // 1814 by 1015 pixels.
        using var surface = SKSurface.Create(new SKImageInfo((int)(Width * Scale), (int)(Height * Scale)));
        SKCanvas canvas = surface.Canvas;
        canvas.Scale(Scale);
        for (int i = 0; i < 6; i++)
        {
            // Three pieces make a row. The first three have their lower edge 1410 above the
            // bottom, the others at the bottom: i = 4 goes to 1678 across in the lower row.
            Put(canvas, $"Backgrounds/Street-{i + 1}", $"{i + 1}.png", i % 3 * 1678, Height - (i < 3 ? 1410 : 0));
        }

        Put(canvas, "Backgrounds/Wall1Atlas", "Wall1.png", 1286, Height - 898);
        Put(canvas, "Backgrounds/Wall2Atlas", "Wall2.png", 2694, Height - 897);
        foreach (HomePiece piece in home.Floor.Concat(home.Walls))
        {
            Put(canvas, piece, 0, piece.Category + ".png");
        }

        foreach ((HomePiece piece, int height) in Ordered(home))
        {
            Put(canvas, piece, height, piece.Category + ".png");
            // The second part of a bed follows at once, so no other piece is painted between the
            // two.
            if (piece.Category.EndsWith("Bed", StringComparison.Ordinal))
            {
                Put(canvas, piece, height, piece.Category + "_part2.png");
            }
        }

        Png.Write(file, surface);
    }

    private static IEnumerable<(HomePiece Piece, int Height)> Ordered(HomeDesign home)
    {
        List<Box> left = [.. home.Furniture.Select(piece => new Box(piece))];
        Box[] all = [.. left];
        while (left.Count > 0)
        {
            // Takes the first piece that no other remaining one has to precede. If pieces block
            // each other in a ring there is none, and the first left is taken so that the loop
            // still ends.
            Box next = left.Find(a => !left.Exists(b => b != a && b.IsBefore(a) && !a.IsBefore(b))) ?? left[0];
            left.Remove(next);
            // A small thing on a table is lifted by 40. All pieces are searched, not those left,
            // because the table normally comes earlier and is already gone from there.
            yield return (next.Piece, next.IsSmall && all.Any(table => table.IsTable && table.Covers(next)) ? 40 : 0);
        }
    }

    private static void Put(SKCanvas canvas, HomePiece piece, int height, string sprite)
    {
        canvas.Save();
        // Cell 0, 0 lies at 2724, 468. X leads 20 right and 10 down, Y 20 left and 10 down, so X 3
        // and Y 1 give 2764, 508 before the lift.
        canvas.Translate(2724 + (20 * (piece.X - piece.Y)), 468 + (10 * (piece.X + piece.Y)) - height);
        // The orientation serves as the scale itself: 1 leaves the piece as drawn, -1 mirrors it.
        canvas.Scale(piece.Orientation, 1);
        Put(canvas, $"Furniture/{piece.Category}/{piece.Name}", sprite, -557, 740);
        canvas.Restore();
    }

    private static void Put(SKCanvas canvas, string address, string sprite, float left, float bottom)
    {
        if (!sheets.TryGetValue(address, out var sheet))
        {
            sheet = (
                SKImage.FromEncodedData(Studio.Make(address + ".crn")!),
                XElement.Parse(System.Text.Encoding.UTF8.GetString(Studio.Make(address + ".xml")!)));
            sheets[address] = sheet;
        }

        // A sprite that the list does not have is passed over, so Write can ask for the second
        // part of any bed.
        if (sheet.List.Elements().FirstOrDefault(entry => (string?)entry.Attribute("name") == sprite) is not { } found)
        {
            return;
        }

        float Number(string name) => float.Parse(found.Attribute(name)!.Value, CultureInfo.InvariantCulture);
        // The sheet holds only a cut of the frame; subtracting its offsets puts the cut back in
        // its place.
        float x = left - Number("frameX");
        float y = bottom - Number("frameHeight") - Number("frameY");
        canvas.DrawImage(
            sheet.Sheet, SKRect.Create(Number("x"), Number("y"), Number("width"), Number("height")),
            SKRect.Create(x, y, Number("width"), Number("height")), Png.Smooth);
    }

    private sealed class Box
    {
        public Box(HomePiece piece)
        {
            Piece = piece;
            Item = FurnitureList.Find(piece.Category, piece.Name);
            X0 = piece.X;
            Y0 = piece.Y;
            // The ends are the first cells beyond the piece. With width 2 and length 4 at X 5, X1
            // is 7, or 9 when the orientation is negative.
            X1 = X0 + (piece.Orientation > 0 ? Item.Width : Item.Length);
            Y1 = Y0 + (piece.Orientation > 0 ? Item.Length : Item.Width);
        }

        public HomePiece Piece { get; }

        public FurnitureItem Item { get; }

        public int X0 { get; }

        public int Y0 { get; }

        public int X1 { get; }

        public int Y1 { get; }

        public bool IsSmall => Item.Standing == Standing.Table;

        public bool IsTable => Piece.Category is "Bollard" or "Full_Table" or "Half_Table" or "Nightstand";

        /// <summary>
        /// Because the ends are not part of a piece, two that stand side by side, with X1 of one
        /// equal to X0 of the other, do not touch.
        /// </summary>
        public bool Touches(Box other) => X0 < other.X1 && other.X0 < X1 && Y0 < other.Y1 && other.Y0 < Y1;

        /// <summary>Small things leave the last cells of a table free.</summary>
        public bool Covers(Box small) => X0 <= small.X0 && Y0 <= small.Y0 && X1 > small.X1 && Y1 > small.Y1;

        /// <summary>
        /// Where two pieces overlap, only the small one has to wait for the large one. Otherwise
        /// the piece that ends before the other begins on one axis goes first, unless it lies
        /// wholly beyond it on the other axis: cells 0-2, 5-7 and 5-7, 0-2 have no order between
        /// them.
        /// </summary>
        public bool IsBefore(Box other) =>
            Touches(other) ? !IsSmall && other.IsSmall : (X1 <= other.X0 && Y0 < other.Y1) || (Y1 <= other.Y0 && X0 < other.X1);
    }
}
