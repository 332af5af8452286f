namespace Pelmora.Artwork.People.Moves;

/// <summary>Everything that pets do.</summary>
public static class PetMoves
{
    private static readonly Pose Stand = new() { NearArm = -9, NearForearm = 11, FarArm = 28, FarForearm = 32 };

    public static IReadOnlyList<Move> All { get; } =
    [
        new("stay", true, (0, Stand), (1.8f, Stand with { Torso = -1, Head = 2, Tail = 8, NearEar = 3 }), (3.6f, Stand)),
    ];
}
