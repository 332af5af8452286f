namespace Pelmora.LocalWorld;

/// <summary>A home, a location, a job: somewhere with people in it.</summary>
internal sealed class Place(string id, string name, string type)
{
    private readonly List<Player> people = [];

    public string Id { get; } = id;

    /// <summary>For locations and jobs the name of the scene that the client builds.</summary>
    public string Name { get; } = name;

    public string Type { get; } = type;

    /// <summary>Whose home or location it is.</summary>
    public Account? Owner { get; init; }

    /// <summary>The people here see each other. In jobs and at the mascot's everybody is alone.</summary>
    public bool IsShared => Type is "room" or "location";

    public bool IsHome => Type == "room";

    /// <summary>The owner is rearranging the home: nobody may come in meanwhile.</summary>
    public bool IsEdited { get; set; }

    public IReadOnlyList<Player> People => people;

    public void Add(Player player) => people.Add(player);

    public void Remove(Player player) => people.Remove(player);

    /// <summary>Tells everybody here, which is nobody's answer.</summary>
    public void TellAll(JsonObject message)
    {
        foreach (Player player in people)
        {
            player.Multiplayer?.Hear(message);
        }
    }

    public void TellOthers(Player except, JsonObject message)
    {
        foreach (Player player in people)
        {
            if (player != except)
            {
                player.Tell(message);
            }
        }
    }
}
