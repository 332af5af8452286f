/*
 * Checks when music and effects are heard and which sound settings reach the server. Files.Write
 * puts a silent clip under the name of a sound, and a name without one has nothing to play. Pass
 * moves the game's time, on which the fades and the sending depend. A clip in efxSource is the
 * sign that an effect was played. The switches and levels are static in GameManager, so they are
 * reset before and after each test.
 */
using System.Numerics;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Content;

public sealed class SoundTests : GuiTest
{
    // Two samples of silence.
    internal static readonly byte[] Silence = Convert.FromHexString(
        "524946462800000057415645666D74201000000001000100401F0000803E000002001000646174610400000000000000");

    public SoundTests() => ResetSettings();

    private static AudioSource Music => SoundManager.instance.musicSource;

    public override void Dispose()
    {
        base.Dispose();
        ResetSettings();
    }

    [Fact]
    public void Music_fades_in_and_over_to_the_next_track()
    {
        Files.Write("Spring", Silence);
        Files.Write("Autumn", Silence);
        GameManager.musicLevel = 0.8f;
        Play("Spring", 0.5);
        // Half a second in, the fade has come about halfway: 0.5 * 0.8 = 0.4.
        Assert.Equal(0.4, Music.Volume, 0.09);
        AudioClip? spring = Music.Clip;
        // Asking for the track that is playing must not begin the fade again: after 0.5 + 0.7
        // seconds the full level is reached.
        Play("Spring", 0.7);
        Assert.Equal(0.8f, Music.Volume);

        Play("Autumn", 0.5);
        Assert.Equal(0.4, Music.Volume, 0.09);
        // The old track fades out first, so halfway through it is still the one that plays. The
        // clip changes after that, and the new one fades in.
        Assert.Same(spring, Music.Clip);
        Pass(2);
        Assert.NotSame(spring, Music.Clip);
        Assert.Equal(0.8f, Music.Volume);

        Play("Missing", 2);
        Assert.False(Music.IsPlaying);
        Files.Write("Missing", Silence);
        // A track that couldn't be played must not count as the present one, or this second call
        // would do nothing.
        Play("Missing", 0.2);
        Assert.True(Music.IsPlaying);
    }

    [Fact]
    public void A_control_is_heard_before_it_acts_unless_it_is_quiet_or_shows_no_press()
    {
        Files.Write("clickBtn", Silence);
        var heard = new List<string>();
        SceneObject profile = GameManager.instance.gui.Holder("profile");
        // Quiet stands on the holder and silences the button inside it.
        profile.Add<Quiet>();
        Lay(profile, "arrow", 0);
        Lay(GameManager.instance.gui, "blocker", 100).ShowsPress = false;
        Lay(GameManager.instance.gui, "buy", 200);
        Tap("arrow");
        Tap("blocker");
        // The button that sounds comes last, because a clip left from it could make the others
        // look heard.
        Tap("buy");
        Assert.Equal(["arrow False", "blocker False", "buy True"], heard);

        // Notes whether an effect is set at the moment the button acts, so "buy True" shows that
        // the sound came before the action.
        Button Lay(SceneObject on, string name, float x) => on.Plain(name, Color.White, (x, 300), (50, 50))
            .OnTap(() => heard.Add($"{name} {SoundManager.instance.efxSource.Clip is not null}"));
    }

    [Fact]
    public void A_counter_that_is_held_down_is_heard_once()
    {
        Files.Write("clickBtn", Silence);
        (int steps, int heard) = (0, 0);
        AudioSource effects = SoundManager.instance.efxSource;
        Image more = GameManager.instance.gui.Plain("more", Color.White, (300, 300), (50, 50));
        more.OnTap(() =>
        {
            steps++;
            heard += effects.Clip is null ? 0 : 1;
            // Emptied at each step, so that a sound played again for a later step would be
            // counted.
            effects.Clip = null;
        }).Repeats = true;
        // Down is fed once and never taken back, so the pointer stays on the button for the two
        // seconds.
        Input.Feed(new InputFrame { Pointer = more.Object.OnScreen(new Vector2(0.5f)), Down = true });
        Pass(2);
        Assert.InRange(steps, 5, 30);
        Assert.Equal(1, heard);
    }

    [Fact]
    public void A_request_that_waits_for_the_end_of_a_game_is_heard_when_it_appears()
    {
        Files.Write("notificationBig", Silence);
        Component game = GameManager.instance.windowsGUI.Add(new FindTwoGamePlay());
        Gui.showCenterNotification("text", "addFriend", "42");
        Pass(0.5);
        // While the game of pairs is there, the request is held back and makes no sound.
        // Destroying that component lets it through.
        Assert.Null(SoundManager.instance.efxSource.Clip);
        game.Destroy();
        Until(() => SoundManager.instance.efxSource.Clip is not null);
    }

    [Fact]
    public void The_server_hears_of_changes_every_two_seconds_and_when_the_panel_goes()
    {
        SceneObject panel = Templates.Create("Prefabs/SettingsPanel", GameManager.instance.gui);
        float away = panel.Rect!.AnchoredPosition.X;
        Tap("settings");
        Pass(0.6);
        Assert.True(panel.Rect.AnchoredPosition.X < away);
        Tap("music");
        Assert.True(Music.Mute);
        Tap("musicOff");
        Pass(2.5);
        // Music went off and on again, so the settings are what they were and there is nothing to
        // tell.
        Assert.Empty(TakeSent());

        Tap("sounds");
        Find("musicSlider").Get<Slider>()!.Value = 0.7f;
        Find("soundsSlider").Get<Slider>()!.Value = 0.5f;
        Assert.Equal((0.7f, 0.5f), (Music.Volume, SoundManager.instance.efxSource.Volume));
        Pass(2);
        // 0.7f has no exact binary form, and widened to double it is written as 0.699999988079071.
        // The changes to the switch and both sliders go out as one message.
        Assert.Equal(["""{"command":"setSoundSettings","musicOn":1,"soundsOn":0,"musicLevel":0.699999988079071,"soundsLevel":0.5}"""],
            TakeSent());

        // The player closes the game right after a change.
        Tap("music");
        // Closing sends the change at once, without waiting for the two seconds to pass.
        Desktop.Closing.Raise();
        Assert.Contains("\"musicOn\":0", Assert.Single(TakeSent()), StringComparison.Ordinal);

        Tap("soundsOff");
        Tap("settings");
        Pass(1);
        Assert.Equal(away, panel.Rect.AnchoredPosition.X);
        panel.Destroy();
        Pass(0.1);
        // The change has to arrive exactly once, though the panel went soon after it.
        Assert.Contains("\"soundsOn\":1", Assert.Single(TakeSent()), StringComparison.Ordinal);
    }

    private static void ResetSettings() =>
        (GameManager.soundsOn, GameManager.musicOn, GameManager.soundsLevel, GameManager.musicLevel) = (true, true, 1, 1);

    /// <summary>
    /// Returns after the given seconds of game time, with the fade possibly still under way; the
    /// tests look at the volume at that point.
    /// </summary>
    private static void Play(string track, double seconds)
    {
        SoundManager.instance.StartRoutine(SoundManager.instance.PlayMusic(track));
        Pass(seconds);
    }
}
