namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>
/// What grows and lies in the aquapark's grass. The game strews it over the tiles, so everything is flat enough to walk on.
/// </summary>
internal static class Lawn
{
    public const string Address = "Backgrounds/Aquapark/Lawn";

    public static Atlas Draw()
    {
        var sheet = new SpriteSheet();
        Add(sheet, "Daisies.png", 760, 400, g =>
        {
            g.Daisies(-2, 4, 5, Palette.White);
            g.Daisies(7, -4, 3.4, Palette.Butter);
            g.Daisies(-9, -5, 2.6, Palette.Rose);
        });
        Add(sheet, "Meadow.png", 820, 430, g =>
        {
            g.Daisies(4, 3, 4.4, Palette.Rose);
            g.Daisies(-7, 6, 3.6, Palette.Lilac);
            g.Daisies(-4, -7, 3, Palette.White);
            g.Daisies(11, -3, 2.2, Palette.Butter);
        });
        Add(sheet, "Stones.png", 900, 500, Stones);
        return sheet.Pack();
    }

    /// <summary>A row of flat stones that winds through the grass, with a few flowers beside it.</summary>
    private static void Stones(Easel g)
    {
        g.Daisies(-8, 5, 2.2, Palette.Butter);
        g.Daisies(7, -6, 2.6, Palette.White);
        for (int i = 0; i < 9; i++)
        {
            double x = (i * 4) - 16;
            double y = Math.Sin(i * 0.8) * 2.2;
            using Easel.Held flat = g.OnGround(x, y);
            g.Canvas.RotateDegrees(i * 37);
            double size = 30 + (i * 5 % 9);
            Shape stone = Shape.Blob(-1, -0.1, -0.4, -0.8, 0.6, -0.7, 1, 0.1, 0.5, 0.8, -0.6, 0.7).Map(p => p * size);
            g.Fill(stone.Shift(5, 5), "5C9A50", 0.6);
            g.Draw(stone, Strokes.Stone.Top, Strokes.Stone.Ink, 2);
            g.Stroke(Shape.Curve(-size * 0.6, -8, 0, -size * 0.4, size * 0.5, -10), "FFFFFF", 3, 0.6);
        }
    }

    private static void Add(SpriteSheet sheet, string name, int width, int height, Action<Easel> paint) =>
        sheet.AddPivoted(name, SpriteSheet.Draw(width, height, canvas =>
        {
            canvas.Translate(width / 2f, height / 2f);
            using var easel = new Easel(canvas);
            paint(easel);
        }), 0.5, 0.5);
}
