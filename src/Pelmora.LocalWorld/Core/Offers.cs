namespace Pelmora.LocalWorld;

/// <summary>
/// What players have offered each other and not answered yet. An offer ends when it is answered, when the same thing has come about
/// otherwise, or when either begins something that excludes it; a trade and a duel also when either leaves the place. The one who
/// was asked is told, and whoever answers too late gets a word. An offer is known by the command that makes it.
/// </summary>
internal sealed class Offers
{
    public const string Friendship = "addFriendRequest";
    public const string Couple = "requestEngagementWedding";
    public const string Trade = "startExchange";
    public const string Duel = "requestMatchThreeGame";

    /// <summary>
    /// So many seconds lie between a request, or a refusal, and the next request of the same kind: nobody covers another one's screen.
    /// </summary>
    private const int Rest = 10;

    /// <summary>
    /// Under this name an account keeps what can still be answered after the world was started again, in the order in which it was asked.
    /// </summary>
    private const string Kept = "offers";

    private readonly World world;
    private readonly Dictionary<(string Kind, string From, string To), string> open = [];
    private readonly Dictionary<(string Kind, string From, string To), long> restsUntil = [];

    /// <summary>Will be told after their rest, once, however often they are taken back and made again meanwhile.</summary>
    private readonly HashSet<(string Kind, string From, string To)> resting = [];

    public Offers(World world)
    {
        this.world = world;
        foreach (Account asked in world.Accounts.All)
        {
            foreach ((string kind, string from, string detail) in AskedOf(asked))
            {
                open[(kind, from, asked.Id)] = detail;
            }
        }
    }

    /// <param name="detail">What a proposal leads to.</param>
    public void Make(string kind, Player from, Player to, string detail = "")
    {
        (string, string, string) offer = (kind, from.Id, to.Id);
        bool isRepeated = open.ContainsKey(offer);
        open[offer] = detail;
        if (kind is Friendship or Couple)
        {
            to.Account.Own.Section(Kept)[$"{kind} {from.Id}"] = detail;
        }

        long wait = restsUntil.GetValueOrDefault(offer) - world.Now;
        if (wait <= 0)
        {
            Tell();
        }
        else if (!isRepeated && resting.Add(offer))
        {
            world.Schedule.After(wait, Tell);
        }

        void Tell()
        {
            resting.Remove(offer);
            if (open.TryGetValue(offer, out string? current))
            {
                BeginRest(offer);
                world.Find(to.Id)?.Tell(Question(kind, from.Account, current));
            }
        }
    }

    /// <summary>
    /// Asks once more what somebody who is back hasn't answered, in the same order: the last game or line may have ended before they saw it.
    /// </summary>
    public void AskAgain(Player player)
    {
        foreach ((string kind, string from, string detail) in AskedOf(player.Account))
        {
            if (world.Accounts.Find(from) is { } asker)
            {
                player.Tell(Question(kind, asker, detail));
            }
        }
    }

    public bool IsOpen(string kind, string from, string to) => open.ContainsKey((kind, from, to));

    /// <summary>
    /// Takes an answer and gives the offer's detail; null when there is no such offer any more. If the two have asked each other, one
    /// answer does for both.
    /// </summary>
    /// <param name="isDone">What was offered has come about meanwhile: a late answer needs no word.</param>
    public string? Answer(string kind, string from, Player by, bool isDone = false)
    {
        string? detail = Remove((kind, from, by.Id));
        if (detail is not null)
        {
            restsUntil.Remove((kind, from, by.Id));
            End(kind, by.Id, from);
        }
        else if (!isDone)
        {
            Fail(by, "over");
        }

        return detail;
    }

    /// <summary>Takes a no. True if there was such an offer.</summary>
    /// <param name="isDone">The no may come from a trade's window that both have closed at once: a late one needs no word.</param>
    public bool Refuse(string kind, string from, Player by, bool isDone = false)
    {
        if (Answer(kind, from, by, isDone) is null)
        {
            return false;
        }

        BeginRest((kind, from, by.Id));
        return true;
    }

    /// <summary>Ends what two people have offered each other.</summary>
    public void End(string kind, string one, string other) =>
        End(offer => offer.Kind == kind && (offer.From, offer.To) is var pair && (pair == (one, other) || pair == (other, one)));

    /// <summary>
    /// Ends all of a kind that players have offered or been offered. Who still waits for their answer is told why none comes: the question may
    /// not even have been seen.
    /// </summary>
    public void EndAll(string kind, string why, params string[] players)
    {
        foreach ((_, string from, _) in open.Keys
            .Where(offer => offer.Kind == kind && players.Contains(offer.To) && !players.Contains(offer.From)).ToList())
        {
            Fail(world.Find(from), why);
        }

        End(offer => offer.Kind == kind && (players.Contains(offer.From) || players.Contains(offer.To)));
    }

    /// <summary>Somebody leaves, or two begin a trade or a duel: nobody else can have them for another.</summary>
    public void Engage(string why, params string[] players)
    {
        EndAll(Trade, why, players);
        EndAll(Duel, why, players);
    }

    /// <summary>Says why something that was offered or accepted doesn't come about, to whoever is still there.</summary>
    public static void Fail(Player? player, string why) => player?.Tell(new JsonObject { ["command"] = "offerFailed", ["why"] = why });

    private static JsonObject Question(string kind, Account from, string detail)
    {
        var question = new JsonObject { ["command"] = kind, ["userID"] = from.Id };
        if (kind is Friendship or Couple)
        {
            question["nickname"] = from.Nickname;
        }

        if (kind == Couple)
        {
            (question["mode"], question["gender"]) = (detail, from.Gender);
        }

        return question;
    }

    private void BeginRest((string Kind, string From, string To) offer)
    {
        foreach ((string, string, string) rested in restsUntil.Where(rest => rest.Value <= world.Now).Select(rest => rest.Key).ToList())
        {
            restsUntil.Remove(rested);
        }

        restsUntil[offer] = world.Now + Rest;
    }

    private void End(Predicate<(string Kind, string From, string To)> ends)
    {
        foreach ((string Kind, string From, string To) offer in open.Keys.Where(offer => ends(offer)).ToList())
        {
            Remove(offer);
            world.Find(offer.To)?.Tell(new JsonObject { ["command"] = "offerEnded", ["offer"] = offer.Kind, ["userID"] = offer.From });
        }
    }

    private static List<(string Kind, string From, string Detail)> AskedOf(Account asked) =>
    [
        .. from offer in asked.OwnReader.Copy(Kept) as JsonObject ?? []
           let name = offer.Key.Split(' ')
           select (name[0], name[^1], offer.Value.Text()),
    ];

    private string? Remove((string Kind, string From, string To) offer)
    {
        world.Accounts.Find(offer.To)?.Own.Object(Kept)?.Remove($"{offer.Kind} {offer.From}");
        return open.Remove(offer, out string? detail) ? detail : null;
    }
}
