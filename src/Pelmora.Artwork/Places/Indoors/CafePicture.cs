/*
 * Paints the tea room's whole scene from fixed floor coordinates. Draw is the entry: it lays the
 * town down first, then the floors, the plinth and the bare walls, and only then what hangs on
 * each wall, because later paint covers earlier paint. The hall takes 171 by 104 of the ground,
 * and the strip beyond it is the street. Floors and the two wall methods share window positions,
 * so a window and its patch of sunlight have to be moved together.
 */
using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>
/// A tea room in the old town: counter, parlour, a terrace, and the cobbled street before it. All of it can be walked on.
/// </summary>
internal static class CafePicture
{
    public static readonly Plot Walk = Plot.Of((0, 0, 171, 171));

    private static readonly Hall hall = new(0, 0, 171, 104, 400);
    private static readonly Tint cream = "FFF6E8";
    /// <summary>
    /// Taken from CafeFurniture so that room and furniture match. Reading it also runs that class's
    /// static initialisers, the dictionary included.
    /// </summary>
    private static readonly Tint rose = CafeFurniture.Rose;
    private static readonly Tint mint = CafeFurniture.Mint;

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Outskirts.OldTown(s);
        Floors(g);
        hall.Plinth(g, "EBCDB0", deep: 10);
        hall.Walls(g, cream, (face, from, to) =>
        {
            // Finds out which wall is being painted: on the left one, a step along the face goes
            // to negative screen X. The tiled part then ends at 46 or 29, in line with the 30 by
            // 46 kitchen floor.
            double kitchen = face.At(1, 0, 0).X < 0 ? 46 : 29;
            g.Stripes(face, from, to, 0, hall.High, "FDE6E2", "FAD3D4");
            g.Wainscot(face, kitchen, to, 104, mint, cream);
            // The tiles cover the stripes already painted there, and the moulding from 186 to 198
            // hides their upper edge at 190.
            g.Bricks(face, from, kitchen, 0, 190, "F4FBF8", "BFDDD2", variety: 0.08);
            g.Moulding(face, from, kitchen, 186, 198, mint);
            g.Moulding(face, from, to, hall.High - 20, hall.High, cream);
        });
        LeftWall(g, hall.Left);
        RightWall(g, hall.Right);
        s.Daylight(0.7);
    }

    /// <summary>A flowering shrub that leans into the picture from its edge.</summary>
    public static void Bush(Easel g, double x, double y)
    {
        g.Shrub(x - 1, y - 3, 130, Foliage.Dark, Palette.Rose);
        g.Shrub(x + 5, y - 3, 96, Foliage.Green, Palette.White);
        g.Shrub(x + 2, y + 2, 110, Foliage.Green, Palette.Rose);
    }

    private static void Floors(Easel g)
    {
        // The herringbone fills the whole hall, and the kitchen, shop and terrace are laid over
        // it, followed by their rugs.
        g.Herringbone(hall.Floor, "EBC08A");
        Plot kitchen = Plot.Of((0, 0, 30, 46));
        g.Checks(kitchen, "FFFAF0", "A9DEC9", 3.3);
        g.Border(kitchen, cream, mint, 0.8);
        Plot shop = Plot.Of((0, 59, 44, 104));
        g.Majolica(shop, 4.4, cream, "F2B0BE", "E88CA4", half => Shape.Heart(0, half * 0.05, half * 0.5, -half * 0.56));
        g.Border(shop, cream, rose);
        Plot terrace = Plot.Of((101, 44, 171, 104));
        g.Flagged(terrace, 5, "E9B394", "F6E2CC");
        g.Doily(113, 57, 10, "9ED6C4", cream);
        g.Doily(121, 88, 11, "9ED6C4", cream);
        g.Rug(128, 53, 154, 81, "FBE3B0", "E9A06A", cream, Woven.Hearts);
        g.Strew(terrace, 150, 7, "FBD0DA", "F7AFC0");
        g.Rug(49, 62, 84, 90, "A9D8CB", "5FA899", cream, Woven.Hearts);
        g.Doily(91, 93, 7.5, "F9D488", cream);
        g.Doily(51, 27, 13, "F2A5B8", cream);
        g.Doily(77, 41, 12, "B9A8E0", cream);
        g.Doily(104, 30, 12.5, "8FC8E0", cream);
        g.Rug(124, 10, 156, 36, "F2A5B8", "C9708C", cream, Woven.Hearts);
        g.Rug(6, 48.5, 42, 56.5, "E9869F", "C9607C", cream, Woven.Hearts);
        using (g.OnGround(50, 48))
        {
            // The house's sign, laid in stone where the ways meet.
            g.Inked(Shape.Star(0, 0, 140, 16, 0.88), cream);
            g.Dot(default, 112, mint);
            g.Stroke(Shape.Oval(0, 0, 100, 100), cream, 4);
            // Turns the canvas so that the icon stands upright for the viewer. The round parts
            // before it need no turn, and the end of the using block undoes it.
            g.Canvas.RotateDegrees(-45);
            g.Icon("coffee", default, 150);
        }

        for (int i = 0; i < 5; i++)
        {
            // The same 54 + i * 24 as the windows in RightWall. The patch at 62 below belongs to
            // the window in LeftWall.
            g.Sunlight(hall.Right, 54 + (i * 24), 9);
        }

        g.Sunlight(hall.Left, 62, 9);
    }

    private static void LeftWall(Easel g, Facade wall)
    {
        g.Ledge(wall, 2, 24, 160, Palette.Wood, 2, (at, i) => g.Mug(at, Props.Sweets[i % 6]));
        // Even places hold a brown jar, odd ones a sweet colour, in sizes 30, 36 and 42 by turns.
        // Place 7 gets sweet 2 at size 36.
        g.Ledge(wall, 2, 15, 236, Palette.Wood, 1.9, (at, i) => g.Jar(at, i % 2 == 0 ? "8A5230" : Props.Sweets[i % 5], 30 + (i % 3 * 6)));
        g.Ledge(wall, 27, 44, 146, Palette.Wood, 2.4, (at, i) => g.Loaf(at, 21));
        g.Menu(wall, 21, 272, "coffee", "tea", "coffee-break");
        g.Menu(wall, 30.5, 272, "cake", "cookie", "candy");
        g.Menu(wall, 40, 272, "bread", "salad", "milk");
        g.Awning(wall, 1, 45, 388, rose, 2);
        g.Sconce(wall, 50, 250, "FFE6A8");
        Window(g, wall, 62, 9);
        g.Picture(wall, 74, 236, "cake", "CDE9DF");
        g.Doorway(wall, 86, "7FC4AE", cream, "D6EEF7");
        g.Vine(wall.At(80, 0.4, 334), wall.At(92, 0.4, 334), 22, Flora.Stock[5], Flora.Stock[1]);
        g.Sconce(wall, 98, 250, "FFE6A8");
    }

    private static void RightWall(Easel g, Facade wall)
    {
        g.Ledge(wall, 6, 27, 130, Palette.Wood, 3.4, (at, i) => g.Teapot(at, Props.Sweets[i % 6]));
        g.Ledge(wall, 4, 27, 222, Palette.Wood, 3.3, (at, i) => g.Cake(at, Props.Sweets[i % 6], 20));
        g.Awning(wall, 2, 29, 388, rose, 2);
        g.Clock(wall, 36, 322, rose);
        g.Sconce(wall, 44.5, 250, "FFE6A8");
        string[] pictures = ["tea", "cookie", "rose", "coffee", "candy"];
        // Bays of 24 units: window at 54, picture halfway to the next at 66, and bulbs from 42 to
        // 66, where the following string begins. The loop count must match the five picture names.
        for (int i = 0; i < 5; i++)
        {
            Window(g, wall, 54 + (i * 24), i);
            g.Picture(wall, 66 + (i * 24), 230, pictures[i], Props.Sweets[(i + 1) % 4].Light(0.5));
            g.Bulbs(wall.At(42 + (i * 24), 0.4, 378), wall.At(66 + (i * 24), 0.4, 378), 18, "FFE08A");
        }
    }

    private static void Window(Easel g, Facade wall, double along, int number)
    {
        g.Casement(wall, along, 124, 170, 210, cream,
            () => g.Skyline(number, 100, "F4C9B0", "E9D6A8", "CFC0E4"), arch: true, curtain: rose);
        // Even window numbers take flower 1 and odd ones flower 3.
        g.Vine(wall.At(along - 3.4, 0.5, 126), wall.At(along + 3.4, 0.5, 126), 15, Flora.Stock[(number % 2 * 2) + 1]);
    }
}
