/*
 * Compares two ways to draw the same moving quads. Run makes the noise pictures once and gives
 * them to Engine, which moves scene objects, and then to Bare, which calls Raylib directly. Both
 * take their positions from Place and their textures in the same turn, so the two results can be
 * set against each other. A window must already be open, as both upload textures.
 */
using System.Numerics;
using Pelmora.Engine;
using Raylib_cs;
using Color = Pelmora.Engine.Color;

namespace Pelmora.Bench;

/// <summary>Three thousand recoloured sprites from two hundred textures, against the same quads drawn straight through Raylib.</summary>
internal static class ManyPictures
{
    private const int Sprites = 3000;
    private const int Textures = 200;
    private const int Side = 32;

    public static void Run()
    {
        byte[][] pictures = [.. Enumerable.Range(0, Textures).Select(Noise)];
        Console.WriteLine($"{Sprites} moving sprites from {Textures} textures");
        Engine(pictures);
        Bare(pictures);
    }

    private static void Engine(byte[][] pictures)
    {
        new SceneObject("camera").Add<Pelmora.Engine.Camera>().Size = 4;
        Sprite[] sprites = [.. pictures.Select(static pixels => Sprite.Whole(Texture.FromPixels(Side, Side, pixels)))];
        var things = new SceneObject[Sprites];
        for (int i = 0; i < Sprites; i++)
        {
            things[i] = new SceneObject("sprite");
            SpriteRenderer renderer = things[i].Add<SpriteRenderer>();
            // Neighbouring sprites never share a texture, so quads cannot simply be joined in the
            // order they were made.
            renderer.Sprite = sprites[i % Textures];
            renderer.Shift = ColorShift.Neutral with { Hue = i % 360, Tint = new Color(0.5f, 0.6f, 0.4f) };
        }

        int frame = 0;
        Meter.Frames("  the engine", null, () =>
        {
            frame++;
            for (int i = 0; i < Sprites; i++)
            {
                // Place answers in pixels; a hundredth of that, moved by (-6.4, -4), fits the
                // camera's units. Sprite 80 in frame 25 goes from (105, 23) to (-5.35, -3.77).
                Vector2 place = Place(i, frame) / 100;
                things[i].LocalPosition = new Vector3(place.X - 6.4f, place.Y - 4, 0);
            }

            Renderer.DrawFrame();
        }, Raylib.SwapScreenBuffer);
        World.Reset();
    }

    private static void Bare(byte[][] pictures)
    {
        Texture2D[] textures = [.. pictures.Select(Load)];
        int frame = 0;
        Meter.Frames("  Raylib alone, without recolouring", null, () =>
        {
            frame++;
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            for (int i = 0; i < Sprites; i++)
            {
                Raylib.DrawTextureV(textures[i % Textures], Place(i, frame), Raylib_cs.Color.White);
            }

            // Sends the collected quads off inside the timed part. Otherwise EndDrawing would do
            // it, and that runs as the untimed show step.
            Rlgl.DrawRenderBatchActive();
        }, Raylib.EndDrawing);
    }

    /// <summary>
    /// Lays 75 sprites in a row and lets all drift together, starting over after 30 frames across
    /// and 20 down.
    /// </summary>
    private static Vector2 Place(int sprite, int frame) => new((sprite % 75 * 16) + (frame % 30), (sprite / 75 * 18) + (frame % 20));

    private static unsafe Texture2D Load(byte[] pixels)
    {
        // Raylib gets a bare pointer into a managed array, so the array must stay pinned until the
        // upload returns. The image must not be unloaded through Raylib, which does not own that
        // memory.
        fixed (byte* at = pixels)
        {
            return Raylib.LoadTextureFromImage(
                new Raylib_cs.Image { Data = at, Width = Side, Height = Side, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
        }
    }

    private static byte[] Noise(int seed)
    {
        byte[] pixels = new byte[Side * Side * 4];
        new Random(seed).NextBytes(pixels);
        return pixels;
    }
}
