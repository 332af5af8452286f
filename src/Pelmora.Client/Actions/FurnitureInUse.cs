namespace Pelmora.Client;

/// <summary>What can be seen of a piece of furniture and its user while it is used, as its <see cref="FurnitureKind"/> says.</summary>
internal static class FurnitureInUse
{
    /// <summary>Shows the piece in use, or puts it right again.</summary>
    public static void Show(IsoEngine isoEngine, ActionRecord record, bool inUse)
    {
        if (record.IsInUse == inUse)
        {
            return;
        }

        record.IsInUse = inUse;
        FurnitureController? piece = isoEngine.getFurnitureController(record.furnitureID).Alive();
        SceneObject? user = isoEngine.getIsoObject(record.playerID).Alive();
        FurnitureKind kind = FurnitureKind.Of(record.isoTag);
        if (kind.IsBed)
        {
            ShowSleeper(piece, inUse ? user?.Get<Player>() : null);
        }

        if (kind.HasUsedLook)
        {
            piece?.ShowInUse(inUse);
        }

        if (kind.Shows is { } effect)
        {
            piece?.ShowPart(effect.Name, inUse);
        }

        if (kind.HidesUser && user is not null)
        {
            user.ActiveSelf = !inUse;
        }
    }

    /// <summary>A copy of the avatar sleeps in the bed while the avatar itself is hidden.</summary>
    private static void ShowSleeper(FurnitureController? bed, Player? avatar)
    {
        if (avatar is not null)
        {
            bed?.showPlayerInBed(true, avatar.isoID, avatar.nickname, avatar.gender, avatar.clothes, avatar.effect, avatar.timeEffect);
        }
        else
        {
            bed?.showPlayerInBed(false, "", "", "", null, "", 0);
        }
    }
}
