/*
 * Finds the painter for a picture's name and cuts out the piece that is wanted. Draw looks among
 * the hanging pictures first, then among the lanterns, and otherwise splits the name into a place
 * and a number and cuts that piece from the place's panorama. At and Seen turn positions in world
 * units into pixels, 200 to a unit, and tie a painter to its ground and season. Names is built
 * from the same tables, so an entry added to six, halves or hanging is listed without further
 * work, whereas the chalet and the garden are named by hand in both Names and Draw.
 */
using System.Globalization;
using Pelmora.Artwork.Places.Holidays;
using Pelmora.Artwork.Places.Indoors;
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>All public places: where their grids lie, who paints them, and how their pictures are cut.</summary>
internal static class PlaceBook
{
    /// <summary>Pixels of a panorama for one unit of the world, and the edges of what most cameras see.</summary>
    private const double Unit = 200;
    /// <summary>
    /// At 200 pixels to a unit this is 25.2 by 14.11 units, the same numbers that end many of the
    /// areas in the hanging table.
    /// </summary>
    private const double Wide = 5040;
    private const double High = 2822;

    /// <summary>
    /// The two numbers tell how far the zero point of the drawing lies from the left edge and above
    /// the bottom edge, in units. A height over 14.11, as for the park, puts that point above the
    /// top of the picture.
    /// </summary>
    private static readonly Dictionary<string, Panorama> six = new()
    {
        ["IceRink"] = At(13.61, 6.991, IceRinkPicture.Walk, SeasonColours.Winter, IceRinkPicture.Draw),
        ["Maiden"] = At(13.09, 12.5, CafePicture.Walk, SeasonColours.Summer, CafePicture.Draw),
        ["Club"] = At(20.71, 14.589, ClubPicture.Walk, SeasonColours.Summer, ClubPicture.Draw),
        ["City"] = At(12.667, 18.89, CityPicture.Walk, SeasonColours.Summer, CityPicture.Draw),
        ["CityNight"] = At(12.667, 18.89, CityPicture.Walk, SeasonColours.Summer, CityPicture.Night),
        ["Alley"] = At(12.567, 20, AlleyPicture.Walk, SeasonColours.Summer, AlleyPicture.Draw),
        ["Park"] = At(12.73, 15.56, ParkPicture.Walk, SeasonColours.Spring, ParkPicture.Draw),
        ["Businessman"] = At(14.75, 12.05, OfficePicture.Walk, SeasonColours.Summer, OfficePicture.Draw),
        ["Cook"] = At(12.65, 11, RestaurantPicture.Walk, SeasonColours.Summer, RestaurantPicture.Draw),
        ["Florist"] = At(14.75, 12.05, FloristPicture.Walk, SeasonColours.Spring, FloristPicture.Draw),
        ["Musician"] = At(14.74, 12.05, StudioPicture.Walk, SeasonColours.Summer, StudioPicture.Draw),
        ["Scientist"] = At(14.75, 12.05, LabPicture.Walk, SeasonColours.Summer, LabPicture.Draw),
        ["Halloween"] = At(9.22, 15.45, HalloweenPicture.Walk, SeasonColours.Autumn, HalloweenPicture.Draw),
        ["Defender"] = At(12.73, 10.43, DefenderPicture.Walk, SeasonColours.Spring, DefenderPicture.Draw),
        ["SummerFest"] = At(12.667, 18.89, SummerFestPicture.Walk, SeasonColours.Summer, SummerFestPicture.Draw),
    };

    /// <summary>
    /// Painted at half scale and cut in two: 1259 + 1261 = 2520 is half of 5040, and 1411 is half
    /// of 2822.
    /// </summary>
    private static readonly Dictionary<string, Panorama> halves = new()
    {
        ["Square"] = At(12.567, 11.743, SquarePicture.Walk, SeasonColours.Summer, SquarePicture.Draw, scale: 0.5),
        ["SquareNewYear"] = At(12.567, 11.743, SquarePicture.Walk, SeasonColours.Winter, SquarePicture.Draw, scale: 0.5),
        ["Beach"] = At(17.11, 13.71, BeachPicture.Walk, SeasonColours.Summer, BeachPicture.Draw, scale: 0.5),
    };

    /// <summary>
    /// Has its own width but the usual height of 2822, on which the cut into four in Draw relies.
    /// </summary>
    private static readonly Panorama chalet = At(7.46, 13.85, ChaletPicture.Walk, SeasonColours.Winter, ChaletPicture.Draw, 4096);
    private static readonly Panorama garden = At(10.24, 10.24, EasterPicture.Walk, SeasonColours.Spring, EasterPicture.Draw, 4096, 2048);

    /// <summary>Paper lanterns over the evening's street, cut into three where the game puts them together.</summary>
    private static readonly Jigsaw lanterns = new(
        SummerFestPicture.Strings, OverStreet("PartBkgSummerFest2021-1", 0, 8.978, 1023, 1100, true),
        OverStreet("PartBkgSummerFest2021-2", 5.115, 8.977, 1300, 1100),
        OverStreet("PartBkgSummerFest2021-3", 5.119, 6.784, 1300, 439));

    /// <summary>
    /// The pair after the scale repeats the zero point of the place below, such as 12.73 and 15.56
    /// for the arbor and the park. If a place moves in its table, its hanging pictures must move
    /// with it.
    /// </summary>
    private static readonly Dictionary<string, Hanging> hanging = new()
    {
        ["ArborAtlas"] = new("Arbor.png", 2.077, 11.868, 0.5, 12.73, 15.56, (0, 7, 9, 14.11), ParkPicture.Arbor),
        ["BuildingPartAtlas"] =
            new("BuildingPart.png", 20.21, 6.194, 0.5, 12.667, 18.89, (17, 1, 25.2, 14.11), g => CityPicture.Overhead(g, night: false)),
        ["BuildingPartCityNightAtlas"] =
            new("BuildingPart.png", 20.21, 6.194, 0.5, 12.667, 18.89, (17, 1, 25.2, 14.11), g => CityPicture.Overhead(g, night: true)),
        ["BuildingPartCityNightLightsAtlas"] =
            new("BuildingPartCityNightLights.png", 17.088, 7.659, 0.5, 12.667, 18.89, (14, 6, 23.5, 11.5), CityPicture.Strings),
        ["BushAtlas"] = new("Bush.png", 0, 4, 1, 0, 4, (-0.6, 3, 3.4, 8), g => CafePicture.Bush(g, 0, 0)),
        ["MetallConstructionAtlas"] = new("MetallConstruction.png", 4.38, 5.32, 0.572, 20.71, 14.589, (0, 3, 14, 14.11), ClubPicture.Truss),
        ["RoofDefenderAtlas"] = new("RoofDefender.png", 11.21, 10.11, 0.5, 12.73, 10.43, (6, 4, 20, 14.11), DefenderPicture.Awning),
        ["SideRoofDefenderAtlas"] =
            new("SideRoofDefender.png", 22.077, 5.938, 0.5, 12.73, 10.43, (12, 0, 27, 14.11), DefenderPicture.AwningEnd),
        ["SummerFest2021/LanternSummerFest2021"] =
            new("LanternSummerFest2021.png", 11.014, 10.119, 0.5, 12.667, 18.89, (9, 8, 13, 13), SummerFestPicture.GreatLantern),
        ["LightsNewYear2020-1"] =
            new("LightsNewYear2020-1.png", 6.88, 2.47, 1, 12.567, 11.743, (0, 0, 12.567, 14.11), SquarePicture.Lights),
        ["LightsNewYear2020-2"] =
            new("LightsNewYear2020-2.png", 17.12, 2.47, 1, 12.567, 11.743, (12.567, 0, 25.2, 14.11), SquarePicture.Lights),
        ["ClubPartAtlas"] = new("ClubPart.png", 13.495, 11.785, 0.5, 20.71, 14.589, (12, 8, 25.2, 14.11), ClubPicture.Pendants),
    };

    /// <summary>The whole picture behind each place, by the name that its pieces have before their number.</summary>
    public static IEnumerable<KeyValuePair<string, Panorama>> Panoramas =>
        [.. six, .. halves, new("NY", chalet), new("Easter", garden), new("Street", HomeBackgrounds.Street)];

    /// <summary>Every picture of a place, without ending.</summary>
    public static IEnumerable<string> Names => six.Keys.SelectMany(name => Enumerable.Range(1, 6).Select(number => Numbered(name, number)))
        .Concat(halves.Keys.SelectMany(name => Enumerable.Range(1, 2).Select(number => Numbered(name, number))))
        .Concat(hanging.Keys).Concat(lanterns.Files)
        .Concat(Enumerable.Range(1, 4).Select(number => Numbered("NY", number)))
        .Concat(Enumerable.Range(1, 2).Select(number => Numbered("Easter", number)));

    /// <summary>
    /// Gives null for a name that no table knows. PlacesArtist takes the folder off before it calls
    /// this.
    /// </summary>
    public static Atlas? Draw(string name)
    {
        // Whole names go first because some end in a number themselves: "LightsNewYear2020-1"
        // would otherwise be split and its place not found.
        if (hanging.TryGetValue(name, out Hanging? above))
        {
            return above.Draw();
        }

        if (lanterns.Draw(name) is { } lights)
        {
            return lights;
        }

        int line = name.LastIndexOf('-');
        // Only digits may follow the last dash: "Park-3" gives the place "Park" and 3, while
        // "Park-" or "Park-+3" gives null.
        if (line < 0 || !int.TryParse(name.AsSpan(line + 1), NumberStyles.None, CultureInfo.InvariantCulture, out int number))
        {
            return null;
        }

        string place = name[..line];
        // The number alone does not decide; the place picks the arm. For "NY", pieces 1 and 2
        // start at 1410 and pieces 3 and 4 at 0, with the even ones 2048 further right. As 1410 +
        // 1412 = 2822, the two rows share 2 lines of pixels.
        return number switch
        {
            >= 1 and <= 6 when six.TryGetValue(place, out Panorama? panorama) => SixPieces.Cut(panorama, number),
            1 when halves.TryGetValue(place, out Panorama? panorama) => panorama.Cut("1.png", 0, 0, 1259, 1411),
            2 when halves.TryGetValue(place, out Panorama? panorama) => panorama.Cut("2.png", 1259, 0, 1261, 1411),
            >= 1 and <= 4 when place == "NY" => chalet.Cut(number + ".png", (number - 1) % 2 * 2048, number <= 2 ? 1410 : 0, 2048, 1412),
            1 or 2 when place == "Easter" => garden.Cut(number + ".png", (number - 1) * 2048, 0, 2048, 2048),
            _ => null,
        };
    }

    /// <summary>
    /// Gives the left, top, right and bottom edges around the zero point. For the park these are
    /// -2546, 290, 2494 and 3112.
    /// </summary>
    private static View Seen(double x, double y, double wide, double high) =>
        new(-x * Unit, (y * Unit) - high, wide - (x * Unit), y * Unit);

    /// <summary>
    /// Places a piece relative to the zero point of "SummerFest", 12.667 and 18.89, which must stay
    /// the same as in its table entry. Heights count upwards, so y is subtracted: 5.115 and 8.977
    /// become -1510.4 and 1982.6 pixels.
    /// </summary>
    private static Jigsaw.Tab OverStreet(string name, double x, double y, int width, int height, bool whole = false) =>
        new("SummerFest2021/" + name + (whole ? "" : "-Atlas"), (x - 12.667) * Unit, (18.89 - y) * Unit, width, height, whole);

    /// <summary>
    /// The fixed culture keeps these names in the form that Draw parses.
    /// </summary>
    private static string Numbered(string name, int number) => string.Create(CultureInfo.InvariantCulture, $"{name}-{number}");

    private static Panorama At(
        double x, double y, Plot walk, SeasonColours season, Action<Scenery> draw, double wide = Wide, double high = High, double scale = 1)
    {
        View view = Seen(x, y, wide, high);
        // Nothing is painted until the panorama runs this action. Each run makes a new Scenery, so
        // its queue and its bare ground start afresh and the shared walk plot is not added to.
        return new Panorama(x * Unit, y * Unit, easel => draw(new Scenery(easel, view, walk, season)), scale);
    }
}
