using System.Globalization;

namespace Pelmora.Client;

/// <summary>How far the player has come in the six skills of the present profession.</summary>
public sealed class Skills : GameWindow
{
    private const int Stars = 10;

    private static readonly string[] skillsNames = ["cleaning", "power", "cookery", "creation", "intelligence", "charisma"];

    private static readonly Color ink = new(0.08001069f, 0.4094457f, 0.5849056f);

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Panel("SkillsWindow");
        generateStars();
        Cross(at: (642, 489));
        Label(T("DescSkills"), at: (51, 4), size: (592, 100), new Lettering(20, ink) { Spacing = 0.8f }, name: "desc");
        Label(T(Me.Profession), at: (93, 483), size: (500, 50), new Lettering(25, ink), name: "label");
    }

    private void generateStars()
    {
        Json state = GameManager.initializationData;
        Json? skills = state.Find("skillsUnity", Me.Profession);
        for (int i = 0; i < skillsNames.Length; i++)
        {
            int level = skills?.IntOf(skillsNames[i]) ?? 0;
            int y = 418 - (64 * i);
            Label(T(skillsNames[i] + "Skill"), at: (27, y - 3), size: (167, 36), new Lettering(23, ink) { Fits = true }, name: "textSkill");
            Label(string.Create(CultureInfo.InvariantCulture, $"{level}/{Stars}"), at: (555, y - 3), size: (104, 36), new Lettering(23, ink), name: "textCountSkill");
            for (int star = 0; star < Stars; star++)
            {
                Image picture = Picture(star < level ? "Skill.png" : "EmptySkill.png", at: (198 + (35 * star), y), name: "star");
                picture.Object.LocalScale = new Vector2(0.85f);
            }
        }
    }
}
