using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>Maps a recording's corners to pixels: times the scale, then from the given pixel on.</summary>
internal readonly record struct Space(float Scale, Vector2 Start);

/// <summary>Everything that one thing has drawn.</summary>
internal struct Stroke
{
    public int First;
    public int End;

    /// <summary>The stroke of the same thing in the frame before, or -1.</summary>
    public int Before;
    public int Clip;
    public int Space;

    /// <summary>The pixels that it reaches, known once the frame was compared.</summary>
    public Box Box;
}

/// <summary>All quads of a frame in their order. Settled frames allocate nothing.</summary>
internal sealed unsafe class Recording : IDisposable
{
    private Vertex* vertices;
    private int room;
    private Stroke[] strokes = new Stroke[512];
    private Clip[] clips = new Clip[64];
    private Space[] spaces = new Space[4];
    private int strokeCount;
    private int clipCount;
    private int spaceCount;

    public int Quads { get; private set; }

    public Span<Stroke> Strokes => strokes.AsSpan(0, strokeCount);

    public Vertex* Vertices => vertices;

    /// <summary>What may be drawn on at this moment.</summary>
    public ref readonly Clip Clip => ref clips[clipCount - 1];

    public ref readonly Space Space => ref spaces[spaceCount - 1];

    /// <summary>Empties the recording, for a surface of this size.</summary>
    public void Begin(int width, int height)
    {
        Texture.White.Upload();
        Quads = 0;
        strokeCount = 0;
        spaceCount = 1;
        spaces[0] = new Space(1, Vector2.Zero);
        clipCount = 1;
        clips[0] = new Clip(new Box(0, 0, width, height), 0, default, default);
    }

    public ref readonly Clip ClipOf(in Stroke stroke) => ref clips[stroke.Clip];

    public ref readonly Space SpaceOf(in Stroke stroke) => ref spaces[stroke.Space];

    public void SetSpace(in Space space)
    {
        if (spaceCount == spaces.Length)
        {
            Array.Resize(ref spaces, spaceCount * 2);
        }

        spaces[spaceCount++] = space;
    }

    public void SetClip(in Clip clip)
    {
        if (clip == Clip)
        {
            return;
        }

        if (clipCount == clips.Length)
        {
            Array.Resize(ref clips, clipCount * 2);
        }

        clips[clipCount++] = clip;
        clip.First.Sprite?.Texture.Upload();
        clip.Second.Sprite?.Texture.Upload();
    }

    /// <summary>Ends the stroke of one drawable. Returns its number, or -1 if nothing was drawn.</summary>
    public int EndStroke(int first, int before)
    {
        if (first == Quads)
        {
            return -1;
        }

        if (strokeCount == strokes.Length)
        {
            Array.Resize(ref strokes, strokeCount * 2);
        }

        strokes[strokeCount] = new Stroke { First = first, End = Quads, Before = before, Clip = clipCount - 1, Space = spaceCount - 1 };
        return strokeCount++;
    }

    /// <summary>Makes room for a quad with this texture. Null when there is nothing to draw.</summary>
    public Vertex* Quad(Texture picture)
    {
        if (picture.Handle == 0)
        {
            picture.Upload();
            if (picture.Handle == 0)
            {
                return null;
            }
        }

        if (Quads == room)
        {
            room = Math.Max(4096, room * 2);
            vertices = (Vertex*)NativeMemory.Realloc(vertices, (nuint)(room * sizeof(QuadCopy)));
        }

        return vertices + (Quads++ * 4);
    }

    public ReadOnlySpan<byte> BytesOf(in Stroke stroke) =>
        new(vertices + (stroke.First * 4), (stroke.End - stroke.First) * sizeof(QuadCopy));

    /// <summary>The pixels that a stroke reaches.</summary>
    public Box Measure(in Stroke stroke)
    {
        Vector2 from = vertices[stroke.First * 4].Position;
        Vector2 to = from;
        for (Vertex* at = vertices + (stroke.First * 4), end = vertices + (stroke.End * 4); at < end; at++)
        {
            from = Vector2.Min(from, at->Position);
            to = Vector2.Max(to, at->Position);
        }

        Space space = SpaceOf(stroke);
        return Box.Around((from * space.Scale) + space.Start, (to * space.Scale) + space.Start).Within(ClipOf(stroke).Box);
    }

    public void Dispose()
    {
        NativeMemory.Free(vertices);
        vertices = null;
        room = 0;
    }
}
