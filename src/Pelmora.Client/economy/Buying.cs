namespace Pelmora.Client;

/// <summary>Asks before anything is bought with diamonds or gold coins.</summary>
public sealed class Buying : Component
{
    public string typeOfPurchase = "";
    public string categoryOfPurchase = "";
    public string nameOfPurchase = "";

    /// <summary>Raised with the server's answer once the purchase is made.</summary>
    public Signal<Json> buyingEvent { get; } = new();

    /// <summary>Raised when the window closes, by a purchase or by the player.</summary>
    public Signal closeBuyingEvent { get; } = new();

    /// <summary>Moves a picture onto the panel.</summary>
    public IEnumerator setPreview(SceneObject picture)
    {
        yield break;
    }

    /// <summary>"0" stands for a currency that isn't asked for.</summary>
    public IEnumerator setPrice(string priceGoldCoins, string priceDiamonds)
    {
        yield break;
    }
}
