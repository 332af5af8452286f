/*
 * Builds one JSON text from a rig's bones, the names of the events and an animation for each move.
 * Write puts the bones relative to their parents and hands the moves to WriteMove, which solves
 * the body at evenly spaced times and derives rotation, translation and scale tracks from the
 * solved frames. Track then thins the samples down to the keys that linear interpolation needs,
 * and leaves out what stays at zero. Nothing is kept between calls, but the local functions of
 * WriteMove share its sample times and solved poses, so those must be ready before the first track
 * is built.
 */
using System.Globalization;
using System.Text;

namespace Pelmora.Artwork.People.Moves;

/// <summary>
/// Writes a skeleton with its animations in the form that the game reads. Every move is looked at 30 times a second; only
/// the moments that a straight line between others would miss become keys.
/// </summary>
public static class SkeletonText
{
    private const double FramesPerSecond = 30;

    public static string Write(Body body, IEnumerable<Move> moves)
    {
        // The moves are walked twice below, for the events and for the animations, so a lazy
        // sequence is run just once here.
        List<Move> all = [.. moves];
        var text = new StringBuilder(
            "{\n\"skeleton\": {\"format\": 1},\n\"bones\": [\n{\"name\": \"root\"},\n{\"name\": \"shadow\"},\n{\"name\": \"lids\"}");
        foreach (Bone bone in body.Rig.Bones)
        {
            text.Append(",\n").Append(WriteBone(bone, body.Rig));
        }

        // Distinct keeps an event that several moves share from becoming a key twice in the same
        // object.
        text.Append("\n],\n\"events\": {")
            .AppendJoin(", ", all.SelectMany(m => m.Events).Select(e => $"\"{e.Name}\": {{}}").Distinct())
            .Append("},\n\"animations\": {\n")
            .AppendJoin(",\n", all.Select(move => WriteMove(body, move)))
            .Append("\n}\n}\n");
        return text.ToString();
    }

    private static string WriteBone(Bone bone, Rig rig)
    {
        double x = bone.X;
        double y = bone.Y;
        double rotation = bone.Rotation;
        // A bone's place and rotation are held in the rig's space but written in its parent's, so
        // the offset is turned back by the parent's rotation. With the parent at 90 degrees and
        // the bone 10 above it, a is -90 degrees and (0, 10) becomes (10, 0): 10 along the parent.
        if (bone.Parent is { } part)
        {
            Bone parent = rig[part];
            double a = -parent.Rotation * Math.PI / 180;
            (x, y) = (((x - parent.X) * Math.Cos(a)) - ((y - parent.Y) * Math.Sin(a)),
                ((x - parent.X) * Math.Sin(a)) + ((y - parent.Y) * Math.Cos(a)));
            rotation -= parent.Rotation;
        }

        string name = bone.Parent is { } p ? rig[p].Name : "root";
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{{\"name\": \"{bone.Name}\", \"parent\": \"{name}\", \"x\": {x:0.###}, \"y\": {y:0.###}, \"rotation\": {rotation:0.###}}}");
    }

    private static string WriteMove(Body body, Move move)
    {
        // At least one frame, because the times divide by it. The step stretches to fit, so the
        // last sample falls on the very end of the move: 2 seconds give 60 frames and 61 samples.
        int frames = Math.Max(1, (int)Math.Round(move.Length * FramesPerSecond));
        double[] times = [.. Enumerable.Range(0, frames + 1).Select(i => move.Length * (double)i / frames)];
        Body.Frame[] poses = [.. times.Select(t => body.Solve(move.At((float)t)))];
        var bones = new List<string>();
        Add("root", Turn(p => p.Pose.Turn), Shift(p => p.X, p => p.Y));
        Add("shadow", Shift(ShadowX, p => p.Pose.Ground, 1), Scale(ShadowSize, ShadowSize));
        Add("lids", Shift(_ => 0, p => p.Pose.Lids * 100, 5));
        foreach (Bone bone in body.Rig.Bones)
        {
            Add(bone.Name, bone.Part switch
            {
                // Up is along the head's bone.
                Part.Brows => Shift(p => p.Pose.Brows, _ => 0),
                Part.Mouth => Scale(p => 1 - (p.Pose.Mouth * 0.2), p => 1 + p.Pose.Mouth),
                _ => Turn(p => p.Angles[bone.Part]),
            });
        }

        string events = string.Join(", ", move.Events.OrderBy(e => e.Time).Select(e => $"{{{Time(e.Time)}, \"name\": \"{e.Name}\"}}"));
        return $"\"{move.Name}\": {{\"bones\": {{\n{string.Join(",\n", bones)}}}"
            + (events.Length > 0 ? $",\n\"events\": [{events}]" : "") + "}";

        void Add(string bone, params string[] tracks)
        {
            // A bone whose tracks all came back empty gets no entry.
            if (string.Join(", ", tracks.Where(t => t.Length > 0)) is { Length: > 0 } all)
            {
                bones.Add($"\"{bone}\": {{{all}}}");
            }
        }

        string Turn(Func<Body.Frame, double> angle) => Track("rotate", times, 0.25, [[.. poses.Select(angle)]], v => Text("angle", v[0]));

        string Shift(Func<Body.Frame, double> x, Func<Body.Frame, double> y, double tolerance = 0.2) =>
            Track("translate", times, tolerance, [[.. poses.Select(x)], [.. poses.Select(y)]],
                v => Text("x", v[0]) + ", " + Text("y", v[1]));

        // Counted in hundredths beyond the usual size, so that nothing is written where nothing changes.
        string Scale(Func<Body.Frame, double> x, Func<Body.Frame, double> y) =>
            Track(
                "scale", times, 3, [[.. poses.Select(p => (x(p) - 1) * 100)], [.. poses.Select(p => (y(p) - 1) * 100)]],
                v => Text("x", 1 + (v[0] / 100)) + ", " + Text("y", 1 + (v[1] / 100)));
    }

    /// <summary>It also lies under the legs that somebody stretches out on the ground, and under the head of who lies there.</summary>
    private static double ShadowX(Body.Frame frame) => frame.X - (Math.Sin(frame.Pose.Turn * Math.PI / 180) * 90)
        + (frame.Pose.Free * Math.Sin(frame.Pose.NearThigh * Math.PI / 180) * 20);

    /// <summary>A shadow shrinks under a jump, and grows under somebody who sits on the ground.</summary>
    private static double ShadowSize(Body.Frame frame) =>
        Math.Clamp(1 - ((frame.Y - frame.Pose.Ground) / 220), 0.75, 1.3) * (1 + frame.Pose.Shadow);

    /// <summary>
    /// Returns an empty string when every value lies within 0.05 of zero, which Add relies on to
    /// skip the track. The channels share their keys: a moment that one of them needs is written
    /// for all.
    /// </summary>
    private static string Track(string name, double[] times, double tolerance, double[][] channels, Func<double[], string> write)
    {
        if (channels.All(c => c.All(v => Math.Abs(v) < 0.05)))
        {
            return "";
        }

        // Split finds keys by the size of their error, not by time; the sorted set puts them back
        // in order.
        var keep = new SortedSet<int> { 0, times.Length - 1 };
        Split(0, times.Length - 1);
        IEnumerable<int> keys = channels.All(c => c.All(v => Math.Abs(v - c[0]) < 0.05)) ? [0, times.Length - 1] : keep;
        return $"\"{name}\": ["
            + string.Join(", ", keys.Select(i => $"{{{Time(times[i])}, {write([.. channels.Select(c => c[i])])}}}")) + "]";

        // Looks for the sample furthest from the straight line between two keys. If it is out by
        // more than the tolerance, it becomes a key and both halves are searched again. With 0 and
        // 10 at the ends and 8 halfway, the line gives 5, so the sample is off by 3 and is kept.
        void Split(int from, int to)
        {
            int worst = -1;
            double most = tolerance;
            for (int i = from + 1; i < to; i++)
            {
                double k = (times[i] - times[from]) / (times[to] - times[from]);
                foreach (double[] c in channels)
                {
                    double off = Math.Abs(c[i] - (c[from] + ((c[to] - c[from]) * k)));
                    if (off > most)
                    {
                        (worst, most) = (i, off);
                    }
                }
            }

            if (worst > 0)
            {
                keep.Add(worst);
                Split(from, worst);
                Split(worst, to);
            }
        }
    }

    private static string Time(double t) => string.Create(CultureInfo.InvariantCulture, $"\"time\": {t:0.###}");

    /// <summary>
    /// Rounding can leave a negative zero, as it does for -0.001; adding 0.0 makes it a plain zero,
    /// so that "-0" isn't written.
    /// </summary>
    private static string Text(string name, double v) =>
        string.Create(CultureInfo.InvariantCulture, $"\"{name}\": {Math.Round(v, 2) + 0.0:0.##}");
}
