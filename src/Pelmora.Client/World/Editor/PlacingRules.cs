using static Pelmora.Client.HomeGrid;

namespace Pelmora.Client;

/// <summary>Where furniture may stand in a home, and why it may not.</summary>
internal static class PlacingRules
{
    /// <summary>Shown on what can't stay where it is.</summary>
    public static readonly Color Refused = new(1, 0.5f, 0.5f);

    /// <summary>How high small things stand on a table. On the screen, a table's top lies so many cells behind its footprint.</summary>
    public const int TableHeight = 2;

    /// <summary>The cell under the pointer, as if there were no walls.</summary>
    public static GridPoint UnderPointer(IsoEngine engine)
    {
        Vector3 cell = engine.PointAt(Input.Pointer);
        return new GridPoint(Rounding.Whole(cell.X), Rounding.Whole(cell.Y));
    }

    /// <summary>It hangs on one of the back walls, and nowhere else.</summary>
    public static bool IsHanging(string isoTag) => FurnitureKind.Of(isoTag).Hangs;

    /// <summary>The place that is meant for a piece whose foot is seen at a cell.</summary>
    public static GridPoint For(IsoEngine engine, IsoParameters piece, GridPoint held)
    {
        (int width, int length) = SizeOf(engine, piece);
        if (IsHanging(piece.isoTag))
        {
            GridPoint foot = FootOfWall(piece.orientation, held);
            return new GridPoint(Math.Clamp(foot.X, FirstX, FrontX - width), Math.Clamp(foot.Y, FirstY, FrontY - length));
        }

        GridPoint at = BeforeWalls(held);
        if (piece.isoTag != "Door")
        {
            return OnTable(engine, piece, held) ?? at;
        }

        // Like the back walls, the front ones are meant straight above the pointer, or below it: the door stays with it on the screen.
        return FrontWallAt(new GridPoint(at.X + (width / 2), at.Y + (length / 2))) switch
        {
            1 => new GridPoint(FrontX, Math.Clamp(at.Y - (at.X - FrontX), FirstY, FrontY - length)),
            -1 => new GridPoint(Math.Clamp(at.X - (at.Y - FrontY), FirstX, FrontX - width), FrontY),
            _ => at,
        };
    }

    /// <summary>How far above its cell a piece is seen, in cells.</summary>
    public static int Raised(IsoEngine engine, IsoParameters piece, GridPoint at) => IsOnTable(engine, piece, at) ? TableHeight : 0;

    /// <summary>Does a small thing stand wholly on a table there? The table must reach beyond it.</summary>
    public static bool IsOnTable(IsoEngine engine, IsoParameters piece, GridPoint at)
    {
        (int width, int length) = SizeOf(engine, piece);
        return IsoEngine.isSettable(piece.isoTag) && engine.isPut(at.X, at.Y) && engine.isPut(at.X + width, at.Y + length);
    }

    /// <summary>The key of the text that says why a piece can't stand there, or null when it can.</summary>
    public static string? Refusal(IsoEngine engine, IsoParameters piece, GridPoint at)
    {
        bool isOnTable = IsOnTable(engine, piece, at);
        (int width, int length) = SizeOf(engine, piece);
        for (int y = at.Y; y < at.Y + length; y++)
        {
            for (int x = at.X; x < at.X + width; x++)
            {
                if (Refusal(engine, piece, at, x, y, isOnTable) is { } reason)
                {
                    return reason;
                }
            }
        }

        return null;
    }

    private static string? Refusal(IsoEngine engine, IsoParameters piece, GridPoint at, int x, int y, bool isOnTable)
    {
        if (x < FirstX || y < FirstY || engine.GetKnot(x, y) is null)
        {
            return "PlaceOutside";
        }

        bool isDoor = piece.isoTag == "Door";
        if ((y == FrontY && x <= FrontX) || (x == FrontX && y <= FrontY))
        {
            if (!isDoor)
            {
                return "PlaceFrontWall";
            }

            // The wall is closed except where a door stands already.
            return engine.isWalkable(x, y) ? "PlaceTaken" : null;
        }

        if (isDoor && (x > FrontX || y > FrontY))
        {
            return "PlaceOutside";
        }

        if (!IsoEngine.isSettable(piece.isoTag))
        {
            return engine.isBuild(x, y) || IsUnderSmallThing(engine, piece, at, x, y) ? null
                : IsHanging(piece.isoTag) && !HangsThere(engine, x, y) ? "PlaceNeedsGap" : "PlaceTaken";
        }

        return !engine.isBuildPut(x, y) ? "PlaceTaken" : isOnTable || !engine.isPut(x, y) ? null : "PlaceTableEdge";
    }

    /// <summary>
    /// Whoever points at a table means its top, where a small thing is held back from the edges. Null when there is none, or when the
    /// thing is too big for it.
    /// </summary>
    private static GridPoint? OnTable(IsoEngine engine, IsoParameters piece, GridPoint seen)
    {
        (int width, int length) = SizeOf(engine, piece);
        if (!IsoEngine.isSettable(piece.isoTag))
        {
            return null;
        }

        foreach (int height in (ReadOnlySpan<int>)[TableHeight, 0])
        {
            var at = new GridPoint(seen.X + height, seen.Y + height);
            if (IsOnTable(engine, piece, at))
            {
                return at;
            }

            foreach (IsoParameters table in engine.getIsoParemetersList())
            {
                (int tableWidth, int tableLength) = SizeOf(engine, table);
                if (IsoEngine.isTable(table.isoTag) && table.isoID != IsoEngine.placedIsoObject
                    && tableWidth > width && tableLength > length
                    && IsOver(engine, table, at.X + (width / 2), at.Y + (length / 2)))
                {
                    return new GridPoint(
                        Math.Clamp(at.X, table.isoPointX, table.isoPointX + tableWidth - width - 1),
                        Math.Clamp(at.Y, table.isoPointY, table.isoPointY + tableLength - length - 1));
                }
            }
        }

        return null;
    }

    /// <summary>Is it another picture that is in the way, and not the furniture below?</summary>
    private static bool HangsThere(IsoEngine engine, int x, int y) => engine.getIsoParemetersList().Any(
        other => other.isoID != IsoEngine.placedIsoObject && IsHanging(other.isoTag) && IsOver(engine, other, x, y));

    private static bool IsOver(IsoEngine engine, IsoParameters piece, int x, int y)
    {
        (int width, int length) = SizeOf(engine, piece);
        return piece.isoPointX <= x && x < piece.isoPointX + width && piece.isoPointY <= y && y < piece.isoPointY + length;
    }

    /// <summary>A table may go under what could stand on it: so it fits back under the lamp that it was pulled away from.</summary>
    private static bool IsUnderSmallThing(IsoEngine engine, IsoParameters table, GridPoint at, int x, int y)
    {
        if (!IsoEngine.isTable(table.isoTag))
        {
            return false;
        }

        (int tableWidth, int tableLength) = SizeOf(engine, table);
        foreach (IsoParameters small in engine.getIsoParemetersList())
        {
            (int width, int length) = SizeOf(engine, small);
            if (IsoEngine.isSettable(small.isoTag) && !small.IsCarriedAlong && IsOver(engine, small, x, y)
                && small.isoPointX >= at.X && small.isoPointX + width < at.X + tableWidth
                && small.isoPointY >= at.Y && small.isoPointY + length < at.Y + tableLength)
            {
                return true;
            }
        }

        return false;
    }

    public static (int Width, int Length) SizeOf(IsoEngine engine, IsoParameters piece) =>
        (Rounding.Whole(piece.isoWidth / engine.cellSize), Rounding.Whole(piece.isoLength / engine.cellSize));
}
