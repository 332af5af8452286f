using System.Globalization;
using System.Text;

namespace Pelmora.Artwork.People.Things;

/// <summary>
/// A thing with a movement of its own that people hold or ride. It is made of pictures on joints; each picture is drawn around its
/// joint. The first joints count from the upper left corner of the figure's canvas, so things hang on a body like clothes.
/// </summary>
internal sealed class Thing
{
    private const int Paper = 900;

    private readonly List<Joint> joints = [];
    private readonly List<Picture> pictures = [];

    /// <summary>A turning point. Places are told in the parent's space, y down; turns clockwise.</summary>
    public Joint Add(Joint? parent, float x, float y, float turn = 0)
    {
        var joint = new Joint("j" + joints.Count, parent, x, y, turn);
        joints.Add(joint);
        return joint;
    }

    /// <summary>
    /// Draws a picture in front of those that are there. Without keys it is always seen; with keys, as strongly as they say.
    /// </summary>
    public void Show(Joint joint, Action<SKCanvas> draw, params (float Time, float Alpha)[] seen) =>
        pictures.Add(new Picture(joint, draw, seen));

    /// <summary>The texture, its list in the skeletons' form, and the skeleton with its one movement "0".</summary>
    public (byte[] Png, string Atlas, string Skeleton) Make(string name)
    {
        var sheet = new SkeletonSheet();
        var slots = new StringBuilder();
        var skin = new StringBuilder();
        var fades = new StringBuilder();
        using var bitmap = new SKBitmap(new SKImageInfo(Paper, Paper));
        using var canvas = new SKCanvas(bitmap);
        for (int i = 0; i < pictures.Count; i++)
        {
            Picture picture = pictures[i];
            canvas.Clear(SKColors.Transparent);
            canvas.Save();
            canvas.Translate(Paper / 2f, Paper / 2f);
            picture.Draw(canvas);
            canvas.Restore();
            SKRectI used = sheet.Add("p" + i, bitmap);
            Comma(slots).Append(CultureInfo.InvariantCulture,
                $"{{\"name\": \"s{i}\", \"bone\": \"{picture.Joint.Name}\", \"attachment\": \"p{i}\"");
            slots.Append(picture.Seen.Length > 0 ? $", \"color\": \"{Alpha(picture.Seen[0].Alpha)}\"}}" : "}");
            Comma(skin)
                .Append(
                    CultureInfo.InvariantCulture,
                    $"\"s{i}\": {{\"p{i}\": {{\"x\": {used.MidX - (Paper / 2)}, \"y\": {(Paper / 2) - used.MidY}, "
                    + $"\"width\": {used.Width}, \"height\": {used.Height}}}}}");
            if (picture.Seen.Length > 0)
            {
                Comma(fades).Append(CultureInfo.InvariantCulture, $"\"s{i}\": {{\"color\": [").AppendJoin(", ", picture.Seen.Select(key =>
                    string.Create(CultureInfo.InvariantCulture, $"{{\"time\": {key.Time:0.###}, \"color\": \"{Alpha(key.Alpha)}\"}}")))
                    .Append("]}");
            }
        }

        var moves = new StringBuilder();
        foreach (Joint joint in joints.Where(joint => joint.Tracks.Count > 0))
        {
            Comma(moves).Append(CultureInfo.InvariantCulture, $"\"{joint.Name}\": {{{string.Join(", ", joint.Tracks)}}}");
        }

        string skeleton = "{\"skeleton\": {\"format\": 1},\n\"bones\": [{\"name\": \"root\"}, "
            + string.Join(", ", joints.Select(joint => joint.Write()))
            + "],\n\"slots\": [" + slots + "],\n\"skins\": {\"default\": {" + skin + "}},\n\"animations\": {\"0\": {\"bones\": {" + moves
            + "}, \"slots\": {" + fades + "}}}}\n";
        (byte[] png, string atlas) = sheet.Pack(name);
        return (png, atlas, skeleton);
    }

    private static string Alpha(float alpha) =>
        "FFFFFF" + ((int)MathF.Round(Math.Clamp(alpha, 0, 1) * 255)).ToString("X2", CultureInfo.InvariantCulture);

    private static StringBuilder Comma(StringBuilder text) => text.Length > 0 ? text.Append(", ") : text;

    private sealed record Picture(Joint Joint, Action<SKCanvas> Draw, (float Time, float Alpha)[] Seen);

    public sealed class Joint(string name, Joint? parent, float x, float y, float turn)
    {
        public string Name => name;

        public List<string> Tracks { get; } = [];

        /// <summary>Degrees, clockwise.</summary>
        public Joint Turn(params (float Time, float Degrees)[] keys) =>
            Track("rotate", keys.Select(k => (k.Time, Text("angle", -k.Degrees))));

        public Joint Move(params (float Time, float X, float Y)[] keys) =>
            Track("translate", keys.Select(k => (k.Time, Text("x", k.X) + ", " + Text("y", -k.Y))));

        public Joint Grow(params (float Time, float X, float Y)[] keys) =>
            Track("scale", keys.Select(k => (k.Time, Text("x", k.X) + ", " + Text("y", k.Y))));

        public string Write() => string.Create(
            CultureInfo.InvariantCulture,
            $"{{\"name\": \"{name}\", \"parent\": \"{parent?.Name ?? "root"}\", "
            + $"\"x\": {x:0.##}, \"y\": {(parent is null ? Pen.CanvasHeight - y : -y):0.##}, \"rotation\": {-turn:0.##}}}");

        private static string Text(string member, float value) =>
            string.Create(CultureInfo.InvariantCulture, $"\"{member}\": {value:0.##}");

        private Joint Track(string kind, IEnumerable<(float Time, string Value)> keys)
        {
            Tracks.Add($"\"{kind}\": [" + string.Join(", ", keys.Select(k =>
                string.Create(CultureInfo.InvariantCulture, $"{{\"time\": {k.Time:0.###}, {k.Value}, \"curve\": [0.35, 0, 0.65, 1]}}")))
                + "]");
            return this;
        }
    }
}
