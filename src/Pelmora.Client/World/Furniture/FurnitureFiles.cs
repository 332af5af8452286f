namespace Pelmora.Client;

/// <summary>The sheet of a piece of furniture, wall or floor, which rooms, places and windows share.</summary>
internal static class FurnitureFiles
{
    private const double SecondsBetweenTries = 5;

    /// <summary>Null while a file is missing.</summary>
    public static Atlas? Sheet(string name) => AssetsManager.instance.ParseSheet("texture_" + name, "xml_" + name);

    /// <summary>Fetches both files, and again every few seconds for as long as <paramref name="retrySeconds"/> allows.</summary>
    public static IEnumerator Load(string category, string name, double retrySeconds = 0)
    {
        for (double waited = 0; ; waited += SecondsBetweenTries)
        {
            yield return AssetsManager.instance.LoadSheet("texture_" + name, "xml_" + name, $"//Furniture//{category}//{name}");
            if (waited >= retrySeconds || Sheet(name) is not null)
            {
                yield break;
            }

            yield return Wait.Seconds(SecondsBetweenTries);
        }
    }
}
