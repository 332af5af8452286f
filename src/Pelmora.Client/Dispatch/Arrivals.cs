namespace Pelmora.Client;

/// <summary>Messages about people who enter the place, leave it, or change rooms, and about rooms that are new.</summary>
internal static class Arrivals
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Later("userConnected", Arrive);
        multiplayer.Later("userDisonnected", Leave);
        multiplayer.Later("userChangedLocalRoom", ChangeRoom);
        multiplayer.Later("newRoom", TakeRoom);
    }

    private static void Arrive(Json message)
    {
        Json news = message[Presence.Key];
        if (Presence.Data is not { } present || !State.Has("locationID") || news.TextOf("locationID") != Whereabouts.ID)
        {
            // The message is about a place that the player has left.
            return;
        }

        foreach (string attribute in news.Names)
        {
            if (news[attribute] is not { IsObject: true } values)
            {
                continue;
            }

            foreach (string user in values.Names)
            {
                PlayerState.Section(present, attribute)[user] = values[user].Clone();
            }
        }

        RoomManager.instance?.MakeWay();
        People.Repopulate();
        ActionsManager.instance?.TellPets();
    }

    /// <summary>The host has bought a room, which is empty, or has furnished one that the player may be in.</summary>
    private static void TakeRoom(Json message)
    {
        if (message["locationID"].Text != Whereabouts.ID || Presence.Find("interior") is not { } rooms)
        {
            return;
        }

        string room = message["roomIndex"].Text;
        bool isAdded = !rooms.Has(room);
        rooms[room] = message.Find("interior")?.Clone() ?? Json.Object();
        if (isAdded)
        {
            GUIManager.instance?.ShowRooms();
        }
        else
        {
            GUIManager.instance?.RenewRoom(room);
        }
    }

    private static void Leave(Json message)
    {
        string user = message["id"].Text;
        LocationDataManager.instance?.deleteUser(user);
        LocationDataManager.instance?.deletePets(user);
        foreach (Json attribute in Presence.Data ?? [])
        {
            attribute.Remove(user);
        }

        People.Repopulate();
    }

    private static void ChangeRoom(Json message)
    {
        if (Presence.Data is not { } present || message["locationID"].Text != Whereabouts.ID)
        {
            return;
        }

        string user = message["id"].Text;
        PetPlaces.Forget(user);
        PlayerState.Section(present, "localRoom")[user] = message["newRoom"].Clone();
        present.Find("action")?.Remove(user);

        // A host's pets stay in their rooms; those that walk at somebody's side go along.
        LocationDataManager.instance?.deleteUser(user);
        LocationDataManager.instance?.deletePets(user, onlyWalking: true);
        People.Repopulate();
    }
}
