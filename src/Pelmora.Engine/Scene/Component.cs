using System.Collections;

namespace Pelmora.Engine;

/// <summary>
/// A part of a scene object with a life of its own. <see cref="Created"/> runs inside the call that adds it; the caller then sets
/// its fields; <see cref="Started"/> comes in the next frame (for an inactive object: in the first frame in which it is active),
/// then the updates. <see cref="Destroyed"/> comes once, at the end of the frame in which it was destroyed.
/// </summary>
public abstract class Component
{
    private Signal? gone;

    public SceneObject Object { get; internal set; } = null!;

    /// <summary>False from the moment of destruction on; plain fields stay readable.</summary>
    public bool IsAlive { get; internal set; }

    /// <summary>Switches updates and drawing of this component alone.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Alive, enabled, and on an object that is active with all its parents.</summary>
    public bool IsActive => Enabled && IsAlive && Object.IsActive;

    /// <summary>Raised once, just before <see cref="Destroyed"/>: for what others have tied to this component's life.</summary>
    public Signal Gone => gone ??= new Signal();

    internal bool HasStarted { get; set; }

    internal Hooks Hooks { get; set; }

    internal List<Routine>? Routines { get; set; }

    public override string ToString() => IsAlive ? $"{GetType().Name} on {Object.Name}" : $"{GetType().Name} (gone)";

    /// <summary>Starts a routine that ends with this component. It runs at once up to its first wait.</summary>
    public Routine StartRoutine(IEnumerator routine) => Engine.Routines.Start(routine, this);

    public void StopRoutines()
    {
        if (Routines is { } running)
        {
            for (int i = running.Count - 1; i >= 0; i--)
            {
                if (i < running.Count)
                {
                    running[i].Stop();
                }
            }
        }
    }

    /// <summary>Destroys this component alone, not its object.</summary>
    public void Destroy() => World.Destroy(this);

    internal void CallCreated() => Created();

    internal void CallStarted() => Started();

    internal void CallUpdate() => Update();

    internal void CallFixedUpdate() => FixedUpdate();

    internal void CallLateUpdate() => LateUpdate();

    internal void CallActivated() => Activated();

    internal void CallDestroyed()
    {
        gone?.Raise();
        Destroyed();
    }

    protected virtual void Created()
    {
    }

    protected virtual void Started()
    {
    }

    /// <summary>Every frame. Override only when needed: what doesn't override it costs nothing.</summary>
    protected virtual void Update()
    {
    }

    /// <summary>50 times a second, as many as have come due; <see cref="Frame.Delta"/> is the tick's length meanwhile.</summary>
    protected virtual void FixedUpdate()
    {
    }

    /// <summary>Every frame after tweens and routines: poses, depth sorting, camera.</summary>
    protected virtual void LateUpdate()
    {
    }

    /// <summary>The object became active after it had been hidden.</summary>
    protected virtual void Activated()
    {
    }

    protected virtual void Destroyed()
    {
    }
}
