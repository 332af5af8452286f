/*
 * Shows the windows of professions and hobbies, and the workplaces at several steps of a career.
 * The windows that depend on time or progress run inside stage.With, which gets the changed state
 * as JSON. The workplaces are made by crossing Professions with Steps, and each is entered through
 * GoToWork.
 */
namespace Pelmora.Stage;

/// <summary>Professions, workplaces and hobbies.</summary>
internal sealed class JobSamples : Samples
{
    /// <summary>
    /// The capitals matter: the name with Job after it is the place to travel to, while the
    /// lower-case form is the key in the player's state.
    /// </summary>
    public static readonly string[] Professions = ["Businessman", "Cook", "Florist", "Musician", "Scientist"];

    /// <summary>A step of the career for each checkpoint.</summary>
    public static readonly int[] Steps = [1, 4, 6];

    protected override Sample[] Windows =>
    [
        Window<EndJob>(window => window.setEarned(125, 31)),
        Window<JobSelectionConfirm>(window => window.profession = "florist"),
        Window<ConfirmCreateHobbie>(window =>
            (window.craftType, window.craftCategory, window.craftName, window.profession, window.index) =
                ("furniture", "Vase", "VaseCake", "cook", 0)),
        new("JobSelection.waiting", stage =>
            stage.With($$"""{"changeWorkTimer": {{GameManager.instance.m_time + 200_000}} }""", () => stage.Open<JobSelection>())),
        new("CareerLadder.top", stage => stage.With(
            $$"""{"professionsUnity": {"cook": 8}, "atWorkUnity": {{GameManager.instance.m_time + 500}} }""",
            () => stage.Open<CareerLadder>())),
        Tapped<Hobbie>("later", "right"),
        new("Hobbie.learned", stage => stage.With("""{"hobbieRecipe": {"summerFest": {"0": 1, "1": 1, "5": 1}} }""", () =>
        {
            stage.Open<Hobbie>();
            stage.Tap("summerFest");
        })),
    ];

    /// <summary>
    /// Five professions at three steps make fifteen places. The first step has the plain name and
    /// the others count from 2, so the cook at steps 1, 4 and 6 gives CookJob, CookJob.2 and
    /// CookJob.3.
    /// </summary>
    protected override Sample[] Places =>
    [
        .. Professions.SelectMany(profession => Steps.Select((step, i) =>
            new Sample(i == 0 ? $"{profession}Job" : $"{profession}Job.{i + 1}", stage => GoToWork(stage, profession, step)))),
    ];

    public static void GoToWork(StagedGame stage, string profession, int step)
    {
        string key = profession.ToLowerInvariant();
        // The step is written twice, into the world's account here and into the game's own data
        // below, so that both sides agree on it before the journey starts.
        stage.InWorld((account, _) =>
        {
            account.State["professionsUnity"]![key] = step;
            account.State["atWorkUnity"] = 0;
        });
        GameManager.initializationData["professionsUnity"][key] = step;
        stage.Travel(profession + "Job");
    }
}
