/*
 * Shows the quest book at different quests, a character's offer, and the calendars on chosen days.
 * Read opens the book over the state in FullBook and taps one entry. Provide sets counters of the
 * player's deeds, which give the quests some progress.
 */
namespace Pelmora.Stage;

/// <summary>The quest book, those who fill it, and the calendars.</summary>
internal sealed class QuestSamples : Samples
{
    /// <summary>
    /// The entries tapped below are named by group and number, so main18, main6 and main14 need the
    /// keys 18, 6 and 14 under main.
    /// </summary>
    private const string FullBook = """
        {"takenQuests": {"main": {"6": 1, "14": 1, "18": 1}, "additional": {"3": 1, "10": 1}, "daily": {"0": 1}, "event": {}},
         "completedQuests": {"event": {"19": 1, "21": 1, "27": 1, "35": 1, "41": 1}}}
        """;

    protected override Sample[] Windows =>
    [
        Window<Quests>(),
        new("Quests.deeds", stage => Read(stage, "main18")),
        new("Quests.done", stage => Read(stage, "main6")),
        new("Quests.things", stage => Read(stage, "main14")),
        new("Quests.skip", stage => Read(stage, "SkipQuest")),
        new("DialogsManager", stage =>
        {
            DialogsManager.instance!.ShowDialog("Barman");
            // Each step of the talk waits for its button. A tap on next before it exists would
            // have no target, and the second wait ends the sample on the offer.
            stage.Until(() => World.Find("next") is not null, "the barman's first words");
            stage.Tap("next");
            stage.Until(() => World.Find("apply") is not null, "his offer");
        }),
        Window<CalendarEntries>(),
        new("CalendarEntries.late", stage =>
            stage.With("""{"currentDay": 15, "takeGiftEntries": 0}""", () => stage.Open<CalendarEntries>())),
        new("AdventCalendar", stage =>
        {
            // The clock is set before the window opens, so the calendar falls in December whatever
            // day the run was given.
            stage.SetClock(new DateTimeOffset(2022, 12, 19, 12, 0, 0, TimeSpan.Zero));
            stage.Open<AdventCalendar>();
        }),
    ];

    protected override void Provide(Account player, LocalWorld.World world) => Set(player, """
        {"questVariables":
         {"openQuestsAction": 1, "buySofaAction": 1, "pasteFurnitureAction": 2, "newClothesAction": 1, "buyHatAction": 1}}
        """);

    private static void Read(StagedGame stage, string quest) => stage.With(FullBook, () =>
    {
        stage.Open<Quests>();
        stage.Tap(quest);
    });
}
