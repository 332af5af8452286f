namespace Pelmora.Client;

/// <summary>Who is in the present place, the player included. The state keeps one map for each attribute, by user id.</summary>
public static class Presence
{
    public const string Key = "locationData";

    /// <summary>All the maps; null where nobody is listed, as in the mascot's home.</summary>
    public static Json? Data => State.Find(Key);

    public static IReadOnlyList<string> IDs => Find("id")?.Names ?? [];

    public static bool HasOthers => IDs.Count >= 2;

    public static bool Has(string userID) => Find("id", userID) is not null;

    /// <summary>An attribute's map, or what lies below it: <c>Find("position", userID)</c>.</summary>
    public static Json? Find(params ReadOnlySpan<string> path) => Data?.Find(path);

    /// <summary>Empty for somebody who isn't here.</summary>
    public static string Nickname(string userID) => Find("nickname")?.TextOf(userID) ?? "";

    /// <summary>The nickname of the player whom a message names; null when that player isn't here.</summary>
    public static string? SenderOf(Json message) => Find("nickname", message["userID"].Text)?.Text;

    public static string Gender(string userID) => Find("gender")?.TextOf(userID) ?? "";

    public static bool IsVip(string userID) => Find("vip")?.LongOf(userID) > GameManager.instance.m_time;
}
