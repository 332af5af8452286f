/*
 * Draws a stair tower in layers from the ground up, where later strokes cover earlier ones. Draw
 * splits the height into equal floors and, for each, sets braces and rear posts, then the flight,
 * then the beam and the near corner post. The flights turn around from floor to floor, so one ends
 * at the landing where the next begins. Last come the platform and its fittings, drawn as if on
 * the ground under a shift of the easel that lasts to the end of Draw.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>An open tower of posts, landings and flights of stairs, with a railed platform on top.</summary>
internal sealed record StairTower(double X0, double Y0, double X1, double Y1, double High, Tint Paint)
{
    private const double Flight = 6;

    public void Draw(Easel g)
    {
        // Floors come out near 270 high: 700 gives 3 floors of about 233. A height of 135 or less
        // rounds to none, so the loop is skipped and just base and platform are drawn.
        int floors = (int)Math.Round(High / 270);
        double rise = High / floors;
        g.Blur(Iso.Ring(X0, Y0, X1 + 3, Y1 + 1, 1, 0), Strokes.Shadow, 10, 0.25);
        g.Box(X0 - 1, Y0 - 1, 0, X1 + 1, Y1 + 1, 16, Strokes.Stone, edge: 1);
        for (int floor = 0; floor < floors; floor++)
        {
            // The ground floor starts at 16, on top of the stone base.
            double low = floor == 0 ? 16 : floor * rise;
            double top = (floor + 1) * rise;
            Brace(g, new Spot(X0, Y0), new Spot(X0, Y1), low, top);
            Brace(g, new Spot(X0, Y0), new Spot(X1, Y0), low, top);
            Post(g, X0, Y0, low, top);
            Post(g, X1, Y0, low, top);
            Post(g, X0, Y1, low, top);
            Stairs(g, low, top, upwards: floor % 2 == 0);
            Beam(g, X1 - 0.5, Y0, X1 + 0.5, Y1, top);
            Post(g, X1, Y1, low, top);
            g.Flags(Iso.At(X1 + 0.5, Y0, top - 24), Iso.At(X1 + 0.5, Y1, top - 24), sag: 24);
        }

        g.Box(X0 - 1, Y0 - 1, High - 34, X1 + 1, Y1 + 1, High, Paint, edge: 0.3, top: 2);
        using Easel.Held onTop = g.Shift(new Spot(0, -High));
        g.Boards(Plot.Of((X0, Y0, X1, Y1)), "ECC490", alongX: true, width: 2);
        g.Railing(new(X0, Y0), new(X0, Y1), Strokes.Cream);
        g.Railing(new(X0, Y0), new(X1, Y0), Strokes.Cream);
        g.Sunshade(X0 + 5, Y0 + 5, Paint, radius: 150);
        g.Railing(new(X0, Y1), new(X1, Y1), Strokes.Cream);
        using Easel.Held hung = g.OnWall(Facade.AlongX(Y1 + 0.3), (X0 + X1) / 2, up: 50);
        g.Lifebuoy(30, Palette.Coral);
    }

    /// <summary>
    /// The crossed rods stop at top - 20, the lower edge of the 16 thick bar centred on top - 12.
    /// </summary>
    private static void Brace(Easel g, Spot from, Spot to, double low, double top)
    {
        g.Rod(Iso.At(from.X, from.Y, low), Iso.At(to.X, to.Y, top - 20), Strokes.Cream, 8);
        g.Rod(Iso.At(to.X, to.Y, low), Iso.At(from.X, from.Y, top - 20), Strokes.Cream, 8);
        g.Rod(Iso.At(from.X, from.Y, top - 12), Iso.At(to.X, to.Y, top - 12), Strokes.Cream, 16);
    }

    private void Post(Easel g, double x, double y, double low, double top) =>
        g.Box(x - 0.7, y - 0.7, low, x + 0.7, y + 0.7, top, Paint, edge: 0.4, top: 0, depth: 0);

    private void Beam(Easel g, double x0, double y0, double x1, double y1, double top) =>
        g.Box(x0, y0, top - 24, x1, y1, top, Paint, edge: 0.1, top: 2, depth: 0);

    /// <summary>One flight along the side that looks to the lower left, and the landing that it ends on.</summary>
    private void Stairs(Easel g, double low, double top, bool upwards)
    {
        const int Steps = 9;
        // Even floors climb towards X0 in the front strip, odd ones back towards X1 one strip
        // behind. Three cells at each end are kept for landings, so the tower must be more than 6
        // wide in x.
        double near = upwards ? Y1 : Y1 - Flight;
        double from = upwards ? X1 - 3 : X0 + 3;
        double to = upwards ? X0 + 3 : X1 - 3;
        g.Box(X0, Y1 - (Flight * 2), top - 14, X0 + 3, Y1, top, Strokes.Timber.Top, edge: 0.1, top: 2, depth: 0);
        for (int i = 0; i < Steps; i++)
        {
            // Treads are drawn from small x to large x in both directions, so an upward flight
            // starts with its top step, 8.
            int step = upwards ? Steps - 1 - i : i;
            double x = from + ((to - from) * (step + 0.5) / Steps);
            // Nine steps share ten equal rises, the last one leading onto the landing: from 16 to
            // 270 they lie at 41.4 up to 244.6.
            double z = low + ((top - low) * (step + 1) / (Steps + 1));
            double half = Math.Abs(to - from) / Steps / 2;
            g.Box(x - half, near - Flight, z - 12, x + half, near, z, Strokes.Timber.Light(0.2), edge: 0.1, top: 2, depth: 0);
        }

        g.Rod(Iso.At(from, near, low), Iso.At(to, near, top - 16), Paint.Light(0.4), 18);
        for (int i = 0; i <= Steps; i++)
        {
            Spot foot = Iso.At(from + ((to - from) * i / Steps), near, low + ((top - 16 - low) * i / Steps));
            g.Rod(foot, foot - new Spot(0, 100), Strokes.Cream, 4);
        }

        // Runs 100 above the sloping side board, level with the tops of the bars.
        g.Rod(Iso.At(from, near, low + 100), Iso.At(to, near, top + 84), Palette.Butter, 9);
        g.Box(X1 - 3, Y1 - (Flight * 2), top - 14, X1, Y1, top, Strokes.Timber.Top, edge: 0.1, top: 2, depth: 0);
    }
}
