using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>
/// The chalet, whose decorations are mended one after the other. Each visit scatters the things that the next repair needs;
/// <see cref="EventInteractiveManager"/> collects them.
/// </summary>
public sealed class NewYear : SoloScene
{
    /// <summary>The kind of all that stands only here.</summary>
    internal const string Kind = "NYInteractive";

    internal const string ShopCupboard = "Cupboard1011";

    private const int MostDraws = 50;

    private static readonly Marker sparkle = new("ShineIcon", "Shine", Layer: "Pieces", Scale: 1, Framerate: 12) { TakesTaps = true };
    private static readonly Marker repairMark = new("RepairIcon", "Repair", Layer: "Pieces", Scale: 1, Framerate: 2) { TakesTaps = true };

    /// <summary>What each repair is done on.</summary>
    private static readonly string[] turns =
        ["LoungerRepair", "TrainRepair", "BigTableRepair", "SnowmanRepair", "SnowmanHalf", "DeerRepair",
         "WebRepair", "GarlandRepair", "TreeRepair"];

    /// <summary>The repairs done when the visit began.</summary>
    private readonly int repairs = Counter("collectedNYEvent");

    protected override GridPoint Entrance => new(60, 45);

    protected override LocationPlan Plan => new()
    {
        Background = Tiles("NewYear", "NY", 7.049f, 0),
        Size = new(2048, 1411),
        View = new(8.791441f, 9.020105f),
        Origin = new(7.46f, 13.85f),
        Grid = (175, 102),
        Ground =
        [
            Open(0, 0, 104, 102), Closed(0, 74, 39, 101), Closed(42, 0, 67, 24), Open(108, 22, 157, 88), Open(105, 44, 108, 54),
            Closed(75, 0, 76, 43), Closed(76, 55, 77, 101), Closed(57, 60, 75, 61), Closed(41, 60, 52, 61), Closed(40, 30, 41, 50),
            Closed(40, 55, 41, 101), Closed(40, 0, 41, 25), Closed(0, 33, 39, 34), Closed(67, 0, 70, 24),
        ],
        Furniture = [new(Progress: 0.4, [.. Decorations(repairs), .. Fittings]), new(Progress: 0.5, Fences)],
        Characters =
        [
            new("EventExchangeNPC", "NPC", 66, 28,
                "Hat GenM_GenF_Hat1055, Hair GenM_Hair1121, Eye GenM_GenF_Eye1035, Top GenM_GenF_Top1069, Mouth GenM_GenF_Mouth38, "
                + "Pants GenM_GenF_Pants1045, Shoes GenM_GenF_Shoes1052, Eyebrows GenM_GenF_Eyebrows1008, Skin GenM_GenF_Skin1")
            {
                Orientation = Turned, Arrow = "ArrowExchange", ArrowHeight = Npc.OverHat,
            },
        ],
    };

    /// <summary>What is broken until a repair, and what stands in its place from then on. Null after the last one.</summary>
    internal static (string Broken, Placement Mended)? Repair(int number) => number < turns.Length
        ? (turns[number], Decorations(number + 1).Except(Decorations(number)).Single())
        : null;

    private static Placement[] Fittings =>
    [
        .. Steps(0, 2).Select(i => Solid("Full_Table", "Full_Table1012", $"Full_Table1012ID{i + 1}", 57, 65 + (12 * i))),
        .. Steps(0, 2).Select(i => Solid("Stool", "Stool1012", $"Stool1012ID_{i}", 13, 54 + (6 * i))),
        Solid("Stool", "Stool1012", "Stool1012ID_3", 19, 48, Turned),
        Solid("BigCupboard", "BigCupboard1015", "BigCupboard1015ID1", 17, 35, Turned),
        Solid("Cupboard", "Cupboard1007", "Cupboard1007ID1", 42, 62),
        Solid("Cupboard", "Cupboard1007", "Cupboard1007ID2", 42, 73),
        Solid("Cupboard", "Cupboard1007", "Cupboard1007ID3", 42, 85),
        Solid("Cupboard", "Cupboard1007", "Cupboard1007ID4", 42, 99),
        Solid("Cupboard", "Cupboard1007", "Cupboard1007ID5", 74, 62),
        Solid("Cupboard", "Cupboard1007", "Cupboard1007ID6", 74, 99),
        Solid("Full_Table", "Full_Table1013", "Full_Table1013", 14, 15, Turned),
        Solid("Bollard", "BollardMaiden1", "BollardMaiden1ID1", 0, 0, Turned),
        Solid("Bollard", "BollardMaiden1", "BollardMaiden1ID2", 5, 0, Turned),
        Solid("KitchenSink", "KitchenSinkMaiden1", "KitchenSinkMaiden1ID1", 10, 0, Turned),
        Solid("KitchenSink", "KitchenSinkMaiden1", "KitchenSinkMaiden1ID2", 15, 0, Turned),
        Solid("Bollard", "BollardMaiden1", "BollardMaiden1ID3", 20, 0, Turned),
        Solid("Stove", "Stove5", "Stove5ID1", 25, 0, Turned),
        Solid("Stove", "Stove5", "Stove5ID2", 30, 0, Turned),
        Solid("Bollard", "BollardMaiden1", "BollardMaiden1ID4", 35, 0, Turned),
        Solid("Chair", "G_Chair38", "G_Chair38", 12, 41),
        Usable("Cupboard", ShopCupboard, ShopCupboard, 56, 28),
    ];

    private static Placement[] Fences =>
    [
        .. Steps(0, 5).Select(k => Solid(Kind, "Fence", $"FenceID1_{k}", 104, (5 * k) + 3)),
        Solid(Kind, "Pillar", "PillarID1", 103, 0),
        Solid(Kind, "Pillar", "PillarID2", 103, 34),
        .. Steps(0, 6).Select(k => Solid(Kind, "Fence", $"FenceID2_{k}", 104, (5 * k) + 63)),
        Solid(Kind, "Pillar", "PillarID3", 103, 59),
        Solid(Kind, "Pillar", "PillarID4", 103, 99),
        Ornament(Kind, "Garland", "GarlandID1", 98, 75, z: 3),
        .. Steps(0, 4).Select(k => Solid(Kind, "Fence", $"FenceID3_{k}", (5 * k) + 78, 100, Turned)),
    ];

    private static Placement[] Decorations(int repairs)
    {
        return
        [
            Mendable("Lounger", 35, 35, Turned),
            Mendable("Train", 55, 65, z: 3) with { Blocks = false },
            Mendable("BigTable", 18, 54),
            Mendable("Snowman", 131, 37, Turned),
            Mendable("Deer", 117, 35),
            Mendable("Web", 42, 43),
            Mendable("Garland", 98, 12, z: 3) with { Blocks = false },
            Mendable("Tree", 5, 40, z: 3),
        ];

        // In the form that its next repair finds it in, or whole when none is to come.
        Placement Mendable(string name, int x, int y, int orientation = 1, int z = 0) =>
            turns.Skip(repairs).FirstOrDefault(form => form.StartsWith(name, StringComparison.Ordinal)) is { } broken
                ? Usable(Kind, broken, broken, x, y, orientation, z)
                : Solid(Kind, name, name, x, y, orientation, z);
    }

    /// <summary>True once nothing is left to mend, whatever the number was when the visit began.</summary>
    internal static bool IsWhole => Counter("collectedNYEvent") >= turns.Length;

    protected override void AddManagers()
    {
        EventInteractiveManager.currentRecipe = repairs;
        isometry.Add<EventInteractiveManager>();
    }

    protected override IEnumerator BuildScenery() => AssetsManager.instance.parallelLoad(
    [
        RepairRecipe.Load(),
        AssetsManager.instance.LoadSheet(sparkle.Sheet, "//EventsInteractive//" + sparkle.Sheet),
        AssetsManager.instance.LoadSheet(repairMark.Sheet, "//EventsInteractive//" + repairMark.Sheet),
    ]);

    protected override IEnumerator Furnished()
    {
        (Marker.Arrow with { Framerate = 24 }).Put(isoEngine.getIsoObject(ShopCupboard), at: new(-0.27f, 1.32f), "Arrow.pngNY");
        Reach(0.8);
        string[] items = RepairRecipe.Find(repairs)?.ToCollect ?? [];
        yield return Furnish(items.Select(Scatter));
        foreach (string item in items)
        {
            sparkle.Put(isoEngine.getIsoObject(item), at: new(-0.64f, -1.07f));
        }

        if (items.Length > 0 && turns.ElementAtOrDefault(repairs) is { } broken)
        {
            repairMark.Put(isoEngine.getIsoObject(broken), at: new(-0.64f, 0.18f));
        }
    }

    protected override void Opened()
    {
        base.Opened();
        this.OnData("successedGetEventValute", _ =>
        {
            if (IsWhole)
            {
                Notices.Show("ChaletIsWhole");
            }
        });
    }

    private Placement Scatter(string item)
    {
        Random dice = Chance.Looks;
        GridPoint spot = default;
        for (int draw = 0; draw < MostDraws; draw++)
        {
            spot = new GridPoint(dice.Next(8, 175), dice.Next(8, 95));
            if (HasRoom(spot) && !IsCovered(spot))
            {
                break;
            }
        }

        return Usable(Kind, item, item, spot.X, spot.Y, dice.Next(2) == 0 ? 1 : Turned);
    }

    /// <summary>All is free round it, and the player won't arrive shut in by it.</summary>
    private bool HasRoom(GridPoint spot) => !Open(spot.X, spot.Y, spot.X + 4, spot.Y + 4).Contains(Entrance.X, Entrance.Y)
        && Steps(-1, 15).All(dx => Steps(-1, 15).All(dy => isoEngine.isWalkable(spot.X + dx, spot.Y + dy)));

    /// <summary>The broken garland would take the taps that are meant for a thing on the veranda behind it.</summary>
    private bool IsCovered(GridPoint spot) =>
        Picking.At(isoEngine.pointToPixelsWorldUnits(new Vector3(spot.X, spot.Y, 0)).AsVector2()).Count > 0;
}
