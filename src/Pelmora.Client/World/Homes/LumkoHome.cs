namespace Pelmora.Client;

/// <summary>The mascot's home: only Lumko and the visitor are there.</summary>
public sealed class LumkoHome : HomeScene
{
    /// <summary>Host and visitor stand in the hall, which the usual view leaves behind the chat line.</summary>
    private static readonly Vector2 hallView = new(13.6f, 7.3f);

    private static readonly Look lumkoLook = Look.Of(
        ("Skin", "GenM_GenF_Skin1"), ("Hair", "GenF_HairC1"), ("Shoes", "GenF_ShoesC1"), ("Shorts", "GenF_SkirtC1"), ("Top", "GenF_TopC1"),
        ("Eyebrows", "GenM_GenF_EyebrowsC1"), ("Eye", "GenM_GenF_EyesC1"), ("Mouth", "GenM_GenF_MouthC1"));

    protected override IEnumerator Build()
    {
        yield return BuildSurroundings("Lumko", hallView);
        m_progress = 0.7;
        AddFloorGrid("isometryFloor", "Floor");
        AddWallGrid("isometryWalls", "Walls");
        AddObjectsGrid(withPeople: false);
        var furnisher = new Furnisher(LumkoRoom.Furniture);
        yield return furnisher.Choose(RoomManager.instance!);
        yield return RoomManager.instance!.loadRoom(LumkoRoom.Document(furnisher.Pieces));
        yield return PutMailbox("Mailbox", "Mailbox_IDAnother");
        yield return PutBooth();

        Player lumko = LocationDataManager.PutAvatar(isoEngine, "Lumko", "Lumko", 45, 57);
        lumko.Object.SetTagOfTree("Lumko");
        StartRoutine(lumko.Wear(lumkoLook.Copy(), false, true));

        Player visitor = LocationDataManager.PutAvatar(isoEngine, GameManager.user_id, "Player", 29, 54);
        visitor.gender = Me.Gender;
        StartRoutine(visitor.Wear(Me.Look, false, true));
        PlayMusic();
        QuestEvents.Report("inGuestAction");
        QuestEvents.Report("inGuestLumkoAction");
        Finish();
    }
}
