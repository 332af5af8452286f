using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>
/// Lumko's own things. He wears them over a person's body, and together they make him the bean of his portrait. The bean comes with
/// his top and lies over head and arms, so it doesn't matter what he wears as a face.
/// </summary>
internal static class Mascot
{
    private const float X = 336;
    private const int Frames = 24;

    private static readonly Ramp butter = Of("butter");
    private static readonly Ramp brown = Of("brown");

    private static readonly Dictionary<string, (string Label, Action<Item> Draw)> things = new()
    {
        ["GenF_HairC1"] = ("Lumko's leaves", Sprout),
        ["GenF_SkirtC1"] = ("Lumko's legs", Legs),
        ["GenF_TopC1"] = ("Lumko's body", Bean),
        ["GenF_ShoesC1"] = ("Lumko's shoes", Shoes),

        // At the games he wears the same under other names.
        ["GenM_GenF_Pants1055"] = ("Lumko's legs", Legs),
        ["GenM_GenF_Top1078"] = ("Lumko's body", Bean),
        ["GenM_GenF_Shoes1055"] = ("Lumko's shoes", Shoes),
    };

    /// <summary>Draws one of his things and returns what it is called; null if the item isn't his.</summary>
    public static string? Draw(Item item)
    {
        if (!things.TryGetValue(item.Name, out (string Label, Action<Item> Draw) thing))
        {
            return null;
        }

        thing.Draw(item);
        return thing.Label;
    }

    private static Ramp Of(string hue)
    {
        Hue tones = Hue.Of(hue);
        return new Ramp(tones.Base, tones.Shadow, tones.Light, tones.Line);
    }

    private static void Legs(Item item)
    {
        item.Dress(butter.Base);
        Legwear.Pelvis(item, waist: 412, outside: 2.4f);
    }

    /// <summary>One arm hangs at his side, the other waves; now and then he blinks.</summary>
    private static void Bean(Item item)
    {
        item.Dress(butter.Base);
        Legwear.Legs(item, length: 1.9f, outside: 2.4f, knee: 15.4f, ankle: 14, cuff: false);

        // A lively movement can bring the person's arms out from behind the bean.
        Sleeves.Sew(item, length: 2, outside: 3);
        foreach (bool near in (bool[])[true, false])
        {
            Grip.Hold(item, near, forearm: 0, c => c.Rounded(Curve.Circle(0, 0, 19), butter), held: false);
        }

        item.Animate("BodyFront", framerate: 10, Frames, (c, frame) =>
        {
            float wave = frame < Frames / 2 ? 13 * MathF.Sin(frame / 6f * MathF.Tau) : 0;
            using SKPath trunk = Felt.Parse(
                "M336 184C402 184 426 262 426 344C426 428 396 478 336 478C276 478 246 428 246 344C246 262 270 184 336 184Z");
            using SKPath hanging = Arm("M262 356Q226 372 224 412", hand: (224, 420), thumb: (241, 424));
            using SKPath raised = Arm("M408 362Q448 354 454 306", hand: (455, 292), thumb: (437, 284));
            using SKPath waving = Felt.Changed(raised, SKMatrix.CreateRotationDegrees(wave, 414, 360));
            using SKPath oneArmed = trunk.Op(hanging, SKPathOp.Union);
            using SKPath whole = oneArmed.Op(waving, SKPathOp.Union);
            c.Rounded(whole, butter, () => c.Stroke(Curve.Open((268, 300), (278, 244), (310, 208)), butter.Light, 8),
                dx: -8, dy: -7, line: 3.6f);
            Face(c, blinks: frame == Frames - 4);
        });
    }

    private static SKPath Arm(string line, Pt hand, Pt thumb)
    {
        using SKPath bone = Felt.Parse(FormattableString.Invariant($"{line}L{hand.X} {hand.Y}"));
        using SKPath arm = Felt.Thick(bone, 25);
        using SKPath palm = Curve.Oval(hand.X, hand.Y, 16, 18);
        using SKPath finger = Curve.Circle(thumb.X, thumb.Y, 7);
        using SKPath mitten = palm.Op(finger, SKPathOp.Union);
        return arm.Op(mitten, SKPathOp.Union);
    }

    private static void Face(SKCanvas c, bool blinks)
    {
        foreach (int side in (int[])[-1, 1])
        {
            float eye = 340 + (side * 29);
            c.Fill(Curve.Oval(340 + (side * 54), 334, 16, 10), Of("honey").Base);
            if (blinks)
            {
                c.Stroke(Curve.Open((eye - 10, 304), (eye, 310), (eye + 10, 304)), brown.Line, 5);
            }
            else
            {
                c.Fill(Curve.Oval(eye, 303, 11, 15.4f), brown.Line);
                c.Fill(Curve.Oval(eye - 3.6f, 296.6f, 4, 5), SKColors.White);
            }
        }

        c.Stroke(Curve.Open((320, 334), (340, 348), (360, 334)), brown.Line, 5.4f);
    }

    /// <summary>Two leaves on a stem, which nod a little. They cover the head that they grow on.</summary>
    private static void Sprout(Item item) => item.Animate("Head", 8, 16, (c, frame) =>
    {
        Ramp leaf = Of("leaf");
        c.Rounded(Curve.Oval(X, 258, 58, 68), butter);
        float sway = MathF.Sin(frame / 16f * MathF.Tau);
        c.Save();
        c.Translate(X, 188);
        c.RotateDegrees(sway * 3);
        c.Scale(0.84f);
        c.Translate(-128, 58);
        using SKPath stem = SKPath.ParseSvgPathData("M128 -54Q128 -84 140 -96");
        c.Cord(stem, leaf, 15, 8.4f);
        Leaf(c, Of("mint"), "M126 -84Q84 -124 40 -96Q72 -52 126 -84Z", "M56 -92Q92 -88 122 -84", -sway * 3);
        Leaf(c, leaf, "M136 -88Q148 -140 214 -134Q206 -76 136 -88Z", "M196 -122Q164 -104 140 -90", sway * 3);
        c.Restore();

        void Leaf(SKCanvas c, Ramp green, string outline, string vein, float turn)
        {
            using SKPath shape = SKPath.ParseSvgPathData(outline);
            using SKPath line = SKPath.ParseSvgPathData(vein);
            c.Save();
            c.RotateDegrees(turn, 130, -86);
            c.Rounded(shape, green, null, -3, -5, 3.8f);
            c.Stroke(line, leaf.Line, 3);
            c.Restore();
        }
    });

    private static void Shoes(Item item)
    {
        foreach (Side side in Figure.Sides)
        {
            float x = side.Knee.X;
            float a = side.Ankle;
            SKPath shoe = Curve.Closed(
                new(x - 15, a + 19, true), (x - 17, a + 6), (x - 9, a - 5),
                (x + 8, a - 6), (x + 24, a), (x + 33, a + 10), new(x + 32, a + 19, true));
            item.Put(
                "Foot" + side.Name,
                c => c.Rounded(shoe, brown,
                    () => c.Stroke(Curve.Open((x - 6, a + 1), (x + 8, a), (x + 19, a + 4)), brown.Light, 3), -4, -5, 3.2f));
        }
    }
}
