namespace Pelmora.Client;

/// <summary>
/// The professions to choose from. The player's own leads to its ladder; another can be had when the wait is over or bought away.
/// </summary>
public sealed class JobSelection : CareerWindow
{
    private const int TilesSeen = 4;
    private const int TileStep = 200;

    /// <summary>Alone it stands between the people, at the height of their hands.</summary>
    private static readonly (Pair At, Pair Size) statusAlone = ((250, 128), (466, 93));
    private static readonly (Pair At, Pair Size) statusOverOffer = ((236, 190), (494, 93));

    private string[] professions = [];
    private SceneObject jobsPreviewContainer = null!;
    private Label selectJobDesc = null!;
    private SceneObject? offer;
    private (Button Left, Button Right)? arrows;
    private int currentPage;

    public void LeftPage() => ShowFrom(currentPage - 1);

    public void RightPage() => ShowFrom(currentPage + 1);

    protected override IEnumerator Build()
    {
        professions = Career.Professions;
        yield return Need(professions.Length > 0);
        yield return Panel("JobSelectWindow");
        Sheet("SelectProfession");
        Label(T("profDescOne"), at: (283, 619), size: (400, 44), OnBlue(23), name: "profDescOne");
        YellowButton("closeButton", at: (376, 26), T("Close"), close);
        Picture("Cook.png", at: (120, 108));
        Picture("Scientist.png", at: (727, 108));
        selectJobDesc = Label("", statusAlone.At, statusAlone.Size, OnBlue(23) with { Align = Alignment.UpperCenter }, name: "profDescTwo");
        ShowStatus(Career.SecondsUntilChange);

        jobsPreviewContainer = Clip(at: (85, 317), size: (797, 270), name: "jobsPreviewContainerMasked").Holder("jobsPreviewContainer");
        foreach ((int i, string profession) in professions.Index())
        {
            AddTile(profession, x: i * TileStep);
        }

        if (professions.Length > TilesSeen)
        {
            Sheet("ToyMachine");
            arrows = (Arrow((101, 126), Pointing.Back, "YellowButtonRight.png", name: "left").OnTap(LeftPage),
                Button("YellowButtonRight.png", at: (819, 126), RightPage));
            ShowFrom(Array.IndexOf(professions, Me.Profession) - TilesSeen + 1);
        }

        OnData("successfullySelectProfession", _ => OpenLadder());
        OnData("successfulPurchase", reply =>
        {
            if (reply.Has("successfullyJobChange"))
            {
                ShowStatus(wait: 0);
            }
        });
    }

    private void BuyChange() => Buying.Ask("JobChange", Career.EarlyChange).ShowPicture(Art("Change.png"));

    private void ShowStatus(long wait)
    {
        offer?.Destroy();
        (Pair at, Pair size) = wait > 0 ? statusOverOffer : statusAlone;
        (selectJobDesc.Rect.AnchoredPosition, selectJobDesc.Rect.Size) = (at, size);
        if (wait <= 0)
        {
            selectJobDesc.Rewrite(WithPriceOfChange("profDescTwoCanSelect"), 23);
            return;
        }

        string time = Duration.ToTheMinute(wait).Replace(' ', NoBreak);
        selectJobDesc.Rewrite($"{T("profDescTwo")}: {time}\n{T("or")}", 23);
        offer = Holder(name: "offer");
        YellowButton("buyButton", at: (296, 124), T("Buy"), BuyChange).Object.SetParent(offer);
        Label(Career.EarlyChange.Text, at: (516, 119), size: (80, 74), OnBlue(30), on: offer, name: "price");
        Picture("BigDiamond.png", at: (592, 122), on: offer, name: "valute").Object.LocalScale = new Vector2(0.8f);
    }

    private void AddTile(string profession, int x)
    {
        Image tile = Picture("Bkg.png", at: (x, 0), on: jobsPreviewContainer, name: profession);
        tile.OnTap(() => Choose(profession));
        Sprite? workplace = Art(profession + ".png");
        Picture(workplace, at: (97 - ((workplace?.Size.X ?? 0) / 2), 20), on: tile, name: "professionIcon");
        if (profession == Me.Profession)
        {
            Picture("Selected.png", default, on: tile, name: "selected");
        }

        Label(T(profession), at: (14, 196), size: (167, 64),
            new Lettering(30, new Color(0, 0.538f, 0.119f)) { Fits = true }, on: tile, name: "professionName");
    }

    private void ShowFrom(int tile)
    {
        int last = Math.Max(0, professions.Length - TilesSeen);
        currentPage = Math.Clamp(tile, 0, last);
        jobsPreviewContainer.Rect!.AnchoredPosition = new Vector2(-currentPage * TileStep, 0);
        arrows?.Left.Enable(currentPage > 0);
        arrows?.Right.Enable(currentPage < last);
    }

    private void Choose(string profession)
    {
        if (profession == Me.Profession)
        {
            OpenLadder();
        }
        else if (Career.SecondsUntilChange > 0)
        {
            Notices.Show("You cannot change your profession yet");
        }
        else
        {
            GUIManager.addWindow<JobSelectionConfirm>().profession = profession;
        }
    }

    private void OpenLadder()
    {
        GUIManager.addWindow<CareerLadder>();
        close();
    }
}
