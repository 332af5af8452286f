/*
 * Runs the stations one by one and judges each. Pass names the station, lets it act, makes sure of
 * a picture, waits until the client's state and the saved one list the same possessions, and then
 * demands that there are no faults. The station's name and the picture flag are shared with
 * KeepPicture, which a chapter may call in the middle of its walk, so only one station can be
 * under way at a time.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Pelmora.Client;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>
/// Leads from station to station. After each of them the log must be clean, and game and world must agree on all that the player has.
/// The pictures are kept in artifacts/play/journey.
/// </summary>
internal sealed class Journey(Game game, string day)
{
    private static readonly string[] plainValues = ["nickname", "goldCoins", "diamonds", "vip", "status", "currentProfessionUnity"];

    private int number;
    /// <summary>
    /// Built from day, running number and the part of the expression after its last dot:
    /// "home.MakeACharacter" as the first station of day1 gives "day1-01-MakeACharacter".
    /// </summary>
    private string station = "";
    private bool hasPicture;

    public Game Game => game;

    /// <summary>What a player has, one line for each thing, from the client's state or from the world's.</summary>
    public static string[] Possessions(Json state) =>
    [
        .. plainValues.Select(key => $"{key} {state.TextOf(key)}"),
        $"festival coins {state["eventValute"].TextOf("count")}",
        .. Counted("thing", state["thingsInventoryUnity"]),
        .. state["buyedFurnitureUnity"].SelectMany(kind => Counted("furniture", kind)),
        .. state["buyedClothesUnity"].SelectMany(kind => kind.Names).Where(IsGoods).Select(name => $"clothes {name}"),
        .. Look.From(state.Find("look")).Select(worn => $"wears {worn.Value[0]}"),
        .. state["pets"].Select(pet => $"pet {pet.TextOf("nickname")}"),
        .. state["friendsList"].Names.Select(id => $"friend {id}"),
        .. state["completedQuests"]["main"].Names.Select(index => $"quest {index}"),
    ];

    /// <summary>Goes through a station, which is named after its method.</summary>
    public void Pass(Action walk, [CallerArgumentExpression(nameof(walk))] string name = "")
    {
        (station, hasPicture) = ($"{day}-{++number:00}-{name.Split('.')[^1]}", false);
        var clock = Stopwatch.StartNew();
        try
        {
            walk();
            // A picture kept during the walk is enough; otherwise the game gets a second to settle
            // and one is taken now.
            if (!hasPicture)
            {
                game.Pass(seconds: 1);
                KeepPicture();
            }

            Agree();
            Assert.False(game.Faults.Any(), "the log isn't clean");
        }
        catch (Exception failure)
        {
            game.GiveUp($"journey/{station}-failed");
            // Adds the faults to the message, so that a wait that ran out of time also shows what
            // was logged.
            string reason = string.Join(Environment.NewLine, [failure.Message, .. game.Faults]);
            throw new InvalidOperationException($"The journey ends at the station {station}: {reason}", failure);
        }

        TestContext.Current.TestOutputHelper?.WriteLine($"{station}: {clock.Elapsed.TotalSeconds:0.0} s");
    }

    public void KeepPicture()
    {
        game.Keep("journey/" + station);
        hasPicture = true;
    }

    private static bool IsGoods(string name) => name != "counter";

    /// <summary>
    /// Gives lines such as "thing BoxHome x2". Chapter.Owns splits them at the blanks and compares
    /// the second word, so the name has to stay in that position.
    /// </summary>
    private static IEnumerable<string> Counted(string kind, Json inventory) =>
        inventory.Names.Where(IsGoods).Select(name => $"{kind} {name} x{inventory[name].IntOf("quantity")}");

    private void Agree()
    {
        string[] inGame = [];
        string[] inWorld = [];
        // Asks again and again, as the saved state may lag behind the client's. The lists are
        // compared as sets, so their order doesn't matter. Both are kept outside the condition so
        // that the message can name the differences last seen.
        game.Until(
            () =>
            {
                (inGame, inWorld) = (Possessions(GameManager.initializationData), Possessions(game.Saved()));
                return inGame.ToHashSet().SetEquals(inWorld);
            },
            () => $"agreed: only the game has [{Only(inGame, inWorld)}], only the world [{Only(inWorld, inGame)}]");

        static string Only(string[] here, string[] there) => string.Join(", ", here.Except(there));
    }
}
