/*
 * Builds the moves for waiting, walking, sitting, sleeping, skating and floating. Walk, Skate and
 * Float compute a pose from the time or an angle; the other moves list poses at rising times in
 * seconds. Walk takes its feet from Gait.Foot, and Body.Solve finds the leg angles that go with
 * them. Poses with Free = 1, such as Lie and Float, override that: Solve then uses their own thigh
 * and shank angles.
 */
using static Pelmora.Artwork.People.Moves.Stances;

#pragma warning disable format // A pose reads best as a few lines of angles.
namespace Pelmora.Artwork.People.Moves;

/// <summary>Standing, walking, sitting and lying.</summary>
internal static class EverydayMoves
{
    /// <summary>How fast people cross the screen, in pixels of the figure.</summary>
    private static readonly Gait steps = new(0.64f, 250, 0.5f, 15);

    /// <summary>
    /// Skate reads the 1.5 seconds as one full cycle, a push with each leg, and places the feet
    /// with its own cosines.
    /// </summary>
    private static readonly Gait glide = new(1.5f, 90, 0.5f, 18);

    private static readonly Pose tray = Stand.Near(46, 152).Far(60, 156);

    private static readonly Pose seated = Sit with { Torso = -0.6f, Head = 2.6f };

    /// <summary>
    /// The walk events lie 0.32 seconds apart, half of the 0.64-second cycle: the near foot touches
    /// down at 0 and the far one at 0.32, and each event follows 0.02 later. A new length in steps
    /// needs new event times. Float takes radians, hence the conversion from seconds to a part of
    /// Tau.
    /// </summary>
    public static IEnumerable<Move> All =>
    [
        Wait("stay", Stand),
        Wait("trayStay", tray),
        new("walk", steps.Length, t => Walk(t, true)) { Events = { (0.02f, "walk"), (0.34f, "walk") } },
        new("trayWalk", steps.Length, t => Walk(t, false)) { Events = { (0.02f, "walk"), (0.34f, "walk") } },
        SitDown("sit", Sit).End("sit"),
        new("sitBreathe", true,
            (0, Sit),
            (1.5f, seated),
            (3, Sit),
            (3.6f, seated with { FarShank = 20, Head = -3 }),
            (4.1f, seated with { FarShank = -6, NearShank = 14, Head = -4 }),
            (4.6f, seated with { FarShank = 18, NearShank = -8, Head = -3 }),
            (5.3f, Sit with { Head = 3, Brows = 2 }),
            (6.4f, Sit)),
        SitDown("sitMoto", (Sit with { Y = 22, Torso = -12, Head = 8 }).Near(48, 150).Far(84, 176).Ahead(-3.7f)),
        Doze(),
        new("sleepInBed", true, (0, Lie), (1.8f, Lie with { Torso = 1.6f, Head = -5.6f }), (3.6f, Lie)),
        new("skates", glide.Length, Skate),
        new("swimmingLay", 3.2f, t => Float(t / 3.2f * MathF.Tau)),
        new("swimmingLayPreview", false, (0, Float(0)), (1.6f, Float(1.6f)), (3.2f, Float(0))),
    ];

    /// <summary>Nodding off on the floor: the head sinks, and comes up with a start.</summary>
    private static Move Doze()
    {
        Pose awake = (Floor with { Torso = 1, Head = -5 }).Near(26, 98).Far(40, 84);
        // The head sinks by 16 degrees over 2.3 seconds and then comes up by 19 in a quarter of a
        // second, which makes the start.
        return new("sleep", true,
            (0, awake),
            (1.5f, awake with { Torso = -5, Head = -16, Mouth = 0.3f }),
            (2.3f, awake with { Torso = -7, Head = -21, Mouth = 0.5f }),
            (2.55f, awake with { Torso = 2, Head = -2, Brows = 5 }),
            (2.9f, awake with { Torso = 1, Head = -5 }),
            (3.4f, awake));
    }

    /// <summary>On the back with a hand on the belly. Beds turn their sleeper, so this is only the rest of the way.</summary>
    private static Pose Lie => Stand with
    {
        X = 64, Y = 32, Turn = 14, Head = -4, Shadow = -1, Mouth = -0.3f, NearArm = -31, NearForearm = 47, FarArm = -14,
        FarForearm = 47, Free = 1, NearThigh = 3, FarThigh = 12, FarShank = -8,
    };

    /// <summary>Leaning back in a ring on the water, the arms on its rim and the feet paddling.</summary>
    private static Pose Float(float a) => Stand with
    {
        X = 20,
        Y = -34 + (4 * MathF.Sin(a)),
        Turn = 12 + (2.5f * MathF.Sin(a + 0.8f)),
        Torso = 2,
        Head = -5 + (3 * MathF.Sin(a)),
        NearArm = -48 + (3 * MathF.Sin(a - 0.8f)),
        NearForearm = -14 + (6 * MathF.Sin(a - 1.4f)),
        FarArm = 34,
        FarForearm = 52 + (5 * MathF.Sin(a - 1)),
        Ground = 36,
        Shadow = 0.35f,
        Free = 1,
        NearThigh = 58,
        NearShank = 44 + (18 * MathF.Sin(2 * a)),
        FarThigh = 62,
        FarShank = 56 - (18 * MathF.Sin(2 * a)),
    };

    /// <summary>Long pushes: one leg glides under the body while the other one swings out behind.</summary>
    private static Pose Skate(float time)
    {
        float a = time / glide.Length * MathF.Tau;
        float push = MathF.Sin(a);
        // The two lifts use opposite signs of one sine, so at most one foot is in the air. The cut
        // at 0 has to come before the power: a negative number to the 1.5 is NaN. Terms with 2 * a
        // run twice a cycle, once for each push.
        return Stand with
        {
            Y = -9 + (3 * MathF.Cos(2 * a)),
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

    /// <summary>Three breaths; with them the weight goes from foot to foot and the head from side to side.</summary>
    private static Move Wait(string name, Pose pose)
    {
        // The arms are offset from the given pose instead of fixed, so the breath suits free hands
        // and the tray alike.
        Pose full = pose with
        {
            Torso = 1.2f, Head = 0.6f, NearArm = pose.NearArm - 3, NearForearm = pose.NearForearm + 1,
            FarArm = pose.FarArm + 1, FarForearm = pose.FarForearm + 3,
        };
        // The breaths peak at 1.4, 4.2 and 7 seconds; X carries the weight to about 4 and then
        // over to -2.5.
        return new(name, true,
            (0, pose),
            (1.4f, full),
            (2.8f, pose with { X = 3.5f, Torso = 1.4f, Head = -4.5f }),
            (4.2f, full with { X = 4, Torso = 2.4f, Head = -4, Brows = 1 }),
            (5.6f, pose with { X = -2.5f, Torso = -1.6f, Head = 4.5f, Brows = 2.5f }),
            (7, full with { X = -2.5f, Torso = -0.4f, Head = 3.6f }),
            (8.4f, pose));
    }

    private static Pose Walk(float time, bool swings)
    {
        // At phase 0 the near foot touches down at x = 250 * 0.64 * 0.5 / 2 = 40 and moves back to
        // -40 by phase 0.5, when the far foot touches down.
        float phase = time / steps.Length;
        float turn = phase * MathF.Tau;
        (float nearX, float nearY) = steps.Foot(phase);
        (float farX, float farY) = steps.Foot(phase + 0.5f);
        float arm = MathF.Cos(turn - 0.25f);
        float forearm = MathF.Cos(turn - 0.7f);
        // The near arm goes back to about -37 while the near foot is in front, and the far arm
        // goes the other way. The later phase of the forearms lets them trail the upper arms.
        Pose arms = !swings
            ? tray
            : Stand with
            {
                NearArm = -12 - (25 * arm), NearForearm = 12 - (36 * forearm), FarArm = 2 + (27 * arm), FarForearm = 28 + (36 * forearm),
            };
        // Replaces the feet of either arm pose. The body bobs twice a cycle, once per step, with Y
        // between -6 and 1.
        return arms with
        {
            Y = -2.5f - (3.5f * MathF.Cos((2 * turn) - 0.5f)),
            Torso = -2.5f + (1.2f * MathF.Cos((2 * turn) - 0.6f)),
            Head = 2.4f - (1.4f * MathF.Cos((2 * turn) - 1.1f)),
            NearFootX = nearX,
            NearFootY = nearY,
            FarFootX = farX,
            FarFootY = farY,
        };
    }

    /// <summary>The body goes back and down with a bow, the hands follow last.</summary>
    private static Move SitDown(string name, Pose seat) => new(name, false,
        (0, Stand with { Free = 1 }),
        (0.22f, Stand with
        {
            X = -24, Y = -3, Torso = -9, Head = 6, NearForearm = 23, NearArm = -26, FarArm = -9, FarForearm = 48,
            Free = 1, NearThigh = 33, NearShank = -25, FarThigh = 40, FarShank = -35, Shadow = -0.4f,
        }),
        (0.5f, seat));
}
