/*
 * Checks who may use the moderators' desk, what a complaint records, and how long complaints,
 * chats, punishments and rights last. Rights hang on the network a player signs in with: the
 * settings name one for admins and one for moderators, and WithAdmin sets the first. Most tests
 * let one player complain or be punished through the helpers at the end and then read the outcome
 * with Desk as ann, who has signed in on a network with rights. Complain sends some false details
 * on purpose, so that a test can tell what the world fills in by itself.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public sealed class ModerationTests
{
    private const string AskDesk = """{"command":"getAdminComplaints"}""";

    [Fact]
    public async Task The_desk_and_its_powers_are_closed_to_everybody_else()
    {
        await using TestWorld test = await TestWorld.Start(WithAdmin);
        await using Client admin = await test.SignIn("ann", "gp");
        await using Client bob = await test.SignIn("bob");
        await using Client eve = await test.SignIn("eve");
        await bob.GoHome();
        await eve.Visit(bob);
        // Puts a real complaint on the desk, so that eve's attempts below have something to read
        // and remove.
        await Complain(bob, eve);

        await eve.SendData(AskDesk);
        await eve.SendData("""{"command":"getChatLog"}""");
        await eve.SendData($$"""{"command":"removeComplaint","complaintID":"{{eve.Id}}"}""");
        // This one is answered for everybody and so marks the end: if its answer is the first
        // heard, the three commands before it brought none.
        await eve.SendData("""{"command":"deleteMuted","value":[]}""");
        JsonObject first = await eve.HearData("successedGetAdminComplaints",
            "successedGetChatLog", "successedRemoveComplaint", "successfullDeletedFromMuted");
        Assert.Equal("successfullDeletedFromMuted", Client.Text(first, "command"));

        await eve.Send(Punishment("ban", bob, 60));
        await eve.Send(Punishment("mute", bob, 60));
        await eve.Send($$"""{"command":"kickFrom","userID":"{{bob.Id}}","locationID":"{{eve.Id}}"}""");
        await eve.Send("""{"command":"setDenyToInteractive","value":"1"}""");
        // An ordinary line of chat that bob hears in the same place. If it is the first of the
        // awaited messages to reach him, none of the four orders before it did.
        await eve.Send("""{"command":"sendText","text":"done"}""");
        first = await bob.Hear("youHasBeenBanned", "youHasBeenMuted", "youHasBeenKicked", "denyToInteractive", "incomingText");
        Assert.Equal("incomingText", Client.Text(first, "command"));

        // The complaint has outlived eve's attempt to remove it.
        Assert.Equal(Client.Text(eve.State, "nickname"), Client.Text((await Desk(admin))["complaints"]![eve.Id], "nickname"));
        // The same command works for an admin, so eve failed for want of rights and not because of
        // its form.
        await admin.AskData($$"""{"command":"removeComplaint","complaintID":"{{eve.Id}}"}""", "successedRemoveComplaint");
        Assert.Empty((await Desk(admin))["complaints"]!.AsObject());
    }

    [Fact]
    public async Task A_complaint_is_kept_with_its_true_sender_and_the_chat_of_the_true_place()
    {
        await using TestWorld test = await TestWorld.Start(WithAdmin);
        await using Client admin = await test.SignIn("ann", "gp");
        await using Client bob = await test.SignIn("bob");
        await bob.GoHome();
        await admin.Visit(bob);
        await admin.Ask("""{"command":"sendText","text":"you <fool>"}""", "incomingText");

        // Neither of these counts, so neither makes the sender wait.
        await bob.SendData("""{"command":"complaint","complaintID":"404","complaints":{"spam":"1"}}""");
        // Names a real player but only an unknown reason, while the one above names an id that
        // nobody has.
        await bob.SendData($$"""{"command":"complaint","complaintID":"{{admin.Id}}","complaints":{"made up":"1"} }""");
        await Complain(bob, admin);

        // Two nested checks: one player complained about, and one record for that player. The two
        // attempts that do not count left nothing.
        JsonNode record = Assert.Single(Assert.Single((await Desk(admin))["complaints"]!.AsObject()).Value!["reason"]!.AsArray())!;
        // The record has bob's own nickname and not the one Complain claims. In the raw text sent
        // there, \n is a JSON escape, so a real line break is expected here.
        Assert.Equal((Client.Text(bob.State, "nickname"), "one\ntwo"), (Client.Text(record, "nickname"), Client.Text(record, "comment")));
        // The unknown reason is dropped by itself, without making the whole complaint void.
        Assert.Equal("""{"spam":"1"}""", record["complaints"]!.ToJsonString());
        // Time and place come from the record. The complaint claimed to be from elsewhere, so
        // finding the chat this way shows that the true place was stored.
        JsonObject log = await admin.AskData(
            $$"""{"command":"getChatLog","complaintTime":{{record["time"]}},"locationID":"{{record["locationID"]}}"}""",
            "successedGetChatLog");
        // The < and > that were said come back from the log as ‹ and ›.
        Assert.EndsWith(": you ‹fool›", Client.Text(log, "log"), StringComparison.Ordinal);
    }

    /// <summary>They lie in the account of whomever they are about, which used to keep all of them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task The_newest_complaints_about_somebody_are_kept_with_their_chats(bool areOld)
    {
        await using TestWorld test = await TestWorld.Start(WithAdmin);
        string eve;
        await using (Client target = await test.SignIn("eve"))
        await using (Client bob = await test.SignIn("bob"))
        {
            eve = target.Id;
            await bob.GoHome();
            await bob.Ask("""{"command":"sendText","text":"help"}""", "incomingText");
            test.Change(target, account =>
            {
                // Fills the account directly, either just up to the limit, so that one real
                // complaint pushes out the oldest, or 9 beyond it.
                for (int i = 1; i <= ModerationCommands.ComplaintsKept + (areOld ? 9 : 0); i++)
                {
                    account.Own.List("complaints").Add(new JsonObject { ["time"] = i, ["locationID"] = "Park1" });
                    // The key joins time and place, the same pair by which getChatLog asks for a
                    // chat.
                    account.Own.Section("complaintLogs")[$"{i} Park1"] = $"chat {i}";
                }
            });
            if (!areOld)
            {
                await Complain(bob, target);
            }
        }

        if (areOld)
        {
            // No new complaint is made in this case, so the surplus must go without one.
            await test.StartAgain(WithAdmin);
        }

        await using Client admin = await test.SignIn("ann", "gp");
        JsonArray kept = (await Desk(admin))["complaints"]![eve]!["reason"]!.AsArray();
        // With a limit of 30, the old case starts with 1 to 39 and keeps 10 to 39. The other
        // starts with 1 to 30, gains one and keeps 2 to 30 and the new one.
        Assert.Equal((ModerationCommands.ComplaintsKept, areOld ? "10" : "2"), (kept.Count, Client.Text(kept[0], "time")));
        async Task<string> Chat(JsonNode? of) => Client.Text(await admin.AskData(
            $$"""{"command":"getChatLog","complaintTime":{{of!["time"]}},"locationID":"{{of["locationID"]}}"}""", "successedGetChatLog"), "log");
        Assert.EndsWith(areOld ? "chat 39" : "help", await Chat(kept[^1]), StringComparison.Ordinal);
        // Number 1 is dropped in both cases, and its chat must go with it.
        Assert.Equal("", await Chat(new JsonObject { ["time"] = 1, ["locationID"] = "Park1" }));
    }

    /// <summary>However much is said, neither the log nor its file grows without end.</summary>
    [Fact]
    public async Task The_last_lines_of_a_place_can_be_read_after_a_new_start()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, _) = await test.Meet();
        const int Said = 2500;
        // Writes straight into the log, which spares sending 2500 messages.
        test.World.Run(() =>
        {
            Player speaker = test.World.Find(ann.Id)!;
            for (int line = 1; line <= Said; line++)
            {
                test.World.ChatLog.Keep(speaker.Place!, speaker, $"line {line}");
            }
        });
        string[] before = Log();
        // Only the last 60 lines are given, so the first is 2500 - 60 + 1 = 2441. The split cuts
        // off what stands before the text.
        Assert.Equal((60, "line 2441", "line 2500"), (before.Length, before[0].Split(": ")[1], before[^1].Split(": ")[1]));
        string file = Path.Combine(Path.GetDirectoryName(test.FileOf(ann))!, "chat.log");
        // The file may hold more than the 60 lines shown, but fewer than were said, so it must
        // have been shortened along the way.
        Assert.InRange(File.ReadLines(file).Count(), 60, Said - 1);
        await test.PassOn();
        // Log goes through test.World at each call, so this asks whichever world is in place after
        // PassOn.
        Assert.Equal(before, Log());

        string[] Log() => test.World.Run(() => test.World.ChatLog.Of(ann.Id)).Split('\n');
    }

    /// <summary>
    /// Looked at two days later, 9999 and 3 days still hold, while a single day is over.
    /// </summary>
    [Theory]
    [InlineData("ban", "Banned", 9999, true)]
    [InlineData("ban", "Banned", 1, false)]
    [InlineData("mute", "Muted", 3, true)]
    [InlineData("mute", "Muted", 1, false)]
    public async Task A_punishment_outlasts_a_restart_and_ends_on_time(string command, string done, int days, bool holdsTwoDaysLater)
    {
        var day = new DateTimeOffset(2030, 5, 1, 12, 0, 0, TimeSpan.Zero);
        await using TestWorld test = await TestWorld.Start(settings => WithAdmin(settings) with { Date = day });
        await using (Client admin = await test.SignIn("ann", "gp"))
        await using (Client bob = await test.SignIn("bob"))
        {
            await bob.GoHome();
            // The length is sent in seconds as an int; 9999 days make 863,913,600, which still
            // fits.
            await admin.Ask(Punishment(command, bob, days * 86400), "successed" + done);
            JsonNode? entry = Assert.Single((await Desk(admin))["historyComplaints"]!.AsArray());
            Assert.Equal((bob.Id, Client.Text(bob.State, "nickname"), Client.Text(admin.State, "nickname")),
                (Client.Text(entry, "id"), Client.Text(entry, "nickname"), Client.Text(entry, "adminName")));
            // The history has its own words for the commands: ban becomes Ban, and mute becomes
            // Silence.
            Assert.Equal(command == "ban" ? "Ban" : "Silence", Client.Text(entry, "type"));
            Assert.StartsWith("01.05.2030 ", Client.Text(entry, "date"), StringComparison.Ordinal);
            // The order counts 86400 to a day, but bob is told the length of a ban in units of
            // GameTime.Day. For a mute the time reads as 0.
            Assert.Equal(command == "ban" ? days * GameTime.Day : 0,
                (await bob.Hear("youHasBeenBanned", "youHasBeenMuted")).Number("time"));
        }

        await test.StartAgain(settings => settings with { Date = day.AddDays(2) });
        await using Client again = await test.SignIn("bob");
        // The state keeps the punishment under banned or muted. When there is none, left is null
        // and both checks below come out false. They look for the reason and the comment that
        // Punishment sends.
        string? left = again.State[done.ToLowerInvariant()]?.ToJsonString();
        Assert.Equal(holdsTwoDaysLater, left?.Contains("spam", StringComparison.Ordinal) ?? false);
        Assert.Equal(holdsTwoDaysLater, left?.Contains("Enough", StringComparison.Ordinal) ?? false);
    }

    [Fact]
    public async Task A_moderator_stays_one_until_others_are_named()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { ModeratorNetwork = "ok", AdminNetwork = "gp" });
        Assert.Equal(("moderator", "admin", ""), (await Rights("ok"), await Rights("gp"), await Rights("vk")));
        // Started again without settings: the moderators' network is remembered, the admins'
        // network is not.
        await test.StartAgain();
        Assert.Equal(("moderator", ""), (await Rights("ok"), await Rights("gp")));
        // Naming another network replaces the remembered one, so ok loses its right as vk gains
        // it.
        await test.StartAgain(settings => settings with { ModeratorNetwork = "vk" });
        Assert.Equal(("", "moderator"), (await Rights("ok"), await Rights("vk")));

        async Task<string> Rights(string network)
        {
            await using Client player = await test.SignIn("ann", network);
            return Client.Text(player.State, "adminRights");
        }
    }

    [Fact]
    public async Task A_moderator_reads_complaints_and_leaves_it_to_an_admin_to_close_them()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { ModeratorNetwork = "ok" });
        await using Client moderator = await test.SignIn("ann", "ok");
        await using Client bob = await test.SignIn("bob");
        await using Client eve = await test.SignIn("eve");
        await moderator.GoHome();
        await Complain(bob, eve);
        await moderator.SendData($$"""{"command":"removeComplaint","complaintID":"{{eve.Id}}"}""");
        // Unlike a player without any rights, a moderator is told of the refusal. The complaint
        // must still be there afterwards.
        Assert.Equal("rights", Client.Text(await moderator.Hear("deskRefused"), "why"));
        Assert.NotNull((await Desk(moderator))["complaints"]![eve.Id]);
    }

    [Fact]
    public async Task A_right_ends_with_the_world_that_gave_it_and_a_refusal_is_told()
    {
        await using TestWorld test = await TestWorld.Start(WithAdmin);
        await using Client admin = await test.SignIn("ann", "gp");
        await using Client other = await test.SignIn("bob", "gp");
        await admin.Send(Punishment("mute", other, 60));
        // Both signed in on the admins' network. The sender has the right to mute, so the refusal
        // gives the standing of the other as its reason, not missing rights.
        Assert.Equal("moderator", Client.Text(await admin.Hear("deskRefused", "successedMuted"), "why"));

        await test.StartAgain();
        // The same client returns to a world started without an admins' network, and the right it
        // had before must not come back with it.
        await using Client later = await admin.Return(test.Server, "gp");
        await later.Send(Punishment("mute", other, 60));
        Assert.Equal("rights", Client.Text(await later.Hear("deskRefused", "successedMuted"), "why"));
    }

    /// <summary>
    /// Passed to Start as it is, or called within another change of settings when a test also needs
    /// a date.
    /// </summary>
    private static LocalWorldSettings WithAdmin(LocalWorldSettings settings) => settings with { AdminNetwork = "gp" };

    private static Task<JsonObject> Desk(Client admin) => admin.AskData(AskDesk, "successedGetAdminComplaints");

    /// <summary>
    /// The field for the length is named after the command, banTime or muteTime, so command is put
    /// in twice.
    /// </summary>
    private static string Punishment(string command, Client of, int seconds) =>
        $$"""{"command":"{{command}}","userID":"{{of.Id}}","{{command}}Time":{{seconds}},"reason":{"spam":"1"},"comment":"Enough"}""";

    /// <summary>
    /// Nickname, place and the second reason are false on purpose, and the tests check what is
    /// stored instead. Waiting for the success lets a caller read the desk straight away.
    /// </summary>
    private static Task<JsonObject> Complain(Client from, Client about) => from.AskData(
        $$"""
        {"command":"complaint","complaintID":"{{about.Id}}","complaints":{"spam":"1","made up":"1"},"nickname":"Somebody else",
         "locationID":"elsewhere","comment":"one\ntwo"}
        """, "complaintSuccessed");
}
