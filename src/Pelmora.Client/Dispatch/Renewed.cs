namespace Pelmora.Client;

/// <summary>
/// The player's whole state, told again in the middle of the game after a lost line. It is taken over where the player is: only what is
/// otherwise by now is shown, and told to the others in the place. Open windows go on as they are, and hear news as they always do.
/// </summary>
internal static class Renewed
{
    /// <summary>What only the game knows: where the player is, how they feel, and catalogues that windows have fetched.</summary>
    private static readonly string[] own =
    [
        "locationID", "locationName", "locationType", "lastLocationID", "lastLocationName", "lastLocationType", "youOwner", Presence.Key,
        "needs", "stickersName", "Boxes", "BoxesShop", "ToyMachine", "LimitShop", "RulesForThings", "complaints", "historyComplaints",
        "passwords",
    ];

    /// <summary>What the state doesn't tell any more once it has ended.</summary>
    private static readonly string[] passing = ["active_simple_sub", "active_simple_sub_name", "active_simple_sub_time"];

    /// <summary>How the parts of the state are seen outside of windows. Each is given its part as it was before.</summary>
    private static readonly Dictionary<string, Action<Json>> sights = new()
    {
        ["diamonds"] = static _ => GUIManager.instance?.diamonds = State.TextOf("diamonds"),
        ["goldCoins"] = static _ => GUIManager.instance?.goldCoins = State.TextOf("goldCoins"),
        ["vip"] = static _ =>
        {
            GUIManager.instance?.Countdowns.SetVip(Vip.End);
            SocketMultiplayer.SendHere("updateVIP");
        },
        ["active_simple_sub_time"] = static _ =>
        {
            GUIManager.instance?.Countdowns.SetSubscription(State.LongOf("active_simple_sub_time"));
            SocketMultiplayer.SendHere("updateSubscriptionsSimple",
                ("active_simple_sub_name", Subscription.BoughtName), ("active_simple_sub_time", State.LongOf("active_simple_sub_time")));
        },
        ["nickname"] = static _ => SocketMultiplayer.SendHere("updatePlayerNickname", ("nickname", Me.Nickname)),
        ["gender"] = static _ =>
        {
            People.Avatar(GameManager.user_id)?.gender = Me.Gender;
            SocketMultiplayer.SendHere("updateGender", ("gender", Me.Gender));
        },
        ["look"] = static _ =>
        {
            if (People.Avatar(GameManager.user_id) is { } avatar)
            {
                People.Dress(avatar, State.TextOf("look"));
            }

            SocketMultiplayer.SendHere("updatePlayerLook", ("look", State.TextOf("look")));
        },
        ["effects"] = static _ =>
        {
            Json effects = State["effects"];
            Player? avatar = People.Avatar(GameManager.user_id);
            avatar?.deleteEffect();
            avatar?.applyEffect(GameManager.instance.getActualEffect(effects), GameManager.instance.getActualEffectTime(effects));
            GUIManager.instance?.DeleteEffects();
            GUIManager.instance?.ShowEffects();
        },
        ["interiorUnity"] = static before =>
        {
            if (Owned.Rooms.Count != before.Count)
            {
                GUIManager.instance?.ShowRooms();
            }

            foreach (string room in Owned.Rooms.Names.Where(room => !IsSame(before.Find(room), Owned.Rooms[room])))
            {
                RoomManager.ShowAgain(room);
            }
        },
        ["pets"] = static before =>
        {
            foreach (PetRecord pet in Pets.Own.Where(pet => !IsSame(before.Find(pet.Index), State.Find("pets", pet.Index))))
            {
                LocationDataManager.instance?.deletePet(pet.IsoID);
                if (!before.Has(pet.Index))
                {
                    SocketMultiplayer.SendHere("addBuyedPetInRoom", ("petIndex", pet.Index));
                }
            }

            People.Repopulate();
        },
        ["mailbox"] = static _ => (GameManager.instance.sceneScript.Alive() as Home)?.ShowMail(Home.HasMail),
        ["muted"] = static _ => Timers.instance.StartMuteCountdown(),
        ["skillsUnity"] = static _ => GameManager.instance.isoEngine.Alive()?.showHideSkills(),
    };

    /// <summary>All that the state says of the player.</summary>
    public static Dictionary<string, string> Facts() =>
        State.Names.Except(own).ToDictionary(static name => name, static name => State[name].Write());

    /// <summary>Takes the state over. Where it says nothing new, nothing happens at all.</summary>
    public static void TakeOver(Json state)
    {
        foreach (string index in state.Find("pets")?.Names ?? [])
        {
            // Only the game knows what a dirty one looks like.
            _ = new PetRecord(GameManager.user_id, index, state["pets"][index]).Look;
        }

        Json[] gained = [];
        if (!state.Has("repeatsCountOnce"))
        {
            // Other servers don't tell again what was lost. Open windows hear it here as well.
            gained = [.. Rewards.Gained(state)];
            News(state).ToList().ForEach(static news => SocketMultiplayer.instance.onMessage.Raise(news.Write()));
        }

        (string Name, Json Before)[] news = [.. state.Names.Union(passing).Except(own)
            .Where(name => !IsSame(state.Find(name), State.Find(name)))
            .Select(static name => (name, State.Find(name) ?? new Json()))];
        foreach ((string name, _) in news)
        {
            State.Remove(name);
            if (state.Find(name) is { } value)
            {
                State[name] = value;
            }
        }

        CoveringOrder.LayUnlaid();
        if (news.Length + gained.Length > 0)
        {
            Log.Info("news in the state: " + string.Join(' ', news.Select(static part => part.Name)));
            Renewal.instance.StartRoutine(Show(news, gained));
        }
    }

    /// <summary>A place that is being built may have begun with what was known before.</summary>
    private static IEnumerator Show((string Name, Json Before)[] news, Json[] gained)
    {
        yield return Wait.Until(static () => !Main.IsThere || Main.instance.loadSceneRoutine is not { IsRunning: true });
        foreach ((string name, Json before) in news)
        {
            if (sights.TryGetValue(name, out Action<Json>? show))
            {
                Guard.Run("the new " + name, () => show(before));
            }
        }

        if (gained.Length > 0 && GUIManager.instance is not null)
        {
            GUIManager.Open<OpenedBox>(window => window.rewards = Json.Array(gained));
        }
    }

    /// <summary>What others have done, in the server's words.</summary>
    private static IEnumerable<Json> News(Json now)
    {
        foreach (string friend in now.Find("friendsList")?.Names.Where(static friend => !Friend.Is(friend)) ?? [])
        {
            Json news = now["friendsList"][friend].Clone();
            (news["command"], news["friendID"]) = ("friendWasAdded", friend);
            yield return news;
        }

        if (now.Find("mailbox") is { } mail && mail.Names.Except(State.Find("mailbox")?.Names ?? []).Any())
        {
            yield return new Json { { "command", "newMailPackage" }, { "mailbox", mail } };
        }

        if (now.Find("wedding") is { Count: > 1 } pair && !IsSame(pair, State.Find("wedding")))
        {
            string outcome = new Partner(pair).IsMarried ? "successfullWedding" : "successfullEngagement";
            yield return new Json { { "command", outcome }, { "friendID", pair[0].Text }, { "wedding", pair } };
        }
        else if (now.Find("wedding") is { Count: 0 } && Partner.Own is { } lost)
        {
            yield return new Json { { "command", "divorce" }, { "nickname", lost.Nickname } };
        }
    }

    /// <summary>However they are written: numbers come as texts, too. Nearly all of a state is written as before, which is seen at once.</summary>
    internal static bool IsSame(Json? one, Json? other) => one?.Write() == other?.Write() || Facts(one) == Facts(other);

    private static string Facts(Json? value) => value switch
    {
        { IsObject: true } => $"{{{string.Concat(value.Names.Order(StringComparer.Ordinal).Select(name => name + Facts(value[name])))}}}",
        { IsArray: true } => $"{{{string.Concat(value.Select(Facts))}}}",
        null or { IsNull: true } => "{}",
        _ => $"{{{value.Text}}}",
    };
}
