namespace Pelmora.Client;

/// <summary>
/// Builds a place in its own routines, from its creation on: <see cref="m_progress"/> moves the travel screen's bar, and
/// <see cref="m_isDone"/>, set last, takes the screen away. The next place destroys it.
/// </summary>
public abstract class SceneScript : Component
{
    protected bool m_isDone;
    protected double m_progress;

    public bool isDone => m_isDone;

    /// <summary>From 0 to 1.</summary>
    public double progress => m_progress;
}
