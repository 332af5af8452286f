using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Somebody who is in the world now.</summary>
internal sealed class Player(Account account)
{
    private const int MostMissed = 50;

    /// <summary>Under this name an account keeps what its player couldn't hear yet.</summary>
    private const string Untold = "untold";

    /// <summary>News of a gift tell all that there is now.</summary>
    private static readonly string[] owned = ["thingsInventoryUnity", "mailbox"];

    private readonly Queue<JsonObject> missed = new();

    public Account Account { get; } = account;

    public string Id => Account.Id;

    public IListener? Data { get; set; }

    public IListener? Multiplayer { get; set; }

    public Place? Place { get; set; }

    public int X { get; set; }

    public int Y { get; set; }

    public int Orientation { get; set; } = 1;

    /// <summary>The room of a home in which the player stands.</summary>
    public int LocalRoom { get; set; }

    /// <summary>When the player last began a game of cards; 0 after one that was won.</summary>
    public long CardsSince { get; set; }

    /// <summary>A subscription ended during this stay. The colour that was picked for the chat outlives it.</summary>
    public bool WasSubscriber { get; set; }

    /// <summary>What the player is doing, for those who come later; null when it is nothing that lasts.</summary>
    public JsonObject? Action { get; set; }

    /// <summary>What has counted lately, and over which connections it came.</summary>
    public HashSet<(string Message, IListener? Data, IListener? Multiplayer)> Counted { get; } = [];

    /// <summary>What neighbours have said within this player's hearing, and when.</summary>
    public Dictionary<string, long> Heard { get; } = new(StringComparer.Ordinal);

    /// <summary>Somebody else in the same place.</summary>
    public Player? Beside(string id) => Place?.People.FirstOrDefault(other => other != this && other.Id == id);

    /// <summary>
    /// Tells the player something over the connection for everything that others can see. While only that one is lost, somebody may still
    /// send a gift or ask something: the player hears of it when it is back.
    /// </summary>
    public void Tell(JsonObject message)
    {
        if (Multiplayer is not null)
        {
            Multiplayer.Hear(message);
        }
        else if (Data is not null && missed.Count < MostMissed)
        {
            missed.Enqueue(message);
        }
    }

    /// <summary>
    /// Tells somebody something at once or, if they have left, when they are back. Of what they <see cref="owned">own</see> it only names
    /// the member: they hear how that is by then. What reads the same, such as the news of several parcels, they hear once.
    /// </summary>
    public static void TellWhenThere(World world, Account account, JsonObject message)
    {
        JsonObject untold = account.Own.Section(Untold);
        if (!untold.Any(other => JsonNode.DeepEquals(other.Value, message)))
        {
            untold[Belongings.NextKey(untold)] = message;
        }

        if (world.Find(account.Id) is { Multiplayer: not null } there)
        {
            there.CatchUp();
        }
    }

    /// <summary>The connection for what others can see is there again.</summary>
    public void CatchUp()
    {
        if (Account.OwnReader.Has(Untold))
        {
            JsonObject untold = Account.Own.Section(Untold);
            Account.Own.Remove(Untold);
            foreach (JsonObject message in untold.Select(static news => (JsonObject)news.Value!))
            {
                // A new friend may have ended it since.
                if (message.Text("command") != "friendWasAdded"
                    || Account.State.Section("friendsList").ContainsKey(message.Text("friendID")))
                {
                    missed.Enqueue(message);
                }
            }
        }

        while (missed.TryDequeue(out JsonObject? message))
        {
            // The player may have used some of it since.
            Account.CopyInto(message, [.. owned.Where(message.ContainsKey)]);
            Tell(message);
        }
    }

    /// <summary>The player is about to get the whole state, with all that was missed.</summary>
    public void ForgetMissed() => missed.Clear();

    /// <summary>Tells the player something over the connection for the account.</summary>
    public void TellData(JsonObject message) => Data?.Hear(message);

    public void TellBalance() => TellData(Account.CopyInto(new JsonObject { ["command"] = "updateBalance" }, "diamonds", "goldCoins"));

    /// <summary>Says that something was refused because the player has too much already.</summary>
    public void TellFull() => TellData(new JsonObject { ["command"] = "accountIsFull" });

    public void StandAt(int x, int y, long orientation) => (X, Y, Orientation) = (x, y, orientation < 0 ? -1 : 1);
}
