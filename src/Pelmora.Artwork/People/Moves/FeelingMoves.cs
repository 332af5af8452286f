using static Pelmora.Artwork.People.Moves.Stances;

namespace Pelmora.Artwork.People.Moves;

/// <summary>What people say with their whole body.</summary>
internal static class FeelingMoves
{
    /// <summary>The near hand up beside the head: the arm opens to the side, away from the face.</summary>
    private static readonly Pose HandUp = Stand with { NearArm = -97, NearForearm = -160, Torso = 2.5f, Head = 3 };

    public static IEnumerable<Move> All =>
    [
        new("wavingHand", true,
            (0, Stand),
            (0.16f, Stand with { NearArm = -34, NearForearm = -20, Torso = -1.5f, Head = -2 }),
            (0.42f, HandUp with { NearForearm = -178 }),
            (0.64f, HandUp with { NearForearm = -138, Head = 5 }),
            (0.86f, HandUp with { NearForearm = -178, Head = 3 }),
            (1.08f, HandUp with { NearForearm = -138, Head = 5 }),
            (1.3f, HandUp with { NearForearm = -174, Head = 3 }),
            (1.7f, Stand),
            (2.3f, Stand)),
        Talk(),
        Shrug(),
        Shy(),
        Laugh(),
        Rage(),
        Fear(),
        Cry(),
        Love(),
        new("protect", false,
            (0, Stand),
            (0.2f, (Stand with { Torso = 3, Head = 1 }).Near(10, 150).Far(40, 150)),
            (0.42f, (Stand with { Squat = 45, X = 5, FarFootX = 24, NearFootX = -18, Torso = -6, Head = 4 }).Near(60, 214).Far(72, 222)),
            (0.56f, (Stand with { Squat = 39, X = 2, FarFootX = 24, NearFootX = -18, Torso = -4, Head = 3 }).Near(55, 210).Far(68, 218)),
            (1.9f, (Stand with { Squat = 41, X = 3, FarFootX = 24, NearFootX = -18, Torso = -5, Head = 3 }).Near(56, 211).Far(69, 219)),
            (2.4f, Stand)),
    ];

    private static Move Talk()
    {
        Pose calm = Stand with { NearArm = -29, NearForearm = 14, FarArm = -11, FarForearm = 68 };
        return new("talking", true,
            (0, calm),
            (0.35f, calm with { NearForearm = 46, FarForearm = 92, Torso = -2.2f, Head = 3 }),
            (0.7f, calm with { NearForearm = 30, FarArm = -16, FarForearm = 78, Head = -1.5f }),
            (1.15f, calm with { NearArm = -34, NearForearm = 60, FarArm = 2, FarForearm = 100, Torso = -1.6f, Head = 2.5f }),
            (1.5f, calm with { NearForearm = 20, FarForearm = 74, Head = -1 }),
            (1.9f, calm with { NearForearm = 34, FarForearm = 96, Torso = -2, Head = 2 }),
            (2.4f, calm));
    }

    private static Move Shrug()
    {
        Pose up = Stand with { NearArm = -30, NearForearm = -82, FarArm = 20, FarForearm = 98, Torso = 2.5f, Head = -7 };
        return new("iDontHave", true,
            (0, Stand),
            (0.18f, Stand with { NearForearm = 12, FarForearm = 30, Head = 3 }),
            (0.45f, up),
            (0.6f, up with { NearForearm = -75, FarForearm = 92, Head = -5 }),
            (1.1f, up with { NearForearm = -78, FarForearm = 94, Head = 7 }),
            (1.45f, up with { NearForearm = -80, FarForearm = 96, Head = 6 }),
            (1.9f, Stand),
            (2.4f, Stand));
    }

    /// <summary>Hands folded before the body, one foot draws on the floor.</summary>
    private static Move Shy()
    {
        Pose folded = (Stand with { Torso = -4, Head = -6 }).Near(24, 118).Far(30, 118);
        return new("embarrassment", true,
            (0, folded),
            (0.5f, folded with { Torso = -2, Head = -9, FarFootX = 10, X = -2 }),
            (1, folded with { Torso = -5, Head = -5, FarFootX = 2, X = 2 }),
            (1.5f, folded with { Torso = -2.5f, Head = -9, FarFootX = 11, X = -2 }),
            (2, folded));
    }

    /// <summary>One hand on the belly, one on the knee, and the whole body shakes with it.</summary>
    private static Move Laugh()
    {
        Pose bent = (Stand with { Torso = -13, Head = 9 }).Near(18, 128).Far(48, 104);
        Pose open = (Stand with { Torso = 7, Head = 12 }).Near(16, 134).Far(36, 120);
        return new("laught", true, 0.6f,
            (0, open),
            (0.14f, open with { Torso = 4 }),
            (0.28f, open with { Torso = 8 }),
            (0.42f, open with { Torso = 4 }),
            (0.56f, open with { Torso = 8 }),
            (0.86f, bent),
            (1, bent with { Squat = 39, Torso = -16 }),
            (1.14f, bent),
            (1.28f, bent with { Squat = 39, Torso = -16 }),
            (1.42f, bent),
            (1.8f, open));
    }

    /// <summary>Fists down, and a foot that stamps.</summary>
    private static Move Rage()
    {
        Pose tense = Stand with { NearArm = -34, NearForearm = 2, FarArm = 0, FarForearm = 30, Torso = -5, Head = -3 };
        return new("angry", true, 0.5f,
            (0, tense),
            (0.18f, tense with { FarFootY = 30, FarFootX = 8, Torso = 1, Head = 1, NearForearm = 22, FarForearm = 54 }),
            (0.3f, tense with { Squat = 37, Torso = -9, Head = -6, NearForearm = -6, FarForearm = 20 }),
            (0.44f, tense),
            (0.62f, tense with { FarFootY = 30, FarFootX = 8, Torso = 1, Head = 1, NearForearm = 22, FarForearm = 54 }),
            (0.74f, tense with { Squat = 37, Torso = -9, Head = -6, NearForearm = -6, FarForearm = 20 }),
            (0.9f, tense),
            (1.05f, tense with { Head = 6, X = 1.5f }),
            (1.2f, tense with { Head = -5, X = -1.5f }),
            (1.35f, tense with { Head = 6, X = 1.5f }),
            (1.5f, tense with { Head = -5, X = -1.5f }),
            (1.7f, tense));
    }

    /// <summary>Hands before the mouth, knees that tremble.</summary>
    private static Move Fear()
    {
        Pose small = (Stand with { Torso = 5, Head = -4, Squat = 43, X = -6, NearFootX = 6, FarFootX = -4 }).Near(20, 232).Far(34, 226);
        return new("fear", 2, t =>
        {
            float shake = MathF.Sin(t * MathF.Tau * 7);
            float look = MathF.Sin(t * MathF.Tau / 2);
            return small with
            {
                X = small.X + (1.4f * shake),
                Y = small.Y + (1.2f * MathF.Cos(t * MathF.Tau * 7)),
                Head = small.Head + (5 * look),
                Torso = small.Torso + (1.2f * shake),
            };
        });
    }

    /// <summary>Fists at the eyes; every sob lifts the shoulders.</summary>
    private static Move Cry()
    {
        Pose eyes = (Stand with { Torso = -5, Head = -7 }).Near(4, 262).Far(34, 258);
        return new("cry", true, 0.7f,
            (0, eyes),
            (0.2f, eyes with { Torso = -1, Head = -3, Y = 0 }),
            (0.42f, eyes with { Torso = -7, Head = -9 }),
            (0.62f, eyes with { Torso = -2, Head = -4 }),
            (0.84f, eyes with { Torso = -7, Head = -9 }),
            (1.4f, eyes with { Torso = 1, Head = 1 }),
            (1.8f, eyes));
    }

    /// <summary>Both hands gather something at the heart and give it away.</summary>
    private static Move Love()
    {
        Pose heart = (Stand with { Torso = -2, Head = -4 }).Near(12, 178).Far(24, 180);
        Pose give = (Stand with { Torso = 4, Head = 7 }).Near(58, 214).Far(84, 222);
        return new("ILU", false,
            (0, Stand),
            (0.35f, heart),
            (0.55f, heart with { Torso = -4, Head = -7, Squat = 35 }),
            (0.9f, give),
            (1.1f, give with { Torso = 3, Head = 5 }),
            (1.9f, give with { Torso = 3.5f, Head = 6 }),
            (2.4f, Stand));
    }
}
