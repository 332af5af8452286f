namespace Pelmora.Client;

/// <summary>
/// The log of a chat. Each line is measured once; only those behind the mask's opening exist as objects, so a long evening costs
/// no more than its first minute. Under them lies a transparent copy of their words, in which the player can select and copy.
/// </summary>
internal sealed class Transcript : Component
{
    private static readonly Color highlight = new(0, 0.6175827f, 0.8207547f, 0.35f);

    private readonly List<ChatLine> lines = [];

    /// <summary>For each line that is measured: the row below it.</summary>
    private readonly List<int> ends = [];

    private readonly Dictionary<int, SceneObject> shown = [];
    private TranscriptStyle style = null!;
    private Scroller scroller = null!;
    private InputField chatText = null!;
    private SceneObject? menu;
    private (int First, int Behind) range;
    private Vector2 size;
    private bool follows = true;
    private bool arranging;

    public IReadOnlyList<ChatLine> Lines => lines;

    /// <summary>Somebody else's nickname was clicked. Whoever listens may answer with <see cref="ShowMenu"/>.</summary>
    public Signal<(ChatLine Line, float Depth)> NicknameClicked { get; } = new();

    public bool HasMenu => menu.Exists();

    private float RowHeight => style.FontSize * TextLayout.LineHeight;

    private float Height => ends.Count > 0 ? ends[^1] * RowHeight : 0;

    public static Transcript On(SceneObject mask, ScrollBar bar, TranscriptStyle style)
    {
        Transcript log = mask.Add<Transcript>();
        log.style = style;
        log.scroller = Scroller.On(mask, bar, "chatField");
        log.scroller.Moved.Add(log.Scrolled);
        log.scroller.Pressed.Add(log.HideMenu);
        log.chatText =
            log.scroller.Content.Input(default, default, style.Letters(Color.Clear), corner: Corner.TopLeft, name: "chatFieldText");
        log.chatText.ReadOnly = true;
        log.chatText.Multiline = true;
        log.chatText.Pressed.Add(log.HideMenu);
        return log;
    }

    public void Add(ChatLine line) => lines.Add(line);

    /// <summary>Hangs a menu into the log, so deep below its beginning, and brings all of it into view.</summary>
    public void ShowMenu(SceneObject opened, float depth)
    {
        menu = opened;
        opened.SetParent(scroller.Content);
        opened.Rect!.AnchoredPosition = new Vector2(0, -depth);
        Arrange(MathF.Max(scroller.Offset, depth + style.MenuHeight - scroller.Seen));
    }

    public void HideMenu() => menu?.Destroy();

    /// <summary>A hidden log does nothing; it catches up when it is shown.</summary>
    protected override void LateUpdate()
    {
        bool menuHasGone = menu is { IsAlive: false };
        if (ends.Count == lines.Count && size == Object.Rect!.Size && !menuHasGone)
        {
            return;
        }

        float offset = size.X == Object.Rect!.Width ? scroller.Offset : Rewrap();
        size = Object.Rect.Size;
        menu = menu.Alive();
        Measure();

        // An open menu isn't pulled away from under the pointer.
        Arrange(follows && menu is null ? float.MaxValue : offset);
    }

    /// <summary>Measures all lines for a new width, and tells where the first one that was seen has got to.</summary>
    private float Rewrap()
    {
        HideMenu();
        int first = range.First;
        size = Object.Rect!.Size;
        ends.Clear();
        Show(default);
        Measure();
        return RowOf(first) * RowHeight;
    }

    private void Measure()
    {
        TextStyle wrapped = style.Letters(Color.Clear).Style with { Width = size.X };
        for (int i = ends.Count; i < lines.Count; i++)
        {
            ends.Add(RowOf(i) + TextLayout.Create(PlainText(lines[i]), wrapped).LineCount);
        }
    }

    private void Arrange(float offset)
    {
        float menuEnd = menu.Exists() ? style.MenuHeight - menu.Rect!.AnchoredPosition.Y : 0;
        scroller.Content.Rect!.Size = new Vector2(size.X, MathF.Max(Height, menuEnd));
        arranging = true;
        scroller.MoveTo(offset);
        arranging = false;
    }

    private void Scrolled()
    {
        if (!arranging)
        {
            // In a long log the last tenth is many pages, and whoever reads there has scrolled back.
            follows = scroller.Bar.Value <= 0.1 && scroller.End - scroller.Offset <= scroller.Seen / 2;
        }

        follows |= scroller.Offset >= scroller.End;
        Show((LineAt(scroller.Offset), Math.Min(ends.Count, LineAt(scroller.Offset + scroller.Seen) + 1)));
    }

    private int LineAt(float depth)
    {
        int found = ends.BinarySearch((int)(depth / RowHeight));
        return found < 0 ? ~found : found + 1;
    }

    private int RowOf(int line) => line > 0 ? ends[line - 1] : 0;

    private void Show((int First, int Behind) wanted)
    {
        if (wanted == range)
        {
            return;
        }

        foreach (int gone in shown.Keys.Where(i => i < wanted.First || i >= wanted.Behind).ToArray())
        {
            shown[gone].Destroy();
            shown.Remove(gone);
        }

        for (int i = wanted.First; i < wanted.Behind; i++)
        {
            if (!shown.ContainsKey(i))
            {
                shown[i] = Build(lines[i], RowOf(i) * RowHeight);
            }
        }

        if (wanted.First != range.First)
        {
            // What was selected would be other words now.
            chatText.Text = "";
        }

        range = wanted;
        RectTransform words = chatText.Object.Rect!;
        words.AnchoredPosition = new Vector2(0, -RowOf(range.First) * RowHeight);
        words.Size = new Vector2(size.X, ((RowOf(range.Behind) - RowOf(range.First)) * RowHeight) + 10);
        chatText.Text = string.Join('\n', lines[range.First..range.Behind].Select(PlainText));
        menu.Alive()?.SetLast();
    }

    private SceneObject Build(ChatLine line, float depth)
    {
        SceneObject row = scroller.Content.Holder("line", (0, -depth), Corner.TopLeft);
        float headWidth = MathF.Min(size.X, TextLayout.Create(line.Head, style.Letters(line.Color).Style).Size.X);
        Image head = row.Plain(line.Nickname, highlight, default, (headWidth, RowHeight), Corner.TopLeft);
        head.TakesTaps = line.IsFromSomebodyElse;
        head.OnTap(() => NicknameClicked.Raise((line, depth + RowHeight)));

        Sprite? sticker = StickerOf(line);
        string words = sticker is null ? PlainText(line) : line.Head;
        Label text = row.Text(words, default, (size.X, RowHeight), style.Letters(line.Color), Corner.TopLeft, "coloredTextGO");
        text.Rect.Size = new Vector2(size.X, text.PreferredHeight);
        if (sticker is not null)
        {
            Image picture = row.Picture(sticker, (headWidth + 5, 0), Corner.TopLeft, line.Sticker + "Bkg");
            picture.Rect.Size *= style.StickerScale;
            picture.TakesTaps = false;
        }

        return row;
    }

    /// <summary>
    /// A line's words, with as many empty rows as its sticker needs. A sticker that this game doesn't have is only named.
    /// </summary>
    private string PlainText(ChatLine line)
    {
        if (line.Sticker is null)
        {
            return $"{line.Head} {line.Text}";
        }

        int rows = (int)MathF.Round((StickerOf(line)?.Size.Y ?? 0) * style.StickerScale / RowHeight, MidpointRounding.ToEven);
        return $"{line.Head} sticker#{line.Sticker}" + new string('\n', Math.Max(0, rows - 1));
    }

    private static Sprite? StickerOf(ChatLine line) =>
        line.Sticker is not null && StickerPanel.Pack(line.Pack) is { } pack && pack.TryGet(line.Sticker + ".png", out Sprite? sprite)
            ? sprite
            : null;
}
