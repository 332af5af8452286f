using System.Text;

namespace Pelmora.LocalWorld;

/// <summary>
/// Who and what is in the world. Everything happens under one lock, one command after another, so no command has to think of
/// the others.
/// </summary>
internal sealed class World
{
    /// <summary>
    /// What a client needs to learn that its player is banned, and for how long: only an answer tells it that nothing more will come of what it
    /// has sent.
    /// </summary>
    private static readonly string[] openToBanned = ["getTime", "updateTime", "getPlayingUsers", "init", "getLocationsList"];

    private static readonly string[] openToNewcomers =
        [.. openToBanned, "firstSetLanguage", "setLanguage", "setSoundSettings", "acceptanceOfConditions", "createCharacter"];

    /// <summary>Whoever was already on the way to another place when they did this hasn't done or said it there.</summary>
    private static readonly string[] boundToPlace =
    [
        "moving", "setPosition", "movingPet", "changeRoom", "cancelAction", "actionOnFurniture", "actionOnOtherPlayer", "actionOnPlayer",
        "actionOnPet", "sendText", "sendSticker",
    ];

    private readonly Lock gate = new();
    private readonly CommandTable commands;
    private readonly Dictionary<string, Player> players = new(StringComparer.Ordinal);
    private readonly Queue<Action> afterSaving = new();
    private readonly Newcomers newcomers;

    public World(LocalWorldSettings settings, AccountStore accounts)
    {
        Settings = settings;
        Accounts = accounts;
        ClockOffset = settings.ClockOffset
            ?? (settings.Date is { } date ? date.ToUnixTimeSeconds() - settings.Time.GetUtcNow().ToUnixTimeSeconds() : 0);
        foreach (Account account in accounts.All)
        {
            Waits.Follow(account, ClockOffset, Now);
            ModerationCommands.ForgetOldComplaints(account);
        }

        Schedule = new Schedule(settings.Pace);
        newcomers = new Newcomers(Schedule);
        Offers = new Offers(this);
        Duels = new Duels(this);
        Trades = new Trades(this);
        ChatLog = new ChatLog(settings.AccountsFolder);
        Places = new OpenPlaces(Offers, Trades, Duels);
        commands = new CommandTable(MarkAttribute.CreateAll<Commands>(this));
        Neighbourhood = settings.Neighbours ? new Neighbourhood(this) : null;
    }

    public LocalWorldSettings Settings { get; }

    public AccountStore Accounts { get; }

    public Callers Callers { get; } = new();

    public OpenPlaces Places { get; }

    public Offers Offers { get; }

    public Duels Duels { get; }

    public Trades Trades { get; }

    public ChatLog ChatLog { get; }

    public Schedule Schedule { get; }

    /// <summary>The people who live here by themselves, when the settings want any.</summary>
    public Neighbourhood? Neighbourhood { get; }

    /// <summary>By how many seconds the world's clock is ahead of the real one.</summary>
    public long ClockOffset { get; }

    /// <summary>The world's time in whole seconds.</summary>
    public long Now => Settings.Time.GetUtcNow().ToUnixTimeSeconds() + ClockOffset;

    public IEnumerable<Player> Players => players.Values;

    /// <summary>The disk refuses the accounts: what is done now is lost if the world ends before it takes them again.</summary>
    public bool CannotSave { get; private set; }

    /// <summary>Gives up on a full disk what can be made again, and tells whether there was any.</summary>
    internal Func<bool> MakeRoom { private get; set; } = static () => false;

    /// <summary>For the tests, which look whether all that a command has changed is on the disk.</summary>
    internal Action? Saved { get; set; }

    private JsonObject NewState() => Settings.CharacterCreation
        ? NewPlayers.Blank(language: Settings.Language)
        : NewPlayers.Ready(Accounts.All.Count(), Settings.Language);

    public void Log(string line) => Settings.Log(line);

    /// <summary>Somebody who is in the game. The banned count as away, though their client may still be there to say so.</summary>
    public Player? Find(string id) =>
        players.TryGetValue(id, out Player? player) && !player.Account.StateReader.Has("banned") ? player : null;

    /// <summary>Somebody's account names a thing, as a belonging or as a part of a home or a look.</summary>
    public bool Owns(string thing)
    {
        byte[] name = Encoding.UTF8.GetBytes($"\"{thing}\"");
        lock (gate)
        {
            return Accounts.All.Any(account => account.Saved.AsSpan().IndexOf(name) >= 0);
        }
    }

    /// <summary>Runs something that reads or changes the world, and saves the accounts that it changed.</summary>
    public T Run<T>(Func<T> action)
    {
        lock (gate)
        {
            try
            {
                return action();
            }
            finally
            {
                SaveChanged();
                Saved?.Invoke();
                while (afterSaving.TryDequeue(out Action? next))
                {
                    next();
                }
            }
        }
    }

    /// <summary>
    /// Holds something back until what the running command has changed is on the disk: nobody is told of a purchase that a power cut
    /// could still take away.
    /// </summary>
    public void AfterSaving(Action action) => afterSaving.Enqueue(action);

    /// <summary>
    /// Accounts that can't be written now are tried again with the next command, at once if the pictures make room for them. Everybody is
    /// told, also those who come later, and hears when it is over.
    /// </summary>
    private void SaveChanged()
    {
        string? problem = TrySave();
        if (problem is not null && MakeRoom())
        {
            problem = TrySave();
        }

        bool couldSave = !CannotSave;
        CannotSave = problem is not null;
        if (CannotSave && couldSave)
        {
            Log("accounts can't be saved: " + problem);
            Settings.CannotSave?.Invoke();
            foreach (Player player in Players)
            {
                WarnOfLoss(player);
            }
        }
        else if (!CannotSave && !couldSave)
        {
            Log("accounts are saved again");
            foreach (Player player in Players)
            {
                player.TellData(new JsonObject { ["command"] = "worldSavesAgain" });
            }
        }
    }

    /// <summary>Tells why the accounts can't be saved, or null.</summary>
    private string? TrySave()
    {
        try
        {
            Accounts.SaveChanged(ClockOffset, Now);
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return failure.Message;
        }
    }

    public static void WarnOfLoss(Player player) => player.TellData(new JsonObject { ["command"] = "worldCannotSave" });

    public void Run(Action action) => Run(() =>
    {
        action();
        return true;
    });

    /// <summary>Finds the account behind a sign-in. Somebody new gets one, and may have to wait for it when many are new.</summary>
    /// <param name="welcome">Takes the account; null asks whether there is still somebody who wants it.</param>
    public void SignIn(string network, string token, Func<Account?, bool> welcome)
    {
        if (Accounts.FindSignedIn(network, token) is { } known)
        {
            welcome(known);
        }
        else
        {
            newcomers.Add(() => welcome(null)
                && welcome(Accounts.FindSignedIn(network, token) ?? Accounts.Create(NewState(), network, token)));
        }
    }

    /// <summary>The player behind an account, who comes into the world with the first message.</summary>
    public Player PlayerOf(Account account)
    {
        if (!players.TryGetValue(account.Id, out Player? player))
        {
            account.MachineLanguage = Settings.Language;
            player = new Player(account);
            players.Add(account.Id, player);
        }

        return player;
    }

    /// <summary>Answers one message. What goes wrong in it is logged and ends that message alone.</summary>
    public void Answer(Player from, bool overMultiplayer, JsonObject message)
    {
        string command = message.Text("command");
        Expiry.Of(from, Now);
        if (from.Account.StateReader.Has("banned") && !openToBanned.Contains(command))
        {
            return;
        }

        if (!from.Account.IsReady && (overMultiplayer || !openToNewcomers.Contains(command)))
        {
            Log($"refused {Shorten(command)}: the player has no character yet");
            return;
        }

        if (boundToPlace.Contains(command) && message.Text("locationID") is { Length: > 0 } place && from.Place is { } present
            && place != present.Id)
        {
            return;
        }

        if (commands.Find(overMultiplayer, command) is not { } known)
        {
            Log($"unknown command {Shorten(command)} on the {(overMultiplayer ? "multiplayer" : "data")} connection");
            return;
        }

        from.Answers = [];
        bool isNew = !known.CountsOnce || !Repetitions.Answer(this, from, overMultiplayer, message);
        try
        {
            if (isNew)
            {
                known.Answer(from, message);
            }
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            Log($"error in {command}: {failure}");
        }

        if (from.Answers is { Count: 0 } && known.IsAwaited)
        {
            (overMultiplayer ? (Action<JsonObject>)from.Tell : from.TellData)(new() { ["command"] = "orderRefused", ["order"] = command });
        }
        else if (from.Answers is { } answers && isNew && known.CountsOnce)
        {
            Repetitions.Note(this, from, overMultiplayer, message, answers);
        }

        from.Answers = null;
    }

    /// <summary>Runs what has come due.</summary>
    public void Tick()
    {
        lock (gate)
        {
            // Also for a player who just stands there and asks for nothing.
            foreach (Player player in Players.Where(player => Expiry.IsSubscriptionOver(player.Account, Now)))
            {
                Schedule.After(0, () => Expiry.Of(player, Now));
            }

            foreach (Player player in Players.Where(player => player.Place is not null && QuestBook.IsOfYesterday(player.Account, Now)))
            {
                Schedule.After(0, () =>
                {
                    QuestBook.TurnDay(player, Now);
                    Purse.TurnDay(player, Now);
                    DuelCommands.TurnDay(player, Now);
                });
            }

            if (!Schedule.HasDue)
            {
                return;
            }
        }

        Run(() =>
        {
            while (Schedule.Take() is { } action)
            {
                try
                {
                    action();
                }
                catch (Exception failure) when (failure is not OutOfMemoryException)
                {
                    Log($"error in something due: {failure}");
                }
            }
        });
    }

    /// <summary>One of the player's connections has ended.</summary>
    public void HangUp(Player player, IListener listener)
    {
        if (player.Data == listener)
        {
            player.Data = null;
        }

        if (player.Multiplayer == listener)
        {
            player.Multiplayer = null;
            Places.Leave(player);
        }

        if (player.Data is null && player.Multiplayer is null && players.GetValueOrDefault(player.Id) == player)
        {
            players.Remove(player.Id);
        }
    }

    /// <summary>A name from outside, fit for one line of the log.</summary>
    public static string Shorten(string name) =>
        new([.. name.Take(60).Select(c => char.IsLetterOrDigit(c) || c is '_' or '-' or ' ' or '.' or '/' ? c : '?')]);
}
