namespace Pelmora.Engine;

/// <summary>
/// Picks a colour by hue, saturation and value: an area for the last two and a strip for the hue, which fill the object's rectangle.
/// Each part can be set alone; every real change is reported, also one made by code.
/// </summary>
public sealed class ColorPicker : Component
{
    private const float StripWidth = 22;
    private const float Gap = 10;

    private Color color = Color.White;
    private float hue;
    private float saturation;
    private float brightness = 1;
    private Image pureHue = null!;
    private Area area = null!;
    private Slider strip = null!;

    /// <summary>Grey tones keep the hue that was picked before, black the saturation too.</summary>
    public Color Color
    {
        get => color;
        set
        {
            float top = MathF.Max(value.R, MathF.Max(value.G, value.B));
            float range = top - MathF.Min(value.R, MathF.Min(value.G, value.B));
            float newHue = range <= 0 ? hue
                : top == value.R ? (((value.G - value.B) / range) + 6) % 6 / 6
                : top == value.G ? (((value.B - value.R) / range) + 2) / 6
                : (((value.R - value.G) / range) + 4) / 6;
            Take(value, newHue, top <= 0 ? saturation : range / top, top);
        }
    }

    /// <summary>0 to 1, as the other parts.</summary>
    public float Hue
    {
        get => hue;
        set => Set(value, saturation, brightness);
    }

    public float Saturation
    {
        get => saturation;
        set => Set(hue, value, brightness);
    }

    public float Value
    {
        get => brightness;
        set => Set(hue, saturation, value);
    }

    public Signal<Color> Changed { get; } = new();

    protected override void Created()
    {
        RectTransform rect = Object.AddRect();
        if (rect.Size == Vector2.Zero)
        {
            rect.Size = new Vector2(240, 200);
        }

        pureHue = Layer("area", Object, null);
        pureHue.Rect.SizeDelta = new Vector2(-StripWidth - Gap, 0);
        Layer("white", pureHue.Object, ColorPickerArt.White());
        Layer("black", pureHue.Object, ColorPickerArt.Black());
        area = pureHue.Object.Add<Area>();
        area.Picker = this;
        area.Handle = Knob(pureHue.Object, ColorPickerArt.Ring(), new Vector2(18, 18));

        Image hues = Layer("hue", Object, ColorPickerArt.Hues());
        hues.Rect.AnchorMin = new Vector2(1, 0);
        hues.Rect.Pivot = new Vector2(1, 0);
        hues.Rect.SizeDelta = new Vector2(StripWidth, 0);
        strip = hues.Object.Add<Slider>();
        strip.Vertical = true;
        strip.Handle = Knob(hues.Object, ColorPickerArt.Bar(), new Vector2(StripWidth + 6, 12));
        strip.Changed.Add(StripMoved);
        Show();
    }

    private static Image Layer(string name, SceneObject parent, Sprite? sprite)
    {
        Image image = new SceneObject(name, parent).Add<Image>();
        image.Rect.Fill();
        image.Sprite = sprite;
        return image;
    }

    private static SceneObject Knob(SceneObject parent, Sprite sprite, Vector2 size)
    {
        Image knob = new SceneObject("knob", parent).Add<Image>();
        knob.Rect.Hang(new Vector2(0.5f, 0.5f)).Size = size;
        knob.Sprite = sprite;
        knob.TakesTaps = false;
        return knob.Object;
    }

    private void StripMoved(float value)
    {
        // The strip also follows a colour set by code, which must stay exactly as it was given.
        if (value != hue)
        {
            Hue = value;
        }
    }

    private void Set(float newHue, float newSaturation, float newValue)
    {
        newHue = Math.Clamp(newHue, 0, 1);
        newSaturation = Math.Clamp(newSaturation, 0, 1);
        newValue = Math.Clamp(newValue, 0, 1);
        Color pure = Color.Mix(Color.White, PureColor(newHue), newSaturation);
        Take(new Color(pure.R * newValue, pure.G * newValue, pure.B * newValue, color.A), newHue, newSaturation, newValue);
    }

    private void Take(Color newColor, float newHue, float newSaturation, float newValue)
    {
        bool differs = newColor != color;
        (color, hue, saturation, brightness) = (newColor, newHue, newSaturation, newValue);
        Show();
        if (differs)
        {
            Changed.Raise(color);
        }
    }

    private void Show()
    {
        pureHue.Color = PureColor(hue);
        strip.Value = hue;
        area.Place();
    }

    /// <summary>The brightest, most saturated colour of a hue from 0 to 1.</summary>
    internal static Color PureColor(float hue)
    {
        return new Color(Part(0), Part(4), Part(2));

        float Part(int shift)
        {
            float at = ((hue * 6) + shift) % 6;
            return Math.Clamp(MathF.Abs(at - 3) - 1, 0, 1);
        }
    }

    /// <summary>Saturation to the right, brightness upwards.</summary>
    private sealed class Area : HandleControl
    {
        public ColorPicker Picker { get; set; } = null!;

        protected override Vector2 Middle
        {
            get => new(Picker.saturation, Picker.brightness);
            set => Picker.Set(Picker.hue, value.X, value.Y);
        }

        public override void Place()
        {
            Handle.Alive()?.AddRect().Anchor = Middle;
        }
    }
}
