namespace Pelmora.Stage;

/// <summary>
/// The world that the monkeys of one folder share. The first to come runs it, and makes them all rich and each other's friends.
/// </summary>
internal sealed class Troop : IDisposable
{
    private readonly WorldHost worlds;

    /// <summary>A file with the monkeys' ids.</summary>
    private readonly string roll;

    public Troop(MonkeyOptions options)
    {
        roll = Path.Combine(options.Folder, "monkeys.txt");
        worlds = WorldHost.Open(
            new LocalWorld.LocalWorldSettings
            {
                DataFolder = Path.Combine(options.Folder, "world"),
                DrawAhead = false,
                Date = options.Date,
                AdminNetwork = MonkeyOptions.Players[^1],
                Log = Log.Info,
            }.OnFreePorts(),
            new GameSettings { DataFolder = Path.Combine(options.Folder, "client") });
        GameSettings.Current = worlds.Game;
        if (worlds.Own?.World is { } world)
        {
            File.WriteAllLines(roll, world.Run(() => Provide(world)).Select(monkey => monkey.Id));
        }
    }

    /// <summary>Another monkey is in the same place.</summary>
    public bool HasCompany => File.ReadAllLines(roll).Any(id => id != GameManager.user_id && Presence.Has(id));

    /// <summary>Leads to the first monkey's home, as its portrait in the friends' strip would.</summary>
    public void Meet() => SocketMultiplayer.Send("connectToRoom", ("room", File.ReadAllLines(roll)[0]));

    /// <summary>Keeps the world going while other monkeys play in it.</summary>
    public void WaitForOthers(Hands hands)
    {
        while (worlds.Own?.World is { } world && world.Run(() => world.Players.Count(player => player.Data is LocalWorld.Connection)) > 1)
        {
            hands.Rest(1);
        }
    }

    public void Dispose() => worlds.Dispose();

    private static List<Account> Provide(LocalWorld.World world)
    {
        var monkeys = new List<Account>();
        foreach (string network in MonkeyOptions.Players)
        {
            string token = LocalIdentity.Token(network);
            if (world.Accounts.FindSignedIn(network, token) is not { } monkey)
            {
                monkey = world.Accounts.Create(LocalWorld.NewPlayers.Ready(monkeys.Count), network, token);
                Samples.ProvideAll(monkey, world);

                // The one on it lives only in the samples.
                monkey.State.Remove("blackList");
                LocalWorld.Belongings.GiveFurniture(monkey, "Stool", "Stool1", count: 20);
                foreach (Account friend in monkeys)
                {
                    LocalWorld.FriendCommands.Befriend(monkey, friend);
                    LocalWorld.FriendCommands.Befriend(friend, monkey);
                }
            }

            (monkey.GoldCoins, monkey.Diamonds) = (2_000_000, 50_000);
            monkeys.Add(monkey);
        }

        return monkeys;
    }
}
