namespace Pelmora.Engine;

/// <summary>Plays one clip that can be replaced, and short ones that overlap it. Without a sound device everything is silent.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? Clip { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>A muted source plays on unheard.</summary>
    public bool Mute { get; set; }

    public bool Loop { get; set; }

    public bool IsPlaying { get; private set; }

    public void Play() => IsPlaying = Clip is not null;

    public void Stop() => IsPlaying = false;

    /// <summary>Plays a clip once, beside whatever else plays.</summary>
    public void PlayOneShot(AudioClip clip, float volume = 1)
    {
    }
}
