using System.Collections.Concurrent;
using System.Text;

namespace Pelmora.LocalWorld;

/// <summary>The price lists and other files that clients fetch, read by the world itself so that both sides go by the same ones.</summary>
internal static class Catalogue
{
    private static readonly ConcurrentDictionary<string, JsonObject> files = new(StringComparer.Ordinal);

    /// <summary>The file at an address of the content pack; empty when there is none.</summary>
    public static JsonObject Read(string address) => files.GetOrAdd(address, a =>
        ContentPack.Make(a) is { } file ? Json.ParseOwn(Encoding.UTF8.GetString(file), a) ?? [] : []);

    /// <summary>The percentage by which a shop has lowered an item's price.</summary>
    public static long Sale(string shop, string item) =>
        Math.Clamp(Read("Shops/Sale.json").Object(shop).Number(item), 0, 100);

    /// <summary>A price after the sale, rounded as the shops show it.</summary>
    public static long After(long percent, long price, MidpointRounding halves = MidpointRounding.AwayFromZero) =>
        (long)MathF.Round((100 - percent) * (float)price / 100, halves);

    /// <inheritdoc cref="After(long, long, MidpointRounding)"/>
    public static long? After(long percent, long? price, MidpointRounding halves = MidpointRounding.AwayFromZero) =>
        price is { } full ? After(percent, full, halves) : null;
}
