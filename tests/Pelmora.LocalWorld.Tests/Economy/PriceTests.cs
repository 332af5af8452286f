using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Pelmora.Artwork.Rooms;
using Pelmora.LocalWorld.Catalogues;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class PriceTests
{
    [Fact]
    public void A_single_thing_can_be_priced_by_its_name()
    {
        var prices = new PriceList(new JsonObject { ["Sofa3"] = 480, ["GenF_Hat10"] = 7, ["VaseNest"] = 90 });
        Assert.Equal("""["G",480]""", Sofa("Sofa3"));
        Assert.Equal(PriceList.Current.Furniture(FurnitureList.Find("Sofa", "Sofa4")).Listed.ToJsonString(), Sofa("Sofa4"));
        Assert.Equal("""["D",7,"V"]""", prices.Clothes("Hat", "GenF_Hat10", 10).Listed.ToJsonString());
        Assert.Equal(90, prices.FestivalGood("VaseNest", 0));

        string Sofa(string name) => prices.Furniture(FurnitureList.Find("Sofa", name)).Listed.ToJsonString();
    }

    /// <summary>A misspelt name would leave the old price, and nobody would notice.</summary>
    [Fact]
    public void The_shops_tell_every_price_that_a_thing_has_of_its_own()
    {
        string[] entries = string.Concat(new MadeFiles().KnownAddresses.Select(address => Catalogue.Read(address).ToJsonString()))
            .Split('{', '}');
        Assert.All(PriceList.Exceptions, thing => Assert.Contains(entries.Zip(entries.Skip(1)), entry =>
            entry.First.Contains($"\"{thing.Key}\"", StringComparison.Ordinal)
            && Regex.IsMatch(entry.First + entry.Second, $@"\b{thing.Value}\b")));
    }
}
