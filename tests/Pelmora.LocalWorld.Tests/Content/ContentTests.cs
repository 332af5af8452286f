/*
 * Checks what the local server hands out by address: game files under the folder of each social
 * network, the manifest with file sizes, shops and documents. Apart from the last test, which
 * reads the texts and rules directly, each test starts a TestWorld of its own, asks it over HTTP
 * and lets `await using` take it down. Get brings the body as text, while Ask brings the whole
 * response where the status or raw bytes matter. Tests about the disk first let the world stop,
 * alter its content folder, which lies beside the accounts folder, and then ask again.
 */
using System.Net;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class ContentTests
{
    /// <summary>
    /// The rows mix single and doubled slashes because both forms have to lead to the same kind of
    /// file. The second value is only a piece of the body, so the rest of a file can change without
    /// breaking the row.
    /// </summary>
    [Theory]
    [InlineData("/ssd/appVersionPL.json", "show_update")]
    [InlineData("//ssd//VK//Pelmora//Localization//localizedText_en.json", "Accept")]
    [InlineData("/ssd/OK/Pelmora/Shops/ClothesShop.json", "Top")]
    [InlineData("//ssd//GP//Pelmora//Shops//FurnitureShop.json", "Sofa")]
    [InlineData("/ssd/FB/Pelmora/Shops/Events/ShopEaster2023.json", "clothes")]
    [InlineData("/docs/TermsOfServiceEN.html", "<html")]
    [InlineData("//ssd//VK//Pelmora//Furniture//Sofa//Sofa3.xml", "Sofa.png")]
    [InlineData("//ssd//VK//Pelmora//Clothes//Hair//GenF_Hair3.xml", "SubTexture")]
    public async Task Files_lie_under_the_address_of_each_network(string address, string part)
    {
        await using TestWorld test = await TestWorld.Start();
        Assert.Contains(part, await test.Get(address), StringComparison.Ordinal);
    }

    /// <summary>
    /// Besides plain dots, the rows try them percent-encoded: %2e is a dot, %2f a slash and %5c a
    /// backslash. The others ask for an unknown network, an unknown file, an account and the bare
    /// root. A refusal has to be NotFound; another error status fails too.
    /// </summary>
    [Theory]
    [InlineData("/ssd/VK/Pelmora/../../../accounts/x.json")]
    [InlineData("/ssd/VK/Pelmora/%2e%2e/%2e%2e/salt.key")]
    [InlineData("/ssd/VK/Pelmora/..%2f..%2fsalt.key")]
    [InlineData("/ssd/VK/Pelmora/..%5c..%5csalt.key")]
    [InlineData("/ssd/XX/Pelmora/Shops/Sale.json")]
    [InlineData("/ssd/VK/Pelmora/Nobody/Knows.json")]
    [InlineData("/accounts/100000101.json")]
    [InlineData("/")]
    public async Task Nothing_else_can_be_reached(string address)
    {
        await using TestWorld test = await TestWorld.Start();
        Assert.Equal(HttpStatusCode.NotFound, (await test.Ask(address)).StatusCode);
    }

    [Fact]
    public async Task The_manifest_tells_true_sizes_and_a_second_start_changes_nothing()
    {
        await using TestWorld test = await TestWorld.Start();
        string address = "/ssd/VK/Pelmora/Furniture/Chair/Chair2.crn";
        // Taken as bytes, since the manifest counts bytes and decoding a picture as text would
        // change its length.
        byte[] picture = await (await test.Ask(address)).Content.ReadAsByteArrayAsync();
        string manifest = await test.Get("/ssd/VK/Pelmora/cacheControlCRN.json");
        Assert.Equal(picture.Length, (int)JsonNode.Parse(manifest)!["Chair2.crn"]!["size"]!);

        await test.StartAgain();
        // Compares the whole text, so a different order of entries after the restart fails as much
        // as a different size.
        Assert.Equal(manifest, await test.Get("/ssd/VK/Pelmora/cacheControlCRN.json"));
    }

    [Fact]
    public async Task A_drawing_that_the_disk_has_damaged_is_drawn_again()
    {
        await using TestWorld test = await TestWorld.Start();
        // This first request is needed to get the list drawn and kept; without it there would be
        // no file to damage below.
        string list = await test.Get("/ssd/VK/Pelmora/Furniture/Sofa/Sofa3.xml");
        await test.StopAndChange(static accounts =>
        {
            // Single throws unless exactly one such file exists, which also proves that the
            // request above left its result on the disk.
            string path = Directory.GetFiles(Path.Combine(accounts, "..", "content"), "Sofa3.xml", SearchOption.AllDirectories).Single();
            byte[] file = File.ReadAllBytes(path);
            // Flips the lowest bit of one byte, so 0x41 would become 0x40. The length stays the
            // same, and a check of the size alone wouldn't notice. The file must have at least 21
            // bytes.
            file[20] ^= 1;
            File.WriteAllBytes(path, file);
        });
        Assert.Equal(list, await test.Get("/ssd/VK/Pelmora/Furniture/Sofa/Sofa3.xml"));
    }

    /// <summary>A client fetches a file again at its next start when the manifest didn't name it the first time.</summary>
    [Fact]
    public async Task The_first_manifest_names_what_the_neighbours_wear()
    {
        await using TestWorld test = await TestWorld.Start(s => s with { Neighbours = true });
        // Read before anybody signs in, because the names have to be there already when a client
        // fetches its first manifest.
        JsonNode manifest = JsonNode.Parse(await test.Get("/ssd/VK/Pelmora/cacheControlCRN.json"))!;
        await using Client ann = await test.SignIn("ann");
        // The look of a person is a text that holds JSON itself, hence the second Parse. Each part
        // of it is a list whose first entry is the name of the item.
        string[] worn = [.. ann.State["topUsers"]!.AsObject()
            .SelectMany(person => JsonNode.Parse(Client.Text(person.Value, "look"))!.AsObject())
            .Select(part => part.Value![0]!.ToString())];
        // Assert.All passes on an empty list, so this makes sure that there is enough to look at.
        Assert.True(worn.Length > 50);
        Assert.All(worn, item => Assert.NotNull(manifest[item + ".crn"]));
    }

    [Fact]
    public async Task What_cannot_be_kept_on_the_disk_is_served_all_the_same()
    {
        // Nothing is asked for before the change: WriteAllText couldn't put a file at this path if
        // a folder of that name already stood there.
        await using TestWorld test = await TestWorld.Start();

        // A file where a folder has to be.
        await test.StopAndChange(static accounts =>
            File.WriteAllText(Path.Combine(Directory.GetDirectories(Path.Combine(accounts, "..", "content")).Single(), "Furniture"), ""));
        // Asking twice shows that the first failure to write doesn't spoil the next answer, and
        // gives the log a chance to repeat itself.
        for (int i = 0; i < 2; i++)
        {
            Assert.Contains("Sofa.png", await test.Get("/ssd/VK/Pelmora/Furniture/Sofa/Sofa3.xml"), StringComparison.Ordinal);
        }

        // Exactly one line for two requests: the trouble is told, but not again with each drawing.
        Assert.Single(test.Log, static line => line.StartsWith("drawings can't be kept", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Every_shelf_of_a_shop_has_more_than_a_page_and_something_of_each_kind()
    {
        await using TestWorld test = await TestWorld.Start();
        var clothes = JsonNode.Parse(await test.Get("/ssd/VK/Pelmora/Shops/ClothesShop.json"))!.AsObject();
        foreach (string category in new[] { "Top", "Pants", "Shoes", "Hair", "Hat", "Eye", "Neck", "Tail" })
        {
            JsonObject shelf = clothes[category]!.AsObject();
            foreach (string gender in new[] { "GenF", "GenM" })
            {
                // An offer belongs to a gender when its key contains GenF or GenM; items for
                // everybody carry neither and don't help to fill the shelf.
                JsonNode[] offers =
                    [.. shelf.Where(item => item.Key.Contains(gender, StringComparison.Ordinal)).Select(item => item.Value!)];
                Assert.True(offers.Length >= 12, category + " has too little for " + gender);
                // Both currencies must occur and no third one may. Sorting makes the order on the
                // shelf irrelevant.
                Assert.Equal(["D", "G"], offers.Select(offer => offer[0]!.ToString()).Distinct().Order());
                Assert.Contains(offers, offer => offer.AsArray().Count == 3);
            }
        }

        Assert.All(JsonNode.Parse(await test.Get("/ssd/VK/Pelmora/Shops/FurnitureShop.json"))!.AsObject(), shelf =>
        {
            JsonObject offers = shelf.Value!.AsObject();
            Assert.True(offers.Count >= 12, shelf.Key + " has too little");
            Assert.Equal(["D", "G"], offers.Select(offer => offer.Value![0]!.ToString()).Distinct().Order());
        });

        JsonNode sale = JsonNode.Parse(await test.Get("/ssd/VK/Pelmora/Shops/Sale.json"))!;
        string[] sold = [.. clothes.SelectMany(shelf => shelf.Value!.AsObject()).Select(item => item.Key)];
        // An empty sale would let the next check pass without comparing anything.
        Assert.NotEmpty(sale["ClothesShop"]!.AsObject());
        Assert.All(sale["ClothesShop"]!.AsObject(), item => Assert.Contains(item.Key, sold));
    }

    [Fact]
    public void Both_languages_have_words_for_every_quest_talk_and_thing()
    {
        JsonObject english = Texts.English;
        JsonObject russian = Texts.Russian;
        // Sorted keys are compared, so the two files may list their texts in different orders, but
        // neither may have a key that the other lacks.
        Assert.Equal(english.Select(text => text.Key).Order(), russian.Select(text => text.Key).Order());

        // Names and numbers follow some texts, and the blank before them is the text's.
        Assert.All(english, text => Assert.Equal(text.Value!.ToString().EndsWith(' '), russian.Text(text.Key).EndsWith(' ')));

        // Collects the keys that rules and catalogues refer to, so that one check at the end can
        // name each key without words.
        var needed = new List<string>();
        foreach ((string book, string kind) in
            new[] { ("MainQuests", "Main"), ("AdditionalQuests", "Additional"), ("DailyQuests", "Daily"), ("EventQuests", "EventQuest") })
        {
            foreach ((string index, JsonNode? quest) in Rules.All[book]!.AsObject())
            {
                // The key is made of the kind and the index: quest 7 of MainQuests needs
                // TitleMain7 and DescMain7. The kind isn't always the book's name without its
                // ending, as EventQuests goes with EventQuest.
                needed.AddRange([$"Title{kind}{index}", $"Desc{kind}{index}"]);
                needed.AddRange(quest!["needs"]!.AsObject().SelectMany(needs => needs.Value!.AsObject()).Select(need => need.Key));
            }
        }

        // Searching the written JSON finds ids and names at any depth. The pattern allows no blank
        // around the colon, which suits the compact form that ToJsonString writes by default.
        needed.AddRange(
            Regex.Matches(Rules.All["Dialogs"]!.ToJsonString(), "\"(?:id|name)\":\"([^\"]+)\"").Select(page => page.Groups[1].Value));
        needed.AddRange(Catalogue.Read("RulesForThings.json").SelectMany(thing => new[] { thing.Key, thing.Key + "Desc" }));
        needed.AddRange(Catalogue.Read("Shops/AnimationsPrice.json").Select(emote => emote.Key));
        Assert.All(needed, key => Assert.True(english.Text(key).Length > 0 && russian.Text(key).Length > 0, key));
    }
}
