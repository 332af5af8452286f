namespace Pelmora.Client;

/// <summary>Who the player is.</summary>
public static class Me
{
    public static string Nickname => State.TextOf("nickname");

    /// <summary>"GenF" or "GenM".</summary>
    public static string Gender => State.TextOf("gender");

    /// <summary>What the player wears, read anew at each call: the caller may change it.</summary>
    public static Look Look => Look.From(State.TextOf("look"));

    /// <summary>Empty while none is chosen.</summary>
    public static string Profession => State.TextOf("currentProfessionUnity");
}
