namespace Pelmora.Client;

/// <summary>What a tap on somebody or something does, by its tag and name.</summary>
public sealed partial class ActionsManager
{
    /// <summary>Opens the menu of what was tapped, or does what it is there for. The tests don't exclude each other.</summary>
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
                OpenMenu(tapped, showLumkoMenu);
                break;
            case "EventQuestNPC" when State.Find("EventQuests")?.Has("19") == true:
                NPCDialogManager.instance?.showDialog(0, "MerchantLunar");
                QuestEvents.Report("talkMerchantLunarAction");
                break;
            case "Pet":
                OpenPetMenu(tapped);
                break;
            case "Furniture":
                Vector3 point = isoEngine.PointAt(Input.Pointer);
                setActionOnFurniture(GameManager.user_id, tapped.Name, point.X, point.Y);
                break;
            case "SkillTimer":
                BuySkillTime();
                break;
            case "Booth" when Whereabouts.IsOwnHome:
                GUIManager.Open("ZooManagement");
                break;
            case "Mailbox" when Whereabouts.IsOwnHome:
                GUIManager.Open("Mailbox");
                break;
            case "UserMenu":
                ChooseOwn(tapped.Name);
                break;
            case "GuestMenu":
                ChooseGuest(tapped.Name);
                break;
            case "PetMenu":
                ChoosePet(tapped.Name);
                break;
        }

        switch (tapped.Name)
        {
            case "FindTwoNPC":
                GUIManager.Open("FindTwoGame");
                break;
            case "WitchMarket":
                GUIManager.Open("PotionsShop");
                break;
            case "FisherNPC":
                GUIManager.Open("FishingShop");
                break;
            case "ToyMachineGold":
                GUIManager.addWindow<ToyMachine>().mode = "G";
                break;
            case "ToyMachineDiamonds":
                GUIManager.addWindow<ToyMachine>().mode = "D";
                break;
            case "MatchThreeNPC":
                OpenMenu(tapped, ShowMatchThreeBotMenu);
                break;
            case var name when tapped.Tag == "NPCShop":
                OpenShop(name);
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

    private static void OpenShop(string keeper)
    {
        string? window = keeper switch
        {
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
        if (isClickedToShowMenu)
        {
            HideInteractionElements();
        }
        else if (avatar.Name == GameManager.user_id)
        {
            OpenMenu(avatar, showMenu);
            clickedPlayerID = "";
        }
        else
        {
            OpenMenu(avatar, () => showGuestMenu(avatar.Name));
        }
    }

    private void OpenMenu(SceneObject person, Action show)
    {
        clickedPet = null;
        clickedPlayer = person;
        clickedPlayerID = person.Name;
        menuIndex = 1;
        show();
        isClickedToShowMenu = true;
    }

    private void OpenPetMenu(SceneObject pet)
    {
        clickedPlayer = null;
        clickedPet = pet;
        clickedPetIndex = pet.Get<AnthroPet>()?.petIndex ?? "";
        clickedPetID = pet.Name;
        menuIndex = 1;
        if (pet.Name == LocationDataManager.PetID(clickedPetIndex, GameManager.user_id))
        {
            showPetMenu();
        }
        else
        {
            showGuestPetMenu();
        }

        isClickedToShowMenu = true;
    }

    private void ChooseOwn(string icon)
    {
        if (icon == RingMenu.NextIcon)
        {
            menuIndex++;
            showMenu();
            return;
        }

        setActionOnPlayer(GameManager.user_id, icon);
        HideInteractionElements();
    }

    private void ChoosePet(string icon)
    {
        if (icon == "training")
        {
            menuIndex++;
            showPetMenu();
            return;
        }

        if (clickedPet.Alive() is { } pet && !inAction(pet.Name))
        {
            setActionOnPet(GameManager.user_id, pet.Name, clickedPetIndex, icon);
        }

        HideInteractionElements();
    }

    private void ChooseGuest(string icon)
    {
        switch (icon)
        {
            case RingMenu.NextIcon:
                menuIndex++;
                showGuestMenu("");
                return;
            case "pumpkin":
                ShowPumpkinMenu();
                return;
        }

        if (clickedPlayer.Alive() is { } target)
        {
            DoWith(target.Name, icon);
        }

        HideInteractionElements();
    }

    private void DoWith(string target, string icon)
    {
        switch (icon)
        {
            case "PumpkinCat" or "PumpkinAngry" or "PumpkinScared":
                SocketMultiplayer.SendHere("applyEffectOnUser", ("newEffectName", icon), ("user_id", target));
                break;
            case "engagement":
                Propose(target);
                break;
            case "wedding":
                AskToMarry(target, "wedding");
                Notices.ShowText(Shared.Literal("Предложение было отправлено"));
                break;
            case "exchange":
                TradeOffers.Make(target);
                break;
            case "addFriend":
                if (!Friend.Is(target))
                {
                    SocketMultiplayer.Send("addFriendRequest", ("userID", target));
                }

                break;
            case "inGuest":
                Places.GoToRoom(target);
                break;
            case "visitCard":
                GUIManager.addWindow<VisitCard>().userID = target;

                break;
            case "trainingMatchThree":
                PlayAgainstBot(isLearning: true);
                break;
            case "botMatchThree":
                if (HasAttempts())
                {
                    PlayAgainstBot(isLearning: false);
                }

                break;
            case "gameMatchThree":
                if (HasAttempts())
                {
                    SocketMultiplayer.Send("requestMatchThreeGame", ("userID", target));
                }

                break;
            default:
                if (!inAction(target))
                {
                    setActionOnOtherPlayer(GameManager.user_id, target, icon);
                }

                break;
        }
    }

    private static void AskToMarry(string target, string mode) => SocketMultiplayer.Send("requestEngagementWedding",
        ("userID", target), ("mode", mode), ("gender", Me.Gender), ("nickname", Me.Nickname));

    private static void Propose(string target)
    {
        Json? couple = Presence.Find("wedding", target);
        if (Presence.Data is not null && couple is not { Count: > 0 } && Friend.IsClosest(target))
        {
            AskToMarry(target, "engagement");
            Notices.Show("The proposal was sent");
        }
        else if (couple is { Count: > 0 } && couple[0].Text != GameManager.user_id)
        {
            Notices.Show("This player is already in a relationship");
        }
        else if (!Friend.IsClosest(target))
        {
            Notices.Show("Need to raise relationships to level: Friends forever");
        }
    }

    /// <summary>May the player play the duel now? If not, they are told when.</summary>
    private static bool HasAttempts()
    {
        int wait = (State.Find("matchThree")?.IntOf("time") ?? 0) - GameManager.instance.m_time;
        if (wait > 0)
        {
            Duels.ShowNextAttempt(wait);
        }

        return wait <= 0;
    }

    private static void PlayAgainstBot(bool isLearning)
    {
        GUIManager.addWindow<MatchThreeGame>().isLearning = isLearning;
        MatchThreeGame.enemyIsReady = true;
        MatchThreeGame.enemyID = MatchThreeVars.bot;
        MatchThreeGame.turn = MatchThreeVars.player;
    }
}
