namespace Pelmora.Client;

/// <summary>Signs the player in to the chosen network. It ends with its last request; the network's answer may come later.</summary>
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

    /// <summary>What the network vouches for the player with.</summary>
    private Json? signInParameters;

    internal void OnLoggedIn()
    {
        SocialNetworks.Vk.LoggedIn.Remove(OnLoggedIn);
        SignedIn(SocialNetworks.Vk.AccessToken);
        GetFriendsVKAndroid();
    }

    private IEnumerator SignIn()
    {
        string network = SocialLogin.platform!;
        GameManager.platform = network;
        GameManager.path = $"//ssd//{network.ToUpperInvariant()}//Pelmora";
        SocketDataCommunication.instance.platform = network;
        SocketMultiplayer.instance.platform = network;
        successAPIInit = false;
        signInParameters = null;
        friendsData = new Json();
        friendsIDs = [];
        friendsIDsChunked = new Json();
        if (GameSettings.Current.LaunchParameters is { } launch)
        {
            GameManager.user_id = launch.TextOf("viewer_id");
            signInParameters = launch;
            successAPIInit = true;
            yield break;
        }

        if (LocalIdentity.Problem() is { } problem)
        {
            Log.Warn(problem);
            SignInFailed(Shared.Text("SignInNotSaved"));
            yield break;
        }

        yield return network switch
        {
            "vk" => SignInVk(),
            "ok" => SignInOk(),
            "gp" => SignInGoogle(),
            _ => SignInFacebook(),
        };
    }

    private void SignedIn(string token) => signInParameters = new Json { { "access_token_verification", token } };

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

    private void GetFriendsVKAndroid() => SocialNetworks.Vk.Request("friends.get?order=hints&fields=nickname", text =>
    {
        if (Json.TryParse(text, out Json? reply) && reply.Find("response", "items") is { } items)
        {
            TakeFriends(items, static friend => friend.Has("deactivated"));
        }
        else
        {
            SignInFailed("Error friends.get " + text);
        }
    });

    /// <summary>If a friend is listed twice, the first record counts.</summary>
    private void TakeFriends(Json items, Func<Json, bool> skip)
    {
        for (int i = items.Count - 1; i >= 0; i--)
        {
            friendsData[items[i]["id"].Text] = items[i];
        }

        TakeIDs(items.Where(friend => !skip(friend)).Select(friend => friend["id"].Text));
    }

    private void TakeIDs(IEnumerable<string> ids)
    {
        friendsIDs = [.. ids];
        friendsIDsChunked = Json.Array(friendsIDs.Select(id => new Json(id))).Split(ChunkSize);
        successAPIInit = true;
    }

    private IEnumerator SignInOk()
    {
        IOkNetwork ok = SocialNetworks.Ok;
        ok.Init(success => Answered(success, "Error Init"));
        yield return Await(() => successAPIInit, TimeoutSeconds, "Main. Timeout OK.Init");
        loading.Alive()?.setProgress(0.01);
        if (!successAPIInit)
        {
            SignInFailed("Error Init");
            yield break;
        }

        ok.Logout();
        successAPIInit = false;
        ok.Auth(success => Answered(success, "Error Auth"));
        yield return Wait.Until(() => ok.IsLoggedIn || successAPIInit);
        loading.Alive()?.setProgress(0.02);
        successAPIInit = false;
        SignedIn(ok.AccessToken);
        ok.Api("friends.get", new Dictionary<string, string>(), (isDocument, text) =>
        {
            if (isDocument && Json.TryParse(text, out Json? ids) && ids.IsArray)
            {
                TakeIDs(ids.Select(id => id.Text));
            }
            else
            {
                SignInFailed("Error friends.get " + text);
            }
        });
        yield return Await(() => successAPIInit, 2 * TimeoutSeconds, "Main. Error friends.get");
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
                SignInFailed("Got Error Status: " + problem);
            }
        }));
        yield return Wait.Until(() => answered, 2 * TimeoutSeconds);
        if (!answered)
        {
            SignInFailed("login timeout");
        }
    }

    private IEnumerator SignInFacebook()
    {
        IFacebookNetwork facebook = SocialNetworks.Facebook;
        facebook.Init(() => Answered(facebook.IsInitialized, "Error Init"));
        yield return Await(() => successAPIInit, TimeoutSeconds, "Timeout FB.Init");
        loading.Alive()?.setProgress(0.01);
        if (!successAPIInit)
        {
            SignInFailed("Error init");
            yield break;
        }

        loading.Alive()?.setProgress(0.02);
        successAPIInit = false;
        if (!facebook.IsLoggedIn)
        {
            facebook.LogIn(static () => { });
        }

        yield return Wait.Until(() => facebook.IsLoggedIn);
        GameManager.user_id = facebook.UserID;
        SignedIn(facebook.AccessToken);
        yield return AskFacebook("user_friends", "/me/friends?fields=id,first_name,last_name", "friends timeout",
            reply => TakeFriends(reply.Find("data") ?? [], static _ => false));
        yield return AskFacebook("email", "me?fields=email,name,id", "email timeout", reply => user_info = reply);

        // Without friends the game goes on all the same.
        successAPIInit = true;
        loading.Alive()?.setProgress(0.03);
    }

    private static IEnumerator AskFacebook(string permission, string path, string timeoutMessage, Action<Json> take)
    {
        if (SocialNetworks.Facebook.Permissions.Contains(permission))
        {
            bool told = false;
            SocialNetworks.Facebook.Graph(path, text =>
            {
                told = true;
                if (Json.TryParse(text, out Json? reply))
                {
                    take(reply);
                }
            });
            yield return Await(() => told, TimeoutSeconds, timeoutMessage);
        }
    }

    private static IEnumerator Await(Func<bool> condition, double seconds, string timeoutMessage)
    {
        yield return Wait.Until(condition, seconds);
        if (!condition())
        {
            Log.Warn(timeoutMessage);
        }
    }

    private void Answered(bool success, string text)
    {
        successAPIInit = success;
        if (!success)
        {
            SignInFailed(text);
        }
    }

    private void SignInFailed(string text)
    {
        successAPIInit = false;
        showErrorNotif(text);
    }
}
