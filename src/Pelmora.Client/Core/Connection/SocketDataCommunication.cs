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

    /// <summary>Attempts since the connection was last open.</summary>
    public int attempts { get; private set; }

    internal override Fates Fates { get; } = new(
        passing: "init=?=initialization=firstStart updateTime=updateClientTime decreaseMute",
        once: """
            get_signature getTime getPlayingUsers updateBalance
            getRelations getWhoRequested getCountLimitShop getAdminComplaints getChatLog removeComplaint
            complaint=complaintSuccessed/complaintBadTime
            decreaseNeeds setPetWalked check_advent_reward setEventValuteSnowed trackQuestEvent=successfullySetQuestVariables
            getQuest=successfullyGetQuest trainingPet=successfullyTrainedPet tryUpSkill=successfullyUppedSkill
            tryProfessionPromotion=promoteProfession/cantPromoteProfession endJob=successfullyCompletedJob
            playFindTwo=?=updateBalance winFindTwo=winFindTwo
            """,
        repeated: """
            firstSetLanguage=languageSelectedFirstStart createCharacter=successfullCreatedCharacter getPackages=successfullyGetPackages
            saveRoom:roomNumber saveLookSlot:slot=looksSlotWasSaved saveHomeSettingHome:=successfulHomeSettingsSaved
            setLanguage:=languageSelected deleteFriend=friendWasDeleted deleteMuted=successfullDeletedFromMuted
            mute=successfullMutedByUser acceptanceOfConditions=successfullyAcceptanceOfConditions
            saveMenuAnimations: saveShowHideNameTop: setSoundSettings: setNeed:needName setDenyToFriends: showHideChat:
            moneyReturnWasRead read_vip_unisex_notification
            """,
        ordered: """
            buy=successfulPurchase/accountIsFull buyEvents=successfulPurchaseEventValute/accountIsFull
            cancelSubscription=successfullyCancelledSubscription openBox=successfullyOpenedBox/badOpenedBox
            createCraft=successfullyCreatedCraft selectProfession=successfullySelectProfession
            tryCompleteQuest=successfullyCompletedQuest tryCatchFishing=youCatchFish playToyMachine=toyMachineWin
            takeGiftCalendarEntries=successfullyTakeGiftEntries getVKPromoActionReward=successfullyGetVKPromoActionReward
            repairEventFurniture=successedGetEventValute takeEventValute=successedGetEventValute
            setEventValute=successedGetEventValute setEventValuteTwo=successedGetEventValuteTwo
            exchangeAvailableValute=successedGetAvailableEventValute exchangeAutumnValute=successedGetEventValuteAutumn
            exchangeEasterValute=successedGetEventValuteEaster exchangeNewYearValute=successedGetEventValuteNewYear
            """);

    protected override string Harmless => "updateTime";

    protected override void Opened()
    {
        attempts = 0;
        base.Opened();
    }

    internal override void Heard(string text)
    {
        pause = 0;
        base.Heard(text);
    }

    protected override void Closed()
    {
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
