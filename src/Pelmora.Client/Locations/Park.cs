using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>Lawns with sofas, a terrace with tables, an arbor; and sellers at the spring festivals.</summary>
public sealed class Park : LocationScene
{
    protected override LocationPlan Plan => new()
    {
        Background = Decoration.SixPieces("Park"),
        View = new(17.08883f, 4.982665f),
        Origin = new(12.73f, 15.56f),
        Grid = (200, 200),
        Ground =
        [
            Open(0, 0, 200, 200), Closed(0, 0, 77, 77), Closed(77, 77, 108, 108), Open(69, 88, 108, 108), Open(91, 69, 108, 108),
            Closed(78, 62, 85, 77), Closed(67, 78, 74, 80),

            // The pond's end, on both sides of the bridge.
            Closed(72, 78, 76, 86), Closed(86, 73, 88, 76),
        ],
        Furniture =
        [
            new(Progress: 0.2,
            [
                Solid("BigCupboard", "G_BigCupboard101", "CupboardPark1_1", 97, 41),
                Solid("BigCupboard", "G_BigCupboard101", "CupboardPark1_2", 45, 93),
                Solid("BigCupboard", "G_BigCupboard101", "CupboardPark1_3", 156, 50, Turned),
                Solid("BigCupboard", "G_BigCupboard101", "CupboardPark1_4", 168, 50, Turned),
                Solid("BigCupboard", "CarouselPark", "CarouselPark_1", 109, 58),
                Solid("Cupboard", "CupboardPark2", "CupboardPark2_1", 13, 111),
                Solid("Cupboard", "CupboardPark3", "CupboardPark3_1", 12, 95),
                Usable("Sofa", "SofaPark2", "SofaPark2_1", 5, 98),
                Usable("Sofa", "SofaPark1", "SofaPark1_1", 29, 138),
                Usable("Sofa", "SofaPark1", "SofaPark1_2", 68, 141, Turned),
                Usable("Sofa", "SofaPark1", "SofaPark1_3", 99, 156, Turned),
                Usable("Sofa", "SofaPark1", "SofaPark1_4", 66, 179),
                Solid("Half_Table", "Half_TablePark1", "Half_TablePark1_1", 149, 70),
                Usable("Stool", "StoolPark1", "StoolPark1_1", 148, 76),
                Usable("Stool", "StoolPark1", "StoolPark1_2", 155, 69, Turned),
                Solid("Half_Table", "Half_TablePark1", "Half_TablePark1_2", 149, 93),
                Usable("Stool", "StoolPark1", "StoolPark1_3", 148, 99),
                Usable("Stool", "StoolPark1", "StoolPark1_4", 155, 92, Turned),
                Solid("Half_Table", "Half_TablePark1", "Half_TablePark1_3", 171, 68),
                Usable("Stool", "StoolPark1", "StoolPark1_5", 170, 74),
                Usable("Stool", "StoolPark1", "StoolPark1_6", 177, 67, Turned),
                Solid("Half_Table", "Half_TablePark1", "Half_TablePark1_4", 165, 90),
                Usable("Stool", "StoolPark1", "StoolPark1_7", 164, 96),
                Usable("Stool", "StoolPark1", "StoolPark1_8", 171, 89, Turned),
                Ornament("Vase", "N_Vase101", "N_Vase101_1", 173, 70, z: 5),
                Ornament("Vase", "N_Vase101", "N_Vase101_2", 151, 95, z: 5),
            ]),
        ],
        Decorations = [new("arbor", "ArborPark", "ArborAtlas", "Arbor.png", new(2.077f, 11.868f)) { Layer = Decoration.Overhead }],
        Characters =
        [
            new("EventSellerNPC", "NPCShop", 106, 83,
                "Eye GenM_GenF_Eye1078, Skin GenM_GenF_Skin1, Hair GenF_Hair1191, Mouth GenM_GenF_Mouth15, Shoes GenM_GenF_Shoes1096, " +
                "Pants GenF_Pants1015, Top GenF_Top1035, Eyebrows GenM_GenF_Eyebrows1042, Glasses GenM_GenF_Glasses1010")
            {
                Arrow = "EventSellerNPCArrow", When = Season.ParkSellers.IsOn,
            },
            new("EventExchangeNPC1", "NPCShop", 106, 73,
                "Eye GenM_GenF_Eye1078, Skin GenM_GenF_Skin1, Hair GenM_Hair1169, Mouth GenM_GenF_Mouth15, Shoes GenM_GenF_Shoes1096, " +
                "Pants GenM_GenF_Pants1081, Top GenM_Top1086, Eyebrows GenM_GenF_Eyebrows1043, Glasses GenM_GenF_Glasses1010")
            {
                Arrow = "EventExchangeNPC1Arrow", Blocks = Closed(105, 67, 120, 97), When = Season.ParkSellers.IsOn,
            },
            new("EventExchangeNPC1", "NPCShop", 97, 107,
                "Skin GenM_GenF_Skin1, Hair GenF_Hair1213, Shoes GenF_ShoesC1, Top GenF_Top1038, Pants GenF_Pants1017, " +
                "Eyebrows GenM_GenF_Eyebrows1058, Eye GenM_GenF_Eye1099, Ears GenM_GenF_Ears1041, Mouth GenM_GenF_Mouth1029")
            {
                Arrow = "MatchThreeNPCArrow", Blocks = Closed(97, 87, 117, 127), When = Season.ParkGardeners.IsOn,
            },
            new("EventExchangeNPC2", "NPCShop", 107, 97,
                "Hair GenM_Hair1193, Eye GenM_GenF_Eye1099, Top GenM_GenF_Top1115, Pants GenM_GenF_Pants1092, " +
                "Mouth GenM_GenF_Mouth1029, Shoes GenM_GenF_Shoes1113, Eyebrows GenM_GenF_Eyebrows1058, Skin GenM_GenF_Skin1")
            {
                Orientation = Turned, Arrow = "Arrow2", ArrowHeight = Npc.OverHat,
                Blocks = Closed(97, 87, 127, 117), When = Season.ParkGardeners.IsOn,
            },
        ],
    };
}
