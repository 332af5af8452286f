using System.Text;

namespace Pelmora.Engine;

/// <summary>The one shader: a texture out of a set, the colour shift, and up to two masks in the shape of a picture.</summary>
internal static class Shaders
{
    /// <summary>How many textures a draw call can choose from. Two more units hold the masks; every card has 16.</summary>
    public const int Textures = 14;

    public const int Masks = 2;

    public const string Vertex = """
        #version 330
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 tint;
        layout(location = 4) in vec4 shift;
        layout(location = 5) in vec4 kind;
        uniform vec4 view;
        out vec2 at;
        flat out vec4 multiplied;
        flat out vec4 shiftTint;
        flat out vec4 turn;
        flat out vec2 contrastSaturation;
        flat out int slot;
        flat out int shifted;
        void main() {
            gl_Position = vec4(position * view.xy + view.zw, 0.0, 1.0);
            at = place;
            multiplied = vec4(color.rgb * color.a, color.a);
            shiftTint = tint;
            slot = int(kind.x + 0.5);
            shifted = int(kind.y + 0.5);
            float angle = radians(shift.x);
            // A turn of the colour about the grey axis: the three different factors of its matrix, then the brightness.
            float third = (1.0 - cos(angle)) / 3.0;
            float side = sin(angle) * 0.57735027;
            turn = vec4(cos(angle) + third, third - side, third + side, shift.y);
            contrastSaturation = shift.zw;
        }
        """;

    public static string Fragment { get; } = WriteFragment();

    private static string WriteFragment()
    {
        var cases = new StringBuilder();
        for (int i = 0; i < Textures; i++)
        {
            cases.Append(System.Globalization.CultureInfo.InvariantCulture, $"        case {i}: return texture(pictures[{i}], at);\n");
        }

        return $$"""
            #version 330
            in vec2 at;
            flat in vec4 multiplied;
            flat in vec4 shiftTint;
            flat in vec4 turn;
            flat in vec2 contrastSaturation;
            flat in int slot;
            flat in int shifted;
            uniform sampler2D pictures[{{Textures}}];
            uniform sampler2D shapes[{{Masks}}];
            uniform int masks;
            uniform vec3 maskAcross[{{Masks}}];
            uniform vec3 maskUp[{{Masks}}];
            uniform vec4 maskPlace[{{Masks}}];
            out vec4 result;

            vec4 picture() {
                switch (slot) {
            {{cases}}    }
                return vec4(1.0);
            }

            // Pictures hold their colours multiplied by their alpha; the shift works on the plain colour.
            vec4 recolored(vec4 c) {
                vec3 plain = c.rgb / max(c.a, 0.002);
                vec3 dark = 2.0 * plain * shiftTint.rgb;
                vec3 light = 1.0 - 2.0 * (1.0 - plain) * (1.0 - shiftTint.rgb);
                plain = clamp(shifted == 2 ? mix(dark, light, step(0.5, plain)) : dark, 0.0, 1.0);
                plain = plain * turn.x + plain.gbr * turn.y + plain.brg * turn.z + turn.w;
                plain = (plain - 0.5) * contrastSaturation.x + 0.5;
                plain = mix(vec3(dot(plain, vec3(0.299, 0.587, 0.114))), plain, contrastSaturation.y);
                return vec4(clamp(plain, 0.0, 1.0) * c.a, c.a);
            }

            vec2 maskAt(int i) {
                vec3 p = vec3(gl_FragCoord.xy, 1.0);
                return vec2(dot(maskAcross[i], p), dot(maskUp[i], p));
            }

            float inside(vec2 p) {
                return p.x >= 0.0 && p.y >= 0.0 && p.x <= 1.0 && p.y <= 1.0 ? 1.0 : 0.0;
            }

            void main() {
                vec4 c = picture();
                if (shifted != 0) c = recolored(c);
                c *= multiplied;
                if (masks > 0) {
                    vec2 p = maskAt(0);
                    c *= texture(shapes[0], mix(maskPlace[0].xy, maskPlace[0].zw, p)).a * inside(p);
                }
                if (masks > 1) {
                    vec2 p = maskAt(1);
                    c *= texture(shapes[1], mix(maskPlace[1].xy, maskPlace[1].zw, p)).a * inside(p);
                }
                result = c;
            }
            """;
    }
}
