/*
 * Plays a table of short scenes on three game seats and checks after each one that the screens
 * agree. A and B act in a shared place; C comes in afterwards, so that a latecomer's picture is
 * compared with theirs, and leaves before the next scene. Seats and accounts live on through the
 * whole table, so its order matters: what a scene buys, wears or takes along is still there for
 * the scenes after it. Provide fits out the accounts beforehand with the things, pets and emotes
 * that the scenes call for.
 */
using System.Text.Json.Nodes;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class ScreensTests
{
    /// <summary>By the place where they happen: A's home or a public one. <see cref="ThreeSeats.Play"/> explains the words.</summary>
    private static readonly (string Place, string[] Acts)[] table =
    [
        ("A",
        [
            "A pet A 0 stroke",
            "A click 60 60; wait 0.7; A click 20 20; wait 0.4; B click 45 48",
            "A use Sofa; rest; B use Sofa 9",
            "A use Stove; wait 5; A wear Top GenF_Top2; rest; A use Guitar",
            "A use Double_Bed; rest; A wear Hat GenF_Hat3; A buy Nickname//Zoe; B buy VIP//item1; B buy Subscribe//sub1",
            "A emote flyingBroomstick; B emote cry",
            "A with B hug & B with A handshake; rest; A click 20 20; rest; B with A talking; rest; A emote danceMaid",
            "A tell useIt thingName=C_Increase; rest; A use Shower",
            "A tell deleteEffect effectName=C_Increase; B tell requestEngagementWedding userID=A mode=engagement; A tell wedding userID=B",
            "A emote danceMaid; wait 1; A click 30 40",
            "A click 20 50; rest; A tell useIt thingName=C_Increase; rest; A tell deleteEffect effectName=C_Increase",
            "A click 30 40; B click 45 60; rest; A buy Gender",
            "A room 1; rest; A use Sofa; rest; B room 1; rest; B with A talking",
            "A room 0; rest; A use Double_Bed; rest; B room 0",
            "A tell kickFrom userID=B; wait 1; rest; B visit A",
            "B room 1; rest; B visit A",
            "B visit B; B go A & B room 1",
            "A use Sofa; rest; A visit Park; B use Double_Bed; rest; A visit A",
            "A click 20 20; rest; A with B hug; wait 1; B emote danceMaid",
            "B click 30 44; A click 34 40; rest; B use Double_Bed & A with B hug",
            "A click 40 40; B click 30 44; rest; B click 30 15; wait 1; A with B hug",
            "A emote ballWalking; wait 3; A emote ballWalking; B with A handshake; rest; A emote handwand; wait 6",
            "B click 65 24; wait 1; A with B handshake & B click 61 59; wait 0.2; B with A handshake",
            "A click 38 50; wait 0.2; B with A handshake; wait 0.5; A emote cry",
            "A click 30 40; B click 34 37; rest; A click 45 55 & B click 49 52; wait 0.1; A with B hug & B with A handshake",
            "A click 30 40; B click 45 60; rest; A use Sofa & B use Sofa",
            "A use Double_Bed & B use Double_Bed",
            "A click 30 50 & B click 35 50; rest; A click 38 50; wait 0.2; A emote cry; wait 0.1; B with A handshake & A with B talking",
            "B click 30 50 & A click 35 50; rest; B click 38 50; wait 0.2; B emote cry; wait 0.1; A with B handshake & B with A talking",
            "A take-along 0 y; rest; B with A hug; rest; A pet A 0 stroke",
            "A click 45 60; rest; A with B hug; rest; B pet A 0 stroke & A pet A 0 stroke",
            "A click 5 60; rest; B pet A 0 stroke; rest; A pet A 0 stroke",
            "A take-along 0 n; rest; B pet A 0 stroke",
            "A buy Rooms; rest; A room 2; rest; B room 2; rest; B with A talking; rest; A room 0; B room 0",
            "B pet A 1 stroke & A pet A 1 stroke",
            "A pet A 1 sit; rest; A pet A 1 cleaning",
            "B pet A 1 stroke; wait 3; A pet A 1 vet",
            "B pet A 2 stroke & A pet A 2 stroke",
            "A pet A 2 cleaning; rest; B pet A 2 stroke & A pet A 2 stroke",
            "A tell requestEngagementWedding userID=B mode=wedding; B tell wedding userID=A; rest; A tell divorce",
            "A tell useIt thingName=C_Increase; B room 1; rest; A tell deleteEffect effectName=C_Increase; rest; B room 0",
            "B room 1; rest; wait 25; rest; A room 1; rest; A room 0; rest; B room 0",
            "B visit B; A take-out Stove; A cut-off; B visit A; rest; B use Sofa; rest; A press SaveRoom.crn; rest; A back",
        ]),
        ("Park",
        [
            "A take-along 0 y; B take-along 0 y; A click 140 80; rest; B with A kiss",
            "A use Sofa; wait 2; B use Stool", "A click 150 90; rest; A lost",
            "B visit B; B visit Park; A take-along 0 n; B take-along 0 n",
            "B visit B; B go Park & B click 60 60",
            "B visit B; B click 45 60; wait 0.5; B go Park & B emote cry",
        ]),
        ("Aquapark",
        [
            "A use SpecialActionLocation & B click 240 280",
            "A use SpecialActionLocation & B use SpecialActionLocation",
            "B use SpecialActionLocation; wait 1; A visit B; A visit Aquapark",
        ]),
        ("IceRink", ["A click 80 80", "A with B hug; wait 0.3; B click 30 30; rest; B with A hug"]),
    ];

    [Fact]
    public void Whoever_acts_watches_or_comes_later_sees_the_same()
    {
        using var seats = new ThreeSeats(Provide);
        // Faults are gathered rather than thrown at once, so that one run tells of every act that
        // went wrong and not just of the first.
        var faults = new List<string>();
        // Holds the differences after the previous act, so that a lasting one is reported once,
        // under the act that brought it. If three acts leave x, then x and y, then only y, the
        // list gets x under the first, y under the second and nothing under the third. One that
        // goes away and comes back is reported again.
        string[] known = [];
        foreach ((string place, string[] acts) in table)
        {
            seats.Visit("A", place);
            seats.Visit("B", place);
            foreach (string act in acts)
            {
                // The added rest lets the act's last step settle; without it the screens would be
                // compared in the middle of a movement.
                seats.Play(act + "; rest");

                // Whoever comes in makes the others tell some things anew, so the two are asked before that, too.
                string[] differences = seats.Differences("A", "B");
                seats.Visit("C", place);
                differences = [.. differences.Union(seats.Differences("A", "B", "C"))];
                faults.AddRange(differences.Except(known).Select(difference => $"{act}\n    {difference}"));
                // Replaced, not added to: only what differs now is excused after the next act. It
                // isn't emptied between places either.
                known = differences;
                // C has to be elsewhere when the next act begins, or it would watch that act
                // instead of coming in after it.
                seats.Visit("C", "C");
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Works on the bare account before its player acts. The steps build on each other: the first
    /// room has to be changed before it is copied.
    /// </summary>
    internal static void Provide(Account player)
    {
        player.Diamonds = 10_000;
        // A new player would first have to accept the terms, and would be greeted at home until
        // the quest book has been opened. Both are marked as done here, so that neither gets in
        // the way of the acts.
        player.State["acceptanceOfConditions"] = 1;
        player.State["questVariables"] = new JsonObject { ["openQuestsAction"] = 1 };

        // The first pet waits in the corner behind the vase, where there is no room beside it.
        player.State["interiorUnity"]!["0"]!["Furniture"]!.AsObject().Remove("3_4_0");
        player.Own.Section("petSpots")["0"] = new JsonObject { ["x"] = 2, ["y"] = 3, ["orientation"] = 1 };
        // The second room is a copy of the first as it is by now, so it lacks the removed piece
        // too. A JSON node can have only one parent, hence the deep clone.
        player.State["interiorUnity"]!["1"] = player.State["interiorUnity"]!["0"]!.DeepClone();
        // The clone copies just the layout of the room. Its pieces are handed to the player one by
        // one as well, each by its own tag and name.
        foreach ((_, JsonNode? piece) in player.State["interiorUnity"]!["1"]!["Furniture"]!.AsObject())
        {
            Belongings.GiveFurniture(player, $"{piece!["isoTag"]}", $"{piece["isoName"]}");
        }

        // Three, because the table has A use this thing in three acts.
        Belongings.Give(player, "C_Increase", 3);

        // The second pet is dirty and ill, the third is only dirty.
        foreach (string isSick in (string[])["y", "n"])
        {
            Pets.Add(player, "PetSkin2", "Rex");
            // A JSON object keeps the order in which its entries were added, so the last one is
            // the pet that has just come. The status is built anew in each round, as one node
            // can't hang on two pets.
            player.State["pets"]!.AsObject().Last().Value!["status"] =
                new JsonObject { ["isWalked"] = "n", ["walkingCount"] = 3, ["isSick"] = isSick, ["sickCount"] = 4 };
        }

        Belongings.Give(player, "soapPet", 3);
        Belongings.Give(player, "pillPet", 3);
        // The names begin with the player's gender: GenF gives GenF_Top2 and GenF_Hat3, which the
        // table has A wear.
        Belongings.GiveClothes(player, "Top", $"{player.Gender}_Top2");
        Belongings.GiveClothes(player, "Hat", $"{player.Gender}_Hat3");
        // These are the emotes that the acts name; a new one in the table belongs here, too.
        foreach (string emote in (string[])["flyingBroomstick", "cry", "danceMaid", "ballWalking", "handwand"])
        {
            player.State.Section("buyedAnimations")[emote] = 1;
        }
    }
}
