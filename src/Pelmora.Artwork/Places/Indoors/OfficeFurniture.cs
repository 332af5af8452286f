using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>Desks, files and glass walls.</summary>
internal static class OfficeFurniture
{
    public static readonly Tint Oak = "E6BE8A";
    public static readonly Tint Navy = "4F7CB4";
    public static readonly Tint Shell = "F4F6FA";
    private const double Top = FurnitureBodies.TableTop;
    private static readonly Tint steel = "6F7C96";

    public static readonly Design Files = new("Filing cabinet", 4, 5, 230, FilingCabinet);

    public static readonly Design Binders = new("Shelves of files", 3, 10, 240, (g, p) =>
    {
        g.Shadow(3, 10);
        g.Shelving(3, 10, 0, 4, 54, Shell, "C4D2E4", 0.75, (at, i) => Binder(g, at, i));
    });

    public static readonly Dictionary<string, Design> All = new()
    {
        ["Cupboard/CupboardBuss1"] = Files,
        ["Cupboard/CupboardBuss2"] = new("Water cooler", 5, 5, 210, (g, p) => Cooler(g)),
        ["Cupboard/CupboardBuss8"] = new("Office plant", 5, 5, 270, (g, p) => g.Foliage(Iso.At(2.5, 2.5), Shell, 1.2)),
        ["Partition/PartitionBuss2"] = new("Glass wall", 1, 5, 250, (g, p) => GlassWall(g)),
        ["Partition/PartitionBuss1"] = new("Board of notes", 1, 5, 240, (g, p) => g.Notes(Facade.AlongY(0), 2.5, 170, 92)),
        ["Painting/PaintingBuss1"] = new("Chart", 1, 6, 240, (g, p) => g.Chart(Facade.AlongY(0), 3, 170, 120)),
        ["Full_Table/Full_TableBuss1"] = new("Low file case", 5, 10, 70, (g, p) =>
        {
            g.Shadow(5, 10);
            g.Shelving(4.9, 10, 0, 1, 46, Navy, "C4D2E4", 0.75, (at, i) => Binder(g, at, i));
            g.Box(0, 0, Top - 6, 5, 10, Top, Oak, 0.1, 2, 0, 2.2, 0);
            g.Papers(3.4, 2.4, Top, Palette.Butter);
            g.Papers(2.6, 7.6, Top, Palette.Mint);
        }),
        ["Full_Table/Full_TableBuss2"] = new("Busy desk", 4, 9, 150, (g, p) => Desk(g)),
        ["Nightstand/NightstandBuss1"] = new("Desk cupboard", 5, 5, 64, (g, p) => g.Cabinet(5, 5, Top, Navy, Oak, 2, Shell)),
        ["Stool/StoolBuss1"] = Swivel("F28A5C"),
        ["Computer/ComputerBuss1"] = Computer("62AACF", length: 4),
        ["Computer/ComputerBuss2"] = Computer(Palette.Honey, length: 3),
        ["Sofa/SofaBuss1"] = Seats.Sofas.Called("Low lounge sofa").Dyed("F2B84B", Navy, Shell, Palette.DarkWood),
        ["Chair/ChairBuss1"] = Seats.Chairs.Called("Shell chair").Dyed("58B0A8", Shell, Navy, Palette.DarkWood),
        ["Half_Table/Half_TableBuss1"] = new("Table with magazines", 6, 8, 90, (g, p) =>
        {
            g.Legs(6, 8, steel, 3.4);
            g.Box(0, 0, Top - 7, 6, 8, Top, Oak, 1.2, 2, 0, 2.2, 0);
            g.Papers(3.6, 5.8, Top, Palette.Coral);
            g.Cup(Iso.At(4.2, 2.4, Top), Navy);
        }),
        ["Vase/VaseBuss10"] = new("Desk plant", 2, 2, 110, (g, p) => g.Foliage(Iso.At(2.2, 2.2), Palette.Coral, 0.48)),
    };

    /// <summary>A chair on castors.</summary>
    public static Design Swivel(Tint cloth) => new("Swivel chair", 4, 4, 140, (g, p) =>
    {
        Spot foot = Iso.At(2, 2);
        g.Glow(foot, 60, 30, "4A2C40", 0.4);
        for (int i = 0; i < 5; i++)
        {
            Spot way = Touches.Round((i / 5.0) + 0.65, 44);
            g.Ball(foot.Up(3 - (way.Y / 2), way.X), 5.5, Palette.Graphite, 1.3);
            g.Rod(foot.Up(14), foot.Up(9 - (way.Y / 2), way.X), steel, 4.5);
        }

        g.Rod(foot.Up(12), foot.Up(34), "C5CBDA", 8);
        g.Rod(Iso.At(0.4, 2, 30), Iso.At(0.3, 2, 70), steel, 9);
        g.Box(0, 0.3, 54, 0.9, 3.7, 126, cloth, 0.45, 10, 8);
        g.Rod(Shape.Line(10, -20, 34, -8, 36, -40).Add(Shape.Line(14, -52, 52, -33)), steel, 5);
        g.Box(0.4, 0.3, 29, 3.8, 3.7, 41, cloth, 0.9, 6, 5, puff: 3);
        g.Rod(Shape.Line(-30, 22, -32, -6).Add(Shape.Line(-52, -18, -14, 1)), steel, 5);
    });

    public static void Chart(this Easel g, Facade face, double along, double up, double wide) =>
        g.Board(face, along, up, wide, wide * 0.8, steel, "FFFFFF", () =>
    {
        using Easel.Held scale = g.Shrink(default, wide / 120);
        for (int i = 0; i < 5; i++)
        {
            g.Tile((i * 20) - 48, 22 - (i * 10) - (i % 2 * 8), 15, 16 + (i * 10) + (i % 2 * 8), Props.Drinks[(i + 1) % 6].Top);
        }

        g.Stroke(Shape.Line(-46, 4, -22, -16, -4, -10, 32, -38).Add(Shape.Line(20, -39, 32, -38, 30, -27)), "E8505F", 3.6);
    });

    public static void Notes(this Easel g, Facade face, double along, double up, double wide) =>
        g.Board(face, along, up, wide, 100, Oak, "D9AE7C", () =>
    {
        int number = 0;
        for (double x = 8 - (wide / 2); x < (wide / 2) - 22; x += 27)
        {
            for (double y = -42; y < 30; y += 30)
            {
                double drop = Flooring.Vary(++number, 1, 6);
                g.Tile(x, y + drop, 22, 22, Props.Sweets[number * 2 % 5].Top, 1);
                g.Dot(new Spot(x + 11, y + drop + 3), 2.4, "E8505F");
            }
        }
    });

    private static void Binder(Easel g, Spot at, int number)
    {
        Tint back = Props.Drinks[number / 3 % 6].Light(0.15);
        g.Inked(Shape.Line(at.X - 7, at.Y + 4, at.X + 7, at.Y - 3, at.X + 7, at.Y - 41, at.X - 7, at.Y - 34).Close(), back, 1.4);
        g.Stroke(Shape.Line(at.X, at.Y - 28, at.X, at.Y - 17), "FFFFFF", 6);
        g.Dot(at.Up(7), 2.4, back.Ink);
    }

    private static void FilingCabinet(Easel g, Piece p)
    {
        Tint paint = "8FB4CC";
        g.Shadow(4, 5);
        g.Box(0.1, 0.1, 0, 3.9, 4.9, 168, paint, 0.1, 3);
        for (int i = 0; i < 4; i++)
        {
            g.Door(3.92, 0.4, 8 + (i * 39), 4.6, 43 + (i * 39), paint, 3, field: false);
            g.Inked(Iso.Front(3.94, Iso.Panel(1.8, 28 + (i * 39), 3.2, 37 + (i * 39), 1)), "FFFFFF", 1.2);
            g.Rod(Iso.At(4, 1.7, 20 + (i * 39)), Iso.At(4, 3.3, 20 + (i * 39)), Shell, 3);
        }

        g.Box(0.6, 0.5, 168, 3.4, 2.5, 198, "DDB07C", 0.1, 2, 0, 1.8);
        g.Inked(Iso.Front(3.42, Iso.Panel(1, 176, 2, 188, 1)), "FFFFFF", 1.2);
        g.SmallPlant(2.2, 3.8, 168, Palette.Coral);
    }

    private static void GlassWall(Easel g)
    {
        var face = Facade.AlongY(0.6);
        g.Fill(Iso.Area(0.6, 0, 1.6, 5), "4A2C40", 0.1);
        g.Fill(face.Panel(0, 40, 5, 232), "7CC4F0", 0.26);
        g.Glaze(face, 0, 40, 5, 232, 0.2);
        g.Fill(face.Panel(0, 112, 5, 134).Add(face.Panel(0, 140, 5, 145)), "FFFFFF", 0.5);
        g.Box(0.1, 0, 0, 0.8, 5, 42, Oak, 0.02, 1, 0, 1.6);
        g.Rod(face.Line(0.1, 44, 0.1, 232, 5, 232, 5, 44), Navy, 4);
    }

    private static void Desk(Easel g)
    {
        g.Legs(4, 9, steel, 3.6);
        g.Box(0.3, 6.2, 4, 3.8, 8.8, Top - 6, Shell, 0.1, 1, 0, 2);
        for (int i = 0; i < 2; i++)
        {
            g.Door(3.82, 6.4, 8 + (i * 23), 8.6, 28 + (i * 23), Navy.Top, 2, field: false);
            g.Knob(3.84, 7.5, 19 + (i * 23), 2.6, Shell);
        }

        g.Box(0, 0, Top - 7, 4, 9, Top, Oak, 0.2, 2, 0, 2.2, 0);
        Spot lamp = Iso.At(0.9, 0.9, Top);
        g.Disc(lamp, 13, Palette.Coral);
        g.Rod(Shape.Line(lamp.X, lamp.Y, lamp.X - 8, lamp.Y - 44, lamp.X + 20, lamp.Y - 62), steel, 3);
        g.Glow(Iso.At(2.4, 1.2, Top), 44, 22, "FFF3B0", 0.9);
        g.Lathe(lamp.Up(44, 24), Palette.Coral, [(17, 0), (13, 13), (5, 20)]);
        g.Mug(Iso.At(3.1, 1.5, Top), Palette.Mint);
        for (int i = 0; i < 3; i++)
        {
            g.Box(0.5 + (i % 2 * 0.2), 7.3, Top + (i * 7), 2.6 + (i % 2 * 0.2), 8.8, Top + (i * 7) + 7,
                Props.Drinks[i + 1].Top, 0.05, 1, 0, 1.4);
        }

        g.Papers(1.7, 8, Top + 21);
    }

    private static Design Computer(Tint accent, int length) => new("Computer", 3, length, 100, (g, p) =>
    {
        g.Disc(Iso.At(0.5, 1.8), 16, "C5CBDA");
        g.Rod(Iso.At(0.4, 1.8), Iso.At(0.4, 1.8, 30), "C5CBDA", 7);
        g.Board(Facade.AlongY(0.6), 1.8, 50, 80, 54, "565E7C", "EAF6FF", () =>
        {
            g.Fill(Shape.Box(-40, -27, 80, 12), accent);
            g.Writing(-32, -6, 28, 4, Navy, 8);
            g.Dot(new Spot(19, 5), 14, Palette.Mint);
            g.Fill(Shape.Line(19, 5, 19, -9, 29, -5, 33, 5).Close(), Palette.Coral);
        });
        g.Box(1.6, 0.6, 0, 2.8, 3.5, 4, Shell, 0.1, 1, 0, 1.4);
        for (int key = 0; key < 14; key++)
        {
            g.Fill(Iso.Top(4, Shape.Box(1.8 + (key / 7 * 0.45), 0.8 + (key % 7 * 0.37), 0.33, 0.26)), steel, 0.7);
        }
    });

    private static void Cooler(Easel g)
    {
        g.Shadow(5, 5, 0.2);
        g.Box(0.8, 0.8, 0, 4.2, 4.2, 118, Shell, 0.4, 6);
        g.Inked(Iso.Front(4.22, Iso.Panel(1.4, 56, 3.6, 98, 5)), "C9D6DE");
        g.Ball(Iso.At(4.3, 2, 88), 5, Palette.Coral, 1.5);
        g.Ball(Iso.At(4.3, 3, 88), 5, "62AACF", 1.5);
        g.Lathe(Iso.At(4.2, 2.9, 58), Props.China, [(5, 0), (7, 15)]);
        g.Turned(2.5, 2.5, "8FD2F0", [(14, 118), (34, 132), (35, 178), (26, 192)], 2.2);
        g.Stroke(Shape.Line(-20, -88, -20, -122), "FFFFFF", 6, 0.6);
    }
}
