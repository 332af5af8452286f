using System.Globalization;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>What neighbours say, in the language of whom they speak to.</summary>
internal static class Phrasebook
{
    private static readonly JsonObject phrases = Rules.Read("Phrases");

    private static readonly (string Topic, string[] Signs)[] signs =
    [
        ("bye", ["bye", "see you", "good night", "пока", "до свидания", "спокойной"]),
        ("hello", ["hello", "hi", "hey", "good morning", "привет", "здравствуй", "добрый", "хай"]),
        ("thanks", ["thank", "thx", "спасибо", "благодар"]),
        ("question", ["?"]),
    ];

    /// <summary>One line about a topic. "{0}" in it is the other one's name; after "|" stands how a man says it.</summary>
    public static string Say(string topic, Player speaker, Player to)
    {
        var lines = (JsonArray)phrases.Object(LanguageOf(to.Account))!.Member(topic)!;
        bool isMotto = topic == "idle" && Random.Shared.Next(3) == 0;
        string[] ways = (isMotto ? Read(speaker.Account.State["status"], to.Account) : NextLine(lines, topic, to)).Split('|');
        return string.Format(CultureInfo.InvariantCulture, speaker.Account.Gender == "GenM" ? ways[^1] : ways[0], to.Account.Nickname);
    }

    /// <summary>What somebody wrote, as this reader sees it: neighbours write in every language.</summary>
    public static string Read(JsonNode? words, Account reader) =>
        words is JsonObject versions ? versions.Text(LanguageOf(reader)) : words.Text();

    public static bool Knows(string topic) => phrases.Object("en")!.ContainsKey(topic);

    /// <summary>The lines of a topic come in turn, whoever says them, so that nobody hears one again before all the others.</summary>
    private static string NextLine(JsonArray lines, string topic, Player to)
    {
        int next = to.LastPhrases.TryGetValue(topic, out int last) ? (last + 1) % lines.Count : Random.Shared.Next(lines.Count);
        to.LastPhrases[topic] = next;
        return lines[next].Text();
    }

    /// <summary>What a line that somebody said is about.</summary>
    public static string TopicOf(string line)
    {
        string text = line.ToLowerInvariant();
        string[] words = text.Split([' ', ',', '.', '!', '?'], StringSplitOptions.RemoveEmptyEntries);
        foreach ((string topic, string[] signs) in signs)
        {
            if (signs.Any(sign => sign.Length > 3 || sign == "?" ? text.Contains(sign, StringComparison.Ordinal) : words.Contains(sign)))
            {
                return topic;
            }
        }

        return "chat";
    }

    private static string LanguageOf(Account account) => phrases.ContainsKey(account.Language) ? account.Language : "en";
}
