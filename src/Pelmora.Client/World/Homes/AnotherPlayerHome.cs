namespace Pelmora.Client;

/// <summary>Somebody else's home, as a visitor sees it.</summary>
public sealed class AnotherPlayerHome : HomeScene
{
    protected override IEnumerator Build()
    {
        yield return BuildSurroundings("Guest", new Vector2(13.6f, 9.6f));
        AddFloorGrid("isometryFloor", "Floor");
        AddWallGrid("isometryWalls", "Walls");
        m_progress = 0.5;
        AddObjectsGrid(withPeople: true);
        isoEngine.renderEnabled = true;
        yield return RoomManager.instance!.loadRoom(Presence.Find("interior", "0"));

        // Whether the host has mail is nobody else's business.
        yield return PutMailbox("Mailbox", "Mailbox_IDAnother");
        yield return PutBooth();
        m_progress = 0.6;
        StartRoutine(LocationDataManager.instance!.initPetsAndUsers());
        m_progress = 0.8;
        PlayMusic();
        QuestEvents.Report("inGuestAction");
        Finish();
    }
}
