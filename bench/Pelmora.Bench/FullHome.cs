/*
 * Loads the running game's home with furniture and guests, and measures it first without drawing
 * and then in whole frames. Run adds pieces through the ground's own routine, writes the guests
 * into the game's location data, and lets initPetsAndUsers bring them in while the visitor plays
 * on. Walk then gives a new goal to each guest who has stopped. It needs a visitor whose game is
 * already in a place with an IsoEngine.
 */
using Pelmora.Artwork.People;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>The player's home filled up to three hundred pieces, with twenty people who never stop walking.</summary>
internal static class FullHome
{
    private const int Pieces = 300;
    private const int People = 20;
    private static readonly string[] kinds = ["Vase", "Lamp", "Stool", "Nightstand"];

    public static void Run(GameLoop loop, Visitor visitor)
    {
        IsoEngine ground = GameManager.instance.isoEngine!;
        var random = new Random(1);
        // Starts at the number of pieces already there, so the home is filled up to 300 and not by
        // 300; a home that has as many gets none.
        for (int i = ground.getIsoParemetersList().Count(static p => p.isoTag is not ("Player" or "Pet")); i < Pieces; i++)
        {
            // Along the walls and in the yard, so that there is room to walk.
            string kind = kinds[i % kinds.Length];
            (int x, int y) = i % 2 == 0 ? (random.Next(2, 90), random.Next(3, 16)) : (random.Next(73, 90), random.Next(3, 80));
            // Number 13 becomes "Lamp4" with the id "piece13": 13 % 4 picks the kind and 1 + 13 %
            // 5 the variant.
            ground.StartRoutine(ground.addFurnitureIsoWithPosPoints(kind + (1 + (i % 5)), kind, "piece" + i, new(x, y, 0), 1, true, true));
        }

        // One fewer than People, as the player is the twentieth.
        string[] guests = [.. Enumerable.Range(1, People - 1).Select(static i => "guest" + i)];
        Json present = GameManager.initializationData["locationData"];
        foreach ((int i, string guest) in guests.Index())
        {
            Json look = Json.Object();
            foreach ((string category, string item) in Wardrobe.Outfit(Wardrobe.Women, i))
            {
                look[category] = Json.Array([item, "0"]);
            }

            (present["id"][guest], present["localRoom"][guest], present["look"][guest]) = (1, 0, look.Write());
            present["position"][guest] = new Json { { "x", 25 + i }, { "y", 45 } };
        }

        Routine arriving = ground.StartRoutine(LocationDataManager.instance!.initPetsAndUsers());
        // The routine only advances while frames are played, so waiting for it means playing on,
        // five seconds at a time.
        while (!arriving.IsDone)
        {
            visitor.Play(5);
        }

        void Walk()
        {
            visitor.KeepWalking();
            foreach (string guest in guests)
            {
                // A guest still on the way keeps the old goal; a new way is sought only when no
                // tween runs under that id.
                if (!Tweens.IsRunning(guest))
                {
                    Moving.instance!.moveToPoint(guest, random.Next(10, 66), random.Next(20, 66));
                }
            }
        }

        ILookup<bool, IsoParameters> there = ground.getIsoParemetersList().ToLookup(static p => p.isoTag is "Player" or "Pet");
        Console.WriteLine($"A full home: {there[false].Count()} pieces, {there[true].Count()} people and pets");
        Meter.Frames("  ways, walks and depth order", null, () =>
        {
            Walk();
            Frame.Step(1 / 30.0);
        }, null);
        Meter.Frames("  whole frames", loop.WaitForFrame + (Action)Walk, loop.RunFrame, null);
        Console.WriteLine($"  {Renderer.Batch!.DrawnQuads} quads in {Renderer.Batch.DrawCalls} draw calls");
    }
}
