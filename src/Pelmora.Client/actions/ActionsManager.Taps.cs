namespace Pelmora.Client;

/// <summary>
/// Taps into the world. Furniture and people of the game act on each tap; another player's avatar shows its name first, then its
/// menu, then closes everything.
/// </summary>
public sealed partial class ActionsManager
{
    /// <summary>The menu or the action is due.</summary>
    private const int Acting = 2;

    private SceneObject? mouseOldOverObject;
    private int clickCounterMobile;

    private static bool RoomIsEdited => RoomManager.instance is { inEditor: true };

    /// <summary>The tap closed a window, or hit a part of one.</summary>
    internal static bool IsMeantForInterface => Interface.Selected is not null || Interface.IsPointerOver || GUIManager.IsChatting;

    /// <summary>A tap on something, or on the floor.</summary>
    internal void Tap(SceneObject? tapped)
    {
        CountTap(tapped);
        HideEmergingObject();
        switch (clickCounterMobile)
        {
            case Acting:
                if (tapped!.Tag is not ("Pet" or "Player"))
                {
                    clickCounterMobile = 0;
                }

                ClickInteractionElements(tapped);
                break;
            case 1:
                HideInteractionElements();
                ShowEmergingObject(tapped);
                break;
            default:
                HideInteractionElements();
                clickCounterMobile = 0;
                break;
        }

        mouseOldOverObject = tapped;
        if (tapped is null)
        {
            clickCounterMobile = 0;
            WalkTo(Input.Pointer);
        }
    }

    /// <summary>The whole thing that was hit: a part of an avatar leads to the avatar, a part of a sofa to the sofa.</summary>
    internal static SceneObject? Tapped()
    {
        IReadOnlyList<Collider> hits = Picking.At(GameManager.instance.mainCamera.ToWorld(Input.Pointer));
        if (hits.Count == 0)
        {
            return null;
        }

        // The arrow over somebody bobs in front of the icons that open around them.
        SceneObject thing = (hits.FirstOrDefault(static hit => hit.Object.GetInParents<RingMenu>() is not null) ?? hits[0]).Object;
        for (SceneObject? around = thing.Parent; around is not null && thing.Tag.Length > 0; around = around.Parent)
        {
            thing = around.Tag == thing.Tag ? around : thing;
        }

        return thing;
    }

    private void CountTap(SceneObject? tapped)
    {
        clickCounterMobile++;
        if (tapped is null)
        {
            clickCounterMobile = 0;
        }

        if (mouseOldOverObject is not null && mouseOldOverObject != tapped)
        {
            clickCounterMobile = 1;
        }

        if (tapped is not null && clickCounterMobile != Acting && (tapped.Tag != "Player" || tapped.Name == GameManager.user_id))
        {
            bool isForeignPet = tapped.Tag == "Pet" &&
                tapped.Name != LocationDataManager.PetID(tapped.Get<AnthroPet>()?.petIndex ?? "", GameManager.user_id);
            clickCounterMobile = isForeignPet ? 1 : Acting;
        }
    }

    /// <summary>A tap on the floor: the avatar goes there, its pets go along, and everybody present is told.</summary>
    private void WalkTo(Vector2 screen)
    {
        string own = GameManager.user_id;
        if (PeopleActions.IsAtMascot || inAction(own) || isoEngine.getIsoObject(own) is not { } avatar)
        {
            return;
        }

        cancelAction(own, false);
        Vector3 point = isoEngine.PointAt(screen);
        if (moving.moveToPoint(own, point.X, point.Y) is not { } route)
        {
            return;
        }

        if (route.Count == 0)
        {
            actions.Say("PlayerCantFindPath");
            return;
        }

        if (Whereabouts.Type != "job")
        {
            int orientation = moving.FacingAtEnd(avatar, route);
            movePets(point.X, point.Y, orientation);
            WalkMessages.Walk(new GridPoint((int)point.X, (int)point.Y), route, orientation);
        }
    }
}
