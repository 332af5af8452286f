using System.Globalization;
using System.Text.RegularExpressions;

namespace Pelmora.LocalWorld;

/// <summary>What neighbours say, in the language of whom they speak to.</summary>
internal static class Phrasebook
{
    /// <summary>For so many seconds nobody says again what a player here has heard.</summary>
    private const int Remembered = 30 * 60;

    /// <summary>Here ends what somebody says, or a part of it.</summary>
    private const string End = @"(?=\s*([,.!?)]|$))";

    private static readonly JsonObject phrases = Rules.Read("Phrases");
    private static readonly JsonObject smallTalk = Rules.Read("SmallTalk");

    /// <summary>The first that fits counts. Whole words only, and some only at the end of a sentence: «пока» is also a “while”.</summary>
    private static readonly (string Topic, Regex Signs)[] signs =
    [
        ("bye", Sign($"bye|goodbye|good night|(?<=^|[.!,] ?)see you|пока{End}|до (свидания|встречи|завтра)|(спокойной|доброй) ночи")),
        ("how are you", Sign($"how are (you|things)|how('s| is) it going|and you{End}")),
        ("how are you", Sign($"как (твои |ваши |у тебя )?дела|как (жизнь|настроение)|(как ты|а ты|а у тебя){End}")),
        ("hello", Sign("hello|hi|hey|good (morning|evening)|nice to (see|meet) you|привет(ик)?|здравствуй(те)?|добр(ый|ое|ого)|хай")),
        ("question", new(@"\?")),
        ("fine", Sign($"(fine|good|great|not bad|неплохо|нормально|хорошо|отлично){End}")),
        ("thanks", Sign(@"thank\w*|thx|спасибо|благодар\w*")),
    ];

    /// <summary>An answer or a courtesy. It is heard again only after all others about the same topic.</summary>
    public static string Answer(string topic, Player to) =>
        phrases.Object(LanguageOf(to.Account)).Items(topic).Select(line => line.Text()).Shuffle()
            .MinBy(line => LastHeard(line, to.Place!))!;

    /// <summary>
    /// Something to say to nobody in particular, in the speaker's own temper: about the place, about oneself or about anything. Every
    /// second line of it is somebody else's. Null if the players here have heard it all lately.
    /// </summary>
    public static string[]? Remark(Player speaker, Player to, bool hasPartner, long now)
    {
        Place place = to.Place!;
        JsonObject resident = Neighbourhood.Residents.Object(speaker.Id)!;
        string temper = resident.Text("temper");
        bool isGuest = place.Name == "Home" && place.Owner != speaker.Account;
        JsonNode?[] here = [.. isGuest ? [] : smallTalk.Object(place.Name).Items(temper)];
        JsonNode?[] anywhere = [resident["status"], .. resident.Items("says"), .. smallTalk.Object("anywhere").Items(temper)];
        return (Random.Shared.Next(3) > 0 ? here.Shuffle().Concat(anywhere.Shuffle()) : anywhere.Shuffle().Concat(here.Shuffle()))
            .Select(remark => (remark as JsonObject).Member(LanguageOf(to.Account)))
            .Select(words => words is JsonArray talk ? talk.Select(line => line.Text()).ToArray() : [words.Text()])
            .FirstOrDefault(lines => (hasPartner || lines.Length == 1) && lines.All(line => LastHeard(line, place) < now - Remembered));
    }

    /// <summary>How somebody says a line: "{0}" in it is the other one's name, and after "|" stands how a man says it.</summary>
    public static string Spoken(string line, Player speaker, Player to)
    {
        string[] ways = line.Split('|');
        return string.Format(CultureInfo.InvariantCulture, speaker.Account.Gender == "GenM" ? ways[^1] : ways[0], to.Account.Nickname);
    }

    /// <summary>What somebody wrote, as this reader sees it: neighbours write in every language.</summary>
    public static string Read(JsonNode? words, Account reader) =>
        words is JsonObject versions ? versions.Text(LanguageOf(reader)) : words.Text();

    /// <summary>What a line that somebody said is about.</summary>
    public static string TopicOf(string line) => signs.FirstOrDefault(sign => sign.Signs.IsMatch(line)).Topic ?? "chat";

    private static Regex Sign(string words) => new($@"\b({words})\b", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    private static long LastHeard(string line, Place place) => place.People.Max(player => player.Heard.GetValueOrDefault(line));

    private static string LanguageOf(Account account) => phrases.ContainsKey(account.Language) ? account.Language : "en";
}
