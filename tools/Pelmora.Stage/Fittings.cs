using System.Numerics;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Pets;

namespace Pelmora.Stage;

/// <summary>Everything that the shops have of a category, each on somebody.</summary>
internal static class Fittings
{
    private const int Columns = 12;

    private static readonly string[] ofTheFace = ["Hair", "Eye", "Eyebrows", "Mouth", "Hat", "Glasses", "Ears", "Blush", "Sticker", "Horns", "Mask"];

    /// <param name="categories">None: all.</param>
    public static void Show(string folder, string[] categories)
    {
        foreach (string category in Wardrobe.Categories.Where(category => categories.Length == 0 || categories.Contains(category)))
        {
            bool close = ofTheFace.Contains(category);
            (WardrobeItem Item, int Number)[] items =
            [
                .. Wardrobe.Items(category, Wardrobe.Women).Select((item, i) => (item, item.Name.Contains(Wardrobe.Men, StringComparison.Ordinal) ? i : 2 * i))
                    .Concat(Wardrobe.Items(category, Wardrobe.Men).Select((item, i) => (item, (2 * i) + 1))).DistinctBy(entry => entry.Item1.Name),
            ];
            using var sheet = new Sheet(Columns, ((items.Length - 1) / Columns) + 1, 150, close ? 200 : 270);
            foreach ((WardrobeItem item, int number) in items)
            {
                Player player = Cast.Person(null, 0, 0, Vector2.One);

                // Under a dress that gives way there would be nothing.
                Cast.Dress(player, Enumerable.Range(0, 20).Select(i => Cast.Outfit(number + (100 * i))).First(look => look.ContainsKey("Top")));
                Clock.Await(Cast.Dress(player, Cast.Wearing((category, item.Name))));
                Clock.Pass(0.3);
                sheet.Add(player.Object, close ? new Vector2(-1, 1.7f) : new Vector2(-1.35f, -0.45f), close ? 2 : 2.6f, item.Label);
                player.Object.Destroy();
            }

            sheet.Save(Path.Combine(folder, $"clothes-{category}.png"));
        }

        if (categories.Length == 0 || categories.Contains("pets"))
        {
            ShowPets(folder);
        }
    }

    private static void ShowPets(string folder)
    {
        (string Category, int Number)[] items = [.. PetRacks.Categories.SelectMany(category => Enumerable.Range(1, PetRacks.Shapes(category)).Select(number => (category, number)))];
        using var sheet = new Sheet(Columns, ((items.Length - 1) / Columns) + 1, 150, 190);
        foreach ((string category, int number) in items)
        {
            AnthroPet pet = Cast.Pet(null, 0, 0, Vector2.One);
            Clock.Await(Cast.Dress(pet, Cast.Wearing(("Skin", "Skin" + number), (category, category + number))));
            Clock.Pass(0.3);
            sheet.Add(pet.Object, new Vector2(-1.4f, -0.4f), 2.6f, category + number);
            pet.Object.Destroy();
        }

        sheet.Save(Path.Combine(folder, "clothes-pets.png"));
    }
}
