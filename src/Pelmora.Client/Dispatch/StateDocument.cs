using System.Globalization;

namespace Pelmora.Client;

/// <summary>Reads the message with the player's whole state.</summary>
internal static class StateDocument
{
    /// <summary>Members that travel as texts, those with a "?" not always, and the names under which the game reads them.</summary>
    private const string Texts = """
        moneyReturn completedQuests requestCons hobbieRecipe DefaultGenF DefaultGenM needs looks blackList subscriptions whoLiked
        CalendarEntriesExtended2020=CalendarEntriesExtended ExpLevels ChangeJob=ChangeJobPrice SkillTime=SkillTimePrice relationships
        Rooms PotionsShop PetNickname buyedFurnitureUnity buyedClothesUnity fishing buyedPetsClothes pets effects interiorUnity
        menuAnimations buyedAnimations RulesForThings mailbox thingsInventoryUnity friendsList takenQuests MainQuests AdditionalQuests
        DailyQuests questVariables Dialogs JobRequirements FishingShopAndChance FishingGameChance FindTwoSizePriceRewards wedding
        skills ProfessionsConditions professionsUnity skillsUnity professionsExpUnity mutedList EventQuests
        swimmingCircle? matchThree?
        """;

    public static void Register(CommandTable data) => data.Now("initialization", Take);

    private static void Take(Json message)
    {
        if (message.Find("initializationData") is not { IsObject: true, Count: > 0 } state)
        {
            Log.Warn("the player's state is missing");
            return;
        }

        Log.Info("successfully initialization");
        Unfold(state);
        state.Find("friendsList")?.Remove(GameManager.user_id);
        if (!state.Has("stickersName"))
        {
            state["stickersName"] = "";
        }

        AddMenus(state);
        if (State.Has("nickname") && !state.Has("banned"))
        {
            Renewal.instance.Take(state);
            return;
        }

        GameManager.initializationData = state;
        TakeSettings(state);
        Main.instance.HasBegun = true;
        LastSignIn.Keep(GameManager.platform);
        Main.instance.Preload();

        // Only now: a room that was being rearranged has been kept, without what is laid here.
        CoveringOrder.LayUnlaid();
    }

    private static void TakeSettings(Json state)
    {
        GameManager.soundsOn &= state.TextOf("soundsOn") != "0";
        GameManager.musicOn &= state.TextOf("musicOn") != "0";
        GameManager.soundsLevel = Level(state, "soundsLevel");
        GameManager.musicLevel = Level(state, "musicLevel");
        SoundManager.instance.TakeSettings();
        if (state.Has("language"))
        {
            LocalizationManager.SetLanguage(state.TextOf("language"));
        }
    }

    private static float Level(Json state, string key) =>
        float.TryParse(state.TextOf(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float level) && float.IsFinite(level)
            ? Math.Clamp(level, 0, 1)
            : 1;

    /// <summary>Invalid members are logged and left out, so that one bad entry doesn't keep the player out of the game.</summary>
    private static void Unfold(Json state)
    {
        foreach (string entry in Texts.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            string[] names = entry.TrimEnd('?').Split('=');
            if (!entry.EndsWith('?') || state.Has(names[0]))
            {
                Unfold(state, names[0], names[^1]);
            }
        }
    }

    private static void Unfold(Json state, string from, string to)
    {
        if (Json.TryParse(state.Find(from)?.Text, out Json? value))
        {
            state[to] = value;
        }
        else
        {
            Log.Warn($"the player's state has no readable \"{from}\"");
            state[to] = Json.Object();
        }
    }

    private static void AddMenus(Json state)
    {
        string[] close = ["handshake", "push", "kiss", "talking", "hug"];
        state["guestAnimations"] = Menu(["exchange", "visitCard", "addFriend", "inGuest"], close);
        state["petAnimations"] = Menu(["stroke", "training"], ["lay", "jump", "givePaw", "sit"]);
        state["petGuestAnimations"] = Menu(["stroke"]);
        state["lumkoAnimations"] = Menu(close);
    }

    private static Json Menu(params string[][] pages)
    {
        var menu = Json.Object();
        foreach (string[] page in pages)
        {
            Json actions = menu["menu" + (menu.Count + 1)] = Json.Object();
            foreach (string action in page)
            {
                actions[action] = 1;
            }
        }

        return menu;
    }
}
