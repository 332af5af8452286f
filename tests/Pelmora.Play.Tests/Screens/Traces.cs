using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Play.Tests;

/// <summary>
/// All that a game holds in its memory at a moment: what is in the scene, and every field of its managers down to the last listener.
/// Two of them, taken before and after something, tell what that has left behind. Numbers with a fraction are left out: clocks, mostly.
/// </summary>
internal sealed class Traces
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What changes all the time, whatever one does.</summary>
    private static readonly string[] restless =
    [
        "Dresser", "AssetsManager", "LocalizationManager", "Body", "Atlas", "Juggler", "AStar", "DepthOrder", "IsoEngine", "Toasts",
        "Transcript", "DoOnMainThread",
    ];

    /// <summary>Clocks and counters.</summary>
    private static readonly string[] counting =
    [
        "sortingOrder", "m_sortingOrder", "effectEnd", "m_time", "opened", "made", "count", "number", "shown", "isShut",
        "counterNotifications", "origin",
    ];

    private static readonly HashSet<Type> games =
        [.. typeof(GameManager).Assembly.GetTypes().Where(type => !IsCompiled(type) && !restless.Contains(type.Name))];

    private static readonly ConcurrentDictionary<Type, (string Name, FieldInfo Field)[]> fields = [];

    private static readonly (string Name, FieldInfo Field)[] shared =
    [
        .. games.Where(type => !type.ContainsGenericParameters).SelectMany(type => type.GetFields(Own | BindingFlags.Static)
            .Where(field => !field.IsLiteral && !counting.Contains(Name(field)))
            .Select(field => ($"{type.Name}.{Name(field)}", field))),
    ];

    private readonly SortedDictionary<string, string> facts = new(StringComparer.Ordinal);
    private readonly Dictionary<string, int> timesNoted = new(StringComparer.Ordinal);
    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);

    private Traces()
    {
    }

    /// <param name="withoutPlace">Leaves out the present place with all that lives in it.</param>
    public static Traces Take(bool withoutPlace = false)
    {
        var traces = new Traces();
        if (withoutPlace && GameManager.instance.mainObject is { } place)
        {
            traces.seen.Add(place);
            traces.seen.UnionWith(place.Tree().SelectMany(thing => thing.Components.Append<object>(thing)));
        }

        traces.Look("the state", GameManager.initializationData);
        foreach (SceneObject root in World.Scenes.SelectMany(scene => scene.Roots).ToArray())
        {
            traces.LookAt(root.Name, root);
        }

        foreach ((string name, FieldInfo field) in shared)
        {
            traces.Look(name, field.GetValue(null));
        }

        traces.Look("the caret", Interface.Selected.Alive()?.Get<InputField>()?.Object.Name);
        traces.Look("who hears of the game's end", Desktop.Closing);
        traces.Look("who hears of the window's size", Screen.Resized);
        return traces;
    }

    public IEnumerable<string> Since(Traces before) => facts.Keys.Union(before.facts.Keys).Order(StringComparer.Ordinal)
        .Where(key => before.facts.GetValueOrDefault(key) != facts.GetValueOrDefault(key))
        .Select(key => $"{key}: {before.facts.GetValueOrDefault(key, "nothing")} became {facts.GetValueOrDefault(key, "nothing")}");

    private static bool IsCompiled(Type type) => type.Name.Contains('<') || type.IsDefined(typeof(CompilerGeneratedAttribute));

    private static bool IsOfGame(Type type) => games.Contains(type.IsGenericType ? type.GetGenericTypeDefinition() : type);

    /// <summary>With those that it inherits from the game's other classes.</summary>
    private static (string Name, FieldInfo Field)[] Fields(Type type) => fields.GetOrAdd(type, static type =>
    [
        .. type.GetFields(Own | BindingFlags.Instance).Select(field => (Name: Name(field), field))
            .Where(field => !counting.Contains(field.Name)),
        .. type.BaseType is { } kin && IsOfGame(kin) ? Fields(kin) : [],
    ]);

    private static string Name(FieldInfo field) => field.Name.Split('<', '>') is ["", var property, ..] ? property : field.Name;

    private void Look(string path, object? value)
    {
        switch (value)
        {
            case null or SceneObject { IsAlive: false } or Component { IsAlive: false } or double or float:
                break;
            case Component { Object.IsActive: false }:
                // What is hidden may wait there for the next time.
                break;
            case SceneObject thing:
                LookAt(path, thing);
                break;
            case Json { IsObject: true } json:
                if (seen.Add(json))
                {
                    json.Names.ToList().ForEach(name => Look($"{path}/{name}", json[name]));
                }

                break;
            case Json json:
                Note(path, json.IsArray ? json.Write() : json.Text);
                break;
            case string or bool or IFormattable:
                Note(path, Convert.ToString(value, CultureInfo.InvariantCulture)!);
                break;
            case Delegate:
                Note(path, "set");
                break;
            case Label label:
                Note(path, label.Text);
                break;
            case Drawable drawn:
                Note(path, drawn.Enabled ? "shown" : "not shown");
                break;
            case ICollection items:
                IEnumerable<string> names = (items is IDictionary table ? table.Keys : items).OfType<string>();
                Note(path, $"{items.Count} entries {string.Join(' ', names.Order(StringComparer.Ordinal).Take(30))}");
                foreach (object? item in items)
                {
                    if (item is not null && IsOfGame(item.GetType()))
                    {
                        Look($"{path}[]", item);
                    }
                }

                break;
            case not null when IsOfGame(value.GetType()):
                if (value.GetType().IsValueType || seen.Add(value))
                {
                    Array.ForEach(Fields(value.GetType()), part => Look($"{path}.{part.Name}", part.Field.GetValue(value)));
                }

                break;
            case not null when value.GetType().GetProperty("Count") is { } count:
                Note(path, $"{count.GetValue(value)} entries");
                break;
        }
    }

    private void LookAt(string path, SceneObject thing)
    {
        if (!thing.IsActive || !seen.Add(thing))
        {
            return;
        }

        // Somebody who turns round is as big as before.
        Note(path, thing.Get<Character>() is null ? "there" : FormattableString.Invariant($"there, {MathF.Abs(thing.LocalScale.X):0.00}"));
        foreach (Component part in thing.Components.ToArray())
        {
            Look($"{path}.{part.GetType().Name}", part);
        }

        foreach (SceneObject child in thing.Children.ToArray())
        {
            LookAt($"{path}/{child.Name}", child);
        }
    }

    private void Note(string path, string fact)
    {
        // Several things may have the same name.
        int number = timesNoted[path] = timesNoted.GetValueOrDefault(path) + 1;
        facts[number == 1 ? path : $"{path}#{number}"] = fact;
    }
}
