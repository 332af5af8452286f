/*
 * Builds the moves for working, eating, reading, fishing and bowing. Busy computes its pose from
 * the time, while the other methods list poses at rising times in seconds, as small changes to a
 * few base poses. Moves flagged true end on the pose they begin with, so a repeat has no jump.
 * Hands are either placed by Near and Far or set as angles, where 0 hangs straight down and
 * positive turns forward, towards +x.
 */
using static Pelmora.Artwork.People.Moves.Stances;

#pragma warning disable format // A pose reads best as a few lines of angles.
namespace Pelmora.Artwork.People.Moves;

/// <summary>Work, play and food: what people do at their furniture.</summary>
internal static class DoingMoves
{
    public static IEnumerable<Move> All =>
    [
        Busy("emptyAction", (44, 158), (72, 160), (12, 9), 1.1f, 7),
        Busy("cooking", (42, 166), (80, 150), (14, 6), 0.8f, 5),
        Eat(),
        Read("reading", (32, 158), (62, 166)),
        Read("readingPaper", (26, 168), (88, 176)),
        .. Lifting.All,
        .. MusicMoves.All,
        Fish(),
        Feast(),
    ];

    /// <summary>One hand goes round, the other one holds and helps.</summary>
    private static Move Busy(
        string name, (float X, float Y) hand, (float X, float Y) other, (float X, float Y) round, float length, float lean) =>
        new(name, length, t =>
    {
        // One full turn per length, so the pose at the end equals the one at the start.
        float a = t / length * MathF.Tau;
        // The near hand runs round an ellipse: for cooking, x goes from 28 to 56 and y from 160 to
        // 172. The far hand circles by only 2 pixels and 2 radians ahead, so the hands don't move
        // in step.
        return (Stand with { Torso = -lean - (1.2f * MathF.Cos(a)), Head = 1 + (1.5f * MathF.Sin(a)) })
            .Near(hand.X + (round.X * MathF.Cos(a)), hand.Y + (round.Y * MathF.Sin(a)))
            .Far(other.X + (2 * MathF.Cos(a + 2)), other.Y + (2 * MathF.Sin(a + 2)));
    });

    private static Move Eat()
    {
        Pose bowl = (Stand with { Torso = -2, Head = -4, NearArm = -15, NearForearm = 84 }).Far(58, 126);
        Pose mouth = bowl with { Torso = -3, Head = -1, NearArm = 32, NearForearm = 164, Mouth = 0.9f, Brows = 3 };
        Pose chew = bowl with { Head = 3, Lids = 1, Brows = 2, NearForearm = 96 };
        return new("eat", true,
            (0, bowl),
            (0.2f, bowl with { NearArm = -8, NearForearm = 76 }),
            (0.55f, mouth),
            (0.75f, mouth with { Mouth = -0.4f }),
            (1.05f, chew with { Mouth = 0.4f }),
            (1.2f, chew with { Head = 0, Mouth = -0.4f }),
            (1.35f, chew with { Mouth = 0.4f }),
            (1.5f, chew with { Head = 0, Mouth = -0.4f }),
            (1.8f, bowl));
    }

    private static Move Read(string name, (float X, float Y) near, (float X, float Y) far)
    {
        Pose hold = (Stand with { Torso = -1, Head = -5 }).Near(near.X, near.Y).Far(far.X, far.Y);
        // At 2.1 the hands are placed anew, a few pixels higher; in the other keys the arm angles
        // stay, and the hands move only with the torso that carries them.
        return new(name, true,
            (0, hold),
            (0.9f, hold with { Head = -2, Torso = -2 }),
            (1.7f, hold with { Head = -6 }),
            (2.1f, (hold with { Head = -4, Torso = 0, Brows = 5 }).Near(near.X + 4, near.Y + 5).Far(far.X, far.Y + 3)),
            (2.6f, hold with { Head = -2, Torso = -1.5f }),
            (3.4f, hold));
    }

    /// <summary>The rod lies in the far hand: swing back, cast, and wait with closed eyes.</summary>
    private static Move Fish()
    {
        Pose back = Stand with
        {
            Torso = 9, Head = 2, X = -6, FarArm = 128, FarForearm = 196, NearArm = -20, NearForearm = 30, FarFootX = 10, NearFootX = -8,
        };
        // Between 0.58 and 0.78 seconds the far forearm swings from 196 to 76 degrees while X goes
        // from -6 to 7, which makes the throw.
        Pose cast = Stand with
        {
            Torso = -10, Head = 6, X = 7, FarArm = 70, FarForearm = 76, NearArm = 12, NearForearm = 60, FarFootX = 14, NearFootX = -10,
        };
        Pose wait = (Stand with { Torso = 1, Head = -3, FarFootX = 12, NearFootX = -8, FarArm = 30, FarForearm = 92 }).Near(46, 132);
        // Ends in the waiting pose, not in Stand; the keys at 1.5 and 4.5 are the same.
        return new("fishing", false,
            (0, Stand),
            (0.45f, back),
            (0.58f, back with { Torso = 11 }),
            (0.78f, cast),
            (0.95f, cast with { Torso = -7 }),
            (1.5f, wait),
            (3, wait with { Torso = -0.5f, Head = -6 }),
            (4.5f, wait));
    }

    /// <summary>A deep bow with a wide arm, as before a round dance.</summary>
    private static Move Feast()
    {
        Pose proud = Stand with { Torso = 4, Head = 5, NearArm = -62, NearForearm = -40, FarArm = 74, FarForearm = 104 };
        // Body.Solve adds to this bow: 27 of squat lowers the hip, tilts the torso a further 5.9
        // degrees to about -23 and, being over 25, reduces the give of the knees to 0.
        Pose bow = (Stand with { X = -6, Squat = 27, Torso = -17, Head = 2, Lids = 1, FarFootX = 22, NearArm = -58, NearForearm = -44 })
            .Far(46, 150);
        return new("interactionSummerFest", false,
            (0, Stand),
            (0.4f, proud),
            (0.62f, proud with { Y = 2, Head = 7 }),
            (1.05f, bow),
            (1.5f, bow with { Torso = -15, Head = 0 }),
            (1.95f, proud with { NearForearm = -120, FarForearm = 160, Torso = 5 }),
            (2.15f, proud with { NearForearm = -130, FarForearm = 170, Torso = 4 }),
            (2.6f, Stand));
    }
}
