using System.Collections.Frozen;

namespace Pelmora.Client;

/// <summary>
/// How a body is put together: containers that ride on bones, and in each of them one slot for each clothes category. All clothes
/// are drawn on one canvas over the figure in its set-up pose; a container's offset and angle undo that pose, so that a cut-out of
/// the canvas lies where it was drawn. Where something inside a container moves by itself, the container takes several rows.
/// A sheet needn't have the pieces "Shadow", "Lids", "Fever" and "Skirt", nor legs for shorts, nor hair "Pressed" by a hat or "Enclosed"
/// by a hood, nor trousers that fall "Over" the shoes; it only looks livelier with them.
/// </summary>
internal sealed class BodyPlan
{
    private readonly FrozenDictionary<string, int[]> slotsByCategory;
    private readonly FrozenDictionary<(string Category, string Container), int> slotsByPlace;

    private BodyPlan(string skeleton, Vector2 shift, Container[] containers)
    {
        Skeleton = new Lazy<SkeletonData>(() => ReadSkeleton(skeleton));
        Shift = shift;
        Containers = containers;
        Slots = [.. containers.SelectMany((container, index) =>
            container.Categories.Select(category => new Slot(category, container.Name, index)))];
        slotsByCategory = Slots.Select((slot, index) => (slot.Category, index))
            .GroupBy(entry => entry.Category, entry => entry.index).ToFrozenDictionary(group => group.Key, group => group.ToArray());
        slotsByPlace = Slots.Select((slot, index) => (slot, index))
            .ToFrozenDictionary(entry => (entry.slot.Category, entry.slot.Container), entry => entry.index);
    }

    /// <summary>The avatars', from back to front.</summary>
    public static BodyPlan Person { get; } = new("avatar", new Vector2(0, -0.15f),
    [
        new("Shadow", "shadow", -3.36f, -1.6f, 0, "Skin"),
        new("RootBack", null, -3.36f, -1.6f, 0, "AnimRootBack BackAura BottomAura Rev2BottomAura"),
        new("Ball", null, 0, 0, 0, "BallWalking"),
        new("Afloat", "right arm", 4.31f, -0.53f, 125.1f, "InHand") { Floats = true },
        new("BodyBack", "torso", -2.659f, 3.412f, -91.3f,
            "AnimBodyBack SwimmingCircle Neck BackAura Tail Wings Belt Broomstick Shorts SelfTop Top"),
        new("HeadBack", "head", -3.66f, 3.495f, -92.2f, "Ears Horns Hat Hair HatAura"),
        new("HeadBackPressed", "head", -3.66f, 3.495f, -92.2f, "Hair"),
        new("HeadBehindHat", "head", -3.66f, 3.495f, -92.2f, "Ears Horns"),
        new("BodyBackFrontHair", "torso", -2.659f, 3.412f, -91.3f, "Wings"),
        new("WristBack", "left arm", 0.36f, -4.855f, 53.03f,
            "Skin Top SelfTop SwimsuitTop SwimsuitFull InHand AnimInHand DrumSticks Pompons InHandGames Dumbbells"),
        new("BicepsBack", "left shoulder", 2.43f, -4.482f, 71.7f, "Skin Top SelfTop SwimsuitTop SwimsuitFull Neck"),
        new("FootBack", "left lower leg", 2.303f, -3.325f, 93.28f, "Skin Pants SwimsuitBottom Socks Shoes Skates SelfTop Top"),
        new("FootBackOver", "left lower leg", 2.303f, -3.325f, 93.28f, "Pants"),
        new("HipBack", "left upper leg", 3.03f, -3.11f, 98.44f, "Skin Pants Shorts SwimsuitBottom Socks Neck SelfTop SwimsuitFull Top"),
        new("FootFront", "right lower leg", 1.354f, -3.555f, 77.09f, "Skin Pants SwimsuitBottom Socks Shoes Skates SelfTop Top"),
        new("FootFrontOver", "right lower leg", 1.354f, -3.555f, 77.09f, "Pants"),
        new("HipFront", "right upper leg", 2.359f, -3.282f, 86.52f, "Skin Pants Shorts SwimsuitBottom Socks Neck SelfTop SwimsuitFull Top"),
        new("Body", "torso", -2.659f, 3.412f, -91.3f, "Skin Pants Shorts SwimsuitBottom"),
        new("Skirt", "torso", -2.659f, 3.412f, -91.3f, "Pants Shorts SwimsuitBottom") { Swings = true },
        new("Body", "torso", -2.659f, 3.412f, -91.3f, "Top SelfTop SwimsuitTop SwimsuitFull"),
        new("Skirt", "torso", -2.659f, 3.412f, -91.3f, "SelfTop SwimsuitFull") { Swings = true },
        new("Body", "torso", -2.659f, 3.412f, -91.3f, "Neck Belt Ramen Guitar NewsInHand SwimmingCircle"),
        new("Head", "head", -3.66f, 3.495f, -92.2f, "Skin Blush Sticker MouthLaught Fear Tears Eye EyesClosed"),
        new("Lids", "head", -3.66f, 3.495f, -92.2f, "Eye"),
        new("Head", "brows", -3.4f, -4.59f, 0, "Eyebrows"),
        new("Head", "head", -3.66f, 3.495f, -92.2f, "Glasses Hair"),
        new("HeadPressed", "head", -3.66f, 3.495f, -92.2f, "Hair"),
        new("HeadEnclosed", "head", -3.66f, 3.495f, -92.2f, "Hair"),
        new("Head", "mouth", -3.43f, -4.11f, 0, "Mouth"),
        new("Head", "head", -3.66f, 3.495f, -92.2f, "Hat Ears Horns") { SitsOnHair = true },
        new("Head", "head", -3.66f, 3.495f, -92.2f, "Mask HatAura Angry Snow"),
        new("WristFront", "right arm", 4.31f, -0.53f, 125.1f,
            "AnimInHandBack Skin Top SelfTop SwimsuitTop SwimsuitFull"),
        new("WristFront", "right arm", 4.31f, -0.53f, 125.1f, "InHand") { StaysUpright = true },
        new("WristFront", "right arm", 4.31f, -0.53f, 125.1f, "Fork DrumSticks Pompons InHandJob InHandHandwand"),
        new("BicepsFront", "right shoulder", 4.53f, -1.55f, 111.2f, "Skin Top SelfTop SwimsuitTop SwimsuitFull Neck"),
        new("BodyFront", "torso", -2.659f, 3.412f, -91.3f, "Top Neck"),
        new("HeadFront", "head", -3.66f, 3.495f, -92.2f, "Hat Mask"),
        new("RootFront", null, -3.36f, -1.6f, 0, "HandwandEffect BottomAura Snow"),
    ])
    { Folder = "Clothes", Kind = "player", PoseInterval = 0.02f };

    public static BodyPlan Pet { get; } = new("pet", new Vector2(-0.068f, -0.204f),
    [
        new("Shadow", "shadow", -2.5f, -1.85f, 0, "Skin"),
        new("Tail", "tail", 0.168f, 3.394f, -135.9f, "Skin Dirt"),
        new("HeadBack", "head", -3.213f, 2.439f, -89.121f, "Hat"),
        new("BicepsBack", "bicepsBack", 1.295f, -3.758f, 61.599f, "Skin Dirt"),
        new("WristBack", "wristBack", 0.799f, -3.811f, 58.41f, "Skin InHand Dirt"),
        new("HipBack", "hipBack", 1.836f, -3.055f, 80.063f, "Skin Dirt"),
        new("FootBack", "footBack", 2.128f, -2.693f, 90.748f, "Skin Dirt"),
        new("Body", "body", -2.066f, 2.714f, -93.593f, "Skin Neck Dirt Cleaning"),
        new("HipFront", "hipFront", 1.61f, -2.826f, 74.952f, "Skin Dirt"),
        new("FootFront", "footFront", 2.074f, -2.352f, 89.95801f, "Skin Dirt"),
        new("EarBack", "earBack", -3.881f, 2.466f, -85.98901f, "Skin Dirt"),
        new("Head", "head", -3.213f, 2.439f, -89.121f, "Skin"),
        new("Fever", "head", -3.213f, 2.439f, -89.121f, "Skin"),
        new("Lids", "head", -3.213f, 2.439f, -89.121f, "Skin"),
        new("Head", "head", -3.213f, 2.439f, -89.121f, "Glasses Hat Horns Dirt Cleaning"),
        new("EarFront", "earFront", -3.0f, 3.083f, -104.557f, "Skin Dirt"),
        new("BicepsFront", "bicepsFront", 3.28f, -1.843f, 98.866f, "Skin Dirt"),
        new("WristFront", "wristFront", 2.178f, -2.713f, 79.18101f, "InHand Skin Dirt Cleaning"),
    ])
    { Folder = "ClothesAnthroPets", Kind = "pet", PoseInterval = 0.016f };

    /// <summary>Where its clothes lie on the content server.</summary>
    public required string Folder { get; init; }

    /// <summary>Keeps the cached files of people and pets apart.</summary>
    public required string Kind { get; init; }

    /// <summary>The shortest time between two poses, in seconds.</summary>
    public required float PoseInterval { get; init; }

    /// <summary>Read with the first body of the kind and shared by all.</summary>
    public Lazy<SkeletonData> Skeleton { get; }

    /// <summary>Where the skeleton's origin hangs on the object.</summary>
    public Vector2 Shift { get; }

    public Container[] Containers { get; }

    /// <summary>In the order of drawing.</summary>
    public Slot[] Slots { get; }

    /// <summary>The slots in which a category shows its pieces; none for categories that only sort shop shelves.</summary>
    public ReadOnlySpan<int> SlotsOf(string category) => slotsByCategory.GetValueOrDefault(category);

    /// <summary>The number of a slot, or -1.</summary>
    public int Find(string category, string container) => slotsByPlace.GetValueOrDefault((category, container), -1);

    private static SkeletonData ReadSkeleton(string name)
    {
        using Stream file = typeof(BodyPlan).Assembly.GetManifestResourceStream($"Skeletons/{name}.json")
            ?? throw new InvalidOperationException($"the skeleton {name} isn't built in");
        using var reader = new StreamReader(file);
        return SkeletonData.Read(reader.ReadToEnd(), name) ?? throw new InvalidOperationException($"the skeleton {name} can't be read");
    }

    public readonly record struct Slot(string Category, string Container, int Joint);

    public sealed class Container(string name, string? bone, float x, float y, float angle, string categories)
    {
        public string Name => name;

        /// <summary>None stands still.</summary>
        public string? Bone => bone;

        /// <summary>It hangs from the waist and follows the knees.</summary>
        public bool Swings { get; init; }

        /// <summary>It hangs on a string from the hand, and always points up.</summary>
        public bool Floats { get; init; }

        /// <summary>It is held as by a hanging arm, also when the arm is raised.</summary>
        public bool StaysUpright { get; init; }

        /// <summary>It sits on the hair, and closer on a bald head.</summary>
        public bool SitsOnHair { get; init; }

        /// <summary>From a cut-out's canvas to the bone.</summary>
        public Matrix3x2 Place { get; } = Matrix3x2.CreateRotation(angle * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(x, y);

        public string[] Categories { get; } = categories.Split(' ');
    }
}
