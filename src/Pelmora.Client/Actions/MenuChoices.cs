namespace Pelmora.Client;

/// <summary>What a tap on an icon of a ring of actions does.</summary>
internal sealed class MenuChoices(ActionsManager manager, ActionMenus menus)
{
    /// <summary>An icon of the own avatar's ring.</summary>
    public void Own(string icon)
    {
        if (icon == RingMenu.NextIcon)
        {
            menus.TurnPage(manager.showMenu);
            return;
        }

        manager.setActionOnPlayer(GameManager.user_id, icon);
        menus.Close();
    }

    /// <summary>An icon of a pet's ring.</summary>
    public void Pet(string icon)
    {
        if (icon == "training")
        {
            menus.TurnPage(manager.showPetMenu);
            return;
        }

        if (menus.Tapped.Alive() is { } pet && !manager.inAction(pet.Name))
        {
            manager.setActionOnPet(GameManager.user_id, pet.Name, menus.PetIndex, icon);
        }

        menus.Close();
    }

    /// <summary>An icon of another person's ring.</summary>
    public void Guest(string icon)
    {
        switch (icon)
        {
            case RingMenu.NextIcon:
                menus.TurnPage(() => manager.showGuestMenu(""));
                return;
            case "pumpkin":
                manager.ShowPumpkinMenu();
                return;
        }

        if (menus.Tapped.Alive() is { } target)
        {
            DoWith(target.Name, icon);
        }

        menus.Close();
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
                AskToMarry(target, "wedding", "Предложение было отправлено");
                break;
            case "exchange":
                TradeOffers.Make(target);
                break;
            case "addFriend":
                Friend.Ask(target);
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
                // Where the game was played counts, and nobody knows that without a connection.
                if (HasAttempts() && SocketMultiplayer.IsThereOrTells())
                {
                    PlayAgainstBot(isLearning: false);
                }

                break;
            case "gameMatchThree":
                if (HasAttempts())
                {
                    SocketMultiplayer.AskPlayer("requestMatchThreeGame", "duelRequest", ("userID", target));
                }

                break;
            default:
                if (!manager.inAction(target))
                {
                    manager.setActionOnOtherPlayer(GameManager.user_id, target, icon);
                }

                break;
        }
    }

    private static void AskToMarry(string target, string mode, string notice) => SocketMultiplayer.AskPlayer(
        "requestEngagementWedding", notice, ("userID", target), ("mode", mode), ("gender", Me.Gender), ("nickname", Me.Nickname));

    private static void Propose(string target)
    {
        Partner? partner = Partner.Of(target);
        if (Presence.Data is not null && partner is null && Friend.IsClosest(target))
        {
            AskToMarry(target, "engagement", "The proposal was sent");
        }
        else if (partner is not null && partner.ID != GameManager.user_id)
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
        long wait = (State.Find("matchThree")?.LongOf("time") ?? 0) - GameManager.instance.m_time;
        if (wait > 0)
        {
            Duels.ShowNextAttempt(wait);
        }

        return wait <= 0;
    }

    private static void PlayAgainstBot(bool isLearning) =>
        GUIManager.Open<MatchThreeGame>(game => (game.duel, game.isLearning) = (MatchThreeDuel.WithBot(), isLearning));
}
