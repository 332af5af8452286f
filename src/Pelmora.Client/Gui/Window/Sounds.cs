/*
 * Plays named effects as routines on the sound manager, and stays silent while there is none
 * alive.
 */
namespace Pelmora.Client;

/// <summary>Short effects of the interface.</summary>
public static class Sounds
{
    public static void Click() => Play("clickBtn");

    public static void Play(string name)
    {
        if (SoundManager.instance.Alive() is { } sounds)
        {
            sounds.StartRoutine(sounds.PlayOneShot(name));
        }
    }
}
