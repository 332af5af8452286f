namespace Pelmora.Client;

/// <summary>What can be seen of a piece of furniture and its user while it is used, as its <see cref="FurnitureKind"/> says.</summary>
internal static class FurnitureInUse
{
    /// <summary>Shows the piece in use, or puts it right again when its last user leaves.</summary>
    public static void Show(RunningActions actions, ActionRecord record, bool inUse)
    {
        if (record.IsInUse == inUse)
        {
            return;
        }

        record.IsInUse = inUse;
        FurnitureKind kind = FurnitureKind.Of(record.isoTag);
        Player? user = actions.Avatar(record.playerID);
        bool isShared = actions.Records.Values.Any(
            other => other != record && other.IsInUse && other.furnitureID == record.furnitureID);
        if (!isShared && actions.FurnitureOf(record) is { } piece)
        {
            Show(piece, kind, inUse ? user : null, inUse);
        }

        if (kind.HidesUser && user is not null)
        {
            user.Object.ActiveSelf = !inUse;
        }
    }

    private static void Show(FurnitureController piece, FurnitureKind kind, Player? user, bool inUse)
    {
        if (kind.IsBed)
        {
            ShowSleeper(piece, user);
        }

        if (kind.HasUsedLook)
        {
            piece.ShowInUse(inUse);
        }

        if (kind.Shows is { } effect)
        {
            piece.ShowPart(effect.Name, inUse);
        }
    }

    /// <summary>A copy of the avatar sleeps in the bed while the avatar itself is hidden.</summary>
    private static void ShowSleeper(FurnitureController bed, Player? avatar)
    {
        if (avatar is not null)
        {
            bed.showPlayerInBed(true, avatar.isoID, avatar.nickname, avatar.gender, avatar.clothes, avatar.effect, avatar.timeEffect);
        }
        else
        {
            bed.showPlayerInBed(false, "", "", "", null, "", 0);
        }
    }
}
