using System.Diagnostics.CodeAnalysis;

namespace Pelmora.Client;

/// <summary>The own pets: at home they stroll about, out on a walk they follow their owner.</summary>
public sealed partial class ActionsManager
{
    private const double SecondsBetweenStrolls = 20;

    /// <summary>Lets the pets that are at home stroll now and then.</summary>
    public IEnumerator autoMovingPets()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenStrolls);
            startAutoMovingPets();
        }
    }

    /// <summary>Sends each pet at home to some place; one that can't get there stays where it is.</summary>
    public void startAutoMovingPets()
    {
        foreach (string index in State.Find("pets")?.Names ?? [])
        {
            string petID = LocationDataManager.PetID(index, GameManager.user_id);
            if (petID == clickedPetID || !IsFree(petID, index, "n", out SceneObject? pet))
            {
                continue;
            }

            int x = Chance.Dice.Next(2, 69);
            int y = Chance.Dice.Next(3, 70);
            if (moving.moveToPoint(petID, x, y) is not { Count: > 0 } route)
            {
                continue;
            }

            int facing = moving.FacingAtEnd(pet, route);
            PetPlaces.Keep(index, x, y, facing);
            WalkMessages.Stroll(petID, index, new GridPoint(x, y), route, facing);
        }
    }

    /// <summary>Sends the pets that are out with the player after the avatar.</summary>
    public void movePets(float destinationX, float destinationY, int orientation)
    {
        int following = 0;
        int count = State.Find("pets")?.Count ?? 0;
        for (int i = 0; i < count; i++)
        {
            string index = $"{i}";
            string petID = LocationDataManager.PetID(index, GameManager.user_id);
            if (!IsFree(petID, index, "y", out _))
            {
                continue;
            }

            following++;
            GridPoint place = PetPlaces.Beside(isoEngine, (int)destinationX, (int)destinationY, orientation, following, false);
            if (moving.moveToPoint(petID, place.X, place.Y) is { } route)
            {
                WalkMessages.Follow(petID, route);
            }
        }
    }

    /// <summary>Sends the pets that stand between their owner and a visitor to the owner's other <paramref name="side"/>.</summary>
    private void CallPetsBack(string ownerID, string visitorID, int side)
    {
        if (CellOf(ownerID) is not { } owner || CellOf(visitorID) is not { } visitor)
        {
            return;
        }

        int called = 0;
        foreach (IsoParameters pet in isoEngine.getIsoParemetersList().ToArray())
        {
            if (Pet(pet.isoID) is { sick: "n" } body && pet.isoID == LocationDataManager.PetID(body.petIndex, ownerID) &&
                IsBeside(owner, pet) && IsBeside(visitor, pet) && !actionsIDPool.Values.Any(record => record.actionID == pet.isoID))
            {
                GridPoint place = PetPlaces.Beside(isoEngine, owner.X, owner.Y, side, ++called, arriving: false);
                moving.moveToPoint(pet.isoID, place.X, place.Y);
            }
        }
    }

    /// <summary>Is the pet here, well, and is nobody busy with it?</summary>
    private bool IsFree(string petID, string index, string isWalking, [NotNullWhen(true)] out SceneObject? pet)
    {
        pet = isoEngine.getIsoObject(petID);
        return pet is not null && pet.Get<AnthroPet>()?.sick == "n" && State.Find("pets", index)?.TextOf("isWalking") == isWalking &&
            !actionsIDPool.Values.Any(record => record.actionID == petID);
    }
}
