using Pelmora.Artwork.Kit;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Goods;

/// <summary>
/// Builds furniture from a drawing of the <see cref="Sketchbook"/>, which counts from the middle of the footprint and may use solids:
/// <code>
/// like Chair2 red butter cream brown    a piece of the shop: main colour, two accents, wood
/// box brown -1 -1 0 1 1 20              from one corner to the other: x and y in cells, height in pixels
/// turned brown 20 0 24 10 8 30          radii and heights from the foot up
/// </code>
/// </summary>
internal static class Cabinetmaker
{
    /// <param name="measures">Width and length in cells and height in pixels: "3x3x90".</param>
    public static Design Build(Good good, string measures, string[] strokes)
    {
        float[] size = Array.ConvertAll(measures.Split('x'), Embedded.Number);
        bool bringsShadow = Workshop.StandingOf(good.Category) == Standing.Wall
            || strokes.Any(stroke => stroke.StartsWith("like ", StringComparison.Ordinal));
        return new Design(good.Label, (int)size[0], (int)size[1], (int)size[2], (g, p) =>
        {
            if (!bringsShadow)
            {
                g.Shadow(p.W, p.L, strength: 0.24, radius: p.W / 2, grow: -0.1);
            }

            using Easel.Held middle = g.On(p.W / 2, p.L / 2);
            Sketchbook.Draw(g.Canvas, strokes, words => Solid(g, p, words));
        });
    }

    private static bool Solid(Easel g, Piece p, string[] words)
    {
        switch (words[0])
        {
            case "like":
                Design model = Workshop.Find(words[1].TrimEnd([.. "0123456789"]), words[1]).Design;
                using (g.On(-p.W / 2, -p.L / 2))
                {
                    model.Dyed(Colour(2), Colour(3), Colour(4), Colour(5)).Draw(g, p);
                }

                return true;
            case "box":
                g.Box(At(2), At(3), At(4), At(5), At(6), At(7), Colour(1));
                return true;
            case "turned":
                (double, double)[] profile =
                    [.. words[2..].Select(Embedded.Number).Chunk(2).Select(pair => ((double)pair[0], (double)pair[1]))];
                g.Turned(0, 0, Colour(1), profile, line: 2.4, smooth: profile.Length > 2);
                return true;
            default:
                return false;
        }

        Tint Colour(int word) => Hue.Of(words[word]).Base;

        float At(int word) => Embedded.Number(words[word]);
    }
}
