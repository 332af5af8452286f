namespace Pelmora.Engine;

/// <summary>
/// An interface layer: the root of a hierarchy of rectangles, drawn above the world in the order of <see cref="Order"/>. Its own
/// rectangle is the screen in layer units.
/// </summary>
public sealed class Canvas : Component
{
    private static readonly List<Canvas> all = [];
    private static Vector2 fitted;

    /// <summary>All layers from back to front.</summary>
    public static IReadOnlyList<Canvas> All => all;

    /// <summary>Canvases with a higher order lie in front; equal ones in the order of creation.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            all.Remove(this);
            PutInOrder();
        }
    }

    /// <summary>It covers the whole screen for now: the layers behind it aren't drawn.</summary>
    public bool IsOpaque { get; set; }

    /// <summary>The size that always fits on the screen; the layer grows beyond it.</summary>
    public Vector2 Reference { get; private set; } = new(1280, 768);

    /// <summary>Screen pixels per layer unit.</summary>
    public float ScaleFactor => MathF.Min(Screen.Width / Reference.X, Screen.Height / Reference.Y);

    /// <summary>False for a canvas within another one: that is a part of the other's hierarchy.</summary>
    internal bool IsRoot => Object.Parent?.Canvas is null;

    public static SceneObject Create(string name, int order, Vector2 reference)
    {
        var root = new SceneObject(name) { RenderLayer = "UI" };
        root.AddRect().Pivot = new Vector2(0.5f, 0.5f);
        Canvas canvas = root.Add<Canvas>();
        canvas.Order = order;
        canvas.Reference = reference;
        canvas.Fit();
        return root;
    }

    /// <summary>Takes the screen's present size. Called when it changes.</summary>
    public void Fit()
    {
        Vector2 size = Screen.Size / ScaleFactor;
        RectTransform rect = Object.AddRect();
        rect.SizeDelta = size;
        rect.AnchoredPosition = size * rect.Pivot;
    }

    /// <summary>A place in the drawing area's pixels in units of this layer.</summary>
    public Vector2 FromScreen(Vector2 screen) => screen / ScaleFactor;

    /// <summary>Fits all layers when the screen's size has changed.</summary>
    internal static void FollowScreen()
    {
        if (fitted == Screen.Size)
        {
            return;
        }

        fitted = Screen.Size;
        foreach (Canvas canvas in all)
        {
            if (canvas.IsAlive && canvas.IsRoot)
            {
                canvas.Fit();
            }
        }
    }

    protected override void Created() => PutInOrder();

    protected override void Destroyed() => all.Remove(this);

    private void PutInOrder()
    {
        int at = all.FindLastIndex(other => other.Order <= Order);
        all.Insert(at + 1, this);
    }
}
