using System.Globalization;

namespace Pelmora.Artwork.Painting;

/// <summary>How most panoramas are cut: 5040 x 2822 pixels in two rows of three, the upper row first.</summary>
internal static class SixPieces
{
    /// <summary>The game puts the pieces 1678 and 1409.8 pixels apart: they reach a little under each other.</summary>
    private const int StepX = 1678;
    private const int StepY = 1410;
    private const int Width = 1684;
    private const int Height = 1413;

    public static Atlas Cut(Panorama panorama, int number) => panorama.Cut(
        string.Create(CultureInfo.InvariantCulture, $"{number}.png"), (number - 1) % 3 * StepX, number <= 3 ? StepY : 0, Width, Height);
}
