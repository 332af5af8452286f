namespace Pelmora.Client;

/// <summary>
/// Opens a place of the player's own for a time: on the left for gold, on the right for diamonds, which also buy a rating and a
/// password. The window doesn't wait for the answer; <see cref="Places"/> takes it.
/// </summary>
public sealed class CreateLocation : GameWindow
{
    /// <summary>Of names and passwords.</summary>
    internal const int LongestText = 20;

    /// <summary>An hour's price, which the world asks too.</summary>
    internal const int GoldForUnit = 250;

    /// <inheritdoc cref="GoldForUnit"/>
    internal const int DiamondsForUnit = 3;

    internal static readonly Lettering Heading =
        new(21, new Color(1, 1, 0, 1)) { Shadow = new Color(0.08001069f, 0.4094457f, 0.5849056f, 1), Fits = true };

    private const string Home = "Home";
    private const float Left = 25;
    private const float Right = 404;

    private static readonly Lettering headline = Heading with { Size = 38, Color = Color.White, ShadowAt = (4, -4) };
    private static readonly Lettering note = Heading with { Size = 14 };
    private static readonly Lettering figure = new(26, new Color(0.2338021f, 0.4638278f, 0.6981132f, 1)) { Fits = true };
    private static readonly Lettering typed = new(20, new Color(0.09251513f, 0.3470119f, 0.5943396f, 1)) { Font = Lettering.Mono };

    private int timeGoldCoins = 1;
    private int timeDiamonds = 1;
    private int rating;
    private TickBox usePassword = null!;
    private InputField inputFieldPassword = null!;
    private Label costGoldCoinsText = null!;
    private Label costDiamondsText = null!;

    private Price costGoldCoins => Price.Gold(GoldForUnit * timeGoldCoins);

    private Price costDiamonds => Price.Diamonds(rating + (DiamondsForUnit * timeDiamonds));

    /// <summary>The home, then the public places of the day; the New Year square belongs to everybody.</summary>
    internal static string[] KindsOn(DateOnly day) => [Home, .. Locations.PlacesOn(day).Where(place => place != nameof(SquareNewYear))];

    protected override IEnumerator Build()
    {
        yield return Locations.LoadPostcards();
        Sheet(Locations.Postcards);
        yield return Panel("CreateLocationWindow");
        Column gold = AddColumn("GoldCoins", "ForGold", Left, stripX: 224);
        AddLifetime("timeGoldCoins", at: (Left, 257), value => timeGoldCoins = value);
        costGoldCoinsText = AddCreateButton(gold, at: (82, 22), "BigGoldCoin.png", coinAt: (200, 6), coinScale: 0.4f,
            () => Create(gold, "goldCoins", timeGoldCoins, costGoldCoins, isLocked: false));

        Column diamonds = AddColumn("Diamonds", "ForDiamonds", Right, stripX: 602);
        Label(T("UsePassword?"), at: (456, 344), size: (314, 30), Heading with { Align = Alignment.MiddleLeft }, name: "usePasswordText");
        usePassword = Tick(isOn: false, at: (418, 345), _ => { });
        usePassword.Object.LocalScale = new Vector2(0.8f);
        Label(T("*Enter a password, max 20 characters"), at: (Right, 285), size: (365, 30), note, name: "passwordDescText");
        Label(T("*Give the password to someone you want to see on the location"),
            at: (Right, 254), size: (365, 40), note, name: "givePasswordDescText");
        Label(T("Rating") + ":", at: (406, 222), size: (137, 30), Heading, name: "ratingText");
        Label(T("*Rating affects the place in the list"), at: (Right, 185), size: (365, 40), note, name: "ratingDescText");
        AddLifetime("timeDiamonds", at: (405, 78), value => timeDiamonds = value);
        AddCounter("ratingCount", at: (580, 210), least: 0, value => rating = value);
        inputFieldPassword = Input(at: (430, 314), size: (320, 30), typed, LongestText, name: "passwordInput");
        inputFieldPassword.Hidden = true;
        costDiamondsText = AddCreateButton(diamonds, at: (463, 22), "BigDiamond.png", coinAt: (195, 9), coinScale: 0.5f,
            () => Create(diamonds, "diamonds", timeDiamonds, costDiamonds, usePassword.IsOn));

        Cross(at: (768, 599));
        ShowCosts();
    }

    /// <summary>What both ways to pay ask first: the name and the kind of place.</summary>
    private Column AddColumn(string name, string title, float x, float stripX)
    {
        Label(T(title), at: (x, 530), size: (365, 55), headline, name: "for" + name);
        Label(T("LocationName"), at: (x, 491), size: (365, 30), Heading, name: "nameLocationText");
        Label(T("*Enter the name, no more than 20 characters"), at: (x, 426), size: (365, 30), note, name: "nameDescText");
        Label(T("TypeLocation") + ":", at: (x, 382), size: (170, 40), Heading, name: "typeText");
        var strip = new PageLayout(At: (stripX, 374), Size: (138, 54));
        PagedGrid<string> kinds = Paged<string>(strip, AddKind, name: $"listLocations{name}Masked").Arrows(
            Arrow((stripX - 33, 380), Pointing.Back, "BlueYellowArrow.png", name: $"left{name}Locations"),
            Picture("BlueYellowArrow.png", at: (stripX + 141, 380), name: $"right{name}Locations"));
        kinds.Show(KindsOn(ServerDate.Today));
        return new Column(name, Input(at: (x + 26, 451), size: (320, 30), typed, LongestText, name: "locationName" + name), kinds);
    }

    private void AddKind(string place, Cell cell)
    {
        Image card = Picture(place + ".png", default, on: cell, name: "previewButtons_" + place);
        card.Object.LocalScale = new Vector2(0.62f);
        Locations.NameCard(card, place);
    }

    private void AddLifetime(string name, Pair at, Action<int> changed)
    {
        Label(T("LifeTimeLocation"), at: (at.X, at.Y + 82), size: (365, 30), Heading, name: "lifeTimeText");
        Label(T("*The lifetime depends on how long the location will exist"), at, size: (365, 43), note, name: "lifeTimeDescText");
        AddCounter(name, at: (at.X + 131, at.Y + 35), least: 1, changed);
    }

    /// <summary>A number between two arrows, which begins at its least and has no most.</summary>
    private void AddCounter(string name, Pair at, int least, Action<int> changed)
    {
        int value = least;
        Label counter = Label($"{value}", at, size: (106, 50), figure, name: name + "Text");
        Arrow((at.X - 35, at.Y + 3), Pointing.Back, "BlueYellowArrow.png", name: name + "Less").OnTap(() => Step(-1)).Repeats = true;
        Button("BlueYellowArrow.png", at: (at.X + 114, at.Y + 3), () => Step(1), name: name + "More").Repeats = true;

        void Step(int by)
        {
            value = Math.Max(least, value + by);
            counter.Rewrite($"{value}", figure.Size);
            changed(value);
            ShowCosts();
        }
    }

    /// <returns>Where its price is written.</returns>
    private Label AddCreateButton(Column column, Pair at, string coin, Pair coinAt, float coinScale, Action create)
    {
        Button button = Button("CreateLocationWide.png", at, create, name: "create" + column.Name);
        Picture(coin, coinAt, on: button, name: "valute").Object.LocalScale = new Vector2(coinScale);
        Label(T("CreateFor"), at: (8, 7), size: (115, 50), Heading with { Size = 19, Color = Color.White }, on: button, name: "create");
        return Label("", at: (117, 5), size: (86, 50), figure, on: button, name: "cost" + column.Name);
    }

    private void ShowCosts()
    {
        costGoldCoinsText.Rewrite($"{costGoldCoins.Amount}", figure.Size);
        costDiamondsText.Rewrite($"{costDiamonds.Amount}", figure.Size);
    }

    private void Create(Column column, string mode, int time, Price cost, bool isLocked)
    {
        if (column.Title.Text.Length == 0)
        {
            Notices.Show("EnterLocationName");
            return;
        }

        if (isLocked && inputFieldPassword.Text.Length == 0)
        {
            Notices.Show("Enter password");
            return;
        }

        string kind = column.Kinds.Entries[column.Kinds.Page - 1];
        (string, Json?)[] password = isLocked ? [("passMD5", GameManager.Md5Sum(inputFieldPassword.Text))] : [];
        if (Wallet.AffordsOrTells(cost) && SocketMultiplayer.Ask(
            "createOwnLocation",
            [
                ("locationUserName", column.Title.Text), ("location", kind), ("locationType", kind == Home ? "room" : "location"),
                ("mode", mode), ("time", time), ("rating", rating), ("nickname", Me.Nickname), .. password,
            ]) is not null)
        {
            close();
        }
    }

    private sealed record Column(string Name, InputField Title, PagedGrid<string> Kinds);
}
