using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The shore with its two piers for fishing, the fisher's shop and the hosts of the card game and of match three.</summary>
public sealed class Beach : LocationScene
{
    /// <summary>The mascot teaches match three, and is the bot that one plays against.</summary>
    internal static readonly Npc Lumko = new("MatchThreeNPC", "NPC", 4, 79,
        "Skin GenM_GenF_Skin1, Hat GenM_GenF_Hat1063, Hair GenF_HairC1, Shoes GenM_GenF_Shoes1055, Pants GenM_GenF_Pants1055, " +
        "Top GenM_GenF_Top1078, Eyebrows GenM_GenF_EyebrowsC1, Eye GenM_GenF_EyesC1, Mouth GenM_GenF_MouthC1")
    {
        Arrow = "MatchThreeNPCArrow",
    };

    private static readonly (int X, int Y, int Orientation)[] fishingPlaces =
    [
        (78, 113, 1), (86, 113, 1), (94, 113, 1), (101, 109, Turned), (101, 103, Turned),
        (78, 48, 1), (86, 48, 1), (94, 48, 1), (101, 44, Turned), (101, 38, Turned),
    ];

    /// <summary>The arm of the sea between the piers, which is not for swimming.</summary>
    private static readonly CellRange[] lagoon =
        [Closed(44, 64, 76, 77), Closed(47, 59, 76, 81), Closed(51, 56, 62, 58), Closed(51, 82, 69, 87)];

    protected override LocationPlan Plan => new()
    {
        Background = Decoration.Halves("Beach"),
        BackgroundProgress = 0.5,

        // Far enough to the left for the host of the card game to stand clear of the way home.
        View = new(12.4f, 8.69f),
        Origin = new(17.11f, 13.71f),
        Grid = (106, 200),
        Ground = [Open(7, 56, 12, 200), Open(13, 0, 76, 200), Open(77, 101, 105, 117), Open(77, 36, 105, 52), .. lagoon],
        Furniture =
        [
            new(Progress: 0.5, [.. fishingPlaces.SelectMany(FishingPlace)]),
            new(Progress: 0.8, [Solid("Cupboard", "CupboardBeach", "CupboardBeach", 1, 90)]),
        ],
        Characters =
        [
            new("FindTwoNPC", "NPC", 0, 92,
                "Skin GenM_GenF_Skin1, Hair GenF_HairB1, Eye GenM_GenF_EyesB1, Eyebrows GenM_GenF_EyebrowsB1, " +
                "Blush GenM_GenF_RougeB1, Top GenF_TopB1, Pants GenF_PantsB1, Mouth GenM_GenF_Mouth15")
            {
                Arrow = "Arrow1",
            },
            new("FisherNPC", "NPC", 0, 116,
                "Skin GenM_GenF_Skin1, Hair GenM_HairB1, Eye GenM_GenF_EyesB2, Eyebrows GenM_GenF_EyebrowsB2, Mask GenM_GenF_MaskB1, " +
                "Top GenM_TopB1, Pants GenM_PantsB1")
            {
                Arrow = "Arrow2",
            },
            Lumko,
        ],
    };

    protected override void AddManagers()
    {
        base.AddManagers();
        isometry.Add<LookTest>();
    }

    private static Placement[] FishingPlace((int X, int Y, int Orientation) place, int index) =>
    [
        Hotspot("FishingPlace", "FishingPlace1", $"FishingPlace_ID{index + 1}", place.X, place.Y, place.Orientation, z: -1),
        Hotspot("FishingPlace", "FishingPlaceClick", $"FishingPlaceClick_ID{index + 1}", place.X, place.Y, z: -1),
    ];
}
