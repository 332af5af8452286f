namespace Pelmora.Client;

/// <summary>When a skill of the present profession can be raised, and asking for it. All skills share one wait.</summary>
internal static class SkillTraining
{
    public const int TopLevel = 10;

    /// <summary>In the order of the skills window.</summary>
    public static readonly string[] skillsNames = ["cleaning", "power", "cookery", "creation", "intelligence", "charisma"];

    /// <summary>What reaching a level counts for, beside the skill's own event: the last level, or one on the way.</summary>
    private static readonly Dictionary<string, (int From, string Event)> milestones = new(StringComparer.Ordinal)
    {
        ["power"] = (2, "powerLevelThreeSkillAction"),
        ["creation"] = (2, "creationLevelThreeSkillAction"),
        ["intelligence"] = (4, "intelligenceLevelFiveSkillAction"),
    };

    /// <summary>0 or less once the wait is over.</summary>
    public static long SecondsToWait => State.LongOf("skillsTimestamp") - GameManager.instance.m_time;

    /// <summary>What it costs to end the wait. Some servers ask for each hour that has begun, up to the full price.</summary>
    public static Price PriceOfWait
    {
        get
        {
            Json prices = State.Find("SkillTimePrice") ?? Json.Object();
            int most = prices.IntOf("Price");
            long hours = (Math.Max(1, SecondsToWait) + 3599) / 3600;
            return Price.Diamonds(prices.Has("PerHour") ? (int)Math.Min(most, prices.IntOf("PerHour") * hours) : most);
        }
    }

    /// <summary>Now or after the wait.</summary>
    public static bool CanGrow(string skill) => Me.Profession.Length > 0 && skillsNames.Contains(skill) && Career.Skill(skill) < TopLevel;

    public static bool IsReady(string skill) => CanGrow(skill) && SecondsToWait <= 0;

    /// <summary>Asks the server to raise a skill of the present profession, unless it is complete or the wait isn't over.</summary>
    public static void TryRaise(string skill)
    {
        if (IsReady(skill) && State.Find("skillsUnity", Me.Profession, skill) is not null)
        {
            ReportEvents(skill, Career.Skill(skill));
            SocketDataCommunication.Send("tryUpSkill", ("skillName", skill));
        }
    }

    /// <summary>
    /// Takes over the raised skills and says what has grown: the wait that begins now looked like the time that the practice would take.
    /// </summary>
    public static void Take(Json message)
    {
        int[] before = [.. skillsNames.Select(Career.Skill)];
        PlayerState.Copy(message, "skillsUnity", "skillsTimestamp");
        foreach ((int i, string skill) in skillsNames.Index())
        {
            int level = Career.Skill(skill);
            if (level > before[i])
            {
                string grown = Shared.Text("SkillHasGrown").Replace("{0}", Shared.Text(skill + "Skill"), StringComparison.Ordinal)
                    .Replace("{1}", $"{level}", StringComparison.Ordinal);
                string wait = Duration.ToTheMinute(SecondsToWait).TrimEnd();
                Notices.ShowText(SecondsToWait <= 0
                    ? grown
                    : $"{grown}\n{Shared.Text("NextPractice").Replace("{0}", wait, StringComparison.Ordinal)}");
            }
        }
    }

    /// <summary>Quests count the levels that the raise would reach. The last level counts as a milestone once more.</summary>
    private static void ReportEvents(string skill, int level)
    {
        QuestEvents.Report(skill + "SkillAction");
        bool hasMilestone = milestones.TryGetValue(skill, out (int From, string Event) milestone);
        if (level >= 9)
        {
            QuestEvents.Report(skill + "MaxSkillAction");
            if (hasMilestone)
            {
                QuestEvents.Report(milestone.Event);
            }
        }

        if (hasMilestone && level >= milestone.From)
        {
            QuestEvents.Report(milestone.Event);
        }
    }
}
