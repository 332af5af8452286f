/*
 * Sews a sleeve on the arm of either side. Sew sends lengths up to 1 to Short, which makes one
 * piece for the upper arm, and greater ones to Long, which outlines the whole sleeve and lets
 * Limb.Cut part it in two. Both lay points across the arm at the shoulder and further down to get
 * the outline. The pieces go under Biceps, and for Long also Wrist, plus the side's name.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Sleeves of any length, from a cap over the shoulder to the wrist.</summary>
public static class Sleeves
{
    /// <param name="length">0 to 1 ends above the elbow, 1 to 2 above the wrist.</param>
    /// <param name="outside">Pixels outside the arm: 2 close, 5 wide.</param>
    public static void Sew(Item item, float length, float outside, bool cuff = false, Action<SKCanvas>? print = null, Ramp? cloth = null)
    {
        foreach (Side side in Figure.Sides)
        {
            // A length of exactly 1 ends at the elbow and still counts as short.
            if (length <= 1)
            {
                Short(item, side, length, outside, cuff, print, cloth ?? item.Cloth);
            }
            else
            {
                Long(item, side, length, outside, cuff, print, cloth ?? item.Cloth);
            }
        }
    }

    private static void Short(Item item, Side side, float length, float outside, bool cuff, Action<SKCanvas>? print, Ramp cloth)
    {
        Pt a = side.Shoulder;
        Pt b = side.Elbow;
        float angle = Pt.Angle(a, b);
        float top = 11.8f + outside;
        // The half-width narrows by 2 over the full upper arm, then gains 1 of flare: length 0.45
        // with outside 2.2 gives 14 at the top and 14.1 at the hem.
        float bottom = top + ((9.8f - 11.8f) * length) + 1;
        (Pt topRight, Pt topLeft) = Pt.Across(a, angle, top);
        Pt end = Pt.Lerp(a, b, length);
        (Pt endRight, Pt endLeft) = Pt.Across(end, angle, bottom);
        Pt down = (b - a).Unit;
        // The end points are corners, while the middle one lies 2.8 further down the arm and bows
        // the hem.
        Pt[] hem = [endRight with { Corner = true }, end + (down * 2.8f), endLeft with { Corner = true }];
        SKPath shape = new SKPathBuilder()
            .Add(Curve.Through([topRight with { Corner = true }, .. hem, topLeft with { Corner = true }], false))
            .Arc(top, topRight).Done();
        // Kept apart from the filled shape because the near arm's line stops just past the crown
        // of the shoulder and leaves the rest of the arc without an outline.
        SKPath line = new SKPathBuilder().Add(Curve.Through([topRight, .. hem, topLeft], false))
            .Arc(top, side.Near ? a - (down * top) + ((topRight - topLeft) * 0.13f) : topRight).Detach();
        SKPath seam = Curve.Open(endRight - (down * 5), end - (down * 2.4f), endLeft - (down * 5));
        item.Put("Biceps" + side.Name, c => c.Shaded(shape, cloth, Figure.ArmShadow(side), () =>
        {
            print?.Invoke(c);
            c.Stroke(seam, cuff ? item.Accent.Light : cloth.Shadow, cuff ? 3.4f : 2);
        }, line));
    }

    private static void Long(Item item, Side side, float length, float outside, bool cuff, Action<SKCanvas>? print, Ramp cloth)
    {
        Pt a = side.Shoulder;
        Pt b = side.Elbow;
        float angle = Pt.Angle(a, b);
        float top = 11.8f + outside;
        float elbow = 9.8f + outside;
        float radians = side.Forearm * MathF.PI / 180;
        float cos = MathF.Cos(radians);
        float sin = MathF.Sin(radians);
        float thumb = side.Near ? 1 : -1;
        float down = 38 * (length - 1);
        // At length 2 the wrist is 6.8 plus 0.8 of outside; shorter sleeves end wider. Length 1.95
        // with outside 2.6 gives 6.8 + 0.22 + 2.08, about 9.1, at 36.1 down the forearm.
        float wrist = 6.8f + ((elbow - 6.8f) * (2 - length) * 0.8f) + (outside * 0.8f);

        // Along the forearm, and across it towards the thumb.
        Pt At(float along, float across, bool corner = false) =>
            new(b.X + (along * cos) + (across * thumb * sin), b.Y + (along * sin) - (across * thumb * cos), corner);

        float middle = ((elbow + wrist) / 2) + 0.3f;
        Pt[] lower =
        [
            At(down / 2, middle), At(down, wrist, true), At(down + 2, wrist * 0.4f),
            At(down + 2, -wrist * 0.4f), At(down, -wrist, true), At(down / 2, -middle),
        ];
        // The sign in thumb mirrors the far arm, so its points come in the opposite order.
        // Reversing them lets the outline run on from elbowRight round to elbowLeft without
        // crossing itself.
        if (!side.Near)
        {
            Array.Reverse(lower);
        }

        (Pt shoulderRight, Pt shoulderLeft) = Pt.Across(a, angle, top);
        (Pt middleRight, Pt middleLeft) = Pt.Across(Pt.Lerp(a, b, 0.5f), angle, ((top + elbow) / 2) + 0.3f);
        (Pt elbowRight, Pt elbowLeft) = Pt.Across(b, (angle + side.Forearm) / 2, elbow);
        // Lies 4 to 6 before the sleeve's end and reaches 5 beyond either edge, so that it crosses
        // the full width.
        SKPath edge = Curve.Open(At(down - 6, wrist + 5), At(down - 4, 0), At(down - 6, -wrist - 5));
        Limb.Pieces pieces = Limb.Cut([shoulderRight, middleRight, elbowRight, .. lower, elbowLeft, middleLeft, shoulderLeft], 2, 9,
            cloth, Figure.ArmShadow(side), side.Near, print, c =>
            {
                print?.Invoke(c);
                if (cuff)
                {
                    c.Stroke(edge, cloth.Line, 2);
                }
            });
        item.Put("Biceps" + side.Name, pieces.Upper);
        item.Put("Wrist" + side.Name, pieces.Lower);
    }
}
