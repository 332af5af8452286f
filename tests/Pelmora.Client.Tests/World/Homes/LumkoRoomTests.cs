using Xunit;

namespace Pelmora.Client.Tests;

public sealed class LumkoRoomTests
{
    /// <summary>Two pieces on one cell would share an id, and one of them would silently be missing.</summary>
    [Fact]
    public void Every_piece_of_the_mascots_home_is_there_and_can_be_loaded()
    {
        var room = LumkoRoom.Document();
        Assert.Equal(
            [74, 28, 193],
            room.Names.Select(section => room[section].Count(entry => RoomEntry.Read(section, entry) is not null)));
    }
}
