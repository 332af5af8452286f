/*
 * Travels to each place twice, since only the second journey is to be timed, and then measures
 * frames there. Crowd adds walkers and returns an action that Run passes on as preparation, so
 * choosing new ways stays out of the main thread's figures.
 */
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>Goes round some places: what a journey takes, and what a frame costs there, alone and with ten people walking.</summary>
internal static class Tour
{
    private const int Walkers = 10;
    private const int Stroll = 14;

    private static readonly Random random = new(1);

    public static void Run(GameLoop loop, Visitor visitor, string[] places)
    {
        // The first visit fills the cache.
        Array.ForEach(places, place => visitor.Travel(place));
        foreach (string place in places)
        {
            (double whole, double longest) = visitor.Travel(place);
            Console.WriteLine($"{place}: there after {whole:0.0} s, longest frame on the way {longest:0.00} s");
            visitor.Play(2);
            Views.Run(loop);
            // Asked for anew in each place, as the action holds on to that place's player and
            // walkers.
            Action walk = Crowd();
            visitor.Play(2, walk);
            Meter.Frames("  ten people walking, without drawing", loop.WaitForFrame + walk, static () => Frame.Step(1.0 / 30), null);
            Meter.Frames("  with drawing", loop.WaitForFrame + walk, loop.RunFrame, null);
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
            // Wear is a routine that is not waited for here; the two seconds of play in Run give
            // it time.
            walker.StartRoutine(walker.Wear(look, false, true));
        }

        return () =>
        {
            foreach (string id in ids)
            {
                if (!Tweens.IsRunning(id))
                {
                    // The upper bound is exclusive, so goals lie 14 below to 13 above the player's
                    // current point: at 50, from 36 to 63.
                    Moving.instance!.moveToPoint(id, player.isoPointX + random.Next(-Stroll, Stroll),
                        player.isoPointY + random.Next(-Stroll, Stroll));
                }
            }
        };
    }
}
