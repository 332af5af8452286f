using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;

namespace Pelmora.Client.Tests.Events;

/// <summary>For the festivals' windows, with the sheets that they fetch themselves.</summary>
public abstract class FestiveTest : WindowTest
{
    protected FestiveTest()
    {
        State["gender"] = "GenF";
        State["eventValute"] = Json.Parse("""{"count":"30","valuteTwo":7}""");
        foreach (string sheet in (string[])["UniversalShopEaster", "NewYearGUI", "MarchGUI"])
        {
            DrawnSheet(sheet, "//GUIElements//" + sheet);
        }
    }

    protected GameWindow Open(string name, string? sheet = null)
    {
        Preload();
        if (sheet is not null)
        {
            DrawnSheet(sheet);
        }

        return Built((GameWindow)GUIManager.addWindow(name)!);
    }

    /// <summary>Closes a window while all four sellers are marked as busy, and tells who is free afterwards.</summary>
    protected static string FreedBy(GameWindow window)
    {
        EasterMiniGameManager.clickedShop = EasterMiniGameManager.clickedExchange = true;
        EventInteractiveManager.clickedShop = EventInteractiveManager.clickedExchange = true;
        Mouse.Tap(Find(window.container, "Close.png"));
        Frame.StepMany(2);
        (string Name, bool IsBusy)[] sellers =
        [
            ("EasterShop", EasterMiniGameManager.clickedShop), ("EasterExchange", EasterMiniGameManager.clickedExchange),
            ("NewYearShop", EventInteractiveManager.clickedShop), ("NewYearExchange", EventInteractiveManager.clickedExchange),
        ];
        EasterMiniGameManager.clickedShop = EasterMiniGameManager.clickedExchange = false;
        EventInteractiveManager.clickedShop = EventInteractiveManager.clickedExchange = false;
        return string.Join(' ', sellers.Where(seller => !seller.IsBusy).Select(seller => seller.Name));
    }
}
