using System.Diagnostics.CodeAnalysis;

namespace Pelmora.Engine;

/// <summary>Checks whether a kept reference is still alive. A destroyed object counts as absent at once.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsAlive: true };

    public static bool Exists([NotNullWhen(true)] this Component? thing) => thing is { IsAlive: true };

    /// <summary>The thing itself while it lives, else null: <c>menu.Alive()?.close()</c>.</summary>
    public static T? Alive<T>(this T? thing)
        where T : Component => thing is { IsAlive: true } ? thing : null;

    public static SceneObject? Alive(this SceneObject? thing) => thing is { IsAlive: true } ? thing : null;
}
