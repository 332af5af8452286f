namespace Pelmora.Client;

/// <summary>Makes the pictures and words that float about people and pets.</summary>
internal static class Signs
{
    public static SpriteRenderer Picture(string name, SceneObject parent, string layer, int order, Vector2 at = default)
    {
        SpriteRenderer picture = new SceneObject(name, parent) { LocalPosition = new Vector3(at, 0) }.Add<SpriteRenderer>();
        picture.SortingLayer = layer;
        picture.Order = order;
        return picture;
    }

    public static WorldText Text(
        string name, SceneObject parent, string layer, int order, Vector2 at, float characterSize, float fontSize, Color ink)
    {
        WorldText text = new SceneObject(name, parent) { LocalPosition = new Vector3(at, 0) }.Add<WorldText>();
        text.Font = Font.Load("Fonts/NotoMono-Regular");
        text.CharacterSize = characterSize;
        text.FontSize = fontSize;
        text.Color = ink;
        text.SortingLayer = layer;
        text.Order = order;
        return text;
    }

    /// <summary>Writes a name, smaller if it would stand out of its plate.</summary>
    public static void Write(WorldText text, string name, float room)
    {
        text.Text = name.ReplaceLineEndings(" ");
        text.Object.LocalScale = new Vector2(Math.Min(1, room / Math.Max(text.Size.X, 0.01f)));
    }

    /// <summary>The scale under a figure that gives a thing the same size in the world, however large the figure is.</summary>
    public static Vector2 ConstantScale(SceneObject figure, float scale) =>
        new Vector2(scale) / Vector2.Max(Vector2.Abs(figure.WorldScale), new Vector2(0.001f));

    /// <summary>Shows a picture with its middle at a place, wherever its pivot is.</summary>
    public static void Center(SpriteRenderer target, Sprite picture, Vector2 scale, Vector2 at = default)
    {
        target.Sprite = picture;
        target.Object.LocalScale = scale;
        target.Object.LocalPosition = new Vector3(at + ((picture.Pivot - new Vector2(0.5f)) * picture.Units * scale), 0);
    }
}
