namespace Pelmora.Artwork.People.Clothes;

/// <summary>Trousers, skirts, shorts and socks.</summary>
public static class Legwear
{
    /// <param name="length">1 to 2: knee to ankle.</param>
    /// <param name="knee">Half width at the knee, never below 14: 13 slim, 15 straight, 18 wide.</param>
    /// <param name="ankle">Half width at the hem. Wide and turned-up ones fall over the shoes; the others go into boots.</param>
    public static void Legs(Item item, float length, float outside, float knee, float ankle, bool cuff, Action<SKCanvas>? print = null)
    {
        foreach (Side side in Figure.Sides)
        {
            Pt a = side.Hip;
            Pt b = side.Knee;
            float angle = Pt.Angle(a, b);
            float top = 16.9f + (outside * 0.8f);
            float down = (37 * (length - 1)) - (side.Near ? 0 : 2.5f);
            float calf = ((knee + ankle) / 2) + 0.3f;
            float thigh = ((top + knee) / 2) + 0.2f;
            Pt[] lower =
            [
                (b.X + calf, b.Y + (down / 2)), new(b.X + ankle, b.Y + down, true), (b.X + (ankle * 0.4f), b.Y + down + 2.2f),
                (b.X - (ankle * 0.5f), b.Y + down + 2.2f), new(b.X - ankle, b.Y + down, true), (b.X - calf, b.Y + (down / 2)),
            ];
            (Pt hipRight, Pt hipLeft) = Pt.Across(a, angle, top);
            (Pt kneeRight, Pt kneeLeft) = Pt.Across(b, (angle + 90) / 2, knee);
            Pt middle = Pt.Lerp(a, b, 0.5f);
            Pt thighRight = Pt.Across(middle, angle, side.Near ? 17.4f : thigh).Right;
            Pt thighLeft = Pt.Across(middle, angle, side.Near ? thigh : 17.4f).Left;
            SKPath edge = Curve.Open((b.X - ankle - 6, b.Y + down - 6), (b.X, b.Y + down - 4), (b.X + ankle + 6, b.Y + down - 6));
            Limb.Pieces pieces = Limb.Cut([hipRight, thighRight, kneeRight, .. lower, kneeLeft, thighLeft, hipLeft], 2, 9,
                item.Cloth, Figure.LegShadow(side), false, print, c =>
                {
                    print?.Invoke(c);
                    if (cuff)
                    {
                        c.Stroke(edge, item.Cloth.Line, 2);
                    }
                });
            item.Put("Hip" + side.Name, pieces.Upper);
            item.Put("Foot" + side.Name + (item.Category == "Pants" && (cuff || ankle > 13) ? "Over" : ""), pieces.Lower);
        }
    }

    /// <summary>Trousers from the waist to unlined discs round both hip joints, over the thighs.</summary>
    public static void Pelvis(Item item, float waist, float outside, Action<SKCanvas>? detail = null, Action<SKCanvas>? print = null)
    {
        (List<Pt> right, List<Pt> left) = Figure.Torso(waist, 436, outside);
        float hip = 16.9f + (outside * 0.8f);
        float disc = hip - 1.5f;

        (List<Curve.Segment> Line, Pt Hip, Pt Inner) Run(IEnumerable<Pt> points, Side side, bool toRight)
        {
            float angle = Pt.Angle(side.Hip, side.Knee);
            (Pt hipRight, Pt hipLeft) = Pt.Across(side.Hip, angle, hip);
            (Pt thighRight, Pt thighLeft) = Pt.Across(Pt.Lerp(side.Hip, side.Knee, 0.5f), angle, hip - 1.6f);
            Pt end = toRight ? hipRight : hipLeft;
            List<Curve.Segment> line = Curve.Through([.. points, end, toRight ? thighRight : thighLeft], false);
            line.RemoveAt(line.Count - 1);
            return (line, end, Pt.Lerp(end, side.Hip, 1.5f / hip));
        }

        (List<Curve.Segment> rightLine, _, Pt innerRight) = Run(right, Figure.Back, true);
        (List<Curve.Segment> leftLine, Pt leftHip, Pt innerLeft) = Run(left.AsEnumerable().Reverse(), Figure.Front, false);
        Pt far = (Figure.Back.Hip.X - (disc * 0.2f), Figure.Back.Hip.Y + (disc * 0.98f));
        Pt near = (Figure.Front.Hip.X + (disc * 0.2f), Figure.Front.Hip.Y + (disc * 0.98f));
        IEnumerable<Curve.Segment> upLeft = leftLine.Select(s => new Curve.Segment(s.B, s.C2, s.C1, s.A)).Reverse();
        List<Curve.Segment> top = Curve.Through(
        [
            left[^1], ((left[^1].X * 0.67f) + (right[0].X * 0.33f), waist + 4),
            ((left[^1].X * 0.33f) + (right[0].X * 0.67f), waist + 3), right[0],
        ], false);
        SKPath shape = new SKPathBuilder().Add(rightLine).Line(innerRight).Arc(disc, far)
            .Line((332.6f, far.Y + 1.5f)).Line(near).Arc(disc, innerLeft)
            .Line(leftHip).Add(upLeft, false).Add(top, false).Done();
        Ramp ramp = item.Cloth;
        item.Put("Body", c => c.Shaded(shape, ramp, Figure.TorsoShadow(), () =>
        {
            print?.Invoke(c);
            c.Stroke(Curve.Open((280, waist + 8), (320, waist + 13), (345, waist + 12), (385, waist + 5)), ramp.Line, 2);
            c.Stroke(Curve.Open((333, waist + 12), (334, 462)), ramp.Line, 2.2f);
            c.Stroke(Curve.Open((302, waist + 17), (306, waist + 27), (300, waist + 35)), ramp.Shadow, 2.4f);
            detail?.Invoke(c);
        }, new SKPathBuilder().Add(rightLine).Detach(), new SKPathBuilder().Add(leftLine).Detach(), new SKPathBuilder().Add(top).Detach()));
    }

    /// <param name="flare">How many pixels the hem reaches out further than the hips, on each side.</param>
    /// <param name="print">One of <see cref="Print"/>.</param>
    public static void Skirt(Item item, float hem, float flare, int print, Action<SKCanvas>? detail = null)
    {
        const float Hips = 0.2f;
        const float Sag = 8;
        SKPath shape = Curve.Closed(
            new(361, 399, true), (368.5f, 420), (379 + (flare * Hips), 446), new(371 + flare, hem, true),
            (352, hem + Sag), (332, hem + Sag + 1), (312, hem + Sag),
            new(294 - flare, hem, true), (288 - (flare * Hips), 446), (297, 420), new(300, 399, true), (322, 403), (340, 403));
        item.Put("Body", c => c.Shaded(shape, item.Cloth, Figure.TorsoShadow(), () =>
        {
            Print.Of(item, print, 400, hem + 8)(c);
            detail?.Invoke(c);
            SKPath band = Curve.Closed(
                new(280, 393, true), (322, 402), (340, 402), new(380, 392, true),
                new(380, 402, true), (341, 411), (322, 411), new(280, 402, true));
            c.Fill(band, item.Cloth.Light);
            c.Stroke(band, item.Cloth.Line, 2);
        }));
        Skirts.Loosen(item, item.Cloth);
    }

    /// <summary>Short trousers: a seat, and a wide leg on each thigh.</summary>
    public static void Shorts(Item item, float hem, float flare, int print, Action<SKCanvas>? detail = null)
    {
        Action<SKCanvas> pattern = Print.Of(item, print, 404, hem + 8) + detail;
        Pelvis(item, 406, 3, null, pattern);
        Thighs(item, item.Cloth, (hem - 445) / 44, 19.3f, 13 + (flare * 0.45f), c =>
        {
            pattern(c);
            c.Stroke(Curve.Open((280, hem - 8), (316, hem - 4), (345, hem - 4), (385, hem - 8)), item.Cloth.Line, 2);
        });
    }

    /// <summary>Cloth round both thighs that ends above the knee.</summary>
    /// <param name="length">1 reaches the knee.</param>
    /// <param name="top">Half the width at the hip.</param>
    /// <param name="bottom">Half the width at the hem.</param>
    public static void Thighs(Item item, Ramp ramp, float length, float top, float bottom, Action<SKCanvas>? print = null)
    {
        foreach (Side side in Figure.Sides)
        {
            float angle = Pt.Angle(side.Hip, side.Knee);
            Pt end = Pt.Lerp(side.Hip, side.Knee, length);
            Pt down = (side.Knee - side.Hip).Unit;
            (Pt topRight, Pt topLeft) = Pt.Across(side.Hip, angle, top);
            (Pt endRight, Pt endLeft) = Pt.Across(end, angle, bottom);
            Pt[] round = [topRight, endRight with { Corner = true }, end + (down * 2), endLeft with { Corner = true }, topLeft];
            SKPath shape = new SKPathBuilder().Add(Curve.Through(round, false)).Arc(top, topRight).Done();
            item.Put("Hip" + side.Name, c => c.Shaded(shape, ramp, Figure.LegShadow(side), () => print?.Invoke(c)));
        }
    }

    /// <param name="height">Pixels above the ankle.</param>
    public static void Socks(Item item, float height, Knit knit)
    {
        foreach (Side side in Figure.Sides)
        {
            float x = side.Knee.X;
            float a = side.Ankle;
            float w = 9.6f + (height * 0.1f);
            SKPath shape = Curve.Closed(
                new(x + w, a - height, true), (x + 9.4f, a - 2), (x + 16, a + 5), (x + 25, a + 9), (x + 27, a + 14), (x + 22, a + 17.6f),
                (x + 4, a + 18), (x - 9, a + 16.6f), (x - 11.4f, a + 10), (x - 9.4f, a), new(x - w, a - height, true), (x, a - height + 2));
            item.Put("Foot" + side.Name, c => c.Shaded(shape, item.Cloth, Figure.LegShadow(side), () =>
            {
                switch (knit)
                {
                    case Knit.Dotted or Knit.Hearts:
                        for (int i = 0; i < 12; i++)
                        {
                            float dx = x - 9 + (i % 3 * 9) + (i / 3 % 2 * 4);
                            float dy = a - height + 8 + (i / 3 * 8);
                            c.Fill(knit == Knit.Dotted ? Curve.Circle(dx, dy, 2) : Curve.Heart(dx, dy, 3.6f), item.Accent.Light);
                        }

                        break;
                    case Knit.Ribbed:
                        for (int i = -3; i <= 3; i++)
                        {
                            c.Stroke(Curve.Open((x + (i * 4), a - height), (x + (i * 4), a + 2)), item.Cloth.Shadow, 1.8f);
                        }

                        SKPath foot = Curve.Closed(
                            new(x - 20, a + 3, true), (x, a + 5), new(x + 34, a + 3, true),
                            new(x + 34, a + 26, true), new(x - 20, a + 26, true));
                        c.Fill(foot, item.Accent.Base);
                        break;
                    default:
                        int rings = knit == Knit.Striped ? (int)(height / 5) + 1 : 3;
                        for (int i = 1; i < rings; i++)
                        {
                            float y = a - height + (i * 5);
                            SKColor yarn = i % 2 == 1 ? item.Accent.Base : item.Cloth.Shadow;
                            c.Stroke(Curve.Open((x - 20, y), (x, y + 2), (x + 20, y)), yarn, 2.4f);
                        }

                        break;
                }
            }));
            if (knit == Knit.Frilled)
            {
                item.Put("Foot" + side.Name, c =>
                {
                    for (int i = -2; i <= 2; i++)
                    {
                        c.Rounded(Curve.Oval(x + (i * 5), a - height + 2, 4.4f, 5), item.Accent, null, -1, -2, 2);
                    }
                });
            }
        }
    }
}
