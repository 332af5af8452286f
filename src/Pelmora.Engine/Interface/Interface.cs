namespace Pelmora.Engine;

/// <summary>
/// Hands taps, hover, wheel and typing to the interface elements. A tap goes to the front-most element that takes taps, and from
/// there up to the nearest one with a handler. Pressing a control selects it, pressing anything else clears the selection; a
/// destroyed control stays selected until the frame ends (or the press, if it lasts longer), so the tap that closes a window never
/// reaches the world behind it. The second half of a double click reaches neither that nor another layer than the first half did.
/// </summary>
public static class Interface
{
    private const double DoubleClickSeconds = 0.4;

    private static List<HoverArea> hovered = [];
    private static List<HoverArea> hoveredBefore = [];

    // The control that the pointer is over, and the one that it went down on.
    private static Control? hot;
    private static Control? held;

    // The control that was destroyed by its own click, or the thing of the world that has answered one, until the pointer moves on or is
    // pressed again.
    private static SceneObject? answered;
    private static Vector2 answeredAt;

    private static int clicks;
    private static double lastPress = double.NegativeInfinity;
    private static Vector2 lastPlace;

    // Null is the world. What is selected may lie on another one by now, such as the field of a chat that has opened.
    private static Canvas? lastLayer;

    /// <summary>The control that was pressed last; world taps are ignored while there is one.</summary>
    public static SceneObject? Selected { get; private set; }

    /// <summary>The front-most element under the pointer that takes taps, or null over the world.</summary>
    public static SceneObject? UnderPointer { get; private set; }

    public static bool IsPointerOver => UnderPointer is not null;

    /// <summary>The pointer hasn't moved since its click may have changed what lies there, so it doesn't hover over what has appeared.</summary>
    public static bool IsPointerLeftBehind => answered is not null;

    public static void Select(SceneObject? control) => Selected = control;

    /// <summary>A thing of the world has answered the click, which may have changed what lies there: a second one at once is its, too.</summary>
    public static void Answer(SceneObject thing) => (answered, answeredAt) = (thing, Input.Pointer);

    /// <summary>Would a tap on this point of the screen go to the interface?</summary>
    public static bool Covers(Vector2 screen) => HitTest.At(screen) is not null;

    /// <summary>Would it go to this layer if nothing lay in front of that?</summary>
    public static bool Covers(Vector2 screen, Canvas layer) => HitTest.In(layer, screen) is not null;

    /// <summary>All elements under a point of the screen that take taps, the front-most first.</summary>
    public static IReadOnlyList<SceneObject> At(Vector2 screen)
    {
        var all = new List<SceneObject>();
        HitTest.At(screen, all);
        return all;
    }

    internal static void Process()
    {
        Input.Begin();
        Canvas.FollowScreen();
        UnderPointer = Input.IsInside ? HitTest.At(Input.Pointer) : null;
        Control? over = ControlAbove(UnderPointer);
        if (answered is not null && Vector2.Distance(answeredAt, Input.Pointer) >= Input.DragDistance)
        {
            answered = null;
        }

        if (Input.Pressed)
        {
            Press(over);
        }

        if (held is not null)
        {
            Hold(over);
        }

        if (Input.Wheel != 0)
        {
            Turn(over);
        }

        bool types = Input.Typed.Length > 0 || Input.Strokes.Count > 0;
        if (types && Selected.Alive()?.Get<Control>() is { IsActive: true, Interactable: true } field)
        {
            Tell(field, static control => control.Typing());
        }

        ShowPointer(over);
        Hover();
    }

    internal static void EndFrame()
    {
        if (Selected is not null && !Input.Held && !(Selected.IsAlive && Selected.IsActive))
        {
            (answered, answeredAt) = (Input.Released ? Selected : null, Input.Pointer);
            Selected = null;
        }
    }

    internal static void Reset()
    {
        Selected = null;
        UnderPointer = null;
        answered = null;
        hot = null;
        held = null;
        clicks = 0;
        lastPress = double.NegativeInfinity;
        lastLayer = null;
        hovered.Clear();
        Input.Reset();
    }

    private static void Press(Control? over)
    {
        bool again = Frame.RealTime - lastPress < DoubleClickSeconds && Vector2.Distance(lastPlace, Input.Pointer) < Input.DragDistance;
        SceneObject? first = again ? Selected ?? answered : null;
        if (first is null)
        {
            lastLayer = over?.Object.Canvas;
        }
        else if (over?.Object.Canvas != lastLayer)
        {
            over = null;
        }

        clicks = again && over is not null && Selected == over.Object ? clicks + 1 : 1;
        lastPress = Frame.RealTime;
        lastPlace = Input.Pointer;
        Selected = over?.Object ?? first;
        answered = null;
        held = over;
        if (over is { Interactable: true })
        {
            over.Pressed.Raise();
            Tell(over, static control => control.PointerDown(Place(control), clicks));
        }
    }

    private static void Hold(Control? over)
    {
        if (held is { IsActive: true, Interactable: true })
        {
            if (Input.IsDrag)
            {
                Tell(held, static control => control.PointerDragged(Place(control)));
            }

            if (Input.Released)
            {
                bool inside = held == over;
                Tell(held, inside ? static control => control.PointerUp(true) : static control => control.PointerUp(false));
            }
        }

        if (!Input.Held)
        {
            held = null;
        }
    }

    private static void Turn(Control? over)
    {
        for (Control? control = over; control is not null; control = ControlAbove(control.Object.Parent))
        {
            bool taken = false;
            Tell(control, c => taken = c.WheelTurned(Input.Wheel));
            if (taken)
            {
                Input.Wheel = 0;
                return;
            }
        }
    }

    private static void ShowPointer(Control? over)
    {
        // While something is held, nothing else answers to the pointer.
        Control? now = held is null || held == over ? over : null;
        if (hot is not null && hot != now)
        {
            hot.ShowPointer(over: false, held: false);
        }

        hot = now;
        hot?.ShowPointer(over: true, held: held is not null);
    }

    private static void Hover()
    {
        (hovered, hoveredBefore) = (hoveredBefore, hovered);
        hovered.Clear();
        for (SceneObject? at = UnderPointer.Alive(); at is not null; at = at.Parent)
        {
            if (at.Get<HoverArea>() is { IsActive: true } area)
            {
                hovered.Add(area);
            }
        }

        foreach (HoverArea area in hoveredBefore)
        {
            if (!hovered.Contains(area))
            {
                area.IsOver = false;
                area.Left.Raise();
            }
        }

        foreach (HoverArea area in hovered)
        {
            if (!area.IsOver)
            {
                area.IsOver = true;
                area.Entered.Raise();
            }
        }
    }

    private static Control? ControlAbove(SceneObject? thing)
    {
        for (SceneObject? at = thing; at is not null; at = at.Parent)
        {
            if (at.Get<Control>() is { Enabled: true } control)
            {
                return control;
            }
        }

        return null;
    }

    private static Vector2 Place(Control control) =>
        control.Object.Canvas is { } canvas ? control.Object.FromWorld(canvas.FromScreen(Input.Pointer)) : default;

    private static void Tell(Control control, Action<Control> what)
    {
        try
        {
            what(control);
        }
        catch (Exception error)
        {
            Log.Error(control.ToString(), error);
        }
    }
}
