namespace Pelmora.Engine;

/// <summary>A colour shift as the shader reads it, worked out once for things that keep theirs.</summary>
internal readonly struct PackedShift
{
    /// <summary>The bits of a corner's kind that tell the way of tinting, and where those of its texture begin.</summary>
    public const uint Ways = 0xFF00;

    public const int TextureBits = 16;

    public static readonly PackedShift None = new(ColorShift.Neutral);

    /// <summary>The tone stands in the place of its alpha.</summary>
    public readonly uint Tint;

    /// <summary>0 when the shift changes nothing, else the way of tinting in the second byte.</summary>
    public readonly uint Kind;

    /// <summary>Hue, brightness, contrast and saturation as halves.</summary>
    public readonly ulong Parts;

    public PackedShift(in ColorShift shift)
    {
        if (shift != ColorShift.Neutral)
        {
            Tint = shift.Tint.WithAlpha(Math.Clamp(shift.Tone, 0, 0.98f)).ToBytes();
            Kind = shift.Overlay ? 2u << 8 : 1u << 8;
            Parts = Half(shift.Hue) | (Half(shift.Brightness) << 16) | (Half(shift.Contrast) << 32) | (Half(shift.Saturation) << 48);
        }
    }

    private static ulong Half(float value) => BitConverter.HalfToUInt16Bits((Half)value);
}
