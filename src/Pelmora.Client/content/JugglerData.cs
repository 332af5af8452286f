using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>One frame animation: the frames "Gears_0.png", "Gears_1.png" ... of the base sprite "Gears.png", shown on its target.</summary>
public sealed class JugglerData
{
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
}
