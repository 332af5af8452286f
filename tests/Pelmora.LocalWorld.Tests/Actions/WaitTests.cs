/*
 * Plays short scripts of commands for two players and checks which stored times they change, and
 * by how much. The theory starts a world on a given day, lists the times in both accounts, plays
 * the script, lists them again and compares the differences with the expected text. Leaves walks
 * the account JSON and gives a dotted path for each value, so a time that changes without being
 * expected fails the test too. Placeholders in braces are filled in by Listed before the
 * comparison.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>How long something lasts, and how long one waits for the next: seconds aren't minutes, and an hour is no day.</summary>
public sealed class WaitTests
{
    /// <summary>However slow the machine is, a deed takes less.</summary>
    private const int HalfAMinute = 30;

    /// <param name="ends">
    /// All times in the two accounts that are new or others afterwards, in seconds from the deed; 0 is the time of the deed itself. What
    /// an owner sets is <see cref="Listed"/>.
    /// </param>
    [Theory]
    [InlineData("selectProfession profession=cook; tryUpSkill skillName=cookery", "ann.changeWorkTimer +604800, ann.skillsTimestamp +600")]
    [InlineData("selectProfession profession=cook; tryUpSkill skillName=cookery; buy SkillTime; tryUpSkill skillName=cookery",
        "ann.changeWorkTimer +604800, ann.skillsTimestamp +2400")]
    [InlineData("selectProfession profession=cook; connectToJob location=CookJob; endJob resultSalary=100",
        "ann.atWorkUnity +{JobRequirements/cook/Levels/1/Rest}, ann.changeWorkTimer +604800")]
    [InlineData("trainingPet petIndex=0 action=sit", "ann.pets.0.skills.sit.time +3600")]
    [InlineData("takeGiftCalendarEntries", "ann.timestampCalendar +0")]
    [InlineData("useIt thingName=C_Increase", "ann.effects.C_Increase +600")]
    [InlineData("bob requestCons userID=ANN consumableName=C_Nails", "ann.askedBy.BOB +0")]
    [InlineData("bob sendText text=ouch; complaint complaintID=BOB complaints={'insults':'1'}",
        "ann.complainedAt +0, bob.complaints.0.time +0")]
    [InlineData("createOwnLocation locationUserName=Cove location=Beach mode=goldCoins time=3 rating=0", "ann.locations.Beach.until +10800")]
    [InlineData("buy VIP//item1", "ann.vip +86400{Shops/VIPBuyPrice.json/item1/days}")]
    [InlineData("buy VIP//item2; buy VIP//item1",
        "ann.vip +86400{Shops/VIPBuyPrice.json/item1/days}+86400{Shops/VIPBuyPrice.json/item2/days}")]
    [InlineData("buy Subscribe//sub2", "ann.active_simple_sub_time +86400{Shops/SubscribesPrice.json/sub2/days}")]
    [InlineData("connectToLocation locationName=NewYear; repairEventFurniture currentRecipe=0", "ann.eventValute.takeTime +3600", "2022-12-26")]
    [InlineData("setEventValuteSnowed snowedID=BOB", "ann.scared.BOB +3600", "2022-12-20")]
    [InlineData("getPlayingUsers items=[['BOB']]; takeEventValute countValute=1; setEventValuteTwo countValute=1",
        "ann.eventValute.takeTime +86400, ann.eventValute.takeTimeValuteTwo +86400", "2022-10-15")]
    [InlineData("applyEffectOnUser newEffectName=PumpkinCat user_id=BOB", "bob.effects.PumpkinCat +60", "2022-10-15")]
    public async Task What_lasts_or_has_to_rest_ends_when_players_are_told(string deeds, string ends, string day = "2022-09-14")
    {
        // The clock starts at 09:00 UTC on the row's day; the rows with event commands pass dates
        // in October or December instead of the default one.
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = DateTimeOffset.Parse(day + "T09:00Z", null) });
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        test.Change(ann, account => Belongings.Give(account, "C_Increase"));
        long start = test.World.Now;
        // Taken after the setup above, so that times set by the provisions don't count as effects
        // of the deeds.
        Dictionary<string, long> before = Times();
        test.Play(ann, bob, deeds.Split("; "));
        // Integer division drops the seconds the deeds took: 3607 / 30 * 30 gives 3600. A run of
        // half a minute or more would show up as +3630. The sort is ordinal, so each row has to
        // list its times in that order.
        Assert.Equal(Listed.Fill(ends), string.Join(", ", Times().Where(time => before.GetValueOrDefault(time.Key) != time.Value)
            .Select(time => $"{time.Key} +{(time.Value - start) / HalfAMinute * HalfAMinute}").Order(StringComparer.Ordinal)));

        // Numbers above a billion are taken for times, which leaves out balances and counts;
        // savedAt is left out by name. Ids become ANN and BOB because the rows can't know them.
        // The same path with a time in both State and Own would make ToDictionary throw.
        Dictionary<string, long> Times() => test.World.Run(() => new[] { ("ann", ann), ("bob", bob) }
            .Select(one => (Name: one.Item1, Account: test.World.Accounts.Find(one.Item2.Id)!))
            .SelectMany(one => Leaves(one.Name, one.Account.State.DeepClone()).Concat(Leaves(one.Name, one.Account.Own.DeepClone())))
            .Where(leaf => leaf.Time > 1_000_000_000 && !leaf.Way.EndsWith("savedAt", StringComparison.Ordinal))
            .ToDictionary(leaf => leaf.Way.Replace(ann.Id, "ANN").Replace(bob.Id, "BOB"), leaf => leaf.Time));
    }

    /// <summary>
    /// Goes down through objects by key and arrays by index, as in "ann.pets.0.skills.sit.time". A
    /// leaf that is no number, or null, counts as 0 and is dropped by the caller's filter.
    /// </summary>
    private static IEnumerable<(string Way, long Time)> Leaves(string way, JsonNode? node) => node switch
    {
        JsonObject members => members.SelectMany(member => Leaves($"{way}.{member.Key}", member.Value)),
        JsonArray items => items.SelectMany((item, i) => Leaves($"{way}.{i}", item)),
        _ => [(way, node.Number() ?? 0)],
    };
}
