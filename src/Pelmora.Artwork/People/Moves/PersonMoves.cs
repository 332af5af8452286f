/*
 * Joins five groups of moves into one list, built once when the class is initialised.
 */
namespace Pelmora.Artwork.People.Moves;

/// <summary>Everything that people do.</summary>
public static class PersonMoves
{
    public static IReadOnlyList<Move> All { get; } =
    [
        .. EverydayMoves.All, .. FeelingMoves.All, .. TogetherMoves.All, .. DoingMoves.All, .. ShowMoves.All,
    ];
}
