namespace Pelmora.Artwork.People.Moves;

/// <summary>Turns poses into the angles of a rig's bones.</summary>
public sealed class Body
{
    /// <summary>Pixels that a foot may come towards the viewer before its knee gives way.</summary>
    private const double Give = 7;

    private readonly Leg near;
    private readonly Leg far;

    private Body(Rig rig, Leg near, Leg far)
    {
        Rig = rig;
        this.near = near;
        this.far = far;
    }

    public static Body Person { get; } = new(Rig.Person,
        new Leg(Rig.Person[Part.NearThigh], Rig.Person[Part.NearShank], -20.1, 15, (16, -9)),
        new Leg(Rig.Person[Part.FarThigh], Rig.Person[Part.FarShank], 2.6, 18, (22, -4)));

    public static Body Pet { get; } = new(Rig.Pet,
        new Leg(Rig.Pet[Part.NearThigh], Rig.Pet[Part.NearShank], -15.5, 7, (12, -8)),
        new Leg(Rig.Pet[Part.FarThigh], Rig.Pet[Part.FarShank], 21.2, 7, (12, -8)));

    public Rig Rig { get; }

    public readonly record struct Frame(double X, double Y, Pose Pose, IReadOnlyDictionary<Part, double> Angles);

    /// <summary>The keys of one moment: every bone's angle is added to its set-up angle, and children turn with their parents.</summary>
    public Frame Solve(Pose pose)
    {
        double squat = pose.Squat * Math.PI / 180;
        double x = pose.X - (near.Thigh * Math.Sin(squat));
        double y = pose.Y - (near.Thigh * (1 - Math.Cos(squat)));
        if (pose.Free < 0.01f && Math.Abs(pose.Turn) < 1)
        {
            // A stretched leg is as long as the hip is high: whoever takes a wide stand comes down a little.
            double down = Math.Max(pose.NearFootY < 0.5f ? near.Shortfall(x, y, pose.NearFootX, pose.NearFootY) : 0,
                pose.FarFootY < 0.5f ? far.Shortfall(x, y, pose.FarFootX, pose.FarFootY) : 0);
            y -= Math.Max(0, down);
        }

        // Whoever squats or lifts a foot bends the knee on purpose.
        double GiveOf(float footY) => Give * Math.Max(0, 1 - (pose.Squat / 25)) * Math.Clamp(1 - ((footY - pose.Ground) / 6), 0, 1);

        (double nearThigh, double nearShank) = near.Solve(x, y, pose.Turn, pose.NearFootX, pose.NearFootY, GiveOf(pose.NearFootY));
        (double farThigh, double farShank) = far.Solve(x, y, pose.Turn, pose.FarFootX, pose.FarFootY, GiveOf(pose.FarFootY));
        nearThigh += (pose.NearThigh - nearThigh) * pose.Free;
        nearShank += (pose.NearShank - nearShank) * pose.Free;
        farThigh += (pose.FarThigh - farThigh) * pose.Free;
        farShank += (pose.FarShank - farShank) * pose.Free;

        double nearArm = pose.NearArm - 90 - Rig[Part.NearArm].Rotation;
        double farArm = pose.FarArm - 90 - Rig[Part.FarArm].Rotation;
        var angles = new Dictionary<Part, double>
        {
            [Part.Torso] = pose.Torso - (pose.Squat * 0.22),
            [Part.Head] = pose.Head,
            [Part.NearArm] = nearArm,
            [Part.NearForearm] = pose.NearForearm - 90 - Rig[Part.NearForearm].Rotation - nearArm,
            [Part.FarArm] = farArm,
            [Part.FarForearm] = pose.FarForearm - 90 - Rig[Part.FarForearm].Rotation - farArm,
            [Part.NearThigh] = nearThigh,
            [Part.NearShank] = nearShank - nearThigh,
            [Part.FarThigh] = farThigh,
            [Part.FarShank] = farShank - farThigh,
        };
        if (Rig.Has(Part.Tail))
        {
            angles[Part.Tail] = pose.Tail;
            angles[Part.NearEar] = pose.NearEar;
            angles[Part.FarEar] = pose.FarEar;
        }

        return new Frame(x, y, pose, angles);
    }

    /// <summary>The arm and forearm that bring a hand to a place, in pixels from the figure's origin, for an upright torso.</summary>
    public (float Arm, float Forearm) Reach(bool nearSide, double x, double y)
    {
        Bone shoulder = Rig[nearSide ? Part.NearArm : Part.FarArm];
        Bone elbow = Rig[nearSide ? Part.NearForearm : Part.FarForearm];
        double upper = Math.Sqrt(Math.Pow(elbow.X - shoulder.X, 2) + Math.Pow(elbow.Y - shoulder.Y, 2));
        double lower = Rig.Has(Part.Tail) ? 30 : 50;
        double dx = x - shoulder.X;
        double dy = y - shoulder.Y;
        double distance = Math.Clamp(Math.Sqrt((dx * dx) + (dy * dy)), Math.Abs(upper - lower) + 1, upper + lower - 0.5);
        double towards = Math.Atan2(dy, dx);
        double bend = Math.Acos(Math.Clamp(((upper * upper) + (distance * distance) - (lower * lower)) / (2 * upper * distance), -1, 1));
        double arm = towards - bend;
        double handX = distance * Math.Cos(towards);
        double handY = distance * Math.Sin(towards);
        double forearm = Math.Atan2(handY - (upper * Math.Sin(arm)), handX - (upper * Math.Cos(arm)));
        float a = Down(arm);
        float f = Down(forearm);
        return (a, f < a ? f + 360 : f);
    }

    private static float Down(double radians)
    {
        double d = (radians * 180 / Math.PI) + 90;
        return (float)(d > 200 ? d - 360 : d);
    }
}
