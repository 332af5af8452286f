using System.Numerics;
using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>One corner of a quad as the shaders read it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Vertex
{
    public Vector2 Position;
    public Vector2 Place;
    public uint Color;
    public uint Tint;
    public ulong Shift;
    public uint Kind;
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
