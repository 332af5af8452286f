namespace Pelmora.Client;

/// <summary>
/// The three buttons over a piece of furniture while the room is being arranged. They are hit like things in the world; the plate behind
/// them isn't.
/// </summary>
public sealed class FurnitureMenu : Component
{
    /// <summary>Big enough to be hit at any zoom; the furniture itself is drawn at half its size.</summary>
    private const float Size = 2;

    private const float Pitch = 0.35f;

    /// <summary>The buttons begin where the picture ends, so that the pointer meets nothing else on its way.</summary>
    private const float Rise = 0.3f;

    private const double SecondsToSee = 0.25;

    private const double SecondsToChoose = 1;

    private double shownAt;
    private Vector2 shownUnder;

    /// <summary>Can it have been seen yet? A click that was on its way when the menu appeared isn't meant for it.</summary>
    public bool IsSeen => Frame.Time - shownAt >= SecondsToSee;

    /// <summary>The menu may open with its bin under the pointer: that counts only once the player has aimed, or had time to.</summary>
    public bool IsAimedAt => Input.Pointer != shownUnder || Frame.Time - shownAt >= SecondsToChoose;

    public SceneObject moveFurniture { get; private set; } = null!;

    public SceneObject rotateFurniture { get; private set; } = null!;

    public SceneObject deleteFurniture { get; private set; } = null!;

    public Signal moveEvent { get; } = new();

    public Signal rotateEvent { get; } = new();

    public Signal deleteEvent { get; } = new();

    /// <summary>Do the buttons reach out at both sides of a picture, over its neighbours?</summary>
    public static bool IsWiderThan(Sprite picture) => 3 * Pitch * Size > picture.Units.X;

    /// <summary>Hangs a hidden menu into the middle of a picture, or above it, where it covers neither thing nor neighbours.</summary>
    public static FurnitureMenu Create(SpriteRenderer picture, bool isAbove)
    {
        Sprite sprite = picture.Sprite!;
        Vector2 place = (new Vector2(0.5f, isAbove ? 1 : 0.5f) - sprite.Pivot) * sprite.Units;
        place.Y += isAbove ? Rise : 0;
        SceneObject plate = Part(picture.Object, "FurnitureMenu", "BkgColliderFurnitureMenu", new Vector3(place, 0), 0);
        plate.ActiveSelf = false;
        return plate.Add<FurnitureMenu>();
    }

    /// <summary>Shows or hides the menu. On mirrored furniture it still reads from left to right.</summary>
    public void Show(bool show)
    {
        if (show && !Object.ActiveSelf)
        {
            shownAt = Frame.Time;
            shownUnder = Input.Pointer;
            Object.LocalScale = new Vector2(Object.Parent!.WorldScale.X < 0 ? -Size : Size, Size);
        }

        Object.ActiveSelf = show;
    }

    public void moveHandler() => moveEvent.Raise();

    public void rotateHandler() => rotateEvent.Raise();

    public void deleteHandler() => deleteEvent.Raise();

    protected override void Created()
    {
        moveFurniture = Button<MoveFurniture>("FurnitureMove", -Pitch, moveHandler);
        rotateFurniture = Button<RotateFurniture>("FurnitureRotate", 0, rotateHandler);
        deleteFurniture = Button<DeleteFurniture>("FurnitureDelete", Pitch, deleteHandler);
    }

    private static SceneObject Part(SceneObject on, string picture, string tag, Vector3 at, int order)
    {
        var part = new SceneObject(picture, on) { Tag = tag, LocalPosition = at };
        SpriteRenderer shown = part.Add<SpriteRenderer>();
        shown.Sprite = BuiltInPictures.Get("Panels", picture + ".png");
        shown.SortingLayer = "UserMenu";
        shown.Order = order;
        return part;
    }

    private SceneObject Button<T>(string picture, float x, Action press)
        where T : FurnitureButton, new()
    {
        SceneObject button = Part(Object, picture, typeof(T).Name, new Vector3(x, 0, 0), 1);
        button.Add<BoxCollider>().Size = new Vector2(Pitch);
        button.Add<T>().Pressed.Add(press);
        return button;
    }
}

/// <summary>A button of the menu; its object's tag is the name of its class.</summary>
public abstract class FurnitureButton : Component
{
    public Signal Pressed { get; } = new();

    public void invoke() => Pressed.Raise();
}

public sealed class MoveFurniture : FurnitureButton;

public sealed class RotateFurniture : FurnitureButton;

public sealed class DeleteFurniture : FurnitureButton;
