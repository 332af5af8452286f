/*
 * Turns a JSON text into SkeletonData in one pass. Bones come first, then the slots that point at
 * them, then the animations that point at both, because names are resolved to list indexes on the
 * way. The helpers report bad content by throwing, and Read turns that into a log line and null,
 * so a skeleton is never handed out half read. No state is kept between calls.
 */
namespace Pelmora.Engine;

/// <summary>Reads skeleton texts: bones, slots, one set of attachments, animations with their events.</summary>
internal static class SkeletonReader
{
    private const int Format = 1;
    /// <summary>
    /// Factor from the text's pixels to units. Positions and sizes are multiplied by it; angles and
    /// scales are not.
    /// </summary>
    private const float Unit = 1 / Sprite.PixelsPerUnit;

    public static SkeletonData? Read(string text, string name)
    {
        try
        {
            Json root = Json.Parse(text);
            // A text without a format counts as format 0 and is refused before anything else in it
            // is read.
            int format = root.Find("skeleton", "format")?.Int ?? 0;
            if (format != Format)
            {
                Log.Warn($"the skeleton {name} has format {format}; only {Format} is read");
                return null;
            }

            List<BoneData> bones = Bones(root["bones"]);
            List<SlotData> slots = Slots(root, bones);
            var animations = new Dictionary<string, SkeletonAnimation>(StringComparer.Ordinal);
            if (root.Find("animations") is { } all)
            {
                foreach (string animation in all.Names)
                {
                    animations[animation] = Animation(animation, all[animation], bones, slots);
                }
            }

            return new SkeletonData(bones, slots, animations);
        }
        catch (Exception error)
            when (error is FormatException or KeyNotFoundException or InvalidOperationException or ArgumentException or OverflowException)
        {
            Log.Warn($"the skeleton {name} is damaged: {error.Message}");
            return null;
        }
    }

    private static List<BoneData> Bones(Json list)
    {
        var bones = new List<BoneData>();
        foreach (Json bone in list)
        {
            int parent = -1;
            if (bone.Find("parent") is { } above)
            {
                // Searches only the bones read so far, so a parent's index is always smaller than
                // its child's. SkeletonPlayer.Pose relies on that: it computes the world matrices
                // in one forward pass and needs the parent's to be ready. A bone that names itself
                // fails here too, as it isn't in the list yet.
                parent = bones.FindIndex(b => b.Name == above.Text);
                if (parent < 0)
                {
                    throw new FormatException($"the bone {bone["name"].Text} stands before its parent");
                }
            }

            bones.Add(new BoneData(
                bone["name"].Text,
                bones.Count,
                parent,
                Number(bone, "x") * Unit,
                Number(bone, "y") * Unit,
                Number(bone, "rotation"),
                Number(bone, "scaleX", 1),
                Number(bone, "scaleY", 1)));
        }

        return bones;
    }

    private static List<SlotData> Slots(Json root, List<BoneData> bones)
    {
        var slots = new List<SlotData>();
        if (root.Find("slots") is not { } list)
        {
            return slots;
        }

        foreach (Json slot in list)
        {
            int bone = IndexOf(bones, b => b.Name == slot["bone"].Text, "bone", slot["bone"].Text);
            slots.Add(new SlotData(
                slot["name"].Text,
                bone,
                slot.Find("attachment") is { IsNull: false } shown ? shown.Text : null,
                Color.Parse(slot.Find("color")?.Text) ?? Color.White));
        }

        // Only the skin named "default" is read. Its pictures go into the dictionaries of the
        // slots made above, so this has to follow that loop.
        if (root.Find("skins", "default") is { } skin)
        {
            foreach (string slot in skin.Names)
            {
                SlotData owner = slots[IndexOf(slots, s => s.Name == slot, "slot", slot)];
                Json pictures = skin[slot];
                foreach (string picture in pictures.Names)
                {
                    Json p = pictures[picture];
                    owner.Attachments[picture] = new AttachmentData(
                        picture,
                        Number(p, "x") * Unit,
                        Number(p, "y") * Unit,
                        Number(p, "rotation"),
                        Number(p, "scaleX", 1),
                        Number(p, "scaleY", 1),
                        Number(p, "width") * Unit,
                        Number(p, "height") * Unit);
                }
            }
        }

        return slots;
    }

    /// <summary>
    /// Length becomes the latest time found in the animation: with attachment keys up to 0.5 and a
    /// last event at 0.8, it is 0.8.
    /// </summary>
    private static SkeletonAnimation Animation(string name, Json source, List<BoneData> bones, List<SlotData> slots)
    {
        var animation = new SkeletonAnimation(name);
        float length = 0;
        if (source.Find("bones") is { } moved)
        {
            foreach (string bone in moved.Names)
            {
                int target = IndexOf(bones, b => b.Name == bone, "bone", bone);
                Json lines = moved[bone];
                // The callbacks fix how many values a key has and in which order: one for a turn,
                // two for a move or scale, four for a colour. SkeletonPlayer.Apply reads them by
                // the same positions.
                Add(animation.Rotations, lines.Find("rotate"), target, (key, values) => values.Add(Number(key, "angle")));
                Add(animation.Moves, lines.Find("translate"), target,
                    (key, values) => values.AddRange([Number(key, "x") * Unit, Number(key, "y") * Unit]));
                // A missing scale is 1, not 0, because the player multiplies it into the set-up
                // pose, while turns and moves are added.
                Add(animation.Scales, lines.Find("scale"), target,
                    (key, values) => values.AddRange([Number(key, "x", 1), Number(key, "y", 1)]));
            }
        }

        if (source.Find("slots") is { } changed)
        {
            foreach (string slot in changed.Names)
            {
                int target = IndexOf(slots, s => s.Name == slot, "slot", slot);
                Json lines = changed[slot];
                Add(animation.Colors, lines.Find("color"), target, (key, values) =>
                {
                    // Unlike a slot's own colour, which falls back to white, a colour key must
                    // hold a readable one.
                    Color color = Color.Parse(key["color"].Text) ?? throw new FormatException("this is no colour");
                    values.AddRange([color.R, color.G, color.B, color.A]);
                });
                if (lines.Find("attachment") is { Count: > 0 } shown)
                {
                    // A null name is kept as a value of its own: from that time on the slot shows
                    // nothing.
                    string?[] pictures = [.. shown.Select(key => key.Find("name") is { IsNull: false } picture ? picture.Text : null)];
                    var steps = new Steps<string?>(target, Times(shown), pictures);
                    animation.Attachments.Add(steps);
                    length = Math.Max(length, steps.End);
                }
            }
        }

        // The count is checked because Steps.End reads the last time, which an empty list doesn't
        // have.
        if (source.Find("drawOrder") is { Count: > 0 } order)
        {
            int[][] orders = [.. order.Select(key => DrawOrder(key.Find("slots"), slots))];
            // A drawing order concerns all slots at once, so the player doesn't read the target 0.
            animation.DrawOrder = new Steps<int[]>(0, Times(order), orders);
            length = Math.Max(length, animation.DrawOrder.End);
        }

        if (source.Find("events") is { } events)
        {
            // Events are sorted here rather than refused when out of order, and several may share
            // a time; those keep their order in the text. The player raises them in array order.
            animation.Events = [.. events.Select(key => (Number(key, "time"), key["name"].Text)).OrderBy(moment => moment.Item1)];
            length = Math.Max(length, animation.Events.Length > 0 ? animation.Events[^1].Time : 0);
        }

        foreach (Timeline line in animation.Rotations.Concat(animation.Moves).Concat(animation.Scales).Concat(animation.Colors))
        {
            length = Math.Max(length, line.End);
        }

        animation.Length = length;
        return animation;
    }

    /// <summary>
    /// Missing or empty keys add no line, so the set-up value stays. Otherwise the values of all
    /// keys go into one flat list, which is why read must append the same number for each key.
    /// </summary>
    private static void Add(List<Timeline> lines, Json? keys, int target, Action<Json, List<float>> read)
    {
        if (keys is not { Count: > 0 })
        {
            return;
        }

        var values = new List<float>();
        var curves = new List<KeyCurve>();
        foreach (Json key in keys)
        {
            read(key, values);
            curves.Add(key.Find("curve") switch
            {
                null => default,
                { IsArray: true } c => KeyCurve.Cubic(c[0].Float, c[1].Float, c[2].Float, c[3].Float),
                { Text: "stepped" } => KeyCurve.Stepped,
                var other => throw new FormatException($"no such curve: {other.Text}"),
            });
        }

        lines.Add(new Timeline(target, Times(keys), [.. values], [.. curves]));
    }

    /// <summary>
    /// Times must rise strictly, since Steps.At finds its key by binary search: 0, 0.5, 0.5 is
    /// refused. A missing time counts as 0.
    /// </summary>
    private static float[] Times(Json keys)
    {
        float[] times = [.. keys.Select(key => Number(key, "time"))];
        for (int i = 1; i < times.Length; i++)
        {
            if (times[i] <= times[i - 1])
            {
                throw new FormatException("the keys aren't in the order of time");
            }
        }

        return times;
    }

    /// <summary>
    /// A key without a slot list returns to the usual order. Otherwise the distinct indexes are
    /// counted, so leaving a slot out is refused: with three slots, 2, 0 gives only two.
    /// </summary>
    private static int[] DrawOrder(Json? names, List<SlotData> slots)
    {
        if (names is null)
        {
            return [.. Enumerable.Range(0, slots.Count)];
        }

        int[] order = [.. names.Select(name => IndexOf(slots, s => s.Name == name.Text, "slot", name.Text))];
        return order.Distinct().Count() == slots.Count ? order : throw new FormatException("a drawing order must name every slot once");
    }

    /// <summary>
    /// Finds the first match. An unknown name throws, which makes Read give up the whole skeleton.
    /// </summary>
    private static int IndexOf<T>(List<T> list, Predicate<T> match, string kind, string name)
    {
        int index = list.FindIndex(match);
        return index >= 0 ? index : throw new FormatException($"no {kind} \"{name}\"");
    }

    private static float Number(Json owner, string name, float otherwise = 0)
    {
        float value = owner.Find(name)?.Float ?? otherwise;
        // Infinity and NaN are stopped here; NaN would slip through the comparison in Times, and
        // either would spread through the bone matrices.
        return float.IsFinite(value) ? value : throw new FormatException($"{name} is no number");
    }
}
