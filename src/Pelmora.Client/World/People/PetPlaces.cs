namespace Pelmora.Client;

/// <summary>Where pets stand that go along with their owner: a little behind, and not on each other.</summary>
internal static class PetPlaces
{
    private const int CellsTried = 16;

    /// <summary>
    /// The place of the owner's first, second ... pet (<paramref name="order"/> from 1). Two lines of cells are tried; where nothing is
    /// free, the pet stands with its owner. Those who follow a walk file up behind it; those who come in with their owner
    /// (<paramref name="arriving"/>) stand in a row.
    /// </summary>
    public static GridPoint Beside(IsoEngine grid, int x, int y, int orientation, int order, bool arriving)
    {
        int away = 2 * order;
        GridPoint? free = orientation >= 1
            ? FirstFree(grid, x + away, y - away, 0, 1) ?? FirstFree(grid, x - away, y, -1, 0)
            : FirstFree(grid, x - away, y + away, 1, 0)
                ?? (arriving ? FirstFree(grid, x, y - away, -1, 0) : FirstFree(grid, x, y - away, 0, -1));
        return free ?? new GridPoint(x, y);
    }

    /// <summary>Saves where a pet of this home stands, for the next time that its room is shown.</summary>
    public static void Keep(string index, int x, int y, int orientation)
    {
        if (Presence.Data is { } present)
        {
            PlayerState.Section(present, "petsPositionData")[index] = new Json { { "x", x }, { "y", y }, { "orientation", orientation } };
        }
    }

    /// <summary>Where its owner's client has sent a pet since it came; null for one that has only come in with its owner.</summary>
    public static Json? Told(string petID) => Record(petID)?.Place;

    /// <summary>Saves where a pet has been sent, and perhaps the way it looks there, also for those who don't see it yet.</summary>
    public static void Note(string petID, GridPoint cell, Json? facing)
    {
        if (Record(petID) is { } pet)
        {
            var place = new Json { { "x", cell.X }, { "y", cell.Y } };
            if (facing is not null)
            {
                place["orientation"] = facing.Clone();
            }

            pet.Place = place;
        }
    }

    /// <summary>In another room the pets that go along with somebody stand at their side again. A host's others stay where they are.</summary>
    public static void Forget(string ownerID)
    {
        foreach (PetRecord pet in Pets.Of(ownerID).Where(static pet => pet.IsWalking))
        {
            pet.Place = null;
        }
    }

    private static PetRecord? Record(string petID) =>
        petID.Split('_', 3) is [_, var index, var owner] ? Pets.Find(owner, index) : null;

    private static GridPoint? FirstFree(IsoEngine grid, int x, int y, int stepX, int stepY)
    {
        for (int i = 0; i < CellsTried; i++)
        {
            if (grid.isWalkable(x + (i * stepX), y + (i * stepY)))
            {
                return new GridPoint(x + (i * stepX), y + (i * stepY));
            }
        }

        return null;
    }
}
