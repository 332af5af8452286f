using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Engagements, weddings and divorces.</summary>
internal sealed class CoupleCommands(World world) : Commands(world)
{
    private const int Engaged = 1;
    private const int Married = 2;
    private const double LevelForCouples = 5;

    [OnMultiplayer("requestEngagementWedding")]
    private void Propose(Player from, JsonObject message)
    {
        string mode = message.Text("mode");
        if (World.Find(message.Text("userID")) is not { } other || other == from || !MayPropose(from.Account, other.Account, mode))
        {
            return;
        }

        World.Proposals.Make("couple", from.Id, other.Id, mode);
        other.Tell(new JsonObject
        {
            ["command"] = "requestEngagementWedding",
            ["mode"] = mode,
            ["nickname"] = from.Account.Nickname,
            ["userID"] = from.Id,
            ["gender"] = from.Account.Gender,
        });
    }

    [OnMultiplayer("wedding")]
    private void Accept(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        if (World.Proposals.Take("couple", id, from.Id) is not { } mode || World.Accounts.Find(id) is not { } other
            || !MayPropose(other, from.Account, mode))
        {
            return;
        }

        Join(from.Account, other, mode);
        Join(other, from.Account, mode);
    }

    [OnMultiplayer("denyWedding")]
    private void Decline(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        if (World.Proposals.Take("couple", id, from.Id) is not null)
        {
            World.Find(id)?.Tell(new JsonObject { ["command"] = "denyWedding", ["nickname"] = from.Account.Nickname });
        }
    }

    [OnMultiplayer("divorce")]
    private void Divorce(Player from, JsonObject message)
    {
        if (Partner(from.Account).Id is not { Length: > 0 } id)
        {
            return;
        }

        Part(from.Account);
        from.Tell(new JsonObject { ["command"] = "successfullDivorce" });
        if (World.Accounts.Find(id) is { } other && Partner(other).Id == from.Id)
        {
            Part(other);
            World.Find(id)?.Tell(new JsonObject { ["command"] = "divorce", ["nickname"] = from.Account.Nickname });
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
        account.State["wedding"] = new JsonArray(partner.Id, step, partner.Nickname);
        account.Changed = true;
        World.Find(account.Id)?.Tell(new JsonObject
        {
            ["command"] = step == Married ? "successfullWedding" : "successfullEngagement",
            ["wedding"] = account.State["wedding"].Copy(),
            ["friendID"] = partner.Id,
        });
    }

    private static void Part(Account account)
    {
        account.State["wedding"] = new JsonArray();
        account.Changed = true;
    }

    private static (string Id, int Step) Partner(Account account) =>
        account.State.Member("wedding") is JsonArray { Count: >= 2 } pair ? (pair[0].Text(), (int)(pair[1].Number() ?? 0)) : ("", 0);
}
