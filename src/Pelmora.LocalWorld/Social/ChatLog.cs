using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>
/// The last lines said in each place, for moderators who look into a complaint. They also lie in a file, since the complaint may come
/// after the world has changed hands.
/// </summary>
internal sealed class ChatLog
{
    private const int LinesKept = 60;

    /// <summary>With so many lines that are too old the file is written anew.</summary>
    private const int MostOldLines = 2000;

    private readonly Dictionary<string, Queue<string>> lines = new(StringComparer.Ordinal);
    private readonly string path;
    private int written;

    public ChatLog(string folder)
    {
        path = Path.Combine(folder, "chat.log");
        Try(() =>
        {
            foreach (string[] entry in File.ReadLines(path).Select(line => line.Split('\t', 2)).Where(entry => entry.Length == 2))
            {
                Keep(entry[0], entry[1]);
            }
        });
        Try(WriteAnew);
    }

    public void Keep(Place place, Player speaker, string text)
    {
        // The chat shows the machine's own time, and complaints name it.
        string clock = DateTime.Now.ToString("HH:mm:ss", CultureInfo.InvariantCulture);

        // The moderators' window drops words in angle brackets, which would let anybody hide an insult from them.
        string words = text.ReplaceLineEndings(" ").Replace('<', '‹').Replace('>', '›');
        string line = $"{clock} {speaker.Account.Nickname} <{speaker.Id}>: {words}";
        Keep(place.Id, line);
        Try(() =>
        {
            File.AppendAllText(path, $"{place.Id}\t{line}\n");
            if (++written > MostOldLines + (lines.Count * LinesKept))
            {
                WriteAnew();
            }
        });
    }

    public string Of(string placeId) => lines.TryGetValue(placeId, out Queue<string>? said) ? string.Join('\n', said) : "";

    private void Keep(string placeId, string line)
    {
        if (!lines.TryGetValue(placeId, out Queue<string>? said))
        {
            lines[placeId] = said = new Queue<string>();
        }

        said.Enqueue(line);
        if (said.Count > LinesKept)
        {
            said.Dequeue();
        }
    }

    private void WriteAnew()
    {
        written = 0;
        Disk.Replace(path, file =>
        {
            foreach ((string placeId, Queue<string> said) in lines)
            {
                foreach (string line in said)
                {
                    file.WriteLine($"{placeId}\t{line}");
                    written++;
                }
            }
        });
    }

    /// <summary>There may be no file yet, or no room for one: then a complaint finds what was said since this world began.</summary>
    private static void Try(Action change)
    {
        try
        {
            change();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
        }
    }
}
