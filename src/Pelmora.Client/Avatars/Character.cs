namespace Pelmora.Client;

/// <summary>What avatars and pets have in common: a body that moves, the clothes on it, and a side that it faces.</summary>
public abstract class Character : Component
{
    private float elapsedTime;

    /// <summary>The movement that was asked for last.</summary>
    public string animState = "";

    /// <summary>1, or -1 for a mirrored one.</summary>
    public int orientationState = 1;

    /// <summary>The id in the place's registry: a player's id, a fixed name, or "Pet_" with a pet's index and its owner's id.</summary>
    public string isoID = "";

    public string nickname = "";

    /// <summary>The worn look itself. Changes to it show at the next colouring or dressing.</summary>
    public Look m_clothes => Dresser.Worn;

    /// <summary>A copy of the worn look.</summary>
    public Look clothes
    {
        get => Dresser.Worn.Copy();
        set => Dresser.Worn = value.Copy();
    }

    /// <summary>"Image" in windows, where people and pets move although no camera sees them.</summary>
    public string renderMode { get; set; } = "SpriteRenderer";

    /// <summary>Seconds between two poses, for portraits that only breathe: what stands still meanwhile isn't drawn again.</summary>
    public float? PoseInterval { get; set; }

    internal Mannequin Body { get; private set; } = null!;

    private protected Dresser Dresser { get; private set; } = null!;

    private protected SkeletonPlayer playerAnimation => Body.Skeleton;

    /// <summary>Starts a movement. Asking for the present one changes nothing; nor does an unknown name.</summary>
    public abstract void play(string name, bool loop);

    /// <summary>Takes a category off at once, and optionally removes it from the look.</summary>
    public void removeClothes(string category, bool deleteFromDictionary) => Dresser.Remove(category, deleteFromDictionary);

    protected override void Started()
    {
        // Windows have their own way of taking taps.
        if (Object.Canvas is null)
        {
            Object.Add<MannequinCollider>().Body = Body;
        }
    }

    protected override void LateUpdate()
    {
        elapsedTime += (float)Frame.Delta;
        if (elapsedTime >= (PoseInterval ?? Body.Plan.PoseInterval))
        {
            float passed = elapsedTime;
            elapsedTime = 0;
            render(passed);
        }
    }

    protected override void Destroyed()
    {
        Body.Destroy();
        if (AssetsManager.IsThere)
        {
            AssetsManager.instance.purgeUnusedTextures();
        }

        Object.Destroy();
    }

    /// <param name="dressed">Called for each category that was put on.</param>
    private protected void Embody(BodyPlan plan, Action<string>? dressed = null)
    {
        Body = new Mannequin(Object, plan);
        Dresser = new Dresser(this, Body, dressed);
        playerAnimation.Event.Add(animEvent);
    }

    private protected abstract void animEvent(string name);

    /// <summary>Called when it has turned round: signs above it must stay readable.</summary>
    private protected abstract void Turned();

    private void render(float deltaTime)
    {
        Body.Advance(deltaTime, renderMode == "Image" || Body.Picture.WasVisible);
        int facing = Object.WorldScale.X < 0 ? -1 : 1;
        if (facing != orientationState)
        {
            orientationState = facing;
            Turned();
        }
    }
}
