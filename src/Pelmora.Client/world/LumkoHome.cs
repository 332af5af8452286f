namespace Pelmora.Client;

/// <summary>The mascot's home: only Lumko and the visitor are there.</summary>
public sealed class LumkoHome : HomeScene
{
    private static readonly Look lumkoLook = new()
    {
        ["Skin"] = ["GenM_GenF_Skin1", "0"],
        ["Hair"] = ["GenF_HairC1", "0"],
        ["Shoes"] = ["GenF_ShoesC1", "0"],
        ["Shorts"] = ["GenF_SkirtC1", "0"],
        ["Top"] = ["GenF_TopC1", "0"],
        ["Eyebrows"] = ["GenM_GenF_EyebrowsC1", "0"],
        ["Eye"] = ["GenM_GenF_EyesC1", "0"],
        ["Mouth"] = ["GenM_GenF_MouthC1", "0"],
    };

    protected override IEnumerator Build()
    {
        yield return BuildSurroundings("Lumko", new Vector2(13.6f, 9.6f));
        m_progress = 0.7;
        AddFloorGrid("isometryFloor", "Floor");
        AddWallGrid("isometryWalls", "Walls");
        AddObjectsGrid(withPeople: false);
        yield return RoomManager.instance!.loadRoom(LumkoRoom.Document());
        yield return Put("Mailbox1", "Mailbox", "Mailbox_IDAnother", 44, 81);
        yield return PutBooth();

        AddPerson("Lumko", "Lumko", 45, 57, "", lumkoLook.Copy()).Object.SetTagOfTree("Lumko");
        Json state = GameManager.initializationData;
        AddPerson(GameManager.user_id, "Player", 29, 54, state.TextOf("gender"), Look.From(state.TextOf("look")));
        PlayMusic();
        GameManager.instance.trackQuestEvent("inGuestAction", 1);
        GameManager.instance.trackQuestEvent("inGuestLumkoAction", 1);
        m_progress = 1;
        isoEngine.renderEnabled = true;
        m_isDone = true;
    }

    private Player AddPerson(string id, string name, int x, int y, string gender, Look look)
    {
        SceneObject thing = Templates.Create("Player/Player");
        Player person = thing.Get<Player>()!;
        person.isoID = id;
        if (gender.Length > 0)
        {
            person.gender = gender;
        }

        isoEngine.addIso(name, "Player", id, thing);
        isoEngine.setPositionPoint(id, x, y, 0);
        isoEngine.setSizePoint(id, 1, 1, 15);
        thing.LocalScale = new Vector2(0.32f);
        person.play("stay", true);
        StartRoutine(person.Wear(look, false, true));
        return person;
    }
}
