namespace Pelmora.Client;

/// <summary>A colour picker on its tray; for overlay colouring with four sliders below it. It starts on "no change".</summary>
public sealed class ColorTray : Component
{
    private const float Margin = 12;
    private const float Row = 22;
    private const float NameWidth = 66;

    private static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    private static readonly (string Field, float Least, float Neutral, float Most)[] scales =
    [
        ("_Hue", -180, 0, 180),
        ("_Brightness", -0.5f, 0, 0.5f),
        ("_Contrast", 0, 1, 2),
        ("_Saturation", 0, 1, 2),
    ];

    private readonly OrderedDictionary<string, Slider> sliders = [];

    public ColorPicker Picker { get; private set; } = null!;

    /// <summary>By the names that <see cref="Player.SetPalitre"/> takes; none for a plain tint.</summary>
    public IReadOnlyDictionary<string, Slider> Sliders => sliders;

    /// <param name="art">Finds the pictures of the sliders.</param>
    public static ColorTray Lay(Image plate, bool hasSliders, Func<string, Sprite?> art)
    {
        ColorTray tray = plate.Object.Add<ColorTray>();
        float below = hasSliders ? (scales.Length * Row) + 6 : 0;
        SceneObject area = plate.Object.Holder("colours", (Margin, Margin + below));
        area.Rect!.Size = plate.Rect.Size - new Vector2(2 * Margin, (2 * Margin) + below);
        tray.Picker = area.Add<ColorPicker>();
        tray.Picker.Color = grey;
        for (int row = 0; hasSliders && row < scales.Length; row++)
        {
            tray.AddSlider(row, art);
        }

        return tray;
    }

    /// <summary>Shows how an avatar's item is coloured.</summary>
    public void Show(Player avatar, string category)
    {
        if (!avatar.m_clothes.TryGetValue(category, out string[]? entry))
        {
            return;
        }

        Picker.Color = avatar.GetColor(category);
        foreach ((string field, Slider slider) in entry.Length > 3 ? sliders : [])
        {
            slider.Value = avatar.GetPalitre(category, field);
        }
    }

    /// <summary>Tells every change from now on, also those made by <see cref="Show"/> and <see cref="Reset"/>.</summary>
    public void Report(Action<Color, bool> color, Action<float, string> setting)
    {
        Picker.Changed.Add(picked => color(picked, sliders.Count > 0));
        foreach ((string field, Slider slider) in sliders)
        {
            slider.Changed.Add(value => setting(value, field));
        }
    }

    /// <summary>Back to what leaves an item as it was drawn.</summary>
    public void Reset()
    {
        Picker.Color = grey;
        Picker.Hue = 0;
        for (int row = 0; row < sliders.Count; row++)
        {
            sliders.GetAt(row).Value.Value = scales[row].Neutral;
        }
    }

    private void AddSlider(int row, Func<string, Sprite?> art)
    {
        (string field, float least, float neutral, float most) = scales[row];
        float y = Margin - 2 + ((scales.Length - 1 - row) * Row);
        var letters = new Lettering(12, Ink.Cocoa) { Align = Alignment.MiddleLeft, Fits = true };
        Object.Text(Shared.Text("Colour" + field), (Margin, y), (NameWidth, Row), letters);

        Image track = Object.Picture(art($"Slider{field}.png"), (Margin + NameWidth + 6, y), name: field);
        Image knob = track.Object.Picture(art("SliderKnob.png"), corner: Corner.Center, name: "knob");
        knob.TakesTaps = false;
        Slider slider = sliders[field] = track.Object.Add<Slider>();
        (slider.Minimum, slider.Maximum, slider.WholeNumbers) = (least, most, field == "_Hue");
        slider.Handle = knob.Object;
        slider.Value = neutral;
        slider.Place();
    }
}
