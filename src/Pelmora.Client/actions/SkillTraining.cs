namespace Pelmora.Client;

/// <summary>When a skill of the present profession can be raised. All skills share one wait.</summary>
internal static class SkillTraining
{
    public const int TopLevel = 10;

    /// <summary>In the order of the skills window.</summary>
    public static readonly string[] skillsNames = ["cleaning", "power", "cookery", "creation", "intelligence", "charisma"];

    /// <summary>0 or less once the wait is over.</summary>
    public static int SecondsToWait => GameManager.initializationData.IntOf("skillsTimestamp") - GameManager.instance.m_time;

    /// <summary>Now or after the wait.</summary>
    public static bool CanGrow(string skill) => Me.Profession.Length > 0 && skillsNames.Contains(skill) && Career.Skill(skill) < TopLevel;

    public static bool IsReady(string skill) => CanGrow(skill) && SecondsToWait <= 0;
}
