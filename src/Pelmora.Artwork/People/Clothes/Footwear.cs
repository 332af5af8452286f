using SkiaSharp;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>Shoes and boots on one last.</summary>
public static class Footwear
{
    /// <param name="shaft">Pixels above the ankle: 3 a low shoe, 9 a high one, 17 a boot.</param>
    public static void Shoes(Item item, float shaft, float sole, bool paleSole, Action<SKCanvas, float, float>? detail = null)
    {
        foreach (Side side in Figure.Sides)
        {
            float x = side.Knee.X;
            float a = side.Ankle;
            float wide = shaft > 8 ? 2.2f : 1.2f;
            SKPath shape = Curve.Closed(
                new(x + 9.4f + wide, a - shaft, true), (x + 9.6f + wide, a - 2), (x + 17, a + 4), (x + 26, a + 8), (x + 29 + wide, a + 14), new(x + 27 + wide, a + 19, true),
                (x + 8, a + 20), new(x - 11 - wide, a + 19, true), (x - 12 - wide, a + 10), (x - 9.4f - wide, a), new(x - 9.6f - wide, a - shaft, true));
            SKPath shadow = Figure.RightOf((x + 5, a - 60), (x + 5, a), (x + 14, a + 8), (x + 40, a + 12));
            item.Put("Foot" + side.Name, c => c.Shaded(shape, item.Cloth, shadow, () =>
            {
                SKPath edge = Curve.Closed((x - 20, a + 19 - sole), (x + 6, a + 20 - sole), (x + 36, a + 19 - sole), (x + 36, a + 30), (x - 20, a + 30));
                detail?.Invoke(c, x, a);
                c.Fill(edge, paleSole ? item.Accent.Base : item.Cloth.Line);
                c.Stroke(edge, item.Cloth.Line, 2);
            }));
        }
    }

    public static void Laces(SKCanvas c, Item item, float x, float ankle)
    {
        c.Stroke(Curve.Open((x + 7, ankle + 3), (x + 12.5f, ankle - 1)), item.Accent.Light, 2.4f);
        c.Stroke(Curve.Open((x + 12, ankle + 7.6f), (x + 17.6f, ankle + 3.4f)), item.Accent.Light, 2.4f);
    }
}
