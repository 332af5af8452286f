namespace Pelmora.Client;

/// <summary>Whose turn it is, and what a board is in its game.</summary>
public static class MatchThreeVars
{
    public const string player = "player";
    public const string enemy = "enemy";

    public const string host = "host";
    public const string client = "client";
    public const string learning = "learning";

    /// <summary>The opponent's id when there is no other player.</summary>
    public const string bot = "bot";
}
