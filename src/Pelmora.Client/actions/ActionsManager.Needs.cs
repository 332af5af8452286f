namespace Pelmora.Client;

/// <summary>What actions do to the avatar's needs and skills.</summary>
public sealed partial class ActionsManager
{
    private const int FullNeed = 20;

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
        if (GameManager.initializationData.Find("needs") is not { } needs || !needs.Has(need))
        {
            Log.Warn($"the avatar has no need \"{need}\"");
            return;
        }

        int old = needs.IntOf(need);
        int now = Math.Min(old + value, FullNeed);
        needs[need] = now;
        if (GUIManager.instance is { gameStrip: not null } display)
        {
            (NeedsStrip? strip, string full) = need switch
            {
                "food" => (display.foodStrip, "maxFoodValueAction"),
                "game" => (display.gameStrip, "maxGameValueAction"),
                "talk" => (display.talkStrip, "maxTalkValueAction"),
                "soap" => (display.soapStrip, "maxSoapValueAction"),
                _ => (null, ""),
            };
            if (strip is not null)
            {
                if (now == FullNeed)
                {
                    QuestEvents.Report(full);
                }

                StartRoutine(strip.setCount(now));
            }
        }

        if (now != old)
        {
            SocketDataCommunication.Send("setNeed", ("needName", need), ("needValue", now));
        }
    }

    /// <summary>Asks the server to raise a skill of the present profession, unless it is complete or the wait isn't over.</summary>
    public void tryUpSkill(string skillName)
    {
        Json state = GameManager.initializationData;
        string profession = Me.Profession;
        if (skillName.Length == 0 || profession.Length == 0 || state.Find("skillsUnity", profession, skillName) is null)
        {
            return;
        }

        int level = state["skillsUnity"][profession].IntOf(skillName);
        if (level > 9 || state.IntOf("skillsTimestamp") - GameManager.instance.m_time > 0)
        {
            return;
        }

        TellQuests(skillName, level);
        SocketDataCommunication.Send("tryUpSkill", ("skillName", skillName));
    }

    /// <summary>Quests count the levels that the raise would reach. The last level counts as a milestone once more.</summary>
    private static void TellQuests(string skill, int level)
    {
        if (skill is not ("cleaning" or "cookery" or "charisma" or "power" or "creation" or "intelligence"))
        {
            return;
        }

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
