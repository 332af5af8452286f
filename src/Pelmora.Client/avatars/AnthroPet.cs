namespace Pelmora.Client;

/// <summary>A pet.</summary>
public sealed class AnthroPet : Component
{
    public string isoID = "";

    /// <summary>Its number among its owner's pets.</summary>
    public string petIndex = "";

    public string nickname { get; set; } = "";

    /// <summary>"y" or "n".</summary>
    public string dirty { get; set; } = "n";

    /// <summary>"y" or "n".</summary>
    public string sick { get; set; } = "n";

    public void play(string animation, bool loop)
    {
    }

    public void removeClothes(string category, bool fromLook)
    {
    }

    /// <summary>Dresses the pet from its look.</summary>
    public IEnumerator wear(Json look, bool deleteOldWeared)
    {
        yield break;
    }
}
