/*
 * Maps the addresses of the aquapark's pictures to the scenes they are cut from. Each Jigsaw joins
 * a painting method with the places of its pictures, which OfPool and Part convert into pixels on
 * one common grid. Addresses lists what can be asked for, and Draw finds the Jigsaw that knows an
 * address and has it paint that one picture. The order of the tabs matters, as an earlier tab
 * keeps the area it shares with a later one.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The pool, the slides, the changing rooms, the palms and the lawn of the aquapark, all on one grid.</summary>
internal static class Aquapark
{
    /// <summary>
    /// Neighbours meet almost exactly: Pool1 and Pool2 are 5.12 apart, which is 1024 pixels, the
    /// width of Pool1. Spare is given only to tabs that are not whole; Pool5 thus becomes 1024 +
    /// 960 = 1984 wide and 1800 + 960 = 2760 high.
    /// </summary>
    private static readonly Jigsaw pool = new(
        Pool.Draw,
        OfPool("Pool1", 0, 0, 1024, 1340, true), OfPool("Pool2", 5.12, 0, 1024, 2048, true), OfPool("Pool3", 10.24, 0, 1021, 2048, true),
            OfPool("Pool4", 15.342, 0, 1700, 2048),
        OfPool("Pool5", 0, -4.373, 1024, 1800, spare: 960), OfPool("Pool6", 5.12, -4.373, 1022, 876, spare: 640),
            OfPool("Pool7", 10.23, -4.373, 1024, 876, spare: 640),
        OfPool("Pool8", 15.346, -4.373, 3000, 876, spare: 640));

    /// <summary>
    /// The last three parts hang on another cell than the rest. Part turns both cells into the same
    /// pixels, so all of them still fit one painting.
    /// </summary>
    private static readonly Jigsaw lanes = new(
        Slides.Lanes,
        Part("Slide1Parts/Slide1_1", 209, 252, -14.88, -3.12, 1024, 1024, true),
        Part("Slide1Parts/Slide1_2", 209, 252, -4.64, -3.12, 1024, 1024, true),
        Part("Slide1Parts/Slide1_3", 209, 252, -14.88, -4.318, 1024, 122),
        Part("Slide1Parts/Slide1_4", 209, 252, -4.646, -4.318, 1024, 122, spare: 120),
        Part("Slide1Parts/Slide1_5", 209, 252, -18.59, 7.13, 1024, 1024, true),
        Part("Slide1Parts/Slide1_6", 209, 252, -8.35, 7.134, 1024, 1024),
        Part("Slide1Parts/Slide1_7", 209, 252, -18.59, 2.98, 1024, 417), Part("Slide1Parts/Slide1_8", 209, 252, -8.359, 2.979, 1024, 417),
        Part("Slide1Parts/Slide1_9", 127, 252, -7.77, 1.32, 1024, 1400, true),
        Part("Slide1Parts/Slide1_10", 127, 252, 2.45, 1.33, 1024, 1400),
        Part("Slide1Parts/Slide1_11", 127, 252, -7.77, -7.13, 1024, 847, spare: 80));

    /// <summary>
    /// The parts overlap by a pixel or two: the second starts 1022.3 pixels after the first, which
    /// is 1024 wide.
    /// </summary>
    private static readonly Jigsaw loop = new(
        Slides.Loop,
        Part("Slide2Parts/Slide2_1", 217, 200, -6.24, 5.39, 1024, 1400, true),
        Part("Slide2Parts/Slide2_2", 217, 200, 3.983, 5.386, 1024, 1400),
        Part("Slide2Parts/Slide2_3", 217, 200, 14.2, 5.386, 1024, 1024, true),
        Part("Slide2Parts/Slide2_4", 217, 200, 24.44, 5.386, 700, 1024),
        Part("Slide2Parts/Slide2_5", 217, 200, -6.24, -4.85, 1024, 1025, true),
        Part("Slide2Parts/Slide2_6", 217, 200, 3.97, -4.85, 1024, 1025, true),
        Part("Slide2Parts/Slide2_7", 217, 200, 14.2, -4.85, 1024, 1025, true),
        Part("Slide2Parts/Slide2_8", 217, 200, 24.44, -4.85, 700, 1025),
        Part("Slide2Parts/Slide2_9", 217, 200, -4.699, -5.135, 730, 30),
        Part("Slide2Parts/Slide2_10", 217, 200, 2.6, -10.86, 1024, 603, spare: 260),
        Part("Slide2Parts/Slide2_11", 217, 200, 12.83, -10.86, 1600, 603));

    private static readonly Jigsaw palms = new(
        Palms,
        Part("Bush2Parts/Bush2_1", 0, 0, -7.15, -3.21, 1024, 1100, true), Part("Bush2Parts/Bush2_2", 0, 0, 3.09, -3.21, 1024, 1100),
        Part("Bush2Parts/Bush2_3", 0, 0, -7.15, -8.61, 1024, 542, spare: 60),
        Part("Bush2Parts/Bush2_4", 0, 0, 3.08, -8.61, 1024, 542, spare: 60));

    /// <summary>
    /// Has to stay below the four fields it uses. Static fields are set in the order of the text,
    /// so further up it would hold nulls, and both Addresses and Draw would fail on them. The
    /// changing rooms have one tab to a Jigsaw, so nothing is cut out of them.
    /// </summary>
    private static readonly Jigsaw[] all =
    [
        pool, lanes, loop, palms,
        new(ChangingRooms.Cabins, Part("Dressing/Dressing1", 131, 185, -5.97, -3.13, 1000, 1100, spare: 500)),
        new(ChangingRooms.FarWall, Part("Dressing/Dressing2", 132, 184, -0.209, -2.589, 1000, 1000, spare: 500)),
        new(ChangingRooms.NearWall, Part("Dressing/Dressing3", 131, 215, 0, -2.631, 1000, 1000, spare: 500)),
        new(ChangingRooms.Entrance, Part("Dressing/Dressing4", 157, 184, -6.284, -3.146, 1000, 1000, spare: 500)),
    ];

    /// <summary>Every picture, without ending.</summary>
    public static IEnumerable<string> Addresses => all.SelectMany(jigsaw => jigsaw.Files).Append(Lawn.Address);

    /// <summary>
    /// A Jigsaw returns null for an address it doesn't have, before it paints anything, and the
    /// search stops at the first picture. An address that none of them has gives null.
    /// </summary>
    public static Atlas? Draw(string address) => address == Lawn.Address
        ? Lawn.Draw()
        : all.Select(jigsaw => jigsaw.Draw(address)).FirstOrDefault(static atlas => atlas is not null);

    /// <summary>
    /// Places come in units of 200 pixels that count upwards, while a Tab counts downwards, so y is
    /// turned round. Pool2 at 5.12, 0 lands at -1388, 5584.2.
    /// </summary>
    private static Jigsaw.Tab OfPool(string name, double x, double y, int width, int height, bool whole = false, int spare = 0) =>
        new("Backgrounds/Aquapark/" + name, (x - 12.06) * 200, (27.921 - y) * 200, width, height, whole, spare);

    /// <summary>A picture on a thing that stands on a cell and is shown at half its size.</summary>
    private static Jigsaw.Tab Part(
        string file, double cellX, double cellY, double x, double y, int width, int height, bool whole = false, int spare = 0)
    {
        // Offsets are in units of 100 pixels from the foot and count upwards, hence the minus for
        // y. An offset of -6.24, 5.39 is 624 to the left of the foot and 539 above it.
        Spot foot = Iso.At(cellX, cellY);
        return new("Furniture/Aquapark/" + file, foot.X + (x * 100), foot.Y - (y * 100), width, height, whole, spare);
    }

    /// <summary>A bed of palms and flowers, 48 x 35 cells.</summary>
    private static void Palms(Easel g)
    {
        Spot[] bed = Planting.Oblong(1, 1, 47, 34, 9);
        g.RaisedBed(bed, [Palette.Rose, Palette.Butter, Palette.White]);
        // The scene is painted anew for each of its four pictures, so the seed has to be fixed: a
        // different layout each time would break the plants at the seams.
        var scatter = new Pick("aquapark palms");
        var things = new List<(double Order, Action Draw)>();
        for (int i = 0; i < 20; i++)
        {
            // Five columns and four rows, each plant moved by up to 1 either way. Number 7 is
            // column 2, row 1, so it stands near 23.6, 13.6.
            double x = 8 + (i % 5 * 7.8) + scatter.Between(-1, 1);
            double y = 7 + (i / 5 * 6.6) + scatter.Between(-1, 1);
            // Drawn for rocks too, which have no flowers, so that changing what stands at one
            // place leaves the places after it as they were.
            Tint flower = scatter.Of(Palette.Coral, Palette.Rose, Palette.Butter);
            things.Add((x + y, (i % 7) switch
            {
                0 or 4 => () => g.Shrub(x, y, 104, Foliage.Dark, flower, up: 20),
                5 => () => g.Rocks(x, y, 100),
                _ => () => g.Fern(x, y, 170, flower, up: 30),
            }));
        }

        foreach (var (x, y, high, lean) in (ReadOnlySpan<(double, double, double, double)>)
            [(12, 10, 640, 40), (27, 17, 700, 20), (38, 10, 560, 70), (14, 26, 560, -80)])
        {
            // The extra 0.5 puts a palm in front of a plant of equal depth.
            things.Add((x + y + 0.5, () => g.CocoPalm(x, y, high, lean)));
        }

        // A larger x + y is nearer to the viewer, so sorting by it lets near plants cover far
        // ones.
        foreach (var thing in things.OrderBy(thing => thing.Order))
        {
            thing.Draw();
        }
    }
}
