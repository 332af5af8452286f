using System.Collections;
using System.Reflection;

namespace Pelmora.LocalWorld.Tests;

/// <summary>What a world keeps of its players in its memory, wherever that may be.</summary>
internal sealed class Leftovers
{
    /// <summary>These are meant to last: what is on the disk, and what is due later and looks first who is there.</summary>
    private static readonly Type[] lasting =
        [typeof(AccountStore), typeof(Account), typeof(ChatLog), typeof(Schedule), typeof(Neighbourhood)];

    /// <summary>These run out by themselves, or somebody could get around them by a new sign-in.</summary>
    private static readonly string[] runningOut = ["restsUntil", "resting", "guessed"];

    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private readonly List<string> found = [];
    private readonly HashSet<string> people;

    private Leftovers(IEnumerable<string> people) => this.people = [.. people];

    /// <summary>The fields that name somebody who isn't in the world any more.</summary>
    public static IReadOnlyCollection<string> Of(World world) =>
        Naming(world, world.Accounts.All.Select(account => account.Id).Except(world.Players.Select(player => player.Id)));

    /// <summary>The fields that name one of some people, once for each time.</summary>
    public static IReadOnlyCollection<string> Naming(World world, IEnumerable<string> people)
    {
        var leftovers = new Leftovers(people);
        leftovers.Look("World", world);
        return leftovers.found;
    }

    private void Look(string path, object? value)
    {
        if (value is KeyValuePair<string, Place> { Value: var open })
        {
            Look(path, open);
        }
        else if (value is Place place)
        {
            // A home stays open for whoever is still there.
            Look($"{path}.People", place.People);
        }
        else if (value is (string and (Offers.Friendship or Offers.Couple), string, string))
        {
            // It can still be answered when the two come back.
        }
        else if (value is string text ? people.Contains(text) : value is Player player && people.Contains(player.Id))
        {
            found.Add(path);
        }
        else if (value is null or string || lasting.Contains(value.GetType()) || (!value.GetType().IsValueType && !seen.Add(value)))
        {
            return;
        }
        else if (value is IEnumerable items)
        {
            foreach (object? item in items)
            {
                Look(path, item);
            }
        }
        else if (value.GetType() is { IsPrimitive: false } type && (type.Assembly == typeof(World).Assembly || type.IsGenericType))
        {
            for (Type? part = type; part is not null && part != typeof(object); part = part.BaseType)
            {
                foreach (FieldInfo field in part.GetFields(
                    BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                {
                    string name = field.Name.Split('<', '>') is ["", { Length: > 0 } property, ..] ? property : field.Name;
                    if (!runningOut.Contains(name))
                    {
                        Look(type.IsGenericType ? path : $"{path}.{name}", field.GetValue(value));
                    }
                }
            }
        }
    }
}
