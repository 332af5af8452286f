namespace Pelmora.LocalWorld;

/// <summary>Changes to files that somebody else may be looking at.</summary>
internal static class Disk
{
    private const int LongestPause = 40;

    /// <summary>So many bytes are left to the accounts, and to whatever else can't be made again.</summary>
    private const long Reserve = 20 << 20;

    /// <summary>Is there room for more than the accounts where this folder lies?</summary>
    public static bool HasRoom(string folder)
    {
        try
        {
            return new DriveInfo(Path.GetFullPath(folder)).AvailableFreeSpace > Reserve;
        }
        catch (Exception unknown) when (unknown is IOException or UnauthorizedAccessException or ArgumentException)
        {
            // A share on the network doesn't tell.
            return true;
        }
    }

    /// <summary>
    /// Tries again for less than a tenth of a second: Windows refuses to replace or delete a file while a virus scanner reads it.
    /// </summary>
    public static void Insist(Action change)
    {
        for (int pause = 5; ; pause *= 2)
        {
            try
            {
                change();
                return;
            }
            catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException && pause <= LongestPause)
            {
                Thread.Sleep(pause);
            }
        }
    }

    /// <summary>Writes a file that only its owner can read, beside the old one, which stays until the new one is whole.</summary>
    public static void Replace(string path, Action<StreamWriter> write)
    {
        string unfinished = path + ".new";
        using (var file = new StreamWriter(Secrets.CreateFile(unfinished)))
        {
            write(file);
        }

        Insist(() => File.Move(unfinished, path, overwrite: true));
    }

    /// <summary>Deletes a file that is of no use any more. One that is refused does no harm.</summary>
    public static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
        {
            // The next start tries again.
        }
    }
}
