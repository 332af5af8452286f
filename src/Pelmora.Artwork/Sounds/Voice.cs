namespace Pelmora.Artwork.Sounds;

/// <summary>An instrument: its partials as times the pitch, loudness and seconds until they have faded, and its softness.</summary>
public sealed record Voice(double Attack, params (double Times, double Level, double Fade)[] Partials)
{
    public static readonly Voice Kalimba = new(0.004, (1, 1, 1.3), (2, 0.25, 0.8), (3, 0.12, 0.5), (5.4, 0.12, 0.2), (8.2, 0.05, 0.08));
    public static readonly Voice MusicBox = new(0.002, (1, 1, 1.8), (2, 0.12, 1.2), (3, 0.24, 0.9), (6.3, 0.11, 0.35));
    public static readonly Voice Marimba = new(0.003, (1, 1, 0.5), (3.9, 0.3, 0.15), (9.2, 0.1, 0.05));
    public static readonly Voice Harp = new(0.005, (1, 1, 1.6), (2, 0.45, 1.1), (3, 0.28, 0.7), (4, 0.16, 0.5), (5, 0.09, 0.35));
    public static readonly Voice Bass = new(0.02, (1, 0.6, 1.1), (2, 0.5, 0.8), (3, 0.25, 0.5), (4, 0.1, 0.3));
    public static readonly Voice Wood = new(0.001, (1, 1, 0.06), (2.7, 0.4, 0.03));
    public static readonly Voice Bell = new(0.002, (1, 1, 0.9), (2.76, 0.3, 0.5), (5.4, 0.12, 0.25));
}
