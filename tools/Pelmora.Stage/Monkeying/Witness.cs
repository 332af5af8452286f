/*
 * Compares what several monkeys see of one place, by way of files in a shared folder. Differences
 * writes this player's sights to its own file, reads the others' recent files, and hands both
 * sides to ByName and Compare. The first line of a file names the place, and files from elsewhere
 * are passed over.
 */
namespace Pelmora.Stage;

/// <summary>Tells the other monkeys in the same place what this one sees, and compares it with what they see.</summary>
internal sealed class Witness(MonkeyOptions options)
{
    private const string Ending = ".seen";
    private const double SecondsOfUse = 3;

    private string Own => Path.Combine(options.Folder, options.Player + Ending);

    public List<string> Differences()
    {
        if (WayHome.IsTravelling || GameManager.instance.isoEngine is null)
        {
            return [];
        }

        string[] sights = [Whereabouts.ID, .. Sights.All()];
        // Written under another ending and then moved, so that another monkey's search for
        // "*.seen" doesn't meet a half-written list.
        File.WriteAllLines(Own + ".new", sights);
        File.Move(Own + ".new", Own, overwrite: true);
        var differences = new List<string>();
        foreach (string file in Directory.GetFiles(options.Folder, "*" + Ending).Where(file => file != Own))
        {
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(file) < TimeSpan.FromSeconds(SecondsOfUse)
                && File.ReadAllLines(file) is [var place, ..] theirs && place == Whereabouts.ID)
            {
                differences.AddRange(Compare(ByName(sights), ByName(theirs), Path.GetFileNameWithoutExtension(file)));
            }
        }

        return differences;
    }

    /// <summary>
    /// Skips the place, then cuts at the first two bars: "a|b|c|d" becomes the name "a b" with the
    /// value "c|d". Two lines with the same name would make ToDictionary throw.
    /// </summary>
    private static Dictionary<string, string> ByName(string[] sights) =>
        sights[1..].Select(static line => line.Split('|', 3)).Where(static parts => parts.Length == 3)
            .ToDictionary(static parts => $"{parts[0]} {parts[1]}", static parts => parts[2]);

    private IEnumerable<string> Compare(Dictionary<string, string> own, Dictionary<string, string> theirs, string other)
    {
        // Bodies and furniture are seen only by those who are in the same room.
        bool isSameRoom = own.Keys.Any(name => IsInRoom(name) && theirs.ContainsKey(name));
        // A name that one side lacks has null there. Two differing values are told whatever the
        // name.
        return from name in own.Keys.Union(theirs.Keys)
               let pair = (Own: own.GetValueOrDefault(name), Theirs: theirs.GetValueOrDefault(name))
               where pair.Own != pair.Theirs
               where (pair.Own is not null && pair.Theirs is not null) || (IsInRoom(name) ? isSameRoom : !IsForOne(name))
               select $"{name}: {options.Player} sees \"{pair.Own}\", {other} \"{pair.Theirs}\"";
    }

    private static bool IsInRoom(string name) => name[1] == ':';

    /// <summary>The own badges aren't told to their owner in the same way.</summary>
    private static bool IsForOne(string name) =>
        name.EndsWith(" subscriptions", StringComparison.Ordinal) || name.EndsWith(" friends", StringComparison.Ordinal);
}
