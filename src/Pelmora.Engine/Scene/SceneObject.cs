namespace Pelmora.Engine;

/// <summary>
/// A thing in the scene: name, tag, render layer, active flag, a place among its parent's children (later = drawn above), a 2D
/// transform and components. A destroyed object counts as absent at once.
/// </summary>
public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];

    public SceneObject(string name = "", SceneObject? parent = null)
    {
        Name = name;
        IsAlive = true;
        IsActive = true;
        if (parent is not null)
        {
            RenderLayer = parent.RenderLayer;
            SetParent(parent);
        }
        else
        {
            World.AddRoot(this);
        }
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>"Default", "UI", "Special" ...: what a camera may be limited to. New children take their parent's.</summary>
    public string RenderLayer { get; set; } = "Default";

    public bool IsAlive { get; private set; }

    /// <summary>The own flag; <see cref="IsActive"/> counts the parents in.</summary>
    public bool ActiveSelf
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                RefreshState();
            }
        }
    } = true;

    public bool IsActive { get; private set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The living children in drawing order.</summary>
    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The interface layer that this object belongs to, or null in the world.</summary>
    public Canvas? Canvas { get; private set; }

    internal Scene? Scene { get; set; }

    /// <summary>The place among the parent's children.</summary>
    public int Index
    {
        get => Parent is null ? 0 : Parent.children.IndexOf(this);
        set
        {
            if (Parent is { } parent && parent.children.Remove(this))
            {
                parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            }
        }
    }

    public override string ToString() => IsAlive ? Name : $"{Name} (gone)";

    public void SetFirst() => Index = 0;

    public void SetLast() => Index = int.MaxValue;

    /// <summary>
    /// Puts the object last under another parent (or none). It keeps its local place. Under a destroyed parent
    /// it lives until the end of the frame, so that the code that builds it can finish.
    /// </summary>
    public void SetParent(SceneObject? parent)
    {
        if (!IsAlive)
        {
            return;
        }

        for (SceneObject? above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
            {
                throw new InvalidOperationException($"{Name} cannot be put under itself");
            }
        }

        if (Parent is { } old)
        {
            old.children.Remove(this);
        }
        else
        {
            World.RemoveRoot(this);
        }

        Parent = parent;
        if (parent is null)
        {
            World.AddRoot(this);
        }
        else
        {
            Scene = null;
            parent.children.Add(this);
            if (!parent.IsAlive)
            {
                World.AddOrphan(this);
            }
        }

        MarkMoved();
        RefreshState();
    }

    /// <summary>A child, by name or by a path of names: "panel/button".</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? at = this;
        foreach (string name in path.Split('/'))
        {
            at = at?.children.Find(child => child.Name == name);
        }

        return at;
    }

    /// <summary>This object and everything below it, hidden things included.</summary>
    public IEnumerable<SceneObject> Tree()
    {
        yield return this;
        for (int i = 0; i < children.Count; i++)
        {
            foreach (SceneObject below in children[i].Tree())
            {
                yield return below;
            }
        }
    }

    public void SetTagOfTree(string tag)
    {
        foreach (SceneObject below in Tree())
        {
            below.Tag = tag;
        }
    }

    public void SetRenderLayerOfTree(string layer)
    {
        foreach (SceneObject below in Tree())
        {
            below.RenderLayer = layer;
        }
    }

    public T Add<T>()
        where T : Component, new()
    {
        var component = new T();
        Attach(component);
        return component;
    }

    public Component Add(Component component)
    {
        Attach(component);
        return component;
    }

    public T? Get<T>()
        where T : class
    {
        foreach (Component component in components)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>The components of this kind on the object and below it, one of each thing, hidden ones included.</summary>
    public IEnumerable<T> GetAll<T>()
        where T : class =>
        Tree().Select(static thing => thing.Get<T>()).OfType<T>();

    /// <summary>The nearest component of this kind on the object or above it.</summary>
    public T? GetInParents<T>()
        where T : class
    {
        for (SceneObject? at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Destroys the object with everything below it.</summary>
    public void Destroy() => World.Destroy(this);

    public void DestroyChildren()
    {
        for (int i = children.Count - 1; i >= 0; i--)
        {
            children[i].Destroy();
        }
    }

    internal void Detach(Component component) => components.Remove(component);

    /// <summary>
    /// Marks the whole branch as destroyed and adds its components to the list, in the order of creation within each object.
    /// </summary>
    internal void Bury(List<Component> gone)
    {
        IsAlive = false;
        foreach (Component component in components)
        {
            if (component.IsAlive)
            {
                component.IsAlive = false;
                (component as Drawable)?.PlaceChanged();
                gone.Add(component);
            }
        }

        foreach (SceneObject child in children)
        {
            child.Bury(gone);
        }
    }

    internal void LeaveParent()
    {
        if (Parent is { } parent)
        {
            parent.children.Remove(this);
        }
        else
        {
            World.RemoveRoot(this);
        }
    }

    private void Attach(Component component)
    {
        if (!IsAlive)
        {
            throw new InvalidOperationException($"{Name} is gone and takes no {component.GetType().Name}");
        }

        component.Object = this;
        component.IsAlive = true;
        components.Add(component);
        World.Register(component);
        if (component is Pelmora.Engine.Canvas or Drawable)
        {
            RefreshState();
        }

        component.CallCreated();
    }

    /// <summary>Updates what is inherited from the parents: visibility and the interface layer.</summary>
    private void RefreshState()
    {
        bool active = ActiveSelf && (Parent?.IsActive ?? true);
        Canvas? canvas = Get<Canvas>() ?? Parent?.Canvas;
        bool appeared = active && !IsActive;
        IsActive = active;
        Canvas = canvas;
        for (int i = 0; i < components.Count; i++)
        {
            Component component = components[i];
            if (component is Drawable drawable)
            {
                drawable.PlaceChanged();
            }

            if (appeared && component.HasStarted && (component.Hooks & Hooks.Activated) != 0)
            {
                Guard.Run($"the showing of {component}", component.CallActivated);
            }
        }

        for (int i = 0; i < children.Count; i++)
        {
            children[i].RefreshState();
        }
    }
}
