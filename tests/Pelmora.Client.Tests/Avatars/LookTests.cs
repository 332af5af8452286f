using System.Globalization;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Avatars;

public sealed class LookTests : AvatarTest
{
    [Theory]
    [InlineData("SelfTop Hair", "Top", "Hair Shorts Top")]
    [InlineData("SelfTop", "Top Pants", "Pants Top")]
    [InlineData("SwimsuitFull", "Shorts", "Shorts Top")]
    [InlineData("Top Pants Socks", "SwimsuitFull", "Socks SwimsuitFull")]
    [InlineData("Top Pants", "SwimsuitTop SwimsuitBottom", "SwimsuitBottom SwimsuitTop")]
    [InlineData("SwimsuitTop SwimsuitBottom", "Top Pants", "Pants Top")]
    [InlineData("Top Shorts", "SwimsuitBottom", "SwimsuitBottom Top")]
    [InlineData("Top SwimsuitBottom", "Shorts", "Shorts Top")]
    [InlineData("Pants", "Top Shorts SwimsuitBottom", "SwimsuitBottom Top")]
    [InlineData("Top Shorts", "SelfTop", "SelfTop")]
    [InlineData("Shoes", "Skates", "Skates")]
    [InlineData("Skates", "Shoes", "Shoes")]
    [InlineData("Pants Socks", "Pants", "Pants")]
    [InlineData("Pants", "Socks", "Pants Socks")]
    [InlineData("Hat", "Glasses", "Glasses Hat")]
    public void What_cannot_be_worn_together_gives_way(string worn, string chosen, string expected)
    {
        GameManager.initializationData = Json.Parse("""{"DefaultGenF": {"Top": ["Top9", "FF0000"], "Shorts": ["Shorts9"]}}""");
        Player.gender = "GenF";
        Player.clothes = Look(worn);
        Look look = Look(chosen);
        look["Price"] = ["5"];
        Player.correctClothes(look);
        Assert.Equal(expected, string.Join(' ', Player.clothes.Keys.Order(StringComparer.Ordinal)));
        Assert.False(look.ContainsKey("Price"));
    }

    [Theory]
    [InlineData("GenF", "Top1 ShortsF")]
    [InlineData("GenM", "Top1 PantsM")]
    public void Who_takes_off_an_overall_gets_what_suits_them(string gender, string expected)
    {
        GameManager.initializationData = Json.Parse("""
            {"DefaultGenF":{"Shorts":["ShortsF"],"Pants":["PantsF"]},"DefaultGenM":{"Shorts":["ShortsM"],"Pants":["PantsM"]} }
            """);
        Player.gender = gender;
        Player.clothes = Look("SelfTop");
        Player.correctClothes(Look("Top"));
        Assert.Equal(expected, string.Join(' ', Player.clothes.Values.Select(entry => entry[0])));
    }

    [Fact]
    public void Without_a_known_default_nothing_is_added()
    {
        Player.clothes = Look("SelfTop");
        Player.correctClothes(Look("Top"));
        Assert.Equal(["Top"], Player.clothes.Keys);
    }

    [Fact]
    public void A_copy_of_the_look_is_a_copy()
    {
        Player.clothes = Look("Hat");
        Player.clothes["Hat"][0] = "other";
        Player.clothes.Remove("Hat");
        Assert.Equal("Hat1", Player.m_clothes["Hat"][0]);
    }

    [Theory]
    [InlineData("""{"Hat": ["a", 5], "Gender": "GenF", "Price": {"D": 1}, "Top": [], "Eye": ["b"]}""", "Hat=a,5 Eye=b")]
    [InlineData("[1, 2]", "")]
    [InlineData("{", "")]
    public void A_look_is_read_as_far_as_it_is_one(string text, string expected) =>
        Assert.Equal(expected, string.Join(' ', Client.Look.From(text).Select(entry => entry.Key + "=" + string.Join(',', entry.Value))));

    [Theory]
    [InlineData("item 0", "1,0,0", true, "item FF0000 1")]
    [InlineData("item 0", "0,0.5,1", false, "item 0080FF")]
    [InlineData("item 0 1", "1,1,1", false, "item FFFFFF 0")]
    [InlineData("item", "0,0,0", false, "item 000000")]
    public void A_tint_is_remembered(string entry, string rgb, bool overlay, string expected)
    {
        Player.m_clothes["Top"] = entry.Split(' ');
        float[] parts = [.. rgb.Split(',').Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
        Player.SetColor("Top", new Color(parts[0], parts[1], parts[2]), overlay);
        Assert.Equal(expected, string.Join(' ', Player.m_clothes["Top"]));
        Assert.Equal(overlay, Player.Body["Top", "Body"]!.Shift.Overlay);
        Assert.Equal(Player.GetColor("Top").ToHex(), Player.Body["Top", "Body"]!.Shift.Tint.ToHex());
    }

    [Theory]
    [InlineData("FF0088", "FF0088")]
    [InlineData("F08", "FF0088")]
    [InlineData("F08C", "FF0088")]
    [InlineData("F0088", "808080")]
    [InlineData("0", "808080")]
    public void A_tint_is_read_in_each_form(string text, string expected)
    {
        Player.m_clothes["Top"] = ["item", text];
        Assert.Equal(expected, Player.GetColor("Top").ToHex());
    }

    [Theory]
    [InlineData("item 808080", "_Brightness", 0.25f, "item 808080 1 0 0.250 1 1")]
    [InlineData("item 808080 0 0 0 1 1", "_Hue", 12.6f, "item 808080 1 13 0 1 1")]
    [InlineData("item 808080 0 0 0 1 1", "_Hue", -0.3f, "item 808080 1 0 0 1 1")]
    [InlineData("item 808080 1", "_Saturation", -0.5f, "item 808080 1 0 0 1 -0.500")]
    public void A_palette_value_is_remembered(string entry, string field, float value, string expected)
    {
        Player.m_clothes["Top"] = entry.Split(' ');
        Assert.Equal(0, Player.GetPalitre("Top", "_Contrast") - (entry.Length > 16 ? 1 : 0));
        Player.SetPalitre("Top", value, field);
        Assert.Equal(expected, string.Join(' ', Player.m_clothes["Top"]));
    }
}
