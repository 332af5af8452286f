/*
 * Opens the small games at chosen moments by setting fields of the window before it is shown, or
 * by running it with other saved progress. Provide lays down a game in the middle, with fishing
 * gear and the second box of match three. The samples of the last box and of the finished game
 * replace that progress through stage.With.
 */
namespace Pelmora.Stage;

/// <summary>The small games.</summary>
internal sealed class GameSamples : Samples
{
    protected override Sample[] Windows =>
    [
        Window<MatchThreeGame>(AgainstBot),
        new("MatchThreeGame.lesson", stage => stage.Open<MatchThreeGame>(game =>
        {
            // A sample has a single callback for the window, so the lesson calls AgainstBot itself
            // before it adds its own flag.
            AgainstBot(game);
            game.isLearning = true;
        })),
        new("MatchThreeGame.last", stage => stage.With(
            """{"matchThree": {"currentBox": 5, "n_keys": 120, "n_hearts": 118, "attempts": 2}}""",
            () => stage.Open<MatchThreeGame>(AgainstBot))),
        new("MatchThreeGame.complete", stage => stage.With(
            """{"matchThree": {"currentBox": 6, "complete": 1}}""", () => stage.Open<MatchThreeGame>(AgainstBot))),
        Window<FishingGameCatched>(window => window.rewardName = "Fish4"),
        Window<FindTwoGamePlay>(window => window.gameIndex = 1),
        Window<ToyMachine>(window => window.mode = "G"),
        new("ToyMachineCollections", stage =>
        {
            // The collections are reached by a tap inside the toy machine, which therefore has to
            // be open first.
            stage.Open<ToyMachine>(window => window.mode = "D");
            stage.Tap("Info.png");
        }),
        Window<ToyMachineWin>(window =>
            (window.rewardType, window.rewardCategory, window.rewardName) = ("clothes", "Hat", "GenM_GenF_HatShark")),
    ];

    protected override void Provide(Account player, LocalWorld.World world) => Set(player, """
        {
          "fishing": {"rods": ["Rod1", "Rod2"], "baits": {"Bait2": {"count": 12}, "Bait3": {"count": 3}}},
          "matchThree": {"currentBox": 2, "n_keys": 20, "n_hearts": 14, "attempts": 6, "time": 0}
        }
        """);

    /// <summary>
    /// Every match three sample gets its duel here, so none of them needs a second player.
    /// </summary>
    private static void AgainstBot(MatchThreeGame game) => game.duel = MatchThreeDuel.WithBot();
}
