namespace Pelmora.Client;

/// <summary>The icon that invites to train a skill, and the badge that tells how long to wait for the next time.</summary>
public sealed partial class FurnitureController
{
    private const string IconName = "GetSkill";

    /// <summary>Seconds between two raises of a skill.</summary>
    private const int CooldownSeconds = 18000;

    private static readonly Vector3 iconPlace = new(-0.4f, 0.18f, 0);

    private SceneObject? getSkill;
    private SceneObject? skillTimer;

    /// <summary>The skill that the piece trains, or "".</summary>
    public string getSkillByFurnName() => FurnitureKind.Of(isoTag).Trains;

    /// <summary>Shows the icon exactly while the skill can be raised here.</summary>
    public void showHideSkillIcon()
    {
        if (getSkill is null)
        {
            if (Whereabouts.Type is not ("EventLocation" or "job") && SkillTraining.IsReady(getSkillByFurnName()))
            {
                AddIcon();
            }
        }
        else if (!SkillTraining.IsReady(getSkillByFurnName()))
        {
            hideSkillIcon();
        }
    }

    public void hideSkillIcon()
    {
        if (spriteRendererDict.Remove(IconName, out Drawable? icon))
        {
            Juggler.instance?.purge((SpriteRenderer)icon);
        }

        ranks.Remove(IconName);
        getSkill?.Destroy();
        getSkill = null;
    }

    /// <summary>Shows how long the skill still has to wait, or beside its star which skill it is.</summary>
    public void showTimer()
    {
        long wait = SkillTraining.SecondsToWait;
        if (!SkillTraining.CanGrow(getSkillByFurnName()) || (wait <= 0 && getSkill is null))
        {
            return;
        }

        skillTimer?.Destroy();
        skillTimer = new SceneObject(isoID, Object)
        {
            Tag = "SkillTimer",
            LocalPosition = new Vector3(0, 0, sr.Order * IsoEngine.OrderDepth),

            // Texts on turned furniture stay readable.
            LocalScale = new Vector2(Object.LocalScale.X < 0 ? -1 : 1, 1),
        };
        if (wait > 0)
        {
            skillTimer.Add<SkillTimer>().setValue(wait, CooldownSeconds);
        }
        else
        {
            skillTimer.Add<SkillSign>().Write(Shared.Text(getSkillByFurnName() + "Skill"));
        }
    }

    public void hideTimer()
    {
        skillTimer?.Destroy();
        skillTimer = null;
    }

    public void showSkillBuy() => skillTimer.Alive()?.Get<SkillTimer>()?.showBuy();

    public void hideSkillBuy() => skillTimer.Alive()?.Get<SkillTimer>()?.hideBuy();

    private void AddIcon()
    {
        const string Sprite = IconName + ".png";
        if (Shared.Sheet("GetSkill") is not { } sprites || !sprites.Has(Sprite))
        {
            return;
        }

        getSkill = new SceneObject(Sprite, Object) { Tag = Object.Tag, LocalPosition = iconPlace };
        SpriteRenderer icon = getSkill.Add<SpriteRenderer>();
        icon.Sprite = sprites[Sprite];
        if (useCollider)
        {
            // The star is what one points at, and on a sideboard it hangs beside the wood.
            CircleCollider.Around(icon.Sprite!, getSkill);
        }

        AddToOrder(IconName, icon);
        sortingOrder = m_sortingOrder;
        Juggler.instance.add(new JugglerData(icon, sprites, Sprite, EffectFramerate, ""));
    }
}
