/*
 * Tests two calendar windows: CalendarEntries, where the player stamps a day, and AdventCalendar,
 * where doors open with the clock. The constructor prepares two short months and four gifts, and a
 * test changes State or the catalogue before it opens the window that reads them. Time is moved by
 * writing GameManager.instance.m_time. Stamp notes its moment in stampedAt and Reopen counts from
 * there, so Stamp has to come first.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Activities;

public sealed class CalendarTests : WindowTest
{
    private const int Day = 86_400;
    /// <summary>
    /// In Unix seconds, 21:00 UTC, which is midnight three hours east of it. Door n opens n days
    /// after this moment, so on the day that starts here all 21 doors are still closed.
    /// </summary>
    private const int NinthOfDecember = 1_670_533_200;
    private const string Check = """{"command":"check_advent_reward"}""";

    private long stampedAt;

    public CalendarTests()
    {
        // Month 1 has two days and month 2 has one, so three stamps go through the whole calendar
        // and bring it back to its start.
        State["CalendarEntriesExtended"] = Json.Parse("""{"month1":{"1":{"goldCoins":5},"2":{"diamonds":1}},"month2":{"1":{}}}""");
        (State["currentMonth"], State["currentDay"], State["takeGiftEntries"], State["timestampCalendar"]) = (1, 1, "0", 0);
        Catalogue("AdventCalendar2020", """
            {"1":{"type":"potion","name":"C_Increase","count":1},"2":{"type":"song"},
             "3":{"type":"diamonds","count":2},"4":{"type":"goldCoins","count":9}}
            """, "AdventCalendar2022.json");
    }

    private static int Stamps => Opened<CalendarEntries>()!.container.Tree().Count(part => part.Name == "stamp");

    /// <summary>
    /// A door counts as closed as long as it has a "number" child.
    /// </summary>
    private static int ClosedDoors => Find("doors").Children.Count(door => door.Find("number") is not null);

    [Fact]
    public void Clothes_from_the_calendar_are_owned_at_once()
    {
        Answer("""
            {"command":"successfullyTakeGiftEntries","clothesCategory":"Hat","clothesName":"GenM_GenF_Hat9",
             "buyedClothesUnity":{"Hat":{"GenM_GenF_Hat9":{"quantity":1}}}}
            """);
        Assert.True(Owned.HasClothes("Hat", "GenM_GenF_Hat9"));
    }

    [Fact]
    public void The_clothes_of_the_coming_days_are_a_secret_and_those_that_were_taken_are_gone()
    {
        const string Gift = """{"clothes":{"GenF":["Hat","Hers"],"GenM":["Hat","His"],"position":"upper"}}""";
        // The spaces between the last braces keep them apart from the braces that end the
        // interpolation.
        State["CalendarEntriesExtended"] = Json.Parse($$"""{"month1":{"1":{{Gift}},"2":{{Gift}},"3":{{Gift}} } }""");
        (State["currentDay"], State["gender"]) = (2, "GenF");
        Open<CalendarEntries>();
        // With day 2 as the current one, day 1 shows nothing, day 2 shows a figure that wears the
        // hat for the player's gender, and day 3 shows a gift icon that gives nothing away.
        Assert.Equal(["", "Hers", "giftIcon"], Enumerable.Range(1, 3).Select(day => string.Concat(Find($"calendarIcon{day}").Tree()
            .Select(part => part.Get<Player>()?.m_clothes["Hat"][0] ?? (part.Name == "giftIcon" ? part.Name : "")))));
    }

    [Fact]
    public void A_day_is_stamped_once_and_the_next_a_full_day_later()
    {
        CalendarEntries calendar = Open<CalendarEntries>();
        Assert.Equal(["BigGoldCoin.png", "BigDiamond.png"],
            Enumerable.Range(1, 2).Select(day => Find(Find($"calendarIcon{day}"), "valute").Get<Image>()!.Sprite!.Name));
        Stamp();
        // A second press on the same day goes straight to the handler; one message and one stamp
        // in all prove that it did nothing.
        calendar.putStampHandler();
        Assert.Equal(["""{"command":"takeGiftCalendarEntries"}"""], TakeSent());
        Assert.Equal(1, Stamps);
        Assert.Equal(["1"], Texts(Find("calendarIcon1")));

        // With 90 seconds left the text names the minute and leaves out the seconds; with 30 left
        // it has seconds alone. That is why the ending " s. " is expected just for the second
        // case.
        foreach ((int later, string told) in new[] { (Day - 90, "You can pick up in: 1 m. "), (Day - 30, "You can pick up in: ") })
        {
            calendar = Reopen(calendar, later);
            Assert.Equal(1, Stamps);
            calendar.putStampHandler();
            Assert.StartsWith(told, Written("takeDescText"));
            Assert.Equal(later > Day - 60, Written("takeDescText").EndsWith(" s. ", StringComparison.Ordinal));
            Assert.Empty(Sent);
        }

        calendar = Reopen(calendar, Day);
        Stamp();
        Assert.Equal((2, 1), (Stamps, Sent.Count));

        // Day 2 was the last of month 1, so a full day after its stamp the window turns to month
        // 2, with no stamps on it.
        calendar = Reopen(calendar, Day);
        Assert.Equal((0, "Now 2 month out of 2"), (Stamps, Written("currentMonth")));

        // After the last month the first one comes again.
        Stamp();
        Reopen(calendar, Day);
        Assert.Equal((0, "Now 1 month out of 2"), (Stamps, Written("currentMonth")));
    }

    [Fact]
    public void A_stamp_that_the_server_refuses_does_not_stay()
    {
        CalendarEntries calendar = Open<CalendarEntries>();
        Stamp();
        // The refusal names the order it belongs to. The window closes on it, and the stamp it had
        // already drawn goes with it.
        Hear("""{"command":"orderRefused","order":"takeGiftCalendarEntries"}""");
        Pass(0.1);
        Assert.False(calendar.IsAlive);
    }

    [Theory]
    [InlineData(-1, 21, 21)]
    [InlineData(0, 21, 20)]
    [InlineData(20, 1, 0)]
    public void At_midnight_the_door_of_the_new_day_opens(int day, int closedBefore, int closedAfter)
    {
        int midnight = NinthOfDecember + ((day + 1) * Day);
        // 3630 seconds before midnight are 1 h. 30 s. In the first case the first door is a whole
        // day further off, so only the end of the text is compared.
        GameManager.instance.m_time = midnight - 3630;
        Open<AdventCalendar>();
        Assert.Equal(closedBefore, ClosedDoors);
        Assert.EndsWith("1 h. 30 s.", Written("timeLeft"));
        Assert.Equal([Check], TakeSent());

        GameManager.instance.m_time = midnight;
        // Once midnight has passed, the window asks the server again by itself. The number of
        // closed doors falls by one, except in the first case, where that midnight only starts the
        // day before door 1.
        Pass(2.5);
        Assert.Equal(closedAfter, ClosedDoors);
        Assert.Equal(closedAfter == 0, Written("timeLeft").Length == 0);
        Assert.Equal([Check], TakeSent());
    }

    [Fact]
    public void Behind_each_open_door_is_the_gift_of_its_day()
    {
        GameManager.instance.m_time = NinthOfDecember + (6 * Day);
        Open<AdventCalendar>();
        // The song behind door 2 has neither a picture nor a count, so just the space between the
        // two is left.
        Assert.Equal(["Increase.png 1", " ", "BigDiamond.png 2", "BigGoldCoin.png 9"], Enumerable.Range(1, 4).Select(day =>
        {
            SceneObject door = Find($"preview_{day}");
            SceneObject? icon = door.Tree().FirstOrDefault(part => part.Get<Description>() is not null);
            return $"{icon?.Get<Image>()!.Sprite!.Name} {string.Concat(Texts(door))}";
        }));
    }

    [Theory]
    [InlineData(-4, "4 d. 12 h.")]
    [InlineData(0, "12 h.")]
    public void Before_the_first_door_opens_the_calendar_counts_to_it(int day, string wait)
    {
        // Half a day into the given day. For -4 that is four and a half days before door 1 opens,
        // one day after NinthOfDecember.
        GameManager.instance.m_time = NinthOfDecember + (day * Day) + (Day / 2);
        Open<AdventCalendar>();
        Assert.Equal("NextReward\n" + wait, Written("timeLeft"));
    }

    [Fact]
    public void Granted_days_are_unwrapped_in_their_order()
    {
        Catalogue("AdventCalendar2020", """
            {"1":{"type":"potion","name":"C_Increase","count":1},"2":{"type":"song"},"3":{"type":"diamonds","count":2},
             "4":{"type":"goldCoins","count":9},"5":{"type":"potion","name":"C_Decrease","count":3},
             "6":{"type":"clothes","category":"Hat","name":"Fez"},"7":{"type":"furniture","category":"Sofa","name":"Sofa3"}}
            """, "AdventCalendar2022.json");
        Open<AdventCalendar>();
        // Days come as numbers and as strings. Of the eight, day 2 is a song and day 99 is not in
        // the catalogue; both are passed over, and the other six keep the order of the answer.
        Answer("""{"command":"successfully_get_advent","rewards":[4,"2","1","99",3,5,6,7]}""");
        Assert.Equal(
            [
                "Valute BigGoldCoin 9", "InventoryThing Increase 1", "Valute BigDiamond 2", "InventoryThing Decrease 3",
                "Clothes Hat Fez", "Furniture Sofa Sofa3",
            ],
            Opened<OpenedBox>()!.rewards.Select(reward => string.Join(' ', reward.Names.Select(part => reward[part].Text))));
    }

    private void Stamp()
    {
        stampedAt = GameManager.instance.m_time;
        Tap("putStamp");
    }

    private CalendarEntries Reopen(CalendarEntries calendar, int sinceStamp)
    {
        // The server's yes has to arrive before the window closes and the clock moves. After the
        // first stamp the same answer is heard three times, and the day must still count as
        // stamped once.
        Hear("""{"command":"successfullyTakeGiftEntries"}""");
        calendar.close();
        GameManager.instance.m_time = stampedAt + sinceStamp;
        return Open<CalendarEntries>();
    }
}
