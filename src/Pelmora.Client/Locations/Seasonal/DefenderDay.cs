using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The holiday market: a roofed row of stalls, sofas round three tables, and a merchant with a task.</summary>
public sealed class DefenderDay : LocationScene
{
    protected override LocationPlan Plan => new()
    {
        Background = Decoration.SixPieces("Defender"),
        View = new(9.562668f, 6.314666f),
        Origin = new(12.73f, 10.43f),
        Grid = (200, 200),
        Ground = [Open(0, 22, 140, 162), Open(9, 0, 140, 21)],
        Furniture =
        [
            new(Progress: 0.3,
            [
                Solid("BigCupboard", "BigCupboard1019", "BigCupboard1019_1", 0, 41),
                Solid("Half_Table", "G_Half_Table103", "G_Half_Table103_1", 65, 41),
                Solid("Half_Table", "G_Half_Table103", "G_Half_Table103_2", 80, 61),
                Solid("Half_Table", "G_Half_Table103", "G_Half_Table103_3", 97, 41),
            ]),
            new(Progress: 0.4,
            [
                Usable("Sofa", "N_Sofa104", "N_Sofa104_1", 57, 38),
                Usable("Sofa", "N_Sofa104", "N_Sofa104_2", 62, 33, Turned),
                Usable("Sofa", "N_Sofa104", "N_Sofa104_3", 72, 58),
                Usable("Sofa", "N_Sofa104", "N_Sofa104_4", 77, 53, Turned),
                Usable("Sofa", "N_Sofa104", "N_Sofa104_5", 89, 38),
                Usable("Sofa", "N_Sofa104", "N_Sofa104_6", 94, 32, Turned),
                .. Steps(0, 5).SelectMany(i => new[]
                {
                    Solid("Cupboard", "Cupboard1014", $"Cupboard1014_{i}", 11 + (20 * i), 22),
                    Solid("Cupboard", "Cupboard1014", $"Cupboard1014_2_{i}", 11 + (20 * i), 7),
                }),
            ]),
        ],
        Decorations =
        [
            Roof("RoofDefender", new(11.21f, 10.11f), order: 0),
            Roof("RoofDefender", new(13.918f, 8.77f), order: 1),
            Roof("RoofDefender", new(16.665f, 7.413f), order: 2),
            Roof("RoofDefender", new(19.414f, 6.057f), order: 3),
            Roof("SideRoofDefender", new(22.077f, 5.938f), order: 4),
        ],
        Characters =
        [
            new("EventQuestNPC", "EventQuestNPC", 11, 47,
                "Hair GenF_Hair1077, Hat GenM_GenF_Hat1021, Eye GenM_GenF_Eye1037, Eyebrows GenM_GenF_Eyebrows1021, "
                + "Mouth GenM_GenF_Mouth15, SelfTop GenF_SelfTop1030, Shoes GenM_GenF_ShoesN1003, Skin GenM_GenF_Skin1")
            {
                Arrow = "Arrow.pngNY", ArrowHeight = Npc.OverHat, Blocks = Closed(6, 42, 16, 52),
            },
        ],
    };

    protected override IEnumerator Populate() => Population();

    /// <summary>People walk under the roofs.</summary>
    private static Decoration Roof(string name, Vector2 at, int order) =>
        new(name, name, name + "Atlas", name + ".png", at) { Layer = Decoration.Overhead, Order = order };
}
