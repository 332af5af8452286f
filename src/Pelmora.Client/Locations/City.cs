/*
 * Describes the city in daylight by copying the shared Streets plan and replacing the background,
 * furniture, decorations and characters. Grid, ground, origin and view stay those of CityBlock, so
 * every position here has to fit the streets laid out there.
 */
using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The city by day.</summary>
public sealed class City : CityBlock
{
    /// <summary>
    /// Furnished searches for the railing under this name, which Railing also uses as the ID.
    /// </summary>
    protected override string RailingName => "PartitionCity1";

    /// <summary>
    /// Steps(0, 90, 30) gives 0, 30, 60 and 90, so each row of CupboardCity1 stands at x 81, 111,
    /// 141 and 171. The extra 2 in the second row's IDs keeps them apart from the first. Both event
    /// sellers depend on Season.CitySellers, and their Blocks cover ground that Streets opens: y
    /// 100 to 120 for one and y 87 to 97 for the other.
    /// </summary>
    protected override LocationPlan Plan => Streets with
    {
        Background = Decoration.SixPieces("City"),
        Furniture =
        [
            new(Progress: 0.4,
            [
                Railing,
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_1", 53, 79),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_2", 61, 63),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_3", 68, 57, Turned),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_4", 73, 82),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_5", 79, 75, Turned),
            ]),
            new(Progress: 0.5,
            [
                Solid("Half_Table", "Half_TableMaiden1", "Half_TableMaiden1_1", 77, 79),
                Solid("Half_Table", "Half_TableMaiden1", "Half_TableMaiden1_2", 63, 59),
                Solid("Half_Table", "Half_TableMaiden1", "Half_TableMaiden1_3", 53, 73),
                Solid("Cupboard", "CupboardMaiden6", "CupboardMaiden6_1", 49, 50),
                .. Steps(0, 90, 30).Select(v => Solid("Cupboard", "CupboardCity1", $"CupboardCity1_{v}", 81 + v, 163)),
                .. Steps(0, 90, 30).Select(v => Solid("Cupboard", "CupboardCity1", $"CupboardCity1_2{v}", 81 + v, 207)),
            ]),
            new(Progress: 0.6, PavementCafe),
            new(Progress: 0.7, [Solid("Cupboard", "CupboardCity2", "CupboardCity2_1", 163, 153), .. Stalls]),
        ],
        Decorations =
        [
            new("buildingPart", "BuildingPartCity", "BuildingPartAtlas", "BuildingPart.png", new(20.21f, 6.194f))
            {
                // CityNight puts its own building part at the same position, so move both
                // together. The bush below is mirrored by its x scale of -1.
                Layer = Decoration.Overhead,
            },
            new("bush", "BushMaiden", "BushAtlas", "Bush.png", new(25.2f, 10.82f)) { Scale = new(-1, 1), Layer = Decoration.Overhead },
        ],
        Characters =
        [
            Witch,
            new("EventSellerNPC", "NPCShop", 131, 105,
                "Skin GenM_GenF_Skin1, Hat GenM_GenF_Hat1101, Shoes GenM_GenF_Shoes1094, Pants GenM_GenF_Pants1078, " +
                "Top GenM_GenF_Top1103, Mouth GenM_GenF_MouthC1, BackAura GenM_GenF_BackAura1010_Dragon")
            {
                Arrow = "EventSellerNPCArrow", Blocks = Closed(130, 100, 150, 120), When = Season.CitySellers.IsOn,
            },
            new("EventExchangeNPC1", "NPCShop", 131, 92,
                "Skin GenM_GenF_Skin1, Hat GenM_GenF_Hat1100, Shoes GenM_GenF_Shoes1093, Pants GenM_GenF_Pants1079, " +
                "Top GenM_GenF_Top1102, Mouth GenM_GenF_MouthC1")
            {
                Arrow = "EventExchangeNPC1Arrow", Blocks = Closed(130, 87, 150, 97), When = Season.CitySellers.IsOn,
            },
        ],
    };
}
