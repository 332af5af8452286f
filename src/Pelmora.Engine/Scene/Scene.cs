namespace Pelmora.Engine;

/// <summary>A loaded scene: objects without parents that come and go together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    public bool IsLoaded { get; internal set; } = true;

    public List<SceneObject> Roots { get; } = [];

    /// <summary>Everything in the scene, hidden things included.</summary>
    public IEnumerable<SceneObject> Tree() => Roots.ToArray().SelectMany(root => root.Tree());
}
