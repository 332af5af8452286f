/*
 * Lists the large things of the water park that are put together from several pictures. The part
 * arrays give each piece its name, its file and its offset, and All joins them with an ID, a cell
 * and mostly a size and orientation. Aquapark runs Build on every entry and later hands the same
 * IDs to the engine's PutFirst, so an ID must stay unique.
 */
using Part = Pelmora.Client.Composite.Part;

namespace Pelmora.Client;

/// <summary>The slides, the changing rooms and the beds of palms.</summary>
internal static class AquaparkBuildings
{
    /// <summary>
    /// Neighbouring pieces lie about 10.24 apart, as from -14.88 to -4.64, so that their edges
    /// meet. Changing one offset alone opens a gap or an overlap. HasList is false for pieces that
    /// come without a list.
    /// </summary>
    private static readonly Part[] lanes =
    [
        new("Slide1Part1", "Slide1Parts//Slide1_1", new(-14.88f, -3.12f), HasList: false),
        new("Slide1Part2", "Slide1Parts//Slide1_2", new(-4.64f, -3.12f), HasList: false),
        new("Slide1Part3", "Slide1Parts//Slide1_3", new(-14.88f, -4.318f)),
        new("Slide1Part4", "Slide1Parts//Slide1_4", new(-4.646f, -4.318f)),
        new("Slide1Part5", "Slide1Parts//Slide1_5", new(-18.59f, 7.13f), HasList: false),
        new("Slide1Part6", "Slide1Parts//Slide1_6", new(-8.35f, 7.134f)),
        new("Slide1Part7", "Slide1Parts//Slide1_7", new(-18.59f, 2.98f)),
        new("Slide1Part8", "Slide1Parts//Slide1_8", new(-8.359f, 2.979f)),
    ];

    /// <summary>
    /// Continues the numbering of the pieces above, but stands in All as a composite of its own,
    /// with another cell.
    /// </summary>
    private static readonly Part[] lanesTower =
    [
        new("Slide1Part9", "Slide1Parts//Slide1_9", new(-7.77f, 1.32f), HasList: false),
        new("Slide1Part10", "Slide1Parts//Slide1_10", new(2.45f, 1.33f)),
        new("Slide1Part11", "Slide1Parts//Slide1_11", new(-7.77f, -7.13f)),
    ];

    /// <summary>
    /// The first eight pieces form two rows of four, at about 5.39 and -4.85; the last three are
    /// set on by offsets of their own.
    /// </summary>
    private static readonly Part[] loop =
    [
        new("Slide2Part1", "Slide2Parts//Slide2_1", new(-6.24f, 5.39f), HasList: false),
        new("Slide2Part2", "Slide2Parts//Slide2_2", new(3.983f, 5.386f)),
        new("Slide2Part3", "Slide2Parts//Slide2_3", new(14.2f, 5.386f), HasList: false),
        new("Slide2Part4", "Slide2Parts//Slide2_4", new(24.44f, 5.386f)),
        new("Slide2Part5", "Slide2Parts//Slide2_5", new(-6.24f, -4.85f), HasList: false),
        new("Slide2Part6", "Slide2Parts//Slide2_6", new(3.97f, -4.85f), HasList: false),
        new("Slide2Part7", "Slide2Parts//Slide2_7", new(14.2f, -4.85f), HasList: false),
        new("Slide2Part8", "Slide2Parts//Slide2_8", new(24.44f, -4.85f)),
        new("Slide2Part9", "Slide2Parts//Slide2_9", new(-4.699f, -5.135f)),
        new("Slide2Part10", "Slide2Parts//Slide2_10", new(2.6f, -10.86f)),
        new("Slide2Part11", "Slide2Parts//Slide2_11", new(12.83f, -10.86f)),
    ];

    /// <summary>
    /// Shared by all five beds of palms, so a changed offset moves the piece in each of them.
    /// </summary>
    private static readonly Part[] palms =
    [
        new("Bush2Part1", "Bush2Parts//Bush2_1", new(-7.15f, -3.21f), HasList: false),
        new("Bush2Part2", "Bush2Parts//Bush2_2", new(3.09f, -3.21f)),
        new("Bush2Part3", "Bush2Parts//Bush2_3", new(-7.15f, -8.61f)),
        new("Bush2Part4", "Bush2Parts//Bush2_4", new(3.08f, -8.61f)),
    ];

    /// <summary>
    /// Must stay below the part arrays: static initializers run from top to bottom, and an array
    /// further down would still be null here. The ground is closed separately in Aquapark's plan,
    /// such as 193 to 240 by 110 to 145 for Bush2_ID1, so whoever moves a building has to move that
    /// range too.
    /// </summary>
    public static Composite[] All { get; } =
    [
        new("Slide1_ID1", 209, 252, lanes) { Size = (5, 39) },
        new("Slide1_ID2", 127, 252, lanesTower),
        new("Slide2_ID1", 217, 200, loop) { Size = (85, 37) },
        new("Dressing1_ID1", 131, 185, [new("Dressing1", "Dressing//Dressing1", new(-5.97f, -3.13f))]) { Size = (1, 20) },
        new("Dressing1_ID2", 132, 184, [new("Dressing2", "Dressing//Dressing2", new(-0.209f, -2.589f))]) { Size = (30, 1) },
        new("Dressing1_ID3", 131, 215, [new("Dressing3", "Dressing//Dressing3", new(0f, -2.631f))]) { Size = (1, 1) },
        new("Dressing1_ID4", 157, 184, [new("Dressing4", "Dressing//Dressing4", new(-6.284f, -3.146f))]) { Size = (1, 1) },
        new("Bush2_ID1", 193, 110, palms) { Size = (49, 34) },
        new("Bush2_ID2", 116, 116, palms) { Size = (34, 49), Orientation = Placement.Turned },
        new("Bush2_ID3", 335, 180, palms) { Size = (34, 49), Orientation = Placement.Turned },
        new("Bush2_ID4", 371, 180, palms) { Size = (34, 49), Orientation = Placement.Turned },
        new("Bush2_ID5", 336, 228, palms) { Size = (39, 5), Orientation = Placement.Turned },
    ];
}
