/*
 * Puts the controls on one page in a real window and works them with RealHand, which runs through
 * the window's loop. The first test builds the page, clicks, types, drags and scrolls, and
 * compares what the controls report; then it shrinks the window and clicks again. The second
 * switches the system's keyboard layout to check shortcuts. Box, Write and Field build the parts,
 * and Field puts its box into the shared layer, so a test has to create the layer first.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Engine.Tests;

/// <summary>A page with every control, used with the machine's own mouse and keyboard.</summary>
public sealed class ControlPageTests : SceneTest
{
    private static readonly Color ink = Color.Hex(0x3A2E5C);
    private SceneObject layer = null!;

    [Fact]
    public void Everything_answers_where_it_is_drawn()
    {
        Assert.SkipUnless(RealHand.IsThere, "there is no screen, or nothing to move its mouse");
        var page = new WindowPage();
        var hand = new RealHand(page.Loop);
        layer = Canvas.Create("windows", 0, new Vector2(1280, 768));
        Box(layer, "paper", Vector2.Zero, new Vector2(1280, 800), 0xF4EBDD);
        string clicked = "";
        // Each button appends its name to one string, so a single comparison proves which buttons
        // answered, in what order, and that none answered twice.
        Button Add(string name, Vector2 at, uint color)
        {
            SceneObject box = Box(layer, name, at, new Vector2(170, 48), color);
            Write(box, name, 20, Alignment.MiddleCenter).Shadows.Add(new Shadow(new Vector2(1, -2), new Color(0, 0, 0, 0.35f)));
            Button button = box.Add<Button>();
            button.Clicked.Add(() => clicked += name + " ");
            return button;
        }

        Add("Plain", new Vector2(40, 700), 0x4C9F70);
        // The click at (400, 700) lies above the unturned box, which ends at 688. Turned by 30
        // degrees about its lower left corner, the box holds that point at about (91, 17).
        Add("Повёрнутая", new Vector2(330, 640), 0xD9643A).Object.Rotation = 30;
        // Mirroring makes the button reach left from 700 to 530, so it is clicked at 540.
        Add("Mirrored", new Vector2(700, 700), 0x3D7EA6).Object.LocalScale = new Vector2(-1, 1);
        SceneObject masked = Box(layer, "mask", new Vector2(740, 690), new Vector2(100, 60), 0xFFFFFF);
        masked.Add<Mask>();
        // The button is 170 wide and its mask only 100.
        Button half = Add("Half hidden", Vector2.Zero, 0x9A5BA5);
        half.Object.SetParent(masked);
        SceneObject round = Box(layer, "round", new Vector2(900, 560), new Vector2(100, 100), 0xFFFFFF);
        // The mask takes its shape from the disc's alpha, so the corners of the square don't
        // belong to it.
        round.Get<Image>()!.Sprite = Sprite.Whole(DrawingTests.Disc(64, Color.White));
        round.Add<Mask>();
        Button seen = Add("Round", Vector2.Zero, 0x3D7EA6);
        seen.Object.SetParent(round);
        seen.Object.Rect!.Fill();

        InputField name = Field(new Vector2(40, 560), new Vector2(300, 36), 20);
        name.Hint = "Имя / name";
        InputField secret = Field(new Vector2(40, 510), new Vector2(300, 36), 20);
        secret.Hidden = true;
        InputField notes = Field(new Vector2(40, 340), new Vector2(300, 150), 17);
        notes.Multiline = true;
        // Style is replaced as a whole, so the copy keeps the size that Write has set.
        notes.Label!.Style = notes.Label.Style with { Alignment = Alignment.UpperLeft };

        SceneObject rail = Box(layer, "slider", new Vector2(420, 560), new Vector2(260, 16), 0xC9BBD6);
        Slider slider = rail.Add<Slider>();
        slider.Fill = Box(rail, "fill", Vector2.Zero, Vector2.Zero, 0x7B5EA7);
        slider.Handle = Box(rail, "handle", Vector2.Zero, new Vector2(18, 28), 0x3A2E5C);
        slider.Handle.Rect!.Hang(new Vector2(0.5f, 0.5f));
        // Runs after the handle has got its new anchor, so that the handle is placed by it.
        slider.Place();
        ScrollBar bar = Box(layer, "bar", new Vector2(352, 340), new Vector2(14, 150), 0xC9BBD6).Add<ScrollBar>();
        bar.Handle = Box(bar.Object, "handle", Vector2.Zero, Vector2.Zero, 0x7B5EA7);
        bar.Part = 0.4f;
        var pickerHolder = new SceneObject("picker", layer);
        pickerHolder.AddRect().AnchoredPosition = new Vector2(420, 300);
        ColorPicker picker = pickerHolder.Add<ColorPicker>();

        Write(Box(layer, "cut", new Vector2(740, 420), new Vector2(300, 52), 0xFFFFFF),
            "Two lines fit into this box, the third one has to go: третья строка исчезает.", 18, Alignment.UpperLeft);

        SceneObject person = PuppetTests.InNestedMasks(layer, new Vector2(760, 100));
        person.Parent!.Get<Mask>()!.ShowsGraphic = true;
        Tweens.Start("bend", 0, 60, 60, Ease.Linear, angle => PuppetTests.Bend(person, angle));

        hand.Click(new Vector2(50, 705));
        hand.Click(new Vector2(400, 700));
        hand.Click(new Vector2(540, 740));
        hand.Click(new Vector2(750, 700));
        // Inside the button's width but beyond the mask's edge at 840, so nothing may answer.
        hand.Click(new Vector2(860, 700));
        // A corner of the round button: about 59 from the centre at (950, 610), where the radius
        // is 50. The next click is 40 away and counts.
        hand.Click(new Vector2(908, 568));
        hand.Click(new Vector2(950, 650));
        Assert.Equal("Plain Повёрнутая Mirrored Half hidden Round ", clicked);

        hand.Click(new Vector2(100, 575));
        hand.Type("Anna Bell");
        // Copies the name from the first field. Pasted into the hidden one, it must arrive as
        // letters, whatever is shown there.
        hand.Strike("shift+Home", "ctrl+c");
        hand.Click(new Vector2(100, 525));
        hand.Strike("ctrl+v");
        hand.Click(new Vector2(100, 400));
        hand.Type("A first line");
        hand.Strike("Return");
        hand.Type("and a second one, too long for the box");
        Assert.Equal(("Anna Bell", "Anna Bell"), (name.Text, secret.Text));
        Assert.Equal("A first line\nand a second one, too long for the box", notes.Text);

        // The rail starts at 420 and is 260 long, so 615 is 195 along it, or 0.75. The drag ends
        // above the rail and still counts; the range leaves room for a real pointer.
        hand.Drag(new Vector2(420, 568), new Vector2(615, 600));
        Assert.InRange(slider.Value, 0.74f, 0.76f);
        hand.Turn(new Vector2(358, 400), up: false);
        // The bar starts at 1, and one notch down takes off a tenth.
        Assert.Equal(0.9f, bar.Value, 3);
        // The first click picks the hue halfway up the strip. The second lands in the field beside
        // it and must leave the hue as it was.
        hand.Click(new Vector2(650, 400));
        hand.Click(new Vector2(580, 450));
        Assert.InRange(picker.Hue, 0.45f, 0.55f);

        // Behind the picture letter that ends a line, and behind signs without a width, there is no other place in that line.
        notes.Text = "Signs\u200B\u200D\n" + string.Concat(Enumerable.Repeat("😀", 40));
        hand.Click(new Vector2(190, 400));
        // Selects everything, so the picture shows the marking over wide signs and over signs
        // without a width.
        hand.Strike("ctrl+a");
        page.Draw("controls");

        // The layer shrinks with the window, and clicks with it.
        Raylib_cs.Raylib.SetWindowSize(960, 640);
        page.Draw("controls-small");
        clicked = "";
        // The window is now 0.75 of the layer's width and about 0.83 of its height. Asking the
        // canvas for its factor spares the test from assuming which of them applies.
        hand.Click(new Vector2(400, 700) * layer.Get<Canvas>()!.ScaleFactor);
        Assert.Equal("Повёрнутая ", clicked);
        Assert.Empty(Lines);
    }

    [Fact]
    public void Shortcuts_go_by_the_letter_on_a_French_keyboard_and_by_its_place_on_a_Russian_one()
    {
        Assert.SkipUnless(RealHand.IsThere, "there is no screen, or nothing to move its mouse");
        var page = new WindowPage();
        var hand = new RealHand(page.Loop);
        layer = Canvas.Create("windows", 0, new Vector2(1280, 768));
        InputField field = Field(Vector2.Zero, new Vector2(400, 60), 20);
        field.Focus();
        try
        {
            // On a French keyboard the letter A sits where a US one has Q, so the shortcut has to
            // follow the letter.
            SetKeyboard("fr");
            field.Text = "one or two";
            hand.Strike("ctrl+a", "BackSpace");
            Assert.Empty(field.Text);
            SetKeyboard("ru");
            field.Text = "two or three";
            // Cyrillic_ef is the key that carries A on a US keyboard. The layout has no Latin
            // letters, so the place decides.
            hand.Strike("ctrl+Cyrillic_ef", "BackSpace");
            Assert.Empty(field.Text);
        }
        finally
        {
            // The layout belongs to the whole desktop, so it is put back to "us" even when an
            // assertion fails.
            SetKeyboard("us");
        }
    }

    private static void SetKeyboard(string layout)
    {
        using var set = System.Diagnostics.Process.Start("setxkbmap", layout);
        // Without the wait, the next keys could still be read by the old layout.
        set.WaitForExit();
    }

    private static SceneObject Box(SceneObject parent, string name, Vector2 at, Vector2 size, uint color)
    {
        Image image = new SceneObject(name, parent).Add<Image>();
        image.Rect.AnchoredPosition = at;
        image.Rect.Size = size;
        image.Color = Color.Hex(color);
        return image.Object;
    }

    private static Label Write(SceneObject parent, string text, float size, Alignment alignment)
    {
        Label label = new SceneObject("text", parent).Add<Label>();
        label.Rect.Fill();
        label.Text = text;
        // Centred text is for the coloured buttons and is white; other text stands on light boxes
        // and takes the dark ink.
        label.Color = alignment == Alignment.MiddleCenter ? Color.White : ink;
        label.Style = label.Style with { Size = size, Alignment = alignment };
        return label;
    }

    private InputField Field(Vector2 at, Vector2 size, float fontSize)
    {
        SceneObject box = Box(layer, "field", at, size, 0xFFFFFF);
        Label label = Write(box, "", fontSize, Alignment.MiddleLeft);
        // The label fills its box, so SizeDelta is its difference from the box: a field of 300 by
        // 36 leaves 284 by 30 for text. This has to come after Write, which calls Fill.
        label.Rect.SizeDelta = new Vector2(-16, -6);
        label.Rect.AnchoredPosition = new Vector2(8, 3);
        InputField field = box.Add<InputField>();
        field.Label = label;
        return field;
    }
}
