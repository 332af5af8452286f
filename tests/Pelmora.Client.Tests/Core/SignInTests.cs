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
