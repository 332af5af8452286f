namespace Pelmora.Client;

/// <summary>
/// While a skill has to wait, the furniture that trains it tells for how long as soon as the pointer rests on it. The clock springs up
/// under the pointer, so it only sells once it has said so: an earlier click is meant for the furniture.
/// </summary>
internal sealed class SkillWait(IsoEngine isoEngine)
{
    private FurnitureController? pointedAt;
    private double pointedSince;
    private bool skillsWaited;

    public bool IsForSale => pointedAt is not null && Frame.RealTime - pointedSince >= RequestBox.FirstMoment;

    /// <summary>Offers to end the wait.</summary>
    public static void Buy()
    {
        Buying window = Buying.Ask("SkillTime", Price.Diamonds(State.Find("SkillTimePrice")?.IntOf("Price") ?? 0));
        window.ShowPicture(Shared.Sheet("GetSkill")?["GetSkill.png"]);
        window.ShowCaption(Shared.Text("SkillTime"));
    }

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
            (pointedAt, pointedSince) = (piece, Frame.RealTime);
            piece?.showTimer();
        }

        if (under?.Tag == "SkillTimer" && IsForSale)
        {
            piece?.showSkillBuy();
        }
        else
        {
            piece?.hideSkillBuy();
        }
    }
}
