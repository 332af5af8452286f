namespace Pelmora.Client;

/// <summary>Answers, one by one, the players who ask for a consumable. Closing it leaves the others waiting.</summary>
public sealed class GiveConsumableWindow : GameWindow
{
    /// <summary>From user id to the request. A request leaves it when it is shown, given or not.</summary>
    public Json? requestCons;

    private const float LetterSize = 33;

    private static readonly Lettering words = new(LetterSize)
    {
        Spacing = 0.8f, Shadow = Color.Hex(0x4F049A), ShadowAt = (3, -3), ShadowOnBothSides = true, Fits = true,
    };

    private string userID = "";
    private string consumableName = "";
    private SceneObject asker = null!;
    private SceneObject consumable = null!;
    private Label nicknameText = null!;

    /// <summary>Whoever closes it gives nothing, and isn't asked again at the next start. Other servers can't be told.</summary>
    public override void close()
    {
        if (userID.Length > 0 && State.Has("repeatsCountOnce"))
        {
            SocketMultiplayer.Send("refuseCons", ("userID", userID));
        }

        base.close();
    }

    protected override void Created()
    {
        base.Created();

        // Nothing flashes up when it turns out that nobody asks.
        container.ActiveSelf = false;
    }

    protected override IEnumerator Build()
    {
        if (requestCons is not { IsObject: true, Count: > 0 })
        {
            close();
            yield break;
        }

        container.ActiveSelf = true;
        yield return Panel("GiveConsumableWindow");
        asker = Holder((92, 246), name: "asker");
        consumable = Holder((0, 90), Corner.Center, name: "consumable");
        ShowFace(Me.Look, at: (563, 256), on: goPanel!);
        nicknameText = Label("", at: (24, 160), size: (763, 50), words, name: "nickname");
        Label(T("HelpingConsumables"), at: (24, 90), size: (763, 76), words with { Align = Alignment.UpperCenter }, name: "desc");
        Button("YellowButtonTwo.png", at: (293, 22), T("GiveGift"), Give, new Lettering(26, Color.Hex(0x4F2608)), name: "give");
        Cross(at: (746, 424));
        showRequest();
    }

    private void showRequest()
    {
        userID = requestCons!.Names.FirstOrDefault("");
        if (userID.Length == 0)
        {
            close();
            return;
        }

        consumableName = requestCons[userID].TextOf("con");
        nicknameText.Rewrite(ChatLine.Sanitize(requestCons[userID].TextOf("nick")), LetterSize);
        string look = requestCons[userID].TextOf("look", Presence.Find("look")?.TextOf(userID) ?? "");
        requestCons.Remove(userID);
        ShowAsker(look);
        consumable.DestroyChildren();
        Picture(Showcase.ThingPicture(consumableName), default, Corner.Center, on: consumable, name: consumableName)
            .Object.Add<Description>();

        // The window opens by itself, and the next request takes the place of the one before: neither is what was clicked on.
        TapGuard.LayUnasked(goPanel!.Find("give")!);
    }

    /// <param name="look">As the request or the place tells it; a friend's is known anyway.</param>
    private void ShowAsker(string look)
    {
        asker.DestroyChildren();
        Look? known = Friend.All.FirstOrDefault(friend => friend.ID == userID)?.Look ?? (look.Length > 0 ? Look.From(look) : null);
        if (known is not null)
        {
            ShowFace(known, at: (10, 10), on: asker);
        }
        else
        {
            Picture("Somebody.png", default, on: asker);
        }
    }

    /// <summary>Closer than the portraits of lists: the two faces fill their medallions.</summary>
    private void ShowFace(Look look, Pair at, SceneObject on) =>
        on.Picture(Art("Asker.png"), at).AsMask().Avatar(look, feet: (78, -122), scale: 72);

    private void Give()
    {
        if (SocketMultiplayer.Ask("giveCons", ("userID", userID), ("consumableName", consumableName)) is { } gift)
        {
            gift.Then(static _ => QuestEvents.Report("sendGiftAction"));
            showRequest();
        }
    }
}
