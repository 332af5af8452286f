namespace Pelmora.Client;

/// <summary>The player's own home.</summary>
public sealed class Home : HomeScene
{
    private const string EmptyMailbox = "Mailbox_ID1";
    private const string FullMailbox = "MailboxFull_ID1";

    internal static bool HasMail => State.Find("mailbox") is { IsObject: true, Count: > 0 };

    /// <summary>Lifts or lowers the mailbox's flag.</summary>
    public void ShowMail(bool isThere)
    {
        isoEngine.destroyIso(isThere ? EmptyMailbox : FullMailbox);
        if (isoEngine.getIsoObject(isThere ? FullMailbox : EmptyMailbox) is null)
        {
            StartRoutine(PutMailbox(isThere));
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
        yield return PutMailbox(HasMail);
        yield return PutBooth();
        StartRoutine(LocationDataManager.instance!.initPetsAndUsers());
        this.OnMultiplayer("newMailPackage", _ => ShowMail(isThere: true));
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
        if (Quests.IsUnread)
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

    private IEnumerator PutMailbox(bool isFull) => isFull ? PutMailbox("MailboxFull", FullMailbox) : PutMailbox("Mailbox", EmptyMailbox);
}
