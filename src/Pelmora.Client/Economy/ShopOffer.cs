using System.Globalization;

namespace Pelmora.Client;

/// <summary>What a shop asks for one piece of clothing or furniture, or one skin.</summary>
/// <param name="Code">"D" or "G"; what has another currency costs neither.</param>
/// <param name="Full">The price without the sale.</param>
/// <param name="Sale">In percent; null if it isn't on sale.</param>
internal sealed record ShopOffer(string Code, int Full, int? Sale, bool IsNew, bool NeedsVip)
{
    /// <summary>What is left of the price after the sale.</summary>
    public int Amount => Sales.Price(Full, Sale ?? 0);

    public Price Price => Price.Of(Code, Amount);

    /// <summary>The same for somebody who needn't pay for it.</summary>
    public ShopOffer ForNothing => this with { Full = 0, Sale = null };

    /// <summary>How much more luxurious a single item makes its owner, by its full price; empty for other currencies.</summary>
    public string LuxuryText => Code is "D" or "G"
        ? Math.Round((Code == "D" ? Full : Full / 100.0) * 2.2, MidpointRounding.ToEven).ToString(CultureInfo.InvariantCulture)
        : "";

    /// <summary>The luxury of a skin, and what an item adds to that of a look.</summary>
    public float Luxury => Code switch
    {
        "D" => Full * 2.2f,
        "G" => Full / 100f * 2.2f,
        _ => 0,
    };

    /// <summary>Reads an entry such as ["D", 12, "V"]; null if it is none.</summary>
    public static ShopOffer? From(Json? entry, string name, Json? sales = null, Json? news = null)
    {
        if (entry is not { IsArray: true, Count: >= 2 } || !int.TryParse(entry[1].Text, out int full))
        {
            return null;
        }

        int? sale = sales?.Has(name) == true ? sales.IntOf(name) : null;
        return new ShopOffer(entry[0].Text, full, sale, news?.Contains(name) == true, entry.Count > 2 && entry[2].Text == "V");
    }
}
