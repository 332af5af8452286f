namespace Pelmora.Client;

/// <summary>The look that the moderators' forms and cards share.</summary>
internal static class ModerationText
{
    public const int LongestComment = 320;

    private const float LeastFit = 0.8f;

    /// <summary>What a person typed.</summary>
    public static Lettering Typed(float size) => new(size, Color.Hex(0x000F6C)) { Font = Lettering.Mono, Align = Alignment.UpperLeft };

    /// <summary>What is printed on a card.</summary>
    public static Lettering Printed(float size, Alignment align) => new(size, Ink.Navy) { Align = align, Fits = true };

    /// <summary>"Mira (100000101)", from which the number can be copied. A long name takes two lines of smaller letters.</summary>
    public static void Person(this SceneObject on, string nickname, string id, Pair at, Pair size, Lettering look)
    {
        InputField field = on.ReadOnlyText($"{nickname} ({id})", at, size, look, "person");
        Label label = field.Label!;
        float fits = (size.X - 4) / label.PreferredWidth;
        field.Multiline = fits < LeastFit;
        label.Style = label.Style with { Size = MathF.Floor(look.Size * Math.Clamp(fits, LeastFit, 1)), LineSpacing = 0.8f };
    }
}
