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
            thing.LocalPosition = new Vector3((i % 10 * 2) - 9, (i / 10 * 3) - 6, 0);
            thing.LocalScale = new Vector2(i % 2 == 0 ? 0.32f : -0.32f, 0.32f);
            Player player = thing.Get<Player>()!;
            Dress(player, i);
            pieces += player.Body.Picture.Slots.Count(slot => slot.Sprite is not null);
            player.play(moves[i % moves.Length], true);
        }

        double moving = 0;
        double drawing = 0;
        long before = 0;
        for (int i = -60; i < Frames; i++)
        {
            if (i == 0)
            {
                before = GC.GetAllocatedBytesForCurrentThread();
                (moving, drawing) = (0, 0);
            }

            long start = Stopwatch.GetTimestamp();
            Frame.Step(1 / 30.0);
            moving += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            start = Stopwatch.GetTimestamp();
            Renderer.DrawFrame();
            drawing += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Console.WriteLine($"{People} dressed people ({pieces} pieces): moving {moving / Frames:0.000} ms, drawing {drawing / Frames:0.000} ms a frame, {allocated / Frames} bytes allocated");
        World.Reset();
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
