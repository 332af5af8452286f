namespace Pelmora.Client;

/// <summary>The players with the highest rating: three on a podium, the others in a list, each with a way to their home.</summary>
public sealed class TopPlayers : GameWindow
{
    private static readonly Step[] podium =
    [
        new("firstPlace", "FirstPlace", Box: 209, Width: 198, Texts: 209, Tick: 382, Visit: 359),
        new("secondPlace", "SecondPlace", Box: 11, Width: 188, Texts: 6, Tick: 173, Visit: 150),
        new("thirdPlace", "ThirdPlace", Box: 417, Width: 188, Texts: 410, Tick: 580, Visit: 553),
    ];

    private static readonly Lettering names = new(20) { Shadow = Ink.Navy, Fits = true };
    private static readonly Lettering points = new(15) { Shadow = Color.Hex(0xB84A00), ShadowAt = (1, -1), Fits = true };

    private bool showName;
    private bool showNameOld;

    private static Json Top => State.Find("topUsers") ?? Json.Object();

    /// <summary>Only these networks tell their people's real names.</summary>
    private static bool HasNames => GameManager.platform is "vk" or "ok";

    protected override void Keep()
    {
        if (showName != showNameOld)
        {
            int choice = showName ? 1 : 0;
            showNameOld = showName;
            SocketDataCommunication.Send("saveShowHideNameTop", ("value", choice));
            foreach (Json own in Top.Where(IsOwn))
            {
                own["showName"] = choice;
            }
        }
    }

    protected override IEnumerator Build()
    {
        yield return Panel("TopPlayersWindow");
        Sheet("TopPlayersGUI");
        Json[] entries = [.. Enumerable.Range(1, Top.Count).Select(place => Top.Find($"{place}")).OfType<Json>()];
        showName = showNameOld = entries.FirstOrDefault(IsOwn)?.TextOf("showName") == "1";

        var layout = new PageLayout(At: (19, 20), Size: (577, 339))
        {
            Rows = 4, From = Corner.TopLeft, First = (10, 0), Step = (0, 84), Slide = (0, 339),
        };
        Paged<Json>(layout, AddStrip, name: "topMasked")
            .Arrows(Arrow((546, 316), Pointing.Up, name: "upButton"), Arrow((546, 26), Pointing.Down, name: "downButton"))
            .Show(entries.Skip(podium.Length));
        foreach ((Step step, Json entry) in podium.Zip(entries))
        {
            AddWinner(step, entry);
        }

        Cross((596, 673));
    }

    private static bool IsOwn(Json entry) => entry.TextOf("id") == GameManager.user_id;

    private static string RealName(Json entry, string between) =>
        entry.Has("firstname") ? entry.TextOf("firstname") + between + entry.TextOf("lastname") : T("nameHidden");

    private void AddWinner(Step step, Json entry)
    {
        Avatar(Look.From(entry.Find("look")), (step.Width / 2, 33), 40, on: Clip((step.Box, 427), (step.Width, 249), name: step.Name));
        if (HasNames)
        {
            string name = IsOwn(entry) ? T("ShowHideFLName") : RealName(entry, "\n");
            Label(name, (step.Texts + 30, 633), (140, 48),
                names with { Size = 18, Spacing = 0.7f, Align = Alignment.UpperCenter }, name: "flname");
            AddChoice(entry, (step.Tick - 4, 651), default);
        }

        Label(entry.TextOf("rating"), (step.Texts, 369), (200, 28), points, name: "rating");
        Label(entry.TextOf("nickname"), (step.Texts + 14, 421), (172, 30), names, name: "nickname");
        Label(T(step.Place), (step.Texts + 50, 395), (88, 30), names, name: "place");
        AddVisit(entry["id"], (step.Visit, 376), default);
    }

    private void AddStrip(Json entry, Cell cell)
    {
        Image strip = Picture("Strip.png", default, Corner.TopLeft, on: cell, name: "strip");
        Label(entry.TextOf("nickname"), (148, HasNames ? 48 : 36), (294, 30), names, on: strip, name: "nickname");
        if (HasNames)
        {
            string name = IsOwn(entry) ? T("ShowHideFLName2") : RealName(entry, " ");
            Label(name, (170, 25), (250, 28), names with { Size = 18, Color = Ink.Cream }, on: strip, name: "flname");
            AddChoice(entry, (418, 27), strip);
        }

        Label($"{cell.Index + podium.Length + 1}", (6, 4), (58, 73),
            points with { Size = 49, ShadowAt = (3, -3) }, on: strip, name: "position");
        Label(entry.TextOf("rating"), (148, 3), (294, 24), points, on: strip, name: "rating");
        AddVisit(entry.TextOf("id"), (455, 20), strip);
        strip.Object.Portrait(Look.From(entry.Find("look")), (71, 4), shape: Art("PreviewBkg.png"));
    }

    /// <summary>Players decide for themselves whether their real name is shown.</summary>
    private void AddChoice(Json entry, Pair at, Base on)
    {
        if (IsOwn(entry))
        {
            Tick(showName, at, box => showName = box.IsOn, on: on).Object.LocalScale = new Vector2(0.7f);
        }
    }

    private void AddVisit(Json room, Pair at, Base on) =>
        Button("ToFriendHome.png", at, () => Places.GoToRoom(room.Text), on: on, name: "inGuest");

    /// <summary>A step of the podium: how far from the left its parts stand.</summary>
    private sealed record Step(string Name, string Place, float Box, float Width, float Texts, float Tick, float Visit);
}
