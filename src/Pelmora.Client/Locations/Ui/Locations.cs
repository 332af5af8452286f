namespace Pelmora.Client;

/// <summary>Where to go: postcards of the public places on the left, the places that players have opened on the right.</summary>
public sealed class Locations : GameWindow
{
    internal const string Postcards = "Postcards";

    /// <summary>The way into the Easter garden, for as long as it is open.</summary>
    private const string EventLocation = "EventLocation";

    private const char NoBreak = '\u00A0';

    private static readonly PageLayout postcards = new((85, 96), (452, 465))
    {
        Columns = 2, Rows = 5, From = Corner.TopLeft, First = (0, -87), Step = (226, 93), Slide = (-452, 0), Scrolls = true,
    };

    private static readonly PageLayout strips = new((558, 119), (326, 341))
    {
        Rows = 6, From = Corner.TopLeft, Step = (0, 57), Slide = (0, 342), Scrolls = true,
    };

    private static readonly string[] everyDay =
        ["IceRink", "Square", "Beach", "MaidenCafe", "Club", "City", "CityNight", "Alley", "Park", "Aquapark"];

    private static readonly (string Name, Season Season)[] seasonal =
        [("SummerFest2021", Season.SummerFestival), ("SquareNewYear", Season.NewYear)];

    private static readonly Lettering caption = new(17) { Shadow = Color.Black.WithAlpha(0.6f), Fits = true };
    private static readonly Lettering rowTitle = caption with { Size = 15, ShadowAt = (1.5f, -1.5f) };
    private static readonly Lettering rowDetail = rowTitle with { Color = new Color(0.7967302f, 1, 0, 1) };

    private Json locationsListDataTemp = Json.Array([]);
    private string modeGeneration = "all";

    private InputField search = null!;
    private Image myLocations = null!;
    private PagedGrid<LocationRow> rows = null!;

    public void valueChanged(string text) => generateLocationsList(locationsListDataTemp, modeGeneration, text);

    public void generateLocationsList(Json locationsListData, string mode, string locationNameSearch)
    {
        rows.Show(
            LocationRow.Read(locationsListData).Where(row => row.Matches(locationNameSearch) && (mode == "all" || row.IsOwn)), rows.Page);
    }

    /// <summary>Most servers have the postcards among the interface's elements, others on a sheet of their own.</summary>
    internal static IEnumerator LoadPostcards()
    {
        if (Shared.guiElementsAtlas?.Has("City.png") != true)
        {
            yield return AssetsManager.instance.LoadSheet(Postcards, "//Windows//PostcardsAtlas");
        }
    }

    /// <summary>The public places of a day, in their order.</summary>
    internal static string[] PlacesOn(DateOnly day) =>
        [.. seasonal.Where(place => place.Season.IsOn(day)).Select(place => place.Name), .. everyDay];

    /// <summary>The same, with the event that is on.</summary>
    private static string[] WaysOn(DateOnly day) =>
        [.. Season.Easter.IsOn(day) ? [EventLocation] : Array.Empty<string>(), .. PlacesOn(day)];

    /// <summary>Writes a place's name on its postcard, whose ribbon is a line high.</summary>
    internal static void NameCard(Component card, string place)
    {
        string title = T(place);
        card.Object.Text(
            title.Replace(' ', NoBreak), at: (83, 2), size: (128, 87),
            caption with { Size = title.Length > 7 ? 20 : 25, Spacing = 0.66f }, name: "locationName");
    }

    protected override IEnumerator Build()
    {
        yield return LoadPostcards();
        Sheet(Postcards);
        yield return Panel("LocationsWindow");
        Cross(at: (916, 519));
        Paged<string>(postcards, AddCard, name: "previewButtons")
            .Arrows(
                Arrow((191, 27), Pointing.Back, "ArrowBig.png", name: "arrowLeft"), Picture("ArrowBig.png", (370, 27), name: "arrowRight"))
            .Show(WaysOn(ServerDate.Today));

        var ink = new Color(0.09251513f, 0.3470119f, 0.5943396f, 1);
        search = Input(at: (558, 535), size: (299, 30), new Lettering(20, ink), hint: T("SearchLocation"), name: "text");
        search.Changed.Add(valueChanged);
        Button create = Button("CreateLocation.png", at: (557, 505), Create, name: "createLocation");
        Label(T("Create"), at: (21, 2), size: (93, 25), caption, on: create);
        myLocations = Picture("MyLocations.png", at: (680, 505), name: "myLocations");
        myLocations.OnTap(SwapMode);
        Label(T("MyLocations"), at: (21, 2), size: (150, 25), caption, on: myLocations);

        rows = Paged<LocationRow>(strips, AddRow, name: "listLocationsMasked")
            .Arrows(Arrow((698, 466), Pointing.Up, name: "upButton"), Arrow((698, 75), Pointing.Down, name: "downButton"));

        OnMultiplayer("locationsList", TakeList);
        OnMultiplayer("locationNotExist", _ => AskForList());
        SocketMultiplayer.instance.onOpen.Add(this, AskForList);
        AskForList();
    }

    private static void AskForList() => SocketMultiplayer.Send("getLocationsList");

    private void AddCard(string place, Cell cell) =>
        NameCard(Button(place + ".png", default, () => GoTo(place), on: cell, name: "previewButtons_" + place),
            place == EventLocation ? nameof(Easter) : place);

    private void AddRow(LocationRow row, Cell cell)
    {
        Button strip = Button(
            "LocationsStrip.png", default, row.AskToEnter, Corner.TopLeft, cell, $"locationStrip {cell.Index}");
        Picture(row.Location + "Preview.png", at: (3, -2), Corner.TopLeft, strip, "preview");
        if (row.IsLocked)
        {
            Picture("PasswordLocation.png", at: (295, -3), Corner.TopLeft, strip, "lock");
        }

        Lettering figure = rowDetail with { Align = Alignment.MiddleLeft };
        Label(row.Title, at: (55, 34), size: (229, 21), rowTitle, on: strip, name: "locationName");
        Label(row.Owner, at: (55, 18), size: (229, 21), rowDetail, on: strip, name: "nickname");
        Label($"{T("Rating")}: {row.Rating}", at: (58, 2), size: (101, 21), figure, on: strip, name: "rating");
        Label($"{T("Time")}: {Duration.Briefly(row.SecondsLeft)}", at: (161, 2), size: (156, 21), figure, on: strip, name: "time");
    }

    private void TakeList(Json message)
    {
        locationsListDataTemp = message.Find("locationsList") ?? Json.Array([]);
        generateLocationsList(locationsListDataTemp, modeGeneration, search.Text);
    }

    private void GoTo(string place)
    {
        if (place == EventLocation)
        {
            Places.GoToEvent();
        }
        else
        {
            Places.GoToPublic(place);
        }

        close();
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
        AskForList();
    }
}
