namespace Pelmora.Engine;

/// <summary>
/// Component classes by name (windows, scene scripts). Names also come from the server, so only registered classes can be created; an
/// unknown name gives null.
/// </summary>
public sealed class ComponentTable
{
    private readonly Dictionary<string, Func<SceneObject, Component>> factories = new(StringComparer.Ordinal);

    public IEnumerable<string> Names => factories.Keys;

    /// <summary>Enters a class under its own name.</summary>
    public void Register<T>()
        where T : Component, new() => factories[typeof(T).Name] = static owner => owner.Add<T>();

    public bool Has(string name) => factories.ContainsKey(name);

    public Component? Add(SceneObject owner, string name) => factories.TryGetValue(name, out var factory) ? factory(owner) : null;
}
