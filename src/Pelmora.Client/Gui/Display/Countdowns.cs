namespace Pelmora.Client;

/// <summary>The times that run out on the display: VIP, subscription, and the effect that works on the avatar.</summary>
internal sealed class Countdowns(GUIManager manager)
{
    private readonly Term vip = new(step: 10);
    private readonly Term subscription = new(step: 10);
    private readonly Term effect = new(step: 1);
    private Image? effectIcon;

    private static long Now => GameManager.instance.m_time;

    /// <summary>Takes the texts of a new display.</summary>
    public void Attach(Label vipTime, Label subscriptionTime)
    {
        vip.Text = vipTime;
        subscription.Text = subscriptionTime;
        subscription.Show();
    }

    /// <summary>The texts are going; the counting rests until new ones come.</summary>
    public void Forget() => vip.Text = subscription.Text = null;

    public void SetVip(long end) => vip.RunTo(end);

    public void SetSubscription(long end) => subscription.RunTo(end);

    public void EndSubscription()
    {
        subscription.RunTo(0);
        subscription.Clear();
    }

    public void Step()
    {
        vip.HasEnded();
        if (subscription.HasEnded())
        {
            State.Find("subscriptions")?.Clear();
        }

        if (effectIcon.Alive() is { } icon)
        {
            // It stands where the editor's band has its buttons.
            icon.Object.ActiveSelf = RoomManager.instance is not { inEditor: true };
            if (effect.HasEnded())
            {
                icon.Object.Destroy();
            }
        }
    }

    /// <summary>Shows the first effect that still works.</summary>
    public void ShowEffects()
    {
        Json effects = PlayerState.Section("effects");
        if (GameManager.instance.getActualEffect(effects) is { Length: > 0 } name)
        {
            effectIcon.Alive()?.Object.Destroy();
            BuildIcon(name);
            effect.RunTo(effects.LongOf(name));
        }
    }

    public void DeleteEffects() => effectIcon.Alive()?.Object.Destroy();

    private void BuildIcon(string name)
    {
        effectIcon = manager.gui.Picture(Shared.Art(name + ".png"), (480, 140), name: name + "Effect");
        effectIcon.Object.Add<Description>();
        effectIcon.Object.Add<Quiet>();
        effect.Text = effectIcon.Object.Text("", default, (77, 17), new Lettering(12, Display.Plum), name: "timeText");
        effect.Text.Wraps = false;
        effectIcon.OnTap(() =>
        {
            if (GameManager.instance.getActualEffect(State["effects"]).Length > 0)
            {
                GUIManager.addWindow<DeleteEffectConfirmation>().actualEffect = name;
            }
        });
    }

    /// <summary>
    /// A time that runs out, and the text that shows it. It goes by the server's clock, so that it is right again at once after the
    /// machine has slept.
    /// </summary>
    /// <param name="step">After how many seconds the text changes.</param>
    private sealed class Term(int step)
    {
        private long end;
        private long shown;

        public Label? Text { get; set; }

        public void RunTo(long newEnd)
        {
            end = newEnd;
            Show();
        }

        public void Show()
        {
            shown = end - Now;
            if (shown > 0 && Text.Exists())
            {
                Text.Text = Duration.Briefly(shown);
            }
        }

        /// <summary>Brings the text up to date. True once, when the time has run out.</summary>
        public bool HasEnded()
        {
            long left = end - Now;
            if (shown <= 0 || !Text.Exists() || (left > 0 && Math.Abs(shown - left) < step))
            {
                return false;
            }

            Show();
            if (left > 0)
            {
                return false;
            }

            Clear();
            return true;
        }

        public void Clear()
        {
            if (Text.Exists())
            {
                Text.Text = "";
            }
        }
    }
}
