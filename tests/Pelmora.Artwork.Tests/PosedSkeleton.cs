/*
 * Works out where the bones of a skeleton are at a given moment, from the skeleton's JSON text
 * alone. At walks through the bones in the order of the text, adds to each set-up value what Key
 * reads from the animation's tracks, and turns the result into the space of the parent. Length
 * tells how far the time of an animation reaches. The parsed text is only read, so calls don't
 * influence each other and may come in any order.
 */
using System.Text.Json;

namespace Pelmora.Artwork.Tests;

/// <summary>A skeleton text, posed at any time of any of its animations.</summary>
public sealed class PosedSkeleton(string text)
{
    private readonly JsonElement root = JsonDocument.Parse(text).RootElement;

    /// <summary>
    /// Position in the skeleton's space, and the rotation in degrees, already summed up over the
    /// parents.
    /// </summary>
    public readonly record struct Place(double X, double Y, double Rotation);

    public IEnumerable<string> Animations => root.GetProperty("animations").EnumerateObject().Select(a => a.Name);

    /// <summary>
    /// The latest time of any bone key or event. The event time is appended to the key times, so
    /// Max also has a value when no bone has keys.
    /// </summary>
    public double Length(string animation)
    {
        JsonElement move = root.GetProperty("animations").GetProperty(animation);
        double end =
            move.TryGetProperty("events", out JsonElement events) ? events.EnumerateArray().Max(e => e.GetProperty("time").GetDouble()) : 0;
        return move.GetProperty("bones")
            .EnumerateObject().SelectMany(b => b.Value.EnumerateObject()).SelectMany(t => t.Value.EnumerateArray())
            .Select(k => k.GetProperty("time").GetDouble()).Append(end).Max();
    }

    /// <summary>Where every bone is, in pixels from the skeleton's origin. No animation: the set-up pose.</summary>
    public Dictionary<string, Place> At(string? animation, double time)
    {
        var places = new Dictionary<string, Place>();
        // A parent must be listed before its children, since its place is looked up among those
        // already worked out; otherwise the lookup throws.
        foreach (JsonElement bone in root.GetProperty("bones").EnumerateArray())
        {
            string name = bone.GetProperty("name").GetString()!;
            double x = Number(bone, "x") + Key(animation, name, "translate", "x", time);
            double y = Number(bone, "y") + Key(animation, name, "translate", "y", time);
            double rotation = Number(bone, "rotation") + Key(animation, name, "rotate", "angle", time);
            Place parent = bone.TryGetProperty("parent", out JsonElement p) ? places[p.GetString()!] : default;
            // Turns the bone's offset by the parent's rotation. With the parent at (10, 0) turned
            // by 90 degrees, an offset of (5, 0) ends at (10, 5). A bone without a parent starts
            // from zero.
            double a = parent.Rotation * Math.PI / 180;
            places[name] = new Place(
                parent.X + (x * Math.Cos(a)) - (y * Math.Sin(a)),
                parent.Y + (x * Math.Sin(a)) + (y * Math.Cos(a)), parent.Rotation + rotation);
        }

        return places;
    }

    /// <summary>
    /// The value of one track at a time, interpolated in a straight line between neighbouring keys.
    /// Without an animation or track it is 0, which leaves the set-up pose as it is. Keys must be
    /// in order of time.
    /// </summary>
    private double Key(string? animation, string bone, string track, string member, double time)
    {
        if (animation is null
            || !root.GetProperty("animations").GetProperty(animation).GetProperty("bones").TryGetProperty(bone, out JsonElement tracks)
            || !tracks.TryGetProperty(track, out JsonElement keys))
        {
            return 0;
        }

        JsonElement before = keys[0];
        foreach (JsonElement key in keys.EnumerateArray())
        {
            double end = Number(key, "time");
            if (end > time)
            {
                double start = Number(before, "time");
                // With keys 10 at time 0 and 30 at time 2, time 0.5 gives k = 0.25 and the value
                // 15. Before the first key, both ends are the same key, so k is 0 and its value
                // holds.
                double k = end > start ? Math.Clamp((time - start) / (end - start), 0, 1) : 0;
                return Number(before, member) + ((Number(key, member) - Number(before, member)) * k);
            }

            before = key;
        }

        // After the last key its value stays.
        return Number(before, member);
    }

    /// <summary>
    /// A member left out of the text counts as 0.
    /// </summary>
    private static double Number(JsonElement e, string name) => e.TryGetProperty(name, out JsonElement v) ? v.GetDouble() : 0;
}
