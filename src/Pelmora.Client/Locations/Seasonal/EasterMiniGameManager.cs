namespace Pelmora.Client;

/// <summary>The taps of the Easter garden: the seller's shop, the exchange, and a word from the goddess.</summary>
public sealed class EasterMiniGameManager : ClickManager<EasterMiniGameManager>
{
    /// <summary>Up from the tap that opens the window until an event window or this manager takes it down.</summary>
    public static bool clickedShop;

    /// <inheritdoc cref="clickedShop"/>
    public static bool clickedExchange;

    public void setActionOn(string ingredientID)
    {
        if (isoEngine.getIsoName(ingredientID) == Easter.Statue)
        {
            NPCDialogManager.instance?.showDialog(0, "RabbitGoddess");
        }
    }

    internal override void Tap(string id)
    {
        switch (id)
        {
            case "EventSellerNPC":
                OpenWindowOnce(ref clickedShop, "EventUniversalShop");
                break;
            case "EventExchangeNPC":
                OpenWindowOnce(ref clickedExchange, "EventUniversalExchangeValute");
                break;
            default:
                setActionOn(id);
                break;
        }
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        clickedShop = clickedExchange = false;
    }
}
