namespace Pelmora.Client;

/// <summary>Where to go: postcards of the public places on the left, the places that players have opened on the right.</summary>
public sealed class Locations : GameWindow
{
    private const int CardsOnPage = 10;
    private const int CardsPageWidth = 452;
    private const int RowsOnPage = 6;
    private const int RowHeight = 57;

    private static readonly string[] everyDay = ["IceRink", "Square", "Beach", "MaidenCafe", "Club", "City", "CityNight", "Alley", "Park", "Aquapark"];

    private static readonly (string Name, DateOnly First, DateOnly Last)[] seasonal =
        [("SummerFest2021", new(2023, 2, 1), new(2023, 2, 25)), ("SquareNewYear", new(2022, 12, 1), new(2023, 1, 15))];

    private static readonly Lettering caption = new(17) { Shadow = Color.Black.WithAlpha(0.6f), Fits = true };
    private static readonly Lettering rowTitle = caption with { Size = 15, ShadowAt = (1.5f, -1.5f) };
    private static readonly Lettering rowDetail = rowTitle with { Color = new Color(0.7967302f, 1, 0, 1) };

    private Json locationsListDataTemp = Json.Array([]);
    private string modeGeneration = "all";

    /// <summary>A journey was asked for, and no list has come since.</summary>
    private bool lockActions;

    private InputField search = null!;
    private Image myLocations = null!;
    private PagedList rows = null!;

    public void up() => rows.Previous();

    public void down() => rows.Next();

    public void valueChanged(string text) => generateLocationsList(locationsListDataTemp, modeGeneration, text);

    public void generateLocationsList(Json locationsListData, string mode, string locationNameSearch)
    {
        LocationRow[] shown = [.. LocationRow.Read(locationsListData).Where(row => row.Matches(locationNameSearch) && (mode == "all" || row.IsOwn))];
        rows.Content.DestroyChildren();
        foreach ((int index, LocationRow row) in shown.Index())
        {
            AddRow(row, index);
        }

        rows.Count = PagesFor(shown.Length, RowsOnPage);
        rows.Show(rows.Current);
    }

    /// <summary>The public places of a day, in their order.</summary>
    internal static string[] PlacesOn(DateOnly day) =>
        [.. seasonal.Where(place => day.IsBetween(place.First, place.Last)).Select(place => place.Name), .. everyDay];

    protected override IEnumerator Build()
    {
        yield return Panel("LocationsWindow");
        Cross(at: (916, 519));
        AddCards(PlacesOn(ServerDate.Today));

        var ink = new Color(0.09251513f, 0.3470119f, 0.5943396f, 1);
        search = Input(at: (558, 535), size: (299, 30), new Lettering(20, ink), hint: T("SearchLocation"), name: "text");
        search.Changed.Add(valueChanged);
        Button create = Button("CreateLocation.png", at: (557, 505), Create, name: "createLocation");
        Label(T("Create"), at: (21, 2), size: (93, 25), caption, on: create);
        myLocations = Picture("MyLocations.png", at: (680, 505), name: "myLocations");
        myLocations.OnTap(SwapMode);
        Label(T("MyLocations"), at: (21, 2), size: (150, 25), caption, on: myLocations);

        rows = Pages(at: (558, 119), size: (326, 341), step: (0, RowsOnPage * RowHeight), name: "listLocationsMasked");
        Button downButton = Button("YellowButtonUp.png", at: (698, 113), down, name: "downButton");
        downButton.Object.LocalScale = new Vector2(1, -1);
        rows.Watch(Button("YellowButtonUp.png", at: (698, 466), up, name: "upButton"), downButton);

        OnMultiplayer("locationsList", TakeList);
        SocketMultiplayer.Send("getLocationsList");
    }

    private static int PagesFor(int things, int onPage) => (things + onPage - 1) / onPage;

    private void AddCards(string[] places)
    {
        PagedList cards = Pages(at: (85, 96), size: (CardsPageWidth, 465), step: (-CardsPageWidth, 0), name: "previewButtons");
        foreach ((int index, string place) in places.Index())
        {
            (int page, int slot) = Math.DivRem(index, CardsOnPage);
            Spot at = ((page * CardsPageWidth) + (slot % 2 * 226), -87 - (slot / 2 * 93));
            Button card = Button(place + ".png", at, () => GoTo(place), on: cards.Content, name: "previewButtons_" + place);
            string title = T(place);
            Label(title, at: (83, 2), size: (136, 87), caption with { Size = title.Length > 8 ? 20 : 25, Spacing = 0.66f }, on: card, name: "locationName");
        }

        cards.Count = PagesFor(places.Length, CardsOnPage);
        Button left = Button("ArrowBig.png", at: (251, 27), cards.Previous, name: "arrowLeft");
        left.Object.LocalScale = new Vector2(-1, 1);
        cards.Watch(left, Button("ArrowBig.png", at: (370, 27), cards.Next, name: "arrowRight"));
    }

    private void AddRow(LocationRow row, int index)
    {
        Button strip = Button("LocationsStrip.png", at: (0, -index * RowHeight), () => Enter(row), Corner.TopLeft, rows.Content, $"locationStrip {index}");
        Picture(row.Location + "Preview.png", at: (3, -2), Corner.TopLeft, strip, "preview");
        if (row.IsLocked)
        {
            Picture("PasswordLocation.png", at: (295, -3), Corner.TopLeft, strip, "lock");
        }

        int seconds = row.SecondsLeft;
        string left = GameManager.instance.convertTime(seconds, useD: false, useH: true, useM: true, useS: seconds <= 60);
        Lettering figure = rowDetail with { Align = Alignment.MiddleLeft, Size = 13 };
        Label(row.Title, at: (55, 34), size: (229, 21), rowTitle, on: strip, name: "locationName");
        Label(row.Owner, at: (55, 18), size: (229, 21), rowDetail, on: strip, name: "nickname");
        Label($"{T("Rating")}: {row.Rating}", at: (58, 2), size: (101, 21), figure, on: strip, name: "rating");
        Label($"{T("Time")}: {left}", at: (161, 2), size: (162, 21), figure, on: strip, name: "time");
    }

    private void TakeList(Json message)
    {
        lockActions = false;
        locationsListDataTemp = message.Find("locationsList") ?? Json.Array([]);
        generateLocationsList(locationsListDataTemp, modeGeneration, "");
    }

    private void GoTo(string place)
    {
        SocketMultiplayer.Send("connectToFreeLocation", ("location", place), ("type", "normal"));
        close();
    }

    private void Enter(LocationRow row)
    {
        if (!lockActions)
        {
            lockActions = true;
            row.AskToEnter();
        }
    }

    private void Create()
    {
        GUIManager.addWindow("CreateLocation");
        close();
    }

    private void SwapMode()
    {
        search.Text = "";
        modeGeneration = modeGeneration == "all" ? "my" : "all";
        myLocations.Sprite = Art(modeGeneration == "my" ? "MyLocationsSelected.png" : "MyLocations.png");
        SocketMultiplayer.Send("getLocationsList");
    }
}
