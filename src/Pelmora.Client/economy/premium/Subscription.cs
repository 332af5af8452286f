namespace Pelmora.Client;

/// <summary>The player's subscriptions: one bought with diamonds, or those that a sign-in network has sold.</summary>
public static class Subscription
{
    public static bool IsBought => GameManager.initializationData.Has("active_simple_sub");

    /// <summary>"sub1" or "sub2", while <see cref="IsBought"/>.</summary>
    public static string BoughtName => GameManager.initializationData.TextOf("active_simple_sub_name");

    public static bool IsThroughNetwork => GameManager.initializationData.Find("subscriptions")?.Count > 0;
}
