namespace Pelmora.Client;

/// <summary>Refund: tells what was paid back for pets and rooms. It comes again at every homecoming until it is acknowledged.</summary>
public sealed class MoneyReturn : GameWindow
{
    private const string Key = "moneyReturn";

    private static readonly Lettering white = new(26)
    {
        Spacing = 0.8f, Shadow = new Color(0.07843138f, 0.3019608f, 0.5607843f), ShadowAt = (3, -3),
    };

    private static readonly Lettering violet = new(26, new Color(0.6235294f, 0.04313726f, 0.8313726f))
    {
        Spacing = 0.8f, Shadow = Color.White,
    };

    /// <summary>There is a payback that the player hasn't acknowledged.</summary>
    public static bool IsDue => GameManager.platform is "vk" or "ok" && !Record.Has("read") && (Counts("pets") || Counts("rooms"));

    private static Json Record => State.Find(Key) ?? Json.Object();

    protected override IEnumerator Build()
    {
        yield return Panel("MoneyReturnWindow");
        string goods = Line("pets", T("За питомцев, {0}шт."), "\n") + Line("rooms", T("За комнаты, {0}шт."), "");
        string money = Line("diamonds", T("+{0} алмазов"), "\n") + Line("goldCoins", T("+{0} золотых монет"), "\n");
        Lettering heading = white with { Size = 21, ShadowAt = (2, -2), Fits = true };
        Label(T("Мы вернули вам часть игровой валюты:"), at: (-6, -24), size: (363, 30),
            heading, Corner.TopCenter, name: "labelTextGO");

        // The boxes have room for all lines; the texts stand in their middles.
        Label(goods, at: (0, -57), size: (363, 80), white, Corner.TopCenter, name: "descTextGO");
        Label(money + T("+Бонус от нас 50 алмазов"), at: (0, -151), size: (400, 110), violet, Corner.TopCenter, name: "descTextGO");
        Image ok = Picture("GreenButton.png", at: (170, 16), name: "GreenButton");
        Label(T("Понятно"), at: (0, 3), size: (130, 36), new Lettering(19, new Color(0.3254902f, 0.3921569f, 0.01568628f)),
            on: ok, name: "okText");
        ok.OnTap(Acknowledge);
        Cross(at: (415, 274));
    }

    private static bool Counts(string member) => Record.TextOf(member, "0") != "0";

    private static string Line(string member, string sentence, string end) =>
        Counts(member) ? sentence.Replace("{0}", Record.TextOf(member), StringComparison.Ordinal) + end : "";

    private void Acknowledge()
    {
        SocketDataCommunication.Send("moneyReturnWasRead");
        PlayerState.Section(Key)["read"] = 1;
        close();
    }
}
