namespace Pelmora.Client;

/// <summary>
/// What the rings of actions offer. Each is a list of pages "menu1", "menu2" ... in the state, changed by what is possible now.
/// </summary>
public sealed partial class ActionsManager
{
    private static readonly Json matchThreeBotAnimations = Json.Parse("""{"menu1":{"trainingMatchThree":1,"botMatchThree":1}}""");
    private static readonly Json pumpkinAnimations = Json.Parse("""{"menu1":{"PumpkinCat":1,"PumpkinAngry":1,"PumpkinScared":1}}""");

    private RingMenu? menu;
    private SceneObject? clickedPlayer;
    private SceneObject? clickedPet;
    private int menuIndex = 1;
    private bool isClickedToShowMenu;

    /// <summary>The own avatar's gestures, as the player has chosen them.</summary>
    public void showMenu() => ShowAvatarMenu(RingMenu.Style.Own, State.Find("menuAnimations"));

    /// <summary>What can be done with another player. Further pages need no id.</summary>
    public void showGuestMenu(string userID)
    {
        Json source = State["guestAnimations"].Clone();
        AddProposal(source, userID);
        AddSeasonal(source);
        AddCharisma(source, "menu2");
        if (Friend.Is(userID))
        {
            source["menu1"].Remove("addFriend");
        }

        ShowAvatarMenu(RingMenu.Style.Guest, source);
    }

    public void showLumkoMenu()
    {
        Json source = State["lumkoAnimations"].Clone();
        AddCharisma(source, "menu1");
        ShowAvatarMenu(RingMenu.Style.Guest, source);
    }

    public void ShowMatchThreeBotMenu() => ShowAvatarMenu(RingMenu.Style.Guest, matchThreeBotAnimations);

    public void ShowPumpkinMenu() => ShowAvatarMenu(RingMenu.Style.Guest, pumpkinAnimations);

    /// <summary>The own pet's menu: a dirty pet can be washed, a sick one healed.</summary>
    public void showPetMenu()
    {
        Json source = State["petAnimations"];
        Json? status = State.Find("pets", clickedPetIndex, "status");
        source["menu1"].Remove("cleaning");
        source["menu1"].Remove("vet");
        if (PetStatus.IsDirty(status))
        {
            source["menu1"]["cleaning"] = 1;
        }
        else if (PetStatus.IsSick(status))
        {
            source["menu1"]["vet"] = 1;
        }

        ShowPetMenu(source);
    }

    public void showGuestPetMenu() => ShowPetMenu(State["petGuestAnimations"]);

    /// <summary>Closes the open menu.</summary>
    public void HideInteractionElements()
    {
        CloseRing();
        clickedPlayerID = "";
        clickedPetID = "";
        clickedPetIndex = "";
        isClickedToShowMenu = false;
    }

    private static string[] Entries(Json? source, int page) => [.. Emotes.Sorted(source?.Find(Emotes.PageName(page))?.Names ?? [])];

    /// <summary>An engagement between a woman and a man who are free; a wedding between the two who are engaged.</summary>
    private static void AddProposal(Json source, string userID)
    {
        if (userID.Length == 0 || Presence.Find("gender", userID) is not { } gender || gender.Text == Me.Gender)
        {
            return;
        }

        if (State.Find("wedding") is not { Count: > 1 } couple)
        {
            source["menu1"]["engagement"] = 1;
        }
        else if (couple[0].Text == userID && couple[1].Text != "2")
        {
            source["menu1"]["wedding"] = 1;
        }
    }

    private static void AddCharisma(Json source, string page)
    {
        if (SkillTraining.IsReady("charisma"))
        {
            source[page]["charisma"] = 1;
        }
    }

    /// <summary>Pumpkins, valentines and snowballs in their seasons, a duel on any day.</summary>
    private static void AddSeasonal(Json source)
    {
        DateOnly today = ServerDate.Today;
        Offer("menu1", "pumpkin", Season.Halloween);
        Offer("menu1", "valentine", Season.Valentines);
        Offer("menu2", "scare", Season.Snowballs);
        source["menu2"]["gameMatchThree"] = 1;

        void Offer(string page, string entry, Season season)
        {
            if (season.IsOn(today))
            {
                source[page][entry] = 1;
            }
        }
    }

    private void ShowAvatarMenu(RingMenu.Style style, Json? source)
    {
        CloseRing();
        if (clickedPlayer.Alive() is not { } around)
        {
            return;
        }

        int pages = Math.Max(1, source?.Count ?? 0);
        menuIndex = Math.Min(menuIndex, pages);
        bool hasNext = menuIndex < pages;
        string[] entries = Entries(source, menuIndex);
        menu = RingMenu.Open(Object, around, style, entries.Length + (hasNext ? 1 : 0));
        for (int i = 0; i < entries.Length; i++)
        {
            menu.Add(entries[i], i + 1);
        }

        if (hasNext)
        {
            menu.AddNext();
        }
    }

    private void ShowPetMenu(Json source)
    {
        CloseRing();
        if (clickedPet.Alive() is not { } around)
        {
            return;
        }

        string[] entries = Entries(source, menuIndex);
        menu = RingMenu.Open(Object, around, RingMenu.Style.Pet, entries.Length);
        for (int i = 0; i < entries.Length; i++)
        {
            menu.Add(entries[i], i + 1, RestTime(entries[i]));
        }
    }

    /// <summary>How long an own pet rests before it learns on, or "".</summary>
    private string RestTime(string trick)
    {
        bool isOwn = clickedPetID == LocationDataManager.PetID(clickedPetIndex, GameManager.user_id);
        Json? skill = isOwn ? State.Find("pets", clickedPetIndex, "skills", trick) : null;
        int wait = (skill?.IntOf("time") ?? 0) - GameManager.instance.m_time;
        return skill is not null && wait >= 1 && skill.IntOf("level") < PetActions.MasteredTrick
            ? Duration.InHoursAndMinutes(wait)
            : "";
    }

    private void CloseRing()
    {
        menu.Alive()?.Object.Destroy();
        menu = null;
    }
}
