namespace Pelmora.Client;

/// <summary>The quest book: the taken quests on the left page, the chosen one on the right, to be completed or bought out.</summary>
public sealed class Quests : GameWindow
{
    private const float RowStep = 74;
    private const string Opening = "openQuestsAction";

    /// <summary>The right of the VK application to post a link in the player's menu.</summary>
    private const int MenuPermission = 256;

    private static readonly string[] firstQuests = ["0", "1", "2"];
    private static readonly Color rowInk = new(0.217f, 0.136f, 0.011f);

    private QuestPage page = null!;
    private Tabs rows = null!;
    private SceneObject questsContainer = null!;
    private Button completeQuest = null!;
    private Quest? shown;

    /// <summary>The quest that was last asked to be finished for money, and the window that asks for it.</summary>
    private (Quest Quest, Buying Window)? offer;

    /// <summary>The first thing that a newcomer is asked to do is to open the book.</summary>
    public static bool IsUnread =>
        QuestKind.Main.Book?.Contains("0") == true && State.Find("questVariables")?.Has(Opening) != true;

    /// <summary>Lists the taken quests anew.</summary>
    public void loadQuests()
    {
        foreach ((string deed, int count) in Achievements.Reached())
        {
            GameManager.instance.trackQuestEvent(deed, count);
        }

        questsContainer.DestroyChildren();
        AddRows(QuestKind.Main, top: 549);
        AddRows(QuestKind.Additional, top: 291);
        NoteIfNone(QuestKind.Main, "StoryFinished", "NoQuestYet", bottom: 420, height: 180, name: "noStory");
        NoteIfNone(QuestKind.Additional, "FavoursFinished", "WhoGivesQuests", bottom: 250, height: 100, name: "noFavours");
        NoteIfNone(QuestKind.Daily, "DailyQuestDone", "NoQuestYet", bottom: 38, height: 64, name: "noDaily");
        if (QuestKind.Event is { Book: not null, Catalogue.Count: > 0 })
        {
            AddRows(QuestKind.Event, top: 143);
            NoteIfNone(QuestKind.Event, "FestivalQuestDone", "NoQuestYet", bottom: 148, height: 64, name: "noFestival");
        }
        else
        {
            Image placard = Picture("ButtonBlockedQuest.png", (42, 143), on: questsContainer, name: "ButtonBlockedQuest");
            var grey = new Lettering(18, new Color(0.113f, 0.113f, 0.113f)) { Fits = true };
            Label(T("BlockedQuest"), (14, 4), (275, 68), grey, on: placard, name: "BlockedQuest");
        }

        AddRows(QuestKind.Daily, top: 33);
    }

    /// <summary>Shows a quest on the right page.</summary>
    public void generateNeeds(Quest quest)
    {
        shown = quest;
        rows.Chosen = quest.Key;
        page.Show(quest);
        completeQuest.Enable(quest.IsDone);
    }

    /// <summary>Offers to finish a quest for its price. One that is done already is only shown: it costs nothing to hand it in.</summary>
    public void buy(Quest quest)
    {
        if (quest.IsDone)
        {
            generateNeeds(quest);
            return;
        }

        if (quest.SkipPrice is not { } price)
        {
            Notices.Show("PriceUnknown");
            return;
        }

        Buying buying = Buying.Ask("Quest", price, quest.Kind.Name, quest.Index);
        offer = (quest, buying);
        Image preview = Picture("QuestSkipped.png", default, name: "preview");
        var letters = new Lettering(21, new Color(0.141f, 0.298f, 0.561f)) { Fits = true };
        Label(T("CompleteTheQuest").Replace("{0}", quest.Title, StringComparison.Ordinal), (-36, 18), (262, 58), letters, on: preview,
            name: "previewTextGO");
        buying.Show(buying.setPreview(preview.Object));
    }

    protected override IEnumerator Build()
    {
        QuestEvents.Report(Opening);
        yield return LoadThings();
        yield return Panel("QuestsWindow");
        Label(T("Quests"), (296, 676), (300, 58),
            new Lettering(40, Ink.Cocoa) { Shadow = Ink.Cream, ShadowAt = (0, -2), Fits = true }, name: "title");
        var heading = new Lettering(20, new Color(0, 0.166f, 0.264f)) { Fits = true };
        Label(T("Main quests"), (43, 622), (300, 40), heading, name: "MainQuests");
        Label(T("Additional quests"), (43, 364), (300, 40), heading, name: "AdditionalQuests");
        Label($"{T("Daily quests")} {T("until")} {ServerDate.NextMidnight}", (43, 106), (300, 40), heading, name: "DailyQuests");
        questsContainer = Holder(name: "questsContainer");
        rows = new Tabs(key => Choose(QuestKind.All.SelectMany(kind => kind.Taken).FirstOrDefault(quest => quest.Key == key)));
        page = new QuestPage(goPanel!);
        completeQuest = Button("CompleteQuest.png", (494, 264), T("Complete"), Complete, new Lettering(19, rowInk), name: "CompleteQuest");
        completeQuest.Enable(false);
        Cross((834, 672));
        loadQuests();

        OnData("successfullyGetQuest", _ => TakeNews());
        OnData("initialization", _ => TakeNews());
        OnData("successfullySetQuestVariables", _ => TickDone());
        OnData("successfullyCompletedQuest", OnCompleted);
        OnData("successfulPurchase", purchase =>
        {
            if (purchase.Has("successfullyCompletedQuest"))
            {
                OnCompleted(purchase);
            }
        });
    }

    /// <summary>The mascot has a word for the first quest that is completed, and another for the second.</summary>
    private static void ShowMascotDialog()
    {
        if (firstQuests.All(index => QuestKind.Main.Book?.Has(index) == true))
        {
            NPCDialogManager.instance?.showDialog(1, "Lumko");
        }
        else if (!State.Has("showedLumkoDialog2"))
        {
            NPCDialogManager.instance?.showDialog(2, "Lumko");
            State["showedLumkoDialog2"] = "1";
            int granted = SocketDataCommunication.instance.queryvars?.IntOf("api_settings") ?? 0;
            if (GameManager.platform == "vk" && (granted & MenuPermission) == 0)
            {
                SocialNetworks.Vk.ShowSettingsBox($"{MenuPermission}");
            }
        }
    }

    /// <summary>An empty part of the page says that all is done, or where more is to be had.</summary>
    private void NoteIfNone(QuestKind kind, string done, string open, float bottom, float height, string name)
    {
        if (!kind.Taken.Any())
        {
            string note = T(kind.IsExhausted ? done : open).Replace("{0}", ServerDate.NextMidnight, StringComparison.Ordinal);
            Label(note, (62, bottom), (264, height), new Lettering(17, Ink.Cocoa) { Fits = true }, on: questsContainer, name: name);
        }
    }

    private void AddRows(QuestKind kind, float top)
    {
        Atlas? portraits = Shared.Sheet("SmallCharacters");
        var letters = new Lettering(18, rowInk) { Align = Alignment.MiddleLeft, Spacing = 0.8f, Fits = true };
        foreach ((int place, Quest quest) in kind.Listed.Index())
        {
            Image row = Picture("ButtonQuest.png", (42, top - (RowStep * place)), on: questsContainer, name: quest.Key);
            rows.Add(quest.Key, row, Art("ButtonQuestChosen.png"));
            bool hasGiver = quest.Kind != QuestKind.Daily && quest.Character.Length > 0;
            float left = hasGiver ? 74 : 40;
            Label(quest.Title, (left, 7), (242 - left, 64), letters, on: row, name: "Title");
            Button("SkipQuest.png", (246, 10), () => buy(quest), on: row, name: "SkipQuest").Object.Add<Description>();
            if (hasGiver)
            {
                Picture(portraits?[quest.Character + ".png"], (10, 10), on: row, name: quest.Character);
            }

            row.Object.OwnedMark((left - 34, hasGiver ? 2 : 21)).Object.ActiveSelf = quest.IsDone;
        }
    }

    /// <summary>A deed was counted while the book is open.</summary>
    private void TickDone()
    {
        foreach (Quest quest in QuestKind.All.SelectMany(static kind => kind.Listed).Where(static quest => quest.IsDone))
        {
            if (questsContainer.Find(quest.Key)?.Find("daw") is { ActiveSelf: false } tick)
            {
                tick.ActiveSelf = true;
                if (quest == shown)
                {
                    generateNeeds(quest);
                }
            }
        }
    }

    private void Choose(Quest? quest)
    {
        if (quest is null)
        {
            return;
        }

        // The first real task comes with its pictures unasked.
        if (quest == new Quest(QuestKind.Main, "1"))
        {
            QuestPage.Explain(quest);
        }

        generateNeeds(quest);
    }

    private void Complete()
    {
        if (SocketDataCommunication.Ask("tryCompleteQuest", ("type", shown!.Kind.Name), ("index", shown.Index)) is not null
            && shown.Kind == QuestKind.Main && firstQuests.Contains(shown.Index))
        {
            ShowMascotDialog();
        }
    }

    /// <summary>A new day's quest has taken the place of yesterday's, or the whole state has come anew after a lost line.</summary>
    private void TakeNews()
    {
        if (shown is not null && !shown.Kind.Taken.Contains(shown))
        {
            ClearPage();
        }

        if (offer is (var quest, var buying) && !quest.Kind.Taken.Contains(quest))
        {
            buying.Alive()?.close();
        }

        loadQuests();
    }

    /// <summary>The state has taken the reply in already.</summary>
    private void OnCompleted(Json reply)
    {
        if (shown?.Key == reply.TextOf("type") + reply.TextOf("index"))
        {
            ClearPage();
        }

        Notices.Show("QuestComplete");
        loadQuests();
    }

    private void ClearPage()
    {
        shown = null;
        page.Clear();
        rows.Chosen = null;
        completeQuest.Enable(false);
    }
}
