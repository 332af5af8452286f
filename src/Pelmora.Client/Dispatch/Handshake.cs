namespace Pelmora.Client;

/// <summary>The messages from opening the connections to receiving the player's state.</summary>
internal static class Handshake
{
    private const int MostProfiles = 100;

    public static void Register(CommandTable data)
    {
        data.Now("successfully_get_signature", TakeSignature);
        data.Now("successfullGetTime", TakeTime);
        data.Now("successfullGetPlayingUsers", TakeFriends);
        data.Now("firstStart", Begin);
        data.Now("languageSelectedFirstStart", TakeLanguage);
    }

    private static void TakeSignature(Json message)
    {
        string id = message["logged_user_id"].Text;
        Main.SetSender(new Json { { "logged_user_id", id }, { "sig_server_generated", message["sig_server_generated"].Text } });
        GameManager.user_id = id;
        SocketDataCommunication.Send("getTime");
    }

    private static void TakeTime(Json message)
    {
        GameManager.instance.m_time = message["time"].Long;
        SocketDataCommunication.Send("getPlayingUsers", ("items", Main.instance.friendsIDsChunked));
    }

    private static void TakeFriends(Json message)
    {
        Main.loading.Alive()?.setProgress(0.15);
        Json playing = message["items"];
        GameManager.socialFriends = [new Json { { "id", "Lumko" }, { "first_name", "Lumko" }, { "last_name", "" } }];
        if (GameManager.platform == "ok")
        {
            AskForProfiles(playing);
            return;
        }

        foreach (string id in Main.instance.friendsIDs)
        {
            if (playing.Find(id) is { } look && Main.instance.friendsData.Find(id) is { } friend)
            {
                AddFriend(id, friend, look);
            }
        }

        AskForState();
    }

    private static void AskForProfiles(Json playing)
    {
        List<string> ids = Main.instance.friendsIDs = [.. Main.instance.friendsIDs.Where(playing.Has).Take(MostProfiles)];
        if (ids.Count == 0)
        {
            AskForState();
            return;
        }

        var arguments = new Dictionary<string, string> { ["uids"] = string.Join(',', ids), ["fields"] = "first_name,last_name" };
        SocialNetworks.Ok.Api("users.getInfo", arguments, (isDocument, text) =>
        {
            if (!isDocument || !Json.TryParse(text, out Json? profiles))
            {
                Main.instance.showErrorNotif("Error users.getInfo " + text);
                return;
            }

            foreach (Json profile in profiles)
            {
                string id = profile.TextOf("uid");
                if (playing.Find(id) is { } look)
                {
                    AddFriend(id, profile, look);
                }
            }

            AskForState();
        });
    }

    private static void AddFriend(string id, Json names, Json look) => GameManager.socialFriends.Add(new Json
    {
        { "id", id },
        { "first_name", names.TextOf("first_name") },
        { "last_name", names.TextOf("last_name") },
        { "look", look },
    });

    /// <summary>Asks for the whole state. A new player, whom nobody else would help, asks until it is there.</summary>
    internal static void AskForState()
    {
        var message = new Json { { "command", "init" } };
        if (GameManager.platform == "fb" && Main.instance.user_info is { } profile)
        {
            message["user_info"] = profile;
        }

        SocketDataCommunication.AskJson(message)?.Then(static answer =>
        {
            if (answer.Count == 0 && Main.instance.HasBegun)
            {
                AskForState();
            }
        });
    }

    /// <summary>A new player: begins with the avatar, or with the language where the network doesn't tell it.</summary>
    private static void Begin(Json message)
    {
        Main.instance.HasBegun = true;
        Main.instance.StartRoutine(
            GameManager.platform is "vk" or "ok" ? Main.instance.LoadCharacterCreation() : Main.instance.LoadLanguageSelection());
    }

    private static void TakeLanguage(Json message)
    {
        LocalizationManager.SetLanguage(message["language"].Text);
        Main.instance.StartRoutine(Main.instance.LoadCharacterCreation());
    }
}
