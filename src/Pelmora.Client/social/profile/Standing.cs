using System.Globalization;

namespace Pelmora.Client;

/// <summary>The level that some experience amounts to, and the way to the next.</summary>
/// <param name="NextAt">The experience at which the next level begins; null at the highest.</param>
/// <param name="Progress">The part of the way there that lies behind; 1 at the highest level.</param>
public readonly record struct Standing(int Level, int Experience, int? NextAt, float Progress)
{
    public static Standing Of(int experience)
    {
        Json thresholds = GameManager.initializationData.Find("ExpLevels") ?? Json.Object();
        int level = 1;
        foreach (string key in thresholds.Names.TakeWhile(key => experience >= thresholds.IntOf(key)))
        {
            level = int.TryParse(key, CultureInfo.InvariantCulture, out int number) ? number : level;
        }

        if (!thresholds.Has(Key(level + 1)))
        {
            return new Standing(level, experience, null, 1);
        }

        (int from, int to) = (thresholds.IntOf(Key(level)), thresholds.IntOf(Key(level + 1)));
        return new Standing(level, experience, to, from == to ? 0 : ((float)experience - from) / ((float)to - from));
    }

    private static string Key(int level) => level.ToString(CultureInfo.InvariantCulture);
}
