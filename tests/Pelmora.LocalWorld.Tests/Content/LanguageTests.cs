/*
 * Holds the English and Russian texts against each other and against the rules they describe.
 * Texts are compared by key: their numbers, placeholders, line breaks and known terms must agree,
 * while the wording stays free. Further tests walk through documents, phrases, small talk and
 * residents, where a line lies under "en" and "ru". Speaker tells from Russian verb endings
 * whether a woman or a man is talking, and AreWords tells whether a text is in the right alphabet.
 * Most checks collect the offending texts and expect an empty list, so that a failure shows them
 * together.
 */
using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Every text in both languages. Its wording is free, as long as both tell the player the same.</summary>
public partial class LanguageTests
{
    /// <summary>What the game calls its own things: English words, and how the Russian ones begin.</summary>
    private static readonly (Regex English, Regex Russian)[] terms =
    [
        .. """
            diamonds=алмаз|распродаж coins=монет furniture=мебел backpack=рюкзак mailbox=почтов password=парол nickname=ник bait=наживк
            rod|rods=удоч lantern|lanterns=фонар pumpkin|pumpkins=тыкв eggs=яйц|яиц|яйк sofa|sofas=диван chair|chairs=стул
            second|seconds=сек|втор minute|minutes=минут hour|hours=час week=недел month=месяц VIP=VIP subscription=подписк
            café=кафе club=клуб beach=пляж park=парк|аквапарк wedding=свад engagement|engaged=помолв level|levels=уров
            luxury=роскош profession|professions=професс shift|shifts=смен hobby=хобби emote|emotes=эмоц duel|duels=дуэл
            trade=обмен potion=зель parcel|parcels=посыл valentine=валентин barman=бармен waitress=официант thread=нит glue=кле nails=гвозд
            cloth=ткан skills=навык prize=приз keys=ключ quest|quests=задани|квест map=карт salary=зарплат materials=материал
            music=музык disk=диск medals=медал recipe|recipes=рецепт moderators=модератор connection=связ|подключ refuse=отказ cancel=отмен
            hug|hugs=обн|объят kiss=поцел dance=танец|\w*танц talk=\w*болт|\w*гов|общ handshake=рук wave=пома|маха present|presents=подар
            hammer=молот palette=палитр trolley=тележ fridge=холодил medicine=лекарств profile=профил|визитк pier|piers=пирс Lumko=Лумко
            books=книг intellect=интеллект stove=плит cooking=кулинар dumbbells=гантел strength=сил instruments=инструмент
            creativity=творчеств units=тумб tidiness=уборк
            """.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(term => term.Split('='))
            .Select(term => (Words($@"\b({term[0]})\b"), Words($@"\b({term[1]})"))),
    ];

    /// <summary>
    /// Shared by the tests of this class, which only read them; a test that changed a text would
    /// disturb the others.
    /// </summary>
    private static readonly JsonObject english = Texts.English;
    private static readonly JsonObject russian = Texts.Russian;

    [Fact]
    public void Both_languages_tell_the_same()
    {
        // A text is listed when its figures differ or when a piece has an English term without its
        // Russian counterpart. The terms are checked in this direction only: "keys" demands a word
        // that begins with "ключ", but "ключ" demands nothing of the English text.
        Assert.Equal([], english.Select(text => (text.Key, Now: text.Value.Text(), Russian: russian.Text(text.Key)))
            .Where(text => Figures(text.Now) != Figures(text.Russian) || Pieces(text.Now, text.Russian).Any(
                piece => terms.Any(term => term.English.IsMatch(piece.English) && !term.Russian.IsMatch(piece.Russian))))
            .Select(text => $"{text.Key}: {text.Now} = {text.Russian}"));
        Assert.All(english, text => AreWords("en", text.Value.Text()));
        Assert.All(russian, text => AreWords("ru", text.Value.Text()));
    }

    /// <summary>A carp that is called a perch: most descriptions begin with what they describe.</summary>
    [Fact]
    public void Nothing_is_called_what_only_the_description_of_something_else_says()
    {
        // Only entries that have a second text under the same key with "Desc" added count as
        // things.
        foreach (JsonObject texts in new[] { english, russian })
        {
            (string Name, string Description)[] things = [.. texts.Where(text => texts.ContainsKey(text.Key + "Desc"))
                .Select(text => (text.Value.Text(), texts.Text(text.Key + "Desc")))];
            // A name is suspicious when its own description lacks it but some other description
            // has it. A name that no description mentions passes, as not all descriptions repeat
            // the name.
            Assert.Equal([], things.Where(thing => !Tells(thing.Description, thing.Name)
                && things.Any(other => Tells(other.Description, thing.Name))));
        }

        static bool Tells(string description, string name) => description.Contains(name, StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void Neighbours_and_documents_speak_the_language_that_they_are_read_in()
    {
        foreach (string document in new[] { "TermsOfService", "PrivacyPolicy" })
        {
            (string en, string ru) = (Page("EN"), Page("RU"));
            AreWords("en", en);
            AreWords("ru", ru);
            // The page title must end with the text that the game shows for this document, so that
            // link and page agree. Case doesn't matter.
            Assert.Contains($"{english.Text(document)}</title>", en, StringComparison.OrdinalIgnoreCase);
            Assert.Contains($"{russian.Text(document)}</title>", ru, StringComparison.OrdinalIgnoreCase);

            string Page(string language) => Encoding.UTF8.GetString(ContentPack.Make($"docs/{document}{language}.html")!);
        }

        JsonObject phrases = Rules.Read("Phrases");
        // Compared without sorting: both languages need the same topics in the same order.
        Assert.Equal(phrases.Object("en")!.Select(topic => topic.Key), phrases.Object("ru")!.Select(topic => topic.Key));
        // The phrases have "ru" at their top, so Spoken returns them as one whole object. From the
        // other two come many small ones, each with the two languages of one line or talk.
        foreach (JsonObject said in new[] { phrases, Neighbourhood.Residents, Rules.Read("SmallTalk") }.SelectMany(Spoken))
        {
            foreach (string language in new[] { "en", "ru" })
            {
                // One line, a short talk, or whole lists of phrases.
                Assert.All(Lines(said[language]!), line => AreWords(language, line));
            }

            // A talk needs as many lines in one language as in the other. The lists of phrases may
            // differ in length; `==` compares references here and recognises them because Spoken
            // hands back the same object.
            Assert.True(said == phrases || Lines(said["en"]!).Count() == Lines(said["ru"]!).Count(), said.ToString());
        }

        // Looks for the objects that hold both languages, at any depth. The arm for "ru" must come
        // first, because the next one matches any object and would walk on into the languages
        // themselves.
        static IEnumerable<JsonObject> Spoken(JsonNode? node) => node switch
        {
            JsonObject words when words.ContainsKey("ru") => [words],
            JsonObject parts => parts.SelectMany(part => Spoken(part.Value)),
            JsonArray list => list.SelectMany(Spoken),
            _ => [],
        };

        // Flattens whatever lies under a language into single lines: {"a":["x","y"],"b":"z"} gives
        // x, y and z.
        static IEnumerable<string> Lines(JsonNode node) => node switch
        {
            JsonObject topics => topics.SelectMany(topic => Lines(topic.Value!)),
            JsonArray list => list.SelectMany(line => Lines(line!)),
            _ => [node.Text()],
        };
    }

    /// <summary>A text may tell how often a quest wants something, and what it brings. "Click somebody twice" is no such number.</summary>
    [Theory]
    [InlineData("en", "two=2 three=3 five=5")]
    [InlineData("ru", "два=2 две=2 двух=2 двоим=2 три=3 трёх=3 троих=3 трижды=3 пять=5")]
    public void A_quest_wants_and_brings_what_its_text_tells(string language, string words)
    {
        // Turns the argument into a table from number words to digits, so "three" and "3" are
        // treated alike below. Russian needs several forms for one number.
        Dictionary<string, string> numbers =
            words.Split(' ').Select(word => word.Split('=')).ToDictionary(word => word[0], word => word[1]);
        // The limit of sweets comes from another catalogue and not from the quest, so it is
        // allowed as a number in any description.
        string sweets = Catalogue.Read("MatchThree/MatchThreeBoxes.json").Text("maxCandies");
        foreach ((string book, string kind) in
            new[] { ("MainQuests", "Main"), ("AdditionalQuests", "Additional"), ("DailyQuests", "Daily"), ("EventQuests", "EventQuest") })
        {
            foreach ((string index, JsonNode? quest) in Rules.All.Object(book)!)
            {
                // The lookbehind takes digits that directly follow a colon, which are number
                // values in the JSON. From "7":{"fish":3} it takes the 3 but not the key 7; a
                // number in quotes isn't taken either.
                string[] meant = [sweets, .. Regex.Matches(quest!.ToJsonString(), @"(?<=:)\d+").Select(number => number.Value)];
                string text = Texts.In(language).Text($"Desc{kind}{index}");
                // Words that are neither digits nor in the table are dropped by the filter, and
                // that is how "twice" gets by. Each remaining number must be one that the quest
                // contains: "Catch three fish" needs a 3 among its values.
                Assert.All(Regex.Matches(text, @"\w+").Select(word => numbers.GetValueOrDefault(word.Value.ToLowerInvariant(), word.Value))
                    .Where(word => char.IsAsciiDigit(word[0])), told => Assert.True(meant.Contains(told), $"{kind} {index}: {text}"));
            }
        }
    }

    /// <summary>In Russian, the verb tells whether a woman or a man speaks. Lines for both have both ways, hers first.</summary>
    [Fact]
    public void Women_and_men_speak_of_themselves_as_such()
    {
        foreach ((_, JsonNode? resident) in Neighbourhood.Residents)
        {
            // Only the opposite gender is an error. A line that doesn't tell who speaks suits
            // anybody, so the check is for "not the other" and not for "the same".
            string other = resident!["gender"].Text() == "GenF" ? "m" : "f";
            Assert.All(Russian(resident), line => Assert.NotEqual(other, Speaker(line)));
        }

        // Small talk is sorted by place and temper, not by gender, so whoever says a line must be
        // able to: it may not give away the speaker.
        Assert.All(Rules.Read("SmallTalk").SelectMany(place => Russian(place.Value!)), line => Assert.Equal("", Speaker(line)));
        string[] phrases =
            [.. Rules.Read("Phrases")["ru"]!.AsObject().SelectMany(topic => topic.Value!.AsArray()).Select(line => line.Text())];
        // Makes sure that there are phrases with two versions; otherwise the next line would only
        // test the neutral ones.
        Assert.Contains(phrases, line => line.Contains('|'));
        // A line with a bar must read "f|m": "я устала|я устал" gives "f" and then "m". Swapped
        // halves, or a half that doesn't tell, fail. A line without a bar must be neutral.
        Assert.All(phrases, line => Assert.Equal(line.Contains('|') ? "f|m" : "", string.Join('|', line.Split('|').Select(Speaker))));
        // Dialogs whose key begins with Maiden may not speak as a man, and the remaining ones may
        // not speak as a woman. Neutral lines pass in both cases.
        Assert.All(russian.Where(text => text.Key.Contains("Dialog")),
            text => Assert.NotEqual(text.Key.StartsWith("Maiden", StringComparison.Ordinal) ? "m" : "f", Speaker(text.Value.Text())));

        static IEnumerable<string> Russian(JsonNode node) =>
            Regex.Matches(Json.Write(node), "\"ru\":(\"[^\"]*\"|\\[[^\\]]*\\])").SelectMany(match => match.Value[5..].Split("\",\""));
    }

    /// <summary>Name plates say the same to every reader, so a Russian name in a sentence would be somebody's second one.</summary>
    [Fact]
    public void Neighbours_and_pets_go_by_the_name_on_their_plate() => Assert.DoesNotMatch(
        """
        "ru":"[^"]*[^.!?:] (?<!зовут )[А-Я]
        """, Json.Write(Neighbourhood.Residents));

    /// <summary>
    /// A parser that lets the last of two equal keys win would hide a lost text. ParseOwn has to
    /// throw instead, and the message must name the key so that it can be found.
    /// </summary>
    [Fact]
    public void A_text_that_is_entered_twice_is_named() => Assert.Contains("Sofa", Assert.Throws<InvalidOperationException>(
        () => Json.ParseOwn("""{"Sofa":"Sofas","Bed":"Beds","Sofa":"Couches"}""", "texts")).Message, StringComparison.Ordinal);

    /// <summary>
    /// English may not have a single Cyrillic letter. Russian needs at least one, or else no
    /// letters beyond "VIP": "VIP 30" passes, "OK" doesn't. Latin words inside a Russian sentence
    /// are allowed.
    /// </summary>
    private static void AreWords(string language, string text) => Assert.True(
        language == "en" ? !Cyrillic().IsMatch(text) : Cyrillic().IsMatch(text) || !text.Replace("VIP", "").Any(char.IsLetter), text);

    /// <summary>Both texts, cut where they list as many things: "books for intellect, the stove for cooking".</summary>
    private static IEnumerable<(string English, string Russian)> Pieces(string english, string russian)
    {
        (string[] one, string[] other) = (english.Split(", "), russian.Split(", "));
        // Cuts only when both texts have the same number of parts and more than three; otherwise
        // the whole texts form one pair. Piece by piece, a term that stands beside the wrong item
        // is noticed, although both whole texts contain it.
        return one.Length > 3 && one.Length == other.Length ? one.Zip(other) : [(english, russian)];
    }

    /// <summary>
    /// Joins the numbers and placeholders such as {0}, sorted because the languages may order them
    /// differently, and appends the number of line breaks. "Level 5" with one line break gives
    /// "51", without it "50".
    /// </summary>
    private static string Figures(string text) =>
        string.Join(' ', Regex.Matches(text, @"\{?\d+\}?").Select(figure => figure.Value).Order()) + text.Count(letter => letter == '\n');

    /// <summary>"f" or "m"; empty when the line doesn't tell.</summary>
    private static string Speaker(string line) =>
        Self().Match(line) is not { Success: true } self ? "" : self.Groups["her"].Success ? "f" : "m";

    /// <summary>
    /// Without CultureInvariant, matching that ignores case could depend on the culture of the
    /// machine, as with the Turkish i.
    /// </summary>
    private static Regex Words(string pattern) => new(pattern, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    [GeneratedRegex(@"\p{IsCyrillic}")]
    private static partial Regex Cyrillic();

    /// <summary>
    /// Three ways to tell: "я" followed by a verb in the past, such a verb followed by "я", or the
    /// word "рад" or "рада". Punctuation in between ends the search, so that the verb belongs to
    /// the same clause; a comma stops only the second way. The group `her` is filled by feminine
    /// endings alone: "я устала" fills it, "я устал" matches without it.
    /// </summary>
    [GeneratedRegex(
        @"\bя\b[^.!?:;]*?\w((?<her>ла|лась)|л|лся)\b|\w((?<her>ла|лась)|л|лся)\b[^.!?,:;]*?\bя\b|\b((?<her>рада)|рад)\b",
        RegexOptions.IgnoreCase)]
    private static partial Regex Self();
}
