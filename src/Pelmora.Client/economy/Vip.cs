namespace Pelmora.Client;

/// <summary>The player's VIP time.</summary>
public static class Vip
{
    /// <summary>When it ends, in server seconds.</summary>
    public static int End => GameManager.initializationData.IntOf("vip");

    public static int SecondsLeft => Math.Max(0, End - GameManager.instance.m_time);

    public static bool IsActive => SecondsLeft > 0;
}
