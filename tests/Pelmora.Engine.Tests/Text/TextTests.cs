/*
 * Checks how TextLayout breaks, measures and aligns texts, how WorldText shrinks to a width, and
 * whether the pixels of a drawn Label lie where the layout put them. All but the last test do
 * without a window and start from the shared style of size 20, changing single settings of it by
 * "with". The last one draws through WindowPage and searches the picture for bright pixels.
 * Lines_break_where_they_must also serves the test of scripts without blanks, which calls it with
 * a width measured at run time.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Engine.Tests;

/// <summary>Texts are measured and broken without a window, and drawn exactly as measured.</summary>
public sealed class TextTests : SceneTest
{
    private static readonly TextStyle plain = new(Font.Load("Fonts/peace_sans"), 20);

    [Theory]
    [InlineData("one two three", 1000, "one two three")]
    [InlineData("one two three", 80, "one two|three")]
    [InlineData("one\ntwo\n\nthree", 1000, "one|two||three")]
    [InlineData("Очень длинная строка", 110, "Очень|длинная|строка")]
    [InlineData("unbreakableword", 60, "unbre|akabl|ewor|d")]
    [InlineData("a well-known rule", 75, "a well-|known|rule")]
    [InlineData("", 100, "")]
    [InlineData("ends with a break\n", 1000, "ends with a break|")]
    public void Lines_break_where_they_must(string text, float width, string expected)
    {
        TextLayout layout = TextLayout.Create(text, plain with { Width = width });
        var lines = new List<string> { "" };
        for (int i = 0; i < text.Length; i++)
        {
            // The lines are rebuilt from the heights of the letters. While one line is open the
            // limit is half a line step, so a letter one whole step down opens the second; the
            // half keeps rounding from mattering. One line is opened per character at most, which
            // is enough because a break sign is itself a character on the line that it ends.
            if (layout.PlaceOf(i).Y > layout.LineStep * (lines.Count - 0.5f))
            {
                lines.Add("");
            }

            lines[^1] += text[i];
        }

        // An empty line after a last break holds no character that could open it in the loop, so
        // it is added by hand: "ends with a break\n" has to count as two lines.
        if (text.EndsWith('\n'))
        {
            lines.Add("");
        }

        // Blanks at a break stay at the end of their line, so they are trimmed before comparing.
        Assert.Equal(expected, string.Join('|', lines.Select(static line => line.TrimEnd(' ', '\n'))));
        Assert.Equal(expected.Split('|').Length, layout.LineCount);
        Assert.True(layout.Size.X <= width + 0.1f);

        // No letter stays behind where its word went to the next line.
        Assert.Equal(
            Enumerable.Range(0, text.Length).Where(i => !char.IsWhiteSpace(text[i])),
            layout.Letters.ToArray().Select(static letter => letter.Position));

        // A box that is too low shows whole lines.
        Assert.Equal(lines[0].TrimEnd(' ', '\n'), layout.Lines(0, 1).Text.Text.TrimEnd(' ', '\n'));
    }

    // How wide these letters are depends on the fonts of the machine.
    [Fact]
    public void Scripts_without_blanks_break_between_any_two_letters() =>
        Lines_break_where_they_must("日本語のテキスト", TextLayout.Create("日本", plain).Size.X + 5, "日本|語の|テキ|スト");

    [Fact]
    public void Places_and_positions_lead_to_each_other()
    {
        // The text holds a letter of two chars, a break, an accent that is a char of its own, and
        // a second line too long for the width of 160.
        const string Words = "Hi 😀 there,\nсоседи\u0306! And a longer second line";
        foreach (Alignment alignment in Enum.GetValues<Alignment>())
        {
            TextLayout layout = TextLayout.Create(Words, plain with { Width = 160, Alignment = alignment });
            Assert.All(layout.Letters.ToArray(), letter => Assert.Equal(layout.PlaceOf(letter.Position).X, letter.X, 0.01f));
            for (int i = 0; i <= Words.Length; i++)
            {
                // Between the two halves of a picture letter, and before an accent, there is no place; behind a break one is in the next line.
                if (i < Words.Length && (char.IsLowSurrogate(Words[i]) || Words[i] == '\u0306'))
                {
                    continue;
                }

                // The place is the corner of a letter. A nudge to the right and down gets off the
                // border, where rounding could pick the neighbouring letter or line.
                Assert.Equal(i, layout.PositionAt(layout.PlaceOf(i) + new Vector2(0.01f, 2)));
            }
        }
    }

    [Fact]
    public void Widths_grow_with_size_and_don_t_depend_on_breaks()
    {
        float width = TextLayout.Create("Wide words", plain).Size.X;
        Assert.Equal(width * 2, TextLayout.Create("Wide words", plain with { Size = 40 }).Size.X, 2);
        Assert.Equal(width, TextLayout.Create("Wide words\nin two", plain).Size.X, 2);
        // Blanks at which a line breaks add nothing to the width, while in the next check a blank
        // at the very end of the text does.
        Assert.Equal(width, TextLayout.Create("Wide words   in two", plain with { Width = width }).Size.X, 2);
        Assert.True(TextLayout.Create("Wide words ", plain).Size.X > width);
        // Two lines of size 20 must stay higher than 40 even at a spacing of 0.1, so a tiny
        // spacing can't push them into each other.
        float[] heights = [.. ((float[])[0.1f, 1, 2]).Select(static spacing =>
            TextLayout.Create("two\nlines", plain with { LineSpacing = spacing }).Size.Y)];
        Assert.True(heights[0] > 40 && heights[1] > heights[0] && heights[2] > heights[1]);
    }

    [Fact]
    public void An_accent_that_is_a_sign_of_its_own_is_drawn_with_its_letter()
    {
        PlacedLetter[] letters = TextLayout.Create("й", plain).Letters.ToArray();
        // The spelling with two chars must give the very letters of the one-char "й", position
        // included.
        Assert.Equal(letters, TextLayout.Create("и\u0306", plain).Letters.ToArray());

        // No font has these letters with their accent. A capital lifts it, and a second accent stands on the first.
        Assert.Equal(TextLayout.Create("за мок", plain).Size, TextLayout.Create("за\u0301 мо\u0301к", plain).Size);
        // Each number is the height of the accent's upper edge. Ink is measured in parts of the
        // font size, hence the factor 20, and its top is subtracted because it counts downwards.
        float[] tops = [.. ((string[])["а\u0301", "А\u0301", "А\u0301\u0301"]).Select(static text =>
        {
            PlacedLetter[] drawn = TextLayout.Create(text, plain).Letters.ToArray();
            PlacedLetter accent = drawn[^1];
            Assert.Equal(text.Length, drawn.Length);
            // The middle of the accent's ink has to stand over the middle of the letter's ink,
            // whatever the widths of the two.
            Assert.Equal(drawn[0].X + (drawn[0].Face.Ink(drawn[0].Code).MidX * 20), accent.X + (accent.Face.Ink(accent.Code).MidX * 20), 2);
            return accent.Rise - (accent.Face.Ink(accent.Code).Top * 20);
        })];
        Assert.True(tops[0] < tops[1] && tops[1] < tops[2]);
    }

    [Fact]
    public void A_name_in_the_world_hangs_from_its_anchor_and_only_a_long_one_is_made_smaller()
    {
        WorldText name = new SceneObject().Add<WorldText>();
        name.Text = "Ann";
        Vector2 size = name.Size;
        // The small margin keeps rounding from making a name smaller that just fits.
        name.Fit(size.X + 0.01f);
        Assert.Equal(size, name.Size);
        name.Text = "Ann of the very long name";
        name.Fit(size.X);
        Assert.Equal(size.X, name.Size.X, 3);
        name.Anchor = Alignment.LowerLeft;
        Assert.Equal((Vector2.Zero, name.Size), name.LocalBounds);
    }

    [Theory]
    [InlineData("Fonts/peace_sans", 24, 1)]
    [InlineData("Fonts/peace_sans", 13, 1)]
    [InlineData("Fonts/NotoMono-Regular", 24, 1)]
    [InlineData("Fonts/peace_sans", 24, 2.5f)]
    public void Letters_stand_where_they_were_measured(string font, float size, float scale)
    {
        Assert.SkipUnless(WindowPage.HasScreen, "there is no screen");
        var page = new WindowPage();
        SceneObject layer = Canvas.Create("layer", 0, new Vector2(1280, 800));
        Label label = new SceneObject("text", layer) { LocalScale = new Vector2(scale) }.Add<Label>();
        label.Rect.AnchoredPosition = new Vector2(100, 100);
        label.Rect.Size = new Vector2(400, 200);
        label.Style = new TextStyle(Font.Load(font), size) { Alignment = Alignment.MiddleRight };
        // Both lines end at the right edge, and the long second one sets the left edge of the ink.
        label.Text = "HHIIHH\nHHHHHHHHHHHHHHHH";
        Snapshot picture = page.Draw("text", 3);
        int left = int.MaxValue, right = 0, bottom = int.MaxValue, top = 0;
        // Right and top are kept one past the last bright pixel, so they are edges: rows 90 to 109
        // give 90 and 110, with the middle at 100.
        for (int y = 0; y < Screen.Height; y++)
        {
            for (int x = 0; x < Screen.Width; x++)
            {
                if (picture.At(x, y).R > 0.5f)
                {
                    (left, right, bottom, top) = (Math.Min(left, x), Math.Max(right, x + 1), Math.Min(bottom, y), Math.Max(top, y + 1));
                }
            }
        }

        // Capitals fill their widths but for the narrow room at their sides, and stand in the middle of their lines.
        float side = size * scale * 0.12f;
        // The scale widens the box from its corner at 100: a width of 400 ends at 500 for scale 1
        // and at 1100 for scale 2.5.
        float end = 100 + (400 * scale);
        Assert.InRange(right, end - side - 1, end + 1);
        Assert.InRange(left, end - (label.PreferredWidth * scale) - 1, end - (label.PreferredWidth * scale) + side + 1);
        // Half of the box's height of 200, scaled, lies above 100: the middle is 200 for scale 1
        // and 350 for scale 2.5.
        Assert.InRange((bottom + top) / 2f, 100 + (100 * scale) - 1.5f, 100 + (100 * scale) + 1.5f);
    }
}
