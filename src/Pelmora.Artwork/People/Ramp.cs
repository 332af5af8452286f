namespace Pelmora.Artwork.People;

/// <summary>The four tones that every part is drawn with.</summary>
public sealed record Ramp(SKColor Base, SKColor Shadow, SKColor Light, SKColor Line)
{
    public static readonly Ramp Grey = new(new(0x8E, 0x8C, 0x90), new(0x71, 0x6D, 0x78), new(0xB0, 0xAE, 0xAC), new(0x3D, 0x39, 0x44));

    public static readonly Ramp Pale = new(new(0xD4, 0xD2, 0xD6), new(0xB2, 0xAE, 0xBA), new(0xF0, 0xEE, 0xEC), new(0x58, 0x53, 0x5F));

    public static readonly Ramp White = new(Rgb(0xF8F6F4), Rgb(0xD8D6E2), SKColors.White, Rgb(0x76708A));

    public static readonly Ramp Steel = new(Rgb(0xC3CAD6), Rgb(0x99A3B5), SKColors.White, Rgb(0x4E5568));

    public static readonly Ramp Gold = Of(0xF2B83A);

    public static readonly Ramp Water = new(Rgb(0x9ADCF7), Rgb(0x6DBFE6), Rgb(0xE6F9FF), Rgb(0x3C88B4));

    public static readonly Ramp Wood = Of(0xB98A5A);

    /// <summary>The ramp in a colour: white stays white, the line becomes a dark tone of the same hue.</summary>
    public Ramp Dyed(SKColor dye) => new(Dye(Base, dye), Dye(Shadow, dye), Dye(Light, dye), Dye(Line, dye));

    public static Ramp Of(uint rgb) => Grey.Dyed(Rgb(rgb));

    public static SKColor Rgb(uint rgb) => new(0xFF000000 | rgb);

    public static SKColor Mix(uint a, uint b, float part)
    {
        byte Tone(int shift) => (byte)MathF.Round((((a >> shift) & 255) * (1 - part)) + (((b >> shift) & 255) * part));
        return new SKColor(Tone(16), Tone(8), Tone(0));
    }

    /// <summary>The overlay blend, which the game's own recolouring uses as well.</summary>
    public static SKColor Dye(SKColor grey, SKColor dye) =>
        new(Overlay(grey.Red, dye.Red), Overlay(grey.Green, dye.Green), Overlay(grey.Blue, dye.Blue), grey.Alpha);

    /// <summary>The same, but what is lighter than the middle and not white keeps more of the colour.</summary>
    public static SKColor Deep(SKColor grey, SKColor dye)
    {
        static byte Lower(byte part) => (byte)(part is > 128 and < 208 ? 128 + ((part - 128) / 3) : part);
        return Dye(new SKColor(Lower(grey.Red), Lower(grey.Green), Lower(grey.Blue), grey.Alpha), dye);
    }

    /// <summary>How light a colour seems, from 0 to 255.</summary>
    public static int Lightness(SKColor colour) =>
        (int)MathF.Round((0.299f * colour.Red) + (0.587f * colour.Green) + (0.114f * colour.Blue));

    private static byte Overlay(byte a, byte b)
    {
        float x = a / 255f;
        float y = b / 255f;
        return (byte)MathF.Round(255 * (x < 0.5f ? 2 * x * y : 1 - (2 * (1 - x) * (1 - y))));
    }
}
