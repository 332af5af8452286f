using System.Runtime.CompilerServices;

namespace Pelmora.Stage;

/// <summary>
/// Chooses what to click. What has just appeared and what has seldom been tried is likelier, so that one click follows up on another
/// and the monkey gets past the first page of things.
/// </summary>
internal sealed class Curiosity(Random dice)
{
    private const double Fresh = 12;
    private const double Liked = 300;
    private const double Leaving = 0.03;

    private readonly Dictionary<string, int> tried = [];
    private readonly ConditionalWeakTable<Component, object> firstSeen = [];
    private readonly Dictionary<string, int> triedOnWhim = [];
    private int looks;

    public Whim Whim { get; private set; } = new();

    public void Follow(Whim whim)
    {
        Whim = whim;
        triedOnWhim.Clear();
    }

    public Target? Choose()
    {
        looks++;
        (Target Target, double Weight)[] choice =
        [
            .. Target.All().GroupBy(Family).SelectMany(family => family.Select(target => (target, Weight(target) / Math.Sqrt(family.Count())))),
        ];
        double left = dice.NextDouble() * choice.Sum(one => one.Weight);
        Target? chosen = choice.FirstOrDefault(one => (left -= one.Weight) <= 0).Target;
        if (chosen is not null)
        {
            tried[Kind(chosen)] = tried.GetValueOrDefault(Kind(chosen)) + 1;
            triedOnWhim[Kind(chosen)] = triedOnWhim.GetValueOrDefault(Kind(chosen)) + (Whim.Tires ? 1 : 0);
        }

        return chosen;
    }

    /// <summary>The tiles of a shop share their chances, so that they don't outnumber its other buttons.</summary>
    private static string Family(Target target) => WithoutDigits($"{target.Part.Object.Parent?.Name}/{target.Part.Object.Tag}");

    private static string Kind(Target target) => $"{Family(target)}/{WithoutDigits(target.Name)}";

    private static string WithoutDigits(string name) => string.Concat(name.Where(letter => !char.IsDigit(letter)));

    private double Weight(Target target)
    {
        int age = looks - (int)firstSeen.GetValue(target.Part, _ => looks);
        double interest = Whim.IsAfter(target) ? Liked / Math.Pow(4, triedOnWhim.GetValueOrDefault(Kind(target)))
            : WayHome.IsExit(target) ? Leaving
            : 1.0 / (1 + tried.GetValueOrDefault(Kind(target)));
        return interest * (age < 2 ? Fresh : 1);
    }
}
