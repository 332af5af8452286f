using System.Text.Json.Nodes;

namespace Pelmora.Stage;

/// <summary>
/// A subsystem's table of sample openings, and its share of the sample player. What is in the game's tables and opens by its name
/// alone needs no line. Each class derived from this one is found by itself.
/// </summary>
internal abstract class Samples
{
    /// <summary>A neighbour who is the player's friend.</summary>
    public const string Mira = "100000101";

    /// <summary>Another friend.</summary>
    public const string Tobias = "100000102";

    private static readonly Samples[] tables =
    [
        .. typeof(Samples).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Samples)))
            .OrderBy(type => type.Name, StringComparer.Ordinal).Select(type => (Samples)Activator.CreateInstance(type)!),
    ];

    /// <summary>Each starts in the player's home with nothing open.</summary>
    protected virtual Sample[] Windows => [];

    /// <summary>Each starts with its journey.</summary>
    protected virtual Sample[] Places => [];

    /// <summary>The samples of all tables, and a plain one for each name of the game's that has none, by name.</summary>
    public static Sample[] Of(bool places)
    {
        GameTables.Fill();
        IEnumerable<Sample> written = tables.SelectMany(table => places ? table.Places : table.Windows);
        IEnumerable<Sample> plain = places
            ? GameTables.SceneScripts.Names.Select(name => new Sample(name, stage => stage.Travel(name)))
            : GameTables.Windows.Names.Select(name => new Sample(name, stage => stage.Open(name)));
        return [.. written.Concat(plain.ExceptBy(written.Select(sample => sample.Name), sample => sample.Name))
            .OrderBy(sample => sample.Name, StringComparer.Ordinal)];
    }

    public static void ProvideAll(Account player, LocalWorld.World world)
    {
        foreach (Samples table in tables)
        {
            table.Provide(player, world);
        }
    }

    /// <summary>Shows something as players see it who have none of what is kept under a key.</summary>
    protected static void Without(string key, Action show)
    {
        Json kept = GameManager.initializationData[key];
        GameManager.initializationData[key] = Json.Object();
        show();
        GameManager.initializationData[key] = kept;
    }

    /// <summary>A window whose opener sets fields.</summary>
    protected static Sample Window<T>(Action<T>? fill = null)
        where T : Component, new() => new(typeof(T).Name, stage => stage.Open(fill));

    /// <summary>A further view of a window, which these taps lead to.</summary>
    protected static Sample Tapped<T>(string view, params string[] taps)
        where T : Component, new() => new($"{typeof(T).Name}.{view}", stage =>
        {
            stage.Open<T>();
            Array.ForEach(taps, stage.Tap);
        });

    /// <summary>Replaces members of an account's state by those of a JSON text.</summary>
    protected static void Set(Account account, string members)
    {
        foreach ((string key, JsonNode? value) in JsonNode.Parse(members)!.AsObject())
        {
            account.State[key] = value?.DeepClone();
        }
    }

    /// <summary>Gives the player, before signing in, what this subsystem's windows should have to show.</summary>
    protected virtual void Provide(Account player, LocalWorld.World world)
    {
    }
}
