using System.Numerics;
using System.Runtime.CompilerServices;

namespace Pelmora.Stage;

/// <summary>
/// Chooses what to click. What has just appeared and what has seldom been tried is likelier, so that one click follows up on another
/// and the monkey gets past the first page of things.
/// </summary>
internal sealed class Curiosity(Random dice)
{
    private const double Fresh = 12;
    private const double Dull = 0.03;

    private readonly Dictionary<string, int> tried = [];
    private readonly Dictionary<string, int> stepsTaken = [];
    private readonly ConditionalWeakTable<Component, object> firstSeen = [];
    private int looks;
    private int stepsBehind;

    public Whim Whim { get; private set; } = new();

    public void Follow(Whim whim)
    {
        Whim = whim;
        stepsTaken.Clear();
        stepsBehind = 0;
    }

    /// <summary>What the whim leads to next, if any of its steps is in reach.</summary>
    public Target? NextStep()
    {
        List<Target> targets = Target.All();
        if (Whim.InOrder)
        {
            return NextInOrder(targets);
        }

        foreach (string step in Whim.Steps.Reverse().Where(step => stepsTaken.GetValueOrDefault(step) < Whim.Repeats))
        {
            if (targets.FindAll(target => Whim.IsStep(target, step)) is { Count: > 0 } fitting)
            {
                stepsTaken[step] = stepsTaken.GetValueOrDefault(step) + 1;
                return Choose(fitting);
            }
        }

        return null;
    }

    public Target? Choose(List<Target> targets)
    {
        looks++;
        (Target Target, double Weight)[] choice =
            [.. targets.GroupBy(Family)
                .SelectMany(family => family.Select(target => (target, Weight(target) / Math.Sqrt(family.Count()))))];
        double left = dice.NextDouble() * choice.Sum(one => one.Weight);
        Target? chosen = choice.FirstOrDefault(one => (left -= one.Weight) <= 0).Target;
        if (chosen is not null)
        {
            tried[Kind(chosen)] = tried.GetValueOrDefault(Kind(chosen)) + 1;
        }

        return chosen;
    }

    /// <summary>The tiles of a shop share their chances, so that they don't outnumber its other buttons.</summary>
    private static string Family(Target target) => WithoutDigits($"{target.Part.Object.Parent?.Name}/{target.Part.Object.Tag}");

    private static string Kind(Target target) => $"{Family(target)}/{WithoutDigits(target.Name)}";

    private static string WithoutDigits(string name) => string.Concat(name.Where(letter => !char.IsDigit(letter)));

    private Target? NextInOrder(List<Target> targets)
    {
        while (stepsBehind < Whim.Steps.Length)
        {
            string step = Whim.Steps[stepsBehind++];
            if (step == Whim.Spot && Camera.Main is { } camera)
            {
                return new Target(camera, Screen.Size * (new Vector2(0.3f) + (0.4f * new Vector2(dice.NextSingle(), dice.NextSingle()))));
            }

            if (targets.FindAll(target => Whim.IsStep(target, step)) is { Count: > 0 } fitting)
            {
                return Choose(fitting);
            }
        }

        return null;
    }

    private double Weight(Target target)
    {
        int age = looks - (int)firstSeen.GetValue(target.Part, _ => looks);
        bool isDull = WayHome.IsExit(target) || target.Part is Button { ShowsPress: false };
        return (age < 2 ? Fresh : 1) * (isDull ? Dull : 1.0 / (1 + tried.GetValueOrDefault(Kind(target))));
    }
}
