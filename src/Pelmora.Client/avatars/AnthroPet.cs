namespace Pelmora.Client;

/// <summary>
/// A pet: a small animal that stands upright and wears clothes. It is made from the template "Pets/Anthro/AnthroPet" (in windows:
/// <see cref="Previews.Pet"/>), then dressed and moved.
/// </summary>
public sealed class AnthroPet : Component
{
    private const float PoseInterval = 0.016f;

    private Mannequin body = null!;
    private Dresser dresser = null!;
    private PetSigns? signs;
    private float elapsedTime;

    public string animState = "";

    /// <summary>1, or -1 for a mirrored pet.</summary>
    public int orientationState = 1;

    /// <summary>"Pet_" with the pet's index and its owner's id.</summary>
    public string isoID = "";

    /// <summary>Its key among its owner's pets.</summary>
    public string petIndex = "";

    public string nickname = "";

    /// <summary>"y" or "n".</summary>
    public string dirty = "n";

    /// <summary>"y" or "n".</summary>
    public string sick = "n";

    /// <summary>The worn look itself.</summary>
    public Look m_clothes => dresser.Worn;

    /// <summary>The worn look as a copy of one's own.</summary>
    public Look clothes
    {
        get => dresser.Worn.Copy();
        set => dresser.Worn = value.Copy();
    }

    /// <summary>"Image" in windows, where pets move although no camera sees them.</summary>
    public string renderMode { get; set; } = "SpriteRenderer";

    internal Mannequin Body => body;

    public void setLayerRecursively(string newLayer) => Object.SetRenderLayerOfTree(newLayer);

    /// <summary>Starts a movement; asking for the present one changes nothing.</summary>
    public void play(string name, bool loop)
    {
        if (name != animState && body.Skeleton.Play(name, loop))
        {
            animState = name;
        }
    }

    /// <summary>Dresses the pet. The look is merged when the routine starts; the clothes appear when their files are there.</summary>
    /// <param name="deleteOldWeared">True: what the look doesn't have is taken off. False: it is put on over the rest.</param>
    public IEnumerator wear(Look clts, bool deleteOldWeared)
    {
        if (deleteOldWeared)
        {
            dresser.LeaveAllBut(clts);
        }

        correctClothes(clts);
        yield return dresser.Dress(null);
    }

    public IEnumerator wear(Json clts, bool deleteOldWeared) => wear(Look.From(clts), deleteOldWeared);

    public void correctClothes(Look clts)
    {
        clts.Remove("Price");
        dresser.Choose(clts);
    }

    /// <summary>Takes a category off at once, and out of the look too if told so.</summary>
    public void removeClothes(string category, bool deleteFromDictionary) => dresser.Remove(category, deleteFromDictionary);

    public void showPetName(bool show)
    {
        if (nickname.Length > 0)
        {
            (signs ??= new PetSigns(this)).ShowName(show);
        }
    }

    /// <summary>Shows "Sad", "Happy" or "Sick" over the pet for 5 seconds.</summary>
    public void showEmotion(string emotion) => (signs ??= new PetSigns(this)).ShowEmotion(emotion);

    /// <summary>Shows how far a trick is learnt, from 0 to 6, for 5 seconds.</summary>
    public void setProgress(int value)
    {
        if (Object.IsActive && value is >= 0 and <= 6)
        {
            (signs ??= new PetSigns(this)).ShowProgress(value);
        }
    }

    protected override void Created()
    {
        body = new Mannequin(Object, BodyPlan.Pet);
        body.Skeleton.SetMix("stay", "lay", 0.5f);
        body.Skeleton.SetMix("lay", "stay", 0.5f);
        body.Skeleton.Event.Add(animEvent);
        dresser = new Dresser(body, "ClothesAnthroPets", "pet");
    }

    protected override void Started()
    {
        if (Object.Canvas is null)
        {
            Object.Add<MannequinCollider>().Body = body;
        }
    }

    protected override void Activated() => signs?.HideProgress();

    protected override void LateUpdate()
    {
        elapsedTime += (float)Frame.Delta;
        if (elapsedTime >= PoseInterval)
        {
            float passed = elapsedTime;
            elapsedTime = 0;
            body.Advance(passed, renderMode == "Image" || body.Picture.WasVisible);
        }

        int facing = Object.WorldScale.X < 0 ? -1 : 1;
        if (facing != orientationState)
        {
            orientationState = facing;
            signs?.Turn();
        }
    }

    protected override void Destroyed()
    {
        body.Destroy();
        if (AssetsManager.IsThere)
        {
            AssetsManager.instance.purgeUnusedTextures();
        }

        Object.Destroy();
    }

    private void animEvent(string name)
    {
        if (name == "sit")
        {
            play("sitBreathe", true);
        }
    }
}
