namespace Pelmora.Client;

/// <summary>
/// What every place and window may show, in the order and the batches in which it is fetched. A sheet is a name, followed by its
/// file without ending unless that is "//Windows//" + name + "Atlas".
/// </summary>
internal static class Preloads
{
    /// <summary>The bar's value when a batch starts; a negative one leaves the bar alone.</summary>
    public static readonly (float Progress, string Sheets)[] Batches =
    [
        (-1, """
            MobileGUI=GUIElements//MobileGUI AcceptanceOfConditions NotificationBackground GUIElements=GUIElements//GUIElements
            ProfileBkgs=GUIElements//ProfileBkgsAtlas ClothesWindow DiamondsShopWindow GoldCoinsShopWindow
            DiamondsShopGUI=GUIElements//DiamondsShopGUIAtlas BallWalking=Animated//BallWalking ChatGui=ChatGUI//Default//Default
            DeleteEffectWindow
            """),
        (-1, """
            HomeKickGUI=GUIElements//HomeKickGUIAtlas SubscribesGUI=GUIElements//SubscribesGUIAtlas
            VIPBuyShopGUI=GUIElements//VIPBuyShopGUIAtlas TopPlayersGUI=GUIElements//TopPlayersGUIAtlas
            GoldCoinsShopGUI=GUIElements//GoldCoinsShopGUIAtlas ChangeNicknameWindow BlocksWindow HelpingWindow
            """),
        (0.16f, """
            AdventAtlas=Windows//AdventAtlas ChangeGenderWindow DivorceWindow ComplaintWindow FurnitureWindow
            ShopCategories=GUIElements//ShopCategories BuyingWindow Exclamation=GUIElements//ExclamationAtlas
            """),
        (0.21f, """
            Like=GUIElements//LikeAtlas LikeClouds=GUIElements//LikeCloudsAtlas Pieces=GUIElements//PiecesAtlas
            GetSkill=GUIElements//GetSkillAnimation SkillTimer=GUIElements//SkillTimerAtlas ArrowCalendar=GUIElements//ArrowAtlas
            LocationsWindow
            """),
        (0.28f, "AnimationsWindow MailWindow InventoryWindow FriendsListWindow FriendsListForSendWindow QuestsWindow ZooMarketWindow"),
        (0.35f, """
            ZooClothesShopWindow ZooAccessoriesWindow ZooManagementWindow EndJobWindow FishingWindow
            Fishing=MiniGames//Fishing//Fishing FishingShop=Windows//FishingShopWindowAtlas
            """),
        (0.42f, """
            FindTwoWindow FindTwo=MiniGames//FindTwo//FindTwo FindTwoPlayWindow ExchangeWindow HobbieWindow OpenedBoxWindow
            OpenedBoxLighting
            """),
        (0.49f, """
            ConfirmCreateHobbieWindow ToyMachineWindow ToyMachine=MiniGames//ToyMachine//ToyMachineAtlas ToyMachineCollectionWindow
            ToyMachineCollectionWinWindow ProfileWindow VisitCardWindow
            """),
        (0.56f, """
            SkillsWindow JobSelectWindow ConfirmSelectJobWindow CareerLadderWindow CreateLocationWindow PasswordWindow PotionsWindow
            ClothesShopIcons=GUIElements//ClothesShopIcons
            """),
        (0.63f, """
            CalendarEntriesWindow VIPBuyShopWindow SubscribesWindow HomeKickWindow LocationKickWindow TopPlayersWindow
            RequestConsumablesWindow
            """),
        (0.69f, "GiveConsumableWindow"),
        (-1, "clickBtn.wav notificationSmall.wav notificationBig.wav GachaPon.wav GachaToyOut.wav paste.wav take.wav walk.wav"),
        (0.75f, """
            Stickers=Stickers//Stickers StickersLamb=Stickers//StickersLamb AnimationIcons=GUIElements//AnimationIcons
            AnimationPetIcons=GUIElements//AnimationPetIcons Ilu=PlayerAnimations//Ilu1 AnimBook=PlayerAnimations//AnimBook1
            Talking=PlayerAnimations//Talking1 Kiss=PlayerAnimations//Kiss1 HeartsBack=PlayerAnimations//HeartsBack
            """),
        (0.82f, """
            EmotionsPet=GUIElements//EmotionsPet PetName=GUIElements//PetNameAtlas PlayerName=GUIElements//PlayerNameAtlas
            ProgressPet=GUIElements//ProgressPet Consumables=Consumables//Consumables SelectProfession=GUIElements//SelectProfession
            Gears=GUIElements//GearsAtlas SmallCharacters=Characters//SmallCharactersAtlas LumkoAvatar=Characters//LumkoAvatar
            QuestionMark=GUIElements//QuestionMarkAtlas JumpingGoldCoin=Furniture//Other//JumpingGoldCoinAtlas UpdateWindow
            BoxesShopWindow BoxesShopGUI=GUIElements//BoxesShopGUI UniversalShop=GUIElements//UniversalShopAtlas Upd33
            ExchangeUnivWindowAtlas=Windows//ExchangeUnivWindowAtlas Upd81 Upd82 ExchangeCarrotsWindow HalloweenEventValuteWindow
            Upd4 HalloweenGUI=GUIElements//HalloweenGUI HalloweenShopWindow Upd5 ExchangeCandiesWindow UpdSale LimitShopWindow
            LimitShopGUI=GUIElements//LimitShopGUI Pumpkins=EventsInteractive//PumpkinsAtlas Upd59 Upd66
            AutumnGUI=GUIElements//AutumnGUI
            """),
    ];

    /// <summary>The sheets of all batches, each with its file without ending.</summary>
    public static IEnumerable<(string Name, string File)> Sheets =>
        Batches.SelectMany(batch => Entries(batch.Sheets)).Where(entry => !IsSound(entry)).Select(SheetOf);

    /// <summary>The loads of a batch that the cache doesn't hold already, each sheet's texture before its list.</summary>
    public static List<IEnumerator> Missing(string batch)
    {
        AssetsManager assets = AssetsManager.instance;
        var loads = new List<IEnumerator>();
        foreach (string entry in Entries(batch))
        {
            if (IsSound(entry))
            {
                Want(loads, entry[..^4], "//Audio//" + entry, assets.loadWWWAudio);
                continue;
            }

            (string name, string file) = SheetOf(entry);
            Want(loads, name + "Texture", file + ".crn", assets.FetchTexture);
            if (entry != "Upd5")
            {
                Want(loads, name + "Xml", file + ".xml", assets.loadWWWXML);
            }
        }

        return loads;
    }

    /// <summary>Begins to unpack some of the sheets, by their names.</summary>
    public static void UnpackAhead(params string[] names)
    {
        foreach ((string name, string file) in Sheets.Where(sheet => names.Contains(sheet.Name)))
        {
            AssetsManager.instance.UnpackAhead(name + "Texture", AssetsManager.Address(file + ".crn"));
        }
    }

    private static string[] Entries(string batch) => batch.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    private static bool IsSound(string entry) => entry.EndsWith(".wav", StringComparison.Ordinal);

    private static (string Name, string File) SheetOf(string entry) =>
        entry.Split('=') is [var name, var file] ? (name, "//" + file) : (entry, $"//Windows//{entry}Atlas");

    private static void Want(List<IEnumerator> loads, string key, string file, Func<string, string, IEnumerator> load)
    {
        string address = AssetsManager.Address(file);
        if (!AssetsManager.instance.PutOff(key, address) && !AssetsManager.instance.IsCurrent(key, address))
        {
            loads.Add(load(key, address));
        }
    }
}
