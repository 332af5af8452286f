namespace Pelmora.Client;

/// <summary>The player's subscriptions: one bought with diamonds, or those that a sign-in network has sold.</summary>
public static class Subscription
{
    public static bool IsBought => State.Has("active_simple_sub");

    /// <summary>"sub1" or "sub2", while <see cref="IsBought"/>.</summary>
    public static string BoughtName => State.TextOf("active_simple_sub_name");

    public static bool IsThroughNetwork => State.Find("subscriptions")?.Count > 0;

    /// <summary>The player has what a subscription grants, whichever way it came.</summary>
    public static bool IsActive => IsBought || IsAmong(State.Find("subscriptions"));

    /// <summary>Somebody's subscriptions are the members of an object; only two of them grant anything.</summary>
    public static bool IsAmong(Json? subscriptions) =>
        subscriptions is not null && (subscriptions.Has("sub1") || subscriptions.Has("sub2"));
}
