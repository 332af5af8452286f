using System.Globalization;

namespace Pelmora.Client;

/// <summary>
/// The player's step in the profession, what the next one asks for, and the way to work. Opening it applies for a promotion: the
/// server decides.
/// </summary>
public sealed class CareerLadder : CareerWindow
{
    private const double SecondsForAnswer = 15;
    private const float Middle = 483;
    private const float BarWidth = 576;
    private const float RungStep = 52;
    private const float Gap = 9;

    private static readonly Lettering white = new(29) { Spacing = 0.8f, Shadow = new Color(0.002f, 0.110f, 0.170f), Fits = true };
    private static readonly Lettering lime = white with { Color = new Color(0.918f, 1, 0.220f) };
    private static readonly Lettering heading = lime with { Shadow = new Color(0.215f, 0.069f, 0.377f) };

    private SceneObject? gears;
    private bool checkedPromotion;

    public static void checkPromotion() => SocketDataCommunication.Send("tryProfessionPromotion");

    protected override IEnumerator Build()
    {
        OnData("cantPromoteProfession", _ => Answered());
        OnData("promoteProfession", _ => Promoted());
        checkPromotion();
        yield return Panel("CareerLadderWindow");
        Sheet("SelectProfession");
        YellowButton("closeButton", at: (498, 26), T("Close"), close);
        gears = checkedPromotion ? null : BusyGears.Show(goPanel!);
        yield return Wait.Until(() => checkedPromotion, SecondsForAnswer);

        int step = Career.Step;
        Line("profDescOne", $"{T("Profession")}: {T(Me.Profession)} ({T("Step")} {step}/{Career.TopStep})", y: 598, heading);
        SalaryLine("profDescTwo", T("Current salary") + ":", step, y: 560, heading);
        ShowRung(step);
        if (Career.Conditions(step + 1) is { } next)
        {
            Line("profDescThree", T("Next step") + ": ", y: 504, lime);
            SalaryLine("profDescFour", T("Salary"), step + 1, y: 468, white);
            Line("profDescFive", T("Promotion requirements") + ":", y: 416, lime);
            ShowSkills(next.Find("skill") ?? Json.Object());
            ShowExperience(next.TextOf("experience", "0"));
            ShowThings(next.Find("thing") ?? Json.Object());
        }
        else
        {
            Line("profDescThree", T("You have reached the end of the career ladder"), y: 319, lime);
            Picture("Summit.png", at: (Middle - 320, 104));
            Picture("Stars.png", at: (Middle - 200, 472));
        }

        AddWayToWork();
    }

    private static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : 0;

    private void Answered()
    {
        checkedPromotion = true;
        gears?.Destroy();
    }

    private void Promoted()
    {
        QuestEvents.Report("promoteProfessionAction");
        Notices.Show("CongratulationsPromotion");
        if (Career.Step == Career.TopStep)
        {
            QuestEvents.Report("promoteMaxProfessionAction");
        }

        Answered();
    }

    private Label Line(string name, string text, float y, Lettering look) =>
        Label(text, at: (Middle - 320, y), size: (640, 40), look, name: name);

    /// <summary>What a shift brings at a step, and how long the rest after it is.</summary>
    private void SalaryLine(string name, string title, int step, float y, Lettering look)
    {
        Label pay = Line(name, $"{title} {Career.FullSalary(step)}", y, look);
        Image coin = Picture("BigGoldCoin.png", default, name: "valute");
        coin.Rect.Size *= 0.4f;
        string rest = Career.Rest(step) is > 0 and var seconds
            ? T("RestAfterShift").Replace("{0}", Duration.Briefly(seconds), StringComparison.Ordinal)
            : "";
        Label after = Line(name + "Rest", rest, y, look with { Size = 22 });
        float[] widths = [pay.PreferredWidth, coin.Rect.Width, after.PreferredWidth];
        float gaps = rest.Length > 0 ? 2 * Gap : Gap;
        float left = Middle - ((widths.Sum() + gaps) / 2);
        pay.Rect.AnchoredPosition = new Vector2(left + (widths[0] / 2) - 320, y);
        coin.Rect.AnchoredPosition = new Vector2((int)(left + widths[0] + Gap), y + 20 - (coin.Rect.Height / 2));
        after.Rect.AnchoredPosition = new Vector2(left + widths[0] + widths[1] + (2 * Gap) + (widths[2] / 2) - 320, y);
    }

    /// <summary>A heading with a mark that tells whether its condition is met.</summary>
    private void Condition(string name, string key, float y, bool isMet)
    {
        Line(name, T(key) + ":", y, white);
        Picture(isMet ? "Met.png" : "Unmet.png", at: (195, y + 4), name: name + (isMet ? "Met" : "Unmet"));
    }

    private void ShowRung(int step)
    {
        for (int rung = 1; rung <= Career.TopStep; rung++)
        {
            string face = rung < step ? "RungPassed.png" : rung == step ? "RungReached.png" : "RungAhead.png";
            Image plate = Picture(face, at: (58, 76 + (rung * RungStep)));
            Label($"{rung}", at: (0, 2), plate.Rect.Size, new Lettering(22, Ink.Cocoa), on: plate, name: "rung");
        }
    }

    private void ShowSkills(Json skills)
    {
        Condition("profDescSix", "Skills", y: 378, skills.Names.All(skill => Career.Skill(skill) >= skills.IntOf(skill)));
        Line("profSkills", string.Concat(skills.Names.Select(skill => $"{T(skill + "Skill")} - {skills.TextOf(skill)} ")), y: 346, lime);
    }

    private void ShowExperience(string required)
    {
        (float have, float need) = (Number(Career.Experience), Number(required));
        Condition("expDesc", "Experience at work", y: 305, have >= need);
        Picture("ProgressBkg.png", at: (191, 253), name: "progressBkg");
        Picture("ProgressMasked.png", at: (195, 256), name: "progressMasked").AsMask()
            .Plain("expProgress", new Color(1, 0.561f, 0.137f), default, size: (BarWidth * (need > 0 ? have / need : 1), 45));
        Line("expCount", $"{Career.Experience}/{required}", y: 259, white);
    }

    private void ShowThings(Json things)
    {
        Condition("itemsDesc", "Items", y: 212, things.Names.All(thing => Owned.CountOf(thing) >= things.IntOf(thing, 1)));
        if (things.Count == 0)
        {
            Line("itemsEmptyDesc", "---", y: 157, white);
        }

        SceneObject row = Holder(name: "thingsContainer");
        float x = 0;
        foreach (string thing in things.Names)
        {
            Image icon = Picture(Showcase.ThingPicture(thing), default, on: row, name: thing);
            icon.Rect.Size *= 0.8f;
            icon.Rect.AnchoredPosition = new Vector2(x, 50 - (icon.Rect.Height / 2));
            icon.Object.Add<Description>();
            string count = $"{Owned.CountOf(thing)}/{things.IntOf(thing, 1)}";
            Label(count, at: (x, -14), size: (icon.Rect.Width, 28), white with { Size = 21 }, on: row, name: "count");
            x += icon.Rect.Width + 10;
        }

        row.Rect!.AnchoredPosition = new Vector2(Middle - ((x - 10) / 2), 127);
    }

    private void AddWayToWork()
    {
        Button button = YellowButton("jobButton", at: (254, 26), T("To work"), GoToWork);
        if (Career.SecondsUntilWork > 0)
        {
            StartRoutine(Rest(button));
        }
    }

    /// <summary>The button is pale and counts down until the next shift may begin.</summary>
    private IEnumerator Rest(Button button)
    {
        Image face = button.Object.Get<Image>()!;
        Label caption = button.Object.Find("caption")!.Get<Label>()!;
        button.Interactable = false;
        face.Color = Color.White.WithAlpha(0.5f);
        for (long rest = Career.SecondsUntilWork; rest > 0; rest = Career.SecondsUntilWork)
        {
            caption.Rewrite($"{T("To work")}\n({Duration.ToTheMinute(rest).TrimEnd()})", CaptionSize);
            yield return Wait.Until(() => Career.SecondsUntilWork != rest);
        }

        caption.Rewrite(T("To work"), CaptionSize);
        face.Color = Color.White;
        button.Interactable = true;
    }

    private void GoToWork()
    {
        QuestEvents.Report("toAJobAction");
        var request = new Json { { "command", "connectToJob" } };
        if (Career.Workplace is { } place)
        {
            request["location"] = place;
        }

        SocketMultiplayer.AskJson(request);
        close();
    }
}
