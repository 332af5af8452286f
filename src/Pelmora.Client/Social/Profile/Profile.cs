namespace Pelmora.Client;

/// <summary>The player's own card: how they look, how far they have come, whom they love, and what of that can be changed.</summary>
public sealed class Profile : CardWindow
{
    private const int LongestStatus = 120;

    /// <summary>The key of the state, the name of caption and icon, the row's height and the icon's place.</summary>
    private static readonly (string Key, string Name, float Y, Pair Icon)[] counters =
    [
        ("experience", "Experience", 447, (451, 448)),
        ("luxury", "Luxury", 407, (451, 409)),
        ("likes", "Likes", 366, (452, 368)),
        ("rating", "Rating", 326, (452, 326)),
    ];

    private Player playerPreview = null!;
    private InputField nicknameText = null!;
    private Label genderText = null!;
    private InputField statusInputField = null!;
    private Image? imgBkg;
    private string oldStatus = "";
    private string sentStatus = "";
    private int bkgIndex;
    private int oldBkgIndex;

    protected override Partner? Partner => Partner.Own;

    protected override string Gender => Me.Gender;

    public static int getLevel() => LevelProgress.LevelAt(State.IntOf("experience"));

    protected override void Keep()
    {
        if (bkgIndex != oldBkgIndex)
        {
            State["profileBkg"] = oldBkgIndex = bkgIndex;
            SocketMultiplayer.SendHere("saveBkg", ("bkg", bkgIndex));
        }
    }

    protected override IEnumerator Build()
    {
        container.Add<Quiet>();
        yield return Panel("ProfileWindow");
        LayPortrait();
        LayCounters();
        LayStatus();
        LayButtons();
        LayRelations();
        LevelBadge(new LevelProgress(getLevel(), State.IntOf("experience")), (46, 103));
        if (Vip.IsActive)
        {
            VipBadge((-311, 190));
        }

        Cross((642, 654));
        OnData("successfulPurchase", ShowChange);
    }

    private static void LogOut()
    {
        Sounds.Click();
        SocialNetworks.LogOut(GameManager.platform);
        Desktop.Quit();
    }

    private static void OpenSkills()
    {
        if (Me.Profession.Length == 0)
        {
            Notices.Show("FirstSelectProfession");
        }
        else
        {
            Open("Skills");
        }
    }

    private static void Open(string window) => GUIManager.Open(window);

    private void LayPortrait()
    {
        SceneObject frame = Clip((22, 150), (268, 405), name: "playerMasked");
        if (Subscription.IsActive)
        {
            imgBkg = Picture(sprite: (Sprite?)null, default, on: frame, name: "Bkg");
            imgBkg.Color = Color.White;
            ShowBackground(oldBkgIndex = State.IntOf("profileBkg"));
            Arrow((262, 338), Pointing.Right, name: "rightButton").OnTap(rightBkg);
            Arrow((8, 337), Pointing.Left, name: "leftButton").OnTap(leftBkg);
        }

        playerPreview = Avatar(Me.Look, (138, 56), 60, on: frame);
        nicknameText = goPanel!.ReadOnlyText(Me.Nickname, (20, 593), (270, 36), new Lettering(24, Pen), "nickname");
        genderText = Label(T(Me.Gender), (20, 63), (270, 36), Shadowed with { Size = 22 }, name: "gender");
    }

    private void rightBkg() => ShowBackground(bkgIndex < Backgrounds?.Count ? bkgIndex + 1 : bkgIndex);

    private void leftBkg() => ShowBackground(Math.Max(0, bkgIndex - 1));

    private void ShowBackground(int number)
    {
        bkgIndex = number;
        imgBkg!.Sprite = Background(number);
        imgBkg.Object.ActiveSelf = imgBkg.Sprite is not null;
        imgBkg.SetNativeSize();
    }

    private void LayCounters()
    {
        var caption = new Lettering(21, Color.Hex(0x3D6580)) { Align = Alignment.MiddleRight, Fits = true };
        foreach ((string key, string name, float y, Pair icon) in counters)
        {
            Label(T(name), (316, y), (128, 36), caption, name: key + "Text");
            Label count = Label(State.TextOf(key), (495, y), (153, 36), Shadowed with { Size = 21 }, name: key + "Count");
            CounterIcon(name, icon);
            OnMultiplayer("youLiked", news => count.Text = news.TextOf(key, count.Text));
        }
    }

    private void LayStatus()
    {
        var hand = new Lettering(20, Pen) { Font = Lettering.Mono, Align = Alignment.UpperLeft, Spacing = 1 };
        statusInputField = Input((342, 512), (298, 119), hand, LongestStatus, hint: T("EnterYourStatus"), name: "status");
        statusInputField.Multiline = true;
        statusInputField.Text = sentStatus = oldStatus = State.TextOf("status");
        Button("ChangeStatus.png", (646, 597), SaveStatus, name: "saveStatus");

        // The server may have shortened it.
        OnMultiplayer("successfulSavedStatus", reply =>
        {
            if (statusInputField.Text == sentStatus)
            {
                statusInputField.Text = sentStatus = reply.TextOf("status");
            }
        });
    }

    private void SaveStatus()
    {
        string status = statusInputField.Text;
        if (status != oldStatus || status != sentStatus)
        {
            SocketMultiplayer.SendHere("saveStatus", ("status", sentStatus = status));
        }
    }

    private void LayButtons()
    {
        Atlas? icons = Shared.Sheet("MobileGUI");
        Image exit = Picture(icons?["LogoutMobile.png"], (317, 186), name: "LogoutMobile");
        Label(T("logout"), (0, -30), (92, 28),
            new Lettering(17, Ink.Green) { Fits = true }, Corner.BottomCenter, on: exit, name: "logoutText");
        exit.OnTap(LogOut);

        Button("EditNickname.png", (302, 597), () => Open("ChangeNickname"), name: "changeNickname");
        Button("GreenButton.png", (89, 16), T("Change gender"), () => Open("ChangeGender"), look: 17, name: "changeGender");
        Button("GreenButton.png", (17, 649), T("Skills"), OpenSkills, look: 21, name: "skills");
        Button("GreenButton.png", (157, 649), T("YourBlocks"), () => Open("BlocksWindow"), look: 15, name: "block");
    }

    private void LayRelations()
    {
        var letters = new Lettering(25) { Shadow = Ink.Plum, Fits = true };
        Image frame = Picture("PreviewRelations.png", (419, 58), name: "previewRelations").AsTile();
        Label(T("Relations"), (359, 265), (250, 40), letters, name: "relations");
        SceneObject letter = Picture("Single.png", (438, 107), name: "single").Object;
        if (Partner is null)
        {
            return;
        }

        letter.ActiveSelf = false;
        Image ribbon = Picture("RelationsRibbon.png", (334, 15), name: "ribbon");
        Label line = Label("", (344, 16), (280, 36), letters with { Size = 21 }, name: "relationsStatus");
        Button divorce = Button("Divorce.png", (559, 178), () => Open("Divorce"), name: "divorce");
        AskForPartner(frame.Object, line, between: " ");
        void Part(Json news)
        {
            divorce.Object.Destroy();
            ribbon.Object.Destroy();
            DismissPartner();
            line.Text = "";
            letter.ActiveSelf = true;
        }

        // Either of the two can end it.
        OnMultiplayer("successfullDivorce", Part);
        OnMultiplayer("divorce", Part);
    }

    private void ShowChange(Json purchase)
    {
        if (purchase.Has("successfullyChangedNickname"))
        {
            nicknameText.Text = purchase.TextOf("nickname");
        }

        if (purchase.Has("successfullyChangedGender"))
        {
            genderText.Text = T(Me.Gender);
            SceneObject frame = playerPreview.Object.Parent!;
            playerPreview.Object.Destroy();
            playerPreview = Avatar(Look.From(purchase.Find("look")), (138, 56), 60, on: frame);
            AskWhoThePartnerIs();
        }
    }
}
