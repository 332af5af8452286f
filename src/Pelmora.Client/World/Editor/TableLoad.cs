namespace Pelmora.Client;

/// <summary>What stands on a table, while the table is in the owner's hand: it goes along, and turns with it.</summary>
internal sealed class TableLoad(IsoEngine engine)
{
    private readonly List<(IsoParameters Thing, RoomEntry From, GridPoint Place)> things = [];

    /// <summary>Takes up what stands on a table. One that was turned has changed its width and length already.</summary>
    public void TakeUp(IsoParameters table, bool turned)
    {
        (int width, int length) = PlacingRules.SizeOf(engine, table);
        (width, length) = turned ? (length, width) : (width, length);
        foreach (IsoParameters thing in engine.getIsoParemetersList())
        {
            var place = new GridPoint(thing.isoPointX - table.isoPointX, thing.isoPointY - table.isoPointY);
            if (!IsoEngine.isTable(table.isoTag) || !IsoEngine.isSettable(thing.isoTag) || thing.isoPointZ == 0
                || place.X < 0 || place.X >= width || place.Y < 0 || place.Y >= length)
            {
                continue;
            }

            things.Add((thing, RoomEntry.Of(thing), turned ? new GridPoint(place.Y, place.X) : place));
            thing.IsCarriedAlong = true;
            if (turned)
            {
                engine.rotateIso(thing.isoID);
            }
        }

        Follow(new GridPoint(table.isoPointX, table.isoPointY));
    }

    public void Follow(GridPoint table)
    {
        foreach ((IsoParameters thing, _, GridPoint place) in things)
        {
            engine.setPositionPoint(thing.isoID, table.X + place.X, table.Y + place.Y, PlacingRules.TableHeight);
        }
    }

    public void ShowInHand(Color? tint)
    {
        foreach ((IsoParameters thing, _, _) in things)
        {
            engine.getFurnitureController(thing.isoID)?.ShowInHand(tint);
        }
    }

    /// <summary>The table stands again.</summary>
    public void SetDown()
    {
        things.ForEach(static carried => carried.Thing.IsCarriedAlong = false);
        things.Clear();
    }

    /// <summary>The table goes back to where it was, and everything on it. Then it is set down.</summary>
    public void PutBack()
    {
        foreach ((IsoParameters thing, RoomEntry from, _) in things)
        {
            engine.rotateIso(thing.isoID, from.Side);
            engine.setPositionPoint(thing.isoID, from.X, from.Y, 0);
        }
    }

    /// <summary>Where a thing stood before; null for one that isn't carried along.</summary>
    public RoomEntry? OriginOf(IsoParameters thing) => things.Find(carried => carried.Thing == thing).From;
}
