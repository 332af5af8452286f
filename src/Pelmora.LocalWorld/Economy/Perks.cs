namespace Pelmora.LocalWorld;

/// <summary>
/// What a network or the keepers of a public world would grant. Here the settings do, whenever somebody comes into the world: a signature
/// outlasts the world that gave it, but not what that world granted.
/// </summary>
internal static class Perks
{
    private const int Diamonds = 120;
    private const int GoldCoins = 5000;

    /// <summary>The notice of a payback promises so many diamonds on top.</summary>
    private const int Bonus = 50;

    /// <summary>Among what only the world knows: by which network somebody signed in.</summary>
    private const string Network = "network";

    public static void Note(Account account, string network)
    {
        if (account.OwnReader.Text(Network) != network)
        {
            account.Own[Network] = network;
        }
    }

    public static void Grant(Account account, LocalWorldSettings settings)
    {
        string network = account.OwnReader.Text(Network);
        bool isSubscribed = network == settings.SubscribedNetwork;
        if (isSubscribed != (account.State.Section("subscriptions").Count > 0))
        {
            account.State["subscriptions"] = isSubscribed ? new JsonObject { ["sub1"] = 1 } : [];
        }

        string rights = Rights(account, network, settings);
        if (rights != account.State.Text("adminRights"))
        {
            account.State["adminRights"] = rights;
        }

        if (settings.Payback && !account.State.Section("moneyReturn").ContainsKey("pets"))
        {
            account.State["moneyReturn"] = new JsonObject
            {
                ["pets"] = 2, ["rooms"] = 1, ["diamonds"] = Diamonds, ["goldCoins"] = GoldCoins,
            };
            account.Diamonds += Diamonds + Bonus;
            account.GoldCoins += GoldCoins;
        }
    }

    /// <summary>An administrator is one as long as the settings say so. A moderator stays one, unless they name others.</summary>
    private static string Rights(Account account, string network, LocalWorldSettings settings) =>
        network == settings.AdminNetwork ? "admin"
        : network == settings.ModeratorNetwork ? "moderator"
        : settings.ModeratorNetwork is null && account.State.Text("adminRights") == "moderator" ? "moderator"
        : "";
}
