namespace Pelmora.Artwork.People.Moves;

/// <summary>
/// Steps of two legs. While a foot is on the ground it moves back exactly as fast as the body moves on, so it doesn't slide.
/// </summary>
/// <param name="Length">Seconds for two steps.</param>
/// <param name="Speed">Pixels a second.</param>
/// <param name="Ground">The part of the time that a foot stands.</param>
/// <param name="Lift">How high a foot swings.</param>
internal readonly record struct Gait(float Length, float Speed, float Ground, float Lift)
{
    /// <summary>The place of a foot, a part of a cycle after it has touched the ground.</summary>
    public (float X, float Y) Foot(float phase)
    {
        phase -= MathF.Floor(phase);
        float half = Speed * Length * Ground / 2;
        if (phase < Ground)
        {
            return (half - (Speed * Length * phase), 0);
        }

        float air = 1 - Ground;
        float u = (phase - Ground) / air;
        float slope = -Speed * Length * air;
        float u2 = u * u;
        float u3 = u2 * u;
        float x =
            (((2 * u3) - (3 * u2) + 1) * -half) + ((u3 - (2 * u2) + u) * slope) + (((3 * u2) - (2 * u3)) * half) + ((u3 - u2) * slope);
        return (x, Lift * MathF.Sin(MathF.PI * MathF.Pow(u, 0.8f)));
    }
}
