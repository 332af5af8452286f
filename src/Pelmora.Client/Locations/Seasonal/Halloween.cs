using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The haunted grounds: two witches in the middle, a corner with sofas, and the pumpkin who rules over it all.</summary>
public sealed class Halloween : LocationScene
{
    private const string Pumpkin = "SpecialActionLocationHalloween";

    protected override LocationPlan Plan => new()
    {
        Background = Decoration.SixPieces("Halloween"),
        BackgroundProgress = 0.3,
        View = new(8.729175f, 4),
        Origin = new(9.22f, 15.45f),
        Grid = (208, 178),
        Music = "Spooky8bitMusic",
        Ground =
        [
            Open(23, 29, 54, 61), Open(26, 62, 82, 89), Open(72, 79, 86, 93), Open(55, 30, 83, 61), Open(87, 94, 105, 112),
            Open(103, 110, 124, 131), Open(104, 132, 135, 173), Open(125, 105, 174, 131), Open(175, 105, 190, 117),
            Open(134, 92, 204, 104), Open(128, 8, 207, 75), Open(139, 0, 167, 8), Open(131, 85, 159, 91), Open(188, 76, 195, 91),
            Open(78, 85, 94, 101), Open(90, 113, 102, 116), Open(92, 117, 102, 120), Open(106, 96, 110, 109), Open(111, 97, 112, 109),
            Open(113, 98, 114, 109), Open(115, 99, 116, 109), Open(117, 100, 117, 109), Open(118, 104, 124, 109),
            Open(96, 121, 102, 124), Open(98, 125, 103, 137), Open(136, 132, 174, 173), Open(73, 94, 77, 103), Open(87, 79, 97, 85),
            Open(81, 102, 86, 106), Open(95, 86, 99, 93), Open(78, 102, 80, 103), Open(76, 20, 84, 29), Open(83, 62, 83, 78),
            Open(67, 10, 74, 18), Open(71, 14, 78, 22), Open(69, 19, 70, 20), Open(73, 23, 75, 25), Open(75, 12, 76, 13),
            Open(79, 17, 81, 19), Open(5, 70, 13, 78), Open(14, 79, 22, 87), Open(14, 74, 18, 78), Open(9, 79, 13, 83),
            Open(14, 72, 15, 73), Open(7, 79, 8, 80), Open(19, 77, 20, 78), Open(12, 84, 13, 85), Open(23, 79, 25, 89),
            Open(17, 88, 22, 89),
        ],
        Furniture =
        [
            new(Progress: 0.6,
            [
                Usable("Sofa", "G_Sofa29", "G_Sofa29_1", 20, 37),
                Usable("Sofa", "G_Sofa29", "G_Sofa29_2", 20, 50),
                Usable("Sofa", "G_Sofa29", "G_Sofa29_3", 31, 25, Turned),
                Usable("Sofa", "G_Sofa29", "G_Sofa29_4", 44, 25, Turned),
                Solid("Cupboard", "CupboardHalloween1007", "CupboardHalloween1007_1", 139, 55),
                Solid("Cupboard", "CupboardHalloween1007", "CupboardHalloween1007_2", 143, 55, Turned),
                Solid("Cupboard", "CupboardHalloween1008", "CupboardHalloween1008_1", 143, 58),
                Solid("Cupboard", "CupboardHalloween1009", "CupboardHalloween1009_1", 153, 51, Turned),
                Solid("Cupboard", "CupboardHalloween1012", "CupboardHalloween1012_1", 150, 48),
                Solid("Cupboard", "CupboardHalloween1007", "CupboardHalloween1007_3", 134, 9),
                Solid("Cupboard", "CupboardHalloween1007", "CupboardHalloween1007_4", 139, 9),
                Solid("Cupboard", "CupboardHalloween1007", "CupboardHalloween1007_5", 166, 33),
                Solid("Cupboard", "CupboardHalloween1011", "CupboardHalloween1011_1", 168, 33),
                Solid("Cupboard", "CupboardHalloween1007", "CupboardHalloween1007_6", 154, 13, Turned),
                Solid("Cupboard", "CupboardHalloween1010", "CupboardHalloween1010_1", 159, 15, Turned),
                Ornament("Cupboard", "CupboardHalloween1013", "CupboardHalloween1013_1", 147, 61, Turned),
                Ornament("Cupboard", "CupboardHalloween1014", "CupboardHalloween1014_1", 158, 59),
                Usable("SpecialActionLocation", Pumpkin, Pumpkin, 136, 88, Turned),
                Ornament("Vase", "G_Vase36", "G_Vase36_1", 106, 133),
            ]),
        ],
        Characters =
        [
            new("Witch1", "NPCShop", 103, 136,
                "Hat GenM_GenF_Hat220, Eye GenM_GenF_Eye245, Eyebrows GenM_GenF_EyebrowsM2, Hair GenF_Hair439, Mouth GenM_GenF_Mouth92, "
                + "Top GenF_Top174, Pants GenF_Pants77, Shoes GenF_Shoes97, Skin GenM_GenF_Skin25")
            {
                Arrow = "Arrow1",
            },
            new("Witch2", "NPCShop", 109, 130,
                "Hat GenM_GenF_Hat221, Eye GenM_GenF_Eye246, Eyebrows GenM_GenF_EyebrowsB2, Hair GenF_Hair440, Mouth GenM_GenF_Mouth93, "
                + "SelfTop GenF_SelfTop213, Shoes GenF_Shoes98, Skin GenM_GenF_Skin1")
            {
                Orientation = Turned, Arrow = "Arrow2", Blocks = Closed(102, 128, 113, 140),
            },
        ],
    };

    protected override IEnumerator Furnished()
    {
        Marker.Arrow.Put(isoEngine.getIsoObject(Pumpkin), at: new(-0.63f, 0.57f), "Arrow3");
        yield break;
    }

    protected override IEnumerator Populate() => Population();
}
