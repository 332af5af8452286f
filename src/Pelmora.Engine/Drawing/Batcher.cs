using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// Collects a frame's quads in one array, uploads them at once and draws them in as few calls as their textures, colour shifts and
/// clips allow. Settled frames allocate nothing.
/// </summary>
internal sealed unsafe class Batcher : IDisposable
{
    // Indices have 16 bits: so many quads go into one buffer.
    private const int LargestBatch = 16384;

    // A plain call that is still so short takes a shifted quad in, which costs less than another call.
    private const int ShortCall = 6;

    private readonly Vertex* vertices = (Vertex*)NativeMemory.Alloc(LargestBatch * 4, (nuint)sizeof(Vertex));
    private readonly uint[] buffers = new uint[4];
    private readonly uint[] arrays = new uint[4];
    private readonly ShadingProgram[] programs = [new(Shading.Plain), new(Shading.Shifted), new(Shading.Masked)];
    private readonly uint[] bound = new uint[1 + Shaders.Masks];

    private Call[] calls = new Call[256];
    private Clip[] clips = new Clip[64];
    private int callCount;
    private int clipCount;
    private int quads;
    private uint texture;
    private bool shifts;
    private int turn;
    private Vector2 surface;
    private Vector4 view;

    public Batcher()
    {
        SetUpBuffers();
        White.Upload();
    }

    private struct Call
    {
        public int First;
        public int Clip;
        public uint Texture;
        public bool Shifts;
    }

    /// <summary>Draw calls since the last <see cref="Begin"/>.</summary>
    public int DrawCalls { get; private set; }

    public Clip Clip { get; private set; }

    public Texture White { get; } = Texture.Solid(Color.White);

    /// <summary>Starts drawing on a surface of this size.</summary>
    public void Begin(int width, int height)
    {
        surface = new Vector2(width, height);
        DrawCalls = 0;
        Empty();
        SetClip(Clip.Of(width, height));
        SetSpace(1, Vector2.Zero);
    }

    /// <summary>Says how the corners that follow lead to pixels: times the scale, then from the given pixel on.</summary>
    public void SetSpace(float scale, Vector2 start)
    {
        Vector2 step = new Vector2(2 * scale) / surface;
        Vector2 first = (2 * start / surface) - Vector2.One;
        var wanted = new Vector4(step, first.X, first.Y);
        if (wanted != view)
        {
            Flush();
            view = wanted;
        }
    }

    public void SetClip(in Clip clip)
    {
        if (clipCount > 0 && clip == Clip)
        {
            return;
        }

        // A clip under which nothing was drawn gives its place to the next.
        if (clipCount == 0 || (callCount > 0 && calls[callCount - 1].Clip == clipCount - 1))
        {
            if (clipCount == clips.Length)
            {
                Array.Resize(ref clips, clipCount * 2);
            }

            clipCount++;
        }

        clips[clipCount - 1] = Clip = clip;
        texture = 0;
    }

    /// <summary>Makes room for a quad with this texture. Null when there is nothing to draw.</summary>
    public Vertex* Quad(Texture picture, bool isShifted)
    {
        if (picture.Handle != texture || (isShifted && !shifts) || quads == LargestBatch || texture == 0)
        {
            if (!Prepare(picture, isShifted))
            {
                return null;
            }
        }

        return vertices + (quads++ * 4);
    }

    public void Flush()
    {
        if (quads == 0)
        {
            return;
        }

        // Raylib keeps a batch of its own, which would come out later and on top.
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableScissorTest();
        turn = (turn + 1) % buffers.Length;
        Rlgl.EnableVertexArray(arrays[turn]);
        Rlgl.UpdateVertexBuffer(buffers[turn], vertices, quads * 4 * sizeof(Vertex), 0);
        Array.Clear(bound);
        int clip = -1;
        ShadingProgram? used = null;
        for (int i = 0; i < callCount; i++)
        {
            ref Call call = ref calls[i];
            ref Clip wanted = ref clips[call.Clip];
            ShadingProgram program = programs[(int)(wanted.Shapes > 0 ? Shading.Masked : call.Shifts ? Shading.Shifted : Shading.Plain)];
            if (program != used)
            {
                program.Use(view);
                used = program;
            }

            if (call.Clip != clip)
            {
                clip = call.Clip;
                Rlgl.Scissor(wanted.Left, wanted.Bottom, Math.Max(0, wanted.Right - wanted.Left), Math.Max(0, wanted.Top - wanted.Bottom));
                if (wanted.Shapes > 0)
                {
                    SetMasks(program, wanted);
                }
            }

            Bind(0, call.Texture);
            int end = i + 1 < callCount ? calls[i + 1].First : quads;
            Rlgl.DrawVertexArrayElements(call.First * 6, (end - call.First) * 6, null);
        }

        DrawCalls += callCount;
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        Empty();
    }

    public void Dispose()
    {
        White.Destroy();
        foreach (ShadingProgram program in programs)
        {
            program.Dispose();
        }

        NativeMemory.Free(vertices);
    }

    private void Empty()
    {
        quads = 0;
        callCount = 0;
        texture = 0;
        if (clipCount > 0)
        {
            clips[0] = Clip;
            clipCount = 1;
        }
    }

    private bool Prepare(Texture picture, bool isShifted)
    {
        if (!picture.IsAlive)
        {
            return false;
        }

        picture.Upload();
        if (quads == LargestBatch)
        {
            Flush();
        }

        if (picture.Handle != texture || (isShifted && !shifts && quads - calls[callCount - 1].First > ShortCall))
        {
            if (callCount == calls.Length)
            {
                Array.Resize(ref calls, callCount * 2);
            }

            texture = picture.Handle;
            calls[callCount++] = new Call { First = quads, Clip = clipCount - 1, Texture = texture };
            shifts = false;
        }

        shifts |= isShifted;
        calls[callCount - 1].Shifts = shifts;
        return true;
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
        for (int i = 0; i < Shaders.Masks; i++)
        {
            // Where there is only one shape, the other one lets everything through.
            MaskShape shape = i == 0 ? clip.First : clip.Shapes > 1 ? clip.Second : new MaskShape(default, null);
            Matrix3x2 m = shape.FromScreen;
            across[i] = new Vector3(m.M11, m.M21, m.M31);
            up[i] = new Vector3(m.M12, m.M22, m.M32);
            Texture picture = shape.Sprite?.Texture ?? White;
            picture.Upload();
            Bind(1 + i, picture.Handle);
            (Vector2 from, Vector2 to) = shape.Sprite?.OnCard ?? White.Middle;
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
            buffers[i] = Rlgl.LoadVertexBuffer(null, LargestBatch * 4 * sizeof(Vertex), true);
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
