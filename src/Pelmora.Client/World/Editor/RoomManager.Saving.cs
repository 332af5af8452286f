namespace Pelmora.Client;

/// <summary>Writes the room down as it stands, sends it, or brings back what was saved.</summary>
public sealed partial class RoomManager
{
    private string oldMD5HashRoom = "";

    private static string RoomNumber => $"{currentRoom}";

    /// <summary>The room as a document; null while it is being built.</summary>
    public Json? saveRoom()
    {
        if (isLoadingRoom)
        {
            Notices.Show("Room is loading");
            return null;
        }

        if (isoEngineFloor is not null)
        {
            Renumber(isoEngineFloor);
        }

        return Write();
    }

    private Json Write()
    {
        Json room = RoomEntry.EmptyRoom();
        pendingPieces.ForEach(piece => piece.AddTo(room));
        foreach (IsoParameters p in new[] { isoEngine, isoEngineWalls, isoEngineFloor }
            .SelectMany(static engine => engine?.getIsoParemetersList() ?? []))
        {
            RoomEntry? piece = RoomEntry.IsNotFurnishing(p.isoTag) ? null : Carried is null ? RoomEntry.Of(p) : Carried.EntryOf(p);
            piece?.AddTo(room);
        }

        return room;
    }

    private static string FingerprintOf(Json? room) => room is null ? "" : GameManager.Md5Sum(room.Write());

    /// <summary>Keeps the room as it is now and leaves the editor.</summary>
    private void Save()
    {
        PutBack();
        if (saveRoom() is not { } room)
        {
            return;
        }

        string fingerprint = FingerprintOf(room);
        bool isChanged = fingerprint != oldMD5HashRoom;
        setEditMode(false);
        if (isChanged)
        {
            // Should the editor have stayed open, it goes on from here.
            oldMD5HashRoom = fingerprint;
            Store(room, RoomNumber);
            Tell("updateRoomFurniture", room["Furniture"]);
        }

        Notices.Show("Interior saved");
    }

    /// <summary>Brings the room back to how it was saved last and leaves the editor.</summary>
    private void Cancel()
    {
        PutBack();
        setEditMode(false);
        if (saveRoom() is { } room && FingerprintOf(room) != oldMD5HashRoom)
        {
            clearRoom();
            StartRoutine(loadRoom(State.Find("interiorUnity", RoomNumber)));
        }
    }

    /// <summary>Keeps what was bought for the room at once.</summary>
    private void SaveCoverings(bool isFloor)
    {
        if (saveRoom() is { } room)
        {
            oldMD5HashRoom = FingerprintOf(room);
            Store(room, RoomNumber);
            Notices.Show("Interior saved");
            if (isFloor)
            {
                Tell("updateRoomFloor", room["Floor"]);
            }
        }
    }

    /// <summary>Puts a room into the state and sends it. The player is told at once that it is saved.</summary>
    private static void Store(Json room, string number)
    {
        State["interiorUnity"][number] = room;
        SocketDataCommunication.SendEarned("saveRoom", ("roomNumber", number), ("interior", room));
    }

    /// <summary>Tells the home about a section that is new, unless its owner is somewhere else by now.</summary>
    private static void Tell(string command, Json section)
    {
        if (Whereabouts.IsOwnHome)
        {
            SocketMultiplayer.Send(command, ("roomNumber", RoomNumber), ("interior", section));
        }
    }
}
