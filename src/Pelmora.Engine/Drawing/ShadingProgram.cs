/*
 * Builds the program for one Shading from the sources that Shaders writes, and looks up its
 * uniforms once so that drawing needs no search by name. The constructor also ties the samplers to
 * texture units, which the program remembers. Use has to come before SetMasks, because uniforms go
 * to whichever program is enabled.
 */
using System.Text;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>A program on the graphics card, and the places of what it is told.</summary>
internal sealed unsafe class ShadingProgram : IDisposable
{
    private readonly uint id;
    private readonly int shapes;
    private readonly int view;
    private readonly int across;
    private readonly int up;
    private readonly int maskPlace;

    public ShadingProgram(Shading shading)
    {
        // The graphics library reads C strings, so both sources end in a zero byte.
        fixed (byte* vertex = Encoding.UTF8.GetBytes(Shaders.Vertex(shading) + '\0'),
            fragment = Encoding.UTF8.GetBytes(Shaders.Fragment(shading) + '\0'))
        {
            id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        }

        shapes = shading.Shapes;
        view = Place("view");
        across = Place("maskAcross");
        up = Place("maskUp");
        maskPlace = Place("maskPlace");
        Rlgl.EnableShader(id);
        // The picture reads unit 0 and the mask shapes the units from 1 on; with Shaders.Masks at
        // 2, three entries are enough.
        int* units = stackalloc int[] { 0, 1, 2 };
        Rlgl.SetUniform(Place("picture"), units, (int)ShaderUniformDataType.Int, 1);
        if (shapes > 0)
        {
            Rlgl.SetUniform(Place("shapes"), units + 1, (int)ShaderUniformDataType.Int, shapes);
        }

        Rlgl.DisableShader();
    }

    public void Use(Vector4 newView)
    {
        Rlgl.EnableShader(id);
        Rlgl.SetUniform(view, &newView, (int)ShaderUniformDataType.Vec4, 1);
    }

    /// <summary>
    /// Each pointer must lead to as many vectors as the shading has shapes.
    /// </summary>
    public void SetMasks(Vector3* newAcross, Vector3* newUp, Vector4* newPlace)
    {
        Rlgl.SetUniform(across, newAcross, (int)ShaderUniformDataType.Vec3, shapes);
        Rlgl.SetUniform(up, newUp, (int)ShaderUniformDataType.Vec3, shapes);
        Rlgl.SetUniform(maskPlace, newPlace, (int)ShaderUniformDataType.Vec4, shapes);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    private int Place(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0'))
        {
            return Rlgl.GetLocationUniform(id, (sbyte*)text);
        }
    }
}
