namespace Pelmora.LocalWorld;

/// <summary>Engagements, weddings and divorces.</summary>
internal sealed class CoupleCommands(World world) : Commands(world)
{
    private const int Engaged = 1;
    private const int Married = 2;
    private const double LevelForCouples = 5;

    [OnMultiplayer("requestEngagementWedding"), Once]
    private void Propose(Player from, JsonObject message)
    {
        string mode = message.Text("mode");
        if (World.Find(message.Text("userID")) is not { } other)
        {
            Offers.Fail(from, "left");
            return;
        }

        if (!MayPropose(from.Account, other.Account, mode))
        {
            Offers.Fail(from, Partner(other.Account).Id.Length > 0 ? "taken" : "distant");
            return;
        }

        World.Offers.Make(Offers.Couple, from, other, mode);
    }

    [OnMultiplayer("wedding"), Awaited, Once]
    private void Accept(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        bool isDone = Partner(from.Account).Id == id;
        Account? other = World.Accounts.Find(id);
        if (World.Offers.Answer(Offers.Couple, id, from, isDone) is not { } mode)
        {
            if (isDone && other is not null)
            {
                // The two have asked each other, and both say yes.
                Congratulate(from.Account, other);
            }

            return;
        }

        if (other is null || !MayPropose(other, from.Account, mode))
        {
            Offers.Fail(from, "over");
            Offers.Fail(World.Find(id), "over");
            return;
        }

        World.Offers.EndAll(Offers.Couple, "taken", from.Id, id);
        Join(from.Account, other, mode);
        Join(other, from.Account, mode);
    }

    [OnMultiplayer("denyWedding"), Once]
    private void Decline(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        if (World.Offers.Refuse(Offers.Couple, id, from) && World.Accounts.Find(id) is { } asker)
        {
            Player.TellWhenThere(World, asker, new JsonObject { ["command"] = "denyWedding", ["nickname"] = from.Account.Nickname });
        }
    }

    [OnMultiplayer("divorce"), Awaited, Once]
    private void Divorce(Player from, JsonObject message)
    {
        string id = Partner(from.Account).Id;
        if (id.Length > 0)
        {
            World.Offers.End(Offers.Couple, from.Id, id);
            Bind(from.Account, []);
        }

        from.Tell(new JsonObject { ["command"] = "successfullDivorce" });
        if (World.Accounts.Find(id) is { } other && Partner(other).Id == from.Id)
        {
            Bind(other, []);
            Player.TellWhenThere(World, other, new JsonObject { ["command"] = "divorce", ["nickname"] = from.Account.Nickname });
        }
    }

    private static bool MayPropose(Account one, Account other, string mode) => mode switch
    {
        "engagement" => Partner(one).Id.Length == 0 && Partner(other).Id.Length == 0 && one.Gender != other.Gender
            && FriendCommands.Level(one, other) >= LevelForCouples && FriendCommands.AreFriends(one, other),
        "wedding" => Partner(one) == (other.Id, Engaged) && Partner(other) == (one.Id, Engaged),
        _ => false,
    };

    private void Join(Account account, Account partner, string mode)
    {
        int step = mode == "wedding" ? Married : Engaged;
        Bind(account, [partner.Id, step, partner.Nickname]);
        Congratulate(account, partner);
    }

    private void Congratulate(Account account, Account partner) => Player.TellWhenThere(World, account, new JsonObject
    {
        ["command"] = Partner(account).Step == Married ? "successfullWedding" : "successfullEngagement",
        ["wedding"] = null,
        ["friendID"] = partner.Id,
    });

    /// <summary>Whoever stands by hears of it: they may want to propose themselves.</summary>
    private void Bind(Account account, JsonArray partner)
    {
        account.State["wedding"] = partner;
        World.Find(account.Id)?.Place?.TellAll(
            new JsonObject { ["command"] = "updateWedding", ["userID"] = account.Id, ["wedding"] = partner.Copy() });
    }

    private static (string Id, int Step) Partner(Account account) =>
        account.State.Member("wedding") is JsonArray { Count: >= 2 } pair ? (pair[0].Text(), (int)(pair[1].Number() ?? 0)) : ("", 0);
}
