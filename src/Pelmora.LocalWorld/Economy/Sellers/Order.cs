namespace Pelmora.LocalWorld;

/// <summary>What a player wants to buy. The price isn't in it: it comes from the catalogues here.</summary>
internal sealed record Order(Account Buyer, string Category, string Name, int Count, JsonObject Extra, World World)
{
    public bool IsVip => Buyer.IsVip(World.Now);
}
