namespace Pelmora.Client;

/// <summary>The travel screen between two places, with the player's avatar walking.</summary>
public sealed class LoadingLocationScript : Component
{
    public void setProgress(double progress)
    {
    }

    public IEnumerator wear(IReadOnlyDictionary<string, List<string>> clothes)
    {
        yield break;
    }
}
