namespace Pelmora.Artwork.People.Moves;

/// <summary>
/// How a body stands at one moment, in words an animator uses. Arms are directions: 0 hangs down, 90 points forward, 180 up,
/// negative ones point back; an elbow bends forward only, so a forearm's angle is never below its arm's. Torso and head turn
/// from their upright pose, positive leaning back.
/// </summary>
public sealed record Pose
{
    /// <summary>The whole body, moved in pixels and turned about the point between the feet.</summary>
    public float X { get; init; }

    public float Y { get; init; }

    public float Turn { get; init; }

    public float Torso { get; init; }

    public float Head { get; init; }

    public float NearArm { get; init; }

    public float NearForearm { get; init; }

    public float FarArm { get; init; }

    public float FarForearm { get; init; }

    /// <summary>Where the feet stand, in pixels from their places on the ground; the legs follow.</summary>
    public float NearFootX { get; init; }

    public float NearFootY { get; init; }

    public float FarFootX { get; init; }

    public float FarFootY { get; init; }

    /// <summary>0: the feet stand where told. 1: the legs hang free at the angles below, positive forward, 0 as they stand.</summary>
    public float Free { get; init; }

    public float NearThigh { get; init; }

    public float NearShank { get; init; }

    public float FarThigh { get; init; }

    public float FarShank { get; init; }

    /// <summary>Bent knees over feet that stand flat: how far the thighs lean, in degrees. The hips go back, the torso forward.</summary>
    public float Squat { get; init; }

    public float Tail { get; init; }

    public float NearEar { get; init; }

    public float FarEar { get; init; }

    /// <summary>From a half upwards the eyes are closed.</summary>
    public float Lids { get; init; }

    /// <summary>Pixels by which the brows are lifted.</summary>
    public float Brows { get; init; }

    /// <summary>How much higher than at rest the mouth is: 1 doubles it.</summary>
    public float Mouth { get; init; }

    /// <summary>How much larger than usual the shadow is. -1 takes it away: on a seat, in a bed or in water no ground is near.</summary>
    public float Shadow { get; init; }

    /// <summary>How high the ground lies under somebody who has left the middle of the cell.</summary>
    public float Ground { get; init; }

    internal float[] ToChannels() =>
    [
        X, Y, Turn, Torso, Head, NearArm, NearForearm, FarArm, FarForearm, NearFootX, NearFootY, FarFootX, FarFootY,
        Free, NearThigh, NearShank, FarThigh, FarShank, Tail, NearEar, FarEar, Squat, Lids, Brows, Mouth, Shadow, Ground,
    ];

    internal static Pose FromChannels(ReadOnlySpan<float> c) => new()
    {
        X = c[0],
        Y = c[1],
        Turn = c[2],
        Torso = c[3],
        Head = c[4],
        NearArm = c[5],
        NearForearm = c[6],
        FarArm = c[7],
        FarForearm = c[8],
        NearFootX = c[9],
        NearFootY = c[10],
        FarFootX = c[11],
        FarFootY = c[12],
        Free = c[13],
        NearThigh = c[14],
        NearShank = c[15],
        FarThigh = c[16],
        FarShank = c[17],
        Tail = c[18],
        NearEar = c[19],
        FarEar = c[20],
        Squat = c[21],
        Lids = c[22],
        Brows = c[23],
        Mouth = c[24],
        Shadow = c[25],
        Ground = c[26],
    };

    /// <summary>How much later than the body a channel moves, in seconds: loose parts drag behind what carries them.</summary>
    internal static readonly float[] Lag =
    [
        0, 0, 0, 0, 0.05f, 0.02f, 0.06f, 0.02f, 0.06f, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0.1f, 0.07f, 0.09f, 0, 0, 0, 0, 0, 0,
    ];
}
