namespace Pelmora.Client;

/// <summary>The travel screen between two places, with the player's avatar walking.</summary>
public sealed class LoadingLocationScript : Component
{
    public void setProgress(double progress)
    {
    }

    public IEnumerator wear(Look clothes)
    {
        yield break;
    }
}
