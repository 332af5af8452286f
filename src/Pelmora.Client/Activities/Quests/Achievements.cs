namespace Pelmora.Client;

/// <summary>What the player has reached before a quest asked for it, and can't do a second time.</summary>
public static class Achievements
{
    private const int Mastery = 10;

    /// <summary>Each as the event and count that it stands for.</summary>
    public static IEnumerable<(string Event, int Count)> Reached()
    {
        Json state = State;
        bool works = Me.Profession.Length > 0;
        bool Has(string skill, int level) => works && state.Find("skillsUnity", Me.Profession)?.IntOf(skill) >= level;
        bool isChief = works && state.Find("professionsUnity")?.TextOf(Me.Profession) == "8";
        (bool, string, int)[] Mastered(string skill) =>
            [(Has(skill, Mastery), skill + "SkillAction", Mastery), (Has(skill, Mastery), skill + "MaxSkillAction", 1)];

        (bool IsReached, string Event, int Count)[] all =
        [
            (works, "getAJobAction", 1),
            (state.Find("fishing", "rods")?.Count > 0, "buyRodAction", 1),
            (state.Find("fishing", "baits")?.Count > 0, "buyBaitAction", 1),
            (isChief, "promoteProfessionAction", 10),
            (isChief, "promoteMaxProfessionAction", 1),
            .. Mastered("charisma"),
            .. Mastered("cleaning"),
            .. Mastered("power"),
            .. Mastered("creation"),
            (Has("creation", 3), "creationLevelThreeSkillAction", 1),
            (Has("intelligence", 5), "intelligenceLevelFiveSkillAction", 1),
            (Has("power", 3), "powerLevelThreeSkillAction", 1),
            .. Mastered("cookery"),
            .. Mastered("intelligence"),
        ];
        return all.Where(row => row.IsReached).Select(row => (row.Event, row.Count));
    }
}
