namespace Pelmora.Engine;

/// <summary>A bone in its set-up pose; parents stand before their children. Lengths are in units, turns in degrees.</summary>
public sealed record BoneData(string Name, int Index, int Parent, float X, float Y, float Rotation, float ScaleX, float ScaleY);

/// <summary>A picture that a slot can show: where its middle lies in the bone's space, in units.</summary>
public sealed record AttachmentData(string Name, float X, float Y, float Rotation, float ScaleX, float ScaleY, float Width, float Height);

/// <summary>A place for pictures on a bone. Slots are drawn in their order.</summary>
public sealed record SlotData(string Name, int Bone, string? Attachment, Color Color)
{
    public Dictionary<string, AttachmentData> Attachments { get; } = new(StringComparer.Ordinal);
}

/// <summary>What all skeletons of one kind share: bones, slots and animations, read once from a text.</summary>
public sealed class SkeletonData
{
    private readonly Dictionary<string, int> bonesByName = new(StringComparer.Ordinal);
    private readonly Dictionary<string, SkeletonAnimation> animations;

    internal SkeletonData(List<BoneData> bones, List<SlotData> slots, Dictionary<string, SkeletonAnimation> animations)
    {
        Bones = [.. bones];
        Slots = [.. slots];
        this.animations = animations;
        foreach (BoneData bone in bones)
        {
            bonesByName[bone.Name] = bone.Index;
        }
    }

    public BoneData[] Bones { get; }

    public SlotData[] Slots { get; }

    public IReadOnlyDictionary<string, SkeletonAnimation> Animations => animations;

    /// <summary>Reads a skeleton text; null for a damaged one or one of another format, with a log line that names it.</summary>
    public static SkeletonData? Read(string text, string name) => SkeletonReader.Read(text, name);

    /// <summary>The place of a bone in <see cref="Bones"/>, or -1.</summary>
    public int FindBone(string name) => bonesByName.GetValueOrDefault(name, -1);

    public bool HasAnimation(string name) => animations.ContainsKey(name);
}
