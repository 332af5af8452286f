using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>
/// The accounts as files, one for each. A file is written beside the old one and then takes its place, so whatever happens
/// there is always a whole one.
/// </summary>
internal sealed class AccountStore
{
    private readonly string folder;
    private readonly Action<string> log;
    private readonly Dictionary<string, Account> byId = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Account> bySignIn = new(StringComparer.Ordinal);

    public AccountStore(string folder, Action<string> log)
    {
        this.folder = folder;
        this.log = log;
        Directory.CreateDirectory(folder);
        foreach (string path in Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            Load(path);
        }
    }

    public IEnumerable<Account> All => byId.Values;

    public Account? Find(string id) => byId.GetValueOrDefault(id);

    /// <summary>The account of whoever signs in with this network's token. The token itself is never kept.</summary>
    public Account? FindSignedIn(string network, string token) => bySignIn.GetValueOrDefault(SignIn(network, token));

    public Account Create(JsonObject state, string network, string token) =>
        Add(new Account(FreeId(), state, new JsonObject { ["signIn"] = SignIn(network, token) }));

    public Account Add(Account account)
    {
        account.State["id"] = account.Id;
        byId[account.Id] = account;
        bySignIn[account.Own.Text("signIn")] = account;
        Save(account);
        return account;
    }

    public void Save(Account account)
    {
        string path = Path.Combine(folder, account.Id + ".json");
        string draft = path + ".draft";
        using (var file = new FileStream(draft, FileMode.Create, FileAccess.Write))
        {
            file.Write(Json.WriteBytes(new JsonObject { ["state"] = account.State.Copy(), ["own"] = account.Own.Copy() }));
            file.Flush(flushToDisk: true);
        }

        File.Move(draft, path, overwrite: true);
        account.Changed = false;
    }

    private void Load(string path)
    {
        string id = Path.GetFileNameWithoutExtension(path);
        if (Json.Parse(File.ReadAllText(path)) is { } document && document.Object("state") is { } state)
        {
            var account = new Account(id, (JsonObject)state.DeepClone(), (JsonObject)(document.Object("own") ?? []).DeepClone());
            byId[id] = account;
            bySignIn[account.Own.Text("signIn")] = account;
        }
        else
        {
            log($"account {id} can't be read; it is set aside as {id}.broken");
            File.Move(path, Path.ChangeExtension(path, ".broken"), overwrite: true);
        }
    }

    /// <summary>Nine digits: clients drop a leaving player's id from tables that are keyed by small numbers.</summary>
    private string FreeId()
    {
        while (true)
        {
            string id = RandomNumberGenerator.GetInt32(200_000_000, 1_000_000_000).ToString(CultureInfo.InvariantCulture);
            if (!byId.ContainsKey(id))
            {
                return id;
            }
        }
    }

    private static string SignIn(string network, string token) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(network + " " + token)));
}
