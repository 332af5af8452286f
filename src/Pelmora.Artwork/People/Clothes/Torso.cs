/*
 * Sews the body of a top, or of a dress when a skirt is given, as one closed outline with its
 * shading and trimmings. Sew takes the sides from Figure.Torso, joins them with a neckline and a
 * hem, and puts the drawing on "Body". Callers add sleeves and collars themselves.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>The body of tops and dresses.</summary>
public static class Torso
{
    public enum Neck
    {
        Round,
        Pointed,
        High,
    }

    /// <summary>
    /// The hem's corners lie at 371 + Flare and 294 - Flare, so a flare of 24 gives a hem from 270
    /// to 395.
    /// </summary>
    public readonly record struct Skirt(float Hem, float Flare, bool Belt = true);

    /// <param name="hem">Where a top ends; a dress ends at its skirt's hem.</param>
    public static void Sew(
        Item item, float hem, float outside, Neck neck, int print, Skirt? skirt = null, Action<SKCanvas>? detail = null, Ramp? cloth = null)
    {
        Ramp ramp = cloth ?? item.Cloth;
        (List<Pt> right, List<Pt> left) = Figure.Torso(336, skirt is null ? hem : 396, outside);
        // Points run from right to left, and the outline takes them reversed. The corner in the
        // pointed neck keeps its V sharp.
        Pt[] line = neck switch
        {
            Neck.Round => [(347, 327), (336, 331), (325, 327)],
            Neck.Pointed => [(347.6f, 329), new(336.6f, 335.4f, true), (325.4f, 329.6f)],
            _ => [(348, 322), (336, 325), (323, 321)],
        };
        if (skirt is { } s)
        {
            right.AddRange([(368, 420), (375 + (s.Flare * 0.4f), 446), new(371 + s.Flare, s.Hem, true)]);
            // The left side runs upwards, so the skirt's points go in front, hem first.
            left.InsertRange(0, [new(294 - s.Flare, s.Hem, true), (290 - (s.Flare * 0.4f), 446), (297, 420)]);
            hem = s.Hem;
        }
        else
        {
            // Corners keep the hem's two ends from being rounded off into the sides.
            right[^1] = right[^1] with { Corner = true };
            left[0] = left[0] with { Corner = true };
        }

        Pt a = right[^1];
        Pt b = left[0];
        // The hem's two middle points hang this much lower, which curves it around the body.
        float sag = skirt is null ? 3 : 8;
        SKPath shape = Curve.Closed(
        [
            new(351, 319, true), (358, 324), (361.5f, 329), .. right,
            ((a.X * 0.67f) + (b.X * 0.33f), hem + sag), ((a.X * 0.33f) + (b.X * 0.67f), hem + sag),
            .. left, (297, 334), (302, 324), (311, 320), new(319, 318, true), .. line.Reverse(),
        ]);
        item.Put("Body", c =>
        {
            // Layers go from cloth to print, shadow, neckline, folds, belt and detail. The outline
            // is stroked last and outside Within, so nothing covers it and its full width remains.
            c.Fill(shape, ramp.Base);
            c.Within(shape, () =>
            {
                Print.Of(item, print, 334, hem)(c);
                c.Within(Figure.TorsoShadow(), () => c.Fill(shape, ramp.Shadow.WithAlpha(150)));
                c.Stroke(Curve.Open([(352, 322), .. line.Select(p => p + (0, 4)), (317, 321)]), ramp.Shadow, 2.4f);
                if (skirt is { } folds)
                {
                    Folds(c, ramp, hem);
                    if (folds.Belt)
                    {
                        SKPath belt = Curve.Closed(
                            new(280, 387, true), (322, 394), (341, 393), new(380, 385, true), new(380, 394, true),
                            (341, 402), (322, 403), new(280, 396, true));
                        c.Fill(belt, item.Accent.Base);
                        c.Stroke(belt, ramp.Line, 2);
                    }
                }

                detail?.Invoke(c);
            });
            c.Stroke(shape, ramp.Line);
        });
        if (skirt is not null)
        {
            Skirts.Loosen(item, ramp);
        }
    }

    private static void Folds(SKCanvas c, Ramp ramp, float hem)
    {
        // Here y is not a height but the fold's x at the hem: the first runs from x 318 at the
        // waist to x 300. Ending 12 below the hem, past the sag of 8, lets the outline trim it.
        foreach ((float x, float y) in ((float, float)[])[(318, 300), (334, 333), (346, 364)])
        {
            c.Stroke(Curve.Open((x, 404), ((x + y) / 2, 440), (y, hem + 12)), ramp.Shadow, 2.6f);
        }
    }
}
