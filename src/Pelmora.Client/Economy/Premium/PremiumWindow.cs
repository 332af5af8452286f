namespace Pelmora.Client;

/// <summary>What the shops for diamonds, gold, VIP days and subscriptions share: a price file that is fetched at every opening.</summary>
public abstract class PremiumWindow : GameWindow
{
    /// <summary>Prices, and the shadow of amounts.</summary>
    protected static readonly Color PriceInk = new(0, 0.447963f, 0.6698113f);

    /// <summary>The packs "item1", "item2" and so on, up to the first that is missing.</summary>
    protected static IEnumerable<(int Number, Json Pack)> Packs(string key)
    {
        for (int n = 1; State.Find(key, $"item{n}") is { } pack; n++)
        {
            yield return (n, pack);
        }
    }

    /// <summary>The form of "Diamonds" or "Days" that goes with a count.</summary>
    protected static string Plural(int count, string word) => GameManager.instance.pluralForm(
        count, T(word + "PluralLocalization1"), T(word + "PluralLocalization2"), T(word + "PluralLocalization3"));

    /// <summary>Fetches a file into the state, under its key.</summary>
    protected static IEnumerator Fetch(string key, string address)
    {
        yield return AssetsManager.instance.loadWWWJSON(key, address);
        State[key] = AssetsManager.instance.getJSON(key);
    }

    /// <summary>As <see cref="Fetch"/>; without prices the window closes with a notice.</summary>
    protected IEnumerator FetchPrices(string key, string address)
    {
        yield return Fetch(key, address);
        yield return Need(State[key].IsObject, key);
    }

    /// <summary>Hangs a pack's picture by its middle, halfway up its row.</summary>
    protected void PackPicture(string sprite, float x, Image row)
    {
        RectTransform icon = Picture(sprite, at: (x, 0), Corner.MiddleLeft, row).Rect;
        icon.AnchoredPosition -= new Vector2(icon.Width / 2, 0);
    }
}
