namespace Pelmora.LocalWorld;

/// <summary>Where the pets of a home lie about while they aren't out with their owner.</summary>
internal static class PetSpots
{
    public static JsonObject Of(Account owner)
    {
        var kept = owner.OwnReader.Copy("petSpots") as JsonObject;
        var spots = new JsonObject();
        int number = 0;
        foreach (string index in Pets.KeysOf(owner))
        {
            spots[index] = kept.Member(index).Copy() ?? At(32 + (number % 3 * 4), 49 + (number / 3 * 4), 1);
            number++;
        }

        return spots;
    }

    public static void Keep(Account owner, string index, int x, int y, int orientation) =>
        owner.Own.Section("petSpots")[index] = At(x, y, orientation);

    private static JsonObject At(int x, int y, int orientation) =>
        new() { ["x"] = x, ["y"] = y, ["orientation"] = orientation < 0 ? -1 : 1 };
}
