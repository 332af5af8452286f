/*
 * Dresses people and pets and collects them in grids, which are saved as pictures. Each figure
 * goes the same way: Cast makes and dresses it, Clock waits for its files and lets 0.3 seconds
 * pass, the Sheet takes it, and it is destroyed before the next one comes. Show works through the
 * wardrobe and leaves pets to ShowPets. ShowGoods and ShowLooks only gather looks, and Parade
 * makes the picture for both.
 */
using System.Numerics;
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Pets;

namespace Pelmora.Stage;

/// <summary>Everything that the shops have of a category, each on somebody.</summary>
internal static class Fittings
{
    private const int Columns = 12;

    /// <summary>
    /// These are shown from close by, in cells 200 high instead of 270.
    /// </summary>
    private static readonly string[] ofTheFace =
        ["Hair", "Eye", "Eyebrows", "Mouth", "Hat", "Glasses", "Ears", "Blush", "Sticker", "Horns", "Mask"];

    /// <summary>
    /// The words that Show understands; "pets" is added because Show tests for it apart from the
    /// wardrobe.
    /// </summary>
    public static IEnumerable<string> Names => [.. Wardrobe.Categories, "pets"];

    /// <param name="categories">None: all.</param>
    public static void Show(string folder, string[] categories)
    {
        foreach (string category in Wardrobe.Categories.Where(category => categories.Length == 0 || categories.Contains(category)))
        {
            bool close = ofTheFace.Contains(category);
            string[] names = [.. Wardrobe.Names(category)];
            // The rows are rounded up: 12 names need one row, 13 need two.
            using var sheet = new Sheet(Columns, ((names.Length - 1) / Columns) + 1, 150, close ? 200 : 270);
            foreach ((int i, string name) in names.Index())
            {
                Player player = Cast.Person(null, 0, 0, Vector2.One);
                // Odd numbers dress men and even ones women, so the number must fit who can wear
                // the piece. For i = 3 a name without the mark for women gives 7, one with only
                // that mark gives 6, and one with both gives 3, so such pieces alternate.
                Cast.Dress(player, Plain(!name.Contains(Wardrobe.Women) ? (2 * i) + 1 : !name.Contains(Wardrobe.Men) ? 2 * i : i));
                Clock.Await(Cast.Dress(player, Look.Of((category, name))));
                Clock.Pass(0.3);
                sheet.Add(player.Object, close ? new Vector2(-1, 1.7f) : new Vector2(-1.35f, -0.45f), close ? 2 : 2.6f, name);
                player.Object.Destroy();
            }

            sheet.Save(Path.Combine(folder, $"clothes-{category}.png"));
        }

        if (categories.Length == 0 || categories.Contains("pets"))
        {
            ShowPets(folder);
        }
    }

    /// <summary>The clothes of the collections, each piece on somebody; a costume, which has no furniture, is worn whole.</summary>
    public static void ShowGoods(string folder, string[] collections)
    {
        var looks = new List<(string Label, Look Look)>();
        foreach (string collection in collections.Length > 0 ? collections : Collections.Names)
        {
            IReadOnlyList<Good> goods = Collections.Of(collection);
            // A collection of two chairs and three garments adds three looks; four garments
            // without furniture add a single look under the collection's own name.
            looks.AddRange(goods.Any(good => good.IsFurniture)
                ? goods.Where(good => !good.IsFurniture).Select(good => (good.Label, Look.Of((good.Category, good.Name))))
                : [(collection, Look.Of([.. goods.Select(good => (good.Category, good.Name))]))]);
        }

        Parade(Path.Combine(folder, "goods.png"), looks, overOutfit: true);
    }

    /// <param name="looks">Each written as the people of a place have it: "Skin GenM_GenF_Skin1, Hair GenF_HairW1".</param>
    public static void ShowLooks(string folder, string[] looks) => Parade(
        Path.Combine(folder, "looks.png"),
        [.. looks.Select(
            look => ("", Look.Of([.. look.Split(", ").Select(worn => worn.Split(' ')).Select(words => (words[0], words[1]))])))],
        overOutfit: false);

    /// <summary>
    /// ShowLooks takes the first two words of each part without looking, so this is the check to
    /// make before it: every part between commas needs exactly two words, and "Hat" alone fails.
    /// </summary>
    public static bool IsLook(string look) => look.Split(", ").All(worn => worn.Split(' ') is [_, _]);

    /// <summary>
    /// With overOutfit each figure first gets a plain outfit, for looks that are single garments;
    /// without it the look is all that is put on.
    /// </summary>
    private static void Parade(string file, List<(string Label, Look Look)> looks, bool overOutfit)
    {
        // An empty list still makes one row, as -1 / 12 is 0.
        using var sheet = new Sheet(Columns, ((looks.Count - 1) / Columns) + 1, 150, 290);
        foreach ((int number, (string label, Look look)) in looks.Index())
        {
            Player player = Cast.Person(null, 0, 0, Vector2.One);
            if (overOutfit)
            {
                // The outfit is waited for, so that the look is surely the later of the two.
                Clock.Await(Cast.Dress(player, Plain(number)));
            }

            Clock.Await(Cast.Dress(player, look));
            Clock.Pass(0.3);
            sheet.Add(player.Object, new Vector2(-1.4f, -0.3f), 2.6f, label);
            player.Object.Destroy();
        }

        sheet.Save(file);
    }

    /// <summary>An outfit with a top: under a dress that gives way there would be nothing.</summary>
    private static Look Plain(int number) =>
        Enumerable.Range(0, 20).Select(i => Cast.Outfit(number + (100 * i))).First(look => look.ContainsKey("Top"));

    /// <summary>
    /// The numbers start at 1 in each category and run on through the named pieces: after three
    /// shapes the first named piece is number 4 and is shown on a pet with Skin4.
    /// </summary>
    private static void ShowPets(string folder)
    {
        (string Category, string Name, int Number)[] items =
        [
            .. from category in PetRacks.Categories
               from entry in Enumerable.Range(1, PetRacks.Shapes(category)).Select(number => category + number)
                   .Concat(PetRacks.NamesOf(category)).Index()
               select (category, entry.Item, entry.Index + 1),
        ];
        using var sheet = new Sheet(Columns, ((items.Length - 1) / Columns) + 1, 150, 190);
        foreach ((string category, string name, int number) in items)
        {
            AnthroPet pet = Cast.Pet(null, 0, 0, Vector2.One);
            // Skin and piece are put on as one look, so a single wait is enough.
            Clock.Await(Cast.Dress(pet, Look.Of(("Skin", "Skin" + number), (category, name))));
            Clock.Pass(0.3);
            sheet.Add(pet.Object, new Vector2(-1.4f, -0.4f), 2.6f, name);
            pet.Object.Destroy();
        }

        sheet.Save(Path.Combine(folder, "clothes-pets.png"));
    }
}
