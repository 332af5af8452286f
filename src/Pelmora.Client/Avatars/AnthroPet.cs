namespace Pelmora.Client;

/// <summary>
/// A pet: a small animal that stands upright and wears clothes. It is made from the template "Pets/Anthro/AnthroPet" (in windows:
/// <see cref="Previews.Pet"/>), then dressed and moved.
/// </summary>
public sealed class AnthroPet : Character
{
    private PetSigns? signs;

    /// <summary>Its key among its owner's pets.</summary>
    public string petIndex = "";

    /// <summary>"y" or "n".</summary>
    public string dirty = "n";

    /// <summary>"y" or "n". A sick pet looks it, and sits while it has nothing to do.</summary>
    public string sick
    {
        get;
        set
        {
            bool isResting = IsResting;
            field = value;
            Body["Skin", "Fever"]!.IsHidden = value != "y";
            if (isResting)
            {
                Rest();
            }
        }
    } = "";

    private bool IsResting => sick == "y" ? animState is "sit" or "sitBreathe" : animState == "stay";

    public override void play(string name, bool loop)
    {
        if (name != animState && playerAnimation.Play(name, loop))
        {
            animState = name;
        }
    }

    /// <summary>Lets it wait for what comes next.</summary>
    internal void Rest()
    {
        if (!IsResting)
        {
            play(sick == "y" ? "sit" : "stay", true);
        }
    }

    /// <summary>Dresses the pet. The look is merged when the routine starts; the clothes appear when their files are there.</summary>
    /// <param name="deleteOldWeared">True: what the look doesn't have is taken off. False: it is put on over the rest.</param>
    public IEnumerator wear(Look clts, bool deleteOldWeared)
    {
        if (deleteOldWeared)
        {
            Dresser.LeaveAllBut(clts);
        }

        correctClothes(clts);
        yield return Dresser.Dress(null);
    }

    public IEnumerator wear(Json clts, bool deleteOldWeared) => wear(Look.From(clts), deleteOldWeared);

    public void correctClothes(Look clts)
    {
        clts.Remove("Price");
        Dresser.Choose(clts);
    }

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
        Embody(BodyPlan.Pet);
        sick = "n";
        playerAnimation.SetMix("stay", "lay", 0.5f);
        playerAnimation.SetMix("lay", "stay", 0.5f);
    }

    protected override void Activated() => signs?.HideProgress();

    private protected override void Turned() => signs?.Turn();

    private protected override void animEvent(string name)
    {
        if (name == "sit")
        {
            play("sitBreathe", true);
        }
    }
}
