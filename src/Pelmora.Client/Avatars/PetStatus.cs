namespace Pelmora.Client;

/// <summary>
/// The "status" of a pet. Three walks make it dirty, and a dirty pet gets a little sicker at every homecoming until it is washed.
/// </summary>
internal static class PetStatus
{
    private const int WalksUntilDirty = 3;

    /// <summary>With more dirty homecomings than these it is sick.</summary>
    private const int MostDirtyHomecomings = 3;

    public static bool IsDirty(Json? status) => status?.IntOf("walkingCount") >= WalksUntilDirty;

    public static bool IsSick(Json? status) => status?.TextOf("isSick") == "y";

    public static void AddDirt(Json look) => look["Dirt"] = Json.Array(["Dirt", 0]);

    /// <summary>Makes a pet's record clean: its look keeps the dirt as a garment.</summary>
    public static void Wash(Json pet)
    {
        Json status = PlayerState.Section(pet, "status");
        (status["isWalked"], status["walkingCount"]) = ("n", 0);
        pet.Find("look")?.Remove("Dirt");
    }

    public static void Cure(Json pet)
    {
        Json status = PlayerState.Section(pet, "status");
        (status["isSick"], status["sickCount"]) = ("n", 0);
    }

    /// <summary>Counts a homecoming. False when it changes nothing.</summary>
    public static bool ComeHome(Json status)
    {
        bool changed = false;
        if (!IsDirty(status) && status.TextOf("isWalked") == "y")
        {
            status["isWalked"] = "n";
            status["walkingCount"] = status.IntOf("walkingCount") + 1;
            changed = true;
        }

        int sickness = status.IntOf("sickCount");
        if (IsDirty(status) && sickness <= MostDirtyHomecomings)
        {
            status["sickCount"] = ++sickness;
            if (sickness > MostDirtyHomecomings)
            {
                status["isSick"] = "y";
            }

            changed = true;
        }

        return changed;
    }
}
