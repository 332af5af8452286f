namespace Pelmora.Engine;

/// <summary>
/// A jointed figure of many pictures that is drawn as one thing: a table of slots, each on a joint. Whoever moves the figure writes
/// <see cref="Joints"/>. The same puppet stands in the world and in windows.
/// </summary>
public sealed class Puppet : Drawable
{
    private readonly List<PuppetSlot> slots = [];
    private PuppetSlot[] filled = [];
    private int filledCount;
    private bool stale;
    private (Vector2 From, Vector2 To) bounds;

    /// <summary>From each joint's space to the puppet's own.</summary>
    public Matrix3x2[] Joints { get; private set; } = [];

    /// <summary>Slots from back to front.</summary>
    public IReadOnlyList<PuppetSlot> Slots => slots;

    /// <summary>Shows nothing while it is true; the slots keep their pictures.</summary>
    public bool IsHidden { get; set; }

    /// <summary>Set by the owner, with room for limbs that reach out. Whatever lies within it is drawn.</summary>
    public override (Vector2 From, Vector2 To) LocalBounds => bounds;

    public void SetBounds(Vector2 from, Vector2 to)
    {
        bounds = (from, to);
        Moved();
    }

    /// <summary>Adds a slot in front of those that are there.</summary>
    public PuppetSlot AddSlot(int joint)
    {
        if (joint >= Joints.Length)
        {
            Joints = [.. Joints, .. Enumerable.Repeat(Matrix3x2.Identity, joint + 1 - Joints.Length)];
        }

        var slot = new PuppetSlot(this, joint);
        slots.Add(slot);
        return slot;
    }

    public override void AddTextures(ISet<Texture> shown)
    {
        foreach (PuppetSlot slot in Slots)
        {
            if (slot.Sprite is not null)
            {
                shown.Add(slot.Sprite.Texture);
            }

            if (slot.Limb is not null)
            {
                shown.Add(slot.Limb.Atlas.Texture);
            }
        }
    }

    public override void Draw(Painter painter)
    {
        if (IsHidden)
        {
            return;
        }

        if (stale)
        {
            Gather();
        }

        Matrix3x2 own = painter.Matrix;
        uint color = Color.White.ToBytes();
        Matrix3x2 place = own;
        int joint = -1;
        for (int i = 0; i < filledCount; i++)
        {
            PuppetSlot slot = filled[i];
            if (slot.Joint != joint)
            {
                joint = slot.Joint;
                place = Joints[joint] * own;
            }

            if (slot.Sprite is { } sprite)
            {
                painter.Sprite(sprite, place, color, slot.Packed);
            }

            if (slot.Limb is { } limb)
            {
                painter.Matrix = place;
                limb.Atlas.Draw(painter, limb.Player, slot.Shift);
                painter.Matrix = own;
            }
        }
    }

    internal void SlotChanged() => stale = true;

    private void Gather()
    {
        stale = false;
        filledCount = 0;
        if (filled.Length < slots.Count)
        {
            filled = new PuppetSlot[slots.Count];
        }

        foreach (PuppetSlot slot in slots)
        {
            if (!slot.IsHidden && (slot.Sprite is not null || slot.Limb is not null))
            {
                filled[filledCount++] = slot;
            }
        }

        Array.Clear(filled, filledCount, filled.Length - filledCount);
    }
}

/// <summary>A thing with a skeleton of its own that hangs on a puppet.</summary>
public sealed record PuppetLimb(SkeletonPlayer Player, SkeletonAtlas Atlas);

/// <summary>A place for one picture on a puppet, with colours of its own.</summary>
public sealed class PuppetSlot
{
    private readonly Puppet owner;

    internal PuppetSlot(Puppet owner, int joint)
    {
        this.owner = owner;
        Joint = joint;
    }

    public int Joint { get; }

    public Sprite? Sprite
    {
        get;
        set
        {
            if ((field is null) != (value is null))
            {
                owner.SlotChanged();
            }

            field = value;
        }
    }

    /// <summary>Drawn in front of the picture.</summary>
    public PuppetLimb? Limb { get; set => Set(ref field, value); }

    public bool IsHidden { get; set => Set(ref field, value); }

    public ColorShift Shift
    {
        get;
        set
        {
            field = value;
            Packed = new PackedShift(value);
        }
    } = ColorShift.Neutral;

    public bool IsAlive => owner.IsAlive;

    internal PackedShift Packed { get; private set; } = PackedShift.None;

    private void Set<T>(ref T kept, T value)
    {
        kept = value;
        owner.SlotChanged();
    }
}
