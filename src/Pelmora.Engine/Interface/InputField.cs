/*
 * Turns presses, typed letters and key strokes into edits of one TextEditor, which holds the text,
 * the selection and the caret. Letters typed or pasted are filtered and cut to the limit first;
 * text set by code skips that. A change runs through Edited, which writes the label, scrolls to
 * the caret where wanted and raises Changed last; a mere move of the caret goes through Moved.
 * Places on the screen come from a FieldView, which exists once a label is given or found.
 */
using System.Globalization;

namespace Pelmora.Engine;

/// <summary>
/// A field to type in: selection by mouse and keyboard, clipboard, key repeat, scrolling when the text is longer than the box. Its
/// text is drawn by the label on its object (or below it).
/// </summary>
public sealed class InputField : Control
{
    private const double BlinkSeconds = 0.53;
    private const int LinesPerNotch = 3;

    private static readonly Color selection = new(0.4f, 0, 1, 0.2f);

    private readonly TextEditor editor = new();
    private FieldView? view;
    /// <summary>
    /// Set by the first change, also one made by code, and not taken back; it decides whether a
    /// hint for one time may still show.
    /// </summary>
    private bool wasEdited;
    /// <summary>
    /// Start of the present blink. Each edit or move renews it, so the caret stays lit while it is
    /// in use.
    /// </summary>
    private double lastMove;

    public string Text
    {
        get => editor.Text;
        set
        {
            if (editor.Text != value)
            {
                // A log that grows keeps its place and selection.
                (int anchor, int caret) = ReadOnly ? (editor.Anchor, editor.Caret) : (value.Length, value.Length);
                editor.Reset(value, anchor);
                editor.MoveTo(caret, select: true);
                // A field that is only read doesn't scroll to its caret here, so the reader's
                // place stays.
                Edited(follow: !ReadOnly);
            }
        }
    }

    /// <summary>Shown while nothing was typed yet. With <see cref="HintOnlyOnce"/> it doesn't come back after the first edit.</summary>
    public string Hint { get; set => Set(ref field, value); } = "";

    public bool HintOnlyOnce { get; set; }

    /// <summary>The most letters; 0 for any number.</summary>
    public int Limit { get; set; }

    public bool Multiline { get; set => Set(ref field, value); }

    public bool ReadOnly { get; set; }

    /// <summary>Shows dots.</summary>
    public bool Hidden { get; set => Set(ref field, value); }

    /// <summary>Lets only some letters in; none takes all. It is given what stands in front of a letter, and the letter.</summary>
    public Func<string, char, bool>? Accepts { get; set; }

    /// <summary>The label that shows the text.</summary>
    public Label? Label
    {
        get;
        set
        {
            field = value;
            if (value is not null)
            {
                value.Field = this;
                view = new FieldView(value);
                // The view must be there before this call, which does nothing without one. As the
                // label is already kept, the search in it ends at once.
                Show();
            }
        }
    }

    /// <summary>Raised on every change, by typing or by code, when the text differs.</summary>
    public Signal<string> Changed { get; } = new();

    /// <summary>Return in a field of one line.</summary>
    public Signal<string> Submitted { get; } = new();

    public bool IsFocused => Interface.Selected == Object;

    /// <summary>
    /// Only for use once a label is known.
    /// </summary>
    internal FieldView View => view!;

    public void Focus() => Interface.Select(Object);

    public void SelectAll() => editor.Select(0, Text.Length);

    internal void DrawSelection(Painter painter)
    {
        if (IsFocused && editor.From < editor.To)
        {
            View.Mark(painter, editor.From, editor.To, selection);
        }
    }

    internal void DrawCaret(Painter painter)
    {
        // Lit for the first half of each 1.06 seconds: 0.6 seconds after a move it is dark, after
        // 1.2 lit again.
        bool lit = (Frame.RealTime - lastMove) % (2 * BlinkSeconds) < BlinkSeconds;
        if (lit && IsFocused && !ReadOnly && View.CaretAt(editor.Caret) is { } caret)
        {
            float width = MathF.Max(1, caret.Height / 16);
            painter.Fill(caret.Foot - new Vector2(width / 2, 0), new Vector2(width, caret.Height), Color.Black);
        }
    }

    protected override void Started() => FindLabel();

    protected internal override void PointerDown(Vector2 place, int clicks)
    {
        if (PositionAt(place) is not { } position)
        {
            return;
        }

        switch (clicks)
        {
            case 1:
                editor.MoveTo(position, Input.IsDown(Key.Shift));
                break;
            case 2 when !Hidden:
                editor.SelectWord(position);
                break;
            // A third click takes the whole line. So does a second one in a hidden field, where a
            // selected word would tell where words end.
            default:
                editor.Select(View.EdgeOfLine(position, end: false), View.EdgeOfLine(position, end: true));
                break;
        }

        Moved();
    }

    protected internal override void PointerDragged(Vector2 place)
    {
        // A pointer that stays on the same letter neither restarts the blink nor scrolls. Beyond
        // the box the position lies one step further, so dragging there scrolls on.
        if (PositionAt(place) is { } position && position != editor.Caret)
        {
            editor.MoveTo(position, select: true);
            Moved();
        }
    }

    protected internal override bool WheelTurned(float notches) => view is not null && view.Scroll(-notches * LinesPerNotch);

    protected internal override void Typing()
    {
        FindLabel();
        Type(Input.Typed);
        IReadOnlyList<Key> strokes = Input.Strokes;
        for (int i = 0; i < strokes.Count; i++)
        {
            Strike(strokes[i]);
        }
    }

    private void Strike(Key key)
    {
        // The right Alt key of many keyboards counts as Control and Alt: it types letters.
        bool control = Input.IsDown(Key.Control) && !Input.IsDown(Key.Alt);
        bool shift = Input.IsDown(Key.Shift);
        string before = Text;
        switch (key)
        {
            case Key.Left or Key.Right:
                editor.Step(key == Key.Left ? -1 : 1, control, shift);
                break;
            case Key.Up or Key.Down or Key.PageUp or Key.PageDown when view is not null:
                // A page is one line less than has room, so a line of the old page stays in sight:
                // with room for 10 it moves 9.
                int lines = key is Key.PageUp or Key.PageDown ? Math.Max(1, view.Room - 1) : 1;
                editor.MoveTo(view.LineFrom(editor.Caret, key is Key.Up or Key.PageUp ? -lines : lines), shift);
                break;
            // Must stand before the next case, which needs a view and handles the line alone.
            case Key.Home or Key.End when control || view is null:
                editor.MoveTo(key == Key.Home ? 0 : Text.Length, shift);
                break;
            case Key.Home or Key.End:
                editor.MoveTo(view.EdgeOfLine(editor.Caret, key == Key.End), shift);
                break;
            case Key.A when control:
                SelectAll();
                break;
            case Key.C or Key.X when control && !Hidden && editor.From < editor.To:
                Desktop.WriteClipboard(editor.Selected);
                if (key == Key.X && !ReadOnly)
                {
                    editor.Delete(1, wholeWord: false);
                }

                break;
            case Key.V when control:
                Type(Desktop.ReadClipboard());
                // Type has already reported its change; going on to the end would raise Changed
                // twice.
                return;
            case Key.Z when control && !ReadOnly:
                editor.Undo();
                break;
            case Key.Backspace or Key.Delete when !ReadOnly:
                editor.Delete(key == Key.Backspace ? -1 : 1, control);
                break;
            case Key.Return when Multiline:
                Type("\n");
                return;
            case Key.Return when Input.WasPressed(Key.Return) && !ReadOnly:
                Submitted.Raise(Text);
                return;
            default:
                return;
        }

        // An undo or delete that changed nothing counts as a move, so Changed isn't raised.
        if (Text != before)
        {
            Edited(follow: true);
        }
        else
        {
            Moved();
        }
    }

    private void Type(string letters)
    {
        if (ReadOnly || letters.Length == 0)
        {
            return;
        }

        // Some keyboards type an accent behind its letter.
        if (editor.From > 0 && Accents.IsAccent(letters[0]) && Accents.TryJoin(Text[editor.From - 1], letters[0], out int both))
        {
            // Widens the selection over the letter in front, so that the joined one replaces it. A
            // full field can still take it: with a limit of 4 and 4 letters, the selected one
            // leaves room for 1.
            editor.Select(editor.From - 1, editor.To);
            letters = (char)both + letters[1..];
        }

        string fitting = Fitting(letters);
        if (fitting.Length > 0)
        {
            editor.Insert(fitting);
            Edited(follow: true);
        }
    }

    /// <summary>What the field takes of some letters in the place of its selection.</summary>
    private string Fitting(string letters)
    {
        string front = Text[..editor.From];
        // Selected letters make room, as they will be replaced: a limit of 10 with 9 letters, 3 of
        // them selected, leaves 4. Text set by code may exceed the limit, hence the floor of 0.
        int room = Limit > 0 ? Math.Max(0, Limit - Text.Length + editor.To - editor.From) : int.MaxValue;
        var taken = new System.Text.StringBuilder();
        foreach (char typed in Accents.Join(letters).ReplaceLineEndings("\n"))
        {
            // Line ends are single by now, so a pasted one becomes just one space in a field of
            // one line.
            char letter = typed == '\t' || (typed == '\n' && !Multiline) ? ' ' : typed;
            // A line end is a control character too and needs its exception. Accepts sees the
            // letters already taken from the same paste, but not those behind the selection.
            if ((letter == '\n' || !char.IsControl(letter)) && (Accepts is null || Accepts(front + taken, letter)))
            {
                taken.Append(letter);
            }
        }

        // Cut only after filtering, so refused letters use up no room.
        return taken.Length > room ? Cut(taken.ToString(), room) : taken.ToString();
    }

    /// <summary>An emoji or an accented letter of several parts is taken whole or not at all.</summary>
    private static string Cut(string text, int room)
    {
        int end = 0;
        // The text must be longer than the room, or the loop would reach its end and stop
        // advancing. With room for 3, two letters and an emoji of two chars give 0, 2, 4, and the
        // cut falls at 2.
        for (int next = 0; next <= room; next += StringInfo.GetNextTextElementLength(text, next))
        {
            end = next;
        }

        return text[..end];
    }

    private int? PositionAt(Vector2 place)
    {
        FindLabel();
        // The label may lie on an object below with its own place and scale, so the way leads
        // through world space.
        return view?.PositionAt(Label!.Object.FromWorld(Object.ToWorld(place)));
    }

    private void Edited(bool follow)
    {
        wasEdited = true;
        // Comes before Moved, which measures the label's new text to find the caret.
        Show();
        if (follow)
        {
            Moved();
        }

        // Last, so that a listener finds text, label and caret in agreement, and may set Text
        // itself.
        Changed.Raise(Text);
    }

    private void Moved()
    {
        lastMove = Frame.RealTime;
        view?.Follow(editor.Caret);
    }

    private void Set<T>(ref T kept, T value)
    {
        kept = value;
        Show();
    }

    private void Show()
    {
        FindLabel();
        if (view is null)
        {
            return;
        }

        // Setting it makes the view lay out its text anew, even with the same value.
        if (view.Multiline != Multiline)
        {
            view.Multiline = Multiline;
        }

        bool showsHint = Text.Length == 0 && !(HintOnlyOnce && wasEdited);
        // One dot for each char keeps positions in the label equal to those in the editor. The
        // hint is shown as it is, also in a hidden field.
        Label!.Text = showsHint ? Hint : Hidden ? new string('•', Text.Length) : Text;
    }

    private void FindLabel()
    {
        // Tried again on each call until a label turns up, so one that is added later is still
        // found.
        if (Label is null && IsAlive)
        {
            Label = Object.GetAll<Label>().FirstOrDefault();
        }
    }
}
