/*
 * Drives one InputField through Hand as a user would: typing, shortcuts, mouse selection,
 * scrolling, limits, and letters made of several signs. The constructor builds a field of 200 by
 * 30 in the lower left corner, swaps the desktop's clipboard for a string of the test's own, and
 * clicks the field so that it has the focus. The tests then compare the field's Text, the label's
 * text, the part shown in View and the clipboard.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class InputFieldTests : SceneTest
{
    private readonly InputField field;
    private readonly Label label;
    private string clipboard = "";

    public InputFieldTests()
    {
        Screen.SetSize(1280, 768);
        SceneObject layer = Canvas.Create("windows", 1, new Vector2(1280, 768));
        label = new SceneObject("field", layer).Add<Label>();
        label.Rect.Size = new Vector2(200, 30);
        label.Style = label.Style with { Alignment = Alignment.MiddleLeft };
        field = label.Object.Add<InputField>();
        // The clipboard is a field of the test instance, so the desktop's own stays untouched and
        // each test starts with an empty one.
        Desktop.ReadClipboard = () => clipboard;
        Desktop.WriteClipboard = text => clipboard = text;
        Hand.Click(new Vector2(100, 15));
    }

    /// <summary>
    /// Measures the text in the label's style. The label starts at x = 0 and is aligned left, so
    /// the width is also where the caret stands behind that text, as long as the line isn't
    /// scrolled.
    /// </summary>
    private float PlaceOf(string front) => TextLayout.Create(front, label.Style).Size.X;

    [Fact]
    public void Typing_goes_to_the_selected_field_only()
    {
        string heard = "";
        field.Changed.Add(text => heard = text);
        Hand.Type("Привет");
        Assert.Equal("Привет", heard);
        Hand.Click(new Vector2(900, 15));
        Hand.Type("!");
        Assert.Equal("Привет", field.Text);
        // One pixel past the third letter is still nearest to the gap behind it, so the dash goes
        // there.
        Hand.Click(new Vector2(PlaceOf("При") + 1, 15));
        Hand.Type("-");
        Hand.Strike(Key.End);
        Hand.Type("!");
        Assert.Equal("При-вет!", label.Text);
        // A field that is switched off takes no more typing, though it had the focus.
        field.Object.ActiveSelf = false;
        Hand.Type("?");
        Assert.Equal("При-вет!", field.Text);
    }

    [Fact]
    public void Keys_move_select_copy_and_delete_as_everywhere()
    {
        Hand.Type("one two three");
        // Goes back one word, to the front of "three". Shift and Home then mark "one two " for the
        // cut.
        Hand.Strike(Key.Control, Key.Left);
        Hand.Strike(Key.Shift, Key.Home);
        Hand.Strike(Key.Control, Key.X);
        Assert.Equal(("one two ", "three"), (clipboard, field.Text));
        Hand.Strike(Key.End);
        Hand.Strike(Key.Control, Key.V);
        // Takes the last word together with the space behind it: "threeone two " becomes "threeone
        // ".
        Hand.Strike(Key.Control, Key.Backspace);
        Assert.Equal("threeone ", field.Text);
        Hand.Strike(Key.Home);
        Hand.Strike(Key.Delete);
        Hand.Strike(Key.Shift, Key.Right);
        Hand.Type("H");
        Assert.Equal("Hreeone ", field.Text);
        Hand.Strike(Key.Control, Key.Z);
        // Two steps back: the first undoes the typed H, the second the Delete. Moving and marking
        // in between are no steps.
        Hand.Strike(Key.Control, Key.Z);
        Assert.Equal("threeone ", field.Text);

        // Many keyboards report the right Alt key, which types letters, as Control and Alt.
        Hand.Strike(Key.Control, Key.Alt, Key.A);
        // Had the strike before been taken for "select all", this letter would have replaced the
        // whole text.
        Hand.Type("ą");
        Hand.Strike(Key.Control, Key.A);
        Hand.Strike(Key.Control, Key.C);
        Assert.Equal("ąthreeone ", clipboard);
        // With text marked, Left goes to the front of the marked part and Right, below, to its
        // end.
        Hand.Strike(Key.Left);
        Hand.Type("<");
        Hand.Strike(Key.Control, Key.A);
        Hand.Strike(Key.Right);
        Hand.Type(">");
        Assert.Equal("<ąthreeone >", field.Text);

        // What was sent from a chat's line doesn't come back.
        field.Text = "";
        // Setting Text from code drops the steps that could be undone.
        Hand.Strike(Key.Control, Key.Z);
        Assert.Equal("", field.Text);
    }

    [Fact]
    public void The_mouse_selects_letters_words_and_all()
    {
        Hand.Type("one two three");
        // A second's pause keeps the next press from counting as a further click after the one in
        // the constructor.
        Frame.Step(1);
        Hand.Press(new Vector2(PlaceOf("one"), 15));
        // The pointer ends above the field, which is 30 high; the drag still selects by its x.
        Hand.Move(new Vector2(PlaceOf("one two") + 1, 80));
        Hand.Release(new Vector2(PlaceOf("one two") + 1, 80));
        Hand.Strike(Key.Control, Key.C);
        Assert.Equal(" two", clipboard);
        Frame.Step(1);
        Hand.Click(new Vector2(10, 15));
        Hand.Click(new Vector2(10, 15));
        Hand.Strike(Key.Control, Key.C);
        Assert.Equal("one", clipboard);
        // The third click in a row marks the whole text, so the typed letter replaces all of it.
        Hand.Click(new Vector2(10, 15));
        Hand.Type("x");
        Assert.Equal("x", field.Text);

        // With Shift the selection reaches from the caret to the click.
        field.Text = "one two three";
        Frame.Step(1);
        // Hand can't hold a key while it presses the mouse, so this frame is fed directly. Setting
        // Text left the caret at the end, and the selection reaches from there back to the click.
        Input.Feed(new InputFrame { Pointer = new Vector2(PlaceOf("one two") + 1, 15), Down = true, Keys = { Key.Shift } });
        Frame.Step(0.03);
        Hand.Release(new Vector2(PlaceOf("one two") + 1, 15));
        Hand.Strike(Key.Control, Key.C);
        Assert.Equal(" three", clipboard);

        // A word is one in any script.
        field.Text = "раз_2, два";
        Frame.Step(1);
        Hand.Click(new Vector2(10, 15));
        // The second click marks the word: letters, digit and underscore belong together, and the
        // comma ends it.
        Hand.Click(new Vector2(10, 15));
        Hand.Strike(Key.Control, Key.C);
        Assert.Equal("раз_2", clipboard);
    }

    [Fact]
    public void A_log_that_grows_keeps_its_place_and_what_is_selected()
    {
        field.Multiline = true;
        label.Style = label.Style with { Alignment = Alignment.UpperLeft };
        label.Rect.Size = new Vector2(200, 75);
        field.Text = string.Join('\n', Enumerable.Range(1, 9).Select(static line => $"line {line}"));
        Hand.Strike(Key.PageUp);
        Hand.Strike(Key.PageUp);
        Hand.Strike(Key.Home);
        Hand.Type("*");
        Hand.Strike(Key.PageDown);
        Hand.Strike(Key.Home);
        Hand.Type("+");
        Hand.Strike(Key.Control, Key.End);
        Hand.Type("!");
        Assert.Equal(["*line 5", "line 6", "+line 7", "line 8", "line 9!"], field.Text.Split('\n')[4..]);

        field.ReadOnly = true;
        Hand.Strike(Key.Control, Key.Home);
        Hand.Strike(Key.Shift, Key.End);
        Hand.Turn(new Vector2(10, 10), -1);
        // Adding to the end must neither scroll the view nor lose the marked text.
        field.Text += "\nline 10";
        Assert.StartsWith("line 4\n", field.View.Shown.Text, StringComparison.Ordinal);
        Hand.Strike(Key.Control, Key.C);
        Assert.Equal("line 1", clipboard);
    }

    [Fact]
    public void Limits_hold_for_typed_and_pasted_letters()
    {
        field.Limit = 4;
        clipboard = "a\r\nb😀c";
        Hand.Strike(Key.Control, Key.V);
        // The line break becomes one space. One place is left, but the emoji takes two chars; it
        // isn't split, and the "c" behind it is not taken either.
        Assert.Equal("a b", field.Text);
        Hand.Type("cd");
        Assert.Equal("a bc", field.Text);

        // Neither a bare "е" nor half a family is what was copied.
        foreach (string letter in new[] { "е\u0301", "👩‍👧" })
        {
            // One place is left after "abc", and both letters need more: the accented one two
            // chars, the family five. They are left out whole.
            clipboard = "abc" + letter;
            Hand.Strike(Key.Control, Key.A);
            Hand.Strike(Key.Control, Key.V);
            Assert.Equal("abc", field.Text);
        }

        field.Accepts = static (front, letter) => char.IsAsciiDigit(letter) || (letter == '-' && front.Length == 0);
        Hand.Strike(Key.Control, Key.A);
        // Accepts is asked letter by letter with the text in front. The first dash has nothing
        // before it and passes, the second stands behind "-1" and is refused, as is the x.
        Hand.Type("-1-x2");
        Assert.Equal("-12", field.Text);
        Hand.Strike(Key.Left);
        Hand.Strike(Key.Backspace);
        Assert.Equal("-2", field.Text);
    }

    [Fact]
    public void Letters_of_several_parts_stay_whole()
    {
        Hand.Type("👩‍👧е́");
        // Backspace removes the letter with its accent, and leaves the joined family in front of
        // it whole.
        Hand.Strike(Key.Backspace);
        Assert.Equal("👩‍👧", field.Text);
        // One step leads over the whole family, and one Delete removes it.
        Hand.Strike(Key.Left);
        Hand.Strike(Key.Delete);
        Assert.Equal("", field.Text);
        Hand.Type("е́");
        // A click far behind the text puts the caret after the accent, not between it and the
        // letter.
        Hand.Click(new Vector2(150, 15));
        Hand.Type("!");
        Assert.Equal("е́!", field.Text);
    }

    [Fact]
    public void An_accent_that_comes_as_a_sign_of_its_own_is_joined_to_its_letter()
    {
        field.Limit = 4;
        clipboard = "Чай".Replace("й", "и\u0306", StringComparison.Ordinal);
        // The pasted text has four chars, but joining the breve to its letter makes three, which
        // leaves room for one more under the limit.
        Hand.Strike(Key.Control, Key.V);
        Hand.Type("е");
        // The field is full by now. The sign still gets in, because it turns the last letter into
        // a single "ё" and adds no char.
        Hand.Type("\u0308");
        Assert.Equal("Чайё", field.Text);
        Assert.True("Андреи\u0306".Mentions("рей"));

        field.Limit = 0;
        field.Text = "за\u0301мок и";
        Hand.Click(new Vector2(10, 15));
        Hand.Click(new Vector2(10, 15));
        // Cyrillic "а" with an acute has no single char, so the accent stays separate and must not
        // end the word. The text is longer than four chars, so a limit of 0 does not cut it.
        Hand.Strike(Key.Control, Key.C);
        Assert.Equal("за\u0301мок", clipboard);
    }

    [Fact]
    public void Return_counts_once_and_hints_and_dots_are_no_text()
    {
        int submitted = 0;
        field.Submitted.Add(_ => submitted++);
        field.Hint = "Search...";
        field.HintOnlyOnce = true;
        Assert.Equal(("Search...", ""), (label.Text, field.Text));
        // Five frames of a repeating key submit a single time.
        Hand.Hold(Key.Return, 5);
        Assert.Equal(1, submitted);
        Hand.Type("ab");
        field.Hidden = true;
        Assert.Equal(("••", "ab"), (label.Text, field.Text));
        Hand.Strike(Key.Control, Key.A);
        Hand.Strike(Key.Control, Key.C);
        // Hidden text can't be copied, so the clipboard keeps its empty start.
        Assert.Equal("", clipboard);
        Hand.Strike(Key.Delete);
        // The hint was to show only once, so an emptied field stays blank. With that setting off,
        // below, it comes back.
        Assert.Equal("", label.Text);
        field.HintOnlyOnce = false;
        Hand.Type("a");
        Hand.Strike(Key.Backspace);
        Assert.Equal("Search...", label.Text);
    }

    [Fact]
    public void A_long_line_scrolls_with_the_caret()
    {
        string text = string.Concat(Enumerable.Repeat("0123456789", 8));
        Hand.Type(text);
        string seen = field.View.Shown.Text;
        Assert.EndsWith(seen, text, StringComparison.Ordinal);
        // Of the 80 digits only the end is shown, and it nearly fills the width of 200.
        Assert.InRange(field.View.Shown.Size.X, 170, 200);
        Hand.Strike(Key.Home);
        Assert.StartsWith(field.View.Shown.Text, text, StringComparison.Ordinal);
        Hand.Press(new Vector2(100, 15));
        for (int i = 0; i < 70; i++)
        {
            // Held beyond the right edge, the line scrolls on frame by frame, so it takes many
            // frames to reach its end again.
            Hand.Move(new Vector2(300, 15));
        }

        Hand.Release(new Vector2(300, 15));
        Assert.Equal(seen, field.View.Shown.Text);
    }

    [Fact]
    public void Several_lines_wrap_and_scroll_by_keys_and_wheel()
    {
        field.Multiline = true;
        label.Style = label.Style with { Alignment = Alignment.UpperLeft };
        label.Rect.Size = new Vector2(200, 75);
        Hand.Type("first");
        Hand.Strike(Key.Return);
        Hand.Type("second line that is far too long for this box");
        Hand.Strike(Key.Return);
        Hand.Type("last");
        // The long line wraps, so there are more rows than the three that fit, and the view has
        // followed the caret to the last.
        Assert.Equal(3, field.View.Shown.LineCount);
        Assert.EndsWith("\nlast", field.View.Shown.Text, StringComparison.Ordinal);
        Hand.Strike(Key.Up);
        Hand.Strike(Key.Up);
        // Home goes to the start of the wrapped row, not of the typed line: the star ends up
        // behind a space, not behind a line break.
        Hand.Strike(Key.Home);
        Hand.Type("*");
        Assert.Contains(" *", field.Text, StringComparison.Ordinal);

        Hand.Turn(new Vector2(10, 10), 5);
        Assert.StartsWith("first\nsecond", field.View.Shown.Text, StringComparison.Ordinal);
        Assert.Equal(0, Input.Wheel);

        // A touchpad's small steps add up.
        for (int i = 0; i < 4; i++)
        {
            // At three lines a notch, four steps of 0.1 make 1.2 lines, so the view moves down by
            // one. The wheel counts as used even in steps that don't move it yet.
            Hand.Turn(new Vector2(10, 10), -0.1f);
            Assert.Equal(0, Input.Wheel);
        }

        Assert.StartsWith("second", field.View.Shown.Text, StringComparison.Ordinal);
        Hand.Turn(new Vector2(10, 10), 1);
        // The turn before reached the top. This one has nowhere to go, so the wheel is left for
        // others.
        Hand.Turn(new Vector2(10, 10), 1);
        Assert.Equal(1, Input.Wheel);
        field.ReadOnly = true;
        Hand.Strike(Key.Control, Key.A);
        Hand.Type("x");
        Hand.Strike(Key.Delete);
        // Read-only text can be marked and copied; cutting copies it but takes nothing away.
        Hand.Strike(Key.Control, Key.X);
        Assert.Equal(field.Text, clipboard);
        Assert.EndsWith("last", field.Text, StringComparison.Ordinal);
    }
}
