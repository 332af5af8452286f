using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The instrument maker's: five stands and a counter with parts.</summary>
public sealed class MusicianJob() : JobScene("Musician")
{
    protected override LocationPlan Room => new()
    {
        View = new(11.84f, 7),
        Origin = new(14.74f, 12.05f),
        Grid = (88, 113),
        Ground = [Open(0, 0, 88, 113)],
    };

    protected override Placement[] Fittings =>
    [
        .. Steps(0, 9).Select(n => Solid("ThingJob", "ThingJob15", $"ThingJob_ID{n}", 14, 63 + (5 * n))),
        Solid("ThingJob", "ThingJob15", "ThingJob_ID10", 19, 63),
        Solid("ThingJob", "ThingJob15", "ThingJob_ID11", 24, 63),
        Solid("ThingJob", "ThingJob15", "ThingJob_ID12", 39, 63),
        Solid("ThingJob", "ThingJob15", "ThingJob_ID13", 44, 63),
        .. Steps(14, 20).Select(n => Solid("ThingJob", "ThingJob15", $"ThingJob_ID{n}", 44, 68 + (5 * (n - 14)))),
        Solid("ThingJob", "ThingJob1", "ThingJob_ID21", 19, 63, z: 4),
        Solid("Drums", "Drums2", "Drums2_ID1", 3, 97),
        Solid("Drums", "Drums2", "Drums2_ID2", 79, 88),
        Solid("Drums", "Drums2", "Drums2_ID3", 70, 88),
        Solid("Microphone", "Microphone1", "Microphone1_ID1", 58, 98, Turned),
        Solid("Microphone", "Microphone1", "Microphone1_ID2", 62, 98, Turned),
        Solid("Microphone", "Microphone1", "Microphone1_ID3", 57, 102, Turned),
        Solid("Microphone", "Microphone1", "Microphone1_ID4", 61, 102, Turned),
        Solid("Microphone", "Microphone1", "Microphone1_ID5", 65, 102, Turned),
        Solid("KeysClub", "KeysClub2", "KeysClub2_ID1", 71, 101),
        Solid("KeysClub", "KeysClub2", "KeysClub2_ID2", 76, 101),
        Solid("KeysClub", "KeysClub2", "KeysClub2_ID3", 78, 41),
        Usable("ThingJob", "ThingJob21", "Stand1", 26, 38),
        Usable("ThingJob", "ThingJob16", "NameplateMusician1", 26, 48),
        Usable("ThingJob", "ThingJob22", "Stand2", 26, 10),
        Usable("ThingJob", "ThingJob17", "NameplateMusician2", 26, 25),
        Usable("ThingJob", "ThingJob23", "Stand3", 58, 50),
        Usable("ThingJob", "ThingJob18", "NameplateMusician3", 58, 65),
        Usable("ThingJob", "ThingJob24", "Stand4", 58, 33),
        Usable("ThingJob", "ThingJob19", "NameplateMusician4", 58, 43),
        Usable("ThingJob", "ThingJob21", "Stand5", 58, 16),
        Usable("ThingJob", "ThingJob20", "NameplateMusician5", 58, 26),
        Solid("ThingJob", "ThingJob25", "ThingJob_ID32", 5, 0, Turned),
        Solid("ThingJob", "ThingJob25", "ThingJob_ID33", 45, 0, Turned),
    ];

    protected internal override Placement[][] WorkThings =>
    [
        [
            Hotspot("IngredientsJob", "Neck", "Neck", 14, 93, z: 4),
            Hotspot("IngredientsJob", "WoodenCase", "WoodenCase", 39, 63, z: 4),
            Hotspot("IngredientsJob", "KeysCraft", "KeysCraft", 44, 68, z: 4),
            Hotspot("IngredientsJob", "PlasticCase", "PlasticCase", 44, 78, z: 4),
            Hotspot("IngredientsJob", "Membrane", "Membrane", 14, 83, z: 4),
            Hotspot("IngredientsJob", "Sticks", "Sticks", 14, 73, z: 4),
        ],
        [
            Hotspot("IngredientsJob", "Neck", "Neck", 14, 93, z: 4),
            Hotspot("IngredientsJob", "KeysCraft", "KeysCraft", 44, 68, z: 4),
            Hotspot("IngredientsJob", "PlasticCase", "PlasticCase", 44, 78, z: 4),
            Hotspot("IngredientsJob", "WoodenCase", "WoodenCase", 39, 63, z: 4),
            Hotspot("IngredientsJob", "Bow", "Bow", 44, 98, z: 4),
            Hotspot("IngredientsJob", "Membrane", "Membrane", 14, 83, z: 4),
            Hotspot("IngredientsJob", "Sticks", "Sticks", 14, 73, z: 4),
            Hotspot("IngredientsJob", "Cymbals", "Cymbals", 44, 88, z: 4),
        ],
        [
            Hotspot("IngredientsJob", "Sticks", "Sticks", 14, 73, z: 4),
            Hotspot("IngredientsJob", "Beanbag", "Beanbag", 14, 68, z: 4),
            Hotspot("IngredientsJob", "Cymbals", "Cymbals", 44, 88, z: 4),
            Hotspot("IngredientsJob", "Peltry", "Peltry", 14, 103, z: 4),
            Hotspot("IngredientsJob", "KeysCraft", "KeysCraft", 44, 68, z: 4),
            Hotspot("IngredientsJob", "PlasticCase", "PlasticCase", 44, 78, z: 4),
        ],
    ];

    protected override Npc[] Clients =>
    [
        Client(1, 31, 42, "stay", """
            Neck GenM_GenF_Neck66 60, BottomAura GenM_GenF_BottomAura2 -40, Mask GenM_GenF_Mask86, Shoes GenM_GenF_Shoes35 60,
            Skin GenM_GenF_Skin1, Glasses GenM_GenF_Glasses24, Blush GenM_GenF_Blush27, Shorts GenF_Shorts82 50,
            Eyebrows GenM_GenF_Eyebrows15, Ears GenM_GenF_Ears8 -90, Eye GenM_GenF_Eye154, Tail GenM_GenF_Tail48,
            Hair GenF_Hair459 -90, Mouth GenM_GenF_Mouth75, InHand GenM_GenF_InHand114 60, Hat GenM_GenF_Hat105 50,
            Top GenF_Top150 50, Sticker GenM_GenF_Sticker57, Socks GenF_Socks1
            """),
        Client(2, 28, 17, "stay", """
            Eye GenM_GenF_Eye81, Pants GenM_Pants29 -70, Shoes GenM_GenF_Shoes3 -100, Mouth GenM_GenF_Mouth68,
            Glasses GenM_GenF_Glasses35, Top GenM_Top32 -60, Hair GenM_Hair354 10, Skin GenM_GenF_Skin1
            """),
        Client(3, 61, 57, "stay", """
            Eyebrows GenM_GenF_Eyebrows3, Hat GenM_GenF_Hat16, Shoes GenM_GenF_Shoes52, Skin GenM_GenF_Skin1,
            Glasses GenM_GenF_Glasses5, Eye GenM_GenF_Eye5, Hair GenM_Hair378, Mouth GenM_GenF_Mouth68, Top GenM_Top153,
            Pants G_GenM_Pants168
            """),
        Client(4, 65, 38, "stay", """
            Mouth GenM_GenF_Mouth2, Pants GenF_Pants26, Top GenF_Top10, Skin GenM_GenF_Skin1, Shoes GenF_Shoes3, Hair GenF_Hair455,
            Eye GenM_GenF_Eye75
            """),
        Client(5, 64, 20, "stay", """
            Eye GenM_GenF_Eye3, Ears N_GenM_GenF_Ears1, Mouth GenM_GenF_Mouth2, SelfTop G_GenF_SelfTop130, Skin GenM_GenF_Skin1,
            Shoes GenF_Shoes89, Hair GenF_Hair449
            """),
    ];
}
