using Pelmora.Client;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class OptionTests
{
    [Fact]
    public void Each_option_sets_what_it_says()
    {
        string settings = Path.GetTempFileName();
        File.WriteAllText(settings, """{"serverHost":"there","ports":{"vk":{"data":7}}}""");
        Options options = Options.Read(
        [
            "--settings", settings, "--player", "Ann", "--data", "/d", "--date", "2022-12-24", "--admin", "vk", "--moderator", "ok",
            "--member", "gp", "--payback", "--world-only",
        ]);
        File.Delete(settings);
        LocalWorldSettings world = options.World;
        Assert.Equal(("there", "Ann", "/d/client", "/d/world", true),
            (options.Game.ServerHost, options.Game.Player, options.Game.DataFolder, world.DataFolder, options.WorldOnly));
        Assert.Equal(new ServerPorts(7, 10053), options.Game.Ports["vk"]);
        Assert.Equal(("vk", "ok", "gp", true), (world.AdminNetwork, world.ModeratorNetwork, world.SubscribedNetwork, world.Payback));
        Assert.Equal(new DateTimeOffset(2022, 12, 24, 0, 0, 0, TimeSpan.Zero), world.Date);
    }

    [Theory]
    [InlineData("--player needs a value", "--player")]
    [InlineData("unknown option", "--hepl")]
    [InlineData("no day", "--date", "soon")]
    [InlineData("the networks are", "--admin", "vkk")]
    [InlineData("can't be used", "--settings", "/")]
    public void Wrong_options_are_named(string reason, params string[] options) =>
        Assert.Contains(reason, Assert.Throws<ArgumentException>(() => Options.Read(options)).Message);

    [Theory]
    [InlineData("""{"serverHost":""")]
    [InlineData("""["there"]""")]
    [InlineData("""{"serverhost":"there"}""")]
    [InlineData("""{"serverHost":"there:443"}""")]
    public void A_settings_file_with_a_mistake_does_not_lead_to_the_local_world(string text)
    {
        string settings = Path.GetTempFileName();
        File.WriteAllText(settings, text);
        string reason = Assert.Throws<ArgumentException>(() => Options.Read(["--settings", settings])).Message;
        File.Delete(settings);
        Assert.Contains(settings, reason);
    }
}
