namespace Pelmora.Client;

/// <summary>What another player in this place tells about themselves, with a like to give once.</summary>
public sealed class VisitCard : CardWindow
{
    /// <summary>Whose card it is. Set by the opener.</summary>
    public string userID = "";

    protected override Partner? Partner => Partner.Of(userID);

    protected override string Gender => Presence.Gender(userID);

    private bool IsLiked => State.Find("whoLiked")?.Has(userID) == true;

    public int getLevel() => LevelProgress.LevelAt(Number("experience"));

    protected override IEnumerator Build()
    {
        if (userID.Length == 0)
        {
            yield return Wait.Until(() => userID.Length > 0, 5);
        }

        yield return Panel("VisitCardWindow");
        if (!Presence.Has(userID))
        {
            close();
            yield break;
        }

        Label(T("VisitCard"), (103, 644), (220, 50), Shadowed with { Size = 25 }, name: "label");
        LayPortrait();
        LayCounters();
        LayRelations();
        if (Presence.IsVip(userID))
        {
            VipBadge((-206, 243));
        }

        Image like = goPanel!.Animated("Like", "Like", (192, 315), framerate: 48);
        like.OnTap(() => Like(like));
        if (IsLiked)
        {
            Picture("Daw.png", (219, 326), name: "daw").TakesTaps = false;
        }

        Cross((401, 575));
    }

    private Json? Fact(string attribute) => Presence.Find(attribute, userID);

    private int Number(string attribute) => Presence.Find(attribute)?.IntOf(userID) ?? 0;

    private void LayPortrait()
    {
        SceneObject frame = Clip((27, 46), (231, 350), name: "playerMasked");
        if (Subscription.IsAmong(Fact("subscriptions")) && Background(Number("profileBkg")) is { } background)
        {
            Picture(background, default, on: frame, name: "Bkg").Object.LocalScale = new Vector2(0.87f);
        }

        Avatar(Look.From(Fact("look")), (119, 70), 51, on: frame);
        goPanel!.ReadOnlyText(Presence.Nickname(userID), (28, 505), (270, 36),
            new Lettering(24, Pen) { Align = Alignment.MiddleLeft }, "nickname");
        Label(T(Gender), (55, 9), (170, 36), Shadowed with { Size = 20 }, name: "gender");
        var hand = new Lettering(16, Pen) { Font = Lettering.Mono, Align = Alignment.UpperLeft };
        goPanel!.ReadOnlyText(Fact("status")?.Text ?? "", (28, 406), (228, 90), hand, "status", multiline: true);
        LevelBadge(new LevelProgress(getLevel(), Number("experience")), (40, 46));
    }

    private void LayCounters()
    {
        Counter("experience", "Experience", y: 466);
        Counter("luxury", "Luxury", y: 432);
        Label likesLext = Counter("likes", "Likes", y: 398);
        Counter("rating", "Rating", y: 365);
        OnMultiplayer("updateLikes", news =>
        {
            if (news.TextOf("userID") == userID)
            {
                likesLext.Text = news.TextOf("likes");
            }
        });

        Label Counter(string attribute, string icon, float y)
        {
            CounterIcon(icon, (266, y + 1));
            return Label(Fact(attribute)?.Text ?? "0", (303, y), (101, 36), Shadowed with { Size = 18 }, name: attribute + "Count");
        }
    }

    private void LayRelations()
    {
        var letters = new Lettering(17, Pen) { Fits = true };
        Label(T("Relations"), (274, 314), (124, 40), letters, name: "relations");
        SceneObject frame = Picture("PreviewRelations.png", (271, 113), name: "previewRelations").AsMask();
        if (Partner is not null)
        {
            AskForPartner(frame, Label("", (270, 54), (132, 54), letters, name: "relationsStatus"), between: "\n");
        }
    }

    private void Like(Image button)
    {
        if (IsLiked)
        {
            return;
        }

        button.Object.Destroy();
        goPanel!.Animated("LikeClouds", "LikeClouds", (161, 312), framerate: 24, loop: false).TakesTaps = false;
        PlayerState.Section("whoLiked")[userID] = 1;
        SocketMultiplayer.SendHere("like", ("userID", userID));
        QuestEvents.Report("likeAction");
    }
}
