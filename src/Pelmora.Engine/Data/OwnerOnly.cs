namespace Pelmora.Engine;

/// <summary>Folders and files that the machine's other users can't look into.</summary>
public static class OwnerOnly
{
    private const UnixFileMode ReadWrite = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Makes a folder if need be, and shuts it.</summary>
    public static void CreateFolder(string path)
    {
        Directory.CreateDirectory(path);
        Shut(path);
    }

    /// <summary>An empty file, in place of the one that may have been there.</summary>
    public static FileStream CreateFile(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = ReadWrite;
        }

        var file = new FileStream(path, options);
        Shut(path);
        return file;
    }

    private static void Shut(string path)
    {
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        try
        {
            File.SetUnixFileMode(path, File.GetUnixFileMode(path) & (ReadWrite | UnixFileMode.UserExecute));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // A memory stick knows no owners, and holds the game all the same.
        }
    }
}
