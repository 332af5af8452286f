namespace Pelmora.Engine;

/// <summary>Red, green, blue and alpha from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);
    public static readonly Color Red = new(1, 0, 0);

    /// <summary>0xRRGGBB.</summary>
    public static Color Hex(uint rgb, float alpha = 1) =>
        new(((rgb >> 16) & 255) / 255f, ((rgb >> 8) & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>
    /// "RRGGBB" or "RRGGBBAA", or one digit for each in place of two, with or without a number sign; null for anything else.
    /// </summary>
    public static Color? Parse(string? text)
    {
        ReadOnlySpan<char> digits = text.AsSpan().TrimStart('#');
        if (digits.Length is 3 or 4)
        {
            return Parse(string.Concat(digits.ToArray().Select(static digit => new string(digit, 2))));
        }

        if (digits.Length is not (6 or 8)
            || !uint.TryParse(digits, System.Globalization.NumberStyles.AllowHexSpecifier,
                System.Globalization.CultureInfo.InvariantCulture, out uint value))
        {
            return null;
        }

        return digits.Length == 6 ? Hex(value) : Hex(value >> 8, (value & 255) / 255f);
    }

    public static Color Mix(Color a, Color b, float part) =>
        new(a.R + ((b.R - a.R) * part), a.G + ((b.G - a.G) * part), a.B + ((b.B - a.B) * part), a.A + ((b.A - a.A) * part));

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>"RRGGBB"; the alpha is left out.</summary>
    public string ToHex()
    {
        uint bytes = ToBytes();
        return $"{bytes & 255:X2}{(bytes >> 8) & 255:X2}{(bytes >> 16) & 255:X2}";
    }

    /// <summary>Red in the lowest byte, as the graphics card reads it.</summary>
    public uint ToBytes()
    {
        Vector4 v = Vector4.Clamp(new Vector4(R, G, B, A), Vector4.Zero, Vector4.One) * 255;
        return (uint)MathF.Round(v.X) | ((uint)MathF.Round(v.Y) << 8) | ((uint)MathF.Round(v.Z) << 16) | ((uint)MathF.Round(v.W) << 24);
    }
}

/// <summary>
/// How a picture's colours are moved: a tint that leaves a picture unchanged at half grey, then hue (degrees), brightness,
/// contrast and saturation. In overlay mode the tint keeps light parts light and dark parts dark.
/// </summary>
public readonly record struct ColorShift(Color Tint, float Hue, float Brightness, float Contrast, float Saturation, bool Overlay)
{
    public static readonly ColorShift Neutral = new(new Color(0.5f, 0.5f, 0.5f), 0, 0, 1, 1, false);

    /// <summary>
    /// How light the picture's main colour is, above 0. The picture is then washed out before it is tinted, so that this colour
    /// becomes a middle grey: red cloth dyed blue is blue. 0 tints it as it is.
    /// </summary>
    public float Tone { get; init; }
}
