namespace Pelmora.Client;

/// <summary>
/// Furniture that trains a skill says which as soon as the pointer rests on it, and while skills have to wait, for how long. The clock
/// springs up under the pointer, so it only sells once it has said so: an earlier click is meant for the furniture.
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
        Buying window = Buying.Ask("SkillTime", SkillTraining.PriceOfWait);
        window.ShowPicture(Shared.Sheet("GetSkill")?["GetSkill.png"]);
        string wait = Duration.ToTheMinute(SkillTraining.SecondsToWait).TrimEnd();
        window.ShowCaption(Shared.Text("SkillTime").Replace("{0}", wait, StringComparison.Ordinal));
    }

    /// <summary>Looks in each frame where the pointer is.</summary>
    public void Update()
    {
        bool isWaiting = SkillTraining.SecondsToWait > 0;
        bool hasChanged = isWaiting != skillsWaited;
        if (hasChanged && !isWaiting)
        {
            isoEngine.showHideSkills();
        }

        skillsWaited = isWaiting;
        SceneObject? under = Me.Profession.Length > 0 && RoomManager.instance is not { inEditor: true } && !Interface.IsPointerOver
            ? WorldClicks.Tapped()
            : null;
        FurnitureController? piece = under?.GetInParents<FurnitureController>();
        if (piece != pointedAt || hasChanged)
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
