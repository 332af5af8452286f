namespace Pelmora.LocalWorld;

/// <summary>Mail, parcels, and things that friends ask of each other.</summary>
internal sealed class GiftCommands(World world) : Commands(world)
{
    private const int MostLetters = 100;

    [OnData("getPackages"), Awaited, Once]
    private void OpenMail(Player from, JsonObject message)
    {
        foreach ((_, JsonNode? letter) in from.Account.State.Section("mailbox"))
        {
            foreach ((string thing, JsonNode? count) in (letter as JsonObject).Object("gift") ?? [])
            {
                Belongings.Give(from.Account, thing, count.Number() ?? 1);
            }
        }

        HobbyCommands.TakeFromMail(from.Account);
        from.Account.State["mailbox"] = new JsonObject();
        from.TellData(Belongings.ThingsMessage("successfullyGetPackages", from.Account));
    }

    /// <summary>A parcel to a friend. It waits in the mailbox until it is opened.</summary>
    [OnMultiplayer("sendPackage"), Awaited, Once]
    private void SendParcel(Player from, JsonObject message)
    {
        if (World.Accounts.Find(message.Text("IDForSend")) is not { IsReady: true } receiver || receiver == from.Account)
        {
            Refuse(from, message, "gone");
            return;
        }

        if (Belongings.Read(from.Account, message.Object("gifts")) is not { Count: > 0 } gifts)
        {
            Refuse(from, message, "lacking");
            return;
        }

        if (receiver.State.Section("mailbox").Count >= MostLetters)
        {
            Refuse(from, message, "full");
            return;
        }

        Belongings.Take(from.Account, gifts);
        HobbyCommands.Post(from.Account, receiver, gifts.Number(HobbyCommands.Box));
        Post(World, receiver, from.Account.Nickname, from.Id, from.Account.LookText, gifts);
        FriendCommands.GrowCloser(World, from.Account, receiver);
        from.Tell(Belongings.ThingsMessage("succesfullySendedPackage", from.Account));
    }

    /// <summary>Asks a friend for a thing; once a day.</summary>
    [OnMultiplayer("requestCons"), Awaited, Once]
    private void Ask(Player from, JsonObject message)
    {
        string thing = message.Text("consumableName");
        if (World.Accounts.Find(message.Text("userID")) is not { IsReady: true } asked || asked == from.Account
            || !Catalogue.Read("ThingsToAskFor.json").ContainsKey(thing)
            || !MayAsk(asked, from.Id, Now))
        {
            return;
        }

        asked.Own.Section("askedBy")[from.Id] = Now;
        var request = new JsonObject
        {
            [from.Id] = new JsonObject { ["con"] = thing, ["nick"] = from.Account.Nickname, ["look"] = from.Account.LookText },
        };
        asked.State.Section("requestCons")[from.Id] = request[from.Id].Copy();
        Player.TellWhenThere(World, asked, new JsonObject { ["command"] = "requestCons", ["userID"] = from.Id, ["requestCons"] = request });
        from.Tell(new JsonObject { ["command"] = "success requestCons" });
    }

    /// <summary>Tells when the player has asked somebody for something last. Who else has is nobody's business.</summary>
    [OnData("getWhoRequested")]
    private void WhoAsked(Player from, JsonObject message)
    {
        var askers = World.Accounts.Find(message.Text("userID"))?.OwnReader.Copy("askedBy") as JsonObject;
        from.TellData(new JsonObject
        {
            ["command"] = "successedGetWhoRequested",
            ["whoRequested"] = Json.Write(askers.Member(from.Id) is { } at ? new JsonObject { [from.Id] = at.Copy() } : []),
        });
    }

    /// <summary>Gives what somebody has asked for.</summary>
    [OnMultiplayer("giveCons"), Awaited, Once]
    private void Give(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        string thing = message.Text("consumableName");
        JsonObject requests = from.Account.State.Section("requestCons");
        if (requests.Object(id).Text("con") != thing)
        {
            Refuse(from, message, "over");
            return;
        }

        if (World.Accounts.Find(id) is not { } asker)
        {
            Refuse(from, message, "gone");
            return;
        }

        if (!Belongings.Take(from.Account, thing))
        {
            Refuse(from, message, "lacking");
            return;
        }

        requests.Remove(id);
        Belongings.Give(asker, thing);
        FriendCommands.GrowCloser(World, from.Account, asker);
        from.TellData(new JsonObject
        {
            ["command"] = "successfully_update_inventory",
            [Belongings.Things] = Json.Write(Belongings.ThingsOf(from.Account)),
        });
        from.Tell(new JsonObject { ["command"] = "consWereGiven" });

        // Friends often answer a request when the one who asked has left.
        Player.TellWhenThere(World, asker, new JsonObject
        {
            ["command"] = "haveGift",
            ["thingsInventoryUnity"] = null,
            ["nickname"] = from.Account.Nickname,
            ["giftName"] = thing,
        });
    }

    [OnMultiplayer("refuseCons")]
    private void GiveNothing(Player from, JsonObject message) => from.Account.State.Section("requestCons").Remove(message.Text("userID"));

    /// <summary>
    /// Who leaves a request unanswered would be asked at every start. After a day friends can ask anew. Nobody can give anything to
    /// those whose accounts are gone.
    /// </summary>
    public static void ForgetOldRequests(Account asked, World world)
    {
        JsonObject requests = asked.State.Section("requestCons");
        foreach (string asker in requests.Select(request => request.Key)
            .Where(id => MayAsk(asked, id, world.Now) || world.Accounts.Find(id) is null).ToList())
        {
            requests.Remove(asker);
        }
    }

    /// <summary>Puts a letter into a mailbox and tells its owner, at once or when they are back.</summary>
    public static void Post(World world, Account receiver, string nickname, string senderId, string look, JsonObject gift)
    {
        JsonObject mailbox = receiver.State.Section("mailbox");
        mailbox[Belongings.NextKey(mailbox)] = new JsonObject
        {
            ["nickname"] = nickname,
            ["id"] = senderId,
            ["look"] = look,
            ["gift"] = gift.Copy(),
        };
        Player.TellWhenThere(world, receiver, new JsonObject { ["command"] = "newMailPackage", ["mailbox"] = null });
    }

    /// <summary>Every parcel gets an answer, so that the client knows which one the next answer is for.</summary>
    private void Refuse(Player from, JsonObject message, string why)
    {
        Refuse(message, why);
        JsonObject answer = Belongings.ThingsMessage("packageRefused", from.Account);
        answer["why"] = why;
        if (message.Text("command") == "giveCons")
        {
            answer["wasAskedFor"] = 1;
        }

        from.Tell(answer);
    }

    private static bool MayAsk(Account asked, string asker, long now) => asked.Own.Section("askedBy").Number(asker) + GameTime.Day <= now;
}
