using Pelmora.Artwork.Interface.Pictures;
using Pelmora.Artwork.Kit;
using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.People.Pets;
using SkiaSharp;

namespace Pelmora.Artwork.Interface.Festive;

/// <summary>A pet in a picture, as it stands in the game.</summary>
internal static class PetActor
{
    /// <summary>From the soles to the top of the head, on the canvas of the pets' clothes.</summary>
    private const float Height = 230;

    private static readonly SKPoint soles = new(250, 515);

    private static readonly string[] containers =
    [
        "Shadow", "Tail", "BicepsBack", "WristBack", "HipBack", "FootBack", "Body", "HipFront", "FootFront", "EarBack", "Head", "EarFront",
        "BicepsFront", "WristFront",
    ];

    /// <summary>Draws the figure on its feet. It looks to the right unless its height is negative.</summary>
    public static void Draw(SKCanvas canvas, float x, float y, float height, string fur)
    {
        Item skin = PetRacks.Make("Skin", fur).Item;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(height / Height, Math.Abs(height) / Height);
        canvas.Translate(-soles.X, -soles.Y);
        foreach (string container in containers)
        {
            skin.Parts.GetValueOrDefault(container)?.Invoke(canvas);
        }

        canvas.Restore();
    }

    /// <summary>A row of pets in the tone of the background.</summary>
    public static void Print(SKCanvas canvas, SKRect at, Hue ground, string[] furs) => ShopFittings.PrintOn(canvas, at, ground, () =>
    {
        foreach ((int i, string fur) in furs.Index())
        {
            Draw(canvas, at.Left + ((i + 0.5f) * at.Width / furs.Length), at.Bottom, i % 2 == 0 ? at.Height : -at.Height, fur);
        }
    });
}
