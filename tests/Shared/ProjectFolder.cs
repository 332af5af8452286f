/*
 * Climbs from the folder that the tests run in until it meets Pelmora.slnx, and keeps the result
 * for the whole run.
 */
namespace Pelmora.Testing;

public static class ProjectFolder
{
    /// <summary>The folder that the whole project lies in.</summary>
    public static string Root { get; } = Find();

    private static string Find()
    {
        string at = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(at, "Pelmora.slnx")))
        {
            // Above the topmost folder there is only null, which ends the search with an error.
            at = Path.GetDirectoryName(at) ?? throw new InvalidOperationException("the project's folder isn't above the tests");
        }

        return at;
    }
}
