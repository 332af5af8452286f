namespace Pelmora.Client;

/// <summary>How far some experience has come from its level towards the next.</summary>
public readonly record struct LevelProgress(int Level, int Experience)
{
    /// <summary>The experience at which the next level begins; null at the highest.</summary>
    public int? NextAt => Thresholds.Has($"{Level + 1}") ? Thresholds.IntOf($"{Level + 1}") : null;

    /// <summary>The part of the way there that lies behind; 1 at the highest level.</summary>
    public float Fraction
    {
        get
        {
            float from = Thresholds.IntOf($"{Level}");
            return NextAt is not { } to ? 1 : from == to ? 0 : (Experience - from) / (to - from);
        }
    }

    private static Json Thresholds => State.Find("ExpLevels") ?? Json.Object();

    public static int LevelAt(int experience)
    {
        int level = 1;
        foreach (string key in Thresholds.Names.TakeWhile(key => experience >= Thresholds.IntOf(key)))
        {
            level = int.TryParse(key, out int number) ? number : level;
        }

        return level;
    }
}
