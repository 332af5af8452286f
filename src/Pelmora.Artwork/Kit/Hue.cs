/*
 * Turns a colour word from the drawings into the four tones a shape is painted with. Of looks in
 * the fixed table first, then takes "#" and six hexadecimal digits and hands that colour to
 * Around, which works out the other three tones; other words end in an ArgumentException. The
 * ramps are immutable records and compare by value, which Joinery.Panel relies on when it asks
 * whether a cloth is the cream one.
 */
using System.Globalization;

namespace Pelmora.Artwork.Kit;

/// <summary>Four tones of one colour: light, base, shadow, and the dark line around a shape.</summary>
public sealed record Hue(SKColor Light, SKColor Base, SKColor Shadow, SKColor Line)
{
    /// <summary>
    /// Keys match by exact case, and the order of tones is light, base, shadow, line. Each value is
    /// written as ARGB, so the leading FF is needed to make a tone opaque.
    /// </summary>
    private static readonly Dictionary<string, Hue> named = new()
    {
        ["butter"] = new(0xFFFFF3BF, 0xFFFFD45E, 0xFFF5B23F, 0xFF9C5A14),
        ["honey"] = new(0xFFFFD787, 0xFFF2A93B, 0xFFDB8A26, 0xFF864510),
        ["cream"] = new(0xFFFFFFFF, 0xFFFFF4DC, 0xFFF3DDB2, 0xFFA8743C),
        ["brown"] = new(0xFFD3A070, 0xFFA86F3D, 0xFF8A552B, 0xFF4A2C14),
        ["coral"] = new(0xFFFFC0AC, 0xFFF2785C, 0xFFD75B42, 0xFF8A2D1D),
        ["rose"] = new(0xFFFFDCE5, 0xFFF49AB0, 0xFFE27590, 0xFF963550),
        ["lilac"] = new(0xFFDCCDF4, 0xFFA98BD6, 0xFF8A6BBD, 0xFF4C3480),
        ["sky"] = new(0xFFDDF3FD, 0xFF8FD0F0, 0xFF63B3DD, 0xFF1F6595),
        ["blue"] = new(0xFF9AD0F0, 0xFF3E93C9, 0xFF2C78AC, 0xFF11527B),
        ["mint"] = new(0xFFD9F7E0, 0xFF8FD9A8, 0xFF66BF86, 0xFF2A7646),
        ["leaf"] = new(0xFFA5DDA0, 0xFF4FA66A, 0xFF3A8855, 0xFF1F5A35),
        ["stone"] = new(0xFFF1EEE8, 0xFFCFC9BE, 0xFFB0A89A, 0xFF5F574A),
        ["night"] = new(0xFF8088BE, 0xFF4A5488, 0xFF38406C, 0xFF1E2340),
        ["skin"] = new(0xFFFFE7D2, 0xFFF7C9A3, 0xFFE5A77C, 0xFF8C5431),
        ["white"] = new(0xFFFFFFFF, 0xFFFFFFFF, 0xFFE3E6EC, 0xFF8A7460),
        ["felt"] = new(0xFF6CBBE3, 0xFF4296CB, 0xFF2A76AB, 0xFF11527B),
        ["violet"] = new(0xFF9C7CD0, 0xFF6B4FA8, 0xFF523A86, 0xFF35235C),
        ["wine"] = new(0xFFDB7C66, 0xFFB24A34, 0xFF8F3826, 0xFF5E1D12),
        ["plum"] = new(0xFFC98BB8, 0xFF97568A, 0xFF76406D, 0xFF4C2546),
        ["ink"] = new(0xFF8A7F78, 0xFF51484A, 0xFF3B3336, 0xFF231C20),
        ["red"] = new(0xFFFF9C8C, 0xFFE0483E, 0xFFBE3238, 0xFF721A1E),
        ["orange"] = new(0xFFFFC588, 0xFFF58A2E, 0xFFDA6A20, 0xFF83380E),
        ["fir"] = new(0xFF7CC79A, 0xFF2F8A5A, 0xFF226E4C, 0xFF123F2B),
        ["olive"] = new(0xFFBCC88A, 0xFF84945A, 0xFF687846, 0xFF394424),
        ["teal"] = new(0xFFA6E8E0, 0xFF43B8B0, 0xFF2E9698, 0xFF16565C),
        ["steel"] = new(0xFFF4F8FC, 0xFFC0CAD8, 0xFF97A3B8, 0xFF48526A),
        ["cocoa"] = new(0xFF9A6C54, 0xFF68402E, 0xFF502E22, 0xFF2E1810),
        ["straw"] = new(0xFFFFF0C4, 0xFFEDCB82, 0xFFD4A95C, 0xFF855C22),
    };

    private Hue(uint light, uint body, uint shadow, uint line)
        : this(new SKColor(light), new SKColor(body), new SKColor(shadow), new SKColor(line))
    {
    }

    /// <summary>A ramp by its name, or one made around a colour written as "#F2A93B".</summary>
    public static Hue Of(string name) =>
        named.TryGetValue(name, out Hue? hue) ? hue
        : name.Length == 7 && name[0] == '#'
            ? Around(new SKColor(0xFF000000 | uint.Parse(name.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture)))
        : throw new ArgumentException($"no colour ramp '{name}'");

    /// <summary>
    /// Sketchbook.Put asks this to tell a colour at the end of a stroke from a number. Only length
    /// and "#" are looked at here; the digits are parsed in Of.
    /// </summary>
    public static bool Exists(string name) => named.ContainsKey(name) || (name.Length == 7 && name[0] == '#');

    /// <summary>Shadows lean towards red and grow stronger, lights towards white: cloth and wood, not grey plastic.</summary>
    public static Hue Around(SKColor body)
    {
        // Saturation and lightness run from 0 to 100 here, hence the caps at 100. A body of
        // lightness 50 gets a light of 80, a shadow of 41.5 and a line of 21. The line stops at
        // 32, reached from a lightness of about 76, so that pale colours still get a dark outline.
        // The body itself is kept unchanged as the base.
        body.ToHsl(out float hue, out float saturation, out float lightness);
        return new Hue(
            SKColor.FromHsl(hue, Math.Min(100, saturation * 1.05f), lightness + ((100 - lightness) * 0.6f)),
            body,
            SKColor.FromHsl(hue, Math.Min(100, saturation * 0.95f), lightness * 0.83f),
            SKColor.FromHsl(hue, Math.Min(100, saturation * 0.9f), Math.Min(lightness * 0.42f, 32)));
    }
}
