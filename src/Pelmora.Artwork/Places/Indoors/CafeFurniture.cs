/*
 * Holds the drawings of a cafe's furniture in one dictionary, All, which maps a piece's key to its
 * Design. For pieces given a drawing lambda, building the dictionary paints nothing: the picture
 * is made when a caller runs that lambda with an Easel. Short pieces are drawn inside their entry
 * and longer ones in private methods, while Ware, Trellis and Bed build a whole Design from a few
 * arguments. Later paint covers earlier paint, so the order of calls within a piece decides what
 * stands in front.
 */
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>The cafe's counters, laid tables and sweets.</summary>
internal static class CafeFurniture
{
    /// <summary>
    /// The colours must stay above All. Static fields are set in textual order, and Dyed receives
    /// Rose, Mint, cream and cocoa while the dictionary is being built, so a colour declared below
    /// it would still be unset there.
    /// </summary>
    public static readonly Tint Rose = "F4A3B8";
    public static readonly Tint Mint = "8FD3BC";
    /// <summary>
    /// Cups and plates on the tables are placed at this height, and Counter measures its body,
    /// stripes and slab from it, so these move together when it changes.
    /// </summary>
    private const double Top = FurnitureBodies.TableTop;
    private static readonly Tint cream = "FFF6E8";
    private static readonly Tint cocoa = "A9714E";

    /// <summary>
    /// Keep the keys distinct: with this indexer form a repeated key replaces the earlier entry
    /// without an exception. The first two numbers of a Design are its footprint in floor units,
    /// and the drawing repeats them, as Cabinet(4, 8, ...) does in a 4 by 8 piece.
    /// </summary>
    public static readonly Dictionary<string, Design> All = new()
    {
        ["Full_Table/Full_TableMaiden1"] = new("Cafe counter", 8, 12, 130, (g, p) => Counter(g)),
        ["Full_Table/Full_TableMaiden2"] = new("Round tea table", 10, 10, 90, (g, p) =>
        {
            g.RoundTable(5, 132, cream, Mint, cocoa);
            g.Plate(Iso.At(5.4, 6.8, Top), 34);
            g.Cake(Iso.At(5.4, 6.8, Top), "A9714E", 27);
        }),
        ["Half_Table/Half_TableMaiden1"] = new("Laid table", 4, 5, 90, (g, p) =>
        {
            g.ClothTable(4, 5, cream, Rose, cocoa);
            g.Cup(Iso.At(3.1, 0.9, Top), Mint);
            g.Cup(Iso.At(0.9, 4.1, Top), Rose);
            g.Plate(Iso.At(3, 3.9, Top));
            g.Cupcake(Iso.At(3, 3.9, Top), Props.Sweets[3]);
        }),
        ["Half_Table/Half_TableMaiden2"] = new("Terrace table", 6, 6, 90, (g, p) =>
        {
            g.RoundTable(3, 80, cream, Rose, "5E8C84");
            g.Cup(Iso.At(2, 4.4, Top), Palette.Butter);
        }),
        ["Nightstand/NightstandMaiden1"] = new("Side table", 4, 4, 70, (g, p) =>
        {
            g.Cabinet(4, 4, Top, Mint, cream, 1);
            g.Disc(Iso.At(2, 2, Top), 32, Rose.Top, 1);
        }),
        ["Chair/ChairMaiden1"] = Seats.Chairs.Called("Heart chair").Dyed(Rose, cream, Mint, "FBEEDC"),
        ["Sofa/SofaMaiden1"] = Seats.Sofas.Called("Buttoned club sofa").Dyed("E9869F", cream, Mint, cocoa),
        ["Stool/StoolMaiden1"] = Seats.Stools.Called("Pouffe").Dyed(Mint, cream, Rose, cocoa),
        ["Bollard/BollardMaiden1"] =
            new("Kitchen cupboard", 5, 5, 90, (g, p) => g.Cabinet(5, 5, FurnitureBodies.CounterTop, Mint, "E9C494", 2)),
        ["KitchenSink/KitchenSinkMaiden1"] = new("Small sink", 5, 5, 140, (g, p) => Sink(g, Mint, "E9C494")),
        ["Cupboard/CupboardMaiden1"] = new("Dessert trolley", 4, 8, 150, (g, p) => Trolley(g)),
        ["Cupboard/CupboardMaiden2"] = new("Ice-cream counter", 4, 10, 330, (g, p) => IceCream(g)),
        ["Cupboard/CupboardMaiden3"] = new("Tea dresser", 4, 7, 250, (g, p) => Dresser(g)),
        ["Cupboard/CupboardMaiden4"] = new("Cake display", 3, 9, 200, (g, p) => Display(g)),
        ["Cupboard/CupboardMaiden5"] = new("Gramophone", 4, 5, 220, (g, p) => Gramophone(g)),
        ["Cupboard/CupboardMaiden6"] = new("Box of hydrangeas", 4, 8, 170, (g, p) =>
        {
            g.Cabinet(4, 8, 56, cream, "7A5A48", 0);
            for (int i = 0; i < 3; i++)
            {
                // The bunches stand at 1.5, 4 and 6.5 along the box, the middle one in another
                // flower. They start at 54, two below the box's top of 56, so that they seem to
                // grow out of it.
                g.Bunch(Iso.At(2, 1.5 + (i * 2.5), 54), 44, 62, Flora.Stock[i == 1 ? 4 : 9]);
            }
        }),
        ["Cupboard/CupboardMaiden7"] = new("Bread rack", 4, 8, 220, (g, p) =>
        {
            g.Shadow(4, 8);
            g.Shelving(4, 8, 0, 3, 54, Palette.Wood, "F6DDB4", 1.9, (at, i) => g.Loaf(at, 18 + (i % 2 * 3)));
            for (int i = 0; i < 3; i++)
            {
                // The profile is a list of (radius, height) pairs, so the basket's rim lies at 172
                // + 18 = 190 and the loaf at 188 sinks slightly into it.
                g.Lathe(Iso.At(2, 1.5 + (i * 2.5), 172), Palette.PaleWood, [(22, 0), (28, 18)], Palette.Brown);
                g.Loaf(Iso.At(2, 1.5 + (i * 2.5), 188), 23);
            }
        }),
        ["Cupboard/CupboardMaiden8"] = new("Sideboard with a samovar", 4, 10, 200, (g, p) => Samovar(g)),
        ["Partition/PartitionMaiden1"] = Trellis(14, roses: true),
        ["Partition/PartitionMaiden2"] = Trellis(14, roses: true),
        ["Partition/PartitionMaiden3"] = Trellis(14, roses: true),
        ["Partition/PartitionMaiden4"] = Trellis(14, roses: false),
        ["Partition/PartitionMaiden5"] = Trellis(19, roses: false),
        ["Partition/PartitionMaiden6"] = new("Gatepost", 1, 1, 200, (g, p) =>
        {
            g.Box(0, 0, 0, 1, 1, 140, cream, 0.1, 3);
            // The glow is painted before the ball so that the halo stays behind the lamp.
            g.Glow(Iso.At(0.5, 0.5, 160), 50, 50, "FFE9A0", 0.6);
            g.Ball(Iso.At(0.5, 0.5, 158), 19, "FFF0B8");
        }),
        ["FlowersMaiden/FlowersMaiden1"] = Bed(Flora.Stock[5], Flora.Stock[1], Flora.Stock[2]),
        ["FlowersMaiden/FlowersMaiden2"] = Bed(Flora.Stock[7], Flora.Stock[4], Flora.Stock[3]),
        ["Vase/VaseMaiden1"] = Ware("Stand of cupcakes", 2, (g, at) => Tiers(g, at.Up(-16, 8))),
        ["Vase/VaseMaiden2"] = Ware("Cake on a stand", 2, (g, at) =>
        {
            // Up takes a rise and then a sideways shift, and a negative rise moves down. The stand
            // ends at height 18, so the first cake sits at 19 and the smaller one at 42, on top of
            // it.
            at = at.Up(-10, 8);
            g.Lathe(at, Props.China, [(15, 0), (4, 5), (4, 14), (30, 18)]);
            g.Cake(at.Up(19), Rose);
            g.Cake(at.Up(42), cream, 14);
        }),
        ["Vase/VaseMaiden3"] = new("Coffee machine", 3, 3, 120, (g, p) => CoffeeMachine(g)),
        ["Vase/VaseMaiden4"] = Ware("Teapot", 2, (g, at) => g.Teapot(at, "8FC4E8")),
        ["Vase/VaseMaiden5"] = Ware("Cup of coffee", 2, (g, at) => g.Cup(at, Rose)),
        ["Vase/VaseMaiden6"] = Ware("Plate of pastries", 4, (g, at) =>
        {
            g.Plate(at, 33);
            // The cupcakes go from far to near. A lower spot on the screen is closer to the viewer
            // and must be painted later to overlap its neighbours.
            g.Cupcake(at.Up(5, 2), Props.Sweets[1]);
            g.Cupcake(at.Up(-3, -15), Props.Sweets[0]);
            g.Cupcake(at.Up(-5, 14), Props.Sweets[2]);
        }),
        ["Vase/VaseMaiden7"] = Ware("Posy of roses", 3, (g, at) =>
        {
            g.Lathe(at, Props.China, [(8, 0), (13, 10), (7, 24), (9, 28)], smooth: true);
            g.Bunch(at.Up(26), 22, 34, Flora.Stock[0]);
        }),
        ["Vase/VaseMaiden8"] = new("Till", 3, 3, 80, (g, p) => Till(g, Rose)),
        ["Vase/VaseMaiden9"] = Ware("Sundae", 2, (g, at) =>
        {
            g.Lathe(at, "DDF0F8", [(10, 0), (3, 4), (3, 12), (15, 28)]);
            g.Ball(at.Up(33, -7), 9, Rose);
            g.Ball(at.Up(33, 7), 9, Mint);
            g.Ball(at.Up(44), 9, cream);
        }),
    };

    public static void Sink(Easel g, Tint body, Tint top)
    {
        g.Cabinet(5, 5, FurnitureBodies.CounterTop, body, top, 2);
        // The rim goes first and the water over it, 0.4 smaller on each side, which leaves an even
        // band of china showing.
        g.Inked(Iso.Ring(1.2, 0.6, 4.4, 4.4, 0.6, FurnitureBodies.CounterTop), Props.China);
        g.Inked(Iso.Ring(1.6, 1, 4, 4, 0.5, FurnitureBodies.CounterTop), "A9DCEE", 1.4);
        Spot tap = Iso.At(0.7, 2.5, FurnitureBodies.CounterTop);
        // From the tap's foot onwards the numbers are screen pixels, where a smaller Y is higher:
        // the pipe climbs about 40, bends over and ends 26 to the side and 20 above the foot.
        g.Rod(Shape.Curve(tap.X, tap.Y, tap.X, tap.Y - 34, tap.X + 16, tap.Y - 40, tap.X + 26, tap.Y - 20), Props.Brass, 5);
    }

    public static void Till(Easel g, Tint body)
    {
        g.Box(0.2, 0.2, 0, 2.8, 2.8, 16, body.Shade(0.3), 0.2, 2, 0, 1.8);
        g.Box(0.3, 0.4, 16, 1.5, 2.6, 52, body, 0.2, 6, 0, 1.8);
        // The display lies at 1.52, just in front of the box face at 1.5, so it sits on the face
        // and not inside it.
        g.Inked(Iso.Front(1.52, Iso.Panel(0.8, 32, 2.2, 45, 2)), "D8F5DC", 1.4);
        for (int key = 0; key < 8; key++)
        {
            // Integer division and remainder turn the key number into two rows of four. Key 6
            // gives row 1, place 2, so it lands at 2.45, 1.8.
            g.Disc(Iso.At(1.9 + (key / 4 * 0.55), 0.7 + (key % 4 * 0.55), 18), 5, cream, 1);
        }
    }

    /// <summary>
    /// Places a small object near the middle of its square footprint, but never further than 1.8
    /// from the origin: size 2 gives 1, size 3 gives 1.5 and size 4 gives 1.8. Dividing by 2.0
    /// keeps the half that integer division would drop for size 3.
    /// </summary>
    private static Design Ware(string label, int size, Action<Easel, Spot> draw) =>
        new(label, size, size, 100, (g, p) => draw(g, Iso.At(Math.Min(1.8, size / 2.0), Math.Min(1.8, size / 2.0))));

    private static void Counter(Easel g)
    {
        g.Shadow(8, 12);
        g.Box(0.2, 0.1, 0, 7.7, 11.8, Top - 4, Rose, 0.1, 0);
        // These are the two faces turned to the viewer. Each face is placed by one side of the
        // body and runs as long as the other, which is why 11.8 and 7.7 swap places in the pairs.
        foreach (var (face, length) in (ReadOnlySpan<(Facade, double)>)[(Facade.AlongX(11.8), 7.7), (Facade.AlongY(7.7), 11.8)])
        {
            g.Stripes(face, 0.3, length - 0.05, 9, Top - 6, face.Tone(Rose), face.Tone(cream), 1.45);
            g.Moulding(face, 0.2, length, 0, 10, cocoa);
        }

        // The slab follows the stripes because it starts at Top - 7 and they end at Top - 6, so it
        // hides their upper ends.
        g.Box(0, 0, Top - 7, 8, 12, Top + 3, cream, 0.2, 3, 0, 2.2, 0);
        g.Stroke(Iso.Ring(0.5, 0.5, 7.5, 11.5, 0.2, Top + 3), Props.Brass, 2);
        g.Box(5, 1, Top + 3, 7.2, 6.6, Top + 7, Palette.Wood, 0.2, 1, 0, 1.6);
        for (int i = 0; i < 4; i++)
        {
            g.Cupcake(Iso.At(6.1, 1.8 + (i * 1.35), Top + 7), Props.Sweets[i]);
        }

        g.Jar(Iso.At(6.4, 8.2, Top + 3), "DDA264");
        g.Jar(Iso.At(6.4, 10.4, Top + 3), Props.Sweets[0]);
    }

    /// <summary>
    /// Works from the inside out: cabinet, lit back panels, shelves with cakes, then the glass and
    /// the brass frame. The panes are translucent and must come after the cakes to be seen in front
    /// of them.
    /// </summary>
    private static void Display(Easel g)
    {
        g.Cabinet(3, 9, 56, Mint, cream, 3);
        g.Fill(Iso.Front(0.1, Shape.Box(0.1, 56, 8.8, 112)).Add(Iso.Side(0.1, Shape.Box(0.1, 56, 2.8, 112))), "FFF1CE", 0.9);
        for (int shelf = 0; shelf < 2; shelf++)
        {
            double z = 57 + (shelf * 52);
            g.Inked(Iso.Ring(0.1, 0.1, 2.9, 8.9, 0, z), "F3FAFC", 1.4);
            for (int i = 0; i < 3; i++)
            {
                // The cakes on the diagonal where i + shelf is 2 are cocoa. The others take sweets
                // 0 and 1 on the lower shelf, 2 and 4 on the upper, so no sweet colour appears
                // twice.
                g.Cake(Iso.At(1.7, 1.7 + (i * 2.9), z + 1), i + shelf == 2 ? cocoa : Props.Sweets[i + (shelf * 2)], 26);
            }
        }

        g.Glaze(Facade.AlongY(2.9), 0.1, 56, 8.9, 178, 0.12);
        g.Glaze(Facade.AlongX(8.9), 0.1, 56, 2.9, 178, 0.2);
        g.Fill(Iso.Ring(0.1, 0.1, 2.9, 8.9, 0, 178), "E4F6FC", 0.55);
        g.Rod(Iso.Ring(0.1, 0.1, 2.9, 8.9, 0, 178), Props.Brass, 3.4);
        // Three corners get a post. The one left out, at 0.1, 0.1, is the farthest from the
        // viewer.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(2.9, 0.1), (2.9, 8.9), (0.1, 8.9)])
        {
            g.Rod(Iso.At(x, y, 56), Iso.At(x, y, 178), Props.Brass, 3.4);
        }
    }

    private static void CoffeeMachine(Easel g)
    {
        Tint red = "E8646C";
        g.Box(0.2, -0.8, 2, 3.4, 3.8, 11, "C9CED8", 0.2, 2, 0, 1.8);
        g.Box(0.2, -0.8, 11, 2, 3.8, 50, "DDE2EA", 0.2, 0, 0, 1.8);
        foreach (double y in (ReadOnlySpan<double>)[0.5, 2.6])
        {
            g.Mug(Iso.At(2.8, y, 11), Props.China);
            g.Rod(Iso.At(2.6, y, 44), Iso.At(3.9, y, 44), Palette.Graphite, 5);
        }

        // The head is painted after the mugs and spouts. It begins at 48 while the back ends at
        // 50, so the overlap leaves no gap between them.
        g.Box(0.1, -0.9, 48, 2.8, 3.9, 78, red, 0.4, 8, 2, 2);
        for (int i = 0; i < 3; i++)
        {
            // On this upright plane the oval's width is in floor units and its height in pixels,
            // hence radii as unlike as 0.34 and 7.
            g.Inked(Iso.Front(2.82, Shape.Oval(0.2 + (i * 1.3), 61, 0.34, 7)), i == 1 ? Props.China : Props.Brass, 1.4);
            g.Mug(Iso.At(1.4, 0.1 + (i * 1.4), 78), Props.Sweets[i]);
        }
    }

    private static void Tiers(Easel g, Spot at)
    {
        for (int tier = 0; tier < 2; tier++)
        {
            Spot plate = at.Up(4 + (tier * 36));
            // The rod runs from the plate below up to this one: tier 1 is at 40 and its rod starts
            // at 4. For tier 0 both ends coincide.
            g.Rod(plate.Up(tier * -36), plate, Props.Brass, 3);
            g.Plate(plate, 30 - (tier * 7));
            // The pairs move inwards with the smaller plate, from 15 either side on tier 0 to 10
            // on tier 1, and take sweets 0 and 2, then 1 and 3.
            g.Cupcake(plate.Up(-3, (tier * 5) - 15), Props.Sweets[tier]);
            g.Cupcake(plate.Up(-4, 15 - (tier * 5)), Props.Sweets[tier + 2]);
        }
    }

    private static void Trolley(Easel g)
    {
        g.Shadow(4, 8, 0.2);
        // The lower tray must come first, since the upper one covers the tops of its posts. The
        // tests on z > 50 tell the two apart: posts run from 10 to 80 below and from 80 to 96
        // above.
        foreach (double z in (ReadOnlySpan<double>)[20, 80])
        {
            g.Box(0.1, 0.1, z, 3.9, 7.9, z + 6, cream, 0.3, 2, 0, 2);
            for (int i = 0; i < 2; i++)
            {
                g.Cake(Iso.At(2.3, 2.2 + (i * 3.6), z + 7), Props.Sweets[(i * 2) + (z > 50 ? 0 : 1)], 28);
            }

            foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(3.7, 0.3), (0.3, 7.7), (3.7, 7.7)])
            {
                g.Rod(Iso.At(x, y, z > 50 ? 80 : 10), Iso.At(x, y, z > 50 ? 96 : 80), Props.Brass, 4);
                g.Inked(Iso.Front(x, Shape.Oval(y, 9, 0.45, 9)), Palette.Graphite);
            }
        }
    }

    private static void IceCream(Easel g)
    {
        g.Cabinet(4, 10, FurnitureBodies.CounterTop, "9CD0EC", cream, 3);
        for (int i = 0; i < 5; i++)
        {
            // Each tub is 1.6 long in a step of 1.8, so the last ends at 9.4 on a counter of 10.
            // The scoop's 1.4 is the middle of the first tub, so both must change together.
            g.Inked(Iso.Ring(1.2, 0.6 + (i * 1.8), 3.6, 2.2 + (i * 1.8), 0.3, 84), Props.Sweets[i], 1.6);
            g.Ball(Iso.At(2.4, 1.4 + (i * 1.8), 92), 12, Props.Sweets[i]);
        }

        using Easel.Held held = g.Shift(new Spot(0, -84));
        // The shift lifts the parasol by 84 pixels, the height of the tubs, to stand it on the
        // counter. It holds until the method ends, so anything drawn after this would be lifted
        // too.
        g.Parasol(0.6, 5, Rose, high: 190, radius: 130);
    }

    private static void Dresser(Easel g)
    {
        g.Cabinet(4, 7, 70, Mint, cream, 2);
        g.Shelving(2.6, 7, 70, 3, 48, Mint, cream, 1.9, (at, i) =>
        {
            // Places 1, 5, 9 and so on get a teapot and the rest a jar. The remainder by 6 keeps
            // the colour index within 0 to 5.
            if (i % 4 == 1)
            {
                g.Teapot(at, Props.Sweets[i % 6]);
            }
            else
            {
                g.Jar(at, Props.Sweets[i % 6], 24);
            }
        });
        g.Vine(Iso.At(2, 0.6, 228), Iso.At(2, 6.6, 228), 14, Flora.Stock[5]);
    }

    private static void Gramophone(Easel g)
    {
        g.Cabinet(4, 5, 76, cocoa, Palette.Wood, 2);
        g.Box(0.5, 0.9, 76, 3.5, 4.1, 96, Palette.DarkWood, 0.1, 2);
        Spot deck = Iso.At(2, 2.5, 97);
        g.Disc(deck, 34, "46425A");
        g.Disc(deck, 10, Rose);
        // Tube, horn and bell are set out in screen pixels from the deck, so moving the deck
        // carries them along. They are painted from the tube outwards, with the glow in the horn's
        // mouth last.
        g.Rod(Shape.Curve(deck.X - 30, deck.Y - 6, deck.X - 40, deck.Y - 40, deck.X - 18, deck.Y - 64), Props.Brass, 9);
        g.Inked(Shape.Polygon(deck.Up(56, -26), deck.Up(118, 10), deck.Up(46, 26)), Props.Brass);
        g.Inked(Shape.Star(deck.X + 22, deck.Y - 82, 42, 8, 0.9), Props.Brass.Top);
        g.Glow(deck.Up(78, 16), 30, 30, Props.Brass.Ink, 0.9);
    }

    private static void Samovar(Easel g)
    {
        g.Cabinet(4, 10, 76, Rose, cream, 4);
        g.Pail(Iso.At(1.8, 1.5, 76), Props.China, Flora.Stock[3], 0.65);
        Spot at = Iso.At(2, 5, 76);
        // The ring reaches 38 to each side and the urn painted over it only 30, so just the ends
        // stay visible, as handles.
        g.Rod(Shape.Oval(at.X, at.Y - 52, 38, 10), Props.Brass, 3.4);
        g.Lathe(at, Props.Brass, [(19, 0), (9, 12), (27, 30), (30, 54), (20, 68), (11, 76)], smooth: true);
        g.Rod(at.Up(24, 12), at.Up(14, 30), Props.Brass, 4);
        g.Teapot(at.Up(76), Props.China);
        g.Cup(Iso.At(2.4, 7.6, 76), Mint);
        g.Cup(Iso.At(2, 9.1, 76), Palette.Butter);
    }

    /// <summary>A low lattice: roses climb along it outside, ivy inside.</summary>
    private static Design Trellis(int length, bool roses) => new("Trellis", 1, length, 130, (g, p) =>
    {
        var face = Facade.AlongY(0.6);
        g.Shadow(1, length, 0.2, 0.2);
        using (g.Clip(face.Panel(0, 26, length, 84)))
        {
            // Each step crosses two laths that span 3 units. Starting at -3 fills the near edge
            // with whole crossings, and the clip cuts off what sticks out at both ends and above
            // 84.
            for (double y = -3; y < length; y += 1.4)
            {
                g.Rod(face.Line(y, 26, y + 3, 86).Add(face.Line(y + 3, 26, y, 86)), cream, 3.4);
            }
        }

        // The sill hides the laths' feet and the rail at 80 to 89 their cut tops. The post at the
        // far end comes before the rail and the other after it, so that each overlaps correctly.
        g.Box(0.2, 0, 0, 0.8, length, 30, roses ? cream : Mint, 0.05, 2, 0, 2);
        g.Box(0, 0, 0, 1, 1, 96, cream, 0.1, 3, 0, 2);
        g.Box(0.1, 0.8, 80, 0.9, length - 0.5, 89, cream, 0.05, 2, 0, 2);
        g.Box(0, length - 1, 0, 1, length, 96, cream, 0.1, 3, 0, 2);
        // Roses cover 0.9 of the length and ivy 0.4: on a trellis of 14 the vines end at 12.6 and
        // 5.6.
        g.Vine(Iso.At(0.6, 1.5, 88), Iso.At(0.6, length * (roses ? 0.9 : 0.4), 88), roses ? 18 : 13,
            roses ? [Flora.Stock[5], Flora.Stock[0]] : [Flora.Stock[1]]);
        g.Ball(Iso.At(0.5, length - 0.5, 104), 9, Props.Brass);
    });

    /// <summary>
    /// Needs at least one flower, since the drawing takes a remainder by their number. The array is
    /// kept by the lambda and read each time the bed is drawn.
    /// </summary>
    private static Design Bed(params (Flora.Bloom, Tint)[] flowers) => new("Long flower bed", 44, 3, 100, (g, p) =>
    {
        g.Shadow(44, 3);
        g.Box(0, 0, 0, 44, 3, 26, "E9B8A0", 0.2, 3);
        g.Bricks(Facade.AlongX(3), 0.2, 43.8, 1, 23, "E5A58C", cream);
        g.Fill(Iso.Ring(0.4, 0.4, 43.6, 2.6, 0.2, 26), "6B4A38");
        for (int i = 0; i < 17; i++)
        {
            // Halving i first plants neighbours in pairs: with three flowers, bunches 0 and 1 take
            // the first, 2 and 3 the second, 4 and 5 the third, then it starts again. The last
            // bunch stands at 42.4 of 44.
            g.Bunch(Iso.At(1.6 + (i * 2.55), 1.6, 24), 33, 38, flowers[i / 2 % flowers.Length]);
        }
    });
}
