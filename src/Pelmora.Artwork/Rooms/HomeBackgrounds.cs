using System.Globalization;

namespace Pelmora.Artwork.Rooms;

/// <summary>
/// Cuts the pictures behind a home out of one panorama of 5040 x 2822 pixels: six pieces of street and the two halves of the
/// room's shell.
/// </summary>
internal static class HomeBackgrounds
{
    private static readonly Panorama shell = new(2724, 2354, RoomShell.Draw);

    public static Panorama Street { get; } = new(2724, 2354, StreetPicture.Draw);

    public static Atlas? Draw(string name) => name switch
    {
        "Wall1Atlas" => shell.Cut("Wall1.png", 1286, 898, 1418, 1870, SKAlphaType.Premul),
        "Wall2Atlas" => shell.Cut("Wall2.png", 2694, 897, 1428, 1870, SKAlphaType.Premul),
        _ when name.StartsWith("Street-", StringComparison.Ordinal)
            && int.TryParse(name.AsSpan(7), NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number is >= 1 and <= 6
            => SixPieces.Cut(Street, number),
        _ => null,
    };
}
