/*
 * Lets the player mute and level the two sound channels, and reports the result to the server. The
 * setters write each change to GameManager's static fields and to SoundManager's sources at once.
 * Sending is separate: Check calls Tell every two seconds, and Tell compares the static fields
 * with told, the state last reported. Destroyed calls Tell once more, so a change made since the
 * last look is still sent.
 */
namespace Pelmora.Client;

/// <summary>
/// The small panel at the edge of the display: a switch and a level for the effects and for the music. Changes are heard at once; the
/// server is told at most every two seconds.
/// </summary>
public sealed class SettingsPanel : Component
{
    /// <summary>
    /// Starting and stopping the slide must use the same key, or Destroyed would leave it running.
    /// </summary>
    private const string SlideKey = "SettingsPanelSlide";
    private const float In = 122;
    private const float Out = 223;

    private SceneObject soundsOff = null!;
    private SceneObject musicOff = null!;
    private bool isShowed;
    /// <summary>
    /// What the server is taken to know. Tuples compare by value, so one changed member is enough
    /// to make it differ from Present.
    /// </summary>
    private (bool Music, bool Sounds, float MusicLevel, float SoundsLevel) told;

    private static (bool Music, bool Sounds, float MusicLevel, float SoundsLevel) Present =>
        (GameManager.musicOn, GameManager.soundsOn, GameManager.musicLevel, GameManager.soundsLevel);

    internal static SceneObject Create(SceneObject? parent)
    {
        var panel = new SceneObject("SettingsPanel", parent);
        // Starts at Out to agree with isShowed, which begins as false; the first tap then slides
        // the panel to In.
        panel.AddRect().Hang(Corner.MiddleRight).AnchoredPosition = new Vector2(Out, 26);
        panel.Add<SettingsPanel>();
        return panel;
    }

    protected override void Created()
    {
        Image background = Object.Add<Image>();
        background.Sprite = Art("SettingsPanel");
        background.SetNativeSize();
        Object.Plain("settings", Color.Clear, (0, 26), (48, 48)).OnTap(ShowHide);
        // Both channels must be built before the setters run, because SetSounds and SetMusic
        // switch the objects returned here.
        soundsOff = Channel("sounds", "Sounds", 56, SetSounds, GameManager.soundsLevel, SetSoundsLevel);
        musicOff = Channel("music", "Music", 14, SetMusic, GameManager.musicLevel, SetMusicLevel);
        SetSounds(GameManager.soundsOn);
        SetMusic(GameManager.musicOn);
        SetSoundsLevel(GameManager.soundsLevel);
        SetMusicLevel(GameManager.musicLevel);
        // The setters above only wrote the present values back, so the first Tell finds no
        // difference and sends nothing.
        told = Present;
    }

    protected override void Started() => StartRoutine(Check());

    protected override void Destroyed()
    {
        Tweens.Stop(SlideKey);
        Tell();
    }

    private static Sprite Art(string name) => BuiltInPictures.Get("Panels", name + ".png");

    /// <summary>
    /// Level and mute are kept apart: switching the channel off leaves the level alone, and
    /// switching it on again brings back the same loudness.
    /// </summary>
    private static void SetSoundsLevel(float level)
    {
        GameManager.soundsLevel = level;
        SoundManager.instance.efxSource.Volume = level;
    }

    private static void SetMusicLevel(float level)
    {
        GameManager.musicLevel = level;
        SoundManager.instance.musicSource.Volume = level;
    }

    private void SetSounds(bool on)
    {
        GameManager.soundsOn = on;
        SoundManager.instance.efxSource.Mute = !on;
        soundsOff.ActiveSelf = !on;
    }

    private void SetMusic(bool on)
    {
        GameManager.musicOn = on;
        SoundManager.instance.musicSource.Mute = !on;
        musicOff.ActiveSelf = !on;
    }

    /// <summary>A row with the two faces of a switch, of which the upper one shows only while the channel is off, and a slider.</summary>
    private SceneObject Channel(string name, string sprite, float y, Action<bool> turn, float level, Action<float> setLevel)
    {
        Object.Picture(Art(sprite), (40, y), name: name).OnTap(() => turn(false));
        // Lies at the same place as the face before it and is added later, so it covers that face
        // and takes the tap while it is active.
        Image off = Object.Picture(Art(sprite + "Off"), (40, y), name: name + "Off");
        off.OnTap(() => turn(true));

        Image track = Object.Plain(name + "Slider", Color.White, (82, y + 9), (42, 12));
        track.Sprite = Art("SliderTrack");
        track.Mode = DrawMode.Sliced;
        Image fill = track.Object.Plain("fill", Color.White, default, default);
        fill.Sprite = Art("SliderFill");
        fill.Mode = DrawMode.Sliced;
        // Lets a tap on the filled part reach the track, which carries the slider.
        fill.TakesTaps = false;
        Image knob = track.Object.Picture(Art("SliderKnob"), corner: Corner.Center, name: "knob");
        knob.Object.LocalScale = new Vector2(0.8f);
        Slider slider = track.Object.Add<Slider>();
        slider.Fill = fill.Object;
        slider.Handle = knob.Object;
        slider.Value = level;
        // Added after the starting value is set, so that assignment finds no handler to call.
        slider.Changed.Add(setLevel);
        return off.Object;
    }

    private void ShowHide()
    {
        isShowed = !isShowed;
        RectTransform rect = Object.Rect!;
        // Starts from the present x, not from In or Out. A second tap while the panel is at 170
        // turns it round from 170 without a jump.
        Tweens.Start(SlideKey, rect.AnchoredPosition.X, isShowed ? In : Out, 0.8, Ease.CubicOut,
            x => rect.AnchoredPosition = new Vector2(x, rect.AnchoredPosition.Y), owner: this);
    }

    private IEnumerator Check()
    {
        while (true)
        {
            yield return Wait.Seconds(2);
            Tell();
        }
    }

    private void Tell()
    {
        // Changes between two looks merge into one message, and a level moved from 1 to 0.4 and
        // back to 1 in that time sends nothing.
        if (told == Present)
        {
            return;
        }

        told = Present;
        SocketDataCommunication.SendJson(new Json
        {
            { "command", "setSoundSettings" },
            { "musicOn", GameManager.musicOn ? 1 : 0 },
            { "soundsOn", GameManager.soundsOn ? 1 : 0 },
            { "musicLevel", GameManager.musicLevel },
            { "soundsLevel", GameManager.soundsLevel },
        });
    }
}
