namespace Pelmora.Client;

/// <summary>How far the player has come in the six skills of the present profession.</summary>
public sealed class Skills : GameWindow
{
    private static readonly Color ink = new(0.08001069f, 0.4094457f, 0.5849056f);

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Panel("SkillsWindow");
        generateStars();
        Cross(at: (642, 489));
        Label(T("DescSkills"), at: (44, 24), size: (604, 58), new Lettering(20, ink) { Spacing = 0.8f, Fits = true }, name: "desc");
        Label(T(Me.Profession), at: (93, 483), size: (500, 50), new Lettering(25, ink), name: "label");
    }

    private void generateStars()
    {
        var letters = new Lettering(23, ink) { Fits = true };
        foreach ((int i, string skill) in SkillTraining.skillsNames.Index())
        {
            int level = Career.Skill(skill);
            int y = 418 - (64 * i);
            Label(T(skill + "Skill"), at: (68, y - 3), size: (118, 36), letters with { Size = 19 }, name: "textSkill");
            Label($"{level}/{SkillTraining.TopLevel}", at: (555, y - 3), size: (104, 36), letters, name: "textCountSkill");
            for (int star = 0; star < SkillTraining.TopLevel; star++)
            {
                Image picture = Picture(star < level ? "Skill.png" : "EmptySkill.png", at: (198 + (35 * star), y), name: "star");
                picture.Object.LocalScale = new Vector2(0.85f);
            }
        }
    }
}
