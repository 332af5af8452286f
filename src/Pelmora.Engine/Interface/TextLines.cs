namespace Pelmora.Engine;

/// <summary>Counts and cuts out the lines of a laid-out text.</summary>
internal static class TextLines
{
    /// <summary>How many whole lines have room in this height; one at least, so that a tight box isn't empty.</summary>
    public static int LinesIn(this TextLayout text, float height)
    {
        // A line may hang over by the room that most letters leave below them.
        float line = text.Style.Size * TextLayout.LineHeight;
        return Math.Max(1, 1 + (int)MathF.Floor(((height - line) / text.LineStep) + 0.25f));
    }

    /// <summary>The position in a line that is nearest to this x.</summary>
    public static int PositionIn(this TextLayout text, int line, float x) => text.PositionAt(new Vector2(x, (line + 0.5f) * text.LineStep));

    /// <summary>Some of the lines as a text of their own, and the position of its first letter.</summary>
    public static (TextLayout Text, int From) Lines(this TextLayout text, int first, int count)
    {
        int behind = first + count;
        if (first == 0 && behind >= text.LineCount)
        {
            return (text, 0);
        }

        int from = text.StartOf(first);
        int to = text.StartOf(behind);
        if (behind < text.LineCount && text.Text[to - 1] is ' ' or '\n')
        {
            to--;
        }

        return (TextLayout.Create(text.Text[from..to], text.Style), from);
    }
}
