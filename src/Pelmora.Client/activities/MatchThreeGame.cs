namespace Pelmora.Client;

/// <summary>The duel of two players.</summary>
public sealed class MatchThreeGame : LaterWindow
{
    /// <summary>Empty while no duel runs.</summary>
    public static string enemyID = "";
    public static bool enemyIsReady;

    /// <summary>Who moves: <see cref="MatchThreeVars.player"/> or <see cref="MatchThreeVars.enemy"/>.</summary>
    public static string turn = "";

    /// <summary>The opponent's board.</summary>
    public static Json grid = new();

    /// <summary>The bot shows how it is played.</summary>
    public bool isLearning;

    /// <summary>The opponent's moves when there is no other player.</summary>
    public IEnumerator RunBot()
    {
        yield break;
    }

    /// <summary>Leads through the first moves.</summary>
    public IEnumerator RunLearning()
    {
        yield break;
    }
}

public static class MatchThreeVars
{
    public const string player = "player";
    public const string enemy = "enemy";
}
