/*
 * Defines the moves for two figures as lists of times and poses, each for one figure only. A
 * method usually builds one or two main poses from Stand, then varies them with small changes at
 * successive keys. Near and Far turn a place for a hand into arm angles at the moment they are
 * called, so a later change to X or Torso keeps those angles and doesn't aim the hand again. Moves
 * that belong together, such as push and pushed, are matched only by the times written in their
 * keys, so a change to one may need a change to the other.
 */
using static Pelmora.Artwork.People.Moves.Stances;

#pragma warning disable format // A pose reads best as a few lines of angles.
namespace Pelmora.Artwork.People.Moves;

/// <summary>What takes two. The other one stands within an arm's reach and looks this way.</summary>
internal static class TogetherMoves
{
    /// <summary>
    /// Builds new moves on every read. SkeletonText writes a move's name as a key in its
    /// animations, so the names here must differ.
    /// </summary>
    public static IEnumerable<Move> All =>
    [
        Handshake("handshakeOne", 0),
        Handshake("handshakeTwo", 0.06f),
        Hug(),
        Push(),
        Pushed(),
        Kiss(),
        Kissed(),
        Throw(),
        Hit(),
        Train(),
        Stroke(),
    ];

    /// <summary>
    /// Only the first reach is delayed by late, to 0.36 instead of 0.3 for the second figure; from
    /// 0.46 on both share the same times, so their hands go up and down together. A delay of 0.16
    /// or more would put that key level with or behind the next one.
    /// </summary>
    private static Move Handshake(string name, float late)
    {
        Pose reach = (Stand with { X = 6, Torso = -5, Head = 4, Brows = 3, FarFootX = 10 }).Near(62, 174);
        // The hand goes between 186 and 164, a stroke of 22 pixels around the 174 of the first
        // reach, with a key every 0.16 seconds.
        Pose up = (reach with { Torso = -4, Head = 5, Mouth = 0.4f }).Near(62, 186);
        Pose down = (reach with { Torso = -6, Head = 1 }).Near(60, 164);
        return new(name, true,
            (0, Stand),
            (0.3f + late, reach),
            (0.46f, up),
            (0.62f, down),
            (0.78f, up),
            (0.94f, down),
            (1.1f, up),
            (1.3f, reach),
            (1.7f, Stand),
            (2, Stand));
    }

    private static Move Hug()
    {
        // They stand apart when it begins, step into each other's arms, and are back after a second.
        Pose arms = Stand with
        {
            X = 56, Torso = -4, Head = 5, Lids = 1, Brows = 3, NearArm = 66, NearForearm = 100,
            FarArm = 60, FarForearm = 112, NearFootX = 50, FarFootX = 58,
        };
        // The feet take turns: the far one is lifted at 0.13 and the near one at 0.22, then the
        // near one at 0.86 and the far one at 0.95 on the way back. Between 0.32 and 0.74 the feet
        // stay put and only torso and head move, for the squeeze.
        return new("hug", false,
            (0, Stand),
            (0.13f, Stand with
            {
                X = 22, Torso = 2, Head = 4, NearArm = 20, NearForearm = 70, FarArm = 60, FarForearm = 100, FarFootX = 50, FarFootY = 14,
            }),
            (0.22f, arms with { X = 44, Lids = 0, NearFootX = 24, NearFootY = 14 }),
            (0.32f, arms),
            (0.52f, arms with { Torso = -8, Head = 10 }),
            (0.74f, arms),
            (0.86f, Stand with { X = 32, Torso = -3, NearArm = 20, NearForearm = 60, NearFootX = 8, NearFootY = 10, FarFootX = 56 }),
            (0.95f, Stand with { X = 10, FarFootX = 24, FarFootY = 12 }),
            (1.05f, Stand));
    }

    private static Move Push()
    {
        Pose back = (Stand with { X = -4, Squat = 16, Torso = 7, Head = 2, Brows = -4 }).Near(-2, 172).Far(34, 176);
        Pose thrust = (Stand with { X = 62, Torso = -14, Head = 7, Brows = -4, Mouth = 0.5f, FarFootX = 76, NearFootX = 36 })
            .Near(66, 204).Far(104, 206);
        // The step at 0.3 keeps the arm angles of back while the body already moves from -4 to 26,
        // so the arms stretch only in the 0.12 seconds before the thrust.
        return new Move("push", false,
            (0, Stand),
            (0.18f, back),
            (0.3f, back with { X = 26, Squat = 0, Torso = -4, FarFootX = 48, FarFootY = 16, NearFootX = 6 }),
            (0.42f, thrust),
            (0.6f, thrust with { X = 58, Torso = -10 }),
            (0.74f, Stand with { X = 36, Torso = -3, NearForearm = 50, FarForearm = 60, NearFootX = 6, NearFootY = 10, FarFootX = 66 }),
            (0.87f, Stand with { X = 10, FarFootX = 26, FarFootY = 12 }),
            (1, Stand)).End("pushEnded");
    }

    private static Move Pushed()
    {
        // If both moves start together, this pose at 0.46 comes just after the thrust of Push at
        // 0.42. An earlier key would make the figure give way before it is touched.
        Pose hit = Stand with
        {
            X = -22, Squat = 20, Torso = 15, Head = -12, Lids = 1, Mouth = 0.8f, NearArm = 40, NearForearm = 76,
            FarArm = 62, FarForearm = 96, NearFootX = -34, FarFootX = -6, FarFootY = 8,
        };
        // Built on Stand and not on hit, so the squat, the closed lids, the open mouth and the
        // lifted far foot all go back to what Stand has while the arms swing.
        Pose swing = Stand with
        {
            X = -22, Torso = -8, Head = 8, Brows = 6, NearArm = -64, NearForearm = -50, FarArm = 40,
            FarForearm = 60, NearFootX = -34, FarFootX = -12,
        };
        return new Move("pushed", false,
            (0, Stand),
            (0.3f, Stand with { Torso = 1, Head = 2 }),
            (0.46f, hit),
            (0.62f, swing),
            (0.76f, swing with { Torso = 3, NearArm = -30, NearForearm = 0 }),
            (1.05f, Stand)).End("pushedEnded");
    }

    private static Move Kiss()
    {
        Pose near = (Stand with { X = 58, Torso = -11, Head = 3, Lids = 1, Brows = 3, NearFootX = 44, FarFootX = 60 })
            .Near(56, 160).Far(70, 166);
        // The body gets to 58 at 0.36 and stays there until 0.72, with a slightly deeper lean at
        // 0.6. Kissed holds its own pose from 0.48 to 0.82, so a shift of these times must be made
        // there as well.
        return new Move("kiss", false,
            (0, Stand),
            (0.16f, Stand with { X = 18, Torso = 3, Head = 4, FarFootX = 48, FarFootY = 14 }),
            (0.36f, near),
            (0.6f, near with { Torso = -13, Head = 6 }),
            (0.72f, near),
            (0.88f, Stand with { X = 28, Torso = -2, NearFootX = 6, NearFootY = 10, FarFootX = 48 }),
            (1.05f, Stand)).End("kissEnded");
    }

    /// <summary>One leg swings up behind.</summary>
    private static Move Kissed()
    {
        // The body and the far foot share an X of 22, so the figure stands over the foot that
        // carries it while the near one is in the air.
        Pose melt = (Stand with { X = 22, Torso = -6, Head = 4, NearFootX = -2, NearFootY = 34, FarFootX = 22, Brows = 4 })
            .Near(10, 186).Far(36, 186);
        return new Move("kissed", false,
            (0, Stand),
            (0.3f, Stand with { Torso = 2, Head = 3 }),
            (0.48f, melt),
            (0.62f, melt with { NearFootY = 42, Head = 6 }),
            (0.82f, melt with { NearFootY = 38, Head = 6 }),
            (1.1f, Stand)).End("kissedEnded");
    }

    /// <summary>A snowball: wind up over the shoulder, step into it, follow through.</summary>
    private static Move Throw()
    {
        Pose wind = Stand with
        {
            X = -10, Torso = 10, Head = -2, NearArm = -95, NearForearm = -150, FarArm = 60,
            FarForearm = 82, NearFootX = -12, FarFootX = 12, FarFootY = 10,
        };
        Pose let = Stand with
        {
            X = 12, Torso = -13, Head = 8, NearArm = 72, NearForearm = 98, FarArm = -34, FarForearm = 4, NearFootX = -14, FarFootX = 26,
        };
        // It first stoops, with the near hand down at a height of 112. The throw itself is the
        // near arm's turn from -95 to 100 degrees between 0.5 and 0.64; moving either key changes
        // its speed, and the moment that Hit has to follow.
        return new Move("shot", false,
            (0, Stand),
            (0.14f, (Stand with { Squat = 20, Torso = -6, Head = -2 }).Near(18, 112)),
            (0.42f, wind),
            (0.5f, wind with { Torso = 12 }),
            (0.64f, let with { NearArm = 100, NearForearm = 128 }),
            (0.76f, let with { NearArm = 30, NearForearm = 52, Torso = -15 }),
            (1.1f, Stand)).End("shotEnded");
    }

    private static Move Hit()
    {
        Pose hit = (Stand with
        {
            X = -12, Squat = 23, Torso = 12, Head = 10, Lids = 1, Mouth = 0.6f, NearFootX = -20, FarFootX = 2,
        }).Near(-4, 204).Far(70, 250);
        // Almost still until 0.66, just after the arm in Throw has come round at 0.64, and struck
        // at 0.8. After that the head changes sides at each key, 10, -6, 8, -8, 8, which shakes it
        // until the figure stands up again.
        return new Move("shoted", false,
            (0, Stand),
            (0.66f, Stand with { Torso = 2, Head = 2 }),
            (0.8f, hit),
            (0.96f, hit with { Torso = 8, Head = -6, Squat = 30 }),
            (1.14f, hit with { Torso = 2, Head = 8, X = -8 }),
            (1.26f, hit with { Torso = 0, Head = -8, X = -8 }),
            (1.38f, hit with { Torso = 0, Head = 8, X = -8 }),
            (1.8f, Stand)).End("shotedEnded");
    }

    /// <summary>A finger that shows, a hand that holds the reward.</summary>
    private static Move Train()
    {
        // The far hand is placed only here. The keys below call Near again but not Far, so they
        // all keep this arm as it is.
        Pose show = (Stand with { Torso = -8, Head = 2 }).Near(58, 176).Far(64, 124);
        // Begins and ends on the same pose, so a repeat has no jump. The near hand sinks from 176
        // to 132 with the squat and then rises to 212 as the squat ends.
        return new("trainingPet", true,
            (0, show),
            (0.3f, show with { Torso = -5, Head = 5 }),
            (0.5f, (show with { Torso = -5, Head = -2, Squat = 15 }).Near(64, 132)),
            (0.95f, (show with { Torso = -5, Head = -1, Squat = 15 }).Near(62, 136)),
            (1.25f, (show with { Torso = -3, Head = 6, Brows = 5, Mouth = 0.6f }).Near(54, 212)),
            (1.5f, (show with { Torso = -4, Head = 5 }).Near(55, 208)),
            (2, show));
    }

    private static Move Stroke()
    {
        Pose down = Stand with { Torso = -10, Head = 0, Brows = 3, Squat = 19, X = 8, FarFootX = 8, NearFootX = -8 };
        // As down itself places no hand, each key must call both Near and Far; without Far, that
        // arm would fall back to the angles of Stand. The near hand goes out from 42 to 64, lifts
        // a little and returns to where it began.
        return new("strokeNew", true,
            (0, down.Near(42, 162).Far(40, 108)),
            (0.4f, (down with { Torso = -14, Head = -2 }).Near(64, 166).Far(40, 108)),
            (0.62f, (down with { Torso = -11, Head = 2 }).Near(62, 172).Far(40, 108)),
            (0.9f, down.Near(42, 162).Far(40, 108)));
    }
}
