namespace Pelmora.Client;

/// <summary>A workplace: the player is alone there with five clients, and the shift begins as soon as it stands.</summary>
/// <param name="profession">With a capital, as the background's files spell it.</param>
public abstract class JobScene(string profession) : LocationScene
{
    private static readonly GridPoint entrance = new(29, 54);

    /// <summary>View and grid.</summary>
    protected abstract LocationPlan Room { get; }

    /// <summary>What stands there at every step of the career.</summary>
    protected abstract Placement[] Fittings { get; }

    /// <summary>For each checkpoint of the career the things to fetch. Their ids are the ingredients' names.</summary>
    protected internal abstract Placement[][] WorkThings { get; }

    protected abstract Npc[] Clients { get; }

    protected sealed override string DisplayMode => GUIManager.AtWork;

    protected sealed override LocationPlan Plan => Room with
    {
        Background = Decoration.SixPieces(profession),
        Furniture = [new(Progress: 0.3, Fittings)],
    };

    private JobManager Job => isometry.Get<JobManager>()!;

    private static int Checkpoint => Career.Level(Career.Step)?.IntOf("Checkpoint") ?? 0;

    protected static Npc Client(int number, int x, int y, string pose, string clothes) =>
        new($"Client{number}", "Player", x, y, clothes) { Pose = pose };

    protected override void AddManagers() => isometry.Add<JobManager>();

    /// <summary>The things come after the tables that they stand on.</summary>
    protected override IEnumerator Furnished()
    {
        Reach(0.6);
        Routine display = StartRoutine(Job.init());
        Placement[] things = WorkThings.ElementAtOrDefault(Checkpoint - 1) ?? [];
        yield return Furnish(things);
        isoEngine.PutFirst(Fittings.Concat(things).Select(piece => piece.ID));
        yield return display;
    }

    protected override IEnumerator Populate()
    {
        Routine[] dressing = [StartRoutine(PutPlayerAlone(entrance)), .. Clients.Select(Seat)];
        foreach (Routine one in dressing)
        {
            yield return one;
        }
    }

    protected override void Opened()
    {
        if (Career.Level(Career.Step) is { } level && Career.Recipes(Checkpoint) is { } recipes && Job.CanWork(recipes))
        {
            StartRoutine(Job.startJob(recipes, level, profession));
            return;
        }

        Log.Warn($"{GetType().Name} lacks its rules, its display or something to fetch");
        Notices.Show("WindowFailed");
        Places.GoHome();
    }

    /// <summary>Clients look the other way than the player, without being turned on the grid.</summary>
    private Routine Seat(Npc client)
    {
        Routine dressing = StartRoutine(Put(client));
        isoEngine.getIsoObject(client.ID)!.LocalScale *= new Vector2(-1, 1);
        return dressing;
    }
}
