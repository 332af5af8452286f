/*
 * Splits the cost of one full frame into its parts. Run fills the world with a camera, a floor,
 * furniture, people and a display, then hands Meter.Frames the stepping, the recording and the
 * drawing in turn, so that each is timed on its own while the work it depends on runs untimed as
 * preparation. It opens no window itself, so the caller must still hold one open. World.Reset ends
 * the run, before another benchmark builds its own scene.
 */
using System.Numerics;
using System.Text;
using System.Xml.Linq;
using Pelmora.Artwork;
using Pelmora.Artwork.People;
using Pelmora.Artwork.Rooms;
using Pelmora.Client;
using Pelmora.Engine;
using Raylib_cs;
using Image = Pelmora.Engine.Image;

namespace Pelmora.Bench;

/// <summary>A crowd of dressed people who all move, among furniture, on thousands of floor tiles, with a display above them.</summary>
internal static class BusyPlace
{
    private const int People = 40;
    private const int Furniture = 200;
    private const int FloorSide = 95;

    /// <summary>
    /// Picked by the person's number modulo 8. As 8 is even and the number's parity also picks the
    /// wardrobe, those dressed from Wardrobe.Women get the entries at even indexes and the others
    /// those at odd ones.
    /// </summary>
    private static readonly string[] moves = ["walk", "stay", "danceMaid", "danceTobbo", "emptyAction", "talking", "walk", "sitBreathe"];

    public static void Run()
    {
        GameTables.Fill();
        SortingLayers.Set("Floor", "Objects");
        SortingLayers.Stage = "Objects";
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.Size = 4;
        new SceneObject("game").Add<Juggler>();
        Sprite[] furniture = [.. FurnitureList.All.Take(40).Select(static piece => Cut($"Furniture/{piece.Category}/{piece.Name}"))];
        LayFloor();
        for (int i = 0; i < Furniture; i++)
        {
            // The sprites are dealt out in turn: with 40 of them, piece 45 gets sprite 5. An empty
            // list would make the remainder throw.
            Stand(furniture[i % furniture.Length], i);
        }

        Player[] people = [.. Enumerable.Range(0, People).Select(Person)];
        int pieces = people.Sum(static person => person.Body.Picture.Slots.Count(static slot => slot.Sprite is not null));
        BuildDisplay(furniture);
        Console.WriteLine(
            $"A busy place: {People} people in {pieces} pieces, {Furniture} pieces of furniture, "
            + $"{FloorSide * FloorSide} floor tiles, a display");

        int frame = 0;
        void Step() => Frame.Step(1 / 30.0);
        void Pan() => camera.Object.LocalPosition = new Vector3(MathF.Sin(++frame * 0.05f), 0, 0);

        // Only those who were seen in the last drawn frame are posed.
        Draw();
        Meter.Frames("  moving everybody", null, Step, null);
        // Step is now the preparation, so Meter leaves it out of the main thread's time and only
        // the recording counts there.
        Meter.Frames("  gathering what is seen", Step, Renderer.Record, null);
        Renderer.Forget();
        Meter.Frames("  drawing what has changed", Step, Draw, Raylib.SwapScreenBuffer);
        // The sum runs Step, then Pan, which swings the camera by up to one unit to either side.
        // The cast gives the plus a delegate type, as two bare method groups cannot be added.
        Meter.Frames("  drawing everything, as the camera moves", Step + (Action)Pan, Draw, Raylib.SwapScreenBuffer);
        Console.WriteLine($"  {Renderer.Batch!.DrawnQuads} quads in {Renderer.Batch.DrawCalls} draw calls");
        World.Reset();
    }

    private static void Draw() => Renderer.DrawFrame();

    private static void LayFloor()
    {
        byte[] pixels = new byte[64 * 32 * 4];
        // Each pixel has four bytes and all become 220, the alpha among them, so the tiles are not
        // fully opaque.
        Array.Fill(pixels, (byte)220);
        Sprite tile = Sprite.Whole(Texture.FromPixels(64, 32, pixels), "tile", new Vector2(0.5f, 0.5f));
        for (int i = 0; i < FloorSide * FloorSide; i++)
        {
            int x = i % FloorSide;
            int y = i / FloorSide;
            // Turns the square grid into a diamond around the origin: tile 0 lies at (0, -15.2),
            // tile 94 at (30.08, -0.16) and the last one, with x and y both 94, at (0, 14.88).
            var place = new Vector3((x - y) * 0.32f, (x + y - FloorSide) * 0.16f, 0);
            SpriteRenderer renderer = new SceneObject("tile") { LocalPosition = place }.Add<SpriteRenderer>();
            renderer.SortingLayer = "Floor";
            renderer.Sprite = tile;
        }
    }

    private static void Stand(Sprite sprite, int number)
    {
        // Twenty stand in a row: piece 45 is in column 5 of row 2, at (-3, -2.6). Its order of -45
        // is lower than that of the rows beneath it.
        var place = new Vector3((number % 20 * 0.6f) - 6, (number / 20 * 0.7f) - 4, 0);
        SpriteRenderer renderer = new SceneObject("piece") { LocalPosition = place }.Add<SpriteRenderer>();
        renderer.Object.LocalScale = new Vector2(0.5f);
        renderer.SortingLayer = "Objects";
        renderer.Order = -number;
        renderer.Sprite = sprite;
    }

    private static Player Person(int number)
    {
        SceneObject thing = Templates.Create("Player/Player");
        // Ten stand in a row: person 13 is at (-1.9, -1.8), mirrored by the negative scale,
        // dressed from Wardrobe.Men and set to moves[5], "talking".
        thing.LocalPosition = new Vector3((number % 10 * 1.2f) - 5.5f, (number / 10 * 1.8f) - 3.6f, 0);
        thing.LocalScale = new Vector2(number % 2 == 0 ? 0.32f : -0.32f, 0.32f);
        Player player = thing.Get<Player>()!;
        foreach ((string category, string item) in Wardrobe.Outfit(number % 2 == 0 ? Wardrobe.Women : Wardrobe.Men, number))
        {
            (Texture texture, XElement list) = Sheet($"Clothes/{category}/{item}");
            player.Body.Show(category, AssetsManager.Cut(texture, list), list);
        }

        player.play(moves[number % moves.Length], true);
        return player;
    }

    private static void BuildDisplay(Sprite[] sprites)
    {
        SceneObject layer = Canvas.Create("display", 0, new Vector2(800, 600));
        for (int i = 0; i < 40; i++)
        {
            var thing = new SceneObject("button", layer);
            Image image = thing.Add<Image>();
            image.Sprite = sprites[i % sprites.Length];
            image.Rect.Size = new Vector2(50, 50);
            image.Rect.AnchoredPosition = new Vector2(i % 20 * 45, i / 20 * 540);
            Label label = new SceneObject("text", thing).Add<Label>();
            label.Rect.Fill();
            label.Text = "Text " + i;
        }
    }

    private static Sprite Cut(string address) => Sprite.Whole(Sheet(address).Texture, address, new Vector2(0.5f, 0));

    /// <summary>
    /// The picture and its XML list share one address and differ only in the ending. GetString
    /// throws on null, so an address without a list fails here and not later in the scene.
    /// </summary>
    private static (Texture Texture, XElement List) Sheet(string address) =>
        (Texture.FromPng(Studio.Make(address + ".crn"), address)!, XElement.Parse(Encoding.UTF8.GetString(Studio.Make(address + ".xml")!)));
}
