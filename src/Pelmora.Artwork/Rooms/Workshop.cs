using System.Globalization;
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.Places;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Rooms;

/// <summary>Knows how each category of furniture is built, and which design and colours a name stands for.</summary>
internal static class Workshop
{
    private static readonly Dictionary<string, (Standing Standing, Design[] Designs)> categories = new()
    {
        ["Partition"] = (Standing.Floor, Openings.Partitions),
        ["Stool"] = (Standing.Floor, Seats.Stools),
        ["Chair"] = (Standing.Floor, Seats.Chairs),
        ["Sofa"] = (Standing.Floor, Seats.Sofas),
        ["Computer"] = (Standing.Table, Screens.Computers),
        ["Wall_TV"] = (Standing.Wall, Screens.Hanging),
        ["TV"] = (Standing.Table, Screens.Televisions),
        ["Painting"] = (Standing.Wall, WallHangings.Paintings),
        ["Vase"] = (Standing.Table, Vases.All),
        ["Lamp"] = (Standing.Table, Lights.Lamps),
        ["Half_Table"] = (Standing.Floor, Tables.Small),
        ["Full_Table"] = (Standing.Floor, Tables.Large),
        ["Fridge"] = (Standing.Floor, Kitchen.Fridges),
        ["Stove"] = (Standing.Floor, Kitchen.Stoves),
        ["BigCupboard"] = (Standing.Floor, Cabinets.Wardrobes),
        ["KitchenSink"] = (Standing.Floor, Kitchen.Sinks),
        ["Bollard"] = (Standing.Floor, Cabinets.Counters),
        ["Nightstand"] = (Standing.Floor, Cabinets.Nightstands),
        ["Cupboard"] = (Standing.Floor, Cabinets.Cupboards),
        ["Toilet"] = (Standing.Floor, Basins.Toilets),
        ["Shower"] = (Standing.Floor, Bath.Showers),
        ["Sink"] = (Standing.Floor, Basins.Washstands),
        ["Dumbbells"] = (Standing.Floor, Hobbies.Dumbbells),
        ["Guitar"] = (Standing.Floor, Hobbies.Guitars),
        ["Recorder"] = (Standing.Table, Screens.Players),
        ["Bookcase"] = (Standing.Floor, Shelves.Bookcases),
        ["Bed"] = (Standing.Floor, Beds.Single),
        ["Double_Bed"] = (Standing.Floor, Beds.Double),
        ["Floor"] = (Standing.Covering, Floors.All),
        ["Wall"] = (Standing.Covering, Wallpapers.All),
        ["Door"] = (Standing.Front, Openings.Doors),
        ["Window"] = (Standing.Wall, WallHangings.Windows),
        ["Microphone"] = (Standing.Floor, Hobbies.Microphones),
        ["Drums"] = (Standing.Floor, Hobbies.Drums),
        ["KeysClub"] = (Standing.Floor, Hobbies.Keys),
        ["Moto"] = (Standing.Floor, Hobbies.Motorbikes),
        ["Mailbox"] = (Standing.Floor, Yard.Mailbox),
        ["MailboxFull"] = (Standing.Floor, Yard.MailboxFull),
        ["Booth"] = (Standing.Floor, Yard.Booth),
    };

    public static IEnumerable<string> Categories => categories.Keys;

    public static bool Builds(string category) => categories.ContainsKey(category);

    public static Standing StandingOf(string category) => categories.TryGetValue(category, out var found) ? found.Standing : Standing.Floor;

    /// <summary>How many designs the numbers stand for, and the names of all others.</summary>
    public static (int Numbered, string[] Names) Count(string category)
    {
        Design[] designs = categories[category].Designs;
        return (designs.Count(design => design.Names is []), [.. designs.SelectMany(design => design.Names)]);
    }

    /// <summary>Numbers that follow each other get different designs, and a design that comes again comes in other colours.</summary>
    public static (Design Design, ColourScheme Colours) Find(string category, string name)
    {
        if ((Collections.Furniture(category, name) ?? Furnishings.Find(category, name)) is { } fixture)
        {
            return (fixture, ColourScheme.All[category == "Floor" ? 0 : DigitsOf(name) % ColourScheme.All.Length]);
        }

        if (category == "Floor" && name == Floors.EraserName)
        {
            return (Floors.Eraser, ColourScheme.All[0]);
        }

        if (category == "Floor" && Rugs.Find(name) is { } rug)
        {
            return rug;
        }

        Design[] designs = categories.TryGetValue(category, out var found) ? found.Designs : Seats.Stools;
        Design[] numbered = [.. designs.Where(design => design.Names is []).DefaultIfEmpty(designs[0])];
        Design? named = Array.Find(designs, design => design.Names.Contains(name));
        int number = NumberOf(name);
        int round = named is null ? number / numbered.Length : Array.IndexOf(named.Names, name);
        return (named ?? numbered[number % numbered.Length],
            ColourScheme.All[((number * 3L) + round) % ColourScheme.All.Length] with { Round = round });
    }

    /// <summary>The name with the lowest number for a design (from 1 on) in certain colours, or in the nearest that it comes in.</summary>
    public static string NameOf(string category, int design, string colours)
    {
        int count = Count(category).Numbered;
        for (int round = 0; round < ColourScheme.All.Length; round++)
        {
            string name = string.Create(CultureInfo.InvariantCulture, $"{category}{design + (round * count)}");
            if (Furnishings.Find(category, name) is null && Find(category, name).Colours.Name == colours)
            {
                return name;
            }
        }

        return string.Create(CultureInfo.InvariantCulture, $"{category}{design}");
    }

    /// <summary>All digits of a name as one number; 0 without any.</summary>
    public static int DigitsOf(string name) =>
        int.TryParse(string.Concat(name.Where(char.IsAsciiDigit)), NumberStyles.None,
            CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>The digits of a name without its first 1: Sofa1 is number 0. A name without digits gets one of its own.</summary>
    private static int NumberOf(string name)
    {
        int number = DigitsOf(name);
        return number > 0 ? number - 1 : new Pick(name).Next(1000);
    }
}
