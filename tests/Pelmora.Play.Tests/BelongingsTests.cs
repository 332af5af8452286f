/*
 * Plays commands and quests in a game without a window against a local world, and compares the two
 * after each step. GoHome starts a world with Ann's account and signs her game in, so it must come
 * first. Do then carries out a step through the game's sockets, through Bob's plain client or
 * directly in the world, while Fulfil prepares a quest. Compare waits until the game's facts equal
 * those of a fresh sign-in document, and collects what differs for the assertion at the end of the
 * test.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;
using Pelmora.LocalWorld.Tests;
using Pelmora.Stage;
using Xunit;
using Friend = Pelmora.LocalWorld.Tests.Client;
using SignIn = Pelmora.LocalWorld.StateDocument;

namespace Pelmora.Play.Tests;

/// <summary>After each command the game must have all that the world would tell it at the next sign-in, and nothing else.</summary>
public sealed partial class BelongingsTests : WindowlessTest
{
    /// <summary>Only a test that fails waits so long.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    private readonly List<string> faults = [];
    private Account ann = null!;

    /// <summary>What the world told of Ann when she had asked something of a neighbour, and before the answer.</summary>
    private string asked = "";

    [Fact]
    public async Task What_a_command_brings_is_in_the_game_at_once()
    {
        foreach (Tale tale in Tale.All.Append(Tale.Trade))
        {
            await GoHome(tale);
            await using Friend bob = await Friend.SignIn(Server!, "bob");
            Account other = Server!.World.Accounts.Find(bob.Id)!;
            Server.World.Run(() => Tale.Provide(other));
            await bob.Ask($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""", "successfullyConnectedToRoom");
            // A part may hold several steps, as in "a + b". They are compared one by one, so that
            // a fault names the step that brought it.
            foreach (string step in tale.Parts.SelectMany(part => part.Split(" + ")))
            {
                await Do(Tale.Deed(step), bob, other);
                Compare($"{tale.Name}: {step}");
            }

            await CloseWorld();
        }

        Assert.True(faults.Count == 0, string.Join(Environment.NewLine, faults));
    }

    [Fact]
    public async Task What_a_quest_brings_is_in_the_game_at_once()
    {
        await GoHome(new Tale("Quests", ""));
        foreach ((string kind, string catalogue) in new[]
        {
            ("main", "MainQuests"), ("additional", "AdditionalQuests"), ("daily", "DailyQuests"), ("event", "EventQuests"),
        })
        {
            foreach (string index in Rules.All.Object(catalogue)!.Select(quest => quest.Key))
            {
                // The needs must be met in the world before the game asks to complete the quest.
                Server!.World.Run(() => Fulfil(kind, index));
                SocketDataCommunication.Send("tryCompleteQuest", ("type", kind), ("index", index));
                Until(() => State["completedQuests"].Find(kind, index) is not null, $"through with the {kind} quest {index}");
                Compare($"The {kind} quest {index}");
            }
        }

        Assert.True(faults.Count == 0, string.Join(Environment.NewLine, faults));
    }

    private static Json State => GameManager.initializationData;

    /// <summary>What the game notes itself before it tells the world, or doesn't read.</summary>
    [GeneratedRegex("""
        ^(looks|interiorUnity|profileBkg|denyToInteractive|menuAnimations|needs|takeGiftEntries|timestampCalendar|whoLiked|relationships
        |requestCons|handmade|musicOn|musicLevel|soundsOn|soundsLevel|language|expandChat|denyToFriends|denyAccess|blackList|hideNameTop
        |pets/\d+/(inRoom|isShowed|isWalking|status|look))\b
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Own { get; }

    private async Task GoHome(Tale tale)
    {
        Open();
        // The tale's name becomes part of the folder's, so that one tale doesn't start with what
        // another has saved.
        await StartWorld(settings => tale.Set(settings) with { DataFolder = $"{settings.DataFolder} {tale.Name}" });
        Server!.World.Run(() =>
        {
            // The account is made under the name and token of "vk", which is tapped below, so that
            // the game comes into this account.
            ann = Server.World.Accounts.Create(NewPlayers.Ready(0), "vk", LocalIdentity.Token("vk"));
            ann.State["acceptanceOfConditions"] = 1;
            Tale.Provide(ann);
        });
        // A "Home is ready" left from the tale before would end the wait below at once.
        Lines.Clear();
        FirstScene.Build();
        Tap("vk");
        Until(() => Lines.Contains("Home is ready"), "at home");
    }

    /// <summary>Ann's steps are sent by her game, Bob's over plain sockets.</summary>
    private async Task Do(string step, Friend bob, Account other)
    {
        // An earlier step has set asked, so a difference from it shows that the neighbour's answer
        // has reached Ann's account.
        if (step == "WAIT")
        {
            Until(() => Told() != asked, "visited by a neighbour");
            return;
        }

        if (Server!.World.Run(() => Tale.Arrange(step, ann, other)))
        {
            // Nobody has told the game of this.
            Json told = Json.Parse(Told());
            // These sections are copied from the world into the game, or Compare would report the
            // change as a fault.
            Array.ForEach(["skillsUnity", "professionsExpUnity"], part => State[part] = Json.Parse(told[part].Text));
            return;
        }

        // A leading "bob" makes him the actor and is cut off: "bob x y" becomes x y for his
        // account, so words[0] is the command from here on.
        string[] words = step.Split(' ');
        (Account actor, words) = words[0] == "bob" ? (other, words[1..]) : (ann, words);
        string message = Server.World.Run(() => Tale.Message(words, actor.State, ann.Id, bob.Id)).ToJsonString();
        bool isSeen = Tale.IsSeenByOthers(words[0]);
        if (actor == other)
        {
            await (isSeen ? bob.Send(message) : bob.SendData(message));
            // The answer shows that the world is through with Bob's message. Ann's game may hear
            // of it later, which Compare allows for.
            await (isSeen ? bob.Ask(Question(true), "updateSubscriptions") : bob.AskData(Question(false), "updateClientTime"));
            return;
        }

        bool isDone = false;
        Lines.Clear();
        Signal<string> heard = isSeen ? SocketMultiplayer.instance.onMessage : SocketDataCommunication.instance.onMessage;
        // Listening must start before anything is sent, or a quick answer could be missed. Message
        // and question share this socket.
        heard.Add(Listen);
        string[] texts = [message, Question(isSeen)];
        if (Server.World.Neighbourhood is not null)
        {
            // On a busy machine the neighbour would answer before anybody has looked, so the message takes the shortest way.
            texts = texts[1..];
            Server.World.Run(() =>
            {
                // This is registered before Answer sets things going, so that a later WAIT has
                // something to compare with.
                Server.World.AfterSaving(() => asked = Told());
                Server.World.Answer(Server.World.Find(ann.Id)!, isSeen, JsonNode.Parse(message)!.AsObject());
            });
        }

        foreach (string text in texts)
        {
            (isSeen ? (Action<Json>)SocketMultiplayer.SendJson : SocketDataCommunication.SendJson)(Json.Parse(text));
        }

        Until(() => isDone, "answered");
        heard.Remove(Listen);

        void Listen(string answer) => isDone |= Json.Parse(answer).TextOf("command") is "updateSubscriptions" or "updateClientTime";
    }

    /// <summary>It is answered when all that was sent before it is done.</summary>
    private static string Question(bool isSeenByOthers) =>
        isSeenByOthers ? """{"command":"updateSubscriptions"}""" : """{"command":"updateTime"}""";

    /// <summary>Ann has taken a quest, and has done and got all that it asks for.</summary>
    private void Fulfil(string kind, string index)
    {
        // A quest without needs gives an empty object and is just entered.
        JsonObject needs = QuestCommands.Find(kind, index).Object("needs") ?? [];
        QuestBook.Enter(ann, kind, index);
        foreach ((string deed, JsonNode? count) in needs.Object("actions") ?? [])
        {
            // A JsonNode can have only one parent, so the count is copied before it goes into
            // Ann's state.
            ann.State.Section("questVariables")[deed] = count.Copy();
        }

        foreach ((string thing, JsonNode? count) in needs.Object("things") ?? [])
        {
            Belongings.Give(ann, thing, count.Number() ?? 1);
        }
    }

    private string Told() => Server!.World.Run(() => SignIn.Of(ann, Server.World).ToJsonString());

    private void Compare(string after)
    {
        string[] here = [];
        string[] there = [];
        // Each try fills here and there anew, so a fault describes the last one. With a and b
        // here, b and c there, the game lacks c and still has a.
        if (!Within(patience, IsSame))
        {
            faults.Add($"{after}: the game lacks [{Only(there, here)}] and still has [{Only(here, there)}]");
        }

        bool IsSame()
        {
            // Both sides are cut to the sections of Ann's account, so what the sign-in document
            // holds besides them doesn't count.
            string[] parts = Server!.World.Run(() => ann.State.Select(part => part.Key).ToArray());
            (here, there) = (Facts(State, parts), Facts(Json.Parse(Told()), parts));
            return here.SequenceEqual(there);
        }

        static string Only(string[] some, string[] others) => string.Join(", ", some.Except(others).Take(8));
    }

    /// <summary>
    /// Facts that Own matches are dropped. The rest are sorted, since SequenceEqual would otherwise
    /// fail on a mere difference in order.
    /// </summary>
    private static string[] Facts(Json state, string[] parts) =>
        [.. Ledger.Facts(state, parts).Where(fact => !Own.IsMatch(fact)).Order(StringComparer.Ordinal)];
}
