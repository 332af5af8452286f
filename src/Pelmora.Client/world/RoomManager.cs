namespace Pelmora.Client;

/// <summary>The rooms of the open home.</summary>
public sealed class RoomManager : SingleComponent<RoomManager>
{
    /// <summary>The number of the room now shown.</summary>
    public static int currentRoom;
}
