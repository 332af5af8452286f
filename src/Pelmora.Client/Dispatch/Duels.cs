namespace Pelmora.Client;

/// <summary>Challenges to a match-three duel, and the opponent's messages during one.</summary>
internal static class Duels
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Now("requestMatchThreeGame", message =>
        {
            if (Presence.SenderOf(message) is not { } nickname)
            {
                return;
            }

            string Challenge() => $"{nickname} {Shared.Text("request game match three")}";
            if (MatchThreeGame.Running is null)
            {
                Notices.Box(Challenge, "requestMatchThreeGame", message["userID"].Text);
            }
            else
            {
                // A game against the bot is known only here.
                Notices.ShowText(Challenge());
                SocketMultiplayer.Send("denyMatchThreeGame", ("userID", message["userID"].Text), ("isPlaying", 1));
            }
        });
        multiplayer.Now("denyMatchThreeGame", message =>
        {
            if (Presence.SenderOf(message) is { } nickname)
            {
                Notices.Box(() => $"{nickname} {Shared.Text("deny game match three")}", "denyFriend");
            }
        });
        multiplayer.Now("createMatchThreeGame", message =>
        {
            string opponent = message["userID"].Text;
            if (GameWindow.IsPlaying)
            {
                // The challenge was accepted after the player has begun another game. The opponent plays against the bot instead.
                SocketMultiplayer.Send("denyMatchThreeGame", ("userID", opponent));
                return;
            }

            GUIManager.addWindow<MatchThreeGame>().duel = new(opponent, message.Has("turn") ? MatchThreeVars.player : MatchThreeVars.enemy);
        });
        multiplayer.Now("errorMatchThreeGame", Refuse);
        multiplayer.Now("readyMatchThreeGame", message => DuelWithSender(message)?.enemyIsReady = true);
        multiplayer.Now("getMatchThreeGrid", message =>
        {
            if (DuelWithSender(message) is { } duel && BoardRules.Read(message.Find("grid")) is { } board)
            {
                duel.grid = board;
            }
        });
        multiplayer.Now("endGameMatchThreeInfo", message =>
        {
            State["matchThree"] = message["resources"];
            PlayerState.CopyIfThere(message, "buyedClothesUnity", "buyedFurnitureUnity");
            if (message.Find("rewards") is { } rewards)
            {
                GUIManager.Open<OpenedBox>(window => window.rewards = rewards);
            }
        });
    }

    /// <summary>Tells a player who has no attempts left how long to wait.</summary>
    public static void ShowNextAttempt(long seconds)
    {
        string wait = Duration.InFull(seconds);
        Notices.ShowText($"{Shared.Text("your attempts match three")} {wait}");
    }

    /// <summary>The duel that runs, if its other side has sent the message.</summary>
    private static MatchThreeDuel? DuelWithSender(Json message) =>
        MatchThreeGame.Running is { } duel && duel.enemyID == message["userID"].Text ? duel : null;

    private static void Refuse(Json message)
    {
        if (!message.Has("error") || Presence.SenderOf(message) is not { } nickname)
        {
            return;
        }

        switch (message["error"].Text)
        {
            case "enemyInGame":
                Notices.Box(() => $"{nickname} {Shared.Text("player in game match three")}", "denyFriend");
                break;
            case "yourAttempts":
                ShowNextAttempt(message["attemptsTime"].Long - GameManager.instance.m_time);
                break;
            case "enemyAttempts":
                Notices.ShowText($"{nickname} {Shared.Text("enemy attempts match three")}");
                break;
        }
    }
}
