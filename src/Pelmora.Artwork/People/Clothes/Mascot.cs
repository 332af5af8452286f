using Pelmora.Artwork.Kit;
using SkiaSharp;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>
/// Lumko's own things. He wears them over a person's body, and together they make him the bean that everybody knows from
/// his portrait: his lines are those of the portrait, laid over the figure and cut at the neck.
/// </summary>
internal static class Mascot
{
    /// <summary>The neck, about which head and face turn, is the middle of the bean. Above it is room for the face, below it hang the arms.</summary>
    private const float X = 336;
    private const float Y = 321;
    private const float Half = 87;

    private static readonly Ramp butter = Of("butter");
    private static readonly Ramp brown = Of("brown");
    private static readonly float[] eyes = [313, 367];
    private static readonly SKPath lit = Traced("M120 -67Q212 -67 214 55Q214 181 120 185Q26 181 26 55Q28 -67 120 -67Z");

    private static readonly Dictionary<string, (string Label, Action<Item> Draw)> things = new()
    {
        ["GenF_HairC1"] = ("Lumko's leaves", Sprout),
        ["GenM_GenF_EyebrowsC1"] = ("Lumko's head", Dome),
        ["GenM_GenF_EyesC1"] = ("Lumko's eyes", Eyes),
        ["GenM_GenF_MouthC1"] = ("Lumko's face", Face),
        ["GenF_SkirtC1"] = ("Lumko's belly", Belly),
        ["GenF_TopC1"] = ("Lumko's arms and legs", Limbs),
        ["GenF_ShoesC1"] = ("Lumko's shoes", Shoes),

        // At the games he wears a cap, and the rest under other names.
        ["GenM_GenF_Pants1055"] = ("Lumko's belly", Belly),
        ["GenM_GenF_Top1078"] = ("Lumko's arms and legs", Limbs),
        ["GenM_GenF_Shoes1055"] = ("Lumko's shoes", Shoes),

        // The festival's sellers wear his face, and these over their heads.
        ["GenM_GenF_Hat1100"] = ("Lumko costume head", item => { Dome(item); Sprout(item); }),
        ["GenM_GenF_Hat1101"] = ("Lumko costume head", item => { Dome(item); Sprout(item); }),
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

    /// <summary>A line of the portrait, taller than there: a person is slimmer than a bean.</summary>
    private static SKPath Traced(string line)
    {
        using SKPath path = SKPath.ParseSvgPathData(line);
        return Placed(path, SKMatrix.CreateScaleTranslation(Half / 94, 1.1f, X - (128 * Half / 94), Y - (62 * 1.1f)));
    }

    private static SKPath Placed(SKPath path, SKMatrix place)
    {
        var builder = new SKPathBuilder();
        builder.AddPath(path, in place);
        return builder.Detach();
    }

    /// <summary>Light and shade of the whole bean, so that they run on over the cut.</summary>
    private static void Skin(SKCanvas c, SKPath piece)
    {
        c.Fill(piece, butter.Base);
        c.Save();
        c.ClipPath(lit, SKClipOperation.Difference, antialias: true);
        c.Fill(piece, butter.Shadow);
        c.Restore();
    }

    /// <summary>The upper half, and a disc without a line below it: however the head turns, the bean stays whole.</summary>
    private static void Dome(Item item) => item.Put("Still", c =>
    {
        SKPath upper = Traced("M34 63V60Q36 -62 128 -62Q220 -62 222 60V63Z");
        Skin(c, Curve.Circle(X, Y, Half - 2));
        Skin(c, upper);
        c.Stroke(Traced("M34 68V60Q36 -62 128 -62Q220 -62 222 60V68"), butter.Line, 3.4f);
        c.Stroke(Traced("M58 48Q60 -16 100 -34"), butter.Light, 8);
    });

    /// <summary>The lower half, and the hips in the colour of the legs.</summary>
    private static void Belly(Item item)
    {
        item.Dress(Hue.Of("honey").Base);
        Legwear.Pelvis(item, 412, 2.4f);
        item.Put("Body", Trunk);
    }

    private static void Trunk(SKCanvas c)
    {
        SKPath cap = Curve.Circle(X, Y, Half);
        SKPath lower = Traced("M222 60Q222 186 128 190Q34 186 34 60Z");
        Skin(c, cap);
        c.Stroke(cap, butter.Line, 3.4f);
        Skin(c, lower);
        c.Stroke(Traced("M222 58Q222 186 128 190Q34 186 34 58"), butter.Line, 3.4f);
    }

    /// <summary>Two leaves on a stem, which nod a little.</summary>
    private static void Sprout(Item item) => item.Animate("Head", 8, 16, (c, frame) =>
    {
        Ramp leaf = Of("leaf");
        float sway = MathF.Sin(frame / 16f * MathF.Tau);
        c.Save();
        c.Translate(X, 188);
        c.RotateDegrees(sway * 3);
        c.Scale(0.84f);
        c.Translate(-128, 58);
        using SKPath stem = SKPath.ParseSvgPathData("M128 -54Q128 -84 140 -96");
        c.Stroke(stem, leaf.Line, 15);
        c.Stroke(stem, leaf.Base, 8.4f);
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

    /// <summary>Eyes, cheeks and a smile. They lie over everything that the head wears, so they never get lost; he blinks.</summary>
    private static void Face(Item item) => item.Animate("Still", 5, 16, (c, frame) =>
    {
        foreach ((float cheek, int side) in ((float, int)[])[(288, -1), (391, 1)])
        {
            c.Fill(Curve.Oval(cheek, 307, side < 0 ? 16 : 15, 10), Of("honey").Base);
        }

        if (frame == 15)
        {
            foreach (float x in eyes)
            {
                c.Stroke(Curve.Open((x - 10, 280), (x, 286), (x + 10, 280)), brown.Line, 5);
            }
        }
        else
        {
            DrawEyes(c);
        }

        c.Stroke(Curve.Open((322, 308), (340, 320), (358, 308)), brown.Line, 5.4f);
    });

    private static void Eyes(Item item) => item.Put("Head", DrawEyes);

    private static void DrawEyes(SKCanvas c)
    {
        foreach (float x in eyes)
        {
            c.Fill(Curve.Oval(x, 279, 10.4f, 14.6f), brown.Line);
            c.Fill(Curve.Oval(x - 3.6f, 272.6f, 4, 5), SKColors.White);
        }
    }

    /// <summary>Soft tubes without fingers.</summary>
    private static void Limbs(Item item)
    {
        foreach (Side side in Figure.Sides)
        {
            const float Width = 13.4f;
            float angle = Pt.Angle(side.Shoulder, side.Elbow);
            float radians = side.Forearm * MathF.PI / 180;
            Pt along = (MathF.Cos(radians), MathF.Sin(radians));
            Pt across = side.Near ? (along.Y, -along.X) : (-along.Y, along.X);
            Pt At(float down, float out_) => side.Elbow + (along * down) + (across * out_);

            Pt[] lower = [At(30, Width), At(58, Width), At(69, 8.6f), At(73, 0), At(69, -8.6f), At(58, -Width), At(30, -Width)];
            if (!side.Near)
            {
                Array.Reverse(lower);
            }

            (Pt shoulderRight, Pt shoulderLeft) = Pt.Across(side.Shoulder, angle, Width + 0.6f);
            (Pt middleRight, Pt middleLeft) = Pt.Across(Pt.Lerp(side.Shoulder, side.Elbow, 0.5f), angle, Width + 0.3f);
            (Pt elbowRight, Pt elbowLeft) = Pt.Across(side.Elbow, (angle + side.Forearm) / 2, Width);
            Limb.Pieces arm = Limb.Cut([shoulderRight, middleRight, elbowRight, .. lower, elbowLeft, middleLeft, shoulderLeft], 2, 10,
                butter, Figure.ArmShadow(side), side.Near, null, null);
            item.Put("Biceps" + side.Name, arm.Upper);
            item.Put("Wrist" + side.Name, arm.Lower);
        }

        item.Dress(Hue.Of("honey").Base);
        Legwear.Legs(item, 1.9f, 2.4f, 15.4f, 14, false);
    }

    private static void Shoes(Item item)
    {
        foreach (Side side in Figure.Sides)
        {
            float x = side.Knee.X;
            float a = side.Ankle;
            SKPath shoe = Curve.Closed(new(x - 15, a + 19, true), (x - 17, a + 6), (x - 9, a - 5), (x + 8, a - 6), (x + 24, a), (x + 33, a + 10), new(x + 32, a + 19, true));
            item.Put("Foot" + side.Name, c => c.Rounded(shoe, brown, () => c.Stroke(Curve.Open((x - 6, a + 1), (x + 8, a), (x + 19, a + 4)), brown.Light, 3), -4, -5, 3.2f));
        }
    }
}
