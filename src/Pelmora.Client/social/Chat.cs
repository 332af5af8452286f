namespace Pelmora.Client;

/// <summary>The talk of a place.</summary>
public sealed class Chat : Component
{
    /// <summary>Is the pointer over the chat?</summary>
    public static bool isMouseOver;
}
