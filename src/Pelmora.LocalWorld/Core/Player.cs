namespace Pelmora.LocalWorld;

/// <summary>Somebody who is in the world now.</summary>
internal sealed class Player(Account account)
{
    /// <summary>Under this name an account keeps what its player couldn't hear yet, or may not have heard.</summary>
    private const string Untold = "untold";

    /// <summary>Somebody who never comes back is sent things all the same.</summary>
    private const int MostUntold = 100;

    /// <summary>How much of the untold was told over the present line, on which nothing has come since.</summary>
    private int told;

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

    /// <summary>All that the player is told while a command of theirs is carried out. One whose answer comes later sets it to null.</summary>
    public List<(bool OverMultiplayer, JsonObject Message)>? Answers { get; set; }

    /// <summary>What neighbours have said within this player's hearing, and when.</summary>
    public Dictionary<string, long> Heard { get; } = new(StringComparer.Ordinal);

    /// <summary>Somebody else in the same place.</summary>
    public Player? Beside(string id) => Place?.People.FirstOrDefault(other => other != this && other.Id == id);

    /// <summary>Tells the player something over the connection for everything that others can see.</summary>
    public void Tell(JsonObject message)
    {
        Answers?.Add((true, message));
        Multiplayer?.Hear(message);
    }

    /// <summary>Tells the player something over the connection for the account.</summary>
    public void TellData(JsonObject message)
    {
        Answers?.Add((false, message));
        Data?.Hear(message);
    }

    /// <summary>
    /// Tells somebody something at once or, if they have left or may not have heard it, when they are back. What reads the same, such as the
    /// news of several parcels, they hear once.
    /// </summary>
    /// <param name="message">What it says of the receiver's own state is null: they hear how that is by then.</param>
    public static void TellWhenThere(World world, Account account, JsonObject message)
    {
        JsonObject untold = account.Own.Section(Untold);
        untold[Guid.NewGuid().ToString("N")[..8]] = message;
        if (world.Find(account.Id) is { Multiplayer: not null } there)
        {
            there.CatchUp();
        }
        else if (untold.Count > MostUntold)
        {
            untold.RemoveAt(0);
        }
    }

    /// <summary>The connection for what others can see is there again, perhaps in place of one whose loss nobody has noticed.</summary>
    public void Return(World world, IListener line)
    {
        Multiplayer?.Close();
        Multiplayer = null;
        world.Places.Leave(this);
        Multiplayer = line;
        told = 0;
        CatchUp();
    }

    /// <summary>Something has come over the line, or it ends in order: so it was alive, and what was told over it has arrived.</summary>
    public void HasHeard()
    {
        if (told > 0)
        {
            Account.Own.Remove(Untold);
            told = 0;
        }
    }

    private void CatchUp()
    {
        if (!Account.OwnReader.Has(Untold))
        {
            return;
        }

        JsonObject untold = Account.Own.Section(Untold);
        foreach ((string id, JsonNode? news) in untold.Skip(told).GroupBy(static news => Json.Write(news.Value!), (_, same) => same.Last()))
        {
            JsonObject message = Account.Complete((JsonObject)news!);
            if (Account.IsStillTrue(message))
            {
                // A client that gets it a second time knows it by this.
                message["news"] = id;
                Tell(message);
            }
        }

        told = untold.Count;
        if (Multiplayer is not Connection)
        {
            HasHeard();
        }
    }

    public void TellBalance() => TellData(Account.CopyInto(new JsonObject { ["command"] = "updateBalance" }, "diamonds", "goldCoins"));

    /// <summary>Says that something was refused because the player has too much already.</summary>
    public void TellFull() => TellData(new JsonObject { ["command"] = "accountIsFull" });

    public void StandAt(int x, int y, long orientation) => (X, Y, Orientation) = (x, y, orientation < 0 ? -1 : 1);
}
