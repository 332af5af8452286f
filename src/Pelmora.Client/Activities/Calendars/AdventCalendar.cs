namespace Pelmora.Client;

/// <summary>The doors of December. One more opens each midnight, and the server hands out what lies behind the open ones.</summary>
public sealed class AdventCalendar : GameWindow
{
    /// <summary>The first door opens a day later.</summary>
    private static readonly long start_time_advent = ServerDate.StartOf(Season.AdventEve);

    private const int Doors = 21;
    private const int TopRow = 3;
    private const string CacheKey = "AdventCalendar2020";

    private static readonly Color red = Color.Hex(0xE01818);

    private Json adventCalendar = null!;
    private SceneObject doors = null!;
    private Label timesLeftText = null!;

    protected override float Shade => 0;

    private static long DaysGone => (GameManager.instance.m_time - start_time_advent) / ServerDate.SecondsInDay;

    /// <summary>Lays the doors anew, as they are today.</summary>
    public void GenerateCalendar()
    {
        doors.DestroyChildren();
        for (int day = 1; day <= Doors; day++)
        {
            (int row, int column) = Math.DivRem(day - TopRow - 1, 6);
            Pair at = day <= TopRow ? (250 + (131 * (day - 1)), 410) : (54 + (131 * column), 278 - (131 * row));
            bool isOpen = day <= DaysGone;
            Image cell = Picture((isOpen ? null : Door(day)) ?? Art("preview.png"), at, on: doors, name: $"preview_{day}");
            if (!isOpen)
            {
                Label($"{day}", (10, 0), (99, 112), new Lettering(60, red) { Shadow = Color.White, Fits = true }, on: cell, name: "number");
            }
            else if (adventCalendar.Find($"{day}") is { } gift)
            {
                ShowGift(cell.AsTile().Object, gift);
            }
        }
    }

    protected override IEnumerator Build()
    {
        yield return LoadJson(CacheKey, "//AdventCalendar2022.json");
        adventCalendar = Catalogue(CacheKey);
        yield return Need(adventCalendar.Count > 0);
        yield return Panel("Bkg", sheet: "AdventAtlas", file: "//Windows//AdventAtlas");
        var letters = new Lettering(26) { Shadow = new Color(0.2353f, 0.0118f, 0.4431f), Spacing = 0.8f };
        timesLeftText = Label("", (650, 413), (226, 100), letters, name: "timeLeft");
        doors = Holder(name: "doors");
        Cross((858, 507)).Object.LocalScale = new Vector2(1.3f);
        OnData("successfully_get_advent", ShowGranted);
        StartRoutine(TimerCounter());
    }

    private static string Potion(Json gift) => gift.TextOf("name") == "C_Increase" ? "Increase" : "Decrease";

    private static Json? AsReward(Json gift) => gift.TextOf("type") switch
    {
        "clothes" => new Json { { "Type", "Clothes" }, { "Category", gift.TextOf("category") }, { "Name", gift.TextOf("name") } },
        "furniture" => new Json { { "Type", "Furniture" }, { "Category", gift.TextOf("category") }, { "Name", gift.TextOf("name") } },
        "potion" => new Json { { "Type", "InventoryThing" }, { "Name", Potion(gift) }, { "Count", gift.TextOf("count") } },
        "goldCoins" => new Json { { "Type", "Valute" }, { "Name", "BigGoldCoin" }, { "Count", gift.TextOf("count") } },
        "diamonds" => new Json { { "Type", "Valute" }, { "Name", "BigDiamond" }, { "Count", gift.TextOf("count") } },
        _ => null,
    };

    /// <summary>The doors take turns in their colours.</summary>
    private Sprite? Door(int day) => Sheet("AdventAtlas")!.TryGet($"door{day % 4}.png", out Sprite? door) ? door : null;

    /// <summary>Follows the server's clock, so that it neither drifts nor misses a midnight while the machine sleeps.</summary>
    private IEnumerator TimerCounter()
    {
        GameManager game = GameManager.instance;
        DateOnly? laidFor = null;
        while (true)
        {
            long now = game.m_time;
            if (laidFor != ServerDate.Today)
            {
                laidFor = ServerDate.Today;
                GenerateCalendar();
                SocketDataCommunication.Send("check_advent_reward");
            }

            string wait = Duration.InFull(Math.Max(ServerDate.SecondsToMidnight, start_time_advent + ServerDate.SecondsInDay - now));
            timesLeftText.Rewrite(DaysGone < Doors ? $"{T("NextReward")}\n{wait.TrimEnd()}" : "", 24);
            while (game.m_time == now)
            {
                yield return null;
            }
        }
    }

    private void ShowGift(SceneObject cell, Json gift)
    {
        switch (gift.TextOf("type"))
        {
            case "furniture":
                cell.ShowFurniture(gift.TextOf("category"), gift.TextOf("name"));
                break;
            case "clothes":
                SceneObject doorway = Picture("doorway.png", default, on: cell, name: "doorway").AsMask();
                CloseUp.Show(doorway, middle: (63, 54), room: (84, 88), gift.TextOf("category"), gift.TextOf("name"));
                break;
            case "potion":
                Counted(gift.TextOf("name"), Potion(gift) + ".png", (37, 33), scale: 0.5f);
                break;
            case "diamonds":
                Counted("Diamonds", "BigDiamond.png", (28, 38), scale: 0.7f);
                break;
            case "goldCoins":
                Counted("GoldCoins", "BigGoldCoin.png", (33, 40), scale: 0.5f);
                break;
        }

        void Counted(string name, string sprite, Pair at, float scale)
        {
            SceneObject icon = Picture(sprite, at, on: cell, name: name).Object;
            icon.LocalScale = new Vector2(scale);
            icon.Add<Description>();
            Label(gift.TextOf("count"), (18, 4), (85, 40),
                new Lettering(25, red) { Outline = Color.White, Fits = true }, on: cell, name: "rewardText");
        }
    }

    private void ShowGranted(Json reply)
    {
        IEnumerable<Json> gifts = (reply.Find("rewards") ?? []).Select(day => adventCalendar.Find(day.Text)).OfType<Json>();
        GUIManager.addWindow<OpenedBox>().rewards = Json.Array(gifts.Select(AsReward).OfType<Json>());
    }
}
