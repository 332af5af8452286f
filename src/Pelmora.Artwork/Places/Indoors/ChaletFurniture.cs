/*
 * Holds the furniture and collectable items of the chalet, together with the decorations that the
 * other chalet drawings borrow from it. The table pairs picture names with designs, each made of a
 * label, a size in cells, a height and a draw action that runs when the design is painted, not
 * when the table is built. Collectables go through Find, which puts the same glow under each; the
 * two largest pieces have methods of their own. Boughs, Lantern and Cottage extend the easel, so
 * that a drawing can call them like its built-in shapes. Later strokes cover earlier ones, so
 * statements run from back to front.
 */
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>What always stands in the New Year chalet, and the things that one collects there.</summary>
internal static class ChaletFurniture
{
    /// <summary>
    /// The tints must stay above Baubles and All. Static fields are set in the order in which they
    /// are written, and both read some tints at once: Baubles takes Red, and the Dyed calls at the
    /// end of All take Red, Green and Log. Moved below, they would still hold their default values
    /// there.
    /// </summary>
    public static readonly Tint Log = "CF9460";
    public static readonly Tint Red = "DC4C54";
    public static readonly Tint Green = "3F9468";
    public static readonly Tint Snow = "F4F9FE";
    public static readonly Tint[] Baubles = [Red, "FFCF4E", "6FB8F0", "FFF6E4", "F48CB8"];
    private const double Top = FurnitureBodies.TableTop;

    public static readonly Dictionary<string, Design> All = new()
    {
        ["NYInteractive/NYItem1"] = Find("Planks and nails", (g, at) =>
        {
            // The pale lower plank is painted before the darker one in front of it, and the icon
            // comes last to lie over both.
            g.Box(0.2, 0.8, 0, 3.8, 2, 9, Palette.PaleWood, 0.05, 1);
            g.Box(0.2, 2.1, 0, 3.8, 3.3, 9, Palette.Wood, 0.05, 1);
            g.Icon("nails", at.Up(34), 60);
        }),
        ["NYInteractive/NYItem2"] = Find("Ball of wool", (g, at) =>
        {
            g.Rod(at.Up(70, -26), at.Up(10, 10), Palette.PaleWood, 3);
            g.Ball(at.Up(26), 28, Red);
            for (int i = -2; i <= 2; i++)
            {
                g.Stroke(Shape.Curve(at.X - 20, at.Y - 20 + (i * 7), at.X, at.Y - 22 + (i * 10), at.X + 20, at.Y - 32 + (i * 7)),
                    Red.Ink, 1.6, 0.6);
            }

            g.Rod(Shape.Curve(at.X + 14, at.Y - 4, at.X + 40, at.Y + 2, at.X + 24, at.Y + 14), Red, 2.4);
        }),
        ["NYInteractive/NYItem3"] = Find("Pail of snow", (g, at) =>
        {
            g.Lathe(at, "6FA8DC", [(21, 0), (29, 44)], Snow);
            g.Ball(at.Up(52, -8), 16, Snow);
            g.Icon("carrot", at.Up(62, 14), 46);
        }),
        ["NYInteractive/NYItem4"] = Find("Coil of lights", (g, at) =>
        {
            for (int i = 0; i < 3; i++)
            {
                g.Rod(Shape.Oval(at.X, at.Y - (i * 8), 32, 16), Green, 4);
            }

            for (int i = 0; i < 8; i++)
            {
                // Halving Y flattens the ring of bulbs to about 33 by 16.5, which fits the 32 by
                // 16 coils, so the lights seem to lie on the wire. The eight bulbs use colours 0
                // to 4 and then 0 to 2 again.
                Spot place = Touches.Round(i / 8.0, 33);
                g.Ball(at.Up(20 - (place.Y / 2), place.X), 8, Baubles[i % 5]);
            }
        }),
        ["NYInteractive/NYItem5"] = Find("Basket of sweets", (g, at) =>
        {
            g.Lathe(at, Palette.Wood, [(24, 0), (34, 26)], Palette.Brown);
            g.Icon("cookie", at.Up(40, -13), 42);
            g.Icon("candy", at.Up(38, 13), 48);
        }),
        ["NYInteractive/NYItem6"] = Find("Box of baubles", (g, at) =>
        {
            g.Box(0.5, 0.5, 0, 3.5, 3.5, 26, Green, 0.1, 2);
            for (int i = 0; i < 4; i++)
            {
                // Integer division and remainder turn i into a grid of two by two: 0 to 3 give
                // (1.35, 1.35), (1.35, 2.65), (2.65, 1.35) and (2.65, 2.65). The nearest ball
                // comes last and covers the others where they overlap.
                g.Ball(Iso.At(1.35 + (i / 2 * 1.3), 1.35 + (i % 2 * 1.3), 36), 15, Baubles[i]);
            }
        }),
        ["NYInteractive/Fence"] = new("Veranda railing", 1, 5, 110, (g, p) =>
        {
            g.Box(0.2, 0, 6, 0.8, 5, 16, Log, 0.05, 2, 0, 1.8);
            // Balusters stand at 0.6, 1.85, 3.1 and 4.35; the next step, 5.6, lies past the end of
            // the five cells. They are painted between the lower and the upper rail, so that the
            // upper one hides their tops.
            for (double y = 0.6; y < 5; y += 1.25)
            {
                g.Turned(0.5, y, Log.Top, [(4, 14), (8, 32), (4, 52), (5, 68)], 1.5);
            }

            g.Box(0.1, 0, 66, 0.9, 5, 76, Log, 0.05, 2, 0, 1.8);
            g.Box(0, 0, 75, 1, 5, 86, Snow, 0.4, 8, 0, 1.2, 0);
        }),
        ["NYInteractive/Pillar"] = new("Post with a lantern", 4, 4, 360, (g, p) =>
        {
            g.Shadow(4, 4);
            g.Box(0.4, 0.4, 0, 3.6, 3.6, 50, "B4ACB8", 0.3, 5);
            g.Drum(2, 2, 50, 310, 23, Log);
            g.Turned(2, 2, Snow, [(28, 306), (25, 318), (8, 328)], 1.4);
            // The glow goes down before the lantern, or it would wash over the lantern's outline.
            g.Glow(Iso.At(3, 3, 200), 90, 90, "FFD98A", 0.7);
            g.Lantern(Iso.At(3, 3, 178));
        }),
        ["Cupboard/Cupboard1007"] = new("Little fir with presents", 4, 5, 210, (g, p) =>
        {
            g.Shadow(4, 5, 0.2);
            g.Fir(1.8, 2.2, 176, Green, true);
            // Screen Y grows downwards, so subtracting 182 sets the star just above the fir, which
            // is 176 high and has its foot on the same cell.
            g.Inked(Shape.Star(Iso.At(1.8, 2.2).X, Iso.At(1.8, 2.2).Y - 182, 13), Palette.Butter);
            g.Gift(2, 3, 0, 1.8, Palette.Cream, Green);
        }),
        ["Cupboard/Cupboard1011"] = new("New Year shop", 4, 7, 330, (g, p) => Shop(g)),
        ["BigCupboard/BigCupboard1015"] = new("Dresser", 5, 12, 250, (g, p) =>
        {
            g.Cabinet(5, 12, 76, Green.Light(0.1), Log, 4);
            g.Shelving(2.6, 12, 76, 2, 56, Green.Light(0.1), Palette.Cream, 1.8, (at, i) => g.Jar(at, Baubles[i % 5], 28 + (i % 2 * 6)));
            g.Teapot(Iso.At(3.9, 3, 76), Red);
            g.Candle(Iso.At(3.9, 9.5, 76));
            g.Boughs(Iso.At(2, 0.6, 204), Iso.At(2, 11.4, 204), sag: 0);
        }),
        ["Full_Table/Full_Table1012"] = new("Toy railway", 8, 12, 150, (g, p) => Railway(g)),
        ["Full_Table/Full_Table1013"] = new("Baking table", 8, 11, 120, (g, p) =>
        {
            g.ClothTable(8, 11, Palette.Cream, Red, Log);
            // The block ends before the pot is drawn, because the pot and the tray are placed in
            // the table's own cells and not from the cottage's corner.
            using (g.On(1.5, 1.2, Top))
            {
                g.Cottage("C9844C");
            }

            g.Pot(Iso.At(6, 2.6, Top), "6FB8F0", Palette.Cream, 20);
            g.Box(2, 6, Top, 6.6, 10, Top + 4, "8C90A8", 0.2, 1, 0, 1.6);
            for (int i = 0; i < 6; i++)
            {
                // Six biscuits in two rows of three: x is 2.9, 4.3 or 5.7 and y is 7 or 8.9. With
                // a radius of 0.75 they stay on the tray, which spans 2 to 6.6 by 6 to 10.
                g.Draw(Iso.Top(Top + 5, Shape.Star(2.9 + (i % 3 * 1.4), 7 + (i / 3 * 1.9), 0.75, 5, 0.55)), "DDA264", Palette.White, 1.6);
            }
        }),
        ["Stool/Stool1012"] = Seats.Stools.Called("Knitted pouffe").Dyed(Red, Palette.Cream, Green, Log),
        ["Chair/G_Chair38"] = Seats.Chairs.Called("Dining chair with cushions").Dyed(Red, Palette.Cream, Green, Palette.DarkWood),
    };

    /// <summary>A garland of fir twigs with baubles and lights in it.</summary>
    public static void Boughs(this Easel g, Spot from, Spot to, double sag, bool withered = false)
    {
        // One twig for about every 11 units of length. The ends must lie at least 11 apart, since
        // Place divides by count.
        int count = (int)((to - from).Length / 11);
        // A straight line plus a parabola that is zero at both ends and equals sag in the middle:
        // with count 10 and i 5 the factor is 4 * 5 * 5 / 100 = 1. A negative sag arches the
        // garland upwards.
        Spot Place(int i) => from + ((to - from) * ((double)i / count)) + new Spot(0, sag * 4 * i * (count - i) / (count * count));
        Tint needles = withered ? "9C8C6C" : Green;
        // A withered garland takes every second twig, and a smaller one, so that it looks thin on
        // the same line.
        for (int i = 0; i <= count; i += withered ? 2 : 1)
        {
            g.Draw(Shape.Star(Place(i).X, Place(i).Y + (i % 3 * 2), withered ? 12 : 18, 7 + (i % 3), 0.5),
                needles.Light(i % 2 * 0.2), needles.Ink, 1.3);
        }

        // Starts at 2 and stops before count, which keeps baubles off both ends, where garlands
        // meet. With i at 2, 5 and 8, i / 3 gives 0, 1 and 2, so neighbours differ in colour.
        // Withered garlands get none.
        for (int i = 2; !withered && i < count; i += 3)
        {
            g.Glow(Place(i), 28, 28, "FFE08A", 0.6);
            g.Ball(Place(i).Up(-3), 7.5, Baubles[i / 3 % 5], 1.3);
        }
    }

    public static void Lantern(this Easel g, Spot foot)
    {
        // The foot is the middle of the lower edge: the glass reaches 13 to each side and 40 up,
        // and the roof ends 58 above the foot.
        g.Draw(Shape.Box(foot.X - 13, foot.Y - 40, 26, 40, 4), "FFEDA8", "5A4048", 3.4);
        g.Glow(foot.Up(18), 12, 16, "FFA83C", 1);
        g.Inked(Shape.Polygon(foot.Up(40, -19), foot.Up(58), foot.Up(40, 19)), Red);
    }

    /// <summary>A toy house of 3 x 3 cells under snow or icing.</summary>
    public static void Cottage(this Easel g, Tint wall)
    {
        g.Box(0.2, 0.2, 0, 2.8, 2.8, 34, wall, 0.05, 0, 0, 1.6);
        // The gable fills the triangle between the top of the box and the ridge. It starts at 33,
        // one below the top of the walls at 34, so that no gap shows.
        g.Inked(Iso.Front(2.8, Shape.Line(0.2, 33, 1.5, 60, 2.8, 33).Close()), wall.Right, 1.6);
        // Door and window lie at 2.82, a little in front of the walls at 2.8.
        g.Inked(Iso.Front(2.82, Iso.Panel(1.1, 0, 1.9, 24, 6)), Red, 1.2);
        g.Inked(Iso.Side(2.82, Iso.Panel(1, 8, 2, 22, 2)), "FFE98A", 1.2);
        // The ridge runs along x at y 1.5, and this is the slope that faces the viewer. Its eaves
        // end at 31, below the top of the wall, so it has to come after the walls. The far slope
        // is only hinted at by the rod along its edge.
        g.Inked(Shape.Polygon(Iso.At(0, 1.5, 63), Iso.At(3, 1.5, 63), Iso.At(3, 3.1, 31), Iso.At(0, 3.1, 31)), Snow, 1.6);
        g.Rod(Iso.At(3, 1.5, 61), Iso.At(3, 0, 32), Snow, 4);
    }

    /// <summary>
    /// Makes a collectable of 4 by 4 cells. The glow is painted first, and draw then gets the
    /// middle of the cells as its foot point, so items are laid out around that spot.
    /// </summary>
    private static Design Find(string label, Action<Easel, Spot> draw) => new(label, 4, 4, 100, (g, p) =>
    {
        g.Glow(Iso.At(2, 2), 76, 38, "FFE98A", 0.9);
        draw(g, Iso.At(2, 2));
    });

    private static void Shop(Easel g)
    {
        g.Shadow(4, 7);
        // The goods at the back come first, then the counter, the posts and the roof, each
        // covering part of what stands behind it.
        g.Shelving(1.9, 7, 60, 3, 54, Log, "FFE9B8", 1.9, (at, i) =>
            g.Icon(i % 4 == 0 ? "gift" : i % 4 == 1 ? "candy" : i % 4 == 2 ? "socks" : "star", at.Up(20), 42));
        g.Cabinet(4, 7, 72, Red, Palette.Cream, 0);
        g.Stripes(Facade.AlongY(3.87), 0.1, 6.9, 10, 62, Red.Right, Palette.Cream, 1.4);
        g.Gift(2.3, 0.5, 72, 1.4, Green, Palette.Butter);
        g.Gift(2.3, 5, 72, 1.6, "6FB8F0", Palette.White);
        foreach (double y in (ReadOnlySpan<double>)[0.2, 6.8])
        {
            g.Rod(Iso.At(3.8, y, 72), Iso.At(3.8, y, 236), Palette.White, 7);
            // Eight short slanting strokes, from 80 to 220 in steps of 20, make the post look like
            // a twisted sugar stick. The post runs from the counter at 72 to the underside of the
            // sign at 236.
            for (double z = 80; z < 230; z += 20)
            {
                g.Stroke(Iso.Front(3.8, Shape.Line(y - 0.1, z + 4, y + 0.1, z)), Red, 5);
            }
        }

        g.Box(0, 0, 236, 2, 7, 276, Red, 0.1, 2);
        g.Awning(Facade.AlongY(2), -0.2, 7.2, 276, Red, 2.4);
        g.Boughs(Iso.At(1.6, 0.2, 282), Iso.At(1.6, 6.8, 282), sag: 0);
    }

    private static void Railway(Easel g)
    {
        g.Shadow(8, 12, 0.24, 0.2);
        g.Box(0, 0, 0, 8, 12, Top - 8, Green, 0.05, 0);
        g.Stripes(Facade.AlongY(8), 0.1, 11.9, 2, Top - 8, Green.Right, Green, 1);
        g.Box(0, 0, Top - 10, 8, 12, Top, Snow, 0.05, 3, 0, 1.2, 0);
        for (double y = 0.4; y < 12; y += 0.8)
        {
            // Sleepers reach from 2.2 to 4.8, half a cell beyond the rails at 2.7 and 4.3. The
            // rails are painted afterwards and 2 higher, so they lie on top.
            g.Stroke(Iso.Top(Top, Shape.Line(2.2, y, 4.8, y)), Palette.DarkWood, 4);
        }

        g.Stroke(Iso.Top(Top + 2, Shape.Line(2.7, 0, 2.7, 12).Add(Shape.Line(4.3, 0, 4.3, 12))), "6F7890", 3.4);
        using Easel.Held held = g.On(0, 0, Top);
        // From here heights count from the table top, as the origin stays raised until the method
        // ends.
        g.Fir(6.8, 1.6, 50, Green, true);
        g.Fir(6.6, 10.4, 42, Green, true);
        using Easel.Held place = g.On(5.7, 5);
        using Easel.Held scale = g.Shrink(default, 0.66);
        // Place and scale add up: the cottage of 3 cells shrinks to 1.98 and stands from 5.7 to
        // about 7.7, inside the table's width of 8.
        g.Cottage("F2B46C");
    }
}
