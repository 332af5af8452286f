namespace Pelmora.Engine;

/// <summary>
/// One living skeleton: plays an animation, blends it in from the pose before, raises its events, and knows where every bone stands.
/// </summary>
public sealed class SkeletonPlayer
{
    private const int MostLoops = 16;

    private readonly Local[] locals;
    private readonly Local[] before;
    private readonly Matrix3x2[] worlds;
    private readonly string?[] attachments;
    private readonly Color[] colors;
    private readonly int[] usualOrder;
    private readonly Dictionary<(string From, string To), float> pairMixes = [];
    private float mixLength;
    private float mixTime;
    private bool fresh;

    public SkeletonPlayer(SkeletonData data)
    {
        Data = data;
        locals = new Local[data.Bones.Length];
        before = new Local[data.Bones.Length];
        worlds = new Matrix3x2[data.Bones.Length];
        attachments = new string?[data.Slots.Length];
        colors = new Color[data.Slots.Length];
        usualOrder = [.. Enumerable.Range(0, data.Slots.Length)];
        DrawOrder = usualOrder;
        Pose();
    }

    public SkeletonData Data { get; }

    /// <summary>The animation that was set last; a finished one stays and keeps its last pose.</summary>
    public SkeletonAnimation? Current { get; private set; }

    public bool Loop { get; private set; }

    /// <summary>Seconds within the animation.</summary>
    public float Time { get; private set; }

    /// <summary>A one-shot that has reached its end.</summary>
    public bool IsComplete { get; private set; }

    public float Speed { get; set; } = 1;

    /// <summary>Seconds in which a new animation is blended in.</summary>
    public float DefaultMix { get; set; }

    /// <summary>Raised with the event's name, in the order of time, once a loop.</summary>
    public Signal<string> Event { get; } = new();

    /// <summary>Slots in the order in which they are drawn now.</summary>
    public int[] DrawOrder { get; private set; }

    public void SetMix(string from, string to, float seconds) => pairMixes[(from, to)] = seconds;

    /// <summary>Starts an animation from its beginning. False, and nothing changes, when there is none of that name.</summary>
    public bool Play(string name, bool loop)
    {
        if (!Data.Animations.TryGetValue(name, out SkeletonAnimation? next))
        {
            return false;
        }

        mixLength = Current is null ? 0 : pairMixes.GetValueOrDefault((Current.Name, name), DefaultMix);
        mixTime = 0;
        locals.CopyTo(before, 0);
        Current = next;
        Loop = loop;
        Time = 0;
        IsComplete = false;
        fresh = true;
        return true;
    }

    /// <summary>Advances the animation, and computes the new pose if it is seen. Its events may start another animation.</summary>
    public void Advance(float seconds, bool isSeen = true)
    {
        if (Current is null)
        {
            return;
        }

        mixTime += seconds;
        MoveOn(seconds * Speed);
        if (isSeen)
        {
            Pose();
        }
    }

    public Matrix3x2 World(int bone) => worlds[bone];

    public Vector2 Position(int bone) => worlds[bone].Translation;

    /// <summary>Degrees in the skeleton's space.</summary>
    public float Rotation(int bone) => MathF.Atan2(worlds[bone].M12, worlds[bone].M11) * (180 / MathF.PI);

    /// <summary>What a slot shows now.</summary>
    public AttachmentData? Shown(int slot) =>
        attachments[slot] is { } name ? Data.Slots[slot].Attachments.GetValueOrDefault(name) : null;

    public Color SlotColor(int slot) => colors[slot];

    private void MoveOn(float seconds)
    {
        SkeletonAnimation animation = Current!;
        float from = Time;
        bool first = fresh;
        fresh = false;
        while (true)
        {
            float to = from + seconds;
            bool wraps = Loop && animation.Length > 0 && to >= animation.Length;
            float end = Loop && !wraps ? to : Math.Min(to, animation.Length);
            Time = end;
            foreach ((float time, string name) in animation.Events)
            {
                if ((time > from || (first && time == from)) && time <= end)
                {
                    Event.Raise(name);
                    if (Current != animation || fresh)
                    {
                        return;
                    }
                }
            }

            if (!wraps)
            {
                IsComplete = !Loop && end >= animation.Length;
                return;
            }

            // Skips whole rounds, so that a very short animation doesn't take long.
            seconds = to - animation.Length;
            seconds = seconds > animation.Length * MostLoops ? seconds % animation.Length : seconds;
            from = 0;
            first = true;
            Time = 0;
        }
    }

    private void Pose()
    {
        BoneData[] bones = Data.Bones;
        for (int i = 0; i < bones.Length; i++)
        {
            BoneData bone = bones[i];
            locals[i] = new Local(bone.X, bone.Y, bone.Rotation, bone.ScaleX, bone.ScaleY);
        }

        for (int i = 0; i < colors.Length; i++)
        {
            attachments[i] = Data.Slots[i].Attachment;
            colors[i] = Data.Slots[i].Color;
        }

        DrawOrder = usualOrder;
        if (Current is { } animation)
        {
            Apply(animation);
            if (mixTime < mixLength)
            {
                Mix(mixTime / mixLength);
            }
        }

        for (int i = 0; i < bones.Length; i++)
        {
            ref Local local = ref locals[i];
            (float sin, float cos) = MathF.SinCos(local.Rotation * (MathF.PI / 180));
            var matrix = new Matrix3x2(cos * local.ScaleX, sin * local.ScaleX, -sin * local.ScaleY, cos * local.ScaleY, local.X, local.Y);
            worlds[i] = bones[i].Parent < 0 ? matrix : matrix * worlds[bones[i].Parent];
        }
    }

    private void Apply(SkeletonAnimation animation)
    {
        Span<float> value = stackalloc float[4];
        foreach (Timeline line in animation.Rotations)
        {
            line.At(Time, value);
            locals[line.Target].Rotation += value[0];
        }

        foreach (Timeline line in animation.Moves)
        {
            line.At(Time, value);
            locals[line.Target].X += value[0];
            locals[line.Target].Y += value[1];
        }

        foreach (Timeline line in animation.Scales)
        {
            line.At(Time, value);
            locals[line.Target].ScaleX *= value[0];
            locals[line.Target].ScaleY *= value[1];
        }

        foreach (Timeline line in animation.Colors)
        {
            line.At(Time, value);
            colors[line.Target] = new Color(value[0], value[1], value[2], value[3]);
        }

        foreach (Steps<string?> line in animation.Attachments)
        {
            if (line.At(Time, out string? picture))
            {
                attachments[line.Target] = picture;
            }
        }

        if (animation.DrawOrder is { } order && order.At(Time, out int[] slots))
        {
            DrawOrder = slots;
        }
    }

    private void Mix(float part)
    {
        for (int i = 0; i < locals.Length; i++)
        {
            ref Local to = ref locals[i];
            Local from = before[i];

            // The shorter way round, so that a full turn in one of the two doesn't spin the limb.
            float turn = MathF.IEEERemainder(to.Rotation - from.Rotation, 360);
            to = new Local(
                from.X + ((to.X - from.X) * part),
                from.Y + ((to.Y - from.Y) * part),
                from.Rotation + (turn * part),
                from.ScaleX + ((to.ScaleX - from.ScaleX) * part),
                from.ScaleY + ((to.ScaleY - from.ScaleY) * part));
        }
    }

    private record struct Local(float X, float Y, float Rotation, float ScaleX, float ScaleY);
}
