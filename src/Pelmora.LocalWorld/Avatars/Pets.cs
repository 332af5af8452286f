namespace Pelmora.LocalWorld;

/// <summary>The pets of an account, by their keys.</summary>
internal static class Pets
{
    private const string Key = "pets";

    public static IEnumerable<Pet> Of(Account owner) =>
        owner.State.Section(Key).Select(entry => Find(owner, entry.Key)).OfType<Pet>();

    public static Pet? Find(Account owner, string index) =>
        owner.State.Section(Key).Object(index) is { } record ? new Pet(owner, index, record) : null;

    /// <summary>Only their keys, for what happens all the time: this doesn't touch the account.</summary>
    public static IEnumerable<string> KeysOf(Account owner) => owner.StateReader.Names(Key);

    /// <summary>All that the state has about them, for a message.</summary>
    public static JsonNode Copy(Account owner) => owner.StateReader.Copy(Key) ?? new JsonObject();

    /// <summary>What clients call a pet in a place.</summary>
    public static string IsoId(Account owner, string index) => $"Pet_{index}_{owner.Id}";

    /// <summary>Somebody gets a pet.</summary>
    public static Pet Add(Account owner, string skin, string nickname)
    {
        JsonObject pets = owner.State.Section(Key);
        string index = Belongings.NextKey(pets);
        var record = new JsonObject
        {
            ["look"] = new JsonObject { ["Skin"] = new JsonArray(skin, "0") },
            ["nickname"] = nickname,
            ["status"] = new JsonObject { ["isWalked"] = "n", ["walkingCount"] = 0, ["sickCount"] = 0, ["isSick"] = "n" },
            ["isWalking"] = "n",
            ["isShowed"] = "y",
            ["inRoom"] = 0,
            ["skills"] = new JsonObject(),
        };
        pets[index] = record;
        return new Pet(owner, index, record);
    }
}
