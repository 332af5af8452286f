using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// Sends recorded quads to the graphics card, in as few calls as their textures, colour shifts and clips allow. Settled frames
/// allocate nothing.
/// </summary>
internal sealed unsafe class Batcher : IDisposable
{
    private const int LargestBatch = 4096;

    // The software renderer fills two triangles as one rectangle, which is much faster, only if they have no indices, their call is short
    // enough not to be split, and nothing in the call reaches beyond the viewport.
    private const int Corners = 6;
    private const int LongestCall = 512;

    // A plain call of up to so many quads also takes one with a colour shift: that is cheaper than another call.
    private const int ShortCall = 6;

    // Below so many pixels, the fast path isn't worth a change of the shader program.
    private const float SmallQuad = 1500;

    private readonly Vertex* corners = (Vertex*)NativeMemory.Alloc(LargestBatch * Corners, (nuint)sizeof(Vertex));
    private readonly uint[] buffers = new uint[4];
    private readonly uint[] arrays = new uint[4];

    // Each is compiled when it is first needed.
    private readonly ShadingProgram?[] programs = new ShadingProgram?[Shading.Count];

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
        public Coloring Coloring;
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

    /// <summary>Takes a part of another surface of the same size, pixel for pixel.</summary>
    public void Add(Surface other, in Box part)
    {
        if (part.IsEmpty)
        {
            return;
        }

        if (count == LargestBatch)
        {
            Flush();
        }

        // The first space and the first clip of a recording are the plain pixels of the whole surface.
        if (callCount == 0 || !TryJoin(other.Handle, Coloring.Unchanged))
        {
            Open(new Call { First = count, Texture = other.Handle, Coloring = Coloring.Unchanged, Scissor = other.Whole[0] });
        }

        Vertex At(int x, int y) =>
            new() { Position = new Vector2(x, y), Place = new Vector2(x, other.Height - y) / new Vector2(other.Width, other.Height) };
        Put(new QuadCopy
        {
            A = At(part.Left, part.Bottom), B = At(part.Right, part.Bottom), C = At(part.Right, part.Top), D = At(part.Left, part.Top),
        });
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
        Rlgl.UpdateVertexBuffer(buffers[turn], corners, count * Corners * sizeof(Vertex), 0);
        uint bound = 0;
        int clip = -1;
        int space = -1;
        Box scissor = default;
        ShadingProgram? used = null;
        for (int i = 0; i < callCount; i++)
        {
            ref Call call = ref calls[i];
            ref readonly Clip wanted = ref recording.ClipOf(call.Stroke);
            var shading = new Shading(call.Coloring, wanted.Shapes);
            ShadingProgram program = programs[shading.Index] ??= new ShadingProgram(shading);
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
            if (call.Texture != bound)
            {
                bound = call.Texture;
                Rlgl.EnableTexture(bound);
            }

            int end = i + 1 < callCount ? calls[i + 1].First : count;
            Rlgl.DrawVertexArray(call.First * Corners, (end - call.First) * Corners);
        }

        DrawCalls += callCount;
        DrawnQuads += count;
        Rlgl.DisableTexture();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        callCount = 0;
        count = 0;
    }

    public void Dispose()
    {
        foreach (ShadingProgram? program in programs)
        {
            program?.Dispose();
        }

        NativeMemory.Free(corners);
    }

    private void Add(in Stroke stroke, in Box scissor)
    {
        var from = (QuadCopy*)recording.Vertices;
        bool joins = callCount > 0 && calls[callCount - 1] is var last
            && last.Clip == stroke.Clip && last.Space == stroke.Space && last.Scissor == scissor;
        (float scale, Vector2 start) = recording.SpaceOf(stroke);
        (Vector2 From, Vector2 To) seen = (-start / scale, (new Vector2(surface.Width, surface.Height) - start) / scale);

        // Of a portrait or a long text, most quads are clipped away.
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
                joins = false;
            }

            QuadCopy quad = from[i];
            Vector2 shown =
                new Vector2(Vector2.Distance(quad.A.Position, quad.B.Position), Vector2.Distance(quad.A.Position, quad.D.Position)) * scale;
            uint texture = TexturePage.HandleFor(quad.A.Kind >> PackedShift.TextureBits, quad.C.Place - quad.A.Place, shown);
            Coloring coloring = ColoringOf(quad, Vector2.Min(shown, new Vector2(scissor.Width, scissor.Height)));
            if (!joins || !TryJoin(texture, coloring))
            {
                Open(new Call
                {
                    First = count, Texture = texture, Coloring = coloring, Clip = stroke.Clip,
                    Space = stroke.Space, Stroke = stroke, Scissor = scissor,
                });
                joins = true;
            }

            quad.CutTo(seen.From, seen.To);
            Put(quad);
        }
    }

    private void Open(in Call call)
    {
        if (callCount == calls.Length)
        {
            Array.Resize(ref calls, callCount * 2);
        }

        calls[callCount++] = call;
    }

    private void Put(in QuadCopy quad)
    {
        Vertex* at = corners + (count++ * Corners);
        (at[0], at[1], at[2], at[3], at[4], at[5]) = (quad.D, quad.C, quad.B, quad.D, quad.B, quad.A);
    }

    /// <summary>Chooses the shader program. A quad that gains nothing from the fast path takes the program of the quad before it.</summary>
    private Coloring ColoringOf(in QuadCopy quad, Vector2 shown)
    {
        if ((quad.A.Kind & PackedShift.Ways) != 0)
        {
            return Coloring.Shifted;
        }

        bool gains = quad.IsUpright && shown.X * shown.Y >= SmallQuad;
        bool followsUnchanged = callCount > 0 && calls[callCount - 1].Coloring == Coloring.Unchanged && quad.IsUpright;
        return quad.A.Color == uint.MaxValue && (gains || followsUnchanged) ? Coloring.Unchanged : Coloring.Multiplied;
    }

    /// <summary>Adds the quad to the last call, if texture and shader program allow it.</summary>
    private bool TryJoin(uint texture, Coloring coloring)
    {
        ref Call last = ref calls[callCount - 1];
        if (last.Texture != texture || count - last.First == LongestCall
            || (last.Coloring == Coloring.Unchanged) != (coloring == Coloring.Unchanged))
        {
            return false;
        }

        if (coloring > last.Coloring && count - last.First <= ShortCall)
        {
            last.Coloring = coloring;
        }

        return coloring <= last.Coloring;
    }

    private Vector4 View(in Space space)
    {
        // Surfaces begin with their top row.
        var margin = new Vector2(Surface.Margin);
        Vector2 size = new Vector2(surface.Width, surface.Height) + (2 * margin);
        Vector2 step = new Vector2(2 * space.Scale) / size;
        Vector2 first = (2 * (space.Start + margin) / size) - Vector2.One;
        return new Vector4(step.X, -step.Y, first.X, -first.Y);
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
            (Vector2 from, Vector2 to) = shape.Sprite?.OnCard ?? picture.Middle;
            var shown = new Vector2(1 / new Vector2(m.M11, m.M21).Length(), 1 / new Vector2(m.M12, m.M22).Length());

            // HandleFor may bind another texture to the active unit, so the unit is chosen first.
            Rlgl.ActiveTextureSlot(1 + i);
            Rlgl.EnableTexture(TexturePage.HandleFor(picture.Handle, to - from, shown));
            place[i] = new Vector4(from, to.X, to.Y);
        }

        Rlgl.ActiveTextureSlot(0);
        program.SetMasks(across, up, place);
    }

    private void SetUpBuffers()
    {
        const int Float = 0x1406, Byte = 0x1401, HalfFloat = 0x140B;
        for (int i = 0; i < buffers.Length; i++)
        {
            arrays[i] = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(arrays[i]);
            buffers[i] = Rlgl.LoadVertexBuffer(null, LargestBatch * Corners * sizeof(Vertex), true);
            Attribute(0, 2, Float, false, 0);
            Attribute(1, 2, Float, false, 8);
            Attribute(2, 4, Byte, true, 16);
            Attribute(3, 4, Byte, true, 20);
            Attribute(4, 4, HalfFloat, false, 24);
            Attribute(5, 4, Byte, true, 32);
            Rlgl.DisableVertexArray();
        }
    }

    private static void Attribute(uint index, int parts, int type, bool normalized, int offset)
    {
        Rlgl.SetVertexAttribute(index, parts, type, normalized, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
