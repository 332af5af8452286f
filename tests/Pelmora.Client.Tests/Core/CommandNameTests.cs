using System.Text.RegularExpressions;
using Xunit;

namespace Pelmora.Client.Tests.Core;

/// <summary>
/// Game and local world share no code, so the compiler sees no misspelt command, and none that goes out on the wrong connection: it would
/// just be ignored.
/// </summary>
public sealed class CommandNameTests
{
    /// <summary>Is read before there is a player to handle it for.</summary>
    private const string SignIn = "get_signature";

    /// <summary>The second one is told by the networks' servers alone.</summary>
    private static readonly string[] exceptions = [SignIn, "successfully_update_inventory"];

    private static readonly string game = Join(Sources.Client);
    private static readonly string world = Join(Sources.LocalWorld);

    [Theory]
    [InlineData("SocketDataCommunication", "OnData")]
    [InlineData("SocketMultiplayer", "OnMultiplayer")]
    public void What_the_game_sends_is_known_to_the_world_on_that_connection(string connection, string mark)
    {
        string[] sent = Names($"""{connection}(?:\.instance)?\.(?:Send|Ask)\w*\(\s*"([\w ]+)""", game);
        Assert.True(sent.Length > 40);
        Assert.Equal([], sent.Except([.. Names($"""\[{mark}\("([\w ]+)""", world), .. exceptions]));
    }

    /// <summary>Whoever adds a message decides whether it may be lost.</summary>
    [Fact]
    public void Each_connection_has_settled_what_becomes_of_its_messages_when_it_is_lost()
    {
        Check(new SocketDataCommunication().Fates, "SocketDataCommunication", "OnData", SignIn);
        Check(new SocketMultiplayer().Fates, "SocketMultiplayer", "OnMultiplayer");

        static void Check(Fates fates, string connection, string mark, params string[] more)
        {
            string[] known = [.. Names($"""\[{mark}\("([\w ]+)""", world), .. more];
            Assert.Equal([], known.Where(command => game.Contains($"\"{command}\"", StringComparison.Ordinal)).Except(fates.Commands));
            Assert.Equal([], fates.Commands.Except(known));
            Assert.Equal([], fates.Commands.SelectMany(command => fates[command].Answers.Concat(fates[command].Refusals))
                .Where(answer => answer != "?" && !world.Contains($"\"{answer}\"", StringComparison.Ordinal)));
            Assert.All(Names($"""{connection}\.Ask\w*\(\s*"([\w ]+)""", game), command => Assert.NotEmpty(fates[command].Answers));
            Assert.All(Names($"""{connection}\.Send\w*\(\s*"([\w ]+)""", game),
                command => Assert.NotEqual(Fate.Ordered, fates[command].Fate));
        }
    }

    /// <summary>After a lost line it may come again, and would be paid, given or counted a second time.</summary>
    [Fact]
    public void What_the_game_means_once_counts_once_in_the_world_unless_it_only_asks()
    {
        string[] questions =
        [
            SignIn, "getTime", "getPlayingUsers", "updateBalance", "getRelations", "getWhoRequested", "getCountLimitShop",
            "getAdminComplaints", "getChatLog",
        ];
        Assert.Equal([], Unmarked(new SocketDataCommunication().Fates, "OnData").Except(questions));
        Assert.Equal([], Unmarked(new SocketMultiplayer().Fates, "OnMultiplayer"));

        static IEnumerable<string> Unmarked(Fates fates, string mark) => fates.Commands
            .Where(command => fates[command].Fate is Fate.Once or Fate.Ordered)
            .Except(Names($$"""\[{{mark}}\("([\w ]+)(?=[^;{]*\bOnce\b)""", world));
    }

    [Fact]
    public void What_the_world_tells_is_heard_and_what_the_game_waits_for_is_told()
    {
        string[] told = Names("""(?:\["command"\] = |\bReply\(\w+, )"([\w ]+)""", world);
        string[] heard = Names("""(?:\bOnData|\bOnMultiplayer|\.Now|\.Later|Change\(multiplayer,|From\w+)\(?\s*"([\w ]+)""", game);
        Assert.True(told.Length > 100 && heard.Length > 100);
        Assert.Equal([], told.Where(command => !Regex.IsMatch(game, $"[\"=/]{command}[\"=/\\s]")));
        Assert.Equal([], heard.Where(command => !world.Contains($"\"{command}\"", StringComparison.Ordinal)).Except(exceptions));
    }

    [Fact]
    public void Whatever_the_game_asks_to_buy_the_world_sells()
    {
        string[] asked = Names("""Buying\.Ask\(\s*"(\w+)""", game);
        Assert.True(asked.Length > 10);
        Assert.Equal([], asked.Except(Names("""\[Sells\("(\w+)""", world)));
    }

    private static string Join(IEnumerable<string> files) => string.Concat(files.Select(File.ReadAllText));

    private static string[] Names(string pattern, string code) =>
        [.. Regex.Matches(code, pattern).Select(match => match.Groups[1].Value).Distinct()];
}
