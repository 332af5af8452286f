namespace Pelmora.Client;

/// <summary>The two ports of a sign-in network on the game's server.</summary>
public readonly record struct ServerPorts(int Data, int Multiplayer);

/// <summary>
/// What differs from one installation to another. The values are those of the public game; its hosts and salt come from a file.
/// </summary>
public sealed record GameSettings
{
    public static GameSettings Current { get; set; } = new();

    /// <summary>"http" and "ws" work on this machine only.</summary>
    public string ContentScheme { get; init; } = "https";

    public string ContentHost { get; init; } = "";

    public string ServerScheme { get; init; } = "wss";

    public string ServerHost { get; init; } = "";

    public IReadOnlyDictionary<string, ServerPorts> Ports { get; init; } = new Dictionary<string, ServerPorts>(StringComparer.Ordinal)
    {
        ["vk"] = new(10043, 10053),
        ["ok"] = new(10063, 10073),
        ["fb"] = new(10083, 10093),
        ["gp"] = new(10094, 10095),
    };

    /// <summary>Signs the messages together with the player's signature. Never sent, never logged.</summary>
    public string Salt { get; init; } = "";

    /// <summary>Signs the local store's purchase tokens for the world that made it. Never sent, never logged.</summary>
    public string StoreKey { get; init; } = "";

    /// <summary>The local store's "currency" and the price of each product, in place of those that it brings along.</summary>
    public Json? StorePrices { get; init; }

    /// <summary>Where a new version is to be had.</summary>
    public string DownloadPage { get; init; } = "";

    public string VkApplication { get; init; } = "";

    public string GoogleClient { get; init; } = "";

    /// <summary>The parameters with which a network's page would launch the game. With them nobody has to sign in.</summary>
    public Json? LaunchParameters { get; init; }

    /// <summary>Keeps the downloaded files and this machine's own sign-in.</summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Pelmora", "client");

    /// <summary>Tells several players on one machine apart.</summary>
    public string Player { get; init; } = "";

    /// <summary>Whom the player knows when the networks' own lists can't be asked: {"id", "first_name", "last_name"} each.</summary>
    public Func<Json> Friends { get; init; } = Json.Array;

    /// <summary>What a player's own file is called, so that those of several players on one machine don't mix.</summary>
    public static string FileOf(string player, string name) => player.Length == 0
        ? name
        : $"{Path.GetFileNameWithoutExtension(name)}-{string.Join('_', player.Split(Path.GetInvalidFileNameChars()))}{Path.GetExtension(name)}";

    /// <summary>Takes over what a settings file names; the rest stays.</summary>
    public GameSettings With(Json file)
    {
        var ports = new Dictionary<string, ServerPorts>(Ports, StringComparer.Ordinal);
        foreach (string network in file.Find("ports")?.Names ?? [])
        {
            Json pair = file["ports"][network];
            ServerPorts usual = ports.GetValueOrDefault(network);
            ports[network] = new ServerPorts(pair.IntOf("data", usual.Data), pair.IntOf("multiplayer", usual.Multiplayer));
        }

        return this with
        {
            ContentScheme = file.TextOf("contentScheme", ContentScheme),
            ContentHost = file.TextOf("contentHost", ContentHost),
            ServerScheme = file.TextOf("serverScheme", ServerScheme),
            ServerHost = HostAlone(file.TextOf("serverHost", ServerHost)),
            Ports = ports,
            Salt = file.TextOf("salt", Salt),
            StoreKey = file.TextOf("storeKey", StoreKey),
            StorePrices = file.Find("storePrices") ?? StorePrices,
            DownloadPage = file.TextOf("downloadPage", DownloadPage),
            VkApplication = file.TextOf("vkApplication", VkApplication),
            GoogleClient = file.TextOf("googleClient", GoogleClient),
            LaunchParameters = file.Find("launchParameters") ?? LaunchParameters,
            DataFolder = file.TextOf("dataFolder", DataFolder),
        };
    }

    internal string DataAddress(string network) => Address(Ports[network].Data);

    internal string MultiplayerAddress(string network) => Address(Ports[network].Multiplayer);

    private static string HostAlone(string host) =>
        host.Length == 0 || (Uri.TryCreate($"wss://{host}:1", UriKind.Absolute, out Uri? address) && address.Port == 1)
            ? host
            : throw new ArgumentException(
                $"\"serverHost\" takes a host's name alone, not \"{host}\". Ports go under \"ports\", two for each network.");

    private string Address(int port) => $"{ServerScheme}://{ServerHost}:{port}";
}
