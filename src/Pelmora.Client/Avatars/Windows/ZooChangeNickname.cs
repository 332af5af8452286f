namespace Pelmora.Client;

/// <summary>Tells a pet's key among the player's pets, and its new name.</summary>
public sealed class ZooNicknameChangedEvent : Signal<(string Index, string Nickname)>;

/// <summary>Gives one of the player's pets another name, for diamonds.</summary>
public sealed class ZooChangeNickname : GameWindow
{
    private const int LongestNickname = 11;

    private static readonly Lettering words = new(21, new Color(0.8588235f, 0.972549f, 1)) { Shadow = Ink.Shadow, Fits = true };

    /// <summary>The present name. Set by the opener.</summary>
    public string? nickname;

    /// <summary>The pet's key among the player's pets. Set by the opener.</summary>
    public string? index;

    private InputField inputField = null!;

    /// <summary>Raised once the new name is paid for.</summary>
    public ZooNicknameChangedEvent zooNicknameChangedEvent { get; } = new();

    protected override float Shade => 0;

    private static Price Cost => Price.Diamonds(State.Find("PetNickname")?.IntOf("price") ?? 0);

    protected override IEnumerator Build()
    {
        yield return Wait.Until(() => nickname is not null || index is not null, 5);
        OnData("successfulPurchase", buyingEvent);
        yield return Panel("ZooChangeNicknameWindow");
        if (Pets.Find(index ?? "")?.Look is { } look)
        {
            // It looks over the title.
            Clip((52, 202), (140, 110), name: "petMasked").Pet(Look.From(look), (70, -46), 56);
        }

        goPanel!.WritePetTitle(T("ZooChangeNickname"), (122, 183), 24);
        Cross((233, 136));
        Image button = Picture("YellowButtonTwo.png", (64, 7));
        button.Object.LocalScale = new Vector2(0.7f);
        Label(T("Change"), default, (214, 62), new Lettering(27, Ink.Brown) { Fits = true }, on: button);
        button.OnTap(Change);
        Picture("Diamond.png", (194, 50));
        Label(T("EnterNewNickname"), (18, 119), (222, 26), words with { Size = 18 });
        Label($"{T("Price")}: {Cost.Text}", (2, 48), (191, 37), words with { Size = 27, Align = Alignment.MiddleRight });
        var typed = new Lettering(21) { Font = Lettering.Mono, Bold = true, Align = Alignment.MiddleLeft, Shadow = Ink.Shadow };
        inputField = Input((69, 86), (146, 30), typed, LongestNickname, name: "nickname");
        inputField.Text = nickname ?? "";
        inputField.Focus();
        inputField.SelectAll();
    }

    private void Change()
    {
        if (index is null || !Nicknames.IsNewOrTells(inputField.Text, nickname ?? ""))
        {
            return;
        }

        Buying buying = Buying.Ask("PetChangeNickname", Cost);
        buying.addit = new Json { { "petIndex", index }, { "nickname", inputField.Text } };
        buying.ShowPicture(Art("EditNickname.png"));
    }

    private void buyingEvent(Json reply)
    {
        if (reply.Has("successfullyChangedPetNickname"))
        {
            zooNicknameChangedEvent.Raise((reply.TextOf("petIndex"), reply.TextOf("nickname")));
            close();
        }
    }
}
