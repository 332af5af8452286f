namespace Pelmora.Engine;

/// <summary>Folders and files that the machine's other users can't look into.</summary>
public static class OwnerOnly
{
    private const UnixFileMode ReadWrite = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Makes a folder if need be, and shuts it.</summary>
    public static void CreateFolder(string path)
    {
        DirectoryInfo folder = Directory.CreateDirectory(path);
        if (!OperatingSystem.IsWindows())
        {
            folder.UnixFileMode &= ReadWrite | UnixFileMode.UserExecute;
        }
    }

    /// <summary>An empty file, in place of the one that may have been there.</summary>
    public static FileStream CreateFile(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (OperatingSystem.IsWindows())
        {
            return new FileStream(path, options);
        }

        options.UnixCreateMode = ReadWrite;
        var file = new FileStream(path, options);
        File.SetUnixFileMode(file.SafeFileHandle, ReadWrite);
        return file;
    }
}
