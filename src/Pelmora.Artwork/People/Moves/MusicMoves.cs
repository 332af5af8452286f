/*
 * Builds moves for instruments, singing and dancing that can repeat without a jump. Some are rules
 * that compute a pose from the time, the others are timed poses that a Timeline joins. In a rule
 * the time becomes an angle that makes whole turns within the move's length, so the last picture
 * meets the first. Rules bypass the Timeline and its looseness; where a head or forearm should
 * drag behind, its angle is shifted instead.
 */
using static Pelmora.Artwork.People.Moves.Stances;

#pragma warning disable format // A pose reads best as a few lines of angles.
namespace Pelmora.Artwork.People.Moves;

/// <summary>Instruments, songs and dances. Musicians stop some cells behind their instrument; their poses close the gap.</summary>
internal static class MusicMoves
{
    public static IEnumerable<Move> All =>
    [
        Guitar("guitarLow", 1.7f, 8, 2, 0),
        Guitar("guitarMedium", 1.1f, 13, 4, 5),
        Guitar("guitarHard", 0.72f, 20, 8, 12),
        new("keys", 1.2f, t =>
        {
            float a = t / 1.2f * MathF.Tau;
            // The two Max terms use sin(2a) with opposite signs, so the hands take turns: the near
            // one peaks at 0.15 and 0.75 seconds, the far one at 0.45 and 1.05.
            return (Stand with { Torso = -6 - (2 * MathF.Sin(a)), Head = 1 + (3 * MathF.Cos(a)) })
                .Near(58 + (9 * MathF.Sin(a)), 140 + (8 * MathF.Max(0, MathF.Sin(2 * a))))
                .Far(84 + (7 * MathF.Sin(a + 1)), 144 + (8 * MathF.Max(0, -MathF.Sin(2 * a)))).Ahead(3.4f);
        }),
        new("drums", 0.8f, t =>
        {
            float a = t / 0.8f * MathF.Tau;
            float left = Beat(a);
            // Half a turn, 0.4 seconds, apart from the left hand. Beat stays between 0 and 1, so
            // the near hand's second number runs from 146 to 192.
            float right = Beat(a + MathF.PI);
            return (Stand with
            {
                Torso = -5 + (2 * MathF.Cos(2 * a)), Head = 2 + (5 * MathF.Cos(2 * a)), Squat = 16 + (8 * MathF.Cos(2 * a)),
            }).Near(54 - (8 * left), 146 + (46 * left)).Far(74 - (4 * right), 150 + (48 * right)).Ahead(1.3f);
        }),
        Sing(),
        Maid(),
        Tobbo(),
        Nirra(),
        Cheer(),
    ];

    /// <summary>Slowly up, quickly down.</summary>
    private static float Beat(float a)
    {
        // Taking away the floor leaves the share of the current turn, so angles beyond one turn,
        // such as a + PI above, work too.
        float part = (a / MathF.Tau) - MathF.Floor(a / MathF.Tau);
        // Rises over 70 percent of the turn and falls over the rest. Both branches give 1 at 0.7,
        // and the fall ends at 0, where the rise begins, so nothing jumps. For the drums that is
        // 0.56 seconds up and 0.24 down.
        return part < 0.7f ? (1 - MathF.Cos(part / 0.7f * MathF.PI)) / 2 : (1 + MathF.Cos((part - 0.7f) / 0.3f * MathF.PI)) / 2;
    }

    /// <summary>
    /// The move lasts two strums, because the body sways at half the pace of the strumming hand and
    /// needs both to come back to its start: guitarLow strums every 1.7 seconds and repeats after
    /// 3.4.
    /// </summary>
    private static Move Guitar(string name, float length, float strum, float sway, float tap) => new(name, length * 2, t =>
    {
        float beat = t / length * MathF.Tau;
        float slow = beat / 2;
        // Only a sway above 6 closes the eyes, which here means guitarHard. The squat runs from 0
        // to 1.8 times tap: up to 21.6 for guitarHard, none for guitarLow.
        return (Stand with
        {
            Torso = 1 + (sway * 0.5f * MathF.Sin(slow)),
            Head = 1 + (sway * MathF.Cos(beat)),
            Squat = tap * 0.9f * (1 + MathF.Cos(beat)),
            X = sway * 0.5f * MathF.Sin(slow),
            Lids = sway > 6 ? 1 : 0,
            FarFootX = 8,
            NearFootX = -6,
        }).Near(14 + (2 * MathF.Sin(beat)), 134 + (strum * MathF.Sin(beat))).Far(76 + (6 * MathF.Sin(slow)), 172 + (3 * MathF.Sin(slow)));
    });

    private static Move Sing()
    {
        Pose mic = (Stand with { FarArm = 0, FarForearm = 50 }).Near(60, 186).Ahead(2.8f);
        // The keys leave the mouth to the rule in With, which overwrites it. It opens and closes
        // every 0.4 seconds and is held open between 1.4 and 2.2. The sine is at its full size at
        // both ends of that stretch, so the mouth does not snap, and it is back at 0 at 3.2, where
        // the loop closes.
        return new Move("singing", true,
            (0, mic),
            (0.5f, (mic with { Torso = -5, Head = -3, FarArm = 40, FarForearm = 70 }).Near(54, 190)),
            (1, (mic with { Torso = 2, Head = 6, FarArm = 66, FarForearm = 96 }).Near(62, 184)),
            (1.5f, (mic with { Torso = 6, Head = 11, FarArm = 84, FarForearm = 128, Lids = 1, Brows = 5 }).Near(66, 180)),
            (2, (mic with { Torso = 5, Head = 9, FarArm = 78, FarForearm = 120, Lids = 1, Brows = 5 }).Near(65, 181)),
            (2.6f, (mic with { Torso = -2, Head = 1, FarArm = 30, FarForearm = 74 }).Near(58, 188)),
            (3.2f, mic)).With((pose, t) => pose with { Mouth = t is > 1.4f and < 2.2f ? 1 : MathF.Abs(MathF.Sin(t / 0.4f * MathF.PI)) });
    }

    /// <summary>Small steps from side to side, hands that swing along.</summary>
    private static Move Maid() => new("danceMaid", 1.6f, t =>
    {
        float a = t / 1.6f * MathF.Tau;
        float side = MathF.Sin(a);
        // Peaks at both ends of the sway, so the knees straighten twice a loop: the squat is 22 in
        // the middle and 2 at either side.
        float hop = MathF.Abs(MathF.Sin(a));
        // The sign of side picks the foot that lifts, near while positive and far while negative,
        // so one foot is down at any time.
        return Stand with
        {
            X = 7 * side,
            Squat = 22 - (20 * hop),
            Brows = 3 * hop,
            Torso = -5 * side,
            Head = 7 * MathF.Sin(a - 0.4f),
            NearArm = -62 - (22 * side),
            NearForearm = -104 - (44 * MathF.Sin(a - 0.5f)),
            FarArm = 62 - (22 * side),
            FarForearm = 122 - (44 * MathF.Sin(a - 0.5f)),
            NearFootX = 8 * side,
            NearFootY = 14 * MathF.Max(0, side),
            FarFootX = 8 * side,
            FarFootY = 14 * MathF.Max(0, -side),
        };
    });

    /// <summary>Knees deep, fists that roll before the chest, then one arm shoots up.</summary>
    private static Move Tobbo()
    {
        Pose low = Stand with { Squat = 39, Torso = -9, Head = 5, NearFootX = -16, FarFootX = 14 };
        Pose up = Stand with { Torso = 5, Head = 9, NearFootX = -16, FarFootX = 14 };
        // With a looseness of 0.7 loose parts drag less than the usual 1. The fists swap places
        // every 0.16 seconds; the near arm is up from 0.72 to 1.04 and the far arm from 1.84 to
        // 2.16, each with a squat of 21 in between as a bounce.
        return new("danceTobbo", true, 0.7f,
            (0, low.Near(28, 158).Far(48, 182)),
            (0.16f, (low with { Squat = 30 }).Near(44, 182).Far(34, 160)),
            (0.32f, low.Near(28, 158).Far(48, 182)),
            (0.48f, (low with { Squat = 30 }).Near(44, 182).Far(34, 160)),
            (0.72f, up with { NearArm = -112, NearForearm = -172, FarArm = 10, FarForearm = 64 }),
            (0.88f, up with { Squat = 21, NearArm = -104, NearForearm = -160, FarArm = 10, FarForearm = 60 }),
            (1.04f, up with { NearArm = -112, NearForearm = -174, FarArm = 10, FarForearm = 64 }),
            (1.28f, low.Near(28, 158).Far(48, 182)),
            (1.44f, (low with { Squat = 30 }).Near(44, 182).Far(34, 160)),
            (1.6f, low.Near(28, 158).Far(48, 182)),
            (1.84f, up with { NearArm = -30, NearForearm = -2, FarArm = 128, FarForearm = 168 }),
            (2, up with { Squat = 21, NearArm = -28, NearForearm = 0, FarArm = 122, FarForearm = 158 }),
            (2.16f, up with { NearArm = -30, NearForearm = -2, FarArm = 128, FarForearm = 170 }),
            (2.4f, low.Near(28, 158).Far(48, 182)));
    }

    /// <summary>Hips that draw circles under raised arms, and a long turn of the head.</summary>
    private static Move Nirra() => new("danceNirra", 2.4f, t =>
    {
        float a = t / 2.4f * MathF.Tau;
        float fast = 2 * a;
        // Lids follows a sine, so the eyes are closed only while it is at least a half, from 0.2
        // to 1 second.
        return Stand with
        {
            X = 9 * MathF.Sin(fast),
            Squat = 16 + (8 * MathF.Cos(2 * fast)),
            Torso = -7 * MathF.Sin(fast),
            Head = (8 * MathF.Sin(fast - 0.5f)) + (4 * MathF.Sin(a)),
            Lids = MathF.Sin(a),
            NearArm = -112 + (20 * MathF.Sin(a)),
            NearForearm = -160 + (28 * MathF.Sin(fast - 0.8f)),
            FarArm = 106 + (16 * MathF.Sin(a + 0.7f)),
            FarForearm = 152 + (28 * MathF.Sin(fast + 0.4f)),
            NearFootX = -9,
            FarFootX = 9,
            NearFootY = 6 * MathF.Max(0, MathF.Sin(fast)),
            FarFootY = 6 * MathF.Max(0, -MathF.Sin(fast)),
        };
    });

    /// <summary>Pompons down, out, and a jump with both of them up.</summary>
    private static Move Cheer()
    {
        Pose hips = Stand with { NearArm = -44, NearForearm = 10, FarArm = 24, FarForearm = 46 };
        Pose wide = Stand with { NearArm = -84, NearForearm = -90, FarArm = 84, FarForearm = 92, Head = 3 };
        // Free is 1 because feet that keep their places on the ground could not leave it with the
        // body; the legs take the angles given here instead.
        Pose high = Stand with
        {
            Y = 38, Torso = 2, Head = 8, Mouth = 0.8f, Brows = 5, NearArm = -126, NearForearm = -142, FarArm = 128,
            FarForearm = 144, Free = 1, NearThigh = -14, NearShank = -52, FarThigh = 24, FarShank = -22,
        };
        // The deep squats at 1 and 1.46 seconds frame the leap at 1.24: one gathers for it, the
        // other catches the landing.
        return new("cheerleader", true,
            (0, hips),
            (0.25f, wide),
            (0.5f, hips with { Head = -4 }),
            (0.75f, wide with { NearForearm = -150, FarForearm = 150 }),
            (1, hips with { Squat = 39, Torso = -7, Head = 4 }),
            (1.24f, high),
            (1.46f, hips with { Squat = 37, Torso = -6, Head = 3, NearArm = -100, NearForearm = -130, FarArm = 104, FarForearm = 134 }),
            (1.8f, hips));
    }
}
