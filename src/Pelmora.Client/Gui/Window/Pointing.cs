namespace Pelmora.Client;

/// <summary>What is done to the picture of an arrow.</summary>
public enum Pointing
{
    /// <summary>As it is drawn; most arrows are drawn pointing up.</summary>
    Up,

    /// <summary>Mirrored from top to bottom.</summary>
    Down,

    /// <summary>Turned by 90 degrees.</summary>
    Left,

    /// <summary>Turned by -90 degrees.</summary>
    Right,

    /// <summary>Mirrored from right to left, for arrows that are drawn pointing right.</summary>
    Back,
}
