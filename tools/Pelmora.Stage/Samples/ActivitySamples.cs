/*
 * Adds no windows of its own, but prepares the player's career: the current profession, the steps
 * and experience in five professions, and the skills of each.
 */
namespace Pelmora.Stage;

/// <summary>Jobs, hobbies, skills and quests.</summary>
internal sealed class ActivitySamples : Samples
{
    protected override Sample[] Windows =>
    [
    ];

    /// <summary>A cook who has tried every other job.</summary>
    protected override void Provide(Account player, LocalWorld.World world)
    {
        Set(player, """
            {"currentProfessionUnity": "cook",
             "professionsUnity": {"cook": 2, "musician": 1, "scientist": 1, "businessman": 1, "florist": 1},
             "professionsExpUnity": {"cook": 4, "musician": 0, "scientist": 0, "businessman": 0, "florist": 0},
             "skillsUnity": {"cook": {"cleaning": 3, "power": 1, "cookery": 5, "creation": 2, "intelligence": 1, "charisma": 2}}}
            """);
        foreach (string profession in (string[])["musician", "scientist", "businessman", "florist"])
        {
            // This adds to the skillsUnity object, so it comes after Set, whose text holds skills
            // for the cook alone. The other four get a beginner's.
            player.State["skillsUnity"]![profession] = LocalWorld.NeedCommands.Beginner();
        }
    }
}
