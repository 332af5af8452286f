namespace Pelmora.Engine;

/// <summary>
/// Tells when the pointer enters and leaves an element, counted together with everything below it. Hiding or destroying it under the
/// pointer counts as leaving.
/// </summary>
public sealed class HoverArea : Component
{
    public Signal Entered { get; } = new();

    public Signal Left { get; } = new();

    public bool IsOver { get; internal set; }
}
