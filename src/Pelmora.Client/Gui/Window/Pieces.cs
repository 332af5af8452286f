namespace Pelmora.Client;

/// <summary>
/// The building blocks of everything that lies flat on the screen: the display, its notices and all windows. Places count from the
/// parent's corner that the element hangs from, x to the right and y up.
/// </summary>
public static class Pieces
{
    private const float Pale = 0.4f;

    private static readonly Vector2[] around =
        [new(1, 0), new(1, 1), new(0, 1), new(-1, 1), new(-1, 0), new(-1, -1), new(0, -1), new(1, -1)];

    /// <summary>A point that carries others.</summary>
    public static SceneObject Holder(this SceneObject on, string name, Pair at = default, Vector2 corner = default)
    {
        var holder = new SceneObject(name, on);
        holder.AddRect().Hang(corner);
        holder.Rect!.AnchoredPosition = at;
        holder.Rect.Size = Vector2.One;
        return holder;
    }

    /// <summary>An empty element that is always as large as its parent.</summary>
    public static SceneObject Cover(this SceneObject on, string name)
    {
        SceneObject cover = on.Holder(name);
        cover.Rect!.Fill();
        return cover;
    }

    /// <summary>A picture at its own size in pixels, named after its sprite.</summary>
    public static Image Picture(this SceneObject on, Sprite? sprite, Pair at = default, Vector2 corner = default, string? name = null)
    {
        Image image = on.Holder(name ?? sprite?.Name ?? "picture", at, corner).Add<Image>();
        image.Sprite = sprite;
        if (sprite is null)
        {
            // What is missing stays a hole instead of a white box.
            image.Color = Color.Clear;
        }

        image.SetNativeSize();
        return image;
    }

    /// <summary>A picture of a loaded sheet that runs through its frames: "Like" is "Like.png", "Like_0.png" and so on. Without a loop it
    /// goes when it has played once.</summary>
    public static Image Animated(
        this SceneObject on, string sheet, string picture, Pair at, int framerate, bool loop = true, string? name = null)
    {
        Atlas? atlas = Shared.Sheet(sheet);
        Image image = on.Picture(atlas?[picture + ".png"], at, name: name ?? (picture + ".png"));
        if (atlas is not null)
        {
            Juggler.instance.add(new JugglerData(image, atlas, picture + ".png", framerate, id: "")
            {
                loop = loop, Ended = loop ? null : image.Object.Destroy,
            });
        }

        return image;
    }

    /// <summary>A picture stretched to a size; its edges keep theirs.</summary>
    public static Image Plate(this SceneObject on, Sprite? sprite, Pair at, Pair size, Vector2 corner = default, string? name = null)
    {
        Image image = on.Picture(sprite, at, corner, name);
        image.Mode = DrawMode.Sliced;
        image.Rect.Size = size;
        return image;
    }

    /// <summary>A plain rectangle.</summary>
    public static Image Plain(this SceneObject on, string name, Color color, Pair at, Pair size, Vector2 corner = default)
    {
        Image image = on.Holder(name, at, corner).Add<Image>();
        image.Color = color;
        image.Rect.Size = size;
        return image;
    }

    /// <summary>Covers its parent, also while that grows, and keeps taps from what lies behind.</summary>
    public static Image Shade(this SceneObject on, Color color)
    {
        Image shade = on.Cover("bkgForDenyClick").Add<Image>();
        shade.Color = color;
        shade.Object.Add<Button>().ShowsPress = false;
        return shade;
    }

    /// <summary>An upright scroll bar with its knob.</summary>
    public static ScrollBar Bar(this SceneObject on, Pair at, float height, Vector2 corner = default)
    {
        const float Width = 20;
        SceneObject track = on.Plate(BuiltInPictures.Get("Panels", "ScrollTrack.png"), at, (Width, height), corner, "bar").Object;
        ScrollBar bar = track.Add<ScrollBar>();
        bar.Handle = track.Plate(BuiltInPictures.Get("Panels", "ScrollKnob.png"), default, default, name: "knob").Object;
        return bar;
    }

    /// <summary>A text in its box. It takes no taps and may be higher than its box.</summary>
    public static Label Text(
        this SceneObject on, string text, Pair at, Pair size, Lettering look, Vector2 corner = default, string name = "text")
    {
        Label label = on.Holder(name, at, corner).Add<Label>();
        label.Rect.Size = size;
        label.Style = look.Style;
        label.Color = look.Color ?? Color.White;
        label.Overflows = true;
        label.TakesTaps = false;
        label.Text = text;
        if (look.Shadow is { } shadow)
        {
            label.Shadows.Add(new Shadow(look.ShadowAt, shadow));
            if (look.ShadowOnBothSides)
            {
                label.Shadows.Add(new Shadow(new Vector2(-1, 1), shadow));
            }
        }

        if (look.Outline is { } line)
        {
            float reach = Math.Clamp(look.Size / 14, 1, 2.5f);
            label.Shadows.AddRange(around.Select(way => new Shadow(Vector2.Normalize(way) * reach, line)));
        }

        return look.Fits ? label.Fit() : label;
    }

    /// <summary>Makes the letters smaller until the whole text stands in its box.</summary>
    public static Label Fit(this Label label)
    {
        float largest = label.Style.Size;
        while (label.Style.Size > largest / 2 && !Stands(label))
        {
            label.Style = label.Style with { Size = label.Style.Size - 1 };
        }

        label.ShadowScale *= label.Style.Size / largest;
        return label;
    }

    /// <summary>Puts another text into a box, in letters as large as they fit there.</summary>
    public static void Rewrite(this Label label, string text, float largest)
    {
        label.Text = text;
        label.Style = label.Style with { Size = largest };
        label.ShadowScale = 1;
        label.Fit();
    }

    /// <summary>
    /// Makes an element react to taps, with all that lies on it. Whatever shows that it is pressed also clicks before it acts, once
    /// for each press, unless it is <see cref="Quiet"/>.
    /// </summary>
    public static Button OnTap(this Component element, Action tap)
    {
        if (element.Object.Get<Button>() is not { } button)
        {
            button = element.Object.Add<Button>();
            button.Clicked.Add(() =>
            {
                if (button.ShowsPress && !button.HasRepeated && button.Object.GetInParents<Quiet>() is null)
                {
                    Sounds.Click();
                }
            });
        }

        button.Clicked.Add(tap);
        return button;
    }

    /// <summary>A button that has nothing to do at the moment turns pale with all on it, and doesn't react.</summary>
    public static void Enable(this Button button, bool enabled)
    {
        button.Interactable = enabled;
        foreach (Graphic part in button.Object.GetAll<Graphic>().Where(static part => part is Label or Image { Sprite: not null }))
        {
            part.Color = part.Color.WithAlpha(enabled ? 1 : Pale);
        }
    }

    /// <summary>Turns or mirrors an arrow. The lower left corner of what is seen stays where it was put.</summary>
    public static Image Point(this Image arrow, Pointing way)
    {
        // The picture itself turns about its own corner.
        (float width, float height) = (arrow.Rect.Width, arrow.Rect.Height);
        arrow.Rect.AnchoredPosition += way switch
        {
            Pointing.Down => new Vector2(0, height),
            Pointing.Left => new Vector2(height, 0),
            Pointing.Right => new Vector2(0, width),
            Pointing.Back => new Vector2(width, 0),
            _ => default,
        };
        arrow.Object.Rotation = way switch { Pointing.Left => 90, Pointing.Right => -90, _ => 0 };
        arrow.Object.LocalScale = new Vector2(way == Pointing.Back ? -1 : 1, way == Pointing.Down ? -1 : 1);
        return arrow;
    }

    /// <summary>A clipped grid, strip or column with pages. <paramref name="build"/> puts one entry's elements on its cell.</summary>
    public static PagedGrid<T> Paged<T>(this SceneObject on, PageLayout layout, Action<T, Cell> build, string name = "pages") =>
        PagedGrid<T>.Lay(on, layout, build, name);

    /// <summary>A clipped list of rows that scrolls.</summary>
    public static ScrollList Scrolling(this SceneObject on, Pair at, Pair size, string name = "list") => ScrollList.Lay(on, at, size, name);

    /// <summary>An area that shows its content only inside of it.</summary>
    public static SceneObject Clip(this SceneObject on, string name, Pair at, Pair size, Vector2 corner = default)
    {
        SceneObject area = on.Holder(name, at, corner);
        area.Rect!.Size = size;
        area.Add<Mask>();
        return area;
    }

    /// <summary>Shows the element's content only within the element's own picture, which itself stays hidden.</summary>
    public static SceneObject AsMask(this Image shape)
    {
        shape.Object.Add<Mask>();
        return shape.Object;
    }

    /// <summary>A text that can be typed.</summary>
    public static InputField Input(
        this SceneObject on, Pair at, Pair size, Lettering look, int limit = 0, string hint = "",
        Vector2 corner = default, string name = "input")
    {
        Label label = on.Text("", at, size, look, corner, name);
        label.TakesTaps = true;
        label.Overflows = false;
        InputField field = label.Object.Add<InputField>();
        field.Label = label;
        field.Limit = limit;
        field.Hint = hint;
        return field;
    }

    /// <summary>A text that can be selected, copied and scrolled, but not changed.</summary>
    public static InputField ReadOnlyText(
        this SceneObject on, string text, Pair at, Pair size, Lettering look, string name, bool multiline = false)
    {
        InputField field = on.Input(at, size, look, name: name);
        (field.Multiline, field.ReadOnly, field.Text) = (multiline, true, text);
        return field;
    }

    /// <summary>A word that is wider than the box would be broken in two.</summary>
    private static bool Stands(Label label) => label.PreferredHeight <= label.Rect.Height + 0.5f
        && label.Text.Split(' ', '\n').All(word => TextLayout.Create(word, label.Style).Size.X <= label.Rect.Width);
}
