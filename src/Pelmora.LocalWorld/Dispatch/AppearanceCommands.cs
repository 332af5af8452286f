namespace Pelmora.LocalWorld;

/// <summary>
/// After a purchase a client says what others can see of it. They are told what the account holds, never what the message says;
/// and the sender too, whose own name plate changes by nothing else.
/// </summary>
internal sealed class AppearanceCommands(World world) : Commands(world)
{
    [OnMultiplayer("updatePlayerLook")]
    private void Look(Player from, JsonObject message)
    {
        JsonObject news = News(from, "newPlayerLook");
        news["look"] = from.Account.LookText;
        if (from.Account.State.Member("swimmingCircle") is { } circle)
        {
            news["swimmingCircle"] = circle.Copy();
        }

        from.Place?.TellOthers(from, news);
        from.Tell(new JsonObject { ["command"] = "updateBuyedClothes", ["look"] = from.Account.LookText });
    }

    [OnMultiplayer("updateGender")]
    private void Gender(Player from, JsonObject message) => from.Place?.TellOthers(from, News(from, "updateGender", "gender"));

    [OnMultiplayer("updateVIP")]
    private void Vip(Player from, JsonObject message) => from.Place?.TellAll(News(from, "updateUserVIP", "vip"));

    [OnMultiplayer("updatePlayerNickname")]
    private void Nickname(Player from, JsonObject message) => from.Place?.TellAll(News(from, "updatePlayerNickname", "nickname"));

    [OnMultiplayer("updateSubscriptionsSimple")]
    private void Subscription(Player from, JsonObject message) => from.Place?.TellAll(PeopleTables.SubscriptionNews(from));

    /// <summary>Asks for the subscriptions that a sign-in network sells.</summary>
    [OnMultiplayer("updateSubscriptions")]
    private void NetworkSubscriptions(Player from, JsonObject message) =>
        from.Tell(
            new JsonObject { ["command"] = "updateSubscriptions", ["subscriptions"] = from.Account.State.Section("subscriptions").Copy() });

    /// <summary>Shows somebody's look on the beach, for testing looks.</summary>
    [OnData("getTestLook")]
    private void TestLook(Player from, JsonObject message) => from.TellData(new JsonObject
    {
        ["command"] = "successedGetLookTest", ["index"] = message.Number("index"), ["look"] = from.Account.LookText,
    });

    private static JsonObject News(Player about, string command, params ReadOnlySpan<string> members) =>
        about.Account.CopyInto(new JsonObject { ["command"] = command, ["userID"] = about.Id }, members);
}
