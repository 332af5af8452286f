/*
 * Builds the catalogues of clothes, costumes and ready-made looks from the wardrobe, the goods
 * collections and the current price list. The methods that make a catalogue return a new object on
 * each call, which MadeFiles writes to bytes, while OfferFiles calls Shop and AquaPark again to
 * pick what is reduced or new. Shelf prices a thing by its place in the sequence it gets, so the
 * order of names decides costs and currencies. Looks draws on Shop to find out which parts are for
 * VIP players.
 */
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>What the clothes shops sell, from the wardrobe's own lists.</summary>
internal static class ClothesFiles
{
    /// <summary>
    /// Looks for each gender: Looks() stops at twice this number, 24.
    /// </summary>
    private const int Outfits = 12;

    /// <summary>
    /// The place in this list is the costume's number: "Pirate" is Skin1 in both Costumes and
    /// CostumeParts. A name put in the middle would shift the ids and prices behind it, and
    /// OfferFiles names some of these ids itself.
    /// </summary>
    private static readonly string[] costumeNames =
        ["Pirate", "Knight", "Astronaut", "Dinosaur", "Bee", "Sheriff", "Ninja", "Fox", "Jester", "Detective", "Viking", "Hero"];

    /// <summary>
    /// The order matters: women's things take the first places on a shelf, and in Looks an even
    /// number picks women, an odd one men.
    /// </summary>
    private static readonly string[] genders = [Wardrobe.Women, Wardrobe.Men];

    /// <summary>Bodies aren't for sale, and the eyes shut by themselves.</summary>
    private static readonly string[] notSold = ["Skin", "EyesClosed"];

    public static JsonObject Shop()
    {
        var shop = new JsonObject();
        foreach (string category in Wardrobe.Categories.Except(notSold))
        {
            // Places count on from the women's things through the men's, so a place needn't be the
            // number in the name. Without Distinct, a name that both genders list would come
            // twice, which JsonObject refuses.
            JsonObject shelf = Shelf(category,
                genders.SelectMany(gender => Wardrobe.Items(category, gender)).Select(item => item.Name).Distinct());
            // Rack things are priced as number 1 wherever they stand, so they cost gold: a Hat is
            // 240 + 24 * 7 = 408, rounded down to 400, unless PriceExceptions names it.
            foreach (string name in Racks.NamesOf(category))
            {
                shelf[name] = PriceList.Current.Clothes(category, name, 1).Listed;
            }

            shop[category] = shelf;
        }

        return shop;
    }

    /// <summary>Airy things for the pool, which the big shop doesn't have.</summary>
    public static JsonObject AquaPark()
    {
        var shop = new JsonObject();
        foreach (string category in new[] { "SelfTop", "Top", "Pants" })
        {
            // "Swim" is only in the names; the price follows the plain category. Women's 301 to
            // 310 take places 1 to 10 and men's 11 to 20, so 305 and 310 cost diamonds for both.
            shop[category] = Shelf(category, genders.SelectMany(gender => Names(gender, "Swim" + category, 301, 10)));
        }

        shop["Belt"] = Shelf("Belt", Names(Wardrobe.Everybody, "Belt", 301, 12));
        return shop;
    }

    /// <summary>The choice for somebody who makes a character: two pages of everything but skins.</summary>
    public static JsonObject FirstCharacter()
    {
        var choice = new JsonObject();
        foreach (string category in new[] { "Hair", "Eyebrows", "Eye", "Mouth", "Top", "Pants", "Shoes", "Skin", "Shorts" })
        {
            var items = new JsonObject();
            foreach (string gender in category == "Skin" ? [Wardrobe.Everybody] : genders)
            {
                // The counts are for each gender, so Hair gets 36 names and Pants 18, but Skin
                // only 6.
                foreach (string name in Names(gender, category, 1, category switch { "Skin" => 6, "Pants" or "Shorts" => 9, _ => 18 }))
                {
                    items[name] = 1;
                }
            }

            choice[category] = items;
        }

        return choice;
    }

    /// <summary>
    /// The number sets the price as well as the id: Skin1 costs 970 gold, while Skin5 and Skin10
    /// cost 22 diamonds, Skin10 for VIP players alone, unless PriceExceptions names them.
    /// </summary>
    public static JsonObject Costumes()
    {
        var shop = new JsonObject();
        for (int number = 1; number <= costumeNames.Length; number++)
        {
            string name = "Skin" + number;
            shop[name] = new JsonObject { ["Price"] = PriceList.Current.Costume(name, number).Listed };
        }

        return shop;
    }

    /// <summary>A costume is one idea from head to toe and fits everybody.</summary>
    public static JsonObject CostumeParts()
    {
        var parts = new JsonObject();
        foreach ((int place, string costume) in costumeNames.Index())
        {
            // The category is the key, so a costume's collection may hold only one part of each
            // category; a second would throw.
            parts["Skin" + (place + 1)] = new JsonObject(
                Collections.Of(costume).Select(part => KeyValuePair.Create(part.Category, (JsonNode?)new JsonArray(part.Name))));
        }

        return parts;
    }

    /// <summary>
    /// Ready-made looks out of what the shop sells. Each has a face and hair too, since it leaves nothing else on. One in four has
    /// a part that is for VIP players.
    /// </summary>
    public static JsonObject Looks()
    {
        JsonObject shop = Shop();
        var looks = new JsonObject();
        string[] extras = ["Hat", "Neck", "Glasses", "InHand", "Ears"];
        // The seed moves on at every turn, but the count only when a look is accepted. A refused
        // outfit is thus tried again with the next seed under the same number, gender and extra.
        for (int seed = 700; looks.Count < 2 * Outfits; seed++)
        {
            int number = looks.Count + 1;
            string gender = genders[number % 2];
            string extra = extras[number % extras.Length];
            IReadOnlyList<WardrobeItem> choice = Wardrobe.Items(extra, gender);
            // A copy, because the extra replaces or joins the outfit's own parts. There must be at
            // least one item of the extra's category, or the remainder would divide by zero.
            var parts = new Dictionary<string, string>(Wardrobe.Outfit(gender, seed)) { [extra] = choice[seed % choice.Count].Name };
            // This has to come before the check below: Shop has no "Skin" shelf, so looking one up
            // there would fail.
            parts.Remove("Skin");
            // A listed price of more than two entries marks a VIP part. Numbers 3, 4, 11, 12, 19
            // and 20 must have one and the others must not, which gives each gender three such
            // looks.
            if (parts.Any(part => shop[part.Key]![part.Value] is JsonArray { Count: > 2 }) == (number % 8 is 3 or 4))
            {
                var look = new JsonObject { ["Gender"] = gender, ["Price"] = new JsonArray("G", "0") };
                foreach ((string category, string item) in parts)
                {
                    look[category] = new JsonArray(item);
                }

                looks["Look" + number] = look;
            }
        }

        return looks;
    }

    /// <summary>A bundle of which there are only a few.</summary>
    public static JsonObject Limited()
    {
        var clothes = new JsonObject();
        foreach (Good good in Collections.Of("Firebird"))
        {
            clothes.Section(good.Category)[good.Name] = "1";
        }

        return new JsonObject
        {
            ["clothes"] = clothes, ["price"] = PriceList.LimitedBundle.Full, ["luxury"] = PriceList.LimitedBundle.Luxury,
        };
    }

    /// <summary>
    /// Count is how many, not the last number: first 301 and count 10 end at 310.
    /// </summary>
    public static IEnumerable<string> Names(string gender, string category, int first, int count) =>
        Enumerable.Range(first, count).Select(number => $"{gender}_{category}{number}");

    /// <summary>
    /// Places are passed on from 1, since every fifth is sold for diamonds. The fifth Top is worth
    /// 250 + 25 * 8 = 450, so it costs 450 / 40 = 11 diamonds without an exception.
    /// </summary>
    private static JsonObject Shelf(string category, IEnumerable<string> names) =>
        new(names.Select(
            (name, place) => KeyValuePair.Create(name, (JsonNode?)PriceList.Current.Clothes(category, name, place + 1).Listed)));
}
