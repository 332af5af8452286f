/*
 * Maps certain item names to a fixed cut and dye, so that these pieces look the same each time.
 * Draw tries the waitresses' dresses first, then the chosen cuts in the given rack, and returns
 * null for other items so the caller can go on without a uniform.
 */
using SkiaSharp;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>What those wear who work in the public places. Chance would put a waitress into pyjamas.</summary>
internal static class Uniforms
{
    /// <summary>
    /// Must stay above chosen: static fields are set in textual order, and the dictionary reads
    /// this one while it is built.
    /// </summary>
    private static readonly Dye plum = new("Plum", 0x6B4A9E);
    private static readonly Ramp linen = Ramp.Pale.Dyed(SKColors.White);

    /// <summary>
    /// The cut must match a label in the rack letter for letter. After a renaming, Draw finds
    /// nothing and returns null.
    /// </summary>
    private static readonly Dictionary<string, (string Cut, Dye Dye)> chosen = new()
    {
        ["GenM_GenF_Mouth15"] = ("Smile", Palette.None[0]),
        ["GenM_GenF_EyesM1"] = ("Big eyes", Palette.Eyes[1]),
        ["GenM_GenF_EyesM2"] = ("Bright eyes", Palette.Eyes[2]),
        ["GenM_GenF_EyesM3"] = ("Almond eyes", Palette.Eyes[0]),
        ["GenF_DressW1"] = ("Long dress", plum),
        ["GenM_GenF_HatW1"] = ("Witch's hat", plum),
        ["GenM_GenF_HatM1"] = ("Flower wreath", new("Rose", 0xF49AB0)),
        ["GenM_GenF_EarsM3"] = ("Cat ears", new("Ginger", 0xE08A44)),
        ["GenM_GenF_TailsM1"] = ("Cat tail", new("Ginger", 0xE08A44)),
        ["GenM_GenF_MaskM1"] = ("Cat mask", new("Cream", 0xF4EADA)),
        ["GenM_TopB1"] = ("Sailor's top", new("Ocean", 0x3E93C9)),
        ["GenM_PantsB1"] = ("Turned-up trousers", new("Olive", 0x7A8F6A)),
        ["GenF_TopB1"] = ("Holiday shirt", new("Coral", 0xF07E66)),
    };

    /// <summary>
    /// Kept apart from chosen because the dress is made here and needs no entry in the rack.
    /// </summary>
    private static readonly Dictionary<string, Dye> waitresses = new()
    {
        ["GenF_DressM1"] = new("Berry", 0xC2527E),
        ["GenF_DressM2"] = new("Graphite", 0x5C5F74),
        ["GenF_DressM3"] = new("Forest", 0x4FA66A),
    };

    /// <summary>Draws a piece of a uniform and returns what it is called; null if the item is none.</summary>
    public static string? Draw(Item item, Rack rack)
    {
        if (waitresses.TryGetValue(item.Name, out Dye dye))
        {
            return rack.Make(item, new Cut("Dress with an apron", DressWithApron), dye);
        }

        // Both the name and the cut must be found. "GenM_TopB1" asks for "Sailor's top", and a
        // rack without that label gives null.
        return chosen.TryGetValue(item.Name, out (string Cut, Dye Dye) piece) && rack.Cuts.FirstOrDefault(cut => cut.Label == piece.Cut) is { } found
            ? rack.Make(item, found, piece.Dye)
            : null;
    }

    private static void DressWithApron(Item item)
    {
        // No belt, since the apron's own band at 389 to 400 takes its place.
        Torso.Sew(item, 0, 2.2f, Torso.Neck.Round, Print.Plain, new Torso.Skirt(484, 20, Belt: false), c =>
        {
            // The band comes last and covers the seam between bib and skirt at 396 to 398. It is
            // wider than the waist and is trimmed by the dress's outline.
            SKPath[] pieces =
            [
                Curve.Closed(new(318, 346, true), new(354, 346, true), new(357, 396, true), new(314, 396, true)),
                Curve.Closed(new(312, 398, true), new(358, 398, true), (368, 446), (336, 468), (303, 446)),
                Curve.Closed(new(280, 389, true), new(380, 389, true), new(380, 400, true), new(280, 400, true)),
            ];
            // Straps go before the pieces, so the bib hides their lower ends.
            c.Stroke(Curve.Open((320, 348), (313, 322)), SKColors.White, 7);
            c.Stroke(Curve.Open((352, 348), (356, 322)), SKColors.White, 7);
            foreach (SKPath piece in pieces)
            {
                c.Fill(piece, SKColors.White);
                c.Stroke(piece, linen.Line, 2);
            }
        });
        Sleeves.Sew(item, 0.36f, 3.4f);
    }
}
