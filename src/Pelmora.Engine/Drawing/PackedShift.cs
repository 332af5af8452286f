using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>A colour shift as the shader reads it, worked out once for things that keep theirs.</summary>
internal readonly struct PackedShift
{
    public static readonly PackedShift None = new(ColorShift.Neutral);

    public readonly uint Tint;

    /// <summary>Set unless the shift changes nothing, with the way of tinting.</summary>
    public readonly uint Kind;

    /// <summary>Hue, brightness, contrast and saturation as halves.</summary>
    public readonly ulong Parts;

    public PackedShift(in ColorShift shift)
    {
        if (shift != ColorShift.Neutral)
        {
            Tint = shift.Tint.ToBytes();
            Kind = shift.Overlay ? 2u << 8 : 1u << 8;
            Parts = Half(shift.Hue) | (Half(shift.Brightness) << 16) | (Half(shift.Contrast) << 32) | (Half(shift.Saturation) << 48);
        }
    }

    private static ulong Half(float value) => BitConverter.HalfToUInt16Bits((Half)value);
}

/// <summary>The four corners of a quad that stands still.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct QuadCopy
{
    public Vertex A;
    public Vertex B;
    public Vertex C;
    public Vertex D;
}
