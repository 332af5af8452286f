/*
 * Paints a small stall from the wall outwards: plain box, plank seams, a round sign on the side
 * wall, the lit hatch with goods, the counter, then roof, awning and name. Each later part covers
 * the edges of earlier ones, so the order matters. The longer visible wall becomes the selling
 * side and the other gets the round sign. AddTo hands Draw to the Scenery as a callback, but Draw
 * can also be called directly.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>A stocked stall with a name, at the scale of people: it wants about 12 x 8 cells and is 470 pixels high.</summary>
internal sealed record Kiosk(double X0, double Y0, double X1, double Y1, Shop Shop)
{
    /// <summary>
    /// Height of the walls in pixels; roof, awning and name are all placed from it.
    /// </summary>
    private const double Eaves = 310;

    /// <summary>It sells on its longer side.</summary>
    private bool ToTheLeft => X1 - X0 >= Y1 - Y0;

    public void AddTo(Scenery s) => s.Build(X0, Y0, X1, Y1, 480, () => Draw(s.G, s.Season.Snow));

    public void Draw(Easel g, bool snow = false)
    {
        g.Blur(Iso.Area(X0, Y0, X1 + 2.4, Y1 + 1.2), Strokes.Shadow, 6, 0.28);
        g.Box(X0, Y0, 0, X1, Y1, Eaves, Shop.Paint, edge: 0.05, top: 0);
        (Facade Face, double From, double To) left = (Facade.AlongX(Y1), X0, X1);
        (Facade Face, double From, double To) right = (Facade.AlongY(X1), Y0, Y1);
        foreach (var (wall, start, end) in new[] { left, right })
        {
            for (double a = start + 1.2; a < end - 0.4; a += 1.2)
            {
                g.Stroke(wall.Line(a, 2, a, Eaves), Shop.Paint.Ink, 1.5, 0.35);
            }
        }

        // With equal sides the wall along x does the selling.
        var (face, from, to) = ToTheLeft ? left : right;
        var side = ToTheLeft ? right : left;
        using (g.OnWall(side.Face, (side.From + side.To) / 2, up: 170))
        {
            g.Rod(Shape.Oval(0, 0, 52, 52), Shop.Cloth, 6);
            g.Fill(Shape.Oval(0, 0, 49, 49), Strokes.Cream);
            g.Sample(Shop.Ware, new Spot(0, 36), 0, size: 1.45);
        }

        double middle = (from + to) / 2;
        // A wall is 20 pixels long per cell, so half of it is 10 per cell, less 16 for the margin:
        // 14 cells give 124. The selling side must be longer than 1.6 cells, or nothing is left
        // for the hatch.
        double half = ((to - from) * 10) - 16;
        using (g.OnWall(face, middle))
        {
            Shape hatch = Shape.Box(-half, -280, half * 2, 184, 6);
            using (g.In(null))
            {
                g.Fill(hatch, Fade.Along(0, -280, 0, -96, (0, "C8884C", 1), (1, "FFE8B0", 1)));
                g.Inked(Shape.Box(-half, -164, half * 2, 7), Strokes.Timber, 1.6);
                g.Display(Shop.Ware, -half, half, -164, first: 2);
            }

            // The frame comes after the inside, so it covers the edges of the back wall, the shelf
            // and the goods.
            g.Rod(hatch, Strokes.Cream, 6);
        }

        // The board juts out 1.5 cells at 96 up, which is also the lower edge of the hatch. Its
        // front edge, 10 pixels thick, follows below.
        g.Inked(Shape.Polygon(face.At(from, 0, 96), face.At(to, 0, 96), face.At(to, 1.5, 96), face.At(from, 1.5, 96)), Strokes.Timber.Top);
        g.Inked(Shape.Polygon(face.At(from, 1.5, 86), face.At(to, 1.5, 86), face.At(to, 1.5, 96), face.At(from, 1.5, 96)), Strokes.Timber);
        using (g.OnWall(face, middle, up: 96, ahead: 0.8))
        using (g.In(null))
        {
            g.Display(Shop.Ware, -half, half, 0);
        }

        // The roof grows steeper with the shorter side: a depth of 9 cells gives 90 + 44 = 134
        // pixels above the eaves.
        g.HippedRoof((X0 - 0.8, Y0 - 0.8, X1 + 0.8, Y1 + 0.8), Eaves, (Math.Min(X1 - X0, Y1 - Y0) * 10) + 44, Shop.Cloth, snow);
        g.Awning(face, from, to, Eaves - 6, Shop.Cloth, ahead: 1.8);
        using (g.OnWall(face, middle, up: Eaves + 44, ahead: 0.8))
        {
            // The sign grows by 20 per letter but no wider than the wall allows. COCOA asks for
            // 140 and gets 134 on a 14 cell kiosk.
            Shop.Sign(g, Math.Min(half + 10, (Shop.Name.Length * 20) + 40));
        }
    }
}
