namespace Pelmora.Client;

/// <summary>
/// Reads the taps of a place that is visited alone and has no <see cref="ActionsManager"/>: a workplace or a holiday place. The floor
/// is walked on; what things do is up to the subclass.
/// </summary>
public abstract class ClickManager<T> : SingleComponent<T>
    where T : ClickManager<T>
{
    protected static string Own => GameManager.user_id;

    protected IsoEngine isoEngine { get; private set; } = null!;

    protected Moving moving { get; private set; } = null!;

    protected Player? OwnAvatar => isoEngine.getIsoObject(Own).Alive()?.Get<Player>();

    /// <summary>The thing that the player was last sent to, until that is cancelled.</summary>
    protected WalkTarget? Target { get; private set; }

    public void cancelAction(string playerID)
    {
        if (playerID == Own)
        {
            Target = null;
        }
    }

    /// <summary>A tap on whatever has this id.</summary>
    internal abstract void Tap(string id);

    /// <summary>Opens a window unless its flag says that it is open. The window takes the flag down when it goes.</summary>
    protected static void OpenWindowOnce(ref bool clicked, string window) =>
        clicked = clicked || GUIManager.addWindow(window) is not null;

    protected void WalkTo(WalkTarget target)
    {
        Target = target;
        moving.moveToPoint(Own, target.Cell.X, target.Cell.Y);
    }

    /// <summary>The player stands at the target and has turned to it.</summary>
    protected virtual void Arrived(WalkTarget target)
    {
    }

    /// <summary>The player's walk has ended, but not at a target.</summary>
    protected virtual void ArrivedElsewhere()
    {
    }

    protected override void Created()
    {
        base.Created();
        isoEngine = Object.Get<IsoEngine>()!;
        moving = Object.Get<Moving>()!;
        moving.destinationEvent.Add(this, destinationEvent);
    }

    protected override void Update()
    {
        if (!Input.Released || WorldClicks.IsMeantForInterface || GameManager.instance.MoveCamera is not { isDragged: false }
            || OwnAvatar is null)
        {
            return;
        }

        if (WorldClicks.Tapped() is { } thing && isoEngine.getIsoTag(thing.Name) is not ("Door" or "Partition"))
        {
            Tap(thing.Name);
            if (GameManager.instance.windowsGUI.Get<GameWindow>() is not null)
            {
                // The second half of a double click would meet what it sells.
                Interface.Answer(thing);
            }
        }
        else
        {
            cancelAction(Own);
            Vector3 cell = isoEngine.PointAt(Input.Pointer);
            moving.moveToPoint(Own, cell.X, cell.Y);
        }
    }

    private void destinationEvent(string playerID)
    {
        if (playerID != Own || isoEngine.getIsoParameters(Own) is not { } at)
        {
            return;
        }

        if (Target is { } target && new GridPoint(at.isoPointX, at.isoPointY) == target.Cell)
        {
            isoEngine.rotateIso(Own, target.Facing);
            Arrived(target);
        }
        else
        {
            ArrivedElsewhere();
        }
    }
}
