namespace Pelmora.Engine;

/// <summary>Creates folders and files that only their owner can read.</summary>
public static class OwnerOnly
{
    private const UnixFileMode ReadWrite = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Creates the folder if need be, and restricts it to its owner.</summary>
    public static void CreateFolder(string path)
    {
        Directory.CreateDirectory(path);
        Shut(path);
    }

    /// <summary>Creates an empty file, replacing an existing one.</summary>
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
            // Some file systems, such as those of memory sticks, have no permissions. The game works there all the same.
        }
    }
}
