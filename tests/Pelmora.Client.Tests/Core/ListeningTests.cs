using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Core;

public sealed class ListeningTests : GuiTest
{
    [Fact]
    public void A_component_hears_its_command_while_it_lives_and_leaves_nothing_behind()
    {
        Signal<string> messages = SocketDataCommunication.instance.onMessage;
        int others = messages.Count;
        var heard = new List<string>();
        Listener owner = new SceneObject("listener").Add<Listener>();
        owner.OnData("ping", reply => heard.Add(reply.TextOf("n")));

        Hear("""{"command":"chat","text":"ping"}""");
        Hear("""{"command":"ping" """);
        SocketMultiplayer.instance.Heard("""{"command":"ping","n":"0"}""");
        Hear("""{"command":"ping","n":"1"}""");
        owner.Destroy();
        Hear("""{"command":"ping","n":"2"}""");

        Assert.Equal(["1"], heard);
        Assert.Equal(others, messages.Count);
    }

    private sealed class Listener : Component;
}
