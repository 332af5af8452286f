namespace Pelmora.Client;

internal static class ActivitiesTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<Quests>();
        GameTables.Windows.Register<CalendarEntries>();
        GameTables.Windows.Register<AdventCalendar>();
        GameTables.Windows.Register<JobSelection>();
        GameTables.Windows.Register<JobSelectionConfirm>();
        GameTables.Windows.Register<CareerLadder>();
        GameTables.Windows.Register<EndJob>();
        GameTables.Windows.Register<Hobbie>();
        GameTables.Windows.Register<ConfirmCreateHobbie>();
        GameTables.SceneScripts.Register<BusinessmanJob>();
        GameTables.SceneScripts.Register<CookJob>();
        GameTables.SceneScripts.Register<FloristJob>();
        GameTables.SceneScripts.Register<MusicianJob>();
        GameTables.SceneScripts.Register<ScientistJob>();
    }
}
