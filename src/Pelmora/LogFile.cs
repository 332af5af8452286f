using System.Globalization;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora;

/// <summary>
/// Keeps what happens in a run in a file; of a long run the last part, in two files. The terminal only tells what went wrong.
/// </summary>
internal sealed class LogFile : IDisposable
{
    private const int LongestFile = 2 << 20;

    private readonly Lock gate = new();
    private readonly string path;
    private StreamWriter? file;

    public LogFile(string folder, string player)
    {
        path = Path.Combine(folder, GameSettings.FileOf(player, "pelmora.log"));
        try
        {
            // It holds what was said in the chat.
            OwnerOnly.CreateFolder(folder);
            Try(() => File.Delete(path + ".old"));
            Open();
        }
        catch (Exception failure) when (IsOfDisk(failure))
        {
            Console.Error.WriteLine("There is no log of this run: " + failure.Message);
        }
    }

    public void Write(string line)
    {
        lock (gate)
        {
            try
            {
                if (file?.BaseStream.Length > LongestFile)
                {
                    // If somebody reads the older part, what follows replaces the newer one.
                    Try(() =>
                    {
                        file.Dispose();
                        File.Move(path, path + ".old", overwrite: true);
                    });
                    Open();
                }

                file?.WriteLine($"{DateTime.Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture)} {line}");
            }
            catch (Exception failure) when (IsOfDisk(failure) || failure is ObjectDisposedException)
            {
                // The disk is full, or the run is over. The game goes on.
            }
        }

        if (line.StartsWith("error in ", StringComparison.Ordinal))
        {
            Console.Error.WriteLine(line.Split('\n')[0].TrimEnd());
        }
    }

    private void Open() => file = new StreamWriter(OwnerOnly.CreateFile(path)) { AutoFlush = true };

    public void Dispose()
    {
        lock (gate)
        {
            Try(() => file?.Dispose());
        }
    }

    /// <summary>The game needs no log: a full disk or a file that is in use doesn't matter.</summary>
    private static void Try(Action act)
    {
        try
        {
            act();
        }
        catch (Exception failure) when (IsOfDisk(failure))
        {
        }
    }

    private static bool IsOfDisk(Exception failure) => failure is IOException or UnauthorizedAccessException;
}
