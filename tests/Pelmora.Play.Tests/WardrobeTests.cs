using Pelmora.Client;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

public class WardrobeTests
{
    /// <summary>No button has ever led there: such an aura can be worn, but not chosen.</summary>
    private const string SecondAura = "Rev2BottomAura";

    /// <summary>Clothes of a kind without a button could be neither bought nor put on.</summary>
    [Fact]
    public void Every_kind_of_clothes_that_the_world_sells_has_its_button()
    {
        IEnumerable<string> buttons = ClothesCategories.Groups.Values.SelectMany(group => group).Concat(ClothesCategories.Main);
        Assert.Equal([SecondAura], Catalogue.Read("Shops/ClothesShop.json").Select(shelf => shelf.Key).Except(buttons));
        Assert.Equal(Catalogue.Read("Shops/AquaParkShop.json").Select(shelf => shelf.Key).Order(), AquaParkShop.Shelves.Order());
    }
}
