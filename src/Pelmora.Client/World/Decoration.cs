namespace Pelmora.Client;

/// <summary>A picture of a place that doesn't stand on its grid: a piece of the background, a roof, a string of lights.</summary>
/// <param name="Name">Of its scene object.</param>
/// <param name="Key">In the cache, before "Texture" and "Xml".</param>
/// <param name="File">Under "//Backgrounds//", without ending.</param>
/// <param name="Sprite">Its name in the file's list; null for a file without a list, which is shown whole.</param>
/// <param name="At">In the world.</param>
public sealed record Decoration(string Name, string Key, string File, string? Sprite, Vector2 At)
{
    /// <summary>The layer for what hangs before the people.</summary>
    public const string Overhead = "Pieces";

    private const float PieceWidth = 8.39f;
    private const float PieceHeight = 7.049f;

    public Vector2 Scale { get; init; } = new(0.5f);

    public string Layer { get; init; } = "MapDetails";

    public int Order { get; init; }

    /// <summary>A background in two rows of three: the files "Park-1" to "Park-6" for "Park".</summary>
    public static Decoration[] SixPieces(string stem) =>
    [
        .. Enumerable.Range(1, 6).Select(n =>
            new Decoration($"Bkg{n}", $"{stem}Bkg{n}", $"{stem}-{n}", $"{n}.png", new((n - 1) % 3 * PieceWidth, n <= 3 ? PieceHeight : 0))
            {
                Layer = "Backgrounds", Order = n,
            }),
    ];

    /// <summary>A background in a left and a right half, shown at their full size.</summary>
    public static Decoration[] Halves(string stem) =>
    [
        .. Enumerable.Range(1, 2).Select(n => new Decoration(
            $"Bkg1-{n}", $"{stem}-{n}", $"{stem}-{n}", $"{n}.png", new((n - 1) * 12.59f, 0))
        {
            Layer = "Backgrounds", Order = n - 1, Scale = Vector2.One,
        }),
    ];

    internal void UnpackAhead() =>
        AssetsManager.instance.UnpackAhead(Sprite is null ? "texture_" + Key : Key + "Texture",
            AssetsManager.Address($"//Backgrounds//{File}.crn"));

    internal IEnumerator Load() => Sprite is null
        ? AssetsManager.instance.loadWWW2DTexture("texture_" + Key, AssetsManager.Address($"//Backgrounds//{File}.crn"))
        : AssetsManager.instance.LoadSheet(Key, "//Backgrounds//" + File);

    /// <summary>Puts up what was loaded. A picture that didn't come is left out.</summary>
    internal void Show(SceneObject parent)
    {
        Sprite? sprite = Sprite is null
            ? AssetsManager.instance.ParseAtlas("texture_" + Key, "", "texture_" + Key)?["texture_" + Key]
            : Shared.Sheet(Key)?[Sprite];
        if (sprite is null)
        {
            Log.Warn($"the picture {File} is left out");
            return;
        }

        SpriteRenderer picture = new SceneObject(Name, parent) { LocalScale = Scale, Position = new Vector3(At, 0) }.Add<SpriteRenderer>();
        picture.Sprite = sprite;
        picture.SortingLayer = Layer;
        picture.Order = Order;
    }
}
