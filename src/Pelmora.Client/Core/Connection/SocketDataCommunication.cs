namespace Pelmora.Client;

/// <summary>
/// The connection for account, purchases, quests and settings. After a loss it reconnects by itself: at once, and then after pauses that
/// grow to 5 seconds. What sets a value or counts a deed waits for that as long as it must.
/// </summary>
public sealed class SocketDataCommunication : ServerConnection<SocketDataCommunication>
{
    private const int LongestPause = 5;

    private Routine? reconnecting;
    private int pause;
    private bool isLastAsked;
    private bool isLastAnswered;
    private bool isStateLost;
    private double askedAt;

    /// <summary>Attempts since the connection was last open.</summary>
    public int attempts { get; private set; }

    internal override Fates Fates { get; } = new()
    {
        Patience = LongestPause,

        // Is asked again and again.
        Passing = "updateTime decreaseMute",
        Once = """
            get_signature getTime getPlayingUsers init updateBalance
            getRelations getWhoRequested getCountLimitShop getAdminComplaints getChatLog complaint removeComplaint
            trackQuestEvent getQuest decreaseNeeds trainingPet setPetWalked tryUpSkill playFindTwo check_advent_reward
            setEventValuteSnowed
            """,
        Repeated = """
            firstSetLanguage=languageSelectedFirstStart createCharacter=successfullCreatedCharacter getPackages=successfullyGetPackages
            saveRoom:roomNumber endJob=successfullyCompletedJob winFindTwo=winFindTwo
            saveLookSlot:slot=looksSlotWasSaved saveHomeSettingHome=successfulHomeSettingsSaved setLanguage=languageSelected
            deleteFriend=friendWasDeleted deleteMuted=successfullDeletedFromMuted mute=successfullMutedByUser
            acceptanceOfConditions=successfullyAcceptanceOfConditions
            saveMenuAnimations saveShowHideNameTop setSoundSettings setNeed:needName setDenyToFriends showHideChat
            moneyReturnWasRead read_vip_unisex_notification
            """,
        Ordered = """
            buy=successfulPurchase/accountIsFull buyEvents=successfulPurchaseEventValute/accountIsFull
            cancelSubscription=successfullyCancelledSubscription openBox=successfullyOpenedBox/badOpenedBox
            createCraft=successfullyCreatedCraft selectProfession=successfullySelectProfession
            tryProfessionPromotion=promoteProfession/cantPromoteProfession
            tryCompleteQuest=successfullyCompletedQuest tryCatchFishing=youCatchFish playToyMachine=toyMachineWin
            takeGiftCalendarEntries=successfullyTakeGiftEntries getVKPromoActionReward=successfullyGetVKPromoActionReward
            repairEventFurniture=successedGetEventValute takeEventValute=successedGetEventValute
            setEventValute=successedGetEventValute setEventValuteTwo=successedGetEventValuteTwo
            exchangeAvailableValute=successedGetAvailableEventValute exchangeAutumnValute=successedGetEventValuteAutumn
            exchangeEasterValute=successedGetEventValuteEaster exchangeNewYearValute=successedGetEventValuteNewYear
            """,
    };

    /// <summary>
    /// An order's answer was lost, and the state that tells its result is still to come. A server that says other things instead won't send
    /// it.
    /// </summary>
    internal bool IsStateAwaited => isStateLost && (!isConnected || MayBeDeadSince(askedAt));

    /// <summary>Only the answer to a last question tells that the server has taken what was sent before it.</summary>
    internal override bool HasFinished()
    {
        if (base.HasFinished() && isConnected && !isLastAsked)
        {
            isLastAsked = true;
            Send("updateTime");
        }

        return !HasUnsent && (isLastAnswered || !isConnected);
    }

    /// <summary>
    /// Asks for the whole state again, since the answer to an order was lost: the result is in it. The player comes home. This connection
    /// may be lost as well, known or not: then it asks once more when it is back.
    /// </summary>
    internal void StartAnew()
    {
        isStateLost = true;
        askedAt = Frame.Time;
        if (IsOpen)
        {
            Send("init");
        }
    }

    protected override void Opened()
    {
        bool saysNothing = attempts > 0 && !HasUnsent;
        attempts = 0;
        base.Opened();
        if (isStateLost)
        {
            StartAnew();
        }
        else if (saysNothing && State.Count > 0)
        {
            // Until it hears something, the server doesn't know who is back, and others can neither ask nor tell the player anything.
            Send("updateTime");
        }
    }

    protected override void Introduce() => Send("updateBalance");

    protected override void Heard(string text)
    {
        pause = 0;
        isLastAnswered |= isLastAsked && text.Contains("updateClientTime", StringComparison.Ordinal);
        bool isStateBack = isStateLost && text.Contains("\"initialization\"", StringComparison.Ordinal);
        isStateLost &= !isStateBack;
        base.Heard(text);
        if (isStateBack)
        {
            Notices.Show("HomeAfterLoss");
        }
    }

    protected override void Closed()
    {
        isLastAsked = false;
        reconnecting?.Stop();
        reconnecting = StartRoutine(reconnect());
        base.Closed();
    }

    private IEnumerator reconnect()
    {
        // A server that only hangs up mustn't be called without a pause.
        yield return Wait.Seconds(pause);
        pause = Math.Min(pause + 1, LongestPause);
        if (!IsBusy)
        {
            attempts++;
            Log.Warn($"Try SocketDataCommunication Reconnect {attempts}");
            yield return Connect(Url);
        }
    }
}
