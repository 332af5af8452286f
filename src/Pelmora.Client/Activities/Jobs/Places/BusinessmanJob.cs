using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The office: desks behind partitions, and the papers and machines at the far side.</summary>
public sealed class BusinessmanJob() : JobScene("Businessman")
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
        Solid("Cupboard", "CupboardBuss1", "CupboardBuss1_ID1", 0, 101),
        Solid("Cupboard", "CupboardBuss1", "CupboardBuss1_ID2", 0, 106),
        Solid("Cupboard", "CupboardBuss1", "CupboardBuss1_ID3", 0, 66),
        .. Steps(0, 65, 5).Select(y => Solid("Partition", "PartitionBuss2", $"PartitionBuss2_ID{y}", 52, y)),
        Solid("Partition", "PartitionBuss1", "PartitionBuss1_ID1", 53, 52),
        Solid("Full_Table", "Full_TableBuss1", "Full_TableBuss1_ID1", 16, 104),
        Solid("Full_Table", "Full_TableBuss2", "Full_TableBuss2_ID1", 16, 91),
        Solid("Stool", "StoolBuss1", "StoolBuss1_ID1", 22, 94, Turned),
        Solid("Full_Table", "Full_TableBuss1", "Full_TableBuss1_ID2", 41, 95),
        Solid("Full_Table", "Full_TableBuss1", "Full_TableBuss1_ID3", 41, 80),
        Solid("Nightstand", "NightstandBuss1", "NightstandBuss1_ID1", 15, 76),
        Solid("Nightstand", "NightstandBuss1", "NightstandBuss1_ID2", 15, 68),
        Solid("Nightstand", "NightstandBuss1", "NightstandBuss1_ID3", 41, 107),
        Solid("Full_Table", "Full_TableBuss2", "Table3", 16, 4),
        Solid("Stool", "StoolBuss1", "Stool3", 21, 7, Turned),
        Solid("Computer", "ComputerBuss1", "Computer3", 17, 7, z: 3),
        Solid("Cupboard", "CupboardBuss5", "Nameplate3", 14, 13),
        Solid("Full_Table", "Full_TableBuss2", "Table2", 16, 24),
        Solid("Stool", "StoolBuss1", "Stool2", 21, 27, Turned),
        Solid("Computer", "ComputerBuss1", "Computer2", 17, 27, z: 3),
        Solid("Cupboard", "CupboardBuss4", "Nameplate2", 14, 33),
        Solid("Full_Table", "Full_TableBuss2", "Full_TableBuss2_ID4", 16, 44),
        Solid("Stool", "StoolBuss1", "Stool1", 21, 47, Turned),
        Solid("Computer", "ComputerBuss1", "Computer1", 17, 47, z: 3),
        Solid("Cupboard", "CupboardBuss3", "Nameplate1", 14, 53),
        Solid("Full_Table", "Full_TableBuss2", "Table4", 55, 15),
        Solid("Stool", "StoolBuss1", "Stool4", 60, 18, Turned),
        Solid("Computer", "ComputerBuss1", "Computer4", 56, 18, z: 3),
        Solid("Cupboard", "CupboardBuss6", "Nameplate4", 55, 25),
        Solid("Full_Table", "Full_TableBuss2", "Table5", 55, 46),
        Solid("Stool", "StoolBuss1", "Stool5", 60, 48, Turned),
        Solid("Computer", "ComputerBuss1", "Computer5", 56, 49, z: 3),
        Solid("Cupboard", "CupboardBuss7", "Nameplate5", 55, 56),
        Solid("Cupboard", "CupboardBuss1", "CupboardBuss1_ID4", 53, 29),
        Solid("Cupboard", "CupboardBuss1", "CupboardBuss1_ID5", 54, 37),
        Solid("Cupboard", "CupboardBuss1", "CupboardBuss1_ID6", 53, 0),
        Solid("Painting", "PaintingBuss1", "PaintingBuss1_ID1", 53, 9),
        Solid("Sofa", "SofaBuss1", "SofaBuss1_ID1", 56, 87),
        Solid("Nightstand", "NightstandBuss1", "NightstandBuss1_ID4", 56, 99),
        Ornament("Vase", "VaseBuss10", "VaseBuss10ID_1", 56, 99, z: 3),
        Solid("Chair", "ChairBuss1", "ChairBuss1_ID1", 63, 82, Turned),
        Solid("Nightstand", "NightstandBuss1", "NightstandBuss1_ID5", 69, 82, Turned),
        Ornament("Vase", "VaseBuss10", "VaseBuss10ID_2", 69, 82, Turned, z: 3),
        Solid("Half_Table", "Half_TableBuss1", "Half_TableBuss1_ID1", 65, 91),
        Ornament("Vase", "VaseMaiden4", "VaseMaiden4_ID1", 65, 91, z: 3),
        Solid("Cupboard", "CupboardBuss8", "CupboardBuss8_ID1", 0, 0),
        Solid("Cupboard", "CupboardBuss8", "CupboardBuss8_ID2", 10, 0),
        Solid("Cupboard", "CupboardBuss8", "CupboardBuss8_ID3", 80, 106),
        Solid("Full_Table", "Full_TableBuss1", "Full_TableBuss1_ID4", 84, 87),
        Ornament("Vase", "VaseMaiden6", "VaseMaiden6_ID1", 84, 87, z: 3),
        Ornament("Vase", "VaseMaiden6", "VaseMaiden6_ID2", 88, 91, z: 5),
    ];

    protected internal override Placement[][] WorkThings =>
    [
        [
            Usable("Cupboard", "CupboardBuss2", "Cooler", 5, 76),
            Usable("Vase", "VaseBuss2", "CoffeeBuss", 17, 110, z: 3),
            Usable("Vase", "VaseBuss5", "Paper", 41, 107, z: 4),
            Usable("Vase", "VaseBuss4", "HolePuncher", 15, 68, z: 4),
            Usable("Computer", "ComputerBuss2", "Computer", 17, 94, z: 3),
            Usable("Vase", "VaseBuss3", "Printer", 15, 76, z: 4),
        ],
        [
            Usable("Computer", "ComputerBuss2", "Computer", 17, 94, z: 3),
            Usable("Vase", "VaseBuss3", "Printer", 15, 76, z: 4),
            Usable("Vase", "VaseBuss6", "Stamp", 41, 100, z: 2),
            Usable("Vase", "VaseBuss1", "BigFile", 17, 105, z: 3),
            Usable("Vase", "VaseBuss9", "UsbFlash", 41, 86, z: 3),
            Usable("Vase", "VaseBuss5", "Paper", 41, 107, z: 4),
        ],
        [
            Usable("Computer", "ComputerBuss2", "Computer", 17, 94, z: 3),
            Usable("Vase", "VaseBuss5", "Paper", 41, 107, z: 4),
            Usable("Vase", "VaseBuss3", "Printer", 15, 76, z: 4),
            Usable("Vase", "VaseBuss1", "BigFile", 17, 105, z: 3),
            Usable("Vase", "VaseBuss8", "Pen", 41, 81, z: 3),
            Usable("Vase", "VaseBuss7", "Phone", 41, 96, z: 4),
        ],
    ];

    protected override Npc[] Clients =>
    [
        Client(3, 22, 10, "sit", """
            Shoes GenF_Shoes36, Skin GenM_GenF_Skin1, BottomAura GenM_GenF_BottomAura2, Hair GenF_Hair299, Socks GenF_Socks8,
            Eye GenM_GenF_Eye162, Sticker GenM_GenF_Sticker25, Mouth GenM_GenF_Mouth104, Shorts GenF_Shorts72, Blush GenM_GenF_Blush6,
            Hat GenM_GenF_Hat220, Top GenF_Top66, Eyebrows GenM_GenF_Eyebrows15
            """),
        Client(2, 22, 30, "sit", """
            Top GenF_Top4, Mask GenM_GenF_Mask6, Skin GenM_GenF_Skin1, Shoes GenF_Shoes3, Hair GenF_Hair371, Eye GenM_GenF_Eye77,
            Pants GenF_Pants17, Mouth GenM_GenF_Mouth2
            """),
        Client(1, 22, 50, "sit", """
            Shorts GenF_Shorts17, Blush GenM_GenF_Blush6, InHand GenM_GenF_InHand16, Ears GenM_GenF_Ears22, Hair GenF_Hair177,
            Eyebrows GenM_GenF_Eyebrows15, Hat GenM_GenF_Hat125, Eye GenM_GenF_Eye156, Glasses G_GenM_GenF_Glasses33,
            Mouth GenM_GenF_Mouth76, Socks GenF_Socks77, Top GenF_Top124, Neck GenM_GenF_Neck17, Skin GenM_GenF_Skin1,
            Shoes GenF_Shoes92, Tail GenM_GenF_Tail19
            """),
        Client(4, 61, 21, "sit", """
            Eye GenM_GenF_Eye62, Skin GenM_GenF_Skin1, Mouth GenM_GenF_Mouth59, Shoes GenM_Shoes1, Top GenM_GenF_Top1,
            Pants GenM_Pants195, Eyebrows GenM_GenF_Eyebrows23, Hair GenM_Hair454
            """),
        Client(5, 61, 51, "sit", """
            Shorts GenF_Shorts1, Eyebrows GenM_GenF_Eyebrows14, Mouth GenM_GenF_Mouth6, Top GenM_GenF_Top1, Eye GenM_GenF_Eye2,
            Skin GenM_GenF_Skin1, Shoes GenF_Shoes1, Hair GenF_Hair12
            """),
    ];
}
