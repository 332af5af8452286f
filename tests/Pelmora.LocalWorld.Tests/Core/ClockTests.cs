using System.Globalization;
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>What becomes of waits, days, punishments and purchases when the next start is on another day.</summary>
public class ClockTests
{
    private static readonly DateTimeOffset evening = Read("2026-12-27T18:00");

    /// <summary>
    /// On the evening of 27 December 2026 somebody has half an hour to rest, a potion that works for five minutes, a ban for a week, a
    /// subscription for 30 days, and today's quest behind them.
    /// </summary>
    /// <param name="starts">The dates on which the world is started, each with the hours that have passed since that evening.</param>
    [Theory]
    [InlineData("2026-12-27T18:10 0.17", 20, 0, false, 168, true)] // Straight on.
    [InlineData("2026-12-28T18:00 24", 0, 0, true, 144, true)] // The next evening.
    [InlineData("2026-12-28T18:00 0", 0, 5, true, 144, true)] // Forward by a date.
    [InlineData("2027-02-15T00:00 0", 0, 5, true, 0, false)] // Far forward,
    [InlineData("2027-02-15T00:00 0 2026-12-27T18:00 0", 0, 5, true, 168, true)] // and back.
    [InlineData("2022-10-15T00:00 0", 30, 5, false, 168, true)] // Back by a date,
    [InlineData("2022-10-15T00:00 0 2026-12-27T18:00 0", 0, 5, true, 168, true)] // and home again.
    [InlineData("2022-10-15T00:00 0 2022-10-15T00:00 24", 0, 0, true, 144, true)] // The same day on the next evening.
    [InlineData("2022-10-15T00:00 0 2022-10-15T00:00 200", 0, 0, true, 0, true)]
    public void A_start_on_another_day_shortens_waits_by_what_has_passed_and_takes_nothing_that_was_paid_for(
        string starts, int rest, int potion, bool hasNewQuest, int ban, bool isSubscribed)
    {
        long now = evening.ToUnixTimeSeconds();
        var account = new Account("ann", NewPlayers.Ready(0), []);
        QuestBook.Fill(account, now);
        account.State.Section("takenQuests")["daily"] = new JsonObject();
        account.State["skillsTimestamp"] = now + 1800;
        account.State.Section("effects")["C_Increase"] = now + 300;
        account.State["banned"] = new JsonObject { ["time"] = now + (7 * GameTime.Day) };
        account.State["vip"] = now + (30 * GameTime.Day);
        (account.State["active_simple_sub"], account.State["active_simple_sub_time"]) = ("1", now + (30 * GameTime.Day));
        account.Own.Section(Account.Written)["look"] = now;
        Waits.Stamp(account, 0, now);
        foreach (string[] start in starts.Split(' ').Chunk(2))
        {
            now = Read(start[0]).ToUnixTimeSeconds();
            long offset = now - evening.AddHours(double.Parse(start[1], CultureInfo.InvariantCulture)).ToUnixTimeSeconds();
            Waits.Follow(account, offset, now);
            Expiry.Of(new Player(account), now);
            QuestBook.Fill(account, now);
            Waits.Stamp(account, offset, now);
        }

        JsonObject state = account.State;
        Assert.Equal((rest, potion, ban),
            (Left(state.Number("skillsTimestamp"), 60), Left(state.Section("effects").Number("C_Increase"), 60),
                Left(state.Object("banned").Number("time"), GameTime.Hour)));
        Assert.Equal((hasNewQuest, isSubscribed),
            (state.Section("takenQuests").Section("daily").Count > 0, state.ContainsKey("active_simple_sub")));
        Assert.Equal(evening.AddDays(30).ToUnixTimeSeconds(), state.Number("vip"));
        Assert.True(account.Own.Section(Account.Written).Number("look") <= now, "no look can be saved any more");

        int Left(long end, int unit) => (int)Math.Round(Math.Max(0, end - now) / (double)unit);
    }

    [Fact]
    public void A_clock_that_was_ahead_for_an_evening_leaves_a_beginner_the_rest_of_a_beginner()
    {
        long wrong = evening.AddDays(90).ToUnixTimeSeconds();
        var account = new Account("ann", new JsonObject { ["atWorkUnity"] = wrong + 300 }, []);
        Waits.Stamp(account, 0, wrong);
        Waits.Follow(account, 0, evening.ToUnixTimeSeconds());
        Assert.Equal(300, account.State.Number("atWorkUnity") - evening.ToUnixTimeSeconds());
    }

    [Fact]
    public async Task The_world_goes_on_after_a_moment_that_failed()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Log = _ => { } });
        var goesOn = new TaskCompletionSource();
        World world = test.World;
        world.Run(() => world.Schedule.After(0, () =>
        {
            Action? usual = world.Saved;
            world.Saved = () =>
            {
                world.Saved = usual;
                world.Schedule.After(0, goesOn.SetResult);
                throw new InvalidOperationException("on purpose");
            };
        }));
        await goesOn.Task.WaitAsync(TimeSpan.FromSeconds(30));
    }

    private static DateTimeOffset Read(string time) => DateTimeOffset.Parse(time + "Z", CultureInfo.InvariantCulture);
}
