/*
 * Times three stages of a frame side by side in one loop: stepping the world, recording it into a
 * separate Recording, and Renderer.DrawFrame. Run opens its own window, resets the world, dresses
 * and places the people, and then sums up the time of each stage. The sums and the allocation
 * count start anew once the warm-up frames are over, and are divided by Frames at the end.
 */
using System.Diagnostics;
using System.Numerics;
using System.Text;
using System.Xml.Linq;
using Pelmora.Artwork;
using Pelmora.Artwork.People;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>What forty dressed people cost while all of them move.</summary>
internal static class Crowd
{
    private const int People = 40;
    private const int Frames = 600;

    public static void Run()
    {
        using var window = new GameLoop("Pelmora bench");
        World.Reset();
        GameTables.Fill();
        new SceneObject("camera").Add<Camera>().Size = 8;
        new SceneObject("game").Add<Juggler>();
        string[] moves = ["walk", "stay", "danceMaid", "danceTobbo", "emptyAction", "talking", "walk", "sitBreathe"];
        int pieces = 0;
        for (int i = 0; i < People; i++)
        {
            SceneObject thing = Templates.Create("Player/Player");
            // Ten stand in a row: person 23 is in column 3 of row 2, at (-3, 0), and is mirrored
            // because 23 is odd.
            thing.LocalPosition = new Vector3((i % 10 * 2) - 9, (i / 10 * 3) - 6, 0);
            thing.LocalScale = new Vector2(i % 2 == 0 ? 0.32f : -0.32f, 0.32f);
            Player player = thing.Get<Player>()!;
            Dress(player, i);
            pieces += player.Body.Picture.Slots.Count(slot => slot.Sprite is not null);
            player.play(moves[i % moves.Length], true);
        }

        var recording = new Recording();
        double moving = 0;
        double recorded = 0;
        double drawing = 0;
        long before = 0;
        // The 60 frames below zero only warm up. At 0 the sums are cleared, so exactly the 600
        // frames from 0 to 599 count, which is what the averages divide by.
        for (int i = -60; i < Frames; i++)
        {
            if (i == 0)
            {
                before = GC.GetAllocatedBytesForCurrentThread();
                (moving, recorded, drawing) = (0, 0, 0);
            }

            long start = Stopwatch.GetTimestamp();
            // The world always advances by a thirtieth of a second, however long the frame really
            // took, so each run goes through the same span of movement: 660 steps, or 22 seconds.
            Frame.Step(1 / 30.0);
            moving += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            start = Stopwatch.GetTimestamp();
            Record(recording);
            recorded += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            start = Stopwatch.GetTimestamp();
            Renderer.DrawFrame();
            drawing += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        // Covers this thread only, but all three stages together, the extra recording included.
        long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Console.WriteLine($"{People} dressed people ({pieces} pieces): moving {moving / Frames:0.000} ms, recording {recorded / Frames:0.000} ms, whole drawing with OpenGL {drawing / Frames:0.000} ms a frame, {allocated / Frames} bytes allocated");
        World.Reset();
    }

    // What drawing costs before OpenGL gets to work, which may well be a processor painting.
    private static void Record(Recording recording)
    {
        Camera camera = Camera.Main!;
        (Vector2 from, Vector2 to) = camera.View;
        recording.Begin(Screen.Width, Screen.Height);
        // Shifts the picture so that the view's from corner falls on pixel zero: with from at (-4,
        // -3) and 100 pixels a unit, the offset is (400, 300). The space is set after Begin has
        // started the recording and before the painter draws into it.
        recording.SetSpace(new Space(camera.PixelsPerUnit, -from * camera.PixelsPerUnit));
        Renderer.Painter.Begin(recording);
        WorldPass.Draw(Renderer.Painter, recording, from, to);
    }

    private static void Dress(Player player, int number)
    {
        foreach ((string category, string item) in Wardrobe.Outfit(number % 2 == 0 ? Wardrobe.Women : Wardrobe.Men, number))
        {
            string address = $"Clothes/{category}/{item}";
            Texture texture = Texture.FromPng(Studio.Draw(address + ".crn"), item)!;
            XElement list = XElement.Parse(Encoding.UTF8.GetString(Studio.Draw(address + ".xml")!));
            player.Body.Show(category, AssetsManager.Cut(texture, list), list);
        }
    }
}
