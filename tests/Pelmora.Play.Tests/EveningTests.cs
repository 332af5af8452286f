using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Pelmora.LocalWorld;
using Pelmora.LocalWorld.Tests;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>
/// Two players do this and that while lines, games and worlds fail them. When all works again, each game must agree with its account, and
/// both screens with each other. With EVENING_SEED=5 EVENING_MINUTES=4 it plays on from that evening for so long, and counts. With
/// EVENING_ACTS="A wear Top GenF_Top2; A way both breaks" besides, every evening is like that.
/// </summary>
public sealed class EveningTests
{
    private const int Deeds = 14;

    private static readonly int[] always = [0, 16, 28];

    /// <summary>These once ended with a difference.</summary>
    private static readonly string[] remembered =
    [
        "A way multi breaks; A way both hangs; A go Home; wait 27",
        "B choose A engagement; B way multi breaks; wait 1; A pet A 0 cleaning",
        "A way multi drags; A wear Hat GenF_Hat3; A shop PetClothesShop addit={'petIndex':0,'forBuying':{'Hat':'PetHat1'}}; "
            + "A take-along 0 y; A click 45 60; wait 3; A way both breaks",
        "A way multi drags; A send createOwnLocation locationUserName=Cove location=Beach mode=diamonds time=1 rating=9; A way data works; "
            + "A send buy VIP//item1",
    ];

    /// <summary>
    /// <see cref="TwoSeats"/> and <see cref="Seat"/> know the words. Something may fail between any two acts, and what can't be done then does
    /// no harm.
    /// </summary>
    private static readonly string[] deeds =
    [
        "A shop Furniture/Sofa/Sofa3", "B shop Furniture/Sofa/Sofa3", "B go Home; wait 1; A cover Floor Floor2; A press YellowButtonTwo.png",
        "B go Home; wait 1; A cover Wall Wall2; A press YellowButtonTwo.png", "A shop Clothes addit={'Belt':['GenM_GenF_Belt301','0']}",
        "A shop VIP//item1", "A shop GoldCoins//item1", "A shop Potions//C_Increase", "A shop Box//1", "A shop Rods//Rod1",
        "A shop Baits//Bait1 addit={'count':3}", "A shop PetAccessories//3", "A shop Pet//1", "A shop NewAnimation//reading",
        "A shop LooksSlot", "A shop Nickname//Wren", "A shop Gender", "A shop Rooms; A room 2; wait 2; A room 0",
        "A shop PetClothesShop addit={'petIndex':0,'forBuying':{'Hat':'PetHat1'}}", "A shop FurnitureEvent/Lamp/LampPumpkin",
        "B go Home; wait 1; A take-out Sofa; A press SaveRoom.crn",
        "A open Inventory; A press BoxSummer; A press Open", "B open Inventory; B press BoxHome; B press Open",
        "A send playToyMachine mode=G index=0", "A open Quests; A press main0; A press CompleteQuest",
        "A parcel B petFood1 2; B open Mailbox; B press getPackagesButton", "B parcel A C_Glue 3; A open Mailbox; A press getPackagesButton",
        "A unfriend B; A choose B addFriend; B say-yes", "B unfriend A; B choose A addFriend; A say-yes",
        "A unfriend B; A choose B addFriend; B choose A addFriend; B say-no; A say-yes",
        "A choose B engagement; B say-yes; A choose B wedding; B say-yes", "B choose A engagement; A say-yes", "B choose A engagement; A say-no",
        "A choose B visitCard; A press Like.png", "B choose A visitCard; B press Like.png",
        "A open ClothesInventory; A press previewMasked_GenF_Top2; A press Save", "A wear Hat GenF_Hat3", "A wear Top GenF_Top2",
        "A pet A 1 cleaning; wait 4", "A pet A 1 vet; wait 4", "A pet A 2 cleaning; wait 4", "A pet A 0 sit", "A take-along 0 y", "A take-along 0 n",
        "A send selectProfession profession=cook; A go CookJob; wait 5; A serve one; A serve all; A press take",
        "A open CalendarEntries; A press putStamp", "A send saveStatus status=away", "B with A hug; wait 2", "A with B talking; wait 4",
        "A choose B exchange; B say-yes; A put C_Nails; B put C_Glue; A press checkOneSender; B press checkOneSender; wait 3.5",
        "A choose B exchange; B say-yes; A put C_Nails; A press checkOneSender; B press checkOneSender; A parcel B C_Nails 30; wait 3.5",
        "A choose B exchange; B say-no", "A open FindTwoGame; A press yellowBtn0; A find-pairs",
        "A choose B gameMatchThree; B say-yes; wait 5; A send endMatchThree n_keys=9 res=win; B send endMatchThree n_keys=4 res=loose",
        "B tell mute userID=A muteTime=9 reason={\"spam\":1}", "B tell ban userID=A banTime=1 reason={\"spam\":1}",
        "A go Park", "B go Park; B go Home",
        "B click 40 40", "B click 30 50", "A click 45 60", "wait 1", "wait 3",
        .. Tale.All.Select(Asked).Where(static asked => asked.Length > 0),
        .. """
            AdventCalendar Animations BlocksWindow BoxesShop BoxesShopCollection CalendarEntries CareerLadder ClothesInventory ClothesShop
            CreateLocation DiamondsShop FindTwoGame FishingGame FishingShop FriendsList FurnitureInventory FurnitureShop Hobbie Inventory
            JobSelection LanguagesSelect LimitShop Locations Mailbox PotionsShop Profile Quests RequestConsumables Skills Subscribes
            TopPlayers ToyMachine ToyMachineCollections ZooAccessoriesShop ZooClothesInventory ZooClothesShop ZooManagement ZooMarket
            """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
            .SelectMany(static window => (string[])["A", "B"], static (window, name) =>
                $"{name} open {window}" + string.Concat(Enumerable.Repeat($"; {name} poke ANY", 5))),
    ];

    /// <summary>Most festivals have theirs.</summary>
    private static readonly string[] days = [.. Tale.All.Select(static tale => tale.Day).Distinct()];

    private static readonly string[] faults =
    [
        "A way data breaks", "A way multi breaks", "A way both breaks", "B way multi breaks", "B way both breaks",
        "A way data hangs", "A way multi hangs", "A way both hangs", "B way both hangs",
        "A way data is-dead", "A way multi is-dead", "A way both is-dead", "B way both is-dead",
        "A way both is-shut", "B way both is-shut", "A way data drags", "A way multi drags", "B way multi drags",
        "A way both stalls", "A way data stalls", "B way multi stalls", "A closes", "B closes", "A game-dies", "B game-dies", "world-dies",
        "A way both works", "B way both works", "A way both works", "B way both works", "all-works", "all-works", "all-works", "all-works",
    ];

    [Fact]
    public void After_an_evening_of_faults_all_agree_on_what_there_is()
    {
        using var seats = new TwoSeats();
        if (!int.TryParse(Environment.GetEnvironmentVariable("EVENING_SEED"), CultureInfo.InvariantCulture, out int seed))
        {
            string[] found = [.. always.SelectMany(number => Play(seats, number)), .. remembered.SelectMany(acts => Play(seats, 0, acts))];
            Assert.True(found.Length == 0, string.Join('\n', found));
            return;
        }

        var minutes = TimeSpan.FromMinutes(
            double.Parse(Environment.GetEnvironmentVariable("EVENING_MINUTES") ?? "0", CultureInfo.InvariantCulture));
        (int played, int different) = (0, 0);
        var spent = Stopwatch.StartNew();
        do
        {
            string[] found = Play(seats, seed + played++, Environment.GetEnvironmentVariable("EVENING_ACTS"));
            different += found.Length > 0 ? 1 : 0;
            Array.ForEach(found, Console.WriteLine);
        }
        while (spent.Elapsed < minutes);

        // This measures and has no verdict, and only so the result is shown however the test is run.
        Assert.Skip($"{different} of {played} evenings ended with a difference");
    }

    /// <summary>What an evening was like, and the differences with which it ended; nothing if there are none.</summary>
    private static string[] Play(TwoSeats seats, int seed, string? given = null)
    {
        string[] acts = given?.Split("; ") ?? [.. Evening(new Random(seed))];
        string[] found;
        try
        {
            found = seats.Spend(Provide, acts);
        }
        catch (Exception failure)
        {
            found = [$"{failure}"];
        }

        string[] diary = seats.Diary();
        string[] report = [$"Evening {seed}: {string.Join("; ", acts)}", .. found.Select(static line => "    " + line)];
        if (found.Length > 0 || given is not null)
        {
            string file = Path.Combine(Game.Pictures, "evenings", $"{seed}.txt");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllLines(file, [.. report, .. diary]);
        }

        return found.Length > 0 ? report : [];
    }

    /// <summary>What a tale's two players ask of the world, but for what a game only tells after doing it itself.</summary>
    private static string Asked(Tale tale) => string.Join("; ",
        from step in tale.Parts.SelectMany(static part => part.Split(" + "))
        where !Regex.IsMatch(step, "^[A-Z]|MIRA|(save|set|show|connect|track|endJob|decrease|sendPackage|takeGift|like)")
        let deed = Tale.Deed(step)
        select deed.StartsWith("bob ", StringComparison.Ordinal) ? $"B send {deed[4..]}" : $"A send {deed}");

    private static IEnumerable<string> Evening(Random dice)
    {
        yield return $"on {days[dice.Next(days.Length)]}";
        for (int i = 0; i < Deeds; i++)
        {
            foreach (string act in deeds[dice.Next(deeds.Length)].Split("; "))
            {
                if (dice.Next(4) == 0)
                {
                    yield return faults[dice.Next(faults.Length)];
                }

                yield return act.Replace("ANY", $"{dice.Next(1000)}");
            }
        }
    }

    private static void Provide(Account player)
    {
        Tale.Provide(player);
        ScreensTests.Provide(player);
        Belongings.Give(player, "BoxSummer", 5);
        Belongings.Give(player, "BoxHome", 5);

        // They wait for what the two do.
        Array.ForEach(["4", "11", "12", "20"], index => QuestBook.Enter(player, "main", index));
        QuestBook.Enter(player, "additional", "17");
        if (player.Gender == "GenM")
        {
            player.State["adminRights"] = "moderator";
        }
    }
}
