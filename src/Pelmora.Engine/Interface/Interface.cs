using System.Numerics;

namespace Pelmora.Engine;

/// <summary>
/// Hands taps, hover, wheel and typing to the interface elements. A tap goes to the front-most element that takes taps, and from
/// there up to the nearest one with a handler. Pressing a control selects it, pressing anything else clears the selection; a
/// destroyed control stays selected until the frame ends, so the tap that closes a window never reaches the world behind it.
/// </summary>
public static class Interface
{
    /// <summary>The control that was pressed last; world taps are ignored while there is one.</summary>
    public static SceneObject? Selected { get; private set; }

    /// <summary>The front-most element under the pointer that takes taps, or null over the world.</summary>
    public static SceneObject? UnderPointer { get; private set; }

    public static bool IsPointerOver => UnderPointer is not null;

    public static void Select(SceneObject? control) => Selected = control;

    /// <summary>All elements under a point of the screen that take taps, the front-most first.</summary>
    public static IReadOnlyList<SceneObject> At(Vector2 screen) => throw new NotImplementedException();

    internal static void Process()
    {
    }

    internal static void EndFrame()
    {
    }
}
