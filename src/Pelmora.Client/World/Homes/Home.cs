namespace Pelmora.Client;

/// <summary>The player's own home.</summary>
public sealed class Home : HomeScene
{
    private const string EmptyMailbox = "Mailbox_ID1";
    private const string FullMailbox = "MailboxFull_ID1";

    /// <summary>The mail was taken.</summary>
    public void LowerMailFlag()
    {
        isoEngine.destroyIso(FullMailbox);
        if (isoEngine.getIsoObject(EmptyMailbox) is null)
        {
            StartRoutine(PutMailbox("Mailbox", EmptyMailbox));
        }
    }

    protected override IEnumerator Build()
    {
        m_progress = 0.1;
        yield return BuildSurroundings("Player", FrontView);
        AddFloorGrid("isometryFloor", "Floor");
        AddFloorGrid("isometryPreviewFloor", "PreviewFloor");
        m_progress = 0.4;
        AddWallGrid("isometryWalls", "Walls");
        AddWallGrid("isometryPreviewWalls", "PreviewWalls");
        m_progress = 0.5;
        AddObjectsGrid(withPeople: true);
        m_progress = 0.7;
        yield return RoomManager.instance!.loadRoom(Owned.Rooms.Find("0"));
        yield return State.Find("mailbox") is { IsObject: true, Count: > 0 } ? PutFullMailbox() : PutMailbox("Mailbox", EmptyMailbox);
        yield return PutBooth();
        StartRoutine(LocationDataManager.instance!.initPetsAndUsers());
        this.OnMultiplayer("newMailPackage", _ => DoOnMainThread.ExecuteOnMainThread.Enqueue(LiftMailFlag));
        StartRoutine(Greet());
        Finish();
        if (GameManager.OSbits == "64")
        {
            // Silent until the tune has come, on the first visit and on the first one after the tune was changed.
            yield return AssetsManager.instance.loadWWWAudio("SpringMusic", AssetsManager.Address("//Audio//Spring.wav"));
            PlayMusic();
        }
    }

    /// <summary>What waits for the player on coming home, one after the other.</summary>
    private static IEnumerator Greet()
    {
        yield return UntilFree();
        PurchaserAndroid.instance?.ResumePurchases();
        ThingRequests.Open();
        yield return UntilFree();
        if (State.Find("takenQuests", "main")?.Contains("0") == true && State.Find("questVariables")?.Has("openQuestsAction") != true)
        {
            NPCDialogManager.instance?.showDialog(0, "Lumko");
            yield return UntilFree();
        }

        if (MoneyReturn.IsDue)
        {
            GUIManager.addWindow("MoneyReturn");
            yield return UntilFree();
        }

        if (!GameManager.updShowed)
        {
            GameManager.updShowed = true;
            foreach (string news in HomeNews.On(GameManager.instance.m_time))
            {
                GUIManager.addWindow(news);
                yield return UntilFree();
            }

            if (GameManager.OSbits == "32")
            {
                Notices.Show("OSbitsMusic");
            }
        }
    }

    private static IWaitable UntilFree() => Wait.Until(static () => GUIManager.IsFree);

    private IEnumerator PutFullMailbox() => PutMailbox("MailboxFull", FullMailbox);

    private void LiftMailFlag()
    {
        isoEngine.destroyIso(EmptyMailbox);
        if (isoEngine.getIsoObject(FullMailbox) is null)
        {
            StartRoutine(PutFullMailbox());
        }
    }
}
