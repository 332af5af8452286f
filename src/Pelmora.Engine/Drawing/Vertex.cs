using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>One corner of a quad as the shaders read it. It has no padding: frames are compared byte for byte.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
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

    public readonly bool IsUpright => A.Position.Y == B.Position.Y && A.Position.X == D.Position.X;

    /// <summary>Takes away what lies outside a rectangle, if it stands upright. It may be mirrored.</summary>
    public void CutTo(Vector2 from, Vector2 to)
    {
        Vector2 first = Vector2.Clamp(A.Position, from, to);
        Vector2 last = Vector2.Clamp(C.Position, from, to);
        Vector2 size = C.Position - A.Position;
        if (!IsUpright || size.X == 0 || size.Y == 0 || (first == A.Position && last == C.Position))
        {
            return;
        }

        Vector2 step = (C.Place - A.Place) / size;
        (A.Place, C.Place) = (A.Place + ((first - A.Position) * step), C.Place + ((last - C.Position) * step));
        (A.Position, C.Position) = (first, last);
        (B.Position, B.Place) = (new Vector2(last.X, first.Y), new Vector2(C.Place.X, A.Place.Y));
        (D.Position, D.Place) = (new Vector2(first.X, last.Y), new Vector2(A.Place.X, C.Place.Y));
    }
}
