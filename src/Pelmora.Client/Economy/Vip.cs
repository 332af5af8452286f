namespace Pelmora.Client;

/// <summary>The player's VIP time.</summary>
public static class Vip
{
    /// <summary>When it ends, in server seconds.</summary>
    public static long End => State.LongOf("vip");

    public static bool IsActive => End > GameManager.instance.m_time;

    /// <summary>False, with a notice, if something is for VIP players and the player is none at this moment.</summary>
    public static bool AllowsOrTells(bool needsVip)
    {
        if (needsVip && !IsActive)
        {
            Notices.Show("NeedVIP");
            return false;
        }

        return true;
    }
}
