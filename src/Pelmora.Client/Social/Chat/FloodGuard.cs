namespace Pelmora.Client;

/// <summary>Keeps repeats, bursts and key mashing out of the wide chat.</summary>
internal sealed class FloodGuard
{
    private const double Pause = 2.5;
    private const int MostInARow = 5;
    private const int TooManyDoubles = 10;
    private const int TooLongAWord = 15;

    private readonly List<double> last_time_sended = [];

    public string last_text_sended { get; set; } = "";

    /// <summary>Set by a burst, and for good: it ends with the chat, that is with the next place.</summary>
    public bool block_chat { get; private set; }

    /// <summary>True if the text must not go out.</summary>
    public bool FloodCheck(string text, double now)
    {
        if (text == last_text_sended)
        {
            return true;
        }

        if (last_time_sended.Count == 0 || now - last_time_sended[^1] <= Pause)
        {
            last_time_sended.Add(now);
        }
        else
        {
            last_time_sended.Clear();
        }

        block_chat |= last_time_sended.Count > MostInARow;
        return block_chat
            || text.Zip(text.Skip(1)).Count(pair => pair.First == pair.Second) >= TooManyDoubles
            || (text.Length >= TooLongAWord && !text.Contains(' '));
    }
}
