/*
 * Checks goods from the catalogues down to their pictures. Pieces of collections must be drawn
 * under their own label and be on offer in the right number of places, uniforms must have a sheet
 * but be in none of four shops, and stickers must fit their square. What is on offer is found by
 * searching the text of the made shop files for a name.
 */
using System.Text;
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.Interface.Pictures;
using Pelmora.Artwork.People;
using Pelmora.Artwork.Rooms;
using Pelmora.LocalWorld;
using Pelmora.LocalWorld.Catalogues;
using SkiaSharp;
using Xunit;

namespace Pelmora.Artwork.Tests;

public sealed class GoodsArtTests
{
    private static IEnumerable<Good> Goods => Collections.Names.SelectMany(Collections.Of);

    [Fact]
    public void Every_piece_of_a_collection_is_drawn_as_itself()
    {
        // The label that the workshop or wardrobe derives from the name must begin with the good's
        // own, which shows that the name was recognised.
        foreach (Good good in Goods)
        {
            Assert.StartsWith(good.Label,
                good.IsFurniture ? FurnitureList.Find(good.Category, good.Name).Label : Wardrobe.Label(good.Category, good.Name));
            // One sprite wider than 20 pixels is enough, as a sheet may hold small parts besides.
            Assert.Contains(
                DrawnAtlas.List($"{(good.IsFurniture ? "Furniture" : "Clothes")}/{good.Category}/{good.Name}"),
                sprite => (int)sprite.Attribute("width")! > 20);
        }
    }

    [Fact]
    public void Every_piece_of_a_collection_is_had_in_exactly_one_place()
    {
        var files = new MadeFiles();

        // Stalls and the sale of past festivals offer again what the festivals' own shops hold. Summer has no other shop.
        string[] again =
        [
            .. ShopSeason.All.Select(stall => stall.Catalogue),
            .. EventShop.All.Where(shop => shop.Festivals.Length > 1).Select(shop => $"Shops/Events/{shop.File}.json"),
        ];
        // Stalls are taken out of the known addresses here and counted apart, or a good that is
        // offered again would seem to be had twice.
        string[] shops = Read(files.KnownAddresses.Except(again));
        string[] stalls = Read(again);

        // One shop passes with any number of stalls, and no shop passes with at least one stall;
        // two shops fail.
        Assert.All(Goods, good => Assert.True(
            CountOf(shops, good) == 1 || (CountOf(shops, good) == 0 && CountOf(stalls, good) > 0),
            $"{good.Name} is had in {CountOf(shops, good)} shops and {CountOf(stalls, good)} stalls"));

        string[] Read(IEnumerable<string> addresses) => [.. addresses.Select(address => Encoding.UTF8.GetString(files.Make(address)!))];
        // Counts files, not mentions. The quotation marks belong to the search, so that a name
        // ending in 1 is not found within one ending in 12.
        static int CountOf(string[] places, Good good) =>
            places.Count(place => place.Contains($"\"{good.Name}\"", StringComparison.Ordinal));
    }

    [Fact]
    public void No_shop_sells_a_uniform()
    {
        var files = new MadeFiles();
        string[] shops =
            ["Shops/ClothesShop.json", "Shops/AquaParkShop.json", "Shops/LimitShop.json", "CharacterCreation/CharacterCreation.json"];
        string sold = string.Concat(shops.Select(address => Encoding.UTF8.GetString(files.Make(address)!)));

        // The names found are joined into one text, so that a failure shows all of them at once.
        Assert.Equal("", string.Join(' ', Uniforms.Names.Where(name => sold.Contains($"\"{name}\"", StringComparison.Ordinal))));
    }

    [Fact]
    public void Every_uniform_can_be_sewn()
    {
        Assert.All(Uniforms.Names, name =>
        {
            Assert.NotEmpty(DrawnAtlas.List($"Clothes/{Uniforms.CategoryOf(name)}/{name}"));

            // Under another category it is a name like any other.
            Assert.NotEmpty(Wardrobe.Label("Skates", name));
        });
    }

    [Theory]
    [InlineData("red-panda")]
    [InlineData("lamb")]
    public void No_sticker_is_cut_off_at_its_edge(string animal)
    {
        const int Side = 160;
        Assert.All(Enumerable.Range(1, 16), number =>
        {
            using var picture = new SKBitmap(Side, Side);
            using var canvas = new SKCanvas(picture);
            canvas.Clear(SKColors.Transparent);
            Animals.Sticker(canvas, SKRect.Create(Side, Side), animal, number);

            // Takes the outermost row or column on all four sides; the corners come twice, which
            // does no harm.
            SKColor[] edge = [.. Enumerable.Range(0, Side).SelectMany(i =>
                new[] { picture.GetPixel(i, 0), picture.GetPixel(0, i), picture.GetPixel(i, Side - 1), picture.GetPixel(Side - 1, i) })];
            // Faint pixels below half opacity may touch the edge, as the soft rim of a shape does;
            // anything stronger counts as cut off.
            Assert.True(edge.All(pixel => pixel.Alpha < 128), $"sticker {number}");
        });
    }
}
