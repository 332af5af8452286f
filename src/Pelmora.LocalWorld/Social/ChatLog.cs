using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>The last lines said in each place, for moderators who look into a complaint.</summary>
internal sealed class ChatLog
{
    private const int LinesKept = 60;

    private readonly Dictionary<string, Queue<string>> lines = new(StringComparer.Ordinal);

    public void Keep(Place place, Player speaker, string text, long time)
    {
        if (!lines.TryGetValue(place.Id, out Queue<string>? said))
        {
            lines[place.Id] = said = new Queue<string>();
        }

        string clock = GameTime.ClockAt(time).ToString("HH:mm:ss", CultureInfo.InvariantCulture);

        // The moderators' window drops words in angle brackets, which would let anybody hide an insult from them.
        string words = text.ReplaceLineEndings(" ").Replace('<', '‹').Replace('>', '›');
        said.Enqueue($"{clock} {speaker.Account.Nickname} <{speaker.Id}>: {words}");
        if (said.Count > LinesKept)
        {
            said.Dequeue();
        }
    }

    public string Of(string placeId) => lines.TryGetValue(placeId, out Queue<string>? said) ? string.Join('\n', said) : "";
}
