namespace Pelmora.Engine;

/// <summary>A picture of the window's size that is kept from frame to frame, of which only the changed parts are drawn again.</summary>
internal sealed class Sheet : IDisposable
{
    private Recording before = new();
    private Surface? spare;
    private bool isForgotten;

    /// <summary>What this frame shows on it.</summary>
    public Recording Now { get; private set; } = new();

    public Damage Damage { get; } = new();

    /// <summary>None before the first frame.</summary>
    public Surface? Surface { get; private set; }

    /// <summary>Has the whole picture slid aside in this frame?</summary>
    public bool HasSlid { get; private set; }

    /// <summary>Starts the recording of a frame.</summary>
    public Recording Begin()
    {
        (Now, before) = (before, Now);
        Now.Begin(Screen.Width, Screen.Height);
        return Now;
    }

    /// <summary>The next frame is drawn whole.</summary>
    public void Forget() => isForgotten = true;

    /// <summary>
    /// Finds what has to be drawn again. A sheet that shows nothing but the world may follow the camera: its picture slides along,
    /// and only what comes into view is new.
    /// </summary>
    public void Compare(bool followsCamera)
    {
        if (Surface is null || Surface.Width != Screen.Width || Surface.Height != Screen.Height)
        {
            Dispose();
            Surface = new Surface(Screen.Width, Screen.Height);
            isForgotten = true;
        }

        Box whole = Surface.Whole[0];
        HasSlid = false;
        if (isForgotten)
        {
            isForgotten = false;
            Damage.TakeAll(Now, whole);
            return;
        }

        Vector2 slide = followsCamera && Now.Space.Scale == before.Space.Scale ? Now.Space.Start - before.Space.Start : default;
        Damage.Find(before, Now, whole, slide);
        HasSlid = slide != default;
        if (HasSlid && !Damage.IsWhole)
        {
            spare ??= new Surface(Screen.Width, Screen.Height);
            (Surface, spare) = (spare, Surface);
            Surface.Take(spare, slide);
        }
    }

    /// <summary>Draws the changed parts again, on a plain ground.</summary>
    public void Mend(Color ground, Batcher batch)
    {
        Surface!.Clear(ground, Damage.Boxes);
        Surface.Draw(Now, batch, Damage.Boxes);
    }

    /// <summary>Gives back what it holds on the graphics card.</summary>
    public void Dispose()
    {
        Surface?.Dispose();
        spare?.Dispose();
        Surface = spare = null;
    }
}
