using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Core;

public sealed class SignInTests : GuiTest
{
    [Theory]
    [InlineData("vk")]
    [InlineData("ok")]
    [InlineData("gp")]
    public void The_tapped_network_is_chosen_anew_each_time(string network)
    {
        SocialLogin.platform = "fb";
        Templates.Create("SocialLogin/SocialLogin", World.Find("StartWindows"));
        Assert.Null(SocialLogin.platform);
        Frame.StepMany(2);
        Tap(network);
        Assert.Equal(network, SocialLogin.platform);
        Assert.Empty(World.Find("StartWindows")!.Children);
    }

    /// <summary>Behind the others waits the creation of another character.</summary>
    [Theory]
    [InlineData("ok", "", "ok")]
    [InlineData("ok", "Ann", "")]
    [InlineData("\0\0", "", "")]
    public void The_network_that_led_into_the_game_bears_the_tick(string kept, string player, string ticked)
    {
        LastSignIn.Keep("gp");
        LastSignIn.Keep(kept);
        GameSettings.Current = GameSettings.Current with { Player = player };
        SceneObject window = Templates.Create("SocialLogin/SocialLogin", World.Find("StartWindows"));
        Assert.Equal(ticked, string.Join(' ', window.Tree().Where(thing => thing.Name == "Tick.png").Select(tick => tick.Parent!.Name)));
    }

    [Fact]
    public void Whoever_signs_out_does_so_where_they_are_signed_in()
    {
        foreach (string network in (string[])["vk", "ok", "gp", "fb"])
        {
            SocialNetworks.Ok.Auth(static _ => { });
            SocialNetworks.Facebook.LogIn(static () => { });
            Lines.Clear();
            SocialNetworks.LogOut(network);
            Assert.Equal(
                (network != "ok", network != "fb", network is "vk" or "gp" ? $"signed out of {network}" : ""),
                (SocialNetworks.Ok.IsLoggedIn, SocialNetworks.Facebook.IsLoggedIn, string.Concat(Lines)));
        }
    }
}
