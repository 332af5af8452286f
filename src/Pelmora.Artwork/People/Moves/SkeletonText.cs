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
        List<Move> all = [.. moves];
        var text = new StringBuilder("{\n\"skeleton\": {\"format\": 1},\n\"bones\": [\n{\"name\": \"root\"}");
        foreach (Bone bone in body.Rig.Bones)
        {
            text.Append(",\n").Append(WriteBone(bone, body.Rig));
        }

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
        if (bone.Parent is { } part)
        {
            Bone parent = rig[part];
            double a = -parent.Rotation * Math.PI / 180;
            (x, y) = (((x - parent.X) * Math.Cos(a)) - ((y - parent.Y) * Math.Sin(a)), ((x - parent.X) * Math.Sin(a)) + ((y - parent.Y) * Math.Cos(a)));
            rotation -= parent.Rotation;
        }

        string name = bone.Parent is { } p ? rig[p].Name : "root";
        return string.Create(CultureInfo.InvariantCulture, $"{{\"name\": \"{bone.Name}\", \"parent\": \"{name}\", \"x\": {x:0.###}, \"y\": {y:0.###}, \"rotation\": {rotation:0.###}}}");
    }

    private static string WriteMove(Body body, Move move)
    {
        int frames = Math.Max(1, (int)Math.Round(move.Length * FramesPerSecond));
        double[] times = [.. Enumerable.Range(0, frames + 1).Select(i => move.Length * (double)i / frames)];
        Body.Frame[] poses = [.. times.Select(t => body.Solve(move.At((float)t)))];
        var bones = new List<string>();
        string root = Join(
            Track("rotate", times, 0.2, [[.. poses.Select(p => p.Turn)]], v => Text("angle", v[0])),
            Track("translate", times, 0.2, [[.. poses.Select(p => p.X)], [.. poses.Select(p => p.Y)]], v => Text("x", v[0]) + ", " + Text("y", v[1])));
        if (root.Length > 0)
        {
            bones.Add("\"root\": {" + root + "}");
        }

        foreach (Bone bone in body.Rig.Bones)
        {
            string track = Track("rotate", times, 0.15, [[.. poses.Select(p => p.Angles[bone.Part])]], v => Text("angle", v[0]));
            if (track.Length > 0)
            {
                bones.Add($"\"{bone.Name}\": {{{track}}}");
            }
        }

        string events = string.Join(", ", move.Events.OrderBy(e => e.Time).Select(e => $"{{{Time(e.Time)}, \"name\": \"{e.Name}\"}}"));
        return $"\"{move.Name}\": {{\"bones\": {{\n{string.Join(",\n", bones)}}}{(events.Length > 0 ? $",\n\"events\": [{events}]" : "")}}}";
    }

    private static string Track(string name, double[] times, double tolerance, double[][] channels, Func<double[], string> write)
    {
        if (channels.All(c => c.All(v => Math.Abs(v) < 0.05)))
        {
            return "";
        }

        var keep = new SortedSet<int> { 0, times.Length - 1 };
        Split(0, times.Length - 1);
        IEnumerable<int> keys = channels.All(c => c.All(v => Math.Abs(v - c[0]) < 0.05)) ? [0, times.Length - 1] : keep;
        return $"\"{name}\": [" + string.Join(", ", keys.Select(i => $"{{{Time(times[i])}, {write([.. channels.Select(c => c[i])])}}}")) + "]";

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

    private static string Join(params string[] tracks) => string.Join(", ", tracks.Where(t => t.Length > 0));

    private static string Time(double t) => string.Create(CultureInfo.InvariantCulture, $"\"time\": {t:0.###}");

    private static string Text(string name, double v) => string.Create(CultureInfo.InvariantCulture, $"\"{name}\": {Math.Round(v, 2) + 0.0:0.##}");
}
