using static Pelmora.Artwork.People.Moves.Stances;

namespace Pelmora.Artwork.People.Moves;

/// <summary>What takes two. The other one stands within an arm's reach and looks this way.</summary>
internal static class TogetherMoves
{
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

    private static Move Handshake(string name, float late)
    {
        Pose reach = (Stand with { Torso = -3, Head = 3 }).Near(62, 146);
        Pose up = (Stand with { Torso = -2, Head = 4 }).Near(62, 158);
        Pose down = (Stand with { Torso = -4, Head = 1 }).Near(61, 136);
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
        // They stand apart when it begins, and step into each other's arms.
        Pose arms = Stand with { X = 50, Torso = -7, Head = -3, NearArm = 49, NearForearm = 95, FarArm = 28, FarForearm = 143, NearFootX = 44, FarFootX = 54 };
        return new("hug", false,
            (0, Stand),
            (0.16f, Stand with { X = 14, Torso = 2, Head = 4, NearArm = 20, NearForearm = 50, FarArm = 40, FarForearm = 80, FarFootX = 44, FarFootY = 14 }),
            (0.28f, arms with { X = 38, NearArm = 40, NearFootX = 20, NearFootY = 14 }),
            (0.4f, arms),
            (0.7f, arms with { Torso = -9.5f, Head = -6 }),
            (1, arms with { Torso = -7, Head = -2 }),
            (1.35f, arms with { Torso = -9, Head = -5 }),
            (1.7f, Stand));
    }

    private static Move Push()
    {
        Pose back = (Stand with { X = 12, Squat = 35, Torso = 7, Head = 2, FarFootX = 44, FarFootY = 10, NearFootX = 4 }).Near(6, 168).Far(30, 172);
        Pose thrust = (Stand with { X = 54, Torso = -14, Head = 7, FarFootX = 66, NearFootX = 24 }).Near(70, 184).Far(92, 188);
        return new Move("push", false,
            (0, Stand),
            (0.28f, back),
            (0.42f, thrust),
            (0.54f, thrust with { X = 51, Torso = -11 }),
            (0.72f, thrust with { X = 48, Torso = -9 }),
            (1, Stand)).End("pushEnded");
    }

    private static Move Pushed()
    {
        Pose hit = Stand with
        {
            X = -22, Squat = 35, Torso = 15, Head = -12, NearArm = 40, NearForearm = 76, FarArm = 62, FarForearm = 96, NearFootX = -34, FarFootX = -6, FarFootY = 8,
        };
        Pose swing = Stand with { X = -22, Torso = -8, Head = 8, NearArm = -64, NearForearm = -50, FarArm = 40, FarForearm = 60, NearFootX = -34, FarFootX = -12 };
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
        Pose near = (Stand with { X = 58, Torso = -11, Head = -3, NearFootX = 44, FarFootX = 60 }).Near(56, 160).Far(70, 166);
        return new Move("kiss", false,
            (0, Stand),
            (0.16f, Stand with { X = 18, Torso = 3, Head = 4, FarFootX = 48, FarFootY = 14 }),
            (0.36f, near),
            (0.6f, near with { Torso = -13, Head = -7 }),
            (0.78f, near),
            (1.05f, Stand)).End("kissEnded");
    }

    /// <summary>One leg swings up behind.</summary>
    private static Move Kissed()
    {
        Pose melt = (Stand with { X = 22, Torso = -6, Head = 4, NearFootX = -2, NearFootY = 34, FarFootX = 22 }).Near(20, 150).Far(48, 160);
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
        Pose wind = Stand with { X = -10, Torso = 10, Head = -2, NearArm = -95, NearForearm = -150, FarArm = 60, FarForearm = 82, NearFootX = -12, FarFootX = 12, FarFootY = 10 };
        Pose let = Stand with { X = 12, Torso = -13, Head = 8, NearArm = 72, NearForearm = 98, FarArm = -34, FarForearm = 4, NearFootX = -14, FarFootX = 26 };
        return new Move("shot", false,
            (0, Stand),
            (0.14f, (Stand with { Squat = 35, Torso = -6, Head = -2 }).Near(18, 112)),
            (0.42f, wind),
            (0.5f, wind with { Torso = 12 }),
            (0.64f, let with { NearArm = 100, NearForearm = 128 }),
            (0.76f, let with { NearArm = 30, NearForearm = 52, Torso = -15 }),
            (1.1f, Stand)).End("shotEnded");
    }

    private static Move Hit()
    {
        Pose hit = (Stand with { X = -12, Squat = 39, Torso = 12, Head = 10, NearFootX = -20, FarFootX = 2 }).Near(14, 240).Far(50, 236);
        return new Move("shoted", false,
            (0, Stand),
            (0.66f, Stand with { Torso = 2, Head = 2 }),
            (0.8f, hit),
            (0.96f, hit with { Torso = 8, Head = -6, Squat = 47 }),
            (1.14f, hit with { Torso = 2, Head = 8, X = -8 }),
            (1.26f, hit with { Torso = 0, Head = -8, X = -8 }),
            (1.38f, hit with { Torso = 0, Head = 8, X = -8 }),
            (1.8f, Stand)).End("shotedEnded");
    }

    /// <summary>A finger that shows, a hand that holds the reward.</summary>
    private static Move Train()
    {
        Pose show = (Stand with { Torso = -8, Head = 2 }).Near(58, 176).Far(64, 124);
        return new("trainingPet", true,
            (0, show),
            (0.3f, show with { Torso = -5, Head = 5 }),
            (0.5f, (show with { Torso = -5, Head = -2, Squat = 30 }).Near(64, 132)),
            (0.95f, (show with { Torso = -5, Head = -1, Squat = 30 }).Near(62, 136)),
            (1.25f, (show with { Torso = -3, Head = 6 }).Near(54, 212)),
            (1.5f, (show with { Torso = -4, Head = 5 }).Near(55, 208)),
            (2, show));
    }

    private static Move Stroke()
    {
        Pose down = Stand with { Torso = -6, Head = 2, Squat = 34, X = 8, FarFootX = 8, NearFootX = -8 };
        return new("strokeNew", true,
            (0, down.Near(52, 152).Far(40, 108)),
            (0.4f, (down with { Torso = -8, Head = 0 }).Near(72, 146).Far(40, 108)),
            (0.62f, (down with { Torso = -5, Head = 3 }).Near(66, 164).Far(40, 108)),
            (0.9f, down.Near(52, 152).Far(40, 108)));
    }
}
