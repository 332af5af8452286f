using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.People.Pets;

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
        using SKAutoCanvasRestore place = canvas.At(x, y);
        canvas.Scale(height / Height, Math.Abs(height) / Height);
        canvas.Translate(-soles.X, -soles.Y);
        foreach (string container in containers)
        {
            skin.Parts.GetValueOrDefault(container)?.Invoke(canvas);
        }
    }
}
