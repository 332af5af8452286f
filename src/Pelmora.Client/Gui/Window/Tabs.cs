namespace Pelmora.Client;

/// <summary>Buttons or tiles of which one is chosen and looks so: categories, tabs, the selected thing of a grid.</summary>
/// <param name="show">Called for the key that was tapped or given to <see cref="Choose"/>, also if it was chosen already.</param>
public sealed class Tabs(Action<string> show)
{
    private const float RimReach = 3;

    private readonly Dictionary<string, Tab> tabs = new(StringComparer.Ordinal);

    public IEnumerable<string> Keys => tabs.Keys;

    /// <summary>The chosen key. Setting it moves the mark and calls nobody.</summary>
    public string? Chosen
    {
        get;
        set
        {
            string? before = field;
            field = value;
            Dress(before);
            Dress(value);
        }
    }

    /// <summary>
    /// Makes a picture the tab of a key, in place of an earlier one that went with its page. While it is chosen it shows
    /// <paramref name="chosen"/>, or without one a green rim.
    /// </summary>
    public Button Add(string key, Component face, Sprite? chosen = null)
    {
        Image picture = face.Object.Get<Image>()!;
        tabs[key] = new Tab(picture, picture.Sprite, chosen);
        Dress(key);
        return face.OnTap(() => Choose(key));
    }

    public void Choose(string key)
    {
        Chosen = key;
        show(key);
    }

    private static void LayRim(Image face)
    {
        // A tile that is a mask would cut off what reaches over its edge.
        float reach = face.Object.Get<Mask>() is null ? RimReach : 0;
        Vector2 size = face.Rect.Size + new Vector2(2 * reach);
        face.Object.Plate(Shared.Art("ChosenRim.png"), (-reach, -reach), size, name: "chosen").TakesTaps = false;
    }

    private void Dress(string? key)
    {
        if (key is null || !tabs.TryGetValue(key, out Tab? tab) || !tab.Face.IsAlive)
        {
            return;
        }

        if (tab.Chosen is not null)
        {
            tab.Face.Sprite = key == Chosen ? tab.Chosen : tab.Free;
            return;
        }

        tab.Face.Object.Find("chosen")?.Destroy();
        if (key == Chosen)
        {
            LayRim(tab.Face);
        }
    }

    private sealed record Tab(Image Face, Sprite? Free, Sprite? Chosen);
}
