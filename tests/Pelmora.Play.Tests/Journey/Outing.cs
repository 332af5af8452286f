/*
 * Takes the player to the city, the beach and the festival, and checks at each what was paid and
 * what was gained. Only some methods travel: PlayTheToyMachine reaches the city where BuyAPotion
 * goes on, and GoToTheFestival must come before the two stations that deal in festival coins.
 * Counts are read before a deed and compared with those after it.
 */
using Pelmora.Client;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>The town, the beach and the festival.</summary>
internal sealed class Outing(Journey journey) : Chapter(journey)
{
    public void PlayTheToyMachine()
    {
        Travel<City>();
        TapWorld("ToyMachineGold");
        SceneObject machine = See<ToyMachine>().goPanel!;
        Spend(gold: Figure("priceText", machine), diamonds: 0, () => Tap("GreenButtonPlay.png"));
        ToyMachineWin prize = See<ToyMachineWin>();
        Assert.True(Owns(prize.rewardName));
        Look();
        // Nothing is clicked here: the prize's window has to go by itself before the machine's is
        // closed.
        Game.Hurry(() => Window<ToyMachineWin>() is null, "done with the prize");
        Close<ToyMachine>();
    }

    public void BuyAPotion()
    {
        int had = Owned.CountOf("C_Decrease");
        TapWorld("WitchMarket");
        Tap("buyDecrease");
        Pay();
        Assert.Equal(had + 1, Owned.CountOf("C_Decrease"));
        Look();
        Close<PotionsShop>();
    }

    public void GoFishing()
    {
        Travel<Beach>();
        TapWorld("FisherNPC");
        Tap("buyRodButton");
        Pay();
        Tap("buyBaitButton");
        Pay();
        Close<FishingShop>();
        string bait = Assert.Single(FishingGear.OwnBaits);
        // Copied before the cast, so that the catch can be told from what was owned already.
        Dictionary<string, int> had = Owned.Things.ToDictionary(thing => thing, Owned.CountOf);

        // The neighbours don't fish at this one.
        TapWorld("FishingPlace_ID3");
        Game.Hurry(() => Window<FishingGame>() is not null, "at the water");
        Tap("Choose");
        RectTransform bobber = See<FishingGameStageOne>().goPanel!.Find("bobber")!.Rect!;
        // Only a position strictly between 200 and 240 counts as the right moment.
        Strike(() => bobber.AnchoredPosition.X is > 200 and < 240);
        SceneObject bite = See<FishingGameStageTwo>().goPanel!.Tree().First(part => part.Name == "Bite.png");
        Strike(() => bite.ActiveSelf);

        // Luck decides what hangs on the hook; whatever it is, it is the player's unless it is the old boot.
        string caught = See<FishingGameCatched>().rewardName;
        // The bait must be used up. A catch not owned before goes from 0 to 1, one owned twice to
        // 3, and the boot must not be in the inventory at all.
        Assert.Equal((0, caught == "Boot" ? 0 : had.GetValueOrDefault(caught) + 1), (FishingGear.CountOf(bait), Owned.CountOf(caught)));
        Look();
        Game.Hurry(() => Window<FishingGameCatched>() is null, "done with the catch");
    }

    public void GoToTheFestival()
    {
        Tap("EventLocation");
        Game.Arrive<Halloween>();
        Assert.Equal("Halloween", Whereabouts.Name);
    }

    public void SwapForFestivalCoins()
    {
        TapWorld("Witch1");
        See<HalloweenExchange>();
        // What is clicked is only the plus sign; the thing is named by the element that holds it.
        string thing = Game.Tap(() => Sight.Shown("plus"), "a thing to swap").Parent!.Name;
        (int coins, int things) = (EventPurse.Count, Owned.CountOf(thing));
        Look();
        Tap("exchangeButton");
        Game.Until(() => (EventPurse.Count, Owned.CountOf(thing)) == (coins + 1, things - 1), $"given a coin for {thing}");
        Close<HalloweenExchange>();
    }

    public void SpendFestivalCoins()
    {
        TapWorld("Witch2");
        See<HalloweenShop>();
        // Turns pages until a card shows goods that the player neither owns nor lacks the coins
        // for: with 4 coins, a price of 4 will do and 5 won't. Name and price are read from the
        // card before the purchase changes the purse.
        SceneObject card = TapInPages(
            () => Sight.Shown("buyCandies*")
                .Where(buy => !Owns(buy.Parent!.Name) && Figure("priceEventValute", buy.Parent) <= EventPurse.Count),
            "something within reach",
            turn: "down").Parent!;
        (string goods, int left) = (card.Name, EventPurse.Count - Figure("priceEventValute", card));
        See<BuyingEvents>();
        Look();
        Tap("Buy");
        Game.Until(() => EventPurse.Count == left, $"left with {left} coins");
        Assert.True(Owns(goods));
        Close<HalloweenShop>();
    }

    /// <summary>Clicks at the very moment.</summary>
    private void Strike(Func<bool> isTime)
    {
        Game.Hurry(isTime, "time to strike");
        // Asks for the moment again whenever the water is looked up, so it counts as there only
        // while the moment lasts.
        Game.Tap(() => Sight.Shown("bkgForClick").Where(_ => isTime()), "the water");
    }
}
