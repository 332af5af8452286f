namespace Pelmora.Client;

/// <summary>Reads the taps of a holiday place that is visited alone. The floor is walked on; what things do is the heir's business.</summary>
public abstract class ClickManager<T> : SingleComponent<T>
    where T : ClickManager<T>
{
    protected static string Own => GameManager.user_id;

    protected IsoEngine isoEngine { get; private set; } = null!;

    protected Moving moving { get; private set; } = null!;

    /// <summary>Do things take a tap that the interface has taken already?</summary>
    protected virtual bool ReachesThroughInterface => false;

    public abstract void setActionOn(string ingredientID);

    public virtual void cancelAction(string playerID)
    {
    }

    /// <summary>A tap on whatever has this id.</summary>
    internal abstract void Tap(string id);

    /// <summary>Opens a window unless its flag says that it is open. The window takes the flag down when it goes.</summary>
    protected static void OpenOnce(ref bool clicked, string window) => clicked = clicked || GUIManager.addWindow(window) is not null;

    protected override void Created()
    {
        base.Created();
        isoEngine = Object.Get<IsoEngine>()!;
        moving = Object.Get<Moving>()!;
    }

    protected override void Update()
    {
        if (!Input.Released || GameManager.instance.MoveCamera is not { isDragged: false } || !isoEngine.getIsoObject(Own).Exists())
        {
            return;
        }

        bool isTaken = ActionsManager.IsMeantForInterface;
        if (ActionsManager.Tapped() is { } thing && isoEngine.getIsoTag(thing.Name) is not ("Door" or "Partition"))
        {
            if (!isTaken || ReachesThroughInterface)
            {
                Tap(thing.Name);
            }
        }
        else if (!isTaken)
        {
            cancelAction(Own);
            Vector3 cell = isoEngine.pixelsWorldScreenToPoint(isoEngine.mousePosToPixelsWorldPos(Input.Pointer));
            moving.moveToPoint(Own, cell.X, cell.Y);
        }
    }
}
