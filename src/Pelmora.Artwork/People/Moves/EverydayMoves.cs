using static Pelmora.Artwork.People.Moves.Stances;

namespace Pelmora.Artwork.People.Moves;

/// <summary>Standing, walking, sitting and lying.</summary>
internal static class EverydayMoves
{
    /// <summary>How fast people cross the screen, in pixels of the figure.</summary>
    private static readonly Gait Steps = new(0.64f, 250, 0.5f, 15);

    private static readonly Gait Glide = new(1.5f, 90, 0.5f, 18);

    private static readonly Pose Tray = Stand.Near(46, 152).Far(60, 156);

    private static readonly Pose Seated = Sit with { Torso = -0.6f, Head = 2.6f };

    public static IEnumerable<Move> All =>
    [
        Breathe("stay", Stand, 2.8f),
        Breathe("trayStay", Tray, 2.8f),
        new("walk", Steps.Length, t => Walk(t, 1, Stand)) { Events = { (0.02f, "walk"), (0.34f, "walk") } },
        new("trayWalk", Steps.Length, t => Walk(t, 0.08f, Tray)) { Events = { (0.02f, "walk"), (0.34f, "walk") } },
        SitDown("sit", Sit).End("sit"),
        new("sitBreathe", true, (0, Sit), (1.5f, Seated), (3, Sit)),
        SitDown("sitMoto", (Sit with { Y = 22, Torso = -12, Head = 8 }).Near(48, 150).Far(84, 176).Ahead(-3.7f)),
        Doze(),
        new("sleepInBed", true, (0, Lie), (1.8f, Lie with { Torso = 1.6f, Head = -5.6f }), (3.6f, Lie)),
        new("skates", Glide.Length, Skate),
        new("swimmingLay", 3.2f, t => Float(t / 3.2f * MathF.Tau)),
        new("swimmingLayPreview", false, (0, Float(0)), (1.6f, Float(1.6f)), (3.2f, Float(0))),
    ];

    /// <summary>Nodding off on the floor: the head sinks, and comes up with a start.</summary>
    private static Move Doze()
    {
        Pose awake = (Floor with { Torso = 1, Head = -5 }).Near(26, 98).Far(40, 84);
        return new("sleep", true,
            (0, awake),
            (1.5f, awake with { Torso = -5, Head = -16 }),
            (2.3f, awake with { Torso = -7, Head = -21 }),
            (2.55f, awake with { Torso = 2, Head = -2 }),
            (2.9f, awake with { Torso = 1, Head = -5 }),
            (3.4f, awake));
    }

    /// <summary>On the back with a hand on the belly. Beds turn their sleeper, so this is only the rest of the way.</summary>
    private static Pose Lie => Stand with
    {
        X = 64, Y = 32, Turn = 14, Head = -4, NearArm = -31, NearForearm = 47, FarArm = -14, FarForearm = 47, Free = 1, NearThigh = 3, FarThigh = 12, FarShank = -8,
    };

    /// <summary>In a ring on the water: the back lies on it, arms and legs hang over.</summary>
    private static Pose Float(float a) => Stand with
    {
        X = 92,
        Y = 36 + (4 * MathF.Sin(a)),
        Turn = 58 + (2.5f * MathF.Sin(a + 0.8f)),
        Torso = -8,
        Head = -20 + (2 * MathF.Sin(a)),
        NearArm = -58 + (5 * MathF.Sin(a - 0.8f)),
        NearForearm = -20 + (8 * MathF.Sin(a - 1.4f)),
        FarArm = 44,
        FarForearm = 96 + (5 * MathF.Sin(a - 1)),
        Free = 1,
        NearThigh = 34,
        NearShank = -4 + (7 * MathF.Sin(a - 0.6f)),
        FarThigh = 50,
        FarShank = 12 + (7 * MathF.Sin(a + 0.6f)),
    };

    /// <summary>Long pushes: one leg glides under the body while the other one swings out behind.</summary>
    private static Pose Skate(float time)
    {
        float a = time / Glide.Length * MathF.Tau;
        float push = MathF.Sin(a);
        return Stand with
        {
            Y = -17 + (5 * MathF.Cos(2 * a)),
            Torso = -14 + (3 * MathF.Cos(2 * a)),
            Head = 10,
            NearArm = -4 - (46 * push),
            NearForearm = 20 - (50 * MathF.Sin(a - 0.4f)),
            FarArm = 4 + (46 * push),
            FarForearm = 30 + (46 * MathF.Sin(a - 0.4f)),
            NearFootX = (34 * MathF.Cos(a + 0.5f)) - 6,
            NearFootY = 18 * MathF.Pow(MathF.Max(0, MathF.Sin(a - 1.2f)), 1.5f),
            FarFootX = (-34 * MathF.Cos(a + 0.5f)) - 6,
            FarFootY = 18 * MathF.Pow(MathF.Max(0, -MathF.Sin(a - 1.2f)), 1.5f),
        };
    }

    private static Move Breathe(string name, Pose pose, float length) => new(name, true,
        (0, pose),
        (length / 2, pose with { Torso = pose.Torso - 1.3f, Head = pose.Head + 2, NearArm = pose.NearArm - 2.5f, NearForearm = pose.NearForearm + 1, FarForearm = pose.FarForearm + 3 }),
        (length, pose));

    private static Pose Walk(float time, float swing, Pose arms)
    {
        float phase = time / Steps.Length;
        float turn = phase * MathF.Tau;
        (float nearX, float nearY) = Steps.Foot(phase);
        (float farX, float farY) = Steps.Foot(phase + 0.5f);
        float arm = MathF.Cos(turn - 0.25f) * swing;
        float forearm = MathF.Cos(turn - 0.7f) * swing;
        return arms with
        {
            Y = -4 - (2.5f * MathF.Cos((2 * turn) - 0.6f)),
            Torso = -3.5f + (1.2f * MathF.Cos((2 * turn) - 0.6f)),
            Head = 2.6f - (1.4f * MathF.Cos((2 * turn) - 1.1f)),
            NearArm = Mix(arms.NearArm, -4 - (34 * arm), swing),
            NearForearm = Mix(arms.NearForearm, 16 - (42 * forearm), swing),
            FarArm = Mix(arms.FarArm, 4 + (34 * arm), swing),
            FarForearm = Mix(arms.FarForearm, 26 + (40 * forearm), swing),
            NearFootX = nearX,
            NearFootY = nearY,
            FarFootX = farX,
            FarFootY = farY,
        };
    }

    private static float Mix(float a, float b, float k) => a + ((b - a) * (k < 0.1f ? 0 : k));

    /// <summary>The body goes back and down with a bow, the hands follow last.</summary>
    private static Move SitDown(string name, Pose seat) => new(name, false,
        (0, Stand with { Free = 1 }),
        (0.22f, Stand with
        {
            X = -24, Y = -3, Torso = -9, Head = 6, NearForearm = 23, NearArm = -26, FarArm = -9, FarForearm = 48,
            Free = 1, NearThigh = 33, NearShank = -25, FarThigh = 40, FarShank = -35,
        }),
        (0.5f, seat));
}
