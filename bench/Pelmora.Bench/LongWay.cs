/*
 * Times AStar.findPath on a grid of 216,225 cells, asking for the same way in each frame, once the
 * cells and obstacles are set.
 */
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>A way across the largest place, around forty obstacles.</summary>
internal static class LongWay
{
    private const int Side = 465;

    public static void Run()
    {
        var place = new SceneObject("isometry");
        IsoEngine engine = place.Add<IsoEngine>();
        engine.cellSize = 7;
        engine.SetGrid(Side, Side);
        engine.setWalkableRange(0, 0, Side - 1, Side - 1, true);
        for (int i = 0; i < 40; i++)
        {
            // Obstacle 5 starts at (85, 325). None reaches below 20 or beyond x = 451, so the
            // start (0, 0) and the goal (464, 300) stay free.
            int x = 20 + (i * 97 % 420);
            int y = 20 + (i * 61 % 420);
            engine.setWalkableRange(x, y, x + 12, y + 9, false);
        }

        AStar finder = place.Add<AStar>();
        Console.WriteLine($"A way across {Side} x {Side} cells");
        Meter.Frames("  finding it", null, () => finder.findPath(0, 0, Side - 1, 300), null);
        World.Reset();
    }
}
