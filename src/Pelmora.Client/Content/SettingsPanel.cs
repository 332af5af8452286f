namespace Pelmora.Client;

/// <summary>
/// The small panel at the edge of the display: a switch and a level for the effects and for the music. Changes are heard at once; the
/// server is told at most every two seconds.
/// </summary>
public sealed class SettingsPanel : Component
{
    private const string SlideKey = "SettingsPanelSlide";
    private const float In = 122;
    private const float Out = 223;

    private SceneObject soundsOff = null!;
    private SceneObject musicOff = null!;
    private bool isShowed;
    private (bool Music, bool Sounds, float MusicLevel, float SoundsLevel) told;

    public bool isSoundOn
    {
        get => GameManager.soundsOn;
        set
        {
            GameManager.soundsOn = value;
            Apply();
        }
    }

    public bool isMusicOn
    {
        get => GameManager.musicOn;
        set
        {
            GameManager.musicOn = value;
            Apply();
        }
    }

    private static (bool Music, bool Sounds, float MusicLevel, float SoundsLevel) Present =>
        (GameManager.musicOn, GameManager.soundsOn, GameManager.musicLevel, GameManager.soundsLevel);

    internal static SceneObject Create(SceneObject? parent)
    {
        var panel = new SceneObject("SettingsPanel", parent);
        panel.AddRect().Hang(Corner.MiddleRight).AnchoredPosition = new Vector2(Out, 30);
        panel.Rect!.Size = Art("SettingsPanel").Size;
        panel.Add<SettingsPanel>();
        return panel;
    }

    protected override void Created()
    {
        Object.Picture(Art("SettingsPanel"), name: "background").TakesTaps = false;
        Object.Plain("body", Color.Clear, (38, 0), (223, 140)).Object.Add<Button>().ShowsPress = false;
        Object.Plain("settings", Color.Clear, (0, 70), (40, 52)).OnTap(ShowHide);
        soundsOff = Channel("sounds", "Sounds", 57, on => isSoundOn = on, GameManager.soundsLevel, SoundsSliderHandler);
        musicOff = Channel("music", "Music", 99, on => isMusicOn = on, GameManager.musicLevel, MusicSliderHandler);
        Apply();
        told = Present;
        Desktop.Closing.Add(this, Tell);
    }

    protected override void Started() => StartRoutine(Check());

    protected override void Destroyed() => Tell();

    private static Sprite Art(string name) => BuiltInPictures.Get("Panels", name + ".png");

    private void SoundsSliderHandler(float level)
    {
        GameManager.soundsLevel = level;
        Apply();
    }

    private void MusicSliderHandler(float level)
    {
        GameManager.musicLevel = level;
        Apply();
    }

    private void Apply()
    {
        SoundManager.instance.TakeSettings();
        soundsOff.ActiveSelf = !isSoundOn;
        musicOff.ActiveSelf = !isMusicOn;
    }

    /// <summary>A slider above the two faces of a switch, of which the upper one shows only while the channel is off.</summary>
    private SceneObject Channel(string name, string sprite, float x, Action<bool> turn, float level, Action<float> setLevel)
    {
        Object.Picture(Art(sprite), (x, 14), name: name).OnTap(() => turn(false));
        Image off = Object.Picture(Art(sprite + "Off"), (x, 14), name: name + "Off");
        off.OnTap(() => turn(true));

        Image track = Object.Plate(Art("SliderTrack"), (x + 9, 55), (12, 63), name: name + "Slider");
        Image fill = track.Object.Plate(Art("SliderFill"), default, default, name: "fill");
        fill.TakesTaps = false;
        Image knob = track.Object.Picture(Art("SliderKnob"), corner: Corner.Center, name: "knob");
        knob.Object.LocalScale = new Vector2(0.8f);
        Slider slider = track.Object.Add<Slider>();
        slider.Vertical = true;
        slider.Fill = fill.Object;
        slider.Handle = knob.Object;
        slider.Value = level;
        slider.Changed.Add(setLevel);
        return off.Object;
    }

    private void ShowHide()
    {
        isShowed = !isShowed;
        RectTransform rect = Object.Rect!;
        Tweens.Start(SlideKey, rect.AnchoredPosition.X, isShowed ? In : Out, 0.8, Ease.CubicOut,
            x => rect.AnchoredPosition = new Vector2(x, rect.AnchoredPosition.Y), owner: this);
    }

    private IEnumerator Check()
    {
        IWaitable pause = Wait.Seconds(2);
        while (true)
        {
            yield return pause;
            Tell();
        }
    }

    private void Tell()
    {
        if (told == Present)
        {
            return;
        }

        told = Present;
        SocketDataCommunication.Send(
            "setSoundSettings",
            ("musicOn", GameManager.musicOn ? 1 : 0),
            ("soundsOn", GameManager.soundsOn ? 1 : 0),
            ("musicLevel", GameManager.musicLevel),
            ("soundsLevel", GameManager.soundsLevel));
    }
}
