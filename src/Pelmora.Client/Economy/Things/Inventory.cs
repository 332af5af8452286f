namespace Pelmora.Client;

/// <summary>The player's things: one is used or opened, or several are packed for a friend.</summary>
public sealed class Inventory : GameWindow
{
    private const float ButtonScale = 0.55f;

    private static readonly Lettering caption = new(30, new Color(0.3113f, 0.1501f, 0.03084f));

    private readonly Bundle parcel = new();
    private ThingGrid grid = null!;
    private Tabs selection = null!;
    private SceneObject? buttons;
    private SceneObject? plusAndMinus;
    private string IDForSend = "";

    private bool IsPacking => IDForSend.Length > 0;

    public void apply(string thing)
    {
        if (SocketMultiplayer.AskHere("useIt", ("thingName", thing)) is not null)
        {
            close();
        }
    }

    public void open(string thing)
    {
        if (SocketDataCommunication.Ask("openBox", ("boxName", thing)) is not null)
        {
            close();
        }
    }

    public void selectFriend() => GUIManager.addWindow<FriendsListForSend>().friendSelectedEvent.Add(PackFor);

    public void plusHandler(string thing)
    {
        parcel.Add(thing);
        grid.Recount(thing);
    }

    public void minusHandler(string thing)
    {
        parcel.TakeBack(thing);
        grid.Recount(thing);
    }

    protected override IEnumerator Build()
    {
        yield return AssetsManager.instance.parallelLoad([LoadCatalogues("//RulesForThings.json"), LoadThings()]);
        if (Catalogue("RulesForThings") is { Count: > 0 } rules)
        {
            // Without the file, the rules that came with signing in still serve.
            State["RulesForThings"] = rules;
        }

        yield return Panel("InventoryWindow");
        Title(T("Inventory"), at: (92, 577));
        Cross(at: (392, 542));
        selection = new Tabs(clickedThing);
        grid = new ThingGrid(goPanel!, at: (65, 155), CountText, SetUpCell);
        Image up = Arrow((215, 527), Pointing.Up, "YellowButtonUpAnim.png", name: "upButton");
        Image down = Arrow((215, 94), Pointing.Down, "YellowButtonUpAnim.png", name: "downButton");
        Image hint = Note(T("NoThings"), at: (82, 264), size: (321, 140), new Lettering(22, Ink.Cocoa));
        grid.Pages.Arrows(up, down).WhenEmpty(hint).Show(parcel.Stock);
        if (parcel.Stock.FirstOrDefault() is { } newest)
        {
            selection.Choose(newest);
        }
    }

    private string CountText(string thing) =>
        IsPacking ? $"{parcel.CountOf(thing)}/{parcel.InStock(thing)}" : Digits(parcel.InStock(thing));

    private void SetUpCell(string thing, Image cell)
    {
        selection.Add(thing, cell, Art("InventoryBkgSelectedThing.png"));
        if (thing == selection.Chosen)
        {
            LayPlusAndMinus(thing);
        }
    }

    private void clickedThing(string thing)
    {
        LayPlusAndMinus(thing);
        buttons?.Destroy();
        buttons = Holder((64, 53), name: "buttonsRulesContainer");
        float width = ButtonScale * (Art("YellowButtonTwo.png")?.Size.X ?? 0);
        if (IsPacking)
        {
            AddButton("Cancel", 59, T("Cancel"), () => PackFor(""));
            AddButton("Send", 59 + width + 5, T("Send"), Send);
            return;
        }

        Json rules = State.Find("RulesForThings", thing) ?? Json.Object();
        foreach ((int place, string action) in rules.Names.Where(action => rules.TextOf(action) == "y").Index())
        {
            (string Words, Action Tap) button = action switch
            {
                "Send" => (T("Send") + "…", selectFriend),
                "Apply" => (T("Apply"), () => apply(thing)),
                "Open" => (T("Open"), () => open(thing)),
                _ => ("", () => { }),
            };
            AddButton(action, place * (width + 2), button.Words, button.Tap);
        }
    }

    private void AddButton(string name, float x, string words, Action tap) =>
        Button("YellowButtonTwo.png", at: (x, 0), words, tap, caption, on: buttons!, name: name)
            .Object.LocalScale = new Vector2(ButtonScale);

    private void LayPlusAndMinus(string thing)
    {
        plusAndMinus?.Destroy();
        if (IsPacking && grid.CellOf(thing) is { } cell)
        {
            plusAndMinus = Holder(corner: Corner.TopLeft, on: cell, name: "menuContainer");
            Button("PlusInventory.png", at: (67, -63), () => plusHandler(thing), Corner.TopLeft, plusAndMinus, "plus").Repeats = true;
            Button("MinusInventory.png", at: (1.3f, -63), () => minusHandler(thing), Corner.TopLeft, plusAndMinus, "minus").Repeats = true;
        }
    }

    /// <summary>Begins an empty parcel; for nobody, packing ends.</summary>
    private void PackFor(string friendID)
    {
        if (IsAlive)
        {
            IDForSend = friendID;
            parcel.Clear();
            grid.Recount();
            clickedThing(selection.Chosen!);
        }
    }

    private void Send()
    {
        if (parcel.Picked.Count == 0)
        {
            Notices.Show("Select items to send!");
            return;
        }

        if (Parcel.Send(parcel.Picked, IDForSend))
        {
            close();
        }
    }
}
