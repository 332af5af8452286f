using System.Globalization;

namespace Pelmora.Engine;

/// <summary>
/// A text with a caret and a selection, and what typing does to them. The caret never stands inside a letter that is made of several
/// parts.
/// </summary>
internal sealed class TextEditor
{
    private const int MostUndos = 100;

    private readonly List<(string Text, int Caret)> undos = [];
    private bool typing;

    public string Text { get; private set; } = "";

    /// <summary>Counted in letters from the start of the text.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection.</summary>
    public int Anchor { get; private set; }

    public int From => Math.Min(Caret, Anchor);

    public int To => Math.Max(Caret, Anchor);

    public string Selected => Text[From..To];

    /// <summary>Another text from outside: there is nothing to undo in it.</summary>
    public void Reset(string text, int caret)
    {
        Text = text;
        undos.Clear();
        MoveTo(caret, false);
    }

    public void MoveTo(int position, bool select)
    {
        Caret = Math.Clamp(position, 0, Text.Length);
        if (Caret > 0 && Caret < Text.Length && char.IsLowSurrogate(Text[Caret]) && char.IsHighSurrogate(Text[Caret - 1]))
        {
            Caret--;
        }

        Anchor = select ? Anchor : Caret;
        typing = false;
    }

    public void Select(int from, int to)
    {
        MoveTo(from, false);
        MoveTo(to, true);
    }

    public void Step(int direction, bool wholeWord, bool select)
    {
        if (!select && Caret != Anchor)
        {
            MoveTo(direction < 0 ? From : To, false);
        }
        else
        {
            MoveTo(Next(direction, wholeWord), select);
        }
    }

    /// <summary>Puts letters in the place of the selection.</summary>
    public void Insert(string letters)
    {
        Remember(letters.Length == 1 && !char.IsWhiteSpace(letters[0]));
        Replace(From, To, letters);
    }

    /// <summary>Removes the selection, or what lies beside the caret.</summary>
    public void Delete(int direction, bool wholeWord)
    {
        if (Caret == Anchor)
        {
            Anchor = Next(direction, wholeWord);
        }

        if (From < To)
        {
            Remember(false);
            Replace(From, To, "");
        }
    }

    public void Undo()
    {
        if (undos.Count > 0)
        {
            (Text, int caret) = undos[^1];
            undos.RemoveAt(undos.Count - 1);
            MoveTo(caret, false);
        }
    }

    public void SelectWord(int position)
    {
        int from = Math.Min(position, Text.Length);
        int to = from;
        while (from > 0 && IsWord(from - 1))
        {
            from--;
        }

        while (to < Text.Length && IsWord(to))
        {
            to++;
        }

        Select(from, to);
    }

    private void Replace(int from, int to, string letters)
    {
        bool wasTyping = typing;
        Text = string.Concat(Text.AsSpan(0, from), letters, Text.AsSpan(to));
        MoveTo(from + letters.Length, false);
        typing = wasTyping;
    }

    /// <summary>Letters typed one after the other are undone together, word by word.</summary>
    private void Remember(bool oneLetter)
    {
        if (!typing || !oneLetter)
        {
            undos.Add((Text, Caret));
            if (undos.Count > MostUndos)
            {
                undos.RemoveAt(0);
            }
        }

        typing = oneLetter;
    }

    private int Next(int direction, bool wholeWord)
    {
        int at = Caret;
        if (!wholeWord)
        {
            return direction > 0 ? at + StringInfo.GetNextTextElementLength(Text, at) : Before(at);
        }

        int edge = direction > 0 ? 0 : -1;
        while (at + edge >= 0 && at + edge < Text.Length && !IsWord(at + edge))
        {
            at += direction;
        }

        while (at + edge >= 0 && at + edge < Text.Length && IsWord(at + edge))
        {
            at += direction;
        }

        return at;
    }

    private int Before(int position)
    {
        // Letters of several parts can only be told from the front; no one of them is longer than this.
        int start = Math.Max(0, position - 32);
        int before = start;
        for (int at = start; at < position; at += StringInfo.GetNextTextElementLength(Text, at))
        {
            before = at;
        }

        return before;
    }

    private bool IsWord(int at) =>
        char.IsLetterOrDigit(Text[at]) || char.IsSurrogate(Text[at]) || Text[at] == '_' || Accents.IsAccent(Text[at]);
}
