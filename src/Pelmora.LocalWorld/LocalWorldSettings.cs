namespace Pelmora.LocalWorld;

/// <summary>How the local world runs. What isn't set has the value of everyday play.</summary>
public sealed record LocalWorldSettings
{
    public static readonly IReadOnlyList<NetworkPorts> UsualPorts =
    [
        new("vk", 10043, 10053),
        new("ok", 10063, 10073),
        new("fb", 10083, 10093),
        new("gp", 10094, 10095),
    ];

    /// <summary>Holds the accounts, the drawn content and the secrets of this world.</summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Pelmora", "world");

    /// <summary>Holds the drawn content instead, so that one world after another can use it.</summary>
    public string? ContentFolder { get; init; }

    internal string AccountsFolder => Path.Combine(DataFolder, "accounts");

    /// <summary>Port of the content server; 0 takes any free one.</summary>
    public int ContentPort { get; init; } = 10040;

    public IReadOnlyList<NetworkPorts> Ports { get; init; } = UsualPorts;

    /// <summary>The salt that signs messages. When it isn't set, the world makes its own once and keeps it.</summary>
    public string? Salt { get; init; }

    /// <summary>The clock of the machine.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>The date on which the world starts; it runs on from there. Real time when it isn't set.</summary>
    public DateTimeOffset? Date { get; init; }

    /// <summary>
    /// By how many seconds the world's clock is ahead of the real one, for a world that goes on where another has stopped. It goes
    /// before the date.
    /// </summary>
    public long? ClockOffset { get; init; }

    /// <summary>New players make their character first; otherwise they begin with a ready one.</summary>
    public bool CharacterCreation { get; init; } = true;

    public bool Neighbours { get; init; } = true;

    /// <summary>What the machine speaks, and so does everybody on it who hasn't chosen a language.</summary>
    public string Language { get; init; } = "en";

    /// <summary>
    /// Whoever signs in by this network looks after the others: complaints, mutes and bans. Nobody does when it isn't set.
    /// </summary>
    public string? AdminNetwork { get; init; }

    /// <summary>
    /// Whoever signs in by this network may mute and ban, and keeps that right until another network is named here.
    /// </summary>
    public string? ModeratorNetwork { get; init; }

    /// <summary>Whoever signs in by this network holds a subscription through it.</summary>
    public string? SubscribedNetwork { get; init; }

    /// <summary>Whoever signs in is paid back for pets and rooms, once.</summary>
    public bool Payback { get; init; }

    /// <summary>How long neighbours take for everything; 1 is as long as people do.</summary>
    public double Pace { get; init; } = 1;

    /// <summary>Draws the known content before anybody asks for it.</summary>
    public bool DrawAhead { get; init; } = true;

    public Action<string> Log { get; init; } = line => Console.Error.WriteLine("world: " + line);

    /// <summary>Called, on any thread, when the disk begins to refuse the accounts. The world plays on and keeps trying.</summary>
    public Action? CannotSave { get; init; }

    /// <summary>The salt of this world, made if need be: a second game on the same machine joins with it.</summary>
    public string TakeSalt()
    {
        Directory.CreateDirectory(DataFolder);
        return Salt ?? Convert.ToHexStringLower(Secrets.Take(DataFolder, "salt.key"));
    }

    /// <summary>The key with which this machine's store signs its purchase tokens, made if need be.</summary>
    public string TakeStoreKey()
    {
        Directory.CreateDirectory(DataFolder);
        return Convert.ToHexStringLower(Secrets.Take(DataFolder, "store.key"));
    }

    /// <summary>These settings with every port replaced by any free one.</summary>
    public LocalWorldSettings OnFreePorts() => this with
    {
        ContentPort = 0,
        Ports = [.. Ports.Select(p => p with { Data = 0, Multiplayer = 0 })],
    };
}
