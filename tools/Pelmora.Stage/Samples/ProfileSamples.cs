/*
 * Shows the player's own profile, the cards of others, and the windows for a new name and for
 * divorce. Married is a piece of state that is laid over the player for the samples that need a
 * couple. OpenCard visits the other player first and opens the card there.
 */
namespace Pelmora.Stage;

/// <summary>Cards, couples and the top list.</summary>
internal sealed class ProfileSamples : Samples
{
    private const string Married =
        $$"""{"wedding": ["{{Tobias}}", 2, "Tobias"], "subscriptions": {"sub1": 2100000000}, "profileBkg": 2, "vip": 2100000000}""";

    protected override Sample[] Windows =>
    [
        Window<Profile>(),
        new("Profile.married", stage => stage.With(Married, () => stage.Open<Profile>())),
        new("ChangeNickname", stage =>
        {
            // Nobody pays for the name that they have. The field may still be on its way.
            stage.Open<ChangeNickname>();
            stage.Until(() => Name() is not null, "asked for a name");
            Name()!.Text = "Wren";

            // The field is looked up anew at each call and is null until it appears, which is what
            // the wait above relies on.
            static InputField? Name() => StagedGame.Shown<InputField>().FirstOrDefault(input => input.Object.Name == "nickname");
        }),
        new("Divorce", stage => stage.With(Married, () => stage.Open<Divorce>())),
        new("VisitCard", stage => OpenCard(stage, Mira)),
        new("VisitCard.married", stage => OpenCard(stage, "100000105")),
        Window<TopPlayers>(),
        Tapped<TopPlayers>("more", "downButton"),
    ];

    private static void OpenCard(StagedGame stage, string host)
    {
        SocketMultiplayer.Send("connectToRoom", ("room", host));
        // The card is opened only when the host is present and the scene has loaded; the request
        // alone doesn't mean arrival.
        stage.Until(() => Presence.Has(host) && !GameManager.sceneIsLoading, "the host", hurry: true);
        stage.Settle();
        stage.Open<VisitCard>(window => window.userID = host);
    }
}
