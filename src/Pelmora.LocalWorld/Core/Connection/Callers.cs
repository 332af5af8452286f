namespace Pelmora.LocalWorld;

/// <summary>
/// The open connections, by whose they are. Only so many are kept of each player, and of all those who haven't said yet who they are.
/// Then the oldest has to go: whoever comes to play says so at once, and a crowd that says nothing keeps nobody out.
/// </summary>
internal sealed class Callers
{
    /// <summary>Two for each game, of which many can start in the same moment.</summary>
    private const int MostStrangers = 64;

    /// <summary>Two for each game, and what a lost line has left behind.</summary>
    private const int MostOfPlayer = 8;

    private const string Nobody = "";

    private readonly Lock gate = new();
    private readonly Dictionary<string, List<Connection>> open = new(StringComparer.Ordinal);

    public void Enter(Connection connection) => Add(connection, Nobody, MostStrangers);

    /// <summary>Somebody has said who they are.</summary>
    public void Recognise(Connection connection, string playerId)
    {
        Leave(connection, Nobody);
        Add(connection, playerId, MostOfPlayer);
    }

    public void Leave(Connection connection, string? playerId)
    {
        lock (gate)
        {
            if (open.TryGetValue(playerId ?? Nobody, out List<Connection>? line) && line.Remove(connection) && line.Count == 0)
            {
                open.Remove(playerId ?? Nobody);
            }
        }
    }

    private void Add(Connection connection, string whose, int most)
    {
        lock (gate)
        {
            if (!open.TryGetValue(whose, out List<Connection>? line))
            {
                open[whose] = line = [];
            }

            line.Add(connection);
            if (line.Count > most)
            {
                line[0].End();
                line.RemoveAt(0);
            }
        }
    }
}
