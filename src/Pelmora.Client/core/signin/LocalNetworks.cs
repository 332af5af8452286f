using System.Security.Cryptography;
using System.Text;

namespace Pelmora.Client;

/// <summary>Who this machine's player is: one secret, from which each network gets a token of its own.</summary>
internal static class LocalIdentity
{
    private static byte[]? secret;

    public static string Token(string network) => Convert.ToHexStringLower(
        HMACSHA256.HashData(secret ??= Take(), Encoding.UTF8.GetBytes($"{network} {GameSettings.Current.Player}")));

    /// <summary>Why a first secret can't be kept, or null. The account behind it would be lost with the run.</summary>
    public static string? Problem()
    {
        try
        {
            secret ??= Take();
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return failure.Message;
        }
    }

    private static byte[] Take()
    {
        string file = Path.Combine(GameSettings.Current.DataFolder, "identity.key");
        if (File.Exists(file) && File.ReadAllBytes(file) is { Length: 32 } kept)
        {
            return kept;
        }

        byte[] made = RandomNumberGenerator.GetBytes(32);
        string draft = $"{file}.{Environment.ProcessId}";
        Directory.CreateDirectory(GameSettings.Current.DataFolder);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        try
        {
            using (var stream = new FileStream(draft, options))
            {
                stream.Write(made);
            }

            // Another game may be starting for the first time too: both go by the secret that is there first.
            File.Move(draft, file, overwrite: File.Exists(file) && new FileInfo(file).Length != made.Length);
            return made;
        }
        catch (IOException) when (File.Exists(file))
        {
            return File.ReadAllBytes(file);
        }
        finally
        {
            File.Delete(draft);
        }
    }
}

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

    public string UserId => LocalIdentity.Token("fb")[..16];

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
