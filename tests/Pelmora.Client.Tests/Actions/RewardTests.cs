/*
 * Checks what players see of their progress: the pieces that burst out as a reward, the window of
 * professional skills and the price for cutting a wait short. The tests are independent of each
 * other; each prepares its own sheets or State and then reads the scene, the window or the
 * computed price.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Acting;

public sealed class RewardTests : ActionTest
{
    [Fact]
    public void Pieces_leap_out_one_by_one_and_come_to_rest_below()
    {
        Sheet("Pieces", ("Cookie.png", 64, 64));
        Scene.Add<PiecesManager>();
        // Kept before the second manager is added, because that one takes over and the first must
        // die.
        PiecesManager older = PiecesManager.instance!;
        Scene.Add<PiecesManager>();
        Assert.False(older.IsAlive);
        float start = Engine.pointToPixelsWorldUnits(new(40, 40, 0)).Y;
        PiecesManager.Burst("Cookie.png", 3, "7");
        // Pieces are released over time: none at once, one after 0.3 seconds, all three after 0.7.
        Assert.Empty(Pieces());
        Pass(0.3);
        float highest = Assert.Single(Pieces()).LocalPosition.Y;
        Pass(0.4);
        Assert.Equal(3, Pieces().Length);
        Pass(1.1);
        // Y grows upwards, so at rest each piece lies 0.5 to 2.4 units below the player's cell.
        Assert.All(Pieces(), piece => Assert.InRange(piece.LocalPosition.Y, start - 2.4f, start - 0.5f));
        Assert.True(highest > start - 2.4f);
        Pass(3);
        Assert.Empty(Pieces());
    }

    [Theory]
    [InlineData("{}", "0/10", 0)]
    [InlineData("""{"cook":{"cleaning":7}}""", "7/10", 7)]
    [InlineData("""{"cook":{"cleaning":12}}""", "12/10", 10)]
    public void The_window_shows_the_skills_of_the_profession(string skills, string count, int stars)
    {
        Sheet("SkillsWindow", ("SkillsWindow.png", 686, 540));
        Sheet("GUIElements", ("Skill.png", 35, 35), ("EmptySkill.png", 35, 35), ("Close.png", 50, 50));
        State["currentProfessionUnity"] = "cook";
        State["skillsUnity"] = Json.Parse(skills);
        GUIManager.addWindow("Skills");
        Frame.StepMany(4);
        SceneObject panel = Find("SkillsWindow.png");
        // The text shows the true count, but the stars stop at ten: a skill of 12 reads "12/10"
        // with 10 filled stars.
        Assert.Equal(count, panel.Find("textCountSkill")!.Get<Label>()!.Text);
        Assert.Equal(stars, panel.Children.Count(star => star.Get<Image>()?.Sprite?.Name == "Skill.png"));
        // Unearned stars are drawn too, so the total does not depend on the skill.
        Assert.Equal(60, panel.Children.Count(star => star.Name == "star"));
    }

    /// <summary>Some worlds ask for each hour of the wait that has begun, up to the full price.</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(3600, 2)]
    [InlineData(3601, 4)]
    [InlineData(18000, 9)]
    public void The_end_of_a_wait_costs_less_the_less_is_left(int seconds, int diamonds)
    {
        // At 2 per hour, 3600 seconds are one hour and cost 2, while 3601 begin a second and cost
        // 4. Five hours would come to 10, so the full price of 9 applies.
        State["SkillTimePrice"] = Json.Parse("""{"Price":9,"PerHour":2}""");
        State["skillsTimestamp"] = GameManager.instance.m_time + seconds;
        Assert.Equal(Price.Diamonds(diamonds), SkillTraining.PriceOfWait);
    }

    private SceneObject[] Pieces() => [.. Scene.Children.Where(thing => thing.Name == "Cookie.png")];
}
