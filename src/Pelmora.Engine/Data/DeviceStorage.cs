using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Pelmora.Engine;

/// <summary>
/// Stores whole files under keys, in one folder. Keys may hold any characters: they are mapped to safe names. Writes are atomic. What
/// can't be written (the disk is almost full or read-only) is kept in memory for this run.
/// </summary>
public sealed class DeviceStorage
{
    private const int LongestName = 120;

    /// <summary>In the names of files that are being written; no key's name has it.</summary>
    private const char Unfinished = '!';

    /// <summary>A cache leaves so many bytes of the disk free.</summary>
    private const long Reserve = 20 << 20;

    private static readonly HashSet<string> devices =
    [
        "con", "prn", "aux", "nul", "com1", "com2", "com3", "com4", "com5", "com6", "com7", "com8", "com9",
        "lpt1", "lpt2", "lpt3", "lpt4", "lpt5", "lpt6", "lpt7", "lpt8", "lpt9",
    ];

    private readonly string folder;
    private readonly ConcurrentDictionary<string, byte[]> unwritten = new(StringComparer.Ordinal);
    private volatile bool isFailing;

    public DeviceStorage(string folder)
    {
        this.folder = folder;
        try
        {
            Directory.CreateDirectory(folder);
            DeleteUnfinished();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Complain(error);
        }
    }

    public string Folder => folder;

    /// <summary>What is stored here can be fetched again, so it leaves the last room on the disk to others.</summary>
    public bool IsCache { private get; init; }

    /// <summary>Where the file of a key lies, whether it exists or not.</summary>
    public string PathOf(string key) => Path.Combine(folder, SafeName(key));

    public bool Has(string key) => unwritten.ContainsKey(key) || File.Exists(PathOf(key));

    /// <summary>The length of a key's file in bytes, or -1 when there is none.</summary>
    public long LengthOf(string key)
    {
        if (unwritten.TryGetValue(key, out byte[]? kept))
        {
            return kept.Length;
        }

        var file = new FileInfo(PathOf(key));
        return file.Exists ? file.Length : -1;
    }

    /// <summary>The whole file, or null when there is none (or it can't be read, with a log line).</summary>
    public byte[]? Read(string key)
    {
        if (unwritten.TryGetValue(key, out byte[]? kept))
        {
            return kept;
        }

        try
        {
            return File.ReadAllBytes(PathOf(key));
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"cannot read {key}: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Replaces the file of a key. Returns false, with a log line, when it can't be written; the next run then finds the old file.
    /// </summary>
    public bool Write(string key, ReadOnlySpan<byte> content)
    {
        string path = PathOf(key);

        // Two running games may share the folder.
        string unfinished = $"{path}{Unfinished}{Environment.ProcessId}-{Environment.CurrentManagedThreadId}";
        try
        {
            if (IsCache && !HasRoom())
            {
                throw new IOException("the disk is almost full");
            }

            using (FileStream file = File.Create(unfinished))
            {
                file.Write(content);

                // A power cut could otherwise leave the name and take the content.
                file.Flush(flushToDisk: !IsCache);
            }

            File.Move(unfinished, path, overwrite: true);
            unwritten.TryRemove(key, out _);
            isFailing = false;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            unwritten[key] = content.ToArray();
            Complain(error);
            TryDelete(unfinished);
            return false;
        }
    }

    public void Delete(string key)
    {
        unwritten.TryRemove(key, out _);
        try
        {
            File.Delete(PathOf(key));
        }
        catch (DirectoryNotFoundException)
        {
            // Nothing to delete.
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"cannot delete {key}: {error.Message}");
        }
    }

    /// <summary>Deletes what a game was writing when it was killed. What another one writes just now is newer.</summary>
    private void DeleteUnfinished()
    {
        foreach (string file in Directory.GetFiles(folder, $"*{Unfinished}*"))
        {
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > TimeSpan.FromMinutes(1))
            {
                TryDelete(file);
            }
        }
    }

    private bool HasRoom()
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

    private static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It doesn't exist, or the disk is read-only.
        }
    }

    /// <summary>Logs that the disk can't be written to: once, not for each file.</summary>
    private void Complain(Exception error)
    {
        if (!isFailing)
        {
            isFailing = true;
            Log.Warn($"nothing can be kept in {folder}, so it is fetched again the next time: {error.Message}");
        }
    }

    /// <summary>Marks capitals, since some file systems ignore case, and names that some systems reserve for devices.</summary>
    private static string SafeName(string key)
    {
        var name = new StringBuilder(key.Length);
        foreach (byte unit in Encoding.UTF8.GetBytes(key))
        {
            char letter = (char)unit;
            bool plain = char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' || (letter == '.' && name.Length > 0);
            if (char.IsAsciiLetterUpper(letter))
            {
                name.Append('+').Append(char.ToLowerInvariant(letter));
            }
            else if (plain)
            {
                name.Append(letter);
            }
            else
            {
                name.Append(CultureInfo.InvariantCulture, $"%{unit:X2}");
            }
        }

        if (name.Length > LongestName)
        {
            string mark = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key)).AsSpan(0, 8));
            name.Length = LongestName - mark.Length - 1;
            name.Append('~').Append(mark);
        }

        string safe = name.Length == 0 ? "%" : name.ToString();
        return devices.Contains(safe.Split('.')[0]) ? "%" + safe : safe;
    }
}
