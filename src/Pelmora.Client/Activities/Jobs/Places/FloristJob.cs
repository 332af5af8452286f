using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The flower shop: five displays and two long benches.</summary>
public sealed class FloristJob() : JobScene("Florist")
{
    protected override LocationPlan Room => new()
    {
        View = new(12.41167f, 7.429609f),
        Origin = new(14.75f, 12.05f),
        Grid = (87, 113),
        Ground = [Open(1, 1, 87, 113)],
    };

    protected override Placement[] Fittings =>
    [
        Solid("Partition", "Partition1012", "Partition1012_ID1", -3, 111, Turned),
        Solid("Cupboard", "Cupboard1054", "Cupboard1054_ID1", -1, 115),
        Solid("Vase", "Vase1051", "Vase1051_ID1", 7, 114),
        Solid("Cupboard", "Cupboard1053", "Cupboard1053_ID1", 14, 116, Turned),
        Solid("Vase", "Vase1050", "Vase1050_ID1", 13, 105),
        Solid("Vase", "Vase1050", "Vase1050_ID2", 19, 111),
        Solid("Partition", "Partition1012", "Partition1012_ID2", 71, 111, Turned),
        Solid("Vase", "Vase1051", "Vase1051_ID2", 75, 114),
        Solid("Cupboard", "Cupboard1054", "Cupboard1054_ID2", 82, 114),
        Solid("Vase", "Vase1052", "Vase1052_ID1", 88, 113, Turned),
        Solid("Vase", "Vase1052", "Vase1052_ID2", 93, 118, Turned),
        Solid("Vase", "Vase1053", "Vase1053_ID1", 93, 108, Turned),
        Solid("Vase", "Vase1054", "Vase1054_ID1", 82, 105, Turned),
        Solid("Vase", "Vase1050", "Vase1050_ID3", 80, 93, Turned),
        Solid("Vase", "Vase1050", "Vase1050_ID4", 89, 98),
        Solid("Vase", "Vase1055", "Vase1055_ID4", 87, 89),
        Solid("Vase", "Vase1054", "Vase1054_ID2", 96, 87),
        Solid("Vase", "Vase1056", "Vase1056_ID1", 96, 71),
        Solid("Vase", "Vase1053", "Vase1053_ID2", 92, 71),
        Solid("Vase", "Vase1052", "Vase1052_ID3", 100, 78, Turned),
        Solid("Vase", "Vase1054", "Vase1054_ID3", 69, 15),
        Solid("Vase", "Vase1054", "Vase1054_ID4", 79, 13),
        Usable("ThingJob", "ThingJob16", "NameplateFlorist1", 14, 41),
        Usable("ThingJob", "ThingJob17", "NameplateFlorist2", 36, 29),
        Usable("ThingJob", "ThingJob18", "NameplateFlorist3", 41, 56),
        Usable("ThingJob", "ThingJob19", "NameplateFlorist4", 63, 38),
        Usable("ThingJob", "ThingJob20", "NameplateFlorist5", 70, 66),
        .. Steps(60, 95, 5).Select(y => Solid("Bollard", "Bollard1009", $"Bollard1009_ID14_{y}", 14, y)),
        .. Steps(35, 70, 5).Select(n => Solid("Bollard", "Bollard1009", $"Bollard1009_ID43_{n}", 35, n + 25)),
        Ornament("Vase", "Vase1068", "Ribbons1", 15, 91, z: 3),
        Ornament("Vase", "Vase1069", "Scissors1", 15, 64, z: 3),
        Ornament("Vase", "Vase1070", "Paper1", 36, 65, z: 3),
        Ornament("Vase", "Vase1068", "Ribbons2", 36, 75, z: 3),
        Ornament("Vase", "Vase1069", "Scissors2", 36, 85, z: 3),
        Ornament("Vase", "Vase1070", "Paper2", 36, 95, z: 3),
        Usable("BigCupboard", "BigCupboard1035", "Florist1-1", 16, 34),
        Usable("Vase", "Vase1056", "Florist2-1", 38, 25, z: 3),
        Usable("Nightstand", "Nightstand1008", "Florist2-2", 38, 25),
        Usable("Vase", "Vase1055", "Florist3-1", 43, 52, z: 3),
        Usable("Nightstand", "Nightstand1008", "Florist3-2", 43, 52),
        Usable("BigCupboard", "BigCupboard1035", "Florist4-1", 65, 29),
        Usable("BigCupboard", "BigCupboard1035", "Florist5-1", 72, 59),
    ];

    protected internal override Placement[][] WorkThings =>
    [
        [
            Hotspot("Vase", "Vase1058", "RedRoses", 16, 67, z: 3),
            Hotspot("Vase", "Vase1066", "Wrapping", 14, 70, z: 4),
            Hotspot("Vase", "Vase1059", "PurpleTulips", 16, 82, z: 3),
            Hotspot("Vase", "Vase1067", "PinkBow", 14, 85, z: 4),
            Hotspot("Vase", "Vase1062", "Lilies", 16, 97, z: 3),
        ],
        [
            Hotspot("Vase", "Vase1058", "RedRoses", 14, 60, z: 3),
            Hotspot("Vase", "Vase1065", "Basket", 14, 67, z: 4),
            Hotspot("Vase", "Vase1059", "PurpleTulips", 16, 75, z: 3),
            Hotspot("Vase", "Vase1064", "Vase", 16, 80, z: 4),
            Hotspot("Vase", "Vase1067", "PinkBow", 14, 85, z: 4),
            Hotspot("Vase", "Vase1062", "Lilies", 16, 97, z: 3),
            Hotspot("Vase", "Vase1057", "Chamomile", 35, 70, z: 3),
            Hotspot("Vase", "Vase1061", "WhiteRoses", 35, 80, z: 4),
        ],
        [
            Hotspot("Vase", "Vase1063", "Sunflowers", 14, 60, z: 3),
            Hotspot("Vase", "Vase1065", "Basket", 14, 67, z: 4),
            Hotspot("Vase", "Vase1059", "PurpleTulips", 35, 90, z: 3),
            Hotspot("Vase", "Vase1064", "Vase", 16, 80, z: 4),
            Hotspot("Vase", "Vase1067", "PinkBow", 14, 85, z: 4),
            Hotspot("Vase", "Vase1060", "Leaves", 35, 60, z: 3),
            Hotspot("Vase", "Vase1057", "Chamomile", 35, 70, z: 3),
            Hotspot("Vase", "Vase1066", "Wrapping", 35, 80, z: 4),
        ],
    ];

    protected override Npc[] Clients =>
    [
        Client(1, 22, 36, "stay", """
            Hair GenM_Hair451 808080, Eye GenM_GenF_Eye1039 808080, Top GenM_Top363 808080, Mouth GenM_GenF_Mouth44 808080,
            Pants GenM_Pants142 808080, Shoes GenM_GenF_ShoesN1004 808080, Skin GenM_GenF_Skin1 808080,
            Eyebrows GenM_GenF_Eyebrows104 808080
            """),
        Client(2, 43, 26, "stay", """
            Hair GenF_Hair433 808080, Eye GenM_GenF_Eye92 808080, Mouth GenM_GenF_Mouth2 808080, SelfTop GenF_SelfTop125 808080,
            Shoes GenF_Shoes95 808080, Skin GenM_GenF_Skin1 808080, Eyebrows GenM_GenF_Eyebrows78 808080
            """),
        Client(3, 48, 53, "stay", """
            Eye GenM_GenF_Skin_Eye260 808080, Hair GenM_Hair1040 808080, Top GenM_Top311 808080, Mouth GenM_GenF_Mouth12 808080,
            Pants GenM_Pants223 808080, Shoes GenM_GenF_ShoesN1003 808080, Skin GenM_GenF_Skin1 808080,
            Eyebrows GenM_GenF_Eyebrows104 808080
            """),
        Client(4, 72, 31, "stay", """
            Hair GenM_Hair230 808080, Pants GenM_GenF_Pants80 808080, Shoes GenM_GenF_ShoesN1003 808080, Eye GenM_GenF_Eye149 808080,
            Top GenM_GenF_Top1060 808080, Mouth GenM_GenF_Mouth103 808080, Tail GenM_GenF_Skin_Tail74 808080,
            Skin GenM_GenF_Skin28 808080, Horns GenM_GenF_Horns69 808080, Hat GenM_GenF_Hat43 808080, Neck GenM_GenF_Neck44 808080,
            Ears GenM_GenF_Skin_Ears114 808080, Eyebrows GenM_GenF_Skin_Eyebrows94 808080
            """),
        Client(5, 78, 61, "stay", """
            Hair GenF_Hair475 02E632, Eye GenM_GenF_EyesN1003 808080, Top GenM_GenF_Top98 808080, Mouth GenM_GenF_Mouth84 808080,
            Pants GenM_GenF_Pants87 808080, Shoes GenF_Shoes1 808080, Skin GenM_GenF_Skin1 808080,
            Eyebrows GenM_GenF_Eyebrows34 808080
            """),
    ];
}
