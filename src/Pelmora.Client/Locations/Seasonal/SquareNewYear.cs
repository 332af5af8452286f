using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The square in its New Year dress: a tree where the fountain was, and strings of lights over the people.</summary>
public sealed class SquareNewYear : LocationScene
{
    protected override LocationPlan Plan => Square.Paving with
    {
        Background = Decoration.Halves("SquareNewYear"),

        // Far enough down for the sellers to stand clear of the chat line.
        View = new(12.55f, 8.2f),
        Furniture =
        [
            new(Progress: 0.8,
            [
                Solid("Cupboard", "Cupboard1052", "Cupboard_ID1", 1, 1),
                Solid("Cupboard", "Cupboard1052", "Cupboard_ID2", 1, 56),
                Solid("Cupboard", "Cupboard1052", "Cupboard_ID3", 40, 95),
                Solid("Trash", "Trash1", "Trash_ID5", 4, 0, Turned),
                Usable("Sofa", "Sofa1014", "Sofa_ID4", 8, 0, Turned),
                Solid("Trash", "Trash1", "Trash_ID6", 19, 0, Turned),
                Usable("Sofa", "Sofa1015", "Sofa_ID5", 23, 0, Turned),
                Solid("Trash", "Trash1", "Trash_ID7", 34, 0, Turned),
                Usable("Sofa", "Sofa1014", "Sofa_ID6", 38, 0, Turned),
                Solid("Trash", "Trash1", "Trash_ID8", 49, 0, Turned),
                Solid("Cupboard", "Cupboard1052", "Cupboard_ID4", 56, 1, Turned),
                Solid("Cupboard", "Cupboard1052", "Cupboard_ID5", 95, 40, Turned),
                Solid("BigCupboard", "BigCupboard1033", "BigCupboard1033_ID1", 46, 47),
                Solid("BigCupboard", "BigCupboard1034", "BigCupboard1034_ID1", 0, 30),
                Solid("Half_Table", "Half_TableMaiden1", "Half_TableMaiden1_ID1", 63, 15),
                Solid("Half_Table", "Half_TableMaiden1", "Half_TableMaiden1_ID2", 60, 28),
                Solid("Half_Table", "Half_TableMaiden1", "Half_TableMaiden1_ID3", 80, 34),
                Usable("Stool", "Stool1012", "Stool1012_ID1", 59, 18),
                Usable("Stool", "Stool1012", "Stool1012_ID2", 65, 11, Turned),
                Usable("Stool", "Stool1012", "Stool1012_ID3", 56, 31),
                Usable("Stool", "Stool1012", "Stool1012_ID4", 62, 24, Turned),
                Usable("Stool", "Stool1012", "Stool1012_ID5", 76, 37),
                Usable("Stool", "Stool1012", "Stool1012_ID6", 82, 30, Turned),
                Solid("BigCupboard", "BigCupboard1030", "BigCupboard1030_ID1", 17, 70, Turned),
            ]),
        ],
        Decorations = [Lights("LightsNewYear2020-1", new(6.88f, 2.47f)), Lights("LightsNewYear2020-2", new(17.12f, 2.47f))],
        Characters =
        [
            new("EventExchangeNPC1", "NPCShop", 46, 57,
                "Hair GenF_Hair1182, SelfTop GenF_SelfTop1090, Mask GenM_GenF_Mask1056, Shoes GenM_GenF_Shoes1083, Skin GenM_GenF_Skin1")
            {
                Arrow = "Arrow1", ArrowHeight = Npc.OverHat, Blocks = Closed(44, 55, 54, 65), When = Season.SquareSellers.IsOn,
            },
            new("EventSellerNPC", "NPCShop", 56, 48,
                "Hat GenM_GenF_Hat1094, Hair GenM_Hair1163, Top GenM_Top1078, Pants GenM_Pants1071, Mask GenM_GenF_Mask1057, "
                + "Shoes GenM_GenF_Shoes1083, Skin GenM_GenF_Skin1")
            {
                Orientation = Turned, Arrow = "Arrow2", ArrowHeight = Npc.OverHat,
                Blocks = Closed(54, 46, 64, 56), When = Season.SquareSellers.IsOn,
            },
        ],
    };

    private static Decoration Lights(string name, Vector2 at) =>
        new("decor", name, name, name + ".png", at) { Scale = Vector2.One, Layer = Decoration.Overhead };
}
