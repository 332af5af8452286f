/*
 * Builds the moves that show a mood or a message, such as waving, talking, laughing and crying.
 * Their keys are small changes to a few base poses at rising times in seconds; Fear instead
 * computes its pose from the time, and Talk lays a mouth movement over its keys. A key changes the
 * base pose, not the key before it, so whatever it leaves out goes back to the base value. Arm
 * angles count from hanging down: 90 points forward, -90 back.
 */
using static Pelmora.Artwork.People.Moves.Stances;

#pragma warning disable format // A pose reads best as a few lines of angles.
namespace Pelmora.Artwork.People.Moves;

/// <summary>What people say with their whole body.</summary>
internal static class FeelingMoves
{
    /// <summary>The near hand up beside the head: the arm opens to the side, away from the face.</summary>
    private static readonly Pose handUp = Stand with { NearArm = -100, NearForearm = -160, Torso = -3, Head = -3, Brows = 4, Mouth = 0.3f };

    /// <summary>
    /// The wave swings the forearm by 50 degrees, between -168 and -118, every 0.22 seconds; the
    /// doubled Stand at 1.7 and 2.3 is a rest before a repeat. In protect the body is down at 0.42
    /// and then barely moves until 1.9.
    /// </summary>
    public static IEnumerable<Move> All =>
    [
        new("wavingHand", true,
            (0, Stand),
            (0.16f, Stand with { NearArm = -34, NearForearm = -20, Torso = -1.5f, Head = -2 }),
            (0.42f, handUp with { NearForearm = -168 }),
            (0.64f, handUp with { NearForearm = -118, NearArm = -94, Head = -6 }),
            (0.86f, handUp with { NearForearm = -168 }),
            (1.08f, handUp with { NearForearm = -118, NearArm = -94, Head = -6 }),
            (1.3f, handUp with { NearForearm = -166 }),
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
            (
                0.42f,
                (Stand with
                {
                    Squat = 28, X = 5, FarFootX = 14, NearFootX = -12, Brows = -4, Mouth = -0.5f, Torso = -6, Head = 4,
                }).Near(34, 226).Far(78, 250)),
            (
                0.56f,
                (Stand with
                {
                    Squat = 23, X = 2, FarFootX = 14, NearFootX = -12, Brows = -4, Mouth = -0.5f, Torso = -4, Head = 3,
                }).Near(30, 220).Far(74, 244)),
            (
                1.9f,
                (Stand with
                {
                    Squat = 25, X = 3, FarFootX = 14, NearFootX = -12, Brows = -4, Mouth = -0.5f, Torso = -5, Head = 3,
                }).Near(31, 222).Far(75, 246)),
            (2.4f, Stand)),
    ];

    private static Move Talk()
    {
        Pose calm = Stand with { NearArm = -29, NearForearm = 14, FarArm = -11, FarForearm = 68 };
        // The mouth is worked out from the time and replaces what the keys say: it opens to 0.75
        // and shuts once every 0.24 seconds. The pause from 1.44 to 1.92 and the end at 2.4 fall
        // on whole multiples of 0.24, where the sine is 0, so the mouth doesn't snap there. Keep
        // to that when changing times.
        return new Move("talking", true,
            (0, calm),
            (0.35f, calm with { NearForearm = 46, FarForearm = 92, Torso = -2.2f, Head = 3, Brows = 4 }),
            (0.7f, calm with { NearForearm = 30, FarArm = -16, FarForearm = 78, Head = -1.5f }),
            (1.15f, calm with { NearArm = -34, NearForearm = 60, FarArm = 2, FarForearm = 100, Torso = -1.6f, Head = 4, Brows = 5 }),
            (1.5f, calm with { NearForearm = 20, FarForearm = 74, Head = -1 }),
            (1.9f, calm with { NearForearm = 34, FarForearm = 96, Torso = -2, Head = 2 }),
            (2.4f, calm)).With((pose, t) =>
                pose with { Mouth = t is > 1.44f and < 1.92f ? 0 : 0.75f * MathF.Abs(MathF.Sin(t / 0.24f * MathF.PI)) });
    }

    private static Move Shrug()
    {
        Pose up = Stand with
        {
            NearArm = -36, NearForearm = -122, FarArm = 26, FarForearm = 132, Torso = 2.5f, Head = -7, Brows = 6, Mouth = -0.55f,
        };
        // The head turns from -7 to 7 while the arms stay up, one slow shake; the second Stand
        // holds still for half a second.
        return new("iDontHave", true,
            (0, Stand),
            (0.18f, Stand with { NearForearm = 12, FarForearm = 30, Head = 3 }),
            (0.45f, up),
            (0.6f, up with { NearForearm = -110, FarForearm = 120, Head = -5 }),
            (1.1f, up with { NearForearm = -114, FarForearm = 124, Head = 7, Lids = 0.9f }),
            (1.45f, up with { NearForearm = -116, FarForearm = 126, Head = 6 }),
            (1.9f, Stand),
            (2.4f, Stand));
    }

    /// <summary>Hands folded before the body, one foot draws on the floor.</summary>
    private static Move Shy()
    {
        Pose folded = (Stand with { Torso = -2, Head = -6, Brows = 3 }).Near(8, 132).Far(24, 122);
        // X moves against the foot: the body goes back to -2 as the foot slides out to 10 or 11,
        // and on to 2 as it returns.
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
        Pose bent = (Stand with { Torso = -13, Head = 9, Brows = 3 }).Near(2, 146).Far(48, 104);
        Pose open = (Stand with { Torso = 7, Head = 12, Brows = 5 }).Near(2, 150).Far(46, 136);
        // Shakes every 0.14 seconds, first upright with the torso between 4 and 8, then bent.
        // There 23 of squat also tilts the torso in Body.Solve by 23 * 0.22 = 5 degrees, so -16
        // comes out near -21.
        return new("laught", true, 0.6f,
            (0, open),
            (0.14f, open with { Torso = 4 }),
            (0.28f, open with { Torso = 8 }),
            (0.42f, open with { Torso = 4 }),
            (0.56f, open with { Torso = 8 }),
            (0.86f, bent),
            (1, bent with { Squat = 23, Torso = -16 }),
            (1.14f, bent),
            (1.28f, bent with { Squat = 23, Torso = -16 }),
            (1.42f, bent),
            (1.8f, open));
    }

    /// <summary>Fists down, and a foot that stamps.</summary>
    private static Move Rage()
    {
        Pose tense = Stand with { NearArm = -34, NearForearm = 2, FarArm = 0, FarForearm = 30, Torso = -5, Head = -3, Brows = -4 };
        // Two stamps: the far foot is up at 0.18 and 0.62, and down again 0.12 later together with
        // a squat of 21. While it is raised, Body.Solve leaves it out when it lowers the hip for a
        // wide stand.
        return new("angry", true, 0.5f,
            (0, tense),
            (0.18f, tense with { FarFootY = 30, FarFootX = 8, Torso = 1, Head = 1, NearForearm = 22, FarForearm = 54 }),
            (0.3f, tense with { Squat = 21, Torso = -9, Head = -6, NearForearm = -6, FarForearm = 20 }),
            (0.44f, tense),
            (0.62f, tense with { FarFootY = 30, FarFootX = 8, Torso = 1, Head = 1, NearForearm = 22, FarForearm = 54 }),
            (0.74f, tense with { Squat = 21, Torso = -9, Head = -6, NearForearm = -6, FarForearm = 20 }),
            (0.9f, tense),
            (1.05f, tense with { Head = 6, X = 1.5f }),
            (1.2f, tense with { Head = -5, X = -1.5f }),
            (1.35f, tense with { Head = 6, X = 1.5f }),
            (1.5f, tense with { Head = -5, X = -1.5f }),
            (1.7f, tense));
    }

    /// <summary>Fists under the chin, knees that tremble.</summary>
    private static Move Fear()
    {
        Pose small = (Stand with { Torso = 5, Head = -4, Squat = 27, X = -6, NearFootX = 6, FarFootX = -4, Brows = 5 })
            .Near(-2, 208).Far(42, 214);
        return new("fear", 2, t =>
        {
            // 7 trembles a second make 14 in the 2 seconds, and the look to and fro makes one, so
            // both are back at their start when the move ends. Other rates must also give whole
            // numbers.
            float shake = MathF.Sin(t * MathF.Tau * 7);
            float look = MathF.Sin(t * MathF.Tau / 2);
            // The offsets are added to the values of small, so the trembling stays centred on that
            // pose. Sine in X and cosine in Y carry the body round a small loop instead of along a
            // line.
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
        // The near forearm's -226 points the same way as 134, but stays on the negative side like
        // its arm; Body.Solve subtracts one from the other without wrapping.
        Pose eyes = Stand with { Torso = -4, Head = -2, Brows = 4, NearArm = -112, NearForearm = -226, FarArm = 100, FarForearm = 200 };
        return new("cry", true, 0.7f,
            (0, eyes),
            (0.2f, eyes with { Torso = 1, Head = 4, NearArm = -120, FarArm = 108 }),
            (0.42f, eyes with { Torso = -7, Head = -9 }),
            (0.62f, eyes with { Torso = 0, Head = 3, NearArm = -120, FarArm = 108 }),
            (0.84f, eyes with { Torso = -7, Head = -9 }),
            (1.4f, eyes with { Torso = 4, Head = 9, NearArm = -104, FarArm = 94 }),
            (1.8f, eyes));
    }

    /// <summary>Both hands gather something at the heart and give it away.</summary>
    private static Move Love()
    {
        Pose heart = (Stand with { Torso = -2, Head = -4, Lids = 1 }).Near(12, 178).Far(24, 180);
        Pose give = Stand with
        {
            Torso = 3, Head = 7, Brows = 4, Mouth = 0.4f, NearArm = -84, NearForearm = -116, FarArm = 88, FarForearm = 120,
        };
        // The dip at 0.55, with 20 of squat, gathers the body before the arms open out to nearly
        // level, -84 and 88. Stand at both ends lets the move join on to standing.
        return new("ILU", false,
            (0, Stand),
            (0.35f, heart),
            (0.55f, heart with { Torso = -4, Head = -7, Squat = 20 }),
            (0.9f, give),
            (1.1f, give with { Torso = 1, Head = -4, NearForearm = -104, FarForearm = 110 }),
            (1.9f, give with { Torso = 3.5f, Head = 6 }),
            (2.4f, Stand));
    }
}
