using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>Goes round all public places: what a journey takes, what a frame costs there with ten people walking, and what stays held.</summary>
internal static class Tour
{
    private const int Walkers = 10;
    private const int Stroll = 14;

    private static readonly Random random = new(1);

    public static void Run(GameLoop loop, Visitor visitor, int rounds)
    {
        string[] places = Locations.PlacesOn(default);

        // The first visit fills the cache.
        Array.ForEach(places, place => visitor.GoOut(place));
        foreach (string place in places)
        {
            (double whole, double longest) = visitor.GoOut(place);
            Console.WriteLine($"{place}: there after {whole:0.0} s, longest frame on the way {longest:0.00} s");
            Action walk = Crowd();
            visitor.Play(2, walk);
            Meter.Frames("  ten people walking, without drawing", loop.WaitForFrame + walk, static () => Frame.Step(1.0 / 30), null);
            Meter.Frames("  with drawing", loop.WaitForFrame + walk, loop.RunFrame, null);
        }

        Console.WriteLine("round  process MB  managed MB  textures MB  objects  routines");
        for (int round = 1; round <= rounds; round++)
        {
            Array.ForEach(places, place => visitor.GoOut(place));
            double managed = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
            int objects = World.Scenes.Sum(static scene => scene.Tree().Count());
            Console.WriteLine($"{round,5}{Environment.WorkingSet / 1e6,12:0}{managed,12:0.0}{TexturePage.Bytes / 1e6,13:0}{objects,9}{Routines.Count,10}");
        }
    }

    /// <summary>Puts the walkers where the player stands, and answers what keeps them going.</summary>
    private static Action Crowd()
    {
        IsoEngine engine = GameManager.instance.isoEngine!;
        IsoParameters player = engine.getIsoParameters(GameManager.user_id)!;
        string[] ids = [.. Enumerable.Range(1, Walkers).Select(number => "walker" + number)];
        foreach (string id in ids)
        {
            Player walker = LocationDataManager.PutAvatar(engine, id, id, player.isoPointX, player.isoPointY);
            Look look = Look.From(GameManager.initializationData.TextOf("look"));
            look["Skates"] = ["GenM_GenF_Skates1", "0"];
            walker.StartRoutine(walker.Wear(look, false, true));
        }

        return () =>
        {
            foreach (string id in ids)
            {
                if (!Tweens.IsRunning(id))
                {
                    Moving.instance!.moveToPoint(id, player.isoPointX + random.Next(-Stroll, Stroll), player.isoPointY + random.Next(-Stroll, Stroll));
                }
            }
        };
    }
}
