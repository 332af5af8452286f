using System.Globalization;

namespace Pelmora.Client;

/// <summary>What a clothes shop shows to this player, in which order and at what price.</summary>
/// <param name="shop">Category, then item, then price.</param>
/// <param name="sales">This shop's percents by item.</param>
/// <param name="news">This shop's new items.</param>
/// <param name="gender">Whose clothes are shown; null for everybody's.</param>
internal sealed class ClothesCatalogue(Json shop, Json? sales, Json? news, string? gender)
{
    /// <summary>The highest number first; equal numbers keep their order.</summary>
    public static string[] ByNumber(IEnumerable<string> names) => [.. names.OrderByDescending(NumberOf)];

    /// <summary>Null for what isn't sold here.</summary>
    public ShopOffer? Find(string category, string item) =>
        gender is null || ClothesCategories.Suits(item, gender) ? ShopOffer.From(shop.Find(category, item), item, sales, news) : null;

    public bool Sells(string category) => ItemsOf(category).Any();

    /// <summary>A category as it is listed: the new items, then the others from the highest number down.</summary>
    public string[] Listing(string category)
    {
        string[] items = ByNumber(ItemsOf(category));

        // New items also overtake each other, which shuffles them a little.
        for (int round = 0; round < items.Length; round++)
        {
            for (int k = 0; k < items.Length - 1 - round; k++)
            {
                if (news?.Contains(items[k + 1]) == true)
                {
                    (items[k], items[k + 1]) = (items[k + 1], items[k]);
                }
            }
        }

        return items;
    }

    /// <summary>The parts of a look that this shop sells.</summary>
    public IEnumerable<(string Category, string Item, ShopOffer Offer)> Offers(Look look)
    {
        foreach ((string category, string[] entry) in look)
        {
            if (Find(category, entry[0]) is { } offer)
            {
                yield return (category, entry[0], offer);
            }
        }
    }

    private IEnumerable<string> ItemsOf(string category) =>
        (shop.Find(category)?.Names ?? []).Where(item => Find(category, item) is not null);

    /// <summary>The first run of digits in a name; 0 without one.</summary>
    private static int NumberOf(string name)
    {
        string digits = string.Concat(name.SkipWhile(letter => !char.IsAsciiDigit(letter)).TakeWhile(char.IsAsciiDigit));
        return int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;
    }
}
