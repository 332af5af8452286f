using Pelmora.Artwork.Goods;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>Finds the rack of a category and makes items by name.</summary>
public static class Racks
{
    private static readonly Dictionary<string, Rack> byCategory = new()
    {
        ["Skin"] = Skins.Rack,
        ["Hair"] = new(
            Dyes.Hair,
            [
                Rack.Drawn("Long waves", "Hair_LongWaves", "GenF"), Rack.Drawn("Bob", "Hair_Bob", "GenF"),
                Pressed.Under(Rack.Drawn("Bun", "Hair_Bun", "GenF"), isBun: true), Pressed.Under(Rack.Drawn("Curls", "Hair_Curls")),
                Rack.Drawn("Quiff", "Hair_Quiff", "GenM"), Rack.Drawn("Messy crop", "Hair_Messy"),
                Rack.Drawn("Crop and beard", "Hair_Beard", "GenM"), .. Hairstyles.More, .. Haircuts.More,
            ])
        { Finish = Pressed.Enclose },
        ["Eye"] = new(
            Dyes.Eyes,
            [
                Rack.Drawn("Round eyes", "Eye_Round", "GenF"), Rack.Drawn("Calm eyes", "Eye_Calm"),
                Rack.Drawn("Cat eyes", "Eye_Cat", "GenF"), .. Features.MoreEyes,
            ])
        { Finish = Features.Lids },
        ["Eyebrows"] = new(
            Dyes.Brows,
            [
                Rack.Drawn("Soft brows", "Eyebrows_Soft"), Rack.Drawn("Straight brows", "Eyebrows_Straight"),
                Rack.Drawn("Arched brows", "Eyebrows_Arched"), .. Features.MoreBrows,
            ]),
        ["Mouth"] = new(
            Dyes.None,
            [
                Rack.Drawn("Lips", "Mouth_Lips", "GenF", false), Rack.Drawn("Smile", "Mouth_Smile", "", false),
                Rack.Drawn("Grin", "Mouth_Grin", "", false), Rack.Drawn("Calm mouth", "Mouth_Calm", "", false), .. Mouths.More,
            ]),
        ["Blush"] = new(
            Dyes.None,
            [
                Rack.Drawn("Rosy cheeks", "Blush_Rosy", "", false), Rack.Drawn("Freckles", "Blush_Freckles", "", false),
                Rack.Drawn("Stubble", "Blush_Stubble", "GenM", false), .. FacePaint.More,
            ]),
        ["Sticker"] = new(
            Dyes.None,
            [
                Rack.Drawn("Star sticker", "Sticker_Star", "", false),
                Rack.Drawn("Heart sticker", "Sticker_Heart", "", false), .. Features.MoreStickers, .. FacePaint.MoreStickers,
            ]),
        ["EyesClosed"] = new(Dyes.None, Rack.Drawn("Asleep", "EyesClosed_Asleep", "", false), new Cut("Squeezed shut", Faces.Squeeze)),
        ["Ears"] = new(Dyes.Hair, [Rack.Drawn("Cat ears", "Ears_Cat"), .. Headwear.MoreEars, .. Costumery.Ears]),
        ["Hat"] = new(
            Dyes.Cloth,
            [Rack.Drawn("Beanie", "Hat_Beanie"), Rack.Drawn("Cap", "Hat_Cap"), Rack.Drawn("Sun hat", "Hat_SunHat"), .. Headwear.MoreHats]),
        ["Glasses"] = new(
            Dyes.Calm,
            [Rack.Drawn("Round glasses", "Glasses_Round"), Rack.Drawn("Sunglasses", "Glasses_Sun"), .. Headwear.MoreGlasses]),
        ["Neck"] = new(Dyes.Cloth, [Rack.Drawn("Scarf", "Neck_Scarf"), .. Ensembles.MoreNeckwear, .. Costumery.Neckwear]),
        ["Tail"] = new(Dyes.Hair, [Rack.Drawn("Fox tail", "Tail_Fox"), .. Ensembles.MoreTails, .. Costumery.Tails]),
        ["Top"] = Tops.Rack,
        ["SelfTop"] = Dresses.Rack,
        ["Pants"] = Bottoms.Pants,
        ["Shorts"] = Bottoms.Shorts,
        ["Socks"] = Bottoms.Socks,
        ["Shoes"] = Bottoms.Shoes,
        ["Wings"] = new(Dyes.Bright, [.. Finery.Wings, .. Costumery.Wings]),
        ["Horns"] = new(Dyes.Bright, [.. Finery.Horns, .. Costumery.Horns]),
        ["Mask"] = new(Dyes.Bright, [.. Finery.Masks, .. Costumery.Masks]),
        ["Belt"] = Belts.Rack,
        ["HatAura"] = Auras.Hat,
        ["BackAura"] = Auras.Back,
        ["BottomAura"] = Auras.Bottom,
        ["Rev2BottomAura"] = Auras.Circle,
        ["SwimsuitTop"] = Swimwear.Tops,
        ["SwimsuitBottom"] = Swimwear.Bottoms,
        ["SwimsuitFull"] = Swimwear.Suits,
        ["SwimmingCircle"] = SwimRings.Rack,
        ["Skates"] = Skating.Rack,
        ["Snow"] = Snowfall.Rack,
        ["InHand"] = Carried.Rack,
        ["MouthLaught"] = Faces.Laughing,
        ["Angry"] = Faces.Angry,
        ["Fear"] = Faces.Fear,
        ["Tears"] = Faces.Tears,
        ["Pompons"] = Handheld.Pompons,
        ["NewsInHand"] = Handheld.News,
        ["Broomstick"] = Handheld.Broom,
        ["InHandHandwand"] = Handheld.Wand,
        ["HandwandEffect"] = Handheld.Sparks,
        ["DrumSticks"] = Handheld.DrumSticks,
        ["InHandGames"] = Handheld.Games,
        ["Ramen"] = Handheld.Bowl,
        ["Fork"] = Handheld.Fork,
        ["Dumbbells"] = Handheld.Dumbbells,
        ["Guitar"] = Handheld.Guitars,
        ["InHandJob"] = Handheld.Work,
    };

    /// <summary>The aquapark's seller has swimwear that is worn in place of everyday clothes, with "Swim" in its name.</summary>
    private static readonly Dictionary<string, Rack> forThePool = new()
    {
        ["Top"] = Swimwear.Tops, ["Pants"] = Swimwear.Bottoms, ["SelfTop"] = Swimwear.Suits,
    };

    public static IEnumerable<string> Categories => byCategory.Keys;

    /// <summary>How many shapes the numbers of a category stand for.</summary>
    public static int Shapes(string category) => byCategory[category].Cuts.Count(cut => cut.Names is []);

    public static IEnumerable<string> NamesOf(string category) => byCategory[category].Cuts.SelectMany(cut => cut.Names);

    /// <summary>Draws an item of any name. A category that nobody can wear gives an item that shows nothing.</summary>
    public static (Item Item, string Label) Make(string category, string name)
    {
        var item = new Item(category, name);
        if (category == "Skin" && Skins.DrawFixed(item))
        {
            return (item, "Mannequin");
        }

        if (Mascot.Draw(item) is { } own)
        {
            return (item, own);
        }

        if (category == "InHandJob" && Handheld.DrawFixed(item))
        {
            return (item, name);
        }

        if (name.Contains("_Swim", StringComparison.Ordinal) && forThePool.TryGetValue(category, out Rack? swimwear))
        {
            return (item, swimwear.Make(item));
        }

        return (item,
            byCategory.TryGetValue(category, out Rack? rack) ? Collections.Draw(item) ?? Uniforms.Draw(item) ?? rack.Make(item) : name);
    }

    /// <summary>Draws the item in a cut of its category, in the colour that it has.</summary>
    internal static void Cut(Item item, string label)
    {
        Rack rack = byCategory[item.Category];
        Cut cut = rack.Cuts.FirstOrDefault(cut => cut.Label == label)
            ?? throw new FormatException($"no {item.Category} is called '{label}'");
        cut.Draw(item);
        rack.Finish?.Invoke(item);
    }
}
