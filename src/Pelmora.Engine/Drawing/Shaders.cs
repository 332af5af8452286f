namespace Pelmora.Engine;

/// <summary>What happens to a picture's colours. Each kind can also do what those before it do.</summary>
internal enum Coloring
{
    /// <summary>No change. Only this takes the software renderer's fast path.</summary>
    Unchanged,
    Multiplied,
    Shifted,
}

/// <summary>How pixels are coloured. Each program does no more than it must: without a graphics card every step counts.</summary>
/// <param name="Shapes">So many pictures cut what is drawn by their shapes.</param>
internal readonly record struct Shading(Coloring Coloring, int Shapes)
{
    public const int Count = (Shaders.Masks + 1) * Colorings;

    private const int Colorings = 3;

    public int Index => (Shapes * Colorings) + (int)Coloring;

    public bool Multiplies => Coloring != Coloring.Unchanged;

    public bool Shifts => Coloring == Coloring.Shifted;
}

internal static class Shaders
{
    public const int Masks = 2;

    public static string Vertex(Shading shading) => $$"""
        #version 330
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 tint;
        layout(location = 4) in vec4 shift;
        layout(location = 5) in vec4 kind;
        uniform vec4 view;
        out vec2 at;
        out vec4 multiplied;
        {{(shading.Shifts ? ShiftOutputs : "")}}
        void main() {
            gl_Position = vec4(position * view.xy + view.zw, 0.0, 1.0);
            at = place;
            multiplied = vec4(color.rgb * color.a, color.a);
            {{(shading.Shifts ? PrepareShift : "")}}
        }
        """;

    // Pictures hold their colours multiplied by their alpha.
    public static string Fragment(Shading shading) => $$"""
        #version 330
        in vec2 at;
        in vec4 multiplied;
        uniform sampler2D picture;
        out vec4 result;
        {{(shading.Shifts ? ShiftOutputs.Replace("out", "in", StringComparison.Ordinal) : "")}}
        {{(shading.Shapes > 0 ? MaskInputs(shading.Shapes) : "")}}
        void main() {
            vec4 c = texture(picture, at);
            {{(shading.Shifts ? Shift : "")}}
            {{(shading.Multiplies ? Multiply : "")}}
            {{string.Concat(Enumerable.Range(0, shading.Shapes).Select(CutByShape))}}
            result = c;
        }
        """;

    // The clamp has no effect on the result. But a bare product would take the software renderer's fast path, which gets the colours
    // wrong.
    private const string Multiply = "c = min(c * multiplied, vec4(1.0));";

    private const string ShiftOutputs = """
        flat out vec4 red;
        flat out vec4 green;
        flat out vec4 blue;
        flat out vec3 twiceTint;
        """;

    // Hue, brightness, contrast and saturation come together in one matrix and one addend. The hue turns about the grey axis.
    private const string PrepareShift = """
        red = vec4(1.0, 0.0, 0.0, 0.0);
        green = vec4(0.0, 1.0, 0.0, 0.0);
        blue = vec4(0.0, 0.0, 1.0, 0.0);
        twiceTint = vec3(1.0);
        int way = int(kind.y * 255.0 + 0.5);
        if (way != 0) {
            float angle = radians(shift.x);
            float third = (1.0 - cos(angle)) / 3.0;
            float side = sin(angle) * 0.57735027;
            float own = cos(angle) + third;
            vec3 r = vec3(own, third - side, third + side);
            vec3 g = vec3(third + side, own, third - side);
            vec3 b = vec3(third - side, third + side, own);
            vec3 grey = 0.299 * r + 0.587 * g + 0.114 * b;
            float contrast = shift.z;
            red.xyz = contrast * mix(grey, r, shift.w);
            green.xyz = contrast * mix(grey, g, shift.w);
            blue = vec4(contrast * mix(grey, b, shift.w), tint.a);
            red.w = contrast * shift.y + 0.5 * (1.0 - contrast);
            green.w = way == 2 ? 1.0 : 0.0;
            twiceTint = 2.0 * tint.rgb;
        }
        """;

    private const string Shift = """
        if (blue.w > 0.0) {
            float own = dot(c.rgb, vec3(0.299, 0.587, 0.114));
            float tone = blue.w * c.a;
            c.rgb = vec3(own < tone ? 0.53 * own / blue.w : 0.53 * c.a + 0.47 * (own - tone) / max(1.0 - blue.w, 0.25));
        }
        vec3 dark = min(c.rgb * twiceTint, c.aaa);
        vec3 light = c.aaa - (c.aaa - c.rgb) * (2.0 - twiceTint);
        vec3 tinted = mix(dark, light, step(0.5 * c.aaa, c.rgb) * green.w);
        vec3 turned = vec3(dot(red.xyz, tinted), dot(green.xyz, tinted), dot(blue.xyz, tinted)) + red.w * c.a;
        c.rgb = clamp(turned, vec3(0.0), c.aaa);
        """;

    private static string MaskInputs(int shapes) => $$"""
        uniform sampler2D shapes[{{shapes}}];
        uniform vec3 maskAcross[{{shapes}}];
        uniform vec3 maskUp[{{shapes}}];
        uniform vec4 maskPlace[{{shapes}}];
        """;

    private static string CutByShape(int shape) => $$"""
        {
            vec3 pixel = vec3(gl_FragCoord.xy, 1.0);
            vec2 p = vec2(dot(maskAcross[{{shape}}], pixel), dot(maskUp[{{shape}}], pixel));
            float inside = p.x >= 0.0 && p.y >= 0.0 && p.x <= 1.0 && p.y <= 1.0 ? 1.0 : 0.0;
            c *= texture(shapes[{{shape}}], mix(maskPlace[{{shape}}].xy, maskPlace[{{shape}}].zw, p)).a * inside;
        }
        """;
}
