namespace Pelmora.Client;

/// <summary>The right page of the quest book: what one quest asks for and what it pays. Previews end with their boxes.</summary>
internal sealed class QuestPage
{
    private const int LastWithHint = 31;
    private const int RowsInColumn = 3;

    private static readonly Lettering letters = new(21) { Shadow = new Color(0, 0, 0, 0.7f), Fits = true };

    private static readonly (string Member, string Name, string Sprite, float IconX, float TextX)[] amounts =
    [
        ("goldCoins", "GoldCoins", "GoldCoin.png", 33, 74),
        ("diamonds", "Diamonds", "Diamond.png", 129, 176),
        ("luxury", "Luxury", "Luxury.png", 242, 287),
        ("experience", "Experience", "Skill.png", 346, 393),
    ];

    private readonly Label descriptionText;
    private readonly Label invitation;
    private readonly Image guide;
    private readonly SceneObject needsContainer;
    private readonly SceneObject rewardsContainer;

    public QuestPage(SceneObject panel)
    {
        var running = new Lettering(20, new Color(0.006f, 0.253f, 0.396f)) { Spacing = 0.9f };
        descriptionText = panel.Text("", (386, 489), (432, 156), running, name: "Description");
        invitation = panel.Text(Shared.Text("ChooseQuest"), (400, 495), (404, 130),
            new Lettering(24, Ink.Cocoa) { Fits = true }, name: "invitation");
        guide = panel.Picture(Shared.Sheet("QuestsWindow")?["Guide.png"], (446, 318), name: "guide");
        panel.Text(Shared.Text("Reward") + ":", (447, 220), (300, 36), letters with { Size = 20 }, name: "Reward");
        needsContainer = panel.Holder("needsContainer", (371, 319));
        needsContainer.Rect!.Size = new Vector2(461, 151);
        rewardsContainer = panel.Holder("rewardsContainer", (364, 33));
        rewardsContainer.Rect!.Size = new Vector2(469, 187);
    }

    public static void Explain(Quest quest) => GUIManager.addWindow<HelpingWindow>().questIndex = quest.Index;

    /// <summary>Takes needs and rewards off the page. The description stays.</summary>
    public void Clear()
    {
        needsContainer.DestroyChildren();
        rewardsContainer.DestroyChildren();
        invitation.Object.ActiveSelf = descriptionText.Text.Length == 0;
        guide.Object.ActiveSelf = true;
    }

    public void Show(Quest quest)
    {
        Clear();
        invitation.Object.ActiveSelf = guide.Object.ActiveSelf = false;
        descriptionText.Rewrite(quest.Description, 20);
        foreach ((int row, QuestNeed need) in quest.Needs.Index())
        {
            AddNeed(need, row < RowsInColumn ? (0, -51 * row) : (232, -51 * (row - RowsInColumn)));
        }

        if (quest.Kind == QuestKind.Main && int.TryParse(quest.Index, out int number) && number is >= 1 and <= LastWithHint)
        {
            needsContainer.Animated("QuestionMark", "QuestionMark", (410, 100), framerate: 24).OnTap(() => Explain(quest));
        }

        AddAmounts(quest.Rewards);
        AddPrizes(quest.Rewards);
    }

    private void AddNeed(QuestNeed need, Pair at)
    {
        const float IconSize = 44;
        SceneObject row = needsContainer.Picture(Shared.Art("NeedsQuestBkg.png"), at, Corner.TopLeft, "NeedsQuestBkg").Object;
        float left = 6;
        if (need.IsThing)
        {
            SceneObject icon = row.Holder("icon", (4, 2));
            icon.Rect!.Size = new Vector2(IconSize);
            icon.ShowPicture(Showcase.ThingPicture(need.Name), margin: 1, need.Name)?.Object.Add<Description>();
            left += IconSize;
        }

        row.Text(Shared.Text(need.Name), (left, 2), (182 - left, 45), letters with { Size = 18, Spacing = 0.7f }, name: "needDesc");
        Lettering count = letters with { Size = 17, Color = need.IsMet ? Color.Hex(0xB8FF9A) : Color.White };
        row.Text($"{need.Done}/{need.Count}", (-3, 0), (46, 49), count, Corner.BottomRight, "countDesc");
    }

    private void AddAmounts(Json rewards)
    {
        foreach ((string member, string name, string sprite, float iconX, float textX) in amounts)
        {
            Image icon = rewardsContainer.Picture(Shared.Art(sprite), name: name);
            icon.Rect.AnchoredPosition = new Vector2(iconX, 166 - (icon.Rect.Height / 2));
            icon.Object.Add<Description>();
            Lettering figures = letters with { Align = Alignment.MiddleLeft };
            rewardsContainer.Text(rewards.TextOf(member, "0"), (textX, 150), (55, 30), figures, name: member + "TextGO");
        }
    }

    private void AddPrizes(Json rewards)
    {
        int boxes = 0;
        SceneObject NextBox() =>
            rewardsContainer.Picture(Shared.Art("RewardBkg.png"), (20 + (143 * boxes++), 5), name: "reward").AsTile().Object;

        foreach (Json clothes in rewards.Find("clothes") ?? [])
        {
            if (clothes.TextOf("gender") == Me.Gender || clothes.TextOf("gender") == "GenM_GenF")
            {
                NextBox().ShowClothes(clothes.TextOf("category"), clothes.TextOf("name"));
            }
        }

        foreach (Json thing in rewards.Find("things") ?? [])
        {
            SceneObject box = NextBox();
            box.ShowPicture(Showcase.ThingPicture(thing.TextOf("name")), name: thing.TextOf("name"))?.Object.Add<Description>();
            var count = new Lettering(21) { Outline = Ink.Navy, Align = Alignment.MiddleRight, Fits = true };
            box.Text("x" + thing.TextOf("count"), (70, 10), (55, 30), count, name: "thingCountTextGO");
        }

        foreach (Json furniture in rewards.Find("furniture") ?? [])
        {
            NextBox().ShowFurniture(furniture.TextOf("category"), furniture.TextOf("name"));
        }
    }
}
