namespace Pelmora.Client;

/// <summary>
/// Lets a skirt follow the knees, so that it swings with a step and lies on the lap of somebody who sits. Its waist stays on the
/// torso; below, the picture is slanted and shortened.
/// </summary>
internal sealed class Skirt(SkeletonData skeleton)
{
    /// <summary>The height on the clothes' canvas at which a skirt is cut off its waistband.</summary>
    private const float Waist = 2.88f;

    /// <summary>Between the knees, in the set-up pose.</summary>
    private static readonly Vector2 rest = new(3.307f, 2.111f);

    private readonly int nearKnee = skeleton.FindBone("right lower leg");
    private readonly int farKnee = skeleton.FindBone("left lower leg");

    /// <param name="onTorso">From the canvas to the skeleton's space, for what is fixed to the torso.</param>
    public Matrix3x2 Hang(SkeletonPlayer pose, Matrix3x2 onTorso)
    {
        if (!Matrix3x2.Invert(onTorso, out Matrix3x2 toCanvas))
        {
            return onTorso;
        }

        Vector2 knees = Vector2.Transform((pose.Position(nearKnee) + pose.Position(farKnee)) / 2, toCanvas);
        float drop = Waist - rest.Y;

        // Cloth hangs over the knees, so it goes less far than they do.
        float slant = 0.85f * (rest.X - knees.X) / drop;
        float length = Math.Clamp(float.Lerp(1, (Waist - knees.Y) / drop, 0.7f), 0.5f, 1.05f);
        return new Matrix3x2(1, 0, slant, length, -slant * Waist, Waist * (1 - length)) * onTorso;
    }
}
