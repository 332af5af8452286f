/*
 * Draws sample goods for shops and stalls. Display divides a stretch of shelf into equal places
 * and calls Sample for each; Sample can also be called alone for a single item. Sample moves the
 * origin to the foot of the item, so shapes stand on y = 0 and reach up into negative y. The
 * item's number, not chance, decides its colour and variant, so the same number gives the same
 * picture.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>Goods on shelves and counters, each about 40 pixels wide and 55 high.</summary>
internal static class Wares
{
    /// <summary>A row of goods on the line y = low.</summary>
    public static void Display(this Easel g, Ware ware, double left, double right, double low, int first = 0)
    {
        // One item for each full 42 pixels, but at least one. A shelf 100 wide gets 2, centred at
        // 25 and 75, and one narrower than 42 gets a single item in the middle.
        int count = Math.Max(1, (int)((right - left) / 42));
        for (int i = 0; i < count; i++)
        {
            g.Sample(ware, new Spot(left + ((right - left) * (i + 0.5) / count), low), first + i);
        }
    }

    /// <summary>
    /// The number must not be negative, since it picks from lists by remainder. Size scales the
    /// item about its foot.
    /// </summary>
    public static void Sample(this Easel g, Ware ware, Spot foot, int number, double size = 1)
    {
        using Easel.Held here = g.Standing(foot, size);
        Tint colour = Strokes.Bright[number % Strokes.Bright.Length];
        Tint cream = Strokes.Cream;
        // Gives the parts one outline width. Parts drawn later cover the joins of earlier ones.
        void Piece(Shape shape, Tint tint) => g.Inked(shape, tint, 1.7);
        switch (ware)
        {
            case Ware.Potions:
                Piece(Shape.Box(-5, -48, 10, 9, 2), Strokes.Timber);
                Piece(Shape.Box(-5, -41, 10, 16), "E4F4F8");
                // Even numbers get a round flask, odd ones a pointed one; either covers the lower
                // end of the neck.
                Piece(number % 2 == 0 ? Shape.Oval(0, -16, 16, 16) : Shape.Line(-5, -32, 5, -32, 16, 0, -16, 0).Close(), colour);
                g.Stroke(Shape.Line(-4, -21, -7, -12), "FFFFFF", 3.4, 0.85);
                break;
            case Ware.Cakes:
                Piece(Shape.Box(-18, -22, 36, 22, 4), number % 2 == 0 ? "C98A5A" : cream);
                Piece(Shape.Box(-12, -38, 24, 17, 4), colour.Light(0.3));
                g.Stroke(Shape.Curve(-16, -19, -8, -14, 0, -19, 8, -14, 16, -19), colour, 5);
                g.Ball(new Spot(0, -42), 5, "E8504C", 1.4);
                break;
            case Ware.Clothes:
                Piece(Shape.Line(-6, -56, 0, -51, 6, -56, 16, -47, 11, -41, 7, -44, 6, -34,
                    19, -3, -19, -3, -6, -34, -7, -44, -11, -41, -16, -47).Close(), colour);
                g.Stroke(Shape.Line(-6, -34, 6, -34).Add(Shape.Line(-15, -8, 15, -8)), cream, 3.4);
                break;
            case Ware.Flowers:
                g.Tuft(new Spot(0, -20), colour);
                // The pot hides the lower part of the tuft behind it.
                Piece(Shape.Line(-14, -20, 14, -20, 10, 0, -10, 0).Close(), "DE8E66");
                break;
            case Ware.Books:
                for (int i = 0; i < 3; i++)
                {
                    // The step of 2 gives the three books different heights for any number: 36, 48
                    // and 42 for number 0.
                    double high = 36 + ((number + (i * 2)) % 3 * 6);
                    Piece(Shape.Box(-19 + (i * 13), -high, 12, high, 2), Strokes.Bright[((number * 2) + i) % Strokes.Bright.Length]);
                    g.Stroke(Shape.Line(-16 + (i * 13), -26, -10 + (i * 13), -26), cream, 3);
                }

                break;
            case Ware.Toys:
                Tint fur = number % 2 == 0 ? "D9A066" : colour;
                // Ears, body and feet come before the head, which overlaps the ears and the body.
                foreach (var (x, y, r) in (ReadOnlySpan<(double, double, double)>)[(-11, -48, 6), (11, -48, 6), (0, -15, 14), (-12, -5, 6),
                    (12, -5, 6), (0, -37, 14)])
                {
                    Piece(Shape.Oval(x, y, r, r), fur);
                }

                g.Fill(Shape.Oval(0, -32, 6, 5), cream);
                g.Fill(Shape.Oval(-5, -40, 2, 2).Add(Shape.Oval(5, -40, 2, 2)).Add(Shape.Oval(0, -34, 2.4, 2)), Palette.DeepBrown);
                break;
            case Ware.Ices:
                Piece(Shape.Line(-11, -28, 11, -28, 0, 0).Close(), "E8B878");
                Piece(Shape.Oval(0, -33, 13, 10), colour.Light(0.25));
                Piece(Shape.Oval(0, -46, 10, 9), cream);
                break;
            case Ware.Cups:
                // The handle goes first, so that the cup covers its inner half.
                g.Rod(Shape.Oval(14, -15, 6, 6), colour, 2.4);
                Piece(Shape.Box(-14, -27, 27, 27, 6), colour);
                Piece(Shape.Blob(-14, -27, -6, -36, 0, -42, 6, -35, 13, -27, 0, -25), cream);
                break;
            case Ware.Fish:
                Tint scales = number % 3 == 0 ? "F79A6C" : "8CC4DE";
                // The fish stands on its head with the tail on top, and the body then covers the
                // tail's point.
                Piece(Shape.Line(0, -40, -11, -56, 11, -56).Close(), scales.Right);
                Piece(new Shape().From(0, -46).Bend(17, -30, 15, -10, 0, 0).Bend(-15, -10, -17, -30, 0, -46), scales);
                g.Stroke(Shape.Curve(-9, -17, 0, -20, 9, -17).Add(Shape.Oval(3, -10, 1, 1)), scales.Ink, 2);
                break;
            case Ware.Skates:
                // Blade and struts go under the boot, which hides the upper ends of the struts.
                g.Rod(Shape.Line(-16, -2, 16, -2, 19, -6).Add(Shape.Line(-9, -2, -9, -9)).Add(Shape.Line(9, -2, 9, -9)), "DCE6EE", 2);
                Piece(new Shape().From(-15, -9).To(-14, -44).To(1, -44).Bend(1, -24, 19, -28, 18, -9).Close(),
                    number % 2 == 0 ? cream : colour);
                g.Stroke(Shape.Line(-5, -36, 1, -36).Add(Shape.Line(-3, -29, 3, -30)), Palette.Coral.Ink, 1.8);
                break;
            case Ware.Cards:
                Piece(Shape.Box(-16, -46, 32, 46, 5), cream);
                // Whole division makes pairs, so a heart and the star after it share a colour:
                // numbers 2 and 3 both pick entry 2.
                g.Fill(number % 2 == 0 ? Shape.Heart(0, -23, 10, -11) : Shape.Star(0, -22, 13),
                    Strokes.Bright[number / 2 * 2 % Strokes.Bright.Length]);
                break;
            // Fruit has no case of its own and lands here, as would a new kind of ware until it
            // gets one.
            default:
                foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-5, -35), (7, -33), (-12, -23), (0, -23), (12, -23)])
                {
                    // The five fruits share one colour, chosen by number % 4.
                    g.Ball(new Spot(x, y), 8, ((Tint[])["F0604C", Palette.Butter, "F79A3C", "9CD060"])[number % 4], 1.4);
                }

                // The crate's edge at -19 covers the bottoms of the lower row, which reach down to
                // -15, so the fruit seems to lie inside.
                Piece(Shape.Box(-20, -19, 40, 19, 2), Strokes.Timber);
                break;
        }
    }
}
