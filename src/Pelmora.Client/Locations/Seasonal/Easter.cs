using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The Easter garden: little houses round the statue of the rabbit goddess, a seller and an exchanger before it.</summary>
public sealed class Easter : SoloScene
{
    internal const string Statue = "BigCupboard1021";

    private const string StatueID = "StatueEaster";

    protected override GridPoint Entrance => new(60, 84);

    protected override LocationPlan Plan => new()
    {
        Background = Tiles("Easter", "Easter", rowHeights: 0),
        Size = new(2048, 1024),
        View = new(9.608493f, 4.688785f),
        Origin = new(10.24f, 10.24f),
        Grid = (102, 102),
        Ground = [Open(0, 0, 102, 102)],
        Furniture =
        [
            new(Progress: 0.5,
            [
                Usable("BigCupboard", Statue, StatueID, 53, 60),
                Solid("Cupboard", "Cupboard1015", "House1", 18, 96),
                Solid("Cupboard", "Cupboard1016", "House2", -6, 62),
                Solid("Cupboard", "Cupboard1017", "House3", -3, 40),
                Solid("Cupboard", "Cupboard1018", "House4", 39, 16, Turned),
                Solid("Cupboard", "Cupboard1019", "House5", 65, 13, Turned),
                Solid("Cupboard", "Cupboard1020", "House6", 108, 46, Turned),
                Solid("BigCupboard", "BigCupboard1022", "Tree1", 18, 106),
                Solid("BigCupboard", "BigCupboard1023", "Tree2", -1, 80),
                Solid("BigCupboard", "BigCupboard1022", "Tree3", 53, 13),
                Solid("BigCupboard", "BigCupboard1022", "Tree4", 87, 17),
                Solid("BigCupboard", "BigCupboard1022", "Tree5", 93, 41),
                Solid("BigCupboard", "BigCupboard1023", "Tree6", 116, 42),
                Solid("Cupboard", "Cupboard1021", "Bush1", 16, 78),
                Solid("Cupboard", "Cupboard1021", "Bush2", 22, 103),
                Solid("Cupboard", "Cupboard1021", "Bush3", 56, 22),
                Solid("Cupboard", "Cupboard1021", "Bush4", 21, 78),
                Solid("Cupboard", "Cupboard1023", "Stump1", -3, 53),
                Solid("Cupboard", "Cupboard1023", "Stump2", 84, 42),
                Solid("Cupboard", "Cupboard1023", "Stump3", 4, 26),
                Solid("Cupboard", "Cupboard1022", "Rock1", 9, 53),
                Solid("Cupboard", "Cupboard1022", "Rock2", 14, 35),
            ]),
        ],
        Characters =
        [
            new("EventExchangeNPC", "NPC", 73, 80,
                "Hair GenF_Hair1196, Eye GenM_GenF_Eye1082, SelfTop GenF_SelfTop1097, Mouth GenM_GenF_Mouth38, Shoes GenM_GenF_Shoes1103, "
                + "Ears GenM_GenF_Ears1036, Eyebrows GenM_GenF_Eyebrows1008, Skin GenM_GenF_Skin1")
            {
                Orientation = Turned, Arrow = "ArrowExchange", ArrowHeight = Npc.OverHat,
            },
            new("EventSellerNPC", "NPC", 52, 78,
                "Hair GenM_Hair1175, Eye GenM_GenF_Eye1082, Top GenM_Top1089, Mouth GenM_GenF_Mouth1007, Pants GenM_Pants1080, "
                + "Shoes GenM_GenF_Shoes1102, Ears GenM_GenF_Ears1037, Eyebrows GenM_GenF_Eyebrows1028, Skin GenM_GenF_Skin1")
            {
                Orientation = Turned, Arrow = "ArrowShop", ArrowHeight = Npc.OverHat,
            },
        ],
    };

    protected override void AddManagers()
    {
        Counter("collectedEasterEvent");
        isometry.Add<EasterMiniGameManager>();
    }

    protected override IEnumerator Furnished()
    {
        Marker.Arrow.Put(isoEngine.getIsoObject(StatueID), at: new(-0.63f, 7.77f), "Arrow1");
        yield break;
    }
}
