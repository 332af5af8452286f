/*
 * Draws the fittings of shops and shows into an area of the caller's canvas, out of felt shapes
 * and icons. Parlour, Yard and Stage work through Inside, which clips to a rounded frame, so their
 * shapes may run over the edges. Parlour and Stage share the floor laid by Boards, Stage hangs one
 * Curtain twice, and Yard ends with a Kennel. The others draw without that clip and keep to the
 * area by their own sums. Besides the canvas they share only two fixed hues.
 */
using Pelmora.Artwork.Kit;
using static System.FormattableString;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>What turns a panel into a shop or a show: awnings, papered walls, shelves, a stage, a room to let.</summary>
public static class ShopFittings
{
    private static readonly Hue wood = Hue.Of("brown");
    private static readonly Hue cream = Hue.Of("cream");

    /// <summary>Striped cloth with a scalloped hem.</summary>
    public static void Awning(SKCanvas canvas, SKRect at, Hue hue)
    {
        // Doubling and adding one makes the count odd, so both outer stripes have the given hue. A
        // width of 460 gives 5 * 2 + 1 = 11 stripes, and one under 92 gives a single stripe.
        int stripes = ((int)(at.Width / 92) * 2) + 1;
        float flare = Math.Min(12, at.Height / 4);
        // The roof is narrower at the top by the flare on each side, so a stripe has one width
        // above and another at the hem. At 460 wide with a flare of 12 these are about 39.3 and
        // 41.5.
        float above = (at.Width - (2 * flare) - 4) / stripes;
        float below = (at.Width - 4) / stripes;
        // The scallop hangs about 17 below the hem and its shadow 4 more, which fits in these 22.
        float hem = at.Bottom - 22;
        for (int i = 0; i < stripes; i++)
        {
            float top = at.Left + 2 + flare + (i * above);
            float x = at.Left + 2 + (i * below);
            Hue cloth = i % 2 == 0 ? hue : cream;
            using SKPath roof = Felt.Parse(Invariant($"M{top} {at.Top + 2}h{above}L{x + below} {hem}H{x}Z"));
            using SKPath flap = Felt.Parse(Invariant($"M{x} {hem}h{below}v3c0 19 {-below} 19 {-below} 0Z"));
            Felt.Fill(canvas, Felt.Moved(flap, 0, 4), Felt.Warm.WithAlpha(45));
            Felt.Fill(canvas, roof, cloth.Base);
            Felt.Fill(canvas, flap, cloth.Shadow);
            Felt.Line(canvas, flap, hue.Line, 2.2f);
        }

        // The outline of the whole roof comes last, over the edges of the stripes, which have no
        // lines of their own.
        Felt.Line(
            canvas,
            Felt.Parse(Invariant($"M{at.Left + 2} {hem}L{at.Left + 2 + flare} {at.Top + 2}H{at.Right - 2 - flare}L{at.Right - 2} {hem}Z")),
            hue.Line, 2.6f);
    }

    /// <summary>Stripes of wallpaper above a wooden floor, for the inside of a panel's rim.</summary>
    public static void Parlour(SKCanvas canvas, SKRect at, Hue hue, float floor)
    {
        Inside(canvas, at, () =>
        {
            canvas.DrawColor(hue.Light, SKBlendMode.SrcOver);
            // The stripes run the full height; the floor laid after them covers their lower ends.
            for (float x = at.Left + 10; x < at.Right; x += 36)
            {
                Felt.Fill(canvas, Felt.Rect(x, at.Top, 16, at.Height, 0), SKColors.White.WithAlpha(110));
            }

            Boards(canvas, new SKRect(at.Left, at.Bottom - floor, at.Right, at.Bottom));
        });
    }

    /// <summary>A board; the things named stand on it, spread evenly.</summary>
    public static void Shelf(SKCanvas canvas, SKRect at, string[] things)
    {
        const float Board = 11;
        float size = at.Height - Board;
        foreach ((int i, string thing) in things.Index())
        {
            // Each thing stands in the middle of its equal share: three on a shelf 300 wide stand
            // at 50, 150 and 250. The board is drawn afterwards and covers what reaches below its
            // top. An empty list leaves a bare board.
            IconBook.Draw(canvas, thing, at.Left + (at.Width * (i + 0.5f) / things.Length), at.Top + (size * 0.56f), size);
        }

        Felt.Fill(canvas, Felt.Rect(at.Left + 4, at.Bottom - 3, at.Width - 8, 8, 4), Felt.Warm.WithAlpha(40));
        Felt.Shape(canvas, Felt.Rect(at.Left, at.Bottom - Board, at.Width, Board, 4), Hue.Of("honey"), 3, 2.2f);
    }

    /// <summary>
    /// An icon printed over and over on the ground of a list. Told the list's columns and rows, it prints one for each place: whatever
    /// lies there covers it whole.
    /// </summary>
    public static void Print(SKCanvas canvas, SKRect at, string[] words)
    {
        const float Pitch = 76;
        // The first word is the icon. Two more give columns and rows; otherwise the counts come
        // from the pitch, at least one each. An area of 400 by 160 gets 5 columns and 2 rows.
        bool placed = words.Length > 2;
        int columns = placed ? (int)Embedded.Number(words[1]) : Math.Max(1, (int)(at.Width / Pitch));
        int rows = placed ? (int)Embedded.Number(words[2]) : Math.Max(1, (int)(at.Height / Pitch));
        // SrcIn keeps the shape of the icons but replaces their colours with one pale tint. It
        // acts on the layer as a whole, when the layer is restored.
        using var faint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new SKColor(0x38CE9A54), SKBlendMode.SrcIn) };
        canvas.SaveLayer(SKRect.Inflate(at, 20, 20), faint);
        for (int row = 0; row < rows; row++)
        {
            // Without given places, odd rows have one icon fewer and start half a step later, like
            // bricks: 5 columns on 400 give 40, 120 and so on, then 80, 160 and so on. With given
            // places there is no shift, since each icon must lie in the middle of its place.
            int shifted = placed ? 0 : row % 2;
            for (int column = 0; column < columns - shifted; column++)
            {
                float x = at.Left + (at.Width * (column + 0.5f + (shifted * 0.5f)) / columns);
                IconBook.Draw(canvas, words[0], x, at.Top + (at.Height * (row + 0.5f) / rows), 36, (row + column) % 2 == 0 ? -18 : 16);
            }
        }

        canvas.Restore();
    }

    /// <summary>The icons named, side by side.</summary>
    public static void Row(SKCanvas canvas, SKRect at, string[] icons)
    {
        // The size is the smaller of the share and the height: four icons in 200 by 40 have 50
        // each and are drawn at 40. With no icons the loop does not run and nothing is drawn.
        float room = at.Width / icons.Length;
        foreach ((int i, string icon) in icons.Index())
        {
            IconBook.Draw(canvas, icon, at.Left + ((i + 0.5f) * room), at.MidY, Math.Min(room, at.Height));
        }
    }

    /// <summary>The pale disc behind what stands on a tile.</summary>
    public static void Halo(SKCanvas canvas, SKRect at) =>
        Felt.Fill(canvas, Felt.Oval(at.MidX, at.MidY, at.Width / 2, at.Height / 2), SKColors.White.WithAlpha(84));

    /// <summary>A lawn behind a picket fence, with a kennel at the left, for the inside of a panel's rim.</summary>
    public static void Yard(SKCanvas canvas, SKRect at, float sky) => Inside(canvas, at, () =>
    {
        float ground = at.Top + sky;
        Felt.FillDown(canvas, Felt.Rect(at.Left, at.Top, at.Width, sky, 0), new SKColor(0xFFA8DCF5), new SKColor(0xFFEAF7E4));
        foreach (float way in (float[])[0.2f, 0.8f])
        {
            IconBook.Draw(canvas, "cloud", at.Left + (at.Width * way), at.Top + 24, 56);
        }

        Felt.Shape(canvas, Felt.Rect(at.Left - 4, ground - 27, at.Width + 8, 7, 0), cream, 2, 1.8f);
        for (float x = at.Left + 4; x < at.Right; x += 24)
        {
            Felt.Shape(canvas, Felt.Parse(Invariant($"M{x} {ground}v-34l7 -9l7 9v34Z")), cream, 2, 1.8f);
        }

        using SKPath lawn = Felt.Rect(at.Left - 8, ground - 8, at.Width + 16, at.Height, 0);
        // The lawn starts 8 above the ground line and comes after the fence, so it hides the feet
        // of the pickets. It runs past the bottom, where the clip ends it.
        Felt.Fill(canvas, lawn, Hue.Of("mint").Base);
        Felt.Line(canvas, lawn, Hue.Of("mint").Line, 2);
        Kennel(canvas, at.Left + 58, ground + 2);
    });

    /// <summary>Boards under a spotlight, between two curtains.</summary>
    public static void Stage(SKCanvas canvas, SKRect at) => Inside(canvas, at, () =>
    {
        // The boards take the lowest 104, and all else on the stage is measured from this line or
        // from the top.
        float floor = at.Bottom - 104;
        Felt.FillDown(canvas, Felt.Rect(at.Left, at.Top, at.Width, at.Height, 0), new SKColor(0xFF523A86), new SKColor(0xFFA98BD6));
        foreach ((float x, float y, float size) in ((float, float, float)[])
            [(0.32f, 92, 9), (0.68f, 120, 7), (0.5f, 74, 5), (0.24f, 190, 6), (0.78f, 214, 9)])
        {
            Felt.Fill(canvas, Felt.Star(at.Left + (at.Width * x), at.Top + y, size), Hue.Of("butter").Light);
        }

        Boards(canvas, new SKRect(at.Left, floor, at.Right, at.Bottom));
        SKColor light = Hue.Of("butter").Light;
        // The beam widens from 44 to 216 and ends at the middle of the oval drawn next, which has
        // the same width and closes it as a pool of light.
        Felt.Fill(canvas, Felt.Parse(Invariant($"M{at.MidX - 22} {at.Top}h44L{at.MidX + 108} {floor + 56}H{at.MidX - 108}Z")),
            light.WithAlpha(84));
        Felt.Fill(canvas, Felt.Oval(at.MidX, floor + 56, 108, 28), light.WithAlpha(190));
        foreach (float side in (float[])[1, -1])
        {
            using SKAutoCanvasRestore place = canvas.At(side > 0 ? at.Left : at.Right, at.Top);
            // A curtain is drawn from its outer edge inwards. At the right edge the scale of -1
            // mirrors it, so one drawing serves both sides.
            canvas.Scale(side, 1);
            Curtain(canvas, floor + 22 - at.Top);
        }

        // Four swags cover the tops of the curtains. Stopping 1 short of the right edge prevents a
        // fifth when the rounded steps add up to slightly less than the width.
        for (float x = at.Left; x < at.Right - 1; x += at.Width / 4)
        {
            Felt.Shape(canvas, Felt.Parse(Invariant($"M{x} {at.Top - 6}v28c8 32 {(at.Width / 4) - 8} 32 {at.Width / 4} 0v-28Z")),
                Hue.Of("coral"), 4, 2.6f);
        }
    });

    /// <summary>A room as it is bought: two papered walls with a window and a door, and a bare floor that waits for furniture.</summary>
    public static void NewRoom(SKCanvas canvas, SKRect at)
    {
        using SKAutoCanvasRestore place = canvas.At(at.Left, at.Top);
        // Only the width sets the scale, so the picture needs a height of about four fifths of it.
        // The order below matters: the slab, the floor, the walls, then the window and the door on
        // them.
        canvas.Scale(at.Width / 250);
        Felt.Shape(canvas, Felt.Parse("M8 128L125 186L242 128v9L125 195L8 137Z"), wood, 2, 2.6f);
        Felt.Shape(canvas, Felt.Parse("M125 70L242 128L125 186L8 128Z"), Hue.Of("honey") with { Base = new SKColor(0xFFF0C88A) }, 0, 2.6f);
        // The six lines divide the floor's edge of 117 by 58 into sevenths, hence the steps of
        // 16.7 and 8.3.
        for (int board = 1; board < 7; board++)
        {
            Felt.Line(canvas, Felt.Parse(Invariant($"M{125 + (board * 16.7f)} {70 + (board * 8.3f)}l-117 58")), wood.Light, 1.6f);
        }

        Felt.Shape(canvas, Felt.Parse("M8 62L125 4V70L8 128Z"), Hue.Of("mint"), 0, 2.6f);
        Felt.Shape(canvas, Felt.Parse("M242 62L125 4V70L242 128Z"), Hue.Of("rose"), 0, 2.6f);
        Felt.Shape(canvas, Felt.Parse("M48 55L96 31V65L48 89Z"), Hue.Of("sky"), 2, 2.6f);
        Felt.Line(canvas, Felt.Parse("M72 45V75M50 71L94 49"), cream.Base, 2.6f);
        Felt.Shape(canvas, Felt.Parse("M182 48L214 64V114L182 98Z"), Hue.Of("blue"), 2, 2.6f);
        Felt.Shape(canvas, Felt.Oval(189, 80, 2.6f, 2.6f), Hue.Of("butter"), 1, 1.4f);
        Felt.Seam(canvas, Felt.Parse("M125 94L193 128L125 162L57 128Z"), SKColors.White, 2.6f);
        IconBook.Draw(canvas, "plus", 125, 126, 40);
        IconBook.Draw(canvas, "two-keys", 218, 170, 52);
    }

    /// <summary>
    /// Hangs from the origin to the right, 74 wide at the top and gathered to 20 at the tie, at 62%
    /// of the length. The band comes last and covers the gather.
    /// </summary>
    private static void Curtain(SKCanvas canvas, float length)
    {
        float tie = length * 0.62f;
        Hue cloth = Hue.Of("wine");
        Felt.Shape(canvas, Felt.Parse(Invariant($"M-6 -6H74Q70 {tie * 0.7f} 20 {tie}Q38 {tie + 60} 36 {length}H-6Z")), cloth, 5, 2.6f);
        Felt.Line(
            canvas,
            Felt.Parse(Invariant($"M48 30Q44 {tie * 0.7f} 12 {tie}Q22 {tie + 60} 20 {length - 6}M22 30Q22 {tie * 0.7f} 5 {tie}")),
            cloth.Shadow, 3);
        Felt.Shape(canvas, Felt.Rect(-6, tie - 6, 32, 12, 6), Hue.Of("butter"), 2, 2);
    }

    /// <summary>
    /// The point given is the middle of the foot. The roof comes after the walls, as a line
    /// thickened into a shape, and its eaves stand 6 beyond them on each side.
    /// </summary>
    private static void Kennel(SKCanvas canvas, float x, float y)
    {
        Felt.Shape(canvas, Felt.Parse(Invariant($"M{x - 32} {y}v-42l32 -26l32 26v42Z")), Hue.Of("honey"), 4, 2.6f);
        Felt.Shape(canvas, Felt.Parse(Invariant($"M{x - 15} {y}v-22a15 15 0 0 1 30 0v22Z")), Hue.Of("ink"), 0, 2.2f);
        Felt.Shape(canvas, Felt.Thick(Felt.Parse(Invariant($"M{x - 38} {y - 38}L{x} {y - 70}L{x + 38} {y - 38}")), 10),
            Hue.Of("coral"), 2, 2.4f);
        IconBook.Draw(canvas, "pet-bone", x, y - 48, 18, 45);
    }

    private static void Boards(SKCanvas canvas, SKRect at)
    {
        const float Plank = 22;
        Felt.Fill(canvas, Felt.Rect(at.Left, at.Top, at.Width, at.Height, 0), new SKColor(0xFFE6BC84));
        // The last row may run past the bottom: a height of 104 gives five rows of 22, or 110.
        // Both callers have a clip set that cuts the rest.
        for (int row = 0; row * Plank < at.Height; row++)
        {
            float y = at.Top + (row * Plank);
            Felt.Line(canvas, Felt.Parse(Invariant($"M{at.Left} {y}H{at.Right}")), wood.Light, 1.8f);
            // Joints are 110 apart and every second row is moved by half of that, so they do not
            // line up.
            for (float x = at.Left + 30 + (row % 2 * 55); x < at.Right; x += 110)
            {
                Felt.Line(canvas, Felt.Parse(Invariant($"M{x} {y}v{Plank}")), wood.Light, 1.8f);
            }
        }

        Felt.Shape(canvas, Felt.Rect(at.Left - 6, at.Top - 7, at.Width + 12, 8, 0), cream, 2, 1.8f);
    }

    /// <summary>
    /// The clip is lifted when the method is left, even if the drawing throws.
    /// </summary>
    private static void Inside(SKCanvas canvas, SKRect at, Action draw)
    {
        using SKAutoCanvasRestore inside = canvas.Inside(Felt.Rect(at.Left, at.Top, at.Width, at.Height, 13));
        draw();
    }
}
