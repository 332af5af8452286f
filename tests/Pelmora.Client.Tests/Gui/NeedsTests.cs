/*
 * Checks filling a need and raising a skill by what goes out in Sent and by how wide the strip is
 * drawn. The constructor writes quests, skills and a profession into the static initialization
 * data and then builds the interface. A case makes its one call after that and reads the outcome.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class NeedsTests : GuiTest
{
    public NeedsTests()
    {
        GameManager.initializationData["takenQuests"] = Json.Parse("""{"main":{"1":""}}""");
        GameManager.initializationData["skillsUnity"] = Json.Parse("""{"Cook":{"creation":"9","power":2,"cleaning":0,"charisma":10}}""");
        GameManager.initializationData["skillsTimestamp"] = 0;
        GameManager.initializationData["currentProfessionUnity"] = "Cook";
        Gui.Init("Player");
        Frame.Step(0.1);
    }

    [Theory]
    [InlineData("soap", 3, 3, 11.1f)]
    [InlineData("talk", 10, 20, 74)]
    [InlineData("talk", 12, 20, 74)]
    [InlineData("food", 4, null, 74)]
    public void A_need_is_filled_up_to_its_end(string need, int value, int? sent, float width)
    {
        // The width follows the filled value: 3 of 20 gives 74 * 3 / 20 = 11.1, while 10 and 12
        // points of talk both end at 20.
        Needs.Fill(need, value);
        Assert.Equal(sent, Sent.SingleOrDefault()?["needValue"].Int);
        NeedsStrip strip = need switch { "soap" => Gui.soapStrip!, "talk" => Gui.talkStrip!, _ => Gui.foodStrip! };
        Assert.Equal(width, strip.Object.Find("NeedsBkg.png/stripMasked")!.Rect!.Width, 0.001f);
    }

    [Theory]
    [InlineData("creation", 0, true)]
    [InlineData("cleaning", 0, true)]
    [InlineData("cleaning", 1, false)]
    [InlineData("charisma", 0, false)]
    [InlineData("cookery", 0, false)]
    [InlineData("", 0, false)]
    public void A_skill_is_raised_when_it_can_be(string skill, int wait, bool asked)
    {
        // A timestamp equal to the present still allows the raise; one second ahead forbids it.
        GameManager.initializationData["skillsTimestamp"] = GameManager.instance.m_time + wait;
        SkillTraining.TryRaise(skill);
        Assert.Equal(asked, Sent.Exists(message => message["command"].Text == "tryUpSkill"));
    }
}
