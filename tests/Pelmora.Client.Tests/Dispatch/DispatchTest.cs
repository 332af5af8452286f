using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;

namespace Pelmora.Client.Tests.Dispatched;

/// <summary>A running game whose central listeners hear what a test says.</summary>
public abstract class DispatchTest : GuiTest
{
    protected DispatchTest()
    {
        GameManager.user_id = "7";
        GameManager.platform = "vk";
        Main main = new SceneObject("Start").Add<Main>();
        main.StopRoutines();
        main.Enabled = false;
        main.importantNotificationsContainer = World.Find("ImportantNotifications")!;
        Main.loading = null;
    }

    protected static Json State => GameManager.initializationData;

    protected static void Data(string message)
    {
        Dispatch.onDataMessage(message);
        Frame.Step(0.001);
    }

    protected static void Multiplayer(string message)
    {
        Dispatch.onMultiplayerMessage(message);
        SocketMultiplayer.instance.Heard(message);
        Frame.Step(0.001);
    }
}
