namespace Pelmora.Client;

/// <summary>Asks whether somebody shall get the player's one valentine, and whether they may know from whom.</summary>
public sealed class GiftValentine : GameWindow
{
    /// <summary>Sent instead of the giver's name.</summary>
    public const string Anonymous = "AnonymeValentine14.02.2020";

    private static readonly Color shadow = new(0.4f, 0.1333333f, 0.1019608f);

    private bool anon;

    /// <summary>Who gets it; set by the opener.</summary>
    public string receiverID { get; set; } = "";

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Wait.Until(() => receiverID.Length > 0, 5);
        if (receiverID.Length == 0)
        {
            yield break;
        }

        yield return Panel("ValentineGiftWindow", plain: (461, 330));
        yield return LoadSheet("ValentineGUI", "//GUIElements//ValentineGUI");
        Sheet(EventPurse.SpareSheet);
        string nickname = Presence.Nickname(receiverID);
        Cross(at: (398, 244));
        Label(T("Подарить валентинку"), at: (18, 268), size: (425, 60), Letters(23, 2), name: "title");
        Label(T("Подарить валентинку:") + "\n" + nickname, at: (18, 207), size: (425, 60), Letters(23, 4, 0.6f), name: "desc");
        string advice = T("У вас есть только одна возможность подарить валентинку!\nВыбирайте с умом.");
        Label(advice, at: (36, 138), size: (389, 66), Letters(25, 4, 0.7f) with { Fits = true }, name: "desc");
        Label(T("Анонимно"), at: (-21, 70), size: (425, 60), Letters(25, 4), name: "desc");
        Tick(isOn: false, at: (283, 81), box => anon = box.IsOn);
        Image take = Picture("Take.png", at: HasPlainPanel ? (135, 14) : (106, 29), name: "Take");
        take.Object.LocalScale = new Vector2(0.7f);
        take.OnTap(Give);
        Label(T("Подарить"), at: (-4, 5), size: (300, 40), Letters(26 * 1.3f, 2), Corner.Center, take, "takeText");
    }

    private static Lettering Letters(float size, float distance, float spacing = 1) =>
        new(size) { Spacing = spacing, Shadow = shadow, ShadowAt = (distance, -distance) };

    private void Give()
    {
        if (State.Has("valentine_donated"))
        {
            Notices.Show("YouAlreadyGiveValentine");
        }
        else if (!SocketMultiplayer.IsThereOrTells())
        {
            return;
        }
        else
        {
            State["valentine_donated"] = "1";
            var message =
                new Json { { "nickname", anon ? Anonymous : Me.Nickname }, { "command", "giveValentineGift" }, { "userID", receiverID } };
            SocketMultiplayer.SendJson(Whereabouts.Stamp(message));
        }

        close();
    }
}
