/*
 * Builds the showpieces, each as a rule that computes a pose from the time or as timed poses for a
 * Timeline. Poses start from Stand or Floor and are varied by copying, so a shared base pose
 * carries over whatever a key does not name. Some moves also raise events; Raise and End return
 * the move itself, so they can be chained to its construction. Rules get no drag from a Timeline
 * and shift their angles to let limbs trail.
 */
using static Pelmora.Artwork.People.Moves.Stances;

#pragma warning disable format // A pose reads best as a few lines of angles.
namespace Pelmora.Artwork.People.Moves;

/// <summary>The grand ones, each with a thing of its own: a wand, a ball, a broom, a motorbike, fire, a bull.</summary>
internal static class ShowMoves
{
    /// <summary>The height of the ball's top, on which the soles stand.</summary>
    private const float Ball = 146;

    /// <summary>
    /// Each read builds new moves with event lists of their own; PersonMoves reads it once and
    /// keeps the result.
    /// </summary>
    public static IEnumerable<Move> All =>
    [
        Wand(),
        new("ballWalking", 0.9f, t =>
        {
            float a = t / 0.9f * MathF.Tau;
            // The ball's top falls away to both sides, so a foot sinks by 0.6 of its distance from
            // the middle: 12 pixels out it stands at 146 - 7.2 = 138.8. While sin(a) is positive
            // the near foot lifts and the far one stays on the ball, then they swap. Y has to
            // raise the body along with the feet.
            return Stand with
            {
                Shadow = 0.3f,
                Ground = 22,
                Y = Ball - 8 - (3 * MathF.Cos(2 * a)),
                Torso = 3 * MathF.Sin(a),
                Head = -5 * MathF.Sin(a - 0.4f),
                NearArm = -84 + (16 * MathF.Sin(a)),
                NearForearm = -98 + (26 * MathF.Sin(a - 0.6f)),
                FarArm = 82 + (16 * MathF.Sin(a)),
                FarForearm = 100 + (26 * MathF.Sin(a - 0.6f)),
                NearFootX = 12 * MathF.Cos(a),
                NearFootY = Ball + (12 * MathF.Max(0, MathF.Sin(a))) - (0.6f * MathF.Abs(12 * MathF.Cos(a))),
                FarFootX = -12 * MathF.Cos(a),
                FarFootY = Ball + (12 * MathF.Max(0, -MathF.Sin(a))) - (0.6f * MathF.Abs(12 * MathF.Cos(a))),
            };
        }),
        Fly(),
        Lean("motoLeaning1", false),
        Lean("motoLeaning2", true),
        Cracker(),
        Fire("flamethrower1", false),
        Fire("flamethrower2", true),
        Tea(),
        Bull("bullWhite", 1),
        Bull("bullBlack", 1.35f),
        new("sitTwo", true,
            (0, Floor),
            (0.6f, Floor with { Torso = 3, Head = 4 }),
            (0.9f, (Floor with { Torso = -4, Head = -4 }).Far(34, 76)),
            (1.15f, (Floor with { Torso = -4, Head = -2 }).Far(46, 70)),
            (1.4f, (Floor with { Torso = -4, Head = -4 }).Far(34, 76)),
            (1.9f, Floor)),
    ];

    /// <summary>Two circles over the head, then the spell.</summary>
    private static Move Wand()
    {
        // Keys go in by rising time, and the closing one must come last, because Move takes its
        // length from it.
        var keys = new List<(float, Pose)>
        {
            (0, Stand),
            (0.2f, Stand with { Torso = -5, Head = -3, NearArm = -20, NearForearm = 22 }),
        };
        // Nine keys, a quarter turn apart, make the two circles, from 0.5 to 1.54 seconds. The
        // ninth repeats the first pose and so closes the second circle.
        for (int i = 0; i <= 8; i++)
        {
            float a = i * MathF.PI / 2;
            // The upper arm follows the sine and the forearm the cosine, so one turns back while
            // the other is in mid-swing. That takes the hand round; in step they would only wave
            // it to and fro.
            keys.Add((0.5f + (i * 0.13f), Stand with
            {
                Torso = 3 + MathF.Sin(a), Head = 5, NearArm = -104 + (8 * MathF.Sin(a)),
                NearForearm = -166 + (17 * MathF.Cos(a)), FarArm = 12, FarForearm = 60,
            }));
        }

        Pose spell = Stand with
        {
            X = 8, Torso = -8, Head = 5, NearArm = 76, NearForearm = 86, FarArm = -26, FarForearm = 10, FarFootX = 18, NearFootX = -8,
        };
        keys.Add((1.78f, spell));
        // The body gives way a little after the thrust, from 8 to 5, and then nearly holds until
        // 2.5 seconds.
        keys.Add((1.94f, spell with { X = 5, Torso = -5 }));
        keys.Add((2.5f, spell with { X = 6, Torso = -6 }));
        keys.Add((2.9f, Stand));
        return new Move("handwand", false, [.. keys]).End("endHandwand");
    }

    private static Move Fly() => new("flyingBroomstick", 2.4f, t =>
    {
        float a = t / 2.4f * MathF.Tau;
        // Free is 1, as no foot touches the ground. The height runs on 2a, between 45 and 71,
        // twice a loop. The shanks trail the thighs, shifted by 1.6 and 1.3 against 1, and the two
        // differ so that the feet do not swing in step.
        return (Stand with
        {
            X = -14 + (6 * MathF.Sin(a)),
            Y = 58 + (13 * MathF.Sin(2 * a)),
            Turn = -3 * MathF.Cos(a),
            Torso = -6,
            Head = 4 + (3 * MathF.Sin((2 * a) + 1)),
            Free = 1,
            NearThigh = 34 + (5 * MathF.Sin((2 * a) - 1)),
            NearShank = -44 + (9 * MathF.Sin((2 * a) - 1.6f)),
            FarThigh = 58 + (5 * MathF.Sin((2 * a) - 1)),
            FarShank = -20 + (9 * MathF.Sin((2 * a) - 1.3f)),
        }).Near(34, 128).Far(62, 122);
    });

    /// <summary>The bike stands behind; one leans on it, arms crossed or a hand in the hair.</summary>
    private static Move Lean(string name, bool waves)
    {
        Pose cool = (Stand with
        {
            X = -12, Squat = 20, Torso = 9, Head = -6, Shadow = 1, FarFootX = 18, NearFootX = 24, NearFootY = 0,
        }).Near(34, 172).Far(30, 166);
        // Both versions change the near arm and the head but keep the far arm and the feet of
        // cool. The forearm's -236 is the same direction as 124, written as a turn on past -180,
        // so that it continues from the upper arm's -128.
        Pose look = waves
            ? cool with { NearArm = -90, NearForearm = -158, Head = 2 }
            : cool with { Head = 7, Lids = 1, Brows = 3, NearArm = -128, NearForearm = -236 };
        // The last key is cool, not Stand, so the move ends with the body still leaning.
        return new(name, false,
            (0, Stand),
            (0.3f, Stand with { X = -4, Torso = -3, Head = 4, FarFootX = 6 }),
            (0.75f, cool),
            (1.5f, cool with { Torso = 10, Head = -3 }),
            (1.9f, look),
            (2.6f, look with { Torso = 10 }),
            (3.1f, cool));
    }

    /// <summary>Both hands hold the cracker; a pull, a bang, and joy.</summary>
    private static Move Cracker()
    {
        Pose hold = (Stand with { Torso = 2, Head = -2 }).Near(62, 190).Far(84, 204);
        Pose bang = (Stand with { Squat = 21, X = -5, Torso = 9, Head = 8, Lids = 1 }).Near(10, 168).Far(86, 212);
        Pose joy = Stand with
        {
            Y = 22, Torso = 3, Head = 9, Mouth = 0.8f, Brows = 5, NearArm = -126, NearForearm = -160, FarArm = 84,
            FarForearm = 118, Free = 1, NearThigh = 4, NearShank = -34, FarThigh = 18, FarShank = -22,
        };
        // The event startCracker comes at 0.98 seconds, just ahead of the bang pose at 1. Both
        // leaps, at 1.78 and 2.22, have a squat before and after to push off and to land; the
        // squats shrink from 30 to 27 to 23 as the joy dies down.
        return new Move("newYearCracker", false,
            (0, Stand),
            (0.5f, hold),
            (0.85f, hold with { Torso = -3, Head = -6 }),
            (1, bang),
            (1.2f, bang with { Torso = 7 }),
            (1.55f, Stand with { Squat = 30, Torso = -5, FarArm = 58, FarForearm = 116 }),
            (1.78f, joy),
            (2, Stand with { Squat = 27, Torso = -4, NearArm = -110, NearForearm = -150, FarArm = 78, FarForearm = 116 }),
            (2.22f, joy),
            (2.44f, Stand with { Squat = 23, Torso = -4, FarArm = 50, FarForearm = 108 }),
            (2.8f, Stand)).Raise(0.98f, "startCracker").End("newYearCrackerEnded");
    }

    /// <summary>A fire show: the toy in the near hand draws light into the air.</summary>
    private static Move Fire(string name, bool high)
    {
        Pose ready = (Stand with
        {
            Squat = 21, Torso = 3, Head = -2, NearFootX = -14, FarFootX = 14, FarArm = -30, FarForearm = 0,
        }).Near(high ? -40 : 58, high ? 124 : 160);
        // The high version gives both arms as angles. The low one sets the lean first and then
        // places the near hand with Near.
        Pose blow = high
            ? ready with { Torso = -5, Head = 10, Brows = 5, NearArm = -108, NearForearm = -150, FarArm = 50, FarForearm = 84 }
            : (ready with { Torso = -7, Head = 5, FarArm = -50, FarForearm = -20 }).Near(68, 186);
        // The body leans back at 0.8 seconds before it swings forward into blow. The later sway is
        // reckoned from blow's own torso, so both versions share these keys: -8 and -2 when high,
        // -10 and -4 when low.
        return new(name, false,
            (0, Stand),
            (0.4f, ready),
            (0.8f, ready with { Torso = 7, X = -7, Squat = 27 }),
            (1.05f, blow),
            (1.25f, blow with { X = -4 }),
            (1.9f, blow with { X = 3, Torso = blow.Torso - 3 }),
            (2.5f, blow with { X = -2, Torso = blow.Torso + 3 }),
            (3.1f, blow),
            (3.6f, Stand));
    }

    public static Move Tea()
    {
        Pose low = (Floor with
        {
            Torso = 0, Head = -2, NearThigh = 88, NearShank = 48, FarThigh = 98, FarShank = 60, Y = -70, X = -10,
        }).Near(24, 160).Far(56, 140);
        // Copied from low, so the legs and the far hand stay put while the near hand goes up to
        // drink.
        Pose sip = (low with { Torso = 2, Head = 4, Lids = 1, Brows = 3 }).Near(4, 226);
        // The sip lasts from 1.5 to 2.1 seconds, with the head tipping on from 4 to 9. The loop
        // closes on low after 4 seconds.
        return new Move("sitTea", true,
            (0, low),
            (0.9f, low with { Head = 1, Torso = -1 }),
            (1.5f, sip),
            (2.1f, sip with { Head = 9, Torso = 3 }),
            (2.7f, low with { Head = -3 }),
            (3.2f, low with { Head = 2 }),
            (4, low)).Raise(0.02f, "startTea");
    }

    /// <summary>The bull hangs under the rider's body, so both buck together.</summary>
    private static Move Bull(string name, float wildness) => new(name, 1.3f / wildness, t =>
    {
        // Wildness shortens the length and quickens the angle alike, so a still makes one turn per
        // loop: 1.3 seconds at 1, about 0.96 at 1.35. It must be above 0, as the length is divided
        // by it.
        float a = t * wildness / 1.3f * MathF.Tau;
        float kick = MathF.Sin(a);
        // The height takes the size of kick, so there are two leaps a loop, up to 88 for bullWhite
        // and about 93 for bullBlack. The torso takes its sign too, leaning back on one leap and
        // forward on the next. Head, upper arm and forearm follow at 0.5, 0.7 and 1.1 of the
        // angle, like a whip.
        return (Stand with
        {
            X = -6 + (6 * MathF.Sin(a + 1)),
            Y = 74 + (14 * wildness * MathF.Abs(kick)),
            Torso = 9 * wildness * kick,
            Shadow = 1.4f,
            Brows = 4,
            Head = -11 * MathF.Sin(a - 0.5f),
            NearArm = -96 - (20 * MathF.Sin(a - 0.7f)),
            NearForearm = -146 - (36 * MathF.Sin(a - 1.1f)),
            Free = 1,
            NearThigh = 46 + (12 * MathF.Sin(a - 0.6f)),
            NearShank = 4 + (18 * MathF.Sin(a - 1.1f)),
            FarThigh = 64 + (12 * MathF.Sin(a - 0.4f)),
            FarShank = 14 + (18 * MathF.Sin(a - 0.9f)),
        }).Far(56, 122);
    });
}
