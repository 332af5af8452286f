namespace Pelmora.Client;

/// <summary>Signs the player in to the chosen network. It ends once it has nothing more to ask; a network may answer later still.</summary>
public sealed partial class Main
{
    private const int ChunkSize = 50;

    /// <summary>Friend's id to the record that the network keeps.</summary>
    internal Json friendsData = new();

    /// <summary>In the network's order.</summary>
    internal List<string> friendsIDs = [];

    /// <summary>The same in chunks of 50.</summary>
    internal Json friendsIDsChunked = new();

    /// <summary>The player's own profile, if the network tells it.</summary>
    internal Json? user_info;

    internal void OnLoggedIn()
    {
        SocialNetworks.Vk.LoggedIn.Remove(OnLoggedIn);
        SignedIn(SocialNetworks.Vk.AccessToken);
        SocialNetworks.Vk.Request("friends.get?order=hints&fields=nickname", TakeVkFriends);
    }

    private IEnumerator SignIn()
    {
        string network = SocialLogin.platform!;
        GameManager.platform = network;
        GameManager.path = $"//ssd//{network.ToUpperInvariant()}//Pelmora";
        SocketDataCommunication.instance.platform = network;
        SocketMultiplayer.instance.platform = network;
        GameManager.valuteRate = new Json { { "currency", "USD" }, { "amount", 1 } };
        friendsData = new Json();
        friendsIDs = [];
        friendsIDsChunked = new Json();
        if (GameSettings.Current.LaunchParameters is { } launch)
        {
            GameManager.valuteRate = new Json { { "currency", "Votes" }, { "amount", 1 } };
            GameManager.user_id = launch.TextOf("viewer_id");
            SetSender(launch);
            successAPIInit = true;
            return Nothing();
        }

        return network switch
        {
            "vk" => SignInVk(),
            "ok" => SignInOk(),
            "gp" => SignInGoogle(),
            _ => SignInFacebook(),
        };
    }

    private static IEnumerator Nothing()
    {
        yield break;
    }

    private static void SignedIn(string token) => SetSender(new Json { { "access_token_verification", token } });

    /// <summary>Both connections send the same parameters along.</summary>
    internal static void SetSender(Json parameters)
    {
        SocketDataCommunication.instance.queryvars = parameters;
        SocketMultiplayer.instance.queryvars = parameters;
    }

    private IEnumerator SignInVk()
    {
        SocialNetworks.Vk.LoggedIn.Add(OnLoggedIn);
        SocialNetworks.Vk.Login(GameSettings.Current.VkApplication, "5.131");
        yield break;
    }

    private void TakeVkFriends(string text)
    {
        if (!Json.TryParse(text, out Json? reply) || reply.Find("response", "items") is not { } items)
        {
            SignInFailed("Error friends.get", "friends.get gave no list");
            return;
        }

        TakeFriends(items, static friend => friend.Has("deactivated"));
    }

    /// <summary>Of a friend who is told twice, the first record counts.</summary>
    private void TakeFriends(Json items, Func<Json, bool> skip)
    {
        for (int i = items.Count - 1; i >= 0; i--)
        {
            friendsData[items[i]["id"].Text] = items[i];
        }

        TakeIds(items.Where(friend => !skip(friend)).Select(friend => friend["id"].Text));
    }

    private void TakeIds(IEnumerable<string> ids)
    {
        friendsIDs = [.. ids];
        friendsIDsChunked = Json.Array(friendsIDs.Select(id => new Json(id))).Split(ChunkSize);
        successAPIInit = true;
    }

    private IEnumerator SignInOk()
    {
        IOkNetwork ok = SocialNetworks.Ok;
        ok.Init(success => Answered(success, "Error Init", "OK Error Init"));
        yield return Wait.Until(() => successAPIInit, Patience);
        loading.Alive()?.setProgress(0.01);
        if (successAPIInit)
        {
            ok.Logout();
            successAPIInit = false;
            ok.Auth(success => Answered(success, "Error Auth", "OK Error Auth"));
        }

        yield return Wait.Until(() => ok.IsLoggedIn || successAPIInit);
        loading.Alive()?.setProgress(0.02);
        successAPIInit = false;
        SignedIn(ok.AccessToken);
        ok.Api("friends.get", new Dictionary<string, string>(), (isDocument, text) =>
        {
            if (isDocument && Json.TryParse(text, out Json? ids) && ids.IsArray)
            {
                TakeIds(ids.Select(id => id.Text));
            }
            else
            {
                SignInFailed("Error friends.get", "OK Error friends.get");
            }
        });
        yield return Wait.Until(() => successAPIInit, 2 * Patience);
        loading.Alive()?.setProgress(0.03);
    }

    private IEnumerator SignInGoogle()
    {
        bool answered = false;
        SocialNetworks.Google.SignIn(GameSettings.Current.GoogleClient, (token, problem) => DoOnMainThread.ExecuteOnMainThread.Enqueue(() =>
        {
            answered = true;
            if (token is not null)
            {
                SignedIn(token);
                successAPIInit = true;
            }
            else if (problem.Length > 0)
            {
                SignInFailed("Got Error Status: " + problem, "Google sign-in failed");
            }
        }));
        yield return Wait.Until(() => answered, 2 * Patience);
        if (!answered)
        {
            SignInFailed("login timeout", "login timeout");
        }
    }

    private IEnumerator SignInFacebook()
    {
        IFacebookNetwork facebook = SocialNetworks.Facebook;
        facebook.Init(() => Answered(facebook.IsInitialized, "Error Init", "Facebook Error Init"));
        yield return Wait.Until(() => successAPIInit, Patience);
        loading.Alive()?.setProgress(0.01);
        if (!successAPIInit)
        {
            SignInFailed("Error init", "Error init");
            yield break;
        }

        loading.Alive()?.setProgress(0.02);
        successAPIInit = false;
        if (!facebook.IsLoggedIn)
        {
            facebook.LogIn(static () => { });
        }

        yield return Wait.Until(() => facebook.IsLoggedIn);
        GameManager.user_id = facebook.UserId;
        SignedIn(facebook.AccessToken);
        if (facebook.Permissions.Contains("email"))
        {
            bool told = false;
            facebook.Graph("me?fields=email,name,id", text =>
            {
                told = true;
                user_info = Json.TryParse(text, out Json? profile) ? profile : null;
            });
            yield return Wait.Until(() => told, Patience);
        }

        if (facebook.Permissions.Contains("user_friends"))
        {
            bool told = false;
            facebook.Graph("/me/friends?fields=id,first_name,last_name", text =>
            {
                told = true;
                if (Json.TryParse(text, out Json? reply) && reply.Find("data") is { } friends)
                {
                    TakeFriends(friends, static _ => false);
                }
            });
            yield return Wait.Until(() => told, Patience);
        }

        // Without friends the game goes on all the same.
        successAPIInit = true;
        loading.Alive()?.setProgress(0.03);
    }

    private void Answered(bool success, string text, string line)
    {
        successAPIInit = success;
        if (!success)
        {
            SignInFailed(text, line);
        }
    }

    /// <summary>What a network answered is never shown or logged as it came, since it may hold a token.</summary>
    private void SignInFailed(string text, string line)
    {
        Log.Warn(line);
        successAPIInit = false;
        showErrorNotif(text);
    }
}
