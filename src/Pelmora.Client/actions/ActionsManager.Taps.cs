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
        if (IsAtMascot || inAction(own) || isoEngine.getIsoObject(own) is not { } avatar)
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
            Say("PlayerCantFindPath");
            return;
        }

        if (Whereabouts.Type != "job")
        {
            int orientation = FacingAtEnd(avatar, route);
            movePets(point.X, point.Y, orientation);
            TellWalk(new GridPoint((int)point.X, (int)point.Y), route, orientation);
        }
    }

    private static void TellWalk(GridPoint goal, List<GridPoint> route, int orientation)
    {
        Json message = Whereabouts.Stamp(new Json { { "command", "moving" }, { "x", goal.X }, { "y", goal.Y }, { "path", PathText(route) } });
        message["orientation"] = orientation;
        SocketMultiplayer.SendJson(message);
        RememberPosition(goal.X, goal.Y, orientation);
    }

    private static void RememberPosition(int x, int y, int orientation)
    {
        if (Presence.Find("position") is { } positions)
        {
            positions[GameManager.user_id] = new Json { { "x", x }, { "y", y }, { "orientation", orientation } };
        }
    }

    /// <summary>
    /// Tells the server where the player stands, or will in a moment, when that isn't where their last walk led: who sees them later
    /// shall find them there.
    /// </summary>
    private static void TellPosition(GridPoint cell, int orientation)
    {
        if (Whereabouts.Type == "job" || Presence.Find("position", GameManager.user_id) is not { } told
            || (told.IntOf("x"), told.IntOf("y")) == (cell.X, cell.Y))
        {
            return;
        }

        SocketMultiplayer.Send("setPosition", ("x", cell.X), ("y", cell.Y), ("orientation", orientation));
        RememberPosition(cell.X, cell.Y, orientation);
    }

    /// <summary>A way as it travels: cells by number.</summary>
    private static string PathText(List<GridPoint> route)
    {
        Json path = Json.Object();
        for (int i = 0; i < route.Count; i++)
        {
            path[$"{i}"] = Json.Array([route[i].X, route[i].Y]);
        }

        return path.Write();
    }

    /// <summary>Which way somebody will look after a walk: the last step to a side decides.</summary>
    private int FacingAtEnd(SceneObject walker, List<GridPoint> route)
    {
        int facing = walker.LocalScale.X < 0 ? -1 : 1;
        if (route is [var only])
        {
            return isoEngine.pointToPixelsWorldUnits(new Vector3(only.X, only.Y, 0)).X < walker.Position.X ? -1 : facing;
        }

        for (int i = route.Count - 1; i > 0; i--)
        {
            int aside = route[i].X - route[i].Y - (route[i - 1].X - route[i - 1].Y);
            if (aside != 0)
            {
                return Math.Sign(aside);
            }
        }

        return facing;
    }
}
