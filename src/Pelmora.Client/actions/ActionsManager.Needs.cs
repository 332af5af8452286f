namespace Pelmora.Client;

/// <summary>What actions do to the avatar's needs and skills.</summary>
public sealed partial class ActionsManager
{
    /// <summary>What reaching a level counts for, beside the skill's own event: the last level, or one on the way.</summary>
    private static readonly Dictionary<string, (int From, string Event)> milestones = new(StringComparer.Ordinal)
    {
        ["power"] = (2, "powerLevelThreeSkillAction"),
        ["creation"] = (2, "creationLevelThreeSkillAction"),
        ["intelligence"] = (4, "intelligenceLevelFiveSkillAction"),
    };

    /// <summary>Adds to a need: "food", "game", "talk" or "soap".</summary>
    public void setNeedCount(int value, string need)
    {
        bool changed = Needs.Change(need, value);
        if (Needs.Of(need) is not { } now)
        {
            Log.Warn($"the avatar has no need \"{need}\"");
            return;
        }

        if (now == Needs.Full)
        {
            QuestEvents.Report($"max{char.ToUpperInvariant(need[0])}{need[1..]}ValueAction");
        }

        if (changed)
        {
            SocketDataCommunication.Send("setNeed", ("needName", need), ("needValue", now));
        }
    }

    /// <summary>Asks the server to raise a skill of the present profession, unless it is complete or the wait isn't over.</summary>
    public void tryUpSkill(string skillName)
    {
        if (SkillTraining.IsReady(skillName) && GameManager.initializationData.Find("skillsUnity", Me.Profession, skillName) is not null)
        {
            ReportSkillEvents(skillName, Career.Skill(skillName));
            SocketDataCommunication.Send("tryUpSkill", ("skillName", skillName));
        }
    }

    /// <summary>Quests count the levels that the raise would reach. The last level counts as a milestone once more.</summary>
    private static void ReportSkillEvents(string skill, int level)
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
