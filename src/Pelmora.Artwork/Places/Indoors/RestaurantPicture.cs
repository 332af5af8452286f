using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>A restaurant on the quay. Its ovens stand along the left wall, where nobody walks.</summary>
internal static class RestaurantPicture
{
    public static readonly Plot Walk = Plot.Of((14, 0, 88, 92));

    private static readonly Hall hall = new(4, -2, 90, 94);
    private static readonly Tint brick = "D98A68";
    private static readonly Tint blue = RestaurantFurniture.Blue;
    private static readonly Tint steel = RestaurantFurniture.Steel;

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Outskirts.Harbour(s, hall);
        g.Tiled(hall.Floor, 6, "F3DDC0", (i, j, half) =>
        {
            Tint clay = "E2A27C";
            g.Fill(Flooring.Square(half, 22), clay.Light(Flooring.Vary(i, j, 4) * 0.08));
            g.Fill(Shape.Star(-half, -half, 17, 4, 0.7), "5E8C84");
        });
        Plot kitchen = Plot.Of((4, 35, 48, 94));
        g.Majolica(kitchen, 4.4, "FBF8F0", "8FBCE0", Palette.Honey);
        g.Border(kitchen, blue, Strokes.Cream, 0.8);
        foreach (var (x0, y0, x1, y1) in (ReadOnlySpan<(double, double, double, double)>)
            [(14, 2, 34, 23), (50, 0.5, 76, 16), (36, 19.5, 60, 34), (62, 25, 86, 48), (54, 54, 76, 74)])
        {
            g.Rug(x0, y0, x1, y1, "F6E6C4", "6F9C78", Strokes.Cream, Woven.Wreath);
        }

        g.Rug(20, 46, 25, 78, "F4D08C", "D9825C", Strokes.Cream, Woven.Plain);
        g.Rug(52, 79, 78, 90, "C9585A", "8F3C48", "F4D08C", Woven.Wreath);
        hall.Plinth(g, "E9D2B0");
        hall.Walls(g, Strokes.Cream, (face, from, to) =>
        {
            g.Fill(face.Panel(from, 0, to, hall.High), "F9DFAC");
            g.Bricks(face, from, to, 0, 110, brick, "F3DDC0");
            g.Moulding(face, from, to, 106, 118, Palette.DarkWood);
            g.Moulding(face, from, to, hall.High - 30, hall.High, Palette.DarkWood);
        });
        DiningRoom(g);
        Ovens(g, hall.Left);
        s.Daylight(0.7);
    }

    private static void DiningRoom(Easel g)
    {
        Facade wall = hall.Right;
        for (int i = 0; i < 3; i++)
        {
            double along = 31 + (i * 23);
            g.Casement(wall, along, 130, 200, 230, "6F9C78", () => Sea(g), arch: true);
            g.Sunlight(wall, along, 10, alpha: 0.2);
            g.Sconce(wall, along + 11.5, 300, "FFDC96");
            g.Picture(wall, along + 11.5, 190, i == 0 ? "fish" : i == 1 ? "steak" : "salad", "CFE4D0", 64);
        }

        g.Menu(wall, 18, 246, "soup", "salad", "steak", "coffee");
        g.Vine(wall.At(5, 0.4, 392), wall.At(89, 0.4, 392), 20, (Flora.Bloom.Globe, "9A6CC0"));
        using Easel.Held held = g.On(4, 1);
        g.Cabinet(5, 28, 84, Palette.DarkWood, "F4F0E8", 8);
        g.Shelving(2.4, 28, 120, 3, 66, Palette.DarkWood, "F6D9A8", 1.3, (at, i) =>
            g.Bottle(at, i / 4 % 3 == 0 ? "A03C58" : i / 4 % 3 == 1 ? "4C8A5C" : "E0B84C"));
        for (int i = 0; i < 8; i++)
        {
            g.Cocktail(Iso.At(3.6, 3 + (i * 3), 84), i % 2 == 0 ? "C04868" : "F4DC8C");
        }
    }

    private static void Sea(Easel g)
    {
        g.Fill(Shape.Box(-110, -84, 220, 84), "6FBCE0");
        g.Writing(-90, -66, 190, 4, "E4F8FB", 16);
        g.Fill(Shape.Line(22, -92, 50, -150, 56, -92).Close(), "FFFFFF");
        g.Fill(Shape.Line(16, -89, 70, -89, 62, -78, 24, -78).Close(), Palette.Coral);
        g.Dot(new Spot(-46, -160), 20, "FFF0A8");
    }

    private static void Ovens(Easel g, Facade wall)
    {
        g.Bricks(wall, 34, 94, 0, 264, "F8F6F0", "C4D2DC", variety: 0.08);
        g.Moulding(wall, 34, 94, 260, 274, blue);

        // The bread oven.
        g.Box(4, 36, 0, 12.5, 48, 92, brick, 0.2, 3);
        g.Bricks(Facade.AlongY(12.5), 36.2, 47.8, 0, 88, brick.Right, "E9CDB0");
        g.Drum(7, 42, 180, 400, 30, brick);
        g.Turned(8.2, 42, brick, [(112, 92), (104, 150), (72, 200), (30, 224)]);
        using (g.OnWall(Facade.AlongY(12.2), 42.6, 94))
        {
            Shape mouth = new Shape().From(-46, 0).Bend(-52, -96, 52, -96, 46, 0).Close();
            g.Rod(mouth, Strokes.Cream, 14);
            g.Fill(mouth, "5A2C28");
            g.Glow(new Spot(0, -14), 90, 80, "FFA040", 0.8);
            g.Flames(new Spot(0, -2), 0.62);
        }

        for (int i = 0; i < 3; i++)
        {
            g.Put(RestaurantFurniture.Range, 4.5, 50 + (i * 5));
        }

        g.Box(4, 54, 290, 7, 61, 392, steel, 0.1, 0);
        g.Inked(Shape.Polygon(Iso.At(7, 54, 300), Iso.At(7, 61, 300), Iso.At(10, 65.5, 240), Iso.At(10, 49.5, 240)), steel.Top, 2.4);
        g.Inked(Shape.Polygon(Iso.At(4, 61, 300), Iso.At(7, 61, 300), Iso.At(10, 65.5, 240), Iso.At(4, 65.5, 240)), steel, 2.4);
        g.Inked(Facade.AlongY(10).Panel(49.5, 220, 65.5, 240), RestaurantFurniture.Copper.Right, 2.4);
        g.Inked(Facade.AlongX(65.5).Panel(4, 220, 10, 240), RestaurantFurniture.Copper, 2.4);
        RestaurantFurniture.Pans(g, wall, 67, 84, 230);
        g.Ledge(wall, 67, 84, 300, Palette.DarkWood, 1.8, (at, i) => g.Jar(at, Props.Drinks[i % 3], 28 + (i % 2 * 10)));
        using (g.On(4.5, 65))
        {
            g.Cabinet(5, 14, FurnitureBodies.CounterTop, steel, "F4F0E8", 5);
            g.Loaf(Iso.At(2.5, 2.4, 84), 26);
            g.Pot(Iso.At(2.4, 6.5, 84), RestaurantFurniture.Red, "9CC86C");
            g.Icon("carrot", Iso.At(2.8, 11, 100), 52);
        }

        using (g.On(4.5, 79))
        {
            CafeFurniture.Sink(g, steel, "F4F0E8");
        }

        g.Put(Kitchen.Fridges.Called("Round fridge").Dyed("BFDCEC", steel, Strokes.Cream, Palette.Wood), 4.5, 86);
    }
}
