namespace Pelmora.Client;

/// <summary>A piece of clothing or furniture in a festival's catalogue. A price of 0 means that it isn't sold for that currency.</summary>
/// <param name="Festival">Which one it comes from, where the server tells it.</param>
public sealed record EventOffer(
    bool IsClothes, string Category, string Name, int PriceEventValute, int PriceDiamonds, string Festival)
{
    /// <summary>As the messages of a purchase call it.</summary>
    public string Kind => IsClothes ? "Clothes" : "Furniture";

    public bool IsOwned => IsClothes ? Owned.HasClothes(Category, Name) : Owned.HasFurniture(Category, Name);

    /// <summary>
    /// The clothes for these genders, then the furniture, in the catalogue's order. What two genders share stands where the first
    /// has it, at the price of the last.
    /// </summary>
    public static List<EventOffer> List(Json catalogue, params string[] genders)
    {
        var offers = new OrderedDictionary<string, EventOffer>(StringComparer.Ordinal);
        foreach (string category in catalogue.Find("clothes")?.Names ?? [])
        {
            foreach (string gender in genders)
            {
                Add(isClothes: true, category, catalogue.Find("clothes", category, gender));
            }
        }

        foreach (string category in catalogue.Find("furniture")?.Names ?? [])
        {
            Add(isClothes: false, category, catalogue.Find("furniture", category));
        }

        return [.. offers.Values];

        void Add(bool isClothes, string category, Json? shelf)
        {
            foreach (string name in shelf?.Names ?? [])
            {
                Json prices = shelf![name];
                offers[name] = new EventOffer(
                    isClothes, category, name, prices.IntOf("priceEventValute"), prices.IntOf("priceDiamonds"), prices.TextOf("festival"));
            }
        }
    }
}
