namespace Pelmora.Client;

/// <summary>
/// What the people of a place do: for everybody present where they walk to, what they will do there and which spot they take, and
/// what the player's own taps start. The same actions run for all avatars on all clients; only the client of the one who acts sends
/// messages and changes the state. The work is done by the classes behind it.
/// </summary>
public sealed class ActionsManager : SingleComponent<ActionsManager>
{
    private Moving moving = null!;
    private RunningActions actions = null!;
    private PetWalks pets = null!;
    private AttractionActions attractions = null!;
    private FurnitureActions furniture = null!;
    private PeopleActions people = null!;
    private PetActions petCare = null!;
    private ActionMenus menus = null!;
    private WorldClicks clicks = null!;
    private SkillWait skillWait = null!;

    /// <summary>The person whose menu is open; the own avatar leaves it empty.</summary>
    public static string clickedPlayerID => instance?.menus.PlayerID ?? "";

    /// <summary>The pet whose menu is open: it doesn't stroll away.</summary>
    public static string clickedPetID => instance?.menus.PetID ?? "";

    /// <summary>A ring of icons waits for a choice.</summary>
    public static bool IsMenuOpen => instance is { menus.IsOpen: true };

    /// <summary>From player to what they are about to do or doing.</summary>
    public Dictionary<string, ActionRecord> actionsIDPool => actions.Records;

    /// <summary>Where they walk to, until they arrive.</summary>
    public IReadOnlyDictionary<string, GridPoint> actionsPosPool => actions.Records.Values
        .Where(record => record.Destination is not null).ToDictionary(record => record.playerID, record => record.Destination!.Value);

    /// <summary>From a spot (or a person, or a pet) to the one player who has it.</summary>
    public IReadOnlyDictionary<string, string> busyActionsIDPool => actions.Records.Values
        .Where(record => record.Destination is null).DistinctBy(record => record.actionID)
        .ToDictionary(record => record.actionID, record => record.playerID);

    /// <summary>Those who can't walk or begin anything before their action has ended by itself.</summary>
    public Dictionary<string, string> inActionIDPool => actions.Busy;

    /// <summary>From furniture to everybody who has ever used it here.</summary>
    public Dictionary<string, List<string>> associatedFurnitureIDPool => actions.FurnitureUsers;

    /// <summary>A place on a circle around a menu: 0 degrees lies below, 90 to the left.</summary>
    public static Vector2 getCoordByAngle(int degrees, float radius)
    {
        (float sin, float cos) = MathF.SinCos((-degrees - 90) * MathF.PI / 180);
        return new Vector2(cos, sin) * radius;
    }

    public bool inAction(string playerID) => actions.IsBusy(playerID);

    /// <summary>Ends what somebody is doing or about to do.</summary>
    public void cancelAction(string playerID) => actions.Cancel(playerID);

    /// <summary>Sends somebody to a piece of furniture to use it.</summary>
    public void setActionOnFurniture(string playerID, string furnitureID, float x, float y) =>
        furniture.Approach(playerID, furnitureID, x, y);

    /// <inheritdoc cref="PeopleActions.Emote"/>
    public void setActionOnPlayer(string playerID, string animation, (GridPoint Cell, int Facing)? told = null) =>
        people.Emote(playerID, animation, told);

    /// <inheritdoc cref="PeopleActions.Approach"/>
    public void setActionOnOtherPlayer(string playerID, string guestID, string animation, (GridPoint Cell, int Facing)? told = null) =>
        people.Approach(playerID, guestID, animation, told);

    /// <inheritdoc cref="PetActions.Approach"/>
    public void setActionOnPet(string playerID, string petID, string petIndex, string action, (GridPoint Cell, int Facing)? told = null) =>
        petCare.Approach(playerID, petID, petIndex, action, told);

    /// <summary>Sends the pets that are out with the player after the avatar.</summary>
    public void movePets(float destinationX, float destinationY, int orientation) =>
        pets.Follow(new GridPoint((int)destinationX, (int)destinationY), orientation);

    /// <inheritdoc cref="PetWalks.Choose"/>
    internal void ChoosePets(IEnumerable<string> indices) => pets.Choose(indices);

    /// <inheritdoc cref="PetWalks.TellAll"/>
    internal void TellPets() => pets.TellAll();

    /// <summary>The menu of the own avatar.</summary>
    public void showMenu() => menus.ShowOwn();

    /// <summary>The menu of another player. Further pages need no id.</summary>
    public void showGuestMenu(string userID) => menus.ShowGuest(userID);

    public void showLumkoMenu() => menus.ShowLumko();

    public void ShowMatchThreeBotMenu() => menus.ShowMatchThreeBot();

    public void ShowPumpkinMenu() => menus.ShowPumpkins();

    public void showPetMenu() => menus.ShowPet();

    /// <summary>Closes the open menu.</summary>
    public void HideInteractionElements() => menus.Close();

    /// <inheritdoc cref="WorldClicks.Tap"/>
    internal void Tap(SceneObject? tapped) => clicks.Tap(tapped);

    /// <inheritdoc cref="RunningActions.Say"/>
    internal void Say(string key) => actions.Say(key);

    /// <summary>
    /// Somebody else tells that their action is over. A snowball's end is told before it is seen thrown, and comes by itself.
    /// </summary>
    internal void EndAction(string playerID)
    {
        if (attractions.EndRide(playerID))
        {
            return;
        }

        if (!actions.Records.TryGetValue(playerID, out ActionRecord? record))
        {
            actions.CatchUp(playerID);
        }
        else if (record.animation != "scare")
        {
            actions.Cancel(playerID);
        }
    }

    /// <inheritdoc cref="RunningActions.EndAll"/>
    internal bool EndAll() => actions.EndAll();

    /// <inheritdoc cref="PeopleActions.Halt"/>
    internal void Halt() => people.Halt();

    /// <inheritdoc cref="RunningActions.FaceAsTold"/>
    internal void FaceAsTold(string isoID) => actions.FaceAsTold(isoID);

    /// <inheritdoc cref="PeopleActions.PartFrom"/>
    internal void PartFrom(string playerID) => people.PartFrom(playerID);

    /// <inheritdoc cref="RunningActions.KeepInHands"/>
    internal void KeepInHands(string playerID, Look look) => actions.KeepInHands(playerID, look);

    protected override void Created()
    {
        base.Created();
        IsoEngine isoEngine = Object.Get<IsoEngine>()!;
        moving = Object.Get<Moving>()!;
        actions = new RunningActions(this, isoEngine, moving);
        pets = new PetWalks(isoEngine, moving, actions);
        attractions = new AttractionActions(this, isoEngine, moving, actions);
        furniture = new FurnitureActions(isoEngine, actions, pets, attractions);
        people = new PeopleActions(isoEngine, moving, actions, pets);
        petCare = new PetActions(isoEngine, actions, people, pets);
        menus = new ActionMenus(Object);
        skillWait = new SkillWait(isoEngine);
        clicks = new WorldClicks(this, isoEngine, moving, menus, skillWait);
    }

    protected override void Started()
    {
        moving.destinationEvent.Add(this, actions.Arrive);
        if (Whereabouts.IsOwnHome && Presence.Data is not null)
        {
            StartRoutine(pets.StrollNowAndThen());
        }
    }

    protected override void Update()
    {
        skillWait.Update();
        clicks.Update();
        menus.Update();
    }

    protected override void Destroyed()
    {
        menus.Close();
        foreach (string playerID in inActionIDPool.Keys.ToArray())
        {
            actions.Cancel(playerID);
        }
    }
}
