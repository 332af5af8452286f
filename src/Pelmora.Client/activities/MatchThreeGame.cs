namespace Pelmora.Client;

/// <summary>The duel of two players.</summary>
public sealed class MatchThreeGame : Component
{
    /// <summary>Empty while no duel runs.</summary>
    public static string enemyID = "";
    public static bool enemyIsReady;

    /// <summary>Who moves: <see cref="MatchThreeVars.player"/> or <see cref="MatchThreeVars.enemy"/>.</summary>
    public static string turn = "";

    /// <summary>The opponent's board.</summary>
    public static Json grid = new();
}

public static class MatchThreeVars
{
    public const string player = "player";
    public const string enemy = "enemy";
}
