namespace Pelmora.Client;

/// <summary>The game's dice, for the main thread only.</summary>
internal static class Chance
{
    /// <summary>Decides what happens: cards, orders, where a pet goes.</summary>
    public static Random Dice { get; private set; } = new();

    /// <summary>
    /// Varies what is only looked at. It is thrown as time goes by, which must not change what <see cref="Dice"/> brings next.
    /// </summary>
    public static Random Looks { get; private set; } = new();

    /// <summary>From now on the same seed brings the same throws.</summary>
    public static void Seed(int seed) => (Dice, Looks) = (new Random(seed), new Random(seed));
}
