/*
 * Plays the stations that need a neighbour: the player visits Mira, trades with her, chats,
 * befriends and reports her, and at last buys a place of their own. The order counts, because
 * Trade clicks on her in the home that VisitANeighbour reached, and Chat opens the window in which
 * MakeFriends and Complain click on her name. Complain closes that window again.
 */
using Pelmora.Client;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>With a neighbour, in the neighbour's home, where nobody else comes between them.</summary>
internal sealed class Company(Journey journey) : Chapter(journey)
{
    private const string Mira = Stage.Samples.Mira;
    private const string Greeting = "Hello Mira!";

    private static IReadOnlyList<ChatLine> Talk => GUIManager.instance!.mobileChat!.Log!.Lines;

    public void VisitANeighbour()
    {
        Game.Tap(() => Sight.Shown("AvaBkg_*").Where(portrait => portrait.Get<AvaMenu>()?.userID == Mira), "Mira's portrait");
        Tap("toVisit");
        Game.Arrive<AnotherPlayerHome>();
        Game.Until(() => Ground.getIsoObject(Mira) is not null, "received by Mira");
        Assert.Equal(Mira, Whereabouts.ID);
    }

    public void Trade()
    {
        // The first click shows her name, the second what can be done with her.
        TapWorld(Mira);
        TapWorld(Mira);
        Choose("exchange");
        SceneObject table = See<Exchange>().goPanel!;
        // Only things with an entry in the price table come into question. The query is lazy, so
        // it looks at the inventory anew each time the elements are asked for.
        IEnumerable<string> materials = Owned.Things.Where(State["ThingsPrice"].Has);
        string offered = Game.Tap(() => materials.SelectMany(thing => Sight.Shown(thing, on: "pages")), "a thing to trade").Name;
        Game.Until(() => table.Find("checkTwoSender")!.Get<Image>()!.Sprite!.Name == "CheckBoxOn.png", "agreed with by Mira");

        // Worked out before the player agrees, while the counts are still the old ones: with 2
        // owned and 3 on the cell, 5 must be there afterwards.
        Dictionary<string, int> after = table.Find("receiveContainer")!.Children.Where(cell => cell.Name != "emptySlot")
            .ToDictionary(cell => cell.Name, cell => Owned.CountOf(cell.Name) + Figure("count", cell));
        after[offered] = Owned.CountOf(offered) - 1;
        Look();
        Tap("checkOneSender");
        Game.Until(() => after.All(thing => Owned.CountOf(thing.Key) == thing.Value), "in possession of Mira's things");
        Gone<Exchange>();
    }

    public void Chat()
    {
        Tap("ChatIcon");
        Game.Type(Greeting);
        Game.PressReturn();
        // Only what Mira says after the greeting counts as an answer. Until the greeting itself
        // stands in the log, SkipWhile leaves nothing and the wait goes on.
        Game.Until(() => Talk.SkipWhile(line => line.Text != Greeting).Any(line => line.ID == Mira), "answered");
    }

    public void MakeFriends()
    {
        Assert.False(Friend.Is(Mira));
        TapHerName();
        Tap("addFriend");
        Game.Until(() => Friend.Is(Mira), "Mira's friend");
    }

    public void Complain()
    {
        TapHerName();
        Tap("report", "checkBoxShow", "comment");
        Game.Type("Only a test");
        Look();
        Tap("send");
        // The complaint is filed in Mira's account, with the id of the player who complains.
        Game.Until(() => Game.Account(Mira).Find("own", "complaints") is { Count: > 0 }, "on the moderators' desk");
        Json filed = Assert.Single(Game.Account(Mira)["own"]["complaints"]);
        Assert.Equal((GameManager.user_id, "Only a test"), (filed.TextOf("id"), filed.TextOf("comment")));
        Game.Tap("closeButton", on: "MobileChat");
    }

    public void OpenAPlace()
    {
        Tap("Locations", "createLocation");
        SceneObject form = See<CreateLocation>().goPanel!;
        Tap("rightGoldCoinsLocations", "locationNameGoldCoins");
        Game.Type("Mia on ice");
        // The cost is read off the form before the click, as arguments are evaluated before Spend
        // runs.
        Spend(gold: Figure("costGoldCoins", form), diamonds: 0, () => Tap("createGoldCoins"));
        Game.Arrive<IceRink>();
        Assert.True(State.Has("youOwner"));
        Tap("Locations", "myLocations");
        Game.Until("Mia on ice");
    }

    private void TapHerName() => Game.Tap(Presence.Nickname(Mira), on: "MobileChat");
}
