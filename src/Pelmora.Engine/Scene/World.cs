namespace Pelmora.Engine;

/// <summary>All scenes, and the lists of components that the frame goes through.</summary>
public static class World
{
    private static readonly List<Component> fresh = [];
    private static readonly List<Component> updated = [];
    private static readonly List<Component> ticked = [];
    private static readonly List<Component> updatedLate = [];
    private static readonly List<Component> gone = [];
    private static readonly List<SceneObject> orphans = [];
    private static readonly Dictionary<string, Action> builders = new(StringComparer.Ordinal);
    private static readonly List<Scene> scenes = [new Scene("Main")];
    private static Scene building = scenes[0];

    /// <summary>The loaded scenes; the first one is there for the whole run.</summary>
    public static IReadOnlyList<Scene> Scenes => scenes;

    /// <summary>Registers a scene that can be loaded by name; the builder creates its objects.</summary>
    public static void RegisterScene(string name, Action builder) => builders[name] = builder;

    /// <summary>Loads a scene beside those that are there; null when no scene has that name.</summary>
    public static Scene? LoadScene(string name)
    {
        if (!builders.TryGetValue(name, out Action? builder))
        {
            return null;
        }

        var scene = new Scene(name);
        scenes.Add(scene);
        Scene before = building;
        building = scene;
        try
        {
            builder();
        }
        finally
        {
            building = before;
        }

        return scene;
    }

    public static void UnloadScene(Scene scene)
    {
        if (scene == scenes[0] || !scene.IsLoaded)
        {
            return;
        }

        foreach (SceneObject root in scene.Roots.ToArray())
        {
            Destroy(root);
        }

        scene.IsLoaded = false;
        scenes.Remove(scene);
    }

    public static Scene? FindScene(string name) => scenes.Find(scene => scene.Name == name);

    /// <summary>The first object of that name in all scenes, hidden ones included.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (Scene scene in scenes)
        {
            foreach (SceneObject root in scene.Roots)
            {
                if (Find(root, name) is { } found)
                {
                    return found;
                }
            }
        }

        return null;
    }

    public static void Destroy(SceneObject? thing)
    {
        if (thing is not { IsAlive: true })
        {
            return;
        }

        int before = gone.Count;
        thing.Bury(gone);
        thing.LeaveParent();
        int last = gone.Count;
        for (int i = before; i < last; i++)
        {
            gone[i].StopRoutines();
        }
    }

    public static void Destroy(Component? component)
    {
        if (component is { IsAlive: true })
        {
            component.IsAlive = false;
            (component as Drawable)?.PlaceChanged();
            gone.Add(component);
            component.Object.Detach(component);
            component.StopRoutines();
        }
    }

    /// <summary>Destroys everything. For tests, between two of them.</summary>
    public static void Reset()
    {
        foreach (Scene scene in scenes.ToArray())
        {
            foreach (SceneObject root in scene.Roots.ToArray())
            {
                Destroy(root);
            }
        }

        Sweep();
        scenes.RemoveRange(1, scenes.Count - 1);
        Routines.Reset();
        Tweens.Reset();
        Interface.Reset();
        Frame.Reset();
    }

    internal static void AddRoot(SceneObject thing)
    {
        thing.Scene = building;
        building.Roots.Add(thing);
    }

    internal static void AddOrphan(SceneObject thing) => orphans.Add(thing);

    internal static void RemoveRoot(SceneObject thing)
    {
        thing.Scene?.Roots.Remove(thing);
        thing.Scene = null;
    }

    internal static void Register(Component component)
    {
        component.Hooks = HookTable.Of(component.GetType());
        fresh.Add(component);
        if ((component.Hooks & Hooks.Update) != 0)
        {
            updated.Add(component);
        }

        if ((component.Hooks & Hooks.FixedUpdate) != 0)
        {
            ticked.Add(component);
        }

        if ((component.Hooks & Hooks.LateUpdate) != 0)
        {
            updatedLate.Add(component);
        }
    }

    internal static void Tick() => Call(ticked, static component => component.CallFixedUpdate());

    internal static void Update()
    {
        int last = fresh.Count;
        int kept = 0;
        for (int i = 0; i < fresh.Count; i++)
        {
            Component component = fresh[i];
            if (i < last && component.IsActive)
            {
                component.HasStarted = true;
                Run(component, static c => c.CallStarted());
            }
            else if (component.IsAlive)
            {
                fresh[kept++] = component;
            }
        }

        fresh.RemoveRange(kept, fresh.Count - kept);
        Call(updated, static component => component.CallUpdate());
    }

    internal static void LateUpdate() => Call(updatedLate, static component => component.CallLateUpdate());

    internal static void Sweep()
    {
        for (int i = 0; i < orphans.Count; i++)
        {
            if (orphans[i].Parent is { IsAlive: false })
            {
                Destroy(orphans[i]);
            }
        }

        orphans.Clear();
        if (gone.Count == 0)
        {
            return;
        }

        for (int i = 0; i < gone.Count; i++)
        {
            Run(gone[i], static component => component.CallDestroyed());
        }

        gone.Clear();
        updated.RemoveAll(static component => !component.IsAlive);
        ticked.RemoveAll(static component => !component.IsAlive);
        updatedLate.RemoveAll(static component => !component.IsAlive);
    }

    private static void Call(List<Component> list, Action<Component> call)
    {
        int last = list.Count;
        for (int i = 0; i < last; i++)
        {
            Component component = list[i];
            if (component.HasStarted && component.IsActive)
            {
                Run(component, call);
            }
        }
    }

    private static void Run(Component component, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception error)
        {
            Log.Error(component.ToString(), error);
        }
    }

    private static SceneObject? Find(SceneObject at, string name)
    {
        if (at.Name == name)
        {
            return at;
        }

        foreach (SceneObject child in at.Children)
        {
            if (Find(child, name) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
