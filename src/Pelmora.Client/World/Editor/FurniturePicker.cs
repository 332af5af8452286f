namespace Pelmora.Client;

/// <summary>The owner's empty hand: opens the menu of the piece of furniture on which the pointer rests, and presses its buttons.</summary>
internal sealed class FurniturePicker(IsoEngine engine)
{
    private const float SecondsBetweenHovers = 0.15f;
    private const double SecondsOfDoubleClick = 0.5;

    private FurnitureController? furnitureMenuScript;
    private (FurnitureController? Piece, Vector2 Pointer) putDown;
    private FurnitureButton? buttonUnderPointer;
    private float mouseOverInterval;
    private double lastTapAt = double.NegativeInfinity;
    private (double Time, Vector2 Pointer) lastPress = (double.NegativeInfinity, default);

    /// <summary>A tap now would be the second half of the double click that has taken something up.</summary>
    public bool HasJustPressed =>
        Frame.Time - lastPress.Time < SecondsOfDoubleClick && Vector2.Distance(lastPress.Pointer, Input.Pointer) < Input.DragDistance;

    /// <summary>A door goes into its wall, away from the pointer. Still it is the piece that is meant, until the pointer moves on.</summary>
    public void HasPutDown(FurnitureController? piece) => putDown = (piece, Input.Pointer);

    /// <summary>Looks under the pointer. A tap that puts something down counts as the first of a double click, too.</summary>
    /// <returns>The tap has met nothing but walls and floor.</returns>
    public bool Step(bool isTap, bool isCarrying)
    {
        bool isSecondClick = Frame.Time - lastTapAt < SecondsOfDoubleClick;
        lastTapAt = isTap ? Frame.Time : lastTapAt;
        if (isCarrying || (isTap && Press(isSecondClick)))
        {
            return false;
        }

        mouseOverInterval += Input.Held ? 0 : (float)Frame.Delta;
        if (isTap || mouseOverInterval >= SecondsBetweenHovers)
        {
            mouseOverInterval = 0;
            Hover();
        }

        return isTap && !furnitureMenuScript.Exists();
    }

    /// <summary>Presses the button under the pointer, if there is one.</summary>
    private bool Press(bool isSecondClick)
    {
        foreach (Collider hit in Picking.At(GameManager.instance.mainCamera.ToWorld(Input.Pointer)))
        {
            if (hit.Object.Get<FurnitureButton>() is { } button)
            {
                if (hit.Object.GetInParents<FurnitureMenu>() is { IsSeen: true } menu
                    && (button is not DeleteFurniture || (menu.IsAimedAt && !isSecondClick)))
                {
                    lastPress = (Frame.Time, Input.Pointer);
                    button.invoke();
                }

                return true;
            }
        }

        return false;
    }

    /// <summary>Shows the menu of the piece on which the pointer rests, and of no other.</summary>
    private void Hover()
    {
        FurnitureController? under = null;
        FurnitureButton? button = null;
        if (!Interface.IsPointerOver && !Interface.IsPointerLeftBehind)
        {
            Vector2 place = GameManager.instance.mainCamera.ToWorld(Input.Pointer);
            foreach (Collider hit in Picking.At(place))
            {
                button = hit.Object.Get<FurnitureButton>();
                if (button is not null)
                {
                    break;
                }

                // A piece that is really seen there goes before one that only has air there.
                if (hit.Object.Tag == "Furniture" && hit.Object.GetInParents<FurnitureController>() is { } piece)
                {
                    bool isSeen = piece.IsSeenAt(place);
                    under = isSeen ? piece : under ?? piece;
                    if (isSeen)
                    {
                        break;
                    }
                }
            }
        }

        Explain(button);
        if (button is not null)
        {
            return;
        }

        if (putDown.Piece.Exists() && Vector2.Distance(putDown.Pointer, Input.Pointer) < Input.DragDistance)
        {
            under = putDown.Piece;
        }
        else
        {
            putDown = default;
        }

        if (under != furnitureMenuScript.Alive() || under is null)
        {
            engine.hideAllFurnitureMenu();
        }

        furnitureMenuScript = under;
        under?.showFurnitureMenu(true);
    }

    /// <summary>A bin usually throws things away; this one doesn't.</summary>
    private void Explain(FurnitureButton? button)
    {
        if (button == buttonUnderPointer)
        {
            return;
        }

        buttonUnderPointer = button;
        PlacingHint.Hide();
        if (button is DeleteFurniture)
        {
            PlacingHint.Show("FurnitureDeleteDesc");
        }
    }
}
