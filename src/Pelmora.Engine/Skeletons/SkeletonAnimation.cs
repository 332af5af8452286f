namespace Pelmora.Engine;

/// <summary>One movement of a skeleton, relative to its set-up pose.</summary>
public sealed class SkeletonAnimation
{
    internal SkeletonAnimation(string name) => Name = name;

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length { get; internal set; }

    /// <summary>Named moments in their order.</summary>
    public (float Time, string Name)[] Events { get; internal set; } = [];

    internal List<Timeline> Rotations { get; } = [];

    internal List<Timeline> Moves { get; } = [];

    internal List<Timeline> Scales { get; } = [];

    internal List<Timeline> Colors { get; } = [];

    internal List<Steps<string?>> Attachments { get; } = [];

    internal Steps<int[]>? DrawOrder { get; set; }
}
