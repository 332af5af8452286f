namespace Pelmora.Client;

/// <summary>What the waiting client wants, how much of it has been fetched, and how the waiting has told on them.</summary>
/// <param name="client">1 to 5.</param>
internal sealed class WorkOrder(int client, Json recipe)
{
    public const int Happiest = 10;

    private const float SecondsOfPatience = 15;

    private readonly HashSet<string> received = [];
    private float jobTimer;

    public enum Mood
    {
        Glad,
        Bored,
        Cross,
    }

    public int Client => client;

    public string ClientID => $"Client{client}";

    public string Result { get; } = recipe.TextOf("Result");

    public IReadOnlyList<string> Ingredients { get; } = recipe.Find("Ingredients")?.Names ?? [];

    public int happy { get; private set; } = Happiest;

    public Mood Feeling => happy >= 8 ? Mood.Glad : happy >= 4 ? Mood.Bored : Mood.Cross;

    public bool IsComplete => received.Count == Ingredients.Count;

    public bool Has(string ingredient) => received.Contains(ingredient);

    public void Receive(string thing)
    {
        if (Ingredients.Contains(thing))
        {
            received.Add(thing);
        }
    }

    /// <summary>Lets the client wait; true if that has cost happiness.</summary>
    public bool KeepWaiting(float seconds)
    {
        jobTimer += seconds;
        if (jobTimer < SecondsOfPatience)
        {
            return false;
        }

        jobTimer = 0;
        happy--;
        return true;
    }

    public int Pay(int salary) => Feeling switch
    {
        Mood.Glad => salary,
        Mood.Bored => Rounding.Nearest(salary * 0.7f),
        _ => Rounding.Nearest(salary * 0.4f),
    };
}
