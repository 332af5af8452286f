namespace Pelmora.Client;

/// <summary>The colours that the texts of many windows are written in.</summary>
public static class Ink
{
    /// <summary>On yellow buttons.</summary>
    public static readonly Color Brown = Color.Hex(0x8A3708);

    /// <summary>Running text on cream.</summary>
    public static readonly Color Cocoa = Color.Hex(0x603300);

    /// <summary>The names of categories.</summary>
    public static readonly Color Plum = Color.Hex(0x592E35);

    /// <summary>Names and headings on white.</summary>
    public static readonly Color Blue = Color.Hex(0x1E8FCC);

    /// <summary>Running text on pale blue.</summary>
    public static readonly Color Navy = Color.Hex(0x004B73);

    /// <summary>Titles on dark plates.</summary>
    public static readonly Color Gold = Color.Hex(0xF7CC4A);

    /// <summary>Counts and amounts that should catch the eye on a dark ground.</summary>
    public static readonly Color Lemon = Color.Hex(0xFFF000);

    /// <summary>What is gained or enough.</summary>
    public static readonly Color Green = Color.Hex(0x2F7D1E);

    /// <summary>What is lacking or will be lost.</summary>
    public static readonly Color Red = Color.Hex(0xC8321E);

    /// <summary>The light edge under dark letters.</summary>
    public static readonly Color Cream = Color.Hex(0xFFDFBA);

    /// <summary>The soft shadow under white letters.</summary>
    public static readonly Color Shadow = new(0, 0, 0, 0.5f);
}
