namespace Pelmora.Client;

/// <summary>
/// The player's clicks into the world. Furniture and people of the game act on each one; another player's avatar shows its name first,
/// then its menu, then closes everything. A click on the floor is a walk.
/// </summary>
internal sealed class WorldClicks(ActionsManager manager, IsoEngine isoEngine, Moving moving, ActionMenus menus, SkillWait skillWait)
{
    /// <summary>On this count the menu opens, or the thing acts.</summary>
    private const int Acting = 2;

    private readonly MenuChoices choices = new(manager, menus);
    private SceneObject? mouseOldOverObject;
    private int clickCounterMobile;

    /// <summary>The click closed a window, or hit a part of one.</summary>
    public static bool IsMeantForInterface => Interface.Selected is not null || Interface.IsPointerOver || GUIManager.IsChatting;

    /// <summary>The whole thing under the pointer: a part of an avatar leads to the avatar, a part of a sofa to the sofa.</summary>
    public static SceneObject? Tapped()
    {
        if (HitAt(GameManager.instance.mainCamera.ToWorld(Input.Pointer)) is not { Object: var thing })
        {
            return null;
        }

        for (SceneObject? around = thing.Parent; around is not null && thing.Tag.Length > 0; around = around.Parent)
        {
            thing = around.Tag == thing.Tag ? around : thing;
        }

        return thing;
    }

    /// <summary>
    /// What a click at this place of the world is meant for. Around the pictures of furniture there is much air: through it one points at
    /// the chair behind the plant, or at the floor beside the table.
    /// </summary>
    public static Collider? HitAt(Vector2 place)
    {
        Collider? seen = null;
        Collider? usable = null;
        foreach (Collider hit in Picking.At(place))
        {
            if (hit.Object.GetInParents<RingMenu>() is not null)
            {
                // An icon of an open ring counts, even if the arrow over a quest's giver bobs in front of it.
                return hit;
            }

            if (seen is not null)
            {
                continue;
            }

            if (PieceOf(hit) is not { } piece || piece.IsSeenAt(place))
            {
                seen = hit;
            }
            else if (Whereabouts.Type != "room" || FurnitureKind.Of(piece.isoTag).Stand is not null)
            {
                usable ??= hit;
            }
        }

        return seen ?? usable;
    }

    /// <summary>Looks for a click in each frame.</summary>
    public void Update()
    {
        if (Input.Released && RoomManager.instance is not { inEditor: true } && !IsMeantForInterface
            && GameManager.instance.MoveCamera is { isDragged: false })
        {
            Tap(Tapped());
        }
    }

    /// <summary>A tap on something, or on the floor.</summary>
    public void Tap(SceneObject? tapped)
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
                Interface.Answer(tapped);
                break;
            case 1:
                menus.Close();
                ShowEmergingObject(tapped);
                break;
            default:
                menus.Close();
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

    private static FurnitureController? PieceOf(Collider hit) =>
        hit.Object.Tag == "Furniture" ? hit.Object.GetInParents<FurnitureController>() : null;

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
            bool isForeignPet = tapped.Tag == "Pet"
                && tapped.Name != LocationDataManager.PetID(tapped.Get<AnthroPet>()?.petIndex ?? "", GameManager.user_id);
            clickCounterMobile = isForeignPet ? 1 : Acting;
        }
    }

    /// <summary>A tap on the floor: the avatar goes there, its pets go along, and everybody present is told.</summary>
    private void WalkTo(Vector2 screen)
    {
        string own = GameManager.user_id;
        if (PeopleActions.IsAtMascot)
        {
            manager.Say("GuestOfLumko");
            return;
        }

        if (manager.inAction(own) || isoEngine.getIsoObject(own) is not { } avatar)
        {
            return;
        }

        manager.cancelAction(own);
        Vector3 point = isoEngine.PointAt(screen);
        if (moving.moveToPoint(own, point.X, point.Y) is not { } route)
        {
            return;
        }

        if (route.Count == 0)
        {
            manager.Say("PlayerCantFindPath");
            return;
        }

        if (Whereabouts.Type != "job")
        {
            var goal = new GridPoint((int)point.X, (int)point.Y);
            int facing = moving.FacingAtEnd(avatar, route);
            manager.movePets(goal.X, goal.Y, facing);
            WalkMessages.Walk(goal, route, facing);
        }
    }

    /// <summary>Opens the menu of what was tapped, or does what it is there for. Both its tag and its name may mean something.</summary>
    private void ClickInteractionElements(SceneObject tapped)
    {
        switch (tapped.Tag)
        {
            case "Player":
                ToggleMenu(tapped);
                break;
            case "NPCQuest":
                DialogsManager.instance?.ShowDialog(tapped.Name);
                break;
            case "Lumko":
                menus.Open(tapped, manager.showLumkoMenu);
                break;
            case "EventQuestNPC" when State.Find("EventQuests")?.Has("19") == true:
                NPCDialogManager.instance?.showDialog(0, "MerchantLunar");
                QuestEvents.Report("talkMerchantLunarAction");
                break;
            case "Pet":
                menus.OpenPet(tapped);
                break;
            case "SkillTimer" when skillWait.IsForSale:
                SkillWait.Buy();
                break;
            case "Furniture" or "SkillTimer":
                menus.Close();
                Vector3 point = isoEngine.PointAt(Input.Pointer);
                manager.setActionOnFurniture(GameManager.user_id, tapped.Name, point.X, point.Y);
                break;
            case "Booth" when Whereabouts.IsOwnHome:
                GUIManager.Open("ZooManagement");
                break;
            case "Mailbox" when Whereabouts.IsOwnHome:
                GUIManager.Open("Mailbox");
                break;
            case "UserMenu":
                choices.Own(tapped.Name);
                break;
            case "GuestMenu":
                choices.Guest(tapped.Name);
                break;
            case "PetMenu":
                choices.Pet(tapped.Name);
                break;
        }

        switch (tapped.Name)
        {
            case "ToyMachineGold":
                GUIManager.addWindow<ToyMachine>().mode = "G";
                break;
            case "ToyMachineDiamonds":
                GUIManager.addWindow<ToyMachine>().mode = "D";
                break;
            case "MatchThreeNPC":
                menus.Open(tapped, manager.ShowMatchThreeBotMenu);
                break;
            default:
                OpenShop(tapped);
                break;
        }
    }

    /// <summary>Shows the name of another player or pet that was tapped once.</summary>
    private static void ShowEmergingObject(SceneObject? tapped) => ShowName(tapped, true);

    private void HideEmergingObject() => ShowName(mouseOldOverObject.Alive(), false);

    private static void ShowName(SceneObject? thing, bool show)
    {
        if (thing?.Get<AnthroPet>() is { } pet && (!show || thing.Tag == "Pet"))
        {
            pet.showPetName(show);
        }
        else if (thing?.Get<Player>() is { } avatar && (!show || (thing.Tag == "Player" && thing.Name != GameManager.user_id)))
        {
            avatar.showPlayerName(show);
        }
    }

    private static void OpenShop(SceneObject keeper)
    {
        string? window = keeper.Name switch
        {
            "FindTwoNPC" => "FindTwoGame",
            "WitchMarket" => "PotionsShop",
            "FisherNPC" => "FishingShop",
            _ when keeper.Tag != "NPCShop" => null,
            "AquaParkNPC" => "AquaParkShop",
            "EventSellerNPC" or "EventExchangeNPC2" => "EventUniversalShop",
            "Witch1" => "HalloweenExchange",
            "Witch2" => "HalloweenShop",
            "EventExchangeNPC1" => "EventUniversalExchangeValute",
            _ => null,
        };
        if (window is not null)
        {
            GUIManager.Open(window);
        }
    }

    /// <summary>A tap on an avatar opens its menu, or closes the one that is open.</summary>
    private void ToggleMenu(SceneObject avatar)
    {
        if (menus.IsOpen)
        {
            menus.Close();
        }
        else if (avatar.Name == GameManager.user_id)
        {
            menus.Open(avatar, manager.showMenu);
        }
        else
        {
            menus.Open(avatar, () => manager.showGuestMenu(avatar.Name));
        }
    }
}
