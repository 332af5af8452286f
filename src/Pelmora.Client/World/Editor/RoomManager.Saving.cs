namespace Pelmora.Client;

/// <summary>Writes the room down as it stands, sends it, or brings back what was saved.</summary>
public sealed partial class RoomManager
{
    /// <summary>
    /// Nobody confirms a saved room. When the connection was lost about then, the server may have never got it, and gets it again.
    /// </summary>
    private const double SecondsOfDoubt = 60;

    private string oldMD5HashRoom = "";
    private Json? lastSave;
    private double lastSaveAt;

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
            // What is carried still counts where it was taken up, or not at all.
            RoomEntry? piece = p.isoID == IsoEngine.placedIsoObject ? origin : RoomEntry.IsNotFurnishing(p.isoTag) ? null : RoomEntry.Of(p);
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
            Send(room, RoomNumber);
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
            Send(room, RoomNumber);
            Notices.Show("Interior saved");
            if (isFloor)
            {
                Tell("updateRoomFloor", room["Floor"]);
            }
        }
    }

    /// <summary>Puts a room into the state and sends it; gives the message.</summary>
    private static Json Store(Json room, string number)
    {
        State["interiorUnity"][number] = room;
        var message = new Json { { "command", "saveRoom" }, { "roomNumber", number }, { "interior", room } };

        // The player is told at once that the room is saved.
        SocketDataCommunication.SendEarned(message);
        return message;
    }

    private void Send(Json room, string number)
    {
        lastSave = Store(room, number);
        lastSaveAt = Frame.Time;
        SocketDataCommunication.instance.onOpen.Add(SendAgain);
    }

    private void SendAgain()
    {
        if (lastSave is not null && Frame.Time - lastSaveAt < SecondsOfDoubt)
        {
            SocketDataCommunication.SendJson(lastSave);
        }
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
