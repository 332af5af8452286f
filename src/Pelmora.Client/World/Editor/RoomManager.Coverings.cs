namespace Pelmora.Client;

/// <summary>Wallpapers and floors: drawn with the brush, paid by the piece, and laid.</summary>
public sealed partial class RoomManager
{
    /// <summary>Takes a wallpaper from the shop into the hand.</summary>
    public IEnumerator addPlacedWallObject(string isoName, string isoTag) =>
        isoEnginePreviewWalls is { } preview && isoEngineWalls is { } laid ? TakeBrush(new WallBrush(preview, laid), isoName) : Nothing();

    /// <summary>Takes a floor from the shop into the hand, or the eraser.</summary>
    public IEnumerator addPlacedFloorObject(string isoName, string isoTag) =>
        isoEnginePreviewFloor is { } preview && isoEngineFloor is { } laid ? TakeBrush(new FloorBrush(preview, laid), isoName) : Nothing();

    private static void Renumber(IsoEngine engine)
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

    private static IEnumerator Nothing()
    {
        yield break;
    }

    private IEnumerator TakeBrush(CoveringBrush taken, string isoName)
    {
        if (MayTakeUp())
        {
            brush = taken;
            loader = StartRoutine(Load(taken, isoName));
            yield return loader;
        }
    }

    private IEnumerator Load(CoveringBrush taken, string isoName)
    {
        yield return taken.Load(isoName);
        if (taken.IsReady)
        {
            Notices.Show("PlaceStretch");
        }
        else
        {
            brush = null;
        }
    }

    /// <summary>Both ends are set: asks for the money.</summary>
    private void Finish(Stretch stretch)
    {
        if (stretch.Name == Stretch.Eraser)
        {
            TearOff(stretch);
            return;
        }

        QuestEvents.Report("newFloorOrWallAction");
        if (ShopOffer.From(shop?.Find(stretch.Kind, stretch.Name), stretch.Name) is not { } offer)
        {
            Log.Warn($"nobody sells {stretch.Kind} {stretch.Name}");
            PutBack();
            return;
        }

        GridPoint[] pieces = [.. stretch.Pieces().Where(at => stretch.IsLaid(EngineOf(stretch), at))];
        Price price = offer.Price * pieces.Length;
        Buying buying = Buying.Ask("Repairs", price, stretch.Kind, stretch.Name);
        buying.Show(buying.setCount(pieces.Length));
        buying.Show(buying.setPreview(FurnitureFiles.Sheet(stretch.Name)?[stretch.Kind + ".png"]));
        string room = RoomNumber;
        Json bought = RoomEntry.EmptyRoom();
        foreach ((int i, GridPoint at) in pieces.Index())
        {
            new RoomEntry(stretch.Name, stretch.Kind, stretch.IdOf(at), at.X, at.Y, stretch.Side, i).AddTo(bought);
        }

        // Should the answer be lost, the server tells of it with the state, and it is laid then.
        buying.addit = new Json { { "roomNumber", room }, { "interior", bought } };
        CoveringOrder order = CoveringOrder.Watch(buying, price, isOpen =>
        {
            if (isOpen && IsAlive && !isLoadingRoom && room == RoomNumber)
            {
                Lay(stretch, pieces);
            }
            else
            {
                LayLate(room, bought);
            }
        });
        buying.closeBuyingEvent.Add(() =>
        {
            PutBack();

            // Whoever has moved furniture before decides about that with the strip.
            if (order.IsPaid || !HasUnsavedChanges)
            {
                setEditMode(false);
            }
        });
    }

    /// <summary>Lays what is paid and not laid yet, since the answer to the purchase never came.</summary>
    internal static void LayUnlaid()
    {
        foreach (Json note in State.Find("unlaidCoverings") is { IsArray: true } notes ? notes : Json.Array([]))
        {
            LayLate(note.TextOf("roomNumber"), note["interior"]);
        }

        State.Remove("unlaidCoverings");
        CoveringOrder.EndAll();
    }

    /// <summary>
    /// The answer has come after the window was closed. What is paid goes into its room as that was saved last, wherever the player is
    /// by now and whatever they are trying out.
    /// </summary>
    private static void LayLate(string number, Json bought)
    {
        Json room = RoomEntry.EmptyRoom();
        Json? saved = State.Find("interiorUnity", number);
        foreach (string name in saved?.Names ?? [])
        {
            room[name] = saved![name].IsObject ? saved[name].Clone() : Json.Object();
        }

        foreach (string section in (string[])[RoomEntry.Walls, RoomEntry.Floor])
        {
            int order = room[section].Select(static piece => piece.IntOf("sort")).DefaultIfEmpty(-1).Max() + 1;
            foreach (string id in bought[section].Names)
            {
                bought[section][id]["sort"] = order++;
                room[section][id] = bought[section][id].Clone();
            }
        }

        Store(room, number);
        if (Whereabouts.IsOwnHome && instance is { } home)
        {
            home.StartRoutine(home.ShowLate(number, bought));
        }

        Notices.Show("Interior saved");
    }

    private IEnumerator ShowLate(string number, Json added)
    {
        yield return Wait.Until(() => !isLoadingRoom);
        if (number == RoomNumber && added[RoomEntry.Floor].Count > 0)
        {
            Tell("updateRoomFloor", State["interiorUnity"][number][RoomEntry.Floor]);
            yield return loadFloor(added[RoomEntry.Floor]);
        }
        else if (number == RoomNumber)
        {
            yield return loadWalls(added[RoomEntry.Walls]);
        }
    }

    private IsoEngine EngineOf(Stretch stretch) => stretch.Kind == "Wall" ? isoEngineWalls! : isoEngineFloor!;

    /// <summary>Lays what was bought over what is there, and saves the room with it.</summary>
    private void Lay(Stretch stretch, GridPoint[] pieces)
    {
        IsoEngine engine = EngineOf(stretch);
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
        PutBack();
        setEditMode(false);
        SaveCoverings(stretch.Kind == "Floor");
    }

    /// <summary>Costs nothing, and counts with the next save only.</summary>
    private void TearOff(Stretch stretch)
    {
        IsoEngine floor = isoEngineFloor!;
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

        PutBack();

        // The last tiles of a long stretch go only when they lie in line with it: others reach beyond its end.
        static int Inner(int span) => span >= 7 ? span - 7 : span;
    }
}
