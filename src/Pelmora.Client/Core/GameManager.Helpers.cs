using System.Security.Cryptography;
using System.Text;

namespace Pelmora.Client;

/// <summary>Words for times and counts, effects, quest events.</summary>
public sealed partial class GameManager
{
    /// <summary>The MD5 of a text as 32 lower-case hexadecimal digits.</summary>
    public static string Md5Sum(string strToEncrypt) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strToEncrypt)));

    /// <summary>Tells the server about an event if a taken quest waits for it.</summary>
    public void trackQuestEvent(string eventName, int count)
    {
        if (QuestKind.All.SelectMany(kind => kind.Taken).Any(quest => quest.WaitsFor(eventName)))
        {
            SocketDataCommunication.Send("trackQuestEvent", ("event", eventName), ("count", count));
        }
    }

    /// <summary>"1 h. 2 m. 5 s. ": the chosen units that aren't 0.</summary>
    public string convertTime(long seconds, bool useD, bool useH, bool useM, bool useS)
    {
        long left = Math.Max(0, seconds);
        return Unit(useD, left / 86400, "d.") + Unit(useH, left % 86400 / 3600, "h.")
            + Unit(useM, left % 3600 / 60, "m.") + Unit(useS, left % 60, "s.");
    }

    /// <summary>The word form for a count: one, few, many.</summary>
    public string pluralForm(int n, string value1, string value2, string value3)
    {
        // A language with one plural says "21 eggs".
        if (value2 == value3 && Math.Abs(n) != 1)
        {
            return value3;
        }

        int tens = Math.Abs(n % 100);
        return tens is >= 11 and <= 19 ? value3 : (tens % 10) switch
        {
            1 => value1,
            2 or 3 or 4 => value2,
            _ => value3,
        };
    }

    /// <summary>The first effect that still works, or "".</summary>
    public string getActualEffect(Json effects) => FirstEffect(effects).Name;

    /// <summary>The seconds that the first working effect has left, or 0.</summary>
    public int getActualEffectTime(Json effects) => FirstEffect(effects).Seconds;

    public int getActualEffectTime(string effectName, Json effects) =>
        (int)Math.Clamp(effects.LongOf(effectName) - m_time, 0, int.MaxValue);

    private static string Unit(bool wanted, long count, string key) =>
        wanted && count > 0 ? $"{count} {Shared.Text(key)} " : "";

    private (string Name, int Seconds) FirstEffect(Json effects)
    {
        foreach (string name in effects.Names)
        {
            if (getActualEffectTime(name, effects) is > 0 and var seconds)
            {
                return (name, seconds);
            }
        }

        return ("", 0);
    }
}
