namespace Pelmora.Client;

/// <summary>
/// Builds a location from its <see cref="Plan"/>: background, view, ground, furniture, decorations, characters, people, music. The
/// hooks are for what only one place does. Whatever picture is missing is left out, and the place opens without it.
/// </summary>
public abstract class LocationScene : PlaceScene
{
    private const int PiecesPerFrame = 6;

    protected abstract LocationPlan Plan { get; }

    protected virtual string DisplayMode => "inLocation";

    protected sealed override IEnumerator Build()
    {
        LocationPlan plan = Plan;
        Begin(DisplayMode);
        LookAt(plan.View, plan.Size);
        yield return null;
        AddMainGrid(plan.Origin, plan.Grid.Columns, plan.Grid.Rows);
        AddManagers();
        foreach (CellRange range in plan.Ground)
        {
            range.ApplyTo(isoEngine);
        }

        // Everything is asked for at once, and waited for in its turn.
        Routine decorations = StartRoutine(Show(plan.Decorations));
        Routine background = StartRoutine(Show(plan.Background));
        Routine scenery = StartRoutine(BuildScenery());
        var batches = new List<Routine[]>();
        yield return StartPlacing(plan.Furniture, batches);
        yield return background;
        Reach(plan.BackgroundProgress);
        yield return scenery;
        foreach ((FurnitureBatch batch, Routine[] pieces) in plan.Furniture.Zip(batches))
        {
            Reach(batch.Progress);
            foreach (Routine piece in pieces)
            {
                yield return piece;
            }
        }

        // The depth order depends on who came first, and that mustn't depend on the downloads.
        isoEngine.PutFirst(plan.Furniture.SelectMany(batch => batch.Pieces).Select(piece => piece.ID));
        yield return decorations;
        yield return Furnished();
        Reach(0.9);
        foreach (Npc character in plan.Characters.Where(character => character.When?.Invoke(ServerDate.Today) != false))
        {
            StartRoutine(Put(character));
        }

        yield return Populate();
        PlayMusic(plan.Music);
        Finish();
        Opened();
    }

    /// <summary>Who looks after taps and people. The path finder and the walker are there already.</summary>
    protected virtual void AddManagers()
    {
        isometry.Add<ActionsManager>();
        isometry.Add<LocationDataManager>();
    }

    /// <summary>Runs beside the loading of the plan's pictures and furniture, on the finished ground.</summary>
    protected virtual IEnumerator BuildScenery()
    {
        yield break;
    }

    /// <summary>Runs when the plan's furniture and decorations stand.</summary>
    protected virtual IEnumerator Furnished()
    {
        yield break;
    }

    /// <summary>Brings in the players and their pets. The place opens when this has ended.</summary>
    protected virtual IEnumerator Populate()
    {
        StartRoutine(Population());
        yield break;
    }

    /// <summary>Ends when everybody present stands there.</summary>
    protected IEnumerator Population() => isometry.Get<LocationDataManager>()!.initPetsAndUsers();

    /// <summary>For a place that shows nobody else: stands the player at once, and ends when the avatar is dressed.</summary>
    protected IEnumerator PutPlayerAlone(GridPoint at, int orientation = 1)
    {
        Player player = LocationDataManager.PutAvatar(isoEngine, GameManager.user_id, "Player", at.X, at.Y);
        player.gender = Me.Gender;
        isoEngine.rotateIso(GameManager.user_id, orientation);
        return player.Wear(Me.Look, false, true);
    }

    /// <summary>Starts what goes on for as long as the place is shown.</summary>
    protected virtual void Opened()
    {
    }

    /// <summary>Moves the travel screen's bar, never backwards.</summary>
    protected void Reach(double part)
    {
        m_progress = Math.Max(m_progress, part);
        GameManager.instance.LoadingProgress.Raise(m_progress);
    }

    /// <summary>Puts up further furniture side by side and waits for it.</summary>
    protected IEnumerator Furnish(IEnumerable<Placement> pieces) =>
        isoEngine.parallelLoad([.. pieces.Select(piece => piece.PutOn(isoEngine))]);

    /// <summary>Stands a character at once, and ends when it is dressed.</summary>
    protected IEnumerator Put(Npc character)
    {
        Player avatar = LocationDataManager.PutAvatar(isoEngine, character.ID, character.ID, character.X, character.Y);
        isoEngine.setIsoTag(character.ID, character.IsoTag ?? character.Tag);
        isoEngine.rotateIso(character.ID, character.Orientation);
        avatar.setTagRecursively(character.Tag);
        avatar.play(character.Pose, true);
        character.Blocks?.ApplyTo(isoEngine);
        if (character.Arrow is { } arrow)
        {
            Marker.Arrow.Put(avatar.Object, at: new(-0.59f, character.ArrowHeight), arrow);
        }

        if (character.Round.Length > 0)
        {
            StartRoutine(Wanderer.Walk(isoEngine, avatar, character.Round));
        }

        yield return avatar.Wear(character.ToLook(), false, true);
    }

    /// <summary>
    /// A few pieces a frame: from a warm cache all would be built in the same one, and the travel screen would stand still.
    /// </summary>
    private IEnumerator StartPlacing(FurnitureBatch[] furniture, List<Routine[]> batches)
    {
        int started = 0;
        foreach (FurnitureBatch batch in furniture)
        {
            batches.Add(new Routine[batch.Pieces.Length]);
            foreach ((int index, Placement piece) in batch.Pieces.Index())
            {
                batches[^1][index] = isoEngine.StartRoutine(piece.PutOn(isoEngine));
                if (++started % PiecesPerFrame == 0)
                {
                    yield return null;
                }
            }
        }
    }
}
