namespace Pelmora.Client;

/// <summary>One piece of news.</summary>
/// <param name="Title">The key of its heading.</param>
/// <param name="Text">The key of what it tells.</param>
/// <param name="Picture">The name of its picture, and of that picture's sheet.</param>
public sealed record NewsSettings(string Title, string Text, string Picture)
{
    public static readonly Color BlueShadow = new(0.08001069f, 0.4094457f, 0.5849056f);

    public required Pair PictureAt { get; init; }

    public float PictureScale { get; init; } = 1;

    public float TitleY { get; init; } = 415;

    public float TextY { get; init; } = 66;

    public float TextHeight { get; init; } = 120;

    public Lettering Letters { get; init; } = new(22) { Spacing = 0.6f, Shadow = BlueShadow, Fits = true };

    /// <summary>The text lies on a dark strip.</summary>
    public bool HasStrip { get; init; }

    /// <summary>The key of a remark that stands in the picture.</summary>
    public string? Remark { get; init; }

    /// <summary>The key of the button's caption; null for news without a button.</summary>
    public string? Button { get; init; } = "Open";

    public float ButtonY { get; init; } = 21;

    /// <summary>The window that the button opens.</summary>
    public string? Opens { get; init; }

    /// <summary>The news goes when that window comes.</summary>
    public bool GivesWay { get; init; }

    /// <summary>The public place that the button leads to. With neither a window nor a place it leads to the running festival's.</summary>
    public string? LeadsTo { get; init; }
}
