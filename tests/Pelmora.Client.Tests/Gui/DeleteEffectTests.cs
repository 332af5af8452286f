using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class DeleteEffectTests : WindowTest
{
    [Fact]
    public void An_effect_stays_until_the_world_has_taken_it_from_this_player()
    {
        State["effects"] = new Json { { "C_Increase", GameManager.instance.m_time + 600 } };
        (State["locationName"], State["locationType"]) = ("Park", "normal");
        Gui.ShowEffects();
        Open<DeleteEffectConfirmation>(window => window.actualEffect = "C_Increase");
        Tap("Close.png");
        Assert.Empty(Sent);

        DeleteEffectConfirmation asking = Open<DeleteEffectConfirmation>(window => window.actualEffect = "C_Increase");
        Tap("deleteButton");
        Assert.False(asking.IsAlive);
        Assert.Equal(
            """{"command":"deleteEffect","effectName":"C_Increase","locationID":"7","locationName":"Park","locationType":"normal"}""",
            Assert.Single(TakeSent()));
        AnswerMultiplayer("""{"command":"successDeleteUserEffect","userID":"8","effect":"C_Increase"}""");
        Assert.Equal("C_Increase", GameManager.instance.getActualEffect(State["effects"]));
        Assert.NotNull(World.Find("C_IncreaseEffect"));
        AnswerMultiplayer("""{"command":"successDeleteUserEffect","userID":"7","effect":"C_Increase"}""");
        Assert.Equal("", GameManager.instance.getActualEffect(State["effects"]));
        Assert.Null(World.Find("C_IncreaseEffect"));
    }

    [Fact]
    public void Without_an_effect_the_question_goes_away()
    {
        Preload();
        DeleteEffectConfirmation asking = GUIManager.addWindow<DeleteEffectConfirmation>();
        Pass(31);
        Assert.False(asking.IsAlive);
    }
}
