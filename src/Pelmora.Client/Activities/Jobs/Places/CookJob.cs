using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The restaurant: five tables and a kitchen counter.</summary>
public sealed class CookJob() : JobScene("Cook")
{
    protected override LocationPlan Room => new()
    {
        View = new(11.84f, 7),
        Origin = new(12.65f, 11),
        Grid = (88, 92),
        Ground = [Open(14, 0, 88, 93)],
    };

    protected override Placement[] Fittings =>
    [
        Solid("WallJob", "WallJob1", "WallJob_ID1", 12, 33),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID1", 14, 40),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID2", 14, 45),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID3", 14, 50),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID12", 14, 55),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID14", 14, 65),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID15", 14, 70),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID16", 14, 75),
        Solid("ThingJob", "ThingJob2", "ThingJob_ID13", 14, 60),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID4", 19, 40, Turned),
        Ornament("ThingJob", "ThingJob1", "ThingJob_ID5", 19, 40, z: 4),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID6", 24, 40, Turned),
        Ornament("ThingJob", "ThingJob4", "ThingJob_ID17", 24, 40, z: 2),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID7", 37, 40, Turned),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID8", 42, 40),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID9", 42, 45),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID10", 42, 50),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID11", 42, 55),
        Solid("ThingJob", "ThingJob3", "ThingJob_ID40", 42, 60),
        Usable("ThingJob", "ThingJob5", "Sit1_1", 17, 14),
        Usable("ThingJob", "ThingJob7", "Table1", 18, 7),
        Usable("ThingJob", "ThingJob6", "Sit2_1", 25, 7, Turned),
        Hotspot("ThingJob", "ThingJob8", "NameplateCook1", 18, 7, z: 3),
        Usable("ThingJob", "ThingJob5", "Sit1_4", 58, 65),
        Usable("ThingJob", "ThingJob7", "Table4", 59, 58),
        Hotspot("ThingJob", "ThingJob13", "NameplateCook4", 59, 58, z: 3),
        Usable("ThingJob", "ThingJob6", "Sit2_4", 66, 58, Turned),
        Usable("ThingJob", "ThingJob7", "Table2", 47, 26),
        Hotspot("ThingJob", "ThingJob11", "NameplateCook2", 47, 26, z: 3),
        Usable("ThingJob", "ThingJob5", "Sit1_2", 37, 25),
        Usable("ThingJob", "ThingJob6", "Sit2_2", 52, 23, Turned),
        Usable("ThingJob", "ThingJob7", "Table3", 62, 5),
        Hotspot("ThingJob", "ThingJob12", "NameplateCook3", 62, 5, z: 3),
        Usable("ThingJob", "ThingJob5", "Sit1_3", 52, 4),
        Usable("ThingJob", "ThingJob6", "Sit2_3", 67, 2, Turned),
        Usable("ThingJob", "ThingJob7", "Table5", 74, 37),
        Hotspot("ThingJob", "ThingJob14", "NameplateCook5", 74, 37, z: 3),
        Usable("ThingJob", "ThingJob5", "Sit1_5", 63, 35),
        Usable("ThingJob", "ThingJob6", "Sit2_5", 72, 28, Turned),
        Solid("ThingJob", "ThingJob9", "ThingJob_ID38", 14, 81),
        Solid("ThingJob", "ThingJob10", "ThingJob_ID39", 80, 83),
    ];

    protected internal override Placement[][] WorkThings =>
    [
        [
            Hotspot("IngredientsJob", "Cabbage", "Cabbage", 14, 45, z: 4),
            Hotspot("IngredientsJob", "Tomatoes", "Tomatoes", 14, 50, z: 4),
            Hotspot("IngredientsJob", "Coffee", "Coffee", 14, 65, z: 4),
            Hotspot("IngredientsJob", "Water", "Water", 14, 70, z: 4),
            Hotspot("IngredientsJob", "Meat", "Meat", 42, 45, z: 4),
            Hotspot("IngredientsJob", "Bun", "Bun", 42, 50, z: 4),
        ],
        [
            Hotspot("IngredientsJob", "Cabbage", "Cabbage", 14, 45, z: 4),
            Hotspot("IngredientsJob", "Meat", "Meat", 42, 45, z: 4),
            Hotspot("IngredientsJob", "Bun", "Bun", 42, 50, z: 4),
            Hotspot("IngredientsJob", "Milk", "Milk", 14, 50, z: 4),
            Hotspot("IngredientsJob", "Water", "Water", 14, 70, z: 4),
            Hotspot("IngredientsJob", "Coffee", "Coffee", 14, 65, z: 4),
        ],
        [
            Hotspot("IngredientsJob", "Cabbage", "Cabbage", 14, 45, z: 4),
            Hotspot("IngredientsJob", "Meat", "Meat", 42, 45, z: 4),
            Hotspot("IngredientsJob", "Tomatoes", "Tomatoes", 14, 70, z: 4),
            Hotspot("IngredientsJob", "Eggs", "Eggs", 42, 50, z: 4),
            Hotspot("IngredientsJob", "Coffee", "Coffee", 14, 65, z: 4),
            Hotspot("IngredientsJob", "Milk", "Milk", 14, 50, z: 4),
        ],
    ];

    protected override Npc[] Clients =>
    [
        Client(1, 29, 13, "sit", """
            Eyebrows GenM_GenF_Skin_Eyebrows32, Skin GenM_GenF_Skin15, Hair GenF_Hair500, Blush GenM_GenF_Blush8, Eye GenM_GenF_Eye55,
            Mouth GenM_GenF_Skin_Mouth54, Socks GenF_Socks12, Ears GenM_GenF_Skin_Ears39, Shoes GenF_Shoes69,
            Tail GenM_GenF_Skin_Tail28, SelfTop GenF_SelfTop223
            """),
        Client(2, 54, 27, "sit", """
            Eyebrows GenM_GenF_Eyebrows13, Wings GenM_GenF_Wings12, Shoes G_GenM_GenF_Shoes15, Skin GenM_GenF_Skin1,
            Glasses GenM_GenF_Glasses6, Hair G_GenF_Hair155, SelfTop GenF_SelfTop225, Ears GenM_GenF_Ears8, Socks GenF_Socks50,
            Eye GenM_GenF_Eye67, Tail GenM_GenF_Tail48, Mouth GenM_GenF_Mouth75, Blush GenM_GenF_Blush6, Hat GenM_GenF_Hat248,
            Sticker GenM_GenF_Sticker2
            """),
        Client(3, 68, 6, "sit", """
            Blush GenM_GenF_Blush28, Mask GenM_GenF_Mask65, Sticker GenM_GenF_Sticker30, Shoes GenF_Shoes9, Skin GenM_GenF_Skin1,
            Glasses GenM_GenF_Glasses24, Horns GenM_GenF_Horns85, Hair GenF_Hair334, Ears GenM_GenF_Ears18,
            Eyebrows GenM_GenF_Eyebrows9, Eye GenM_GenF_Eye5, Tail GenM_GenF_Tail19, Mouth GenM_GenF_Mouth46, Pants GenF_Pants22,
            InHand GenM_GenF_InHand9, Hat G_GenM_GenF_Hat46, Top GenM_GenF_Top59
            """),
        Client(4, 68, 63, "sit", """
            Mouth GenM_GenF_Mouth68, Eye GenM_GenF_Eye41, Ears GenM_GenF_Ears103, Eyebrows GenM_GenF_Eyebrows9, Tail GenM_GenF_Tail60,
            Shoes GenF_Shoes69, Skin GenM_GenF_Skin16, SelfTop GenF_SelfTop223, Hair GenF_Hair464
            """),
        Client(5, 75, 33, "sit", """
            BottomAura GenM_GenF_BottomAura3, Pants GenM_Pants109, Tail GenM_GenF_Tail65, Hair GenM_Hair481,
            Eyebrows GenM_GenF_Eyebrows3, Sticker GenM_GenF_Sticker15, Eye GenM_GenF_Eye166, Neck GenM_GenF_Neck5,
            Mouth GenM_GenF_Mouth104, Blush GenM_GenF_Blush18, Top GenM_Top123, Horns GenM_GenF_Horns68, Skin GenM_GenF_Skin1,
            Shoes GenM_Shoes49
            """),
    ];
}
