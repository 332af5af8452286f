/*
 * Holds the plan and the furniture that City and CityNight share, so a change here reaches both. A
 * subclass copies Streets using "with", adds its pictures, batches and characters, and takes
 * PavementCafe, Stalls and Witch as they are or relit. It must also put Railing into a batch,
 * because Furnished looks that piece up by RailingName to shift it.
 */
using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>What the city has by day and by night: its streets, the pavement cafe, the witch's stall and the toy machines.</summary>
public abstract class CityBlock : LocationScene
{
    /// <summary>The railing belongs a little off the grid.</summary>
    private static readonly Vector3 railingPlace = new(7.09f, -14.4412f, 0);

    /// <summary>
    /// Steps(93, 118) builds a slanted edge from columns one cell wide: y = 93 opens x 155 from 93
    /// to 120, and y = 118 opens x 180 from 118 to 120. The closed range lies inside the first open
    /// one, so keep it behind that one.
    /// </summary>
    protected static LocationPlan Streets => new()
    {
        BackgroundProgress = 0.3,
        View = new(12.68043f, 7.482666f),
        Origin = new(12.667f, 18.89f),
        Grid = (228, 242),
        Ground =
        [
            Open(48, 49, 87, 88), Open(88, 50, 97, 59), Open(89, 60, 98, 61), Open(91, 62, 99, 62), Open(91, 63, 99, 65),
            Open(91, 66, 100, 66), Open(92, 67, 100, 67), Open(94, 68, 102, 71), Open(95, 72, 103, 72), Open(96, 73, 105, 76),
            Open(97, 77, 105, 77), Open(99, 78, 107, 81), Open(100, 82, 108, 82), Open(101, 83, 110, 86), Open(102, 87, 110, 87),
            Open(104, 88, 113, 91), Open(105, 92, 113, 92), Open(107, 93, 115, 96), Open(108, 97, 116, 97), Open(109, 98, 118, 100),
            Open(110, 101, 118, 101), Open(112, 102, 120, 105), Open(113, 106, 121, 106), Open(114, 107, 123, 110),
            Open(115, 111, 123, 111), Open(117, 112, 126, 115), Open(118, 116, 127, 117), Open(117, 118, 129, 118), Open(90, 8, 97, 49),
            Open(0, 119, 228, 242), Open(130, 0, 154, 119), Open(118, 0, 130, 69),
            .. Steps(93, 118).Select(y => Open(y + 62, y, y + 62, 120)),

            // The terrace's edge, behind the roofs of the two low shops.
            Closed(48, 85, 87, 88),
        ],
    };

    /// <summary>
    /// Steps(0, 60, 30) gives 0, 30 and 60, so the first three tables stand at x 89, 119 and 149.
    /// The offset also ends the ID: with a step of 20, StoolCity1_120 would appear twice, once from
    /// 1 and 20 and once from 12 and 0.
    /// </summary>
    protected static Placement[] PavementCafe =>
    [
        .. Steps(0, 60, 30).Select(v => Usable("Stool", "StoolCity1", $"StoolCity1_1{v}", 87 + v, 183)),
        .. Steps(0, 60, 30).Select(v => Usable("Stool", "StoolCity1", $"StoolCity1_2{v}", 94 + v, 178, Turned)),
        .. Steps(0, 60, 30).Select(v => Solid("Half_Table", "Half_TableCity1", $"Half_TableCity1_1{v}", 89 + v, 179)),
        .. Steps(0, 30, 30).Select(v => Usable("Stool", "StoolCity1", $"StoolCity1_12{v}", 104 + v, 196)),
        .. Steps(0, 30, 30).Select(v => Usable("Stool", "StoolCity1", $"StoolCity1_22{v}", 110 + v, 190, Turned)),
        .. Steps(0, 30, 30).Select(v => Solid("Half_Table", "Half_TableCity1", $"Half_TableCity1_2{v}", 105 + v, 191)),
    ];

    protected static Placement[] Stalls =>
    [
        Solid("Cupboard", "CupboardCity3", "CupboardCity3_1", 70, 171),
        Solid("Cupboard", "CupboardCity4", "CupboardCity4_1", 31, 131, Turned),
        Solid("Cupboard", "CupboardCity4", "CupboardCity4_3", 131, 61),
        Solid("Half_Table", "Half_TableCity2", "Half_TableCity2_1", 83, 123, Turned),
        Usable("ToyMachineGold", "ToyMachineGold", "ToyMachineGold", 105, 119, Turned),
        Usable("ToyMachineDiamonds", "ToyMachineDiamonds", "ToyMachineDiamonds", 111, 119, Turned),
    ];

    protected static Npc Witch => new("WitchMarket", "NPC", 91, 124,
        "Skin GenM_GenF_Skin1, Hair GenF_HairW1, Eye GenM_GenF_EyesW1, Eyebrows GenM_GenF_EyebrowsW1, Blush GenM_GenF_RougeB1, " +
        "SelfTop GenF_DressW1, Mouth GenM_GenF_MouthW1, Hat GenM_GenF_HatW1")
    {
        Orientation = Turned, Arrow = "Arrow1",
    };

    /// <summary>
    /// One name is both picture and ID, which lets Furnished find the piece.
    /// </summary>
    protected Placement Railing => Ornament("Partition", RailingName, RailingName, 181, 110);

    protected abstract string RailingName { get; }

    protected override IEnumerator Furnished()
    {
        // Nothing happens if the railing is not on the grid.
        isoEngine.getIsoObject(RailingName)?.LocalPosition = railingPlace;
        // Makes this an iterator: the railing moves when the routine runs, not at the call.
        yield break;
    }
}
