namespace Pelmora.Engine;

/// <summary>Plays one clip that can be replaced, and short ones that overlap it. Without a sound device everything is silent.</summary>
public sealed class AudioSource : Component
{
    private Voice? voice;
    private double ends;

    public AudioClip? Clip { get; set; }

    /// <summary>From 0 to 1. What plays follows it at once, without a crack.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>A muted source plays on unheard.</summary>
    public bool Mute { get; set; }

    public bool Loop { get; set; }

    public bool IsPlaying => voice is not null && (voice.Loops || Frame.RealTime < ends);

    internal float Loudness => Mute ? 0 : Math.Clamp(Volume, 0, 1);

    /// <summary>Starts the clip from its beginning, in the place of the one before.</summary>
    public void Play()
    {
        Stop();
        if (Clip is { } clip && IsAlive)
        {
            voice = new Voice(clip, this, Loop);
            ends = Frame.RealTime + clip.Seconds;
            Mixer.Add(voice);
        }
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    /// <summary>Plays a clip once, beside whatever else plays. At a pace above 1 it is shorter and higher.</summary>
    public void PlayOneShot(AudioClip clip, float pace = 1)
    {
        if (IsAlive)
        {
            Mixer.Add(new Voice(clip, this, loops: false, pace));
        }
    }

    protected override void Destroyed() => Mixer.Stop(this);
}
