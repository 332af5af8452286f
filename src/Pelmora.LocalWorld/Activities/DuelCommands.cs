namespace Pelmora.LocalWorld;

/// <summary>Three in a row between two players, and what the candies bring.</summary>
internal sealed class DuelCommands(World world) : Commands(world)
{
    public const int Rest = GameTime.Day;

    /// <summary>The day of the last game that counted, among what only the world knows.</summary>
    public const string LastPlayed = "duelDay";

    internal const int Attempts = 6;
    private const int BoxCoins = 150;

    /// <summary>A new day brings back the games that were played on the one before. Only who has played them all has to rest.</summary>
    /// <returns>There was something to bring back.</returns>
    public static bool RenewGames(Account account, long now)
    {
        if (account.OwnReader.Number(LastPlayed) == GameTime.DayNumber(now)
            || account.State.Object("matchThree") is not { } progress || progress.Number("attempts", Attempts) == Attempts)
        {
            return false;
        }

        progress["attempts"] = Attempts;
        return true;
    }

    /// <summary>Gives the new day's games to somebody who has played past midnight.</summary>
    public static void TurnDay(Player player, long now)
    {
        if (RenewGames(player.Account, now))
        {
            player.Tell(new JsonObject
            {
                ["command"] = "endGameMatchThreeInfo", ["resources"] = player.Account.State.Section("matchThree").Copy(),
            });
        }
    }

    [OnMultiplayer("requestMatchThreeGame")]
    private void Challenge(Player from, JsonObject message)
    {
        if (from.Beside(message.Text("userID")) is not { } other)
        {
            Offers.Fail(from, "left");
            return;
        }

        if (World.Trades.IsTrading(other))
        {
            Offers.Fail(from, "busy");
            return;
        }

        // Who looks for a game has given up the one before, even if nobody was told.
        World.Duels.Leave(from.Id);
        World.Duels.BeginAnew(from);
        if (!Refuses(from, other))
        {
            World.Offers.Make(Offers.Duel, from, other);
        }
    }

    /// <summary>Accepts a challenge. The challenger makes the board and has the first move.</summary>
    [OnMultiplayer("createMatchThreeGame")]
    private void Accept(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        if (World.Offers.Answer(Offers.Duel, id, from, isDone: World.Duels.ArePlaying(from.Id, id)) is null
            || from.Beside(id) is not { } challenger)
        {
            return;
        }

        // Either may have played the last game of the day since the challenge, and both wait for this one.
        if (Refuses(from, challenger) | Refuses(challenger, from))
        {
            return;
        }

        World.Duels.Begin(challenger.Id, from.Id);
        challenger.Tell(new JsonObject { ["command"] = "createMatchThreeGame", ["userID"] = from.Id, ["turn"] = 1 });
        from.Tell(new JsonObject { ["command"] = "createMatchThreeGame", ["userID"] = challenger.Id });
    }

    [OnMultiplayer("denyMatchThreeGame")]
    private void Decline(Player from, JsonObject message)
    {
        string id = message.Text("userID");
        if (World.Duels.ArePlaying(from.Id, id))
        {
            // Whoever has begun another game since the challenge can't take part.
            World.Duels.Leave(from.Id);
            World.Duels.BeginAnew(from);
        }
        else if (World.Offers.Refuse(Offers.Duel, id, from))
        {
            World.Find(id)?.Tell(message.ContainsKey("isPlaying")
                ? new JsonObject { ["command"] = "errorMatchThreeGame", ["error"] = "enemyInGame", ["userID"] = from.Id }
                : new JsonObject { ["command"] = "denyMatchThreeGame", ["userID"] = from.Id });
        }
    }

    [OnMultiplayer("readyMatchThreeGame")]
    private void Ready(Player from, JsonObject message) => PassOn(from, message, "readyMatchThreeGame");

    [OnMultiplayer("sendMatchThreeGrid")]
    private void Grid(Player from, JsonObject message) => PassOn(from, message, "getMatchThreeGrid", "grid");

    [OnMultiplayer("refreshMatchThreeGrid")]
    private void NewGrid(Player from, JsonObject message) => PassOn(from, message, "refreshMatchThreeGrid", "grid");

    [OnMultiplayer("matchThreeScenario")]
    private void Moves(Player from, JsonObject message) => PassOn(from, message, "matchThreeScenario", "scenario");

    /// <summary>The keys and hearts of a finished game fill the current box; after a lost one only half of them count.</summary>
    [OnMultiplayer("endMatchThree"), Awaited, Once]
    private void End(Player from, JsonObject message)
    {
        Account account = from.Account;
        JsonObject progress = account.State.Section("matchThree");
        JsonObject catalogue = Catalogue.Read("MatchThree/MatchThreeBoxes.json");
        JsonArray boxes = catalogue.Items("Boxes");
        if (!World.Duels.Finish(from))
        {
            return;
        }

        QuestCommands.Count(from, "duelAction");
        if (progress.Number("time") > Now || progress.ContainsKey("complete"))
        {
            return;
        }

        // A game brings keys, or hearts if the chains were off at its start, and never more than the box needs.
        long box = progress.Number("currentBox");
        JsonObject? needs = catalogue.Object("Needs").Object("Need" + box);
        string counted = progress.Number("n_keys") < needs.Number("n_keys") ? "n_keys" : "n_hearts";
        long gain = Math.Clamp(message.Number(counted), 0, int.MaxValue) / (message.Text("res") == "win" ? 1 : 2);
        (progress["n_keys"], progress["n_hearts"]) = (progress.Number("n_keys"), progress.Number("n_hearts"));
        progress[counted] = Math.Min(needs.Number(counted), progress.Number(counted) + gain);

        var reply = new JsonObject { ["command"] = "endGameMatchThreeInfo" };
        if (box < boxes.Count && progress.Number("n_keys") >= needs.Number("n_keys")
            && progress.Number("n_hearts") >= needs.Number("n_hearts"))
        {
            reply["rewards"] = new JsonArray(
                ThingCommands.Prize(account, boxes[(int)box].Text(), isWon: true), Rewards.GiveCoins(account, BoxCoins * (box + 1)));
            account.CopyInto(reply, "buyedClothesUnity", "buyedFurnitureUnity");
            box++;
            progress["n_keys"] = 0;
            progress["n_hearts"] = 0;
            if (box == boxes.Count)
            {
                progress["complete"] = 1;
            }
        }

        progress["currentBox"] = box;
        long attempts = progress.Number("attempts", Attempts) - 1;
        account.Own[LastPlayed] = GameTime.DayNumber(Now);
        progress["attempts"] = attempts > 0 ? attempts : Attempts;
        progress["time"] = attempts > 0 ? 0 : Now + Rest;
        reply["resources"] = progress.Copy();
        from.Tell(reply);
        from.TellBalance();
    }

    /// <summary>Tells a player why they can't play against another one. False if they can.</summary>
    private bool Refuses(Player asker, Player other)
    {
        long rest = asker.Account.State.Object("matchThree").Number("time");
        string? error = World.Duels.IsPlaying(other.Id) ? "enemyInGame"
            : rest > Now ? "yourAttempts"
            : other.Account.State.Object("matchThree").Number("time") > Now ? "enemyAttempts"
            : null;
        if (error is null)
        {
            return false;
        }

        asker.Tell(new JsonObject
        {
            ["command"] = "errorMatchThreeGame", ["userID"] = other.Id, ["error"] = error, ["attemptsTime"] = rest,
        });
        return true;
    }

    /// <summary>Hands a part of the game to the opponent, and to nobody else.</summary>
    private void PassOn(Player from, JsonObject message, string command, string? member = null)
    {
        string id = message.Text("userID");
        var part = new JsonObject { ["command"] = command, ["userID"] = from.Id };
        if (member is not null && (part[member] = DuelPart.Read(message.Member(member))) is null)
        {
            Refuse(message, "neither a board nor a move");
        }
        else if (World.Duels.Pass(from.Id, id, isBoard: DuelBoard.Read(part.Member("grid")) is not null) && World.Find(id) is { } opponent)
        {
            opponent.Tell(part);
        }
    }
}
