namespace Pelmora.Client;

/// <summary>The look that the moderators' forms and cards share.</summary>
internal static class ModerationText
{
    public const int LongestComment = 320;

    /// <summary>What a person typed.</summary>
    public static Lettering Typed(float size) => new(size, Color.Hex(0x000F6C)) { Font = Lettering.Mono, Align = Alignment.UpperLeft };

    /// <summary>What is printed on a card.</summary>
    public static Lettering Printed(float size, Alignment align) => new(size, Ink.Navy) { Align = align, Fits = true };

    /// <summary>"Mira (100000101)" in one line, from which the number can be copied.</summary>
    public static void Person(this SceneObject on, string nickname, string id, Pair at, Pair size, Lettering look)
    {
        InputField field = on.ReadOnlyText($"{nickname} ({id})", at, size, look, "person");
        Label label = field.Label!;
        label.Style = label.Style with { Size = MathF.Min(look.Size, MathF.Floor(look.Size * (size.X - 4) / label.PreferredWidth)) };
    }
}
