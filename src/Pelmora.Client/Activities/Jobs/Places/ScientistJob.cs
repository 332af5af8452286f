using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The laboratory: five desks and the benches with samples.</summary>
public sealed class ScientistJob() : JobScene("Scientist")
{
    protected override LocationPlan Room => new()
    {
        View = new(12.41167f, 7.429609f),
        Origin = new(14.75f, 12.05f),
        Grid = (87, 113),
        Ground = [Open(0, 0, 87, 113)],
    };

    protected override Placement[] Fittings =>
    [
        Solid("BigCupboard", "BigCupboardSci1", "BigCupboardSci1_ID1", 0, 54),
        Solid("Half_Table", "Half_TableSci1", "Half_TableSci1_ID1", 14, 84),
        Solid("Cupboard", "CupboardSci1", "CupboardSci1_ID1", 0, 39),
        Solid("Cupboard", "CupboardSci1", "CupboardSci1_ID2", 0, 8),
        Solid("Cupboard", "CupboardSci1", "CupboardSci1_ID3", 0, 13),
        Solid("BigCupboard", "BigCupboardSci1", "BigCupboardSci1_ID2", 24, 0, Turned),
        Solid("Cupboard", "CupboardSci1", "CupboardSci1_ID4", 57, 0, Turned),
        Solid("Cupboard", "CupboardSci1", "CupboardSci1_ID5", 62, 0, Turned),
        Solid("BigCupboard", "BigCupboardSci2", "BigCupboardSci2_ID1", 19, 16, Turned),
        Solid("BigCupboard", "BigCupboardSci2", "BigCupboardSci2_ID2", 54, 16, Turned),
        Solid("Partition", "PartitionSci1", "PartitionSci1_ID1", 18, 18, Turned),
        Solid("Partition", "PartitionSci1", "PartitionSci1_ID2", 53, 18, Turned),
        Solid("Painting", "PaintingSci1", "PaintingSci1_ID1", 19, 38),
        Solid("Full_Table", "Full_TableSci1", "Full_TableSci1_ID1", 20, 22),
        Solid("Computer", "ComputerBuss1", "Computer2", 21, 25, z: 3),
        Solid("Cupboard", "CupboardBuss4", "Nameplate2", 19, 32),
        Solid("Stool", "StoolSci1", "StoolSci1_ID1", 26, 25, Turned),
        Solid("Full_Table", "Full_TableSci1", "Full_TableSci1_ID2", 20, 44),
        Solid("Cupboard", "CupboardBuss3", "Nameplate1", 19, 54),
        Solid("Stool", "StoolSci1", "StoolSci1_ID2", 26, 46, Turned),
        Ornament("Vase", "VaseSci1", "VaseSci1_ID1", 20, 44, z: 3),
        Ornament("Vase", "VaseSci2", "VaseSci2_ID1", 20, 50, z: 3),
        Solid("Full_Table", "Full_TableSci1", "Full_TableSci1_ID3", 24, 89),
        Solid("Half_Table", "Half_TableSci1", "Half_TableSci1_ID2", 24, 104),
        Solid("Half_Table", "Half_TableSci1", "Half_TableSci1_ID3", 24, 109),
        Solid("Half_Table", "Half_TableSci1", "Half_TableSci1_ID4", 44, 79),
        Solid("Full_Table", "Full_TableSci1", "Full_TableSci1_ID4", 44, 89),
        Solid("Full_Table", "Full_TableSci1", "Full_TableSci1_ID5", 44, 104),
        Hotspot("Vase", "VaseSci12", "Glass", 44, 109, z: 3),
        Solid("Full_Table", "Full_TableSci1", "Full_TableSci1_ID6", 55, 22),
        Ornament("Vase", "VaseSci1", "VaseSci1_ID2", 55, 22, z: 3),
        Solid("Stool", "StoolSci1", "StoolSci1_ID3", 60, 24, Turned),
        Usable("Cupboard", "CupboardBuss7", "Nameplate5", 54, 32),
        Solid("Full_Table", "Full_TableSci1", "Full_TableSci1_ID7", 55, 42),
        Solid("Computer", "ComputerBuss1", "Computer4", 56, 43, z: 3),
        Solid("Stool", "StoolSci1", "StoolSci1_ID4", 60, 44, Turned),
        Usable("Cupboard", "CupboardBuss6", "Nameplate4", 54, 52),
        Solid("Full_Table", "Full_TableSci1", "Full_TableSci1_ID8", 55, 62),
        Ornament("Vase", "VaseSci2", "VaseSci2_ID2", 55, 65, z: 3),
        Solid("Stool", "StoolSci1", "StoolSci1_ID5", 60, 64, Turned),
        Usable("Cupboard", "CupboardBuss5", "Nameplate3", 54, 72),
        Solid("Half_Table", "Half_TableSci1", "Half_TableSci1_ID5", 69, 89),
        Ornament("Vase", "VaseSci1", "VaseSci1_ID3", 69, 89, z: 3),
        Solid("Full_Table", "Full_TableSci1", "Full_TableSci1_ID9", 69, 104),
        Ornament("Vase", "VaseSci2", "VaseSci2_ID3", 69, 104, z: 3),
    ];

    /// <summary>The glass, which the third checkpoint's recipes ask for, is among the fittings.</summary>
    protected internal override Placement[][] WorkThings =>
    [
        [
            Hotspot("Vase", "VaseSci6", "RedTube", 24, 104, z: 3),
            Hotspot("Vase", "VaseSci7", "BlueTube", 24, 109, z: 3),
            Hotspot("Vase", "VaseSci3", "DNA", 15, 85, z: 4),
            Hotspot("Vase", "VaseSci5", "Petri", 24, 94, z: 3),
            Hotspot("Vase", "VaseSci4", "Microscope", 24, 89, z: 3),
        ],
        [
            Hotspot("Vase", "VaseSci3", "DNA", 15, 85, z: 4),
            Hotspot("Vase", "VaseSci5", "Petri", 24, 94, z: 3),
            Hotspot("Vase", "VaseSci7", "BlueTube", 24, 109, z: 3),
            Hotspot("Vase", "VaseSci8", "Silicone", 44, 79, z: 3),
            Hotspot("Vase", "VaseSci11", "Conductor", 44, 104, z: 3),
            Hotspot("Vase", "VaseSci10", "Carbone", 44, 94, z: 3),
            Hotspot("Vase", "VaseSci9", "Scotch", 44, 89, z: 3),
        ],
        [
            Hotspot("Vase", "VaseSci8", "Silicone", 44, 79, z: 3),
            Hotspot("Vase", "VaseSci11", "Conductor", 44, 104, z: 3),
            Hotspot("Vase", "VaseSci10", "Carbone", 44, 94, z: 3),
            Hotspot("Vase", "VaseSci4", "Microscope", 24, 89, z: 3),
            Hotspot("Vase", "VaseSci6", "RedTube", 24, 104, z: 3),
            Hotspot("Vase", "VaseSci5", "Petri", 24, 94, z: 3),
        ],
    ];

    protected override Npc[] Clients =>
    [
        Client(1, 27, 48, "sit", """
            Hair GenF_Hair1, Eye GenM_GenF_Eye31, Neck GenM_GenF_Neck16, Mouth GenM_GenF_Mouth1, Pants GenF_Pants9,
            Skin GenM_GenF_Skin3, Top GenM_GenF_Top1, Shoes GenF_Shoes35
            """),
        Client(2, 27, 28, "sit", """
            Pants GenM_Pants58, Eye GenM_GenF_Eye5, Tail GenM_GenF_Tail3, Shoes GenM_Shoes3, Skin GenM_GenF_Skin1,
            Glasses GenM_GenF_Glasses81, Horns GenM_GenF_Horns28, Top GenM_Top371, Hair GenM_Hair470, Mouth GenM_GenF_Mouth104
            """),
        Client(3, 61, 67, "sit", """
            Neck GenM_GenF_Neck1, Eyebrows GenM_GenF_Eyebrows33, Socks GenF_Socks16, Shorts GenF_Shorts82, Skin GenM_GenF_Skin1,
            Sticker GenM_GenF_Sticker1, Hair GenF_Hair125, Eye GenM_GenF_Eye19, Tail GenM_GenF_Tail54, Blush GenM_GenF_Blush6,
            Mouth GenM_GenF_Mouth4, Skates GenM_GenF_Skates1, Hat GenF_Hat7, Top GenM_GenF_Top45
            """),
        Client(4, 61, 47, "sit", """
            Ears GenM_GenF_Ears90, Blush GenM_GenF_Blush12, Wings GenM_GenF_Wings63, InHand GenM_GenF_InHand64,
            Sticker GenM_GenF_Sticker15, Hair GenM_Hair463, Hat G_GenM_GenF_Hat172, Eye GenM_GenF_Eye129,
            Glasses N_GenM_GenF_Glasses16, Mouth GenM_GenF_Mouth1, Eyebrows GenM_GenF_Eyebrows9, Top GenM_Top353,
            Skin GenM_GenF_Skin1, Shoes GenM_Shoes85, Pants GenM_GenF_Pants80
            """),
        Client(5, 61, 27, "sit", """
            Mouth GenM_GenF_Mouth104, Blush GenM_GenF_Blush14, Tail GenM_GenF_Tail69, Eyebrows GenM_GenF_Eyebrows9, Hair GenF_Hair323,
            Pants GenM_GenF_Pants58, Hat GenM_GenF_Hat228, Eye GenM_GenF_Eye212, Sticker GenM_GenF_Sticker22, Top GenM_GenF_Top70,
            Skin GenM_GenF_Skin1, Shoes GenM_GenF_Shoes44
            """),
    ];
}
