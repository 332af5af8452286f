namespace Pelmora.LocalWorld;

/// <summary>The way from a signature to the whole state, and the clock.</summary>
internal sealed class StartCommands(World world) : Commands(world)
{
    [OnData("getTime")]
    private void Time(Player from, JsonObject message) =>
        from.TellData(new JsonObject { ["command"] = "successfullGetTime", ["time"] = Now });

    [OnData("updateTime")]
    private void UpdateTime(Player from, JsonObject message) =>
        from.TellData(new JsonObject { ["command"] = "updateClientTime", ["time"] = Now });

    [OnData("getPlayingUsers")]
    private void PlayingUsers(Player from, JsonObject message)
    {
        var playing = new JsonObject();
        foreach (JsonNode? chunk in message.Items("items"))
        {
            foreach (JsonNode? id in chunk as JsonArray ?? [])
            {
                if (World.Accounts.Find(id.Text()) is { IsReady: true } friend && friend != from.Account && !playing.ContainsKey(friend.Id))
                {
                    playing[friend.Id] = friend.LookText;
                }
            }
        }

        if (from.Account.OwnReader.Number(Purse.PlayingFriends) != playing.Count)
        {
            from.Account.Own[Purse.PlayingFriends] = playing.Count;
        }

        from.TellData(new JsonObject { ["command"] = "successfullGetPlayingUsers", ["items"] = playing });
    }

    [OnData("init")]
    private void Init(Player from, JsonObject message)
    {
        CalendarCommands.TurnPage(from.Account, Now);
        QuestBook.Fill(from.Account, Now);
        Purse.RenewExchanges(from.Account, Now);
        DuelCommands.RenewGames(from.Account, Now);
        GiftCommands.ForgetOldRequests(from.Account, World);
        from.TellData(from.Account.IsReady
            ? new JsonObject { ["command"] = "initialization", ["initializationData"] = StateDocument.Of(from.Account, World) }
            : new JsonObject { ["command"] = "firstStart" });
        if (World.CannotSave)
        {
            World.WarnOfLoss(from);
        }

        if (from.Account.Own.Text("lostFile") is { Length: > 0 } file)
        {
            from.TellData(new JsonObject { ["command"] = "accountWasUnreadable", ["file"] = file });
            from.Account.Own.Remove("lostFile");
        }
    }

    [OnData("acceptanceOfConditions"), Awaited]
    private void AcceptConditions(Player from, JsonObject message)
    {
        from.Account.State["acceptanceOfConditions"] = 1;
        from.TellData(new JsonObject { ["command"] = "successfullyAcceptanceOfConditions" });
    }
}
