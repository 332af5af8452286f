namespace Pelmora.LocalWorld;

/// <summary>What stands on a player's card, and what others do with it.</summary>
internal sealed class ProfileCommands(World world) : Commands(world)
{
    private const int LongestStatus = 120;
    private const int StatusLines = 4;
    private const int Backgrounds = 30;
    private const int ValentineHearts = 5;
    private const string ValentineYear = "valentineYear";

    /// <summary>Everybody has one valentine a year to give.</summary>
    public static bool HasGivenValentine(Account account, long now) => account.Own.Number(ValentineYear) == GameTime.DayOf(now).Year;

    [OnMultiplayer("savePlayerLook"), Awaited, Once]
    private void Look(Player from, JsonObject message)
    {
        Account account = from.Account;
        if (Looks.Clean(message.Object("look")) is not { Count: > 0 } look || !look.ContainsKey("Skin") || !Looks.MayWear(account, look)
            || !account.TryRenew("look", message, Now))
        {
            Refuse(message, "outdated, or not the player's clothes");
            from.Tell(new JsonObject { ["command"] = "badSavedLook" });
            return;
        }

        var reply = new JsonObject { ["command"] = "successfullSavedLook" };
        var news = new JsonObject { ["command"] = "newPlayerLook", ["userID"] = from.Id };
        Looks.PutOn(account, look, reply, news);
        from.Tell(reply);
        from.Place?.TellOthers(from, news);
    }

    [OnData("saveLookSlot"), Awaited]
    private void LookSlot(Player from, JsonObject message)
    {
        JsonObject looks = from.Account.State.Section("looks");
        string slot = message.Text("slot");
        if (looks.ContainsKey(slot) && Looks.Clean(message.Object("look")) is { } look && Looks.MayWear(from.Account, look))
        {
            looks[slot] = Looks.Over([], look, from.Account.Gender);
            from.TellData(new JsonObject { ["command"] = "looksSlotWasSaved" });
        }
    }

    [OnMultiplayer("saveStatus"), Awaited, Once]
    private void Status(Player from, JsonObject message)
    {
        string status = from.Account.TryRenew("status", message, Now)
            ? Names.TidyLines(message.Text("status"), LongestStatus, StatusLines)
            : from.Account.State.Text("status");
        from.Account.State["status"] = status;
        from.Tell(new JsonObject { ["command"] = "successfulSavedStatus", ["status"] = status });
        from.Place?.TellOthers(from, new JsonObject { ["command"] = "updateStatus", ["userID"] = from.Id, ["status"] = status });
    }

    [OnMultiplayer("saveBkg"), Once]
    private void Background(Player from, JsonObject message)
    {
        if (message.Whole("bkg", 0, Backgrounds) is { } background && PeopleTables.Subscriptions(from.Account).Count > 0
            && from.Account.TryRenew("background", message, Now))
        {
            from.Account.State["profileBkg"] = background;
            from.Place?.TellOthers(from, new JsonObject { ["command"] = "updateProfileBkg", ["userID"] = from.Id, ["bkg"] = background });
        }
    }

    [OnMultiplayer("setDenyToInteractive"), Once]
    private void DenyInteractions(Player from, JsonObject message)
    {
        string value = message.Text("value") == "1" ? "1" : "0";
        if (value == "0" || from.Account.IsVip(Now))
        {
            from.Account.State["denyToInteractive"] = value;
            from.Place?.TellOthers(
                from, new JsonObject { ["command"] = "denyToInteractive", ["userID"] = from.Id, ["denyToInteractive"] = value });
        }
    }

    [OnMultiplayer("like"), Awaited, Once]
    private void Like(Player from, JsonObject message)
    {
        if (World.Accounts.Find(message.Text("userID")) is not { IsReady: true } liked || liked == from.Account
            || !from.Account.State.Section("whoLiked").TryAdd(liked.Id, 1))
        {
            return;
        }

        liked.State["likes"] = liked.State.Number("likes") + 1;
        Belongings.GiveRating(liked, 1);
        var news = new JsonObject { ["command"] = "updateLikes", ["userID"] = liked.Id, ["likes"] = liked.State["likes"].Copy() };
        from.Place?.TellOthers(from, news);
        from.Tell(news);
        if (World.Find(liked.Id)?.Place is { } other && other != from.Place)
        {
            // They have left since their card was opened.
            other.TellAll(news);
        }

        Player.TellWhenThere(World, liked, new JsonObject
        {
            ["command"] = "youLiked", ["userID"] = from.Id, ["nickname"] = from.Account.Nickname, ["likes"] = null, ["rating"] = null,
        });
    }

    [OnMultiplayer("giveValentineGift"), Awaited, Once]
    private void Valentine(Player from, JsonObject message)
    {
        const string Anonymous = "AnonymeValentine14.02.2020";
        if (World.Accounts.Find(message.Text("userID")) is not { IsReady: true } loved || loved == from.Account
            || HasGivenValentine(from.Account, Now) || !Season.Valentines.Allows(Now))
        {
            return;
        }

        from.Account.Own[ValentineYear] = GameTime.DayOf(Now).Year;
        loved.State["valentines_count"] = loved.State.Number("valentines_count") + 1;
        Purse.Add(loved, Purse.First, ValentineHearts);
        Player.TellWhenThere(World, loved, new JsonObject
        {
            ["command"] = "youValentined",
            ["nickname"] = message.Text("nickname") == Anonymous ? Anonymous : from.Account.Nickname,
            ["valentines_count"] = null,
            ["countValute"] = null,
        });
        var news = new JsonObject
        {
            ["command"] = "updateValentines",
            ["userID"] = loved.Id,
            ["valentines_count"] = loved.State["valentines_count"].Copy(),
        };
        from.Place?.TellOthers(from, news);
        from.Tell(news);
    }

    [OnData("getRelations"), Awaited]
    private void Relations(Player from, JsonObject message)
    {
        if (World.Accounts.Find(message.Text("userID")) is { IsReady: true } other)
        {
            from.TellData(new JsonObject
            {
                ["command"] = "successfullyGetRelations",
                ["userID"] = other.Id,
                ["look"] = Json.Parse(other.LookText),
                ["nickname"] = other.Nickname,
            });
        }
    }
}
