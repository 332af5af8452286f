namespace Pelmora.Client;

/// <summary>
/// The connection for everything that other players see. After a loss the server no longer knows the player's place, so it stays closed
/// until the player reconnects or asks for a place.
/// </summary>
public sealed class SocketMultiplayer : ServerConnection<SocketMultiplayer>
{
    /// <summary>Whichever place is reached, no other one that was asked for will be.</summary>
    private const string Travel = "=successfullyConnectedToLocation=successfullyConnectedToRoom=successfullyConnectedToJob"
        + "=successfullyConnectedToLumkoHome=successfullyConnectedToEventLocation"
        + "/denyAccess/roomInEditMode/enterLocationPassword/locationNotExist/tooEarlyForWork";

    /// <summary>So begins every question for a place.</summary>
    private const string Journey = "connectTo";

    private Routine? reopening;

    /// <summary>Whatever lasts is done however late the connection comes back: the player has seen it done.</summary>
    internal override Fates Fates { get; } = new(
        passing: $"""
            connectToRoom{Travel} connectToLocation{Travel} connectToFreeLocation{Travel}
            connectToEventLocation{Travel} connectToLumkoHome{Travel} connectToJob{Travel}
            changeRoom getLocationsList=locationsList findFriendOnLocation=friendWasFound/friendNotFound kickFrom inEditModeRoom
            moving setPosition movingPet cancelAction actionOnFurniture actionOnOtherPlayer actionOnPlayer actionOnPet
            sendText sendSticker upRelationships setSnowed applyEffectOnUser
            updateRoomFurniture updateRoomFloor addBuyedPetInRoom updatePetNickname updatePlayerNickname updatePlayerLook updateGender
            updateVIP updateSubscriptions updateSubscriptionsSimple
            startExchange=?=acceptedExchange=denyExchange acceptedExchange denyExchange sendPreviewsForExchange setCheckBoxExchange
            requestMatchThreeGame=?=createMatchThreeGame=denyMatchThreeGame createMatchThreeGame denyMatchThreeGame readyMatchThreeGame
            sendMatchThreeGrid refreshMatchThreeGrid matchThreeScenario
            """,
        once: """
            addFriendRequest=?=friendWasAdded=denyAddFriend denyAddFriend
            requestEngagementWedding=?=successfullEngagement=successfullWedding=denyWedding denyWedding
            like giveValentineGift requestCons deleteEffect endMatchThree=endGameMatchThreeInfo
            cleaningPet=successfullyCleanedPet vetPet=successfullyVetPet
            """,
        repeated: """
            savePlayerLook:=successfullSavedLook/badSavedLook saveStatus:=successfulSavedStatus saveBkg: setDenyToInteractive:
            savePetLook:petIndex=newPetLook savePetsData savePetsStatus
            confirmAddFriend=friendWasAdded/offerFailed wedding=successfullEngagement=successfullWedding/offerFailed
            divorce=successfullDivorce refuseCons ban=successedBanned/deskRefused mute=successedMuted/deskRefused
            """,
        ordered: """
            useIt=successEffect/wrongEffect sendPackage=succesfullySendedPackage/packageRefused giveCons=?=consWereGiven/packageRefused
            beginExchange=successfullExchange/denyExchange createOwnLocation=successfullyCreatedOwnLocation/youHaveThisLocation
            """);

    /// <summary>It was lost, and the player is in no place since.</summary>
    internal bool IsLost { get; private set; }

    /// <summary>The player has asked for a place, and has no answer yet.</summary>
    internal bool IsTravelling => IsAwaited(Journey);

    protected override string Harmless => "getLocationsList";

    /// <summary>Sends a command to the others in the present place, by adding the place to it.</summary>
    public static void SendHere(string command, params ReadOnlySpan<(string Name, Json? Value)> members) =>
        SendJson(Whereabouts.Stamp(Message(command, members)));

    /// <summary>Asks for something that the others in the present place see.</summary>
    public static Request? AskHere(string command, params ReadOnlySpan<(string Name, Json? Value)> members) =>
        AskJson(Whereabouts.Stamp(Message(command, members)));

    /// <summary>Asks another player something, which they answer when they like.</summary>
    /// <param name="notice">Says that they are asked.</param>
    public static Request? AskPlayer(string command, string notice, params ReadOnlySpan<(string Name, Json? Value)> members)
    {
        if (!IsThereOrTells())
        {
            return null;
        }

        Notices.Show(notice);
        return Ask(command, members);
    }

    internal void Reopen()
    {
        if (!isConnected && Url.Length > 0 && reopening is not { IsRunning: true })
        {
            reopening = StartRoutine(Connect(Url));
        }
    }

    protected override Request Deliver(Json msg, bool isAsked)
    {
        bool isJourney = msg.TextOf("command").StartsWith(Journey, StringComparison.Ordinal);
        if (isJourney)
        {
            Reopen();
        }

        return base.Deliver(msg, isAsked || isJourney);
    }

    internal override void Heard(string text)
    {
        base.Heard(text);
        if (IsLost && text.Contains("\"successfullyConnectedTo", StringComparison.Ordinal))
        {
            // Only from here on the server tells what happens.
            IsLost = false;
            Renewal.instance.Begin();
        }
    }

    protected override void Opened()
    {
        // Steps and words that were meant for the place as it was: where the player comes in now, they are told anew.
        Drop(static request => request is { IsWaiting: true, IsPassing: true, IsOpen: false });
        base.Opened();
    }

    protected override void Closed()
    {
        IsLost = true;
        base.Closed();
    }
}
