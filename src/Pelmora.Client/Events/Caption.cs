namespace Pelmora.Client;

/// <summary>A text in a window's settings: its words, its box and its look.</summary>
public sealed record Caption(string Text, Pair At, Pair Size, Lettering Look);
