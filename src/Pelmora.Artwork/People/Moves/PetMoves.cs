/*
 * Builds the pets' moves once, as a fixed list, when the class is initialised. The timed moves
 * copy stand, sit or lie with a few values changed; walking is a rule that takes its length and
 * footsteps from patter. Static initialisers run from top to bottom, so patter and the three poses
 * must stay above All, which would otherwise use them before they are set.
 */
#pragma warning disable format // A pose reads best as a few lines of angles.
namespace Pelmora.Artwork.People.Moves;

/// <summary>Everything that pets do. Their ears and tails say most of it.</summary>
public static class PetMoves
{
    /// <summary>Short legs that patter: for a moment both feet are in the air.</summary>
    private static readonly Gait patter = new(0.36f, 320, 0.42f, 14);

    private static readonly Pose stand = new() { NearArm = -9, NearForearm = 11, FarArm = 28, FarForearm = 32 };

    /// <summary>
    /// The legs hang free with the thighs swung forward, so no foot holds the body at its height
    /// and Y has to bring it down.
    /// </summary>
    private static readonly Pose sit = new()
    {
        X = -6, Y = -15, Torso = 3, Head = -2, Tail = 12, NearArm = 5, NearForearm = 45, FarArm = -9, FarForearm = 47,
        Free = 1, NearThigh = 58, NearShank = 12, FarThigh = 62, FarShank = 12,
    };

    /// <summary>
    /// Turn tips the whole body, and with Free at 1 the legs tip along instead of reaching for
    /// their places on the ground.
    /// </summary>
    private static readonly Pose lie = new()
    {
        X = 40, Y = 6, Turn = 62, Lids = 1, Shadow = 0.6f, Head = -26, Tail = -40, NearEar = 8, FarEar = -6,
        NearArm = 1, NearForearm = 86, FarArm = -16, FarForearm = 78,
        Free = 1, NearThigh = 6, NearShank = 6, FarThigh = 10, FarShank = 4,
    };

    /// <summary>
    /// Loops end on the pose they start with. The move sit does not loop: it raises its event with
    /// the last picture, at 0.45 seconds, in the very pose with which sitBreathe begins. Its first
    /// key already has Free at 1; leg angles of 0 mean legs as they stand, so nothing shows, and
    /// the legs need not change from one mode to the other on the way down.
    /// </summary>
    public static IReadOnlyList<Move> All { get; } =
    [
        new("stay", true,
            (0, stand),
            (0.9f, stand with { Torso = -1.5f, Head = -3, Tail = -13 }),
            (1.8f, stand with { Torso = 0.5f, Head = 5, Tail = 6, NearEar = 2 }),
            (2, stand with { Head = 5, Tail = 3, NearEar = 16, FarEar = -3 }),
            (2.15f, stand with { Head = 5, NearEar = -4 }),
            (2.9f, stand with { Torso = -1, Head = 0, Tail = -13 }),
            (3.6f, stand)),
        new("walk", patter.Length, Walk),
        new Move("sit", false,
            (0, stand with { Free = 1 }),
            (
                0.2f,
                stand with
                {
                    X = -3, Y = -6, Torso = -8, Head = 6, Tail = -8, NearEar = -8, FarEar = 8, Free = 1,
                    NearThigh = 28, NearShank = -28, FarThigh = 26, FarShank = -32,
                }),
            (0.45f, sit)).End("sit"),
        new("sitBreathe", true,
            (0, sit),
            (0.7f, sit with { Tail = -10, Torso = 2.5f }),
            (1.3f, sit with { Torso = 2, Head = -0.5f, Tail = 12, NearEar = 3, FarEar = -3 }),
            (2, sit with { Tail = -10, Torso = 2.5f }),
            (2.6f, sit)),
        Jump(),
        Stroke(),
        new("lay", true, (0, lie), (1.5f, lie with { Torso = 2, Head = -28, Tail = -30, NearEar = 2 }), (3, lie)),
        GivePaw(),
    ];

    private static Pose Walk(float time)
    {
        // Runs from 0 to 1 over one cycle. The far foot takes the same path half a cycle later, so
        // Foot gets phases up to 1.5.
        float phase = time / patter.Length;
        float a = phase * MathF.Tau;
        (float nearX, float nearY) = patter.Foot(phase);
        (float farX, float farY) = patter.Foot(phase + 0.5f);
        // The arms swing against each other with this value. Forearms and ears use larger shifts
        // of the angle, because a rule gets no drag from a Timeline. Height, torso and head run on
        // 2a, once for each foot's step.
        float swing = MathF.Cos(a - 0.2f);
        return stand with
        {
            Y = 1 - (3.4f * MathF.Cos((2 * a) - 0.4f)),
            Torso = -6 + (1.5f * MathF.Cos(2 * a)),
            Head = 5 - (2 * MathF.Cos((2 * a) - 0.6f)),
            NearArm = -8 - (38 * swing),
            NearForearm = 14 - (44 * MathF.Cos(a - 0.6f)),
            FarArm = 20 + (38 * swing),
            FarForearm = 34 + (44 * MathF.Cos(a - 0.6f)),
            Tail = -6 + (9 * MathF.Sin(a)),
            NearEar = 6 * MathF.Cos((2 * a) - 1.4f),
            FarEar = -6 * MathF.Cos((2 * a) - 1.4f),
            NearFootX = nearX,
            NearFootY = nearY,
            FarFootX = farX,
            FarFootY = farY,
        };
    }

    private static Move Jump()
    {
        Pose crouch = stand with
        {
            Squat = 44, Head = 8, Lids = 1, Tail = -14, NearEar = 12, FarEar = -10,
            NearArm = -43, NearForearm = -23, FarArm = 58, FarForearm = 62,
        };
        Pose air = stand with
        {
            Y = 64, Torso = 2, Head = 5, Tail = 24, NearEar = -14, FarEar = 12, NearArm = -88, NearForearm = -109, FarArm = 96,
            FarForearm = 124, Free = 1, NearThigh = 22, NearShank = -16, FarThigh = -6, FarShank = -36,
        };
        // One crouch serves for both take-off and landing, 0.28 seconds before and after the
        // highest point. The last 0.15 seconds only stand, as a rest before the next jump.
        return new("jump", true, 0.5f, (0, stand), (0.2f, crouch), (0.48f, air), (0.76f, crouch), (1, stand), (1.15f, stand));
    }

    /// <summary>Ears back, chin up into the hand, tail from side to side.</summary>
    private static Move Stroke()
    {
        Pose happy = stand with
        {
            Torso = 3, Head = 9, Lids = 1, Tail = 10, NearEar = 26, FarEar = -22,
            NearArm = 2, NearForearm = 105, FarArm = -25, FarForearm = 91,
        };
        // A copy of happy, so the lids stay closed and the upper arms still while the tail goes
        // from 10 to -12 and the head from 9 to -5.
        Pose other = happy with { Torso = 5, Head = -5, Tail = -12, NearEar = 30, FarEar = -26, NearForearm = 98, FarForearm = 87 };
        return new("stroke", true, (0, happy), (0.45f, other), (0.9f, happy), (1.35f, other), (1.8f, happy));
    }

    private static Move GivePaw()
    {
        Pose paw = stand with
        {
            Torso = -5, Head = 8, Tail = 14, NearEar = 4, FarEar = -4, NearArm = -3, NearForearm = 17, FarArm = 90, FarForearm = 106,
        };
        Pose shake = paw with { Tail = -8, Head = 3, FarArm = 74, FarForearm = 84 };
        // Two shakes of half a second, in which the far arm dips from 90, straight forward, to 74.
        // Giving paw twice, at 1.35 and 1.7, holds it still before the arm comes down.
        return new("givePaw", true,
            (0, stand), (0.35f, paw), (0.6f, shake), (0.85f, paw), (1.1f, shake), (1.35f, paw), (1.7f, paw), (2.1f, stand));
    }
}
