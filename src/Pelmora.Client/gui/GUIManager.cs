namespace Pelmora.Client;

/// <summary>The display around every place, its notices, and the way in which windows are opened.</summary>
public sealed class GUIManager : SingleComponent<GUIManager>
{
    public NeedsStrip? gameStrip;
    public NeedsStrip? foodStrip;
    public NeedsStrip? talkStrip;
    public NeedsStrip? soapStrip;

    /// <summary>"Player", "Guest", "Lumko", "inLocation"; empty while no display is built.</summary>
    public string m_mode { get; private set; } = "";

    /// <summary>
    /// Opens a window by the name of its class; its fields are set on the result at once. A name that the game doesn't know gives
    /// null and a log line.
    /// </summary>
    public static Component? addWindow(string className)
    {
        Component? window = GameTables.Windows.Add(GameManager.instance.windowsGUI, className);
        if (window is null)
        {
            Log.Warn($"no window is called \"{className}\"");
        }

        return window;
    }

    /// <summary>Opens a window whose class the caller knows.</summary>
    public static T addWindow<T>()
        where T : Component, new() => GameManager.instance.windowsGUI.Add<T>();

    /// <summary>Builds the display for a place.</summary>
    public void Init(string mode)
    {
    }

    /// <summary>Builds the present display anew.</summary>
    public void Init()
    {
    }

    /// <summary>Takes down what the display listens to and runs, before the place changes. The manager itself stays.</summary>
    public new void Destroy()
    {
    }

    public void showNotification(string text)
    {
    }

    /// <summary>A box in the middle of the screen; <paramref name="type"/> decides on its picture and buttons.</summary>
    public void showCenterNotification(string text, string type, string userID)
    {
    }

    public void showCenterExchange(string receiverID, string receiverName)
    {
    }

    public void showCenterConsNotification(string text, string consumable)
    {
    }

    public void ShowEffects()
    {
    }

    public void DeleteEffects()
    {
    }
}
