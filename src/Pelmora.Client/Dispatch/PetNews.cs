namespace Pelmora.Client;

/// <summary>Messages about the pets in the place.</summary>
internal static class PetNews
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Later("updatePetNickname", message =>
        {
            if (Named(message) is { } record)
            {
                record.Nickname = message["nickname"].Text;
                People.Pet(record.IsoID)?.nickname = record.Nickname;
            }
        });
        multiplayer.Later("newPetLook", message =>
        {
            if (Named(message) is { } record)
            {
                People.Dress(record, message["look"].Clone());
            }
        });
        multiplayer.Later("newPetsData", Change);
        multiplayer.Later("successfullyCleanedPet", message => Treat(message, static record => record.Wash(), static pet =>
        {
            pet.dirty = "n";
            pet.removeClothes("Dirt", true);

            // The answer arrives before the washing animation has ended; until then the foam stays.
            if (ActionsManager.instance?.busyActionsIDPool.ContainsKey(pet.isoID) != true)
            {
                pet.removeClothes("Cleaning", true);
            }
        }));
        multiplayer.Later("successfullyVetPet",
            message => Treat(message, static record => record.Cure(), static pet => pet.sick = "n"));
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
                Pets.Add(home, index, message["newPet"].Clone());
            }

            People.Repopulate();
        });
    }

    /// <summary>The pet that a message is about. The own ones are kept in the player's state, those of others in the place's document.</summary>
    private static PetRecord? Named(Json message) => message["userID"].Text == GameManager.user_id
        ? Pets.Find(message["petIndex"].Text)
        : Pets.Find(message["userID"].Text, message["petIndex"].Text);

    private static void Change(Json message)
    {
        if (Presence.Data is null)
        {
            return;
        }

        string user = message["userID"].Text;
        Hide("inRoom", static room => room.Int != RoomManager.currentRoom);
        Hide("isShowed", static shown => shown.Text == "n");

        // Out of its home it goes back there: whoever comes later won't see it here either.
        IReadOnlyList<(string Index, Json Along)> chosen = Hide("isWalking", along => along.Text == "n" && Whereabouts.ID != user);
        foreach ((string index, _) in Take(message, "status"))
        {
            if (user != GameManager.user_id && Pets.Find(user, index) is { } record)
            {
                ShowStatus(record);
            }
        }

        People.Repopulate();
        if (user == GameManager.user_id && chosen.Count > 0)
        {
            ActionsManager.instance?.ChoosePets(chosen.Select(static pet => pet.Index));
        }

        IReadOnlyList<(string Index, Json Value)> Hide(string kind, Func<Json, bool> isGone)
        {
            IReadOnlyList<(string Index, Json Value)> changes = Take(message, kind);
            foreach ((string index, _) in changes.Where(change => isGone(change.Value)))
            {
                LocationDataManager.instance?.deletePet(LocationDataManager.PetID(index, user));
            }

            return changes;
        }
    }

    /// <summary>Applies one kind of change to all pets that the message names, and returns them.</summary>
    private static IReadOnlyList<(string Index, Json Value)> Take(Json message, string kind)
    {
        string user = message["userID"].Text;
        var changes = new List<(string, Json)>();
        foreach (string index in message.Find(kind)?.Names ?? [])
        {
            Json value = message[kind][index];
            changes.Add((index, value));
            if (user != GameManager.user_id)
            {
                Pets.Find(user, index)?.Take(kind, value);
            }
        }

        return changes;
    }

    private static void ShowStatus(PetRecord record)
    {
        if (People.Pet(record.IsoID) is not { } pet)
        {
            return;
        }

        pet.dirty = record.IsDirty ? "y" : "n";
        if (record.IsDirty)
        {
            Main.instance.StartRoutine(pet.wear(record.Look, false));
        }

        if (record.IsSick)
        {
            pet.sick = "y";
        }
    }

    private static void Treat(Json message, Action<PetRecord> treat, Action<AnthroPet> show)
    {
        if (message["userID"].Text == GameManager.user_id)
        {
            State["thingsInventoryUnity"] = message["thingsInventoryUnity"];
        }

        if (Named(message) is { } record)
        {
            treat(record);
        }

        if (People.Pet(message["petID"].Text) is { } pet)
        {
            show(pet);
        }
    }
}
