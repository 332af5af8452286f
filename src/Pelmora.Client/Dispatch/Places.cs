namespace Pelmora.Client;

/// <summary>Travel: messages that lead to another place, or say why not, and the requests for them.</summary>
internal static class Places
{
    /// <summary>The player has asked for the place that they never left.</summary>
    private static bool isReturning;

    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Later("successfullyConnectedToLocation", EnterLocation);
        multiplayer.Later("successfullyConnectedToRoom", EnterHome);
        multiplayer.Later("successfullyConnectedToJob", message =>
        {
            QuestEvents.Report("atWorkAction");
            EnterAlone(message, message["locationName"].Text);
        });
        multiplayer.Later("successfullyConnectedToLumkoHome", message => EnterAlone(message, "LumkoHome"));
        multiplayer.Later("successfullyConnectedToEventLocation", message => EnterAlone(message, "Easter"));
        multiplayer.Later("successfullyCreatedOwnLocation", EnterOwnLocation);
        multiplayer.Later("locationLifeTimeout", _ =>
        {
            Main.instance.stopAndRemoveRoutine(GameManager.user_id);
            GoHome();
            Notices.Show("PlaceHasClosed");
        });
        multiplayer.Later("locationNotExist", _ => Notices.Show("LocationNotExist"));
        multiplayer.Now("youHasBeenKicked", _ =>
        {
            GoHome();
            Notices.Show("youHasBeenKicked");
        });
        multiplayer.Now("enterLocationPassword", AskForPassword);
        multiplayer.Now("youHaveThisLocation", _ => Notices.Show("YouHaveThisLocation"));
        multiplayer.Now("denyAccess", _ => Notices.Show("denyAccess"));
        multiplayer.Now("roomInEditMode", _ => Notices.Show("roomInEditMode"));
        multiplayer.Now("tooEarlyForWork", _ => Notices.Show("TooEarlyForWork"));
        multiplayer.Now("friendNotFound", _ => Notices.Show("Friend is not in the game"));
        multiplayer.Later("friendWasFound", Follow);
    }

    /// <summary>The player has to go home, whatever they have asked for.</summary>
    public static void GoHome() => SocketMultiplayer.Send("connectToRoom", ("room", GameManager.user_id));

    /// <summary>
    /// The line was lost, and the server takes the player for gone: asks for the place in which they still stand. Where they are alone they
    /// need nobody's leave.
    /// </summary>
    public static void Return()
    {
        if (Whereabouts.Type is "location" or "room")
        {
            isReturning = true;
            GoTo(Whereabouts.Type, Whereabouts.Name, Whereabouts.ID)?.Else(GoHomeInstead);
        }
    }

    /// <summary>Goes to the last location or home; to the own home if none is known, or it has gone or was locked meanwhile.</summary>
    public static void GoBack() =>
        GoTo(State.TextOf("lastLocationType"), State.TextOf("lastLocationName"), State.TextOf("lastLocationID"))?.Else(GoHomeInstead);

    /// <summary>What the house buttons do.</summary>
    public static void AskHome() => GoToRoom(GameManager.user_id);

    public static Request? GoToRoom(string owner) => SocketMultiplayer.Ask("connectToRoom", ("room", owner));

    public static Request? GoToLumko() => SocketMultiplayer.Ask("connectToLumkoHome");

    /// <summary>Goes to the Easter garden.</summary>
    public static Request? GoToEvent() => SocketMultiplayer.Ask("connectToEventLocation");

    /// <summary>Asks for any free copy of a public place: "Park", "Halloween".</summary>
    public static Request? GoToPublic(string place) =>
        SocketMultiplayer.Ask("connectToFreeLocation", ("location", place), ("type", "normal"));

    /// <summary>Tries a password for a locked place. It also opens that on the way back.</summary>
    public static void Unlock(string type, string name, string id, string password)
    {
        PlayerState.Section("passwords")[id] = password;
        GoTo(type, name, id);
    }

    /// <summary>The place has gone, or is locked. On a lost line the player decides when to come back.</summary>
    private static void GoHomeInstead(Json? refusal)
    {
        if (SocketMultiplayer.instance.isConnected)
        {
            GoHome();
        }
    }

    private static Request? GoTo(string type, string name, string id)
    {
        (string, Json?)[] password = State.Find("passwords", id) is { } typed ? [("password", typed)] : [];
        return type == "location"
            ? SocketMultiplayer.Ask("connectToLocation", [("locationName", name), ("locationID", id), .. password])
            : SocketMultiplayer.Ask("connectToRoom", [("room", type == "room" ? id : GameManager.user_id), .. password]);
    }

    /// <summary>Ends the way back if the place still stands. Only who else is there is new, and where the server has put the player.</summary>
    private static bool TryReturn(Json message)
    {
        bool isBack = isReturning && message["locationID"].Text == Whereabouts.ID && Main.instance.loadSceneRoutine is not { IsRunning: true };
        isReturning = false;
        if (!isBack)
        {
            return false;
        }

        Json before = Presence.Data ?? new Json();
        Json? stood = Presence.Find("position", GameManager.user_id);
        PlayerState.Copy(message, Presence.Key);
        ActionsManager.instance?.cancelAction(GameManager.user_id);
        LocationDataManager.instance?.DeleteChanged(before);
        if (Presence.HasOthers)
        {
            RoomManager.instance?.MakeWay();
        }

        RoomManager.instance?.TellWhere();
        if (stood is not null && Presence.Find("position", GameManager.user_id) is { } entrance)
        {
            ComeIn(CellOf(entrance), CellOf(stood), stood.IntOf("orientation", 1));
        }

        GUIManager.instance?.ShowRooms();
        GUIManager.instance?.RenewRoom(RoomManager.RoomNumber);
        People.Repopulate();
        return true;
    }

    /// <summary>The others see the player walk to where they stood, or up to whoever stands there now.</summary>
    private static void ComeIn(GridPoint entrance, GridPoint cell, int facing)
    {
        List<GridPoint> way = AStar.instance?.findPath(entrance.X, entrance.Y, cell.X, cell.Y) is { Count: > 0 } found ? found : [cell];
        Json all = Presence.Find("position")!;
        while (way.Count > 1 && all.Names.Any(id => id != GameManager.user_id && CellOf(all[id]) == way[^1]))
        {
            way.RemoveAt(way.Count - 1);
            Moving.instance?.stop(GameManager.user_id);
            GameManager.instance.isoEngine.Alive()?.setPositionPoint(GameManager.user_id, way[^1].X, way[^1].Y, 0);
        }

        WalkMessages.Walk(way[^1], way, facing);
        ActionsManager.instance?.TellPets();
    }

    private static GridPoint CellOf(Json position) => new(position.IntOf("x"), position.IntOf("y"));

    private static void EnterLocation(Json message)
    {
        if (TryReturn(message))
        {
            return;
        }

        QuestEvents.Report("locationAction");
        Main.instance.clearAndStopRoutines();
        if (Whereabouts.IsOwnHome)
        {
            PetsAtHome.Leave();
        }

        TakePlace(message, last: true);
        PlayerState.Copy(message, Presence.Key);
        if (message.Has("youOwner"))
        {
            State["youOwner"] = 1;
        }

        Main.instance.Travel(message["locationName"].Text);
    }

    private static void EnterHome(Json message)
    {
        if (TryReturn(message))
        {
            return;
        }

        TakePlace(message, last: true);
        PlayerState.Copy(message, Presence.Key);
        bool isOwn = State["locationID"].Text == GameManager.user_id;
        if (isOwn)
        {
            PetsAtHome.Return();
        }

        Main.instance.Travel(isOwn ? "Home" : "AnotherPlayerHome");
        Main.RemoveStartScreen();
    }

    /// <summary>Enters a place where nobody else is.</summary>
    private static void EnterAlone(Json message, string scriptName)
    {
        TakePlace(message, last: false);
        State.Remove(Presence.Key);
        Main.instance.Travel(scriptName);
    }

    private static void TakePlace(Json message, bool last)
    {
        State.Remove("youOwner");
        PlayerState.CopyTexts(message, "locationID", "locationName", "locationType");
        if (last)
        {
            State["lastLocationID"] = message["locationID"].Text;
            State["lastLocationName"] = message["locationName"].Text;
            State["lastLocationType"] = message["locationType"].Text;
        }
    }

    private static void EnterOwnLocation(Json message)
    {
        Main.instance.stopAndRemoveRoutine(GameManager.user_id);
        PlayerState.CopyTexts(message, "diamonds", "goldCoins");
        switch (message["locationType"].Text)
        {
            case "location":
                GoTo("location", message["locationName"].Text, message["locationID"].Text);
                break;
            case "room" when message["locationID"].Text != Whereabouts.ID:
                GoHome();
                break;
            case "room":
                Notices.Show("HomeIsOnTheList");
                break;
        }
    }

    private static void AskForPassword(Json message)
    {
        if (message.Has("wrongPassword"))
        {
            State.Find("passwords")?.Remove(message.TextOf("locationID"));
            Notices.Show(message.Has("wait") ? "TooManyPasswords" : "WrongPassword");
            return;
        }

        GUIManager.Open<PasswordLocation>(window =>
        {
            window.locationName = message["locationName"].Text;
            window.locationID = message["locationID"].Text;
            window.locationType = message["locationType"].Text;
        });
    }

    private static void Follow(Json message)
    {
        Json place = message[Presence.Key];
        if (Whereabouts.ID == place["locationID"].Text)
        {
            Notices.Show("Your friend is somewhere nearby");
            return;
        }

        switch (place["locationType"].Text)
        {
            case "job":
                Notices.Show("Friend at work");
                break;
            case "LumkoHome":
                Notices.Show("Friend at lumkoHome");
                break;
            case "EventLocation":
                Notices.Show("Friend at eventLocation");
                break;
            case "location" or "room":
                Main.instance.stopAndRemoveRoutine(GameManager.user_id);
                GoTo(place["locationType"].Text, place.TextOf("locationName"), place["locationID"].Text);
                break;
        }
    }
}
