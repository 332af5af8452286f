/*
 * Builds two standing bikes from wheels, a body and exhaust smoke, added in that order so that the
 * body covers the wheels and the smoke drifts in front. The body shakes on its own joint, while
 * wheels and smoke hang directly on the canvas and do not shake with it. Shapes of the body are
 * written in canvas coordinates, and Body shifts them to its joint. The shaking and the smoke both
 * end at 3.1 seconds, so their timings have to be changed together.
 */
namespace Pelmora.Artwork.People.Things;

/// <summary>The bikes that somebody leans on. They stand behind the figure, engines running.</summary>
internal static class Motorbikes
{
    /// <summary>
    /// Height of the line that the wheels stand on. A hub sits one radius above it, so radius 27
    /// puts the hub at 514 and radius 37 at 504, and both tyres touch 541.
    /// </summary>
    private const float Ground = 541;
    private static readonly Ramp rubber = Ramp.Of(0x4A4656);
    private static readonly Ramp leather = Ramp.Of(0x7A4A34);

    public static Thing Scooter()
    {
        var thing = new Thing();
        Ramp paint = Ramp.Of(0x43B8B0);
        Wheel(thing, 232, 27);
        Wheel(thing, 426, 27);
        Body(thing, c =>
        {
            // The fork comes before the panels, so that the shield covers its middle and the lamp
            // its upper end.
            Bar(c, Ramp.Steel, 6, (420, 508), (404, 430), (396, 392));
            SKPath tail = Curve.Closed(
                (196, 470), (222, 444), (290, 442), (318, 462), new(326, 504, true), new(262, 508, true),
                (250, 482), (214, 484), new(200, 500, true));
            c.Rounded(tail, paint, () => c.Stroke(Curve.Open((200, 468), (250, 462), (310, 474)), paint.Light, 5), -6, -6);
            c.Rounded(Curve.Closed(new(306, 494, true), new(392, 494, true), new(396, 510, true), new(306, 510, true)),
                paint, null, -2, -4);
            SKPath shield = Curve.Closed(new(382, 404, true), (402, 408), (418, 452), new(410, 506, true), new(386, 506, true), (392, 456));
            c.Rounded(shield, paint, () => c.Stroke(Curve.Open((398, 420), (408, 456), (402, 500)), SKColors.White, 5), -4, -4);
            c.Rounded(Curve.Closed((206, 440), (240, 430), (300, 432), (312, 441), (298, 448), (226, 450)), leather, null, -3, -4);
            c.Rounded(Curve.Oval(410, 392, 12, 11), Ramp.Steel, () => c.Fill(Curve.Oval(414, 392, 8, 9), Ramp.Rgb(0xFFF3BF)), -3, -3);
            Bar(c, rubber, 7, (384, 384), (398, 382));
            Bar(c, Ramp.Steel, 3, (390, 380), (380, 358));
            c.Rounded(Curve.Oval(378, 352, 9, 7), Ramp.Steel, null, -3, -3, 2.4f);
        });
        Smoke(thing, 188, 508);
        return thing;
    }

    public static Thing Chopper()
    {
        var thing = new Thing();
        Ramp paint = Ramp.Of(0xD1495B);
        Wheel(thing, 226, 37);
        Wheel(thing, 466, 35);
        Body(thing, c =>
        {
            // The fork starts at the front hub: 466 across, and 541 - 35 = 506 down. Moving or
            // resizing that wheel means moving this point too.
            Bar(c, Ramp.Steel, 7, (466, 506), (424, 416), (406, 382));
            Bar(c, Ramp.Steel, 7, (186, 510), (300, 512), (330, 498));
            Bar(c, rubber, 8, (236, 500), (300, 498), (400, 440));
            c.Rounded(Curve.Closed((292, 462), (330, 456), (352, 470), (346, 506), (304, 508), (288, 490)), Ramp.Steel, () =>
            {
                for (int i = 0; i < 5; i++)
                {
                    c.Stroke(Curve.Open((286, 468 + (i * 8)), (352, 466 + (i * 8))), Ramp.Steel.Shadow, 3);
                }
            }, -4, -4);
            SKPath tank = Curve.Closed((316, 440), (350, 420), (396, 424), (410, 438), (384, 456), (330, 458));
            c.Rounded(tank, paint, () =>
            {
                c.Fill(Curve.Closed((340, 440), (372, 430), (402, 434), (372, 442)), Ramp.Rgb(0xF7C84E));
                c.Stroke(Curve.Open((330, 434), (356, 424)), paint.Light, 5);
            }, -5, -5);
            c.Rounded(Curve.Closed((196, 452), (214, 428), (240, 444), (300, 444), (324, 452), (300, 466), (232, 466)),
                leather, null, -4, -5);
            c.Rounded(Curve.Closed((182, 474), (206, 460), (246, 464), (264, 480), (240, 474), (208, 474)), paint, null, -3, -4);
            c.Rounded(Curve.Oval(428, 402, 14, 13), Ramp.Steel, () => c.Fill(Curve.Oval(433, 402, 9, 11), Ramp.Rgb(0xFFF3BF)), -3, -3);
            Bar(c, Ramp.Steel, 5, (408, 384), (392, 362), (374, 366));
            Bar(c, rubber, 7, (378, 365), (362, 370));
        });
        // The smoke leaves 14 to the left of the exhaust pipe's end at (186, 510).
        Smoke(thing, 172, 510);
        return thing;
    }

    /// <summary>Everything but the wheels, drawn on the figure's canvas. The engine shakes it a little.</summary>
    private static void Body(Thing thing, Action<SKCanvas> draw)
    {
        Thing.Joint body = thing.Add(null, 330, 450);
        // The 63 keys make 62 steps of 0.05 seconds, 3.1 in all. Odd keys lie 0.9 lower; the last
        // index is even, so the shake ends at the height where it began.
        body.Move([.. Enumerable.Range(0, 63).Select(i => (i * 0.05f, 0f, i % 2 * 0.9f))]);
        thing.Show(body, c =>
        {
            // Thing.Make puts the origin on the joint, and this shift takes the joint's place off
            // again, so (330, 450) falls on the joint. Both pairs of numbers must stay equal, or
            // the body slides away from its wheels.
            c.Translate(-330, -450);
            draw(c);
        });
    }

    private static void Wheel(Thing thing, float x, float r)
    {
        Thing.Joint hub = thing.Add(null, x, Ground - r);
        thing.Show(hub, c =>
        {
            c.Rounded(Curve.Circle(0, 0, r), rubber, null, -3, -3);
            c.Rounded(Curve.Circle(0, 0, r * 0.62f), Ramp.Steel, () =>
            {
                for (int i = 0; i < 6; i++)
                {
                    // Six spokes, 60 degrees apart. They run to the full radius, past the steel
                    // disc's edge at 0.62 of it, so none ends short; the small cap drawn
                    // afterwards covers the point where they meet.
                    float a = i * MathF.PI / 3;
                    c.Stroke(Curve.Open((0, 0), (r * MathF.Cos(a), r * MathF.Sin(a))), Ramp.Steel.Shadow, 2.4f);
                }
            }, -2, -2, 2.2f);
            c.Rounded(Curve.Circle(0, 0, r * 0.16f), Ramp.Steel, null, -1, -1, 2);
        });
    }

    private static void Bar(SKCanvas c, Ramp ramp, float width, params Pt[] points)
    {
        c.Cord(Curve.Open(points), ramp, width + 5, width);
        // A thin light streak, shifted up and to the left, makes the bar look round. For width 7
        // it is 2.1 wide and lies 1.4 higher than the middle.
        c.Stroke(Curve.Open([.. points.Select(p => p + new Pt(-1, -width * 0.2f))]), ramp.Light.WithAlpha(180), width * 0.3f);
    }

    private static void Smoke(Thing thing, float x, float y)
    {
        for (int i = 0; i < 5; i++)
        {
            // Puffs start at 0.1, 0.65, 1.2, 1.75 and 2.3 and live 0.8 seconds, so each overlaps
            // the next by 0.25 and the last ends at 3.1. Until its start a puff waits small and
            // invisible at the exhaust.
            float start = 0.1f + (i * 0.55f);
            Thing.Joint puff = thing.Add(null, x, y);
            puff.Move((0, 0, 0), (start, 0, 0), (start + 0.8f, -34, -20 - (i % 2 * 8)));
            puff.Grow((0, 0.4f, 0.4f), (start, 0.4f, 0.4f), (start + 0.8f, 1.5f, 1.5f));
            thing.Show(puff, c => c.Rounded(
                Curve.Circle(0, 0, 9),
                new Ramp(Ramp.Rgb(0xF1F1F4), Ramp.Rgb(0xD2D4DC), SKColors.White, Ramp.Rgb(0xA2A6B6)), null, -2, -3, 2),
                (0, 0), (start, 0), (start + 0.08f, 0.85f), (start + 0.8f, 0));
        }
    }
}
