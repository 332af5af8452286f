/*
 * Checks that the editable tables of the game fit together: names used in quests, shops, prizes,
 * recipes, dialogs and residents must exist where they are looked up. Numbers are tested for their
 * relation to each other and not for fixed amounts, so that an owner can change prices freely.
 * Rules, catalogues and residents are read directly, without a running world. Most tests gather
 * names from several tables, remove those that are known and expect nothing to remain. Quests
 * joins the four quest books for them, and Entries turns a table into its objects.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Pelmora.Artwork.People;
using Pelmora.Artwork.Rooms;
using Pelmora.LocalWorld.Catalogues;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>The lists that an owner edits: prices and amounts are free, but what one of them names has to be there in the others.</summary>
public class TableTests
{
    [Fact]
    public void Every_thing_that_is_given_sold_or_asked_for_is_a_thing()
    {
        JsonObject things = Catalogue.Read("RulesForThings.json");
        // Collects the names from wherever the rules and catalogues mention a thing. Some tables
        // have the name as a key, others as a value or in a "name" member, hence the different
        // selections. A new table that gives or asks for things needs a line here to be checked.
        string[] named =
        [
            .. Quests.SelectMany(quest => quest.Object("needs").Object("things")!).Select(thing => thing.Key),
            .. Quests.SelectMany(quest => Entries(quest.Object("rewards").Object("things"))).Select(prize => prize.Text("name")),
            .. Rules.All.Object("FishingGameChance")!.SelectMany(bites => bites.Value!.AsObject()).Select(fish => fish.Value.Text()),
            .. Entries(Rules.All.Object("FindTwoSizePriceRewards")).SelectMany(board => board.Object("rewards")!)
                .Select(prize => prize.Value.Text()),
            .. Entries(Rules.All.Object("ProfessionsConditions")).SelectMany(career => Entries(career.Object("conditions")))
                .SelectMany(step => step.Object("thing")!).Select(thing => thing.Key),
            .. Rules.All.Object("PotionsShop")!.Select(potion => potion.Key),
            .. Entries(Rules.NewPlayer.Object("mailbox")).SelectMany(parcel => parcel.Object("gift")!).Select(thing => thing.Key),
            .. Entries(Catalogue.Read("Shops/PetAccessories.json")).Select(thing => thing.Text("name")),
            .. Catalogue.Read("Shops/ThingsPrice.json").Select(thing => thing.Key),
            .. Catalogue.Read("ThingsToAskFor.json").Select(thing => thing.Key),
            .. Catalogue.Read("Boxes.json").Select(box => box.Key),
            .. RecipeFiles.All().SelectMany(hobby => hobby.Value!.AsArray()).SelectMany(recipe => (recipe as JsonObject).Items("needs"))
                .Select(need => (need as JsonObject).Text("name")),
        ];
        // What is left are names without an entry in RulesForThings.json, each listed once.
        Assert.Equal([], named.Where(name => !things.ContainsKey(name)).Distinct());

        // What can be done with it: potions are drunk, boxes opened, and everything can be given away.
        Assert.Equal(Rules.All.Object("PotionsShop")!.Select(potion => potion.Key).Order(), With("Apply"));
        // BoxHandmade can be opened although it isn't listed in Boxes.json, so it is added by
        // hand. Both sides are sorted, as With sorts its result too.
        Assert.Equal(Catalogue.Read("Boxes.json").Select(box => box.Key).Append("BoxHandmade").Order(), With("Open"));
        Assert.Equal(things.Select(thing => thing.Key).Order(), With("Send"));
        // Two offers with the same name would be told apart by nothing, so a name may occur only
        // once.
        Assert.Distinct(Entries(Catalogue.Read("Shops/PetAccessories.json")).Select(thing => thing.Text("name")));
        Assert.All(Catalogue.Read("Boxes.json"), box => Assert.Equal(box.Key, (box.Value as JsonObject).Text("Image")));
        // The boxes to be won in the match-three game must be the same set as those that can be
        // opened, with none left over on either side.
        Assert.Equal(Catalogue.Read("Boxes.json").Select(box => box.Key).Order(),
            Catalogue.Read("MatchThree/MatchThreeBoxes.json").Items("Boxes").Select(box => box.Text()).Order());

        // Only the exact text "y" counts as yes. The sorted result lets callers compare it with
        // other sorted lists.
        IEnumerable<string> With(string use) =>
            things.Where(thing => (thing.Value as JsonObject).Text(use) == "y").Select(thing => thing.Key).Order();
    }

    [Fact]
    public void Clothes_are_of_their_kind_and_fit_who_gets_them()
    {
        // Brings clothes from different tables into one shape, so that the two checks at the end
        // hold for them alike. For quests the gender is written beside the prize; for residents it
        // is the gender of the wearer.
        List<(string Gender, string Category, string Name)> clothes =
        [
            .. Quests.SelectMany(quest => Entries(quest.Object("rewards").Object("clothes")))
                .Select(prize => (prize.Text("gender"), prize.Text("category"), prize.Text("name"))),
            .. Entries(Neighbourhood.Residents).SelectMany(
                resident => resident.Object("extra")!.Select(part => (resident.Text("gender"), part.Key, part.Value.Text()))),
        ];
        JsonObject choice = Catalogue.Read("CharacterCreation/CharacterCreation.json");
        foreach (string gender in new[] { Wardrobe.Women, Wardrobe.Men })
        {
            // A calendar day lists clothes by gender, with the category first and the name second.
            // Days that give something else yield no items and are dropped before these positions
            // are read.
            clothes.AddRange(Entries(Rules.All.Object("CalendarEntriesExtended2020")).SelectMany(Entries)
                .Select(day => day.Object("clothes").Items(gender)).Where(prize => prize.Count > 0)
                .Select(prize => (gender, prize[0].Text(), prize[1].Text())));

            // What a newcomer wears at first can be chosen again.
            Assert.All(Catalogue.Read($"Default{gender}.json"), part =>
            {
                // The name must contain the gender of the file it stands in, and the next line
                // requires it among the choices for the same part of the body.
                Assert.Contains(gender, part.Value![0].Text());
                Assert.Contains(part.Value[0].Text(), choice.Object(part.Key)!);
            });
        }

        // A name must begin with the gender it is meant for and an underscore, or with the prefix
        // for everybody. For women, GenF_Hair3 passes and GenM_Hair3 is listed.
        Assert.Equal([], clothes.Where(item => !item.Name.StartsWith(item.Gender + "_", StringComparison.Ordinal)
            && !item.Name.StartsWith(Wardrobe.Everybody, StringComparison.Ordinal)));
        JsonObject shop = Catalogue.Read("Shops/ClothesShop.json");
        // Looks under the stated category only: a hat that is listed as shoes is reported even
        // though the shop has it.
        Assert.Equal([], clothes.Where(item => shop.Object(item.Category).Member(item.Name) is null));
    }

    /// <summary>Whatever a quest gives lies on a shelf or in the book of a hobby, under the kind that it is said to be.</summary>
    [Fact]
    public void Quests_give_furniture_and_recipes_that_exist()
    {
        JsonObject shop = Catalogue.Read("Shops/FurnitureShop.json");
        JsonObject hobbies = RecipeFiles.All();
        Assert.All(Prizes("furniture"), prize => Assert.NotNull(shop.Object(prize.Text("category")).Member(prize.Text("name"))));
        // The category of a recipe prize is the hobby, and its name is that of the thing made. The
        // recipe is found by its result, since that is what the prize names.
        Assert.All(Prizes("recipes"), prize => Assert.Contains(hobbies.Items(prize.Text("category")),
            recipe => (recipe as JsonObject).Object("result").Text("name") == prize.Text("name")));

        static IEnumerable<JsonObject> Prizes(string kind) => Quests.SelectMany(quest => Entries(quest.Object("rewards").Object(kind)));
    }

    /// <summary>A favour that two talks offer, or none, leaves a gap in somebody's story.</summary>
    [Fact]
    public void Each_favour_is_offered_once_by_whoever_it_is_for_and_in_its_own_words()
    {
        // Dialogs holds two kinds of entries: talks under the speaker's key, and the range of that
        // speaker's quests under the same key with this ending. The loop skips the second kind,
        // which is read further down.
        const string Ranges = "QuestRanges";
        JsonObject dialogs = Rules.All.Object("Dialogs")!;
        // Filled in the order in which the talks are met, and that order is part of the comparison
        // below.
        var offers = new List<string>();
        foreach ((string speaker, JsonNode? talks) in dialogs.Where(entry => !entry.Key.EndsWith(Ranges, StringComparison.Ordinal)))
        {
            foreach ((int place, JsonNode? talk) in talks!.AsArray().Index())
            {
                JsonObject pages = (talk as JsonObject).Object("dialog")!;
                // Pages must be numbered from 0 without gaps, and each id must tell speaker, talk
                // and page. For a speaker X, the second page of the third talk has to be "1
                // XDialog2_1". A page moved elsewhere without a new id is noticed here.
                Assert.Equal(pages.Select((_, page) => $"{page} {speaker}Dialog{place}_{page}"),
                    pages.Select(page => $"{page.Key} {(page.Value as JsonObject).Text("id")}"));
                Assert.All(Entries(pages), page => Assert.Equal(page.Text("name"), page.Text("image")));
                // Talks without an offer, or with one of another type, are left out because only
                // additional quests are compared.
                if ((talk as JsonObject).Object("questInfo") is { } offer && offer.Text("type") == "additional")
                {
                    offers.Add($"{offer.Text("index")} {speaker}");
                }
            }
        }

        // Compares "index speaker" pairs in order and without removing doubles. A quest offered
        // twice, never, by somebody other than its character, or out of the order of the quest
        // table fails.
        Assert.Equal(
            Rules.All.Object("AdditionalQuests")!.Select(quest => $"{quest.Key} {(quest.Value as JsonObject).Text("character")}"), offers);
        // Groups the quest numbers by speaker. Splitting at the blank relies on speaker keys that
        // contain none.
        Assert.All(offers.Select(offer => offer.Split(' ')).GroupBy(offer => offer[1], offer => long.Parse(offer[0], null)), favours =>
        {
            var range = (JsonObject)dialogs.Items(favours.Key + Ranges)[0]!;
            // The range must reach exactly from the lowest to the highest quest of the speaker:
            // offers 4, 6 and 9 need r1 = 4 and r2 = 9. Gaps in between are allowed.
            Assert.Equal((favours.Min(), favours.Max()), (range.Number("r1"), range.Number("r2")));
        });
    }

    /// <summary>A misspelt member reads as nothing: the gift would be lost, or the thing couldn't be bought.</summary>
    [Fact]
    public void All_prices_and_rewards_are_something_that_can_be_paid_or_given()
    {
        // Takes the JSON files that lie ready as well as those that are made, so a new catalogue
        // is included once its address is known. Localization is left out, as its members are
        // texts and not prices.
        IEnumerable<string> catalogues = new ContentFiles().KnownAddresses.Concat(new MadeFiles().KnownAddresses)
            .Where(address => Path.GetExtension(address) == ".json" && !address.StartsWith("Localization/", StringComparison.Ordinal));
        (string Name, string Value)[] members = [.. catalogues.Select(Catalogue.Read).Append(Rules.All).SelectMany(Members)];
        // Both currencies have to be in use, and a third value under this name would be reported.
        Assert.Equal(["D", "G"], members.Where(member => Is(member.Name, "valute")).Select(member => member.Value).Distinct().Order());
        // Names are compared as a whole but without regard to case, so "priceDiamonds" isn't
        // covered here. A value must be a whole number of zero or more: "0" and "250" pass, "12.5"
        // and "-1" don't.
        Assert.All(members.Where(member => Is(member.Name, "price") || Is(member.Name, "cost")),
            price => Assert.True(long.TryParse(price.Value, CultureInfo.InvariantCulture, out long sum) && sum >= 0, price.ToString()));

        string[] gifts = ["goldCoins", "diamonds", "clothes"];
        // A day must hold exactly one gift; Assert.Single throws for none as well as for two.
        Assert.All(Entries(Rules.All.Object("CalendarEntriesExtended2020")).SelectMany(Entries),
            day => Assert.Contains(Assert.Single(day).Key, gifts));
        string[] rewards = [.. gifts, "luxury", "experience", "things", "furniture", "recipes", "eventValute"];
        Assert.Equal([], Quests.SelectMany(quest => quest.Object("rewards")!).Select(reward => reward.Key).Except(rewards));

        static bool Is(string name, string other) => name.Equals(other, StringComparison.OrdinalIgnoreCase);

        // Walks through the JSON to any depth and returns plain members as name and value. Plain
        // values in a list have no name and are left out, while objects inside lists are searched.
        static IEnumerable<(string Name, string Value)> Members(JsonNode? node) => node switch
        {
            JsonObject entries => entries.SelectMany(
                entry => entry.Value is JsonValue ? [(entry.Key, entry.Value.Text())] : Members(entry.Value)),
            JsonArray list => list.SelectMany(Members),
            _ => [],
        };
    }

    /// <summary>Nobody would buy the big pack otherwise.</summary>
    [Theory]
    [InlineData("Shops/GoldCoinsPrice.json", "goldCoins", "price")]
    [InlineData("Shops/VIPBuyPrice.json", "days", "price")]
    [InlineData("Shops/SubscribesPrice.json", "days", "priceDiamonds")]
    public void Who_buys_more_at_once_pays_more_but_not_for_each(string shop, string amount, string price)
    {
        JsonObject[] packs = [.. Entries(Catalogue.Read(shop))];
        // With a single pack there would be no pairs, and the checks below would pass without
        // looking at anything.
        Assert.True(packs.Length > 1);
        // Sets each pack beside the next one, so the packs must stand in the file from small to
        // large.
        Assert.All(packs.Zip(packs.Skip(1)), pair =>
        {
            Assert.True(pair.First.Number(price) < pair.Second.Number(price));
            // Compares the prices per piece by multiplying crosswise, which avoids division and
            // rounding. With 100 for 10 and 200 for 18, 10 * 200 = 2000 is no less than 18 * 100 =
            // 1800, so it passes. At 25 for the second pack, 2500 would be too much. An equal
            // price per piece is allowed.
            Assert.True(pair.First.Number(price) * pair.Second.Number(amount) >= pair.Second.Number(price) * pair.First.Number(amount));
        });
    }

    [Fact]
    public void What_is_on_sale_or_new_lies_on_the_shelves_of_its_shop()
    {
        JsonObject sales = Catalogue.Read("Shops/Sale.json");
        JsonObject petClothes = Catalogue.Read("Shops/SaleTest.json");
        JsonObject[] lists = [sales, petClothes, Catalogue.Read("Shops/New.json")];
        foreach ((string shop, JsonNode? list) in lists.SelectMany(list => list))
        {
            // The animations are the exception: their prices are in a file that isn't named after
            // the shop.
            string file = shop == "AnimationsShop" ? "AnimationsPrice" : shop;
            // Names of categories are compared along with those of items, so a misspelt category
            // fails too.
            Assert.Equal([], Names(list).Except(Names(Catalogue.Read($"Shops/{file}.json"))));
        }

        // The pet clothes' own sale is in a file of its own.
        Assert.Equal(["PetClothesShop"], petClothes.Select(shop => shop.Key));
        // The main list of sales must still have an entry for the pet clothes, but an empty one,
        // and no other shop may be empty.
        Assert.Equal(["PetClothesShop"], sales.Where(shop => !Names(shop.Value).Any()).Select(shop => shop.Key));

        // Returns the keys at every depth and the texts in lists: {"Top":{"A":["D"]}} gives Top, A
        // and D. A plain value below a key adds no name.
        static IEnumerable<string> Names(JsonNode? list) => list switch
        {
            JsonObject entries => entries.SelectMany(entry => Names(entry.Value).Prepend(entry.Key)),
            JsonArray names => names.Select(name => name.Text()),
            _ => [],
        };
    }

    [Fact]
    public void Packs_of_diamonds_hold_what_the_store_calls_them_and_more_in_a_sale()
    {
        JsonObject packs = Catalogue.Read("Shops/DiamondsPriceGP.json");
        JsonObject sale = Catalogue.Read("Shops/DiamondsPriceGPSale.json");
        // The store's name for a pack is "diamonds" followed by the amount, so a pack of 50 must
        // be called diamonds50. The order has to agree as well, since nothing is sorted here.
        Assert.Equal(Catalogue.Read("ValuteID.json").Select(pack => $"{pack.Key} {pack.Value}"),
            packs.Select(pack => $"{pack.Key} diamonds{(pack.Value as JsonObject).Text("diamonds")}"));
        // Same packs in the same order, so that the sale can stand in for the normal list and the
        // comparison by key below finds a partner.
        Assert.Equal(packs.Select(pack => pack.Key), sale.Select(pack => pack.Key));
        foreach (JsonObject list in new[] { packs, sale })
        {
            // Packs must be listed from the least to the most; equal worth side by side is
            // allowed.
            Assert.Equal(list.Select(Worth).Order(), list.Select(Worth));
        }

        // Worth takes a whole entry, so the pack from the sale is put together again with its key.
        // It must bring strictly more than the normal one.
        Assert.All(packs, pack => Assert.True(Worth(pack) < Worth(KeyValuePair.Create(pack.Key, sale[pack.Key]))));

        // What the player receives in total: 100 diamonds with a bonus of 20 count as 120.
        static long Worth(KeyValuePair<string, JsonNode?> pack) =>
            (pack.Value as JsonObject).Number("diamonds") + (pack.Value as JsonObject).Number("bonus");
    }

    /// <summary>Levels, prize boxes and careers: a step that asks for less than the one before it would be skipped.</summary>
    [Fact]
    public void Each_step_asks_for_no_less_than_the_one_before()
    {
        long[] levels = [.. Rules.All.Object("ExpLevels")!.Select(level => level.Value.Number() ?? -1)];
        // Distinct makes this stricter than a plain check of order: 10, 20, 20 becomes 10, 20 and
        // no longer equals the list, so two levels can't ask for the same experience.
        Assert.Equal(levels.Distinct().Order(), levels);
        // The keys must count 1, 2, 3 and so on in the order of the file, without a gap.
        Assert.Equal(Enumerable.Range(1, levels.Length), Rules.All.Object("ExpLevels")!.Select(level => Whole(level.Key)));

        // Each pair takes a try, so fewer tries than pairs can't be won.
        Assert.All(Entries(Rules.All.Object("FindTwoSizePriceRewards")),
            board => Assert.InRange(board.Number("sizeX") * board.Number("sizeY"), 4, 2 * board.Number("attempts")));

        JsonObject match = Catalogue.Read("MatchThree/MatchThreeBoxes.json");
        // There must be at least one step of needs for each box; further steps beyond the boxes do
        // no harm.
        Assert.True(match.Object("Needs")!.Count >= match.Items("Boxes").Count);
        Grows(match.Object("Needs")!, "n_keys", "n_hearts");
        foreach ((string profession, JsonNode? career) in Rules.All.Object("ProfessionsConditions")!)
        {
            JsonObject steps = (career as JsonObject).Object("conditions")!;
            Grows(steps, "experience");
            Grows(Rules.All.Object("JobRequirements").Object(profession).Object("Levels")!, "Clients", "Checkpoint", "Rest");
            // Compares each step of the career with the next, skill by skill. It starts from the
            // skills of the earlier step, so a later one may ask for additional skills.
            Assert.All(Entries(steps).Zip(Entries(steps).Skip(1)), pair => Assert.All(pair.First.Object("skill")!,
                skill => Assert.True(skill.Value.Number() <= pair.Second.Object("skill").Number(skill.Key), profession)));
        }

        // Takes the named members one at a time through the steps in file order. The first amount
        // must be above zero and none may be lower than the one before: 5, 5, 8 passes, 5, 8, 6
        // doesn't. Unlike the levels above, equal steps are allowed. An empty table throws at
        // asked[0].
        static void Grows(JsonObject steps, params string[] members) => Assert.All(members, member =>
        {
            long[] asked = [.. Entries(steps).Select(step => step.Number(member))];
            Assert.True(asked[0] > 0);
            Assert.Equal(asked.Order(), asked);
        });

        static int Whole(string number) => int.Parse(number, CultureInfo.InvariantCulture);
    }

    [Fact]
    public void Emotes_that_are_new_or_there_from_the_start_are_emotes()
    {
        JsonObject emotes = Catalogue.Read("Shops/AnimationsPrice.json");
        JsonObject owned = Rules.NewPlayer.Object("buyedAnimations")!;
        // Emotes owned from the start and those marked as new must both be in the price list,
        // which serves as the list of known emotes.
        Assert.All([.. owned, .. Catalogue.Read("Shops/NewAnimations.json")], emote => Assert.Contains(emote.Key, emotes));

        // The pages of the menu are sold one after the other.
        string[] pages = [.. new[] { Rules.NewPlayer.Object("menuAnimations")!, Catalogue.Read("Shops/MenuAnimationsPrice.json") }
            .SelectMany(page => page).Select(page => page.Key)];
        // The pages that a newcomer has come first, then those for sale, counted on without a gap.
        // With two pages at the start, the first one sold must be menu3.
        Assert.Equal(pages.Select((_, page) => $"menu{page + 1}"), pages);
        // A page of the starting menu may only show emotes that the newcomer owns already.
        Assert.All(Entries(Rules.NewPlayer.Object("menuAnimations")).SelectMany(page => page), emote => Assert.Contains(emote.Key, owned));
    }

    /// <summary>Each repair of the chalet mends something else, with things that can be found there.</summary>
    [Fact]
    public void The_chalet_is_mended_piece_by_piece()
    {
        JsonObject[] repairs =
            [.. JsonNode.Parse(ContentPack.Make("EventsInteractive/NYInteractive.json"))!.AsArray().Select(repair => (JsonObject)repair!)];
        // Two repairs that mend the same piece would leave one of them without a visible effect.
        Assert.Distinct(repairs.Select(repair => repair.Text("Repaired")));

        // What nobody has drawn looks like the first thing to find.
        IEnumerable<string> named = repairs.SelectMany(
            repair => repair.Object("ToCollect")!.Select(thing => thing.Key).Append(repair.Text("Repaired")));
        // The label for a name that doesn't exist shows what an unknown thing gets. Any other name
        // must have a label that differs from it; NYItem1 is excepted because its own label is the
        // same as that fallback.
        Assert.All(named.Except(["NYItem1"]), name => Assert.NotEqual(Label("nothing"), Label(name)));

        static string Label(string name) => FurnitureList.Find("NYInteractive", name).Label;
    }

    [Fact]
    public void Neighbours_live_in_homes_of_their_own_and_are_married_to_each_other()
    {
        JsonObject residents = Neighbourhood.Residents;
        // Homes are numbers, and two residents with the same one would share a home. The outfits
        // are held to the same rule.
        Assert.Distinct(Entries(residents).Select(resident => resident.Number("home")));
        Assert.Distinct(Entries(residents).Select(resident => resident.Number("outfit")));
        Assert.All(residents, resident =>
        {
            // Matches only a list of exactly two entries, the partner and the kind. Residents
            // whose list has another length count as unmarried and are passed over.
            if (WeddingOf(resident.Key) is [{ } partner, { } kind])
            {
                // The partner's entry must point back with the same kind: if A has [B, kind], B
                // must have [A, kind]. A partner who isn't a resident, or who names somebody else,
                // fails.
                Assert.Equal($"{resident.Key} {kind}", string.Join(' ', WeddingOf(partner.Text())));
            }
        });

        JsonArray WeddingOf(string id) => residents.Object(id).Object("card").Items("wedding");
    }

    /// <summary>A neighbour with a misspelt temper or place would stand about and say nothing.</summary>
    [Fact]
    public void Neighbours_have_something_to_say_and_to_do_wherever_they_are()
    {
        JsonObject places = Rules.Read("PublicLocations");
        // Sorted by place and then by temper. Home and "anywhere" have talk of their own, though
        // neither is one of the public places.
        JsonObject talk = Rules.Read("SmallTalk");
        JsonObject emotes = Catalogue.Read("Shops/AnimationsPrice.json");

        // Everybody mends a chalet of their own, alone.
        Assert.Equal(places.Select(place => place.Key).Except([Holidays.Chalet]).Append("Home").Append("anywhere").Order(),
            talk.Select(place => place.Key).Order());
        Assert.All(Entries(places).SelectMany(place => place.Items("emotes")), emote => Assert.Contains(emote.Text(), emotes));
        Assert.All(Entries(Neighbourhood.Residents), resident =>
        {
            // Goes through the places of the talk for each resident, including those the resident
            // doesn't haunt. A new temper therefore needs lines at each place.
            Assert.All(Entries(talk), place => Assert.NotEmpty(place.Items(resident.Text("temper"))));
            Assert.All(resident.Items("haunts"), haunt => Assert.Contains(haunt.Text(), places));
            // The resident's own settings for places may name public places and Home; any other
            // key is listed.
            Assert.Equal([], resident.Object("location")!.Select(own => own.Key).Except(places.Select(place => place.Key)).Except(["Home"]));
            // A resident without a pet passes; otherwise the skin must be one that the pet shop
            // offers.
            Assert.True(resident.Object("pet") is not { } pet
                || Entries(Catalogue.Read("Shops/PetShop.json")).Any(offer => offer.Text("skin") == pet.Text("skin")));
        });
    }

    /// <summary>
    /// Joins the four books without their names or indexes. A new book has to be added here, or the
    /// checks on rewards and needs won't see its quests.
    /// </summary>
    private static IEnumerable<JsonObject> Quests => new[] { "MainQuests", "AdditionalQuests", "DailyQuests", "EventQuests" }
        .SelectMany(book => Entries(Rules.All.Object(book)));

    /// <summary>
    /// A missing table gives no entries, so callers can ask for optional parts such as a quest's
    /// rewards of one kind without a check. Values must be objects: a plain value or a list throws
    /// at the cast, though only once the result is walked through.
    /// </summary>
    private static IEnumerable<JsonObject> Entries(JsonObject? table) => (table ?? []).Select(entry => (JsonObject)entry.Value!);
}
