using System.Globalization;

namespace Pelmora.Client;

/// <summary>Writes the room down as it stands, sends it, or brings back what was saved.</summary>
public sealed partial class RoomManager
{
    /// <summary>
    /// Nobody confirms a saved room. When the connection was lost about then, the server may have never got it, and gets it again.
    /// </summary>
    private const double secondsOfDoubt = 60;

    private string oldMD5HashRoom = "";
    private Json? lastSave;
    private double lastSaveAt;

    private static string RoomNumber => currentRoom.ToString(CultureInfo.InvariantCulture);

    /// <summary>The room as a document; null while it is being built.</summary>
    public Json? saveRoom()
    {
        if (isLoadingRoom)
        {
            Say("Room is loading");
            return null;
        }

        if (isoEngineFloor is not null)
        {
            Renumber(isoEngineFloor);
        }

        return Write();
    }

    /// <summary>Whoever leaves the room without a word means to keep the work; taking it back has a button of its own.</summary>
    public void KeepChanges()
    {
        if (hasUnsavedChanges)
        {
            Save();
        }
    }

    private Json Write()
    {
        var room = new Json { { "Furniture", Json.Object() }, { "Walls", Json.Object() }, { "Floor", Json.Object() } };
        foreach (IsoParameters p in isoEngine.getIsoParemetersList())
        {
            if (p.isoTag is "Player" or "Pet" or "Mailbox" or "MailboxFull" or "Booth")
            {
                continue;
            }

            // What is carried still counts where it was taken up, or not at all.
            Json entry = EntryOf(p, hasSide: true);
            if (p.isoID == IsoEngine.placedIsoObject)
            {
                if (origin is not { } from)
                {
                    continue;
                }

                (entry["isoID"], entry["isoPointX"], entry["isoPointY"], entry["orientation"]) = (from.Id, from.X, from.Y, from.Orientation);
            }

            room["Furniture"][entry["isoID"].Text] = entry;
        }

        foreach (IsoParameters p in isoEngineWalls?.getIsoParemetersList() ?? [])
        {
            Json entry = EntryOf(p, hasSide: true);
            entry["sort"] = p.sortingOrder;
            room["Walls"][p.isoID] = entry;
        }

        foreach (IsoParameters p in isoEngineFloor?.getIsoParemetersList() ?? [])
        {
            Json entry = EntryOf(p, hasSide: false);
            entry["sort"] = p.sortingOrder;
            room["Floor"][p.isoID] = entry;
        }

        return room;
    }

    private static Json EntryOf(IsoParameters p, bool hasSide)
    {
        var entry = new Json
        {
            { "isoName", p.isoName }, { "isoTag", p.isoTag }, { "isoID", p.isoID }, { "isoPointX", p.isoPointX }, { "isoPointY", p.isoPointY },
        };
        if (hasSide)
        {
            entry["orientation"] = p.orientation;
        }

        return entry;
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
            Send(room);
            Tell("updateRoomFurniture", room["Furniture"]);
        }

        Say("Interior saved");
    }

    /// <summary>Brings the room back to how it was saved last and leaves the editor.</summary>
    private void Cancel()
    {
        PutBack();
        setEditMode(false);
        if (saveRoom() is { } room && FingerprintOf(room) != oldMD5HashRoom)
        {
            clearRoom();
            StartRoutine(loadRoom(GameManager.initializationData.Find("interiorUnity", RoomNumber)));
        }
    }

    /// <summary>Keeps what was bought for the room at once.</summary>
    private void SaveCoverings(bool isFloor)
    {
        if (saveRoom() is { } room)
        {
            oldMD5HashRoom = FingerprintOf(room);
            Send(room);
            Say("Interior saved");
            if (isFloor)
            {
                Tell("updateRoomFloor", room["Floor"]);
            }
        }
    }

    private void Send(Json room)
    {
        GameManager.initializationData["interiorUnity"][RoomNumber] = room;
        lastSave = new Json { { "command", "saveRoom" }, { "roomNumber", RoomNumber }, { "interior", room } };
        lastSaveAt = Frame.Time;
        SocketDataCommunication.SendJson(lastSave);
        SocketDataCommunication.instance.onOpen.Add(SendAgain);
    }

    private void SendAgain()
    {
        if (lastSave is not null && Frame.Time - lastSaveAt < secondsOfDoubt)
        {
            SocketDataCommunication.SendJson(lastSave);
        }
    }

    /// <summary>Tells the place about a section that is new.</summary>
    private static void Tell(string command, Json section) =>
        SocketMultiplayer.SendJson(new Json { { "command", command }, { "roomNumber", RoomNumber }, { "interior", section } });
}
