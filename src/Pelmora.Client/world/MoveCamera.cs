namespace Pelmora.Client;

/// <summary>Drags and zooms the view of a place.</summary>
public sealed class MoveCamera : Component
{
}
