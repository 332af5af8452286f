namespace Pelmora.Client;

/// <summary>How much is left of one of the avatar's needs.</summary>
public sealed class NeedsStrip : Component
{
    /// <summary>Moves the strip to a value out of 20.</summary>
    public IEnumerator setCount(float value)
    {
        yield break;
    }
}
