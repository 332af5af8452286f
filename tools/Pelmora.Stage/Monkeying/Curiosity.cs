using System.Runtime.CompilerServices;

namespace Pelmora.Stage;

/// <summary>
/// Chooses what to click. What has just appeared and what has seldom been tried is likelier, so that one click follows up on another
/// and the monkey gets past the first page of things.
/// </summary>
internal sealed class Curiosity(Random dice)
{
    private const double Fresh = 12;
    private const double Leaving = 0.03;

    private readonly Dictionary<string, int> tried = [];
    private readonly ConditionalWeakTable<Component, object> firstSeen = [];
    private int looks;

    public Target? Choose()
    {
        looks++;
        (Target Target, double Weight)[] choice =
        [
            .. Target.All().GroupBy(Kind).SelectMany(alike => alike.Select(target => (target, Weight(target, alike.Key) / Math.Sqrt(alike.Count())))),
        ];
        double left = dice.NextDouble() * choice.Sum(one => one.Weight);
        Target? chosen = choice.FirstOrDefault(one => (left -= one.Weight) <= 0).Target;
        if (chosen is not null)
        {
            tried[Kind(chosen)] = tried.GetValueOrDefault(Kind(chosen)) + 1;
        }

        return chosen;
    }

    /// <summary>The tiles of a shop are one kind, so that they don't outnumber its other buttons.</summary>
    private static string Kind(Target target) =>
        string.Concat($"{target.Part.Object.Parent?.Name}/{target.Part.Object.Tag}/{target.Name}".Where(letter => !char.IsDigit(letter)));

    private double Weight(Target target, string kind)
    {
        int age = looks - (int)firstSeen.GetValue(target.Part, _ => looks);
        return (age < 2 ? Fresh : 1) * (WayHome.IsExit(target) ? Leaving : 1.0 / (1 + tried.GetValueOrDefault(kind)));
    }
}
