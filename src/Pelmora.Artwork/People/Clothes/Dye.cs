namespace Pelmora.Artwork.People.Clothes;

/// <summary>A colour that a label can name.</summary>
public readonly record struct Dye(string Name, uint Rgb)
{
    public SKColor Colour => Ramp.Rgb(Rgb);
}
