namespace Pelmora.Client;

/// <summary>The times that run out on the display: VIP, subscription, and the effect that works on the avatar.</summary>
internal sealed class Countdowns(GUIManager manager)
{
    private Label? vipTime;
    private Label? subscriptionTime;
    private Label? effectTimeText;
    private Image? effectIcon;
    private float elapsedVip;
    private float elapsedSubscription;
    private float elapsedEffect;

    /// <summary>Seconds left, as last shown.</summary>
    public int vip { get; private set; }

    public int subscription { get; private set; }

    public int timeEffect { get; private set; }

    private static int Now => GameManager.instance.m_time;

    /// <summary>Writes a time as its two largest units.</summary>
    public static void setTime(int seconds, Label? text)
    {
        if (text.Exists() && seconds >= 1)
        {
            text.Text = GameManager.instance.convertTime(
                seconds,
                useD: seconds >= ServerDate.SecondsInDay,
                useH: seconds >= 3600,
                useM: seconds is >= 60 and < 86400,
                useS: seconds < 3600).TrimEnd();
        }
    }

    /// <summary>Takes the texts of a new display.</summary>
    public void Attach(Label newVipTime, Label newSubscriptionTime)
    {
        vipTime = newVipTime;
        subscriptionTime = newSubscriptionTime;
        setTime(subscription, subscriptionTime);
    }

    /// <summary>The texts are going; the counting rests until new ones come.</summary>
    public void Forget()
    {
        vipTime = null;
        subscriptionTime = null;
    }

    public void SetVip(int end) => setTime(vip = end - Now, vipTime);

    public void SetSubscription(int end) => setTime(subscription = end - Now, subscriptionTime);

    public void EndSubscription()
    {
        subscription = 0;
        Clear(subscriptionTime);
    }

    public void Step(float seconds)
    {
        if (vip > 0 && vipTime.Exists() && Due(ref elapsedVip, seconds, 10))
        {
            vip = Lower(vip, vipTime);
        }

        if (subscription > 0 && subscriptionTime.Exists() && Due(ref elapsedSubscription, seconds, 10))
        {
            subscription = Lower(subscription, subscriptionTime);
            if (subscription <= 0)
            {
                State.Find("subscriptions")?.Clear();
            }
        }

        if (effectIcon.Alive() is { } icon)
        {
            // It stands where the editor's band has its buttons.
            icon.Object.ActiveSelf = RoomManager.instance is not { inEditor: true };
        }

        if (timeEffect > 0 && Due(ref elapsedEffect, seconds, 1))
        {
            timeEffect--;
            if (timeEffect > 0)
            {
                setTime(timeEffect, effectTimeText);
            }
            else
            {
                effectIcon.Alive()?.Object.Destroy();
            }
        }
    }

    /// <summary>Shows the first effect that still works.</summary>
    public void ShowEffects()
    {
        Json effects = PlayerState.Section("effects");
        if (GameManager.instance.getActualEffect(effects) is { Length: > 0 } effect)
        {
            effectIcon.Alive()?.Object.Destroy();
            timeEffect = GameManager.instance.getActualEffectTime(effects);
            elapsedEffect = 0;
            BuildIcon(effect);
        }
    }

    public void DeleteEffects()
    {
        timeEffect = 0;
        effectIcon.Alive()?.Object.Destroy();
    }

    private static bool Due(ref float elapsed, float seconds, float every)
    {
        elapsed += seconds;
        if (elapsed <= every)
        {
            return false;
        }

        elapsed = 0;
        return true;
    }

    private static int Lower(int left, Label text)
    {
        left -= 10;
        if (left > 0)
        {
            setTime(left, text);
        }
        else
        {
            Clear(text);
        }

        return left;
    }

    private static void Clear(Label? text)
    {
        if (text.Exists())
        {
            text.Text = "";
        }
    }

    private void BuildIcon(string effect)
    {
        effectIcon = manager.gui.Picture(Shared.Art(effect + ".png"), (480, 140), name: effect + "Effect");
        effectIcon.Object.Add<Description>();
        effectTimeText = effectIcon.Object.Text("", default, (77, 17), new Lettering(12, Display.Plum), name: "timeText");
        effectTimeText.Wraps = false;
        effectIcon.OnTap(() =>
        {
            if (GameManager.instance.getActualEffect(State["effects"]).Length > 0)
            {
                GUIManager.addWindow<DeleteEffectConfirmation>().actualEffect = effect;
            }
        });
    }
}
