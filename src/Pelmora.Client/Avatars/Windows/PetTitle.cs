namespace Pelmora.Client;

/// <summary>The title of the windows about pets: brown letters with a light and a dark edge.</summary>
internal static class PetTitle
{
    private static readonly Color dark = new(0.1698113f, 0.1013425f, 0.01361695f);
    private static readonly Color light = new(0.990566f, 0.8607523f, 0.6588199f);
    private static readonly Color brown = new(0.4941176f, 0.2862745f, 0.02870238f);

    public static void WritePetTitle(this SceneObject panel, string text, Pair middle, float size)
    {
        Label title = panel.Text(text, (middle.X - 124, middle.Y - 26), (248, 52),
            new Lettering(size, brown) { Fits = true }, name: "title");
        title.Shadows.Add(new Shadow(new Vector2(-1, 1), dark));
        title.Shadows.Add(new Shadow(new Vector2(2, -2), light));
    }
}
