using Pelmora.Artwork.Kit;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.Goods;

/// <summary>
/// Sews clothes from a drawing of the <see cref="Sketchbook"/>. It is a row of steps; the strokes after a step are printed on that
/// pattern, or drawn in that place:
/// <code>
/// like Sailor's top blue      a cut of the item's rack, in a colour
/// borrow Mouth Smile          a cut of another rack
/// same HatPumpkin             a piece of a collection
/// top red 424                 hem
/// dress red 490 20            hem, flare
/// sleeves red 1.95 4          length (1: to the elbow), ease
/// cuffs white
/// trousers red 1.95 12        length (1: to the knee), width at the ankle
/// shoes red 17                shaft; strokes count from each ankle
/// feet                        over each shoe, counted from the ankle
/// wings                       the near wing, counted from the shoulder
/// hand -20                    counted from the fist, and turned about it
/// afloat                      the same, on a string that points up
/// on Head                     any container, on the figure's canvas
/// </code>
/// </summary>
internal static class Dressmaker
{
    private static readonly HashSet<string> steps =
        ["like", "borrow", "same", "top", "dress", "sleeves", "cuffs", "trousers", "shoes", "feet", "wings", "hand", "afloat", "on"];

    public static void Sew(Item item, string[] recipe)
    {
        for (int at = 0; at < recipe.Length;)
        {
            string[] strokes = [.. recipe.Skip(at + 1).TakeWhile(line => !steps.Contains(line.Split(' ')[0]))];
            string[] words = recipe[at].Split(' ');

            // An item has one cloth, so each step is sewn as an item of its own.
            var piece = new Item(words[0] == "borrow" ? words[1] : item.Category, item.Name);
            Step(piece, words, c => Sketchbook.Draw(c, strokes));
            item.Add(piece);
            at += 1 + strokes.Length;
        }
    }

    private static void Step(Item piece, string[] words, Action<SKCanvas> draw)
    {
        if (words.Skip(1).LastOrDefault(Hue.Exists) is { } colour)
        {
            piece.Dress(Hue.Of(colour).Base);
        }

        switch (words[0])
        {
            case "like" or "borrow":
                Racks.Cut(piece, label: string.Join(' ', words.Skip(words[0] == "like" ? 1 : 2).Where(word => !Hue.Exists(word))));
                break;
            case "same":
                Sew(piece, Collections.RecipeOf(Wardrobe.Everybody + "_" + words[1]));
                break;
            case "top":
                Torso.Sew(piece, At(2), outside: 4.4f, Torso.Neck.Round, Print.Plain, detail: draw);
                break;
            case "dress":
                Torso.Sew(piece, hem: 0, outside: 3.4f, Torso.Neck.Round, Print.Plain, new Torso.Skirt(At(2), At(3), Belt: false), draw);
                break;
            case "sleeves":
                Sleeves.Sew(piece, At(2), At(3), print: draw);
                break;
            case "cuffs":
                piece.Put("WristFront", c => Sketchbook.Draw(c, [words[1] + " s 10 M263 399L281 412"]));
                piece.Put("WristBack", c => Sketchbook.Draw(c, [words[1] + " s 10 M378 413L395 400"]));
                break;
            case "trousers":
                Legwear.Pelvis(piece, waist: 406, outside: 2.6f, print: draw);
                Legwear.Legs(piece, At(2), outside: 2.6f, knee: 15.6f, ankle: At(3), cuff: false, draw);
                break;
            case "shoes":
                Footwear.Shoes(piece, At(2), sole: 4, paleSole: false, (c, x, ankle) => From(c, x, ankle, draw));
                break;
            case "feet":
                Footwear.EachFoot(piece, (c, x, ankle) => From(c, x, ankle, draw));
                break;
            case "wings":
                Finery.Winged("", (c, _) => draw(c)).Draw(piece);
                break;
            case "hand":
                Grip.Hold(piece, near: true, forearm: words.Length > 1 ? At(1) : 0, draw);
                break;
            case "afloat":
                Grip.Float(piece, draw);
                break;
            case "on":
                piece.Put(words[1], draw);
                break;
            default:
                throw new FormatException($"{piece.Name} begins with '{words[0]}', which is no step");
        }

        float At(int word) => Embedded.Number(words[word]);
    }

    private static void From(SKCanvas canvas, float x, float y, Action<SKCanvas> draw)
    {
        using SKAutoCanvasRestore place = canvas.At(x, y);
        draw(canvas);
    }
}
