using System.Buffers;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Pelmora.LocalWorld;

/// <summary>
/// The accounts as files, one for each. A file is written beside the old one and then takes its place, so whatever happens
/// there is always a whole one; and of accounts that changed together, as in a trade, either all are new or none.
/// </summary>
internal sealed class AccountStore
{
    private const string Draft = ".draft";

    /// <summary>In an account that was made because an older one couldn't be read.</summary>
    private const string StandsInSince = "standsInSince";

    private readonly string folder;

    /// <summary>While this file is there, all drafts are complete and count.</summary>
    private readonly string seal;
    private readonly Action<string> log;
    private readonly Dictionary<string, Account> byId = new(StringComparer.Ordinal);

    /// <summary>
    /// Whose account is whose: the id for each sign-in. It is saved beside the accounts, since one that can't be read no longer tells.
    /// </summary>
    private readonly JsonObject owners;
    private readonly string ownersFile;
    private bool hasNewOwners;

    /// <summary>For <see cref="TextOf"/>, which is needed all the time.</summary>
    private readonly ArrayBufferWriter<byte> text = new();

    public AccountStore(string folder, Action<string> log)
    {
        this.folder = folder;
        this.log = log;
        seal = Path.Combine(folder, "drafts.complete");
        ownersFile = Path.Combine(folder, "owners");
        Secrets.CreateFolder(folder);
        FinishSaving();
        owners = (File.Exists(ownersFile) ? Json.Parse(File.ReadAllText(ownersFile)) : null) ?? [];
        foreach (string path in Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            Load(path);
        }

        foreach (Account account in All)
        {
            Claim(account);
        }

        PutStandInsAside();
    }

    public IEnumerable<Account> All => byId.Values;

    /// <summary>How much was written out since the world began, be it for the disk or to see whether something has changed.</summary>
    public long BytesWritten { get; private set; }

    /// <summary>
    /// Who is saved in a folder. Another program may be running its world, so this only looks, and stands in nobody's way.
    /// </summary>
    public static List<(string Id, string Nickname)> Nicknames(string folder)
    {
        var found = new List<(string, string)>();
        foreach (string path in
            Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal).ToArray() : [])
        {
            try
            {
                using var reader = new StreamReader(
                    new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
                found.Add((Path.GetFileNameWithoutExtension(path), Json.Parse(reader.ReadToEnd()).Object("state").Text("nickname")));
            }
            catch (IOException)
            {
                // It is being replaced just now.
            }
        }

        return found;
    }

    public Account? Find(string id) => byId.GetValueOrDefault(id);

    /// <summary>The account of whoever signs in with this network's token. The token itself is never kept.</summary>
    public Account? FindSignedIn(string network, string token) => Find(owners.Text(SignIn(network, token)));

    /// <summary>Makes an account for somebody new, or for somebody whose old one can't be read: that is noted in it.</summary>
    public Account Create(JsonObject state, string network, string token)
    {
        string signIn = SignIn(network, token);
        var account = new Account(FreeId(), state, new JsonObject { ["signIn"] = signIn });
        if (owners.Text(signIn) is { Length: > 0 } lost && File.Exists(Aside(lost)))
        {
            account.Own["lostFile"] = Aside(lost);
            account.Own[StandsInSince] = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
        }

        return Add(account);
    }

    public Account Add(Account account)
    {
        account.State["id"] = account.Id;
        byId[account.Id] = account;
        Claim(account);
        return account;
    }

    /// <summary>Writes those of the touched accounts that have changed. When that fails, all of them stay touched.</summary>
    /// <param name="clockOffset">Of the clock that the accounts' times are of.</param>
    /// <param name="now">The time by that clock.</param>
    public void SaveChanged(long clockOffset, long now)
    {
        List<Account> touched = [.. All.Where(account => account.IsTouched)];
        var changed = new List<(Account Account, byte[] Text)>();
        foreach (Account account in touched.Where(account => !IsSaved(account)))
        {
            Waits.Stamp(account, clockOffset, now);
            changed.Add((account, TextOf(account).ToArray()));
        }

        if (changed.Count > 0)
        {
            Write(changed);
        }

        touched.ForEach(account => account.IsTouched = false);
    }

    /// <summary>The account lies on the disk as it is now.</summary>
    public bool IsSaved(Account account) => TextOf(account).SequenceEqual(account.Saved);

    private void Write(List<(Account Account, byte[] Text)> changed)
    {
        if (File.Exists(seal))
        {
            // The last saving failed with some of its accounts in place already: the others must follow before anything else.
            FinishSaving();
        }

        foreach ((Account account, byte[] content) in changed)
        {
            // Until all is done nobody can tell what the file holds.
            account.Saved = [];
            WriteThrough(PathOf(account) + Draft, content);
        }

        List<string> files = [.. changed.Select(entry => PathOf(entry.Account))];
        if (hasNewOwners)
        {
            WriteThrough(ownersFile + Draft, Json.WriteBytes(owners));
            files.Add(ownersFile);
        }

        // Even for one file: a power cut can undo its move, but not what was written through. The last seal may not be quite gone yet.
        Disk.Insist(() => WriteThrough(seal, []));
        foreach (string file in files)
        {
            Disk.Insist(() => File.Move(file + Draft, file, overwrite: true));
        }

        Disk.Insist(() => File.Delete(seal));
        changed.ForEach(entry => entry.Account.Saved = entry.Text);
        hasNewOwners = false;
    }

    /// <summary>What the account's file should hold.</summary>
    private ReadOnlySpan<byte> TextOf(Account account)
    {
        text.ResetWrittenCount();
        using (Utf8JsonWriter writer = Json.Writer(text))
        {
            account.WriteTo(writer);
        }

        BytesWritten += text.WrittenCount;
        return text.WrittenSpan;
    }

    /// <summary>Ends a saving that was cut off: complete drafts take their places, others go.</summary>
    private void FinishSaving()
    {
        bool areComplete = File.Exists(seal);
        foreach (string draft in Directory.GetFiles(folder, "*" + Draft))
        {
            if (areComplete)
            {
                Disk.Insist(() => File.Move(draft, draft[..^Draft.Length], overwrite: true));
            }
            else
            {
                Disk.Insist(() => File.Delete(draft));
            }
        }

        Disk.Insist(() => File.Delete(seal));
    }

    /// <summary>Gives an account its sign-in. The oldest counts: whoever puts a repaired file back has their account again.</summary>
    private void Claim(Account account)
    {
        string signIn = account.Own.Text("signIn");
        if (Find(owners.Text(signIn)) is not { } known || account.Own.Number(StandsInSince) < known.Own.Number(StandsInSince))
        {
            owners[signIn] = account.Id;
            hasNewOwners = true;
        }
    }

    /// <summary>Where a file goes that can't be read.</summary>
    private string Aside(string id) => Path.Combine(folder, id + ".broken");

    private string PathOf(Account account) => Path.Combine(folder, account.Id + ".json");

    private static void WriteThrough(string path, byte[] content)
    {
        using FileStream file = Secrets.CreateFile(path);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    private void Load(string path)
    {
        string id = Path.GetFileNameWithoutExtension(path);
        string saved = File.ReadAllText(path);
        if (Json.Parse(saved) is { } document && document.Object("state") is { } state)
        {
            byId[id] = new Account(id, (JsonObject)state.DeepClone(), (JsonObject)(document.Object("own") ?? []).DeepClone())
            {
                Saved = Encoding.UTF8.GetBytes(saved),
            };
        }
        else
        {
            log($"account {id} can't be read; it is set aside as {Aside(id)}");
            File.Move(path, Aside(id), overwrite: true);
        }
    }

    /// <summary>Whose old account is back would meet the new one as somebody whom nobody plays.</summary>
    private void PutStandInsAside()
    {
        foreach (Account account in All.Where(account => account.Own.ContainsKey(StandsInSince)).ToArray())
        {
            if (owners.Text(account.Own.Text("signIn")) != account.Id)
            {
                log($"account {account.Id} stood in for one that is back; it is set aside");
                Disk.Insist(() => File.Move(PathOf(account), Path.Combine(folder, account.Id + ".replaced"), overwrite: true));
                byId.Remove(account.Id);
            }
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
