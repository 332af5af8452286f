namespace Pelmora.Client;

/// <summary>The avatars of a place.</summary>
public sealed partial class LocationDataManager
{
    private static readonly Vector2 avatarScale = new(0.32f);

    /// <summary>Stands an avatar without clothes on a grid point.</summary>
    internal static Player PutAvatar(IsoEngine engine, string id, string name, int x, int y)
    {
        SceneObject thing = Templates.Create("Player/Player");
        Player avatar = thing.Get<Player>()!;
        avatar.isoID = id;
        engine.addIso(name, "Player", id, thing);
        engine.setPositionPoint(id, x, y, 0);
        engine.setSizePoint(id, 1, 1, 15);
        thing.LocalScale = avatarScale;
        avatar.play("stay", true);
        if (id == GameManager.user_id)
        {
            GameManager.instance.MoveCamera?.Welcome(thing.Position.AsVector2());
        }

        return avatar;
    }

    /// <summary>Creates somebody's avatar, if they belong here and have none yet, and resumes what they were doing.</summary>
    private IEnumerator Bring(string userID)
    {
        if (isoEngine.getIsoObject(userID).Exists() || Presence.Data is not { } present || present.Find("id")?.Has(userID) != true)
        {
            yield break;
        }

        if (userID == GameManager.user_id)
        {
            yield return MakeAvatar(userID, present, State.TextOf("look"), Me.Gender, State.Find("effects")).Settling;
        }
        else if (IsInThisRoom(userID))
        {
            var (avatar, settling) = MakeAvatar(
                userID, present, TextOf(present, "look", userID), TextOf(present, "gender", userID), present.Find("effects", userID));
            avatar.nickname = TextOf(present, "nickname", userID);
            avatar.vip = present.Find("vip")?.LongOf(userID) ?? 0;
            avatar.subscription = present.Find("subscriptions", userID) ?? Json.Object();
            yield return settling;
        }
    }

    /// <summary>
    /// People are dressed one after the other, to spread the work over frames; but nobody is waited for longer than a second.
    /// </summary>
    private static IWaitable UntilDressed(Routine dressing) => Wait.Until(() => dressing.IsDone, 1);

    private static string TextOf(Json present, string table, string userID) => present.Find(table)?.TextOf(userID) ?? "";

    private static bool IsInThisRoom(string userID) => userID == GameManager.user_id || Presence.Data?.TextOf("locationType") switch
    {
        "location" => true,
        "room" => Presence.Find("localRoom")?.TextOf(userID) == $"{RoomManager.currentRoom}",
        _ => false,
    };

    private (Player Avatar, Routine Settling) MakeAvatar(string userID, Json present, string look, string gender, Json? effects)
    {
        Json? position = present.Find("position", userID);
        Player avatar = PutAvatar(isoEngine, userID, userID, position?.IntOf("x") ?? 0, position?.IntOf("y") ?? 0);
        if (position?.IntOf("orientation") < 0)
        {
            isoEngine.rotateIso(userID, -1);
        }

        avatar.gender = gender;
        if (effects is not null)
        {
            avatar.applyEffect(GameManager.instance.getActualEffect(effects), GameManager.instance.getActualEffectTime(effects));
        }

        return (avatar, StartRoutine(Settle(avatar, Look.From(look))));
    }

    /// <summary>Dresses somebody and then resumes what they were doing. It goes on when the pass that created them is stopped.</summary>
    private IEnumerator Settle(Player avatar, Look look)
    {
        yield return UntilDressed(StartRoutine(avatar.Wear(look, false, true)));
        if (avatar.IsAlive)
        {
            RestoreAction(avatar.isoID);
        }
    }

    /// <summary>Resumes what somebody was doing, unless they have begun something else while they were dressed.</summary>
    internal static void RestoreAction(string userID)
    {
        if (ActionsManager.instance is not { } actions || actions.actionsIDPool.ContainsKey(userID)
            || Presence.Find("action", userID) is not { } action)
        {
            return;
        }

        switch (action.TextOf("actionType"))
        {
            case "actionOnFurniture":
                actions.setActionOnFurniture(userID, action.TextOf("actionID"), action.IntOf("x"), action.IntOf("y"));
                break;
            case "actionOnPlayer":
                actions.setActionOnPlayer(userID, action.TextOf("animation"));
                break;
        }
    }
}
