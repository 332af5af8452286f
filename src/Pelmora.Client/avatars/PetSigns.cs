/*
 * Keeps three signs on a pet: a name plate that stays until it is switched off, and a feeling and
 * a progress bar that vanish after 5 seconds. The last two each hold their hiding routine, and
 * showing one again stops the old routine first, so the time starts afresh. The routines run on
 * the pet, and the rocking of the feeling is a tween found by Key. Turn has to be called when the
 * pet changes direction.
 */
namespace Pelmora.Client;

/// <summary>What floats about a pet: its name, how it feels, and how far it has learnt a trick.</summary>
internal sealed class PetSigns
{
    private readonly AnthroPet pet;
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
        SpriteRenderer board = Picture("petNameAbove", plate, "Nickname", 0);
        board.Object.LocalPosition = new Vector3(-2.21f, 2.48f, 0);
        board.Sprite = Sheet("PetName")?["PetName.png"];
        name = new SceneObject("petNameAboveText", board.Object) { LocalPosition = new Vector3(2.2f, 0.92f, 0) }.Add<WorldText>();
        name.Font = Font.Load("Fonts/NotoMono-Regular");
        name.CharacterSize = 0.34f;
        name.FontSize = 18;
        name.Bold = true;
        name.Color = Color.Hex(0x010F57);
        name.SortingLayer = "Nickname";
        name.Order = 1;

        progress = new SceneObject("progressContainer", pet.Object) { ActiveSelf = false, LocalPosition = new Vector3(0, -0.6f, 0) };
        bar = Picture("progress", progress, "Progress", 0);
        emotion = Picture("emotion", pet.Object, "Progress", 1);
        emotion.Object.LocalPosition = new Vector3(-0.57f, 3, 0);
        Turn();
    }

    /// <summary>
    /// Holds the pet's isoID, so that stopping the tween leaves other pets' signs rocking.
    /// </summary>
    private string Key => "Sad" + pet.isoID;

    public void ShowName(bool show)
    {
        name.Text = pet.nickname;
        plate.ActiveSelf = show;
    }

    public void ShowEmotion(string feeling)
    {
        // Otherwise a feeling shown 3 seconds after another would be hidden after 2 seconds by the
        // older routine.
        emotionHiding?.Stop();
        emotion.Sprite = Sheet("EmotionsPet")?[feeling + ".png"];
        emotion.Object.Rotation = 0;
        Rock(30);
        emotionHiding = pet.StartRoutine(HideEmotion());
    }

    public void ShowProgress(int step)
    {
        progressHiding?.Stop();
        progress.ActiveSelf = true;
        // If the sheet has no picture for this step, the bar keeps what it had, and the hiding
        // still runs.
        if (Sheet("ProgressPet")?[step + ".png"] is { } picture)
        {
            // Cancels the pet's own scale, so the bar has one size on small and large pets: a
            // scale of 0.5 gives 2. The absolute value leaves mirroring to Turn, and 0.001 avoids
            // dividing by zero.
            Vector2 scale = Vector2.One / Vector2.Max(Vector2.Abs(pet.Object.WorldScale), new Vector2(0.001f));
            bar.Sprite = picture;
            bar.Object.LocalScale = scale;
            // Makes up for the picture's pivot: a pivot at 0.5, 0.5 moves nothing, one at 0, 0.5
            // moves the bar left by half of Units times scale.
            bar.Object.LocalPosition = new Vector3((picture.Pivot - new Vector2(0.5f)) * picture.Units * scale, 0);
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

    private static Atlas? Sheet(string name) => AssetsManager.instance.ParseAtlas(name + "Texture", name + "Xml");

    private static SpriteRenderer Picture(string called, SceneObject parent, string layer, int order)
    {
        SpriteRenderer picture = new SceneObject(called, parent).Add<SpriteRenderer>();
        picture.SortingLayer = layer;
        picture.Order = order;
        return picture;
    }

    /// <summary>
    /// Each swing starts the next with 30 - to, so the angle goes to 30, to 0 and to 30 again, a
    /// quarter of a second each, until the tween is stopped.
    /// </summary>
    private void Rock(float to) =>
        Tweens.Start(Key, emotion.Object.Rotation, to, 0.25, Ease.Linear, angle => emotion.Object.Rotation = angle, () => Rock(30 - to), pet);

    private IEnumerator HideEmotion()
    {
        yield return Wait.Seconds(5);
        // The rocking has no end of its own, so it is stopped along with taking the picture away.
        Tweens.Stop(Key);
        emotion.Sprite = null;
    }

    private IEnumerator HideProgressLater()
    {
        yield return Wait.Seconds(5);
        // Hiding a bar that HideProgress has already hidden changes nothing, so the routine may
        // run on after an early hide.
        HideProgress();
    }
}
