namespace Pelmora.Artwork.People.Moves;

/// <summary>One animation: its length, what happens when, and the body's pose at any time.</summary>
public sealed class Move
{
    private readonly Func<float, Pose> pose;

    /// <summary>A movement that follows a rule, such as a walk.</summary>
    public Move(string name, float length, Func<float, Pose> pose)
    {
        Name = name;
        Length = length;
        this.pose = pose;
    }

    /// <summary>A movement from pose to pose. A loop ends with the pose that it begins with.</summary>
    public Move(string name, bool loop, params (float Time, Pose Pose)[] keys)
        : this(name, loop, 1, keys)
    {
    }

    /// <param name="looseness">How much loose parts drag behind: 0 for stiff moves, 1 as by nature.</param>
    public Move(string name, bool loop, float looseness, params (float Time, Pose Pose)[] keys)
    {
        Name = name;
        Length = keys[^1].Time;
        var timeline = new Timeline(keys, Length, loop);
        pose = time => timeline.At(time, looseness);
    }

    public string Name { get; }

    public float Length { get; }

    public List<(float Time, string Name)> Events { get; } = [];

    public Move Raise(float time, string name)
    {
        Events.Add((time, name));
        return this;
    }

    /// <summary>Raises an event with the last picture, for moves after which the game goes on with another one.</summary>
    public Move End(string name) => Raise(Length, name);

    /// <summary>The same with something that runs alongside by a rule of its own, such as a mouth that speaks.</summary>
    public Move With(Func<Pose, float, Pose> change) => new(Name, Length, time => change(pose(time), time));

    public Pose At(float time) => pose(time);
}
