using Pelmora.Artwork.Kit;
using static System.FormattableString;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>
/// What the windows about work and hobbies are furnished with: counters, a ladder, a board of tools, the pins of a shift.
/// </summary>
public static class WorkFittings
{
    private static readonly Hue wood = Hue.Of("honey");

    /// <summary>A counter with panelled doors.</summary>
    public static void Counter(SKCanvas canvas, SKRect at, Hue hue)
    {
        Felt.Shape(canvas, Felt.Rect(at.Left + 6, at.Top + 6, at.Width - 12, at.Height - 8, 4), hue, 3, 2.4f);
        int doors = Math.Max(2, (int)(at.Width / 44));
        float width = (at.Width - 20) / doors;
        for (int i = 0; i < doors; i++)
        {
            float x = at.Left + 10 + (i * width);
            Felt.Seam(canvas, Felt.Rect(x + 4, at.Top + 17, width - 8, at.Height - 27, 4), hue.Light, 1.6f, 5, 4);
            Felt.Shape(canvas, Felt.Oval(x + (width / 2), at.MidY + 3, 3.5f, 3.5f), Hue.Of("butter"), 1, 1.4f);
        }

        Felt.Shape(canvas, Felt.Rect(at.Left + 1, at.Top + 1, at.Width - 2, 11, 5), wood, 3, 2.4f);
    }

    /// <summary>Two rails and rungs that are evenly spread between their ends.</summary>
    public static void Ladder(SKCanvas canvas, SKRect at, int rungs)
    {
        const float Rail = 14;
        for (int i = 0; i < rungs; i++)
        {
            Felt.Shape(canvas, Felt.Rect(at.Left + 6, at.Top + (at.Height * (i + 0.5f) / rungs) - 6, at.Width - 12, 12, 4), wood, 3, 2.4f);
        }

        foreach (float x in (float[])[at.Left, at.Right - Rail])
        {
            Felt.Shape(canvas, Felt.Rect(x, at.Top, Rail, at.Height, 7), wood, 3, 2.6f);
            for (int i = 0; i < rungs; i++)
            {
                Felt.Fill(canvas, Felt.Oval(x + (Rail / 2), at.Top + (at.Height * (i + 0.5f) / rungs), 2.2f, 2.2f), wood.Line);
            }
        }
    }

    /// <summary>Rows of holes, for tools to hang from.</summary>
    public static void Pegboard(SKCanvas canvas, SKRect at)
    {
        const float Pitch = 22;
        for (float y = at.Top + (at.Height % Pitch / 2); y <= at.Bottom; y += Pitch)
        {
            for (float x = at.Left + (at.Width % Pitch / 2); x <= at.Right; x += Pitch)
            {
                Felt.Fill(canvas, Felt.Oval(x, y, 2.3f, 2.3f), Felt.Warm.WithAlpha(70));
            }
        }
    }

    /// <summary>The round head of a pin.</summary>
    public static void PinHead(SKCanvas canvas, SKRect at, Hue hue)
    {
        float radius = (at.Width / 2) - 1;
        Felt.Shape(canvas, Felt.Oval(at.MidX, at.MidY, radius, radius), hue, 1, 1.6f);
        Felt.Fill(canvas, Felt.Oval(at.MidX, at.MidY, radius - 3.5f, radius - 3.5f), Hue.Of("white").Light);
    }

    /// <summary>Its point, which reaches from the middle to the lower edge and is turned about the middle.</summary>
    public static void PinTail(SKCanvas canvas, SKRect at) => Felt.Shape(
        canvas,
        Felt.Parse(Invariant($"M{at.MidX - (at.Width * 0.28f)} {at.MidY}H{at.MidX + (at.Width * 0.28f)}L{at.MidX} {at.Bottom - 1.5f}Z")),
        Hue.Of("coral"), 1, 1.6f);
}
