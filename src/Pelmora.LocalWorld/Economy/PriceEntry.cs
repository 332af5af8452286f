namespace Pelmora.LocalWorld;

/// <summary>What a shop asks for a piece of clothing or furniture, or for a costume.</summary>
/// <param name="Full">The price without the sale.</param>
/// <param name="Sale">In percent.</param>
internal sealed record PriceEntry(string Currency, long Full, long Sale = 0, bool NeedsVip = false)
{
    public long Amount => Catalogue.After(Sale, Full);

    /// <summary>The entry as the shops' files write it, such as ["D", 12, "V"].</summary>
    public JsonArray Listed => NeedsVip ? new JsonArray(Currency, Full, "V") : new JsonArray(Currency, Full);

    /// <summary>A purchase makes its buyer more luxurious, by what the catalogue asks for it without any sale.</summary>
    public long Luxury => (long)Math.Round((Currency == "D" ? Full : Full / 100.0) * 2.2, MidpointRounding.ToEven);

    /// <summary>What a costume brings, and a part to the sum of its look. In single precision, as on the shops' badges.</summary>
    public float LuxuryOfPart => (Currency == "D" ? Full : Full / 100f) * 2.2f;

    /// <summary>Null for what the shop doesn't sell.</summary>
    public static PriceEntry? Find(string shop, string category, string item) =>
        From(Catalogue.Read($"Shops/{shop}.json").Object(category).Member(item), Catalogue.Sale(shop, item));

    /// <summary>Reads an entry that is written like <see cref="Listed"/>; null if it is none.</summary>
    public static PriceEntry? From(JsonNode? listed, long sale) =>
        listed is JsonArray { Count: >= 2 } entry && entry[1].Number() is { } price
            ? new PriceEntry(entry[0].Text(), price, sale, NeedsVip: entry.Count > 2 && entry[2].Text() == "V")
            : null;

    public bool Allows(Order order) => !NeedsVip || order.IsVip;
}
