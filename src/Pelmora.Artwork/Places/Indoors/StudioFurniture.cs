using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>The instruments that clients of the studio stand at, and its benches.</summary>
internal static class StudioFurniture
{
    public static readonly Tint Black = "524C68";
    public static readonly Tint Teal = "4FA8A4";
    public static readonly Tint Orange = "F2904C";

    public static readonly Design Stack = new("Amplifiers", 5, 5, 240, (g, p) =>
    {
        g.Shadow(5, 5);
        g.Amplifier(0.8, 0, 0, 5, 116, Black);
        g.Amplifier(0.8, 0.2, 116, 4.6, 100, Orange);
    });

    public static readonly Dictionary<string, Design> All = new()
    {
        ["ThingJob/ThingJob15"] = new("Instrument maker's bench", 5, 5, 90, (g, p) =>
        {
            g.Cabinet(5, 5, FurnitureBodies.CounterTop, Teal, Palette.Wood, 2);
            g.Grain(FurnitureBodies.CounterTop, 0.2, 0.2, 4.8, 4.8, Palette.Wood, p.Pick);
        }),
        ["ThingJob/ThingJob21"] = new("Guitars", 5, 10, 230, (g, p) =>
        {
            Riser(g, 10, "8F6CB8");
            g.Amplifier(0.4, 0.4, 14, 3.8, 84, Orange);
            foreach (var (x, y, paint) in (ReadOnlySpan<(double, double, Tint)>)
                [(3.8, 4.2, "E8505F"), (2.6, 6.2, "EDAE5C"), (2.6, 9, "4FB0E0")])
            {
                Spot foot = Iso.At(x, y, 14);
                g.Rod(Shape.Line(foot.X - 24, foot.Y, foot.X, foot.Y - 36, foot.X + 24, foot.Y), Black, 4);
                g.Guitar(foot.Up(8), paint, electric: y is < 5 or > 8);
            }
        }),
        ["ThingJob/ThingJob22"] = new("Upright piano", 5, 15, 260, (g, p) => Piano(g)),
        ["ThingJob/ThingJob23"] = new("Drum kit", 5, 15, 220, (g, p) => Drums(g)),
        ["ThingJob/ThingJob24"] = new("Strings", 5, 10, 280, (g, p) =>
        {
            Riser(g, 10, "C8586C");
            g.Fiddle(Iso.At(2.2, 2.2, 14), 1.2);
            Spot desk = Iso.At(2.4, 8.6, 14);
            g.Rod(Shape.Line(desk.X - 18, desk.Y + 4, desk.X, desk.Y - 20, desk.X + 18,
                desk.Y + 4).Add(Shape.Line(desk.X, desk.Y - 20, desk.X, desk.Y - 120)), Black, 3.4);
            g.Board(Facade.AlongY(2.5), 8.6, 150, 62, 46, Black, Palette.White, () => g.Writing(-24, -12, 48, 3, Black, 12));
            g.Fiddle(Iso.At(3.6, 6.2, 14), 0.66);
        }),
        ["ThingJob/ThingJob25"] = Stack,

        // An upright piano would turn its back to the room here.
        ["KeysClub/KeysClub2"] = Hobbies.Keys.Called("Keyboard"),
    };

    private static void Riser(Easel g, double length, Tint carpet)
    {
        g.Shadow(5, length);
        g.Box(0, 0, 0, 5, length, 14, Black, 0.3, 2);
        g.Draw(Iso.Ring(0.3, 0.3, 4.7, length - 0.3, 0.2, 14), carpet, Props.Brass, 2);
    }

    private static void Piano(Easel g)
    {
        // The client stands in the middle of the footprint, so the piano stands back from it.
        using Easel.Held held = g.On(-3.6, 0);
        Tint wood = "A85A48";
        g.Shadow(5, 15);
        g.Box(0.2, 1, 0, 2.8, 14, 170, wood, 0.15, 3);
        g.Door(2.82, 1.6, 108, 13.4, 160, wood, 4);
        g.Door(2.82, 1.6, 10, 13.4, 62, wood, 4);
        g.Leg(4.4, 1.6, 72, 7, wood);
        g.Leg(4.4, 13.4, 72, 7, wood);
        g.Box(2.8, 1, 70, 5, 14, 86, wood, 0.15, 2);
        g.Keys(3.1, 1.6, 4.9, 13.4, 87);
        g.Board(Facade.AlongY(3), 7.5, 122, 76, 46, Palette.Cream, Palette.White, () => g.Writing(-30, -12, 60, 3, Black, 12));
        g.Box(0, 0.8, 168, 3, 14.2, 176, wood, 0.15, 2);
        g.Lathe(Iso.At(1.5, 3, 176), Palette.Wood, [(15, 0), (4, 44)]);
        g.Pail(Iso.At(1.5, 11.6, 176), Props.China, Flora.Stock[0], 0.6);
    }

    private static void Drums(Easel g)
    {
        Tint shell = "E8505F";
        g.Draw(Iso.Ring(0, 0, 5, 15, 0.6, 0), Teal, Props.Brass, 3);
        g.Cymbal(Iso.At(0.8, 1), 170);
        g.Drumhead(Iso.At(3.2, 1.8), 22, 76, 36, shell);
        g.Drumhead(Iso.At(1.8, 4.4), 60, 84, 33, Palette.Cream);

        // The client stands in the gap.
        using Easel.Held held = g.On(0, 4.4, -14);
        g.Cymbal(Iso.At(0.4, 9.6, 14), 176);
        for (double x = 1.6; x < 4.2; x += 0.2)
        {
            g.Draw(Iso.Front(x, Shape.Oval(7.6, 64, 2.5, 50)), shell, x < 1.7 ? shell.Ink : shell, 3);
        }

        Shape head = Iso.Front(4.2, Shape.Oval(7.6, 64, 2.4, 48));
        g.Fill(head, Palette.Cream);
        g.Rod(head, Palette.Steel, 5);
        using (g.OnWall(Facade.AlongY(4.2), 7.6, 64))
        {
            g.Inked(Shape.Star(0, 0, 30), Palette.Butter);
        }

        g.Drumhead(Iso.At(2.4, 6, 114), 0, 30, 26, shell);
        g.Drumhead(Iso.At(2.4, 8.8, 114), 0, 30, 26, shell);
    }
}
