namespace Pelmora.Client;

/// <summary>
/// What the people of a place do: for everybody present where they walk to, what they will do there and which spot they take, and
/// what the player's own taps start. One loop serves all avatars on all clients; only the client of the one who acts sends messages
/// and changes the state.
/// </summary>
public sealed partial class ActionsManager : SingleComponent<ActionsManager>
{
    /// <summary>Whose menu is open; the own avatar leaves it empty.</summary>
    public static string clickedPlayerID = "";

    /// <summary>The pet whose menu is open: it doesn't stroll away.</summary>
    public static string clickedPetID = "";

    /// <summary>Its key among its owner's pets.</summary>
    public static string clickedPetIndex = "";

    private IsoEngine isoEngine = null!;
    private Moving moving = null!;

    /// <summary>From player to what they are about to do or doing.</summary>
    public Dictionary<string, ActionRecord> actionsIDPool { get; } = new(StringComparer.Ordinal);

    /// <summary>Where they walk to, until they arrive.</summary>
    public Dictionary<string, GridPoint> actionsPosPool { get; } = new(StringComparer.Ordinal);

    /// <summary>Where the other avatar stood when the walk to it began.</summary>
    public Dictionary<string, GridPoint> guestPosPool { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, GridPoint> petPosPool { get; } = new(StringComparer.Ordinal);

    /// <summary>From a spot (or a person, or a pet) to the one player who has it.</summary>
    public Dictionary<string, string> busyActionsIDPool { get; } = new(StringComparer.Ordinal);

    /// <summary>Those who can't walk or begin anything before their action has ended by itself.</summary>
    public Dictionary<string, string> inActionIDPool { get; } = new(StringComparer.Ordinal);

    /// <summary>From furniture to everybody who has ever used it here.</summary>
    public Dictionary<string, List<string>> associatedFurnitureIDPool { get; } = new(StringComparer.Ordinal);

    /// <summary>Nobody walks about there, and nobody else is told anything.</summary>
    private static bool IsAtMascot => Whereabouts.Type == "LumkoHome";

    /// <summary>A place on a circle around a menu: 0 degrees lies below, 90 to the left.</summary>
    public static Vector2 getCoordByAngle(int degrees, float radius)
    {
        (float sin, float cos) = MathF.SinCos((-degrees - 90) * MathF.PI / 180);
        return new Vector2(cos, sin) * radius;
    }

    /// <summary>The distance of two places on the screen; z doesn't count.</summary>
    public static float DistanceSquared(Vector3 point1, Vector3 point2) =>
        Moving.distanceSquared(point1, point2);

    public bool inAction(string playerID) => inActionIDPool.ContainsKey(playerID);

    /// <summary>Ends what somebody is doing or about to do. Nothing happens, and nothing is sent, when that is nothing.</summary>
    public void cancelAction(string playerID, bool playStayDefaultAnimation)
    {
        if (!actionsIDPool.TryGetValue(playerID, out ActionRecord? record))
        {
            return;
        }

        Tweens.Stop(SlideKey(playerID));
        if (isoEngine.getIsoParameters(playerID) is { } parameters)
        {
            parameters.calculateRenderDepth = true;
        }

        // A spot that somebody else has taken since stays theirs.
        if (busyActionsIDPool.GetValueOrDefault(record.actionID) == playerID)
        {
            busyActionsIDPool.Remove(record.actionID);
        }

        actionsPosPool.Remove(playerID);
        guestPosPool.Remove(playerID);
        petPosPool.Remove(playerID);
        actionsIDPool.Remove(playerID);
        inActionIDPool.Remove(playerID);
        Restore(record);

        // Of the others the place's document knows by what they tell: who goes out of sight may well go on.
        if (playerID != GameManager.user_id)
        {
            return;
        }

        Presence.Find("action")?.Remove(playerID);

        // At the end of the game the connection goes together with the place.
        if (SocketMultiplayer.IsThere)
        {
            SocketMultiplayer.SendHere("cancelAction");
        }
    }

    /// <summary>Adds to one of the player's needs: "food", "game", "talk" or "soap".</summary>
    public void setNeedCount(int value, string need) => Needs.Fill(need, value);

    /// <summary>Asks the server to raise a skill of the present profession.</summary>
    public void tryUpSkill(string skillName) => SkillTraining.TryRaise(skillName);

    protected override void Created()
    {
        base.Created();
        isoEngine = Object.Get<IsoEngine>()!;
        moving = Object.Get<Moving>()!;
    }

    protected override void Started()
    {
        moving.destinationEvent.Add(destinationEvent);
        if (Whereabouts.IsOwnHome && Presence.Data is not null)
        {
            StartRoutine(autoMovingPets());
        }
    }

    protected override void Update()
    {
        ShowSkillWait();
        if (Input.Released && !RoomIsEdited && !IsMeantForInterface && GameManager.instance.MoveCamera is { isDragged: false })
        {
            Tap(Tapped());
        }
    }

    protected override void Destroyed()
    {
        HideInteractionElements();
        moving.destinationEvent.Remove(destinationEvent);
        foreach (string playerID in inActionIDPool.Keys.ToArray())
        {
            cancelAction(playerID, true);
            Tweens.Stop(playerID);
        }
    }

    private Player? Avatar(string isoID) => isoEngine.getIsoObject(isoID).Alive()?.Get<Player>();

    private AnthroPet? Pet(string isoID) => isoEngine.getIsoObject(isoID).Alive()?.Get<AnthroPet>();

    private GridPoint? CellOf(string isoID) => isoEngine.getIsoParameters(isoID) is { } p ? new GridPoint(p.isoPointX, p.isoPointY) : null;

    /// <summary>Lets the own avatar say the text of a key.</summary>
    private void Say(string key) => Avatar(GameManager.user_id)?.showText(Shared.Text(key));
}
