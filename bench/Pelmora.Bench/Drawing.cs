/*
 * Measures moving and drawing on a scene made of noise textures, so no artwork has to be made
 * first. Run opens its own window, lays the floor, places furniture and people, builds the
 * display, and passes Measure one action that moves each Person, steps the world and draws.
 * Measure times that action apart from the buffer swap. The people are posed by writing straight
 * into their puppets' joints, not by the game's animations.
 */
using System.Diagnostics;
using System.Numerics;
using Pelmora.Engine;
using Raylib_cs;
using Color = Pelmora.Engine.Color;
using Image = Pelmora.Engine.Image;

namespace Pelmora.Bench;

/// <summary>A busy place: dressed, moving people, furniture, a floor, and the display with its texts above them.</summary>
internal static class Drawing
{
    private const int People = 40;
    private const int Clothes = 45;
    private const int Furniture = 200;
    private const int FloorSide = 95;
    /// <summary>
    /// Read once, when the class is first used. The value must be a whole number above zero: other
    /// text makes the parse throw, and zero would break the division of the bytes in Measure.
    /// </summary>
    private static readonly int Frames = int.Parse(Environment.GetEnvironmentVariable("FRAMES") ?? "300");

    public static void Run()
    {
        using var loop = new GameLoop("Pelmora bench");
        Texture[] textures = [.. Enumerable.Range(0, 200).Select(static i => Noise(128, i))];
        SortingLayers.Set("Floor", "Objects");
        new SceneObject("camera").Add<Camera>().Size = 4;
        LayFloor(textures[0]);
        for (int i = 0; i < Furniture; i++)
        {
            // Only the first 20 textures are used, so ten pieces share each of them: piece 45
            // takes texture 5 and stands at (-3, -2.4).
            Place(textures[i % 20], i).LocalPosition = new Vector3((i % 20 * 0.6f) - 6, (i / 20 * 0.8f) - 4, 0);
        }

        // ToArray matters: a lazy query would build new people each time the frame action goes
        // through it.
        var people = Enumerable.Range(0, People).Select(i => Person(textures, i)).ToArray();
        BuildDisplay(textures);
        Measure("everything", () =>
        {
            foreach (Person person in people)
            {
                person.Move();
            }

            Frame.Step(1.0 / 30, byHand: false);
            Renderer.DrawFrame();
        });
        Console.WriteLine($"draw calls {Renderer.Batch!.DrawCalls}");
    }

    /// <summary>
    /// Runs five frames uncounted, then times Frames of them. The processor time is that of the
    /// whole process on all threads, so it can exceed the sum of own work and swap, while the bytes
    /// are those of this thread only.
    /// </summary>
    private static void Measure(string what, Action frame)
    {
        for (int i = 0; i < 5; i++)
        {
            frame();
            Raylib.SwapScreenBuffer();
        }

        long bytes = GC.GetAllocatedBytesForCurrentThread();
        double own = 0;
        TimeSpan cpu = Process.GetCurrentProcess().TotalProcessorTime;
        double swap = 0;
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            frame();
            own += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            start = Stopwatch.GetTimestamp();
            Raylib.SwapScreenBuffer();
            swap += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        // The variable held the reading from before the loop and now becomes the difference; the
        // same happens to bytes.
        cpu = Process.GetCurrentProcess().TotalProcessorTime - cpu;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"processor time {cpu.TotalMilliseconds / Frames:0.00} ms");
        Console.WriteLine($"{what}: {own / Frames:0.000} ms own work, {swap / Frames:0.000} ms swap, {bytes / Frames} bytes a frame");
    }

    private static void LayFloor(Texture texture)
    {
        Sprite tile = Sprite.Whole(texture, "tile", new Vector2(0.5f, 0.5f));
        for (int i = 0; i < FloorSide * FloorSide; i++)
        {
            // A straight grid, 95 tiles a side and 0.64 apart, which reaches from -30 to 30.16 in
            // both directions.
            var thing = new SceneObject("tile") { LocalPosition = new Vector3((i % FloorSide * 0.64f) - 30, (i / FloorSide * 0.64f) - 30, 0), LocalScale = new Vector2(0.5f) };
            SpriteRenderer renderer = thing.Add<SpriteRenderer>();
            renderer.SortingLayer = "Floor";
            renderer.Sprite = tile;
        }
    }

    private static SceneObject Place(Texture texture, int order)
    {
        var thing = new SceneObject("piece");
        SpriteRenderer renderer = thing.Add<SpriteRenderer>();
        renderer.SortingLayer = "Objects";
        renderer.Order = order;
        renderer.Sprite = Sprite.Whole(texture, "piece", new Vector2(0.5f, 0));
        return thing;
    }

    private static Person Person(Texture[] textures, int index)
    {
        var thing = new SceneObject("person") { LocalPosition = new Vector3((index % 10 * 1.2f) - 6, (index / 10 * 1.5f) - 3, 0), LocalScale = new Vector2(0.32f) };
        Puppet puppet = thing.Add<Puppet>();
        puppet.SortingLayer = "Objects";
        puppet.Order = index * 5;
        puppet.SetBounds(new Vector2(-3, -1), new Vector2(3, 6));
        for (int i = 0; i < Clothes; i++)
        {
            // The 45 slots go round the values 0 to 12, so 0 to 5 get four slots each and 6 to 12
            // get three.
            PuppetSlot slot = puppet.AddSlot(i % 13);
            // Each person starts seven textures further on: person 0 uses 0 to 44 and person 1
            // uses 7 to 51, so neighbours share 38. The remainder wraps the later ones, as with
            // person 30, who starts at 210 and so at texture 10.
            slot.Sprite = Sprite.Whole(textures[((index * 7) + i) % textures.Length], "cloth", new Vector2(0.5f, 0.5f));
            slot.Shift = ColorShift.Neutral with { Hue = (i * 20) % 360, Tint = new Color(0.5f, 0.6f, 0.4f) };
        }

        return new Person(thing, puppet);
    }

    private static void BuildDisplay(Texture[] textures)
    {
        SceneObject layer = Canvas.Create("display", 0, new Vector2(800, 600));
        for (int i = 0; i < 60; i++)
        {
            var thing = new SceneObject("button", layer);
            Image image = thing.Add<Image>();
            image.Sprite = Sprite.Whole(textures[i % 8]);
            image.Rect.Size = new Vector2(50, 50);
            image.Rect.AnchoredPosition = new Vector2(i % 15 * 60, i / 15 * 60);
        }
    }

    private static Texture Noise(int side, int seed)
    {
        byte[] pixels = new byte[side * side * 4];
        // The seed fixes the bytes, so each run draws the same pictures. The alpha bytes are
        // random as well, which leaves most pixels partly transparent.
        new Random(seed).NextBytes(pixels);
        return Texture.FromPixels(side, side, pixels);
    }
}

internal sealed record Person(SceneObject Thing, Puppet Puppet)
{
    private float time;

    public void Move()
    {
        // Advances by call and not by the clock, so the movement is the same at any frame rate.
        // The steps of cosine add up to a sway of about 0.4 to either side, which repeats after
        // some 126 calls.
        time += 0.05f;
        Thing.LocalPosition += new Vector3(MathF.Cos(time) * 0.02f, 0, 0);
        for (int i = 0; i < Puppet.Joints.Length; i++)
        {
            // The rotation comes first, so each joint turns about its own origin, by at most 0.2
            // radians, and is then lifted by 0.3 for each index. In the reverse order the lift
            // would be swung round as well.
            Puppet.Joints[i] = Matrix3x2.CreateRotation(MathF.Sin(time + i) * 0.2f) * Matrix3x2.CreateTranslation(0, i * 0.3f);
        }
    }
}
