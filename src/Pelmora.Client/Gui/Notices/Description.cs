namespace Pelmora.Client;

/// <summary>
/// Tooltip: explains an element while the pointer rests on it. The text's key is the element's name and "Desc"; without such a text
/// nothing is shown, so any element may carry it.
/// </summary>
public sealed class Description : Component
{
    private HoverArea area = null!;
    private Image? description;

    /// <summary>The name of another element that this one belongs to, and whose text it shows.</summary>
    public string? Of { get; set; }

    protected override void Created()
    {
        area = Object.Get<HoverArea>() ?? Object.Add<HoverArea>();
        area.Entered.Add(Show);
        area.Left.Add(Hide);
    }

    protected override void Update()
    {
        if (description.Exists())
        {
            Follow(description);
        }
    }

    protected override void Destroyed() => Hide();

    private static void Follow(Image box)
    {
        // 80 units above the pointer and centred on it, but never off the screen.
        RectTransform layer = box.Object.Parent!.Rect!;
        Vector2 pointer = Engine.Input.Pointer / box.Object.Canvas!.ScaleFactor;
        Vector2 size = box.Rect.Size;
        float x = Math.Clamp(pointer.X - (size.X / 2), 2, Math.Max(2, layer.Width - size.X - 2));
        float y = pointer.Y + 80;
        if (y + size.Y > layer.Height)
        {
            y = pointer.Y - 30 - size.Y;
        }

        box.Rect.AnchoredPosition = new Vector2(x, Math.Max(2, y));
    }

    private void Show()
    {
        string key = (Of ?? Object.Name) + "Desc";
        if (description.Exists() || !LocalizationManager.instance.Contains(key))
        {
            return;
        }

        Image box = GameManager.instance.descriptions.Plate(Toasts.Box, default, (230, 35), name: key);
        box.TakesTaps = false;
        Label text = box.Object.Text(Shared.Text(key), (5, -10), (220, 35), Toasts.Letters, Corner.TopLeft, "description");
        float height = text.PreferredHeight;
        if (height > 35)
        {
            text.Rect.Size = new Vector2(220, height);
            box.Rect.Size = new Vector2(230, height + 20);
        }
        else
        {
            float width = MathF.Min(text.PreferredWidth, 220);
            text.Rect.AnchoredPosition = new Vector2(10, 0);
            text.Rect.Size = new Vector2(width, 35);
            box.Rect.Size = new Vector2(width + 20, 35);
        }

        description = box;
        Follow(box);
    }

    private void Hide()
    {
        description.Alive()?.Object.Destroy();
        description = null;
    }
}
