/*
 * Turns the command line and the settings file into one record from which the program starts. Read
 * begins with defaults, applies the file beside the game if there is one, then the arguments from
 * left to right, each step making a changed copy. A settings file reaches only the game's
 * settings; those of the local world come from arguments. What the checks here refuse becomes an
 * ArgumentException, which Main prints before it returns 2.
 */
using System.Globalization;
using System.Text.Json;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;

namespace Pelmora;

/// <summary>What the command line and the settings file say.</summary>
internal sealed record Options
{
    /// <summary>
    /// Written by hand, apart from the switch in Read: a new option has to be added in both places
    /// to work and be listed.
    /// </summary>
    public const string Usage = """
        Pelmora [options]
          --player <name>        plays as somebody else, for a second game on the same machine
          --data <folder>        keeps everything in this folder
          --settings <file>      servers, salt and the like (pelmora.local.json beside the game is read without being asked for)
          --world-only           runs the local world without a window

        For the local world, read by the game that starts it and not by those that join:
          --date <day>           starts on a day such as 2022-12-24, for what happens only then
          --admin <network>      lets whoever signs in by this network (vk, ok, gp) look after the others
          --moderator <network>  lets whoever signs in by this network mute and ban, from now on
          --member <network>     lets whoever signs in by this network hold a subscription through it
          --payback              pays everybody back for pets and rooms, once (vk and ok get the notice)
        """;

    private const string UsualFile = "pelmora.local.json";

    public GameSettings Game { get; private init; } = new();

    public LocalWorldSettings World { get; private init; } = new() { Language = Desktop.Language() };

    public bool WorldOnly { get; private init; }

    public static Options Read(string[] args)
    {
        var options = new Options();

        // ./play goes to its own folder first; a game that was handed over is started from anywhere.
        if (new[] { UsualFile, Path.Combine(AppContext.BaseDirectory, UsualFile) }.FirstOrDefault(File.Exists) is { } beside)
        {
            // Comes before the arguments, so that they have the last word. A file named by
            // --settings is applied on top of this one, not instead of it.
            options = options.WithFile(beside);
        }

        for (int i = 0; i < args.Length; i++)
        {
            // Moves i on to the value, so the loop doesn't take it for an option; after that step,
            // args[i - 1] is the option that the message names. The value is taken as it stands:
            // "--player --payback" names the player "--payback".
            string Value() => ++i < args.Length ? args[i] : throw new ArgumentException($"{args[i - 1]} needs a value");
            // An option given twice counts as it was given last. --help never gets here, because
            // Main answers it first.
            options = args[i] switch
            {
                "--settings" => options.WithFile(Value()),
                "--data" => options.WithFolder(Path.GetFullPath(Value())),
                "--player" => options with { Game = options.Game with { Player = Value() } },
                "--admin" => options with { World = options.World with { AdminNetwork = ReadNetwork(Value()) } },
                "--moderator" => options with { World = options.World with { ModeratorNetwork = ReadNetwork(Value()) } },
                "--member" => options with { World = options.World with { SubscribedNetwork = ReadNetwork(Value()) } },
                "--payback" => options with { World = options.World with { Payback = true } },
                "--date" => options with { World = options.World with { Date = ReadDay(Value()) } },
                "--world-only" => options with { WorldOnly = true },
                _ => throw new ArgumentException($"unknown option {args[i]}"),
            };
        }

        return options;
    }

    /// <summary>
    /// Compares exactly, so "VK" is refused.
    /// </summary>
    private static string ReadNetwork(string text) => text is "vk" or "ok" or "gp"
        ? text
        : throw new ArgumentException($"nobody signs in by {text}: the networks are vk, ok and gp");

    private static DateTimeOffset ReadDay(string text)
    {
        // A day without an offset counts as UTC, whatever the machine's time zone: 2022-12-24 is
        // midnight UTC. The invariant culture reads 01/02/2022 as the second of January on each
        // machine.
        if (!DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out DateTimeOffset day))
        {
            throw new ArgumentException($"{text} is no day: write it like 2022-12-24");
        }

        return day.Year is >= 1970 and < 9999
            ? day
            : throw new ArgumentException($"{text} can't be played: the game's calendar begins with 1970 and ends with 9998");
    }

    /// <summary>
    /// Splits one folder between game and world: /games/a gives /games/a/client and /games/a/world.
    /// Read passes a full path, so a later change of the working folder doesn't move them.
    /// </summary>
    private Options WithFolder(string folder) => this with
    {
        Game = Game with { DataFolder = Path.Combine(folder, "client") },
        World = World with { DataFolder = Path.Combine(folder, "world") },
    };

    private Options WithFile(string file)
    {
        try
        {
            Json settings = Json.Parse(File.ReadAllText(file));

            // A misspelt name would quietly lead to the local world.
            string? unknown = settings.Names.Except(
                typeof(GameSettings).GetProperties().Select(setting => JsonNamingPolicy.CamelCase.ConvertName(setting.Name)),
                StringComparer.Ordinal).FirstOrDefault();
            // Names must match the properties of GameSettings in camel case and to the letter:
            // ServerHost is set as "serverHost", and "ServerHost" is refused. Only the first
            // unknown name is reported.
            return !settings.IsObject ? throw new FormatException("it has to begin with {")
                : unknown is not null ? throw new FormatException($"there is no setting \"{unknown}\"")
                : this with { Game = Game.With(settings) };
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or FormatException or ArgumentException)
        {
            // Main catches only ArgumentException around Read, so disk and format failures are
            // wrapped in one, with the file's name in front and the cause kept inside.
            throw new ArgumentException($"the settings file {file} can't be used: {failure.Message}", failure);
        }
    }
}
