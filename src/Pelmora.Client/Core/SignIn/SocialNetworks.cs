namespace Pelmora.Client;

/// <summary>
/// The networks that a player can sign in with, as the game uses them. Until a network's own library is connected, this machine
/// answers for it.
/// </summary>
public static class SocialNetworks
{
    public static IVkNetwork Vk { get; set; } = new LocalVk();

    public static IOkNetwork Ok { get; set; } = new LocalOk();

    public static IGoogleNetwork Google { get; set; } = new LocalGoogle();

    public static IFacebookNetwork Facebook { get; set; } = new LocalFacebook();

    /// <summary>Ends the sign-in with "vk", "ok", "gp" or "fb".</summary>
    public static void LogOut(string platform)
    {
        Action? logOut = platform switch
        {
            "vk" => Vk.Logout,
            "ok" => Ok.Logout,
            "gp" => Google.SignOut,
            "fb" => Facebook.LogOut,
            _ => null,
        };
        logOut?.Invoke();
    }
}

public interface IVkNetwork
{
    /// <summary>Raised once the player is signed in.</summary>
    Signal LoggedIn { get; }

    string AccessToken { get; }

    void Login(string application, string apiVersion);

    void Logout();

    /// <summary>Asks the player for further rights, given as the number of their bits.</summary>
    void ShowSettingsBox(string mask);

    /// <summary>Calls a method ("friends.get?order=hints") and hands over the reply's text.</summary>
    void Request(string method, Action<string> reply);
}

public interface IOkNetwork
{
    bool IsLoggedIn { get; }

    string AccessToken { get; }

    void Init(Action<bool> done);

    void Logout();

    void Auth(Action<bool> done);

    /// <summary>Calls a method. The reply tells whether it is a document, and its text.</summary>
    void Api(string method, IReadOnlyDictionary<string, string> arguments, Action<bool, string> reply);
}

public interface IGoogleNetwork
{
    /// <summary>Signs in. Hands over the identity token, or none and what went wrong (nothing, when the player gave up).</summary>
    void SignIn(string client, Action<string?, string> done);

    void SignOut();
}

public interface IFacebookNetwork
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    string UserID { get; }

    string AccessToken { get; }

    /// <summary>What the player allows: "user_friends", "email".</summary>
    IReadOnlyList<string> Permissions { get; }

    void Init(Action done);

    void LogIn(Action done);

    void LogOut();

    void Graph(string path, Action<string> reply);

    /// <summary>Lets the player choose friends to invite into the game.</summary>
    void AppRequest(string message);
}
