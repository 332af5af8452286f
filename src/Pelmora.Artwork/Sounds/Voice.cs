namespace Pelmora.Artwork.Sounds;

/// <summary>An instrument: its partials as times the pitch, loudness and seconds until they have faded, and its softness.</summary>
public sealed record Voice(double Attack, params (double Times, double Level, double Fade)[] Partials)
{
    public static readonly Voice Kalimba = new(0.004, (1, 1, 1.3), (2, 0.16, 0.7), (5.4, 0.07, 0.12));
    public static readonly Voice MusicBox = new(0.002, (1, 1, 1.8), (3, 0.16, 0.9), (6.3, 0.06, 0.3));
    public static readonly Voice Marimba = new(0.003, (1, 1, 0.5), (3.9, 0.2, 0.12), (9.2, 0.06, 0.04));
    public static readonly Voice Harp = new(0.005, (1, 1, 1.6), (2, 0.34, 1), (3, 0.14, 0.6), (4, 0.07, 0.4));
    public static readonly Voice Bass = new(0.02, (1, 1, 1.1), (2, 0.2, 0.5));
    public static readonly Voice Wood = new(0.001, (1, 1, 0.06), (2.7, 0.4, 0.03));
    public static readonly Voice Bell = new(0.002, (1, 1, 0.9), (2.76, 0.3, 0.5), (5.4, 0.12, 0.25));
}
