using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Economy.Clothes;

/// <summary>A girl without VIP, and small catalogues for the shops and the wardrobe. The clothes' own files never come.</summary>
public abstract class FittingTest : WindowTest
{
    protected const string OwnLook = """{"Skin":["GenM_GenF_Skin1","C08060"],"Top":["GenF_Top2","FF0000"],"Shoes":["GenF_Shoes1","0"]}""";

    protected FittingTest()
    {
        State["gender"] = "GenF";
        State["look"] = OwnLook;
        State["read_vip_unisex"] = "1";
        State["goldCoins"] = State["diamonds"] = 5000;
        (State["locationName"], State["locationType"]) = ("Home", "room");
        State["DefaultGenF"] = Json.Parse("""{"Skin":["GenM_GenF_Skin1","0"],"Top":["GenF_Top1","0"],"Shoes":["GenF_Shoes1","0"]}""");
        State["buyedClothesUnity"] = Json.Parse("""{"Top":{"counter":1,"GenF_Top2":{"index":1}}}""");
        Catalogue("ClothesShop", """
            {"Top":{"GenF_Top1":["G",90],"GenF_Top2":["G",80],"GenF_Top3":["G","750"],"GenM_Top4":["G",10],"GenM_GenF_Top5":["D",30,"V"]},
             "Shoes":{"GenF_Shoes1":["G",70]},"Socks":{"GenM_Socks1":["G",5]},"Hat":{"GenF_Hat1":["D",12],"GenF_Hat2":["G",50]},
             "SwimmingCircle":{"GenF_Ring1":["G",9]}}
            """);
        Catalogue("Sale", """{"ClothesShop":{"GenF_Hat1":25,"GenF_Hat2":"41"},"SkinsShop":{"Skin3":20}}""");
        Catalogue("New", """{"ClothesShop":[],"SkinsShop":["Skin3"]}""");
        Catalogue("SkinsShop", """{"Skin3":{"Price":["G",750]},"Skin12":{"Price":["D",10,"V"]},"Skin7":{"Price":["D",1]}}""");
        Catalogue("SkinsLookByID", """{"Skin3":{"Hat":["Crown"],"Price":["G",750]},"Skin12":{"Top":["Robe"]}}""");
        Catalogue("LooksPrice", """
            {"Prom":{"Gender":"GenF","Top":["GenF_Top2"],"Hat":["GenF_Hat1"],"Neck":["GenF_Gift1"],"Price":["G",1]},
             "Suit":{"Gender":"GenM","Top":["GenM_Top4"]},"Gala":{"Gender":"GenM_GenF","Top":["GenM_GenF_Top5"]}}
            """);
        Catalogue("LookSlot", """{"price":"20"}""");
    }

    /// <summary>The names of what the strip shows.</summary>
    protected static string Tiles => string.Join(' ', Cells("previewsContainerMasked")).Replace("previewMasked_", "");

    protected static string Buttons => string.Join(' ', Find("mainCategoriesGO").Children.Select(button => button.Name));

    protected static void BecomeVip(int seconds = 3600) => State["vip"] = GameManager.instance.m_time + seconds;

    protected static void TapTile(string name) => Tap("previewMasked_" + name);

    /// <summary>The tile of a name with its marks.</summary>
    protected static SceneObject CellOf(string name) => Find("previewMasked_" + name).Parent!;

    protected static void Press(params string[] names) => Array.ForEach(names, Tap);

    protected static string Worn(FittingWindow window, string category) =>
        string.Join(' ', window.playerPreview.m_clothes.GetValueOrDefault(category) ?? []);

    /// <summary>Confirms the open purchase window, closes it, and gives what was ordered.</summary>
    protected Json Order()
    {
        Buying window = Built(Asked);
        TakeSent();
        window.buy();
        Json order = Json.Parse(Assert.Single(TakeSent()));
        window.close();
        return order;
    }
}
