/*
 * Ties the address of each generated catalogue to the function that builds it. The constructor
 * only registers them; Make runs a builder on the first request, keeps its JSON as bytes and
 * returns that same array afterwards. FileNames walks KnownAddresses and makes them all to collect
 * the names inside, so a catalogue added here is searched too.
 */
using Pelmora.Artwork;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>
/// Serves the catalogues that follow from what the artists draw: what is on their lists is for sale. A file is made when
/// somebody asks for it first.
/// </summary>
public sealed class MadeFiles : IContentSource
{
    private readonly Dictionary<string, Lazy<byte[]>> files = new(StringComparer.Ordinal);

    public MadeFiles()
    {
        Add("CharacterCreation/CharacterCreation.json", ClothesFiles.FirstCharacter);
        Add("Shops/ClothesShop.json", ClothesFiles.Shop);
        Add("Shops/AquaParkShop.json", ClothesFiles.AquaPark);
        Add("Shops/SkinsShop.json", ClothesFiles.Costumes);
        Add("Shops/SkinsLookByID.json", ClothesFiles.CostumeParts);
        Add("Shops/LooksPrice.json", ClothesFiles.Looks);
        Add("Shops/LimitShop.json", ClothesFiles.Limited);
        Add("Shops/FurnitureShop.json", FurnitureFiles.Shop);
        Add("Shops/PetShop.json", PetFiles.Shop);
        Add("Shops/PetClothesShop.json", PetFiles.Clothes);
        Add("Shops/Sale.json", OfferFiles.Sale);
        Add("Shops/SaleTest.json", OfferFiles.PetSale);
        Add("Shops/New.json", OfferFiles.New);
        Add("Shops/BoxesShop.json", PrizeFiles.Boxes);
        Add("MiniGames/ToyMachine/ToyMachine.json", PrizeFiles.ToyMachines);
        Add("AdventCalendar2022.json", PrizeFiles.Advent);
        Add("Hobbie.json", RecipeFiles.All);
        foreach (EventShop shop in EventShop.All)
        {
            Add(shop.Address, () => EventShop.Make(shop.Festivals));
        }

        foreach (ShopSeason season in ShopSeason.All)
        {
            Add(season.Catalogue, () => EventShop.Make(season.Collections));
        }
    }

    public IEnumerable<string> KnownAddresses => files.Keys;

    /// <summary>
    /// An unknown address gives null; upper and lower case must match.
    /// </summary>
    public byte[]? Make(string address) => files.TryGetValue(address, out Lazy<byte[]>? file) ? file.Value : null;

    /// <summary>
    /// An address that comes twice throws here, so event shops and seasons mustn't share one. Lazy
    /// runs the builder once even when several threads ask together, and if it throws, later
    /// requests get the same exception.
    /// </summary>
    private void Add(string address, Func<JsonObject> make) => files.Add(address, new Lazy<byte[]>(() => Json.WriteBytes(make())));
}
