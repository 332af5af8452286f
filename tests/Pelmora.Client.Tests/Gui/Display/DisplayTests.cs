using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class DisplayTests : GuiTest
{
    private static Json State => GameManager.initializationData;

    [Theory]
    [InlineData("Player", null, false, "HomeSettings roomsIcon")]
    [InlineData("Guest", null, false, "ToHome roomsIcon")]
    [InlineData("Lumko", "moderator", false, "ToHome Administration")]
    [InlineData("inLocation", "admin", true, "ToHome HomeSettings Administration")]
    [InlineData("inLocation", "user", false, "ToHome")]
    public void Each_place_has_its_tools(string mode, string? rights, bool owner, string expected)
    {
        if (rights is not null)
        {
            State["adminRights"] = rights;
        }

        if (owner)
        {
            State["youOwner"] = 1;
        }

        Gui.Init(mode);

        string[] tools = ["ToHome", "HomeSettings", "Administration", "roomsIcon"];
        Assert.Equal(expected.Split(' ').Order(), tools.Where(tool => Gui.gui.Find(tool) is not null).Order());
    }

    [Fact]
    public void Rebuilding_keeps_the_chat_and_one_listener_each()
    {
        int before = SocketMultiplayer.instance.onMessage.Count;
        Gui.Init("Player");
        var chat = new SceneObject("Chat", Gui.gui);
        int listening = SocketMultiplayer.instance.onMessage.Count;

        Gui.Init();
        GameManager.instance.resolutionChanged.Raise();

        Assert.True(chat.IsAlive);
        Assert.Equal(listening, SocketMultiplayer.instance.onMessage.Count);
        Assert.Single(Gui.gui.Children, child => child.Name == "LeftBkg");

        Gui.Destroy();
        Frame.Step(0.01);
        Assert.Equal(before, SocketMultiplayer.instance.onMessage.Count);
        int elements = Gui.gui.Children.Count;
        GameManager.instance.resolutionChanged.Raise();
        Assert.Equal(elements, Gui.gui.Children.Count);
    }

    [Fact]
    public void A_new_size_is_taken_even_in_a_slow_frame()
    {
        Gui.Init("Player");
        Screen.SetSize(1600, 900);
        Frame.Step(0.3);
        Assert.Equal((1066 - 528) / 93, Find("avatarsContainer").Children.Count);
    }

    [Theory]
    [InlineData("denyAccess")]
    [InlineData("roomInEditMode")]
    [InlineData("enterLocationPassword")]
    [InlineData("locationsList")]
    public void The_way_home_is_asked_for_once_until_it_is_refused_or_nothing_comes(string refusal)
    {
        Gui.Init("Guest");
        Tap("ToHome");
        Tap("ToHome");
        Assert.Equal("""{"command":"connectToRoom","room":"7","requestTime":1600000000}""", Assert.Single(Sent).Write());

        // Without a refusal, a later question that is answered says that none will come.
        Pass(refusal == "locationsList" ? 11 : 0.1);
        SocketMultiplayer.instance.Heard($$"""{"command":"{{refusal}}"}""");
        Pass(0.1);
        Tap("ToHome");
        Assert.Equal(2, Sent.Count(static message => message.TextOf("command") == "connectToRoom"));
    }

    [Fact]
    public void Balances_follow_whatever_message_names_them()
    {
        Gui.Init("Player");
        Hear("""{"command":"successfulPurchase","diamonds":150,"goldCoins":"20"}""");

        Assert.Equal(("150", "20"), (Find("BalanceDiamonds").Get<Label>()!.Text, Find("BalanceGold").Get<Label>()!.Text));
        Assert.Equal((JsonKind.String, JsonKind.String), (State["diamonds"].Kind, State["goldCoins"].Kind));

        Label gold = Find("BalanceGold").Get<Label>()!;
        Hear("""{"goldCoins":2000000000}""");
        Assert.InRange(gold.PreferredWidth, 1, gold.Rect.Width);
        Hear("""{"goldCoins":20}""");
        Assert.Equal(16, gold.Style.Size);
    }

    [Fact]
    public void Vip_and_subscription_count_down_in_steps()
    {
        State["vip"] = GameManager.instance.m_time + 25;
        State["active_simple_sub"] = 1;
        State["active_simple_sub_time"] = GameManager.instance.m_time + 90_000;
        State["subscriptions"] = Json.Parse("""{"sub1":1}""");
        Gui.Init("Player");
        Label vip = Find("vipTimeTextGO").Get<Label>()!;
        Label subscription = Find("subscriptionTimeTextGO").Get<Label>()!;
        Assert.Equal(("25 s", "1 d 1 h"), (vip.Text, subscription.Text));

        Pass(10.2);
        Assert.Equal("15 s", vip.Text);
        Pass(20.4);
        Assert.Equal("", vip.Text);

        Hear($$"""{"updateSubscriptions":1,"active_simple_sub_time":{{GameManager.instance.m_time + 5}}}""");
        Pass(10.2);
        Assert.Equal(("", 0), (subscription.Text, State["subscriptions"].Count));

        Hear($$"""{"updateSubscriptions":1,"active_simple_sub_time":{{GameManager.instance.m_time + 90_000}}}""");
        Assert.Equal("1 d 1 h", subscription.Text);
        Hear("""{"command":"successfullyCancelledSubscription"}""");
        Assert.Equal("", subscription.Text);

        Hear($$"""{"updateVIP":1,"vip":{{GameManager.instance.m_time + 7300}}}""");
        Assert.Equal("2 h 1 m", vip.Text);
        Hear($$"""{"updateVIP":1,"vip":5}""");
        Assert.Equal("2 h 1 m", vip.Text);
    }

    /// <summary>In 2038 the seconds outgrow 32 bits.</summary>
    [Fact]
    public void Vip_is_right_in_2040_and_at_once_after_the_machine_has_slept()
    {
        GameManager.instance.m_time = 2_208_988_800;
        State["vip"] = GameManager.instance.m_time + 180_000;
        Gui.Init("Player");
        Label vip = Find("vipTimeTextGO").Get<Label>()!;
        Assert.Equal((true, "2 d 2 h"), (Vip.IsActive, vip.Text));

        Dispatch.onDataMessage($$"""{"command":"updateClientTime","time":{{GameManager.instance.m_time + 90_000}}}""");
        Pass(0.1);
        Assert.Equal("1 d 1 h", vip.Text);
    }

    [Fact]
    public void The_first_working_effect_is_shown_until_it_ends()
    {
        long now = GameManager.instance.m_time;
        State["effects"] = Json.Parse($$"""{"PumpkinCat":{{now}},"C_Increase":{{now + 3}},"C_Decrease":{{now + 90}}}""");
        Gui.Init("Player");
        SceneObject icon = Find("C_IncreaseEffect");
        Assert.Null(World.Find("C_DecreaseEffect"));

        Pass(1.1);
        Assert.Equal("2 s", icon.Find("timeText")!.Get<Label>()!.Text);
        Tap("C_IncreaseEffect");
        Assert.Equal("C_Increase", GameManager.instance.windowsGUI.Get<DeleteEffectConfirmation>()!.actualEffect);
        Pass(2.2);
        Assert.False(icon.IsAlive);
    }

    [Theory]
    [InlineData("2022-10-15", "EventLocation", false)]
    [InlineData("2022-11-11", "", false)]
    [InlineData("2022-12-01", "CalendarGift", false)]
    [InlineData("2023-01-05", "CalendarGift", false)]
    [InlineData("2023-01-06", "", false)]
    [InlineData("2023-04-03", "BoxesShop LimitShop", false)]
    [InlineData("2023-04-08", "BoxesShop", false)]
    [InlineData("2023-06-08", "EventValute", true)]
    [InlineData("2023-06-24", "", true)]
    [InlineData("2023-06-25", "", false)]
    public void Offers_come_and_go_by_the_servers_date(string day, string icons, bool sale)
    {
        // The server's day begins three hours before midnight in Greenwich.
        int first = (int)(DateTime.Parse(day + "T00:00:00Z", null, System.Globalization.DateTimeStyles.AdjustToUniversal)
            - DateTime.UnixEpoch).TotalSeconds - 10800;
        foreach (int time in new[] { first, first + 86399 })
        {
            var offers = new DatedOffers(time);
            Assert.Equal(icons, string.Join(' ', offers.Icons));
            Assert.Equal(sale ? "DiamondsShopSale" : "DiamondsShop", offers.DiamondsShop);
        }
    }

    [Theory]
    [InlineData(86399, "0", false)]
    [InlineData(86400, "0", true)]
    [InlineData(86400, "1", false)]
    public void The_calendar_is_marked_while_its_gift_waits(int since, string taken, bool marked)
    {
        Sheet("Exclamation", ("Exclamation.png", 20, 40), ("Exclamation_0.png", 20, 40));
        State["timestampCalendar"] = GameManager.instance.m_time - since;
        State["takeGiftEntries"] = taken;
        Gui.Init("Player");
        Assert.Equal(marked, Find("Calendar").Find("Exclamation") is not null);

        Hear("""{"command":"successfullyTakeGiftEntries"}""");
        Assert.Null(Find("Calendar").Find("Exclamation"));
    }

    [Fact]
    public void The_mark_returns_when_the_game_stays_open_for_a_day()
    {
        Sheet("Exclamation", ("Exclamation.png", 20, 40), ("Exclamation_0.png", 20, 40));
        State["CalendarEntriesExtended"] = Json.Parse("""{"month1":{"1":{},"2":{}}}""");
        (State["currentMonth"], State["currentDay"], State["takeGiftEntries"]) = (1, 1, 1);
        State["timestampCalendar"] = GameManager.instance.m_time;
        Gui.Init("Player");
        Pass(11);
        Assert.Null(Find("Calendar").Find("Exclamation"));
        GameManager.instance.m_time += 86400;
        Pass(11);
        Assert.NotNull(Find("Calendar").Find("Exclamation"));
    }

    [Fact]
    public void Every_button_answers_a_tap()
    {
        GameManager.instance.m_time = 1_680_523_200;
        State["adminRights"] = "admin";
        State["youOwner"] = 1;
        Gui.Init("inLocation");
        SceneObject[] buttons = [.. Gui.gui.Children.Where(part => part.Name is not ("SettingsPanel" or "AvaArrowsBkg"))
            .SelectMany(part => part.Tree()).Where(thing => thing.Get<Button>() is not null && thing.Name is not ("Shops" or "Other"))];
        Assert.True(buttons.Length >= 19);
        foreach (SceneObject button in buttons)
        {
            int before = Answers();
            button.Get<Button>()!.Click();
            Assert.True(Answers() > before, $"{button.Name} does nothing");
        }

        int Answers() =>
            Sent.Count + Gui.counterNotifications + GameManager.instance.windowsGUI.Components.Count + (Gui.mobileChat!.IsActive ? 1 : 0);
    }

    /// <summary>By the place, since some buttons lead elsewhere there.</summary>
    [Theory]
    [InlineData("Player", "LanguagesIcon LanguagesSelect, VIP VIPBuyShop, Top TopPlayers, Subscribes Subscribes, HomeSettings HomeKick, "
        + "Calendar CalendarEntries, AddValuteDiamonds DiamondsShop, AddValuteGold GoldCoinsShop, Quests Quests, Profile Profile, "
        + "Notebook FriendsList, Locations Locations, Job JobSelection")]
    [InlineData("inLocation", "HomeSettings LocationKick, Administration Administration")]
    public void Each_button_opens_its_own_window(string mode, string buttons)
    {
        GameManager.instance.m_time = 1_680_523_200;
        (State["adminRights"], State["youOwner"]) = ("moderator", 1);
        Gui.Init(mode);
        Assert.Equal(buttons, string.Join(", ", buttons.Split(", ").Select(pair => pair.Split(' ')[0]).Select(name =>
        {
            Find(name).Get<Button>()!.Click();
            GameWindow opened = GameManager.instance.windowsGUI.Components.OfType<GameWindow>().Last();
            opened.Destroy();
            return $"{name} {opened.GetType().Name}";
        })));
    }

    [Fact]
    public void What_the_player_has_and_needs_shows_at_once()
    {
        // Heard while the place was loaded.
        Hear("""{"command":"updateBalance","diamonds":"5","goldCoins":"7"}""");
        Gui.Init("Player");
        Pass(1.5);
        Assert.Equal(("5", "7"), (Find("BalanceDiamonds").Get<Label>()!.Text, Find("BalanceGold").Get<Label>()!.Text));
        Assert.Equal([74, 37, 0, 18.5f], new[] { "FoodStrip", "TalkStrip", "SoapStrip", "GameStrip" }
            .Select(strip => Find(strip).Find("NeedsBkg.png/stripMasked")!.Rect!.Width));
    }

    [Fact]
    public void A_plate_grows_with_its_words_and_goes_with_them()
    {
        Gui.Init("Player");
        Label time = Find("vipTimeTextGO").Get<Label>()!;
        SceneObject plate = Find("VIP").Children[time.Object.Index - 1];
        Assert.False(plate.IsActive);

        Hear($$"""{"updateVIP":1,"vip":{{GameManager.instance.m_time + 7300}}}""");
        Assert.True(plate.IsActive);
        Assert.Equal(time.PreferredWidth + (2 * Backing.Margin), plate.Rect!.Width, 0.01f);
        Assert.Equal(time.Rect.AnchoredPosition.X + 72, plate.Rect.AnchoredPosition.X + (plate.Rect.Width / 2), 0.01f);
    }

    [Fact]
    public void The_dial_turns_its_pages()
    {
        Gui.Init("Player");
        SceneObject dial = Find("RightBkg");
        string Page() => string.Join(' ', dial.Children.Select(icon => icon.Name));
        Assert.Equal("Hobbie Job EditMode Shops Other", Page());

        Pass(2.6);
        Tap("Shops");
        Pass(2.6);
        Tap("Back");
        Pass(2.6);
        Tap("Other");
        Assert.Equal("Inventory ClothesInventory FurnitureInventory Animations Back", Page());
        Pass(2.6);
        Assert.Equal(62.18f, dial.Find("Back")!.Rect!.AnchoredPosition.X, 0.01f);
        Assert.Equal(41.94f, dial.Find("Back")!.Rect!.AnchoredPosition.Y, 0.01f);

        Tap("Inventory");
        Assert.Equal("Hobbie Job EditMode Shops Other", Page());
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("cook", 0)]
    public void A_hobby_comes_with_a_profession(string profession, int notices)
    {
        State["currentProfessionUnity"] = profession;
        Gui.Init("Player");
        Pass(2.6);
        Tap("Hobbie");
        Assert.Equal((notices, notices == 0), (Gui.counterNotifications, GameManager.instance.windowsGUI.Get<Hobbie>() is not null));
    }

    [Fact]
    public void Away_from_home_furniture_is_out_of_reach()
    {
        Gui.Init("inLocation");
        Pass(2.6);
        Tap("Shops");
        SceneObject shop = Find("FurnitureShop");
        Assert.Null(shop.Get<Button>());
        Assert.Equal(0.5f, shop.Get<Image>()!.Color.A);
        Assert.NotNull(Find("ClothesShop").Get<Button>());
    }
}
