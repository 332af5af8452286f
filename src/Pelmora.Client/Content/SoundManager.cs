namespace Pelmora.Client;

/// <summary>Short effects that overlap, and one looping track that fades.</summary>
public sealed class SoundManager : Component
{
    private const string Fade = "musicSource";

    private static SoundManager? first;

    private string m_musicName = "";

    /// <summary>The first one stays; a later one takes its own object away.</summary>
    public static SoundManager instance => first.Alive()!;

    public AudioSource efxSource { get; private set; } = null!;

    public AudioSource musicSource { get; private set; } = null!;

    /// <summary>Sets both channels to the player's switches and levels.</summary>
    public void TakeSettings()
    {
        efxSource.Mute = !GameManager.soundsOn;
        efxSource.Volume = GameManager.soundsLevel;
        musicSource.Mute = !GameManager.musicOn;
        musicSource.Volume = GameManager.musicLevel;
    }

    /// <summary>Plays an effect ("clickBtn"). The caller starts the routine and doesn't wait for it.</summary>
    public IEnumerator PlayOneShot(string name, float pace = 1)
    {
        yield return AssetsManager.instance.getAudio(name, efxSource);
        if (efxSource.Clip is { } clip)
        {
            efxSource.PlayOneShot(clip, pace);
        }
    }

    /// <summary>Fades over to another track. Asking for the present one does nothing.</summary>
    public IEnumerator PlayMusic(string name)
    {
        if (m_musicName == name)
        {
            yield break;
        }

        m_musicName = name;
        if (musicSource.Clip is not null)
        {
            bool faded = false;
            Tweens.Start(Fade, 1, 0, 1, Ease.Linear, SetFade, () => faded = true, this);
            yield return Wait.Until(() => faded, 10);
        }

        yield return AssetsManager.instance.getAudio(name, musicSource);
        if (musicSource.Clip is null)
        {
            musicSource.Stop();
            m_musicName = "";
            yield break;
        }

        musicSource.Volume = 0;
        musicSource.Play();
        Tweens.Start(Fade, 0, 1, 1, Ease.Linear, SetFade, owner: this);
    }

    protected override void Created()
    {
        if (first.Exists())
        {
            Object.Destroy();
            return;
        }

        first = this;
        efxSource = Object.Add<AudioSource>();
        musicSource = Object.Add<AudioSource>();
        musicSource.Loop = true;
    }

    /// <summary>A part of the level, so that a fade follows the slider.</summary>
    private void SetFade(float part) => musicSource.Volume = part * GameManager.musicLevel;
}
