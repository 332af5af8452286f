namespace Pelmora.Engine;

/// <summary>
/// Looks at the world straight on. <see cref="Size"/> is half the height that it sees, in units; its place is its object's.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>The camera that the world is drawn with; the newest one takes the place.</summary>
    public static Camera? Main { get; private set; }

    public float Size { get; set; } = 5;

    /// <summary>What is seen where nothing is.</summary>
    public Color Background { get; set; } = Color.Black;

    public int PixelWidth => Screen.Width;

    public int PixelHeight => Screen.Height;

    public float PixelsPerUnit => PixelHeight / (2 * Size);

    /// <summary>The seen part of the world: lower left and upper right.</summary>
    public (Vector2 From, Vector2 To) View
    {
        get
        {
            Vector3 at = Object.Position;
            var half = new Vector2(Size * PixelWidth / PixelHeight, Size);
            Vector2 middle = at.AsVector2();
            return (middle - half, middle + half);
        }
    }

    /// <summary>Screen pixels count from the lower left corner.</summary>
    public Vector2 ToWorld(Vector2 screen) => View.From + (screen / PixelsPerUnit);

    public Vector2 ToScreen(Vector2 world) => (world - View.From) * PixelsPerUnit;

    protected override void Created() => Main = this;

    protected override void Destroyed()
    {
        if (Main == this)
        {
            Main = null;
        }
    }
}
