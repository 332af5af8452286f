/*
 * Checks button, slider, scroll bar and colour picker by feeding them pointer input through Hand.
 * xUnit makes a new instance for each test, so the constructor gives each one a fresh layer. Tests
 * place plain boxes with Box, add the control to one of them, and compare its value and what its
 * events reported.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class ControlTests : SceneTest
{
    private readonly SceneObject layer;

    public ControlTests()
    {
        // Screen and layer have the same size, so positions in the layer serve directly as pointer
        // positions.
        Screen.SetSize(1280, 768);
        layer = Canvas.Create("windows", 1, new Vector2(1280, 768));
    }

    [Fact]
    public void A_held_counter_goes_on_while_the_pointer_is_over_it_and_letting_go_adds_no_more()
    {
        int count = 0;
        Button button = Box(layer, 100, 100, 50, 50).Object.Add<Button>();
        button.Repeats = true;
        button.Clicked.Add(() => count++);
        Vector2 on = new(125, 125);
        Hand.Click(on);
        Assert.Equal(1, count);

        Hand.Press(on);
        Frame.StepMany(60);
        int held = count;
        Assert.InRange(held, 10, 30);
        Hand.Release(on);
        Frame.StepMany(30);
        Assert.Equal(held, count);

        Hand.Press(on);
        // A second Press elsewhere moves the pointer away with the button still down. Neither the
        // 60 frames there nor the release outside may count.
        Hand.Press(on + new Vector2(200, 0));
        Frame.StepMany(60);
        Hand.Release(on + new Vector2(200, 0));
        Assert.Equal(held, count);

        // Nor does it go on beyond its end.
        button.Clicked.Add(() => button.Interactable = count < held + 3);
        // The counting handler was added first, so the second one sees the new count. It turns the
        // button off at held + 3, in the middle of the hold.
        Hand.Press(on);
        Frame.StepMany(60);
        Hand.Release(on);
        Assert.Equal(held + 3, count);
    }

    [Fact]
    public void A_slider_jumps_to_a_press_and_keeps_its_grip_on_the_handle()
    {
        SceneObject track = Box(layer, 100, 100, 200, 20).Object;
        // The track now runs from 100 down to -300, two pixels for each of its own units.
        track.LocalScale = new Vector2(-2, 1);
        Image handle = Box(track, 0, 0, 20, 20);
        handle.Rect.Pivot = new Vector2(0.5f, 0);
        Slider slider = track.Add<Slider>();
        slider.Minimum = -10;
        slider.Maximum = 10;
        slider.WholeNumbers = true;
        slider.Handle = handle.Object;
        var values = new List<float>();
        slider.Changed.Add(values.Add);

        // Mirrored and twice as long: the far end lies 400 to the left.
        Hand.Click(new Vector2(-62, 110));
        // The press before was 162 pixels along, or 81 of 200 units: -10 + 0.405 * 20 = -1.9,
        // rounded to -2. This one is 20 units along and gives -8. Letting go at the same place
        // reports nothing more.
        Hand.Press(new Vector2(60, 110));
        Hand.Release(new Vector2(60, 110));
        // Values beyond the maximum are cut to it, so 10 is reported.
        slider.Value = 99;
        Assert.Equal([-2, -8, 10], values);

        // Taken at its edge, the handle doesn't jump.
        Hand.Press(new Vector2(-290, 110));
        Assert.Equal(10, slider.Value);
        // The press was at unit 195 and the handle at 200, so the grip is 5 off. Now the pointer
        // is at unit 185, which puts the handle at 190, or 0.95 of the track: 9. The height
        // doesn't matter during a drag.
        Hand.Move(new Vector2(-270, 500));
        Hand.Release(new Vector2(-270, 500));
        Assert.Equal(9, slider.Value);
        Assert.Equal(200 * 0.95f, handle.Object.LocalPosition.X, 3);
    }

    [Fact]
    public void A_scroll_bar_drags_turns_and_shows_the_seen_part()
    {
        ScrollBar bar = Box(layer, 0, 0, 20, 200).Object.Add<ScrollBar>();
        bar.Handle = Box(bar.Object, 0, 0, 0, 0).Object;
        bar.Part = 0.25f;
        // A quarter of 200 is a handle 50 high. It starts at the top, which is the value 1, and
        // has 150 of free way.
        Assert.Equal(150, bar.Handle.LocalPosition.Y);
        Assert.Equal(50, bar.Handle.Rect!.Height);
        Hand.Press(new Vector2(10, 190));
        // 75 down on a free way of 150 is half the range.
        Hand.Move(new Vector2(10, 115));
        Assert.Equal(0.5f, bar.Value, 4);
        // Far below the end, the value stops at 0.
        Hand.Release(new Vector2(10, -50));
        Assert.Equal(0, bar.Value);
        Hand.Turn(new Vector2(10, 100), 2);
        Assert.Equal(0.2f, bar.Value, 4);
        // The bar has used the wheel up, so nothing else gets to scroll by it.
        Assert.Equal(0, Input.Wheel);

        // Also when a button lies under the pointer.
        Box(bar.Object, 0, 0, 20, 200).Object.Add<Button>();
        Hand.Turn(new Vector2(10, 100), 3);
        Assert.Equal(0.5f, bar.Value, 4);
    }

    [Fact]
    public void A_colour_is_picked_and_set_exactly()
    {
        var holder = new SceneObject("picker", layer);
        holder.AddRect().Size = new Vector2(132, 100);
        ColorPicker picker = holder.Add<ColorPicker>();
        var colors = new List<Color>();
        picker.Changed.Add(colors.Add);

        // The strip of hues at the right: a third of the way up is green. Then weak and bright.
        picker.Color = Color.Red;
        Hand.Click(new Vector2(120, 100 / 3f));
        // The field is 100 wide, so 40 along is a saturation of 0.4. Just under the top edge the
        // value still rounds to full brightness in bytes.
        Hand.Click(new Vector2(40, 99.9999f));
        // Setting red in code was reported too, before the two clicks.
        Assert.Equal(3, colors.Count);
        Assert.Equal(new Color(0, 1, 0).ToBytes(), colors[1].ToBytes());
        Assert.Equal(new Color(0.6f, 1, 0.6f).ToBytes(), picker.Color.ToBytes());

        var given = new Color(0.13f, 0.57f, 0.91f);
        picker.Color = given;
        // The very colour comes back, without rounding from a trip through hue, saturation and
        // value.
        Assert.Equal(given, picker.Color);
        Assert.Equal(4, colors.Count);
        float hue = picker.Hue;
        picker.Color = new Color(0.5f, 0.5f, 0.5f);
        // Grey has no hue of its own, so the picker keeps the last one.
        Assert.Equal((hue, 0f, 0.5f), (picker.Hue, picker.Saturation, picker.Value));
        picker.Saturation = 0;
        // Grey was the fifth report; setting the saturation it already has adds none.
        Assert.Equal(5, colors.Count);
        picker.Saturation = 0.5f;
        picker.Color = Color.Black;
        // Black tells neither hue nor saturation, so both stay and only the value drops.
        Assert.Equal((hue, 0.5f, 0f), (picker.Hue, picker.Saturation, picker.Value));
    }

    private Image Box(SceneObject parent, float x, float y, float width, float height)
    {
        Image image = new SceneObject("box", parent).Add<Image>();
        image.Rect.AnchoredPosition = new Vector2(x, y);
        image.Rect.Size = new Vector2(width, height);
        return image;
    }
}
