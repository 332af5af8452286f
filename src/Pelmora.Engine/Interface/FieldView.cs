namespace Pelmora.Engine;

/// <summary>
/// Which part of a field's text is seen, and where its letters stand in the label's space. A field of one line scrolls by letters,
/// one of several lines by whole lines, so nothing has to be cut off.
/// </summary>
internal sealed class FieldView(Label label)
{
    private TextLayout whole = TextLayout.Create("", label.Style);
    private TextLayout? shown;
    private string? text;
    private Vector2 box;
    private TextStyle style;

    // The first letter that is seen in a field of one line, the first line in one of several.
    private int first;
    private float scrolled;
    private int from;

    public bool Multiline
    {
        get;
        set
        {
            field = value;
            text = null;
        }
    }

    /// <summary>The letters that are seen.</summary>
    public TextLayout Shown
    {
        get
        {
            Refresh();
            return shown ??= Cut();
        }
    }

    /// <summary>How many lines have room.</summary>
    public int Room
    {
        get
        {
            Refresh();
            return Multiline ? whole.LinesIn(box.Y) : 1;
        }
    }

    private TextLayout Whole
    {
        get
        {
            Refresh();
            return whole;
        }
    }

    /// <summary>Scrolls as far as needed to see this position.</summary>
    public void Follow(int position)
    {
        float x = Whole.PlaceOf(position).X;
        if (Multiline)
        {
            int line = whole.LineOf(position);
            Show(Math.Clamp(first, line - Room + 1, line));
        }
        else if (position < first)
        {
            Show(position);
        }
        else if (x - whole.PlaceOf(first).X > box.X)
        {
            Show(FirstFrom(x - box.X));
        }
    }

    /// <summary>False when there is nowhere to scroll. A touchpad sends many small parts of a line, which add up.</summary>
    public bool Scroll(float lines)
    {
        Refresh();
        if (!Multiline || first == (lines < 0 ? 0 : Math.Max(0, whole.LineCount - Room)))
        {
            scrolled = 0;
            return false;
        }

        scrolled += lines;
        int wholeLines = (int)scrolled;
        scrolled -= wholeLines;
        Show(first + wholeLines);
        return true;
    }

    /// <summary>The position so many lines above or below another one.</summary>
    public int LineFrom(int position, int lines)
    {
        int line = Whole.LineOf(position) + lines;
        return line < 0 ? 0 : line >= whole.LineCount ? whole.Text.Length : whole.PositionIn(line, whole.PlaceOf(position).X);
    }

    /// <summary>The first or the last position of a line.</summary>
    public int EdgeOfLine(int position, bool end)
    {
        int line = Whole.LineOf(position);
        return end ? whole.EndOf(line) : whole.StartOf(line);
    }

    /// <summary>The position nearest to a place in the label's space. Outside the box it lies one step beyond what is seen.</summary>
    public int PositionAt(Vector2 place)
    {
        TextLayout seen = Shown;
        Vector2 corner = label.CornerOf(seen.Size);
        if (Multiline)
        {
            int line = first + Math.Clamp((int)MathF.Floor((corner.Y - place.Y) / seen.LineStep), -1, seen.LineCount);
            return whole.PositionIn(Math.Clamp(line, 0, whole.LineCount - 1), place.X - corner.X);
        }

        int at = from + seen.PositionAt(new Vector2(place.X - corner.X, 0));
        Vector2 start = label.Rect.LowerLeft;
        return place.X < start.X ? Math.Max(0, at - 1) : place.X > start.X + box.X ? Math.Min(at + 1, whole.Text.Length) : at;
    }

    /// <summary>A caret's lower end and its height; none while its place isn't seen.</summary>
    public (Vector2 Foot, float Height)? CaretAt(int position)
    {
        TextLayout seen = Shown;
        if (position < from || position > from + seen.Text.Length)
        {
            return null;
        }

        Vector2 place = seen.PlaceOf(position - from);
        float height = seen.Style.Size * TextLayout.LineHeight;
        return (label.CornerOf(seen.Size) + new Vector2(place.X, -place.Y - height), height);
    }

    /// <summary>Marks the seen letters between two positions.</summary>
    public void Mark(Painter painter, int start, int end, Color color)
    {
        TextLayout seen = Shown;
        Vector2 corner = label.CornerOf(seen.Size);
        float height = seen.Style.Size * TextLayout.LineHeight;
        start = Math.Max(start - from, 0);
        end = Math.Min(end - from, seen.Text.Length);
        int last = seen.LineOf(end);
        for (int line = seen.LineOf(start); start < end; start = seen.StartOf(++line))
        {
            Vector2 left = seen.PlaceOf(start);
            float right = line == last ? seen.PlaceOf(end).X : seen.RightOf(line) + (height / 4);
            painter.Fill(corner + new Vector2(left.X, -left.Y - height), new Vector2(right - left.X, height), color);
        }
    }

    private void Refresh()
    {
        if (ReferenceEquals(text, label.Text) && box == label.Rect.Size && style == label.Style)
        {
            return;
        }

        text = label.Text;
        box = label.Rect.Size;
        style = label.Style;
        whole = TextLayout.Create(text, style with { Width = Multiline && label.Wraps ? box.X : null });
        Show(first);
    }

    /// <summary>The first position that is at least so far to the right.</summary>
    private int FirstFrom(float x)
    {
        int position = whole.PositionIn(0, x);
        return whole.PlaceOf(position).X < x - 0.01f ? position + 1 : position;
    }

    private void Show(int wanted)
    {
        int last = Multiline ? whole.LineCount - whole.LinesIn(box.Y) : whole.Size.X > box.X ? FirstFrom(whole.Size.X - box.X) : 0;
        first = Math.Clamp(wanted, 0, Math.Max(0, last));
        shown = null;
    }

    private TextLayout Cut()
    {
        if (Multiline)
        {
            (TextLayout lines, from) = whole.Lines(first, Room);
            return lines;
        }

        from = first;
        if (whole.Size.X <= box.X)
        {
            return whole;
        }

        float edge = whole.PlaceOf(first).X + box.X;
        int end = whole.PositionIn(0, edge);
        end = whole.PlaceOf(end).X > edge + 0.01f ? end - 1 : end;
        return TextLayout.Create(whole.Text[first..Math.Max(first, end)], whole.Style);
    }
}
