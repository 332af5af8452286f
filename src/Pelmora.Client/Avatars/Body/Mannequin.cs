using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>A body that clothes hang on: a skeleton that moves, and the slots that ride on it.</summary>
internal sealed class Mannequin
{
    /// <summary>How far a hanging arm is turned from the pose in which clothes are drawn.</summary>
    private const float Hanging = 35.1f * MathF.PI / 180;

    /// <summary>What movements and actions put into the hands.</summary>
    private static readonly string[] tools =
    [
        "Ramen", "Fork", "Guitar", "Dumbbells", "DrumSticks", "Pompons", "NewsInHand", "InHandGames", "InHandJob", "InHandHandwand",
        "AnimInHand", "AnimInHandBack",
    ];

    /// <summary>The near hand on the canvas on which all clothes are drawn.</summary>
    private static readonly Vector2 fist = new(2.625f, 2.8f);

    /// <summary>From the outline of hair to that of a bald head, on the same canvas.</summary>
    private static readonly Matrix3x2 skull = Matrix3x2.CreateScale(0.87f, new Vector2(3.38f, 4.3f));

    private readonly int[] bones;
    private readonly int head;
    private readonly HashSet<string> moving = new(StringComparer.Ordinal);
    private readonly Dictionary<string, float> tones = new(StringComparer.Ordinal);
    private readonly List<PuppetSlot> limbs = [];
    private readonly Face face;
    private readonly Skirt skirt;
    private bool hasHairOnTop;

    /// <summary>Each body breathes at a slightly different pace, so that a crowd doesn't move in step.</summary>
    private readonly float breath = 0.85f + (0.3f * Chance.Looks.NextSingle());

    public Mannequin(SceneObject owner, BodyPlan plan)
    {
        Plan = plan;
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
        face = new Face(this);
        skirt = new Skirt(data);
        Pose();
    }

    public BodyPlan Plan { get; }

    public Puppet Picture { get; }

    public SkeletonPlayer Skeleton { get; }

    /// <summary>The movement needs the hands, though nothing is put on them for it.</summary>
    public bool HasHandwork
    {
        get;
        set
        {
            field = value;
            FreeHands();
        }
    }

    /// <summary>The height of the neck; plates and bubbles float above it.</summary>
    public float HeadHeight => head < 0 ? 0 : Skeleton.Position(head).Y;

    /// <summary>The hat covers the top of the head.</summary>
    public bool HasHeavyHat { get; private set; }

    /// <summary>It goes round the whole head, like a helmet.</summary>
    public bool HasClosedHat { get; private set; }

    public PuppetSlot? this[string category, string container] =>
        Plan.Find(category, container) is >= 0 and var slot ? Picture.Slots[slot] : null;

    public bool Shows(string category)
    {
        foreach (int slot in Plan.SlotsOf(category))
        {
            if (Picture.Slots[slot] is { Sprite: not null } or { Limb: not null })
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The corners of the box around a category's pictures, as the body stands now; null if it shows none.</summary>
    public (Vector2 From, Vector2 To)? Extent(string category)
    {
        // A hat has only just decided how it sits.
        Pose();
        (Vector2 From, Vector2 To)? box = null;
        foreach (int index in Plan.SlotsOf(category))
        {
            PuppetSlot slot = Picture.Slots[index];
            for (int corner = 0; slot.Sprite is { } sprite && corner < 4; corner++)
            {
                Vector2 point = Vector2.Transform((new Vector2(corner % 2, corner / 2) - sprite.Pivot) * sprite.Units,
                    Picture.Joints[slot.Joint]);
                box = (Vector2.Min(box?.From ?? point, point), Vector2.Max(box?.To ?? point, point));
            }
        }

        return box;
    }

    /// <summary>How light the colour is in which a category's item was drawn; 0 when its sheet doesn't tell.</summary>
    public float ToneOf(string category) => tones.GetValueOrDefault(category);

    /// <summary>Advances the animations. Bodies outside the view aren't posed.</summary>
    public void Advance(float seconds, bool isSeen)
    {
        Skeleton.Speed = Skeleton.Current?.Name == "stay" ? breath : 1;
        Skeleton.Advance(seconds, isSeen);
        foreach (PuppetSlot slot in limbs)
        {
            slot.Limb?.Player.Advance(seconds, isSeen);
        }

        if (isSeen)
        {
            face.Advance(seconds);
            Pose();
        }
    }

    /// <summary>Puts the containers where their bones are.</summary>
    public void Pose()
    {
        Matrix3x2[] joints = Picture.Joints;
        bool isBare = !hasHairOnTop && !HasHeavyHat;
        for (int i = 0; i < bones.Length; i++)
        {
            if (bones[i] >= 0)
            {
                BodyPlan.Container container = Plan.Containers[i];
                Matrix3x2 place = container.Place * Skeleton.World(bones[i]);
                place = container.Swings ? skirt.Hang(Skeleton, place) : container.SitsOnHair && isBare ? skull * place : place;
                place = container.StaysUpright ? Upright(place) : place;
                joints[i] = Placed(container.Floats ? Matrix3x2.CreateTranslation(Vector2.Transform(fist, place) - fist) : place);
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
            if (name == "Head.png" && this[category, "HeadBehindHat"] is { } behind)
            {
                behind.Sprite = sprite;
            }

            if (int.TryParse((string?)piece.Attribute("tone"), out int tone))
            {
                tones[category] = tone / 255f;
            }

            HasHeavyHat |= piece.Attribute("presses") is not null;
            hasHairOnTop |= category == "Hair" && name == "Head.png" && piece.Attribute("bare") is null;
            HasClosedHat |= piece.Attribute("encloses") is not null;
            if (int.TryParse((string?)piece.Attribute("framerate"), out int framerate) && framerate > 0)
            {
                moving.Add(category);
                Juggler.instance.add(
                    new JugglerData(slot, atlas, name, framerate, "") { loop = !playOnce && piece.Attribute("loop") is null });
            }
        }

        face.Refresh();
        FreeHands();
    }

    /// <summary>Hangs a thing with bones of its own into a slot.</summary>
    public void Hang(string category, string container, PuppetLimb limb)
    {
        if (this[category, container] is { } slot)
        {
            slot.Limb = limb;
            limbs.Add(slot);
            FreeHands();
        }
    }

    /// <summary>Empties the slots of a category and gives them their own colours back.</summary>
    public void Clear(string category)
    {
        bool moves = moving.Remove(category);
        tones.Remove(category);
        HasHeavyHat &= category != "Hat";
        HasClosedHat &= category != "Hat";
        hasHairOnTop &= category != "Hair";
        foreach (int index in Plan.SlotsOf(category))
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

        face.Refresh();
        FreeHands();
    }

    public void Recolor(string category, Func<ColorShift, ColorShift> change)
    {
        foreach (int slot in Plan.SlotsOf(category))
        {
            Picture.Slots[slot].Shift = change(Picture.Slots[slot].Shift);
        }
    }

    /// <summary>Ends the frame animations; the pictures go with their owner.</summary>
    public void Destroy()
    {
        foreach (string category in moving)
        {
            foreach (int slot in Plan.SlotsOf(category))
            {
                Juggler.instance?.purge(Picture.Slots[slot]);
            }
        }

        moving.Clear();
    }

    /// <summary>The handbag is put aside while one eats; it stays in the look.</summary>
    private void FreeHands()
    {
        bool isBusy = HasHandwork || Array.Exists(tools, Shows);
        foreach (int slot in Plan.SlotsOf("InHand"))
        {
            Picture.Slots[slot].IsHidden = isBusy;
        }
    }

    /// <summary>Bags hang down and umbrellas point up wherever the fist is; they only sway a little.</summary>
    private static Matrix3x2 Upright(Matrix3x2 place)
    {
        float turn = MathF.Atan2(place.M12, place.M11);
        float sway = 0.35f * MathF.Sin(turn - Hanging);
        return place * Matrix3x2.CreateRotation(Hanging + sway - turn, Vector2.Transform(fist, place));
    }

    private Matrix3x2 Placed(Matrix3x2 place)
    {
        place.Translation += Plan.Shift;
        return place;
    }
}
