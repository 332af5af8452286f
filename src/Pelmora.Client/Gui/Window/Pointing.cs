namespace Pelmora.Client;

/// <summary>What is done to the picture of an arrow. It turns about its lower left corner, which stays where it was put.</summary>
public enum Pointing
{
    /// <summary>As it is drawn; most arrows are drawn pointing up.</summary>
    Up,

    /// <summary>Mirrored from top to bottom: it hangs below its place.</summary>
    Down,

    /// <summary>Turned by 90 degrees: it lies left of its place.</summary>
    Left,

    /// <summary>Turned by -90 degrees: it hangs below its place.</summary>
    Right,

    /// <summary>Mirrored from right to left, for arrows that are drawn pointing right: it lies left of its place.</summary>
    Back,
}
