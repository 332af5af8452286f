/*
 * Compares the festival calendars of the game and of the world, which are kept apart in two types,
 * day by day over many years.
 */
using Pelmora.Client;
using Xunit;
using WorldSeason = Pelmora.LocalWorld.Season;

namespace Pelmora.Play.Tests;

public class SeasonTests
{
    private static readonly long newYear2021 = ServerDate.StartOf(new(2021, 1, 1));

    /// <summary>No button leads to a festival that the world doesn't hold, and no quest asks for people who aren't there.</summary>
    [Fact]
    public void Festivals_are_on_the_same_days_in_the_game_and_in_the_world()
    {
        // Counted from the first day of 2021, 6000 days reach into June 2037, so that a movable
        // feast such as Easter is tried on many dates.
        long[] midnights = [.. Enumerable.Range(0, 6000).Select(day => newYear2021 + ((long)day * ServerDate.SecondsInDay))];
        foreach ((Season game, WorldSeason world) in new[]
        {
            (Season.Halloween, WorldSeason.Halloween), (Season.Advent, WorldSeason.Advent), (Season.NewYear, WorldSeason.NewYear),
            (Season.SummerFestival, WorldSeason.SummerFestival), (Season.Easter, WorldSeason.Easter),
            (Season.ParkSellers, WorldSeason.ParkSellers), (Season.ParkGardeners, WorldSeason.ParkGardeners),
            (Season.Valentines, WorldSeason.Valentines), (Season.Snowballs, WorldSeason.Snowballs),
        })
        {
            // Keeps the days on which the two disagree, so a failure names the dates.
            Assert.Empty(midnights.Where(time => game.IsOn(ServerDate.At(time)) != world.IsOn(time)).Select(ServerDate.At));
        }

        Assert.Equal(Season.AdventEve, WorldSeason.AdventEve);
    }
}
