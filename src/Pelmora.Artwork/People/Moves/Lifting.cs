using static Pelmora.Artwork.People.Moves.Stances;

namespace Pelmora.Artwork.People.Moves;

/// <summary>Exercise with a dumbbell in the far hand: the stronger somebody is, the higher and quicker it goes.</summary>
internal static class Lifting
{
    private static readonly Pose Low = Stand with { NearArm = -30, NearForearm = 24, FarArm = 6, FarForearm = 42, NearFootX = -10, FarFootX = 8 };

    public static IEnumerable<Move> All =>
    [
        // A beginner leans back and trembles under the weight.
        new("dumbbellsLow", true,
            (0, Low),
            (0.3f, Low with { FarForearm = 66, Torso = 6, Head = -3 }),
            (0.55f, Low with { FarForearm = 84, Torso = 10, Head = 4 }),
            (0.68f, Low with { FarForearm = 78, Torso = 8, Head = 1 }),
            (0.81f, Low with { FarForearm = 92, Torso = 11, Head = 5 }),
            (0.94f, Low with { FarForearm = 86, Torso = 9, Head = 2 }),
            (1.3f, Low with { FarForearm = 112, Torso = 12, Head = 6 }),
            (1.6f, Low with { FarForearm = 44, Torso = -5, Head = 4, Squat = 35 }),
            (2.2f, Low)),
        new("dumbbellsMedium", true,
            (0, Low),
            (0.2f, Low with { Torso = -2 }),
            (0.62f, Low with { FarArm = 14, FarForearm = 148, NearForearm = 40, Torso = 3, Head = 3 }),
            (0.8f, Low with { FarArm = 14, FarForearm = 152, NearForearm = 42, Torso = 3, Head = 2 }),
            (1.4f, Low)),
        new("dumbbellsHard", true,
            (0, Low with { FarArm = 40, FarForearm = 166, NearArm = -40, NearForearm = -4 }),
            (0.18f, Low with { FarArm = 34, FarForearm = 160, Squat = 45, Torso = -2, NearArm = -36, NearForearm = 4 }),
            (0.5f, Low with { FarArm = 166, FarForearm = 182, Y = 0, Torso = 4, Head = 8, NearArm = -50, NearForearm = -24 }),
            (0.72f, Low with { FarArm = 162, FarForearm = 180, Torso = 4, Head = 7, NearArm = -48, NearForearm = -20 }),
            (1.15f, Low with { FarArm = 40, FarForearm = 166, NearArm = -40, NearForearm = -4 })),
    ];
}
