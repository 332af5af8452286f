using System.Globalization;

namespace Pelmora.Client;

/// <summary>What somebody said or showed. A line of the game itself has neither id nor nickname.</summary>
internal sealed record ChatLine(string Nickname, string ID, string ServerTime, Color Color)
{
    public static readonly Color DefaultColor = new(0, 0.06022581f, 0.4245283f);

    private const int LongestNickname = 40;
    private const int LongestText = 600;

    /// <summary>When it came, by this machine's clock.</summary>
    public string Stamp { get; } = DateTime.Now.ToString("[HH:mm:ss]", CultureInfo.InvariantCulture);

    public string Text { get; init; } = "";

    /// <summary>The sticker's number; null for a text.</summary>
    public string? Sticker { get; init; }

    public string Pack { get; init; } = "";

    /// <summary>The part that names the speaker.</summary>
    public string Head => $"{Stamp} {Nickname}>";

    public bool IsFromSomebodyElse => ID.Length > 0 && ID != GameManager.user_id;

    public static ChatLine From(string nickname, string id, string serverTime, string color) =>
        new(Sanitize(nickname, LongestNickname), id, serverTime, Color.Parse("#" + color)?.WithAlpha(1) ?? DefaultColor);

    /// <summary>
    /// Words of another player as they may be shown: whatever could begin a new row or turn the reading round becomes a blank, so
    /// that nobody can put words into somebody else's mouth.
    /// </summary>
    public static string Sanitize(string text, int longest = LongestText)
    {
        if (text.Length > longest)
        {
            text = text[..(char.IsHighSurrogate(text[longest - 1]) ? longest - 1 : longest)] + "…";
        }

        return string.Concat(text.Select(letter => char.IsControl(letter) || IsLayoutMark(letter) ? ' ' : letter));
    }

    private static bool IsLayoutMark(char letter) =>
        letter is '\u061C' or '\u200E' or '\u200F' or (>= '\u2028' and <= '\u202E') or (>= '\u2066' and <= '\u2069');
}
