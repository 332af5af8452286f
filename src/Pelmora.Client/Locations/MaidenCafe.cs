using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The cafe with its garden and its three waitresses, of whom one goes from table to table.</summary>
public sealed class MaidenCafe : LocationScene
{
    protected override LocationPlan Plan => new()
    {
        Background = Decoration.SixPieces("Maiden"),
        BackgroundProgress = 0.05,
        View = new(12.99244f, 9.299028f),
        Origin = new(13.09f, 12.5f),
        Grid = (171, 171),
        Ground = [Open(0, 0, 171, 171)],
        Furniture =
        [
            new(Progress: 0.05,
            [
                Solid("Full_Table", "Full_TableMaiden1", "Full_TableMaiden1_1", 20, 0),
                Solid("Cupboard", "CupboardMaiden4", "CupboardMaiden4_1", 20, 15),
                Solid("Full_Table", "Full_TableMaiden1", "Full_TableMaiden1_2", 20, 30),
                Ornament("Vase", "VaseMaiden5", "VaseMaiden5_1", 20, 0, z: 2),
                Ornament("Vase", "VaseMaiden2", "VaseMaiden2_1", 20, 3, z: 2),
                Ornament("Vase", "VaseMaiden8", "VaseMaiden8_1", 20, 7, Turned, z: 1),
                Ornament("Vase", "VaseMaiden1", "VaseMaiden1_1", 20, 30, z: 3),
                Ornament("Vase", "VaseMaiden3", "VaseMaiden3_1", 20, 35, z: 3),
                Ornament("Vase", "VaseMaiden7", "VaseMaiden7_1", 20, 40, z: 3),
                .. Steps(0, 10, 5).Select(y => Solid("Bollard", "BollardMaiden1", $"BollardMaiden1_{y}", 0, y)),
                Solid("KitchenSink", "KitchenSinkMaiden1", "KitchenSinkMaiden1_1", 0, 15),
                Solid("Bollard", "BollardMaiden1", "BollardMaiden1_25", 0, 20),
                Ornament("Vase", "VaseMaiden4", "VaseMaiden4_1", 2, 2, z: 3),
                Ornament("Vase", "VaseMaiden7", "VaseMaiden7_2", 0, 0, z: 3),
            ]),
            new(Progress: 0.1,
            [
                Ornament("Vase", "VaseMaiden5", "VaseMaiden5_2", 1, 8, z: 3),
                Ornament("Vase", "VaseMaiden5", "VaseMaiden5_3", 1, 6, Turned, z: 3),
                Ornament("Vase", "VaseMaiden2", "VaseMaiden2_2", 1, 12, z: 5),
                Ornament("Vase", "VaseMaiden6", "VaseMaiden6_1", 1, 21, z: 5),
                Solid("Cupboard", "CupboardMaiden6", "CupboardMaiden6_1", 10, 69),
                Solid("Cupboard", "CupboardMaiden7", "CupboardMaiden7_1", 21, 75),
                Solid("Cupboard", "CupboardMaiden3", "CupboardMaiden3_1", 18, 93),
                Solid("Partition", "PartitionMaiden1", "PartitionMaiden1_1", 100, 44),
                Solid("Partition", "PartitionMaiden1", "PartitionMaiden1_2", 101, 44, Turned),
                Solid("Partition", "PartitionMaiden3", "PartitionMaiden3_1", 136, 44, Turned),
                Solid("Partition", "PartitionMaiden3", "PartitionMaiden3_2", 150, 44, Turned),
                Solid("Partition", "PartitionMaiden3", "PartitionMaiden3_3", 164, 44, Turned),
                Solid("Partition", "PartitionMaiden3", "PartitionMaiden3_4", 171, 52),
            ]),
            new(Progress: 0.2,
            [
                Solid("FlowersMaiden", "FlowersMaiden1", "FlowersMaiden1_2", 174, 45, Turned),
                Solid("Cupboard", "CupboardMaiden3", "CupboardMaiden3_2", 70, 10),
                Solid("Cupboard", "CupboardMaiden8", "CupboardMaiden8_1", 75, 9, Turned),
                Solid("Partition", "PartitionMaiden5", "PartitionMaiden5_1", 45, 58, Turned),
                Solid("Partition", "PartitionMaiden5", "PartitionMaiden5_2", 64, 58, Turned),
                Solid("Partition", "PartitionMaiden5", "PartitionMaiden5_3", 83, 58, Turned),
                Solid("Partition", "PartitionMaiden5", "PartitionMaiden5_5", 44, 58),
                Solid("Partition", "PartitionMaiden4", "PartitionMaiden4_1", 101, 59),
                Solid("Partition", "PartitionMaiden4", "PartitionMaiden4_2", 101, 89),
                Solid("Partition", "PartitionMaiden1", "PartitionMaiden1_3", 102, 103, Turned),
                Solid("Partition", "PartitionMaiden1", "PartitionMaiden1_4", 116, 103, Turned),
                Solid("Partition", "PartitionMaiden1", "PartitionMaiden1_5", 130, 103, Turned),
                Solid("Partition", "PartitionMaiden1", "PartitionMaiden1_6", 144, 103, Turned),
                Usable("Chair", "ChairMaiden1", "ChairMaiden1_1", 52, 70),
                Solid("Nightstand", "NightstandMaiden1", "NightstandMaiden1_1", 52, 75),
                Usable("Sofa", "SofaMaiden1", "SofaMaiden1_1", 60, 64, Turned),
                Solid("Full_Table", "Full_TableMaiden2", "Full_TableMaiden2_1", 64, 75, Turned),
            ]),
            new(Progress: 0.4,
            [
                Ornament("Vase", "VaseMaiden5", "VaseMaiden5_4", 65, 78, z: 3),
                Ornament("Vase", "VaseMaiden5", "VaseMaiden5_5", 68, 78, Turned, z: 4),
                Ornament("Vase", "VaseMaiden4", "VaseMaiden4_2", 71, 78, z: 4),
                Solid("Cupboard", "CupboardMaiden6", "CupboardMaiden6_2", 85, 69, z: 4),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_1", 104, 56),
                Solid("Half_Table", "Half_TableMaiden2", "Half_TableMaiden2_1", 110, 55),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_2", 111, 49, Turned),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_3", 112, 87),
                Solid("Half_Table", "Half_TableMaiden2", "Half_TableMaiden2_2", 118, 86),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_4", 119, 80, Turned),
                Ornament("Vase", "VaseMaiden9", "VaseMaiden9_1", 118, 86, z: 3),
                Ornament("Vase", "VaseMaiden5", "VaseMaiden5_6", 121, 89, z: 3),
                Usable("Sofa", "SofaMaiden1", "SofaMaiden1_2", 130, 64),
                Usable("Sofa", "SofaMaiden1", "SofaMaiden1_3", 140, 56, Turned),
                Solid("Half_Table", "Half_TableMaiden2", "Half_TableMaiden2_3", 140, 64),
                Solid("Half_Table", "Half_TableMaiden2", "Half_TableMaiden2_4", 145, 64),
                Ornament("Vase", "VaseMaiden2", "VaseMaiden2_3", 142, 66, z: 4),
                Ornament("Vase", "VaseMaiden7", "VaseMaiden7_3", 147, 66, z: 4),
                Solid("Cupboard", "CupboardMaiden2", "CupboardMaiden2_1", 156, 53),
                Solid("Cupboard", "CupboardMaiden6", "CupboardMaiden6_3", 157, 88),
            ]),
            new(Progress: 0.6,
            [
                Usable("Chair", "ChairMaiden1", "ChairMaiden1_2", 42, 25),
                Usable("Chair", "ChairMaiden1", "ChairMaiden1_3", 49, 19, Turned),
                Solid("Nightstand", "NightstandMaiden1", "NightstandMaiden1_2", 42, 30),
                Solid("Nightstand", "NightstandMaiden1", "NightstandMaiden1_3", 54, 20, Turned),
                Solid("Half_Table", "Half_TableMaiden1", "Half_TableMaiden1_1", 50, 26),
                Ornament("Vase", "VaseMaiden6", "VaseMaiden6_2", 51, 28, z: 3),
                Ornament("Vase", "VaseMaiden5", "VaseMaiden5_7", 57, 23, z: 5),
                Solid("Cupboard", "CupboardMaiden5", "CupboardMaiden5_1", 115, 9),
                Solid("Cupboard", "CupboardMaiden1", "CupboardMaiden1_1", 130, 20, Turned),
                Solid("Cupboard", "CupboardMaiden1", "CupboardMaiden1_2", 137, 86),
                Usable("Chair", "ChairMaiden1", "ChairMaiden1_4", 68, 38),
                Usable("Chair", "ChairMaiden1", "ChairMaiden1_5", 77, 32, Turned),
                Solid("Half_Table", "Half_TableMaiden1", "Half_TableMaiden1_2", 76, 39),
                Usable("Chair", "ChairMaiden1", "ChairMaiden1_6", 95, 31),
                Usable("Chair", "ChairMaiden1", "ChairMaiden1_7", 104, 23, Turned),
                Solid("Nightstand", "NightstandMaiden1", "NightstandMaiden1_4", 109, 23, Turned),
                Solid("Half_Table", "Half_TableMaiden1", "Half_TableMaiden1_3", 103, 30),
                Ornament("Vase", "VaseMaiden7", "VaseMaiden7_4", 111, 25, z: 5),
                Ornament("Vase", "VaseMaiden6", "VaseMaiden6_3", 104, 32, Turned, z: 5),
            ]),
            new(Progress: 0.8,
            [
                Solid("FlowersMaiden", "FlowersMaiden1", "FlowersMaiden1_1", 0, 104),
                Solid("FlowersMaiden", "FlowersMaiden2", "FlowersMaiden2_1", 48, 104),
                Solid("Trash", "Trash1", "Trash1_1", 102, 105, Turned),
                Solid("Partition", "PartitionMaiden2", "PartitionMaiden2_1", 24, 154, Turned),
                Solid("Partition", "PartitionMaiden2", "PartitionMaiden2_2", 77, 154, Turned),
                Solid("Partition", "PartitionMaiden2", "PartitionMaiden2_3", 91, 154, Turned),
                Solid("Partition", "PartitionMaiden2", "PartitionMaiden2_4", 105, 154, Turned),
                Solid("Partition", "PartitionMaiden6", "PartitionMaiden6_1", 38, 154, Turned),
                Solid("Partition", "PartitionMaiden6", "PartitionMaiden6_2", 76, 154, Turned),
                Usable("ToyMachineGold", "ToyMachineGold", "ToyMachineGold", 30, 0, Turned),
                Usable("ToyMachineDiamonds", "ToyMachineDiamonds", "ToyMachineDiamonds", 36, 0, Turned),
            ]),
        ],
        Decorations = [new("bush", "BushMaiden", "BushAtlas", "Bush.png", new(0, 4)) { Scale = Vector2.One, Layer = Decoration.Overhead }],
        Characters =
        [
            new("Maiden1", "NPCQuest", 17, 33,
                "Hair GenF_HairM2, Eye GenM_GenF_EyesM3, Eyebrows GenM_GenF_EyebrowsM3, Mouth GenM_GenF_Mouth15, " +
                "SelfTop GenF_DressM2, Shoes GenF_ShoesM1, Mask GenM_GenF_MaskM1, Skin GenM_GenF_Skin1")
            {
                Arrow = "Arrow1",
            },
            new("Maiden2", "NPCQuest", 16, 54,
                "Hair GenF_HairM1, Eye GenM_GenF_EyesM2, Mouth GenM_GenF_Mouth15, Eyebrows GenM_GenF_EyebrowsM2, " +
                "SelfTop GenF_DressM1, Shoes GenF_ShoesM1, Hat GenM_GenF_HatM1, Skin GenM_GenF_Skin1")
            {
                Arrow = "Arrow2", Blocks = Closed(16, 51, 26, 61),
            },
            new("Maiden3", "NPCQuest", 49, 31,
                "Mouth GenM_GenF_Mouth15, Ears GenM_GenF_EarsM3, Eye GenM_GenF_EyesM1, Hair GenF_HairM3, SelfTop GenF_DressM3, " +
                "Shoes GenF_ShoesM1, Socks GenF_StockingsM1, Tail GenM_GenF_TailsM1, Skin GenM_GenF_Skin1")
            {
                Round = [new(49, 31), new(81, 43), new(105, 35)],
            },
        ],
    };
}
