namespace Pelmora.Engine;

/// <summary>Which of the frame's calls a component type has a use for, so that the others are never made.</summary>
[Flags]
internal enum Hooks
{
    None = 0,
    Update = 1,
    FixedUpdate = 2,
    LateUpdate = 4,
    Activated = 8,
}
