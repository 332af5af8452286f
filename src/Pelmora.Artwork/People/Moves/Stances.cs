#pragma warning disable format // A pose reads best as a few lines of angles.
namespace Pelmora.Artwork.People.Moves;

/// <summary>The poses that most moves of people start from, and short ways to change them.</summary>
internal static class Stances
{
    public static readonly Pose Stand = new() { NearArm = -21, NearForearm = -3, FarArm = 2, FarForearm = 28 };

    /// <summary>On the edge of a seat; where it ends fits the seats of all chairs and sofas.</summary>
    public static readonly Pose Sit = new()
    {
        X = -50, Y = 4, Torso = 1, Head = 1, NearArm = -6, NearForearm = 38, FarArm = 0, FarForearm = 36, Shadow = -1,
        Free = 1, NearThigh = 58, NearShank = -4, FarThigh = 76, FarShank = 0,
    };

    /// <summary>Down on the floor with the legs stretched out, one hand behind.</summary>
    public static readonly Pose Floor = Stand with
    {
        X = -18, Y = -72, Torso = 5, Head = -2, Free = 1, NearThigh = 76, NearShank = 64, FarThigh = 92,
        FarShank = 74, NearArm = -34, NearForearm = -6, FarArm = 20, FarForearm = 60,
    };

    /// <summary>Brings the near hand to a place, in pixels from the point between the feet, y up.</summary>
    public static Pose Near(this Pose pose, float x, float y)
    {
        (float arm, float forearm) = Body.Person.Reach(true, x, y);
        return pose with { NearArm = arm, NearForearm = forearm };
    }

    public static Pose Far(this Pose pose, float x, float y)
    {
        (float arm, float forearm) = Body.Person.Reach(false, x, y);
        return pose with { FarArm = arm, FarForearm = forearm };
    }

    /// <summary>The same pose some cells of the floor further on, where the figure looks; or further back.</summary>
    public static Pose Ahead(this Pose pose, float cells)
    {
        (float x, float y) = (cells * 31, cells * -15.5f);
        return pose with
        {
            X = pose.X + x, NearFootX = pose.NearFootX + x, FarFootX = pose.FarFootX + x,
            Y = pose.Y + y, NearFootY = pose.NearFootY + y, FarFootY = pose.FarFootY + y, Ground = pose.Ground + y,
        };
    }
}
