/*
 * Paints the bodies by recolouring a stencil. Rack holds a Cut for each entry of tones, while
 * DrawFixed paints the grey tone for two item names and reports whether it did; both end in Draw.
 * Draw picks the stencil, takes its skin pieces and passes their colours through Recolour, which
 * swaps five key colours and leaves the rest alone.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>The bodies. Everybody wears the same plain under-suit, which keeps its colours whatever the skin.</summary>
public static class Skins
{
    private sealed record Tone(string Label, uint Base, uint Shadow, uint Light, uint Line, uint Cheeks);

    /// <summary>
    /// Must stand above Rack, since static fields are initialised in textual order and Rack reads
    /// this array at once. The first tone repeats the key colours matched in Recolour.
    /// </summary>
    private static readonly Tone[] tones =
    [
        new("Light skin", 0xFAD0AE, 0xEDB08A, 0xFFE6D0, 0xA65E3E, 0xF7B699),
        new("Warm skin", 0xF0B98C, 0xDB9868, 0xFCD5B0, 0x8F4E2E, 0xECA079),
        new("Tan skin", 0xD79A6A, 0xBC7A4A, 0xEBB98C, 0x764022, 0xD2825A),
        new("Brown skin", 0xA86D48, 0x8B5334, 0xC48A62, 0x572D18, 0xA85C40),
        new("Deep skin", 0x7C4C34, 0x613725, 0x996650, 0x3C1E12, 0x84452F),
        new("Porcelain skin", 0xFCE0CC, 0xF0C0A6, 0xFFF0E4, 0xAA6A50, 0xF8BEAE),
    ];

    /// <summary>The grey of all dummies, pale and warm enough for a face.</summary>
    private static readonly Tone grey = new("Mannequin", 0xE2DEDB, 0xCAC4C1, 0xF2EFED, 0x8C847F, 0xE2DEDB);

    public static readonly Rack Rack = new(Dyes.None, [.. tones.Select(tone => new Cut(tone.Label, item => Draw(item, tone)))]);

    public static bool DrawFixed(Item item)
    {
        if (item.Name is not ("Grey_Skin" or "SkinForHairs"))
        {
            return false;
        }

        Draw(item, grey);
        return true;
    }

    private static void Draw(Item item, Tone tone)
    {
        // An item for both women and men takes the person-f stencil, but its cheeks are not rosy
        // and get the base colour.
        bool men = !item.ForWomen;
        item.Put("Shadow", c => c.GroundShadow(337, 539, 62, 20));
        foreach ((string name, Stencil stencil) in Stencil.File(men ? "person-m" : "person-f"))
        {
            if (name.EndsWith("-Skin", StringComparison.Ordinal))
            {
                item.Put(name[..^"-Skin".Length], c => stencil.Draw(c, colour => Recolour(colour, tone, item.ForWomen && !item.ForMen)));
            }
        }
    }

    /// <summary>
    /// Compares without the alpha byte and gives the old alpha back: 0x80EDB08A in the warm tone
    /// becomes DB9868, still at alpha 0x80. The match is exact, so a stencil colour one step off
    /// stays unchanged.
    /// </summary>
    private static SKColor Recolour(SKColor colour, Tone tone, bool rosy) => ((uint)colour & 0xFFFFFF) switch
    {
        0xFAD0AE => Ramp.Rgb(tone.Base).WithAlpha(colour.Alpha),
        0xEDB08A => Ramp.Rgb(tone.Shadow).WithAlpha(colour.Alpha),
        0xFFE6D0 => Ramp.Rgb(tone.Light).WithAlpha(colour.Alpha),
        0xA65E3E => Ramp.Rgb(tone.Line).WithAlpha(colour.Alpha),
        0xF7B699 => Ramp.Rgb(rosy ? tone.Cheeks : tone.Base).WithAlpha(colour.Alpha),
        _ => colour,
    };
}
