namespace Pelmora.Client;

/// <summary>Who plays against the player in a <see cref="MatchThreeGame"/>, and what they have told before the first move.</summary>
/// <param name="enemyID">A user id, or "bot".</param>
/// <param name="turn">
/// Who moves first: <see cref="MatchThreeVars.player"/>, who then makes the board, or <see cref="MatchThreeVars.enemy"/>.
/// </param>
public sealed record MatchThreeDuel(string enemyID, string turn)
{
    public bool enemyIsReady { get; set; }

    /// <summary>The board that the host has sent.</summary>
    public BoardRules? grid { get; set; }

    public bool IsWithBot => enemyID == MatchThreeVars.bot;

    public static MatchThreeDuel WithBot() => new(MatchThreeVars.bot, MatchThreeVars.player);
}
