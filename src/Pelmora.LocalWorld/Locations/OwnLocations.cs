using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Pelmora.LocalWorld;

/// <summary>
/// Places that players open for others for a time: a copy of a public location, or their own home put on the list. The account of
/// the owner keeps them, by location.
/// </summary>
internal static class OwnLocations
{
    public const string Home = "Home";

    private const int Rounds = 20_000;

    /// <summary>An entry that hasn't run out.</summary>
    public static JsonObject? Find(Account owner, string location, long now) =>
        owner.Own.Object("locations").Object(location) is { } entry && entry.Number("until") > now ? entry : null;

    public static IEnumerable<(string Location, JsonObject Entry)> Of(Account owner, long now) =>
        (owner.Own.Object("locations") ?? []).Select(l => l.Key).Where(l => Find(owner, l, now) is not null)
            .Select(l => (l, Find(owner, l, now)!));

    /// <summary>The id under which clients ask for it.</summary>
    public static string IdOf(Account owner, string location) => location == Home ? owner.Id : location + "_" + owner.Id;

    /// <summary>The owner and entry behind an id.</summary>
    public static (Account Owner, JsonObject Entry)? Find(World world, string location, string id) =>
        id.StartsWith(location + "_", StringComparison.Ordinal) && world.Accounts.Find(id[(location.Length + 1)..]) is { } owner
            && Find(owner, location, world.Now) is { } entry
            ? (owner, entry)
            : null;

    /// <summary>Keeps a password that only the same password opens.</summary>
    public static void Lock(JsonObject entry, string passwordDigest)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(16);
        entry["grain"] = Convert.ToHexStringLower(salt);
        entry["lock"] = Stretch(passwordDigest, salt);
    }

    public static bool IsLocked(JsonObject entry) => entry.ContainsKey("lock");

    public static bool Opens(JsonObject entry, string password) => Secrets.Same(
        Stretch(Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(password))), Convert.FromHexString(entry.Text("grain"))),
        entry.Text("lock"));

    /// <summary>The message that lists them all.</summary>
    public static JsonObject List(World world, Account reader)
    {
        JsonArray rows =
            [.. world.Accounts.All.Where(owner => owner.OwnReader.Has("locations"))
                .SelectMany(owner => Of(owner, world.Now).Select(own => Describe(owner, own.Location, own.Entry, reader)))];
        return new JsonObject { ["command"] = "locationsList", ["locationsList"] = new JsonArray(Json.Write(rows)) };
    }

    private static JsonObject Describe(Account owner, string location, JsonObject entry, Account reader)
    {
        var row = new JsonObject
        {
            ["location"] = location,
            ["locationID"] = IdOf(owner, location),
            ["locationType"] = location == Home ? "room" : "location",
            ["locationUserName"] = Phrasebook.Read(entry["title"], reader),
            ["nickname"] = owner.Nickname,
            ["rating"] = entry.Number("rating"),
            ["time"] = entry.Number("until"),
            ["id"] = owner.Id,
        };
        if (IsLocked(entry))
        {
            row["passMD5"] = "1";
        }

        return row;
    }

    private static string Stretch(string digest, byte[] salt) => Convert.ToHexStringLower(
        Rfc2898DeriveBytes.Pbkdf2(digest.ToLower(CultureInfo.InvariantCulture), salt, Rounds, HashAlgorithmName.SHA256, 32));
}
