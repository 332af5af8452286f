namespace Pelmora.Client.Tests;

/// <summary>The game's own files, for tests that hold code and catalogues against each other.</summary>
internal static class Sources
{
    private static readonly string root = FindRoot();

    public static IEnumerable<string> Client =>
        Directory.EnumerateFiles(Path.Combine(root, "src/Pelmora.Client"), "*.cs", SearchOption.AllDirectories);

    public static string Read(string file) => File.ReadAllText(Path.Combine(root, file));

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
