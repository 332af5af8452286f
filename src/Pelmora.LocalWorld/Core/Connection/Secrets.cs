using System.Security.Cryptography;
using System.Text;

namespace Pelmora.LocalWorld;

/// <summary>Keys that a world makes once and keeps in files that only their owner can read.</summary>
internal static class Secrets
{
    /// <summary>An empty file that only its owner can read.</summary>
    public static FileStream CreateFile(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        return new FileStream(path, options);
    }

    /// <summary>Makes a folder if need be, and shuts it to the machine's other users.</summary>
    public static void CreateFolder(string path)
    {
        const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        DirectoryInfo folder = Directory.CreateDirectory(path);
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        try
        {
            folder.UnixFileMode &= Owner;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // A memory stick knows no owners, and holds the accounts all the same.
        }
    }

    /// <summary>Compares in a time that tells nothing about where the two differ.</summary>
    public static bool Same(string given, string expected) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(given), Encoding.UTF8.GetBytes(expected));

    public static byte[] Take(string folder, string name)
    {
        string path = Path.Combine(folder, name);
        for (int attempt = 0; ; attempt++)
        {
            if (File.Exists(path) && File.ReadAllBytes(path) is { Length: 32 } kept)
            {
                return kept;
            }

            string draft = path + "." + Environment.ProcessId;
            using (FileStream file = CreateFile(draft))
            {
                file.Write(RandomNumberGenerator.GetBytes(32));
                file.Flush(flushToDisk: true);
            }

            try
            {
                // Another world may be starting in the same folder: the first one's key stays.
                bool replaces = attempt > 0;
                Disk.Insist(() => File.Move(draft, path, replaces));
            }
            catch (IOException) when (attempt == 0)
            {
                File.Delete(draft);
            }
        }
    }
}
