using Pelmora.Client.Tests.Dispatched;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Economy;

public sealed class OwnedTests : DispatchTest
{
    [Fact]
    public void An_inventorys_counter_is_none_of_its_goods()
    {
        State["thingsInventoryUnity"] = Json.Parse("""{"soap":{"quantity":"3","index":1},"counter":10,"pill":{"quantity":1,"index":10}}""");
        State["buyedClothesUnity"] = Json.Parse("""{"Hat":{"counter":1,"Hat1":{"index":1}},"Top":["Top2"]}""");

        Assert.Equal(["pill", "soap"], Owned.Things);
        Assert.Equal([3, 0, 0], ((string[])["soap", "counter", "fur"]).Select(Owned.CountOf));
        Assert.True(Owned.HasClothes("Hat", "Hat1") && Owned.HasClothes("Top", "Top2"));
        Assert.False(Owned.HasClothes("Hat", "counter") || Owned.HasClothes("Shoes", "Hat1") || Owned.HasThing("counter"));
    }
}
