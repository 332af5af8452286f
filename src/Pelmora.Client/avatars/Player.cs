namespace Pelmora.Client;

/// <summary>An avatar.</summary>
public sealed class Player : Component
{
    /// <summary>The player's id.</summary>
    public string isoID = "";

    public string nickname { get; set; } = "";

    /// <summary>"GenF" or "GenM".</summary>
    public string gender { get; set; } = "";

    /// <summary>The end of the VIP time in server seconds.</summary>
    public int vip { get; set; }

    public Json subscription { get; set; } = new();

    /// <summary>1 looks to the right, -1 to the left.</summary>
    public int orientationState { get; set; } = 1;

    public string walkAnimation { get; set; } = "walk";

    public string stayAnimation { get; set; } = "stay";

    public void play(string animation, bool loop)
    {
    }

    public void applyEffect(string effect, int seconds)
    {
    }

    public void deleteEffect()
    {
    }

    public void removeClothes(string category, bool fromLook)
    {
    }

    public void ShowSticker(string sticker, string stickersName)
    {
    }

    public void showText(string text)
    {
    }

    /// <summary>Dresses the avatar: clothes category to its list of texts.</summary>
    public IEnumerator Wear(IReadOnlyDictionary<string, List<string>> clts, bool deleteOldWeared, bool rePrepareAnim, Action? callback = null)
    {
        yield break;
    }
}
