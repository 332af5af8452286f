namespace Pelmora.Artwork.People.Moves;

/// <summary>Everything that pets do. Their ears and tails say most of it.</summary>
public static class PetMoves
{
    /// <summary>Short legs that patter: for a moment both feet are in the air.</summary>
    private static readonly Gait Patter = new(0.36f, 320, 0.42f, 14);

    private static readonly Pose Stand = new() { NearArm = -9, NearForearm = 11, FarArm = 28, FarForearm = 32 };

    private static readonly Pose Sit = new()
    {
        X = -6, Y = -15, Torso = 3, Head = -2, Tail = 12, NearArm = 5, NearForearm = 45, FarArm = -9, FarForearm = 47,
        Free = 1, NearThigh = 58, NearShank = 12, FarThigh = 62, FarShank = 12,
    };

    private static readonly Pose Lie = new()
    {
        X = 40, Y = 6, Turn = 62, Lids = 1, Shadow = 0.6f, Head = -26, Tail = -40, NearEar = 8, FarEar = -6,
        NearArm = 1, NearForearm = 86, FarArm = -16, FarForearm = 78,
        Free = 1, NearThigh = 6, NearShank = 6, FarThigh = 10, FarShank = 4,
    };

    public static IReadOnlyList<Move> All { get; } =
    [
        new("stay", true,
            (0, Stand),
            (0.9f, Stand with { Torso = -1.5f, Head = -3, Tail = -13 }),
            (1.8f, Stand with { Torso = 0.5f, Head = 5, Tail = 6, NearEar = 2 }),
            (2, Stand with { Head = 5, Tail = 3, NearEar = 16, FarEar = -3 }),
            (2.15f, Stand with { Head = 5, NearEar = -4 }),
            (2.9f, Stand with { Torso = -1, Head = 0, Tail = -13 }),
            (3.6f, Stand)),
        new("walk", Patter.Length, Walk),
        new Move("sit", false,
            (0, Stand with { Free = 1 }),
            (
                0.2f,
                Stand with
                {
                    X = -3, Y = -6, Torso = -8, Head = 6, Tail = -8, NearEar = -8, FarEar = 8, Free = 1,
                    NearThigh = 28, NearShank = -28, FarThigh = 26, FarShank = -32,
                }),
            (0.45f, Sit)).End("sit"),
        new("sitBreathe", true,
            (0, Sit),
            (0.7f, Sit with { Tail = -10, Torso = 2.5f }),
            (1.3f, Sit with { Torso = 2, Head = -0.5f, Tail = 12, NearEar = 3, FarEar = -3 }),
            (2, Sit with { Tail = -10, Torso = 2.5f }),
            (2.6f, Sit)),
        Jump(),
        Stroke(),
        new("lay", true, (0, Lie), (1.5f, Lie with { Torso = 2, Head = -28, Tail = -30, NearEar = 2 }), (3, Lie)),
        GivePaw(),
    ];

    private static Pose Walk(float time)
    {
        float phase = time / Patter.Length;
        float a = phase * MathF.Tau;
        (float nearX, float nearY) = Patter.Foot(phase);
        (float farX, float farY) = Patter.Foot(phase + 0.5f);
        float swing = MathF.Cos(a - 0.2f);
        return Stand with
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
        Pose crouch = Stand with
        {
            Squat = 44, Head = 8, Lids = 1, Tail = -14, NearEar = 12, FarEar = -10, NearArm = -43, NearForearm = -23, FarArm = 58, FarForearm = 62,
        };
        Pose air = Stand with
        {
            Y = 64, Torso = 2, Head = 5, Tail = 24, NearEar = -14, FarEar = 12, NearArm = -88, NearForearm = -109, FarArm = 96, FarForearm = 124,
            Free = 1, NearThigh = 22, NearShank = -16, FarThigh = -6, FarShank = -36,
        };
        return new("jump", true, 0.5f, (0, Stand), (0.2f, crouch), (0.48f, air), (0.76f, crouch), (1, Stand), (1.15f, Stand));
    }

    /// <summary>Ears back, chin up into the hand, tail from side to side.</summary>
    private static Move Stroke()
    {
        Pose happy = Stand with
        {
            Torso = 3, Head = 9, Lids = 1, Tail = 10, NearEar = 26, FarEar = -22, NearArm = 2, NearForearm = 105, FarArm = -25, FarForearm = 91,
        };
        Pose other = happy with { Torso = 5, Head = -5, Tail = -12, NearEar = 30, FarEar = -26, NearForearm = 98, FarForearm = 87 };
        return new("stroke", true, (0, happy), (0.45f, other), (0.9f, happy), (1.35f, other), (1.8f, happy));
    }

    private static Move GivePaw()
    {
        Pose paw = Stand with { Torso = -5, Head = 8, Tail = 14, NearEar = 4, FarEar = -4, NearArm = -3, NearForearm = 17, FarArm = 90, FarForearm = 106 };
        Pose shake = paw with { Tail = -8, Head = 3, FarArm = 74, FarForearm = 84 };
        return new("givePaw", true, (0, Stand), (0.35f, paw), (0.6f, shake), (0.85f, paw), (1.1f, shake), (1.35f, paw), (1.7f, paw), (2.1f, Stand));
    }
}
