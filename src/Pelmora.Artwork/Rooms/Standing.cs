namespace Pelmora.Artwork.Rooms;

/// <summary>Where a piece of furniture belongs.</summary>
public enum Standing
{
    /// <summary>On the floor.</summary>
    Floor,

    /// <summary>On a table top, or on the floor where none is.</summary>
    Table,

    /// <summary>Hung at a wall: it takes the row of cells along the wall.</summary>
    Wall,

    /// <summary>In the front row or column of a room, which only doors open.</summary>
    Front,

    /// <summary>Laid on the walls or the floor by the piece.</summary>
    Covering,
}
