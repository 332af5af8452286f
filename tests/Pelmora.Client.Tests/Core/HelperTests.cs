using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Core;

public sealed class HelperTests : GuiTest
{
    private static GameManager Game => GameManager.instance;

    [Theory]
    [InlineData(3725, "0111", "1 h 2 m 5 s ")]
    [InlineData(3600, "1111", "1 h ")]
    [InlineData(90061, "0111", "1 h 1 m 1 s ")]
    [InlineData(-5, "1111", "")]
    public void Durations_name_the_units_that_count(int seconds, string units, string text) =>
        Assert.Equal(text, Game.convertTime(seconds, units[0] == '1', units[1] == '1', units[2] == '1', units[3] == '1'));

    /// <summary>Nobody is told to wait for nothing at all, or for minutes where it is days.</summary>
    [Theory]
    [InlineData(59, "59 s ")]
    [InlineData(60, "1 m ")]
    [InlineData(3725, "1 h 2 m ")]
    [InlineData(176_399, "2 d 59 m ")]
    public void The_last_minute_of_a_wait_is_counted_in_seconds(int seconds, string text) =>
        Assert.Equal(text, Duration.ToTheMinute(seconds));

    [Theory]
    [InlineData(59, "59 s")]
    [InlineData(3599, "59 m 59 s")]
    [InlineData(3725, "1 h 2 m")]
    [InlineData(86_399, "23 h 59 m")]
    [InlineData(93_720, "1 d 2 h")]
    public void Where_there_is_little_room_a_time_has_its_two_largest_units(int seconds, string text) =>
        Assert.Equal(text, Duration.Briefly(seconds));

    [Fact]
    public void A_day_begins_at_its_midnight()
    {
        var day = new DateOnly(2023, 4, 1);
        long midnight = ServerDate.StartOf(day);
        Assert.Equal((day.AddDays(-1), day), (ServerDate.At(midnight - 1), ServerDate.At(midnight)));
        Game.m_time = midnight - 60;
        Assert.Equal(60, ServerDate.SecondsToMidnight);

        // The player is told by the own clock when that will be.
        Game.m_time = midnight - 7200;
        DateTime now = DateTime.Now;
        Assert.Contains(ServerDate.NextMidnight, ((int[])[0, 1, 2]).Select(minute => now.AddMinutes(120 + minute).ToString("HH:mm")));
    }

    [Fact]
    public void There_is_snow_on_both_sides_of_every_new_year() => Assert.Equal(
        [true, true, false, true],
        ((DateOnly[])[new(2023, 12, 31), new(2024, 1, 1), new(2024, 7, 1), new(2031, 1, 31)]).Select(Season.Snowballs.IsOn));

    [Theory]
    [InlineData("Ann", true)]
    [InlineData(" 😀", true)]
    [InlineData("", false)]
    [InlineData(" \u00A0\t", false)]
    [InlineData("\u200B\u3164", false)]
    [InlineData("\u0301", false)]
    public void A_name_has_something_to_see(string typed, bool canBeSeen) => Assert.Equal(canBeSeen, Nicknames.CanBeSeen(typed));

    [Fact]
    public void Counted_words_have_three_forms()
    {
        foreach ((string form, int[] counts) in new[]
        {
            ("one", new[] { 1, 21, 101, -1 }), ("few", [2, 3, 4, 22, 104]), ("many", [0, 5, 11, 12, 14, 19, 111, 25]),
        })
        {
            Assert.All(counts, n => Assert.Equal(form, Game.pluralForm(n, "one", "few", "many")));
        }

        Assert.Equal(["egg", "eggs"], ((int[])[1, 21]).Select(n => Game.pluralForm(n, "egg", "eggs", "eggs")));
    }

    [Fact]
    public void The_first_effect_that_still_works_counts()
    {
        Json effects = Json.Parse($$"""{"old":{{Game.m_time}},"big":"{{Game.m_time + 5}}","small":{{Game.m_time + 9}}}""");
        Assert.Equal(("big", 5), (Game.getActualEffect(effects), Game.getActualEffectTime(effects)));
        Assert.Equal((0, 0, 9), (Game.getActualEffectTime("old", effects),
            Game.getActualEffectTime("none", effects), Game.getActualEffectTime("small", effects)));
    }

    [Fact]
    public void A_quest_event_is_told_once_and_only_to_whom_it_concerns()
    {
        GameManager.initializationData = Json.Parse("""
            {"takenQuests":{"main":{"gone":1,"1":1},"daily":{"2":1}},
             "MainQuests":{"1":{"needs":{"actions":{"walk":1}}}},"DailyQuests":{"2":{"needs":{"actions":{"walk":1}}}}}
            """);
        Game.trackQuestEvent("jump", 1);
        Game.trackQuestEvent("walk", 2);
        Assert.Equal($$"""{"command":"trackQuestEvent","event":"walk","count":2,"requestTime":{{Game.m_time}}}""",
            Assert.Single(Sent).Write());
    }

    [Fact]
    public void Lists_are_cut_into_chunks()
    {
        Assert.Equal("[[1,2],[3]]", Json.Parse("[1,2,3]").Split(2).Write());
        Assert.Equal("[]", Json.Array().Split(50).Write());
    }
}
