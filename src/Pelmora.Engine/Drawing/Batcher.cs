using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// Sends recorded quads to the graphics card, in as few calls as their textures, colour shifts and clips allow. Settled frames
/// allocate nothing.
/// </summary>
internal sealed unsafe class Batcher : IDisposable
{
    // Indices have 16 bits: so many quads go into one buffer.
    private const int LargestBatch = 16384;

    // A plain call that is still so short takes a shifted quad in, which costs less than another call.
    private const int ShortCall = 6;

    private readonly QuadCopy* quads = (QuadCopy*)NativeMemory.Alloc(LargestBatch, (nuint)sizeof(QuadCopy));
    private readonly uint[] buffers = new uint[4];
    private readonly uint[] arrays = new uint[4];
    private readonly ShadingProgram[] programs = [.. Enumerable.Range(0, Shading.Count).Select(static i => new ShadingProgram(Shading.At(i)))];
    private readonly uint[] bound = new uint[1 + Shaders.Masks];

    private Call[] calls = new Call[256];
    private int callCount;
    private int count;
    private int turn;
    private Recording recording = null!;
    private Surface surface = null!;

    public Batcher() => SetUpBuffers();

    private struct Call
    {
        public int First;
        public uint Texture;
        public bool Shifts;
        public int Clip;
        public int Space;
        public Stroke Stroke;
        public Box Scissor;
    }

    /// <summary>Draw calls of the last frame.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>Quads of the last frame that were really drawn.</summary>
    public int DrawnQuads { get; private set; }

    public void StartCounting() => DrawCalls = DrawnQuads = 0;

    public void Begin(Recording what, Surface on)
    {
        recording = what;
        surface = on;
    }

    /// <summary>Takes everything that reaches into a part of the surface, and nothing outside it.</summary>
    public void Add(in Box part)
    {
        foreach (ref Stroke stroke in recording.Strokes)
        {
            if (stroke.Box.Touches(part))
            {
                Add(stroke, recording.ClipOf(stroke).Box.Within(part));
            }
        }
    }

    /// <summary>Draws what was taken.</summary>
    public void Flush()
    {
        if (count == 0)
        {
            return;
        }

        turn = (turn + 1) % buffers.Length;
        Rlgl.EnableVertexArray(arrays[turn]);
        Rlgl.UpdateVertexBuffer(buffers[turn], quads, count * sizeof(QuadCopy), 0);
        Array.Clear(bound);
        int clip = -1;
        int space = -1;
        Box scissor = default;
        ShadingProgram? used = null;
        for (int i = 0; i < callCount; i++)
        {
            ref Call call = ref calls[i];
            ref readonly Clip wanted = ref recording.ClipOf(call.Stroke);
            ShadingProgram program = programs[new Shading(call.Shifts, wanted.Shapes).Index];
            if (program != used || call.Space != space)
            {
                program.Use(View(recording.SpaceOf(call.Stroke)));
                space = call.Space;
            }

            if (call.Scissor != scissor)
            {
                scissor = call.Scissor;
                surface.Cut(scissor);
            }

            if (wanted.Shapes > 0 && (call.Clip != clip || program != used))
            {
                SetMasks(program, wanted);
            }

            clip = call.Clip;
            used = program;
            Bind(0, call.Texture);
            int end = i + 1 < callCount ? calls[i + 1].First : count;
            Rlgl.DrawVertexArrayElements(call.First * 6, (end - call.First) * 6, null);
        }

        DrawCalls += callCount;
        DrawnQuads += count;
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        callCount = 0;
        count = 0;
    }

    public void Dispose()
    {
        foreach (ShadingProgram program in programs)
        {
            program.Dispose();
        }

        NativeMemory.Free(quads);
    }

    private void Add(in Stroke stroke, in Box scissor)
    {
        var from = (QuadCopy*)recording.Vertices;
        uint texture = 0;
        bool shifts = false;
        if (callCount > 0)
        {
            ref Call last = ref calls[callCount - 1];
            if (last.Clip == stroke.Clip && last.Space == stroke.Space && last.Scissor == scissor)
            {
                texture = last.Texture;
                shifts = last.Shifts;
            }
        }

        // Of a portrait or a long text most quads lie outside what is drawn.
        bool isCut = stroke.Clip != 0 || stroke.Box.Within(scissor) != stroke.Box;
        for (int i = stroke.First; i < stroke.End; i++)
        {
            if (isCut && !recording.Measure(stroke with { First = i, End = i + 1 }).Touches(scissor))
            {
                continue;
            }

            if (count == LargestBatch)
            {
                Flush();
                texture = 0;
            }

            uint kind = from[i].A.Kind;
            bool shifted = (kind & PackedShift.Ways) != 0;
            uint wanted = kind >> PackedShift.TextureBits;
            if (wanted != texture || (shifted && !shifts && count - calls[callCount - 1].First > ShortCall))
            {
                if (callCount == calls.Length)
                {
                    Array.Resize(ref calls, callCount * 2);
                }

                texture = wanted;
                shifts = shifted;
                calls[callCount++] = new Call
                {
                    First = count, Texture = texture, Shifts = shifts, Clip = stroke.Clip, Space = stroke.Space, Stroke = stroke, Scissor = scissor,
                };
            }
            else if (shifted && !shifts)
            {
                calls[callCount - 1].Shifts = shifts = true;
            }

            quads[count++] = from[i];
        }
    }

    private Vector4 View(in Space space)
    {
        // Surfaces begin with their top row.
        var size = new Vector2(surface.Width, surface.Height);
        Vector2 step = new Vector2(2 * space.Scale) / size;
        Vector2 first = (2 * space.Start / size) - Vector2.One;
        return new Vector4(step.X, -step.Y, first.X, -first.Y);
    }

    private void Bind(int unit, uint handle)
    {
        if (bound[unit] != handle)
        {
            bound[unit] = handle;
            Rlgl.ActiveTextureSlot(unit);
            Rlgl.EnableTexture(handle);
        }
    }

    private void SetMasks(ShadingProgram program, in Clip clip)
    {
        Vector3* across = stackalloc Vector3[Shaders.Masks];
        Vector3* up = stackalloc Vector3[Shaders.Masks];
        Vector4* place = stackalloc Vector4[Shaders.Masks];
        for (int i = 0; i < clip.Shapes; i++)
        {
            MaskShape shape = i == 0 ? clip.First : clip.Second;
            Matrix3x2 m = new Matrix3x2(1, 0, 0, -1, 0, surface.Height) * shape.FromScreen;
            across[i] = new Vector3(m.M11, m.M21, m.M31);
            up[i] = new Vector3(m.M12, m.M22, m.M32);
            Texture picture = shape.Sprite?.Texture ?? Texture.White;
            Bind(1 + i, picture.Handle);
            (Vector2 from, Vector2 to) = shape.Sprite?.OnCard ?? picture.Middle;
            place[i] = new Vector4(from, to.X, to.Y);
        }

        program.SetMasks(across, up, place);
    }

    private void SetUpBuffers()
    {
        var indices = new ushort[LargestBatch * 6];
        for (int quad = 0; quad < LargestBatch; quad++)
        {
            int at = quad * 6;
            int corner = quad * 4;
            indices[at] = indices[at + 3] = (ushort)corner;
            indices[at + 1] = (ushort)(corner + 1);
            indices[at + 2] = indices[at + 4] = (ushort)(corner + 2);
            indices[at + 5] = (ushort)(corner + 3);
        }

        const int Float = 0x1406, Byte = 0x1401, HalfFloat = 0x140B;
        uint elements = 0;
        for (int i = 0; i < buffers.Length; i++)
        {
            arrays[i] = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(arrays[i]);
            buffers[i] = Rlgl.LoadVertexBuffer(null, LargestBatch * sizeof(QuadCopy), true);
            Attribute(0, 2, Float, false, 0);
            Attribute(1, 2, Float, false, 8);
            Attribute(2, 4, Byte, true, 16);
            Attribute(3, 4, Byte, true, 20);
            Attribute(4, 4, HalfFloat, false, 24);
            Attribute(5, 4, Byte, true, 32);
            if (elements == 0)
            {
                fixed (ushort* at = indices)
                {
                    elements = Rlgl.LoadVertexBufferElement(at, indices.Length * sizeof(ushort), false);
                }
            }
            else
            {
                Rlgl.EnableVertexBufferElement(elements);
            }

            Rlgl.DisableVertexArray();
        }
    }

    private static void Attribute(uint index, int parts, int type, bool normalized, int offset)
    {
        Rlgl.SetVertexAttribute(index, parts, type, normalized, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
