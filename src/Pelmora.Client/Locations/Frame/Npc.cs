namespace Pelmora.Client;

/// <summary>Somebody who works in a location. What a tap does is decided by id and tag.</summary>
/// <param name="Clothes">Categories with their items, and a colour where there is one: "Skin GenM_GenF_Skin1, Hair GenF_HairW1 60".</param>
public sealed record Npc(string ID, string Tag, int X, int Y, string Clothes)
{
    /// <summary>An <see cref="ArrowHeight"/> that leaves room for a tall hat or long ears.</summary>
    public const float OverHat = 5.05f;

    /// <summary>What the grid knows this one as, where that isn't the tag.</summary>
    public string? IsoTag { get; init; }

    public int Orientation { get; init; } = 1;

    public string Pose { get; init; } = "stay";

    /// <summary>The id of the animation of an arrow over the head; null for none.</summary>
    public string? Arrow { get; init; }

    public float ArrowHeight { get; init; } = 4.5f;

    /// <summary>The cells around that nobody steps on.</summary>
    public CellRange? Blocks { get; init; }

    /// <summary>The days on which this one is there; null for all.</summary>
    public Func<DateOnly, bool>? When { get; init; }

    /// <summary>The cells between which this one walks about.</summary>
    public GridPoint[] Round { get; init; } = [];

    internal Look ToLook()
    {
        var look = new Look();
        foreach (string entry in Clothes.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            string[] words = entry.Split(' ');
            look[words[0]] = [words[1], words.ElementAtOrDefault(2) ?? "0"];
        }

        return look;
    }
}
