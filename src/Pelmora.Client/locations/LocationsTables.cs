namespace Pelmora.Client;

internal static class LocationsTables
{
    public static void Fill() => Templates.Register("Prefabs/LoadingLocationPrefab", LoadingLocationScript.Create);
}
