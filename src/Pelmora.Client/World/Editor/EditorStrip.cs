/*
 * Builds the band of the room editor on the game's display and returns its root object. A row of
 * background tiles is laid first, then the title is measured, because its width decides where both
 * buttons go. The two callbacks are only hooked to the buttons here; the caller decides what they
 * do.
 */
namespace Pelmora.Client;

/// <summary>The band across the display while the room is being arranged, with the two ways out.</summary>
internal static class EditorStrip
{
    private const float ButtonWidth = 144;
    private const float Gap = 10;

    private static readonly Lettering title = new(24, new Color(1, 0.951923f, 0)) { Align = Alignment.MiddleRight, Shadow = Ink.Shadow };
    private static readonly Lettering caption = new(18) { Shadow = Ink.Shadow, Fits = true };

    public static SceneObject Build(Action save, Action cancel)
    {
        SceneObject display = GameManager.instance.gui;
        SceneObject strip = display.Holder("editorStrip", (0, 130));

        // The menus of the display stay in front: the inventory and the shop are opened from there.
        strip.SetFirst();
        // Without the atlas the caller still gets a strip, but one with no title and no buttons,
        // so neither callback is hooked up.
        if (Shared.guiElementsAtlas is not { } atlas)
        {
            return strip;
        }

        float width = MathF.Truncate(display.Rect!.Width);
        // The bound is inclusive, so one tile more than the rounded quotient is laid: a width of
        // 1000 gives 3, hence four tiles.
        for (int i = 0; i <= Rounding.Nearest(width / 300); i++)
        {
            Image tile = strip.Picture(atlas["BlueBkgEditMode.png"], name: "BlueBkgEditMode.crn");
            tile.Rect.AnchoredPosition = new Vector2(i * tile.Rect.Width, 0);
            tile.TakesTaps = false;
        }

        Label text = strip.Text(Shared.Text("Editing room"), default, (0, 40), title, name: "editorText");
        float textWidth = text.PreferredWidth;
        // Centres title, gaps and buttons as one row: width 1000 and text 200 make a row of 508,
        // so x is 246, Save starts at 456 and Cancel at 610.
        float x = (width - (textWidth + (2 * (Gap + ButtonWidth)))) / 2;
        text.Rect.Size = new Vector2(textWidth, 40);
        text.Rect.AnchoredPosition = new Vector2(x, 0);
        Button("SaveRoom", "Save", "saveText", x + textWidth + Gap, save);
        Button("CloseRoom", "Cancel", "cancelText", x + textWidth + Gap + ButtonWidth + Gap, cancel);
        return strip;

        void Button(string picture, string key, string textName, float at, Action tap)
        {
            Image button = strip.Picture(atlas[picture + ".png"], (at, 3), name: picture + ".crn");
            button.Object.Text(Shared.Text(key), (30, -4), (110, 40), caption, name: textName);
            button.OnTap(tap);
        }
    }
}
