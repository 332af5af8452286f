namespace Pelmora.Engine;

/// <summary>The frame's methods that a component type overrides; the others are never called.</summary>
[Flags]
internal enum Hooks
{
    None = 0,
    Update = 1,
    FixedUpdate = 2,
    LateUpdate = 4,
    Activated = 8,
}
