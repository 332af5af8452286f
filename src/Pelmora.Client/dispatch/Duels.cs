namespace Pelmora.Client;

/// <summary>Challenges to the duel with coloured stones, and what the opponent's side tells during one.</summary>
internal static class Duels
{
    public static void Enter(CommandTable multiplayer)
    {
        multiplayer.Now("requestMatchThreeGame", message =>
        {
            if (MatchThreeGame.enemyID.Length == 0 && Asker(message) is { } nickname)
            {
                Notices.Box($"{nickname} {Shared.Text("request game match three")}", "requestMatchThreeGame", message["userID"].Text);
            }
        });
        multiplayer.Now("denyMatchThreeGame", message =>
        {
            if (Asker(message) is { } nickname)
            {
                Notices.Box($"{nickname} {Shared.Text("deny game match three")}", "denyFriend");
            }
        });
        multiplayer.Now("createMatchThreeGame", message => GUIManager.Open<MatchThreeGame>(_ =>
        {
            MatchThreeGame.enemyIsReady = false;
            MatchThreeGame.grid = null;
            MatchThreeGame.enemyID = message["userID"].Text;
            MatchThreeGame.turn = message.Has("turn") ? MatchThreeVars.player : MatchThreeVars.enemy;
        }));
        multiplayer.Now("errorMatchThreeGame", Refuse);
        multiplayer.Now("readyMatchThreeGame", message => MatchThreeGame.enemyIsReady |= IsOpponent(message));
        multiplayer.Now("getMatchThreeGrid", message =>
        {
            if (IsOpponent(message) && BoardRules.Read(message.Find("grid")) is { } board)
            {
                MatchThreeGame.grid = board;
            }
        });
        multiplayer.Now("endGameMatchThreeInfo", message =>
        {
            GameManager.initializationData["matchThree"] = message["resources"];
            PlayerState.CopyIfThere(message, "buyedClothesUnity");
            if (message.Find("rewards") is { } rewards)
            {
                GUIManager.Open<OpenedBox>(window => window.rewards = rewards);
            }
        });
    }

    /// <summary>The nickname of the one a message comes from; null when that player isn't here.</summary>
    internal static string? Asker(Json message) =>
        Presence.Find("nickname", message["userID"].Text)?.Text;

    private static bool IsOpponent(Json message) => message["userID"].Text == MatchThreeGame.enemyID;

    private static void Refuse(Json message)
    {
        if (!message.Has("error") || Asker(message) is not { } nickname)
        {
            return;
        }

        switch (message["error"].Text)
        {
            case "enemyInGame":
                Notices.Box($"{nickname} {Shared.Text("player in game match three")}", "denyFriend");
                break;
            case "yourAttempts":
                int left = message["attemptsTime"].Int - GameManager.instance.m_time;
                Notices.ShowText($"{Shared.Text("your attempts match three")} {GameManager.instance.convertTime(left, false, true, true, true)}");
                break;
            case "enemyAttempts":
                Notices.ShowText($"{nickname} {Shared.Text("enemy attempts match three")}");
                break;
        }
    }
}
