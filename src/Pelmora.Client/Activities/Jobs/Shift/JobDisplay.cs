namespace Pelmora.Client;

/// <summary>All that is shown over a workplace: the order's card, the pins that tell where to go, and the way home.</summary>
internal sealed class JobDisplay : Component
{
    private const float CardScale = 0.74f;
    private const float RowMiddle = 129;
    private const float BarStep = 15;

    private static readonly Lettering figures = new(24, Ink.Cocoa) { Fits = true };

    private Atlas sheet = null!;
    private Image craftBkg = null!;
    private SceneObject? entries;
    private JobPins pins = null!;

    /// <param name="goTo">Called with the iso id of a thing whose pin was tapped.</param>
    public static JobDisplay Lay(Atlas sheet, IsoEngine engine, Action<string> goTo)
    {
        SceneObject root = GameManager.instance.gui.Cover("jobDisplay");
        JobDisplay display = root.Add<JobDisplay>();
        display.sheet = sheet;
        display.craftBkg = root.Picture(sheet["CraftBkg.png"], (-6, -6), Corner.TopRight, "craftBkg");
        display.craftBkg.Object.LocalScale = new Vector2(CardScale);
        display.pins = JobPins.Lay(root, sheet, engine, card: (display.craftBkg.Rect.Size * CardScale) + new Vector2(6), goTo);
        root.Picture(Shared.Art("ToHome.png"), (14, -12), Corner.TopLeft, "ToHome").OnTap(Places.AskHome);
        return display;
    }

    /// <param name="order">Null when the shift is over.</param>
    public void Show(WorkOrder? order, int served, int clients, int earned)
    {
        pins.Show(order);
        entries?.Destroy();
        craftBkg.Object.ActiveSelf = order is not null;
        if (order is null)
        {
            return;
        }

        entries = craftBkg.Object.Holder("order");
        entries.Picture(sheet["RecipeBkg.png"], (20, 190)).Object.ShowPicture(sheet[order.Result + ".png"], margin: 8);
        entries.Amount($"{served}/{clients}", sheet["Served.png"], (128, 245), (110, 40), figures, iconHeight: 30).Name = "served";
        entries.Amount($"{earned}", Shared.Art("GoldCoin.png"), (128, 195), (110, 40), figures).Name = "earned";
        setIngredients(entries, order);
        entries.Text($"{order.Client}", (16, 51), (60, 60), new Lettering(40, new Color(0.1052421f, 0.360938f, 1)), name: "clientText");
        entries.Clip("progress", (89, 64), (Math.Clamp(order.happy, 0, WorkOrder.Happiest) * BarStep, 33))
            .Picture(sheet[order.Feeling == WorkOrder.Mood.Glad ? "Progress.png" : $"Progress{order.Feeling}.png"]);
        entries.Picture(sheet[$"Mood{order.Feeling}.png"], (78, 63), name: "mood");
        string hint = order.IsComplete ? $"{Shared.Text("JobServe")} {order.Client}" : Shared.Text("JobFetch");
        entries.Text(hint, (18, 16), (222, 34), figures with { Size = 19 }, name: "hint");
    }

    private void setIngredients(SceneObject on, WorkOrder order)
    {
        SceneObject row = on.Holder("ingredients");
        float width = 0;
        foreach (string ingredient in order.Ingredients)
        {
            if (width > 0)
            {
                width += row.Picture(sheet["Plus.png"], (width, 20)).Rect.Width;
            }

            Image slot = row.Picture(sheet[order.Has(ingredient) ? "IngredientActiveBkg.png" : "IngredientInactiveBkg.png"],
                (width, 0), name: ingredient);
            slot.Object.Picture(sheet[ingredient + ".png"], corner: Corner.Center).Rect.Size *= 0.8f;
            if (order.Has(ingredient))
            {
                slot.Object.Picture(sheet["Fetched.png"], (2, -3), Corner.BottomRight);
            }

            width += slot.Rect.Width;
        }

        row.Rect!.AnchoredPosition = new Vector2(RowMiddle - (width / 2), 115);
    }
}
