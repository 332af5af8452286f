namespace Pelmora.Client;

/// <summary>While a skill has to wait, the furniture that trains it tells for how long as soon as the pointer rests on it.</summary>
internal sealed class SkillWait(IsoEngine isoEngine)
{
    private FurnitureController? pointedAt;
    private bool skillsWaited;

    /// <summary>Offers to end the wait.</summary>
    public static void Buy() => Buying.Ask("SkillTime", Price.Diamonds(State.Find("SkillTimePrice")?.IntOf("Price") ?? 0))
        .ShowPicture(Shared.Sheet("GetSkill")?["GetSkill.png"]);

    /// <summary>Looks in each frame where the pointer is.</summary>
    public void Update()
    {
        bool isWaiting = SkillTraining.SecondsToWait > 0;
        if (skillsWaited && !isWaiting)
        {
            isoEngine.showHideSkills();
        }

        skillsWaited = isWaiting;
        SceneObject? under =
            isWaiting && RoomManager.instance is not { inEditor: true } && !Interface.IsPointerOver ? WorldClicks.Tapped() : null;
        FurnitureController? piece = under?.GetInParents<FurnitureController>();
        if (piece != pointedAt)
        {
            pointedAt.Alive()?.hideTimer();
            pointedAt = piece;
            piece?.showTimer();
        }

        if (under?.Tag == "SkillTimer")
        {
            piece?.showSkillBuy();
        }
        else
        {
            piece?.hideSkillBuy();
        }
    }
}
