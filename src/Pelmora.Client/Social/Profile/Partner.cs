namespace Pelmora.Client;

/// <summary>Whom somebody is engaged or married to.</summary>
/// <param name="pair">The partner's id, 1 for engaged or 2 for married, and perhaps the partner's nickname.</param>
public sealed class Partner(Json pair)
{
    private const string Key = "wedding";

    /// <summary>The player's; null without one.</summary>
    public static Partner? Own => Read(State.Find(Key));

    public string ID => pair[0].Text;

    public bool IsMarried => pair.Count > 1 && pair[1].Text == "2";

    /// <summary>Empty until the server has told it.</summary>
    public string Nickname
    {
        get => pair.Count > 2 ? pair[2].Text : "";
        set
        {
            if (pair.Count > 2)
            {
                pair[2] = value;
            }
            else
            {
                pair.Add(value);
            }
        }
    }

    /// <summary>That of somebody who is present; null without one.</summary>
    public static Partner? Of(string userID) => Read(Presence.Find(Key, userID));

    private static Partner? Read(Json? pair) => pair is { IsArray: true, Count: > 0 } ? new Partner(pair) : null;
}
