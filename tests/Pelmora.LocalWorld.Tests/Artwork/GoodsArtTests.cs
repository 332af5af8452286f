using System.Text;
using System.Xml.Linq;
using Pelmora.Artwork;
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.People;
using Pelmora.Artwork.Rooms;
using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld.Tests;

public sealed class GoodsArtTests
{
    private static IEnumerable<Good> Goods => Collections.Names.SelectMany(Collections.Of);

    [Fact]
    public void Every_piece_of_a_collection_is_drawn_as_itself()
    {
        foreach (Good good in Goods)
        {
            Assert.StartsWith(good.English, good.IsFurniture ? FurnitureList.Find(good.Category, good.Name).English : Wardrobe.Label(good.Category, good.Name));
            Assert.Matches(@"^\p{IsCyrillic}", good.Russian);
            byte[] list = Studio.Draw($"{(good.IsFurniture ? "Furniture" : "Clothes")}/{good.Category}/{good.Name}.xml")!;
            Assert.True(XElement.Parse(Encoding.UTF8.GetString(list)).Elements().Any(sprite => (int)sprite.Attribute("width")! > 20), good.Name);
        }
    }

    [Fact]
    public void Every_piece_of_a_collection_is_had_in_exactly_one_place()
    {
        var files = new MadeFiles();
        string[] catalogues = [.. files.KnownAddresses.Select(address => Encoding.UTF8.GetString(files.Draw(address)!))];

        Assert.All(Goods, good => Assert.Single(catalogues, catalogue => catalogue.Contains($"\"{good.Name}\"", StringComparison.Ordinal)));
    }

    [Fact]
    public void No_shop_sells_a_uniform()
    {
        var files = new MadeFiles();
        string[] shops = ["Shops/ClothesShop.json", "Shops/AquaParkShop.json", "Shops/LimitShop.json", "CharacterCreation/CharacterCreation.json"];
        string sold = string.Concat(shops.Select(address => Encoding.UTF8.GetString(files.Draw(address)!)));

        Assert.Equal("", string.Join(' ', Uniforms.Names.Where(name => sold.Contains($"\"{name}\"", StringComparison.Ordinal))));
    }

    [Fact]
    public void Every_uniform_can_be_sewn()
    {
        (string Word, string Category)[] otherWords = [("Dress", "SelfTop"), ("Rouge", "Blush"), ("Stockings", "Socks")];
        foreach (string name in Uniforms.Names)
        {
            string category = otherWords.Concat(Wardrobe.Categories.OrderByDescending(word => word.Length).Select(word => (Word: word, Category: word)))
                .First(kind => name.Contains("_" + kind.Word, StringComparison.Ordinal)).Category;

            Assert.NotEmpty(XElement.Parse(Encoding.UTF8.GetString(Studio.Draw($"Clothes/{category}/{name}.xml")!)).Elements());
        }
    }
}
