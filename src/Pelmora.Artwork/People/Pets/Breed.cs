/*
 * Pairs an ear drawing with a tail drawing, so that one body can pass for several animals. Draw
 * places both ears and the tail into the item's containers, and the delegates given to the
 * constructor do the painting in the tones of a Coat. Ears are drawn round the origin and rely on
 * Draw to move the canvas there and to put it back; tails use canvas coordinates directly.
 */
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.People.Pets;

/// <summary>What tells a cat from a rabbit at a glance: ears and tail. Face and body are the same for all pets.</summary>
/// <param name="ear">Draws an ear that stands upright on the canvas's origin. The side is -1 for the near ear, 1 for the far one.</param>
/// <param name="tail">Draws the tail behind the body.</param>
internal sealed class Breed(Action<SKCanvas, Coat, int> ear, Action<SKCanvas, Coat> tail)
{
    public static readonly Breed Cat = new(CatEar, CatTail);
    public static readonly Breed Rabbit = new(RabbitEar, (c, coat) => Puff(c, 210, 474, 23, coat.Belly));
    public static readonly Breed Bear = new(BearEar, (c, coat) => Puff(c, 216, 474, 15, coat.Fur));
    public static readonly Breed Dog = new(DogEar, DogTail);
    public static readonly Breed Squirrel = new(SquirrelEar, SquirrelTail);

    public void Draw(Item item, Coat coat)
    {
        foreach ((string container, float x, float y, int side) in ((string, float, float, int)[])
            [("EarFront", 221, 334, -1), ("EarBack", 274, 331, 1)])
        {
            // The canvas is restored when the drawing ends, which also undoes the turn that some
            // ears make and do not take back themselves.
            item.Put(container, c =>
            {
                using SKAutoCanvasRestore place = c.At(x, y);
                ear(c, coat, side);
            });
        }

        item.Put("Tail", c => tail(c, coat));
    }

    /// <summary>An ear grows out of the head: its lower edge has no line.</summary>
    private static void Grown(SKCanvas c, Ramp fur, Action? inside, params Pt[] edge)
    {
        // Adds one point midway between the ends and 6 below the lower of them, so the fill
        // reaches into the head. The rabbit's ends (-13, 0) and (13, 2) give (0, 8). The edge must
        // hold at least one point.
        SKPath whole = Curve.Closed([.. edge, ((edge[0].X + edge[^1].X) / 2, MathF.Max(edge[0].Y, edge[^1].Y) + 6)]);
        c.Rounded(whole, fur, inside, -3, -3, 0);
        // Only the open edge is stroked, which leaves the added lower part without a line.
        c.Stroke(Curve.Open(edge), fur.Line, 2.8f);
    }

    /// <summary>
    /// Multiplying each x by side mirrors the ear. The inner ear goes first and the dark tip over
    /// it.
    /// </summary>
    private static void CatEar(SKCanvas c, Coat coat, int side) => Grown(c, coat.Fur, () =>
    {
        c.Fill(Curve.Closed(new(side * -9, 4, true), new(side * 13, -33, true), new(side * 13, 2, true)), coat.Ear.Base);
        c.Fill(Curve.Closed(new(side * 8, -30, true), new(side * 19, -60, true), new(side * 25, -26, true), (side * 16, -34)),
            coat.Dark.Base);
    }, [new(side * -18, 0, true), (side * -8, -24), new(side * 18, -52, true), (side * 23, -24), new(side * 20, 6, true)]);

    private static void RabbitEar(SKCanvas c, Coat coat, int side)
    {
        // A negative angle leans the near ear to the left and a positive one the far ear to the
        // right, so both point outwards. The outline itself is not mirrored.
        c.RotateDegrees(side * 13);
        Grown(c, coat.Fur, () =>
        {
            SKPath inner = Curve.Closed((-7, 0), (-10, -44), (-5, -84), (2, -90), (8, -46), (7, 0));
            c.Fill(inner, coat.Ear.Base);
            // The shadow shape is wider than the inner ear and is therefore clipped to it.
            c.Within(inner, () => c.Fill(Curve.Closed((3, 6), (2, -50), (2, -92), (20, -50), (20, 6)), coat.Ear.Shadow));
        }, (-13, 0), (-18, -48), (-11, -94), (2, -103), (13, -86), (17, -46), (13, 2));
    }

    private static void BearEar(SKCanvas c, Coat coat, int side)
    {
        c.RotateDegrees(side * 24);
        Grown(
            c, coat.Dark, () => c.Fill(Curve.Circle(side * -1, -13, 11), coat.Ear.Base), (-17, 4), (-23, -14),
            (-14, -32), (2, -36), (18, -30), (24, -12), (17, 5));
    }

    /// <summary>Hangs down beside the face.</summary>
    private static void DogEar(SKCanvas c, Coat coat, int side)
    {
        // Mirrored by side like the cat's ear, but closed and lined all round, because it hangs
        // over the head instead of growing out of it.
        SKPath flap = Curve.Closed(
            (side * -10, -8), (side * 4, -17), (side * 24, -12), (side * 42, 12), (side * 48, 42),
            (side * 38, 58), (side * 22, 50), (side * 13, 26), (side * 4, 8));
        c.Rounded(flap, coat.Dark,
            () => c.Stroke(Curve.Open((side * 22, 0), (side * 34, 22), (side * 36, 44)), coat.Dark.Shadow, 2.6f), -3, -4, 2.8f);
    }

    private static void SquirrelEar(SKCanvas c, Coat coat, int side)
    {
        c.RotateDegrees(side * 12);
        // The dark tuft comes first, so that the ear drawn next hides its root: the tuft starts at
        // about y = -25, while the ear reaches up to -46.
        c.Rounded(
            Curve.Closed(
                new(-9, -26, true), new(-13, -62, true), new(-2, -48, true), new(4, -70, true),
                new(8, -48, true), new(17, -58, true), new(12, -24, true)),
            coat.Dark, null, -2, -2, 2.6f);
        Grown(
            c, coat.Fur,
            () => c.Fill(Curve.Closed((-8, 4), (-8, -20), (0, -34), (8, -20), (8, 4)), coat.Ear.Base), (-15, 2),
            (-17, -22), (0, -46), (17, -22), (15, 2));
    }

    private static void Puff(SKCanvas c, float x, float y, float r, Ramp fur) =>
        c.Rounded(Curve.Cloud(x, y, r, r, bumps: 9, inner: 0.86f), fur, null, -4, -4, 2.8f);

    private static void CatTail(SKCanvas c, Coat coat) =>
        Hose(c, coat.Fur, 20, coat.Dark, [(250, 470), (214, 487), (178, 468), (166, 424), (180, 388)]);

    private static void DogTail(SKCanvas c, Coat coat) =>
        Hose(c, coat.Fur, 22, coat.Belly, [(250, 468), (212, 468), (188, 442), (194, 412), (214, 410)]);

    /// <summary>A tail of one width, with a tip of another colour.</summary>
    private static void Hose(SKCanvas c, Ramp fur, float width, Ramp tip, Pt[] way)
    {
        SKPath line = Curve.Open(way);
        // The tip starts 35 percent of the way from the last point but one to the last, so the way
        // needs at least two points. For the cat that is about (171, 411), ending at (180, 388).
        SKPath end = Curve.Open(Pt.Lerp(way[^2], way[^1], 0.35f), way[^1]);
        // The wider stroke leaves a line of 2.8 on either side, the same weight as on the other
        // shapes.
        c.Cord(line, fur.Line, width + 5.6f, fur.Shadow, width);
        c.Save();
        // Shifting a narrower stroke up and left leaves the shadow tone showing along the lower
        // right. The tip is drawn after the Restore, so it is not shifted.
        c.Translate(-2, -2);
        c.Stroke(line, fur.Base, width - 5);
        c.Restore();
        c.Cord(end, tip, width + 5.6f, width);
    }

    private static void SquirrelTail(SKCanvas c, Coat coat)
    {
        // The outline runs up the outer side, curls over at the top and comes back down the inner
        // side to the body.
        SKPath plume = Curve.Closed(
            new(254, 486, true), (206, 494), (160, 470), (142, 420), (146, 366), (170, 336), (202, 340), (214, 362),
            (204, 378), (194, 390), (204, 416), (232, 442), new(258, 454, true));
        c.Rounded(plume, coat.Fur, () =>
        {
            c.Stroke(Curve.Open((246, 474), (196, 458), (168, 414), (172, 370), (190, 356)), coat.Belly.Base, 17);
            c.Stroke(Curve.Open((212, 484), (166, 452), (152, 400)), coat.Dark.Base, 5);
        }, -4, -5, 2.8f);
    }
}
