using System.Globalization;

namespace Pelmora.Artwork.Rooms;

/// <summary>Knows how each category of furniture is built, and which design and colours a name stands for.</summary>
internal static class Workshop
{
    private static readonly Dictionary<string, (Standing Standing, Design[] Designs)> categories = new()
    {
        ["Sofa"] = (Standing.Floor, Seats.Sofas),
        ["Chair"] = (Standing.Floor, Seats.Chairs),
        ["Stool"] = (Standing.Floor, Seats.Stools),
        ["Floor"] = (Standing.Covering, Floors.All),
        ["Wall"] = (Standing.Covering, Wallpapers.All),
    };

    public static IEnumerable<string> Categories => categories.Keys;

    public static Standing StandingOf(string category) => categories.TryGetValue(category, out var found) ? found.Standing : Standing.Floor;

    public static int DesignsOf(string category) => categories.TryGetValue(category, out var found) ? found.Designs.Length : 0;

    /// <summary>Names that follow each other get different designs, and a design that comes again comes in other colours.</summary>
    public static (Design Design, ColourScheme Colours) Find(string category, string name)
    {
        Design[] designs = categories.TryGetValue(category, out var found) ? found.Designs : Seats.Stools;
        int number = NumberOf(name);
        Design design = designs[number % designs.Length];
        return (design, ColourScheme.All[(number * 3 + number / designs.Length) % ColourScheme.All.Length]);
    }

    /// <summary>The digits of a name without its first 1: Sofa1 is number 0. A name without digits gets one of its own.</summary>
    private static int NumberOf(string name)
    {
        string digits = string.Concat(name.Where(char.IsAsciiDigit));
        return int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number > 0
            ? number - 1
            : new Pick(name).Next(1000);
    }
}
