namespace Pelmora.Client.Tests;

/// <summary>The game's own files, for tests that hold code and catalogues against each other.</summary>
internal static class Sources
{
    private static readonly string root = FindRoot();

    public static IEnumerable<string> Client => In("src/Pelmora.Client");

    public static IEnumerable<string> LocalWorld => In("src/Pelmora.LocalWorld");

    public static string Read(string file) => File.ReadAllText(Path.Combine(root, file));

    private static IEnumerable<string> In(string project) =>
        Directory.EnumerateFiles(Path.Combine(root, project), "*.cs", SearchOption.AllDirectories);

    private static string FindRoot()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Pelmora.slnx")))
        {
            folder = Path.GetDirectoryName(folder)!;
        }

        return folder;
    }
}
