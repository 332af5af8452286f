namespace Pelmora.Client;

/// <summary>Answers, one by one, the players who ask for a consumable. Closing it leaves the others waiting.</summary>
public sealed class GiveConsumableWindow : GameWindow
{
    /// <summary>From user id to the request. A request leaves it when it is shown, given or not.</summary>
    public Json? requestCons;

    private const float LetterSize = 33;

    private static readonly Color Violet = Color.Hex(0x4F049A);

    private string userID = "";
    private string consumableName = "";
    private SceneObject consumable = null!;
    private Label nicknameText = null!;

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
        consumable = Holder((0, 90), Corner.Center, name: "consumable");
        nicknameText = Words("", at: (24, 160), height: 50, Alignment.MiddleCenter, "nickname");
        Words(T("HelpingConsumables"), at: (24, 90), height: 76, Alignment.UpperCenter, "desc");
        Button("YellowButtonTwo.png", at: (293, 22), T("GiveGift"), Give, new Lettering(26, Color.Hex(0x4F2608)), name: "give");
        Cross(at: (746, 424));
        showRequest();
    }

    private Label Words(string text, Spot at, float height, Alignment align, string name)
    {
        var letters = new Lettering(LetterSize) { Align = align, Spacing = 0.8f, Shadow = Violet, ShadowAt = (3, -3), Fits = true };
        Label label = Label(text, at, size: (763, height), letters, name: name);
        label.Shadows.Add(new Shadow(new Vector2(-1, 1), Violet));
        return label;
    }

    private void showRequest()
    {
        if (requestCons!.Count == 0)
        {
            close();
            return;
        }

        userID = requestCons.NameAt(0);
        consumableName = requestCons[userID].TextOf("con");
        nicknameText.Rewrite(ChatLine.Sanitize(requestCons[userID].TextOf("nick")), LetterSize);
        requestCons.Remove(userID);
        consumable.DestroyChildren();
        Picture(Showcase.ThingPicture(consumableName), default, Corner.Center, on: consumable, name: consumableName).Object.Add<Description>();
    }

    private void Give()
    {
        // The server settles the gift, but says nothing when there is none to give.
        if (!Owned.HasThing(consumableName))
        {
            Notices.Show("NothingToGive");
        }

        SocketMultiplayer.Send("giveCons", ("userID", userID), ("consumableName", consumableName));
        QuestEvents.Report("sendGiftAction");
        showRequest();
    }
}
