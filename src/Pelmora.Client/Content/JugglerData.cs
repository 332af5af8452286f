using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>
/// One sprite animation: the frames "Gears_0.png", "Gears_1.png" ... of the base sprite "Gears.png", shown on its target.
/// </summary>
public sealed class JugglerData
{
    private string[]? frameNames;
    private string? baseName;

    public JugglerData(SpriteRenderer spriteRenderer, Atlas atlas, string baseSpriteName, int framerate, string id)
        : this(atlas, baseSpriteName, framerate, id) => this.spriteRenderer = spriteRenderer;

    public JugglerData(Image image, Atlas atlas, string baseSpriteName, int framerate, string id)
        : this(atlas, baseSpriteName, framerate, id) => this.image = image;

    /// <summary>With the list of the sheet, each frame also brings its pivot.</summary>
    public JugglerData(Image image, XElement? xml, Atlas atlas, string baseSpriteName, int framerate, string id)
        : this(image, atlas, baseSpriteName, framerate, id) => this.xml = xml;

    /// <summary>For a piece of clothing on a body.</summary>
    public JugglerData(PuppetSlot slot, Atlas atlas, string baseSpriteName, int framerate, string id)
        : this(atlas, baseSpriteName, framerate, id) => this.slot = slot;

    private JugglerData(Atlas atlas, string baseSpriteName, int framerate, string id)
    {
        this.atlas = atlas;
        this.baseSpriteName = baseSpriteName.Length > 4 ? baseSpriteName[..^4] : "";
        this.framerate = framerate;
        this.id = id;
    }

    public SpriteRenderer? spriteRenderer { get; set; }

    public Image? image { get; set; }

    public PuppetSlot? slot { get; set; }

    public XElement? xml { get; set; }

    public Atlas atlas { get; set; }

    /// <summary>Without its ending.</summary>
    public string baseSpriteName { get; set; }

    /// <summary>Frames a second.</summary>
    public int framerate { get; set; }

    /// <summary>A new entry replaces the one with the same id; the player gives a number to an empty one.</summary>
    public string id { get; set; }

    public int currentFrame { get; set; }

    public float elapsedTime { get; set; }

    /// <summary>False plays once and stops at the last frame.</summary>
    public bool loop { get; set; } = true;

    /// <summary>Called once, when there is nothing more to play.</summary>
    internal Action? Ended { get; init; }

    /// <summary>Only the target's own object counts, not its parents.</summary>
    internal bool IsHidden =>
        spriteRenderer is { IsAlive: true, Object.ActiveSelf: false } || image is { IsAlive: true, Object.ActiveSelf: false };

    /// <summary>Moves on by a tick. False when there is nothing left to play or to play it on.</summary>
    internal bool Advance(double seconds)
    {
        if (atlas.Count < 2 || !(spriteRenderer.Exists() || image.Exists() || slot is { IsAlive: true }) || !atlas.Has(FrameName(0)))
        {
            return false;
        }

        elapsedTime += (float)seconds;
        if (framerate <= 0 || elapsedTime <= 1f / framerate)
        {
            return true;
        }

        elapsedTime = 0;
        if (atlas.TryGet(FrameName(currentFrame), out Sprite? frame))
        {
            currentFrame++;
            Show(frame);
            return true;
        }

        if (!loop)
        {
            return false;
        }

        currentFrame = 0;
        if (atlas.TryGet(baseName ??= baseSpriteName + ".png", out Sprite? between))
        {
            Show(between);
        }

        return true;
    }

    /// <summary>Names are made once: the frames come round again and again.</summary>
    private string FrameName(int number)
    {
        frameNames ??= [];
        while (frameNames.Length <= number)
        {
            frameNames = [.. frameNames, $"{baseSpriteName}_{frameNames.Length}.png"];
        }

        return frameNames[number];
    }

    private void Show(Sprite sprite)
    {
        spriteRenderer.Alive()?.Sprite = sprite;

        slot?.Sprite = sprite;
        if (image.Exists())
        {
            image.Sprite = sprite;
            image.SetNativeSize();
            if (xml is not null)
            {
                image.Rect.Pivot = xml == atlas.List ? sprite.Pivot : AssetsManager.getImagePivot(xml, sprite.Name);
            }
        }
    }
}
