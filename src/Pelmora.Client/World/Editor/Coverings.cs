namespace Pelmora.Client;

/// <summary>Wallpapers and floors as they lie in a room: piece by piece, the newer ones over the older.</summary>
internal static class Coverings
{
    /// <summary>Lays pieces over what is there.</summary>
    public static void Lay(IsoEngine engine, Stretch stretch, IEnumerable<GridPoint> pieces)
    {
        int order = engine.getIsoParemetersList().Select(static p => p.sortingOrder).DefaultIfEmpty(-1).Max() + 1;
        foreach (GridPoint at in pieces)
        {
            string id = stretch.IdOf(at);
            engine.destroyIso(id);
            if (engine.PutCovering(stretch.Name, stretch.Kind, id, stretch.Side, order++))
            {
                engine.setPositionPoint(id, at.X, at.Y, 0);
            }
        }

        RemoveHidden(engine);
        Renumber(engine);
    }

    /// <summary>Takes the floor tiles of a stretch away.</summary>
    public static void TearOff(IsoEngine floor, Stretch stretch)
    {
        for (int row = 0; row <= Inner(stretch.SpanY); row++)
        {
            for (int column = 0; column <= Inner(stretch.SpanX); column++)
            {
                floor.destroyIso(stretch.IdOf(stretch.From(column, row)));
            }
        }

        foreach (GridPoint at in stretch.Pieces())
        {
            floor.destroyIso(stretch.IdOf(at));
        }

        // The last tiles of a long stretch go only when they lie in line with it: others reach beyond its end.
        static int Inner(int span) => span >= 7 ? span - 7 : span;
    }

    /// <summary>The floor tile that is seen at a cell.</summary>
    public static IsoParameters? TileAt(IsoEngine floor, GridPoint cell)
    {
        IsoParameters? top = null;
        foreach (IsoParameters tile in floor.getIsoParemetersList())
        {
            if (cell.X - tile.isoPointX is >= 0 and < Stretch.Piece && cell.Y - tile.isoPointY is >= 0 and < Stretch.Piece
                && !(tile.sortingOrder < top?.sortingOrder))
            {
                top = tile;
            }
        }

        return top;
    }

    /// <summary>Counts the pieces from 0 again, in the same order.</summary>
    public static void Renumber(IsoEngine engine)
    {
        int order = 0;
        foreach (IsoParameters p in engine.getIsoParemetersList().OrderBy(static p => p.sortingOrder).ToArray())
        {
            if (p.sortingOrder != order)
            {
                engine.setIsoSortingOrder(p.isoID, order);
                if (p.Object.Get<CoveringController>() is { } piece)
                {
                    piece.sortingOrder = order;
                }
            }

            order++;
        }
    }

    /// <summary>Takes away what lies wholly under newer pieces, which nobody will ever see again.</summary>
    private static void RemoveHidden(IsoEngine engine)
    {
        var covered = new HashSet<(int X, int Y, int Side)>();
        foreach (IsoParameters p in engine.getIsoParemetersList().OrderByDescending(static p => p.sortingOrder).ToArray())
        {
            bool isSeen = false;
            int across = p.isoTag == "Wall" && p.orientation == 1 ? 1 : Stretch.Piece;
            int along = p.isoTag == "Wall" && p.orientation != 1 ? 1 : Stretch.Piece;
            for (int x = 0; x < across; x++)
            {
                for (int y = 0; y < along; y++)
                {
                    isSeen |= covered.Add((p.isoPointX + x, p.isoPointY + y, p.orientation));
                }
            }

            if (!isSeen)
            {
                engine.destroyIso(p.isoID);
            }
        }
    }
}
