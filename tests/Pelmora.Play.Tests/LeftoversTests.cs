using System.Text.RegularExpressions;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.Stage;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>
/// Whatever ends in another way than usual must leave the game as it was: each test compares all that the game holds in its memory, so
/// nobody needs to think of what might stay behind.
/// </summary>
public sealed partial class LeftoversTests
{
    /// <summary>What is begun, and then ended by each of <see cref="ends"/>. <see cref="ThreeSeats.Play"/> explains the words.</summary>
    private static readonly string[] acts =
    [
        "A use Sofa", "A use Double_Bed", "A use Stove", "A use Guitar", "A use Shower", "B use Sofa 9",
        "A emote danceMaid", "A emote flyingBroomstick", "A with B hug", "B with A talking", "A pet A 0 stroke",
    ];

    private static readonly string[] ends =
    [
        "A click 20 20; B click 60 60", "A emote cry; B emote cry", "A room 1; rest; A room 0", "B visit B; B visit A",
    ];

    /// <summary>What can only be done alone, each with its end.</summary>
    private static readonly string[] alone =
    [
        "A turn Sofa; wait 1; A visit Park; A visit A", "A turn Sofa; wait 1; A room 1; rest; A room 0",
        "A turn Half_Table; wait 1; A visit A",
        "A use Sofa; rest; A take-out Sofa; A press CloseRoom.crn", "A use Double_Bed; rest; A take-out Double_Bed; A press CloseRoom.crn",
        "A visit CookJob; rest; A visit A", "A visit CookJob; A serve one; A visit A",
    ];

    /// <summary>What is over by itself, or ends badly, while both look on.</summary>
    private static readonly string[] together =
    [
        "A enchanted PumpkinCat 2; wait 3", "A use Sofa; rest; A enchanted C_Decrease 2; wait 3",
        "A enchanted C_Increase 20; A use Double_Bed; rest; wait 20", "A enchanted PumpkinCat 2; A enchanted C_Increase 4; wait 3",
        "A tell useIt thingName=C_Increase; wait 1; A tell useIt thingName=C_Increase; wait 1; A tell deleteEffect effectName=C_Increase",
        "A use Sofa; rest; A lost; B visit A", "A use Double_Bed; rest; A lost; B visit A", "A with B hug; wait 1; A lost; B visit A",
        "A emote flyingBroomstick; wait 1; B lost; B visit A", "B use Sofa 9; rest; B lost; B visit A",
        "B visit CookJob; B serve all; wait 1; B press take; rest; B visit A",
    ];

    private static readonly string[] rides =
    [
        "A use SpecialActionLocation; rest", "A use SpecialActionLocation; wait 1; A emote cry",
        "A use SpecialActionLocation; wait 1; A visit Park; A visit Aquapark", "A use SpecialActionLocation & B use SpecialActionLocation",
    ];

    /// <summary>The kinds of purchases: a sample, and the taps that ask for one in it.</summary>
    private static readonly string[] purchases =
    [
        "FurnitureShop.sofas: previewMasked_*", "ClothesShop: previewMasked_*, Buy", "ClothesShop.skins: previewMasked_*",
        "ClothesShop.looks: previewMasked_*", "ClothesInventory.slots: Buy", "LimitShop: buy", "BoxesShop: buy", "AutumnShop: buyDiamonds",
        "NewYearShop: buyDiamonds", "SaleEvents: buyDiamonds", "HalloweenShop: buyCandiesAndvaluteTwo", "Animations: buysitTea",
        "Animations: buyMenu", "ChangeGender: agree", "ChangeNickname: agree", "FishingShop: buyBaitButton",
        "FishingShop: rightRod, rightRod, buyRodButton", "GoldCoinsShop: Strip.png", "VIPBuyShop: Strip.png", "Subscribes: buttonSub1",
        "Hobbie: buyIngredient", "Hobbie: buyButton", "JobSelection.waiting: buyButton", "PotionsShop: buyDecrease", "Quests: SkipQuest",
        "ZooAccessoriesShop: 4", "ZooMarket: 13", "ZooClothesShop.collars: 13, buy",
    ];

    /// <summary>The money has gone meanwhile, or the festival is over, and the game hasn't heard of it.</summary>
    [Fact]
    public void A_refused_purchase_leaves_the_game_as_it_was()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        var faults = new List<string>();
        using var inspector = new Inspector(TextWriter.Null);
        using var stage = new StagedGame(Game.OnStage("leftovers", "windows")) { SecondsOfQuiet = 0.1 };
        stage.SignIn();
        stage.InWorld(static (player, _) => (player.GoldCoins, player.Diamonds) = (0, 0));
        Sample[] samples = Samples.Of(places: false);
        foreach (string purchase in purchases)
        {
            string[] words = purchase.Split(": ");
            string[] taps = words[1].Split(", ");
            (GameManager.initializationData["goldCoins"], GameManager.initializationData["diamonds"]) = ("90000", "90000");
            stage.Reset("en", atHome: true);
            Open();
            Tap(taps[^1]);
            Appearance look = Appearance.Take(stage);
            Traces before = Traces.Take(withoutPlace: true);
            Tap("Buy");
            string[] changes = [.. Appearance.Take(stage).Since(look).Concat(Traces.Take(withoutPlace: true).Since(before))];
            if (!changes.Any(static change => change.EndsWith(Shared.Text("OrderRefused"), StringComparison.Ordinal)))
            {
                faults.Add($"{purchase}: nothing was ordered, or it was not refused");
            }

            faults.AddRange(changes.Where(static change => !IsRefused.IsMatch(change)).Select(change => $"{purchase}: {change}"));
            Tap("CloseViolet.png");
            if (StagedGame.Shown<PurchaseWindow>().Any())
            {
                faults.Add($"{purchase}: its window can't be closed");
            }

            // Some shops close as soon as they have asked.
            if (!Sight.Shown(taps[^1]).Any())
            {
                Open();
            }

            Tap(taps[^1]);
            faults.AddRange(Appearance.Take(stage).Since(look).Where(static piece => !IsRefused.IsMatch(piece))
                .Select(piece => $"{purchase}, asked again: {piece}"));
            faults.AddRange(inspector.TakeLoggedFaults());

            void Open()
            {
                samples.First(sample => sample.Name == words[0]).Open(stage);
                Appearance.Take(stage);
                Array.ForEach(taps[..^1], Tap);
            }
        }

        Assert.True(faults.Count == 0, string.Join(Environment.NewLine, faults));

        void Tap(string name)
        {
            stage.Tap(name is [.. _, '*'] ? Sight.Shown(name).First().Name : name);
            stage.Pass(0.6);
        }
    }

    [Fact]
    public void An_act_leaves_nothing_behind_however_it_ends()
    {
        using var seats = new ThreeSeats(static player =>
        {
            ScreensTests.Provide(player);
            player.State["currentProfessionUnity"] = "cook";
            player.State["professionsUnity"]!["cook"] = 1;
        });
        seats.Visit("B", "A");
        var faults = new List<string>();
        Compare("A click 40 40; B click 30 50; rest; A click 40 42; B click 30 52; rest",
        [
            .. acts.SelectMany(act => ends.Select(end => $"{act}; wait 2; {end}")),
            .. alone.Select(act => $"B visit B; {act}; B visit A"), .. together,
        ]);
        seats.Play("A visit Aquapark; B visit Aquapark");
        Compare("A click 240 280; B click 230 280; rest; A click 240 282; B click 230 282; rest", rides);
        Assert.True(faults.Count == 0, string.Join(Environment.NewLine, faults));

        void Compare(string back, string[] lines)
        {
            seats.Play("rest; " + back);
            seats.Changes("A");
            seats.Changes("B");
            foreach (string line in lines)
            {
                seats.Play($"{line}; rest; {back}");
                foreach (string name in (string[])["A", "B"])
                {
                    faults.AddRange(seats.Changes(name).Where(trace => !Stays.IsMatch(trace))
                        .Select(trace => $"{line}: in {name}'s game {trace}"));
                }
            }
        }
    }

    [Fact]
    public void A_window_leaves_nothing_behind_however_it_ends()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        var faults = new List<string>();
        using var inspector = new Inspector(TextWriter.Null);
        using var stage = new StagedGame(Game.OnStage("leftovers", "windows")) { SecondsOfQuiet = 0.1 };
        stage.SignIn();
        SceneScript? home = null;
        Traces before = null!;
        foreach (Sample sample in Samples.Of(places: false).Where(IsWindow))
        {
            Appearance? first = null;
            foreach (string end in (string[])["its cross", "a journey", "its cross, half-way"])
            {
                if (home is null || GameManager.instance.sceneScript != home)
                {
                    stage.Reset("en", atHome: true);
                    home = GameManager.instance.sceneScript;
                    before = Traces.Take(withoutPlace: true);
                }

                if (end != "its cross, half-way")
                {
                    sample.Open(stage);
                    Appearance look = Appearance.Take(stage);
                    if (first is null)
                    {
                        first = look;
                        Appearance.Choose();
                        Appearance chosen = Appearance.Take(stage);
                        RenewState();
                        faults.AddRange(Appearance.Take(stage).Since(chosen).Where(static piece => !IsByChance.IsMatch(piece))
                            .Select(piece => $"{sample.Name}, when the whole state has come anew: {piece}"));
                    }
                    else
                    {
                        faults.AddRange(look.Since(first).Where(piece => !IsByChance.IsMatch(piece))
                            .Select(piece => $"{sample.Name}, opened again: {piece}"));
                    }
                }
                else if (GUIManager.addWindow(sample.Name.Split('.')[0]) is not null)
                {
                    Frame.StepMany(2);
                }

                Close(end);
                Traces after = Traces.Take(withoutPlace: true);
                if (GameManager.instance.sceneScript == home)
                {
                    faults.AddRange(after.Since(before).Where(trace => !Stays.IsMatch(trace))
                        .Select(trace => $"{sample.Name}, ended by {end}: {trace}"));
                }

                before = after;
            }
        }

        Assert.True(faults.Count == 0, string.Join(Environment.NewLine, faults));
    }

    /// <summary>A line was lost, and meanwhile the player has earned something.</summary>
    private static void RenewState()
    {
        Json state = GameManager.initializationData.Clone();
        state["goldCoins"] = $"{state["goldCoins"].Int + 1}";
        Renewed.TakeOver(state);
    }

    /// <summary>What the game has learnt or earned, what lies under the pointer, and what passes by itself in a moment.</summary>
    [GeneratedRegex(@"^the state/\S+: nothing|Renewal\.(known|newest)|questVariables|state/needs|locationData|Store\.products|FurnitureUsers"
        + @"|Request\.Latest|rooms\.moving|MD5|tapGuard|Socket\w+\.requests|/Chat\b|mobileChat|notificationsArea|avatarsContainer|Pet_|pets\.goals"
        + "|oldScale|isMouseOver|Countdowns|state/(atWork|experience|goldCoins|thingsInventory)|BalanceGold|m_goldCoinsText|m_musicName")]
    private static partial Regex Stays { get; }

    /// <summary>After a refusal the player is told so, and sees the true balance. Meanwhile the pets go for a walk, and needs fall.</summary>
    [GeneratedRegex(@"notificationsArea|goldCoins|diamonds|Balance(Gold|Diamonds)|Renewal\.|Request\.Latest|Socket\w+\.requests|petsPositionData"
        + "|state/needs")]
    private static partial Regex IsRefused { get; }

    /// <summary>What a window shows otherwise on purpose: the games are dealt anew, and fish bite when they like.</summary>
    [GeneratedRegex("gameField/piece_|cardsContainer/|blueWindowMasked/(Bite|bobber)")]
    private static partial Regex IsByChance { get; }

    private static bool IsWindow(Sample sample) =>
        typeof(GameWindow).Assembly.GetTypes().Any(type => type.IsSubclassOf(typeof(GameWindow)) && type.Name == sample.Name.Split('.')[0]);

    private static void Close(string end)
    {
        foreach (Component part in StagedGame.WindowLayers.SelectMany(layer => World.Find(layer)!.Components).ToArray())
        {
            if (part is GameWindow window && end != "a journey")
            {
                window.close();
            }
            else if (part is GameWindow)
            {
                part.Destroy();
            }
        }

        World.Find("notificationsCenterArea")?.DestroyChildren();
        Frame.StepMany(5);
    }
}
