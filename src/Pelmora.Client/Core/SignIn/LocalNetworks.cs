namespace Pelmora.Client;

internal sealed class LocalVk : IVkNetwork
{
    public Signal LoggedIn { get; } = new();

    public string AccessToken => LocalIdentity.Token("vk");

    public void Login(string application, string apiVersion) => LoggedIn.Raise();

    public void Logout() => Log.Info("signed out of vk");

    public void ShowSettingsBox(string mask) => Log.Info("this machine has no rights to grant: " + mask);

    public void Request(string method, Action<string> reply) =>
        reply(new Json { { "response", new Json { { "items", GameSettings.Current.Friends() } } } }.Write());
}

internal sealed class LocalOk : IOkNetwork
{
    public bool IsLoggedIn { get; private set; }

    public string AccessToken => LocalIdentity.Token("ok");

    public void Init(Action<bool> done) => done(true);

    public void Logout() => IsLoggedIn = false;

    public void Auth(Action<bool> done)
    {
        IsLoggedIn = true;
        done(true);
    }

    public void Api(string method, IReadOnlyDictionary<string, string> arguments, Action<bool, string> reply)
    {
        Json friends = GameSettings.Current.Friends();
        string[] wanted = arguments.TryGetValue("uids", out string? ids) ? ids.Split(',') : [];
        reply(true, (method == "friends.get"
            ? Json.Array(friends.Select(friend => new Json(friend.TextOf("id"))))
            : Json.Array(friends.Where(friend => wanted.Contains(friend.TextOf("id"))).Select(Profile))).Write());
    }

    private static Json Profile(Json friend) => new()
    {
        { "uid", friend.TextOf("id") },
        { "first_name", friend.TextOf("first_name") },
        { "last_name", friend.TextOf("last_name") },
    };
}

internal sealed class LocalGoogle : IGoogleNetwork
{
    public void SignIn(string client, Action<string?, string> done) => done(LocalIdentity.Token("gp"), "");

    public void SignOut() => Log.Info("signed out of gp");
}

internal sealed class LocalFacebook : IFacebookNetwork
{
    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn { get; private set; }

    public string UserID => LocalIdentity.Token("fb")[..16];

    public string AccessToken => LocalIdentity.Token("fb");

    public IReadOnlyList<string> Permissions { get; } = ["user_friends"];

    public void Init(Action done)
    {
        IsInitialized = true;
        done();
    }

    public void LogIn(Action done)
    {
        IsLoggedIn = true;
        done();
    }

    public void LogOut() => IsLoggedIn = false;

    public void Graph(string path, Action<string> reply) => reply(new Json { { "data", GameSettings.Current.Friends() } }.Write());

    public void AppRequest(string message) => Log.Info("nobody can be invited from this machine: " + message);
}
