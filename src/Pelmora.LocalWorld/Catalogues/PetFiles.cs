/*
 * Makes the catalogues of pets and pet clothes and gives pets their first names in the player's
 * language. Both catalogues use places from 0 as keys, while the numbers in the goods' names start
 * at 1. OfferFiles refers to those places, so a change of order or count moves its offers to other
 * goods.
 */
using System.Globalization;
using Pelmora.Artwork.People.Pets;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>Pets and their clothes.</summary>
internal static class PetFiles
{
    public static readonly string[] ClothesCategories = ["Hat", "Neck", "Horns", "InHand"];

    /// <summary>
    /// The numbered clothes take keys "0" to "13" on each shelf; OfferFiles calls "12" and "13"
    /// new.
    /// </summary>
    private const int ClothesPerCategory = 14;

    /// <summary>How the pets are called until their owners think of something better; one for each fur.</summary>
    private static readonly (string English, string Russian)[] names =
    [
        ("Honey", "Медок"), ("Smoky", "Дымок"), ("Cocoa", "Какао"), ("Lilac", "Лаванда"), ("Snowy", "Снежок"), ("Midnight", "Уголёк"),
        ("Ginger", "Рыжик"), ("Minty", "Мятка"), ("Sandy", "Печенька"), ("Rosie", "Зефирка"), ("Bamboo", "Бамбук"), ("Patch", "Пятныш"),
        ("Mocha", "Мокко"), ("Hazel", "Орешек"),
    ];

    /// <summary>The squirrel that waits for every newcomer.</summary>
    private static readonly (string English, string Russian) firstPet = ("Button", "Пуговка");

    /// <summary>
    /// Starts over after the last name: with 14 names, index 14 is Honey again. The index mustn't
    /// be negative.
    /// </summary>
    public static string NameOf(int index, string language) => In(language, names[index % names.Length]);

    public static string FirstPet(string language) => In(language, firstPet);

    /// <summary>
    /// Key "3" holds PetSkin4. Places 0 to 3 cost gold and give 15 to 30 luxury; from place 4 on it
    /// is diamonds, there with 30 + 32 = 62 luxury.
    /// </summary>
    public static JsonObject Shop()
    {
        var shop = new JsonObject();
        for (int i = 0; i < names.Length; i++)
        {
            string skin = "PetSkin" + (i + 1);
            PriceEntry price = PriceList.Current.Pet(skin, i);
            shop[i.ToString(CultureInfo.InvariantCulture)] = new JsonObject
            {
                ["price"] = price.Full,
                ["valute"] = price.Currency,
                ["luxury"] = price.Currency == "D" ? 30 + (8 * i) : 15 + (5 * i),
                ["skin"] = skin,
            };
        }

        return shop;
    }

    public static JsonObject Clothes()
    {
        var shop = new JsonObject();
        foreach (string category in ClothesCategories)
        {
            var shelf = new JsonObject();
            // Rack clothes come after the numbered ones, so they don't shift the keys of those.
            // All are priced as number 1: 80 + 20 * 3 = 140 gold without an exception.
            foreach ((string name, int number) in Enumerable.Range(1, ClothesPerCategory).Select(number => ($"Pet{category}{number}", number))
                .Concat(PetRacks.NamesOf(category).Select(name => (name, 1))))
            {
                PriceEntry price = PriceList.Current.PetClothes(name, number);
                // The count before the thing is added is its key, so number 1 gets "0" and the
                // rack clothes go on from "14".
                shelf[shelf.Count.ToString(CultureInfo.InvariantCulture)] = new JsonObject
                {
                    ["name"] = name,
                    ["price"] = price.Full,
                    ["valute"] = price.Currency,
                    ["luxury"] = price.Luxury,
                };
            }

            shop[category] = shelf;
        }

        return shop;
    }

    /// <summary>
    /// Any language but exactly "ru" gets the English name.
    /// </summary>
    private static string In(string language, (string English, string Russian) name) => language == "ru" ? name.Russian : name.English;
}
