namespace Pelmora.Client;

/// <summary>Short effects that overlap, and one looping track that fades.</summary>
public sealed class SoundManager : Component
{
    public static SoundManager instance { get; private set; } = null!;

    public AudioSource efxSource { get; private set; } = null!;

    public AudioSource musicSource { get; private set; } = null!;

    /// <summary>Plays an effect ("clickBtn"). The caller starts the routine and doesn't wait for it.</summary>
    public IEnumerator PlayOneShot(string name)
    {
        yield break;
    }

    /// <summary>Fades over to another track. Asking for the present one does nothing.</summary>
    public IEnumerator PlayMusic(string name)
    {
        yield break;
    }
}
