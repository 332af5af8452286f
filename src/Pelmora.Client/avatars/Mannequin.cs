using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>A body that clothes hang on: a skeleton that moves, and the slots that ride on it.</summary>
internal sealed class Mannequin
{
    /// <summary>Closed eyes and a laughing mouth lie over the usual ones, which would show through.</summary>
    private static readonly (string Cover, string Covered)[] covers = [("EyesClosed", "Eye"), ("MouthLaught", "Mouth")];

    private readonly BodyPlan plan;
    private readonly int[] bones;
    private readonly int head;
    private readonly HashSet<string> moving = new(StringComparer.Ordinal);
    private readonly List<PuppetSlot> limbs = [];

    public Mannequin(SceneObject owner, BodyPlan plan)
    {
        this.plan = plan;
        SkeletonData data = plan.Skeleton.Value;
        Skeleton = new SkeletonPlayer(data) { DefaultMix = 0.2f };
        bones = [.. plan.Containers.Select(container => container.Bone is { } bone ? data.FindBone(bone) : -1)];
        head = data.FindBone("head");
        Picture = owner.Add<Puppet>();
        Picture.SortingLayer = "Objects";
        foreach (BodyPlan.Slot slot in plan.Slots)
        {
            Picture.AddSlot(slot.Joint);
        }

        // What rides on no bone stands still, unless its owner moves it.
        for (int i = 0; i < bones.Length; i++)
        {
            Picture.Joints[i] = Placed(plan.Containers[i].Place);
        }

        Picture.SetBounds(new Vector2(-4.2f, -2), new Vector2(4.2f, 6));
        Pose();
    }

    public Puppet Picture { get; }

    public SkeletonPlayer Skeleton { get; }

    /// <summary>The height of the neck; plates and bubbles float above it.</summary>
    public float HeadHeight => head < 0 ? 0 : Skeleton.Position(head).Y;

    public PuppetSlot? this[string category, string container] =>
        plan.Find(category, container) is >= 0 and var slot ? Picture.Slots[slot] : null;

    public bool Shows(string category)
    {
        foreach (int slot in plan.SlotsOf(category))
        {
            if (Picture.Slots[slot] is { Sprite: not null } or { Limb: not null })
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Lets time pass. Nobody sees what stands outside the view, so that isn't posed.</summary>
    public void Advance(float seconds, bool isSeen)
    {
        Skeleton.Advance(seconds, isSeen);
        foreach (PuppetSlot slot in limbs)
        {
            slot.Limb?.Player.Advance(seconds, isSeen);
        }

        if (isSeen)
        {
            Pose();
        }
    }

    /// <summary>Puts the containers where their bones are.</summary>
    public void Pose()
    {
        Matrix3x2[] joints = Picture.Joints;
        for (int i = 0; i < bones.Length; i++)
        {
            if (bones[i] >= 0)
            {
                joints[i] = Placed(plan.Containers[i].Place * Skeleton.World(bones[i]));
            }
        }
    }

    /// <summary>Shows a sheet's pieces in the slots of a category; each piece is named after its container.</summary>
    public void Show(string category, Atlas atlas, XElement list, bool playOnce = false)
    {
        foreach (XElement piece in list.Elements("SubTexture"))
        {
            string name = (string?)piece.Attribute("name") ?? "";
            if (name.Length <= 4 || this[category, name[..^4]] is not { } slot || !atlas.TryGet(name, out Sprite? sprite))
            {
                continue;
            }

            slot.Sprite = sprite;
            if (int.TryParse((string?)piece.Attribute("framerate"), out int framerate) && framerate > 0)
            {
                moving.Add(category);
                Juggler.instance.add(new JugglerData(slot, atlas, name, framerate, "") { loop = !playOnce && piece.Attribute("loop") is null });
            }
        }

        Cover();
    }

    /// <summary>Hangs a thing with bones of its own into a slot.</summary>
    public void Hang(string category, string container, PuppetLimb limb)
    {
        if (this[category, container] is { } slot)
        {
            slot.Limb = limb;
            limbs.Add(slot);
        }
    }

    /// <summary>Empties the slots of a category and gives them their own colours back.</summary>
    public void Clear(string category)
    {
        bool moves = moving.Remove(category);
        foreach (int index in plan.SlotsOf(category))
        {
            PuppetSlot slot = Picture.Slots[index];
            if (moves)
            {
                Juggler.instance.purge(slot);
            }

            if (slot.Limb is not null)
            {
                slot.Limb = null;
                limbs.Remove(slot);
            }

            slot.Sprite = null;
            slot.Shift = ColorShift.Neutral;
        }

        Cover();
    }

    public void Colour(string category, Func<ColorShift, ColorShift> change)
    {
        foreach (int slot in plan.SlotsOf(category))
        {
            Picture.Slots[slot].Shift = change(Picture.Slots[slot].Shift);
        }
    }

    /// <summary>Ends the frame animations; the pictures go with their owner.</summary>
    public void Destroy()
    {
        foreach (string category in moving)
        {
            foreach (int slot in plan.SlotsOf(category))
            {
                Juggler.instance.purge(Picture.Slots[slot]);
            }
        }

        moving.Clear();
    }

    private Matrix3x2 Placed(Matrix3x2 place)
    {
        place.Translation += plan.Shift;
        return place;
    }

    private void Cover()
    {
        foreach ((string cover, string covered) in covers)
        {
            if (this[covered, "Head"] is { } slot)
            {
                slot.IsHidden = this[cover, "Head"]!.Sprite is not null;
            }
        }
    }
}
