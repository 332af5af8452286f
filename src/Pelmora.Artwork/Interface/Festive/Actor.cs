using Pelmora.Artwork.Kit;
using Pelmora.Artwork.People;
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.Interface.Festive;

/// <summary>One of the world's people in a picture, in the very clothes that players wear.</summary>
internal sealed class Actor
{
    private const int NamesTried = 72;

    /// <summary>From the soles to the top of the hair, on the canvas of the clothes.</summary>
    private const float Height = 372;

    private static readonly SKPoint soles = new(334, 542);
    private static readonly SKPoint neck = new(330, 318);
    private static readonly SKPoint farHand = new(397, 420);

    private readonly Lazy<IReadOnlyDictionary<string, string>> look;

    private Actor(Func<IReadOnlyDictionary<string, string>> look) => this.look = new(look);

    /// <summary>The places of the clothes' pieces and what is seen in each, from back to front, as players wear them.</summary>
    internal static (string Container, string[] Categories)[] Layers { get; } =
    [
        Layer("BodyBack", "Neck Tail Wings Shorts SelfTop Top"),
        Layer("HeadBack", "Ears Horns Hat Hair"),
        Layer("BodyBackFrontHair", "Wings"),
        Layer("WristBack", "Skin Top SelfTop"),
        Layer("BicepsBack", "Skin Top SelfTop Neck"),
        Layer("FootBack", "Skin Pants Shoes SelfTop Top"),
        Layer("FootBackOver", "Pants"),
        Layer("HipBack", "Skin Pants Shorts Neck SelfTop Top"),
        Layer("FootFront", "Skin Pants Shoes SelfTop Top"),
        Layer("FootFrontOver", "Pants"),
        Layer("HipFront", "Skin Pants Shorts Neck SelfTop Top"),
        Layer("Body", "Skin Pants Shorts"),
        Layer("Skirt", "Pants Shorts"),
        Layer("Body", "Top SelfTop"),
        Layer("Skirt", "SelfTop"),
        Layer("Body", "Neck"),
        Layer("Head", "Skin Blush Eye Eyebrows Glasses Hair Mouth Hat Ears Horns Mask"),
        Layer("WristFront", "Skin Top SelfTop"),
        Layer("BicepsFront", "Skin Top SelfTop Neck"),
        Layer("BodyFront", "Top Neck"),
        Layer("HeadFront", "Hat Mask"),
    ];

    /// <summary>What is worn, by category.</summary>
    internal IReadOnlyDictionary<string, string> Look => look.Value;

    /// <param name="number">Of the everyday outfit.</param>
    /// <param name="wishes">
    /// What is worn over or instead of it, by category and a part of its label, "Hat:wreath", or by the name of a collection's piece.
    /// </param>
    public static Actor Woman(int number, params string[] wishes) => new(() => Choose(Wardrobe.Women, number, wishes));

    public static Actor Man(int number, params string[] wishes) => new(() => Choose(Wardrobe.Men, number, wishes));

    /// <summary>Somebody with clothes of their own, written as the places do: "Skin GenM_GenF_Skin1, Hair GenF_HairM2".</summary>
    public static Actor Wearing(string clothes) =>
        new(() => clothes.Split(", ").Select(worn => worn.Split(' ')).ToDictionary(words => words[0], words => words[1]));

    /// <summary>
    /// Draws the figure on its feet. It looks to the right unless its height is negative, and may hold an icon in its far hand.
    /// </summary>
    /// <param name="size">Of the icon, beside a figure of 372.</param>
    public void Draw(SKCanvas canvas, float x, float y, float height, Gesture gesture, string? holds = null, float size = 108)
    {
        float scale = Math.Abs(height) / Height;
        Felt.Fill(canvas, Felt.Oval(x, y - (4 * scale), 62 * scale, 14 * scale), SKColors.Black.WithAlpha(45));
        using SKAutoCanvasRestore place = canvas.At(x, y);
        canvas.Scale(height / Height, scale);
        canvas.Translate(-soles.X, -soles.Y);
        Dictionary<string, Item> worn = Look.ToDictionary(piece => piece.Key, piece => Racks.Make(piece.Key, piece.Value).Item);
        foreach ((string container, string[] categories) in Layers)
        {
            if (container == "WristBack" && holds is not null)
            {
                using var air = new SKAutoCanvasRestore(canvas);
                SKPoint hand = Turn(container, gesture).MapPoint(farHand);
                if (holds == "balloon")
                {
                    canvas.Translate(0, -size);
                    Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{hand.X} {hand.Y + size}q-14 -50 0 {16 - size}")),
                        Hue.Of("coral").Line, 4);
                }

                IconBook.Draw(canvas, holds, hand.X + (size * 0.07f), hand.Y - (size * 0.33f), size, 8);
            }

            canvas.Save();
            canvas.Concat(Turn(container, gesture));
            foreach (string category in categories)
            {
                worn.GetValueOrDefault(category)?.Parts.GetValueOrDefault(container)?.Invoke(canvas);
            }

            canvas.Restore();
        }
    }

    private static (string Container, string[] Categories) Layer(string container, string categories) => (container, categories.Split(' '));

    private static SKMatrix Turn(string container, Gesture gesture)
    {
        static SKMatrix Around(Pt joint, float degrees) => SKMatrix.CreateRotationDegrees(degrees, joint.X, joint.Y);

        SKMatrix near = Around(Figure.Front.Shoulder, gesture.NearArm);
        SKMatrix far = Around(Figure.Back.Shoulder, -gesture.FarArm);
        return container switch
        {
            "BicepsFront" => near,
            "WristFront" => near.PreConcat(Around(Figure.Front.Elbow, gesture.NearForearm)),
            "BicepsBack" => far,
            "WristBack" => far.PreConcat(Around(Figure.Back.Elbow, -gesture.FarForearm)),
            "Head" or "HeadBack" or "HeadFront" => SKMatrix.CreateRotationDegrees(gesture.Head, neck.X, neck.Y),
            _ => SKMatrix.Identity,
        };
    }

    private static Dictionary<string, string> Choose(string gender, int number, string[] wishes)
    {
        var look = new Dictionary<string, string>(Wardrobe.Outfit(gender, number));
        foreach (string[] wish in wishes.Prepend("Mouth:open smile").Select(wish => wish.Split(':')))
        {
            string category = wish[0];
            string? name = wish[1].StartsWith(Wardrobe.Everybody, StringComparison.Ordinal)
                ? wish[1]
                : Enumerable.Range(1, NamesTried).Select(i => $"{gender}_{category}{i + number}")
                    .FirstOrDefault(name => Wardrobe.Label(category, name).Contains(wish[1], StringComparison.OrdinalIgnoreCase));
            if (name is null)
            {
                continue;
            }

            look[category] = name;
            foreach (string covered in category == "SelfTop" ? ["Top", "Pants", "Shorts"] : Array.Empty<string>())
            {
                look.Remove(covered);
            }
        }

        return look;
    }
}
