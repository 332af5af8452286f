using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Events;

public sealed class EventCurrencyTests : FestiveTest
{
    public EventCurrencyTests()
    {
        State["availableExchangeValute"] = 5;
        State["thingsInventoryUnity"] = Json.Parse("""
            {"counter":9,"Fish1":{"quantity":"4","index":1},"BoxHome":{"quantity":1,"index":5},
             "C_Fur":{"quantity":3,"index":7},"Fish2":{"quantity":1,"index":1}}
            """);
    }

    [Fact]
    public void The_choice_stops_at_what_is_held_and_at_the_cap_over_all_cards()
    {
        Open("EventUniversalExchangeValute");
        Assert.Equal(["C_Fur", "Fish1", "Fish2"], Cells("inventoryMasked"));
        Press("Fish2", "plus");
        Press("Fish2", "minus", times: 2);
        Press("C_Fur", "plus", times: 4);
        Press("Fish1", "plus", times: 4);
        Assert.Equal(("3/3", "2/4", "0/1", "5"),
            (Written("count_C_Fur"), Written("count_Fish1"), Written("count_Fish2"), Written("countCarrotsText")));
        Tap("exchangeButton");
        Assert.Equal(["""{"command":"exchangeAvailableValute","thingsForExchange":{"C_Fur":3,"Fish1":2}}"""], TakeSent());

        Answer("""
            {"command":"successedGetAvailableEventValute","countValute":35,
             "availableExchangeValute":0,"thingsInventoryUnity":{"Fish1":{"quantity":2,"index":1}}}
            """);
        Assert.Equal(("0/2", "0", "availableExchangeValute0", 35),
            (Written("count_Fish1"), Written("countThingsText"), Written("maxDescTextGO"), EventPurse.Count));

        // Midnight comes while the window is open.
        Answer("""{"command":"exchangesRenewed","availableExchangeValute":7,"availableAutumnValute":7}""");
        Press("Fish1", "plus");
        Assert.Equal(("1/2", "availableExchangeValute7"), (Written("count_Fish1"), Written("maxDescTextGO")));
    }

    [Fact]
    public void All_that_is_made_or_found_can_be_handed_in_but_no_food()
    {
        string[] food = ["C_Bun", "C_Cherries", "C_Eggs", "C_Milk"];
        IReadOnlyList<string> taken = Json.Parse(Sources.Read("src/Pelmora.LocalWorld/Catalogues/Files/Shops/ThingsPrice.json")).Names;
        State["thingsInventoryUnity"] = new Json { { "BoxHome", Json.Parse("""{"quantity":1}""") } };
        foreach (string thing in taken)
        {
            State["thingsInventoryUnity"][thing] = Json.Parse("""{"quantity":1}""");
        }

        Open("EasterExchange");
        Assert.Equal(taken.Except(food).Order(), Find("inventoryMasked").Get<PagedGrid<string>>()!.Entries.Order());
    }

    [Fact]
    public void Nothing_more_is_handed_in_before_the_answer_which_counts_without_the_window_too()
    {
        Open("HalloweenExchange");
        Press("C_Fur", "plus");
        Tap("exchangeButton");
        Press("C_Fur", "plus");
        Pass(1);
        Tap("exchangeButton");
        Assert.Single(TakeSent(), static sent => sent.Contains("exchangeAvailableValute", StringComparison.Ordinal));
        Assert.Equal(["PurchaseUnanswered"], Told);

        Tap("Close.png");
        Answer("""
            {"command":"successedGetAvailableEventValute","countValute":36,"availableExchangeValute":4,
             "thingsInventoryUnity":{"C_Fur":{"quantity":2,"index":7}}}
            """);
        Assert.Equal((36, 4, 2), (EventPurse.Count, State.IntOf("availableExchangeValute"), Owned.CountOf("C_Fur")));
        Open("HalloweenExchange");
        Press("C_Fur", "plus");
        Tap("exchangeButton");
        Assert.Single(TakeSent());
    }

    [Theory]
    [InlineData("EventUniversalExchangeValute", null, "exchangedAllCurrenciesEvent")]
    [InlineData("HalloweenExchange", null, "")]
    [InlineData("AutumnExchange", "ExchangeLanternsWindow", "exchangedAllCurrenciesEvent")]
    [InlineData("NewYearExchange", "ExchangeMoodWindow", "exchangeNewYearValute")]
    [InlineData("EasterExchange", null, "exchangeEasterValute")]
    public void A_missing_cap_is_used_up_where_there_is_one(string name, string? sheet, string outcome)
    {
        State["availableAutumnValute"] = 5;
        State.Remove(name == "AutumnExchange" ? "availableAutumnValute" : "availableExchangeValute");
        Open(name, sheet);
        Press("Fish1", "plus");
        Tap("exchangeButton");
        Assert.Equal(outcome, string.Concat(Told.Concat(SentCommands)));
    }

    [Theory]
    [InlineData("EventUniversalExchangeValute", null, "successedGetAvailableEventValute", "successfullyExchangeAvailableValute")]
    [InlineData("AutumnExchange", "ExchangeLanternsWindow", "successedGetEventValuteAutumn", "successfullyExchangeAutumn")]
    [InlineData("NewYearExchange", "ExchangeMoodWindow", "successedGetEventValuteNewYear", "successfullyExchangeNewYear")]
    [InlineData("EasterExchange", null, "successedGetEventValuteEaster", "successfullyExchangeEaster")]
    public void Each_festival_has_its_own_words_for_what_was_exchanged(string name, string? sheet, string reply, string told)
    {
        Open(name, sheet);
        Hear($$"""{"command":"{{reply}}"}""");
        Assert.Equal([told], Told);
    }

    [Fact]
    public void A_choice_outlives_the_turning_of_pages()
    {
        foreach (int number in Enumerable.Range(1, 9))
        {
            State["thingsInventoryUnity"]["Fish" + number] = Json.Parse("""{"quantity":2,"index":1}""");
        }

        Open("EasterExchange");
        Press("C_Fur", "plus");
        Tap("downButton");
        Pass(0.6);
        Press("Fish9", "plus");
        Tap("upButton");
        Pass(0.6);
        Assert.Equal(("1/3", "2"), (Written("count_C_Fur"), Written("countThingsText")));
    }

    [Theory]
    [InlineData("HalloweenExchange", null, "EasterExchange NewYearShop")]
    [InlineData("NewYearExchange", "ExchangeMoodWindow", "NewYearShop NewYearExchange")]
    public void A_closed_exchange_frees_its_sellers(string name, string? sheet, string freed) =>
        Assert.Equal(freed, FreedBy(Open(name, sheet)));

    [Theory]
    [InlineData("March", 57, "takeEventValute", "successedGetEventValute", "40 Цветков")]
    [InlineData("Autumn", 21, "setEventValute", "successedGetEventValute", "21 Фонарик")]
    [InlineData("NewYear", 3, "setEventValuteTwo", "successedGetEventValuteTwo", "3 Настроения")]
    [InlineData("Halloween", 21, "setEventValute", "successedGetEventValute", "21 Конфета")]
    [InlineData("Defender", 22, "takeEventValute", "successedGetEventValute", "22 Медали")]
    [InlineData("Valentine", 5, "takeEventValute", "successedGetEventValute", "5 Цветков")]
    public void The_gift_is_asked_for_once_and_told_when_it_comes(string festival, int friends, string command, string reply, string gift)
    {
        GameWindow window = Gift(festival, friends, wait: 0);
        Assert.Contains(festival == "NewYear" ? ": 7 " : ": 30 ", Written("balance"));
        Tap("Take.png");
        Tap("Take.png");
        Assert.Equal([$$"""{"command":"{{command}}","countValute":{{gift.Split(' ')[0]}}}"""], TakeSent());
        Hear($$"""{"command":"{{reply}}"}""");
        Assert.False(window.IsAlive);
        Assert.Equal(["YouGot " + gift], Told);
    }

    [Theory]
    [InlineData("March", 0, 0, null)]
    [InlineData("March", 5, 11_150, "Можно забрать через 3 h. 5 m. ")]
    [InlineData("NewYear", 5, 11_150, "Можно забрать через 3 h. 5 m. ")]
    public void Without_friends_or_before_its_time_there_is_no_gift(string festival, int friends, int wait, string? line)
    {
        GameWindow window = Gift(festival, friends, wait);
        Tap("Take.png");
        Assert.Empty(Sent);
        Assert.Equal(line, window.goPanel!.Find("wait")?.Get<Label>()!.Text);
    }

    private static void Press(string thing, string button, int times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            Mouse.Tap(Find(Find(thing), button));
        }
    }

    private GameWindow Gift(string festival, int friends, int wait)
    {
        GameManager.socialFriends = [.. Enumerable.Range(0, friends + 1).Select(_ => Json.Object())];
        State["eventValute"][festival == "NewYear" ? "takeTimeValuteTwo" : "takeTime"] = GameManager.instance.m_time + wait;
        return Open(festival + "EventValute", festival + "EventValuteWindow");
    }
}
