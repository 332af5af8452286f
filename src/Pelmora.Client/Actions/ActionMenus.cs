namespace Pelmora.Client;

/// <summary>
/// The ring of actions around the person or pet that was tapped. What a ring offers is a list of pages "menu1", "menu2" ... in the
/// state, changed by what is possible now.
/// </summary>
/// <param name="ground">What the people of the place stand on.</param>
internal sealed class ActionMenus(SceneObject ground)
{
    private static readonly Json matchThreeBotAnimations = Json.Parse("""{"menu1":{"trainingMatchThree":1,"botMatchThree":1}}""");
    private static readonly Json pumpkinAnimations = Json.Parse("""{"menu1":{"PumpkinCat":1,"PumpkinAngry":1,"PumpkinScared":1}}""");

    private RingMenu? ring;
    private int page = 1;

    /// <summary>Whom the ring is around, or was last.</summary>
    public SceneObject? Tapped { get; private set; }

    public bool IsOpen => ring.Exists();

    /// <summary>The id of the person whose ring is open; the own avatar leaves it empty.</summary>
    public string PlayerID { get; private set; } = "";

    /// <summary>The pet whose ring is open, or "".</summary>
    public string PetID { get; private set; } = "";

    /// <summary>Its key among its owner's pets.</summary>
    public string PetIndex { get; private set; } = "";

    private bool IsOwnPet => PetID == LocationDataManager.PetID(PetIndex, GameManager.user_id);

    /// <summary>Opens the first page of a person's ring.</summary>
    /// <param name="show">One of the rings below.</param>
    public void Open(SceneObject person, Action show)
    {
        Tapped = person;
        PlayerID = person.Name == GameManager.user_id ? "" : person.Name;
        page = 1;
        show();
    }

    /// <summary>Opens the first page of a pet's ring.</summary>
    public void OpenPet(SceneObject pet)
    {
        Tapped = pet;
        PetIndex = pet.Get<AnthroPet>()?.petIndex ?? "";
        PetID = pet.Name;
        page = 1;
        if (IsOwnPet)
        {
            ShowPet();
        }
        else
        {
            ShowGuestPet();
        }
    }

    /// <summary>Shows the next page of the ring that is open.</summary>
    /// <param name="show">The same as when it was opened.</param>
    public void TurnPage(Action show)
    {
        page++;
        show();
    }

    /// <summary>Looks after the ring in each frame: it closes once its owner has gone, or can't be seen any more.</summary>
    public void Update()
    {
        if (ring.Alive() is { IsOwnerInView: false })
        {
            Close();
        }
    }

    public void Close()
    {
        CloseRing();
        PlayerID = "";
        PetID = "";
        PetIndex = "";
    }

    /// <summary>The own avatar's gestures, as the player has chosen them.</summary>
    public void ShowOwn() => ShowPersonRing(RingMenu.Style.Own, State.Find("menuAnimations"));

    /// <summary>What can be done with another player.</summary>
    /// <param name="userID">May be "" on further pages.</param>
    public void ShowGuest(string userID)
    {
        Json source = State["guestAnimations"].Clone();
        AddProposal(source, userID);
        AddSeasonal(source);
        AddCharisma(source, "menu2");
        if (Friend.Is(userID))
        {
            source["menu1"].Remove("addFriend");
        }

        ShowPersonRing(RingMenu.Style.Guest, source);
    }

    public void ShowLumko()
    {
        Json source = State["lumkoAnimations"].Clone();
        AddCharisma(source, "menu1");
        ShowPersonRing(RingMenu.Style.Guest, source);
    }

    public void ShowMatchThreeBot() => ShowPersonRing(RingMenu.Style.Guest, matchThreeBotAnimations);

    public void ShowPumpkins() => ShowPersonRing(RingMenu.Style.Guest, pumpkinAnimations);

    /// <summary>The own pet's ring: a dirty pet can be washed, a sick one healed.</summary>
    public void ShowPet()
    {
        Json source = State["petAnimations"];
        PetRecord? pet = Pets.Find(PetIndex);
        source["menu1"].Remove("cleaning");
        source["menu1"].Remove("vet");
        if (pet is { IsDirty: true })
        {
            source["menu1"]["cleaning"] = 1;
        }
        else if (pet is { IsSick: true })
        {
            source["menu1"]["vet"] = 1;
        }

        ShowPetRing(source);
    }

    private void ShowGuestPet() => ShowPetRing(State["petGuestAnimations"]);

    private static string[] Entries(Json? source, int page) => [.. Emotes.Sorted(source?.Find(Emotes.PageName(page))?.Names ?? [])];

    /// <summary>An engagement between a woman and a man who are free; a wedding between the two who are engaged.</summary>
    private static void AddProposal(Json source, string userID)
    {
        if (userID.Length == 0 || Presence.Find("gender", userID) is not { } gender || gender.Text == Me.Gender)
        {
            return;
        }

        if (Partner.Own is not { } partner)
        {
            source["menu1"]["engagement"] = 1;
        }
        else if (partner.ID == userID && !partner.IsMarried)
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

    /// <summary>How many of the day's duels are left, behind what begins one.</summary>
    private static string DuelsLeft(string entry) =>
        entry is "botMatchThree" or "gameMatchThree" && BoxProgress.Today is var (left, most) ? $" ({left}/{most})" : "";

    private void ShowPersonRing(RingMenu.Style style, Json? source)
    {
        CloseRing();
        if (Tapped.Alive() is not { } around)
        {
            return;
        }

        int pages = Math.Max(1, source?.Count ?? 0);
        page = Math.Min(page, pages);
        bool hasNext = page < pages;
        string[] entries = Entries(source, page);
        ring = RingMenu.Open(ground, around, style, entries.Length + (hasNext ? 1 : 0));
        for (int i = 0; i < entries.Length; i++)
        {
            ring.Add(entries[i], i + 1, note: DuelsLeft(entries[i]));
        }

        if (hasNext)
        {
            ring.AddNext();
        }
    }

    private void ShowPetRing(Json source)
    {
        CloseRing();
        if (Tapped.Alive() is not { } around)
        {
            return;
        }

        string[] entries = Entries(source, page);
        ring = RingMenu.Open(ground, around, RingMenu.Style.Pet, entries.Length);
        for (int i = 0; i < entries.Length; i++)
        {
            ring.Add(entries[i], i + 1, RestTime(entries[i]));
        }
    }

    /// <summary>How long an own pet rests before it learns on, or "".</summary>
    private string RestTime(string trick)
    {
        long wait = IsOwnPet ? Pets.Find(PetIndex)?.RestFrom(trick) ?? 0 : 0;
        return wait > 0 ? Duration.ToTheMinute(wait) : "";
    }

    private void CloseRing()
    {
        ring.Alive()?.Object.Destroy();
        ring = null;
    }
}
