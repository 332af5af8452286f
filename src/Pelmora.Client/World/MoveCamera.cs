namespace Pelmora.Client;

/// <summary>Drags and zooms the view of a place, and keeps it inside the place's border.</summary>
public sealed class MoveCamera : Component
{
    private const float Closest = 2;
    private const float Farthest = 4;

    /// <summary>How much one notch of the wheel changes the view, as a part of its size.</summary>
    private const float Notch = 0.12f;

    /// <summary>How fast the view follows the wheel, in parts a second.</summary>
    private const float Follow = 16;

    /// <summary>What one sees at least at both sides of somebody who comes in, if there is room; and how tall they are with their name.</summary>
    private const float Aside = 3.3f;
    private const float Tall = 1.4f;

    /// <summary>How far up friends and chat reach where people come in, as a part of the view.</summary>
    private const float CoveredBelow = 0.29f;

    private Camera view = null!;
    private Vector2 origin;
    private bool isHolding;
    private (int Width, int Height) screen;

    /// <summary>Left, bottom, right and top limit of the view in hundredths of a world unit.</summary>
    public Vector4 border;

    /// <summary>Half the height of the view that the zoom goes to.</summary>
    public float orthographicSize;

    /// <summary>Has the present press, or the last one, become a drag? Then its release is no tap.</summary>
    public bool isDragged { get; set; }

    public void setBorder(float left, float bottom, float right, float top) => border = new Vector4(left, bottom, right, top);

    /// <summary>The place in the world under the pointer.</summary>
    public Vector2 MousePos() => view.ToWorld(Input.Pointer);

    /// <summary>Moves the view so that the place last held lies under the pointer's place again.</summary>
    public void calcCameraPos(Vector2 pointer)
    {
        Vector2 place = origin - (pointer - Object.Position.AsVector2());
        var half = new Vector2(view.Size * view.PixelWidth / view.PixelHeight, view.Size);
        Vector2 low = (new Vector2(border.X, border.Y) / 100) + half;
        Vector2 high = (new Vector2(border.Z, border.W) / 100) - half;

        // A view larger than the place keeps to its upper right corner.
        place = Vector2.Min(Vector2.Max(place, low), high);
        Object.Position = new Vector3(place, -100);
    }

    /// <summary>Brings the view back inside the border. Who is dragging it goes on from where they hold it.</summary>
    public void calcCameraPosAtCenter()
    {
        Vector2 held = origin;
        origin = Object.Position.AsVector2();
        calcCameraPos(origin);
        origin = held;
    }

    /// <summary>
    /// Brings the view along with somebody who gets nearer to its edges than they may. Catching up from afar is a glide, not a jump, and
    /// the player's own hand goes first.
    /// </summary>
    /// <param name="low">The least distance from the lower left.</param>
    /// <param name="high">The least distance from the upper right.</param>
    public void KeepInSight(Vector2 place, Vector2 low, Vector2 high)
    {
        if (!Input.Held)
        {
            Approach(place, low, high, MathF.Min(1, 4 * (float)Frame.Delta));
        }
    }

    /// <summary>
    /// Whoever comes in sees themselves clear of the display, however near the view is and whatever shape the window has. From afar the
    /// place's own view does that.
    /// </summary>
    public void Welcome(Vector2 feet)
    {
        (Vector2 from, Vector2 to) = view.View;
        Vector2 size = to - from;
        float aside = MathF.Min(Aside, size.X / 2);
        Approach(
            feet, new Vector2(aside, CoveredBelow * size.Y), new Vector2(aside, (Display.CoveredAbove.Y * size.Y) + Tall), part: 1);
    }

    protected override void Created()
    {
        view = Object.Get<Camera>()!;
        orthographicSize = Math.Clamp(view.Size, Closest, Farthest);
        view.Size = orthographicSize;
    }

    protected override void Update()
    {
        // Before anybody asks: a quick click goes down and up in one frame.
        if (Input.Pressed)
        {
            isDragged = false;
        }
    }

    protected override void LateUpdate()
    {
        // A window that was made wider mustn't show what lies beyond the border.
        if (screen != (view.PixelWidth, view.PixelHeight) && border != default)
        {
            screen = (view.PixelWidth, view.PixelHeight);
            calcCameraPosAtCenter();
        }

        if (GUIManager.IsChatting)
        {
            // A press that began on the chat, or went over it, holds nothing when it comes out.
            isHolding = false;
            return;
        }

        Zoom();
        Drag();
    }

    /// <summary>Goes a part of the way to the nearest view that leaves so much room around a place.</summary>
    private void Approach(Vector2 place, Vector2 low, Vector2 high, float part)
    {
        (Vector2 from, Vector2 to) = view.View;
        Vector2 beyond = place - Vector2.Clamp(place, from + low, Vector2.Max(from + low, to - high));
        Object.Position += new Vector3(beyond * part, 0);
        calcCameraPosAtCenter();
    }

    /// <summary>The place under the pointer stays there.</summary>
    private void Zoom()
    {
        if (Input.Wheel != 0 && !Interface.IsPointerOver)
        {
            orthographicSize = Math.Clamp(orthographicSize * MathF.Pow(1 - Notch, Input.Wheel), Closest, Farthest);
        }

        float way = orthographicSize - view.Size;
        if (way == 0)
        {
            return;
        }

        Vector2 held = MousePos();
        view.Size = MathF.Abs(way) < 0.002f ? orthographicSize : view.Size + (way * (1 - MathF.Exp(-Follow * (float)Frame.Delta)));
        Vector2 before = origin;
        origin = held;
        calcCameraPos(MousePos());
        origin = before;
    }

    private void Drag()
    {
        if (Input.Pressed)
        {
            isHolding = !Interface.IsPointerOver && !Interface.Selected.Exists();
            origin = MousePos();
        }
        else if (Input.Held && Input.IsDrag)
        {
            isDragged = true;
            if (isHolding)
            {
                calcCameraPos(MousePos());
            }
        }
    }
}
