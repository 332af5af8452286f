namespace Pelmora.Client;

/// <summary>While a skill has to wait, the furniture that trains it tells for how long as soon as the pointer rests on it.</summary>
public sealed partial class ActionsManager
{
    private FurnitureController? pointedAt;
    private bool skillsWaited;

    private static void BuySkillTime() => Buying.Ask("SkillTime", Price.Diamonds(State.Find("SkillTimePrice")?.IntOf("Price") ?? 0))
        .ShowPicture(Shared.Sheet("GetSkill")?["GetSkill.png"]);

    private void ShowSkillWait()
    {
        bool isWaiting = SkillTraining.SecondsToWait > 0;
        if (skillsWaited && !isWaiting)
        {
            isoEngine.showHideSkills();
        }

        skillsWaited = isWaiting;
        SceneObject? under = isWaiting && !RoomIsEdited && !Interface.IsPointerOver ? Tapped() : null;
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
