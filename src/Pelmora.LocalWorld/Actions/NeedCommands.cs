namespace Pelmora.LocalWorld;

/// <summary>Needs, and the skills of a profession.</summary>
internal sealed class NeedCommands(World world) : Commands(world)
{
    public const int LongestSkillRest = 5 * GameTime.Hour;

    private const int Full = 20;
    private const int HighestSkill = 10;
    private const int FirstSkillRest = 600;

    private static readonly string[] needNames = ["food", "game", "talk", "soap"];
    private static readonly string[] skillNames = ["charisma", "cleaning", "power", "creation", "intelligence", "cookery"];

    [OnData("decreaseNeeds"), Once]
    private void Decrease(Player from, JsonObject message)
    {
        JsonObject needs = from.Account.State.Section("needs");
        foreach (string need in needNames)
        {
            needs[need] = Math.Max(0, needs.Number(need) - 1);
        }
    }

    [OnData("setNeed")]
    private void Set(Player from, JsonObject message)
    {
        if (needNames.Contains(message.Text("needName")))
        {
            from.Account.State.Section("needs")[message.Text("needName")] = Math.Clamp(message.Number("needValue"), 0, Full);
        }
    }

    [OnData("tryUpSkill"), Awaited, Once]
    private void UpSkill(Player from, JsonObject message)
    {
        JsonObject state = from.Account.State;
        string skill = message.Text("skillName");
        if (state.Section("skillsUnity").Object(state.Text("currentProfessionUnity")) is not { } skills || !skillNames.Contains(skill)
            || skills.Number(skill) >= HighestSkill || state.Number("skillsTimestamp") > Now)
        {
            return;
        }

        long level = skills.Number(skill) + 1;
        skills[skill] = level;

        // Who cooks a meal mustn't lose the time to practise what the career asks for.
        if (IsAskedFor(skill, state.Text("currentProfessionUnity")))
        {
            state["skillsTimestamp"] = Now + Math.Min(FirstSkillRest * level * level, LongestSkillRest);
        }

        Reply(from, "successfullyUppedSkill", "skillsUnity", "skillsTimestamp");
    }

    private static bool IsAskedFor(string skill, string profession) =>
        (Rules.All.Object("ProfessionsConditions").Object(profession).Object("conditions") ?? [])
            .Any(step => ((JsonObject)step.Value!).Object("skill")?.ContainsKey(skill) == true);

    public static JsonObject Beginner() => Json.Table(skillNames, 0);
}
