/*
 * Describes the city after dark on the same Streets plan as City, with its own background, trees,
 * lamps and railing. Pieces shared with the day come from PavementCafe and Stalls and pass through
 * ByNight, which copies each one with the evening light. Pieces listed only here skip that step,
 * and so does the witch, who is a character and not a Placement.
 */
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The city by night, under its lamps.</summary>
public sealed class CityNight : CityBlock
{
    /// <summary>
    /// Reaches the shared pieces through ByNight alone, so a piece added to the lists below stays
    /// unlit unless it is passed through there.
    /// </summary>
    private static readonly Color evening = Color.Hex(0xE2CEE4);

    /// <summary>
    /// Differs from the name used by day, and Furnished follows it without further change.
    /// </summary>
    protected override string RailingName => "PartitionCityNight1";

    /// <summary>
    /// The lamps on the cafe tables repeat the tables' cells from PavementCafe: x 89, 119 and 149
    /// at y 179, and x 105 and 135 at y 191, with z lifting them by 3 or 4. Moving a table there
    /// means moving its lamp here. The Progress values rise from batch to batch, above the 0.3 that
    /// Streets gives the background.
    /// </summary>
    protected override LocationPlan Plan => Streets with
    {
        Background = Decoration.SixPieces("CityNight"),
        Furniture =
        [
            new(Progress: 0.45,
            [
                Railing,
                Solid("BigCupboard", "TreeCityNight1", "TreeCityNight1_1", 83, 53),
                Solid("BigCupboard", "TreeCityNight1", "TreeCityNight1_2", 125, 7, Turned),
                Solid("BigCupboard", "TreeCityNight1", "TreeCityNight1_3", 120, 163),
                Solid("BigCupboard", "TreeCityNight1", "TreeCityNight1_4", 87, 207),
                Solid("BigCupboard", "TreeCityNight1", "TreeCityNight1_5", 160, 207),
                Solid("BigCupboard", "TreeCityNight2", "TreeCityNight2_1", 177, 152),
                Solid("BigCupboard", "TreeCityNight1", "TreeCityNight1_6", 209, 152),
                Solid("BigCupboard", "TreeCityNight1", "TreeCityNight1_7", 18, 129),
                Solid("BigCupboard", "TreeCityNight2", "TreeCityNight2_2", 45, 129),
                Usable("Stool", "StoolCityNight1", "StoolCityNight1_1", 53, 79),
                Usable("Stool", "StoolCityNight1", "StoolCityNight1_2", 61, 63),
                Usable("Stool", "StoolCityNight1", "StoolCityNight1_3", 68, 57, Turned),
            ]),
            new(Progress: 0.6,
            [
                Solid("Half_Table", "Half_TableCityNight1", "Half_TableCityNight1_2", 63, 59),
                Solid("Half_Table", "Half_TableCityNight1", "Half_TableCityNight1_3", 53, 73),
                .. PavementCafe.Select(ByNight),
                Ornament("Vase", "LampCityNight1", "LampCityNight1_1", 89, 179, z: 3),
                Ornament("Vase", "LampCityNight2", "LampCityNight2_1", 119, 179, z: 3),
                Ornament("Vase", "LampCityNight1", "LampCityNight1_2", 149, 179, z: 3),
                Ornament("Vase", "LampCityNight3", "LampCityNight3_1", 105, 191, z: 4),
                Ornament("Vase", "LampCityNight3", "LampCityNight3_2", 135, 191, z: 4),
                Solid("Cupboard", "LampBigCityNight1", "LampBigCityNight1_1", 88, 164),
                Solid("Cupboard", "LampBigCityNight1", "LampBigCityNight1_2", 144, 164),
                Solid("Cupboard", "LampBigCityNight1", "LampBigCityNight1_3", 118, 208),
                Solid("Partition", "PartitionCityNight2", "PartitionCityNight2_1", 36, 119),
                Solid("Partition", "PartitionCityNight2", "PartitionCityNight2_2", 39, 161),
            ]),
            new(Progress: 0.7, [.. Stalls.Select(ByNight)]),
        ],
        Decorations =
        [
            new("buildingPart", "BuildingPartCityNight", "BuildingPartCityNightAtlas", "BuildingPart.png", new(20.21f, 6.194f))
            {
                // This picture and the lights after it share the Overhead layer; only this one
                // sets an Order.
                Layer = Decoration.Overhead, Order = 1,
            },
            new("BuildingPartCityNightLights", "BuildingPartCityNightLights", "BuildingPartCityNightLightsAtlas",
                "BuildingPartCityNightLights.png", new(17.088f, 7.659f))
            {
                Layer = Decoration.Overhead,
            },
        ],
        Characters = [Witch],
    };

    /// <summary>What also stands there by day. Whatever belongs to the night alone was drawn in its light.</summary>
    private static Placement ByNight(Placement piece) => piece with { Light = evening };
}
