/*
 * Builds the water park from three sources: the plan below, the tiles, lawn and pool of
 * AquaparkFloor, and the composites of AquaparkBuildings. BuildScenery starts the floor, the pool
 * and all buildings side by side and reports progress while it waits for them. Furnished needs
 * both the buildings and the plan's furniture in place, as it orders the former and marks some of
 * the latter with arrows. All of them count from the same origin, which keeps floor, pool and
 * things in line.
 */
using static Pelmora.Client.CellRange;
using static Pelmora.Client.Placement;

namespace Pelmora.Client;

/// <summary>The water park: a pool to swim in, slides, sunbeds, and the swimwear shop among the changing rooms.</summary>
public sealed class Aquapark : LocationScene
{
    /// <summary>
    /// Shared by the plan, the lawn, the floor's grid and the pool. A different value in just one
    /// of them would shift that layer against the others.
    /// </summary>
    private static readonly Vector2 origin = new(20.48f, 36);
    /// <summary>
    /// The plan takes it as it is; for the floor it is divided by the cell size, as tiles are
    /// compared with it in world units.
    /// </summary>
    private static readonly Vector2 size = new(4096, 2560);

    /// <summary>
    /// The first range opens the whole grid, and the closed ones then take out what can't be walked
    /// on. The furniture's progress starts at 0.8, just where BuildScenery ends, so the two must be
    /// changed together. Each table has a stool 5 cells above its y and a turned one 6 below: the
    /// table at (380, 245) has them at 250 and 239.
    /// </summary>
    protected override LocationPlan Plan => new()
    {
        BackgroundProgress = 0.025,
        Size = size,
        View = new(17.43f, 13.13f),
        Origin = origin,
        Grid = (465, 465),
        Ground =
        [
            Open(0, 0, 465, 465), Closed(217, 200, 293, 221), Closed(262, 120, 302, 200), Closed(262, 222, 293, 231),
            Closed(230, 222, 244, 237), Closed(127, 257, 155, 293), Closed(180, 252, 214, 289), Closed(193, 110, 240, 145),
            Closed(335, 180, 371, 275), Closed(371, 180, 407, 228), Closed(124, 184, 131, 214), Closed(131, 184, 156, 184),
            Closed(131, 214, 156, 214), Closed(156, 205, 156, 214), Closed(156, 184, 156, 194), Closed(116, 115, 151, 163),
            Closed(221, 222, 230, 236), Closed(211, 179, 215, 216),
        ],
        Decorations = AquaparkFloor.Lawn(origin),
        Furniture =
        [
            new(Progress: 0.8,
            [
                Solid("Aquapark", "Bush1", "Bush1_ID1", 155, 305),
                Hotspot("SpecialActionLocation", "SpecialActionLocationAquaPark", "AquaParkSlide2", 238, 212, z: 80),
                Hotspot("SpecialActionLocation", "SpecialActionLocationAquaPark", "AquaParkSlide1_1", 155, 257, z: 55),
                Hotspot("SpecialActionLocation", "SpecialActionLocationAquaPark", "AquaParkSlide1_2", 155, 267, z: 55),
                Hotspot("SpecialActionLocation", "SpecialActionLocationAquaPark", "AquaParkSlide1_3", 155, 277, z: 55),
                Hotspot("SpecialActionLocation", "SpecialActionLocationAquaPark", "AquaParkSlide1_4", 155, 287, z: 55),
                Solid("Cupboard", "Cupboard1030", "Cupboard1030_ID1", 132, 185),
                Solid("Cupboard", "Cupboard1031", "Cupboard1031_ID1", 132, 189),
                Solid("Cupboard", "Cupboard1032", "Cupboard1032_ID1", 132, 193),
                Solid("Cupboard", "Cupboard1033", "Cupboard1033_ID1", 132, 197),
                Solid("Cupboard", "Cupboard1030", "Cupboard1030_ID2", 132, 201),
                Solid("Cupboard", "Cupboard1031", "Cupboard1031_ID2", 132, 205),
                Solid("Cupboard", "Cupboard1032", "Cupboard1032_ID2", 132, 209),
                Solid("Nightstand", "Nightstand13", "Nightstand13_ID1", 141, 190, Turned),
                Solid("Nightstand", "Nightstand13", "Nightstand13_ID2", 146, 190, Turned),
            ]),
            new(Progress: 0.825,
            [
                Usable("Bed", "Bed1005", "Bed1005_ID1", 193, 330, Turned),
                Usable("Bed", "Bed1005", "Bed1005_ID2", 193, 322, Turned),
                Usable("Bed", "Bed1005", "Bed1005_ID3", 193, 314, Turned),
                Usable("Bed", "Bed1005", "Bed1005_ID4", 193, 306, Turned),
                Usable("Bed", "Bed1005", "Bed1005_ID5", 310, 285, Turned),
                Usable("Bed", "Bed1005", "Bed1005_ID6", 310, 293, Turned),
                Usable("Bed", "Bed1005", "Bed1005_ID7", 310, 301, Turned),
                Usable("Bed", "Bed1005", "Bed1005_ID8", 310, 309, Turned),
                Usable("Bed", "Bed1005", "Bed1005_ID9", 310, 317, Turned),
                Usable("Bed", "Bed1005", "Bed1005_ID10", 310, 325, Turned),
                Solid("Half_Table", "Half_TableMaiden2", "Half_TableMaiden2_ID1", 380, 245),
                Solid("Half_Table", "Half_TableMaiden2", "Half_TableMaiden2_ID2", 400, 240),
                Solid("Half_Table", "Half_TableMaiden2", "Half_TableMaiden2_ID3", 395, 260),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_ID1", 380, 250),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_ID2", 380, 239, Turned),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_ID3", 395, 265),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_ID4", 395, 254, Turned),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_ID5", 400, 245),
                Usable("Stool", "StoolMaiden1", "StoolMaiden1_ID6", 400, 234, Turned),
            ]),
        ],
        Characters =
        [
            new("AquaParkNPC", "NPCShop", 145, 189,
                "Hair GenF_Hair461, Eye GenM_GenF_Eye215, SwimsuitFull GenM_GenF_SwimsuitFull2, Mouth GenM_GenF_Mouth15, " +
                "Blush GenM_GenF_Blush4, Eyebrows GenM_GenF_Eyebrows1019, Skin GenM_GenF_Skin1")
            {
                IsoTag = "NPC", Orientation = Turned,
            },
        ],
    };

    protected override void AddManagers()
    {
        base.AddManagers();
        // Added after the base's managers, on the object that carries the isometric scene.
        isometry.Add<Swimmers>();
    }

    protected override IEnumerator BuildScenery()
    {
        // The tiles get an engine of their own, so that they stay out of the depth order of
        // furniture and people.
        IsoEngine floor = AddGrid("isometryFloor", "Floor", origin, columns: 10, rows: 10);
        // Each routine starts as the array is filled, so the loads overlap instead of queueing.
        // With the floor, the pool and twelve buildings there are 14.
        Routine[] works =
        [
            StartRoutine(AquaparkFloor.Lay(floor, size / GameManager.cellSize)),
            StartRoutine(Show(AquaparkFloor.Pool(origin))),
            .. AquaparkBuildings.All.Select(building => StartRoutine(building.Build(isoEngine))),
        ];
        foreach ((int index, Routine work) in works.Index())
        {
            // Waits in the order of the array: work that is done early counts only when its turn
            // comes.
            yield return work;
            // With 14 works the first brings the progress to about 0.057 and the last to exactly
            // 0.8.
            Reach(0.8 * (index + 1) / works.Length);
        }
    }

    protected override IEnumerator Furnished()
    {
        // The IDs are read from the same list that was built, so a new building is included
        // without a change here.
        isoEngine.PutFirst(AquaparkBuildings.All.Select(building => building.ID));

        // The starts lie under the slides' own pictures.
        foreach (IsoParameters start in isoEngine.getIsoParemetersList().Where(thing => thing.isoTag == "SpecialActionLocation"))
        {
            // The tag is the first argument of the plan's five hotspots, so each slide start gets
            // one arrow, named after its ID, such as "AquaParkSlide2Arrow".
            Marker.Arrow.Put(start.Object, at: new(-0.63f, -0.4f), start.isoID + "Arrow");
        }

        // Nothing is waited for here; the statement only makes the method an iterator, as its
        // return type demands.
        yield break;
    }
}
