using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Pelmora.Stage;

/// <summary>What every server of the game has, from the list in EveryServer.txt.</summary>
internal static class EveryServer
{
    private static readonly ILookup<string, string> lines = ReadList();
    private static readonly Regex files = Any(Files("Files"));
    private static readonly Regex texts = Any(lines["Texts"].SelectMany(line => line.Split('|')));
    private static readonly HashSet<string> goods = [.. Files("Goods")];
    private static readonly HashSet<string> state = [.. Words("State")];
    private static readonly HashSet<string> place = [.. Words("Place")];
    private static readonly Dictionary<string, HashSet<string>> data = Messages("Data");
    private static readonly Dictionary<string, HashSet<string>> multiplayer = Messages("Multiplayer");

    /// <summary>Those with a name of their own come first: others tell only the folder.</summary>
    private static readonly (Regex Address, string Pictures)[] sheets =
    [
        .. lines["Sheets"].Select(line => line.Split(' ')).GroupBy(words => words[0], words => words[1..])
            .OrderBy(sheet => sheet.Key.Contains('<'))
            .Select(sheet => (Any([sheet.Key]), string.Join(' ', sheet.SelectMany(names => names)))),
    ];

    /// <summary>The addresses of the catalogues.</summary>
    public static IEnumerable<string> Catalogues => Files("Files").Where(
        name => Path.GetExtension(name) == ".json" && !name.Contains('*') && !name.StartsWith("Localization/", StringComparison.Ordinal));

    /// <summary>Is there a file at an address? Goods, people and stickers may have names that only the server itself knows.</summary>
    public static bool HasFile(string address, Func<string, bool> isNamed)
    {
        if (files.IsMatch(address))
        {
            return true;
        }

        string sheet = address[..address.LastIndexOf('.')];
        return address[sheet.Length..] is ".crn" or ".xml" && Find(sheet) is var (match, _)
            && (!match.Groups["name"].Success || goods.Contains(sheet) || isNamed(match.Groups["name"].Value));
    }

    /// <summary>Takes all pictures out of a sheet's list that only some servers have.</summary>
    public static void Thin(XElement list, string address)
    {
        if (Find(address[..address.LastIndexOf('.')]) is var (match, pictures))
        {
            Regex known = Any(Regex.Replace(pictures, "<(.+?)>", word => match.Groups[word.Groups[1].Value].Value).Split(' '));
            list.Elements().Where(sprite => !known.IsMatch(Path.ChangeExtension((string?)sprite.Attribute("name"), null) ?? "")).Remove();
        }
    }

    /// <summary>Takes all texts out of a language's file that only some servers have.</summary>
    public static void Thin(Json language) => Keep(language, texts.IsMatch);

    /// <summary>Takes all out of a message that only some servers send. False: they don't send it at all.</summary>
    public static bool Thin(Json message, bool isMultiplayer)
    {
        Dictionary<string, HashSet<string>> known = isMultiplayer ? multiplayer : data;
        if (!known.TryGetValue(message.TextOf("command"), out HashSet<string>? members))
        {
            return false;
        }

        Keep(message, name => members.Contains(name) || known["*"].Contains(name));
        Keep(message.Find("initializationData"), state.Contains);
        Keep(message.Find("locationData"), place.Contains);
        return true;
    }

    private static void Keep(Json? values, Func<string, bool> isKnown)
    {
        foreach (string name in values?.Names.Where(name => !isKnown(name)).ToArray() ?? [])
        {
            values!.Remove(name);
        }
    }

    private static (Match Match, string Pictures)? Find(string sheet)
    {
        foreach ((Regex address, string pictures) in sheets)
        {
            if (address.Match(sheet) is { Success: true } match)
            {
                return (match, pictures);
            }
        }

        return null;
    }

    private static ILookup<string, string> ReadList()
    {
        using var reader = new StreamReader(typeof(EveryServer).Assembly.GetManifestResourceStream("EveryServer.txt")!);
        string section = "";
        return reader.ReadToEnd().Split('\n')
            .Select(line => (Section: section = line.StartsWith("# ", StringComparison.Ordinal) ? line[2..] : section, Line: line))
            .Where(entry => entry.Line is not ("" or ['#' or ';', ..])).ToLookup(entry => entry.Section, entry => entry.Line);
    }

    private static IEnumerable<string> Words(string section) => lines[section].SelectMany(line => line.Split(' '));

    /// <summary>The entries of a section whose lines each begin with a folder.</summary>
    private static IEnumerable<string> Files(string section) =>
        from line in lines[section]
        let words = line.Split(' ')
        from name in words[1..]
        select words[0] == "." ? name : $"{words[0]}/{name}";

    private static Dictionary<string, HashSet<string>> Messages(string section) => lines[section]
        .Select(line => line.Split(':')).GroupBy(line => line[0], line => line[1].Split(' '))
        .ToDictionary(message => message.Key, message => message.SelectMany(members => members).ToHashSet());

    /// <summary>Finds any of some names. "#" stands for a number, "*" for anything, and angle brackets for a word.</summary>
    private static Regex Any(IEnumerable<string> names) => new(
        $"^(?:{string.Join('|', names.Select(name => Regex.Replace(
            Regex.Escape(name).Replace(@"\*", ".*", StringComparison.Ordinal).Replace(@"\#", @"\d+", StringComparison.Ordinal),
            "<(.+?)>", "(?<$1>[^/]+)")))})$", RegexOptions.CultureInvariant);
}
