/*
 * Builds a rack with a single Cut that lays snow in two places: a cap with a ragged lower edge on
 * the head, and a drift with loose flakes at the ground. Both are fixed canvas shapes in the same
 * ramp.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Snow that fell on somebody.</summary>
internal static class Snowfall
{
    private static readonly Ramp snow = new(Ramp.Rgb(0xF7FBFF), Ramp.Rgb(0xCBE0F0), SKColors.White, Ramp.Rgb(0x7FA6C4));

    public static readonly Rack Rack = new(Dyes.None, new Cut("Snow", item =>
    {
        item.Put(
            "Head",
            c => c.Rounded(
                Curve.Closed(
                    (282, 206), (292, 182), (318, 166), (346, 162), (374, 172), (394, 198), (388, 208), (376, 196),
                    (362, 204), (346, 190), (328, 202), (312, 192), (296, 210)),
                snow, null, -5, -5));
        item.Put("RootFront", c =>
        {
            c.Rounded(Curve.Closed((262, 548), (276, 530), (304, 524), (330, 534), (352, 526), (386, 530), (406, 548), (334, 554)),
                snow, null, -5, -5);
            // Two flakes lie beyond the drift's ends at x 262 and 406, two above its upper edge.
            foreach ((float x, float y) in ((float, float)[])[(252, 536), (416, 534), (288, 518), (380, 518)])
            {
                c.Rounded(Curve.Circle(x, y, 4), snow, null, -1, -1, 2);
            }
        });
    }));
}
