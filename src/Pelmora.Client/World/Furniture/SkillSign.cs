/*
 * Builds a sign under the component's object: a plate from the SkillTimer sheet and, as the
 * plate's child, the skill's name one order higher so that it is drawn over it. Each call to Write
 * makes another sign and keeps no reference to it.
 */
namespace Pelmora.Client;

/// <summary>Says beside a piece's star which skill is trained there.</summary>
public sealed class SkillSign : Component
{
    private const int FrontOrder = 32500;

    private static readonly Vector3 place = new(0.1f, 1.25f, 0);
    private static readonly Color ink = new(0.03163936f, 0.5529412f, 0.7450981f);

    public void Write(string skill)
    {
        var sign = new SceneObject("sign", Object) { Tag = Object.Tag, LocalPosition = place };
        SpriteRenderer plate = sign.Add<SpriteRenderer>();
        // Without the sheet the plate has no sprite, but the text is still made.
        plate.Sprite = Shared.Sheet("SkillTimer")?["SkillName.png"];
        (plate.SortingLayer, plate.Order) = ("Objects", FrontOrder);
        WorldText text = new SceneObject("text", sign) { Tag = Object.Tag, LocalPosition = new Vector3(0, 0.05f, 0) }.Add<WorldText>();
        (text.Text, text.FontSize, text.Color) = (skill, 34, ink);
        (text.SortingLayer, text.Order) = ("Objects", FrontOrder + 1);
        text.Fit(1.8f);
    }
}
