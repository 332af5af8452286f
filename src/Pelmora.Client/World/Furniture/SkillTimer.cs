/*
 * Shows a waiting time as a dial with a picture for each stage and the time written beside it, and
 * can show a hint about buying. Created builds all the parts and fills the fields, so it must have
 * run before setValue, showBuy or hideBuy is called. After that setValue only changes the picture
 * and the two texts, while the hint is switched on and off by itself.
 */
namespace Pelmora.Client;

/// <summary>A clock face with the time until a skill can be raised again, and a hint that the wait can be bought away.</summary>
public sealed class SkillTimer : Component
{
    private const int Frames = 38;
    private const int FrontOrder = 32500;
    private const float TimeSize = 42;
    private const float TimeWidth = 1.1f;
    private const float HintWidth = 2.4f;

    private static readonly Color shadowColor = new(0.03163936f, 0.5529412f, 0.7450981f);

    private Atlas? sprites;
    private SpriteRenderer face = null!;
    private WorldText time = null!;
    private WorldText timeShadow = null!;
    private SceneObject buyHint = null!;

    public void setValue(float value, float maxValue)
    {
        // The dial runs forward as the time left shrinks: with half of it left, 38 - 19 gives
        // frame 19, and with none left frame 38. A full wait gives 0, which has no place in the
        // range and is raised to 1.
        int frame = Math.Clamp(Frames - Rounding.Nearest(value / maxValue * Frames), 1, Frames);
        face.Sprite = sprites?[$"SkillTimer{frame}.png"];
        foreach (WorldText text in (WorldText[])[time, timeShadow])
        {
            text.Text = Duration.ToTheMinute((long)value).TrimEnd();
            // Set back to full size before each fitting, so that a long time shown earlier does
            // not decide the size of a shorter one.
            text.FontSize = TimeSize;
            text.Fit(TimeWidth);
        }
    }

    public void showBuy() => buyHint.ActiveSelf = true;

    public void hideBuy() => buyHint.ActiveSelf = false;

    protected override void Created()
    {
        sprites = Shared.Sheet("SkillTimer");
        SceneObject clock = Part(Object, new Vector3(-0.4f, 0.18f, 0));
        face = Picture(clock, "SkillTimer1.png", FrontOrder);
        (Vector2 from, Vector2 to) = face.LocalBounds;
        // The circle is measured from the face's bounds, so the first picture must already be set:
        // its centre is their middle, its radius half their width.
        CircleCollider dial = clock.Add<CircleCollider>();
        (dial.Offset, dial.Radius) = ((from + to) / 2, (to.X - from.X) / 2);
        // The same text lies 0.05 to the right of the white one and 0.05 below it, one order
        // further back, and so looks like its shadow.
        timeShadow = Text(clock, new Vector3(1.041f, 0.432f, 0), TimeSize, shadowColor, FrontOrder + 1);
        time = Text(clock, new Vector3(0.991f, 0.482f, 0), TimeSize, Color.White, FrontOrder + 2);
        // Picture and text both hang under this object, so one switch shows or hides them
        // together.
        buyHint = Part(clock, new Vector3(-0.871f, 0.164f, 0));
        Picture(buyHint, "Desc.png", FrontOrder + 3);
        WorldText hint = Text(buyHint, new Vector3(1.398f, 2.141f, 0), 33, shadowColor, FrontOrder + 4);
        (hint.Text, hint.LineSpacing) = (Shared.Text("BuySkillDesc"), 0.8f);
        hint.Fit(HintWidth);
        buyHint.ActiveSelf = false;
    }

    private SceneObject Part(SceneObject parent, Vector3 place) => new(Object.Name, parent) { Tag = "SkillTimer", LocalPosition = place };

    private SpriteRenderer Picture(SceneObject thing, string sprite, int order)
    {
        SpriteRenderer picture = thing.Add<SpriteRenderer>();
        picture.Sprite = sprites?[sprite];
        picture.SortingLayer = "Objects";
        picture.Order = order;
        return picture;
    }

    private WorldText Text(SceneObject parent, Vector3 place, float size, Color color, int order)
    {
        WorldText text = Part(parent, place).Add<WorldText>();
        text.FontSize = size;
        text.Color = color;
        text.SortingLayer = "Objects";
        text.Order = order;
        return text;
    }
}
