namespace Pelmora.Client;

/// <summary>Messages about the pets in the place.</summary>
internal static class PetNews
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Later("updatePetNickname", message =>
        {
            if (PetsOf(message["userID"].Text) is { } pets)
            {
                string index = message["petIndex"].Text;
                pets[index]["nickname"] = message["nickname"].Clone();
                if (People.Pet(LocationDataManager.PetID(index, message["userID"].Text)) is { } pet)
                {
                    pet.nickname = message["nickname"].Text;
                }
            }
        });
        multiplayer.Later("newPetLook", message =>
        {
            if (PetsOf(message["userID"].Text) is { } pets)
            {
                Json record = pets[message["petIndex"].Text];
                Json look = message["look"].Clone();
                record["look"] = look;
                if (PetStatus.IsDirty(record.Find("status")))
                {
                    // New clothes don't wash it.
                    PetStatus.AddDirt(look);
                }

                if (People.Pet(message["petID"].Text) is { } pet)
                {
                    People.Dress(pet, look);
                }
            }
        });
        multiplayer.Later("newPetsData", Change);
        multiplayer.Later("successfullyCleanedPet", message => Treat(message, PetStatus.Wash, static pet =>
        {
            pet.dirty = "n";
            pet.removeClothes("Dirt", true);

            // The answer arrives before the washing animation has ended; until then the foam stays.
            if (ActionsManager.instance?.busyActionsIDPool.ContainsKey(pet.isoID) != true)
            {
                pet.removeClothes("Cleaning", true);
            }
        }));
        multiplayer.Later("successfullyVetPet", message => Treat(message, PetStatus.Cure, static pet => pet.sick = "n"));
        multiplayer.Later("successfullyAddBuyedPetInRoom", message =>
        {
            if (Presence.Data is not { } present)
            {
                return;
            }

            string index = message["petIndex"].Text;
            string home = Whereabouts.ID;
            PlayerState.Section(present, "petsPositionData")[index] = message["petPositionData"].Clone();
            if (home != GameManager.user_id)
            {
                PlayerState.Section(PlayerState.Section(present, "pets"), home)[index] = message["newPet"].Clone();
            }

            People.Repopulate();
        });
    }

    private static Json? PetsOf(string user) => Presence.Find("pets", user);

    /// <summary>The own pets are kept in the player's state, those of others in the place's document.</summary>
    private static void Change(Json message)
    {
        if (Presence.Data is null)
        {
            return;
        }

        string user = message["userID"].Text;
        Json? pets = user == GameManager.user_id ? null : PetsOf(user);
        foreach ((string index, Json room) in Take(message, "inRoom", pets))
        {
            if (room.Int != RoomManager.currentRoom)
            {
                LocationDataManager.instance?.deletePet(LocationDataManager.PetID(index, user));
            }
        }

        foreach ((string index, Json shown) in Take(message, "isShowed", pets))
        {
            if (shown.Text == "n")
            {
                LocationDataManager.instance?.deletePet(LocationDataManager.PetID(index, user));
            }
        }

        IReadOnlyList<(string Index, Json)> chosen = Take(message, "isWalking", pets);
        foreach ((string index, Json status) in Take(message, "status", pets))
        {
            if (pets?.Find(index) is { } entry)
            {
                ShowStatus(entry, status, People.Pet(LocationDataManager.PetID(index, user)));
            }
        }

        People.Repopulate();
        if (user == GameManager.user_id && chosen.Count > 0)
        {
            ActionsManager.instance?.ChoosePets(chosen.Select(static pet => pet.Index));
        }
    }

    /// <summary>Applies one kind of change to all pets that the message names, and returns them.</summary>
    private static IReadOnlyList<(string Index, Json Value)> Take(Json message, string kind, Json? pets)
    {
        var changes = new List<(string, Json)>();
        foreach (string index in message.Find(kind)?.Names ?? [])
        {
            Json value = message[kind][index];
            changes.Add((index, value));
            if (pets?.Find(index) is { } pet)
            {
                pet[kind] = value.Clone();
            }
        }

        return changes;
    }

    private static void ShowStatus(Json entry, Json status, AnthroPet? pet)
    {
        bool isDirty = PetStatus.IsDirty(status);
        Json look = PlayerState.Section(entry, "look");
        if (isDirty)
        {
            PetStatus.AddDirt(look);
        }

        if (pet is null)
        {
            return;
        }

        pet.dirty = isDirty ? "y" : "n";
        if (isDirty)
        {
            Main.instance.StartRoutine(pet.wear(look, false));
        }

        if (PetStatus.IsSick(status) && pet.sick != "y")
        {
            pet.sick = "y";
            pet.play("sit", true);
        }
    }

    private static void Treat(Json message, Action<Json> treat, Action<AnthroPet> show)
    {
        string user = message["userID"].Text;
        string index = message["petIndex"].Text;
        Json? record;
        if (user == GameManager.user_id)
        {
            record = State["pets"][index];
            State["thingsInventoryUnity"] = message["thingsInventoryUnity"];
        }
        else
        {
            record = PetsOf(user)?.Find(index);
        }

        if (record is not null)
        {
            treat(record);
        }

        if (People.Pet(message["petID"].Text) is { } pet)
        {
            show(pet);
        }
    }
}
