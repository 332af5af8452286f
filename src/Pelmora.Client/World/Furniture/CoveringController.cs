namespace Pelmora.Client;

/// <summary>
/// One piece of wall covering or floor. Whoever loads it sets picture and order on the object's own renderer; from the first frame on
/// a shifted child shows them, and changes go through the properties here.
/// </summary>
public abstract class CoveringController(string alignName) : Component
{
    private SpriteRenderer own = null!;
    private SpriteRenderer shown = null!;

    public Sprite? sprite
    {
        get => shown.Sprite;
        set => shown.Sprite = value;
    }

    public int sortingOrder
    {
        get => shown.Order;
        set => shown.Order = value;
    }

    public Color color
    {
        get => shown.Color;
        set => shown.Color = value;
    }

    /// <summary>It is only held against the wall, or over the floor. What shines through has to lie where the picture is.</summary>
    public void ShowInHand()
    {
        Started();
        Glimpse.Of(shown, isInHand: true);
    }

    protected override void Created()
    {
        own = Object.Get<SpriteRenderer>() ?? Object.Add<SpriteRenderer>();
        shown = new SceneObject(alignName, Object) { LocalPosition = FurnitureController.Alignment }.Add<SpriteRenderer>();

        // Nothing is seen before it has its layer.
        shown.Color = Color.Clear;
    }

    protected override void Started()
    {
        if (own.Sprite is { } given)
        {
            shown.Sprite = given;
            own.Sprite = null;
        }

        shown.Order = own.Order;
        shown.SortingLayer = own.SortingLayer;
        shown.Color = own.Color;
    }
}

public sealed class WallController() : CoveringController("wallAlign");

public sealed class FloorController() : CoveringController("floorAlign");
