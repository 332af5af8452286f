/*
 * Holds two skeletons, Person and Pet, as bones that are looked up by Part. The constructor works
 * out each bone's place and angle in the set-up pose from one table row and the canvas's corner;
 * the parent is only passed on, and its place plays no role in the sum. The constructor is
 * private, so these two rigs are built once and shared. The torso and both thighs have no parent,
 * so each starts a chain of its own.
 */
namespace Pelmora.Artwork.People.Moves;

/// <summary>
/// The bones of a body. Where they stand follows from how the game hangs clothes on them: a cut-out's corner lies at a
/// fixed offset and angle from its bone, and in the set-up pose all corners must meet in the canvas's corner.
/// </summary>
public sealed class Rig
{
    private readonly Dictionary<Part, Bone> bones;

    private Rig(
        double cornerX, double cornerY, params (Part Part, string Name, Part? Parent, double OffsetX, double OffsetY, double Angle)[] hung)
    {
        // ToDictionary throws when a part is listed twice, and since the rigs are static, the
        // whole type would then fail to initialise.
        bones = hung.ToDictionary(h => h.Part, h =>
        {
            double a = -h.Angle * Math.PI / 180;
            // The offset is turned by the negated angle, scaled by 100 and taken from the corner.
            // Person's brows have angle 0 and offset (-3.4, -4.59), which gives (-340, -459) and
            // puts the bone at (4, 299).
            double x = ((h.OffsetX * Math.Cos(a)) - (h.OffsetY * Math.Sin(a))) * 100;
            double y = ((h.OffsetX * Math.Sin(a)) + (h.OffsetY * Math.Cos(a))) * 100;
            return new Bone(h.Part, h.Name, h.Parent, cornerX - x, cornerY - y, -h.Angle);
        });
    }

    public static Rig Person { get; } = new(-336, -160,
        (Part.Torso, "torso", null, -2.659, 3.412, -91.3),
        (Part.Head, "head", Part.Torso, -3.66, 3.495, -92.2),
        (Part.NearArm, "right shoulder", Part.Torso, 4.53, -1.55, 111.2),
        (Part.NearForearm, "right arm", Part.NearArm, 4.31, -0.53, 125.1),
        (Part.FarArm, "left shoulder", Part.Torso, 2.43, -4.482, 71.7),
        (Part.FarForearm, "left arm", Part.FarArm, 0.36, -4.855, 53.03),
        (Part.NearThigh, "right upper leg", null, 2.359, -3.282, 86.52),
        (Part.NearShank, "right lower leg", Part.NearThigh, 1.354, -3.555, 77.09),
        (Part.FarThigh, "left upper leg", null, 3.03, -3.11, 98.44),
        (Part.FarShank, "left lower leg", Part.FarThigh, 2.303, -3.325, 93.28),
        (Part.Brows, "brows", Part.Head, -3.4, -4.59, 0),
        (Part.Mouth, "mouth", Part.Head, -3.43, -4.11, 0));

    public static Rig Pet { get; } = new(-250, -185,
        (Part.Torso, "body", null, -2.066, 2.714, -93.593),
        (Part.Head, "head", Part.Torso, -3.213, 2.439, -89.121),
        (Part.NearEar, "earFront", Part.Head, -3.0, 3.083, -104.557),
        (Part.FarEar, "earBack", Part.Head, -3.881, 2.466, -85.98901),
        (Part.Tail, "tail", Part.Torso, 0.168, 3.394, -135.9),
        (Part.NearArm, "bicepsFront", Part.Torso, 3.28, -1.843, 98.866),
        (Part.NearForearm, "wristFront", Part.NearArm, 2.178, -2.713, 79.18101),
        (Part.FarArm, "bicepsBack", Part.Torso, 1.295, -3.758, 61.599),
        (Part.FarForearm, "wristBack", Part.FarArm, 0.799, -3.811, 58.41),
        (Part.NearThigh, "hipFront", null, 1.61, -2.826, 74.952),
        (Part.NearShank, "footFront", Part.NearThigh, 2.074, -2.352, 89.95801),
        (Part.FarThigh, "hipBack", null, 1.836, -3.055, 80.063),
        (Part.FarShank, "footBack", Part.FarThigh, 2.128, -2.693, 90.748));

    public IEnumerable<Bone> Bones => bones.Values;

    /// <summary>
    /// Throws for a part that this body lacks: Person has no tail or ears, Pet no brows or mouth.
    /// Ask Has first when it may be either.
    /// </summary>
    public Bone this[Part part] => bones[part];

    public bool Has(Part part) => bones.ContainsKey(part);
}
