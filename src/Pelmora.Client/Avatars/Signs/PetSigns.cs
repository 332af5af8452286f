namespace Pelmora.Client;

/// <summary>What floats about a pet: its name, how it feels, and how far it has learnt a trick.</summary>
internal sealed class PetSigns
{
    private static int count;

    private readonly AnthroPet pet;

    // Pets in windows have no id that could tell their tweens apart.
    private readonly string key = "emotion" + ++count;
    private readonly SceneObject plate;
    private readonly WorldText name;
    private readonly SceneObject progress;
    private readonly SpriteRenderer bar;
    private readonly SpriteRenderer emotion;
    private Routine? progressHiding;
    private Routine? emotionHiding;

    public PetSigns(AnthroPet pet)
    {
        this.pet = pet;
        plate = new SceneObject("petNameAboveContainer", pet.Object) { ActiveSelf = false };
        SpriteRenderer board = Signs.Picture("petNameAbove", plate, "Nickname", 0, new Vector2(-2.21f, 2.48f));
        board.Sprite = Shared.Sheet("PetName")?["PetName.png"];
        name = Signs.Text("petNameAboveText", board.Object, "Nickname", 1, new Vector2(2.2f, 0.92f), 0.34f, 18, Color.Hex(0x010F57));
        name.Bold = true;

        progress = new SceneObject("progressContainer", pet.Object) { ActiveSelf = false, LocalPosition = new Vector3(0, -0.6f, 0) };
        bar = Signs.Picture("progress", progress, "Progress", 0);
        emotion = Signs.Picture("emotion", pet.Object, "Progress", 1, new Vector2(-0.57f, 3));
        Turn();
    }

    public void ShowName(bool show)
    {
        Signs.Write(name, pet.nickname, 3.9f);
        plate.ActiveSelf = show;
    }

    public void ShowEmotion(string feeling)
    {
        emotionHiding?.Stop();
        emotion.Sprite = Shared.Sheet("EmotionsPet")?[feeling + ".png"];
        emotion.Object.Rotation = 0;
        Rock(30);
        emotionHiding = pet.StartRoutine(HideEmotion());
    }

    public void ShowProgress(int step)
    {
        progressHiding?.Stop();
        progress.ActiveSelf = true;
        if (Shared.Sheet("ProgressPet")?[step + ".png"] is { } picture)
        {
            Signs.Center(bar, picture, Signs.ConstantScale(pet.Object, 1));
        }

        progressHiding = pet.StartRoutine(HideProgressLater());
    }

    public void HideProgress() => progress.ActiveSelf = false;

    /// <summary>Keeps name and bar readable over a mirrored pet.</summary>
    public void Turn()
    {
        plate.LocalScale = new Vector2(pet.orientationState, 1);
        progress.LocalScale = new Vector2(pet.orientationState, 1);
    }

    private void Rock(float to) =>
        Tweens.Start(key, emotion.Object.Rotation, to, 0.25, Ease.Linear,
            angle => emotion.Object.Rotation = angle, () => Rock(30 - to), pet);

    private IEnumerator HideEmotion()
    {
        yield return Wait.Seconds(5);
        Tweens.Stop(key);
        emotion.Sprite = null;
    }

    private IEnumerator HideProgressLater()
    {
        yield return Wait.Seconds(5);
        HideProgress();
    }
}
