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

    public static void Dress(AnthroPet pet, Json look) => Dress(pet, pet.wear(look, true));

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
