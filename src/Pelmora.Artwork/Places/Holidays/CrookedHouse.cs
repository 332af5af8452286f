/*
 * Paints a steep leaning house from two corners of a plot, in cells along the ground and pixels
 * upward. AddTo hands Draw to the scenery as a callback; Draw tilts the canvas once, then paints
 * from back to front: far slope, two walls, near slope, trimmings. OnRoof is the shared formula
 * for the roof's surface, and tiles, edge boards, ridge curl and chimney take their places from
 * it, so they stay together when Rise or the plot changes. Wall works in pixels from the middle of
 * its own foot, with negative y upward, and calls Window and Pane for the glass.
 */
namespace Pelmora.Artwork.Places.Holidays;

/// <summary>A leaning house of beams and plaster under a sagging roof. Its gable, with the door, looks to the lower right.</summary>
internal sealed record CrookedHouse(double X0, double Y0, double X1, double Y1, Tint Plaster, Tint Shingles)
{
    private const double Eaves = 300;

    private static readonly Tint beam = "6A4C5C";

    /// <summary>
    /// Pixels added to Eaves to place the ridge. At the default the ridge ends stand at 300 - 24 +
    /// 340 = 616 and the plaster gable peaks at 610, just beneath them.
    /// </summary>
    public double Rise { get; init; } = 340;

    /// <summary>Pixels sideways for each pixel up.</summary>
    public double Lean { get; init; } = 0.05;

    public Tint Light { get; init; } = Spooks.Candle;

    private double Middle => (Y0 + Y1) / 2;

    public void AddTo(Scenery s) => s.Build(X0, Y0, X1, Y1, Eaves + Rise + 200, () => Draw(s.G));

    private void Draw(Easel g)
    {
        g.Blur(Iso.Area(X0, Y0, X1 + 3, Y1 + 1.5), "201838", 8, 0.45);
        Spot foot = Iso.At((X0 + X1) / 2, Middle);
        using Easel.Held here = g.Shift(foot);
        // The skew moves a point sideways in proportion to its height over the origin, so the
        // origin sits at the house's foot for it and is put back after; otherwise the house would
        // slide off its plot. A point 600 pixels up goes 30 to the right.
        g.Canvas.Skew((float)-Lean, 0);
        g.Canvas.Translate((float)-foot.X, (float)-foot.Y);
        // The far slope comes before the walls, which hide its lower part; the near slope comes
        // after them and covers their upper edges.
        Roof(g, side: -1);
        Wall(g, Facade.AlongX(Y1), X0, X1, gable: false);
        Wall(g, Facade.AlongY(X1), Y0, Y1, gable: true);
        Roof(g, side: 1);
        // Boards up the two front edges of the roof, drawn through seven points of its surface so
        // that they follow its curve.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            g.Rod(Shape.Smooth([.. Enumerable.Range(0, 7).Select(i => OnRoof(1, i / 6.0, side))], closed: false), beam.Light(0.2), 15);
        }

        using (g.Standing(OnRoof(1, 1, 1)))
        {
            g.Rod(Shape.Curve(0, 0, 4, -40, 30, -62, 48, -44, 34, -32), beam.Light(0.2), 9);
        }

        using (g.Standing(OnRoof(0.3, 0.7, 1)))
        {
            g.Rounded(Shape.Line(-26, 0, -20, -70, -40, -130, 6, -146, 28, -72, 26, 16).Close(), -40, 30, "B07878");
            g.Inked(Shape.Line(-50, -124, -56, -144, 10, -166, 17, -146).Close(), "C8B8C8");
        }
    }

    /// <param name="along">From the back gable to the front one, 0 to 1.</param>
    /// <param name="up">From the eaves to the ridge, 0 to 1.</param>
    private Spot OnRoof(double along, double up, int side) => Iso.At(
        X0 - 1 + ((X1 - X0 + 2.2) * along),
        Middle + (side * (((Y1 - Y0) / 2) + 1.8) * (1 - up)),
        Eaves - 24 + (Rise * Math.Pow(up, 1.45)) - (Math.Sin(along * Math.PI) * (8 + (44 * up))));

    /// <summary>
    /// Lays nine rows on one slope, from the eaves up. The surface is hollow: halfway up it has
    /// gained about 0.37 of Rise. It also sags at mid-length, by 52 pixels at the ridge and 8 at
    /// the eaves.
    /// </summary>
    private void Roof(Easel g, int side)
    {
        const int Rows = 9;
        int across = (int)((X1 - X0) / 2.2);
        for (int row = 0; row < Rows; row++)
        {
            // Odd rows start half a tile early to stagger the joints. The clamps on from and to
            // then trim their first and last tiles to halves at the gables.
            for (double i = row % 2 * -0.5; i < across; i++)
            {
                double from = Math.Max(0, i / across);
                double to = Math.Min(1, (i + 1) / across);
                Spot left = OnRoof(from, (double)row / Rows, side);
                Spot right = OnRoof(to, (double)row / Rows, side);
                Spot head = OnRoof(to, (row + 1.0) / Rows, side);
                Spot back = OnRoof(from, (row + 1.0) / Rows, side);
                // Steps the lightness through 0 to 0.2 in a fixed pattern: the first tiles of row
                // 0 get 0.1, 0.05, 0, 0.2 and 0.15. The + 1 keeps the number from going negative
                // at i = -0.5.
                Tint tone = (side < 0 ? Shingles.Deep : Shingles).Light((int)((i * 2) + 1 + (row * 5)) * 7 % 5 * 0.05);
                // The lower edge bulges over the row beneath, which must already be painted.
                g.Draw(new Shape()
                    .From(back.X, back.Y).To(left.X, left.Y).Bend(left.X - 6, left.Y + 18, right.X - 6, right.Y + 18, right.X, right.Y)
                    .To(head.X, head.Y).Close(), tone, Shingles.Ink, 1.8);
            }
        }
    }

    private void Wall(Easel g, Facade face, double from, double to, bool gable)
    {
        // A cell is 20 pixels wide on the wall, so a wall of 10 cells runs from -100 to 100.
        double half = (to - from) * 10;
        double peak = -(Eaves + Rise - 30);
        using Easel.Held wall = g.OnWall(face, (from + to) / 2);
        Shape plaster = gable
            ? new Shape()
                .From(-half, 0).To(-half, -Eaves + 10).Bend(-half * 0.6, -Eaves - (Rise * 0.16), -half * 0.3, peak + (Rise * 0.42), 0, peak)
                .Bend(half * 0.3, peak + (Rise * 0.42), half * 0.6, -Eaves - (Rise * 0.16), half, -Eaves + 10).To(half, 0).Close()
            : Shape.Box(-half, -Eaves, half * 2, Eaves);
        g.Inked(plaster, face.Tone(Plaster), 2.6);
        // Eight footing stones, with a narrower one on top of each. Stopping 10 pixels short of
        // the end keeps a rounding error from adding a ninth.
        for (double x = -half; x < half - 10; x += half / 4)
        {
            g.Inked(Shape.Box(x, -26, half / 4, 26, 6).Add(Shape.Box(x + 4, -50, (half / 4) - 8, 24, 8)), face.Tone("A8A0BC"), 1.8);
        }

        g.Rod(Shape.Curve(-half + 6, -50, -half + 12, -170, -half + 4, -Eaves + 10)
            .Add(Shape.Curve(half - 6, -50, half - 12, -170, half - 4, -Eaves + 10))
            .Add(Shape.Curve(-half + 10, -Eaves + 8, 0, -Eaves - 6, half - 10, -Eaves + 4)), beam, 13);
        if (!gable)
        {
            g.Rod(Shape.Curve(0, -52, 6, -170, 0, -Eaves + 10), beam, 12);
            Window(g, -half / 2, -110, tilt: -4);
            Window(g, half / 2, -104, tilt: 5);
            return;
        }

        // The door stands right of the middle to leave the left for a window: with half at 100
        // their centres are at 42 and -44.
        double door = half * 0.42;
        g.Rod(Strokes.Arch(door, 0, 116, 288), "A8A0BC", 14);
        g.Inked(Strokes.Arch(door, 0, 106, 282)
            .Add(Shape.Line(door - 18, 0, door - 18, -272)).Add(Shape.Line(door + 18, 0, door + 18, -272)), "9C5C48");
        g.Stroke(Shape.Line(door - 52, -70, door + 20, -70).Add(Shape.Line(door - 52, -160, door + 20, -160)), beam.Ink, 8);
        g.Stroke(Shape.Oval(door + 34, -116, 9, 9), Palette.Butter, 4);
        Window(g, -half * 0.44, -108, tilt: -5);
        Pane(g, Shape.Oval(door, -220, 22, 22), door, -220, 22);
        Pane(g, Shape.Oval(0, -Eaves - 80, 40, 40), 0, -Eaves - 80, 40);
    }

    /// <summary>
    /// The origin moves to the middle of the sill before the turn, so the window tilts about its
    /// own sill and not about the foot of the wall.
    /// </summary>
    private void Window(Easel g, double x, double sill, float tilt)
    {
        using Easel.Held here = g.Shift(new Spot(x, sill));
        g.Canvas.RotateDegrees(tilt);
        g.Inked(Shape.Line(-40, 0, -66, 8, -76, -104, -48, -112).Close(), Shingles.Light(0.15));
        Pane(g, new Shape().From(-36, 0).To(-44, -96).Bend(-30, -140, 30, -140, 44, -96).To(36, 0).Close(), 0, -64, 60);
        g.Rod(Shape.Line(-48, 4, 48, 4), beam.Light(0.2), 9);
    }

    private void Pane(Easel g, Shape glass, double x, double y, double radius)
    {
        using (g.In(null))
        {
            g.Halo(x, y, radius * 2.6, Light, 0.6);
            g.Fill(glass, Fade.Around(x, y, radius, radius * 1.2, (0, "FFFBD8", 1), (1, Light, 1)));
        }

        // The bars reach 80 pixels each way whatever the pane's size, and the clip cuts them to
        // the glass. The frame comes last and covers the cut ends.
        using (g.Clip(glass))
        {
            g.Stroke(Shape.Line(x - 80, y + 3, x + 80, y - 3).Add(Shape.Line(x - 2, y - 80, x + 2, y + 80)), beam, 6);
        }

        g.Rod(glass, beam, 6);
    }
}
