using System.Globalization;
using System.Reflection;
using System.Text;
using Pelmora.Client;
using Pelmora.LocalWorld.Tests;
using Pelmora.Stage;

namespace Pelmora.Play.Tests;

/// <summary>
/// What a player did, what the game told them of it, and what it changed in the accounts. What was told as done must have counted once, what
/// was told as refused not at all, and all else at most once.
/// </summary>
internal static class Book
{
    private const string Killed = "killed";

    /// <summary>In letters: enough to know it by, and whole rooms are long.</summary>
    private const int LongestChange = 100;

    /// <summary>What they have brought may be over by the time they come again, and then the answer is no.</summary>
    private static readonly string[] endable = ["useIt", "confirmAddFriend", "wedding"];

    private static readonly string[] transfers = ["sendPackage", "getPackages", "giveCons", "beginExchange"];

    /// <summary>By the letter that tells the world of each. One that may have been lost comes again, word for word.</summary>
    private static readonly Dictionary<string, Deed> deeds = new(StringComparer.Ordinal);

    private static int heard;

    public static void Begin() => deeds.Clear();

    /// <summary>Enters what the game has to tell the world by now, and listens to what its player is told of that.</summary>
    public static void Enter()
    {
        if (SocketMultiplayer.IsThere)
        {
            Enter(SocketDataCommunication.instance);
            Enter(SocketMultiplayer.instance);
        }
    }

    /// <summary>The world hears a letter.</summary>
    public static void Hear(byte[] letter, Action hear)
    {
        byte[][] before = Accounts();
        hear();
        if (deeds.TryGetValue(Encoding.UTF8.GetString(letter), out Deed? deed))
        {
            deed.Hearings.Add(new Hearing(++heard, before, Accounts()));
        }
    }

    /// <summary>The game ends before the world knows everything. What hasn't come by now never will.</summary>
    public static void BreakOff()
    {
        foreach (Deed deed in deeds.Values.Where(static deed => deed.Hearings.Count == 0))
        {
            deed.Told = Killed;
        }
    }

    public static IEnumerable<string> Faults() =>
        from deed in deeds.Values
        let counted = deed.Hearings.FindAll(static hearing => hearing.Changes.Length > 0)
        let newest = deeds.Values.LastOrDefault(other => other.Thing is { } thing && thing == deed.Thing && other.Told != Killed) ?? deed
        let fault = deed switch
        {
            _ when counted.Count > 1 => "has counted again",
            { Told: "refused" } when counted.Count > 0 && !endable.Contains(deed.Command) => "has counted all the same",
            { Told: "" or "done", Hearings.Count: 0 } when deed == newest => "was lost",
            _ when deed != newest && counted.Exists(hearing => hearing.Number > newest.Hearings.FirstOrDefault()?.Number) =>
                "has replaced something newer",
            _ when transfers.Contains(deed.Command) && counted.Exists(static hearing => Things(hearing.Before) != Things(hearing.After)) =>
                "has made or lost things",
            _ => "",
        }
        where fault.Length > 0
        select $"{deed.Command}, told as \"{deed.Told}\", {fault}: {string.Join(" and ", counted.Select(static hearing => hearing.Changes))}";

    private static void Enter<T>(ServerConnection<T> line)
        where T : ServerConnection<T>
    {
        FieldInfo requests = typeof(ServerConnection<T>).GetField("requests", BindingFlags.Instance | BindingFlags.NonPublic)!;
        foreach (Request request in (List<Request>)requests.GetValue(line)!)
        {
            var deed = new Deed(request.Command, request.Thing);
            if (!request.IsPassing && deeds.TryAdd(request.Text, deed))
            {
                request.Then(_ => deed.Told = "done").Else(refusal => deed.Told = refusal is null ? "unanswered" : "refused");
            }
        }
    }

    private static byte[][] Accounts() =>
        Way.World.World.Run(static () => Way.World.World.Accounts.All.Select(static account => account.Saved).ToArray());

    /// <summary>How many all have together, with those in the mail.</summary>
    private static int Things(byte[][] accounts) => accounts
        .SelectMany(static account => Ledger.Facts(Json.Parse(Encoding.UTF8.GetString(account))["state"], ["thingsInventoryUnity", "mailbox"]))
        .Where(static fact => fact.Contains("/quantity ", StringComparison.Ordinal) || fact.Contains("/gift/", StringComparison.Ordinal))
        .Sum(static fact => int.Parse(fact.Split(' ')[^1], CultureInfo.InvariantCulture));

    /// <param name="Command">What is asked of the world.</param>
    /// <param name="Thing">What the message tells whole, such as a room: the last one is what the account keeps.</param>
    private sealed record Deed(string Command, string? Thing)
    {
        public string Told { get; set; } = "";

        public List<Hearing> Hearings { get; } = [];
    }

    private sealed record Hearing(int Number, byte[][] Before, byte[][] After)
    {
        public string Changes { get; } = string.Join(", ", Before.Zip(After).Where(static account => account.First != account.Second)
            .SelectMany(static account => TestWorld.Changes(account.First, account.Second))
            .Select(static change => string.Concat(change.Take(LongestChange))));
    }
}
