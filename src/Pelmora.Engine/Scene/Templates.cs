namespace Pelmora.Engine;

/// <summary>Objects that are built by code under a path: "Player/Player". Each call makes a new one.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<SceneObject?, SceneObject>> makers = new(StringComparer.Ordinal);

    public static void Register(string path, Func<SceneObject?, SceneObject> maker) => makers[path] = maker;

    public static SceneObject Create(string path, SceneObject? parent = null) =>
        makers.TryGetValue(path, out var maker) ? maker(parent) : throw new KeyNotFoundException($"no template \"{path}\"");
}
