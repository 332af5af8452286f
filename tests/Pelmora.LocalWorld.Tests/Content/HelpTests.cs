/*
 * Compares what the game's texts promise with the rules that decide what happens. Quest
 * descriptions are searched for words that stand for each demand, wanted things are looked up
 * among the places that provide them, and descriptions of fishing rods are held against the fish
 * that really bite. The `deeds` table links the first of these checks to the wording: it maps a
 * demand to one pattern for English and one for Russian. No world is started here, as rules,
 * catalogues and texts are read directly.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>What the game tells its players to do is what it then counts, and what it promises can be had.</summary>
public class HelpTests
{
    /// <summary>What quests can ask for, and how texts in English and Russian speak of it: any one of the words will do.</summary>
    private static readonly Dictionary<string, string[]> deeds = """
        openQuestsAction=book=книг seeFurnitureShopAction=lamp=ламп pasteFurnitureAction=belong|place=стоять|расставь
        pasteBedAction=bed=кроват newFloorOrWallAction=wallpaper=обои buySofaAction=sofa=диван buyTableAction=table=стол
        locationAction=place|beach=мест|пляж wavingHandAction=wav=маха|маш eatAction=eat|bite=поешь|перекус
        showerAction=wash=помы|помой getAJobAction=choose.a.profession=выбери.професси doneJobAction=work|shift=работ|смен
        promoteProfessionAction=career|promotion=повышени talkAction=talk=болта|говор addFriendAction=be.your.friend=дружб
        hugAction=hug=обн|объят handshakeAction=shake.hands=пожми.руку upRelationshipsRelationships3Action=third.level=третьего.уровня
        likeAction=give.*like|give.one=лайка|поставь takeLikeAction=collect.*likes=собери.*лайк exchangeAction=trade=обмен
        duelAction=duel=дуэл sendGiftAction=send|present=отправ sendInventoryGiftAction=send=отправ inGuestAction=visit.two=в.гости|по.двум
        inGuestLumkoAction=come.and.see.me=заходи.ко.мне hobbieOpenAction=see.what.you.could.make=посмотри,.что.можно.смастерить
        hobbieCreateAction=make.something=смастери hobbieCreateClothesAction=make.something.to.wear=смастери.*одежд
        buyHatAction=hat=шапк buyGlassesAction=buy.*glasses=купи.очки newClothesSlotAction=“Add”=под.пустой.фигуркой
        buyRodAction=rod=удочк buyBaitAction=bait=наживк catchFishAction=fish=рыб toyMachinePlayAction=toy.machine=автомат
        playToyMachineGoldAction=yellow=жёлт findTwoGameAction=find.a.pair=найди.пару findTwoLowAction=small=маленьк
        findTwoMediumAction=medium=средн animationsPanelAction=mask=маск danceAction=danc=танц gameAction=play=поиграй
        openZooMarketAction=paw=лапк openBoxAction=open.a.box=открой.коробк talkMerchantLunarAction=merchant=торговц
        talkWithNPCEventAction=statue=статуей talkPumpkinAction=great.pumpkin=большой.тыкве
        turnIntoPumpkin=three.people.into=трёх.человек
        C_Lightbulb=bulb=лампоч C_Cloth=cloth=ткан C_Thread=thread=нит C_Nails=nails=гвозд C_Glue=glue=кле C_Paint=paint=краск
        C_SmallShells=shells=ракуш Fish4=goldfish=золотую.рыбку Seafood6=oyster=устриц petFood1=dry.pet.food=сухой.корм
        """.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(deed => deed.Split('='))
        .ToDictionary(deed => deed[0], deed => deed[1..]);

    /// <summary>
    /// The column picks the pattern from an entry of `deeds`, written as demand=English=Russian.
    /// Entries are split at blanks, so a dot stands where a phrase has a blank: "shake.hands" finds
    /// "shake hands".
    /// </summary>
    [Theory]
    [InlineData("en", 0)]
    [InlineData("ru", 1)]
    public void A_quests_text_speaks_of_all_that_the_quest_asks_for(string language, int column)
    {
        JsonObject texts = Texts.In(language);
        foreach ((string book, string kind) in
            new[] { ("MainQuests", "Main"), ("AdditionalQuests", "Additional"), ("DailyQuests", "Daily"), ("EventQuests", "EventQuest") })
        {
            foreach ((string index, JsonNode? quest) in Rules.All.Object(book)!)
            {
                string told = texts.Text($"Desc{kind}{index}");
                JsonObject needs = (quest as JsonObject).Object("needs")!;
                // Actions and things are looked up in the same table, and a demand without an
                // entry throws. Whoever adds a new kind of demand to a quest has to add its words
                // to `deeds`. For pasteFurnitureAction, an English text passes with either
                // "belong" or "place".
                Assert.All(needs.Object("actions")!.Concat(needs.Object("things")!), need => Assert.True(
                    Regex.IsMatch(told, deeds[need.Key][column], RegexOptions.IgnoreCase), $"{kind} {index} wants {need.Key}: {told}"));
            }
        }
    }

    /// <summary>Friends give it, a fish line brings it, a shop sells it, or a shift leaves it behind.</summary>
    [Fact]
    public void Whatever_a_quest_wants_can_be_had()
    {
        // Gathers the names from the four sources. The fishing table is two levels deep, and there
        // the values, not the keys, name the fish.
        string[] found =
        [
            .. Catalogue.Read("ThingsToAskFor.json").Select(thing => thing.Key),
            .. Catalogue.Read("Shops/ThingsPrice.json").Select(thing => thing.Key),
            .. Catalogue.Read("Shops/PetAccessories.json").Select(offer => (offer.Value as JsonObject).Text("name")),
            .. Rules.All.Object("FishingGameChance")!.SelectMany(bites => bites.Value!.AsObject()).Select(fish => fish.Value.Text()),
        ];
        // Except leaves the wanted things that no source provides, each once, so a failure lists
        // exactly those names.
        Assert.Equal([], new[] { "MainQuests", "AdditionalQuests", "DailyQuests", "EventQuests" }
            .SelectMany(book => Rules.All.Object(book)!).SelectMany(quest => (quest.Value as JsonObject).Object("needs").Object("things")!)
            .Select(thing => thing.Key).Except(found));
    }

    /// <summary>
    /// The notice is split at blanks and the reward must be a word of its own. A reward of 15 isn't
    /// found in "150", nor in "15." with a full stop attached.
    /// </summary>
    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void A_repair_earns_what_its_notice_tells(string language) =>
        Assert.Contains($"{FestivalCommands.RepairReward}", Texts.In(language).Text("youEarnedEventValute").Split(' '));

    /// <summary>"Pike and carp. Oysters, with the best bait": so it is, and without that bait there are no oysters.</summary>
    [Theory]
    [InlineData("en", "best bait")]
    [InlineData("ru", "лучшей наживкой")]
    public void A_rod_brings_the_fish_that_it_is_sold_for(string language, string best)
    {
        JsonObject texts = Texts.In(language);
        JsonObject gear = Rules.All.Object("FishingShopAndChance")!;
        // The order in the rules matters: the last bait is taken for the best one, and those
        // before it for the ordinary ones.
        string[] baits = [.. gear.Object("Baits")!.Select(bait => bait.Key)];
        (string Thing, string Name)[] catches = [.. Rules.All.Object("FishingGameChance")!.SelectMany(bites => bites.Value!.AsObject())
            .Select(fish => fish.Value.Text()).Distinct().Select(fish => (fish, texts.Text(fish).TrimEnd('а', 'ь').ToLowerInvariant()))];
        // Counts the fish recognised in the descriptions, for the check after the loops.
        int named = 0;
        foreach (string rod in gear.Object("Rods")!.Select(rod => rod.Key))
        {
            // Each sentence is judged alone, because mention of the best bait holds only for the
            // fish in the same sentence.
            foreach (string told in texts.Text(rod + "Desc").ToLowerInvariant().Split(". "))
            {
                // Names were lowered and lost a final "а" or "ь", so that other Russian cases are
                // found as well: "щука" is searched for as "щук", which "щуки" contains. English
                // names keep their letters, since only Cyrillic ones are trimmed.
                foreach ((string thing, _) in catches.Where(fish => told.Contains(fish.Name, StringComparison.Ordinal)))
                {
                    bool needsBest = told.Contains(best, StringComparison.Ordinal);
                    // Where the sentence speaks of the best bait, that bait must bring the fish.
                    // Other sentences pass here and are decided by the next line.
                    Assert.True(Brings(rod, baits[^1], thing) || !needsBest, $"{rod} doesn't bring {thing}");
                    // Both sides have to differ. With the best bait mentioned, no ordinary bait
                    // may bring the fish; without it, at least one ordinary bait must.
                    Assert.True(needsBest != baits[..^1].Any(bait => Brings(rod, bait, thing)), $"{rod} and {thing}: {told}");
                    named++;
                }
            }
        }

        // If the wording changed so far that no fish was recognised, the loops would check nothing
        // and pass. At least four finds are required.
        Assert.True(named > 3);

        // Asks the game's own fishing code what bites for this rod and bait, so the test doesn't
        // repeat its rules.
        static bool Brings(string rod, string bait, string thing) =>
            FishingCommands.Biting(rod, bait).Fish.Any(fish => fish.Value.Text() == thing);
    }
}
