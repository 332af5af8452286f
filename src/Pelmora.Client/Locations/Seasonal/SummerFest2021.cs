using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The summer festival: a street of stalls that leads to a quay, where people fish and let lanterns fly.</summary>
public sealed class SummerFest2021 : LocationScene
{
    private const string Folder = "SummerFest2021//";

    protected override LocationPlan Plan => new()
    {
        Background = Decoration.SixPieces("SummerFest"),
        BackgroundProgress = 0.32,
        View = new(11.95714f, 7.658009f),
        Origin = new(12.667f, 18.89f),
        Grid = (228, 242),
        Ground =
        [
            Open(0, 97, 112, 120), Open(114, 0, 147, 228), Open(88, 153, 108, 212), Open(88, 213, 101, 217), Open(109, 153, 113, 192),
            Open(111, 194, 113, 194), Open(113, 79, 113, 152),
            Closed(93, 121, 121, 152), Closed(114, 52, 115, 78), Closed(104, 79, 130, 103),
        ],
        Furniture =
        [
            new(Progress: 0.6,
            [
                Solid("BigCupboard", "BigCupboard1036", "BigCupboard1036_1", 94, 133),
                Solid("BigCupboard", "BigCupboard1037", "BigCupboard1037_1", 103, 121),
                Solid("BigCupboard", "BigCupboard1037", "BigCupboard1037_2", 76, 121),
                Solid("BigCupboard", "BigCupboard1037", "BigCupboard1037_3", 49, 121),
                Solid("BigCupboard", "BigCupboard1038", "BigCupboard1038_1", 113, 122),
                Solid("BigCupboard", "BigCupboard1038", "BigCupboard1038_2", 113, 94),
                Solid("BigCupboard", "BigCupboard1038", "BigCupboard1038_3", 113, 37),
                Solid("BigCupboard", "BigCupboard1038", "BigCupboard1038_4", 113, 15),
                Usable("Sofa", "Sofa1016", "Sofa1016_1", 100, 166),
                Usable("Sofa", "Sofa1016", "Sofa1016_2", 100, 191),
            ]),
            new(Progress: 0.7,
            [
                .. Steps(0, 4).Select(i =>
                    Hotspot("SpecialActionLocation", "SpecialActionLocationAquaPark", $"LanternInterSummer2021_{i}",
                        143, 53 + (22 * i), z: 1)),
                .. Steps(0, 3).Select(i =>
                    Hotspot("FishingPlace", "FishingPlace1", $"FishingPlace_ID{i + 1}", 140, 59 + (22 * i), Turned, z: -1)),
            ]),
        ],
        Decorations =
        [
            new("buildingPart", "PartBkgSummerFest2021-1", Folder + "PartBkgSummerFest2021-1",
                Sprite: null, new(0, 8.978f)) { Layer = Decoration.Overhead },
            Overhead("PartBkgSummerFest2021-2", "-Atlas", new(5.115f, 8.977f), order: 1),
            Overhead("PartBkgSummerFest2021-3", "-Atlas", new(5.119f, 6.784f), order: 2),
            Overhead("LanternSummerFest2021", "", new(11.014f, 10.119f), order: 3),
            Overhead("LanternSummerFest2021", "", new(8.308f, 11.46f), order: 4),
            Overhead("LanternSummerFest2021", "", new(5.611f, 12.832f), order: 5),
        ],
        Characters =
        [
            new("EventExchangeNPC1", "NPCShop", 105, 135,
                "Hair GenM_GenF_Hair1026, Eye GenM_GenF_Eye1073, Top GenM_Top1068, Pants GenM_Pants1061, Mouth GenM_GenF_Mouth1009, "
                + "Shoes GenM_GenF_Shoes1072, Skin GenM_GenF_Skin1")
            {
                Arrow = "Arrow1", ArrowHeight = Npc.OverHat,
            },
            new("EventExchangeNPC2", "NPCShop", 113, 86,
                "Hat GenM_GenF_Hat1081, Hair GenF_Hair1172, Eye GenM_GenF_Eye1073, Top GenF_Top1030, Pants GenF_Pants1012, "
                + "Mouth GenM_GenF_Mouth1008, Shoes GenM_GenF_Shoes1073, Eyebrows GenM_GenF_Eyebrows1033, Skin GenM_GenF_Skin1")
            {
                Arrow = "Arrow2", ArrowHeight = Npc.OverHat,
            },
        ],
    };

    /// <summary>What stands on the near side of the street hides those who walk in it.</summary>
    private static Decoration Overhead(string name, string fileEnding, Vector2 at, int order) =>
        new("buildingPart", name, Folder + name + fileEnding, name + ".png", at) { Layer = Decoration.Overhead, Order = order };
}
