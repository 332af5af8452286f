namespace Pelmora.Client.Tests;

/// <summary>The game's own files, for tests that hold code and catalogues against each other.</summary>
internal static class Sources
{
    public static IEnumerable<string> Client => In("src/Pelmora.Client");

    public static IEnumerable<string> LocalWorld => In("src/Pelmora.LocalWorld");

    public static string Read(string file) => File.ReadAllText(Path.Combine(ProjectFolder.Root, file));

    private static IEnumerable<string> In(string project) =>
        Directory.EnumerateFiles(Path.Combine(ProjectFolder.Root, project), "*.cs", SearchOption.AllDirectories);
}
