namespace Pelmora.Client;

/// <summary>The avatars and pets of the present place by their ids, and how they are dressed.</summary>
internal static class People
{
    public static Player? Avatar(string id) => Find(id)?.Get<Player>();

    public static AnthroPet? Pet(string isoID) => Find(isoID)?.Get<AnthroPet>();

    /// <summary>Dresses an avatar in a new look, and stops its last dressing.</summary>
    public static void Dress(Player avatar, string look)
    {
        Look clothes = Look.From(look);
        ActionsManager.instance?.KeepInHands(avatar.isoID, clothes);
        Dress(avatar, avatar.Wear(clothes, true, true));
    }

    /// <summary>Gives a pet a new look, which is seen if the pet is here.</summary>
    public static void Dress(PetRecord record, Json look)
    {
        record.Look = look;
        if (Pet(record.IsoID) is { } pet)
        {
            Dress(pet, pet.wear(record.Look, true));
        }
    }

    /// <summary>Puts everybody into the place who isn't there yet.</summary>
    public static void Repopulate()
    {
        if (LocationDataManager.instance is { } people)
        {
            Main.instance.initPetsAndUsersRoutine?.Stop();
            Main.instance.initPetsAndUsersRoutine = people.StartRoutine(people.initPetsAndUsers());
        }
    }

    private static void Dress(Character character, IEnumerator dressing)
    {
        Main.instance.stopAndRemoveRoutine(character.isoID);
        Main.instance.namedRoutines[character.isoID] = Main.instance.StartRoutine(dressing);
    }

    private static SceneObject? Find(string id) => GameManager.instance.isoEngine.Alive()?.getIsoObject(id).Alive();
}
