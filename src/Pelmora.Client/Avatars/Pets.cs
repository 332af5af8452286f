namespace Pelmora.Client;

/// <summary>
/// Everybody's pets, by their keys. The player's own are kept in the state. Of all who are present, the player included, the place's
/// document has them as the others see them.
/// </summary>
public static class Pets
{
    private const string Key = "pets";

    /// <summary>How many the player has.</summary>
    public static int Count => State.Find(Key)?.Count ?? 0;

    /// <summary>The player's, the oldest first.</summary>
    public static IEnumerable<PetRecord> Own => Each(State.Find(Key), Find);

    /// <summary>Who has pets in this place.</summary>
    public static IReadOnlyList<string> Owners => [.. Presence.Find(Key)?.Names ?? []];

    /// <summary>Those of somebody who is present.</summary>
    public static IEnumerable<PetRecord> Of(string ownerID) => Each(Presence.Find(Key, ownerID), index => Find(ownerID, index));

    /// <summary>One of the player's.</summary>
    public static PetRecord? Find(string index) => Read(GameManager.user_id, index, State.Find(Key, index));

    /// <summary>One of somebody's who is present.</summary>
    public static PetRecord? Find(string ownerID, string index) => Read(ownerID, index, Presence.Find(Key, ownerID, index));

    /// <summary>The player gets a pet.</summary>
    public static void Add(string index, Json pet) => PlayerState.Section(Key)[index] = pet;

    /// <summary>Somebody who is present gets a pet.</summary>
    public static void Add(string ownerID, string index, Json pet)
    {
        if (Presence.Data is { } present)
        {
            PlayerState.Section(PlayerState.Section(present, Key), ownerID)[index] = pet;
        }
    }

    /// <summary>Sends what one of the player's wears.</summary>
    internal static void SaveLook(PetRecord pet) => SocketMultiplayer.SendHere(
        "savePetLook", ("look", pet.Look.Write()), ("petIndex", new Json(pet.Index).Int), ("petID", pet.IsoID));

    private static PetRecord? Read(string ownerID, string index, Json? pet) =>
        pet is null ? null : new PetRecord(ownerID, index, pet);

    /// <summary>Each is looked up when its turn comes: while one is dressed, messages may change the others.</summary>
    private static IEnumerable<PetRecord> Each(Json? pets, Func<string, PetRecord?> find) =>
        (pets?.Names.ToArray() ?? []).Select(find).OfType<PetRecord>();
}
