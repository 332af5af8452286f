/*
 * Describes three looping dumbbell exercises as lists of timed poses. Each key copies the shared
 * pose low with a few values changed, so whatever a key leaves out falls back to low, not to the
 * key before it. Move hands the keys to a Timeline and takes its length from the last one, which
 * is why each loop ends on the pose it starts with.
 */
using static Pelmora.Artwork.People.Moves.Stances;

#pragma warning disable format // A pose reads best as a few lines of angles.
namespace Pelmora.Artwork.People.Moves;

/// <summary>Exercise with a dumbbell in the far hand: the stronger somebody is, the higher and quicker it goes.</summary>
internal static class Lifting
{
    /// <summary>
    /// The rest between two lifts; a change here shifts every key below, as all of them are copies
    /// of it.
    /// </summary>
    private static readonly Pose low = Stand with
    {
        NearArm = -30, NearForearm = 24, FarArm = 6, FarForearm = 42, NearFootX = -10, FarFootX = 8,
    };

    /// <summary>
    /// The far arm tells the three apart: its forearm sinks back twice on the way to 112 (84 to 78,
    /// 92 to 86), or curls to 146 without a stop, or the upper arm itself rises to 134.
    /// </summary>
    public static IEnumerable<Move> All =>
    [
        // A beginner leans back and trembles under the weight.
        new("dumbbellsLow", true,
            (0, low),
            (0.3f, low with { FarForearm = 66, Torso = 6, Head = -3 }),
            (0.55f, low with { FarForearm = 84, Torso = 10, Head = 4, Lids = 1, Brows = -4 }),
            (0.68f, low with { FarForearm = 78, Torso = 8, Head = 1, Lids = 1, Brows = -4 }),
            (0.81f, low with { FarForearm = 92, Torso = 11, Head = 5, Lids = 1, Brows = -4 }),
            (0.94f, low with { FarForearm = 86, Torso = 9, Head = 2, Lids = 1, Brows = -4 }),
            (1.3f, low with { FarForearm = 112, Torso = 12, Head = 6, Brows = 5, Mouth = 0.6f }),
            (1.6f, low with { FarForearm = 44, Torso = -5, Head = 4, Squat = 20 }),
            (2.2f, low)),
        new("dumbbellsMedium", true,
            (0, low),
            (0.2f, low with { Torso = -2 }),
            (0.62f, low with { FarArm = 26, FarForearm = 142, Brows = -3, NearForearm = 40, Torso = 3, Head = 3 }),
            (0.8f, low with { FarArm = 26, FarForearm = 146, Brows = -3, NearForearm = 42, Torso = 3, Head = 2 }),
            (1.4f, low)),
        new("dumbbellsHard", true,
            (0, low with { FarArm = 44, FarForearm = 150, NearArm = -40, NearForearm = -4 }),
            (0.18f, low with { FarArm = 36, FarForearm = 146, Squat = 28, Torso = -2, NearArm = -36, NearForearm = 4 }),
            (0.5f, low with { FarArm = 134, FarForearm = 152, Mouth = 0.5f, Torso = 6, Head = 8, NearArm = -50, NearForearm = -24 }),
            (0.72f, low with { FarArm = 130, FarForearm = 150, Torso = 6, Head = 7, NearArm = -48, NearForearm = -20 }),
            (1.15f, low with { FarArm = 44, FarForearm = 150, NearArm = -40, NearForearm = -4 })),
    ];
}
