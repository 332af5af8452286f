using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>One corner of a quad as the shader reads it.</summary>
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

/// <summary>
/// Collects a frame's quads in one array, uploads them at once and draws them in as few calls as their textures and clips allow.
/// Settled frames allocate nothing.
/// </summary>
internal sealed unsafe class Batcher : IDisposable
{
    // Indices have 16 bits: so many quads go into one buffer.
    private const int LargestBatch = 16384;

    private readonly Vertex* vertices = (Vertex*)NativeMemory.Alloc(LargestBatch * 4, (nuint)sizeof(Vertex));
    private readonly uint[] buffers = new uint[4];
    private readonly uint[] arrays = new uint[4];
    private readonly uint program;
    private readonly int viewPlace;
    private readonly int masksPlace;
    private readonly int acrossPlace;
    private readonly int upPlace;
    private readonly int maskSpritePlace;
    private readonly uint[] bound = new uint[Shaders.Textures + Shaders.Masks];
    private readonly Texture white = Texture.Solid(Color.White);

    private Call[] calls = new Call[256];
    private uint[] callTextures = new uint[256 * Shaders.Textures];
    private Clip[] clips = new Clip[64];
    private int callCount;
    private int clipCount;
    private int quads;
    private int textures;
    private long set;
    private int turn;
    private Vector2 surface;
    private Vector4 view;

    public Batcher()
    {
        program = LoadProgram();
        viewPlace = Uniform("view");
        masksPlace = Uniform("masks");
        acrossPlace = Uniform("maskAcross");
        upPlace = Uniform("maskUp");
        maskSpritePlace = Uniform("maskPlace");
        SetUpSamplers();
        SetUpBuffers();
        white.Upload();
    }

    private struct Call
    {
        public int First;
        public int Textures;
        public int Clip;
    }

    /// <summary>Draw calls since the last <see cref="Begin"/>.</summary>
    public int DrawCalls { get; private set; }

    public Clip Clip { get; private set; }

    public Texture White => white;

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
        set++;
        textures = Shaders.Textures;
    }

    /// <summary>Makes room for a quad with this texture. Null when there is nothing to draw.</summary>
    public Vertex* Quad(Texture texture, out uint slot)
    {
        if (texture.BatchSet != set || quads == LargestBatch)
        {
            if (!Bind(texture))
            {
                slot = 0;
                return null;
            }
        }

        slot = (uint)texture.BatchSlot;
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
        Rlgl.EnableShader(program);
        fixed (Vector4* at = &view)
        {
            Rlgl.SetUniform(viewPlace, at, (int)ShaderUniformDataType.Vec4, 1);
        }

        turn = (turn + 1) % buffers.Length;
        Rlgl.EnableVertexArray(arrays[turn]);
        Rlgl.UpdateVertexBuffer(buffers[turn], vertices, quads * 4 * sizeof(Vertex), 0);
        Array.Clear(bound);
        int clip = -1;
        for (int i = 0; i < callCount; i++)
        {
            ref Call call = ref calls[i];
            if (call.Clip != clip)
            {
                clip = call.Clip;
                Apply(clips[clip]);
            }

            for (int slot = 0; slot < call.Textures; slot++)
            {
                Bind(slot, callTextures[(i * Shaders.Textures) + slot]);
            }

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
        white.Destroy();
        Rlgl.UnloadShaderProgram(program);
        NativeMemory.Free(vertices);
    }

    private void Empty()
    {
        quads = 0;
        callCount = 0;
        textures = Shaders.Textures;
        set++;
        if (clipCount > 0)
        {
            clips[0] = Clip;
            clipCount = 1;
        }
    }

    private bool Bind(Texture texture)
    {
        if (!texture.IsAlive)
        {
            return false;
        }

        texture.Upload();
        if (quads == LargestBatch)
        {
            Flush();
        }

        if (textures == Shaders.Textures)
        {
            if (callCount == calls.Length)
            {
                Array.Resize(ref calls, callCount * 2);
                Array.Resize(ref callTextures, callTextures.Length * 2);
            }

            calls[callCount++] = new Call { First = quads, Clip = clipCount - 1 };
            textures = 0;
            set++;
        }

        callTextures[((callCount - 1) * Shaders.Textures) + textures] = texture.Handle;
        texture.BatchSlot = textures;
        texture.BatchSet = set;
        calls[callCount - 1].Textures = ++textures;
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

    private void Apply(in Clip clip)
    {
        Rlgl.Scissor(clip.Left, clip.Bottom, Math.Max(0, clip.Right - clip.Left), Math.Max(0, clip.Top - clip.Bottom));
        int shapes = clip.Shapes;
        Rlgl.SetUniform(masksPlace, &shapes, (int)ShaderUniformDataType.Int, 1);
        if (shapes == 0)
        {
            return;
        }

        Vector3* across = stackalloc Vector3[Shaders.Masks];
        Vector3* up = stackalloc Vector3[Shaders.Masks];
        Vector4* place = stackalloc Vector4[Shaders.Masks];
        for (int i = 0; i < shapes; i++)
        {
            MaskShape shape = i == 0 ? clip.First : clip.Second;
            Matrix3x2 m = shape.FromScreen;
            across[i] = new Vector3(m.M11, m.M21, m.M31);
            up[i] = new Vector3(m.M12, m.M22, m.M32);
            Texture texture = shape.Sprite?.Texture ?? white;
            texture.Upload();
            Bind(Shaders.Textures + i, texture.Handle);
            place[i] = shape.Sprite is { } sprite ? new Vector4(sprite.TextureFrom, sprite.TextureTo.X, sprite.TextureTo.Y) : new Vector4(0, 0, 1, 1);
        }

        Rlgl.SetUniform(acrossPlace, across, (int)ShaderUniformDataType.Vec3, shapes);
        Rlgl.SetUniform(upPlace, up, (int)ShaderUniformDataType.Vec3, shapes);
        Rlgl.SetUniform(maskSpritePlace, place, (int)ShaderUniformDataType.Vec4, shapes);
    }

    private static uint LoadProgram()
    {
        fixed (byte* vertex = Encoding.UTF8.GetBytes(Shaders.Vertex + '\0'), fragment = Encoding.UTF8.GetBytes(Shaders.Fragment + '\0'))
        {
            return Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        }
    }

    private int Uniform(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0'))
        {
            return Rlgl.GetLocationUniform(program, (sbyte*)text);
        }
    }

    private void SetUpSamplers()
    {
        int* units = stackalloc int[Shaders.Textures + Shaders.Masks];
        for (int i = 0; i < Shaders.Textures + Shaders.Masks; i++)
        {
            units[i] = i;
        }

        Rlgl.EnableShader(program);
        Rlgl.SetUniform(Uniform("pictures"), units, (int)ShaderUniformDataType.Int, Shaders.Textures);
        Rlgl.SetUniform(Uniform("shapes"), units + Shaders.Textures, (int)ShaderUniformDataType.Int, Shaders.Masks);
        Rlgl.DisableShader();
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
            Attribute(5, 4, Byte, false, 32);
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
