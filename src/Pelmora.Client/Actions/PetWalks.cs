using System.Diagnostics.CodeAnalysis;

namespace Pelmora.Client;

/// <summary>The walks of the own pets: at home they stroll about, out on a walk they follow their owner.</summary>
internal sealed class PetWalks(IsoEngine isoEngine, Moving moving, RunningActions actions)
{
    private const double SecondsBetweenStrolls = 20;

    /// <summary>Where the own pets have been sent last, and the way they will look there.</summary>
    private readonly Dictionary<string, (GridPoint Cell, int Facing)> goals = new(StringComparer.Ordinal);

    /// <summary>Lets the pets that are at home stroll now and then.</summary>
    public IEnumerator StrollNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenStrolls);
            Stroll();
        }
    }

    /// <summary>Sends each pet at home to some place; one that can't get there stays where it is.</summary>
    public void Stroll()
    {
        foreach (PetRecord record in Pets.Own)
        {
            if (record.IsoID != ActionsManager.clickedPetID && IsFree(record, isOut: false, out SceneObject? pet))
            {
                Send(record, pet, new GridPoint(Chance.Dice.Next(2, 69), Chance.Dice.Next(3, 70)));
            }
        }
    }

    /// <summary>Sends an own pet to a cell, where it is to look a certain way. False when there is no way.</summary>
    public bool Send(string index, GridPoint cell, int facing)
    {
        if (Pets.Find(index) is not { } record || moving.moveToPoint(record.IsoID, cell.X, cell.Y) is not { Count: > 0 } route)
        {
            return false;
        }

        Tell(record, cell, route, facing);
        return true;
    }

    /// <summary>Sends the pets that are out with the player after the avatar.</summary>
    /// <param name="facing">The way that the avatar looks at the end of its walk.</param>
    public void Follow(GridPoint owner, int facing)
    {
        int following = 0;
        foreach (PetRecord record in Pets.Own)
        {
            string petID = record.IsoID;
            if (!IsFree(record, isOut: true, out SceneObject? pet))
            {
                continue;
            }

            following++;
            GridPoint place = PetPlaces.Beside(isoEngine, owner.X, owner.Y, facing, following, false);
            if (moving.moveToPoint(petID, place.X, place.Y) is { } route)
            {
                goals[petID] = (place, moving.FacingAtEnd(pet, route));
                WalkMessages.Follow(petID, route, goals[petID].Facing);
            }
        }
    }

    /// <summary>The player has decided anew which pets come along: those come, and the others stay where they are.</summary>
    public void Choose(IEnumerable<string> indices)
    {
        foreach (string index in indices)
        {
            if (Pets.Find(index) is { } pet && IsFree(pet, isOut: false, out _))
            {
                Tell(pet);
            }
        }

        if (isoEngine.getIsoParameters(GameManager.user_id) is { } owner)
        {
            Follow(new GridPoint(owner.isoPointX, owner.isoPointY), owner.orientation);
        }
    }

    /// <summary>Somebody has come who knows the owner's place, but not where the pets have got to since.</summary>
    public void TellAll()
    {
        foreach (PetRecord pet in Pets.Own)
        {
            Tell(pet);
        }
    }

    /// <summary>
    /// Sends the own pets that stand between the player and a visitor to the player's other <paramref name="side"/>. Everybody's client
    /// does that with their pets alone, and tells the others: a pet may stand elsewhere on each screen.
    /// </summary>
    public void CallBack(string visitorID, int side)
    {
        if (actions.CellOf(GameManager.user_id) is not { } owner || actions.CellOf(visitorID) is not { } visitor)
        {
            return;
        }

        int called = 0;
        foreach (PetRecord record in Pets.Own)
        {
            if (isoEngine.getIsoParameters(record.IsoID) is { } stands
                && PeopleActions.IsBeside(owner, stands) && PeopleActions.IsBeside(visitor, stands)
                && IsFree(record, record.IsWalking, out SceneObject? pet))
            {
                Send(record, pet, PetPlaces.Beside(isoEngine, owner.X, owner.Y, side, ++called, arriving: false));
            }
        }
    }

    /// <summary>Sends an own pet to a cell, where it goes on looking the way that it came.</summary>
    private void Send(PetRecord record, SceneObject pet, GridPoint cell)
    {
        if (moving.moveToPoint(record.IsoID, cell.X, cell.Y) is { Count: > 0 } route)
        {
            Tell(record, cell, route, moving.FacingAtEnd(pet, route));
        }
    }

    private void Tell(PetRecord record)
    {
        string petID = record.IsoID;
        if (isoEngine.getIsoParameters(petID) is { } pet)
        {
            (GridPoint cell, int facing) = Tweens.IsRunning(petID) && goals.TryGetValue(petID, out (GridPoint, int) goal)
                ? goal
                : (new GridPoint(pet.isoPointX, pet.isoPointY), -actions.ComingTo(petID)?.destPlayerOrientation ?? pet.orientation);
            Tell(record, cell, [cell], facing);
        }
    }

    private void Tell(PetRecord record, GridPoint cell, List<GridPoint> route, int facing)
    {
        goals[record.IsoID] = (cell, facing);
        if (Whereabouts.IsOwnHome)
        {
            PetPlaces.Keep(record.Index, cell.X, cell.Y, facing);
        }

        WalkMessages.Stroll(record.IsoID, record.Index, cell, route, facing);
    }

    /// <summary>Is the pet here, well, and is nobody busy with it?</summary>
    private bool IsFree(PetRecord record, bool isOut, [NotNullWhen(true)] out SceneObject? pet)
    {
        pet = isoEngine.getIsoObject(record.IsoID);
        return pet is not null && pet.Get<AnthroPet>()?.sick == "n" && record.IsWalking == isOut && actions.ComingTo(record.IsoID) is null;
    }
}
