using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;

namespace Pelmora.Client.Tests.Avatars.Windows;

/// <summary>Windows with sheets of plain sprites and price lists that count as fetched.</summary>
public abstract class ShopWindowTest : GuiTest
{
    protected static Json State => GameManager.initializationData;

    protected static Buying Asked => GameManager.instance.windowsGUI.Get<Buying>()!;

    protected void Catalogue(string key, string content)
    {
        Text(key, content);
        Downloaded(key, key + ".json");
    }

    protected static T Open<T>()
        where T : GameWindow, new()
    {
        T window = GUIManager.addWindow<T>();
        for (int i = 0; i < 100 && window.goPanel is null; i++)
        {
            Frame.Step(0.03);
        }

        Frame.StepMany(2);
        return window;
    }

    protected static string Written(SceneObject thing, string name) => thing.Find(name)!.Get<Label>()!.Text;

    /// <summary>A reply to a purchase, first for the state and then for the windows.</summary>
    protected static void Answer(string reply)
    {
        Dispatch.onDataMessage(reply);
        Hear(reply);
    }
}
