namespace Pelmora.Engine;

/// <summary>
/// A closed table of component classes by name (windows, scene scripts). Names come from the server, so nothing is ever searched
/// for: an unknown name gives null.
/// </summary>
public sealed class ComponentTable
{
    private readonly Dictionary<string, Func<SceneObject, Component>> factories = new(StringComparer.Ordinal);

    public IEnumerable<string> Names => factories.Keys;

    /// <summary>Enters a class under its own name, or under another one.</summary>
    public void Register<T>(string? name = null)
        where T : Component, new() => factories[name ?? typeof(T).Name] = static owner => owner.Add<T>();

    public bool Has(string name) => factories.ContainsKey(name);

    public Component? Add(SceneObject owner, string name) => factories.TryGetValue(name, out var factory) ? factory(owner) : null;
}

/// <summary>Objects that are built by code under a path: "Player/Player". Each call makes a new one.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<SceneObject?, SceneObject>> makers = new(StringComparer.Ordinal);

    public static void Register(string path, Func<SceneObject?, SceneObject> maker) => makers[path] = maker;

    public static bool Has(string path) => makers.ContainsKey(path);

    public static SceneObject Create(string path, SceneObject? parent = null) =>
        makers.TryGetValue(path, out var maker) ? maker(parent) : throw new KeyNotFoundException($"no template \"{path}\"");
}
