/*
 * Sets up the promenade mostly as data: Plan hands the base scene the ground, the furniture and
 * one character, whose presence hangs on HasMerchant. The fireflies aren't in the plan, because
 * they need a sheet of their own. BuildScenery loads it, puts them on the isometric grid and lets
 * the juggler run their frames.
 */
using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>A long promenade with lanterns, fountains, benches and fireflies. A merchant comes by in February.</summary>
public sealed class Alley : LocationScene
{
    private static readonly GridPoint[] fireflies = [new(206, 115), new(76, 124), new(88, 92)];

    /// <summary>
    /// Steps includes its end, so lanterns stand at x 19, 31 and on to 235. The fountains come in
    /// four groups of three: 57, 67, 77, then 102, 112, 122, and so on up to 212.
    /// </summary>
    protected override LocationPlan Plan => new()
    {
        Background = Decoration.SixPieces("Alley"),
        View = new(11.67f, 5.23f),
        Origin = new(12.567f, 20),
        Grid = (238, 238),
        Ground =
        [
            Open(22, 132, 238, 183), Open(126, 72, 140, 88), Open(123, 65, 133, 70), Open(134, 67, 138, 71), Open(131, 91, 134, 91),
            Open(129, 89, 133, 89), Open(130, 90, 133, 90), Open(130, 92, 134, 93), Open(130, 94, 135, 131), Closed(130, 90, 130, 93),
            Open(190, 96, 235, 123), Open(199, 123, 235, 131),
        ],
        Furniture =
        [
            new(Progress: 0.3,
            [
                .. Steps(19, 235, 12).Select(x => Solid("Lantern", "Lantern3", $"{x}_133", x, 133)),
                .. from first in Steps(57, 192, 45)
                   from x in Steps(first, first + 20, 10)
                   select Ornament("Fountain", "Fountain1", $"{x}_151", x, 151),
            ]),
            new(Progress: 0.4,
                [.. Steps(19, 219, 20).Select(x => Usable("BenchSummerFest", "BenchSummerFest", $"{x}_137", x, 137, Turned))]),
        ],
        Characters =
        [
            new("EventQuestNPC", "EventQuestNPC", 151, 147,
                "Hair GenM_Hair1167, Eye GenM_GenF_Eye1077, Hat GenM_GenF_Hat1099, Eyebrows GenM_GenF_EyebrowsM3, " +
                "Mouth GenM_GenF_Mouth15, Top GenM_Top1084, Pants GenM_Pants1077, Shoes GenM_GenF_Shoes1091, Skin GenM_GenF_Skin1, " +
                "Neck GenM_GenF_Neck1037")
            {
                Orientation = Turned, Blocks = Closed(151, 147, 161, 157), When = HasMerchant,
            },
        ],
    };

    protected override IEnumerator BuildScenery()
    {
        yield return AssetsManager.instance.LoadSheet("Firefly", "//Animated//Firefly");
        // If the sheet couldn't be had, the scene goes on without fireflies.
        if (Shared.Sheet("Firefly") is not { } atlas)
        {
            yield break;
        }

        foreach ((int index, GridPoint cell) in fireflies.Index())
        {
            // The index starts at 0 and the names at 1, so the cell (206, 115) gets FireflyID1.
            string id = $"FireflyID{index + 1}";
            SpriteRenderer glow = new SceneObject(id, isometry).Add<SpriteRenderer>();
            glow.Sprite = atlas["Firefly.png"];
            // The engine has to know the ID first, since setPositionPoint finds the object by it.
            isoEngine.addIso("Firefly", "Firefly", id, glow.Object);
            isoEngine.setPositionPoint(id, cell.X, cell.Y, 0);
            Juggler.instance.add(new JugglerData(glow, atlas, "Firefly.png", framerate: 16, id: ""));
        }
    }

    /// <summary>
    /// A day in Merchant is enough by itself. A day in MerchantWithQuest also needs a filled
    /// "EventQuests" in the state; a missing or empty one counts as no.
    /// </summary>
    private static bool HasMerchant(DateOnly day) => Season.Merchant.IsOn(day)
        || (Season.MerchantWithQuest.IsOn(day) && State.Find("EventQuests") is { Count: > 0 });
}
